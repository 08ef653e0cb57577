/*
 * Connects the application, the event loop, the file loader and the reminders to free functions.
 * `onDeactivateApp` and `onActiveApp` form a pair: the first stops sound, timers and engine and
 * notes the time in `leftAt`, the second reads that time, restarts the game after a long absence
 * and then lets `resume` start things again. Something newly stopped in the one needs its
 * counterpart in the other. Load errors end in the loader's report of a failed start or in an
 * alert.
 */
#include "boot/game/GlobalEventCenter.h"

#include "boot/channel/PlatformSDK.h"
#include "boot/game/GlobalEventAction.h"
#include "boot/game/LoginSource.h"
#include "boot/game/NativeStageCtrl.h"
#include "boot/game/reminders/NotificationMgr.h"
#include "boot/game/reminders/NotifyCtrl.h"
#include "boot/game/reminders/NotifyExtension.h"
#include "boot/loader/GameLoader.h"
#include "core/assets/GAssetsMgr.h"
#include "core/config/ConfigManager.h"
#include "core/files/FileLoader.h"
#include "core/files/storedFiles.h"
#include "core/log/Log.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/sound/SettingSource.h"
#include "core/sound/SoundMgr.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/GlobalEnterFrame.h"
#include "core/time/TimerManage.h"
#include "engine/app/Application.h"
#include "engine/app/Engine.h"
#include "engine/loop/EventLoop.h"
#include "net/CustomSocket.h"
#include "ui/modal/Alert.h"

#include <algorithm>

namespace {

// Six hours, 21,600,000 ms, which still fits a 32-bit `int` while it is multiplied out.
constexpr Millis longAbsence = 6 * 60 * 60 * 1000;
constexpr std::string_view remindersSetting = "t";

// Not in the language table, which may be the very file that is damaged.
constexpr std::string_view repairAdvice = " The next start repairs it.";

// Set on leaving and emptied on return; empty means there is no absence to measure.
std::optional<Millis> leftAt;

void logUncaughtError(const std::string& text) {
    Log::Add("未处理错误：type-> uncaughtError,target->EventLoop,text-> " + text);
}

void logNotificationStatus(std::string_view code, std::string_view level) {
    SLOG::INFO(std::string(code) + "->" + std::string(level));
}

// Serves both `LOAD_ERROR` and `DAMAGED`, and expects the file's path as the event's data.
void showLoadError(Event& event) {
    constexpr int beforePath = 1181, afterPath = 1182;
    const std::string path = event.data.toText();
    std::string text = LanguageConfig::Get(beforePath) + path + LanguageConfig::Get(afterPath);
    // Done ahead of the early return, so that the file is distrusted whichever way the error is
    // shown.
    const bool isStored = storedFiles::distrust(path);
    // True means that the loader has taken the text as the reason for a failed start, and no alert
    // follows.
    if (GameLoader::reportFailedStart(text))
        return;
    if (isStored)
        text += repairAdvice;
    // Whole texts are compared, advice included: a file that fails twice while its alert is open
    // gives one alert, two different files give two.
    if (std::ranges::none_of(Alert::openAlerts(), [&](const auto& alert) { return alert->text() == text; }))
        Alert::show(text);
}

void scheduleReminders() {
    const bool onPhone = ConfigManager::OSType == OS_ANDROID || ConfigManager::OSType == OS_IOS;
    // Reminders are for phones only, and a setting of 0 or less turns them off.
    if (onPhone && SettingSource::value(remindersSetting) > 0)
        NotifyCtrl::getInstance().setBackNotify();
}

void onDeactivateApp() {
    PlatformSDK::getInstance().spicialCall("onStop");
    PlatformSDK::getInstance().onAppDeActive();
    NotifyExtension::getInstance().startService();
    SoundMgr::getInstance().stop();
    GlobalEnterFrame::getInstance().stop();
    // On iOS the socket is not closed here; `resume` calls `socketMonitor` on every system once a
    // login has been answered.
    if (ConfigManager::OSType != OS_IOS)
        CustomSocket::getInstance().close();
    // An event of its own, so that an error in it does not leave the game running in the background.
    EventLoop::getInstance().runEvent(scheduleReminders);
    GAssetsMgr::getInstance().clearStackTexture();
    // On Windows the engine keeps running in the background.
    if (ConfigManager::OSType != OS_WINDOWS)
        Engine::getInstance().stop();
    leftAt = EventLoop::getInstance().now();
}

void reStartGame() {
    // The reset is sent before the login opens, so that it meets the old session's state and not
    // the new login.
    GameDispatcher::sendNotify(ModuleCmuEvents::RESET_GAME);
    LoginSource::go();
    Log::Add("reStartGame---->");
    NativeStageCtrl::getInstance().clearNativeStage();
}

void resume() {
    SoundMgr::getInstance().start();
    // Before the game server has answered a login there is no connection to look after.
    if (LoginSource::progress() > 0)
        CustomSocket::getInstance().socketMonitor();
    Engine::getInstance().start();
    GlobalEnterFrame::getInstance().startTimer();
}

void onActiveApp() {
    PlatformSDK::getInstance().onAppActive();
    NotificationMgr::getInstance().clearNotification();
    NotifyExtension::getInstance().stopService();
    // Taking the value also empties it, so a second activation without a departure in between
    // cannot count the same absence again.
    const std::optional<Millis> left = std::exchange(leftAt, std::nullopt);
    // Exactly six hours already restarts the game, a minute less does not. An activation without a
    // recorded departure skips this.
    if (left && EventLoop::getInstance().now() - *left >= longAbsence)
        EventLoop::getInstance().runEvent(reStartGame); // an error in it must not leave the engine stopped
    GlobalEventAction::beforeActivity(&resume);
}

} // namespace

// `Game::start` calls this once. The handlers are free functions without an owner, and nothing
// here removes them.
void GlobalEventCenter::startGlobalListeners() {
    TimerManage::getInstance().followEngineFrames();
    EventLoop::getInstance().uncaughtError.add(&logUncaughtError);
    Application::getInstance().deactivated.add(&onDeactivateApp);
    Application::getInstance().activated.add(&onActiveApp);
    NotifyExtension::getInstance().status.add(&logNotificationStatus);
    FileLoader::getInstance().addEventListener(FileLoader::LOAD_ERROR, &showLoadError);
    FileLoader::getInstance().addEventListener(storedFiles::DAMAGED, &showLoadError);
}
