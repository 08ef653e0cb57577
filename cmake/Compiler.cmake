# How everything is compiled and linked, and how a target finds its sources.

set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)
set(CMAKE_RUNTIME_OUTPUT_DIRECTORY ${PROJECT_BINARY_DIR}/bin)
set(CMAKE_LIBRARY_OUTPUT_DIRECTORY ${PROJECT_BINARY_DIR}/bin)
set(CMAKE_LINK_DEPENDS_NO_SHARED ON)

# The same flags for libraries and programs, so that all of them can share one precompiled header.
add_compile_options(-fPIC -fno-semantic-interposition -pthread -Wall -Wextra -Wno-missing-field-initializers)
add_link_options(-pthread)
if(NOT WIN32)
    add_link_options(-fuse-ld=mold)
endif()

if(CORVALLIN_CHECK)
    add_compile_options(-Werror -fsanitize=address,undefined,float-cast-overflow -fno-sanitize-recover=all)
    add_compile_definitions(_GLIBCXX_ASSERTIONS)
    add_link_options(-fsanitize=address,undefined)

    # Each check for undefined behaviour brings a global of its own, and every test process would spend a second
    # setting them up. Without guard zones the linker can drop most; indices into arrays are checked all the same.
    add_compile_options(--param=asan-globals=0 -fdata-sections)
    add_link_options(-Wl,--gc-sections)
endif()

# Relative paths in the cache's keys let one checkout use what another has compiled. They stand in the objects too: else
# a test that fails here would name the other's file.
add_compile_options(-ffile-prefix-map=${PROJECT_SOURCE_DIR}/=)
find_program(CCACHE ccache)
if(CCACHE)
    set(CMAKE_CXX_COMPILER_LAUNCHER env CCACHE_BASEDIR=${PROJECT_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_DEPEND=1
        CCACHE_INODECACHE=1 CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
endif()

# Sets `result` to the sources below the given folders, so that a new file needs no line in the build. On Windows,
# Name.windows.cpp takes the place of the Name.cpp beside it.
function(sources_below result)
    list(TRANSFORM ARGN APPEND /*.cpp)
    file(GLOB_RECURSE found CONFIGURE_DEPENDS ${ARGN})
    set(others ${found})
    list(FILTER others INCLUDE REGEX "\\.windows\\.cpp$")
    if(WIN32)
        list(TRANSFORM others REPLACE "\\.windows\\.cpp$" ".cpp")
    endif()
    list(REMOVE_ITEM found ${others})
    set(${result} ${found} PARENT_SCOPE)
endfunction()

# Has the sources of each room compiled together, since reading their headers takes longer than the sources themselves: all
# as one, or a few at a time in the check build, where a change is to be compiled soon. A room is a folder that stands
# beside the target's CMakeLists.txt, or below the folder that follows the target. The names in their unnamed namespaces
# must differ then, and so must whatever else is a file's own. A source with settings of its own stays alone.
function(compile_by_room target)
    set(places ${ARGN} ${CMAKE_CURRENT_SOURCE_DIR})
    list(GET places 0 house)
    cmake_language(EVAL CODE "cmake_language(DEFER CALL join_rooms [[${target}]] [[${house}]])") # the settings may follow
endfunction()

# CMake's own unity build names the sources by their whole paths, so that no checkout could use what another has compiled.
function(join_rooms target house)
    get_target_property(sources ${target} SOURCES)
    set(rooms "")
    foreach(source ${sources})
        get_source_file_property(settings ${source} COMPILE_DEFINITIONS)
        get_source_file_property(options ${source} COMPILE_OPTIONS)
        get_source_file_property(isAlone ${source} SKIP_UNITY_BUILD_INCLUSION)
        cmake_path(IS_PREFIX house ${source} isInside)
        if(settings OR options OR isAlone OR NOT isInside)
            continue()
        endif()
        cmake_path(GET source PARENT_PATH folder)
        cmake_path(RELATIVE_PATH folder BASE_DIRECTORY ${house})
        string(REGEX REPLACE "/.*" "" room "${folder}")
        if(CORVALLIN_CHECK)
            math(EXPR count_${room} "0${count_${room}} + 1")
            math(EXPR batch "${count_${room}} / 8")
            string(APPEND room ${batch})
        endif()
        list(APPEND rooms ${room})
        cmake_path(RELATIVE_PATH source BASE_DIRECTORY ${PROJECT_SOURCE_DIR} OUTPUT_VARIABLE name)
        string(APPEND text_${room} "#include \"${name}\"\n")
        list(REMOVE_ITEM sources ${source})
    endforeach()
    list(REMOVE_DUPLICATES rooms)
    foreach(room ${rooms})
        set(joined ${CMAKE_CURRENT_BINARY_DIR}/${target}.rooms/${room}.cpp)
        file(CONFIGURE OUTPUT ${joined} CONTENT "${text_${room}}" @ONLY)
        list(APPEND sources ${joined})
    endforeach()
    set_target_properties(${target} PROPERTIES SOURCES "${sources}")
    target_include_directories(${target} PRIVATE ${PROJECT_SOURCE_DIR})
endfunction()

# For precompiled headers. The compiler works through their inline functions again for every source, so a heavy header
# that few sources need, such as <filesystem>, costs more here than it saves. Our own headers stand in angle brackets
# beside them: CMake would turn quoted ones into paths of this checkout, and others could not use its compiled files.
set(STANDARD_HEADERS <algorithm> <any> <array> <cstdint> <functional> <map> <memory> <optional> <set> <span> <stdexcept>
    <string> <string_view> <vector>)
