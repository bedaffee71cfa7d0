#pragma once

// Gives a database file the name by which programs open it. Says so and answers false when it can't.
bool CreateSystemDataSource(const char* name, const char* databasePath);
