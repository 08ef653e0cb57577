/*
 * Starts or stops one looping clip, picked by the sign's kind, and leaves a clip that plays
 * already to go on undisturbed.
 */
#include "village/town/VillageBuildingEffect.h"

namespace {

constexpr double frameRate = 10, forEver = 0;
// Indexed by the number of a Kind, so the order here must follow that enum.
constexpr std::string_view clipByKind[] = {"Assets/Ui/village/effect/frame.atf",
                                           "Assets/Ui/village/effect/hengdian.atf",
                                           "Assets/Ui/village/effect/shudian.atf"};

} // namespace

void VillageBuildingEffect::setPlaying(bool wanted) {
    if (!wanted)
        clip.stop();
    else if (!clip.isPlaying())
        clip.play(*this, clipByKind[static_cast<int>(kind)], {.place = {}, .seconds = forEver, .frameRate = frameRate});
}
