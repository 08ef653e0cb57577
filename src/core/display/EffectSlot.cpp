/*
 * A clip's way runs from play, which empties the slot and builds a new one on the parent, to stop,
 * called by the clip's "complete" event.
 */
#include "core/display/EffectSlot.h"

void EffectSlot::play(Sprite& parent, std::string_view path, const Play& how) {
    stop();
    clip = parent.add<EffectMovie>();
    clip->touchable = how.touchable;
    clip->FrameRate = how.frameRate;
    clip->IsCenterPivot = true;
    clip->ForceToCenter = how.centred;
    clip->setPosition(how.place.x, how.place.y);
    clip->setScaleY(how.scale.y);
    clip->ResetAndPlay(path, how.seconds, true, how.scale.x);
    clip->addEventListener(EffectMovie::EVENT_COMPLETE, {this, &EffectSlot::stop});
}

void EffectSlot::stop() {
    // Emptied first, so isPlaying is already false during the removal.
    if (const Ref<EffectMovie> ended = std::exchange(clip, nullptr))
        ended->removeFromParent(true);
}
