// The orders for one round of a hand battle: each living hero of the team in turn picks one of its five slots.
// The team has one skill of the fourth slot and one ultimate a round.
#pragma once

#include "battle/fight/BattleCondition.h"
#include "net/records/battle.h"

class SkillSelection {
public:
    static constexpr int SLOTS = 5, BIG_SLOT = 4, ULTIMATE_SLOT = 5; // slots count from 1

    struct Slot {
        enum State { empty, free, resting, taken, lacksAnger }; // taken: by another hero in this round

        State state = empty;
        int skillId = 0;
        int roundsLeft = 0; // while it rests
    };

    explicit SkillSelection(const BattleUnits& team);

    bool isComplete() const { return picks.size() == heroes.size(); }
    const std::vector<CCMD2101Info>& orders() const { return picks; }

    // Of the hero whose turn it is, while the selection isn't complete.
    int heroId() const { return heroes.at(picks.size()).battleId; }
    Slot slot(int number) const;
    int highestFreeSlot() const; // 0 when there is none
    void pick(int number);       // a free slot, or 0 for no skill; then it is the next hero's turn

    bool isAngerFull = false; // it may become so while the team picks

private:
    std::vector<BattleCondition> heroes;
    std::vector<CCMD2101Info> picks;
    bool hasSelectBig = false, hasSelectAoyi = false;
};
