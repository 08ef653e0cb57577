/*
 * Shows the result of a fight or sweep and leads on from it: to the boss it met, to another sweep,
 * to the shop or back. showResult stores the result and opens the window, fill draws it from
 * there, and the buttons act on the same stored result. Whichever way is taken, takeAward claims
 * the award first. Boss offer, shop offer and advice are made on first need and kept, and
 * placeButtons fits them and the rewards into one window.
 */
#include "stages/result/MinorResult.h"

#include "battle/run/MinorController.h"
#include "battle/run/askedSweeps.h"
#include "core/sound/SoundMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/motion/Juggler.h"
#include "engine/motion/Tween.h"
#include "pages/ShowContentEvent.h"
#include "races/shops/SmShopMgr.h"
#include "raids/cards/BossTriggerView.h"
#include "raids/discovered/BossAttackController.h"
#include "stages/result/SmShopPopView.h"
#include "stages/result/StrongAwakeManager.h"
#include "stages/result/StrongAwakeView.h"
#include "stages/result/resultRules.h"

namespace {

constexpr int confirmText = 987, toTheBossText = 988, againText = 1412, oneMoreText = 1696, fiveMoreText = 1697;
constexpr std::string_view againButton = "_L_btn_again_1", shopPicture = "_N_bitmap_smsd5";
constexpr int windowStyle = 2;
constexpr double confirmAlone = 201, confirmBesideAgain = 335;
constexpr double usualButtonsY = 726, lowestButtonsY = 858, gapAboveButtons = 6;
constexpr double usualAdviceTop = 680, highAdviceTop = 586;
constexpr double stageWidth = 640, slideSeconds = 0.5;
constexpr double usualVolume = 0.5;

} // namespace

void MinorResult::init() {
    PopWindow::init();
    setUp({.key = PopKey::COPY_RESULT, .layout = "miningbill/miningbill.ui", .style = windowStyle, .veil = Veil::dark});
}

void MinorResult::onInitView() {
    sheet.emplace(*this);
    confirm = b("_L_btn_close_1");
    addChild(confirm); // it stays when the layout slides away
    bindTouchEvent("_L_btn_close_1", {this, &MinorResult::onConfirm});
    bindButton(againButton, againText, {this, &MinorResult::sweepAgain});
    bindTouchEvent(shopPicture, {this, &MinorResult::goToShop});
}

void MinorResult::showResult(const SCMD2003& result) {
    rewardInfo = result;
    // The timer of an earlier result must not close this one. A closesAfter of 0 starts none, and
    // the window waits for the player.
    autoClose.stop();
    if (const Millis time = resultRules::ruleOf(result).closesAfter; time > 0)
        autoClose.start(time, {this, &MinorResult::closeResultView});
    open();
}

// An answer that comes before any boss offer has been made is dropped.
void MinorResult::setBossAttackInfo(const SCMD2201& boss) {
    if (bossOffer)
        bossOffer->setInfo(boss);
}

void MinorResult::listen(Listening& on) {
    on.notification(SmShopEvent::REFRESH_SMSHOP, {this, &MinorResult::showShopOffers});
}

void MinorResult::onOpen() {
    SoundMgr::getInstance().tempBgMusicVolume(0);
}

void MinorResult::onClose() {
    autoClose.stop();
    SoundMgr::getInstance().tempBgMusicVolume(usualVolume);
}

void MinorResult::onLogout() {
    // Stops the timer and restores the music as closing does. The offers belong to the player who
    // is leaving, so their count and the pop-up go too.
    onClose();
    SmShopMgr::getInstance().forgetNewOffers();
    if (shopOffer)
        shopOffer->withdraw();
}

void MinorResult::fill() {
    sheet->show(rewardInfo);
    // The window may be filled again after slideToBoss. A tween still running would carry the
    // layout off once more, so it is removed before the layout is put back and shown.
    Juggler::getInstance().removeTweens(skin().get());
    skin()->setX(0);
    show(skin());
    showButtons();
    showBossOffer(rewardInfo.m_bossId != 0);

    const StrongAwakeManager& hints = StrongAwakeManager::getInstance();
    // Advice needs a lost fight of a kind that allows it, something to advise, and a player who
    // has not turned it off.
    showStrongAwakeView(rewardInfo.b_isWin.value == 0 && resultRules::ruleOf(rewardInfo).advisesAfterLoss &&
                        hints.isNeedToStrong() && !hints.isNotShow);
    // Last, because it ends in placeButtons, which needs the buttons' visibility and the presence
    // of the advice settled.
    showShopOffers();
}

void MinorResult::askServer() {
    if (offersBoss)
        BossAttackController::getInstance().sendBossInfoRequest(rewardInfo.m_bossId);
}

void MinorResult::showButtons() {
    // A sweep that met a boss cannot be repeated from here, as the confirm button then leads to
    // that boss.
    const bool maySweepAgain = rewardInfo.a_fightType.value == SCMD2003::SWEEP && rewardInfo.m_bossId == 0;
    setShown(againButton, maySweepAgain);
    if (const int times = askedSweeps::timesOf(rewardInfo.n_awardCopyId.value); times == 1 || times == 5)
        setText(againButton, LanguageConfig::Get(times == 1 ? oneMoreText : fiveMoreText));
    confirm->setX(maySweepAgain ? confirmBesideAgain : confirmAlone);
    confirm->setVisible(true);
}

