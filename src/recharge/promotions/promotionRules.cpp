/*
 * Holds the settings of the two promotions and works out the values that depend on channel or
 * account. Both rows last for the whole run, so a page can keep a reference to its row, as
 * PromotionView does.
 */
#include "recharge/promotions/promotionRules.h"

#include "core/config/AccountInfo.h"
#include "core/config/ChannelFolders.h"
#include "core/config/PlatformName.h"
#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "recharge/promotions/HappyChargeMgr.h"

namespace {

// The numbers follow the field order of Promotion, and a swapped pair would still compile. The
// last two run backwards: levelSuffix is 523, timePrefix 522.
constexpr Promotion recharging{
    HappyChargeMgr::TYPE_RUNNING_CHARGE, 33, PopKey::UI_RUNNING_CHARGE, 517, 518, 519, 520, 521, 523, 522};
constexpr Promotion consuming{
    HappyChargeMgr::TYPE_RUNNING_CONSUMPTION, 34, PopKey::UI_RUNNING_CONSUMPTION, 528, 529, 530, 531, 532, 534, 533};
constexpr int diamondsPerUnit = 10, diamondsPerOverseasUnit = 2;

} // namespace

const Promotion& promotionRules::recharge() {
    return recharging;
}

const Promotion& promotionRules::spending() {
    return consuming;
}

std::string promotionRules::missingAmount(const Promotion& promotion, int diamonds) {
    const std::string& unit = LanguageConfig::Get(promotion.unitText);
    // For 100 diamonds, spending shows 100 with its unit, an overseas recharge "NT$50" and any
    // other recharge 10 with its unit.
    if (promotion.kind != recharging.kind)
        return std::to_string(diamonds) + unit;
    if (PlatformName::isOverseas(ChannelFolders::PLATFORM_NAME))
        return "NT$" + std::to_string(diamonds / diamondsPerOverseasUnit);
    return std::to_string(diamonds / diamondsPerUnit) + unit;
}

int promotionRules::mainHeroCareer() {
    const MercInitCfgVo* hero = YLStartManager::getInstance().getMercInitCfgVo(AccountInfo::creat_cfg);
    // Without a hero's row, career 1 stands in.
    return hero ? hero->career : 1;
}
