// The large hero card on a growth page, and the clips that it plays there.
#pragma once

#include "heroes/cards/YLMercView.h"

namespace cardEffects {

// In the place of the page's control, and under its name.
inline Ref<YLMercView> putCard(BaseView& page, std::string_view placeholder) {
    const auto card = make<YLMercView>();
    BaseView::replaceElement(card, page.q(placeholder));
    card->name = placeholder;
    return card;
}

inline void grow(YLMercView& card) {
    card.playEffect("Assets/Ui/yingling/effect/sj1.atf");
}

inline void vanish(YLMercView& card) {
    card.playEffect("Assets/Ui/yingling/effect/hc1.atf", 1, 3, 0.6);
}

// The clip is cut for the advance's portrait; this place centres it on the card.
inline void appear(YLMercView& card) {
    card.playEffect("Assets/Ui/yingling/effect/hc2.atf", -18, 3, 1.2);
}

} // namespace cardEffects
