// Qt itself isn't instrumented, so the thread sanitizer takes its queued events for races.
extern "C" const char* __tsan_default_suppressions() {
  return "race:libQt6Core.so\n"
         "race:QObject::event\n"
         "race:QMetaCallEvent\n"
         "race:QCoreApplicationPrivate::sendPostedEvents\n"
         "race:QMetaObject::invokeMethodImpl\n"
         "race:invokeMethod\n";
}
