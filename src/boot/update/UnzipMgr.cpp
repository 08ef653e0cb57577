#include "boot/update/UnzipMgr.h"

#include "boot/loader/versionFiles.h"
#include "core/config/ConfigManager.h"
#include "core/files/GetPath.h"
#include "engine/base/singleton.h"
#include "engine/files/files.h"
#include "engine/loop/EventLoop.h"

UnzipMgr& UnzipMgr::getInstance() {
    static auto& instance = forever(new UnzipMgr);
    return instance;
}

bool UnzipMgr::IsNeedUnzipAssets() {
    const auto packaged = versionFiles::numberIn(ConfigManager::APP_INSTAL_DIR());
    const auto stored = versionFiles::numberIn(ConfigManager::RUN_TIME_HOME_DIR());
    return packaged && (!stored || static_cast<std::int32_t>(*packaged) > static_cast<std::int32_t>(*stored));
}

bool UnzipMgr::openArchive() {
    archive = ZipReader::open(ConfigManager::APP_INSTAL_DIR() + ZipFileName);
    if (!archive)
        log(std::string("cannot open ") + ZipFileName);
    return archive.has_value();
}

void UnzipMgr::emptyStorage() {
    for (const std::string& path : files::list(ConfigManager::RUN_TIME_HOME_DIR())) {
        log("Delete File Path：" + path);
        files::removeTree(path);
    }
}

void UnzipMgr::Start() {
    entriesLeft = archive.value().entries().size();
    versionFile.reset();
    timer.repeat(TIME_CELL, {this, &UnzipMgr::runSlice});
}

void UnzipMgr::runSlice() {
    const EventLoop& loop = EventLoop::getInstance();
    const std::size_t total = archive->entries().size();
    try {
        for (const Millis start = loop.now(); entriesLeft > 0 && loop.now() - start < TIME_CELL;)
            unpack(archive->entries()[--entriesLeft]);
    } catch (const FileError& error) {
        log(error.what());
        end();
        return dispatchEventWith(FirstRunEvent::UNZIP_FAILED);
    }
    if (entriesLeft == 0)
        end();
    const double left = entriesLeft == 0 ? 0 : static_cast<double>(entriesLeft) / static_cast<double>(total);
    dispatchEventWith(FirstRunEvent::UNZIP_PROGRESS, 1 - left);
}

void UnzipMgr::unpack(const ZipEntry& entry) {
    if (entry.isFolder())
        return;
    if (!files::isSafeRelativePath(entry.name))
        return log("refused path: " + entry.name);
    std::optional<Bytes> content = archive->read(entry);
    if (!content)
        throw FileError("cannot inflate " + entry.name);
    log(entry.name);
    if (entry.name == ConfigManager::MAX_VER_FILE_NAME)
        versionFile = std::move(content);
    else
        files::write(GetPath::nativePath(entry.name), *content);
}

void UnzipMgr::end() {
    timer.stop();
    archive.reset();
}

bool UnzipMgr::saveMaxVerFile() try {
    if (const std::optional<Bytes> kept = std::exchange(versionFile, std::nullopt)) {
        files::flush(ConfigManager::RUN_TIME_HOME_DIR());
        files::write(GetPath::nativePath(ConfigManager::MAX_VER_FILE_NAME), *kept);
    } else {
        log("the archive has no version number");
    }
    return true;
} catch (const FileError& error) {
    log(error.what());
    return false;
}
