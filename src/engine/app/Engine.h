// The two stages and what happens to them in a frame. The application (or a test) feeds it fingers and calls `frame`.
// The native stage counts device pixels, lies in front, and goes on while the engine is stopped.
#pragma once

#include "engine/display/Stage.h"
#include "engine/display/Touch.h"

#include <functional>

class Gpu;
class Juggler;
struct Picture;

class Engine : public Owner {
public:
    static constexpr int frameRate = 30;
    static constexpr int logicalWidth = 640, logicalHeight = 960;

    // The logical stage, as large as it gets in the middle of an upright screen.
    struct Fit {
        Rect viewport;
        double scale;
    };
    static Fit fit(double screenWidth, double screenHeight);

    static Engine& getInstance();

    Stage& stage() const;
    Stage& nativeStage() const; // its size is the screen's; its frame listeners get the native frame event
    Juggler& juggler() const;
    // For the native stage: whoever puts it there finds it lying over the viewport, counting logical units.
    const Ref<Sprite>& nativeOverlay() const;

    // Stopped, as it is at first, the logical stage gets no frame event, juggler, touches or drawing.
    void start();
    void stop();
    bool isStarted() const;

    // Where the logical stage shows, in device pixels: the whole screen until it is set.
    Rect viewport() const;
    void setViewport(const Rect& rect);
    Point toScreen(Point logical) const;
    Rect windowArea() const; // the window's pixels that show the screen; the same until the window is resized

    bool simulateMultitouch = false; // the mouse with Ctrl held is two fingers, mirrored at the middle of the screen

    bool windowHidden = false; // frames go on, but nothing is drawn

    // Takes the graphics device, or none. All textures rebuild themselves on a new one.
    void setGpu(std::unique_ptr<Gpu> gpu);
    bool hasContext() const;
    void setScreenSize(int width, int height);

    // Places are in device pixels. Touches wait for the next frame.
    void injectTouch(int id, TouchPhase phase, Point place);
    void loseTouches(); // every finger that is down ends
    bool wantsHandAt(Point place) const;

    // What a tap asks the server for. Until its answer could be seen, another in the same place counts for nothing.
    int currentTap() const;                        // while it is being handled, its number; else 0
    void awaitAnswer(std::function<bool()> isDue); // to what that tap has asked
    void noteAnswer(int tap);                      // one has come, just now
    void noteShown();                              // the player sees at once what that tap has done
    void runUntapped(const Handler<>& work);       // as if no tap had led to it

    // Touches, frame event, juggler, drawing, native frame event. A screen that has not changed is not drawn again.
    void frame();
    void redraw(); // the next frame draws in any case
    Picture screenshot();

    // Empties both stages and lets go of the graphics device.
    void shutDown();

private:
    Engine();
    ~Engine() override;

    void placeOverlay();
    bool prepareDrawing(); // false when the screen still shows the right picture
    void draw();

    struct Parts;
    std::unique_ptr<Parts> parts;
};
