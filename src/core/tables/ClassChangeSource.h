// What the main-hero index asks about class changes. The hero roster derives from it and provides itself at start;
// until then no hero has another class.
#pragma once

#include <map>
#include <optional>
#include <vector>

class ClassChangeSource {
public:
    // Hero template ids by row. Row 1 holds the base forms, every other row their variants at the same positions.
    using Rows = std::map<int, std::vector<int>>;

    static std::optional<int> baseFormOf(int heroTemplateId);
    static void provide(const ClassChangeSource* source); // not owned; it withdraws itself when it ends

protected:
    virtual ~ClassChangeSource();
    virtual Rows classChanges() const = 0;
};
