#include "home/settings/HeadIcon.h"

#include "engine/display/Image.h"
#include "heroes/heroPictures.h"

void HeadIcon::init() {
    ModuleBaseView::init();
    if (const Ref<Sprite> cell = getClassSprite("commonheadicon"))
        addChild(cell);
}

void HeadIcon::setInfo(int headId) {
    name = nameOf(headId);
    setInfo(heroPictures::head(headId));
}

void HeadIcon::setInfo(std::string_view picturePath) {
    const Control<BitmapEx> picture = bitmap("_N_icon_sztx5");
    picture->setTexture(nullptr);
    loadSingleAndFill(picture, picturePath, {this, &HeadIcon::smoothPicture});
}

// A head is larger than the cell, and a holder by itself scales it in steps.
void HeadIcon::smoothPicture() {
    for (const Ref<Image>& image : getClassChildren<Image>(q("_N_icon_sztx5")))
        image->setSmoothing(Smoothing::bilinear);
}
