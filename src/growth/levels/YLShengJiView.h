// The level-up page. `YLShengJiCtrl` holds it.
#pragma once

#include "growth/levels/FeedingPage.h"
#include "growth/levels/LevelBlink.h"

class YLShengJiView : public FeedingPage {
public:
    YLShengJiView();

private:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onRefreshed(const Feeding& feeding) override;
    void onCardTapped(const MercBaseInfo& card) override;
    void onPress() override;

    void onShowRequested();
    void addCheapFood();

    // Each refresh restarts it and each frame moves it on. It draws on heroCard, which has to
    // exist before either happens.
    LevelBlink blink;
};
