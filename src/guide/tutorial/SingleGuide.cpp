/*
 * Shows one row of the tutorial and finds out when it is over. Start puts up the pointer or the
 * dialogue, adds the listeners for the row's end and announces the beginning. A tap that counts or
 * the awaited window leads to End, which clears up first and then announces the end. If a tap
 * should bring a window and none comes, the step only reports that it is stuck, and its holder
 * takes it down.
 */
#include "guide/tutorial/SingleGuide.h"

#include "core/display/EffectMovie.h"
#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "engine/app/Engine.h"
#include "engine/base/numbers.h"
#include "guide/tutorial/GuideDialogView.h"
#include "guide/tutorial/MaskWithHole.h"
#include "guide/tutorial/windowKey.h"
#include "ui/modal/Loading.h"
#include "ui/scroll/ScrollPanelHelp.h"
#include "ui/widgets/Bitmap9ExEffect.h"
#include "ui/windows/PopManager.h"

using namespace NewerGuideDefine;

namespace {

constexpr const char* pictureFolder = "Assets/Ui/newerGuide/";
constexpr Millis timeToNotice = 200, timeForAWindow = 3000;
constexpr double frameWidth = 9, pulseSeconds = 0.5;

} // namespace

bool SingleGuide::InteractiveEnable = true;

// The beginning is announced before a row without an end finishes, so listeners hear the two in
// order. A row of another type shows nothing but still goes through both.
void SingleGuide::Start() {
    LayerMgr::getInstance();
    if (Data.type == GUIDE_TYPE_BTN)
        showPointer();
    else if (Data.type == GUIDE_TYPE_DIALOG)
        showDialogue();
    dispatchEventWith(EVENT_STARTED);
    if (Data.endsAtOnce())
        End();
}

void SingleGuide::End() {
    // Everything is cleared before the end is announced, because listeners launch the next step
    // inside that event. The other way round, Dispose would turn scrolling on again after the next
    // step had turned it off.
    Dispose();
    dispatchEventWith(EVENT_ENDED);
}

// A second call changes nothing on screen: the flag and the list are emptied as they are used, so
// it cannot release scrolling that a later step has stopped.
void SingleGuide::Dispose() {
    dropHandlers();
    patience.stop();
    if (std::exchange(stopsScrolling, false))
        ScrollPanelHelp::GlobalScrollEnabled() = true;
    for (const Ref<DisplayObject>& part : std::exchange(shown, {}))
        part->removeFromParent(true);
}

void SingleGuide::showPointer() {
    if (Data.hasPointer()) {
        showMask();
        const Ref<EffectMovie> pointer = LayerMgr::GuideLayer->add<EffectMovie>();
        const Point middle = Data.TargetRect.center();
        pointer->name = "guidePointer";
        // It lies over the middle of the target and would otherwise take the tap meant for it.
        pointer->touchable = false;
        pointer->setPosition(middle.x, middle.y);
        pointer->ResetAndPlay(pictureFolder + Data.CursorName + ".atf", 0, true);
        shown.push_back(pointer);
    }
    // Three kinds of tap matter. One anywhere or one on the target can end the step; in the last
    // case the row ends otherwise, say with a window, and the tap on the target only starts the
    // wait for it.
    if (endsOnTap(DIE_TRIGGER_VALUE_SCREEN)) {
        awaitTap(Engine::getInstance().stage());
    } else if (endsOnTap(DIE_TRIGGER_VALUE_TARGET)) {
        awaitTap(Engine::getInstance().stage(), &Data.TargetRect);
        stopsScrolling = true;
        ScrollPanelHelp::GlobalScrollEnabled() = false;
    } else if (Data.hasPointer()) {
        awaitTap(Engine::getInstance().stage(), &Data.TargetRect);
    }
    awaitWindow();
}

