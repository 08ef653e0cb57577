#include "engine/files/Folders.h"

#include "engine/base/singleton.h"

#include <cstdlib>
#include <filesystem>

namespace fs = std::filesystem;

namespace {

fs::path variable(const char* name) {
    const char* value = std::getenv(name);
    return value ? value : "";
}

fs::path userFolder(const char* name, const char* belowHome) {
    const fs::path named = variable(name);
    return fs::absolute(named.empty() ? variable("HOME") / belowHome : named);
}

fs::path executableFolder() {
    std::error_code error;
    const fs::path executable = fs::read_symlink("/proc/self/exe", error);
    return error ? fs::current_path() : executable.parent_path();
}

std::string withSeparator(const fs::path& folder) {
    return folder / "";
}

} // namespace

Folders& Folders::getInstance() {
    static auto& instance = forever(new Folders{
        .install = withSeparator(executableFolder()),
        .storage = withSeparator(userFolder("XDG_DATA_HOME", ".local/share") / "corvallin/storage"),
        .documents = withSeparator(userFolder("XDG_DOCUMENTS_DIR", "Documents")),
        .cache = withSeparator(userFolder("XDG_CACHE_HOME", ".cache") / "corvallin"),
        .secrets = withSeparator(userFolder("XDG_DATA_HOME", ".local/share") / "corvallin/secrets"),
    });
    return instance;
}
