// One texture with named rectangles in it. It shares the texture with all who show one of them,
// and disposes it when it is disposed itself.
#pragma once

#include "engine/texture/Texture.h"

#include <map>
#include <string>
#include <vector>

namespace pugi {
class xml_node;
}

class TextureAtlas : public Owner {
public:
    explicit TextureAtlas(Ref<Texture> texture);
    // The root element: <TextureAtlas><frame name x y width height [left top fullWidth fullHeight]/>...
    TextureAtlas(Ref<Texture> texture, const pugi::xml_node& description);

    const Ref<Texture>& texture() const { return texture_; }

    Ref<Texture> getTexture(std::string_view name) const; // null when unknown; else the same object each time
    // Both in the order of the names.
    std::vector<Ref<Texture>> getTextures(std::string_view prefix = {}) const;
    std::vector<std::string> getNames(std::string_view prefix = {}) const;

    void addRegion(std::string name, const Rect& region, std::optional<Rect> frame = {});
    void dispose() { texture_->dispose(); }

private:
    Ref<Texture> texture_;
    std::map<std::string, Ref<Texture>, std::less<>> frames;
};
