// The rule by which a release counts as a tap on a control.
#pragma once

class DisplayObject;
struct Touch;

namespace TouchEventCheck {

// Within the control's unscaled size from its top left corner, edges included, or as far up and to the left of that
// corner: there a mirrored control lies.
bool isEffectTouch(const Touch& touch, const DisplayObject& control);

} // namespace TouchEventCheck
