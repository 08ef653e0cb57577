// The addresses of the services, the folders and fixed paths of the asset tree, and the kind of system.
// Start-up and login fill it; it lives for the run.
#pragma once

#include <string>

namespace pugi {
class xml_node;
}

constexpr int OS_UNKNOWN = -1, OS_OTHER = 0, OS_ANDROID = 1, OS_IOS = 2, OS_WINDOWS = 3;

struct ConfigManager {
    // Takes the configuration file, as its document or its root. An absent key gives the empty text.
    static void InitData(const pugi::xml_node& Data);

    // Settles `OSType` from the device's description; later calls do nothing.
    static void InitOSInfo();

    // Each ends with a separator.
    static const std::string& RUN_TIME_HOME_DIR(); // unpacked and updated files
    static const std::string& APP_INSTAL_DIR();
    static std::string EXTERNAL_SD_CARD(); // the account, the settings and what else outlasts an installation

    static std::string WebServRootPointer, KernalVerPointer, ListServer, DownLoadUrl;
    static std::string AppStoreLogin, logUrl, DeclareUrl;
    static std::string PayServer;   // scheme and host of the web payment service
    static std::string WebServRoot; // of the files that an update fetches
    static std::string ip;          // of the chosen game server
    static int port;
    static std::string APP_DISP_NAME;
    static int OSType;

    static constexpr const char* UiTextureName = "ui";
    static constexpr const char* MAX_VER_FILE_NAME = "main_.ver";
    static constexpr const char* VER_FILE_NAME = "main.ver";
    static constexpr const char* CONFIG_FILE_PATH = "Assets/config.xml";
    static constexpr const char* UI_FILE_PATH = "Assets/Ui/";
    static constexpr const char* MAP_RES_DIR = "Assets/scene/res/";
    static constexpr const char* MAP_RES_NEW_DIR = "Assets/scene/resNew/";
    static constexpr const char* MAP_DATA_NEW_DIR = "Assets/scene/xmlNew/";
    static constexpr const char* CONFIG_DATA_PATH = "Assets/Config/LoadJIT/";
    static constexpr const char* CONFIG_BIN_PATH = "Assets/Config/BIN/LoadJIT/";
    static constexpr const char* CONFIG_INIT_BIN_PATH = "Assets/Config/BIN/LoadOnInit/";
};
