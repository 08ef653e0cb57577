/*
 * Compares storage with the store in two stages, first by a single number and then by a dictionary
 * of versions by path, and fetches the files that are wanted. The downloads share one loader, and
 * onArrived tells by the key which step a reply belongs to. Counts of wanted and saved files show
 * when the last one is in; finish then writes the dictionary and the number. Whatever fails waits
 * in pending until loadPendingUrls is called. The log handler must be set before startUpdate.
 */
#include "boot/update/UpdateMgr.h"

#include "boot/loader/versionFiles.h"
#include "boot/update/updateRules.h"
#include "core/config/ConfigManager.h"
#include "core/files/GetPath.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "engine/files/files.h"
#include "engine/http/url.h"

namespace {

constexpr int dictionaryRead = 869, dictionaryDamaged = 870, comparing = 871, toDownload = 872;

// Slashes stay as separators of the path, and each other byte is encoded by itself.
std::string addressOf(std::string_view key) {
    std::string address = ConfigManager::WebServRoot;
    for (const char& letter : key)
        address += letter == '/' ? "/" : url::encode({&letter, 1});
    return address;
}

} // namespace

UpdateMgr& UpdateMgr::getInstance() {
    static auto& instance = forever(new UpdateMgr);
    return instance;
}

UpdateMgr::UpdateMgr() {
    loader.addEventListener(CommonLoader::COMPLETE, {this, &UpdateMgr::onArrived});
    loader.addEventListener(CommonLoader::PROGRESS, {this, &UpdateMgr::onProgress});
    loader.addEventListener(CommonLoader::IO_ERROR, {this, &UpdateMgr::onDownloadFailed});
}

void UpdateMgr::startUpdate() {
    // Handed on here and not in the constructor, because callers can set the log only after
    // getInstance has returned.
    loader.log = log;
    log("update from " + ConfigManager::WebServRoot);
    fetch(ConfigManager::MAX_VER_FILE_NAME);
}

void UpdateMgr::loadPendingUrls() {
    // Cleared before anything is tried again, so that a failure in the new attempt is reported
    // once more.
    const bool hadFailed = std::exchange(failureReported, false);
    if (hadFailed && pending.empty()) // only the version files could not be written
        return finish();
    // The list is emptied before the first fetch, so a failure reported meanwhile goes into a new
    // list and not into the one being walked.
    for (const std::string& key : std::exchange(pending, {}))
        fetch(key);
}

UpdateMgr::Progress UpdateMgr::progress() const {
    return {fileCount, savedCount, updateRules::fraction(savedCount, fileCount, fileProgress)};
}

void UpdateMgr::fetch(const std::string& key) {
    const std::string address = addressOf(key);
    // Noted before the download starts, since replies and failures name just the address.
    keysByAddress[address] = key;
    loader.load(address);
}

void UpdateMgr::onArrived(Event& event) {
    const auto& file = event.data.get<LoadedFile>();
    // Each download is started by fetch, which has noted its address, so the lookup succeeds as
    // long as the loader reports the address unchanged.
    const std::string& key = keysByAddress.at(file.url);
    // The share of the running file ends before save counts it as a whole one; otherwise it would
    // count twice.
    fileProgress = 0;
    if (key == ConfigManager::MAX_VER_FILE_NAME)
        compareNumbers(*file.content);
    else if (key == ConfigManager::VER_FILE_NAME)
        compareDictionaries(*file.content);
    else
        save(key, *file.content);
}

void UpdateMgr::onProgress(Event& event) {
    const auto& [loaded, total] = event.data.get<HttpProgress>();
    // A reply that does not announce its length counts as 0 until it has arrived.
    fileProgress = total > 0 ? static_cast<double>(loaded) / static_cast<double>(*total) : 0;
}

void UpdateMgr::onDownloadFailed(Event& event) {
    fileProgress = 0;
    retryLater(keysByAddress.at(event.data.toText()), "it did not arrive");
}

