// Brings the assets in storage up to the resource store's version, one download at a time. One for the process,
// and it runs once. The version files are written only when every file is there.
#pragma once

#include "boot/loader/VersionMgr.h"
#include "core/files/CommonLoader.h"

class UpdateMgr : public EventDispatcher {
public:
    static constexpr std::string_view START_UPDATE = "START_UPDATE"; // there are files to fetch
    static constexpr std::string_view UPDATE_COMPLETE = "UPDATE_COMPLETE";
    static constexpr std::string_view UPDATE_LOAD_PEND = "UPDATE_LOAD_PEND";         // at every failure
    static constexpr std::string_view UPDATE_NETWORD_ERROR = "UPDATE_NETWORD_ERROR"; // at the first since the last try

    struct Progress {
        int total = 0, current = 0; // files to fetch, and those of them that are saved
        double pro = 0;
    };

    static UpdateMgr& getInstance();

    void startUpdate();     // from `ConfigManager::WebServRoot`
    void loadPendingUrls(); // tries again what could not be fetched, understood or saved
    Progress progress() const;

    Handler<std::string_view> log;

private:
    UpdateMgr();

    void fetch(const std::string& key);
    void onArrived(Event& event);
    void onProgress(Event& event);
    void onDownloadFailed(Event& event);
    void compareNumbers(const Bytes& storeFile);
    void readStoredDictionary();
    void compareDictionaries(const Bytes& storeFile);
    void save(const std::string& key, const Bytes& content);
    void finish();
    void retryLater(const std::string& key, std::string_view reason);
    void reportFailure();

    CommonLoader loader;
    std::map<std::string, std::string> keysByAddress;
    std::vector<std::string> pending;
    bool failureReported = false;

    std::uint32_t storeNumber = 0;
    int fileCount = 0, savedCount = 0;
    double fileProgress = 0;
};
