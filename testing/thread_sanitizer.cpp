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
         "race:tzset_internal\n"
#ifdef ON_THE_REAL_CLOCK
         // The link library writes its caller's status record while the windows read it: that is their agreement.
         "race:Skarn32.so\n"
#endif
         "race:EcuKind::\n";
}

// Starting a program forks.
extern "C" const char* __tsan_default_options() { return "die_after_fork=0"; }
