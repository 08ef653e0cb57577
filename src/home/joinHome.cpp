#include "home/joinHome.h"

#include "core/display/CommonFlutterEffect.h"
#include "core/display/FlutterWordEffect.h"
#include "core/sound/PlaySoundEffect.h"
#include "home/content/MainContentCtrl.h"
#include "home/content/TestContentCtrl.h"
#include "home/hud/MainViewCtrl.h"
#include "home/startup/startUpSlots.h"
#include "login/SysController.h"
#include "login/sources/LoginHooks.h"
#include "login/tips/SaleTip.h"
#include "login/tips/TextTip.h"
#include "ui/tips/TipsManager.h"

namespace {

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

} // namespace

void joinHome() {
    fillForEarlierRooms();
    fillSlot(ControllerSlot::MainContentCtrl, [] { MainContentCtrl::getInstance(); });
    fillSlot(ControllerSlot::TestContentCtrl, [] { TestContentCtrl::getInstance(); });

    LoginHooks::getInstance().createMainViewCtrl = &MainViewCtrl::getInstance;
}
