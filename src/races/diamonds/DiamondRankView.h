// One diamond ranking; a single page for all twenty. `DiamondRankRewardController` holds it.
#pragma once

#include "races/diamonds/diamondLines.h"
#include "summon/cards/RacePage.h"

class DiamondRankView : public RaceRankingPage {
public:
    void awaitRanking(int rankType);                               // the page is empty until it comes
    void updateInfo(const List<SCMD1306Node>& rows, int rankType); // ignored unless it is the awaited type

    void onActive() override;

protected:
    void showTime() override;

private:
    void askServer() override;
    void showRanking();

    int type = 0;
    std::optional<diamondLines::Ranking> ranking;
};
