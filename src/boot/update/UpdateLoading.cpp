/*
 * Takes start-up from the first configuration read to the finished asset update, as a chain of
 * callbacks in which an answer starts the next step. The first half begins in init and ends by
 * dispatching testOk or update, once the store's copy of this module has been looked at. Being
 * added to the stage begins the second half: the channel's check, unpacking, the client version
 * check, a fresh configuration and store address, then the download of assets.
 * ConfigManager::WebServRoot carries the address between the steps. Failures either ask the player
 * to retry or are logged and passed over.
 */
#include "boot/update/UpdateLoading.h"

#include "boot/channel/PlatformSDK.h"
#include "boot/channel/platformEvents.h"
#include "boot/loader/GameLoader.h"
#include "boot/loader/buildSettings.h"
#include "boot/loader/startFiles.h"
#include "boot/update/BackKey.h"
#include "boot/update/UnzipMgr.h"
#include "boot/update/UpdateLoadingUI.h"
#include "boot/update/UpdateMgr.h"
#include "boot/update/startAlerts.h"
#include "core/config/ConfigManager.h"
#include "core/files/GetPath.h"
#include "core/notify/GameDispatcher.h"
#include "core/stage/Global.h"
#include "core/tables/LanguageConfig.h"
#include "engine/display/Stage.h"
#include "engine/files/files.h"
#include "engine/loop/EventLoop.h"

namespace {

// Numbers of the language table.
constexpr int preparing = 1135, aboutUnpacking = 896, unpacking = 897, unpackingHint = 898;
constexpr int checking = 905, aboutUpdating = 906, updating = 911, updatingHint = 912;

// Bounds for the two text replies. The refusal gets the larger one, 1048576, because it is a text
// for the player and not just an address.
constexpr std::size_t longestAddress = 4096, longestRefusal = 1024 * 1024;

enum class ChannelVerdict { goOn, exit, wait, failed };

// An answer without a code counts as 0 and falls to the default, so a channel that has nothing to
// say does not hold up the start.
ChannelVerdict verdictOf(std::optional<int> code) {
    switch (code.value_or(0)) {
    case 0x3003:
    case 0x3009: return ChannelVerdict::exit;
    case 0x3006:
    case 0x3007: return ChannelVerdict::wait;
    case 0x3008: return ChannelVerdict::failed;
    default: return ChannelVerdict::goOn;
    }
}

void writeLog(const std::string& text) {
    GameLoader::Log("UpdateLoading:" + text);
}

// The question mark is added as it stands, so the address must come without a query of its own.
std::string forThisBuild(const std::string& address) {
    return address + "?appid=" + std::string(buildSettings::appId) +
           "&appver=" + std::string(buildSettings::appVersion);
}

// The next step runs after the values are in use, so it can read ConfigManager at once. The
// handler is captured by copy because the file may arrive after this call has returned.
void loadConfiguration(const Handler<>& loaded, const Handler<>& failed) {
    const auto use = [loaded](const SharedBytes& file) {
        useConfiguration(*file);
        loaded();
    };
    readStartFile(ConfigManager::CONFIG_FILE_PATH, {nullptr, use}, failed);
}

// Without the saved copy this run still gets the new module, and the next one fetches it again.
void keepModule(const Bytes& module) try {
    files::write(GetPath::nativePath(GameLoader::UPDATE_FILE_NAME), module);
} catch (const FileError& error) {
    // The error ends here, so onModule still hands the new module on.
    writeLog(error.what());
}

// Asks the same question as onAddedToStage. The registration for the answer made there is not
// repeated here, and onChannelAnswer judges the new answer like the first.
void retryChannelCheck() {
    PlatformSDK::getInstance().updateVersion();
    writeLog("platform version update ! Retry");
}

// Goes on with the pending downloads instead of starting the update again, so files that are
// already saved keep their place in the count.
void offerDownloadsAgain() {
    startAlerts::retryOrExit(startAlerts::filesFailed, {&UpdateMgr::getInstance(), &UpdateMgr::loadPendingUrls});
}

} // namespace

void enterUpdateLoading(ModuleRoot& root) {
    root = make<UpdateLoading>();
}

void UpdateLoading::init() {
    UpdateScreen::init();
    // The limits are set before readConfiguration, which leads to the first request.
    service.limits.size = longestAddress;
    versionCheck.limits.size = longestRefusal;
    ConfigManager::APP_DISP_NAME = buildSettings::displayName;
    ConfigManager::InitOSInfo();
    addEventListener(DisplayEvent::addedToStage, {this, &UpdateLoading::onAddedToStage});
    addEventListener(showProcessInfo, {this, &UpdateLoading::onProcessInfo});
    readConfiguration();
}

// The widgets exist from onAddedToStage on. A text that comes earlier is dropped, not kept for
// later.
void UpdateLoading::showInitText(std::string_view text) {
    if (ui)
        ui->title->setText(text);
}

void UpdateLoading::setBottomText(std::string_view text) {
    if (ui)
        ui->bottomLine->setText(text);
}

