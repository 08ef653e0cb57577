// The sample pack's scene maps, read from their drawings, as the client reads them from the pack.
#pragma once

#include "battle/map/MapData.h"

// By the `xmlId` of a copy's row. Throws when there is no such map.
MapData sampleMap(int xmlId);
