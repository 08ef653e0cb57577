// Atlases and effects: a sheet of frames with its description.
// Free functions without state.
#pragma once

#include "output/PictureStore.h"

// The pictures of an atlas or the frames of an effect, by name, each ready to be drawn.
std::map<std::string, Node> framesOf(const Node& atlas);

// The picture file and the description.
std::vector<std::string> makeAtlas(const Node& atlas, const PictureStore& store);
