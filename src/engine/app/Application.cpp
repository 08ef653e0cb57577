/*
 * Owns the window and the system's event source, and drives the program from `open` through `run`
 * to `close`. One pass of `run` handles system events, turns the event loop, gives the engine a
 * frame if one is due, and then sleeps, at the longest until the next frame. `exit` merely sets a
 * flag that the loops look at, so closing waits until the current pass has ended. The graphics
 * device and the event source are built on the window, hence they are made after it and dropped
 * before it.
 */
#include "engine/app/Application.h"

#include "engine/app/Engine.h"
#include "engine/app/SystemEvents.h"
#include "engine/app/Window.h"
#include "engine/base/numbers.h"
#include "engine/base/singleton.h"
#include "engine/files/files.h"
#include "engine/http/HttpRequest.h"
#include "engine/loop/EventLoop.h"
#include "engine/sound/Audio.h"
#include "engine/tcp/systemSockets.h"
#include "engine/texture/Picture.h"

#include <SDL.h>

#include <algorithm>

namespace {

constexpr Millis answerLook = 4; // what comes in is heard only when the loop turns
constexpr Millis catchUpTime = 16, soon = 2;

// Frames fall on a fixed grid. One that was missed is left out, not made up for.
Millis frameAfter(Millis time) {
    const Millis next = time * Engine::frameRate / 1000 + 1;
    // Rounded up, so that the returned time already lies in the next step: from 0 it gives 34, and
    // from 34 it gives 67. Rounded down it would give 33, and 33 * 30 / 1000 is still 0, so the
    // same frame would come twice.
    return (next * 1000 + Engine::frameRate - 1) / Engine::frameRate;
}

} // namespace

Application::Application() : waitForEvent(&SystemEvents::waitForOne) {}
Application::~Application() = default;

Application& Application::getInstance() {
    static auto& instance = forever(new Application);
    return instance;
}

void Application::open(std::string_view title) {
    const ScreenSize wanted = Device::getInstance().screen;
    open(title, wanted.width, wanted.height);
}

void Application::open(std::string_view title, int width, int height) {
    closeWindow();
    Engine& engine = Engine::getInstance();
    window = std::make_unique<Window>(title, ScreenSize{width, height});
    events = std::make_unique<SystemEvents>(*this, engine, *window);
    // The window may be smaller than what was wanted, so the device and the engine get the size
    // that it really has.
    Device::getInstance().screen = window->screen();
    engine.setScreenSize(window->screen().width, window->screen().height);
    engine.setGpu(std::make_unique<GlGpu>(*window));
    // A value set while there was no window was only remembered; here it reaches the system.
    setKeepAwake(keepAwake_);
}

int Application::run() {
    if (!window)
        throw std::logic_error("the application cannot run without its window");
    EventLoop& loop = EventLoop::getInstance();
    loop.post({this, [this] { invoked.send(); }});
    for (Millis nextFrame = loop.now(); !exitWanted;) {
        turn();
        if (loop.now() >= nextFrame) {
            nextFrame = frameAfter(loop.now());
            Engine::getInstance().frame();
            loop.runEvent([this] { events->updatePointer(); });
            catchUp();
        }
        const Millis untilFrame = nextFrame - loop.now();
        const bool looksOften = HttpRequest::anyRunning() || systemSockets::answerIsDue();
        waitForEvent(loop.idleTime(looksOften ? std::min(untilFrame, answerLook) : untilFrame));
    }
    loop.runEvent([this] { exiting.send(); });
    close();
    return exitCode;
}

void Application::turn() {
    handleSystemEvents();
    EventLoop::getInstance().turn();
}

// A picture takes several turns, and late frames would leave it one each.
void Application::catchUp() {
    const EventLoop& loop = EventLoop::getInstance();
    const Millis end = loop.now() + catchUpTime;
    // The limit of 3 ms is one more than `soon`, so that a loop with nothing to do can be told
    // from one with work due within 2 ms.
    while (!exitWanted && loop.now() < end && loop.idleTime(soon + 1) <= soon) {
        waitForEvent(loop.idleTime(soon));
        turn();
    }
}

void Application::exit(int code) {
    // The first code stays: after `exit(3)`, `exit(0)` changes nothing.
    if (!std::exchange(exitWanted, true))
        exitCode = code;
}

void Application::close() {
    EventLoop::getInstance().runEvent([] { Engine::getInstance().shutDown(); });
    Audio::getInstance().close();
    closeWindow();
}

void Application::closeWindow() {
    Engine::getInstance().setGpu(nullptr);
    events.reset();
    window.reset();
}

void Application::handleSystemEvents() {
    if (events)
        events->handleAll();
}

void Application::setActive(bool value) {
    // The new state is stored before the signal goes out, so listeners that ask `active` get the
    // new answer. Setting the same value again sends nothing.
    if (std::exchange(active_, value) == value)
        return;
    Engine& engine = Engine::getInstance();
    engine.windowHidden = !value;
    engine.loseTouches();
    engine.redraw();
    (value ? activated : deactivated).send();
}

void Application::pressKey(Key key) {
    KeyEvent event{key};
    keyDown.sendUntil(event.consumed, event);
    // The system's own reaction comes last, and only if no listener has consumed the key.
    if (key == Key::back && !event.consumed && window && Device::getInstance().isPhone())
        window->minimise();
}

void Application::startTextInput(const Rect& field) {
    if (!window)
        return;
    // SDL takes this rectangle in window coordinates, which on a dense screen are not device
    // pixels.
    const Rect place = window->toWindow(field);
    const SDL_Rect whole{toInt32(place.x), toInt32(place.y), toInt32(place.width), toInt32(place.height)};
    SDL_SetTextInputRect(&whole);
    SDL_StartTextInput();
}

void Application::stopTextInput() {
    if (window)
        SDL_StopTextInput();
}

std::string Application::clipboardText() const {
    // SDL hands over a copy that has to be released with `SDL_free`, not `delete`. Without a
    // window the pointer is null and the result is empty.
    const std::unique_ptr<char, decltype(&SDL_free)> text(window ? SDL_GetClipboardText() : nullptr, SDL_free);
    return text ? text.get() : "";
}

void Application::setKeepAwake(bool value) {
    keepAwake_ = value;
    if (window)
        value ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

bool Application::saveScreenshot(const std::filesystem::path& pngFile) {
    try {
        // Only a file error turns into false. Without a graphics device `screenshot` throws
        // `std::logic_error`, which passes through to the caller.
        files::write(pngFile.string(), Engine::getInstance().screenshot().encodePng());
        return true;
    } catch (const FileError&) {
        return false;
    }
}

void Application::remakeContext() {
    if (!window)
        return;
    // The device goes before its context is replaced, and a new one is made only once the new
    // context is there.
    Engine::getInstance().setGpu(nullptr);
    window->makeContext();
    Engine::getInstance().setGpu(std::make_unique<GlGpu>(*window));
}
