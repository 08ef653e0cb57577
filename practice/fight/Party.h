// One side of a battle, as a plain value. What a battle leaves of it can go into the next.
#pragma once

#include "core/fields/record.h"

#include <string>
#include <vector>

namespace fight {

constexpr int plainSlot = 0, fourthSlot = 3, ultimateSlot = 4, slotCount = 5;
constexpr int fullAnger = 100;
constexpr int angerOnTheWire = 100; // it travels in hundredths

struct Fighter {
    struct Slot {
        int skill = 0; // 0: not open
        int talent = 0;
    };

    bool isAlive() const { return hp > 0; }

    int id = 0;    // a hero's own; a battle numbers the foe's fighters anew
    int cfgId = 0; // a hero template, or a monster row
    int level = 1, advance = 0;
    int attack = 0, defence = 0, hp = 0, maxHp = 0;
    std::vector<Slot> slots = std::vector<Slot>(slotCount);
};
BOOST_DESCRIBE_STRUCT(Fighter::Slot, (), (skill, talent))
BOOST_DESCRIBE_STRUCT(Fighter, (), (id, cfgId, level, advance, attack, defence, hp, maxHp, slots))

struct Party {
    bool isMonsters() const { return account == 0; }

    int account = 0;
    std::string name{};                   // of the player, or of the first monster
    std::vector<Fighter> team{}, mates{}; // the captain first
    int matesAccount = 0;                 // of a second rival, who leads the mates
    std::string matesName{};
    int anger = 0;
    int aura = 0; // the buff that stands for the captain's leader skill, or 0
};
BOOST_DESCRIBE_STRUCT(Party, (), (account, name, team, mates, matesAccount, matesName, anger, aura))

} // namespace fight
