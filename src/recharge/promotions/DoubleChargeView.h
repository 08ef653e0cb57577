// The gifts of the first charge for the main hero's career: four small slots, and the chosen gift in a large one.
#pragma once

#include "pages/ContentView.h"
#include "recharge/promotions/HappyChargeMgr.h"

class DoubleChargeView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    static constexpr int largeSlot = 1, firstSlot = 2, lastSlot = 5;

    const ChargeCfgVo* giftIn(int slot) const;
    void showGifts();
    void select(int slot);
    void showGift(int slot, const ChargeCfgVo* gift);

    HappyChargeMgr::Tiers gifts;
    int selectedSlot = firstSlot;
};
