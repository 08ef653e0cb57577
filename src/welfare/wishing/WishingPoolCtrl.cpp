/*
 * Carries a wish from its request to its claim, with the page only reporting how its show ends.
 * beginWish() sends the request and marks the show as running. While it runs, the claim waits for
 * onHitsShown(); once it has ended, onResult() claims as soon as the record comes. claim() asks
 * the server for the award and, if the model holds the record, tells what was won.
 */
#include "welfare/wishing/WishingPoolCtrl.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/findIn.h"
#include "login/session/whenLoggedOut.h"
#include "net/CustomSocket.h"
#include "tips/awards/AwardTip3.h"
#include "welfare/WelfareManager.h"
#include "welfare/centre/WelfareRequest.h"
#include "welfare/wishing/NewQFView.h"
#include "welfare/wishing/wishingRules.h"

using wishingRules::poolType;

namespace {

constexpr Millis claimDelay = 300, drawingFlagDelay = 1000;
constexpr int rewardsTitleText = 247;

void forgetResult() {
    WelfareManager::getInstance()._welfareQfResultDic.erase(poolType);
}

} // namespace

WishingPoolCtrl::WishingPoolCtrl() : page(PopKey::UI_WELFARE_QF) {
    _Socket.addCmdListener(4016, {this, &WishingPoolCtrl::onResult});
    _Socket.addEventListener(CustomSocket::RESUMED, {this, &WishingPoolCtrl::onLinkBack});
    whenLoggedOut({this, &WishingPoolCtrl::onLoggedOut});
}

const SCMD4016* WishingPoolCtrl::result() {
    return findIn(WelfareManager::getInstance()._welfareQfResultDic, poolType);
}

void WishingPoolCtrl::beginWish(int times) {
    // The old record goes first, so a claim that was still waiting is sent before the new request
    // but brings no tip.
    forgetResult();
    if (claimTimer.running())
        claim();
    WelfareRequest::getInstance().runNewQF(poolType, times);
    WelfareManager::getInstance().wishPrices.askAnew();
    isShowing = awaitsResult = true;
    // Otherwise the timer of the show before could clear _isQFing in the middle of this one.
    drawingFlagTimer.stop();
    WelfareManager::getInstance()._isQFing = true;
}

void WishingPoolCtrl::onHitsShown() {
    if (isShowing)
        claimTimer.start(claimDelay, {this, &WishingPoolCtrl::claim});
    endShow();
}

void WishingPoolCtrl::onShowAbandoned() {
    endShow();
}

void WishingPoolCtrl::onPageFreed() {
    // Without a result nothing is started here: onResult() will find isShowing false and claim
    // then.
    if (isShowing && result())
        claimTimer.start(0, {this, &WishingPoolCtrl::claim});
    endShow();
}

void WishingPoolCtrl::endShow() {
    isShowing = false;
    drawingFlagTimer.start(drawingFlagDelay, {this, [] { WelfareManager::getInstance()._isQFing = false; }});
}

// The model is given the record by a later listener.
void WishingPoolCtrl::onResult(const SCMD4016& record) {
    awaitsResult = false;
    if (!isShowing && record.a_type.value == poolType)
        claimTimer.start(0, {this, &WishingPoolCtrl::claim});
}

// What a paid wish has won is not his before it is claimed.
void WishingPoolCtrl::onLinkBack() {
    // The flag is cleared as it is read, so a second return of the link claims nothing more for
    // the same wish.
    if (std::exchange(awaitsResult, false))
        WelfareRequest::getInstance().takeQFAward(poolType);
}

void WishingPoolCtrl::claim() {
    claimTimer.stop();
    WelfareRequest::getInstance().takeQFAward(poolType);
    if (const SCMD4016* won = result())
        AwardTip3::tellReceived(wishingRules::rewardsOf(*won, WelfareManager::getInstance().getQfItems(poolType)),
                                LanguageConfig::Get(rewardsTitleText));
}

void WishingPoolCtrl::onLoggedOut() {
    claimTimer.stop();
    awaitsResult = false;
    forgetResult();
    endShow();
}
