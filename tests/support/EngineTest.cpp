/*
 * Turns the engine by a clock that the test moves, and feeds it touches in screen coordinates.
 * Presses go through one private `press`, which compares the place with the last few taps and
 * first lets frames pass if a player would have paused there. `release` adds the finished tap to
 * that memory. Drawing goes to a recording GPU owned by the engine, until a test asks for the real
 * one.
 */
#include "support/EngineTest.h"

#include "engine/app/Application.h"
#include "engine/app/TappedPlace.h"
#include "engine/files/files.h"
#include "support/RecordingGpu.h"

#include <algorithm>
#include <cmath>

EngineTest::EngineTest() {
    // The engine must have its GPU before it starts.
    record();
    engine.start();
}

EngineTest::~EngineTest() {
    Application::getInstance().close();
}

void EngineTest::record() {
    auto made = std::make_unique<RecordingGpu>();
    recording = made.get();
    engine.setGpu(std::move(made));
}

void EngineTest::tick() {
    loop.turn();
    // The number of the frame due by now: at 30 a second, 33 ms still gives 0 and 34 ms gives 1.
    // However far the clock has jumped, one call draws at most one frame.
    const std::int64_t due = clock->now() * Engine::frameRate / 1000;
    if (std::exchange(lastFrame, due) != due)
        engine.frame();
}

void EngineTest::frames(int count) {
    for (; count > 0; --count) {
        const std::int64_t next = clock->now() * Engine::frameRate / 1000 + 1;
        // Rounded up to the first millisecond of the next frame: from 0 the clock goes to 34, then
        // to 67. Rounded down, it would stop at 33 and no frame would be drawn.
        clock->advance((next * 1000 + Engine::frameRate - 1) / Engine::frameRate - clock->now());
        tick();
    }
}

void EngineTest::touch(int finger, TouchPhase phase, Point onScreen) {
    fingers.resize(std::max<std::size_t>(fingers.size(), finger + 1));
    fingers[finger] = onScreen;
    engine.injectTouch(finger, phase, onScreen);
    frames();
}

void EngineTest::press(Point place, int finger) {
    press(stage, place, finger);
}

void EngineTest::press(const DisplayObject& object, int finger) {
    ASSERT_TRUE(object.stage()) << '"' << object.name << "\" is not on a stage";
    press(*object.stage(), object.getBounds(object.stage()).center(), finger);
}

void EngineTest::press(Stage& touched, Point place, int finger) {
    // Places on the main stage are logical and need converting; on the other stage they are screen
    // places already.
    const Point onScreen = &touched == &stage ? engine.toScreen(place) : place;
    DisplayObject* object = touched.hitTest(place);
    const Ref<DisplayObject> control = object ? share(object->control()) : nullptr;
    const PressedControl known(object);
    const double scale = engine.viewport().width / Engine::logicalWidth;
    const auto isNear = [&](const Tap& tap) {
        // The wider reach of a thumb applies just to the latest tap, and only if the control now
        // lies over what was tapped.
        const bool isCovered = &tap == &taps.back() && tap.known.liesBelow(known);
        const double reach = isCovered ? TappedPlace::thumb : TappedPlace::fingertip;
        return std::hypot(onScreen.x - tap.place.x, onScreen.y - tap.place.y) < reach * scale ||
               (control && control == tap.control.lock());
    };
    // Something other than the tapped control is there now, so it must first be looked at. For the
    // same control a shorter wait is enough, for the effect of the first tap to show.
    if (std::ranges::any_of(taps, [&](const Tap& tap) { return isNear(tap) && control != tap.control.lock(); }))
        lookAt(touched, place);
    else if (std::ranges::any_of(taps, isNear))
        frames(std::ceil(Engine::frameRate * TappedPlace::reflex) + 2); // a change is noticed a frame later
    pressed = {control, onScreen, known};
    // The weak reference alone would not do, as a control taken off the stage can live on and be
    // shown again.
    if (control)
        control->addEventListener(DisplayEvent::removedFromStage, {this, &EngineTest::onControlGone});
    touch(finger, TouchPhase::began, onScreen);
}

