/*
 * Looks names up in one registry of shared bitmap fonts, with the device font as the answer for
 * the rest.
 */
#include "engine/text/fonts.h"

#include "engine/base/singleton.h"
#include "engine/text/BitmapFont.h"
#include "engine/text/DeviceFont.h"

#include <map>

namespace {

auto& registry() {
    static auto& instance = forever(new std::map<std::string, Ref<BitmapFont>, std::less<>>);
    return instance;
}

} // namespace

namespace fonts {

void registerBitmapFont(Ref<BitmapFont> font, std::string_view name) {
    // Null is ignored, so a name that is found always has a font.
    if (font)
        registry()[name.empty() ? font->name() : std::string(name)] = font;
}

Ref<BitmapFont> getBitmapFont(std::string_view name) {
    const auto found = registry().find(name);
    return found != registry().end() ? found->second : nullptr;
}

const Font& named(std::string_view name) {
    // The local share ends here; the registry's keeps the font until its name is registered again.
    if (const Ref<BitmapFont> font = getBitmapFont(name))
        return *font;
    return DeviceFont::getInstance();
}

} // namespace fonts
