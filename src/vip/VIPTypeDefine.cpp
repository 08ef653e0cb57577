/*
 * Turns a privilege's code into its name from the language table, with one shared text for codes
 * outside 1 to 19.
 */
#include "vip/VIPTypeDefine.h"

#include "core/tables/LanguageConfig.h"

const std::string& VIPTypeDefine::getTypeStr(int code) {
    // Follows the enum's order: code 16 takes 1665.
    constexpr int namesFromCode1[] = {850, 851, 852, 853, 854, 855,  856,  857,  858, 859,
                                      860, 861, 862, 863, 864, 1665, 1814, 1815, 1836};
    constexpr int unknownName = 865;
    return LanguageConfig::Get(code >= 1 && code <= std::ssize(namesFromCode1) ? namesFromCode1[code - 1]
                                                                               : unknownName);
}
