/*
 * Draws a hero card with level, head, rank sign and a tick while the hero is among the current
 * selections. Each draw first hides the optional marks, so a reused card keeps no sign or tick of
 * its previous hero.
 */
#include "items/equip/EquipMer.h"

#include "core/color/Color.h"
#include "heroes/YLStartManager.h"
#include "heroes/heroPictures.h"

#include <algorithm>

void EquipMer::init() {
    EquipCard::init();
    setUiRPath("item/item_equip_mer.ui");
}

void EquipMer::onInitView() {
    hide("_rank_rab", "_rank");
    draw();
}

// Before the layout stands the hero is only kept; `onInitView` draws it later.
void EquipMer::setInfo(std::optional<MercBaseInfo> hero) {
    _vo = hero;
    if (skin())
        draw();
}

void EquipMer::draw() {
    hide("_jy", "_gou");
    hideBadge();
    const MercInitCfgVo* kind =
        _vo && _vo->mercId > 0 ? YLStartManager::getInstance().getMercInitCfgVo(_vo->mercCfgId) : nullptr;
    if (!kind)
        return showPicture({}, plainGrade);

    showLevel(_vo->mercLv);
    showPicture(heroPictures::head(kind->resId), kind->star);
    if (kind->rank > 0) {
        c("_jy")->setStyle(Color::rankStytle(kind->rank));
        show("_jy");
    }
    setShown("_gou", std::ranges::count(YLSelectManager::getInstance().getSelections(selection), _vo->mercId) > 0);
}
