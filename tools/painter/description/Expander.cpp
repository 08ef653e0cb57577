#include "description/Expander.h"

#include "description/formula.h"

#include <cmath>
#include <cstdio>
#include <set>

struct Expander::Scope {
    Attributes parameters;
    const Nodes* callersChildren = nullptr;
    int depth = 0;
};

namespace {

constexpr int deepestCall = 40;

using Names = std::set<std::string>;

const Names commonAttributes = {"name", "file",  "trim", "x",    "y",    "cx",   "cy",      "w",      "h",    "size",
                                "in",   "alpha", "turn", "flip", "mode", "clip", "outline", "shadow", "scale"};

Names withFill(Names names) {
    names.insert({"fill", "from", "to", "along"});
    return names;
}

const std::map<std::string, Names> ownAttributes = {
    {"group", {}},
    {"picture", {}},
    {"atlas", {}},
    {"effect", {"frames", "anchor"}},
    {"font", {"lineHeight", "base", "spacing", "characters"}},
    {"rect", withFill({"r", "stroke", "soft"})},
    {"disc", withFill({"stroke", "soft"})},
    {"polygon", withFill({"points", "r", "stroke", "soft"})},
    {"star", withFill({"tips", "inner", "r", "stroke", "soft"})},
    {"line", withFill({"points", "stroke", "soft"})},
    {"arc", withFill({"start", "sweep", "stroke", "taper", "soft"})},
    {"glyph", withFill({"is", "stand"})},
    {"text", withFill({"is", "fit", "spacing"})},
    {"sound", {"tempo", "echo", "volume"}},
    {"voice", {"notes", "step", "at", "times", "volume", "partials", "attack", "decay", "release", "vibrato"}},
    {"sweep", {"pitch", "at", "length", "attack", "noise", "volume"}},
};

void checkAttributes(const Node& node) {
    const auto own = ownAttributes.find(node.tag);
    if (own == ownAttributes.end())
        node.fail("is neither a known element nor a recipe");
    for (const auto& [name, value] : node.attributes)
        if (!commonAttributes.contains(name) && !own->second.contains(name))
            node.fail("has no attribute " + name);
}

std::string numberText(double value) {
    char text[32];
    std::snprintf(text, sizeof text, "%.10g", std::round(value * 1e4) / 1e4 + 0.0);
    return text;
}

std::string valueOf(const std::string& formula, const Attributes& parameters) {
    if (parameters.contains(formula))
        return parameters.at(formula);
    return numberText(evaluate(formula, [&](const std::string& name) {
        return parameters.contains(name) ? std::optional(evaluate(parameters.at(name))) : std::nullopt;
    }));
}

std::string substitute(std::string text, const Attributes& parameters) {
    for (auto open = text.find('{'); open != text.npos; open = text.find('{', open)) {
        const auto close = text.find('}', open);
        if (close == text.npos)
            break;
        const auto value = valueOf(text.substr(open + 1, close - open - 1), parameters);
        text.replace(open, close - open + 1, value);
        open += value.size();
    }
    return text;
}

Attributes substituteAll(Attributes attributes, const Attributes& parameters) {
    for (auto& [name, value] : attributes)
        value = substitute(value, parameters);
    return attributes;
}

bool isWanted(const Node& written, const Attributes& parameters) {
    const auto holds = [&](const std::string& name) {
        const auto value = substitute(written.text(name), parameters);
        return !value.empty() && value != "0";
    };
    return (!written.has("if") || holds("if")) && !holds("unless");
}

// "1..3 7" is 1, 2, 3 and 7.
std::vector<std::string> listedValues(const std::string& list) {
    std::vector<std::string> values;
    for (const auto& word : split(list)) {
        const auto dots = word.find("..");
        if (dots == word.npos) {
            values.push_back(word);
            continue;
        }
        for (double value = evaluate(word.substr(0, dots)), last = evaluate(word.substr(dots + 2)); value <= last;)
            values.push_back(numberText(value++));
    }
    return values;
}

std::vector<Attributes> rowsOfLists(const Node& each) {
    std::vector<Attributes> rows;
    for (const auto& [name, list] : each.attributes) {
        const auto values = listedValues(list);
        if (!rows.empty() && rows.size() != values.size())
            each.fail("has lists of different lengths");
        rows.resize(values.size());
        for (std::size_t i = 0; i < values.size(); ++i)
            rows[i][name] = values[i];
    }
    return rows;
}

std::vector<Attributes> rowsOfFamily(const Node& written, const Attributes& defaults, const Attributes& parameters) {
    std::vector<Attributes> rows;
    for (const auto& child : written.children)
        if (child.tag == "row")
            rows.emplace_back(substituteAll(child.attributes, parameters)).insert(defaults.begin(), defaults.end());
    return rows;
}

// The effect's time t runs from 0 to just below 1, so that a loop doesn't show its first picture twice.
std::vector<Attributes> rowsOfFrames(const Node& effect) {
    const double frames = evaluate(effect.required("frames"));
    std::vector<Attributes> rows;
    for (int frame = 0; frame < frames; ++frame)
        rows.push_back({{"frame", std::to_string(frame)}, {"t", numberText(frame / frames)}});
    return rows;
}

} // namespace

