/*
 * Keeps a logical stage and a native one, and turns queued touches, elapsed time and changes on
 * the stages into drawn frames. `injectTouch` only queues; `frame` then handles the touches,
 * advances the logical stage and its juggler, draws if something has changed, and sends the native
 * frame event. The state sits in `Parts`, where `mustDraw` stays set from `redraw` until a drawing
 * has really taken place. The calls about taps and answers are handed on to the place that the
 * touch router keeps for a tap.
 */
#include "engine/app/Engine.h"

#include "engine/app/TouchRouter.h"
#include "engine/base/singleton.h"
#include "engine/display/EndlessMotion.h"
#include "engine/loop/EventLoop.h"
#include "engine/motion/Juggler.h"
#include "engine/render/Batcher.h"
#include "engine/render/Renderer.h"
#include "engine/texture/TextureStore.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {

double secondsSince(Millis& last) {
    const Millis now = EventLoop::getInstance().now();
    // Also moves `last` on to now, so two calls in a row don't count the same time twice. From
    // 1000 to 1033 it gives 0.033; a clock that was set back gives 0 and not a negative step.
    return static_cast<double>(std::max<Millis>(now - std::exchange(last, now), 0)) / 1000;
}

} // namespace

struct Engine::Parts {
    explicit Parts(const Engine& engine) : touches(engine) {}

    Rect screen() const { return {0, 0, nativeStage->stageWidth(), nativeStage->stageHeight()}; }

    const Ref<Stage> stage = make<Stage>(logicalWidth, logicalHeight);
    const Ref<Stage> nativeStage = make<Stage>(logicalWidth, logicalHeight);
    const Ref<Sprite> overlay = make<Sprite>();
    TouchRouter touches;
    std::optional<Rect> viewport;
    bool started = false;
    Millis lastFrame = 0, lastNativeFrame = EventLoop::getInstance().now();

    std::unique_ptr<Gpu> gpu;
    QuadList quads;
    Batcher batcher;
    bool mustDraw = true;
};

Engine::Engine() : parts(std::make_unique<Parts>(*this)) {}
Engine::~Engine() = default;

Engine& Engine::getInstance() {
    static auto& instance = forever(new Engine);
    return instance;
}

Engine::Fit Engine::fit(double screenWidth, double screenHeight) {
    // The sides are sorted first, so a screen lying on its side gets the same result as an upright
    // one.
    const double shorter = std::min(screenWidth, screenHeight), longer = std::max(screenWidth, screenHeight);
    const bool tall = shorter / logicalWidth < longer / logicalHeight;
    const double width = tall ? shorter : std::trunc(logicalWidth * longer / logicalHeight);
    // A screen of 1080 by 2400 is tall, since 1080 / 640 = 1.6875 is less than 2400 / 960 = 2.5.
    // The stage gets the full width and 960 * 1080 / 640 = 1620 in height, starts at y = 390, and
    // its scale is 1.6875.
    const double height = tall ? std::trunc(logicalHeight * shorter / logicalWidth) : longer;
    return {{(shorter - width) / 2, (longer - height) / 2, width, height},
            tall ? shorter / logicalWidth : longer / logicalHeight};
}

Stage& Engine::stage() const {
    return *parts->stage;
}

Stage& Engine::nativeStage() const {
    return *parts->nativeStage;
}

Juggler& Engine::juggler() const {
    return Juggler::getInstance();
}

const Ref<Sprite>& Engine::nativeOverlay() const {
    return parts->overlay;
}

void Engine::start() {
    if (std::exchange(parts->started, true))
        return;
    // Without this the first step would reach back to before the start.
    parts->lastFrame = EventLoop::getInstance().now();
    redraw();
}

void Engine::stop() {
    parts->started = false;
    redraw();
}

bool Engine::isStarted() const {
    return parts->started;
}

Rect Engine::viewport() const {
    return parts->viewport.value_or(parts->screen());
}

void Engine::setViewport(const Rect& rect) {
    parts->viewport = rect;
    placeOverlay();
    redraw();
}

Point Engine::toScreen(Point logical) const {
    const Rect area = viewport();
    // With a viewport of {0, 390, 1080, 1620} and a stage of 640 by 960, the point (320, 480)
    // lands at (540, 1200).
    return {area.x + logical.x * area.width / stage().stageWidth(),
            area.y + logical.y * area.height / stage().stageHeight()};
}

Rect Engine::windowArea() const {
    return hasContext() ? parts->gpu->shownArea(parts->screen()) : parts->screen();
}

