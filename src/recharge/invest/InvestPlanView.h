// The three investment plans, of which the player may buy one. The chosen one is the model's, for the rewards page.
#pragma once

#include "pages/ContentView.h"
#include "ui/widgets/Countdown.h"

class InvestPlanView : public ContentView {
public:
    void updateUI();

    void onActive() override;
    void onDeactive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void showTimeLeft();
    void choose(int planId);
    void select(int planId);
    void buy();

    Countdown countdown;
};
