/*
 * Finds touching cells by comparing columns and rows, so the floor's edges need no special case.
 */
#include "raids/cave/gridRules.h"

#include <cstdlib>

namespace {

std::vector<int> touching(int id, int mostSteps) {
    using namespace gridRules;
    std::vector<int> found;
    for (int other = 1; other <= cellCount; ++other) {
        // Ids start at 1, hence the subtraction. Cells 6 and 7 are in columns 5 and 0, so they
        // don't touch.
        const int across = std::abs((other - 1) % columns - (id - 1) % columns);
        const int down = std::abs((other - 1) / columns - (id - 1) / columns);
        if (other != id && across <= 1 && down <= 1 && across + down <= mostSteps)
            found.push_back(other);
    }
    return found;
}

} // namespace

std::vector<int> gridRules::neighbours(int id) {
    return touching(id, 1);
}

std::vector<int> gridRules::ringAround(int id) {
    return touching(id, 2);
}
