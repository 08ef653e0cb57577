/*
 * Turns a stage into sorted lines of text, and compares two such texts line by line. Pictures and
 * Lines are the same multiset type, so the texts are simply added to the pictures. The order in
 * the tree therefore doesn't matter, but the number of equal lines does.
 */
#include "support/whatShows.h"

#include "engine/display/Stage.h"
#include "engine/text/TextField.h"
#include "support/picturesShown.h"

#include <algorithm>
#include <regex>
#include <sstream>

namespace {

using Lines = std::multiset<std::string>;

void collectTexts(const Sprite& parent, const std::string& outerName, Lines& lines) {
    // "Ends in 01:30" becomes "Ends in ~". Line breaks are replaced too, because linesOf would
    // otherwise split one text into several entries.
    static const std::regex clock(R"(\d+(:\d\d)+|\d+ ?[dhms秒]\b|\n)");
    for (const Ref<DisplayObject>& child : parent.children()) {
        if (!child->visible())
            continue;
        const std::string& name = child->name.empty() ? outerName : child->name;
        if (const auto* label = dynamic_cast<const TextField*>(child.get()); label && !label->text().empty())
            lines.insert(name + ": " + std::regex_replace(label->text(), clock, "~"));
        else if (const auto* container = dynamic_cast<const Sprite*>(child.get()))
            collectTexts(*container, name, lines);
    }
}

Lines linesOf(const std::string& text) {
    Lines lines;
    std::istringstream stream(text);
    for (std::string line; std::getline(stream, line);)
        lines.insert(line);
    return lines;
}

void tell(const Lines& these, const Lines& those, const char* sign, std::string& text) {
    Lines alone;
    std::ranges::set_difference(these, those, std::inserter(alone, alone.end()));
    for (const std::string& line : alone)
        text += sign + line + '\n';
}

} // namespace

std::string whatShows(const Stage& stage) {
    Lines lines = picturesShown(stage);
    collectTexts(stage, "", lines);
    std::string text;
    for (const std::string& line : lines)
        text += line + '\n';
    return text;
}

// Of "a, a" and "a, b", one to a line, this tells "- a" and "+ b": an equal line cancels only one
// of its kind. Equal screens give an empty text.
std::string difference(const std::string& first, const std::string& second) {
    std::string text;
    tell(linesOf(first), linesOf(second), "- ", text);
    tell(linesOf(second), linesOf(first), "+ ", text);
    return text;
}
