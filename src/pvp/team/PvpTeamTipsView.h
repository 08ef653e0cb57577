// The rules of the team battles.
#pragma once

#include "ui/windows/RulesWindow.h"

class PvpTeamTipsView : public RulesWindow {
public:
    PvpTeamTipsView() : RulesWindow({.layout = "pvpTeamOverServer/team_tips.ui", .veil = Veil::dark}) {}
};
