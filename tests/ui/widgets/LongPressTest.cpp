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

    // The finger rises while the client is busy with one frame.
    LongPress::Kind pressDuringFrameOf(Millis length) {
        press(Point{100, 100});
        clock->advance(length);
        release();
        return kind;
    }

    LongPress longPress;
    LongPress::Kind kind = LongPress::none;
    int holdsTold = 0;
};

} // namespace

TEST_F(Pressing, IsAHoldFromTheThirdTickAndATapBefore) {
    press(Point{100, 100});
    pass(150);
    release();
    EXPECT_EQ(kind, LongPress::tap);
    press(Point{100, 100});
    pass(250);
    EXPECT_EQ(holdsTold, 1);
    release();
    EXPECT_EQ(kind, LongPress::hold);
}

TEST_F(Pressing, IsATapWhenOneSlowFrameHidesItsEnd) {
    for (const Millis length : {100, 250, 900})
        EXPECT_EQ(pressDuringFrameOf(length), LongPress::tap) << length;
    EXPECT_EQ(holdsTold, 0);
}
