/*
 * Shows the selected plan's rewards in six slots, with a level bar above and the details of one
 * slot below. `updateUI` fetches the rewards, then `showSlots` draws the slots and `select` the
 * details, so both work from the same `rewards`. A claim only sends a request; the slots change
 * when the next state makes the controller call `updateUI`.
 */
#include "recharge/invest/InvestPlanRewardView.h"

#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/fraction.h"
#include "net/CustomSocket.h"
#include "recharge/invest/InvestPlanCtr.h"
#include "recharge/invest/investRules.h"
#include "tips/awards/awardRules.h"
#include "tips/warn.h"

namespace {

constexpr int rewardBackground = 12;
constexpr int levelText = 1471, claimBagText = 1472;
// One picture for each slot, and its length sets the number of slots. More entries would need more
// "_N_bitmap_lb" controls in the layout.
constexpr int bagPictures[] = {64, 64, 65, 65, 66, 66};
constexpr int slotCount = std::size(bagPictures);

// Places count from 0 but controls from 1, so place 0 is "_N_bitmap_lb1".
std::string bagControl(int place) {
    return "_N_bitmap_lb" + std::to_string(place + 1);
}

} // namespace

void InvestPlanRewardView::init() {
    ContentView::init();
    setBackgroundKey(rewardBackground);
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("investPlan/tzjh02.ui");
}

void InvestPlanRewardView::onInitView() {
    t("_N_label_dj", q("progress"))->setText(LanguageConfig::Get(levelText));
    setText("_N_btn_lq01", LanguageConfig::Get(claimBagText));
    // Measured once, before `updateUI` first changes the width. Measuring again later would take a
    // shortened bar for the full one.
    barWidth = q("_N_bitmap_jdt2")->width();
    for (int place = 0; place < slotCount; ++place)
        bindTouchEvent(bagControl(place), {this, [this, place] { select(place); }});
    bindTouchEvent("_N_btn_lq01", {this, &InvestPlanRewardView::claim});
}

void InvestPlanRewardView::onActive() {
    ContentView::onActive();
    updateUI();
}

void InvestPlanRewardView::updateUI() {
    rewards = investments().getRewardListByPlanId(investments().selectedPlanId);
    // The bar runs to the grade of the plan's last reward, which is why this comes before the list
    // is cut to the slots. The lower limit of 1 keeps a grade of 0 from being the divisor.
    const double share = rewards.empty() ? 0 : fraction(AccountInfo::level, std::max(rewards.back().grade, 1));
    q("_N_bitmap_jdt2")->setWidth(barWidth * share);
    setShown("_N_bitmap_jdt2", share > 0);
    setText("_N_label_LV", LanguageConfig::phrase("LV.{0}", AccountInfo::level));

    rewards.resize(std::min<std::size_t>(rewards.size(), slotCount));
    showSlots();
    // While the socket is catching up, the player's choice is kept if its place still has a
    // reward: with four rewards, place 3 stays but place 4 does not. Otherwise the rules pick the
    // place afresh.
    const bool isOldNews = CustomSocket::getInstance().isCatchingUp() && selectedPlace < std::ssize(rewards);
    select(isOldNews ? selectedPlace : investRules::firstShown(rewards));
}

void InvestPlanRewardView::showSlots() {
    setShown("nothing", rewards.empty());
    setShown("details", !rewards.empty());
    for (int place = 0; place < slotCount; ++place) {
        const auto slot = q(bagControl(place));
        slot->setVisible(place < std::ssize(rewards));
        if (!slot->visible())
            continue;
        bitmap("_N_bitmap_icon", slot)->load("Assets/GoodsIcon/" + std::to_string(bagPictures[place]) + ".png");
        t("_N_label_dj", slot)->setText(LanguageConfig::phrase("LV{0}", rewards[place].grade));
        q("_N_bitmap_ylq", slot)->setVisible(investments().ishasGetReward(rewards[place].id));
    }
}

// Unless `rewards` is empty, `place` must be below its size, since it is used as an index
// unchecked. With no rewards the button is disabled and the details, which `showSlots` has hidden,
// are left alone.
void InvestPlanRewardView::select(int place) {
    selectedPlace = place;
    const auto button = b("_N_btn_lq01");
    button->setEnabled(!rewards.empty() && investments().isCanGetReward(rewards[place].id));
    button->setGreyedOut(!button->enabled());
    if (rewards.empty())
        return;
    // All six frames are set, so that the mark leaves the slot chosen before.
    for (int each = 0; each < slotCount; ++each)
        q("_N_canvas_kuang", q(bagControl(each)))->setVisible(each == place);
    const InvestRewardVo& reward = rewards[place];
    const AwardLook item = awardLook(AwardType::item, reward.goodsId);
    setText("_N_label_zs", std::to_string(reward.diamondNum));
    setText("_N_label_gold", std::to_string(reward.goldNum));
    setText("_N_label_djmz", item.name);
    bitmap("_N_bitmap_icon1")->loadFitted(item.picture);
}

void InvestPlanRewardView::claim() {
    if (rewards.empty())
        return;
    const InvestRewardVo& reward = rewards[selectedPlace];
    // The rules are asked again at the tap, and their reason is shown to the player instead of
    // sending the request.
    if (const std::string reason = investRules::whyNotClaim(reward); !reason.empty())
        warn(reason);
    else
        InvestPlanCtr::getInstance().toGetInvestReward(reward.id);
}
