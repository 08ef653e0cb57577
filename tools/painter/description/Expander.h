// Turns descriptions as they are written into plain elements: recipes, families, conditions, {parameters} and
// colour names are all worked in. Lives while the descriptions are read.
#pragma once

#include "description/Palette.h"

class Expander {
public:
    // Takes the top elements of all files; recipes and palettes hold everywhere, whatever the order.
    explicit Expander(std::vector<Node> written);

    std::vector<Node> expand() const;

private:
    struct Scope;
    using Nodes = std::vector<Node>;

    void expandAll(const Nodes& written, const Scope& scope, Nodes& result) const;
    void expandOne(const Node& written, const Scope& scope, Nodes& result) const;
    void expandRows(const Node& written, const std::vector<Attributes>& rows, const Scope& scope, Nodes& result) const;
    Node expandCall(Node call, const Node& recipe, int depth) const;

    Nodes outputs;
    std::map<std::string, Node> recipes;
    Palette palette;
};
