#include "support/EngineTest.h"

#include "engine/app/Application.h"
#include "engine/app/LastTap.h"
#include "engine/files/files.h"
#include "support/RecordingGpu.h"

#include <cmath>

EngineTest::EngineTest() {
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
    const std::int64_t due = clock->now() * Engine::frameRate / 1000;
    if (std::exchange(lastFrame, due) != due)
        engine.frame();
}

void EngineTest::frames(int count) {
    for (; count > 0; --count) {
        const std::int64_t next = clock->now() * Engine::frameRate / 1000 + 1;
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
    touch(finger, TouchPhase::began, engine.toScreen(place));
}

void EngineTest::press(const DisplayObject& object, int finger) {
    ASSERT_TRUE(object.stage()) << '"' << object.name << "\" is not on a stage";
    touch(finger, TouchPhase::began, middleOf(object));
}

Point EngineTest::middleOf(const DisplayObject& object) const {
    const Point middle = object.getBounds(object.stage()).center();
    return object.stage() == &stage ? engine.toScreen(middle) : middle;
}

void EngineTest::moveTo(Point place, int finger) {
    touch(finger, TouchPhase::moved, engine.toScreen(place));
}

void EngineTest::release(int finger) {
    touch(finger, TouchPhase::ended, fingers.at(finger));
    lastTapped = {};
    lastTapEnded = clock->now();
}

void EngineTest::tap(Point place) {
    press(place);
    release();
}

void EngineTest::tap(const DisplayObject& object) {
    lookAt(object);
    press(object);
    release();
    lastTapped = share(&object);
}

// A hasty tap on something else than the last one would count for nothing.
void EngineTest::lookAt(const DisplayObject& object) {
    const Ref<const DisplayObject> last = lastTapped.lock();
    if (fingers.empty() || last.get() == &object)
        return;
    const Point place = middleOf(object);
    const double fingertip = LastTap::fingertip * engine.viewport().width / Engine::logicalWidth;
    if (std::hypot(place.x - fingers[0].x, place.y - fingers[0].y) < fingertip)
        while (static_cast<double>(clock->now() - lastTapEnded) < 1000 * LastTap::quickSeconds)
            frames();
}

void EngineTest::drag(Point from, Point to, int steps) {
    press(from);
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
        const Stage& screen = engine.nativeStage();
        useRealGpu(static_cast<int>(screen.stageWidth()), static_cast<int>(screen.stageHeight()));
        // Textures read their files again, which takes a few turns each.
        constexpr int turnsForFiles = 1000;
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
