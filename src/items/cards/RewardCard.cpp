/*
 * Turns a reward's type, id and count into a card; awardLook supplies picture, grade and rank, so
 * drawing needs no case for each type. setReward stores the value and draws it if the layout is
 * there, otherwise onInitView does. The type matters again on a tap, where it decides who shows
 * the details.
 */
#include "items/cards/RewardCard.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "items/bag/ItemController.h"
#include "items/compose/EquipComposeMrg.h"

#include <algorithm>

namespace {

constexpr double countMargin = 6;

} // namespace

void RewardCard::init() {
    ModuleBaseView::init();
    setUiRPath("common/commonGoods.ui");
}

void RewardCard::onInitView() {
    bindTouchEvent("_N_canvas_goodframe", {this, &RewardCard::openDetails});
    showReward();
}

void RewardCard::setReward(const SCMD1299Info& value) {
    reward_ = value;
    if (skin())
        showReward();
}

void RewardCard::showReward() {
    const AwardLook look = awardLook(reward_.a_type.value, reward_.b_cfg.value);
    bitmap("_N_bitmapex_goods")->loadFitted(look.picture);
    c("_N_canvas_goodframe")->setStyle(Color::StarHeadTab(look.grade));
    heroMarks::showElite(*c("_N_canvas_jingying"), look.rank);
    showCount();
}

// The dark backing keeps its right edge and is as wide as the count needs.
void RewardCard::showCount() {
    const auto label = t("_N_label_num");
    label->setText(reward_.c_num == 0 ? "" : LanguageConfig::phrase("X{0}", reward_.c_num));
    const auto backing = c("_N_canvas_black");
    backing->setVisible(reward_.c_num != 0);
    if (reward_.c_num == 0)
        return;
    const double right = label->x() + label->width() + countMargin;
    // Text wider than its label counts as the label's width: for a label at 20, 70 wide, and text
    // 90 wide, the backing is 82 wide and starts at 14.
    backing->setWidth(std::min(label->textWidth(), label->width()) + 2 * countMargin);
    backing->setX(right - backing->width());
}

void RewardCard::openDetails() const {
    // The flag is read at the tap, so it may be set after the layout has loaded. Types other than
    // item and hero do nothing.
    if (reward_.a_type.value == AwardType::item && showsContents)
        ItemController::getInstance().request_bagInfo(reward_.b_cfg.value);
    else if (reward_.a_type.value == AwardType::item)
        EquipComposeMrg::getInstance().showComparison(reward_.b_cfg.value);
    else if (reward_.a_type.value == AwardType::hero)
        YLZiLiaoManager::getInstance().show_cfg(reward_.b_cfg.value);
}
