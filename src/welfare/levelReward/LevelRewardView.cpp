/*
 * Shows one reward in a pop-up whose single button either thanks or summons, depending on the luck
 * bar. `showReward` stores the record first and then opens the window, because `fill` reads it
 * from there.
 */
#include "welfare/levelReward/LevelRewardView.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/roster/SummonSource.h"
#include "heroes/roster/YLStartController.h"

namespace {

constexpr int levelReachedText = 1667, thankYouText = 1668, summonText = 1669;
constexpr int singleDiamondSummon = 2;

} // namespace

void LevelRewardView::init() {
    PopWindow::init();
    setUp({.layout = "levelReward/newer_tips.ui", .layer = PopLayer::tips, .veil = Veil::dusk});
}

void LevelRewardView::onInitView() {
    bindTouchEvent("closeBtn", {this, &LevelRewardView::onButton});
}

void LevelRewardView::showReward(const LevelRewardVo& told) {
    reward = told;
    open();
}

void LevelRewardView::fill() {
    setText("_N_label_num", std::to_string(reward.rewardNum));
    setText("_N_label_title", LanguageConfig::substitute(levelReachedText, reward.level));
    setShown("_N_label_title2", SummonSource::isLuckFull());
    setText("closeBtn", LanguageConfig::Get(SummonSource::isLuckFull() ? summonText : thankYouText));
}

// The luck bar is asked again at the tap, so its state then decides, not the one that `fill` drew.
// The window closes in both cases.
void LevelRewardView::onButton() {
    if (SummonSource::isLuckFull())
        YLStartController::getInstance().summon(singleDiamondSummon);
    close();
}
