/*
 * Supplies what sets the world boss apart from other timed raids: its table of terms and the
 * activity that gives its time window. The shared model reads both through the two overrides.
 */
#include "raids/world/AirBossManager.h"

#include "battle/run/SceneType.h"
#include "welfare/WelfareManager.h"

namespace {

// clang-format off
constexpr RaidTerms worldBoss{
    .copyType = SceneType::WORLD_BOSS,
    .awardTable = "worldboss_award.xml",
    .asksWithAByte = true,
    .commands = {.boss = 2401, .attack = 2402, .result = 2403, .score = 2404, .ranks = 2405, .coolDown = 2406,
                 .clear = 2407},
    .values = {.clearPrice = 66, .autoClearVip = 148, .autoFightVip = 149, .autoFightLevel = 74},
    .texts = {.endsIn = 823, .startsIn = 824, .closed = 830, .slain = 0, .askToClear = 831, .noCoolDown = 832,
              .vipNeeded = 1655, .askAutoClear = 1657, .askToEndModes = 1656, .modesEnded = 1658, .afterRank = 827},
};
// clang-format on

} // namespace

const RaidTerms& AirBossManager::terms() const {
    return worldBoss;
}

const WelfareNoticeVo* AirBossManager::window() const {
    const WelfareManager& registry = WelfareManager::getInstance();
    const WelfareNoticeVo* noon = registry.getHDByType(airBossAID1);
    // The second activity is looked up only if the registry has no entry for the first; the result
    // is null if it has neither.
    return noon ? noon : registry.getHDByType(airBossAID2);
}
