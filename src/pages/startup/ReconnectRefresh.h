// What is asked for again, in this order, when the link of a complete login has come back. Most steps ask just what the
// start-up does; a feature fills those that are its own. One for the run.
#pragma once

#include "pages/startup/SlotTable.h"

class ReconnectRefresh {
public:
    enum Step {
        StartUpBatches, // left out once a login's data has been complete
        Currencies,
        Activities,
        WelfareBox,
        SignIn,
        WelfareCentre,
        TreasureHunt,
        Invites,
        Friends,
        Achievements,
        Activeness,
        Guild,
        EnergyGifts,
        Arena,
        HeroExchange,
        RankingRace,
        HeroHallRooms,
        Market,
        Channel,
        TeamRooms,
    };

    static ReconnectRefresh& getInstance();

    void fill(Step step, Handler<> request) { steps.fill(step, std::move(request)); }

    void run(bool withStartUpBatches) const;

private:
    ReconnectRefresh();

    SlotTable<Step> steps;
};
