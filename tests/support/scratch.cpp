/*
 * Writes test files below the folders that Folders names, and can point its install folder into
 * the scratch folder.
 */
#include "support/scratch.h"

#include "engine/files/Folders.h"
#include "engine/files/files.h"

namespace {

std::string ownInstallFolder() {
    // The slash at the end is needed, since paths are appended to this as plain text.
    return (scratchFolder() / "install/").string();
}

} // namespace

const std::filesystem::path& scratchFolder() {
    // Made by the first call; later ones get the same folder.
    static const std::filesystem::path folder = makeScratchFolder();
    return folder;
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
