/*
 * Works out the client's folders once, at first use, and hands out the same changeable object from
 * then on. Later changes to the environment have no effect.
 */
#include "engine/files/Folders.h"

#include "engine/base/singleton.h"
#include "engine/files/systemFiles.h"

#include <cstdlib>

namespace fs = std::filesystem;

namespace {

// The environment may name another folder than the system's.
fs::path userFolder(const char* variable, const fs::path& usual) {
    const char* named = std::getenv(variable);
    // An empty variable counts as unset. A relative path is fixed against the working directory of
    // this moment.
    return fs::absolute(named && *named ? systemFiles::toNative(named) : usual);
}

std::string withSeparator(const fs::path& folder) {
    // Appending an empty name adds a separator only where none is: "/a" becomes "/a/", and "/a/"
    // stays.
    return systemFiles::fromNative(folder / "");
}

} // namespace

Folders& Folders::getInstance() {
    static auto& instance = forever(new Folders{
        .install = withSeparator(systemFiles::programFolder()),
        .storage = withSeparator(userFolder("XDG_DATA_HOME", systemFiles::dataFolder()) / "corvallin/storage"),
        .documents = withSeparator(userFolder("XDG_DOCUMENTS_DIR", systemFiles::documentsFolder())),
        .cache = withSeparator(userFolder("XDG_CACHE_HOME", systemFiles::cacheFolder()) / "corvallin"),
        .secrets = withSeparator(userFolder("XDG_DATA_HOME", systemFiles::dataFolder()) / "corvallin/secrets"),
    });
    return instance;
}
