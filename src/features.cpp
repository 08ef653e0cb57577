#include "allFeatures.h"

#include "boot/game/GameShell.h"
#include "engine/modules/Modules.h"
#include "heroes/joinHeroes.h"
#include "home/joinHome.h"
#include "home/mainpage/MainpageCtrl.h"
#include "items/joinItems.h"
#include "login/LoginController.h"
#include "login/LogoutController.h"
#include "login/SysController.h"
#include "login/WebRequest.h"
#include "login/screens/PlatFormLoginView.h"
#include "login/tips/WarnTip.h"
#include "net/CommandMap.h"
#include "net/records/alchemy.h"
#include "net/records/cheats.h"
#include "net/records/economy.h"
#include "net/records/heroes.h"
#include "net/records/items.h"
#include "net/records/login.h"
#include "net/records/mainpage.h"
#include "net/records/notices.h"
#include "net/records/rating.h"
#include "net/records/settings.h"
#include "net/records/skills.h"
#include "net/records/tasks.h"
#include "net/records/welfare.h"
#include "ui/tips/TipsManager.h"
#include "welfare/joinWelfare.h"

void addFeatureRecords() {
    CommandMap& map = CommandMap::getInstance();
    addLoginRecords(map);
    addNoticeRecords(map);
    addMainpageRecords(map);
    addTaskRecords(map);
    addRatingRecords(map);
    addCheatRecords(map);
    addItemRecords(map);
    addEconomyRecords(map);
    addAlchemyRecords(map);
    addHeroRecords(map);
    addSkillRecords(map);
    addSettingRecords(map);
    addWelfareRecords(map);
}

void startLogin() {
    addFeatureRecords();
    WebRequest::getInstance().sendRecord(WebRequest::GameLoaded);
    TipsManager::regist<WarnTip>("WarnTip");
    LoginController& login = LoginController::getInstance();
    LogoutController::getInstance();
    SysController::getInstance();
    joinHome();
    fillMainpageSlots();
    joinItems();
    joinHeroes();
    joinWelfare();
    login.setLoginView(PlatFormLoginView::getInstance());
    login.go();
}

extern "C" void enterGameShell(ModuleRoot& root) {
    root = make<GameShell>(&startLogin);
}
