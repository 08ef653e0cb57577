/*
 * Claims a file with a lock that lasts as long as its descriptor is open.
 */
#include "engine/files/FileClaim.h"

#include <cerrno>
#include <fcntl.h>
#include <filesystem>
#include <sys/file.h>
#include <unistd.h>

FileClaim::FileClaim(const std::string& path) {
    std::error_code ignored;
    std::filesystem::create_directories(std::filesystem::path(path).parent_path(), ignored);
    file = open(path.c_str(), O_RDONLY | O_CREAT | O_CLOEXEC, 0644);
    // `LOCK_NB` answers at once instead of waiting, and only a lock held elsewhere counts as
    // refused.
    refused_ = file >= 0 && flock(file, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK;
}

FileClaim::~FileClaim() {
    if (file >= 0)
        close(file);
}
