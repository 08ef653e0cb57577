/*
 * Drains SDL's queue and turns each event into a call on the application, the engine or the
 * window. Mouse and fingers both end up as touches in screen pixels, told apart by number. The
 * last mouse position is kept between events, so that the hand cursor can be judged again when the
 * picture changes under a resting mouse.
 */
#include "engine/app/SystemEvents.h"

#include "engine/app/Application.h"
#include "engine/app/Engine.h"
#include "engine/app/Window.h"
#include "engine/loop/EventLoop.h"

#include <SDL.h>

#include <algorithm>

namespace {

// Fingers count up from 2, so that they never share a number with the mouse or its mirror image.
constexpr int mouseId = 0, mirroredMouseId = 1, firstFingerId = 2;
constexpr int commandKeys = KMOD_CTRL | KMOD_GUI;

using SystemText = std::unique_ptr<char, decltype(&SDL_free)>;

Key keyOf(const SDL_Keysym& key) {
    switch (key.sym) {
    case SDLK_AC_BACK:
    case SDLK_ESCAPE: return Key::back;
    case SDLK_RETURN:
    case SDLK_KP_ENTER: return Key::enter;
    case SDLK_TAB: return Key::tab;
    case SDLK_BACKSPACE: return Key::backspace;
    case SDLK_DELETE: return Key::del;
    case SDLK_LEFT: return Key::left;
    case SDLK_RIGHT: return Key::right;
    case SDLK_UP: return Key::up;
    case SDLK_DOWN: return Key::down;
    case SDLK_HOME: return Key::home;
    case SDLK_END: return Key::end;
    case SDLK_PASTE: return Key::paste;
    case SDLK_INSERT: return key.mod & KMOD_SHIFT ? Key::paste : Key::other;
    case SDLK_v: return key.mod & commandKeys ? Key::paste : Key::other;
    default: return Key::other;
    }
}

} // namespace

// With null SDL leaves the event in its queue, where handleAll() finds it.
void SystemEvents::waitForOne(Millis atMost) {
    SDL_WaitEventTimeout(nullptr, static_cast<int>(atMost));
}

void SystemEvents::handleAll() {
    for (SDL_Event event; SDL_PollEvent(&event);)
        EventLoop::getInstance().runEvent([&] { handle(event); });
}

// Without a known pointer, as after the mouse has left the window, the hand is taken away.
void SystemEvents::updatePointer() {
    window.showHand(pointer && engine.wantsHandAt(*pointer));
}

void SystemEvents::handle(const SDL_Event& event) {
    switch (event.type) {
    case SDL_QUIT:
    case SDL_APP_TERMINATING: return application.exit();
    case SDL_APP_WILLENTERBACKGROUND: return application.setActive(false);
    case SDL_APP_DIDENTERBACKGROUND: return application.suspended.send();
    case SDL_APP_DIDENTERFOREGROUND: return application.setActive(true);
    case SDL_RENDER_DEVICE_RESET: return application.remakeContext();
    case SDL_WINDOWEVENT: return handleWindow(event);
    // SDL leaves the dropped string to the receiver, so it is freed here though nobody reads it.
    case SDL_DROPFILE: SDL_free(event.drop.file); return application.invoked.send();
    case SDL_DROPTEXT: return SDL_free(event.drop.file);

    case SDL_MOUSEMOTION: return handleMouse(TouchPhase::moved, event.motion.x, event.motion.y);
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT)
            handleMouse(event.type == SDL_MOUSEBUTTONDOWN ? TouchPhase::began : TouchPhase::ended, event.button.x,
                        event.button.y);
        return;
    case SDL_FINGERDOWN: return handleFinger(TouchPhase::began, event);
    case SDL_FINGERMOTION: return handleFinger(TouchPhase::moved, event);
    case SDL_FINGERUP: return handleFinger(TouchPhase::ended, event);

    case SDL_KEYDOWN:
        // A back key that is held down acts once, while the others repeat.
        if (const Key key = keyOf(event.key.keysym); key != Key::back || !event.key.repeat)
            application.pressKey(key);
        return;
    case SDL_TEXTINPUT: return application.textTyped.send(event.text.text);
    case SDL_TEXTEDITING: return application.textComposed.send(event.edit.text);
    // SDL allocates this text for the receiver. The temporary owner lives to the end of the
    // statement, so the text outlasts the send.
    case SDL_TEXTEDITING_EXT: return application.textComposed.send(SystemText(event.editExt.text, SDL_free).get());
    }
}

void SystemEvents::handleWindow(const SDL_Event& event) {
    switch (event.window.event) {
    case SDL_WINDOWEVENT_MINIMIZED: return application.setActive(false);
    case SDL_WINDOWEVENT_RESTORED:
    case SDL_WINDOWEVENT_MAXIMIZED: return application.setActive(true);
    case SDL_WINDOWEVENT_EXPOSED:
    case SDL_WINDOWEVENT_SIZE_CHANGED: return engine.redraw();
    case SDL_WINDOWEVENT_LEAVE: return pointer.reset();
    }
}

// The mirror image lies opposite through the centre: on a screen 640 wide, x = 100 gives 540. Only
// its beginning asks for the key. Moves and ends go out regardless, or letting go of the key
// during a drag would leave the second finger down.
void SystemEvents::handleMouse(TouchPhase phase, int x, int y) {
    pointer = window.toScreen({static_cast<double>(x), static_cast<double>(y)});
    engine.injectTouch(mouseId, phase, *pointer);
    // The engine ignores moves and ends of a finger that is not down.
    if (phase != TouchPhase::began || (engine.simulateMultitouch && SDL_GetModState() & commandKeys))
        engine.injectTouch(mirroredMouseId, phase,
                           {window.screen().width - pointer->x, window.screen().height - pointer->y});
}

void SystemEvents::handleFinger(TouchPhase phase, const SDL_Event& event) {
    // A touch pad reports fingers too, but it moves the mouse.
    if (const auto kind = SDL_GetTouchDeviceType(event.tfinger.touchId); kind > SDL_TOUCH_DEVICE_DIRECT)
        return;
    // The index of a slot makes the finger's number. With 7 and 9 down in slots 0 and 1 the engine
    // hears of 2 and 3; once 7 has risen its slot is free, and the next new finger is 2 again.
    auto finger = std::ranges::find(fingers, event.tfinger.fingerId);
    if (finger == fingers.end())
        finger = std::find(fingers.begin(), fingers.end(), std::nullopt);
    // Growing may move the vector, so the iterator is taken from emplace.
    if (finger == fingers.end())
        finger = fingers.emplace(finger);
    *finger = phase == TouchPhase::ended ? std::nullopt : std::optional<std::int64_t>(event.tfinger.fingerId);

    // SDL gives finger positions as fractions of the window: 0.5 of a width of 400 is 200.
    const Point size = window.size();
    engine.injectTouch(firstFingerId + static_cast<int>(finger - fingers.begin()), phase,
                       window.toScreen({event.tfinger.x * size.x, event.tfinger.y * size.y}));
}
