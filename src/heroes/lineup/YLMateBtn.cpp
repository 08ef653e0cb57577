/*
 * The frame is compared with `_curCombo` only as the item is shown, so a new current combo needs
 * the list filled again.
 */
#include "heroes/lineup/YLMateBtn.h"

#include "core/color/Color.h"
#include "heroes/lineup/YLMateMgr.h"
#include "heroes/roster/heroRows.h"

void YLMateBtn::showItem(const MercComboVo* const& combo) {
    name = "combo" + std::to_string(combo->id);
    setText("_N_btn_title", combo->name);
    b("_N_btn_title")->setFontColor(Color::StarColor(combo->star));
    setShown("_N_btn_bg", combo == YLMateMgr::getInstance()._curCombo);
}
