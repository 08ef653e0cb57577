// The page of one race's ranking; its key says of which. `YLCallActivityCtrl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "ui/widgets/Countdown.h"

class YLCallRankList;

class YLCallRankView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void onRankingChanged(Event& event);
    void showRanking();

    Ref<YLCallRankList> list;
    Countdown countdown;
    double endTime = 0; // it stays when the registry forgets the race
};
