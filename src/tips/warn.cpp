/*
 * Shows the warning tip; a text number is first turned into words, then takes the same way.
 */
#include "tips/warn.h"

#include "core/tables/LanguageConfig.h"
#include "ui/modal/TipsManager.h"

void warn(int text) {
    warn(LanguageConfig::Get(text));
}

void warn(std::string words) {
    TipsManager::show("WarnTip", std::move(words));
}

bool holdsOrWarns(bool condition, int text) {
    if (!condition)
        warn(text);
    return condition;
}
