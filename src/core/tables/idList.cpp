/*
 * Strips square brackets from a text and turns each piece between separators into an integer.
 */
#include "core/tables/idList.h"

#include "engine/base/numbers.h"

#include <algorithm>

std::vector<int> idList(std::string text, char separator) {
    std::erase_if(text, [](char c) { return c == '[' || c == ']'; });
    std::vector<int> ids;
    // The end position itself still counts as a start, so "1," gives 1 and 0.
    for (std::size_t from = 0; from <= text.size();) {
        const std::size_t end = std::min(text.find(separator, from), text.size());
        ids.push_back(toInt32(parseNumber(text.substr(from, end - from))));
        from = end + 1;
    }
    return ids;
}
