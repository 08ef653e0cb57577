/*
 * Reads and writes the picker's choices, one key for the hero that grows and one for its food, so
 * the level-up keeps no copy of either.
 */
#include "heroes/roster/YLShengJiMrg.h"

#include "core/notify/GameDispatcher.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLCommonEvent.h"

using namespace YLSelectInstance;

int YLShengJiMrg::curMercId() const {
    const MercBaseInfo* hero = YLSelectManager::getInstance().getSelectMerc(MERC_SELECT_SHENGJI_MAIN);
    return hero ? hero->mercId : 0;
}

std::vector<int> YLShengJiMrg::xishengMerc() const {
    return YLSelectManager::getInstance().getSelections(MERC_SELECT_SHENGJI_SUB);
}

// Stores before it notifies, so a listener that asks `xishengMerc` gets the new choice.
void YLShengJiMrg::setXishengMerc(std::vector<int> mercIds) {
    YLSelectManager::getInstance().setSelectArr(MERC_SELECT_SHENGJI_SUB, std::move(mercIds));
    GameDispatcher::sendNotify(YLCommonEvent::MERC_XISHENG_CHANGE);
}
