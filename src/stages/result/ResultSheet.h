// Draws a result's figures, level-ups and rewards into the result window's layout. A member of that window.
#pragma once

#include "ui/view/BaseView.h"

class IconBar;
class ScrollerContainer;
struct SCMD2003;

class ResultSheet {
public:
    explicit ResultSheet(BaseView& view);

    void show(const SCMD2003& result);
    bool showsRewardsAbove(double bottom) const; // at least one row
    double fitRewards(double bottom);            // they shrink, or scroll; says where they end

private:
    void showOutcome(const SCMD2003& result);
    void showGrowth(const SCMD2003& result);
    void showLevelUps(const SCMD2003& result);
    void showRewards(const SCMD2003& result);
    double roomAbove(double bottom) const;
    void setShownLike(std::string_view pattern, bool shown);

    BaseView& view;
    Ref<Sprite> rewardArea;
    Ref<IconBar> icons;
    Ref<ScrollerContainer> scroller;
};
