/*
 * Loads a picture by path and fits it into the box that the holder had at construction. That box
 * is kept because each fit changes the holder's own size and place.
 */
#include "tips/awards/AwardPicture.h"

#include <algorithm>

AwardPicture::AwardPicture(Ref<BitmapEx> holder)
    : holder(holder), box{holder->x(), holder->y(), holder->width(), holder->height()} {}

void AwardPicture::setPath(const std::string& value) {
    if (value == path)
        return;
    releaseTextures();
    path = value;
    if (!path.empty())
        loadOnceTextures({path}, {this, [this, value] { fill(value); }});
}

void AwardPicture::releaseTextures(const ModuleBaseView* outer) {
    path.clear();
    holder->setTexture(nullptr);
    ModuleBaseView::releaseTextures(outer);
}

void AwardPicture::fill(const std::string& loadedPath) {
    // A load that ends after the path has changed is ignored.
    const Ref<Texture> picture = loadedPath == path ? texture(path) : nullptr;
    if (!picture)
        return;
    // A 200 by 100 picture in a 100 by 80 box gets scale 0.5, so 100 by 50, and sits 15 lower.
    const double scale = std::min(box.width / picture->width(), box.height / picture->height());
    holder->setTexture(picture);
    holder->setSize(picture->width() * scale, picture->height() * scale);
    holder->setPosition(box.x + (box.width - holder->width()) / 2, box.y + (box.height - holder->height()) / 2);
}
