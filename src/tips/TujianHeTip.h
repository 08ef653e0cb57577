// The sliding banner for a hero combo of the codex that has been completed. It lives for the whole run.
// Set `vo`, then call `showTip`.
#pragma once

#include "tips/SlidingBanner.h"

class TujianHeTip : public SlidingBanner {
public:
    struct Combo {
        std::string zuHeName;
        std::string attributeType; // the key word of the attribute that it raises
        double attributeValue = 0;
    };

    static TujianHeTip& getInstance();
    TujianHeTip() : SlidingBanner("welfare/tip_yl.ui") {}

    std::optional<Combo> vo;
    void showTip();
};
