/*
 * Plays a green or red effect for a verdict and takes it off when the verdict changes or the
 * effect completes.
 */
#include "items/cards/VerdictArrow.h"

#include "core/display/EffectMovie.h"

using equipRules::Verdict;

namespace {

constexpr std::string_view betterEffect = "Assets/Ui/item/effect/green.atf";
constexpr std::string_view worseEffect = "Assets/Ui/item/effect/red.atf";
constexpr double frameRate = 21, seconds = 300;

} // namespace

VerdictArrow::VerdictArrow(Point place) {
    touchable = false;
    setPosition(place.x, place.y);
}

void VerdictArrow::show(Verdict wanted) {
    // Stores the new verdict and compares the old one in one step; a repeat leaves the running
    // effect alone.
    if (std::exchange(verdict, wanted) == wanted)
        return;
    if (effect)
        std::exchange(effect, nullptr)->removeFromParent(true);
    if (wanted == Verdict::same)
        return;
    effect = add<EffectMovie>();
    effect->name = wanted == Verdict::better ? "better" : "worse";
    effect->FrameRate = frameRate;
    effect->IsCenterPivot = true;
    effect->ResetAndPlay(wanted == Verdict::better ? betterEffect : worseEffect, seconds, true);
    // Going through show also resets the verdict, so the same one can start the arrow again later.
    effect->addEventListener(EffectMovie::EVENT_COMPLETE, {this, [this] { show(Verdict::same); }});
}