void MinorResult::showBossOffer(bool wanted) {
    offersBoss = wanted;
    if (confirm)
        confirm->setText(LanguageConfig::Get(wanted ? toTheBossText : confirmText));
    // Taken off even when a boss is wanted: the offer stays out of the window until slideToBoss
    // brings it in.
    if (bossOffer)
        bossOffer->removeFromParent();
    if (!wanted)
        return;
    if (!bossOffer) {
        bossOffer = make<BossTriggerView>();
        bossOffer->addEventListener(BossTriggerView::RETURN, {this, &MinorResult::closeResultView});
    }
    bossOffer->offer(rewardInfo.m_bossId);
}

// An offer of an earlier result stays until it is bought, dismissed or over.
void MinorResult::showShopOffers() {
    const SmShopMgr& shop = SmShopMgr::getInstance();
    // One new offer comes as a pop-up, several as the picture that leads to the shop. With three,
    // the picture shows and a pop-up left from before is withdrawn.
    setShown(shopPicture, shop.newSmGoodNum > 1);
    if (shop.newSmGoodNum == 1 && shop.showVo()) {
        if (!shopOffer) {
            shopOffer = make<SmShopPopView>();
            shopOffer->addEventListener(SmShopPopView::GONE, {this, &MinorResult::placeButtons});
        }
        addChild(shopOffer);
        shopOffer->setVo(*shop.showVo());
    } else if (shop.newSmGoodNum > 0 && shopOffer) {
        shopOffer->withdraw();
    }
    placeButtons();
}

// Advice or many rewards push them down into the foot, below the news line, unless an offer stands there. Advice that
// would then hide the rewards waits until the offer has gone.
void MinorResult::placeButtons() {
    // The picture takes up the foot only beside a visible again button; alone it leaves room for
    // the confirm button.
    const bool pictureIsInTheWay = q(shopPicture)->visible() && b(againButton)->visible();
    const bool footIsTaken = pictureIsInTheWay || (shopOffer && shopOffer->parent());
    const double lowest = footIsTaken ? usualButtonsY : lowestButtonsY;
    const double adviceTop = footIsTaken ? highAdviceTop : usualAdviceTop;
    // Being a child of the window means that advice is wanted, being visible that it also fits.
    // With the foot free, the rewards must show above 680 - 6 = 674.
    const bool isAdvised = advice && advice->parent() && sheet->showsRewardsAbove(adviceTop - gapAboveButtons);
    const double rewardsEnd = sheet->fitRewards((isAdvised ? adviceTop : lowest) - gapAboveButtons);
    // Without advice and with the foot free, rewards ending at 700 need 706 and leave the buttons
    // at 726. Rewards ending at 730 need 736, so the buttons go down to 858.
    const double y = isAdvised || rewardsEnd + gapAboveButtons > usualButtonsY ? lowest : usualButtonsY;
    confirm->setY(y);
    b(againButton)->setY(y);
    if (advice) {
        advice->setVisible(isAdvised);
        // The advice is laid out for a top of 680, so its own y is the difference: 0 usually, or
        // 586 - 680 = -94 when the foot is taken.
        advice->setY(adviceTop - usualAdviceTop);
    }
}

void MinorResult::showStrongAwakeView(bool wanted) {
    if (wanted && !advice)
        advice = make<StrongAwakeView>(Handler<>{this, &MinorResult::closeResultView});
    if (wanted) {
        addChild(advice);
        advice->updateInfo();
    } else if (advice) {
        advice->removeFromParent();
    }
}

// A level that the award brings is told before the boss.
void MinorResult::onConfirm() {
    if (offersBoss) {
        takeAward();
        slideToBoss();
    } else if (isPop()) { // not once more while it fades
        closeResultView();
    }
}

void MinorResult::slideToBoss() {
    // Away from 0 the layout is already sliding or gone, and another press must not start the
    // slide again.
    if (skin()->x() != 0)
        return;
    const auto bringOffer = [this] {
        // The result may have been closed during the half second of the slide, which clears
        // offersBoss.
        if (!offersBoss)
            return;
        hide(skin(), confirm);
        addChild(bossOffer);
        // The offer starts one stage width to the right and follows the layout, which has left to
        // the left.
        bossOffer->setX(stageWidth);
        Tween::to(bossOffer.get(), slideSeconds).animate("x", 0);
    };
    Tween::to(skin().get(), slideSeconds).animate("x", -stageWidth).onComplete = {this, bringOffer};
}

// Also reached from the boss offer and the timer, when the award may already have been taken;
// takeAward checks for that. Setting the count to 0 keeps these shop offers from being shown as
// new with the next result.
void MinorResult::closeResultView() {
    takeAward();
    showBossOffer(false);
    SmShopMgr::getInstance().newSmGoodNum = 0;
    close();
}

void MinorResult::sweepAgain() {
    if (!isPop())
        return;
    takeAward();
    const int copyId = rewardInfo.n_awardCopyId.value;
    // Asks for as many sweeps as were last asked for this copy. The window stays open, and
    // showResult fills it again when it is given the next result.
    StageRequests::requestSaoDang(copyId, askedSweeps::timesOf(copyId));
}

void MinorResult::goToShop() {
    if (!isPop())
        return;
    // Closing comes first, as it takes the award and clears the count of new offers before the
    // shop page is called up.
    closeResultView();
    ShowContentEvent::send(ContentType::TYPE_SM_SHOP);
}

void MinorResult::takeAward() {
    autoClose.stop();
    MinorController& run = MinorController::getInstance();
    // Several ways out lead here, some of them twice for one result. Once the run no longer shows
    // a result, no second request goes out and onLeaving is not repeated.
    if (!run.isResultShown())
        return;
    const FightRule& rule = resultRules::ruleOf(rewardInfo);
    // The kind of fight decides whether the copies open again, and may add a step of its own after
    // the request.
    run.requestGetAwardAndShowUI(rule.reopensCopies);
    if (rule.onLeaving)
        rule.onLeaving();
}
