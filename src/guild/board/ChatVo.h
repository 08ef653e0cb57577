// One line of the guild's board or of the world chat, as a plain value. The guild's model makes the board's.
#pragma once

#include "engine/base/Handler.h"

#include <string>

struct ChatVo {
    enum Kind : int {
        TYPE_NORMAL = 1, // a member's message, or a notice about one
        TYPE_CALLHELP = 2,
        TYPE_APPLY = 3,
        TYPE_UNUSE = 4,             // no page shows it
        TYPE_MYS_YAOQING = 6,       // an invitation to the sender's treasure hunt,
        TYPE_YLD_YAOQING = 10,      // to a room of the hero hall,
        TYPE_TEAM_PVP_YAOQING = 11, // or to a team battle
    };

    static bool isInvitation(int kind) {
        return kind == TYPE_MYS_YAOQING || kind == TYPE_YLD_YAOQING || kind == TYPE_TEAM_PVP_YAOQING;
    }

    std::string timeStr() const; // how long ago it was said

    int accountId = 0;
    std::string title; // who speaks; empty on a notice
    std::string text;
    int time = 0;                      // in server seconds
    int param = 0;                     // the room of an invitation
    Handler<> confirmFunc, cancelFunc; // help, accept or join; refuse
    std::string progressTxt;           // of a call for help
    double progressNum = 0;            // from 0 to 1
    int type = TYPE_NORMAL;
    int iconId = 0, lev = 0, faminlyId = 0; // the sender's head picture, level and guild
    bool isWorldLine = false;
};
