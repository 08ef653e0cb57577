// The sliding banner for any title and text, such as the arena's rewards.
// It lives for the whole run.
#pragma once

#include "tips/SlidingBanner.h"

class TextTip2 : public SlidingBanner {
public:
    static TextTip2& getInstance();
    TextTip2() : SlidingBanner("tips/tip_text.ui") {}

    void showTip(std::string_view title, std::string_view content);
};
