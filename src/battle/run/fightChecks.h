// The check of the team before a command that starts a fight: the server takes the try or the money at once, also when
// the fight could not begin here. `MinorController::isFreeOrWarns` tells whether another fight bars the way.
#pragma once

constexpr int emptyTeamText = 993, emptyTeamInRoomsText = 1890;

[[nodiscard]] bool hasTeamOrWarns(int warningText = emptyTeamText);
