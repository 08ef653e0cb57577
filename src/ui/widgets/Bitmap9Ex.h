// A picture holder that draws its texture as nine slices. It shares the texture.
#pragma once

#include "ui/widgets/BitmapEx.h"

class Scale9Image;

class Bitmap9Ex : public BitmapEx {
public:
    Rect scale9Rect; // cuts the next texture

protected:
    Ref<DisplayObject> pictureOf(const Ref<Texture>& shown) override;

private:
    Ref<Scale9Image> slices;
};
