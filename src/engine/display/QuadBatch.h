// Many textured rectangles as one display object: the glyphs of a text, the pieces of a nine-slice image.
// It shares their textures. Its bounds are those of all its quads.
#pragma once

#include "engine/display/DisplayObject.h"
#include "engine/texture/Texture.h"

#include <vector>

class QuadBatch : public DisplayObject {
public:
    struct Entry {
        Ref<Texture> texture;
        Rect source; // in the texture's pixels
        Rect place;
        std::uint32_t color;
        Smoothing smoothing;
    };

    // Stretches the texture, with its trimmed margins, over `place`. A null texture adds nothing.
    void add(const Ref<Texture>& texture, const Rect& place, std::uint32_t color = 0xFFFFFF,
             Smoothing smoothing = Smoothing::bilinear);
    // The same for a rectangle of the texture's pixels.
    void addRegion(const Ref<Texture>& texture, const Rect& source, const Rect& place, std::uint32_t color = 0xFFFFFF,
                   Smoothing smoothing = Smoothing::bilinear);
    void reset();

    int numQuads() const { return static_cast<int>(quads_.size()); }
    const std::vector<Entry>& quads() const { return quads_; }

    void dispose() override;

protected:
    std::optional<Rect> hitArea() const override;
    void render(Renderer& renderer) override;

private:
    std::vector<Entry> quads_;
};
