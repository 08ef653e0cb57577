/*
 * Turns presses into requests to TalentController, after checking what can be checked here and
 * asking before a finish or a reset is paid. The talents are read at the press; the slot to raise
 * comes from selecteIndex or skillIndex, which the screen has to set beforehand.
 */
#include "skills/talents/talentActions.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "pages/rechargeQuestion.h"
#include "skills/talents/TalentController.h"
#include "skills/talents/Talentmanager.h"
#include "skills/talents/sharedTexts.h"
#include "tips/ifUnchanged.h"
#include "tips/priceQuestion.h"
#include "ui/modal/Alert.h"

namespace {

constexpr int noPlaceText = 1634, nothingToResetText = 1635, resetQuestion = 1636;
constexpr int agreeText = 731, declineText = 1140;

void refuse(int text) {
    Alert::show(LanguageConfig::Get(text), {.modal = true}); // or a second tap would open another
}

// A price of 0 means that the time is over or the table has no row, and then nothing is asked.
void offerToFinish(int mercId, int price) {
    if (price > 0 && hasDiamondsOrAsks(price))
        askDiamondPrice(price, {nullptr, [mercId] { TalentController::getInstance().toFinishNow(mercId); }});
}

} // namespace

double talentActions::secondsLeft(const Talents& talents) {
    // Without a training the end is 0, so the result is the server's time below zero.
    return talents.trainingEnd - TimeMgr::getInstance().serverTimeSec();
}

int talentActions::finishPrice(const Talents& talents) {
    const TalentXiuLian* row = Talentmanager::getInstance().getXiulianVoByLevel(talentRules::trainingRowLevel(talents));
    return row ? talentRules::finishPrice(*row, secondsLeft(talents)) : 0;
}

void talentActions::trainOrFinish(int mercId) {
    TalentController& controller = TalentController::getInstance();
    const Talents talents = controller.talentsOf(mercId);
    // An end other than 0 counts as a training even when it has passed; finishPrice is then 0 and
    // the press does nothing. A new training can start here only once the end is back at 0.
    if (talents.trainingEnd != 0)
        offerToFinish(mercId, finishPrice(talents));
    else if (controller.getNowCanUpgradeNum() > 0)
        controller.toUpgrade(mercId, 0, 0, controller.selecteIndex);
    else
        refuse(noPlaceText);
}

void talentActions::upgradeSkill(int mercId, UpgradeOptions options) {
    if (!hasPickedSkillOrSays())
        return;
    TalentController& controller = TalentController::getInstance();
    // With a talent point the slot goes out raised by 4: skill slot 7 becomes 11, and slot 9
    // becomes 13.
    const int offset = controller.talentsOf(mercId).points > 0 ? talentRules::POINT_SLOT_OFFSET : 0;
    controller.toUpgrade(mercId, options._isAutoBuy, options._isBuySkill, controller.skillIndex + offset);
}

void talentActions::reset(int mercId) {
    // A function and not a number, so that the levels can be read again when the player agrees. If
    // they have changed meanwhile, reset runs anew and asks with the new price instead of taking
    // the old one.
    const auto levels = [mercId] { return TalentController::getInstance().getHasSkillUpgradeNUm(mercId); };
    const TalentXiuLian* row = Talentmanager::getInstance().getXiulianVoByLevel(levels());
    if (levels() <= 0 || !row)
        return refuse(nothingToResetText);
    const auto pay = [mercId, price = row->resetPrice] {
        if (hasDiamondsOrAsks(price))
            TalentController::getInstance().toReset(mercId);
    };
    Alert::show(LanguageConfig::substitute(resetQuestion, row->resetPrice, levels()),
                {.flags = Alert::OK | Alert::CANCEL,
                 .modal = true,
                 .para = {.OKLabel = LanguageConfig::Get(agreeText), .CancelLabel = LanguageConfig::Get(declineText)},
                 .agreed = ifUnchanged(levels, {nullptr, pay}, {nullptr, [mercId] { reset(mercId); }})});
}

bool talentActions::hasPickedSkillOrSays() {
    const bool isPicked = Talentmanager::getInstance().isSkillItemSelect;
    if (!isPicked)
        refuse(pickSkillText);
    return isPicked;
}
