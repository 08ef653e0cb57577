/*
 * Does the file work through the Windows API and the descriptors of the C runtime, which the
 * caller has to close. UTF-8 paths become wide ones in `toNative` before they reach the system.
 * Written files are flushed one by one, and a replacement is tried again while another program
 * holds the file.
 */
#include "engine/files/systemFiles.h"

#include <chrono>
#include <fcntl.h>
#include <io.h>
#include <shlobj.h>
#include <sys/stat.h>
#include <thread>
#include <windows.h>

namespace fs = std::filesystem;

namespace {

// 40 waits of 25 ms let `replace` hold up its caller for about a second before it gives up.
constexpr int retries = 40;
constexpr std::chrono::milliseconds betweenRetries{25};

fs::path knownFolder(const KNOWNFOLDERID& id) {
    wchar_t* path = nullptr;
    const bool known = SHGetKnownFolderPath(id, KF_FLAG_CREATE, nullptr, &path) == S_OK;
    // The text is copied before its buffer is freed. If the folder is not known, the working
    // directory stands in for it.
    const fs::path folder = known ? path : L".";
    CoTaskMemFree(path);
    return folder;
}

// A virus scanner looks at each new file, and lets nobody else move it meanwhile.
bool mayPass(DWORD error) {
    return error == ERROR_ACCESS_DENIED || error == ERROR_SHARING_VIOLATION || error == ERROR_LOCK_VIOLATION;
}

// Taken while the static objects are made. `flushAll` passes over files last written before this
// moment.
const fs::file_time_type startOfTheProgram = fs::file_time_type::clock::now();

} // namespace

namespace systemFiles {

// Neither throws for a text that is no UTF-8, as the standard library would: there is just no such file.
fs::path toNative(std::string_view path) {
    const int size = static_cast<int>(path.size());
    // The first call only counts the wide characters and the second writes them. With no flags
    // set, invalid bytes become replacement characters instead of an error.
    std::wstring wide(MultiByteToWideChar(CP_UTF8, 0, path.data(), size, nullptr, 0), L'\0');
    MultiByteToWideChar(CP_UTF8, 0, path.data(), size, wide.data(), static_cast<int>(wide.size()));
    return wide;
}

std::string fromNative(const fs::path& path) {
    // The generic form has "/" between the names where Windows has a backslash.
    const std::wstring wide = path.generic_wstring();
    const int size = static_cast<int>(wide.size());
    std::string text(WideCharToMultiByte(CP_UTF8, 0, wide.data(), size, nullptr, 0, nullptr, nullptr), '\0');
    WideCharToMultiByte(CP_UTF8, 0, wide.data(), size, text.data(), static_cast<int>(text.size()), nullptr, nullptr);
    return text;
}

int openForReading(const std::string& path) {
    // Without `_O_BINARY` the runtime would change line ends and take a Ctrl-Z for the end of the
    // file.
    return _wopen(toNative(path).c_str(), _O_RDONLY | _O_BINARY | _O_NOINHERIT);
}

// The folders below the user's own are closed to others as they are.
int openForWriting(const std::string& path, files::Access) {
    return _wopen(toNative(path).c_str(), _O_WRONLY | _O_CREAT | _O_TRUNC | _O_BINARY | _O_NOINHERIT,
                  _S_IREAD | _S_IWRITE);
}

bool flush(int file) {
    return _commit(file) == 0;
}

// Only an administrator may flush a whole drive.
bool flushAll(const std::string& folder) {
    for (const std::string& path : files::listTree(folder)) {
        std::error_code ignored;
        // When the time cannot be read, the call gives the earliest time there is, so such a file
        // is skipped too.
        if (fs::last_write_time(toNative(path), ignored) < startOfTheProgram)
            continue;
        // Opened for writing as well, since Windows flushes only through a handle that may write.
        const int file = _wopen(toNative(path).c_str(), _O_RDWR | _O_BINARY | _O_NOINHERIT);
        const bool flushed = file >= 0 && flush(file);
        if (file >= 0)
            _close(file);
        if (!flushed)
            return false;
    }
    return true;
}

std::error_code replace(const std::string& path, const std::string& successor) {
    const fs::path from = toNative(successor), to = toNative(path);
    for (int left = retries;; --left) {
        if (MoveFileExW(from.c_str(), to.c_str(), MOVEFILE_REPLACE_EXISTING))
            return {};
        // Read at once, because later system calls may overwrite it.
        const DWORD error = GetLastError();
        // A folder in the place of the file is refused as well, and no waiting would change that.
        if (left == 0 || !mayPass(error) || files::isFolder(path))
            return {static_cast<int>(error), std::system_category()};
        std::this_thread::sleep_for(betweenRetries);
    }
}

fs::path programFolder() {
    std::wstring path(32'768, L'\0'); // the longest there is
    // The call gives the length without the closing zero, so this cuts off the unused rest. After
    // a failure it gives 0, and the path is empty.
    path.resize(GetModuleFileNameW(nullptr, path.data(), static_cast<DWORD>(path.size())));
    return fs::path(path).parent_path();
}

fs::path dataFolder() {
    return knownFolder(FOLDERID_LocalAppData);
}

fs::path documentsFolder() {
    return knownFolder(FOLDERID_Documents);
}

fs::path cacheFolder() {
    return dataFolder();
}

} // namespace systemFiles
