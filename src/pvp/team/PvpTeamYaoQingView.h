// The captain's call for a teammate.
#pragma once

#include "pvp/cards/InviteWindow.h"
#include "pvp/team/PvpTeamOverServerCtr.h"

// Gives the shared invite window its layout and usual words, and passes the chosen channel and
// text to the controller, which sends them.
class PvpTeamYaoQingView : public InviteWindow {
public:
    PvpTeamYaoQingView() : InviteWindow("pvpTeamOverServer/team_invite.ui", usualWordsText) {}

private:
    static constexpr int usualWordsText = 2001;

    void invite(int channel, const std::string& words) override {
        PvpTeamOverServerCtr::getInstance().toInvite(channel, words);
    }
};
