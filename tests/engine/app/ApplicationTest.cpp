/*
 * Checks how the window, its input and the frame loop work together, mostly on a clock that moves
 * only when told to. Handlers write short words into one shared list, so a test can compare the
 * order of timers, touches, frames and tweens as a whole. System events go through SDL's own queue
 * and come out as touches, keys or changes of state. Further tests cover fitting the stage to a
 * screen, closing down without leftovers and decoding pictures.
 */
#include "engine/app/Application.h"
#include "engine/display/Image.h"
#include "engine/files/files.h"
#include "engine/motion/Tween.h"
#include "engine/system/Device.h"
#include "support/EngineTest.h"
#include "support/RecordingGpu.h"
#include "support/scratch.h"

#include <SDL.h>
#include <SDL_image.h>
#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class Frames : public EngineTest {
protected:
    // The word is kept as a pointer and copied only when the handler runs, so it must be a literal
    // or live as long as the handler.
    Handler<> note(const char* what) {
        return {this, [this, what] { notes.push_back(what); }};
    }

    template <class Listener>
    Listener noting(const char* what) {
        return {this, [this, what] { notes.push_back(what); }};
    }

    std::vector<std::string> notes;
};

class Running : public Frames {
protected:
    Running() {
        // Waiting for an event moves the test clock instead of sleeping, so run() goes through its
        // timers and frames without real time passing.
        application.waitForEvent = [this](Millis time) { clock->advance(time); };
    }

    // The event is handled before this returns, though touches reach their listeners only with the
    // next frame.
    void send(SDL_Event event) {
        SDL_PushEvent(&event);
        application.handleSystemEvents();
    }

    void sendWindow(SDL_WindowEventID what) {
        send({.window = {.type = SDL_WINDOWEVENT, .event = static_cast<Uint8>(what)}});
    }

    Application& application = Application::getInstance();
};

} // namespace

TEST(StageFit, FillsOneSideAndCentresTheOther) {
    // The stage is 640 x 960. On 1080 x 1920 the width decides: 1080 / 640 = 1.6875, 960 x 1.6875
    // = 1620, and (1920 - 1620) / 2 = 150 is left above and below. Broken sizes are cut to whole
    // pixels before centring: 1125 wide gives 1687.5, thus 1687, and an edge of 374.5.
    const struct {
        double width, height;
        Rect viewport;
        double scale;
    } cases[] = {
        {1080, 1920, {0, 150, 1080, 1620}, 1.6875},
        {1920, 1080, {0, 150, 1080, 1620}, 1.6875}, // reported lying on its side
        {1125, 2436, {0, 374.5, 1125, 1687}, 1.7578125},
        {1536, 2048, {85.5, 0, 1365, 2048}, 2048.0 / 960},
        {640, 960, {0, 0, 640, 960}, 1},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(Engine::fit(c.width, c.height).viewport, c.viewport) << c.width;
        EXPECT_EQ(Engine::fit(c.width, c.height).scale, c.scale) << c.width;
    }
}

TEST_F(Frames, KeepTheirOrderAndStopForTheLogicalStageAlone) {
    stage.add<Quad>(10, 10);
    engine.nativeStage().add<Quad>(1, 1);
    stage.addTouchListener(noting<TouchHandler>("touch"));
    stage.addFrameListener(noting<FrameHandler>("frame"));
    Tween& tween = Tween::to(this, 10);
    tween.onUpdate = note("juggler");
    engine.nativeStage().addFrameListener(
        {this, [this] { notes.push_back("native after " + std::to_string(gpu().quadCount()) + " drawn"); }});

    loop.setTimeout(1, note("timer"));
    press({5, 5});
    // Timers run before the frame, touches before frame listeners, and tweens after those. The
    // native stage comes last, when both quads have been drawn.
    EXPECT_THAT(notes, ElementsAre("timer", "touch", "frame", "juggler", "native after 2 drawn"));

    notes.clear();
    // Stopping halts touches, frame listeners and tweens of the logical stage. Timers and the
    // native stage go on, so only its one quad is drawn.
    engine.stop();
    loop.setTimeout(1, note("timer"));
    moveTo({6, 6});
    EXPECT_THAT(notes, ElementsAre("timer", "native after 1 drawn"));

    pass(5000);
    engine.start();
    frames();
    // The five seconds spent stopped aren't made up for: the tween goes on from where it was.
    EXPECT_LT(tween.currentTime(), 0.1);
}

