// What the player may ask of a plot or a building, with the refusals and questions that come first.
#pragma once

#include "engine/base/Handler.h"

struct VillageBuildCfg;

namespace buildActions {

void build(const VillageBuildCfg& kind); // on the chosen plot; it closes the choice
void askToFinish(int buildingId);
void askToDemolish(int buildingId, const Handler<>& ordered);

} // namespace buildActions
