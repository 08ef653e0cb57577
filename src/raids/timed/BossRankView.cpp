/*
 * Lists the players of a raid with their merit and place. Opening the window sends the request for
 * the ranks; when the model is given new ones, its RANK_CHANGE refreshes the list, which is built
 * again from rows().
 */
#include "raids/timed/BossRankView.h"

#include "core/assets/heroPictures.h"
#include "raids/timed/BossRaidCtrl.h"

namespace {

constexpr int meritText = 825, beforeRankText = 826;

} // namespace

void BossRankCell::showItem(const BossRankLine& line) {
    bitmap("_N_icon_touxiang")->load(heroPictures::headOfAnother(line.player.c_headId.value));
    setText("_N_label_name", line.player.b_name);
    setText("_N_label_lv", "Lv." + line.player.d_lev.toString());
    setText("_N_label_gongxun", LanguageConfig::Get(meritText) + std::to_string(line.player.e_gongxun));
    setText("_N_label_rank", line.place);
}

void BossRankView::listen(Listening& on) {
    on.event(controller.raid, BossRaidManager::RANK_CHANGE, {this, &BossRankView::refresh});
}

void BossRankView::askServer() {
    hide("nothing");
    controller.requestRanks();
}

std::vector<BossRankLine> BossRankView::rows() const {
    const std::string& after = LanguageConfig::Get(controller.raid.terms().texts.afterRank);
    std::vector<BossRankLine> lines;
    // The place is the position in the model's list: for the first player lines is still empty,
    // and 0 + 1 gives 1.
    for (const SCMD2405Rank& player : controller.raid.ranks())
        lines.push_back({player, LanguageConfig::Get(beforeRankText) + std::to_string(lines.size() + 1) + after});
    return lines;
}