void UpdateLoading::readConfiguration() {
    const auto failed = [this] {
        startAlerts::retryOrExit(startAlerts::noService, {this, &UpdateLoading::readConfiguration});
    };
    loadConfiguration({this, &UpdateLoading::requestWebRoot}, {this, failed});
}

// A step of its own, so that a retry after a failed request need not read the configuration again.
void UpdateLoading::requestWebRoot() {
    service.get(forThisBuild(ConfigManager::WebServRootPointer), {this, &UpdateLoading::onWebRoot});
}

void UpdateLoading::onWebRoot(HttpReply& reply) {
    if (!reply.ok()) {
        writeLog("no web root: " + reply.error);
        return startAlerts::retryOrExit(startAlerts::noService, {this, &UpdateLoading::requestWebRoot});
    }
    // The reply is stored as it came, and file names are joined to it without a separator, so the
    // service has to send the address in a form that allows this.
    ConfigManager::WebServRoot = reply.text();
    testFile();
}

// Where modules do not come as files there is nothing to replace, and the present module is
// accepted at once.
void UpdateLoading::testFile() {
    if (!Modules::comeAsFiles())
        return dispatchEventWith(testOk);
    moduleDownload.progress.add({this, &UpdateLoading::onModuleProgress});
    moduleDownload.get(ConfigManager::WebServRoot + PlatformSDK::toOSAssetsFilePath(GameLoader::UPDATE_FILE_NAME),
                       {this, &UpdateLoading::onModule});
}

// An announced total equal to the known size is taken to mean the same module, which spares the
// download. With another total the download goes on, and onModule compares the size of the body
// itself.
void UpdateLoading::onModuleProgress(const HttpProgress& progress) {
    if (progress.total != GameLoader::updateViewFileSize)
        return;
    // Without this the download would run on and could still end in onModule, which would give a
    // second verdict.
    moduleDownload.cancel();
    dispatchEventWith(testOk);
}

// A failed download, an equal size and a failed check all keep the present module. Replacing it is
// optional, so none of them stops the start.
void UpdateLoading::onModule(HttpReply& reply) {
    if (!reply.ok() || reply.body.size() == GameLoader::updateViewFileSize)
        return dispatchEventWith(testOk);
    // The check comes before the module is written or handed on, so a refused one reaches neither
    // storage nor the listener of update.
    if (!Modules::getInstance().check(reply.body)) {
        writeLog("the store's module fails the check");
        return dispatchEventWith(testOk);
    }
    // Must come before the next statement, which moves the bytes out of the reply.
    keepModule(reply.body);
    dispatchEventWith(update, SharedBytes(std::make_shared<const Bytes>(std::move(reply.body))));
}

void UpdateLoading::onAddedToStage() {
    // Being added a second time must not build a second set of widgets or repeat the channel's
    // check.
    removeEventListener(DisplayEvent::addedToStage, {this, &UpdateLoading::onAddedToStage});
    ui = add<UpdateLoadingUI>(stage()->stageWidth(), stage()->stageHeight());
    BackKey::listen();

    PlatformSDK& channel = PlatformSDK::getInstance();
    channel.createSDK();
    channel.setLogFunc(&GameLoader::Log);
    // Registered before updateVersion, so that an answer that comes at once is not missed.
    GameDispatcher::addNotify(PlatformSDK::PLATFORM_UPDATE_CHECK_COMPLETE, {this, &UpdateLoading::onChannelAnswer});
    channel.spicialCall("activeOpenLog");
    channel.updateVersion();
}

void UpdateLoading::onChannelAnswer(Event& event) {
    const auto& answer = event.data.get<ChannelAnswer>();
    writeLog("the channel's check: " + answer.data.toText());
    switch (verdictOf(answer.code)) {
    case ChannelVerdict::exit: return startAlerts::exitApplication();
    // Nothing is started here; the screen stays as it is until another answer arrives.
    case ChannelVerdict::wait: return;
    case ChannelVerdict::failed: return startAlerts::retryOrExit(startAlerts::channelCheckFailed, &retryChannelCheck);
    case ChannelVerdict::goOn:
        if (std::exchange(channelAgreed, true))
            return;
        ticker.start(ui);
        return testUnpacking();
    }
}

void UpdateLoading::testUnpacking() {
    UnzipMgr& unzip = UnzipMgr::getInstance();
    // Set before the other calls, as the unpacker writes its messages through this handler.
    unzip.logFunc = &GameLoader::Log;
    // The archive is opened before startUnpacking empties storage. If it cannot be opened, storage
    // is left as it is and the start goes on with the version check.
    if (UnzipMgr::IsNeedUnzipAssets() && unzip.openArchive())
        EventLoop::getInstance().setTimeout(1, {this, &UpdateLoading::startUnpacking});
    else
        checkClientVersion();
}

