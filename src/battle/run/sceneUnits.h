// What stands on a copy's map when its run begins.
#pragma once

#include "battle/run/CopyScreen.h"

struct CopyVo;

namespace sceneUnits {

// The collections, the monster groups, the entrance and the role.
void place(CopyScreen::Field& field, const CopyVo& copy);

// The name of a clip that each main hero has its own of, such as "win3".
std::string getMSUnitKeyByCreateCfgId(const std::string& key, int cfgId);
std::string roleKey(const std::string& key); // for the player's

} // namespace sceneUnits
