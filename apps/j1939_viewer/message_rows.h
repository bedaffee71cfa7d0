#pragma once

#include <QVariant>
#include <span>

// A parameter on the J1939 bus as the viewer lists it: what it is called, where the data server tells it, and how its
// value reads.
struct MessageRow {
  const char* message;  // empty where the row belongs to the message above it
  const char* party;    // who sent it, or for whom it is
  const char* property;
  const char* parameter;
  QString (*text)(const QVariant& value, const MessageRow& row);
  const char* texts[3] = {};  // of a state: off, on and, where it has a text, anything else; of a number: its unit
};

std::span<const MessageRow> BrakesReceived();
std::span<const MessageRow> BrakesSent();

bool IsReceived(const QVariant& value);  // false while the bus doesn't tell it
QString ValueText(const MessageRow& row, const QVariant& value);
