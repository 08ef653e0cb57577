// One of the player's heroes: what it is, how far it has grown and where it stands.
// A plain value; `YLStartManager` holds the current ones.
#pragma once

struct MercBaseInfo {
    // The values of `isChuZhan`, and the captain's `pos`.
    static constexpr int BENCH = 0, BATTLE_TEAM = 1, MATES = 2;
    static constexpr int CAPTAIN_POS = 1;

    int mercId = 0;
    int mercCfgId = 0;
    int mercLv = 0;
    int isChuZhan = BENCH;
    int pos = 0; // the battle team and the mates share one numbering
    int mercExp = 0;
    int tupoNum = 0; // breakthroughs done
    int isLock = 0;
    int advanLv = 0;

    bool operator==(const MercBaseInfo&) const = default;
};
