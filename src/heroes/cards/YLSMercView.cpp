/*
 * Extends the shared hero card with a class line, blanked when the hero has no template.
 */
#include "heroes/cards/YLSMercView.h"

#include "heroes/roster/MercInitCfgVo.h"

void YLSMercView::showLook(const MercInitCfgVo* kind) {
    HeroCard::showLook(kind);
    setText("_class", kind ? kind->zhuanzhiDes : "");
}
