// The rules of the team battles.
#pragma once

#include "pvp/cards/RulesWindow.h"

class PvpTeamTipsView : public RulesWindow {
public:
    PvpTeamTipsView() : RulesWindow("pvpTeamOverServer/team_tips.ui") {}
};
