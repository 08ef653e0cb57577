// What is asked for again, in this order, when the link of a complete login has come back. A feature fills the step
// that is its own; a step that nobody has filled sends the feature's plain request. One for the run.
#pragma once

#include "engine/base/Handler.h"

class ReconnectRefresh {
public:
    enum Step {
        StartUpBatches, // left out once a login's data has been complete; it has no plain request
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
        stepCount
    };

    static ReconnectRefresh& getInstance();

    void fill(Step step, Handler<> request) { filled.at(step) = std::move(request); }

    // A step that throws is logged and does not cost the others their turn.
    void run(bool withStartUpBatches) const;

private:
    ReconnectRefresh() = default;

    std::array<Handler<>, stepCount> filled;
};
