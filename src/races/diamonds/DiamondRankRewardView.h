// The prizes of one diamond ranking; a single page for all twenty. `DiamondRankRewardController` holds it.
#pragma once

#include "pages/ContentView.h"
#include "races/diamonds/DiamondCountdown.h"

class YLCallActivityList;

class DiamondRankRewardView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;

private:
    Ref<YLCallActivityList> list;
    DiamondCountdown countdown;
};
