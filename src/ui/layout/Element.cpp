#include "ui/layout/Element.h"

#include "engine/base/numbers.h"
#include "ui/style/StringUtil.h"

#include <pugixml.hpp>

#include <cmath>

Element::Element(const pugi::xml_node& node) : node(node.internal_object()) {}

std::vector<Element> Element::children() const {
    std::vector<Element> elements;
    for (const pugi::xml_node child : pugi::xml_node(node))
        if (child.type() == pugi::node_element)
            elements.emplace_back(child);
    return elements;
}

std::string_view Element::text(const char* attribute) const {
    return pugi::xml_node(node).attribute(attribute).value();
}

bool Element::flag(const char* attribute) const {
    return text(attribute) == "true";
}

double Element::number(const char* attribute) const {
    const double value = parseNumber(text(attribute));
    return std::isfinite(value) ? value : 0;
}

double Element::rounded(const char* attribute) const {
    return roundHalfUp(number(attribute));
}

int Element::whole(const char* attribute) const {
    return toInt32(number(attribute));
}

double Element::scale(const char* attribute) const {
    const double value = parseNumber(text(attribute));
    return std::isfinite(value) ? value : 1;
}

std::uint32_t Element::color(const char* attribute) const {
    return toUint32(number(attribute)) & 0xFFFFFF;
}

Rect Element::rect(const char* attribute) const {
    return StringUtil::parseFormatString(text(attribute));
}
