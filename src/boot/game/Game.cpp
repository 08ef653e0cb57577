/*
 * Runs the start as a chain of callbacks. `start` sets up timers, listeners, layers and log and
 * asks for the configuration; `onConfiguration` applies it and asks for the UI kit; `onKitLoaded`
 * prepares loading, modules and the filler pictures, then calls `startFeatures`. The features
 * therefore start only after both loads have called back.
 */
#include "boot/game/Game.h"

#include "boot/game/GlobalEventCenter.h"
#include "boot/game/NativeStageCtrl.h"
#include "boot/game/reminders/NotificationMgr.h"
#include "boot/loader/startFiles.h"
#include "core/config/ConfigManager.h"
#include "core/display/LayerMgr.h"
#include "core/files/BatchLoadTask.h"
#include "core/files/FileLoader.h"
#include "core/files/GetPath.h"
#include "core/log/Log.h"
#include "core/log/SLOG.h"
#include "core/time/TimerManage.h"
#include "engine/app/Application.h"
#include "engine/data/xml.h"
#include "engine/display/Stage.h"
#include "ui/modal/Loading.h"
#include "ui/modules/ModuleFactory.h"
#include "ui/style/uiKit.h"

void Game::start() {
    TimerManage::getInstance();
    NotificationMgr::getInstance().clearNotification();
    // Attaches the listeners for load errors, so it has to precede the first load below.
    GlobalEventCenter::startGlobalListeners();
    LayerMgr::getInstance();

    stage()->setColor(0);
    Log::Init(LayerMgr::LogLayer);
    Log::Add("游戏开始...");
    FileLoader::debugFun = &SLOG::DEBUG;
    Application::getInstance().setKeepAwake(true);

    Log::Add(GetPath::truePath(ConfigManager::CONFIG_FILE_PATH));
    FileLoader::getInstance().load(ConfigManager::CONFIG_FILE_PATH, {this, &Game::onConfiguration}, Loadlevel::HIGHT);
}

void Game::onConfiguration(const LoadedFile& file) {
    Log::Add(asText(*file.content));
    FileLoader::getInstance().clearFileStorage(file.url);
    try {
        useConfiguration(*file.content);
    } catch (const XmlError& error) {
        // The update screen has read the installed copy in place of this one, and its addresses stand.
        SLOG::WARN(error.what());
    }
    // Reached even when the configuration did not parse. An exception other than `XmlError` would
    // skip this call and end the chain.
    uiKit::load({this, &Game::onKitLoaded});
}

void Game::onKitLoaded() {
    BatchLoadTask::getInstance().onRegist();
    Loading::Init();
    ModuleFactory::getInstance();
    NativeStageCtrl::getInstance().startGameHead();
    startFeatures();
}
