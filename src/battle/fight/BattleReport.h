// The plain-text report of one battle, told line by line as it plays. A desktop keeps it in a file.
#pragma once

#include "battle/fight/BattleAction.h"

#include <string>

class BattleReport {
public:
    // `isDown`: the unit has no hit points left after the change.
    void addSkill(const BattleAction& action);
    void addOwnChange(const BattleAction& action, bool isDown);
    void addHit(const HitInfo& hit, bool isDown);
    void addBuff(const BuffInfo& buff);
    void addTick(const BuffDamage& tick, bool isDown);

    void save(int battleId) const; // a failed write is ignored
    static std::string path(int battleId);

private:
    std::vector<std::string> lines;
};
