// Stands in for the features that the home page asks for its icons, dots and ticker.
// A test holds one and changes its members.
#pragma once

#include "home/sources/ActivitySource.h"
#include "home/sources/GuildBattleSource.h"
#include "home/sources/NewsSource.h"

#include <map>

class HomeNews : NewsSource, ActivitySource, public GuildBattleSource {
public:
    HomeNews() {
        ActivitySource::provide(this);
        GuildBattleSource::provide(this);
    }

    void set(News news, int number) {
        counts[news] = number;
        NewsSource::provide({news}, this);
    }

    std::vector<WelfareNoticeVo> activities;
    bool fightIsOpen = false;
    std::vector<News> requested;

private:
    int countOf(News news) const override { return counts.at(news); }
    void request(News news) override { requested.push_back(news); }
    bool isRunning(int) const override { return false; }
    bool isNotEnded(int) const override { return false; }
    std::vector<WelfareNoticeVo> notices() const override { return activities; }
    bool IsFightOPen() const override { return fightIsOpen; }

    std::map<News, int> counts;
};
