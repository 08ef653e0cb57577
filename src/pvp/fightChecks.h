// The checks before a request to fight, to be chained with `&&`: the first that fails shows its warning.
#pragma once

constexpr int emptyTeamText = 993, emptyTeamInRoomsText = 1890;

bool holdsOrWarns(bool condition, int warningText);
bool hasTeamOrWarns(int warningText = emptyTeamText);
