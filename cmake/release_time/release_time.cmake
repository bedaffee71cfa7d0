# The updater takes what is newer on the server, so installed files carry the time of their release: that of the last
# commit. An archive of the sources has it as the time of its files. SOURCE_DATE_EPOCH goes before both.
set(time "$ENV{SOURCE_DATE_EPOCH}")
if(NOT time)
  execute_process(COMMAND git --git-dir=${SUITE_SOURCES}/.git log -1 --no-show-signature --format=%ct
    OUTPUT_VARIABLE time OUTPUT_STRIP_TRAILING_WHITESPACE ERROR_QUIET)
endif()
if(NOT time)
  file(TIMESTAMP ${SUITE_SOURCES}/CMakeLists.txt time "%s" UTC)
endif()
list(TRANSFORM CMAKE_INSTALL_MANIFEST_FILES PREPEND "$ENV{DESTDIR}" OUTPUT_VARIABLE files)
execute_process(COMMAND touch --no-create --date=@${time} ${files} COMMAND_ERROR_IS_FATAL ANY)
