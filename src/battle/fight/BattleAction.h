// The entries of a battle's timeline, as plain values. A change of hit points below 0 is a loss.
#pragma once

#include <vector>

struct HitInfo {
    int hitId = 0; // the target
    int damageHp = 0;
    int fullDamageHp = 0;
    bool isBaoJi = false;   // critical
    bool isGeDang = false;  // blocked
    bool isShanBi = false;  // dodged
    bool isFenDan = false;  // taken on another's behalf
    bool isFanTan = false;  // reflected
    bool isTiaoXin = false; // taunted
    bool isWuDao = false;

    int figure() const { return fullDamageHp != 0 ? fullDamageHp : damageHp; } // what the player is shown
};

struct BuffInfo {
    int owner = 0;
    int buffId = 0; // also the key of its icon
    int buffUID = 0;
    int remainTime = 0; // 0: the buff ends
};

struct BattleAction {
    int timestamp = 0;
    int shotId = 0; // the actor
    int skillId = 0;
    int damageHp = 0; // the actor's own change
    std::vector<HitInfo> hits{};
    std::vector<BuffInfo> buffs{};
};

// One tick of a lasting effect.
struct BuffDamage {
    int timestamp = 0;
    int ownerId = 0;
    int buffId = 0;
    int damageHp = 0;
    int maxHpChange = 0;
};
