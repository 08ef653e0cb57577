/*
 * Checks two text widgets: a countdown that follows the server's clock and an input whose hint is
 * not taken for typed text. The clock starts at 1000.4 seconds, which puts whole server seconds
 * out of step with the start of a test.
 */
#include "support/UiTest.h"

#include "core/time/TimeMgr.h"
#include "engine/display/Stage.h"
#include "engine/text/TextField.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/HintedInput.h"

namespace {

class Labels : public UiTest {
protected:
    Labels() { TimeMgr::getInstance().setServerTime(1'000'400); }

    void countDownTo(double end) {
        countdown.start(label, end,
                        {.format = TimeUtil::Format::Colons,
                         .wording = [](const std::string& time) { return time + " left"; },
                         .ended = {this, [this] { ++ends; }}});
    }

    const Ref<TextField> label = stage.add<TextField>(200, 40, "");
    Countdown countdown;
    int ends = 0;
};

} // namespace

TEST_F(Labels, ACountdownTurnsWithTheServersSecondsAndEndsOnce) {
    // 2.6 seconds remain and the fraction is dropped. After 590 ms the clock is at 1000.99 and
    // 2.01 remain; 20 ms more leave 1.99, so the text turns with the server's second, not one
    // second after the start.
    countDownTo(1003);
    EXPECT_EQ(label->text(), "00:02 left");
    pass(590);
    EXPECT_EQ(label->text(), "00:02 left");
    pass(20);
    EXPECT_EQ(label->text(), "00:01 left");
    pass(1980);
    EXPECT_EQ(std::tuple(label->text(), ends), std::tuple("00:00 left", 0));
    pass(20);
    EXPECT_EQ(ends, 1);

    label->setText("over");
    pass(3000);
    EXPECT_EQ(std::tuple(label->text(), ends, countdown.running()), std::tuple("over", 1, false));
}

TEST_F(Labels, ACountdownRestsOffTheStageAndCatchesUp) {
    countDownTo(1005);
    label->removeFromParent();
    pass(9000);
    EXPECT_EQ(std::tuple(label->text(), ends), std::tuple("00:04 left", 0));

    stage.addChild(label);
    // Returning refreshes the text at once, but the end is reported from a later frame, not from
    // inside addChild.
    EXPECT_EQ(std::tuple(label->text(), ends), std::tuple("00:00 left", 0));
    pass(2);
    EXPECT_EQ(ends, 1);
}

TEST_F(Labels, AHintGivesWayToTheFocusButWhatWasTypedStays) {
    const auto input = HintedInput::over(*label, "Search");
    EXPECT_EQ(std::tuple(input->text(), input->typed()), std::tuple("Search", ""));

    const struct {
        bool hintReturns;
        const char *typed, *left;
    } cases[] = {{false, "", ""}, {true, "", "Search"}, {true, "Moss", "Moss"}};
    for (const auto& c : cases) {
        input->hintReturns = c.hintReturns;
        // Puts the hint back for the coming round, since the first one leaves the field empty.
        input->showHint();
        input->setFocus();
        EXPECT_EQ(input->text(), "");
        input->setText(c.typed);
        input->clearFocus();
        EXPECT_EQ(input->text(), c.left);
    }
    input->setFocus();
    EXPECT_EQ(input->typed(), "Moss");
}
