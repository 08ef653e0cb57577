/*
 * Keeps one indicator for the run: a clear veil with an animation in the middle of the stage, put
 * on the top layer and taken off again. `Init` has to come first; until then `Show` and `Hide` do
 * nothing. Lying on a layer is the whole state, so `isPlaying` only looks for a parent and a
 * second `Show` changes nothing.
 */
#include "ui/modal/Loading.h"

#include "core/display/EffectMovie.h"
#include "core/display/LayerMgr.h"
#include "core/stage/StageProxy.h"
#include "engine/base/singleton.h"
#include "engine/display/Image.h"
#include "engine/display/Stage.h"
#include "ui/view/veil.h"

namespace {

constexpr std::string_view animationAtlas = "Assets/MainUI/loading.atf";
constexpr double framesPerSecond = 12;

Ref<Loading>& instance() {
    static auto& held = forever(new Ref<Loading>);
    return held;
}

} // namespace

void Loading::Init() {
    if (!instance())
        instance() = make<Loading>();
}

void Loading::init() {
    Sprite::init();
    const Stage& stage = StageProxy::GStage();
    addChild(makeVeil(Veil::clear));
    animation = add<EffectMovie>();
    animation->FrameRate = framesPerSecond;
    animation->IsCenterPivot = true;
    animation->setPosition(stage.stageWidth() / 2, stage.stageHeight() / 2);
    animation->ResetAndPlay(animationAtlas, 0, true);
    // Stopped at once: it runs only between `Show` and `Hide`.
    animation->Stop();
}

void Loading::Show() {
    const Ref<Loading>& indicator = instance();
    if (!indicator || !indicator->animation->IsLoaded() || isPlaying())
        return;
    indicator->animation->Play();
    LayerMgr::getInstance().TopLayer->addChild(indicator);
}

void Loading::Hide() {
    if (const Ref<Loading>& indicator = instance()) {
        indicator->animation->pause();
        indicator->removeFromParent();
    }
}

bool Loading::isPlaying() {
    return instance() && instance()->parent();
}
