/*
 * Keeps the server's last word on the discovered bosses, their number and the attack cool-down,
 * and announces changes. The setters store first and notify afterwards, because listeners such as
 * BossAttackView::showBosses read the value back through the getters.
 */
#include "raids/discovered/BossAttackManager.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/time/TimeMgr.h"
#include "raids/discovered/BossAttackEvent.h"
#include "raids/discovered/bossListRules.h"

// The end second itself no longer counts: with cd() at 100 and the clock at 100, this is false.
bool BossAttackManager::inCD() const {
    return cd() > TimeMgr::getInstance().serverTimeSec();
}

void BossAttackManager::setBossAttackList(const std::vector<SCMD2207Node>& given) {
    // The order is worked out against the clock of this moment. It is not renewed as bosses run
    // out, but when the next list is set.
    bosses = bossListRules::inOrder(given, TimeMgr::getInstance().serverTimeSec());
    GameDispatcher::sendNotify(BossAttackEvent::BOSS_ATTACK_LIST_CHANGE);
}

void BossAttackManager::setBossNum(int given) {
    count = given;
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_OPEN_CHANGE);
}

void BossAttackManager::setCd(const SCMD2202& given) {
    coolDown = given;
    GameDispatcher::sendNotify(BossAttackEvent::BOSS_ATTACK_CD_CHANGE);
}