void UpdateLoading::startUnpacking() {
    UnzipMgr& unzip = UnzipMgr::getInstance();
    unzip.emptyStorage();
    ui->showPhase(LanguageConfig::Get(preparing), LanguageConfig::Get(aboutUnpacking));
    dispatchEventWith(show);
    // Both listeners are in place before Start, so that no event is lost.
    unzip.addEventListener(FirstRunEvent::UNZIP_PROGRESS, {this, &UpdateLoading::onUnpackProgress});
    unzip.addEventListener(FirstRunEvent::UNZIP_FAILED, {this, &UpdateLoading::onUnpackFailed});
    unzip.Start();
}

// A fraction such as 0.4 just moves the bar. The closing 1 means that all entries are done, and
// then the version number is written; if that fails, the unpacking counts as failed.
void UpdateLoading::onUnpackProgress(Event& event) {
    if (const double fraction = event.data.get<double>(); fraction < 1) {
        ui->title->setText(LanguageConfig::Get(unpacking));
        ui->bottomLine->setText(LanguageConfig::Get(unpackingHint));
        ui->showProgress(Global::getLoadProgress(fraction));
    } else if (UnzipMgr::getInstance().saveMaxVerFile()) {
        // Reads the tables again before the next step, so that later texts come from the unpacked
        // files.
        LanguageConfig::Init();
        checkClientVersion();
    } else {
        onUnpackFailed();
    }
}

// The retry begins at testUnpacking and not at startUnpacking, so the archive is opened again
// before storage is emptied again.
void UpdateLoading::onUnpackFailed() {
    startAlerts::retryOrExit(startAlerts::filesFailed, {this, &UpdateLoading::testUnpacking});
}

void UpdateLoading::checkClientVersion() {
    versionCheck.get(forThisBuild(ConfigManager::KernalVerPointer), {this, &UpdateLoading::onClientVersion});
}

// The text "1" lets this build go on. Another text, such as "0", ends the start here and is shown
// to the player as the reason. A request that fails is no refusal.
void UpdateLoading::onClientVersion(HttpReply& reply) {
    if (!reply.ok())
        writeLog("the version check is passed over: " + reply.error);
    else if (reply.text() != "1")
        return startAlerts::refuse(reply.text());
    // Unpacking may have brought another configuration.
    const Handler<> next{this, &UpdateLoading::refreshWebRoot};
    // Both outcomes lead on: if the file cannot be read, the configuration from the first half
    // stays in use.
    loadConfiguration(next, next);
}

// Asks again because the configuration just read may name another service. On failure the address
// from onWebRoot stays, so the update has one to work with either way.
void UpdateLoading::refreshWebRoot() {
    const auto answered = [this](HttpReply& reply) {
        if (reply.ok())
            ConfigManager::WebServRoot = reply.text();
        startUpdate();
    };
    service.get(forThisBuild(ConfigManager::WebServRootPointer), {this, answered});
}

void UpdateLoading::startUpdate() {
    ui->showPhase(LanguageConfig::Get(checking), LanguageConfig::Get(aboutUpdating));
    // Needed here too, since startUnpacking, which also dispatches it, is skipped when there is
    // nothing to unpack.
    dispatchEventWith(show);
    UpdateMgr& updater = UpdateMgr::getInstance();
    // Must be set before startUpdate, which writes to it in its first lines.
    updater.log = &GameLoader::Log;
    // Drawing per frame begins when the number of files is known. When there is nothing to fetch
    // this event does not come.
    updater.addEventListener(UpdateMgr::START_UPDATE, {this, [this] {
                                                           addFrameListener({this, &UpdateLoading::showUpdateProgress});
                                                       }});
    updater.addEventListener(UpdateMgr::UPDATE_NETWORD_ERROR, &offerDownloadsAgain);
    updater.addEventListener(UpdateMgr::UPDATE_COMPLETE, {this, &UpdateLoading::onUpdateComplete});
    updater.startUpdate();
}

void UpdateLoading::showUpdateProgress() {
    const auto [total, current, fraction] = UpdateMgr::getInstance().progress();
    ui->title->setText(LanguageConfig::Get(updating));
    ui->bottomLine->setText(LanguageConfig::Get(updatingHint));
    ui->showProgress(fraction, std::to_string(current) + "/" + std::to_string(total));
}

void UpdateLoading::onUpdateComplete() {
    removeFrameListener({this, &UpdateLoading::showUpdateProgress});
    // One more call by hand, because the last file may have been saved after the frame's own
    // drawing.
    showUpdateProgress();
    // With a total of 0 no file was replaced, so the tables in memory still hold.
    if (UpdateMgr::getInstance().progress().total > 0)
        LanguageConfig::Init(); // the game shall have the texts that the update brought
    dispatchEventWith(complete);
    // Comes after the last real figures, which the ticker's own progress then replaces.
    ticker.startPseudoProgress();
}

// Cuts the store's address out of the message, at its first occurrence, and leaves the rest. An
// empty address is found at place 0 and erases nothing.
void UpdateLoading::onProcessInfo(Event& event) {
    std::string text = event.data.toText();
    if (const auto place = text.find(ConfigManager::WebServRoot); place != text.npos)
        text.erase(place, ConfigManager::WebServRoot.size());
    setBottomText(text);
}
