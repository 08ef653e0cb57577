// The bar of a `Scroller`, which holds it: its height is the view's length, its maximum the content's, its value the
// distance scrolled. The slider fills the track while everything is in view.
#pragma once

#include "ui/scroll/ScrollTrack.h"

class ScrollBar : public ScrollTrack {
public:
    static constexpr std::string_view VERTICAL = "vertical", HORIZON = "horizon";

    // Only kept, for the caller.
    std::string direct{VERTICAL};
    int minScrollPosition = 0;

    int maxScrollPosition() const { return maximum; }
    int scrollValue() const { return value_; }
    void setMaxScrollPosition(int value);
    void setScrollValue(int value);

    void setWidth(double value) override;
    void dispose() override;

protected:
    void layout() override;

private:
    int maximum = 0, value_ = 0;
};
