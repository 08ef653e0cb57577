// The steps and events of a run's script, as plain values.
#pragma once

#include "battle/run/SceneUnit.h"
#include "net/records/run.h"

// What the step player is busy with.
struct StepStauts {
    static constexpr int STAUTS_FREE = 0, STAUTS_BATTLE = 1, STAUTS_CAIJI = 2, STAUTS_OPENBOX = 3, STAUTS_STORY = 4,
                         STAUTS_HAND_BATTLE = 5;
};

struct StepMove {
    int type = UnitType::ROLE; // or `MOVE_MON`
    int id = 0;                // of the monster group
    int explor = 0;            // the exploration rate after the step
    MapCell cell;              // counted from 1
};

struct SingleStep {
    int stepNo = 0;
    std::vector<StepMove> moves; // the monsters' first
};

struct StepGain {
    static constexpr int DIAMOND = 1, GOLD = 2, WOOD = 3, EXP = 4, GOODS = 5;

    int type = 0;
    int num = 0;
};

struct StepGoods {
    static constexpr int type = StepGain::GOODS;

    int goodsCfgId = 0;
    int num = 0;
};

struct StepEventInfo {
    static constexpr int TYPE_BATTLE = 1, TYPE_CAIJI = 2, TYPE_OPENBOX = 3, TYPE_STORY = 4, TYPE_HAND_BATTLE = 5;

    int eventId = 0; // the step at which it fires
    int eventType = 0;
    std::uint32_t eventKey = 0; // the battle, the gathering point or the story
    int useStep = 0;            // action points
    std::vector<StepGain> gain{};
    std::vector<StepGoods> goods{};
    std::vector<SCMD20000EventBlood> bloods{}; // the heroes' hit points afterwards

    // An event of an unknown type is nothing to wait for.
    int getStatus() const {
        return eventType >= TYPE_BATTLE && eventType <= TYPE_HAND_BATTLE ? eventType : StepStauts::STAUTS_FREE;
    }
};
