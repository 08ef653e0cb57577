/*
 * Turns a notification that carries a FlutterWord into a text that moves on the tips layer.
 * showWordEff sees to a listener and sends the word; show builds the field through makeText, gives
 * it to a tween and has the tween's completion take it off. No word is remembered here, so several
 * can float at once.
 */
#include "core/display/FlutterWordEffect.h"

#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/app/Engine.h"
#include "engine/motion/Tween.h"
#include "engine/text/TextField.h"
#include "engine/text/utf.h"

#include <algorithm>
#include <cmath>

namespace FlutterWordEffect {

namespace {

Ref<TextField> makeText(const FlutterWord& word) {
    // Room for two characters more than the text has: three characters at size 14 give 70 by 28.
    const double width = word.fontSize * static_cast<double>(utf::length(word.txt) + 2), height = word.fontSize * 2.0;
    const auto text = make<TextField>(width, height, word.txt, gameFontName, word.fontSize, word.color, word.bold);
    text->touchable = false;
    const Stage& stage = Engine::getInstance().stage();
    const double left = word.sx.value_or(std::floor((stage.stageWidth() - width) / 2));
    const Rect letters = text->textBounds();
    // The left limit is applied last, so letters wider than the stage begin at its left edge and
    // run out at the right.
    text->setPosition(std::max(std::min(left, stage.stageWidth() - letters.right()), -letters.x), // all on the stage
                      word.sy.value_or(std::floor((stage.stageHeight() - height) / 2)));
    return text;
}

void show(Event& event) {
    const auto* word = event.data.find<FlutterWord>();
    if (!word || word->txt.empty())
        return;
    const Ref<TextField> text = makeText(*word);
    LayerMgr::getInstance().TipsLayer->addChild(text);

    Tween& tween = Tween::to(text.get(), word->delay);
    const std::pair<std::string_view, std::optional<double>> ends[] = {
        {"x", word->tx}, {"y", word->ty}, {"alpha", word->alpha}, {"scaleX", word->scaleX}, {"scaleY", word->scaleY}};
    for (const auto& [property, end] : ends)
        if (end)
            tween.animate(property, *end);
    tween.onComplete = {text.get(), [shown = text.get()] { shown->removeFromParent(); }};
}

} // namespace

void onRegist() {
    if (!hasRegist())
        GameDispatcher::addNotify(EffectMessage::FlutterWordEffect, &show);
}

void onRemove() {
    GameDispatcher::removeNotify(EffectMessage::FlutterWordEffect, &show);
}

bool hasRegist() {
    return GameDispatcher::getInstance().hasEventListener(EffectMessage::FlutterWordEffect);
}

void showWordEff(const FlutterWord& word) {
    onRegist();
    GameDispatcher::sendNotify(EffectMessage::FlutterWordEffect, word);
}

} // namespace FlutterWordEffect
