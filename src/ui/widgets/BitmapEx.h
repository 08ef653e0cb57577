// Shows one picture, given by path or by name, and keeps it loaded. The last request wins, the replaced picture is
// given back, and the picture comes back by itself after its view was closed or covered: nobody fills a holder twice.
// It shows nothing until it has a size or takes the picture's.
//
//     bitmap("_N_head")->load(heroPictures::head(id));
//     bitmap("_N_mark")->autoSearchTexture("icon_new", "main");
//     bitmap("_N_head")->clear();
#pragma once

#include "engine/display/Sprite.h"
#include "engine/texture/Texture.h"
#include "ui/widgets/KeptAsset.h"

class Image;

class BitmapEx : public Sprite {
public:
    // A loose picture, by its path from "Assets/" on. The holder is empty until it has come; the empty path clears it,
    // and an unchanged one loads nothing. `filled` runs once, inside the call if the picture is there, never if it
    // fails.
    void load(std::string_view picturePath, const Handler<>& filled = {});
    void loadFitted(std::string_view picturePath); // in its own proportions; it fills a holder of nearly its shape
    void clear() { setTexture(nullptr); }
    const std::string& path() const { return path_; }

    // A picture of an atlas, which is loaded if need be. One that is nowhere empties the holder until a refill.
    void autoSearchTexture(std::string_view pictureName, std::string_view atlasName = {});
    void refill();
    std::string textureName, altasName; // what `refill` looks for

    const Ref<Texture>& texture() const { return texture_; }
    void setTexture(Ref<Texture> value); // one that its giver keeps loaded; null empties the holder

    // While it is on, every new texture is shown in its own size. Either call sizes the present one so.
    bool autoSize() const { return autoSize_; }
    void setAutoSize(bool value);
    void enableAutoSize(bool wanted = true); // as a layout says it: false changes nothing

    // The picture's size, before the holder's own scale.
    double width() const override;
    double height() const override;
    void setWidth(double value) override;
    void setHeight(double value) override;

    void dispose() override;
    void destory();

protected:
    void init() override;

    // The child that draws the texture: the same object each time.
    virtual Ref<DisplayObject> pictureOf(const Ref<Texture>& shown);

private:
    void request(std::string_view picturePath, bool fit, const Handler<>& filled);
    void showLoaded();
    void showNamed();
    void show(Ref<Texture> value);
    void fitPicture();
    void autoAdjustSize();

    KeptAsset kept{*this};
    std::string path_;
    Handler<> whenFilled;
    Ref<Texture> texture_;
    Ref<DisplayObject> picture; // null while empty
    Ref<Image> image;
    double wantedWidth = 0, wantedHeight = 0;
    bool autoSize_ = false, fitted = false;
};