void SingleGuide::showDialogue() {
    const auto dialogue = make<GuideDialogView>(Data.Reserved1);
    dialogue->Show();
    shown.push_back(dialogue);
    showMask();
    if (Data.hasTarget()) {
        const auto frame = make<Bitmap9ExEffect>(std::string(pictureFolder) + "highlight.png", pulseSeconds,
                                                 Rect{frameWidth, frameWidth, frameWidth, frameWidth});
        const Rect around = Data.TargetRect.inflated(frameWidth);
        frame->name = "guideFrame";
        frame->touchable = false;
        frame->setPosition(around.x, around.y);
        frame->setSize(around.width, around.height);
        shown.push_back(frame);
    }
    // For a dialogue the target value means a tap on the dialogue itself, not on the row's
    // rectangle as in showPointer.
    if (endsOnTap(DIE_TRIGGER_VALUE_TARGET)) {
        awaitTap(*dialogue);
    } else if (endsOnTap(DIE_TRIGGER_VALUE_SCREEN)) {
        dialogue->ShowBg();
        // For 200 ms no tap counts, so one made just as the line appears does not dismiss it
        // unread. The timer needs no handler, since onTouch only asks whether it runs.
        grace.start(timeToNotice, {});
        awaitTap(Engine::getInstance().stage());
    }
    awaitWindow();
}

void SingleGuide::showMask() {
    shown.push_back(make<MaskWithHole>(Data.TargetRect, Engine::logicalWidth, Engine::logicalHeight, Data.MaskAlpha));
    // At index 0 the mask lies beneath the rest of the guide layer, even beneath a dialogue that
    // was shown before it.
    LayerMgr::GuideLayer->addChildAt(shown.back(), 0);
}

bool SingleGuide::endsOnTap(std::string_view where) const {
    return Data.dieTrigger == DIE_TRIGGER_TYPE_CLICK && Data.dieTriggerV == where;
}

// For a row that ends with a window, dieTriggerV holds its key as text: "12" waits for the window
// with key 12. A row that ends by a tap gets no listener here.
void SingleGuide::awaitWindow() {
    const EventHandler onWindow{this, [this](Event& event) {
                                    if (windowKeyOf(event) == toInt32(parseNumber(Data.dieTriggerV)))
                                        End();
                                }};
    if (Data.dieTrigger == DIE_TRIGGER_TYPE_PANEL_OPEN)
        GameDispatcher::addNotify(PopManager::POPUP_CONTAINER, onWindow);
    else if (Data.dieTrigger == DIE_TRIGGER_TYPE_PANEL_CLOSE)
        GameDispatcher::addNotify(PopManager::POPBACK_CONTAINER, onWindow);
}

// The listener keeps the pointer, so the rectangle must outlive it. Callers pass the one in the
// table's row, or null for no limit.
void SingleGuide::awaitTap(DisplayObject& on, const Rect* within) {
    on.addTouchListener({this, [this, within](TouchEvent& event) { onTouch(event, within); }});
}

// What the busy indicator takes doesn't reach the target.
void SingleGuide::onTouch(const TouchEvent& event, const Rect* within) {
    if (!InteractiveEnable)
        return fingers.clear();
    for (const Touch* touch : event.getTouches(event.currentTarget)) {
        if (touch->phase == TouchPhase::began && !(within && Loading::isPlaying()))
            fingers.insert(touch->id);
        const bool isTap = touch->phase == TouchPhase::ended && fingers.erase(touch->id) > 0 && !touch->lost;
        // It returns at once, as onTap may have ended the step and cleared its handlers.
        if (isTap && !grace.running() && (!within || within->contains(touch->position)))
            return onTap();
    }
}

// Further taps do not prolong the wait: with taps at 0 and 2 seconds the step reports itself stuck
// at 3. If the window comes earlier, End stops the timer through Dispose.
void SingleGuide::onTap() {
    if (Data.dieTrigger == DIE_TRIGGER_TYPE_CLICK)
        End();
    else if (!patience.running())
        patience.start(timeForAWindow, {this, [this] { dispatchEventWith(EVENT_STUCK); }});
}
