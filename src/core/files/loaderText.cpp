/*
 * Turns a loader message id into its text from the language table, or into a bare "T1132 " when
 * the table throws.
 */
#include "core/files/loaderText.h"

#include "core/tables/LanguageConfig.h"

#include <stdexcept>

std::string loaderText(LoaderText text) {
    const int id = static_cast<int>(text);
    try {
        return LanguageConfig::Get(id);
    } catch (const std::runtime_error&) {
        return "T" + std::to_string(id) + " ";
    }
}
