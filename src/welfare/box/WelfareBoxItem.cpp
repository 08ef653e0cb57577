/*
 * Draws one parcel into a list cell, with its name, picture and grade worked out by parcelLook.
 * The button just sends a request; the parcel stays in the manager until takeAward or a new list
 * removes it.
 */
#include "welfare/box/WelfareBoxItem.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/cards/heroMarks.h"
#include "welfare/box/parcelRules.h"
#include "welfare/centre/WelfareRequest.h"

void WelfareBoxItem::onInitView() {
    constexpr int takeText = 1391;
    card = CardFrame(*this, {"_itemTab", "_itemPic", "_countGround", "_num"});
    setText("_btnGet", LanguageConfig::Get(takeText));
    // The id is read at the tap, not when the button is bound, so it belongs to the parcel that
    // the cell holds by then.
    bindTouchEvent("_btnGet", {this, [this] { WelfareRequest::getInstance().takeBox(data()->a_id); }});
    ItemCell::onInitView();
}

void WelfareBoxItem::showItem(const SCMD4100Info& parcel) {
    const AwardLook look = parcelLook(parcel);
    name = "parcel" + std::to_string(parcel.a_id);
    setText("_name", look.name);
    t("_name")->setColor(look.nameColor);
    setText("_des", parcel.e_from);
    card.showPicture(look.picture, look.grade);
    card.showBadge(std::to_string(parcel.d_num));
    heroMarks::showElite(*c("_N_canvas_jy"), look.rank);
}
