/*
 * Takes the player from a tap on a boss to the fight or the sweep. Both ways first run their
 * refusals, then ask about the cost, and act only on consent. The tries and the purse are read
 * from their managers at each use, so an answer given later meets the current numbers. If the
 * price has changed by then, the whole way starts again with the same copy id.
 */
#include "stages/trial/bossEntry.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "battle/run/fightChecks.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "items/economy/EconomyManager.h"
#include "pages/rechargeQuestion.h"
#include "stages/trial/BossProxy.h"
#include "tips/ifUnchanged.h"
#include "tips/priceQuestion.h"
#include "tips/warn.h"
#include "ui/modal/Alert.h"

namespace {

constexpr int noTriesText = 809, noTeamText = 810, tooDearText = 811, closedText = 879;
constexpr int sweepFeeValue = 215;

const TrialTries& tries() {
    return BossProxy::getInstance().tries();
}

const EconomyInfo& purse() {
    return EconomyManager::getInstance().economy();
}

// A function and not a stored number, because ifUnchanged takes its address to compare the price
// at the question with the price at the answer.
int price() {
    return tries().consume;
}

} // namespace

void bossEntry::enter(int copyId) {
    if (StageRequests::isSweepComing())
        return;
    const CopyVo* copy = MSSceneManger::getInstance().getCopyVo(copyId);
    if (!copy)
        return warn(closedText);
    if (tries().areUsedUp())
        return warn(noTriesText);
    // The order matters: these checks can warn or ask by themselves, so the chain stops at the
    // first that fails and the player sees one message.
    if (!MinorController::getInstance().isFreeOrWarns() || !hasTeamOrWarns(noTeamText) ||
        !StageRequests::hasEnergyOrAsks(copy->power))
        return;
    // Crystal and diamonds pay together, so 30 and 50 are too little for a price of 100. The sum
    // is made in 64 bits so that two large balances can't overflow it.
    if (std::int64_t(purse().crystal) + purse().diamond < price())
        return warn(tooDearText);
    const Handler<> fight{nullptr, [copyId] { MinorController::getInstance().switchScene(copyId); }};
    // A free entry starts without a question. Otherwise the question names crystal as soon as the
    // player has any, and diamonds only when there is none.
    if (price() == 0)
        fight();
    else
        askPrice({.type = purse().crystal > 0 ? SaleTip::CRYSTAL : SaleTip::DIAMOND, .money = std::to_string(price())},
                 ifUnchanged(&price, fight, {nullptr, [copyId] { enter(copyId); }}));
}

void bossEntry::sweep(int copyId) {
    const MinorController& runs = MinorController::getInstance();
    // isLeft is asked first, so isFreeOrWarns, which may warn, runs only when it is false.
    if (StageRequests::isSweepComing() || (!runs.isLeft() && !runs.isFreeOrWarns()))
        return;
    if (tries().areUsedUp())
        return warn(noTriesText);
    const int fee = EntryMgr::getInstance().getSysInt(sweepFeeValue);
    // The fee is fixed when the question opens, but the price and the crystal are read on consent,
    // so crystal spent meanwhile raises the diamonds that are needed.
    const Handler<> pay{nullptr, [copyId, fee] {
                            if (hasDiamondsOrAsks(trialRules::diamondsForSweep(fee, price(), purse().crystal)))
                                StageRequests::requestSaoDang(copyId);
                        }};
    Alert::show(LanguageConfig::phrase("是否花费{0}钻石进行BOSS扫荡？\n(另加进入花费{1}水晶/钻石)", fee, price()),
                {.flags = Alert::YES | Alert::NO,
                 .modal = true,
                 .width = 440,
                 .agreed = ifUnchanged(&price, pay, {nullptr, [copyId] { sweep(copyId); }})});
}
