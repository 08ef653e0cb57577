/*
 * Looks up every control inside the given slot, so one view can hold several members whose
 * controls have the same names.
 */
#include "summon/codex/memberSlot.h"

#include "core/assets/heroPictures.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/MercInitCfgVo.h"
#include "items/cards/CardFrame.h"

void showCodexMember(BaseView& view, std::string_view slotName, const CodexMember& member) {
    const Control<DisplayObject> slot = view.q(slotName);
    const MercInitCfgVo* kind = member.kind;
    CardFrame(view, {"_L_canvas_yingling_1", "_L_icon_yingling_1"}, slot)
        .showPicture(kind ? heroPictures::head(kind->resId) : "", member.grade);
    view.q("_L_icon_yingling_1", slot)->setGrey(!member.isCollected);
    // The mark needs a kind as well, so an empty slot stays unmarked.
    view.setShown(view.q("_N_bitmap_whd", slot), kind && !member.isCollected);
    heroMarks::showElite(*view.c("_N_canvas_jy", slot), kind ? kind->rank : 0);
    heroMarks::showClass(*view.c("_N_canvas_car", slot), kind ? kind->zhuanzhi : 0);
    // The backing copies the visibility that `showClass` has just settled, so it must come after
    // it.
    view.setShown(view.q("_N_canvas_carbg", slot), view.q("_N_canvas_car", slot)->visible());
}
