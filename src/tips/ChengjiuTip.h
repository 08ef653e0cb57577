// The sliding banner for an achievement step that has been reached. It lives for the whole run.
// Set `vo`, then call `showTip`.
#pragma once

#include "tips/SlidingBanner.h"

class ChengjiuTip : public SlidingBanner {
public:
    struct Achievement {
        std::string des;
        int stone = 0; // the reward
    };

    static ChengjiuTip& getInstance();
    ChengjiuTip() : SlidingBanner("welfare/tip_ach.ui") {}

    std::optional<Achievement> vo;
    void showTip();
};
