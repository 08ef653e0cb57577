// The breakthrough page. `YLShengJiCtrl` holds it.
#pragma once

#include "growth/levels/FeedingPage.h"

class YLTuPoView : public FeedingPage {
public:
    YLTuPoView();

private:
    void listen(Listening& on) override;
    void onCardTapped(const MercBaseInfo& card) override;
    void onPress() override;
};
