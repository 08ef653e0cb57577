/*
 * Draws one active combo, found by its index in the model's _curCombos, and marks it when it is
 * the one shown or when all are.
 */
#include "village/town/VillageBuildComboItem.h"

#include "core/color/Color.h"
#include "village/VillageMgr.h"
#include "village/villageDisplay.h"

void VillageBuildComboItem::onInitView() {
    villageDisplay::keepTouches(*q("_N_btn_choose"));
    ItemCell::onInitView();
}

void VillageBuildComboItem::showItem(const int& index) {
    const VillageMgr& model = VillageMgr::getInstance();
    // The combos can become fewer while this cell still has its old index, so one past the end
    // draws nothing.
    if (index >= std::ssize(model._curCombos))
        return;
    const VillageBuildComboVo& level = *model._curCombos[index].comboCfg;
    name = "activeCombo" + std::to_string(index);
    setText("_N_label_info", level.des);
    t("_N_label_info")->setColor(Color::StarColor(level.quality));
    c("_N_btn_bg")
        ->setStyle(villageDisplay::rowStyle(model._showComboIndex == index ||
                                            model._showComboIndex == VillageMgr::ALL_COMBOS));
}
