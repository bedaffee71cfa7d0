#include <QObject>
#include <QThread>

#include "platform/component.h"
#include "platform/tests/sample_library/exports.h"

int _Add(int a, int b) { return a + b; }
int _Answer() { return 42; }
int Twice(int number) { return 2 * number; }

class Scale : public QObject {
  Q_OBJECT
  Q_PROPERTY(int Load MEMBER load_)
  Q_PROPERTY(QString Unit READ Unit)

 public:
  ~Scale() override {
    if (thread_) thread_->wait();
  }

  Q_INVOKABLE QString Label(const QString& text, int digits) {
    return QString::number(load_, 'f', digits) + ' ' + text;
  }
  Q_INVOKABLE QString Label(const QString& text) { return text; }
  Q_INVOKABLE bool Weigh(int axle, int& load, QString& unit, QVariant& side, QByteArray& raw) {
    load += axle;
    unit = Unit();
    side = side.toString() + " side";
    raw.append('\0');
    return true;
  }
  Q_INVOKABLE void Calibrate() { throw ComponentError("The scale moves – wait."); }
  Q_INVOKABLE void WeighInBackground(int count) {
    thread_.reset(QThread::create([this, count] {
      for (int i = 0; i < count; ++i) emit Weighed(i);
    }));
    thread_->start();
  }

 signals:
  void Weighed(int load);

 private:
  QString Unit() const { return "kg"; }

  int load_ = 0;
  std::unique_ptr<QThread> thread_;
};

COMPONENT_CLASS(Scale, "Sample.Scale");

#include "sample_library.moc"
