// The named colours of all descriptions. A name stands for one colour or for a row of them.
// Owned by the Expander.
#pragma once

#include "description/Node.h"

class Palette {
public:
    void add(const Node& palette);

    // Writes the colours in an element's fill, outline and shadow as numbers.
    void resolve(Node& node) const;

private:
    std::string resolveFill(const std::string& fill) const;
    std::string resolveOutline(const std::string& outline) const;
    std::vector<std::string> coloursOf(const std::string& word) const;

    Attributes names;
};
