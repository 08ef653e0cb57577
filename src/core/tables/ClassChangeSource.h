// What the main-hero index asks about class changes. The hero roster derives from it and provides itself at start;
// until then no hero has another class.
#pragma once

#include "core/Source.h"

#include <map>
#include <optional>
#include <vector>

class ClassChangeSource : public Source<ClassChangeSource> {
public:
    // Hero template ids by row. Row 1 holds the base forms, every other row their variants at the same positions.
    using Rows = std::map<int, std::vector<int>>;

    static std::optional<int> baseFormOf(int heroTemplateId);

protected:
    virtual Rows classChanges() const = 0;
};
