#include "support/scratch.h"

#include "engine/files/Folders.h"
#include "engine/files/files.h"

#include <cstdlib>

namespace {

std::string ownInstallFolder() {
    return scratchFolder() / "install/";
}

} // namespace

const std::filesystem::path& scratchFolder() {
    static const std::filesystem::path folder = [] {
        std::string pattern = std::filesystem::temp_directory_path() / "corvallin-test-XXXXXX";
        if (!mkdtemp(pattern.data()))
            throw std::runtime_error("cannot make " + pattern);
        return pattern;
    }();
    return folder;
}

std::filesystem::path buildFolder() {
    return std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path();
}

void putInStorage(const std::string& path, std::string_view text) {
    putInStorage(path, asBytes(text));
}

void putInStorage(const std::string& path, ByteView bytes) {
    files::write(Folders::getInstance().storage + path, bytes);
}

void useEmptyInstallFolder() {
    Folders::getInstance().install = ownInstallFolder();
}

void putInInstallFolder(const std::string& path, std::string_view text) {
    useEmptyInstallFolder();
    files::write(ownInstallFolder() + path, asBytes(text));
}