TEST_F(Frames, GoOnAfterAListenerHasFailed) {
    stage.add<Sprite>()->addFrameListener({this, [] { throw std::runtime_error("broken"); }});
    stage.add<Sprite>()->addFrameListener(noting<FrameHandler>("next"));
    // The exception is gathered and doesn't end the frame, so the second sprite still hears of it.
    frames();
    EXPECT_THAT(takeUncaughtErrors(), ElementsAre("broken"));
    EXPECT_THAT(notes, ElementsAre("next"));
}

TEST_F(Running, MouseAndFingersBecomeTouches) {
    useRealGpu(320, 480);
    EXPECT_EQ(Device::getInstance().screen, (ScreenSize{320, 480}));
    std::vector<Point> began;
    stage.addTouchListener({this, [&](TouchEvent& event) {
                                for (const Touch* touch : event.getTouches(&stage, TouchPhase::began))
                                    began.push_back(touch->position);
                            }});

    // The right button begins no touch, so only the two events after it are found.
    send({.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_RIGHT, .x = 1, .y = 1}});
    send({.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_LEFT, .x = 10, .y = 20}});
    // Fingers come in fractions of the window: 0.5 x 640 = 320 and 0.25 x 960 = 240. The mouse
    // comes in window points, doubled here because the stage is twice as wide as the window. The
    // id needs more than 32 bits.
    send({.tfinger = {.type = SDL_FINGERDOWN, .fingerId = 1LL << 40, .x = 0.5, .y = 0.25}});
    frames();
    EXPECT_THAT(began, ElementsAre(Point{20, 40}, Point{320, 240}));

    began.clear();
    engine.simulateMultitouch = true;
    SDL_SetModState(KMOD_LCTRL);
    send({.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_LEFT, .x = 10, .y = 20}});
    frames();
    // With the control key held a second touch appears, mirrored through the centre of the stage:
    // 640 - 20 = 620 and 960 - 40 = 920.
    EXPECT_THAT(began, ElementsAre(Point{20, 40}, Point{620, 920}));
}

TEST_F(Running, HearsKeysTextAndMinimisingButNotFocus) {
    useRealGpu();
    application.deactivated.add(note("deactivated"));
    application.activated.add(note("activated"));
    // Escape arrives as the back key and is consumed here, so the handler added next hears only of
    // Return.
    application.keyDown.add({this, [](KeyEvent& event) { event.consumed = event.key == Key::back; }});
    application.keyDown.add(noting<Handler<KeyEvent&>>("key"));
    application.textTyped.add({this, [this](const std::string& text) { notes.push_back(text); }});
    application.startTextInput({0, 0, 10, 10});

    sendWindow(SDL_WINDOWEVENT_FOCUS_LOST);
    send({.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_ESCAPE}}});
    send({.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_RETURN}}});
    send({.text = {.type = SDL_TEXTINPUT, .text = "剑"}});
    sendWindow(SDL_WINDOWEVENT_MINIMIZED);
    // Minimising has already deactivated the application, so this second sign of it must not be
    // reported again.
    send({.type = SDL_APP_WILLENTERBACKGROUND});
    sendWindow(SDL_WINDOWEVENT_RESTORED);
    EXPECT_THAT(notes, ElementsAre("key", "剑", "deactivated", "activated"));
}

