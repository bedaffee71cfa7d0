#pragma once

#include <functional>
#include <optional>
#include <thread>
#include <utility>

// A thread that uses the suite's clock.
std::thread StartInBackground(std::function<void()> call);

// Runs a long call on a thread of its own while windows keep painting, and returns when it has ended. An exception
// comes back to the caller. Called in the background, it simply calls.
void RunInBackground(const std::function<void()>& call);

// auto result = InBackground([&] { return library.Connect(…); });
template <class Function>
auto InBackground(Function&& call) -> decltype(call()) {
  std::optional<decltype(call())> result;
  RunInBackground([&] { result.emplace(call()); });
  return std::move(*result);
}
