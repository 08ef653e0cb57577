// The six rewards of the chosen investment plan, by the level at which they are paid, and what the chosen one holds.
#pragma once

#include "pages/ContentView.h"
#include "recharge/invest/InvestPlanMgr.h"

class InvestPlanRewardView : public ContentView {
public:
    void updateUI();
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;

private:
    void showSlots();
    void select(int place);
    void claim();

    std::vector<InvestRewardVo> rewards; // those in the slots
    int selectedPlace = 0;
    double barWidth = 0;
};
