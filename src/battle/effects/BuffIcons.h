// The buffs that each unit shows: the last four that it was given. They last from battle to battle.
#pragma once

#include "battle/effects/Fighters.h"

class BuffIcons : public Owner {
public:
    explicit BuffIcons(Fighters& fighters) : fighters(fighters) {}

    void add(int ownerId, int buffId, int key); // a key that the unit has already changes nothing
    void remove(int ownerId, int key);
    void clear(int ownerId);
    void clearAll();
    void redrawAll(); // after the units may have changed their items

private:
    struct Entry {
        int buffId, key;
    };

    void redraw(int ownerId);

    Fighters& fighters;
    std::map<int, std::vector<Entry>> byOwner; // the oldest first
};
