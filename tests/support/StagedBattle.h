// Battles that no server has sent, played on the real copy screen with the sample's first stage. Tests, screen walks
// and the benchmarks share it, so it needs no test framework. Its user lets the time pass.
#pragma once

#include "battle/fight/BattlePlayback.h"
#include "net/records/battle.h"

class StagedBattle : public Owner {
public:
    static constexpr int firstHero = 1, firstMonster = 101; // battle ids count up from these; heroes 6 to 10 are mates
    static constexpr int fullHealth = 9000;
    static constexpr int blizzard = 403, wintersTale = 904; // both hit every enemy and leave a buff

    ~StagedBattle() override;

    // Every hero has the skills 2, 301, 601, 303 and 903.
    void open(int heroes);
    bool isOpen() const;

    static SCMD2100 against(int monsters, List<SCMD2100Action> actions = {}); // it has a next turn, so it never ends
    static SCMD2100Action volley(int attacker, int skill, int firstTarget, int targets, int change, int buff = 0);
    void play(const SCMD2100& record);

    // Ten units a side, each with four buffs and an aura, under clouds and leaves, and this skill again and again.
    // It needs ten heroes.
    void playBusiest(int skill, int actions);

private:
    void populate();

    BattlePlayback playback{{}};
    bool isMapLoaded = false;
};
