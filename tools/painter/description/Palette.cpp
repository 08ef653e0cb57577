#include "description/Palette.h"

#include "description/formula.h"

namespace {

bool isHexColour(const std::string& word) {
    return word.size() == 6 && word.find_first_not_of("0123456789ABCDEFabcdef") == word.npos;
}

} // namespace

void Palette::add(const Node& palette) {
    for (const auto& [name, colours] : palette.attributes)
        if (names.emplace(name, colours).first->second != colours)
            palette.fail("gives " + name + " a second meaning");
}

void Palette::resolve(Node& node) const {
    for (auto& [name, value] : node.attributes) {
        if (name == "fill")
            value = resolveFill(value);
        else if (name == "outline")
            value = resolveOutline(value);
        else if (name == "shadow")
            value = split(value).at(0) + ' ' + resolveFill("shadow");
    }
}

std::string Palette::resolveFill(const std::string& fill) const {
    std::string resolved;
    for (const auto& word : split(fill)) {
        const auto suffix = std::min(word.find_first_of("/@"), word.size());
        for (const auto& colour : coloursOf(word.substr(0, suffix)))
            resolved += colour + word.substr(suffix) + ' ';
    }
    return resolved;
}

std::string Palette::resolveOutline(const std::string& outline) const {
    std::string resolved;
    for (const auto& band : split(outline, ";")) {
        const auto words = split(band);
        if (words.size() != 2)
            throw std::runtime_error("has an outline that isn't \"width colour; width colour\"");
        resolved += words[0] + ' ' + resolveFill(words[1]) + ';';
    }
    return resolved;
}

std::vector<std::string> Palette::coloursOf(const std::string& word) const {
    if (isHexColour(word))
        return {word};
    const auto dot = word.find('.');
    const auto found = names.find(word.substr(0, dot));
    if (found == names.end())
        throw std::runtime_error("uses the unknown colour " + word);
    const auto colours = split(found->second);
    if (dot == word.npos)
        return colours;
    const double index = evaluate(word.substr(dot + 1));
    if (index < 0 || index >= colours.size())
        throw std::runtime_error("uses " + word + ", but the row is shorter");
    return {colours[static_cast<std::size_t>(index)]};
}
