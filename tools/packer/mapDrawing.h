// Turns the drawing of a scene map (see sample/README.md) into the map file that the client reads.
// The practice server uses it too, so that its parties walk the same maps.
#pragma once

#include "engine/data/xml.h"

// Throws for a sign that it does not know and for a drawing that leaves the map.
pugi::xml_document mapFileFrom(const pugi::xml_node& source, int mapId);
