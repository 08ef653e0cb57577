/*
 * Shows one head picture in a cell built from a loaded class; head 12 names its cell `head12`.
 */
#include "home/settings/HeadIcon.h"

#include "core/assets/heroPictures.h"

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
    bitmap("_N_icon_sztx5")->load(picturePath);
}
