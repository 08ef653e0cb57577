/*
 * Swaps damaged content from storage for the copy that was installed with the game. `use` lets the
 * reader judge the content; when it throws, `replace` goes through the places where the file may
 * lie in storage, marks each one found as damaged, writes the installed copy over it and hands
 * back bytes for a second reading. Marking also removes the version files, and the file loader
 * announces the path in a later turn. `distrust` and `forgetVersions` serve callers that do their
 * own reading.
 */
#include "core/files/storedFiles.h"

#include "core/config/ChannelFolders.h"
#include "core/config/ConfigManager.h"
#include "core/files/FileLoader.h"
#include "core/files/GetPath.h"
#include "core/log/LogFile.h"
#include "engine/base/singleton.h"
#include "engine/data/ZipReader.h"
#include "engine/files/files.h"
#include "engine/loop/EventLoop.h"

#include <algorithm>
#include <set>

namespace {

std::optional<Bytes> installedCopy(const std::string& path) {
    // A loose file in the install folder wins over an entry of the same name in the archive.
    if (std::optional<Bytes> loose = files::tryRead(ConfigManager::APP_INSTAL_DIR() + path))
        return loose;
    std::optional<ZipReader> archive = ZipReader::open(ConfigManager::APP_INSTAL_DIR() + storedFiles::installedArchive);
    if (!archive)
        return std::nullopt;
    const auto entry = std::ranges::find(archive->entries(), path, &ZipEntry::name);
    return entry == archive->entries().end() ? std::nullopt : archive->read(*entry);
}

// Into storage, where every later reader looks first.
SharedBytes restore(const std::string& path) {
    std::optional<Bytes> installed = installedCopy(path);
    if (!installed)
        return nullptr;
    // A failed write is only logged: the installed bytes still serve this run from memory.
    try {
        files::write(GetPath::nativePath(path), *installed);
    } catch (const FileError& error) {
        LogFile::write(error.what());
    }
    return std::make_shared<const Bytes>(std::move(*installed));
}

// Not at once: the reader may be a singleton under construction that the message box needs.
void announce(const std::string& path) {
    static auto& announced = forever(new std::set<std::string>);
    if (announced.insert(path).second)
        EventLoop::getInstance().post(
            {nullptr, [path] { FileLoader::getInstance().dispatchEventWith(storedFiles::DAMAGED, path); }});
}

// The damaged bytes may have come from an override folder too. Null when nothing installed can take their place.
SharedBytes replace(const std::string& path) {
    SharedBytes mostSpecific;
    // Each copy that storage holds is replaced, not just the first. A later one in this list takes
    // precedence, so the last copy restored is the one returned.
    for (const std::string& copy :
         {path, ChannelFolders::toOSAssetsFilePath(path, true), ChannelFolders::toOSAssetsFilePath(path, false)}) {
        if (!storedFiles::distrust(copy))
            continue;
        announce(path);
        FileLoader::getInstance().clearFileStorage(path);
        if (SharedBytes installed = restore(copy))
            mostSpecific = std::move(installed);
    }
    return mostSpecific;
}

} // namespace

void storedFiles::use(std::string_view path, const SharedBytes& content, const Handler<const SharedBytes&>& read) {
    const std::string file = GetPath::relativelyPath(path);
    try {
        read(content);
    } catch (const std::runtime_error& error) {
        const SharedBytes installed = replace(file);
        // Installed bytes equal to the refused ones would be refused again, so the reader's own
        // error goes on to the caller. An error from the second reading is not caught here either.
        if (!installed || (content && *installed == *content))
            throw;
        LogFile::write(file + " gives way to the installed copy: " + error.what());
        read(installed);
    }
}

bool storedFiles::distrust(std::string_view path) {
    // A path that fails the relative check, or that storage does not hold, leaves the version
    // files alone.
    if (!files::isSafeRelativePath(path) || !files::isFile(GetPath::nativePath(path)))
        return false;
    LogFile::write(std::string(path) + " in storage is damaged");
    forgetVersions();
    return true;
}

void storedFiles::forgetVersions() try {
    files::remove(GetPath::nativePath(ConfigManager::MAX_VER_FILE_NAME));
    files::remove(GetPath::nativePath(ConfigManager::VER_FILE_NAME));
} catch (const FileError& error) {
    LogFile::write(error.what());
}
