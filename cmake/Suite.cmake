# One line for a library, a program or a test in a folder's CMakeLists.txt.
#
#   suite_static(NAME [LINKS ...])                  code that others link in
#   suite_library(NAME [LINKS ...] [TITLE TEXT] [EXPORTS FILE] [EXTRA_EXPORTS TEXT])
#                                                   NAME.so, loaded at run time
#   suite_program(NAME [LINKS ...] [TITLE TEXT])    a program with its main.cpp
#   suite_tests(NAME [NEED ...] [LINK ...] [DEFINE ...])   what its tests run, link and know besides
#
# All *.cpp of the folder belong to it, also those of subfolders without a CMakeLists.txt; those in tests/ make its tests
# (NAME_tests). main.cpp and exports.cpp are only in the finished program or library; the tests link everything else.
# All binaries lie in one folder, build/…/bin. Programs and libraries are installed, but for those of tests/ and benchmark/.

set(SUITE_BIN ${CMAKE_BINARY_DIR}/bin)
set(CMAKE_RUNTIME_OUTPUT_DIRECTORY ${SUITE_BIN})
set(CMAKE_LIBRARY_OUTPUT_DIRECTORY ${SUITE_BIN})
set(CMAKE_ARCHIVE_OUTPUT_DIRECTORY ${SUITE_BIN})
set(CMAKE_BUILD_WITH_INSTALL_RPATH ON)
set(CMAKE_INSTALL_RPATH "$ORIGIN")
set(CMAKE_INSTALL_RPATH_USE_LINK_PATH ON)
set(SUITE_SANITIZE "" CACHE STRING "Sanitizers to build with, such as address,undefined or thread")

