// The system's window with its OpenGL context. The application owns it. The screen's size is settled when it opens;
// a window that is resized later shows the same screen, scaled.
#pragma once

#include "engine/render/GlGpu.h"
#include "engine/system/Device.h"

struct SDL_Cursor;
struct SDL_Window;

class Window final : public GlSurface {
public:
    // Upright, and scaled down to fit the monitor. Throws when the system refuses.
    Window(std::string_view title, ScreenSize wanted);
    ~Window();

    void makeContext(); // in place of the one before

    ScreenSize screen() const { return screen_; }
    Point size() const; // in the system's units, in which it reports the mouse
    Point toScreen(Point inWindow) const;
    Rect toWindow(const Rect& onScreen) const;

    void showHand(bool hand);
    void minimise();

    Point pixelSize() const override;
    Rect screenArea() const override;
    void swapBuffers() override;

private:
    Rect screenWithin(Point room) const;

    struct Video {
        Video();
        ~Video();
    } video;
    std::unique_ptr<SDL_Window, void (*)(SDL_Window*)> window;
    std::unique_ptr<void, void (*)(void*)> context;
    std::unique_ptr<SDL_Cursor, void (*)(SDL_Cursor*)> handCursor;
    ScreenSize screen_;
    bool handShown = false;
};