void Engine::placeOverlay() {
    const Rect area = viewport();
    parts->overlay->setPosition(area.x, area.y);
    parts->overlay->setScaleX(area.width / stage().stageWidth());
    parts->overlay->setScaleY(area.height / stage().stageHeight());
}

void Engine::setGpu(std::unique_ptr<Gpu> gpu) {
    // The old device lives until the end of this method, so the texture store has changed over to
    // the new one, or to none, before the old one is destroyed.
    const std::unique_ptr<Gpu> old = std::exchange(parts->gpu, std::move(gpu));
    TextureStore::getInstance().setGpu(parts->gpu.get());
    redraw();
}

bool Engine::hasContext() const {
    return parts->gpu != nullptr;
}

void Engine::setScreenSize(int width, int height) {
    nativeStage().setStageSize(width, height);
    // While no viewport has been set it is the whole screen, so the overlay has to follow the new
    // size.
    placeOverlay();
}

void Engine::injectTouch(int id, TouchPhase phase, Point place) {
    parts->touches.queue(id, phase, place);
}

void Engine::loseTouches() {
    parts->touches.loseAll();
}

int Engine::currentTap() const {
    return parts->touches.currentTap();
}

void Engine::awaitAnswer(std::function<bool()> isDue) {
    // Outside the handling of a tap the number is 0 and there may be no place for it; then the
    // call does nothing.
    if (TappedPlace* place = parts->touches.placeOf(currentTap()))
        place->await(std::move(isDue));
}

void Engine::noteAnswer(int tap) {
    if (TappedPlace* place = parts->touches.placeOf(tap))
        place->noteAnswer(static_cast<double>(EventLoop::getInstance().now()) / 1000);
}

void Engine::noteShown() {
    if (TappedPlace* place = parts->touches.placeOf(currentTap()))
        place->noteShown();
}

void Engine::runUntapped(const Handler<>& work) {
    parts->touches.runUntapped(work);
}

bool Engine::wantsHandAt(Point place) const {
    const DisplayObject* object = parts->touches.objectAt(place);
    // The flag counts for everything inside the object that carries it, so the search climbs from
    // the touched object to its ancestors.
    while (object && !object->useHandCursor)
        object = object->parent();
    return object != nullptr;
}

void Engine::frame() {
    EventLoop& loop = EventLoop::getInstance();
    loop.runEvent([this] { parts->touches.process(); });
    // Taken even while stopped, so that the time doesn't pile up.
    const double seconds = secondsSince(parts->lastFrame);
    if (isStarted())
        stage().sendFrame(seconds);
    // Asked again, since a frame listener may just have stopped the engine.
    if (isStarted())
        juggler().advanceTime(seconds);
    loop.runEvent([this] {
        // `prepareDrawing` stands first because both stages are to be prepared even when the
        // window is hidden or has no device. A mere change on a stage can be left for later while
        // `EndlessMotion::mayWait` holds; `mustDraw` and stale quads can't.
        if (prepareDrawing() && hasContext() && !windowHidden &&
            (!EndlessMotion::mayWait() || parts->mustDraw || parts->quads.stale())) {
            draw();
            parts->gpu->present();
        }
    });
    // This comes after drawing, so what its listeners change shows in the next frame at the
    // earliest.
    nativeStage().sendFrame(secondsSince(parts->lastNativeFrame));
}

void Engine::redraw() {
    parts->mustDraw = true;
}

bool Engine::prepareDrawing() {
    const bool stageChanged = isStarted() && Renderer::prepare(stage());
    // Kept in a variable of its own: inside the `||` below, a change on the first stage would skip
    // preparing the second.
    const bool nativeStageChanged = Renderer::prepare(nativeStage());
    return stageChanged || nativeStageChanged || parts->mustDraw || parts->quads.stale();
}

void Engine::draw() {
    const Rect screen = parts->screen();
    Renderer renderer(parts->quads);
    if (isStarted())
        renderer.addStage(stage(), viewport());
    // Added second, so that it lies over the logical stage.
    renderer.addStage(nativeStage(), screen);
    parts->batcher.draw(parts->quads, *parts->gpu, static_cast<int>(screen.width), static_cast<int>(screen.height),
                        stage().color());
    parts->mustDraw = false;
}

Picture Engine::screenshot() {
    if (!hasContext())
        throw std::logic_error("there is no graphics device to take a screenshot from");
    prepareDrawing();
    draw();
    redraw(); // what was just drawn has not been shown
    return parts->gpu->readPixels();
}

void Engine::shutDown() {
    stop();
    parts->touches.clear();
    stage().removeChildren();
    nativeStage().removeChildren();
    setGpu(nullptr);
}
