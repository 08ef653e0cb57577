// Hands what the system reports to the engine and the application: mouse, fingers, keys, text and lifecycle.
// The application owns it for as long as the window is open.
#pragma once

#include "engine/display/Touch.h"
#include "engine/loop/Clock.h"

class Application;
class Engine;
class Window;
union SDL_Event;

class SystemEvents {
public:
    SystemEvents(Application& application, Engine& engine, Window& window)
        : application(application), engine(engine), window(window) {}

    void handleAll();
    void updatePointer(); // the hand comes and goes with what lies under a resting mouse too
    static void waitForOne(Millis atMost);

private:
    void handle(const SDL_Event& event);
    void handleWindow(const SDL_Event& event);
    void handleMouse(TouchPhase phase, int x, int y);
    void handleFinger(TouchPhase phase, const SDL_Event& event);

    Application& application;
    Engine& engine;
    Window& window;
    std::optional<Point> pointer;
    std::vector<std::optional<std::int64_t>> fingers; // the system's id for each of ours
};
