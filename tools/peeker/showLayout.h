// Puts a layout of the pack on the stage, with its atlas and with the loose pictures that it names.
#pragma once

#include <string>

class PackIndex;
class Studio;

// By its path below "Assets/Ui/". Stricter than the client: every style, atlas or picture that is missing is an error.
void showLayout(Studio& studio, const PackIndex& pack, const std::string& layoutPath);
