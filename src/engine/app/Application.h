// The running program: its window, its main loop, and what the system tells it. One for the process.
// Everything but `run` also works without a window, so tests send its signals themselves.
#pragma once

#include "engine/app/KeyEvent.h"
#include "engine/base/Signal.h"
#include "engine/base/geometry.h"
#include "engine/loop/Clock.h"

#include <filesystem>
#include <functional>
#include <string>

class SystemEvents;
class Window;

class Application : public Owner {
public:
    static Application& getInstance();

    // Opens the window and gives the engine its screen and its graphics device. Throws when the system refuses.
    void open(std::string_view title);                        // 2:3 as a desktop, CORVALLIN_SCREEN as a phone
    void open(std::string_view title, int width, int height); // both are scaled down to fit the monitor
    // Turns the event loop and gives 30 frames a second until `exit`; then sends `exiting`, closes, and gives the code.
    // Between frames it sleeps until a timer is due or the system has an event, and wakes often if an answer may come.
    int run();
    void exit(int code = 0);
    bool exitRequested() const { return exitWanted; }
    void close();

    // Minimised and restored, or a phone's background and foreground. Losing the focus alone is neither.
    Signal<> deactivated, activated;
    Signal<> suspended; // a phone stops running the program; after `deactivated`
    Signal<> invoked;   // in the first turn, and when the system hands the program a file or an address
    Signal<> exiting;
    bool active() const { return active_; }
    void setActive(bool value);

    Signal<KeyEvent&> keyDown;
    void pressKey(Key key);

    // Both come only between `startTextInput` and `stopTextInput`.
    Signal<const std::string&> textTyped;
    Signal<const std::string&> textComposed; // what an input method has so far; it replaces the last, empty ends it
    void startTextInput(const Rect& field);  // in device pixels: the input method keeps clear of it
    void stopTextInput();
    std::string clipboardText() const;

    bool keepAwake() const { return keepAwake_; }
    void setKeepAwake(bool value);

    bool saveScreenshot(const std::filesystem::path& pngFile);
    void remakeContext();      // drops the graphics context and makes a new one, as after a loss
    void handleSystemEvents(); // `run` does this between frames

    // How `run` lets time pass until the system has an event. A test whose clock is turned by hand turns it here.
    std::function<void(Millis atMost)> waitForEvent;

private:
    Application();
    ~Application() override;

    void turn();
    void catchUp();
    void closeWindow();

    std::unique_ptr<Window> window;
    std::unique_ptr<SystemEvents> events;
    bool active_ = true, keepAwake_ = false, exitWanted = false;
    int exitCode = 0;
};
