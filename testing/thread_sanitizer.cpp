// Qt and the loader aren't instrumented, so the thread sanitizer takes queued events and the static objects of a
// library that another thread has loaded for races.
extern "C" const char* __tsan_default_suppressions() {
  return "race:libQt6Core.so\n"
         "race:libQt6Gui.so\n"
         "race:QObject::event\n"
         "race:QMetaCallEvent\n"
         "race:QCoreApplicationPrivate::sendPostedEvents\n"
         "race:QMetaObject::invokeMethodImpl\n"
         "race:invokeMethod\n"
         "race:EcuKind::\n";
}
