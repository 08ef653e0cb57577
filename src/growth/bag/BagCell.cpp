/*
 * Fills a cell from its entry: CardFrame draws the picture, frame and badge, and the cell sets the
 * caption, elite mark and tick itself.
 */
#include "growth/bag/BagCell.h"

#include "core/assets/heroPictures.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/MercInitCfgVo.h"
#include "items/cards/CardFrame.h"

// Without a `kind` the entry has its id and the defaults, grade 1 and no picture, so callers may
// pass null.
BagEntry BagEntry::ofHero(int id, const MercInitCfgVo* kind) {
    return kind ? BagEntry{id, heroPictures::head(kind->resId), kind->star, kind->rank} : BagEntry{id};
}

void BagCell::showItem(const BagEntry& entry) {
    name = "entry" + std::to_string(entry.id);
    CardFrame card(*this, {"_N_canvas_tab", "_N_bitmap_icon", "tag", "_N_label_lv"});
    card.showPicture(entry.picture, entry.grade);
    card.showBadge(entry.badge);
    t("_N_label_lv")->setColor(entry.badgeColor);
    setText("_N_label_name", entry.caption);
    t("_N_label_name")->setColor(Color::StarColor(entry.grade));
    heroMarks::showElite(*c("_N_canvas_jy"), entry.rank);
    setShown("_N_canvas_choose", entry.isTicked);
}
