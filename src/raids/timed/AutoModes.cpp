/*
 * Switches the two automatic modes and takes their steps, while the model keeps which of them is
 * on. Both toggles pass a VIP gate first; clearing then asks the player to accept the price, and
 * fighting may need a level. The steps test all their conditions afresh and return quietly when
 * one fails. Clearing needs a running cool-down and fighting needs none, so the two do not act on
 * the same state.
 */
#include "raids/timed/AutoModes.h"

#include "core/config/AccountInfo.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "pages/rechargeQuestion.h"
#include "tips/question.h"
#include "tips/warn.h"
#include "ui/modal/Alert.h"
#include "vip/VipManager.h"

#include <algorithm>

namespace {

constexpr int stepsBeforeAttack = 10;
constexpr int levelNeededText = 1666;

int systemValue(int id) {
    return EntryMgr::getInstance().getSysInt(id);
}

} // namespace

void AutoModes::toggleClearing() {
    if (!hasVipLevelOrWarns(raid.terms().values.autoClearVip))
        return;
    if (raid.isAutoCd())
        return raid.setModes(false, raid.isAutoFight());
    askYesOrNo(LanguageConfig::substitute(raid.terms().texts.askAutoClear, systemValue(raid.terms().values.clearPrice)),
               {this, &AutoModes::beginClearing});
}

// The page may have gone while the question stood, and no mode outlasts it.
void AutoModes::beginClearing() {
    raid.setModes(raid.isInAriBossView, raid.isAutoFight());
    autoClearCD();
}

void AutoModes::toggleFighting() {
    if (!hasVipLevelOrWarns(raid.terms().values.autoFightVip))
        return;
    // A gate of 0 means that this raid asks for no level.
    if (const int gate = raid.terms().values.autoFightLevel; gate != 0 && AccountInfo::level < systemValue(gate))
        return warn(LanguageConfig::substitute(levelNeededText, systemValue(gate)));
    raid.setModes(raid.isAutoCd(), !raid.isAutoFight());
    autoFight();
}

void AutoModes::askToEndBoth() {
    askYesOrNo(LanguageConfig::Get(raid.terms().texts.askToEndModes), {this, &AutoModes::clearAuto});
}

void AutoModes::autoClearCD() {
    if (!raid.isAutoCd() || !raid.isStart() || !raid.inCD() || !raid.isInAriBossView)
        return;
    if (AccountInfo::diamond >= systemValue(raid.terms().values.clearPrice))
        return clear();
    // While the earlier offer is still open, no second one is stacked on it.
    if (std::ranges::count(Alert::openAlerts(), rechargeQuestion.lock()) > 0)
        return;
    offerRecharge();
    rechargeQuestion = Alert::openAlerts().back();
}

void AutoModes::autoFight() {
    if (!raid.isAutoFight() || !raid.isStart() || raid.inCD() || !raid.isInAriBossView || raid.isInScene())
        return;
    if (!raid.boss || raid.boss->health <= 0)
        return;
    // The old count is compared: 0 to 9 return, and 10 goes on to attack. Steps stopped by the
    // tests above leave the count as it is.
    if (autoTime++ < stepsBeforeAttack)
        return;
    autoTime = 0;
    attack();
}

bool AutoModes::hasVipLevelOrWarns(int valueId) const {
    const int needed = systemValue(valueId);
    if (VipManager::getInstance().vipLev() >= needed)
        return true;
    warn(LanguageConfig::phrase("VIP{0}", needed) + LanguageConfig::Get(raid.terms().texts.vipNeeded));
    return false;
}
