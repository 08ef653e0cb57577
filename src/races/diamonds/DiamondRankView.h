// One diamond ranking; a single page for all twenty. `DiamondRankRewardController` holds it.
#pragma once

#include "pages/ContentView.h"
#include "races/diamonds/DiamondCountdown.h"
#include "races/diamonds/diamondLines.h"

class YLCallRankList;

class DiamondRankView : public ContentView {
public:
    void awaitRanking(int rankType);                               // the page is empty until it comes
    void updateInfo(const List<SCMD1306Node>& rows, int rankType); // ignored unless it is the awaited type

    void onActive() override;

protected:
    void init() override;
    void onInitView() override;

private:
    void showRanking();

    int type = 0;
    std::optional<diamondLines::Ranking> ranking;
    Ref<YLCallRankList> list;
    DiamondCountdown countdown;
};
