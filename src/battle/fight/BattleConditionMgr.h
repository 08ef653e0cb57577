// The battle state: the units of the run with their hit points, and the record that is being played. The own side
// lasts from battle to battle. Units are found by battle id; an unknown one gives null.
#pragma once

#include "battle/fight/BattleCondition.h"
#include "battle/fight/BattleTimeline.h"
#include "ui/mvc/MGManager.h"

#include <deque>
#include <set>

class BattleConditionMgr : public Model<BattleConditionMgr> {
public:
    static constexpr int MONSTER = 0, OWN_HERO = 1, MATE = 2, ENEMY_HERO = 3; // the kinds of units
    static constexpr std::size_t TEAM_PLACES = 5;

    BattleConditionMgr();

    void clearBattleCondition(); // at the start of a run
    void addYlConditions(BattleCondition unit) { team.push_back(std::move(unit)); }
    void addYZYLConditions(BattleCondition unit) { mates.push_back(std::move(unit)); }
    void addEMYLConditions(BattleCondition unit) { enemies.push_back(std::move(unit)); }
    void addMonConditions(BattleCondition unit) { monsters.push_back(std::move(unit)); }

    // Refuses, with a line in the log, a record that gives an own hero other hit points than the run knows.
    bool setBattleProcess(const SCMD2100& record);

    BattleUnits getAllYLConditions() const; // the team; where there are mates, they follow from the sixth place
    BattleUnits getMyYLConditions() const;  // the team alone
    BattleUnits getEMYLConditions() const;
    BattleUnits getLiveMonConditiions() const;

    const BattleCondition* getCondition(int id) const;
    const BattleCondition* getYLCondition(int id) const; // of the own side
    const BattleCondition* getEmCodition(int id) const;
    const BattleCondition* getMonCondition(int id) const;
    int getYLType(int id) const; // the kind; an unknown id counts as a monster
    bool isFriend(int id) const { return getYLType(id) == OWN_HERO || getYLType(id) == MATE; }
    static bool isMyYL(int account);
    std::string getName(int id) const;      // for the report
    int getSkillCD(int id, int slot) const; // slots from 1; 98 for the ultimate's, 99 for a unit without a row

    bool damage(int id, int change); // true when the unit is down afterwards, or unknown
    void resetHp(int id, int hp);
    void changeMaxHp(int id, int change);

    bool isWin() const { return won; }
    bool isOverTime() const; // lost although the team still stands
    bool hasNextTurn() const { return _battleType == SCMD2100::HAND && _nextTurn != SCMD2100::NO_NEXT_TURN; }
    int myTeamId() const { return ownTeamId; }

    // The heroes that have gained a level since the record was loaded.
    const std::set<int>& levups() const { return levelled; }
    bool hasLevUp() const { return !levelled.empty(); }
    bool inLevups(int id) const { return levelled.contains(id); }

    BattleTimeline timeline;
    std::vector<SCMD2100Aura> _auras;
    int _battleType = 0, _nextTurn = 0;
    double teamAnger = 0; // in hundredths of what the bar shows
    int maxAnger = 100;

private:
    BattleCondition* changeable(int id) { return const_cast<BattleCondition*>(getCondition(id)); }
    bool matchesOwnSide(const SCMD2100& record) const;
    void takeUnits(const SCMD2100& record);
    void onLevelChange(Event& event);

    std::deque<BattleCondition> team, mates, enemies, monsters;
    std::vector<SCMD2100SkillCD> cooldowns;
    std::set<int> levelled;
    bool won = false;
    int ownTeamId = 0;
};

inline BattleConditionMgr& runningBattle() {
    return BattleConditionMgr::getInstance();
}
