/*
 * Offers three investment plans, marks one as selected and lets the player buy it. `onInitView`
 * writes placeholders, and `updateUI` replaces them for the plans that are known and then settles
 * the selection through `select`. The choice is kept in the model as `selectedPlanId`, which the
 * reward page reads too. The countdown runs apart from this, started and stopped by
 * `showTimeLeft`.
 */
#include "recharge/invest/InvestPlanView.h"

#include "core/tables/LanguageConfig.h"
#include "recharge/invest/InvestPlanCtr.h"
#include "recharge/invest/investRules.h"
#include "tips/awards/awardRules.h"
#include "tips/warn.h"
#include "welfare/WelfareEvent.h"
#include "welfare/activityRules.h"

namespace {

constexpr int planBackground = 11, investActivity = 47;
constexpr int planCount = 3, suggestedPlan = 3;
// The plans' default names are three texts in a row, 1463 to 1465. The next number, 1466, is
// already the unknown price, so a fourth plan could not simply follow.
constexpr int priceCaption = 1462, rateCaption = 1468, firstPlanName = 1463, unknownPrice = 1466, unknownRate = 1467;
constexpr int diamondsText = 1251, returnsText = 1247, goldText = 1248;
constexpr std::pair<std::string_view, int> fixedTexts[] = {
    {"_N_label_sj01", 1460}, {"_N_label_sj03", 1461}, {"_N_label_djzh", 1469}, {"n_btn_buy", 1470}};

// Some controls have a zero before the number and some do not, so the caller includes it: plan 2
// has "_N_label_tz02" but "_N_bitmap_tz2".
std::string ofPlan(const char* controlName, int planId) {
    return controlName + std::to_string(planId);
}

std::string returnsOf(const InvestPlanVo& plan) {
    return LanguageConfig::phrase("{0}{1}，{2}{3},{4}", LanguageConfig::Get(returnsText), plan.allDiamondNum,
                                  LanguageConfig::Get(goldText), plan.goldNum,
                                  awardLook(AwardType::item, plan.goodsId).name);
}

} // namespace

void InvestPlanView::init() {
    ContentView::init();
    setBackgroundKey(planBackground);
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("investPlan/tzjh.ui");
}

void InvestPlanView::onInitView() {
    for (const auto& [controlName, text] : fixedTexts)
        setText(controlName, LanguageConfig::Get(text));
    for (int id = 1; id <= planCount; ++id) {
        setText(ofPlan("_N_label_tz0", id), LanguageConfig::Get(priceCaption));
        setText(ofPlan("_N_label_fl0", id), LanguageConfig::Get(rateCaption));
        setText(ofPlan("_N_label_jh0", id), LanguageConfig::Get(firstPlanName + id - 1));
        setText(ofPlan("_N_label_zs0", id), LanguageConfig::Get(unknownPrice));
        setText(ofPlan("_N_label_bfb0", id), LanguageConfig::Get(unknownRate));
        // The id is captured by value, because the loop's variable is gone by the time of a tap.
        bindTouchEvent(ofPlan("_N_bitmap_tz", id), {this, [this, id] { choose(id); }});
    }
    bindTouchEvent("n_btn_buy", {this, &InvestPlanView::buy});
}

void InvestPlanView::listen(Listening& on) {
    // The activity's times may change while the page is open, so a change of the welfare notices
    // starts or stops the countdown anew.
    on.notification(WelfareEvent::WELFARE_GG_CHANGE, {this, &InvestPlanView::showTimeLeft});
}

void InvestPlanView::onActive() {
    ContentView::onActive();
    updateUI();
    showTimeLeft();
}

void InvestPlanView::onDeactive() {
    // `onActive` starts the countdown again through `showTimeLeft`, so it need not run while the
    // page is hidden.
    countdown.stop();
    ContentView::onDeactive();
}

void InvestPlanView::showTimeLeft() {
    if (activityRules::isActivityOpenById(investActivity))
        countdown.start(t("_N_label_sj02"), activityRules::getEndTimestampById(investActivity),
                        {.format = TimeUtil::Format::AllUnits});
    else
        countdown.stop();
}

void InvestPlanView::updateUI() {
    for (int id = 1; id <= planCount; ++id) {
        // A plan that has not arrived yet keeps the placeholders from `onInitView`.
        if (const InvestPlanVo* plan = investments().getPlan(id)) {
            setText(ofPlan("_N_label_jh0", id), plan->investName);
            setText(ofPlan("_N_label_zs0", id), std::to_string(plan->diamondNum) + LanguageConfig::Get(diamondsText));
            setText(ofPlan("_N_label_bfb0", id), plan->scaleStr);
        }
    }
    const int bought = investments().boughtPlanId(), chosen = investments().selectedPlanId;
    b("n_btn_buy")->setEnabled(bought == 0);
    b("n_btn_buy")->setGreyedOut(bought != 0);
    // A bought plan comes first, then the player's choice, then plan 3. With nothing bought and
    // plan 2 chosen, plan 2 stays selected.
    select(bought != 0 ? bought : chosen != 0 ? chosen : suggestedPlan);
}

void InvestPlanView::choose(int planId) {
    if (const std::string reason = investRules::whyNotChoose(); !reason.empty())
        warn(reason);
    else if (investments().getPlan(planId))
        select(planId);
}

void InvestPlanView::select(int planId) {
    const InvestPlanVo* plan = investments().getPlan(planId);
    // An unknown plan is stored as 0, for no choice. If `updateUI` runs before the plans arrive,
    // it thus leaves 0, and the run after their arrival can suggest plan 3.
    investments().selectedPlanId = plan ? planId : 0;
    for (int id = 1; id <= planCount; ++id)
        setShown(ofPlan("_N_canvas_xz", id), plan && id == planId);
    // With no plan the label keeps its text, which at first is the fixed one from `onInitView`.
    if (plan)
        setText("_N_label_djzh", returnsOf(*plan));
}

void InvestPlanView::buy() {
    const InvestPlanVo* plan = investments().getPlan(investments().selectedPlanId);
    // Nothing is selected until the plans have arrived, and there is then nothing to buy.
    if (!plan)
        return;
    if (const std::string reason = investRules::whyNotBuy(*plan); !reason.empty())
        warn(reason);
    else
        InvestPlanCtr::getInstance().toInvest(plan->id);
}
