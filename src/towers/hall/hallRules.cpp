/*
 * Works out the hall's numbers on demand from the roster, the system values and YingLingDianMgr,
 * and keeps none of them, so each call reflects the present line-up. Only openTeamHall changes the
 * model: it sets the team mode before it asks for the page.
 */
#include "towers/hall/hallRules.h"

#include "core/tables/EntryMgr.h"
#include "engine/base/saturated.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "pages/ShowContentEvent.h"
#include "pvp/roomRules.h"
#include "towers/hall/YingLingDianMgr.h"

namespace {

constexpr int refreshPriceValue = 158;
constexpr std::uint32_t cyan = 0x00FFFF, magenta = 0xFF00FF, amber = 0xFFCC00;
// Indexed by difficulty less 1, so the order of the rows matters. A fourth row needs a higher
// `difficulties`; raising that alone would leave a zeroed row.
constexpr hallRules::Difficulty difficultyRows[hallRules::difficulties] = {
    {1686, cyan, cyan, 3},
    {1687, magenta, cyan, 4},
    {1688, amber, magenta, 5},
};

int countOfTheme(int team, int theme) {
    YLStartManager& roster = YLStartManager::getInstance();
    return static_cast<int>(std::ranges::count_if(roster.getTeamMember(team), [&](const MercBaseInfo& hero) {
        const MercInitCfgVo* kind = roster.getMercInitCfgVo(hero.mercCfgId);
        // A hero without a configuration row has no main id to look up and is not counted.
        return kind && YingLingDianMgr::getInstance().getYLDRandomMonsterByMainId(kind->mainId, theme);
    }));
}

} // namespace

const hallRules::Difficulty* hallRules::difficulty(int number) {
    return number >= 1 && number <= difficulties ? &difficultyRows[number - 1] : nullptr;
}

hallRules::Bonus hallRules::bonusFor(const YLDRandomMonsterVo& theme) {
    const int heroes = countOfTheme(MercBaseInfo::BATTLE_TEAM, theme.typeId);
    const int mates = countOfTheme(MercBaseInfo::MATES, theme.typeId);
    // With 2 heroes at 1.5 and 1 mate at 0.5 the sum is 3.5, which is made whole only here, after
    // adding.
    return {heroes, mates, roomRules::wholePercent(heroes * theme.ylAttrValue + mates * theme.friendAttrValue)};
}

std::string hallRules::bonusText(const YLDRandomMonsterVo& theme, int percent) {
    return ItemManager::get_attri_format_3(theme.attrType, percent) + "% ";
}

int hallRules::refreshPrice() {
    return EntryMgr::getInstance().getSysInt(refreshPriceValue);
}

int hallRules::runsLeft() {
    const YingLingDianMgr& hall = YingLingDianMgr::getInstance();
    // One operand is widened first, so the sum cannot overflow an int before it is narrowed again.
    return saturated(std::int64_t{hall.leftTime} + hall.getTwoLeftTime());
}

void hallRules::openTeamHall() {
    YingLingDianMgr::getInstance().selectOneOrTwo = YingLingDianMgr::TEAM;
    ShowContentEvent::send(ContentType::TYPE_YLDIAN_ENTRANCE_TWO, PopKey::YLD_COPY_ENTRANCE_TWO);
}
