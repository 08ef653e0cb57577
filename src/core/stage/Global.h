// Constants that many screens share, and the two flags behind the summon menu's badge.
// The operating-system codes stand with ConfigManager.
#pragma once

#include <array>
#include <span>
#include <string_view>

struct Global {
    static constexpr std::string_view SPECIAL_FONT = "Verdana", NORMAL_FONT = "QL_Font";
    static constexpr char SUID_SPLIT_SIGN = '|';
    static constexpr int REQUEST_CODE = 2001;

    // The style of a career's icon, by career number.
    static constexpr std::array<std::string_view, 12> CAREER_ICON = {"",         "Canvas41", "Canvas44", "Canvas42",
                                                                     "Canvas77", "Canvas76", "Canvas45", "Canvas75",
                                                                     "Canvas74", "Canvas43", "Canvas78", "Canvas19"};

    // The number of the "Canvas" style that shows each digit of a VIP level.
    static constexpr std::array<int, 10> VIP_STYLE_ARRAY = {99, 86, 87, 88, 89, 90, 91, 92, 97, 98};

    // The careers in an equipment's career group; none for an unknown group.
    static std::span<const int> career2type(int group);

    // A load's progress as it is shown: from 0 to 1 in hundredths, and in some builds as three sweeps.
    static double getLoadProgress(double progress);

    static bool IsShowMenuTip_ZH, IsShowMenuTip_SYS;
};
