/*
 * Puts a player's nickname into hero names.
 */
#include "heroes/roster/MercInitCfgVo.h"

std::string MercInitCfgVo::nameFor(std::string_view player) const {
    return withNickname(cfgName, player);
}

std::string withNickname(std::string name, std::string_view nickname) {
    constexpr std::string_view placeholder = "主角";
    // Searching resumes behind the inserted nickname; one that contains the placeholder would
    // otherwise loop forever.
    for (auto at = name.find(placeholder); at != name.npos; at = name.find(placeholder, at + nickname.size()))
        name.replace(at, placeholder.size(), nickname);
    return name;
}
