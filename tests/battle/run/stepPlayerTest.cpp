/*
 * Checks how a fight's script is played: the pace of its steps, the events that hold them and the
 * single announcement of the end. A script is pushed as message 2000, time is advanced by frames
 * or straight through StepHandOut, and the recording screen tells what was drawn. Effects stay
 * open when a test asks for it, so finishEffect decides when the player may go on. The sent events
 * gather in heard.
 */
#include "battle/RunTest.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "battle/run/StepManager.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class StepPlayer : public RunTest {
protected:
    StepPlayer() {
        enter(stage);
        listenFor("ALL_STEP_COMPLETE");
    }

    // One call is one tick, however long, and take removes the moves it counts, so the next call
    // starts from none.
    std::size_t movesIn(double seconds) {
        StepHandOut::getInstance().advanceTime(seconds);
        return screen.take({"move"}).size();
    }
};

TEST_F(StepPlayer, TakesOneStepAGapAndNeverCatchesUp) {
    push(2000, walk(9));
    for (const auto& [speed, gap] : {std::pair{2, 0.25}, {4, 0.125}, {6, 0.0833}}) {
        StepHandOut::multiple = speed;
        // Ten seconds would hold many gaps, yet they give one move and nothing is saved up. At
        // speed 2 the next ticks add up to 0.249 and 0.251 seconds, just short of the gap of 0.25
        // and just past it.
        EXPECT_EQ(movesIn(10), 1u);
        EXPECT_EQ(movesIn(gap - 0.001), 0u) << speed;
        EXPECT_EQ(movesIn(0.002), 1u) << speed;
    }
}

TEST_F(StepPlayer, EndsOnceAfterTheEffectOfTheLastMove) {
    screen.holdsEffects = true;
    SCMD20000 script = walk(3, {{1, 7}}); // an event of no known type
    script.b_steps[0].b_monMove = {{70, 2, 2}};
    // This cell lies off the map, so the step is logged and skipped together with its text: "texts
    // 20" is absent below.
    script.b_steps[1].c_playerMove = {{-1, 1}};
    push(2000, script);
    frames(60);
    EXPECT_THAT(screen.take({"move", "texts", "effect"}), ElementsAre("move 2 70 2 2", "move 0 0 1 1", "texts 10",
                                                                      "move 0 0 3 1", "texts 30", "effect shuizhao"));
    EXPECT_THAT(log, HasSubstr("outside the map"));
    EXPECT_THAT(heard, IsEmpty());

    screen.finishEffect("shuizhao");
    // A late STEP_COMPLETE must not announce the end a second time.
    MinorDispatcher::simpleDispatch("STEP_COMPLETE");
    EXPECT_THAT(heard, ElementsAre("ALL_STEP_COMPLETE false"));
    EXPECT_FALSE(StepManager::getInstance().inStep());
}

TEST_F(StepPlayer, AGatheringOrABoxHoldsTheStepsUntilItsGainsHaveRisen) {
    screen.holdsEffects = true;
    push(2000, walk(2, {{1, StepEventInfo::TYPE_CAIJI, 8, {{StepGain::GOLD, 40}}, {{530, 2}}},
                        {2, StepEventInfo::TYPE_OPENBOX, 9}}));
    frames(60);
    EXPECT_THAT(screen.take({"move", "clearCell"}), ElementsAre("move 0 0 1 1", "clearCell"));

    screen.finishEffect("collect");
    EXPECT_THAT(screen.take({"gain"}), ElementsAre("gain 2 40 0", "gain 5 2 20"));
    // The gap starts anew once the gains are shown: 0.24 + 0.01 = 0.25 seconds.
    EXPECT_EQ(movesIn(0.24), 0u);
    EXPECT_EQ(movesIn(0.01), 1u);

    screen.finishEffect("collect");
    EXPECT_THAT(heard, ElementsAre("ALL_STEP_COMPLETE false"));
    EXPECT_THAT(screen.effectsShown(), IsEmpty()) << "an event at the last step is the end";
}

TEST_F(StepPlayer, AStoryHoldsTheStepsOnlyWhereSomebodyTellsIt) {
    push(2000, walk(4, {{1, StepEventInfo::TYPE_STORY}, {3, StepEventInfo::TYPE_STORY}}));
    // Without a listener the story at step 1 would never be completed, so it is passed over. Once
    // somebody listens, the one at step 3 holds the fourth move until STEP_COMPLETE.
    EXPECT_EQ(movesIn(1) + movesIn(1), 2u);
    listenFor("story");
    EXPECT_EQ(movesIn(1) + movesIn(1), 1u);
    MinorDispatcher::simpleDispatch("STEP_COMPLETE");
    EXPECT_EQ(movesIn(1), 1u);
}

TEST_F(StepPlayer, AContinuationLengthensTheRunAndASecondScriptIsDropped) {
    SCMD20000 rest = walk(4);
    // The continuation holds steps 3 and 4 and no attenders. With the two steps of the first
    // script that makes four moves; the full script of nine adds none.
    rest.b_steps.erase(rest.b_steps.begin(), rest.b_steps.begin() + 2);
    rest.a_attenders.clear();
    push(2000, walk(2));
    push(2000, walk(9));
    push(2000, rest);
    frames(90);
    EXPECT_EQ(screen.take({"move"}).size(), 4u);
    EXPECT_EQ(heard.size(), 1u);
}

} // namespace
