// What a skill does, from skills.json, with the cooldowns of the client's table. Skills last for the run.
#pragma once

namespace fight {

enum class Targets { oneEnemy, allEnemies, weakestFriend, allFriends };
enum class Buff { none, attackUp, defenceDown, poison, regeneration, stun }; // the ids of the buff table

struct Skill {
    static const Skill& of(int id); // throws for one that either file lacks

    bool heals() const { return targets == Targets::weakestFriend || targets == Targets::allFriends; }

    int power = 0; // per cent
    Targets targets = Targets::oneEnemy;
    Buff buff = Buff::none;
    int rounds = 0; // of the buff
    int cooldown = 0, firstCooldown = 0;
};

} // namespace fight
