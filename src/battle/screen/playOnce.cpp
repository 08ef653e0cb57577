#include "battle/screen/playOnce.h"

Ref<EffectMovie> playOnce(Sprite& parent, std::string_view path, Point place, double frameRate, bool centred) {
    const auto clip = parent.add<EffectMovie>();
    clip->touchable = false;
    clip->FrameRate = frameRate;
    clip->ForceToCenter = centred;
    clip->setPosition(place.x, place.y);
    clip->ResetAndPlay(path);
    clip->addEventListener(EffectMovie::EVENT_COMPLETE,
                           {clip.get(), [ended = clip.get()] { ended->removeFromParent(true); }});
    return clip;
}
