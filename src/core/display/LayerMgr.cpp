/*
 * Creates the layer sprites once, publishes them through static pointers and slides them under the
 * rest of the stage. Emptying keeps the sprites and only clears `placed`, which makes the next
 * getInstance place them anew.
 */
#include "core/display/LayerMgr.h"

#include "engine/app/Engine.h"
#include "engine/base/singleton.h"

Sprite* LayerMgr::SceneLayer = nullptr;
Sprite* LayerMgr::MainUILayer = nullptr;
Sprite* LayerMgr::UILayer = nullptr;
Sprite* LayerMgr::EffectLayer = nullptr;
Sprite* LayerMgr::TopLayer = nullptr;
Sprite* LayerMgr::GuideLayer = nullptr;
Sprite* LayerMgr::TipsLayer = nullptr;
Sprite* LayerMgr::LogLayer = nullptr;

namespace {

bool placed = false;

} // namespace

LayerMgr::LayerMgr() {
    for (Sprite** layer :
         {&SceneLayer, &MainUILayer, &UILayer, &EffectLayer, &TopLayer, &GuideLayer, &TipsLayer, &LogLayer})
        *layer = layers.emplace_back(make<Sprite>()).get();
}

LayerMgr& LayerMgr::getInstance() {
    static auto& instance = forever(new LayerMgr);
    if (!std::exchange(placed, true))
        instance.placeLayers();
    return instance;
}

void LayerMgr::placeLayers() {
    LogLayer->setVisible(false);
    // Going from the top layer down, each one enters at index 0 and pushes the earlier ones up, so
    // SceneLayer ends lowest.
    for (auto layer = layers.rbegin(); layer != layers.rend(); ++layer)
        Engine::getInstance().stage().addChildAt(*layer, 0);
}

void LayerMgr::disposeStatic() {
    if (!placed)
        return;
    // `placed` must still be true here, or getInstance would place the layers again.
    for (const auto& layer : getInstance().layers)
        clearChildren(layer.get());
    placed = false;
}

void LayerMgr::clearChildren(Sprite* container) {
    while (container && container->numChildren() > 0)
        container->removeChildAt(0);
}
