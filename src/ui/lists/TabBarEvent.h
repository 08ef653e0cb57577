// What a `TabBar` tells when a tab is tapped. A plain value: `event.data.get<TabBarEvent>()`.
#pragma once

#include <string>
#include <string_view>

struct TabBarEvent {
    static constexpr std::string_view TabBarItemClick = "TabBarItemClick"; // bubbles

    int index = -1;   // in the bar's labels
    std::string data; // the label
};
