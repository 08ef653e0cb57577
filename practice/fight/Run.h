// The script maker: a party's run through a copy, with the records of its battles and what it wins.
// All is settled when it is made, but for a last battle that is fought by hand.
#pragma once

#include "practice/fight/Battle.h"
#include "practice/fight/Loot.h"
#include "practice/fight/routes.h"

namespace fight {

struct RunPlan {
    CopyVo copy;
    Party party;
    std::vector<Party> opponents{}; // for duels and bosses: a few steps, then a battle each, in place of the tour
    int strength = 100;             // of the copy's placed groups, per cent
    int roundLimit = usualRoundLimit;
    bool endsByHand = false;
    std::vector<int> openedBoxes{};
    int openingStory = 0, bossStory = 0; // of a tour: their first lines, or 0
    bool showsOvertime = true; // else a team that still stands at the limit is shown as the winner, though it is none
};

SCMD2002 sceneOf(const RunPlan& plan);

class Run {
public:
    Run(RunPlan plan, int number); // the number gives the dice and the battle ids

    const SCMD2100* recordOf(int battleId) const;                              // of an automatic battle
    const Battle* handBattle() const { return awaited ? &*awaited : nullptr; } // while it is undecided
    SCMD2100 playRound(const Orders& orders);                                  // of that battle
    void playOut();                                                            // that battle, without its player

    RunPlan plan; // its party and its opened boxes follow the run
    SCMD20000 script;
    std::vector<Outcome> outcomes; // of the battles so far
    Loot loot;
    int rate = 0;
    bool won = false;

private:
    void tour(const MapData& map);
    void march(const MapData& map);
    void stepTo(std::optional<Tile> tile, int rateThere);
    void addEvent(SCMD20000Event event);
    void tell(int story);
    void fight(const Party& foe, int groupId, bool isLast);
    void takeOutcome(const Battle& battle);
    void endHandBattle();
    void finish();
    bool isLost() const { return !outcomes.empty() && !outcomes.back().won; }

    int number;
    Dice dice;
    std::vector<SCMD2100> records;
    std::optional<Battle> awaited;
    int groupMet = 0; // in the present battle; 0 for an opponent
};

} // namespace fight
