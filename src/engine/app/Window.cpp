/*
 * Opens the SDL window with its OpenGL context and converts between three measures: window units,
 * drawable pixels and the screen. The screen is the picture's size, settled when the window opens;
 * later it is scaled and centred in whatever room there is. Input comes in through toScreen(), and
 * areas on the screen go out through toWindow(). Failures of SDL in opening the window, its
 * context or the display are thrown with SDL's own message.
 */
#include "engine/app/Window.h"

#include "engine/app/windowSystem.h"

#include <SDL.h>

#include <algorithm>
#include <stdexcept>
#include <utility>

using windowSystem::openGl;

namespace {

constexpr int mostOnDesktop = 2; // times the stage; the picture of a phone has its own size

[[noreturn]] void fail(const std::string& what) {
    throw std::runtime_error(what + ": " + SDL_GetError());
}

bool drawsUnseen() {
    return std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen";
}

// SDL falls back on drawing unseen by itself. Only who asks for that means it.
void requireScreen() {
    if (drawsUnseen() && !SDL_GetHint(SDL_HINT_VIDEODRIVER))
        throw std::runtime_error("there is no screen to open a window on");
}

// Without a monitor to measure, the wish is returned as it is. On a desktop 400 by 600 is first
// doubled to 800 by 1200, then fitted into the usable area less the title bar.
ScreenSize fittedToMonitor(ScreenSize wanted) {
    SDL_Rect monitor;
    if (drawsUnseen() || SDL_GetDisplayUsableBounds(0, &monitor) != 0)
        return wanted;
    const int enlarged = Device::getInstance().isPhone() ? 1 : mostOnDesktop;
    return ScreenSize{wanted.width * enlarged, wanted.height * enlarged}.fittedInto(
        {monitor.w, monitor.h - windowSystem::roomForTitleBar()});
}

SDL_Window* openWindow(const std::string& title, ScreenSize size) {
    // SDL chooses the pixel format while it creates the window, so these must be set before.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, openGl.profile);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, openGl.majorVersion);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, openGl.minorVersion);
    for (const SDL_GLattr channel : {SDL_GL_RED_SIZE, SDL_GL_GREEN_SIZE, SDL_GL_BLUE_SIZE})
        SDL_GL_SetAttribute(channel, 8);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);

    SDL_Window* window =
        SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.width, size.height,
                         SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (!window)
        fail("cannot open the window");
    return window;
}

} // namespace

Window::Video::Video() {
    // Hints come before the start of the video subsystem, as some are read only then.
    SDL_SetHint(SDL_HINT_OPENGL_ES_DRIVER, openGl.profile == SDL_GL_CONTEXT_PROFILE_ES ? "1" : "0");
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "Portrait");
    // Android's back button then arrives as a key instead of leaving the app.
    SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
    // Without these two, SDL would report a touch as a mouse too and a mouse as a touch, and each
    // would act twice.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
    // Long compositions then come whole, in an event whose text the receiver has to free.
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1"); // on Windows, the words that the input method offers
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
    SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
        fail("cannot reach the display");
}

Window::Video::~Video() {
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    // Zero asks for all subsystems, so SDL shuts down entirely only when nothing else uses it.
    if (SDL_WasInit(0) == 0)
        SDL_Quit();
}

Window::Window(std::string_view title, ScreenSize wanted)
    : window(nullptr, SDL_DestroyWindow), context(nullptr, SDL_GL_DeleteContext),
      handCursor(SDL_CreateSystemCursor(SDL_SYSTEM_CURSOR_HAND), SDL_FreeCursor) {
    requireScreen();
    wanted = fittedToMonitor(wanted);
    window.reset(openWindow(std::string(title), wanted));
    makeContext();
    windowSystem::keepDriversLoaded();
    // On desktops SDL starts out with text input switched on.
    SDL_StopTextInput();

    // A phone gives its whole screen, whatever was asked for; a tiling desktop may give one that lies on its side.
    SDL_GL_GetDrawableSize(window.get(), &screen_.width, &screen_.height);
    if (screen_.width > screen_.height)
        screen_ = wanted.fittedInto(screen_);
}

Window::~Window() = default;

void Window::makeContext() {
    // The old context goes before the new one is made, so the two never exist side by side. The
    // swap interval is a setting of the current context and has to be made again.
    context.reset();
    context.reset(SDL_GL_CreateContext(window.get()));
    if (!context)
        fail(std::string("the graphics driver offers no ") + openGl.name);
    SDL_GL_SetSwapInterval(1);
}

// In the units of the window system, in which the mouse is reported. On a dense display
// pixelSize() is larger.
Point Window::size() const {
    int width = 0, height = 0;
    SDL_GetWindowSize(window.get(), &width, &height);
    return {static_cast<double>(width), static_cast<double>(height)};
}

Point Window::pixelSize() const {
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(window.get(), &width, &height);
    return {static_cast<double>(width), static_cast<double>(height)};
}

// The smaller scale makes all of it fit, and the rest becomes even margins. A screen of 400 by 800
// in a room of 1000 by 1000 takes the scale 1.25, so it is 500 wide and starts at x = 250.
Rect Window::screenWithin(Point room) const {
    const double scale = std::min(room.x / screen_.width, room.y / screen_.height);
    const double width = screen_.width * scale, height = screen_.height * scale;
    return {(room.x - width) / 2, (room.y - height) / 2, width, height};
}

Rect Window::screenArea() const {
    return screenWithin(pixelSize());
}

// Undoes that scaling: with the same numbers x = 500 gives (500 - 250) * 400 / 500 = 200. Points
// in the margins come out negative or beyond the screen's size.
Point Window::toScreen(Point inWindow) const {
    const Rect area = screenWithin(size());
    return {(inWindow.x - area.x) * screen_.width / area.width, (inWindow.y - area.y) * screen_.height / area.height};
}

Rect Window::toWindow(const Rect& onScreen) const {
    const Rect area = screenWithin(size());
    const double scale = area.width / screen_.width;
    return {area.x + onScreen.x * scale, area.y + onScreen.y * scale, onScreen.width * scale, onScreen.height * scale};
}

void Window::showHand(bool hand) {
    // This is asked again and again, so the cursor is set only on a change. If the system has no
    // hand, it stays as it is.
    if (std::exchange(handShown, hand) != hand && handCursor)
        SDL_SetCursor(hand ? handCursor.get() : SDL_GetDefaultCursor());
}

void Window::minimise() {
    SDL_MinimizeWindow(window.get());
}

void Window::swapBuffers() {
    SDL_GL_SwapWindow(window.get());
}
