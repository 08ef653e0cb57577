// Puts pictures side by side on one sheet, each under the name of its file and at most as large as the stage.
#pragma once

#include <string>
#include <vector>

class Studio;

void drawSheet(Studio& studio, const std::vector<std::string>& pictureFiles, const std::string& pngFile);
