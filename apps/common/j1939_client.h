#pragma once

#include <QObject>
#include <QString>
#include <QVariant>
#include <memory>
#include <vector>

#include "apps/common/adapter_error_form.h"
#include "platform/clock.h"

// The J1939 bus for a window: looks at it by the clock and records it, over the J1939 data server.
class J1939Client : public QObject {
  Q_OBJECT
 public:
  struct Fault {
    int spn, fmi, count;
    bool operator==(const Fault&) const = default;
  };

  using QObject::QObject;
  ~J1939Client() override;  // a recording that nobody named is kept in DefaultLog()

  // Whether the adapter reaches the bus; waits for it, on any thread.
  static bool CanConnect(const QString& adapter);

  // Connects the adapter of the settings, else the usual one, and looks at the bus from then on. When it's false,
  // Error() tells why.
  bool Connect();
  bool IsConnected() const { return connected_; }
  AdapterError Error() const;

  void Pause(bool paused);
  bool IsPaused() const { return paused_; }

  QVariant Value(const char* property) const;  // of the data server; as of the last ValuesRead or ReadValues()
  std::vector<Fault> ActiveFaults() const;     // "no fault" is none
  void ReadValues();
  void ClearFaults();  // only here; nothing is sent

  void StartRecording();  // needs a connection
  bool IsRecording() const { return recording_; }
  // Asks for the file and begins to write it; DefaultLog() when the user chooses none.
  QString SaveRecording(QWidget* parent);
  static QString DefaultLog();

 signals:
  void MessageCame(const QString& line);
  void ValuesRead();     // some times a second while the bus is alive
  void LinkLost();       // once, until messages come again
  void RecordingFull();  // the server holds no more; SaveRecording() is due

 private slots:
  void ReportLostLink();

 private:
  bool Link(const QString& adapter);
  void Poll();
  void NameLog(const QString& file);

  std::shared_ptr<QObject> server_;
  Timer poll_{nullptr, [this] { Poll(); }};
  bool connected_ = false, paused_ = false, recording_ = false, linkIsLost_ = false;
  QString lastLine_;
  int polls_ = 0;
};
