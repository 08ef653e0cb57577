#include "core/display/overlays.h"

#include "core/display/LayerMgr.h"
#include "engine/display/Sprite.h"
#include "engine/loop/EventLoop.h"

// An overlay may take others with it, such as its mask, so the layer's children are listed first.
void overlays::dismissAll() {
    std::vector<Ref<DisplayObject>> shown;
    for (Sprite* layer : {LayerMgr::EffectLayer, LayerMgr::TopLayer, LayerMgr::GuideLayer, LayerMgr::TipsLayer})
        if (layer)
            shown.insert(shown.end(), layer->children().begin(), layer->children().end());
    for (const Ref<DisplayObject>& overlay : shown) {
        EventLoop::getInstance().runEvent([&] { overlay->dispatchEventWith(DISMISSED); });
        overlay->removeFromParent();
    }
}
