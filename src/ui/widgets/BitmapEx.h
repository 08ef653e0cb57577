// Holds a picture that it finds by name, and finds it again when its view has reloaded its textures.
// It shares the texture. It shows nothing until it has a size or takes the picture's.
#pragma once

#include "engine/display/Sprite.h"
#include "engine/texture/Texture.h"

class Image;

class BitmapEx : public Sprite {
public:
    // What `refill` looks for. Whoever sets a texture by hand empties `textureName`, or a refill replaces it.
    std::string textureName, altasName;

    const Ref<Texture>& texture() const { return texture_; }
    void setTexture(Ref<Texture> value); // null empties the holder

    // Shows the picture of that name and remembers the names. One that is nowhere empties the holder until a refill.
    void autoSearchTexture(std::string_view pictureName, std::string_view atlasName = {});
    void refill();

    // While it is on, every new texture is shown in its own size. Either call sizes the present one so.
    bool autoSize() const { return autoSize_; }
    void setAutoSize(bool value);
    void enableAutoSize(bool wanted = true); // as a layout says it: false changes nothing

    // The picture's size, before the holder's own scale.
    double width() const override;
    double height() const override;
    void setWidth(double value) override;
    void setHeight(double value) override;

    void destory();

protected:
    void init() override;

    // The child that draws the texture: the same object each time.
    virtual Ref<DisplayObject> pictureOf(const Ref<Texture>& shown);

private:
    void autoAdjustSize();

    Ref<Texture> texture_;
    Ref<DisplayObject> picture; // null while empty
    Ref<Image> image;
    double wantedWidth = 0, wantedHeight = 0;
    bool autoSize_ = false;
};
