// Which rows the compose page lists, in which order, and which of them the bag can pay for.
// Plain functions over the tables and the bag.
#pragma once

#include <string_view>
#include <vector>

struct EquipComposeCfg;

namespace composeRules {

constexpr int anySlot = 0;

// Of the pieces' levels, both ends included.
struct Band {
    int low = 0, high = 0;

    bool operator==(const Band&) const = default;
};

// The filters are told by the words on their buttons. Other words mean any slot, and the band around the team's level.
int slotNamed(std::string_view face);
Band bandNamed(std::string_view face, int teamLevel);
Band bandAround(int teamLevel);

bool isEnough(const EquipComposeCfg& row); // the bag holds every material

// First what can be made, then what has some of its materials; in each group by falling level.
// Rows that name an item which the item table lacks are left out.
std::vector<const EquipComposeCfg*> listed(int slot, Band band);

} // namespace composeRules
