/*
 * Puts a floor's terms into words from numbered texts, the floor's row and the reset counts in
 * `GemCopyMgr`.
 */
#include "towers/gem/gemTowerRules.h"

#include "core/tables/LanguageConfig.h"
#include "towers/gem/GemCopyMgr.h"

namespace {

constexpr int mayGoText = 678, ruleStartText = 679, usedUpText = 680, notUsedUpText = 681, ruleEndText = 682;
constexpr int freeOfChargeText = 683, resetToText = 684, noneLeftText = 685, vipStartText = 686, vipEndText = 687;

const std::string& text(int id) {
    return LanguageConfig::Get(id);
}

} // namespace

std::string gemTowerRules::partyLine(const GemCopyVo& floor) {
    return std::to_string(floor.mercNum) + text(mayGoText);
}

std::string gemTowerRules::ruleLine(const GemCopyVo& floor) {
    // Just the value 1 uses heroes up; any other reads as not used up.
    return text(ruleStartText) + text(floor.onceMerc == 1 ? usedUpText : notUsedUpText) + text(ruleEndText);
}

std::string gemTowerRules::resetPrice(const GemCopyVo& floor) {
    return GemCopyMgr::getInstance().freeResetCount() > 0 ? text(freeOfChargeText) : std::to_string(floor.resetCost);
}

std::string gemTowerRules::resetLine(const GemCopyVo& floor) {
    GemCopyMgr& tower = GemCopyMgr::getInstance();
    // A reset leads to the first small floor of that big floor. Big floors count from 1, so a
    // `resetId` of 0 finds no row.
    const GemCopyVo* target = tower.getRetuen(floor.resetId);
    if (!target)
        return text(noResetText);
    if (tower.freeResetCount() > 0 || tower.costResetCount() > 0)
        return text(resetToText) + target->description;
    // Reached with no reset left, free or paid. A needed level of 5 then gives the line that names
    // level 5, while 0 says that none are left.
    if (tower.needVipLevel() <= 0)
        return text(noneLeftText);
    return text(vipStartText) + std::to_string(tower.needVipLevel()) + text(vipEndText);
}
