#include "core/config/ConfigManager.h"

#include "engine/data/xml.h"
#include "engine/files/Folders.h"
#include "engine/system/Device.h"
#include "engine/text/utf.h"

std::string ConfigManager::WebServRootPointer;
std::string ConfigManager::KernalVerPointer;
std::string ConfigManager::ListServer;
std::string ConfigManager::DownLoadUrl;
std::string ConfigManager::AppStoreLogin;
std::string ConfigManager::logUrl;
std::string ConfigManager::DeclareUrl;
std::string ConfigManager::PayServer;
std::string ConfigManager::WebServRoot = "http://localhost/";
std::string ConfigManager::ip;
int ConfigManager::port = 0;
std::string ConfigManager::APP_DISP_NAME;
int ConfigManager::OSType = OS_UNKNOWN;

void ConfigManager::InitData(const pugi::xml_node& Data) {
    const pugi::xml_node root = Data.type() == pugi::node_document ? Data.first_child() : Data;
    const auto valueOf = [&](const char* key) { return utf::trimmed(root.child_value(key)); };
    logUrl = valueOf("logUrl");
    ListServer = valueOf("ListServer");
    WebServRootPointer = valueOf("WebRootPointer");
    KernalVerPointer = valueOf("KernalVerPointer");
    AppStoreLogin = valueOf("AppStoreLogin");
    DownLoadUrl = valueOf("DownLoadUrl");
    DeclareUrl = valueOf("DeclareUrl");
    PayServer = valueOf("PayServer");
}

void ConfigManager::InitOSInfo() {
    if (OSType != OS_UNKNOWN)
        return;
    const std::string& description = Device::getInstance().description;
    const auto holds = [&](const char* word) { return description.find(word) != description.npos; };
    OSType = holds("Windows") ? OS_WINDOWS : holds("Linux") ? OS_ANDROID : holds("iPhone") ? OS_IOS : OS_OTHER;
}

const std::string& ConfigManager::RUN_TIME_HOME_DIR() {
    return Folders::getInstance().storage;
}

const std::string& ConfigManager::APP_INSTAL_DIR() {
    return Folders::getInstance().install;
}

std::string ConfigManager::EXTERNAL_SD_CARD() {
    return Folders::getInstance().documents + "Corvallin/";
}
