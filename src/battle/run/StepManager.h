// The script of the run under way: its steps and events in the order of their arrival.
// What a look-up gives lasts until the script changes.
#pragma once

#include "battle/fight/BattleCondition.h"
#include "battle/run/StepEventInfo.h"
#include "ui/mvc/MGManager.h"

class StepManager : public Model<StepManager> {
public:
    void initSteps(const SCMD20000& script); // also gives the battle state its own side
    void continueStep(const SCMD20000& script);
    void clearSteps();

    bool inStep() const { return !steps.empty(); }
    bool isEnded(int stepNo) const { return inStep() && steps.back().stepNo <= stepNo; }
    const SingleStep* getSingleStep(int stepNo) const;
    const StepEventInfo* getEventInfo(int stepNo) const;

    static BattleCondition parseInit(const SCMD20000Init& hero);
    static SingleStep parseStep(const SCMD20000Step& record);
    static StepEventInfo parseEvent(const SCMD20000Event& record);

private:
    std::vector<SingleStep> steps;
    std::vector<StepEventInfo> events;
};
