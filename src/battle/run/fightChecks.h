// The checks before a command that starts a fight: the server takes the try or the money at once, also when the fight
// could not begin here.
#pragma once

constexpr int leftRunText = 992, otherBattleText = 990; // the first is advice for a player who has left a run
constexpr int emptyTeamText = 993, emptyTeamInRoomsText = 1890;

[[nodiscard]] bool isFreeOrWarns(int leftText = leftRunText); // nothing bars another run, seen or unseen
[[nodiscard]] bool hasTeamOrWarns(int warningText = emptyTeamText);
