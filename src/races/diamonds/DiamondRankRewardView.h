// The prizes of one diamond ranking; a single page for all twenty. `DiamondRankRewardController` holds it.
#pragma once

#include "summon/cards/RacePage.h"

class DiamondRankRewardView : public RacePrizesPage {
public:
    void onActive() override;

protected:
    void showTime() override;
};
