/*
 * Opens, flushes and replaces files through POSIX calls, and finds the user's folders below HOME.
 * The opening functions hand out plain descriptors, which the caller has to close.
 */
#include "engine/files/systemFiles.h"

#include <cstdlib>
#include <fcntl.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {

fs::path home() {
    // Without HOME this is an empty path, and the folders built on it are relative to the working
    // directory.
    const char* folder = std::getenv("HOME");
    return folder ? folder : "";
}

bool flushFileSystem([[maybe_unused]] int file) {
#ifdef __linux__
    // Writes out the whole file system that holds `file`, so a descriptor of any file or folder in
    // it will do.
    return syncfs(file) == 0;
#else
    sync();
    return true;
#endif
}

} // namespace

namespace systemFiles {

fs::path toNative(std::string_view path) {
    return path;
}

std::string fromNative(const fs::path& path) {
    return path;
}

int openForReading(const std::string& path) {
    return open(path.c_str(), O_RDONLY | O_CLOEXEC);
}

int openForWriting(const std::string& path, files::Access access) {
    // The mode counts only when the file is created, less the bits of the process's umask; a file
    // that exists keeps its own.
    const mode_t mode = access == files::Access::OwnerOnly ? 0600 : 0666;
    return open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, mode);
}

bool flush(int file) {
    return fsync(file) == 0;
}

bool flushAll(const std::string& folder) {
    const int opened = openForReading(folder);
    const bool flushed = opened >= 0 && flushFileSystem(opened);
    if (opened >= 0)
        close(opened);
    return flushed;
}

std::error_code replace(const std::string& path, const std::string& successor) {
    std::error_code error;
    // A rename works only within one file system, so the successor has to lie on the same one as
    // `path`.
    fs::rename(successor, path, error);
    return error;
}

fs::path programFolder() {
    std::error_code error;
    const fs::path program = fs::read_symlink("/proc/self/exe", error);
    return error ? fs::current_path() : program.parent_path();
}

fs::path dataFolder() {
    return home() / ".local/share";
}

fs::path documentsFolder() {
    return home() / "Documents";
}

fs::path cacheFolder() {
    return home() / ".cache";
}

} // namespace systemFiles
