// The developer console: on a desktop the chat inputs show it every line before they send it.
// "c:1 [speed]" sets the battle speed, "c:2 [last stage]" checks the maps, "c:3 [effect]" previews, "c:4" is the GM
// panel.
#pragma once

#include <string>
#include <string_view>

struct ClientGM {
    // False when the console has taken the line. One whose command fails is chat like any other.
    static bool filter(std::string_view line);

    static bool forceOpen;     // the console works on phones too
    static std::string logStr; // the last map check's report: a line for each stage that failed
};
