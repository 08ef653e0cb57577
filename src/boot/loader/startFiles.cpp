#include "boot/loader/startFiles.h"

#include "core/config/ConfigManager.h"
#include "core/files/storedFiles.h"
#include "core/log/LogFile.h"
#include "engine/data/xml.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"

namespace {

void tryCopy(const std::string& nativePath, Handler<SharedBytes> use, Handler<> otherwise) {
    files::readAsync(nativePath, {nullptr, [=](const SharedBytes& bytes) {
                                      try {
                                          if (!bytes)
                                              throw FileError("cannot read " + nativePath);
                                          use(bytes);
                                      } catch (const std::exception& error) {
                                          LogFile::write(error.what());
                                          otherwise();
                                      }
                                  }});
}

void tryInstalledCopy(const std::string& path, Handler<SharedBytes> use, Handler<> failed) {
    const std::string installed = Folders::getInstance().install + path;
    if (!files::exists(installed)) {
        LogFile::write(path + " is not exists!");
        return failed();
    }
    LogFile::write("Load from install dir:" + path);
    tryCopy(installed, use, failed);
}

} // namespace

void readStartFile(const std::string& path, Handler<SharedBytes> use, Handler<> failed) {
    const Folders& folders = Folders::getInstance();
    LogFile::write("RUN_TIME_HOME_DIR:" + folders.storage);
    LogFile::write("APP_INSTALL_PATH:" + folders.install);
    if (!files::exists(folders.storage + path))
        return tryInstalledCopy(path, use, failed);
    LogFile::write("Load from user dir:" + path);
    const auto giveWay = [=] {
        storedFiles::distrust(path);
        tryInstalledCopy(path, use, failed);
    };
    tryCopy(folders.storage + path, use, {nullptr, giveWay});
}

void useConfiguration(ByteView file) {
    const pugi::xml_document document = xml::parse(file, ConfigManager::CONFIG_FILE_PATH);
    if (!document.document_element().child("WebRootPointer"))
        throw XmlError(std::string(ConfigManager::CONFIG_FILE_PATH) + " names no WebRootPointer");
    ConfigManager::InitData(document);
}
