#include "home/joinHome.h"

#include "battle/run/MinorController.h"
#include "boot/game/settings/SettingManager.h"
#include "core/display/CommonFlutterEffect.h"
#include "core/display/FlutterWordEffect.h"
#include "core/sound/PlaySoundEffect.h"
#include "engine/base/singleton.h"
#include "home/hud/MainViewCtrl.h"
#include "home/mainpage/MainpageCtrl.h"
#include "home/mainpage/MainpageMrg.h"
#include "home/role/RoleMediator.h"
#include "home/settings/SettingViewCtrl.h"
#include "home/task/TaskController.h"
#include "home/task/TaskManager.h"
#include "home/task/TaskMediator.h"
#include "home/task/TaskView.h"
#include "login/GameScreenSource.h"
#include "login/SysController.h"
#include "pages/MainContentCtrl.h"
#include "pages/TestContentCtrl.h"
#include "pages/startup/startUpSlots.h"
#include "tips/SaleTip.h"
#include "tips/TextTip.h"
#include "ui/modal/TipsManager.h"

namespace {

struct GameScreens : GameScreenSource {
    bool showsBattle() const override { return MinorController::isSceneShown(); }
    bool entersIntroduction() const override {
        MainViewCtrl::getInstance(); // and with it the features' controllers, which the battles need
        return MinorController::getInstance().switchScene(MinorController::SCENE_ID_1_FALSE_BATTLE);
    }
};

// The rooms before the main screen know nothing of its slots.
void fillForEarlierRooms() {
    fillSlot(ControllerSlot::SaleTip, [] { TipsManager::regist<SaleTip>("SaleTip"); });
    fillSlot(ControllerSlot::TextTip, [] { TipsManager::regist<TextTip>("TextTip"); });
    fillSlot(ControllerSlot::PlaySoundEffect, &PlaySoundEffect::onRegist);
    fillSlot(ControllerSlot::CommonFlutterEffect, &CommonFlutterEffect::onRegist);
    fillSlot(ControllerSlot::FlutterWordEffect, &FlutterWordEffect::onRegist);
    fillSlot(BatchSlot::SummonOffer, [] { SysController::getInstance().reqTypeValue(SysController::summonOffer); });
    fillSlot(BatchSlot::MarketNews, [] { SysController::getInstance().reqTypeValue(SysController::marketNews); });
    fillSlot(BatchSlot::Bulletins, [] { SysController::getInstance().requestNotice(); });
}

void fillMainpageSlots() {
    fillSlot(ControllerSlot::MainpageCtrl, [] { MainpageCtrl::getInstance(); });
    fillSlot(ResetSlot::MainpageMrg, [] { MainpageMrg::getInstance().dispose(); });
    fillSlot(BatchSlot::LineUpPreset, [] { MainpageCtrl::getInstance().toGetZhengRong(); });
}

void fillTaskSlots() {
    fillSlot(ControllerSlot::TaskMediator, [] { TaskMediator::getInstance(); });
    fillSlot(ResetSlot::TaskManager, [] {
        TaskManager::getInstance().dispose();
        TaskView::getInstance().hide();
    });
    fillSlot(BatchSlot::Tasks, [] { TaskController::getInstance().init(); });
}

} // namespace

void joinHome() {
    static auto& screens = forever(new GameScreens);
    GameScreenSource::provide(&screens);

    fillForEarlierRooms();
    fillSlot(ControllerSlot::MainContentCtrl, [] { MainContentCtrl::getInstance(); });
    fillSlot(ControllerSlot::TestContentCtrl, [] { TestContentCtrl::getInstance(); });
    fillSlot(ControllerSlot::SettingViewCtrl, [] { SettingViewCtrl::getInstance(); });
    fillSlot(ControllerSlot::RoleMediator, [] { RoleMediator::getInstance().onRegist(); });
    fillMainpageSlots();
    fillTaskSlots();
}

void provideSettings() {
    SettingManager::getInstance();
}
