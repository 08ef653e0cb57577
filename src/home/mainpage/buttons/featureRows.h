// The features that have a button on the home page: where each leads, and what lights its red dot.
// The rows are a fixed table and keep their addresses.
#pragma once

#include <string_view>
#include <vector>

struct FeatureRow {
    int id = 0;
    int sys = 0;              // its gate
    std::string_view texture; // in the atlas "main"; the picture carries the name
    void (*open)() = nullptr;
    bool (*recount)() = nullptr; // whether something waits; sends the counts of the feature's tabs on the way
};

namespace featureRows {

std::vector<const FeatureRow*> forTheGrid(); // those whose gate has a place in the order, in that order

} // namespace featureRows
