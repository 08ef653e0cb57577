/*
 * Checks how a press is told apart as a tap or a hold. The fixture starts the measurement when a
 * touch begins, counts the calls that announce a hold, and keeps the verdict given when the touch
 * ends. Time comes from a clock the tests move, so slow frames can be played exactly.
 */
#include "ui/widgets/LongPress.h"

#include "support/EngineTest.h"

namespace {

class Pressing : public EngineTest {
protected:
    Pressing() {
        stage.addTouchListener({this, [this](TouchEvent& event) {
                                    if (event.touch(TouchPhase::began))
                                        longPress.begin({this, [this] { ++holdsTold; }});
                                    else if (const Touch* touch = event.touch(TouchPhase::ended))
                                        kind = longPress.end(*touch);
                                }});
    }

    // The finger rises during the last of some frames that take equally long.
    LongPress::Kind pressDuringFrames(int count, Millis length) {
        press(Point{100, 100});
        for (; count > 1; --count) {
            clock->advance(length);
            tick();
        }
        // The clock moves before the touch is injected, so the release is seen only after the
        // whole frame has passed.
        clock->advance(length);
        engine.injectTouch(0, TouchPhase::ended, {100, 100});
        tick();
        return kind;
    }

    LongPress longPress;
    LongPress::Kind kind = LongPress::none;
    int holdsTold = 0;
};

} // namespace

TEST_F(Pressing, IsAHoldAfterAFifthOfASecondAndATapBefore) {
    press(Point{100, 100});
    pass(150);
    release();
    EXPECT_EQ(kind, LongPress::tap);
    press(Point{100, 100});
    pass(250);
    // The hold is announced while the finger is still down, not on release.
    EXPECT_EQ(holdsTold, 1);
    release();
    EXPECT_EQ(kind, LongPress::hold);
}

TEST_F(Pressing, IsATapWhenLateFramesHideItsEnd) {
    struct {
        int frames;
        // Only the time before the last frame is certain, as the finger may have risen early in
        // that frame. Two frames of 190 last 380, but just 190 is sure, which is under 200 and so
        // a tap.
        Millis length;
    } cases[] = {{1, 100}, {1, 250}, {1, 900}, {2, 120}, {2, 190}};
    for (const auto& c : cases)
        EXPECT_EQ(pressDuringFrames(c.frames, c.length), LongPress::tap) << c.frames << " of " << c.length;
    EXPECT_EQ(holdsTold, 0);
}
