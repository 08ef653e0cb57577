// Where a player taps to reach and use the equipment screen, for walks. Each throws when there is no such thing.
#pragma once

#include "engine/base/Owner.h"

class DisplayObject;
class EquipItem;

namespace gearScreen {

Ref<DisplayObject> homeButton(); // null until the home page has built it
Ref<DisplayObject> hero(int mercId);
Ref<EquipItem> cell(int worldId); // in a grid or a slot
Ref<EquipItem> slot(int number);

} // namespace gearScreen
