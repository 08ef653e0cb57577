// The pictures that a display tree shows, for tests of whether they stay and come back.
#pragma once

#include <set>
#include <string>

class DisplayObject;

using Pictures = std::multiset<std::string>;

constexpr const char* freedPicture = " (freed)"; // ends the entry of one that has lost its texture

// Each by the name of the nearest control and its texture's width. Clips are left out: they change by themselves.
Pictures picturesShown(const DisplayObject& root);
