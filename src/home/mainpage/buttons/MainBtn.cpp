/*
 * Draws one button from its FeatureRow and opens the feature after a tap. setInfo() may come
 * before the layout; it then only keeps the row, and onInitView() calls it again once the controls
 * exist. The lock follows from comparing the gate's state now with the one in
 * MainpageMrg::_openDic, which outlasts the button.
 */
#include "home/mainpage/buttons/MainBtn.h"

#include "core/config/AccountInfo.h"
#include "core/display/EffectMovie.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/StageSource.h"
#include "home/mainpage/MainpageMrg.h"
#include "ui/view/TouchEventCheck.h"
#include "ui/widgets/CustomButton.h"

namespace {

constexpr double pressedScale = 0.9;
constexpr Millis tapDelay = 10;

constexpr std::string_view openingEffect = "Assets/Ui/main/effect/open.atf";
constexpr Point openingPlace{-35, -18};
constexpr double openingFrameRate = 21, openingSeconds = 0.62;
constexpr Millis untilOpening = 500, untilLockFalls = 200;

// Whether a gate is open that asks for a stage is known once the server has told the player's stages.
bool isUndecided(int gateId) {
    const EntryMgr& gates = EntryMgr::getInstance();
    // At level 20, a closed gate for level 15 is undecided while no stages are known; at level 10
    // it is surely closed. getOpenVo() is read only for a gate that is closed.
    return !gates.checkOpen(gateId) && AccountInfo::level >= gates.getOpenVo(gateId)->lv &&
           StageSource::allOpen().empty();
}

} // namespace

void MainBtn::init() {
    ModuleBaseView::init();
    // Registered before the layout is there, hence the check for the dot in updateDot().
    GameDispatcher::addNotify(MGEvents::MAINPAGE_NEW_CHANGE, {this, &MainBtn::updateDot});
    setUiRPath(layoutFile);
}

void MainBtn::onInitView() {
    button = control<CustomButton>("_L_btn");
    lock = bitmap("_L_bitmapex_lock");
    dot = q("_L_newTab");

    lock->autoSearchTexture("mainpage_icon_sl", atlasName);
    lock->touchable = false;
    button->scaleWhenDown = pressedScale;
    // The button's own touch handling is taken off and called from onTouch() instead, where the
    // pressed state can be read before it runs.
    button->removeTouchListeners();
    button->addTouchListener({this, &MainBtn::onTouch});
    setInfo(*row);
}

void MainBtn::setInfo(const FeatureRow& shown) {
    row = &shown;
    name = row->texture;
    if (!button)
        return;
    button->autoSearchTexture(row->texture, row->texture, atlasName);
    button->setEnabled(true);
    updateDot();
    updateLock();
}

// The tabs' counts are wanted even while the button is locked.
void MainBtn::updateDot() {
    if (!dot)
        return;
    // recount() comes before the gate is asked, so that a closed gate cannot skip it.
    const bool hasNews = row->recount && row->recount();
    dot->setVisible(hasNews && EntryMgr::getInstance().checkOpen(row->sys));
}

void MainBtn::updateLock() {
    if (isUndecided(row->sys)) {
        // _openDic is left alone here. Were the gate noted as closed, the stages' arrival would
        // play the burst for a feature that had been open all along.
        opening.stop();
        return lock->setVisible(false);
    }
    const bool isOpen = EntryMgr::getInstance().checkOpen(row->sys);
    // try_emplace adds the state only for a row not seen before, and the exchange then stores the
    // new state and gives back the old. Closed, then open: the burst is started. Open at first
    // sight: the lock is just hidden. Open both times: neither branch runs, so a burst under way
    // goes on.
    const auto [entry, isFirstSight] = MainpageMrg::getInstance()._openDic.try_emplace(row->id, isOpen);
    const bool wasOpen = std::exchange(entry->second, isOpen);
    if (!isOpen || isFirstSight) {
        opening.stop();
        lock->setVisible(!isOpen);
    } else if (!wasOpen) {
        opening.start(untilOpening, {this, &MainBtn::playOpening});
    }
}

void MainBtn::playOpening() {
    const auto effect = add<EffectMovie>();
    effect->FrameRate = openingFrameRate;
    effect->IsCenterPivot = true;
    effect->touchable = false;
    effect->setPosition(openingPlace.x, openingPlace.y);
    effect->ResetAndPlay(openingEffect, openingSeconds, true);
    effect->addEventListener(EffectMovie::EVENT_COMPLETE,
                             {effect.get(), [ended = effect.get()] { ended->removeFromParent(true); }});
    // The lock goes 700 ms after the gate was found open: 500 before the effect and 200 from here.
    // As the timer is the same one, opening.stop() in updateLock() calls off this step too.
    opening.start(untilLockFalls, {this, [this] { lock->setVisible(false); }});
}

void MainBtn::onTouch(TouchEvent& event) {
    const bool wasPressed = button->pressed();
    button->onTouch(event);
    // A release counts as a tap only if the button was pressed when it came.
    if (wasPressed && TouchEventCheck::isRelease(event))
        tapped.start(tapDelay, {this, &MainBtn::openFeature});
}

void MainBtn::openFeature() {
    if (EntryMgr::getInstance().checkOpenAndShowTip(row->sys))
        row->open();
}
