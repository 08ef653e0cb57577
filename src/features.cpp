#include "allFeatures.h"

#include "core/display/FlutterWordEffect.h"
#include "login/LoginController.h"
#include "login/LogoutController.h"
#include "login/SysController.h"
#include "net/CommandMap.h"
#include "net/records/economy.h"
#include "net/records/heroes.h"
#include "net/records/items.h"
#include "net/records/login.h"
#include "net/records/notices.h"
#include "net/records/skills.h"
#include "net/records/tasks.h"

void addFeatureRecords() {
    CommandMap& map = CommandMap::getInstance();
    addLoginRecords(map);
    addNoticeRecords(map);
    addTaskRecords(map);
    addItemRecords(map);
    addEconomyRecords(map);
    addHeroRecords(map);
    addSkillRecords(map);
}

void startLogin() {
    FlutterWordEffect::onRegist();
    LoginController& login = LoginController::getInstance();
    LogoutController::getInstance();
    SysController::getInstance();
    login.go();
}
