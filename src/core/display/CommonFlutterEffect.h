// Moves any properties of a display object, or of a coloured text, on the top layer and then takes it off again.
// Asked for by the notification "CommonFlutterEffect" with a `CommonFlutter`; the target is never disposed.
#pragma once

#include "engine/base/Owner.h"

#include <map>
#include <string>

class DisplayObject;

struct CommonFlutter {
    Ref<DisplayObject> target;
    std::string txt;                        // markup, for a text in place of a missing target
    std::map<std::string, double> property; // end values by name
    double delay = 0;                       // seconds; a fraction is dropped
};

namespace CommonFlutterEffect {

void onRegist();
void onRemove();

} // namespace CommonFlutterEffect
