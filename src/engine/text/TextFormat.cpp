/*
 * Compares exactly, capitals included, so "Center" falls to the default as an unknown word does.
 */
#include "engine/text/TextFormat.h"

HAlign hAlignNamed(std::string_view name) {
    return name == "center" ? HAlign::center : name == "right" ? HAlign::right : HAlign::left;
}

VAlign vAlignNamed(std::string_view name) {
    return name == "center" ? VAlign::center : name == "bottom" ? VAlign::bottom : VAlign::top;
}
