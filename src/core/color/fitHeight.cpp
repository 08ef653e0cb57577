#include "core/color/fitHeight.h"

#include "core/color/ColorBlock.h"
#include "engine/text/TextField.h"

#include <algorithm>

void fitHeight(ColorBlock& block, double height) {
    double bottom = 0;
    for (const Ref<DisplayObject>& child : block.children())
        if (const auto* piece = dynamic_cast<const TextField*>(child.get()))
            bottom = std::max(bottom, piece->y() + piece->textHeight());
    block.setScale(height / std::max(height, bottom));
}
