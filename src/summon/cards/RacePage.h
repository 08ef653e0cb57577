// The bases of a race's two pages, its prizes and its ranking, each with the time that is left. The races of summoning
// and those of diamonds derive theirs from them.
#pragma once

#include "pages/ContentView.h"
#include "ui/widgets/Countdown.h"

class YLCallActivityList;
class YLCallRankList;

class RacePage : public ContentView {
public:
    void onActive() override;

protected:
    struct Look {
        std::string_view layout, cellLayout, timeCaption, time;
    };

    explicit RacePage(const Look& look) : look(look) {}

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

    virtual void showTime() = 0; // by one of these
    void showTimeUntil(double endSeconds, const std::string& overText = "时间到了！！");
    void showTimeOf(int activityId, const std::string& overText = "时间到了！！");

private:
    Look look;
    Countdown countdown;
    double lastEnd = 0; // it stays when the registry forgets the activity
};

class RacePrizesPage : public RacePage {
protected:
    RacePrizesPage();
    void onInitView() override;

    Ref<YLCallActivityList> list;
};

class RaceRankingPage : public RacePage {
protected:
    RaceRankingPage();
    void onInitView() override;

    void showOwnPlace(int place, const std::string& unrankedText);

    Ref<YLCallRankList> list;
};
