#include "core/display/CommonFlutterEffect.h"

#include "core/color/ColorTxt.h"
#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/base/numbers.h"
#include "engine/motion/Tween.h"

namespace CommonFlutterEffect {

namespace {

Ref<DisplayObject> targetOf(const CommonFlutter& flutter) {
    if (flutter.target || flutter.txt.empty())
        return flutter.target;
    const auto text = make<ColorTxt>();
    text->setTxt(flutter.txt);
    return text;
}

void show(Event& event) {
    const auto* flutter = event.data.find<CommonFlutter>();
    const Ref<DisplayObject> target = flutter ? targetOf(*flutter) : nullptr;
    if (!target)
        return;
    const auto tween = make<Tween>(target.get(), toInt32(flutter->delay));
    for (const auto& [property, end] : flutter->property)
        tween->animate(property, end);
    Sprite* const layer = LayerMgr::getInstance().TopLayer;
    layer->addChild(target);
    tween->onComplete = {target.get(), [layer, shown = target.get()] { layer->removeChild(shown); }};
    tween->start();
}

} // namespace

void onRegist() {
    GameDispatcher::addNotify(EffectMessage::CommonFlutterEffect, &show);
}

void onRemove() {
    GameDispatcher::removeNotify(EffectMessage::CommonFlutterEffect, &show);
}

} // namespace CommonFlutterEffect
