// The widget factory: builds the controls of a layout, and buttons from a style. The caller owns what it builds.
// Which attribute does what for each type of control stands in controlTypes.cpp.
#pragma once

#include "ui/layout/Layout.h"

class Scale9Button;
class Sprite;

namespace CreatePanel {

// Throws, naming the control, for an unknown type, a style that the sheet lacks or a skin that the UI atlas lacks.
Ref<Sprite> getComponent2(const Layout& layout);

// Restyles the button, or makes one: no caption, white at size 12, pressed to 0.9, not fading when disabled.
// A tab bar's style gives it a selected look too.
Ref<Scale9Button> getBtn(std::string_view styleName, Ref<Scale9Button> button = nullptr);

} // namespace CreatePanel