Expander::Expander(std::vector<Node> written) {
    for (auto& node : written) {
        if (node.tag == "palette") {
            palette.add(node);
        } else if (node.tag == "recipe") {
            const auto& name = node.required("name");
            if (ownAttributes.contains(name) || !recipes.emplace(name, node).second)
                node.fail("takes the name " + name + " a second time");
        } else {
            outputs.push_back(std::move(node));
        }
    }
}

std::vector<Node> Expander::expand() const {
    Nodes result;
    expandAll(outputs, {}, result);
    return result;
}

void Expander::expandAll(const Nodes& written, const Scope& scope, Nodes& result) const {
    for (const auto& node : written)
        node.blame([&] {
            if (node.tag != "row" && isWanted(node, scope.parameters))
                expandOne(node, scope, result);
        });
}

void Expander::expandOne(const Node& written, const Scope& scope, Nodes& result) const {
    Node node{written.tag, substituteAll(written.attributes, scope.parameters), {}, written.place};
    node.attributes.erase("if");
    node.attributes.erase("unless");

    if (node.tag == "each")
        return expandRows(written, rowsOfLists(node), scope, result);
    if (node.tag == "family")
        return expandRows(written, rowsOfFamily(written, node.attributes, scope.parameters), scope, result);
    if (node.tag == "children") {
        if (scope.callersChildren)
            result.insert(result.end(), scope.callersChildren->begin(), scope.callersChildren->end());
        return;
    }

    if (node.tag == "effect") {
        for (const auto& row : rowsOfFrames(node))
            expandRows(written, {row}, scope,
                       node.children.emplace_back("group", Attributes{}, Nodes{}, node.place).children);
    } else {
        expandAll(written.children, scope, node.children);
    }
    if (const auto recipe = recipes.find(node.tag); recipe != recipes.end())
        node = expandCall(std::move(node), recipe->second, scope.depth + 1);

    // An empty value says "not given", so that a recipe can hand on a parameter that its caller may leave out.
    std::erase_if(node.attributes, [](const auto& attribute) { return attribute.second.empty(); });
    checkAttributes(node);
    palette.resolve(node);
    result.push_back(std::move(node));
}

void Expander::expandRows(const Node& written, const std::vector<Attributes>& rows, const Scope& scope,
                          Nodes& result) const {
    for (const auto& row : rows) {
        Scope inner{row, scope.callersChildren, scope.depth};
        inner.parameters.insert(scope.parameters.begin(), scope.parameters.end());
        expandAll(written.children, inner, result);
    }
}

Node Expander::expandCall(Node call, const Node& recipe, int depth) const {
    if (depth > deepestCall)
        call.fail("calls itself without end");
    const bool isPicture = call.has("name") || call.has("file");
    Node group{isPicture ? "picture" : "group", {}, {}, call.place};
    Scope scope{recipe.attributes, &call.children, depth};
    for (const auto& [name, value] : call.attributes) {
        if (commonAttributes.contains(name))
            group.attributes[name] = value;
        else if (!recipe.has(name))
            call.fail("has no parameter " + name);
        else if (!value.empty())
            scope.parameters[name] = value;
    }
    for (const std::string side : {"w", "h"})
        if (isPicture && !group.has("size") && recipe.has(side))
            group.attributes.emplace(side, recipe.text(side));
    try {
        expandAll(recipe.children, scope, group.children);
    } catch (const Mistake& mistake) {
        call.fail(std::string("leads to ") + mistake.what());
    }
    return group;
}
