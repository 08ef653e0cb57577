// A clip that takes itself away when it has played.
#pragma once

#include "core/display/EffectMovie.h"

// `place` is that of the clip's anchor, or of its middle if it is centred.
Ref<EffectMovie> playOnce(Sprite& parent, std::string_view path, Point place,
                          double frameRate = EffectMovie::EFFECT_FRAME_RATE, bool centred = false);
