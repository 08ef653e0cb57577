/*
 * Fills a room's row by turning the server's record into the common RoomEntry and adding a
 * coloured difficulty line to what RoomRow shows. A join goes through the team check first and
 * then to the server.
 */
#include "towers/hall/RoomItem.h"

#include "battle/run/fightChecks.h"
#include "core/color/ColorTxt.h"
#include "core/tables/LanguageConfig.h"
#include "towers/hall/HZCopyCtrl.h"
#include "towers/hall/hallRules.h"

RoomItem::RoomItem()
    : RoomRow({.layout = "ylhouse/item_room.ui",
               .levelPhrase = "LV.{0}",
               .powerText = 1891,
               .joinText = 1892,
               .fullText = 1893}) {}

RoomEntry RoomItem::entryOf(const SCMD4910Info& room) {
    return {.id = room.a_roomId,
            .players = room.c_mateNum.value,
            .captain = room.e_captainName,
            .head = room.f_captainIcon.value,
            .level = room.h_captainLv.value,
            .power = room.g_captainPower,
            .difficulty = room.b_diffType.value};
}

void RoomItem::onInitView() {
    // Made before the base class sets itself up, so that the line exists should that step already
    // show a room.
    difficultyLine = make<ColorTxt>(t("_N_lbl_difficul").get());
    RoomRow::onInitView();
}

void RoomItem::showItem(const RoomEntry& room) {
    constexpr int difficultyText = 1889;
    RoomRow::showItem(room);
    std::vector<TextSegment> line;
    if (const hallRules::Difficulty* row = hallRules::difficulty(room.difficulty))
        line = {{LanguageConfig::Get(difficultyText)}, {LanguageConfig::Get(row->nameText), row->colorInList}};
    // Set also when the difficulty has no row: the empty line then clears the text of a room shown
    // here before.
    difficultyLine->setTxtArr(line);
}

void RoomItem::join(int roomId) {
    // Without a team the player gets the warning for the room list, and no request is sent.
    if (hasTeamOrWarns(emptyTeamInRoomsText))
        HZCopyCtrl::getInstance().toJoin(roomId);
}
