/*
 * Fills a lobby row from a `RoomEntry` and passes a press on its button to the derived row's
 * `join`. The count of players against `roomRules::seats` decides both whether the button is
 * greyed out and whether a press counts.
 */
#include "pvp/cards/RoomRow.h"

#include "core/assets/heroPictures.h"
#include "core/tables/LanguageConfig.h"
#include "pvp/roomRules.h"

void RoomRow::onInitView() {
    bindTouchEvent("_N_btn_join", {this, [this] {
                                       // Checked at the moment of the press, against the entry the
                                       // row holds then: a row may have no entry, or its room may
                                       // be full.
                                       if (data() && data()->players < roomRules::seats)
                                           join(data()->id);
                                   }});
    ItemCell::onInitView();
}

void RoomRow::showItem(const RoomEntry& room) {
    const bool isOpen = room.players < roomRules::seats;
    name = "room" + std::to_string(room.id);
    setText("_N_lbl_fangjian_value", roomRules::numberOf(room.id));
    setText("_N_lbl_name", room.captain);
    setText("_N_lbl_lv", LanguageConfig::phrase(wording.levelPhrase, room.level));
    setText("_N_lbl_fight_value", LanguageConfig::Get(wording.powerText) + std::to_string(room.power));
    bitmap("_N_bitmap_head")->load(heroPictures::headOfAnother(room.head));
    b("_N_btn_join")->setGreyedOut(!isOpen);
    setText("_N_btn_join", LanguageConfig::Get(isOpen ? wording.joinText : wording.fullText));
}
