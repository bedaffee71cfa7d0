#pragma once

#include <QPointer>
#include <QString>

#include "apps/framework/memory/save_memory.h"

class ConnectedTrailer;
class MainForm;
class TrailerWatch;

// Has the link library copy the operating data recorder into a file, section by section. It goes on when its window is
// closed; a restart and the program's end give it up.
class RecorderExport {
 public:
  RecorderExport(MainForm& main, ConnectedTrailer& trailer) : main_(main), trailer_(trailer) {}

  void Run();  // returns when it has ended
  void OnLinkCode(int code);
  void OnDisconnect() { Hear(State::GivenUp); }

 private:
  enum class State { Idle, InSection, SectionIsDue, Complete, Failed, GivenUp };
  bool IsUnderWay() const { return state_ == State::InSection || state_ == State::SectionIsDue; }
  void Hear(State state);

  bool Export(const QString& file);
  bool Begin(const QString& file, const TrailerWatch& trailer);
  void Follow(TrailerWatch& trailer);
  bool BeginSection(TrailerWatch& trailer);
  void ShowStatus(const QString& text);

  MainForm& main_;
  ConnectedTrailer& trailer_;
  State state_ = State::Idle;
  QPointer<frmSaveEEPROM> window_;
};
