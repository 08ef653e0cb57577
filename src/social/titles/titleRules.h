// The words in which the titles' window tells of one holder.
#pragma once

#include "net/records/titles.h"

// All empty for a title without a row.
struct TitleLine {
    std::string title, bonus, place, holder;
    std::uint32_t color = 0xFFFFFF;
    bool standsForMany = false; // the fourth place stands for all down to the tenth
};

namespace titleRules {

TitleLine describe(const SCMD4803Info& holder);

} // namespace titleRules
