/*
 * Moves the holder to the foot's point once, then sets the pivot after each load.
 */
#include "village/town/StandingPicture.h"

#include "village/villageRows.h"

StandingPicture::StandingPicture(Control<BitmapEx> holder, Point foot, double scale) : holder(holder) {
    holder->setAutoSize(true);
    holder->setScale(scale);
    holder->setPosition(holder->x() + foot.x, holder->y() + foot.y);
}

void StandingPicture::show(const VillageBuildCfg* row) {
    BitmapEx* picture = holder.get();
    // The size is known only after loading, so the pivot is set in the callback: 120 by 90 gives
    // (60, 90).
    holder->load(row ? "Assets/GoodsIcon/building/" + std::to_string(row->icon) + ".png" : "",
                 {picture, [picture] { picture->setPivot(picture->width() / 2, picture->height()); }});
}
