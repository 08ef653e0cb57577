// The page of the running races' prizes. `YLCallActivityCtrl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "ui/widgets/Countdown.h"

class YLCallActivityList;

class YLCallActivityView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void onRankingChanged(Event& event);
    void showPrizes();

    Ref<YLCallActivityList> list;
    Countdown countdown;
};
