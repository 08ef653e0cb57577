/*
 * Makes an image over a pooled texture and ties one share of that texture to the image's life.
 */
#include "core/assets/ColorImageMgr.h"

#include "core/assets/ColorTextureMgr.h"
#include "engine/base/numbers.h"

namespace {

constexpr int TEXTURE_SIDE = 2;

class ColorImage : public Image {
public:
    explicit ColorImage(const Ref<Texture>& pooled) : Image(pooled), pooled(pooled) {}
    ~ColorImage() override { release(); }

    void dispose() override {
        release();
        Image::dispose();
    }

private:
    void release() {
        // Emptied before the release, so `dispose` followed by the destructor gives back one share
        // and not two.
        if (pooled)
            ColorTextureMgr::releaseColorTexture(std::exchange(pooled, nullptr).get());
    }

    Ref<Texture> pooled;
};

} // namespace

Ref<Image> ColorImageMgr::getColorImage(double width, double height, std::uint32_t argb) {
    // The texture is 2 by 2 whatever the image's size, so images of different sizes can share it.
    const auto image = make<ColorImage>(ColorTextureMgr::getColorTexture(TEXTURE_SIDE, TEXTURE_SIDE, argb));
    image->setSize(toInt32(width), toInt32(height));
    return image;
}
