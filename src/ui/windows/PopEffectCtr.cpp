/*
 * A transition lays the touch blocker on the top layer and takes the window lock. With a fade, the
 * window then sits on the top layer until the tween completes; without one, control goes straight
 * on to `finish`. There the window stack takes over the window, `done` runs, and blocker and lock
 * are let go. The single `Fade` record is shared by all calls, and its `window` is null when
 * nothing fades.
 */
#include "ui/windows/PopEffectCtr.h"

#include "core/display/LayerMgr.h"
#include "core/stage/StageProxy.h"
#include "engine/base/singleton.h"
#include "engine/display/Quad.h"
#include "engine/display/Stage.h"
#include "engine/loop/EventLoop.h"
#include "engine/motion/Tween.h"
#include "ui/windows/PopContainer.h"

namespace {

constexpr double fadeSeconds = 0.5, reversalSeconds = 0.001;
constexpr double faintAlpha = 0.1, blockerAlpha = 0.01;

// The tween has no target: whoever stops a window's own tweens must not stop the one that releases the lock.
struct Fade {
    Ref<Tween> tween = make<Tween>(nullptr, fadeSeconds);
    Ref<PopContainer> window;
};

Fade& running() {
    static auto& instance = forever(new Fade);
    return instance;
}

Sprite& topLayer() {
    return *LayerMgr::getInstance().TopLayer;
}

void beginTransition() {
    topLayer().addChild(PopEffectCtr::bgQuad());
    PopContainer::setLock(true);
}

} // namespace

PopContainer* PopEffectCtr::currentPopCon() {
    return running().window.get();
}

const Ref<Quad>& PopEffectCtr::bgQuad() {
    static auto& blocker = forever(new Ref<Quad>);
    if (!blocker) {
        blocker = make<Quad>(StageProxy::GStage().stageWidth(), StageProxy::GStage().stageHeight());
        blocker->setAlpha(blockerAlpha);
    }
    return blocker;
}

void PopEffectCtr::popUp(PopContainer& window, int effectId, const Handler<>& done) {
    beginTransition();
    // Takes the window off the stack, if it is there, so that nothing restores it while it fades
    // in. The result matters only to requests made under the lock.
    PopManager::getInstance().adjustPopList(window, true);
    if (effectId == FADE_EFFECT_ID)
        fade(window, true, fadeSeconds, done);
    else
        finish(window, true, done);
}

void PopEffectCtr::popBack(PopContainer& window, int effectId, const Handler<>& done) {
    beginTransition();
    if (effectId == FADE_EFFECT_ID)
        fade(window, false, fadeSeconds, done);
    else
        finish(window, false, done);
}

void PopEffectCtr::changeCurrentPop(PopContainer& window, bool open) {
    // Equal values mean that the fade already runs in the wanted direction.
    if (currentPopCon() != &window || window.isPop_ == open)
        return;
    window.isPop_ = open;
    // The empty handler replaces the first request's `done`, and the alpha starts afresh: a
    // fade-in turned round jumps to 1 and drops to 0.1 within 0.001 seconds.
    fade(window, open, reversalSeconds, {});
}

void PopEffectCtr::closeCurrentPop() {
    if (currentPopCon())
        endFade(false, {});
}

void PopEffectCtr::fade(PopContainer& window, bool open, double seconds, const Handler<>& done) {
    const Ref<PopContainer> held = share(&window);
    // With the record empty, code of the windows restored below cannot turn or end this fade
    // before its tween is set up.
    running().window.reset();
    if (!open)
        PopManager::getInstance().popStackOrShowMainUi(&window);

    const double from = open ? faintAlpha : 1, to = open ? 1 : faintAlpha;
    Tween& tween = *running().tween;
    tween.reset(nullptr, seconds);
    tween.animate(from, to, {&window, &PopContainer::setAlpha});
    tween.onComplete = {nullptr, [open, done] { endFade(open, done); }};
    tween.start();
    running().window = held;

    window.setAlpha(from);
    window.touchable = false;
    EventLoop::getInstance().runEvent([&] { topLayer().addChild(held); });
}

void PopEffectCtr::endFade(bool open, const Handler<>& done) {
    // `closeCurrentPop` comes here in mid-fade, so the tween must not complete a second time.
    running().tween->stop();
    const Ref<PopContainer> window = std::exchange(running().window, nullptr);
    window->touchable = true;
    // A closing window goes back to the window layer first, since `PopManager::popBack` ignores
    // one that is not on it.
    EventLoop::getInstance().runEvent([&] {
        topLayer().removeChild(window);
        if (!open)
            PopManager::getInstance().layer.addChild(window);
    });
    finish(*window, open, done);
}

void PopEffectCtr::finish(PopContainer& window, bool open, const Handler<>& done) {
    EventLoop& loop = EventLoop::getInstance();
    PopManager& manager = PopManager::getInstance();
    // The stack's step and `done` run as separate events, so that an error in one keeps neither
    // the other nor the release of the lock from happening.
    loop.runEvent([&] { open ? manager.popUp(window) : manager.popBack(window); });
    loop.runEvent(done);
    bgQuad()->removeFromParent();
    PopContainer::setLock(false);
}
