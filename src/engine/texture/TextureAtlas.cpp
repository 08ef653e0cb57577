/*
 * Keeps a sorted map from names to rectangles cut from one texture, filled from XML or one by one.
 * Each rectangle is made once, when it is added, and lookups hand out that same object.
 */
#include "engine/texture/TextureAtlas.h"

#include "engine/base/findIn.h"
#include "engine/data/xml.h"

TextureAtlas::TextureAtlas(Ref<Texture> texture) : texture_(std::move(texture)) {
    if (!texture_)
        throw std::invalid_argument("an atlas needs a texture");
}

TextureAtlas::TextureAtlas(Ref<Texture> texture, const pugi::xml_node& description) : TextureAtlas(std::move(texture)) {
    for (const pugi::xml_node frame : description.children("frame")) {
        const auto number = [&](const char* name, double otherwise = 0) {
            return frame.attribute(name).as_double(otherwise);
        };
        const Rect region{number("x"), number("y"), number("width"), number("height")};
        // Trimmed margins are positive in the XML but negative in a frame: left 10 becomes x -10.
        // Without a full size, the region's own is taken.
        addRegion(frame.attribute("name").value(), region,
                  Rect{0 - number("left"), 0 - number("top"), number("fullWidth", region.width),
                       number("fullHeight", region.height)});
    }
}

Ref<Texture> TextureAtlas::getTexture(std::string_view name) const {
    return valueIn(frames, name);
}

std::vector<Ref<Texture>> TextureAtlas::getTextures(std::string_view prefix) const {
    std::vector<Ref<Texture>> textures;
    for (const std::string& name : getNames(prefix))
        textures.push_back(getTexture(name));
    return textures;
}

std::vector<std::string> TextureAtlas::getNames(std::string_view prefix) const {
    std::vector<std::string> names;
    // Names with a common prefix lie side by side in the map, so the walk stops at the first that
    // differs. The order is by characters: "run10" comes before "run2".
    for (auto frame = frames.lower_bound(prefix); frame != frames.end() && frame->first.starts_with(prefix); ++frame)
        names.push_back(frame->first);
    return names;
}

void TextureAtlas::addRegion(std::string name, const Rect& region, std::optional<Rect> frame) {
    // A known name gets a new rectangle; holders of the old one keep it.
    frames.insert_or_assign(std::move(name), Texture::fromTexture(texture_, region, frame));
}
