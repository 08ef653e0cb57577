/*
 * Cuts each shown texture by the grid of that moment and hands the cut to one lasting nine-slice
 * child.
 */
#include "ui/widgets/Bitmap9Ex.h"

#include "ui/widgets/Scale9Image.h"

Ref<DisplayObject> Bitmap9Ex::pictureOf(const Ref<Texture>& shown) {
    Scale9Textures cut(shown, scale9Rect);
    if (slices)
        slices->setTextures(cut);
    else
        slices = make<Scale9Image>(std::move(cut));
    return slices;
}
