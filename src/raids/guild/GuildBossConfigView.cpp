/*
 * Writes levels of the guild boss into controls. The window takes its rows from GuildBossManager,
 * and GuildBossConfigCell fills a row from one level. showLevelRewards is shared with the guild
 * boss's page, whose frames are named and numbered differently.
 */
#include "raids/guild/GuildBossConfigView.h"

#include "raids/bossFaceRules.h"
#include "raids/guild/GuildBossManager.h"
#include "raids/timed/rewardFrames.h"

namespace {

constexpr int levelText = 1794, titleText = 1795;

} // namespace

void showLevelRewards(BaseView& view, const GuildBossConfigVo& level, const std::string& frames, int firstFrame) {
    for (int index = 0; const GuildBossConfigVo::Reward& reward : level.rewards()) {
        // The frame's number is formed before index is raised, the other number after it. So icons
        // and counts start from 1, and frames from firstFrame: with firstFrame 2, the second
        // reward goes to frame 3, icon 2 and count 2.
        const std::string frame = frames + std::to_string(firstFrame + index);
        const std::string number = std::to_string(++index);
        // If showReward returns null, the count is emptied, so that no number of a level shown
        // earlier is left standing.
        const bool isKnown = showReward(view, {frame, "_N_icon_goodsicon" + number}, reward.itemId) != nullptr;
        view.setText("_N_label_num" + number, isKnown ? std::to_string(reward.count) : "");
    }
}

void GuildBossConfigCell::showItem(const GuildBossConfigVo& level) {
    const BossFace face = BossFace::ofMonster(level.bossId);
    CardFrame(*this, {"_N_canvas_kuang_boss", "_N_icon_boss"}).showPicture(face.head, face.stars);
    setText("_N_label_name", face.name);
    setText("_N_label_openlv", LanguageConfig::Get(levelText) + std::to_string(level.id));
    showLevelRewards(*this, level, "_N_canvas_kuang", 1);
}

GuildBossConfigView::GuildBossConfigView()
    : RaidListWindow(
          {.layout = "guildBoss/guildboss_reward_boss.ui", .titleText = titleText, .rowsInView = 4, .rowHeight = 146}) {
}

std::vector<GuildBossConfigVo> GuildBossConfigView::rows() const {
    return GuildBossManager::getInstance().getBossCofigArr();
}
