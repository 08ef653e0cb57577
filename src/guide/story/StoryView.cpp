/*
 * Plays the story as a small state machine that advance drives once a frame. A bubble slides in,
 * shakes if its line says so, and rests until a tap; the tap lifts the bubbles, and after a pause
 * the next one comes. nextLine is one ahead of the newest bubble, and when it is null the tap
 * closes the window. Every change of motion goes through begin, which also restarts the frame
 * count.
 */
#include "guide/story/StoryView.h"

#include "battle/run/MinorDispatcher.h"
#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/chance.h"
#include "guide/sharedTexts.h"
#include "guide/story/StoryMgr.h"

#include <algorithm>
#include <cmath>

namespace {

// Smaller y is higher up. A rise from 470 to 350 at 20 a frame takes 6 frames.
constexpr double newestY = 470, risenY = 350, goneY = 200, risePerFrame = 20;
constexpr Millis pauseAfterRising = 100;
constexpr int shakeFrames = 8;
constexpr double shakeReach = 10;

// Fast at first, then steady: 146, 104, 34, and 20 from the fourth frame on. The 288 from startX
// to restX are thus covered in 4 frames.
double slideStep(int frame) {
    return 160 - std::min(140, 14 * frame * frame);
}

double jolt() {
    return shakeReach * (2 * chance::fraction() - 1);
}

} // namespace

void StoryView::init() {
    PopWindow::init();
    setUp({.key = PopKey::STORY_ENTRY, .layout = LAYOUT, .layer = PopLayer::tips, .veil = Veil::dusk});
}

void StoryView::onInitView() {
    setText("_N_lable_jx", LanguageConfig::Get(tapHintText));
    addTouchListener({this, [this](TouchEvent& event) {
                          const Touch* lifted = event.touch(TouchPhase::ended);
                          // Taps count only at rest. One during a rise or pause would start
                          // another rise before the due bubble is there.
                          if (lifted && !lifted->lost && motion == Motion::resting)
                              showLine();
                      }});
}

void StoryView::listen(Listening& on) {
    on.frame({this, &StoryView::advance});
}

// Clears first, as the window may be opened again in mid-story. If the first line doesn't exist,
// showLine closes the window at once.
void StoryView::fill() {
    clear();
    const StoryMgr& stories = StoryMgr::getInstance();
    nextLine = stories.getChat(stories.StoryID);
    showLine();
}

// The run waits for this event to go on.
void StoryView::onClose() {
    clear();
    MinorDispatcher::simpleDispatch(StepEvent::STEP_COMPLETE);
}

void StoryView::clear() {
    // A pause left running would call addBubble later, which relies on nextLine not being null.
    pause.stop();
    begin(Motion::resting);
    for (const Ref<StoryItem>& bubble : std::exchange(bubbles, {}))
        bubble->removeFromParent(true);
}

void StoryView::showLine() {
    if (!nextLine)
        close();
    else if (bubbles.empty())
        addBubble();
    else
        begin(Motion::rising);
}

void StoryView::addBubble() {
    const Ref<StoryItem> bubble = bubbles.emplace_back(add<StoryItem>(*nextLine));
    bubble->touchable = false;
    bubble->setPosition(bubble->side.startX, newestY);
    // Both an id of 0 and an id without a line leave null here, which ends the story at the next
    // tap.
    nextLine = nextLine->next_id == 0 ? nullptr : StoryMgr::getInstance().getChat(nextLine->next_id);
    begin(Motion::sliding);
}

void StoryView::begin(Motion next) {
    motion = next;
    frame = 0;
}

void StoryView::advance() {
    switch (motion) {
    case Motion::rising: return rise();
    case Motion::sliding: return slide();
    case Motion::shaking: return shake();
    case Motion::resting:
    case Motion::pausing: return;
    }
}

void StoryView::rise() {
    for (const Ref<StoryItem>& bubble : bubbles) {
        bubble->setY(bubble->y() - risePerFrame);
        // Fades with height: 1 at 470, about 0.56 at 350, and 0 at 200, where the bubble is taken
        // away.
        bubble->setAlpha((bubble->y() - goneY) / (newestY - goneY));
    }
    // One removal a frame is enough, since the bubbles stand 120 apart. The newest stops at 350
    // and is never the one removed, so back() below stays valid.
    if (bubbles.front()->y() <= goneY) {
        bubbles.front()->removeFromParent(true);
        bubbles.erase(bubbles.begin());
    }
    if (bubbles.back()->y() <= risenY) {
        begin(Motion::pausing);
        pause.start(pauseAfterRising, {this, &StoryView::addBubble});
    }
}

void StoryView::slide() {
    StoryItem& bubble = *bubbles.back();
    const double step = slideStep(++frame), remaining = bubble.side.restX - bubble.x();
    // The clamp serves both directions, as remaining is negative for the right side, and it keeps
    // the last step from passing restX.
    bubble.setX(bubble.x() + std::clamp(remaining, -step, step));
    if (std::abs(remaining) <= step)
        begin(bubble.line.effect > 0 ? Motion::shaking : Motion::resting);
}

void StoryView::shake() {
    StoryItem& bubble = *bubbles.back();
    if (++frame <= shakeFrames) {
        bubble.setX(bubble.side.restX + jolt());
        bubble.setY(newestY + jolt());
    } else {
        // The ninth frame undoes the last jolt, so that the next rise starts from exactly 470.
        bubble.setPosition(bubble.side.restX, newestY);
        begin(Motion::resting);
    }
}
