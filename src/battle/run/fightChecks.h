// The check that the battle team has a hero, before a request to fight.
#pragma once

constexpr int emptyTeamText = 993, emptyTeamInRoomsText = 1890;

[[nodiscard]] bool hasTeamOrWarns(int warningText = emptyTeamText);
