// What differs between the set bonus of emblems and that of gems.
#pragma once

#include "emblems/setBonus/SetBonusTable.h"

struct SetBonusKind {
    static const SetBonusKind emblems, gems;

    const SetBonusTable& (*table)();
    TeamActivation (*ofTeam)();
    std::string (*icon)(int activeLv); // in the main atlas
    int popupKey;
    std::string_view popupLayout;
};

// The payload of the notification that opens a kind's pop-up.
struct SetBonusProgress {
    int level = 0; // of the set bonus
    int num = 0;   // the team's pieces that count for it
};
