#pragma once

#include <stdexcept>

#include "platform/library.h"
#include "platform/message_box.h"

// An export that programs call as a function. The first call loads its library. When it can't be found, the user
// reads so and the call throws std::runtime_error: no program can go on without its library. `From` tells file and
// title.
template <class From, class Function>
class LibraryFunction;

template <class From, class Result, class... Arguments>
class LibraryFunction<From, Result(Arguments...)> {
 public:
  constexpr explicit LibraryFunction(const char* name) : name_(name) {}

  Result operator()(Arguments... arguments) const {
    static const Library library(From::file);
    const auto function = library.Find<Result(Arguments...)>(name_);
    if (!function) {
      const auto text = QString("The %1 (%2) %3. Please install the suite again.")
                            .arg(From::title, From::file,
                                 library ? QString("has no function %1").arg(name_) : QString("could not be loaded"));
      ShowLibraryMessage("Error", text);
      throw std::runtime_error(text.toStdString());
    }
    return function(arguments...);
  }

 private:
  const char* name_;
};
