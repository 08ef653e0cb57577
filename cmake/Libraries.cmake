# The installed libraries that the client calls. tools/contents.txt names their packages.

find_package(PkgConfig REQUIRED)
find_package(Boost 1.81 REQUIRED)
pkg_check_modules(platform REQUIRED IMPORTED_TARGET
    sdl2 SDL2_image SDL2_mixer freetype2 libcurl pugixml zlib minizip libcrypto flatbuffers)
pkg_check_modules(httplib REQUIRED IMPORTED_TARGET cpp-httplib)
pkg_check_modules(lame REQUIRED IMPORTED_TARGET lame)
find_library(ETC1_LIBRARY ETC1 PATH_SUFFIXES android REQUIRED)
find_file(DEVICE_FONT wqy-microhei.ttc PATHS ${CMAKE_SYSTEM_PREFIX_PATH} PATH_SUFFIXES share/fonts/truetype/wqy REQUIRED)