TEST_F(Running, GivesFramesUntilTheWindowIsClosedAndLeavesNothingBehind) {
    const auto openThings = [] { return std::pair(files::list("/proc/self/task"), files::list("/proc/self/fd")); };
    // Taken before the window is opened, so any thread or file left over after run() shows up as a
    // difference.
    const auto before = openThings();
    const std::string picture = scratchFolder() / "shot.png";
    useRealGpu(64, 96);
    const WeakRef<Image> image = stage.add<Image>(Texture::fromPicture(Picture::filled(100, 100, 0xFFFF0000)));

    int turns = 0, frameCount = 0;
    loop.polling.add({this, [&] { ++turns; }});
    stage.addFrameListener({this, [&] { ++frameCount; }});
    application.invoked.add(note("invoked"));
    application.exiting.add(note("exiting"));
    // 990 ms hold thirty frames, one about every 33 ms. The picture is saved before the quit
    // event, while there is still a window to read from.
    loop.setTimeout(990, {this, [&] {
                              EXPECT_TRUE(application.saveScreenshot(picture));
                              send({.type = SDL_QUIT});
                          }});
    EXPECT_EQ(application.run(), 0);

    EXPECT_EQ(frameCount, 30);
    EXPECT_EQ(turns, 31); // one for each frame, and one for the timer
    EXPECT_THAT(notes, ElementsAre("invoked", "exiting"));
    // The window is a tenth of the stage's width, so the 100 x 100 image covers 10 x 10 pixels and
    // this one lies well inside it.
    EXPECT_EQ(Picture::decode(files::read(picture)).value().pixel(5, 5), 0xFFFF0000);
    EXPECT_TRUE(image.expired());
    EXPECT_EQ(openThings(), before);
}

TEST_F(Running, LeavesALoadTimeBetweenLateFrames) {
    useRealGpu(64, 96);
    int frameCount = 0, steps = 0;
    // Each frame takes 50 ms of the clock, longer than the time between two frames, so the loop is
    // late after every one.
    stage.addFrameListener({this, [&] { ++frameCount, clock->advance(50); }});
    Handler<> step;
    // Declared first and captured by reference, because the handler schedules itself again.
    step = {this, [&] {
                if (++steps < 60)
                    loop.setTimeout(1, step);
                else
                    application.exit();
            }};
    step();
    application.run();
    // Sixty short steps must get through within eight frames, so several timers have to run
    // between two late frames and not just one.
    EXPECT_LE(frameCount, 8);
}

TEST_F(Running, WithoutAScreenOnlyWhoAsksForThatDrawsUnseen) {
    // Takes away the ways to a screen for the whole process, so opening a window has to fail with
    // a clear message.
    for (const char* wayToAScreen : {"SDL_VIDEODRIVER", "WAYLAND_DISPLAY", "XDG_RUNTIME_DIR"})
        unsetenv(wayToAScreen);
    EXPECT_THAT([&] { application.open("Corvallin", 640, 960); },
                testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr("no screen")));
}

TEST(Pictures, AreDecodedFromJpegToo) {
    Picture orange = Picture::filled(16, 8, 0xFFFF8000);
    const std::string file = scratchFolder() / "orange.jpg";
    // The surface borrows the pixels and doesn't copy them, so the picture has to outlive it. A
    // row is 16 pixels of 4 bytes, hence 64.
    SDL_Surface* surface =
        SDL_CreateRGBSurfaceWithFormatFrom(orange.pixels.data(), 16, 8, 32, 64, SDL_PIXELFORMAT_RGBA32);
    IMG_SaveJPG(surface, file.c_str(), 100);
    SDL_FreeSurface(surface);

    const Picture decoded = Picture::decode(files::read(file)).value();
    // Ends the test on a wrong size, since the loop below reads the bytes by index.
    ASSERT_EQ(decoded.pixels.size(), orange.pixels.size());
    // JPEG loses a little even at full quality, so each channel of the first pixel may be off by
    // 2.
    for (int channel = 0; channel < 4; ++channel)
        EXPECT_NEAR(decoded.pixels[channel], orange.pixels[channel], 2);
}
