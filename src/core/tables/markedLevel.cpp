/*
 * Joins a level and text 691 of the language table, level first.
 */
#include "core/tables/markedLevel.h"

#include "core/tables/LanguageConfig.h"

std::string markedLevel(int level) {
    constexpr int mark = 691;
    return LanguageConfig::phrase("{0}{1}", level, LanguageConfig::Get(mark));
}
