// The fonts by name. The registry shares the bitmap fonts; every other name means the device font.
// Register a font before making its text fields: one that is already laid out doesn't notice.
#pragma once

#include "engine/base/Owner.h"

#include <string_view>

class BitmapFont;
class Font;

namespace fonts {

// Under its own name unless another is given. It replaces a font of that name.
void registerBitmapFont(Ref<BitmapFont> font, std::string_view name = {});
Ref<BitmapFont> getBitmapFont(std::string_view name); // null when there is none

const Font& named(std::string_view name);

} // namespace fonts