find_program(CCACHE ccache)
if(CCACHE)
  # Several build folders of one tree share their results.
  set(CMAKE_CXX_COMPILER_LAUNCHER
      env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_DEPEND=1 CCACHE_INODECACHE=1
      CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
endif()

# The tests' builds take no warning; one that only the optimizer finds must not keep the suite from being installed.
add_compile_options(-Wall -Wextra $<$<NOT:$<CONFIG:Release>>:-Werror> -Wno-missing-field-initializers)
# g++ 12 finds such errors in its own strings and vectors when it optimizes.
foreach(warning restrict array-bounds stringop-overflow stringop-overread)
  add_compile_options($<$<CONFIG:Release>:-Wno-${warning}>)
endforeach()
include_directories(${CMAKE_SOURCE_DIR})
add_link_options(-fuse-ld=gold)
if(SUITE_SANITIZE)
  add_compile_options(-fsanitize=${SUITE_SANITIZE} -fno-omit-frame-pointer -fno-sanitize-recover=all)
  add_link_options(-fsanitize=${SUITE_SANITIZE})
endif()

include(GoogleTest)

# What an installation holds: all programs and libraries, without tests and benchmarks.
add_custom_target(suite)
file(GENERATE OUTPUT ${SUITE_BIN}/suite-files.txt
  CONTENT "$<JOIN:$<TARGET_GENEX_EVAL:suite,$<TARGET_PROPERTY:suite,SUITE_FILES>>,\n>\n")

# The prefix of an installation is the program folder itself.
function(_suite_install target)
  cmake_path(RELATIVE_PATH CMAKE_CURRENT_SOURCE_DIR BASE_DIRECTORY ${CMAKE_SOURCE_DIR} OUTPUT_VARIABLE folder)
  if(NOT folder MATCHES "/(tests|benchmark)(/|$)")
    add_dependencies(suite ${target})
    set_property(TARGET suite APPEND PROPERTY SUITE_FILES $<TARGET_FILE_NAME:${target}>)
    install(TARGETS ${target} DESTINATION .)
  endif()
endfunction()

# The headers of Qt, of the tests and of the standard library are compiled once for each kind of code.
function(_suite_headers kind)
  cmake_parse_arguments(S "" "" "HEADERS;LINKS" ${ARGN})
  set(empty ${CMAKE_BINARY_DIR}/${kind}_headers.cpp)
  file(CONFIGURE OUTPUT ${empty} CONTENT "")
  add_library(${kind}_headers OBJECT EXCLUDE_FROM_ALL ${empty})
  set_target_properties(${kind}_headers PROPERTIES AUTOMOC OFF)
  target_link_libraries(${kind}_headers PRIVATE ${S_LINKS})
  list(TRANSFORM S_HEADERS REPLACE ".+" "<\\0>")
  target_precompile_headers(${kind}_headers PRIVATE ${S_HEADERS})
endfunction()

set(core algorithm array atomic chrono condition_variable deque functional map memory mutex optional set span thread
  vector QCoreApplication QDateTime QDir QFile QRegularExpression QStringList QTimer QVariant)
set(window ${core} QApplication QBoxLayout QCheckBox QComboBox QDialog QFormLayout QGroupBox QLabel QLineEdit
  QMainWindow QMenuBar QPainter QPlainTextEdit QPointer QPushButton QRadioButton QTableWidget)
_suite_headers(core HEADERS ${core} LINKS Qt6::Core)
_suite_headers(window HEADERS ${window} LINKS Qt6::Widgets)
if(SUITE_TESTS)
  _suite_headers(core_test HEADERS ${core} gmock/gmock.h LINKS Qt6::Core GTest::gmock)
  _suite_headers(window_test HEADERS ${window} gmock/gmock.h LINKS Qt6::Widgets GTest::gmock)
endif()

# "window" for the folders of apps/, else "core".
function(_suite_kind out)
  cmake_path(RELATIVE_PATH CMAKE_CURRENT_SOURCE_DIR BASE_DIRECTORY ${CMAKE_SOURCE_DIR} OUTPUT_VARIABLE folder)
  if(folder MATCHES "^apps/")
    set(${out} window PARENT_SCOPE)
  else()
    set(${out} core PARENT_SCOPE)
  endif()
endfunction()

function(_suite_use_headers target)
  set_source_files_properties(${CMAKE_CURRENT_BINARY_DIR}/${target}_autogen/mocs_compilation.cpp
    PROPERTIES SKIP_PRECOMPILE_HEADERS ON)
  _suite_kind(kind)
  if(kind STREQUAL "window")
    target_link_libraries(${target} PRIVATE Qt6::Widgets)
  else()
    target_link_libraries(${target} PRIVATE Qt6::Core)
  endif()
  target_precompile_headers(${target} REUSE_FROM ${kind}${ARGN}_headers)
endfunction()

function(_suite_sources out)
  file(GLOB sources CONFIGURE_DEPENDS *.cpp)
  file(GLOB below CONFIGURE_DEPENDS */*.cpp)
  foreach(source ${below})
    cmake_path(GET source PARENT_PATH folder)
    if(NOT folder MATCHES "/tests$" AND NOT EXISTS ${folder}/CMakeLists.txt)
      list(APPEND sources ${source})
    endif()
  endforeach()
  list(FILTER sources EXCLUDE REGEX "/(main|exports)\\.cpp$")
  set(${out} ${sources} PARENT_SCOPE)
endfunction()

# The tests of this folder: NAME_tests, each test a process of its own. They may run what they test.
function(_suite_tests name parts)
  file(GLOB sources CONFIGURE_DEPENDS tests/*.cpp)
  if(NOT sources OR NOT SUITE_TESTS)
    return()
  endif()
  add_executable(${name}_tests ${sources})
  target_link_libraries(${name}_tests PRIVATE ${parts} suite_setup platform GTest::gmock)
  add_dependencies(${name}_tests ${name})
  _suite_kind(kind)
  target_link_libraries(${name}_tests PRIVATE ${kind}_test_main)
  _suite_use_headers(${name}_tests _test)
  gtest_discover_tests(${name}_tests TEST_PREFIX ${name}. DISCOVERY_TIMEOUT 60
    PROPERTIES TIMEOUT 600 ENVIRONMENT "QT_QPA_PLATFORM=offscreen")
endfunction()

function(suite_tests name)
  if(NOT SUITE_TESTS)
    return()
  endif()
  cmake_parse_arguments(PARSE_ARGV 1 S "" "" "NEED;LINK;DEFINE")
  if(S_NEED)
    add_dependencies(${name}_tests ${S_NEED})
  endif()
  target_link_libraries(${name}_tests PRIVATE ${S_LINK})
  target_compile_definitions(${name}_tests PRIVATE ${S_DEFINE})
endfunction()

# Product name and version, which the platform layer reads from a binary's file.
function(_suite_version target title)
  if(NOT title)
    set(title ${target})
  endif()
  set(SUITE_BINARY_TITLE ${title})
  set(SUITE_BINARY_NAME ${target})
  configure_file(${CMAKE_SOURCE_DIR}/cmake/version.cpp.in ${CMAKE_CURRENT_BINARY_DIR}/${target}_version.cpp @ONLY)
  target_sources(${target} PRIVATE ${CMAKE_CURRENT_BINARY_DIR}/${target}_version.cpp)
  set_source_files_properties(${CMAKE_CURRENT_BINARY_DIR}/${target}_version.cpp PROPERTIES SKIP_PRECOMPILE_HEADERS ON)
endfunction()

function(suite_static name)
  cmake_parse_arguments(S "" "" "LINKS" ${ARGN})
  _suite_sources(sources)
  add_library(${name} STATIC ${sources})
  target_link_libraries(${name} PUBLIC ${S_LINKS})
  _suite_use_headers(${name})
  _suite_tests(${name} ${name})
endfunction()

function(suite_library name)
  cmake_parse_arguments(PARSE_ARGV 1 S "" "EXPORTS;EXTRA_EXPORTS;TITLE" "LINKS")
  _suite_sources(sources)
  file(GLOB exported CONFIGURE_DEPENDS exports.cpp)
  add_library(${name}_parts OBJECT ${sources})
  target_link_libraries(${name}_parts PUBLIC ${S_LINKS})
  _suite_use_headers(${name}_parts)
  add_library(${name} SHARED ${exported})
  set_target_properties(${name} PROPERTIES PREFIX "" LINKER_LANGUAGE CXX)
  target_link_libraries(${name} PRIVATE ${name}_parts)
  _suite_install(${name})
  _suite_version(${name} "${S_TITLE}")
  if(S_EXPORTS)
    _suite_version_script(${name} ${S_EXPORTS} "${S_EXTRA_EXPORTS}")
  endif()
  _suite_tests(${name} ${name}_parts)
endfunction()

function(suite_program name)
  cmake_parse_arguments(S "" "TITLE" "LINKS" ${ARGN})
  _suite_sources(sources)
  add_executable(${name} main.cpp)
  _suite_use_headers(${name})
  if(sources)
    add_library(${name}_parts OBJECT ${sources})
    target_link_libraries(${name}_parts PUBLIC ${S_LINKS})
    _suite_use_headers(${name}_parts)
    target_link_libraries(${name} PRIVATE ${name}_parts)
    _suite_tests(${name} ${name}_parts)
  else()
    target_link_libraries(${name} PRIVATE ${S_LINKS})
    _suite_tests(${name} "${S_LINKS}")
  endif()
  _suite_install(${name})
  _suite_version(${name} "${S_TITLE}")
endfunction()

# Exported names such as _Connect@52 are symbol versions: _Connect in the version node "52". The lines
# XXX_EXPORT(result, Name, bytes, (parameters)) and XXX_PLAIN(result, Name, (parameters)) of the list are read here.
function(_suite_version_script name list extra)
  set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${list})
  file(READ ${list} text)
  string(REGEX MATCHALL "\n[A-Z0-9]+_EXPORT\\([^,]+, *[A-Za-z0-9_]+, *[0-9]+" decorated "\n${text}")
  string(REGEX MATCHALL "\n[A-Z0-9]+_PLAIN\\([^,]+, *[A-Za-z0-9_]+" plain "\n${text}")
  set(nodes "")
  foreach(line ${decorated})
    string(REGEX REPLACE ".*, *" "" bytes "${line}")
    list(APPEND nodes ${bytes})
  endforeach()
  list(REMOVE_DUPLICATES nodes)
  set(script "")
  foreach(bytes ${nodes})
    string(APPEND script "\"${bytes}\" {};\n")
  endforeach()
  foreach(line ${plain})
    string(REGEX REPLACE ".*, *" "" symbol "${line}")
    string(APPEND extra " ${symbol};")
  endforeach()
  if(extra)
    string(PREPEND extra "global: ")
  endif()
  string(APPEND script "{ ${extra} local: *; };\n")
  set(file ${CMAKE_CURRENT_BINARY_DIR}/${name}.map)
  file(CONFIGURE OUTPUT ${file} CONTENT "${script}" @ONLY)
  target_link_options(${name} PRIVATE -Wl,--version-script=${file})
  set_property(TARGET ${name} APPEND PROPERTY LINK_DEPENDS ${file})
endfunction()
