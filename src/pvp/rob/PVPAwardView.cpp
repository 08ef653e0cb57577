/*
 * Shows the weekly award held by `PVPManager`: the player's own place and rewards, and those of
 * the next better rank. The fixed captions are set once with the layout, while `updateView` fills
 * in the rest and can be called again whenever the data changes.
 */
#include "pvp/rob/PVPAwardView.h"

#include "boot/game/settings/SettingManager.h"
#include "core/assets/heroPictures.h"
#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "pvp/rob/PVPManager.h"
#include "pvp/rob/rewardCells.h"
#include "pvp/rob/robRules.h"
#include "ui/view/setTexts.h"

namespace {

constexpr std::size_t cellsInARow = 3;
constexpr int placeText = 373;
// The caption of "_N_label_bg_8" stands alone only until the award is there; `updateView` then
// sets it again with the rank behind it.
constexpr std::pair<std::string_view, int> captions[] = {
    {"_N_label_bg_1", 1427}, {"_N_label_bg_2", 1428},  {"_N_label_bg_9", 1429},      {"_N_label_bg_7", 1430},
    {"_N_label_bg_3", 1431}, {"_N_label_bg_4", 1432},  {"_N_label_tip", 1433},       {"_N_label_bg_5", 1434},
    {"_N_label_bg_6", 1435}, {"_N_label_tip_2", 1433}, {"_N_label_bg_8", placeText},
};

} // namespace

void PVPAwardView::init() {
    ModuleBaseView::init();
    setUiRPath("rob/rob_weekprize.ui");
}

void PVPAwardView::onInitView() {
    for (const auto& [label, text] : captions)
        setText(label, LanguageConfig::Get(text));
    updateView();
}

void PVPAwardView::updateView() {
    const std::optional<SCMD1906>& week = PVPManager::getInstance().weekAward();
    // Layout and award may come in either order. Whichever is missing, nothing is touched;
    // `onInitView` calls this again once the layout is there.
    if (!skin() || !week)
        return;
    bitmap("_N_bitmapex_weekprizehead")->load(heroPictures::head(SettingManager::getInstance().headId()));
    setTexts(*this, {{"_N_label_name", AccountInfo::nickName},
                     {"_N_label_weekprizelevel", std::to_string(AccountInfo::level)},
                     {"_N_label_rongyu", std::to_string(week->b_jiangbei)},
                     {"_N_label_bg_8", LanguageConfig::Get(placeText) + std::to_string(week->a_rank)},
                     {"_N_label_bg_nextrank", std::to_string(week->f_nextRank)}});

    // This week's rewards decide which texts show: without any, the low-rank label takes the place
    // of three captions that belong to the rewards.
    const auto earned = robRules::weeklyRewards(week->c_shuijing, week->d_goodsList, week->e_mercList);
    showRewards("_N_mc_weekItem", earned);
    setShown("_N_label_low_rank", earned.empty());
    for (const char* caption : {"_N_label_tip", "_N_label_bg_3", "_N_label_bg_4"})
        setShown(caption, !earned.empty());
    showRewards("_N_mc_nextWeekItem",
                robRules::weeklyRewards(week->g_nextShuijing, week->h_goodsList, week->i_mercList));
}

// The cells are numbered from 1 in the layout. Two rewards fill cells 1 and 2 and hide cell 3,
// which may still be showing from an earlier update; rewards beyond the third are not shown.
void PVPAwardView::showRewards(const std::string& cellPrefix, const std::vector<SCMD1299Info>& rewards) {
    for (std::size_t index = 0; index < cellsInARow; ++index) {
        const std::string cell = cellPrefix + std::to_string(index + 1);
        setShown(cell, index < rewards.size());
        if (index < rewards.size())
            showRewardCell(*this, cell, rewards[index], "×");
    }
}
