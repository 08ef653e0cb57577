/*
 * Finds a hero's base form by its position in a class-change row.
 */
#include "core/tables/ClassChangeSource.h"

#include <algorithm>

namespace {

constexpr int baseRow = 1;

} // namespace

std::optional<int> ClassChangeSource::baseFormOf(int heroTemplateId) {
    Rows rows = provider() ? provider()->classChanges() : Rows();
    // Adds an empty row 1 if there is none, so every position is then out of range and gives no
    // base form.
    const std::vector<int>& baseForms = rows[baseRow];
    for (const auto& [id, forms] : rows) {
        const std::size_t position = std::ranges::find(forms, heroTemplateId) - forms.begin();
        if (position < forms.size())
            return position < baseForms.size() ? std::optional(baseForms[position]) : std::nullopt;
    }
    return std::nullopt;
}
