/*
 * Fills both kinds of catalogue row from a combo record. The larger asks VillageMgr which row of
 * the same combo id is reached now, the smaller looks for its own row among the current ones.
 * Neither keeps the answer, so a change shows when the row is filled again.
 */
#include "village/combos/comboCells.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "village/VillageMgr.h"
#include "village/villageDisplay.h"

#include <algorithm>

void ComboCell::onInitView() {
    villageDisplay::keepTouches(*q("_N_btn_choose"));
    ItemCell::onInitView();
}

void VillageComboBItem::showItem(const VillageBuildComboVo* const& row) {
    const VillageBuildComboVo* reached = VillageMgr::getInstance().getCurComboInfoByID(row->id);
    name = "combo" + std::to_string(row->id);
    setText("_N_label_combodes", row->title);
    setText("_N_label_comboatt", reached ? reached->valDes : LanguageConfig::phrase("未激活"));
    t("_N_label_comboatt")->setColor(reached ? Color::StarColor(reached->quality) : villageDisplay::grey);
}

void VillageComboSItem::showItem(const VillageBuildComboVo* const& row) {
    const VillageMgr& model = VillageMgr::getInstance();
    name = "comboLevel" + std::to_string(row->lv);
    setText("_N_label_des", model.getComboDes(*row));
    setText("_N_label_combo", row->valDes);
    t("_N_label_combo")->setColor(Color::StarColor(row->quality));
    // Compares pointers, so another level of the same combo does not mark this row.
    c("_N_canvas_bg")->setStyle(villageDisplay::rowStyle(std::ranges::count(model.getCurComboArr(), row) > 0));
}
