// What the roster knows of starring a hero up. The model that has the tables and the materials derives from it and
// provides itself at start; until then no hero can be starred up.
#pragma once

#include "core/Source.h"

#include <optional>

struct MercBaseInfo;

class StarUpSource : public Source<StarUpSource> {
public:
    // The level from which it can be done; nothing for a hero of the highest star.
    static std::optional<int> levelFor(const MercBaseInfo& hero) {
        return provider() ? provider()->neededLevel(hero) : std::nullopt;
    }
    static bool isReady(const MercBaseInfo& hero) { return provider() && provider()->hasAllFor(hero); }
    static void noteResult(int result) {
        if (provider())
            provider()->keepResult(result);
    }

protected:
    virtual std::optional<int> neededLevel(const MercBaseInfo& hero) const = 0;
    virtual bool hasAllFor(const MercBaseInfo& hero) const = 0;
    virtual void keepResult(int result) = 0;
};
