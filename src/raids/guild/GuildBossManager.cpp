/*
 * Supplies what sets the guild boss apart from the shared raid model: its terms, its time window
 * and its levels. The window hangs on activityType and isHasFight, which
 * GuildBossController::onSlot stores, so a new report can open or close it. Hours and levels are
 * looked up in configuration tables.
 */
#include "raids/guild/GuildBossManager.h"

#include "battle/run/SceneType.h"
#include "core/tables/XMLParser.h"
#include "guild/GuildManager.h"
#include "welfare/WelfareManager.h"
#include "welfare/WelfareXmlMgr.h"

#include <algorithm>

namespace {

// clang-format off
constexpr RaidTerms guildBoss{
    .copyType = SceneType::GUILD_BOSS,
    .awardTable = "guild_boss_award.xml",
    .asksWithAByte = false,
    .commands = {.boss = 1156, .attack = 1157, .result = 1158, .score = 1159, .ranks = 1160, .coolDown = 1161,
                 .clear = 1162},
    .values = {.clearPrice = 180, .autoClearVip = 176, .autoFightVip = 177, .autoFightLevel = 0},
    .texts = {.endsIn = 1797, .startsIn = 1807, .closed = 1803, .slain = 1834, .askToClear = 1801, .noCoolDown = 1802,
              .vipNeeded = 1804, .askAutoClear = 1805, .askToEndModes = 1800, .modesEnded = 1809, .afterRank = 1808},
};
// clang-format on

bool isSlot(int activity) {
    // Relies on the three activity numbers being consecutive: 83 to 85 pass, 82 and 86 do not.
    return activity >= GuildBossManager::guildBossAIDI && activity <= GuildBossManager::guildBossAIDIII;
}

} // namespace

GuildBossManager::GuildBossManager()
    : levels([] {
          auto rows = XMLParser::parseItemToArray<GuildBossConfigVo>({"guild_boss_config.xml", "item"});
          // The order matters twice: the level window lists the rows as they stand here, and
          // getGuildBossConfigById takes the first match.
          std::ranges::stable_sort(rows, {}, &GuildBossConfigVo::id);
          return rows;
      }) {}

const RaidTerms& GuildBossManager::terms() const {
    return guildBoss;
}

// Null means that there is no window. That is so when isHasFight is not 0, and also when the
// stored activity is not one of the slots.
const WelfareNoticeVo* GuildBossManager::window() const {
    return isHasFight == 0 && isSlot(activityType) ? WelfareManager::getInstance().getHDByType(activityType) : nullptr;
}

bool GuildBossManager::isHasBossFight() const {
    return GuildManager::getInstance().hasGuild() && isOpen();
}

// The slot is tested before the lookup, so another activity's hours cannot pass for those of a
// slot. A slot without a row in the table gives an empty text too.
std::string GuildBossManager::hoursOf(int slot) {
    const WelfareNoticeVo* row = isSlot(slot) ? WelfareXmlMgr::getInstance().getNoticeVo(slot) : nullptr;
    return row ? row->time : "";
}

// The id is that of the monster, not of the level. If a monster stands at several levels, the
// lowest of them is found. The result points into the table, which keeps ownership.
const GuildBossConfigVo* GuildBossManager::getGuildBossConfigById(int monsterId) const {
    const auto found = std::ranges::find(*levels, monsterId, &GuildBossConfigVo::bossId);
    return found == levels->end() ? nullptr : &*found;
}
