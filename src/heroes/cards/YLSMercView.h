// The small hero card, 196 x 272: picture, stars, cost and class. Its dark foot, from y 212, names the class.
#pragma once

#include "heroes/cards/HeroCard.h"

class YLSMercView : public HeroCard {
public:
    YLSMercView() : HeroCard("yingling/yingling_mersmall.ui") {}

private:
    void showLook(const MercInitCfgVo* kind) override;
};
