// What the rules of the emblem tower, its exploration and the gem tower share.
#pragma once

#include "net/records/towers.h"
#include "towers/emblem/HZCopyVo.h"

class Session;

namespace towers {

// The member "emblemTower" of an account's state.
struct EmblemClimb {
    int floor = 1; // the next to fight
    List<SCMD2015Info> exploration;
    List<int> holders; // an account for each champion's slot, or 0 for its monsters
};
BOOST_DESCRIBE_STRUCT(EmblemClimb, (), (floor, exploration, holders))

const HZCopyVo* emblemFloor(int id); // or null
void tellEmblemTower(Session& session, const EmblemClimb& climb);

// In crystals, or in diamonds when those fall short. False, with the request refused, when both do.
[[nodiscard]] bool payForReset(Session& session, int price);

} // namespace towers
