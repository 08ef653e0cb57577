/*
 * Fills one award row; a description "Gem" with a num of 5 reads "Gem 5".
 */
#include "raids/timed/BossAwardView.h"

#include "raids/timed/rewardFrames.h"

void BossAwardCell::showItem(const BossAwardVo& award) {
    showReward(*this, {"frame", "_N_icon_goodsicon"}, award.goodsId);
    setText("_N_label_name", award.description + " " + std::to_string(award.num));
    setText("_N_label_tiaojian", award.requirement);
}
