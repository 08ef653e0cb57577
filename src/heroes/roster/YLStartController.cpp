#include "heroes/roster/YLStartController.h"

#include "core/notify/GameDispatcher.h"
#include "engine/base/singleton.h"
#include "heroes/roster/YLStartManager.h"
#include "net/CustomSocket.h"
#include "net/records/items.h"

namespace {

MercBaseInfo heroFrom(const SCMD1500Info& record) {
    return {.mercId = static_cast<int>(record.a_mercId),
            .mercCfgId = record.b_mercCfgId.value,
            .mercLv = record.c_lv.value,
            .isChuZhan = record.d_chuzhan.value,
            .pos = record.e_pos.value,
            .mercExp = record.f_exp,
            .tupoNum = record.g_tupo.value,
            .isLock = record.h_lock.value,
            .advanLv = record.i_advan_lv.value};
}

} // namespace

YLStartController& YLStartController::getInstance() {
    static auto& instance = forever(new YLStartController);
    return instance;
}

YLStartController::YLStartController() : roster(YLStartManager::getInstance()) {
    _Socket.addCmdListener(1500, {this, &YLStartController::onHeroes});
    _Socket.addCmdListener(1501, {this, &YLStartController::onExtendedRecords});
    _Socket.addCmdListener(1502, {this, &YLStartController::onHeroesGone});
    _Socket.addCmdListener(1518, {this, &YLStartController::onNewCount});
    _Socket.addCmdListener(1215, {this, &YLStartController::onComposed});
    _Socket.addCmdListener(1522, {this, &YLStartController::onPoint});
}

void YLStartController::initMercInfo() {
    _Socket.sendMessage(1500, CCMD1500{});
    _Socket.sendMessage(1518, CCMD1518{});
    _Socket.sendMessage(1522, CCMD1522{});
}

void YLStartController::setMercEx(const std::vector<SCMD1501Info>& records) {
    for (const SCMD1501Info& record : records)
        roster.exMercDic.insert_or_assign(static_cast<int>(record.a_mercId), record);
    GameDispatcher::sendNotify(YLCommonEvent::MERC_EXINFO_CHANGE);
}

void YLStartController::do_cp(int cfgId, int count) {
    _Socket.sendMessage(1215, CCMD1215{cfgId, count});
}

// Screens expect both records of a hero, so base records count only once extended ones have come.
void YLStartController::onHeroes(const SCMD1500& record) {
    if (!roster.init)
        return;
    for (const SCMD1500Info& entry : record.a_mercList) {
        const MercBaseInfo hero = heroFrom(entry);
        const MercBaseInfo* known = roster.getBaseInfoByMercId(hero.mercId);
        if (known && known->mercLv != hero.mercLv)
            GameDispatcher::sendNotify(YLCommonEvent::MERC_LV_CHANGE, MercLevelChange{hero.mercId, hero.mercLv});
        roster.baseMercDic[hero.mercId] = hero;
    }
    GameDispatcher::sendNotify(YLCommonEvent::MERC_INFO_CHANGE);
    roster.resetFlag = false;
}

void YLStartController::onExtendedRecords(const SCMD1501& record) {
    roster.init = true;
    setMercEx(record.a_mercList);
    if (!roster.resetFlag)
        GameDispatcher::sendNotify(YLCommonEvent::MERC_INFO_CHANGE);
}

void YLStartController::onHeroesGone(const SCMD1502& record) {
    for (const SCMD1502Merc& hero : record.a_mercList) {
        roster.baseMercDic.erase(static_cast<int>(hero.a_mercId));
        roster.exMercDic.erase(static_cast<int>(hero.a_mercId));
    }
    GameDispatcher::sendNotify(YLCommonEvent::MERC_INFO_CHANGE);
}

void YLStartController::onNewCount(const SCMD1518& record) {
    roster.setNew_mun(record.a.value);
}

void YLStartController::onComposed(const SCMD1215& record) {
    if (record.is_success.value == 1)
        GameDispatcher::sendNotify(YLCommonEvent::MERC_STUFF_CP_SUCCESS);
}

void YLStartController::onPoint(const SCMD1522& record) {
    _point = record.point;
    GameDispatcher::sendNotify(YLCommonEvent::MERC_POINT_CHANGE);
}
