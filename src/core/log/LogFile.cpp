/*
 * Keeps one append stream for the run, empty until `open` succeeds. Its own failures go to the
 * console, since the log cannot report them.
 */
#include "core/log/LogFile.h"

#include "core/config/ConfigManager.h"
#include "engine/base/singleton.h"
#include "engine/files/AppendStream.h"
#include "engine/files/Folders.h"
#include "engine/system/console.h"

namespace {

std::optional<AppendStream>& stream() {
    static auto& instance = forever(new std::optional<AppendStream>);
    return instance;
}

} // namespace

std::string LogFile::path() {
    // The system must be known before `OSType` can choose the folder.
    ConfigManager::InitOSInfo();
    const Folders& folders = Folders::getInstance();
    return (ConfigManager::OSType == OS_ANDROID ? folders.documents : folders.cache) + relativePath;
}

void LogFile::open() {
    try {
        // If this throws, the stream stays empty and `write` quietly does nothing.
        stream().emplace(path());
    } catch (const FileError& error) {
        console::write(error.what());
    }
}

void LogFile::write(std::string_view text) {
    try {
        if (stream())
            stream()->append(std::string(text) + '\n');
    } catch (const FileError& error) {
        console::write(error.what());
    }
}
