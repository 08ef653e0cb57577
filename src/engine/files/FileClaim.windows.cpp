/*
 * Claims a file by opening it with sharing denied, so that a second opening fails for as long as
 * the first lasts. `_O_NOINHERIT` keeps child processes from holding the claim on.
 */
#include "engine/files/FileClaim.h"

#include "engine/files/systemFiles.h"

#include <cerrno>
#include <fcntl.h>
#include <io.h>
#include <share.h>
#include <sys/stat.h>

FileClaim::FileClaim(const std::string& path) {
    const std::filesystem::path native = systemFiles::toNative(path);
    std::error_code ignored;
    std::filesystem::create_directories(native.parent_path(), ignored);
    file = _wsopen(native.c_str(), _O_RDWR | _O_CREAT | _O_NOINHERIT, _SH_DENYRW, _S_IREAD | _S_IWRITE);
    refused_ = file < 0 && errno == EACCES;
}

FileClaim::~FileClaim() {
    if (file >= 0)
        _close(file);
}
