// Many pictures on one, each with its rim repeated around it so that smoothing never shows a neighbour.
// A plain value.
#pragma once

#include "output/Bitmap.h"

struct Sheet {
    explicit Sheet(const std::vector<Bitmap>& pictures);

    Bitmap bitmap;
    std::vector<Area> places; // in the order of the pictures
};

// One line of a sheet's description: <tag name="value" .../>.
std::string xmlLine(const std::string& start, const std::vector<std::pair<const char*, int>>& numbers,
                    const std::string& end = "/>");
