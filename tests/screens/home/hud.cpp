/*
 * Shows the bars around a page, once plainly after the login and once with long texts, large
 * figures and many badges. The second test writes into the client's shared state and then notifies
 * the views.
 */
#include "screens/Screen.h"

#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/economy/EconomyManager.h"
#include "login/LoginMessage.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"
#include "pages/ShowContentEvent.h"
#include "social/titles/TitleMgr.h"
#include "support/vipStanding.h"

TEST_F(Screen, hud) {
    login();
}

// The longest texts and every badge, around a page.
TEST_F(Screen, hudOfAVeteran) {
    login();
    TitleMgr::getInstance().setOwnTitles({{{1, 101}, {2, 202}, {3, 304}, {4, 401}}});
    for (const int level : {11, 12})
        setVipStanding(level, {{VIPTypeDefine::POWER_LIMIT_TYPE, 240}});

    // These are plain static fields, and writing them tells nobody. The notification after them
    // makes the views read them again.
    AccountInfo::nickName = "龍鳳麒麟龜鶴鷹";
    AccountInfo::level = 100;
    GameDispatcher::sendNotify(LoginMessage::userDataUpdate);
    EconomyManager::getInstance().setEconomy(
        {.power = 1500, .gold = 99'999'999, .crystal = 2'000'000'000, .diamond = 88'880'000});
    // A mark carries either a flag or a number: {2, true} is a bare badge, {4, 12} one that shows
    // 12.
    for (const ButtonMark& mark : {ButtonMark{2, true}, {3, true}, {4, 12}, {5, true}, {6, 3}})
        GameDispatcher::sendNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE, mark);
    ShowContentEvent::send(ContentType::TYPE_TEST);
}
