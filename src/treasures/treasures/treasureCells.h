// The item cells of the treasure pages: gear cells with a tick and a veil of their own.
#pragma once

#include "heroes/cards/growthRing.h"
#include "items/cards/EquipItem.h"

// Food in the grid, ticked while it is picked.
class TStrongItem : public EquipItem {
public:
    void setInfo(ItemRef item); // its name is "food" and the world id

private:
    bool isChosen(int worldId) const override;
    bool isMasked(const ItemCfg&) const override { return false; }
};

// One of a hero's four slots, ticked while it holds the treasure under work. Anything else in it is veiled.
class TreasureSlot : public EquipItem {
public:
    explicit TreasureSlot(int slot) : EquipItem(nullptr, slot) {}

    void setInfo(ItemRef item, int chosenWorldId);
    void PlayEffect(bool success) { playGrowthRing(ring, *this, success); }

private:
    bool isChosen(int worldId) const override { return worldId == chosen; }
    bool isMasked(const ItemCfg& row) const override;

    int chosen = 0;
    EffectSlot ring;
};
