// The page of the running races' prizes. `YLCallActivityCtrl` holds it.
#pragma once

#include "summon/cards/RacePage.h"

class YLCallActivityView : public RacePrizesPage {
public:
    void onActive() override;

protected:
    void listen(Listening& on) override;
    void showTime() override;
    void askServer() override;

private:
    void onRankingChanged(Event& event);
    void showPrizes();
};
