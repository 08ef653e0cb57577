#include "heroes/cards/EquipMer.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>

void EquipMer::init() {
    ModuleBaseView::init();
    setUiRPath("item/item_equip_mer.ui");
}

void EquipMer::onInitView() {
    card = CardFrame(*this, {"_tab", "_head", "_lv_bg", "_lv"});
    hide("_rank_rab", "_rank");
    draw();
}

void EquipMer::setInfo(std::optional<MercBaseInfo> hero) {
    _vo = hero;
    if (skin())
        draw();
}

void EquipMer::draw() {
    hide("_jy", "_gou");
    card.hideBadge();
    const MercInitCfgVo* kind =
        _vo && _vo->mercId > 0 ? YLStartManager::getInstance().getMercInitCfgVo(_vo->mercCfgId) : nullptr;
    if (!kind)
        return card.showPicture({}, CardFrame::plainGrade);

    card.showLevel(_vo->mercLv);
    card.showPicture(heroPictures::head(kind->resId), kind->star);
    if (kind->rank > 0) {
        c("_jy")->setStyle(Color::rankStytle(kind->rank));
        show("_jy");
    }
    setShown("_gou", std::ranges::count(YLSelectManager::getInstance().getSelections(selection), _vo->mercId) > 0);
}