void UpdateMgr::compareNumbers(const Bytes& storeFile) {
    // The length is tested first, which is what allows the value to be taken below without another
    // test.
    if (storeFile.size() != versionFiles::numberSize)
        return retryLater(ConfigManager::MAX_VER_FILE_NAME, "it is no version number");
    storeNumber = versionFiles::decodeNumber(storeFile).value();
    log("the store has version " + std::to_string(storeNumber));
    // Any difference leads on to the dictionaries, even a lower number in the store.
    if (versionFiles::numberIn(ConfigManager::RUN_TIME_HOME_DIR()) == storeNumber)
        return dispatchEventWith(UPDATE_COMPLETE);
    // Must be done before the store's dictionary arrives, because compareDictionaries takes the
    // stored one for granted.
    readStoredDictionary();
    fetch(ConfigManager::VER_FILE_NAME);
}

void UpdateMgr::readStoredDictionary() {
    std::optional<VersionMgr::Dictionary> stored;
    if (const std::optional<Bytes> file = files::tryRead(GetPath::nativePath(ConfigManager::VER_FILE_NAME))) {
        stored = versionFiles::decodeDictionary(*file);
        log(LanguageConfig::Get(stored ? dictionaryRead : dictionaryDamaged));
    }
    // A missing file and a damaged one both end as an empty dictionary, so there is a value here
    // for compareDictionaries and finish.
    VersionMgr::versionDic = std::move(stored).value_or(VersionMgr::Dictionary());
}

void UpdateMgr::compareDictionaries(const Bytes& storeFile) {
    const std::optional<VersionMgr::Dictionary> store = versionFiles::decodeDictionary(storeFile);
    if (!store)
        return retryLater(ConfigManager::VER_FILE_NAME, "it is no version dictionary");
    log(LanguageConfig::Get(comparing));
    VersionMgr::Dictionary& stored = VersionMgr::versionDic.value();
    for (const auto& [key, version] : *store) {
        // Keys come from the store and become paths in storage, so they are judged first. A
        // refused one is neither fetched, counted nor recorded.
        if (!updateRules::isAcceptable(key)) {
            log("refused path: " + key);
        } else if (updateRules::isWanted(key, *store, stored)) {
            log(LanguageConfig::Get(toDownload) + key);
            fetch(key);
            ++fileCount;
            // Recorded before the file has arrived. This holds because the dictionary is written
            // in finish, after the last save; if the run is cut short, storage keeps the old one.
            stored[key] = version;
        }
    }
    // Sent after the loop, when the total is final.
    dispatchEventWith(fileCount == 0 ? UPDATE_COMPLETE : START_UPDATE);
}

void UpdateMgr::save(const std::string& key, const Bytes& content) {
    try {
        const std::string_view path = updateRules::storagePath(key);
        files::write(GetPath::nativePath(path), content);
        // Readers look in the override folders first, where a packaged copy would hide the new one.
        if (path != key && files::exists(GetPath::truePath(key)))
            files::write(GetPath::nativePath(key), content);
    } catch (const FileError& error) {
        // Returns before the count, so the key stays open and the total cannot be reached without
        // it.
        return retryLater(key, error.what());
    }
    // With three wanted files, the third successful save brings the count to 3 and ends the
    // update, however many tries came between.
    if (++savedCount == fileCount)
        finish();
}

// The number goes last: it tells the next start that there is nothing left to do.
void UpdateMgr::finish() {
    try {
        // The assets are flushed before the records that vouch for them are written.
        files::flush(ConfigManager::RUN_TIME_HOME_DIR());
        files::write(GetPath::nativePath(ConfigManager::VER_FILE_NAME),
                     versionFiles::encodeDictionary(VersionMgr::versionDic.value()));
        files::write(GetPath::nativePath(ConfigManager::MAX_VER_FILE_NAME), versionFiles::encodeNumber(storeNumber));
    } catch (const FileError& error) {
        log(error.what());
        // Nothing is pending at this point, and by that loadPendingUrls knows that it has just
        // these writes to repeat.
        return reportFailure();
    }
    dispatchEventWith(UPDATE_COMPLETE);
}

void UpdateMgr::retryLater(const std::string& key, std::string_view reason) {
    log(key + " is pending: " + std::string(reason));
    pending.push_back(key);
    reportFailure();
}

// Three failures in one attempt give three UPDATE_LOAD_PEND but one UPDATE_NETWORD_ERROR, so the
// player is asked once.
void UpdateMgr::reportFailure() {
    dispatchEventWith(UPDATE_LOAD_PEND);
    if (!std::exchange(failureReported, true))
        dispatchEventWith(UPDATE_NETWORD_ERROR);
}
