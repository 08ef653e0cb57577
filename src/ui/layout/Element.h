// One element of a layout or of the style sheet, with the ways in which their attributes are read.
// It only looks into its document, which must outlive it.
#pragma once

#include "engine/base/geometry.h"

#include <cstdint>
#include <string_view>
#include <vector>

namespace pugi {
class xml_node;
struct xml_node_struct;
} // namespace pugi

class Element {
public:
    explicit Element(const pugi::xml_node& node);

    std::vector<Element> children() const;

    std::string_view text(const char* attribute) const; // empty when missing
    bool flag(const char* attribute) const;             // only "true" is true

    // Decimal, or hexadecimal after "0x". What is missing or no number reads as 0.
    double number(const char* attribute) const;
    double rounded(const char* attribute) const; // halves upwards
    int whole(const char* attribute) const;      // cut toward zero
    double scale(const char* attribute) const;   // "NaN" and "undefined" mean 1
    std::uint32_t color(const char* attribute) const;
    Rect rect(const char* attribute) const;

private:
    pugi::xml_node_struct* node;
};
