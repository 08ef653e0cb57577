/*
 * Picks one of two ring clips by `blick`: 2 plays the second, any other positive number the first.
 */
#include "welfare/cards/HighlightRing.h"

namespace {

constexpr std::string_view firstRing = "Assets/Ui/item/effect/4.atf", secondRing = "Assets/Ui/item/effect/5.atf";

} // namespace

void HighlightRing::show(Sprite& cell, int blick, Point centre) {
    if (blick <= 0)
        return clip.stop();
    clip.play(cell, blick == 2 ? secondRing : firstRing, {.place = centre, .seconds = 60, .frameRate = 10});
}
