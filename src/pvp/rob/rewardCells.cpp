/*
 * Puts a reward into a cell, making its card at the first filling and reusing it afterwards.
 */
#include "pvp/rob/rewardCells.h"

#include "items/cards/RewardCard.h"

void showRewardCell(BaseView& view, std::string_view cellName, SCMD1299Info reward, std::string_view beforeCount) {
    const auto cell = view.container(cellName);
    const auto count = view.t("_N_label_number", cell);
    // The count is zeroed as it is read, so the card isn't given it as well.
    count->setText(std::string(beforeCount) + std::to_string(std::exchange(reward.c_num, 0)));

    const auto place = view.container("card", cell);
    if (place->numChildren() == 0)
        place->add<RewardCard>()->showsContents = true;
    view.getClassChildren<RewardCard>(place).front()->setReward(reward);
}
