// The rule by which a release counts as a tap on a control.
#pragma once

class DisplayObject;
struct Touch;
struct TouchEvent;

namespace TouchEventCheck {

// Within the control's unscaled size from its top left corner, edges included, or as far up and to the left of that
// corner: there a mirrored control lies.
bool isEffectTouch(const Touch& touch, const DisplayObject& control);

// The player has lifted a finger that came down on the listening object, wherever it is now.
bool isRelease(const TouchEvent& event);

} // namespace TouchEventCheck
