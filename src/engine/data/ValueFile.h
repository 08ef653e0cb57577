// A big value in the binary form, verified once and then read where it lies: only the entries that are asked for
// become trees. It shares the bytes with whoever read them.
#pragma once

#include "engine/data/Value.h"

class ValueFile {
public:
    // Nothing when the bytes are damaged or hold no dictionary. An object whose keys are all integers counts as one,
    // since that is how JSON writes it.
    static std::optional<ValueFile> open(SharedBytes bytes);

    const std::vector<int>& ids() const { return sortedIds; }

    // Null for an id that is not there. Throws for an entry that turns out to be damaged.
    Value find(int id) const;

private:
    SharedBytes bytes;
    std::vector<int> sortedIds;
    std::vector<std::size_t> places; // of each id's entry, for an object: its keys are sorted as texts
};
