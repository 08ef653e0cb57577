// The types of control that a layout may name, each with the function that builds one from its element.
#pragma once

#include "engine/base/Owner.h"
#include "ui/layout/Element.h"

class DisplayObject;

// The factory names the control and puts it into its container.
using ControlBuilder = Ref<DisplayObject> (*)(const Element& element, std::string_view atlasName);

ControlBuilder findControlBuilder(std::string_view type); // null for an unknown type
