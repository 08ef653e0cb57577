# For ./check: the readers without the fuzzer, on what the check has compiled already. Each is fed the sound inputs that
# the fuzzer starts from.
include(${CMAKE_CURRENT_LIST_DIR}/readers.cmake)

set(compiled "$<TARGET_OBJECTS:base>;$<TARGET_OBJECTS:GameShellCode>")
add_library(readerFloors SHARED ${readerSupport} ${PROJECT_SOURCE_DIR}/src/battle/map/MapData.cpp
    "$<FILTER:${compiled},INCLUDE,${readerFloors}>")
target_link_libraries(readerFloors PUBLIC testHeaders)
target_link_options(readerFloors PRIVATE -Wl,--no-undefined)

add_library(feeder OBJECT ${CMAKE_CURRENT_LIST_DIR}/fuzzer.cpp ${CMAKE_CURRENT_LIST_DIR}/feed.cpp)
target_include_directories(feeder PUBLIC ${CMAKE_CURRENT_LIST_DIR})
target_link_libraries(feeder PUBLIC readerFloors)
target_precompile_headers(feeder REUSE_FROM base)

foreach(reader ${readers})
    get_filename_component(name ${reader} NAME_WE)
    add_executable(${name}_reader ${reader})
    target_link_libraries(${name}_reader PRIVATE feeder)
    target_precompile_headers(${name}_reader REUSE_FROM base)
    add_dependencies(${name}_reader assets)
    add_test(NAME Reader.${name} COMMAND ${name}_reader WORKING_DIRECTORY ${PROJECT_BINARY_DIR})
endforeach()
