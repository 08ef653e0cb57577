// A room's row in the hall of the team battles.
#pragma once

#include "pvp/cards/RoomRow.h"
#include "pvp/team/PvpTeamOverServerCtr.h"
#include "pvp/team/teamRules.h"

// Fits the common RoomRow to the team battles: the constructor gives it the layout and texts, and
// entryOf turns a room's record into the entry that a row shows. join passes the room's id on only
// when teamRules::mayJoin() agrees; otherwise no request to join is made.
class PvpTeamItem : public RoomRow {
public:
    PvpTeamItem()
        : RoomRow({.layout = "pvpTeamOverServer/item_room.ui",
                   .levelPhrase = "Lv.{0}",
                   .powerText = 1982,
                   .joinText = 1983,
                   .fullText = 1984}) {}

    static RoomEntry entryOf(const SCMD5506Info& room) {
        return {.id = room.a_roomId,
                .players = room.b_teamMateNum.value,
                .captain = room.d_captainName,
                .head = room.e_captainIcon.value,
                .level = room.g_captainLv.value,
                .power = room.f_captainPower};
    }

private:
    void join(int roomId) override {
        if (teamRules::mayJoin())
            PvpTeamOverServerCtr::getInstance().toJoin(roomId);
    }
};
