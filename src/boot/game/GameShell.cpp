/*
 * Waits until it is added to the stage, then fits the viewport, adds `Game` and starts the engine.
 * The fitted viewport and scale are published in `StageProxy` before `Game` exists, so that its
 * start can rely on them. If a system value asks for it, each finger that lifts leaves a ripple.
 */
#include "boot/game/GameShell.h"

#include "boot/game/Game.h"
#include "core/config/ConfigManager.h"
#include "core/display/EffectMovie.h"
#include "core/stage/StageProxy.h"
#include "core/tables/EntryMgr.h"
#include "engine/app/Engine.h"
#include "engine/display/TouchEvent.h"

namespace {

constexpr int rippleSwitch = 157;

void fitStage(Engine& engine) {
    const Stage& screen = engine.nativeStage();
    const auto [viewport, scale] = Engine::fit(screen.stageWidth(), screen.stageHeight());
    StageProxy::StStageViewPort = viewport;
    StageProxy::UIScaleRate = scale;
    // On Windows the fitted viewport is only recorded in `StageProxy`; the engine keeps the one it
    // has.
    if (ConfigManager::OSType != OS_WINDOWS)
        engine.setViewport(viewport);
}

void playRipple(Point place) {
    const auto ripple = StageProxy::GStage().add<EffectMovie>();
    ripple->name = "ripple";
    ripple->FrameRate = 21;
    ripple->IsCenterPivot = true;
    // Keeps the ripple from taking touches meant for what lies beneath it.
    ripple->touchable = false;
    // Moves the movie 50 up and left of the touch: one at (200, 300) gives (150, 250).
    ripple->setPosition(place.x - 50, place.y - 50);
    ripple->ResetAndPlay("Assets/Effects/ui/touch/dianji.atf", 0.3);
    // Captures a plain pointer, as a counted one held by the movie's own listener would keep the
    // movie alive.
    ripple->addEventListener(EffectMovie::EVENT_COMPLETE,
                             {ripple.get(), [played = ripple.get()] { played->removeFromParent(true); }});
}

} // namespace

GameShell::GameShell(Handler<> startFeatures) : startFeatures(std::move(startFeatures)) {
    addEventListener(DisplayEvent::addedToStage, {this, &GameShell::start});
}

void GameShell::start() {
    // Drops the `addedToStage` listener, so that being added again does not start a second `Game`.
    removeEventListeners();
    Engine& engine = Engine::getInstance();
    engine.simulateMultitouch = true;
    fitStage(engine);
    if (EntryMgr::getInstance().getSysInt(rippleSwitch) == 1)
        engine.stage().addTouchListener({this, &GameShell::playRipples});
    engine.stage().add<Game>(startFeatures)->start();
    engine.start();
}

void GameShell::playRipples(TouchEvent& event) {
    for (const Touch* touch : event.getTouches(event.currentTarget, TouchPhase::ended))
        playRipple(touch->position);
}
