// Small asset files written into storage, for tests of whatever loads them. Paths begin with "Assets/".
#pragma once

#include <cstdint>
#include <string>

// A PNG of one colour, or a compressed texture when the path has that ending.
void putPicture(const std::string& path, int width, int height, std::uint32_t argb = 0xFFFF0000);

// A picture of 64 x 64 and, beside it, a description with these <frame> elements.
void putAtlas(const std::string& picturePath, const std::string& frames);
