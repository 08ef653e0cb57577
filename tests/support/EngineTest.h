// The base of tests that show something: a started engine on a 640 x 960 screen, with frames turned by hand.
// It draws into a `RecordingGpu`, or with real OpenGL once the test has called `useRealGpu`.
#pragma once

#include "engine/app/Engine.h"
#include "engine/app/PressedControl.h"
#include "engine/display/TouchEvent.h"
#include "engine/texture/Picture.h"
#include "support/LoopTest.h"

#include <deque>

class RecordingGpu;

class EngineTest : public LoopTest {
protected:
    EngineTest();
    ~EngineTest() override;

    // `pass` gives 30 frames a second too; `frames` skips the milliseconds between them.
    void frames(int count = 1);

    // Places are on the logical stage. Each call is followed by one frame; a tap is a press and a release. A press where
    // a tap was waits as a player does, who looks at what has come up, or at what his tap has done.
    void press(Point place, int finger = 0);
    void moveTo(Point place, int finger = 0);
    void release(int finger = 0);
    void tap(Point place);
    void hastyTap(Point place); // without that pause
    void drag(Point from, Point to, int steps = 5);
    // In the middle of the object, on either stage. Whatever lies over it takes the touch.
    void press(const DisplayObject& object, int finger = 0);
    void tap(const DisplayObject& object);

    void useRealGpu(int screenWidth = Engine::logicalWidth, int screenHeight = Engine::logicalHeight);
    Picture screenshot();                            // switches to real OpenGL
    void saveScreenshot(const std::string& pngFile); // for a person to look at
    void loseContext();                              // and make a new one of the same kind
    RecordingGpu& gpu() const;                       // an error after `useRealGpu`

    void tick() override;

    Engine& engine = Engine::getInstance();
    Stage& stage = engine.stage();

private:
    void touch(int finger, TouchPhase phase, Point onScreen);
    void press(Stage& touched, Point place, int finger);
    void onControlGone(const Event& removal);
    void lookAt(Stage& touched, Point place);
    void record();

    RecordingGpu* recording = nullptr;
    std::int64_t lastFrame = 0;
    std::vector<Point> fingers;

    struct Tap {
        WeakRef<DisplayObject> control;
        Point place;
        PressedControl known; // as the client knows it
    };
    Tap pressed;
    std::deque<Tap> taps; // the last few: an answer to them may still be awaited
};
