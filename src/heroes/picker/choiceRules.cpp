/*
 * Applies a tap to a mode's chosen ids and brings them back in step with the roster. `toggle`
 * edits a copy and stores it after the checks have passed, so a refused tap isn't recorded. In the
 * line-up modes it also sends a command, and `followRoster` later replaces the local result with
 * what the roster holds.
 */
#include "heroes/picker/choiceRules.h"

#include "heroes/lineup/YLCheckHelper.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "pages/sources/GuildSource.h"
#include "tips/warn.h"

using namespace YLSelectInstance;

namespace {

constexpr int lentText = 111;

void warnOfLimit(int mode) {
    switch (mode) {
    case MERC_SELECT_SUB: return warn(112);
    case MERC_SELECT_MATE: return warn(113);
    case MERC_SELECT_YL_EXCHANGE: return warn(1708);
    }
}

void changeLineUp(int mode, int mercId, bool joins) {
    YLStartController& commands = YLStartController::getInstance();
    switch (mode) {
    case MERC_SELECT_MAIN:
        return commands.changeCaptain(mercId, joins ? MercBaseInfo::BATTLE_TEAM : MercBaseInfo::BENCH);
    case MERC_SELECT_SUB: return commands.changeTeam(mercId, joins ? MercBaseInfo::BATTLE_TEAM : MercBaseInfo::BENCH);
    case MERC_SELECT_MATE: return commands.changeTeam(mercId, joins ? MercBaseInfo::MATES : MercBaseInfo::BENCH);
    }
}

} // namespace

bool choiceRules::toggle(int mode, int mercId) {
    if (GuildSource::isLent(mercId)) {
        warn(lentText);
        return false;
    }
    YLSelectManager& choices = YLSelectManager::getInstance();
    std::vector<int> chosen = choices.getSelections(mode);
    // Erasing tells the two cases apart: if nothing was removed, the tap adds the hero; otherwise
    // the hero is already out of the copy.
    const bool adds = std::erase(chosen, mercId) == 0;
    if (!YLCheckHelper::check(mode, mercId, adds))
        return false;

    const int limit = choices.getSelectInfo(mode).selectNum;
    // Applies to limits above 1: with 4 of 4 chosen, a fifth is refused. A limit of 0 means any
    // number, and with 1 the new pick replaces the old one below.
    if (adds && limit > 1 && std::ssize(chosen) >= limit) {
        warnOfLimit(mode);
        return false;
    }
    const bool isOnlyPick = adds && limit == 1;
    if (isOnlyPick)
        chosen.clear();
    if (adds)
        chosen.push_back(mercId);
    choices.setSelectArr(mode, std::move(chosen));
    changeLineUp(mode, mercId, adds);
    return isOnlyPick;
}

void choiceRules::followRoster(int mode) {
    YLSelectManager& choices = YLSelectManager::getInstance();
    choices.setTYPE(mode); // reloads the line-up's choices
    if (mode != MERC_SELECT_SHENGJI_SUB && mode != MERC_SELECT_YL_EXCHANGE)
        return;
    std::vector<int> chosen = choices.getSelections(mode);
    // The result of the lookup is used without a null test; that relies on `getSelections` having
    // just dropped the ids that the roster doesn't find.
    std::erase_if(chosen, [](int id) { return YLStartManager::getInstance().getBaseInfoByMercId(id)->isLock > 0; });
    choices.setSelectArr(mode, std::move(chosen));
}