// What comes back is something new.
void EngineTest::onControlGone(const Event& removal) {
    // With its control forgotten, a tap no longer matches what stands there, so the next press
    // nearby goes through `lookAt`.
    const auto forget = [&](Tap& tap) {
        if (tap.control.lock().get() == removal.currentTarget)
            tap.control.reset();
    };
    forget(pressed);
    std::ranges::for_each(taps, forget);
}

// A hasty tap on what has come up where the last one was would count for nothing.
void EngineTest::lookAt(Stage& touched, Point place) {
    const int glance = std::ceil(Engine::frameRate * TappedPlace::glance) + 1, longest = 2 * Engine::frameRate;
    const DisplayObject* seen = nullptr;
    // Waits until the control under the place has stayed the same for more than `glance` frames. A
    // change starts the count again, and two seconds end the wait even if the place never settles.
    for (int frame = 0, cameUp = 0; frame < longest && frame - cameUp <= glance; ++frame) {
        frames();
        DisplayObject* object = touched.hitTest(place);
        const DisplayObject* control = object ? object->control() : nullptr;
        if (std::exchange(seen, control) != control)
            cameUp = frame;
    }
}

void EngineTest::moveTo(Point place, int finger) {
    touch(finger, TouchPhase::moved, engine.toScreen(place));
}

void EngineTest::release(int finger) {
    // The finger lifts where it last was, so any move in between makes the places differ.
    const Point place = fingers.at(finger);
    touch(finger, TouchPhase::ended, place);
    if (place != pressed.place)
        return; // a drag
    taps.push_back(pressed);
    if (taps.size() > 4)
        taps.pop_front();
}

void EngineTest::tap(Point place) {
    press(place);
    release();
}

void EngineTest::tap(const DisplayObject& object) {
    press(object);
    release();
}

// Goes past `press` and `release`: it neither waits for earlier taps nor is remembered for later
// ones.
void EngineTest::hastyTap(Point place) {
    constexpr Millis rest = 70; // of a real finger on the glass
    engine.injectTouch(0, TouchPhase::began, engine.toScreen(place));
    pass(rest);
    engine.injectTouch(0, TouchPhase::ended, engine.toScreen(place));
    frames();
}

void EngineTest::drag(Point from, Point to, int steps) {
    press(from);
    // The last step lands exactly on `to`: from 0 to 100 in 5 steps gives 20, 40, 60, 80 and 100.
    for (int step = 1; step <= steps; ++step)
        moveTo({from.x + (to.x - from.x) * step / steps, from.y + (to.y - from.y) * step / steps});
    release();
}

void EngineTest::useRealGpu(int screenWidth, int screenHeight) {
    recording = nullptr;
    Application::getInstance().open("test", screenWidth, screenHeight);
}

Picture EngineTest::screenshot() {
    if (recording) {
        // The size is read before the switch, so that the picture keeps the size of the recorded
        // screen.
        const Stage& screen = engine.nativeStage();
        useRealGpu(static_cast<int>(screen.stageWidth()), static_cast<int>(screen.stageHeight()));
        // Textures read their files again, which takes a few turns each.
        constexpr int turnsForFiles = 1000;
        // Goes on while the loop has something due at once, without moving the clock, so
        // animations stand still meanwhile.
        for (int turn = 0; turn < turnsForFiles && loop.idleTime(1) == 0; ++turn)
            loop.turn();
    }
    return engine.screenshot();
}

void EngineTest::saveScreenshot(const std::string& pngFile) {
    files::write(pngFile, screenshot().encodePng());
}

void EngineTest::loseContext() {
    if (recording)
        record();
    else
        Application::getInstance().remakeContext();
}

RecordingGpu& EngineTest::gpu() const {
    if (!recording)
        throw std::logic_error("the test draws with real OpenGL");
    return *recording;
}
