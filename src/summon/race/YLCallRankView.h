// The page of one race's ranking; its key says of which. `YLCallActivityCtrl` holds it.
#pragma once

#include "summon/cards/RacePage.h"

class YLCallRankView : public RaceRankingPage {
public:
    void onActive() override;

protected:
    void listen(Listening& on) override;
    void showTime() override;
    void askServer() override;

private:
    void onRankingChanged(Event& event);
    void showRanking();
};
