/*
 * Tests the developer console, from the line typed into the chat to its effect. ClientGM::filter
 * returns true for a line that is ordinary chat and false for one it has handled. The console
 * tests call it directly and look at the speed, the map report or the effect layer. The panel
 * tests open the button panel with "c:4" and follow a tap to the request it sends and the amounts
 * shown afterwards.
 */
#include "social/gm/ClientGM.h"

#include "Walk.h"
#include "battle/run/StepHandOut.h"
#include "core/config/ConfigManager.h"
#include "core/display/EffectMovie.h"
#include "core/display/LayerMgr.h"
#include "core/files/FileUtil.h"
#include "core/tables/LanguageConfig.h"
#include "pages/ContentType.h"
#include "pages/MainContent.h"
#include "social/gm/gmLabels.h"
#include "support/UiTest.h"
#include "support/storedTables.h"

#include <gmock/gmock.h>

namespace {

class Console : public UiTest {
protected:
    // Opens the console for the tests; on a phone it would pass each command on as chat.
    Console() { ConfigManager::OSType = OS_WINDOWS; }

    static std::string reportPath() { return ConfigManager::EXTERNAL_SD_CARD() + "mapCheck.txt"; }
};

class GmPanel : public Walk {
protected:
    void open() {
        login();
        // An assertion that fails in here leaves just this helper, and the test that called it
        // runs on.
        ASSERT_FALSE(ClientGM::filter("c:4"));
        pass(1000);
    }

    void scrollToTheEnd() {
        drag({320, 590}, {320, 300});
        pass(1000);
    }
};

} // namespace

TEST_F(Console, TakesItsCommandsAndLeavesTheRestToTheChat) {
    const struct {
        const char* line;
        bool isChat;
        int speed;
    } cases[] = {
        {"c:1 3", false, 3},    {"c:1", false, 5},    {"c:1 0", false, 5},  {"c:1 -2", false, 5},
        {"c:1 fast", false, 5}, {"c:1 3 4", true, 0}, {"say c:1", true, 0}, {" c:1", true, 0},
        {"c:10", true, 0},      {"c:4 x", true, 0},   {"", true, 0},
    };
    for (const auto& c : cases) {
        // Set to 0 so that a line left to the chat can be told from one that set the speed. A
        // missing, zero, negative or unreadable number gives 5, whereas a surplus argument makes
        // the whole line chat.
        StepHandOut::multiple = 0;
        EXPECT_EQ(ClientGM::filter(c.line), c.isChat) << c.line;
        EXPECT_EQ(StepHandOut::multiple, c.speed) << c.line;
    }
}

TEST_F(Console, IsShutOnAPhoneUnlessForcedOpen) {
    ConfigManager::OSType = OS_ANDROID;
    EXPECT_TRUE(ClientGM::filter("c:1 3"));
    // Still 2, so the refused "c:1 3" had no effect.
    EXPECT_EQ(StepHandOut::multiple, 2);
    ClientGM::forceOpen = true;
    EXPECT_FALSE(ClientGM::filter("c:1 3"));
}

TEST_F(Console, TheMapCheckReportsEveryStageThatFails) {
    // Stage 3 is left out and the list ends at 5. Checking up to 6 must therefore report 3 and 6
    // as missing, and 4 for the map 901 it names.
    putCopies(R"([{"id":1}, {"id":2}, {"id":4, "xmlId":901}, {"id":5}])");
    // Runs one check and collects the stage numbers from its report. Lines of another form are
    // passed over.
    const auto failures = [](const char* line) {
        EXPECT_FALSE(ClientGM::filter(line));
        std::vector<int> stages;
        std::istringstream report(FileUtil::readToString(reportPath()).value());
        for (std::string entry; std::getline(report, entry);)
            if (int stage = 0; std::sscanf(entry.c_str(), "Stage %d: ", &stage) == 1)
                stages.push_back(stage);
        return stages;
    };
    EXPECT_THAT(failures("c:2 6"), testing::ElementsAre(3, 4, 6));
    // A check of no stages must still write its report, and the failures of the run before must be
    // gone from it. Without a number the check goes up to 1000.
    EXPECT_THAT(failures("c:2 0"), testing::IsEmpty());
    EXPECT_EQ(failures("c:2").back(), 1000);
}

TEST_F(Console, PreviewsOneEffectAtATime) {
    const Sprite& layer = *LayerMgr::TopLayer;
    // Played twice, the effect must not pile up: the count below is that of a single preview. The
    // command without a path clears the layer.
    for (int time = 0; time < 2; ++time)
        EXPECT_FALSE(ClientGM::filter("c:3 Assets/Effects/common/flash.png"));
    pass(2000);
    ASSERT_EQ(layer.numChildren(), 2);
    EXPECT_EQ(std::dynamic_pointer_cast<EffectMovie>(layer.getChildAt(1))->numChildren(), 1) << "it still plays";

    EXPECT_FALSE(ClientGM::filter("c:3"));
    EXPECT_EQ(layer.numChildren(), 0);
}

TEST(GmLabels, SayWhatTheirButtonsSend) {
    // A cheat is a kind and a value. Amounts are cut to four digits, so 123456 becomes 1234, and
    // levels to one, so 25 becomes 2; an amount without digits is 0. A colour is also found behind
    // other characters, but one that isn't known gives no cheat.
    const struct {
        const char* label;
        std::optional<Cheat> cheat;
    } cases[] = {
        {"Gd+1000", {{1, 1000}}},
        {"Gd-100", {{9, 100}}},
        {"Cr+123456", {{2, 1234}}},
        {"Cr 5", {{10, 5}}},
        {"Di+lots", {{3, 0}}},
        {"Di-7", {{11, 7}}},
        {"En-30", {{14, 30}}},
        {"Lv+25", {{4, 2}}},
        {"Eq White", {{5, 1}}},
        {"Eq金Gold", {{5, 5}}},
        {"Eq Red", {}},
        {"It Gem", {{6, 2}}},
        {"Task", {{7, 1}}},
        {"Refill", {{8, 1}}},
        {"CkBag", {{12, 1}}},
        {"CkTeam", {{13, 1}}},
        {"CkMail", {}},
        {"Fun gifts", {}},
        {"G", {}},
    };
    for (const auto& c : cases)
        EXPECT_EQ(gmLabels::cheatOf(c.label), c.cheat) << c.label;

    // These texts label the panel's buttons, whose names carry the same numbers. A changed wording
    // that the parser no longer understands fails here.
    for (int text = 635; text <= 675; ++text) {
        const std::string& label = LanguageConfig::Get(text);
        EXPECT_TRUE(gmLabels::cheatOf(label) || gmLabels::opensWelfare(label)) << label << " does nothing";
    }
}

TEST_F(GmPanel, ItsButtonsCheatAndADragDoesNot) {
    open();
    EXPECT_EQ(shown("gm659")->y(), 300) << "behind the empty slot";
    tap("gm637");
    EXPECT_EQ(expectSent(2801).fields().toJson(), R"({"a_type":1,"b_value":1000})");

    // The drag starts on the buttons and must scroll without pressing one. The 2801 of the tap
    // before is already taken off.
    scrollToTheEnd();
    EXPECT_THAT(game.commands(), testing::Not(testing::Contains(2801)));
    tap("gm671");
    EXPECT_EQ(MainContent::getInstance().type(), ContentType::TYPE_6);
    tap("gm672");
    EXPECT_EQ(expectSent(2801).fields().toJson(), R"({"a_type":7,"b_value":1})");

    tap("_btnClose");
    // The 8450 a fresh login starts with, plus the 1000 from gm637.
    expectText("_T_txt_money", "9450");
    pass(1000);
    EXPECT_FALSE(isShown("_btnClose"));
}

TEST_F(GmPanel, RaisesTheLevel) {
    open();
    // Follows a cheat all the way round: the server carries it out, and the page shows the level
    // it sends back.
    tap("gm656");
    expectText("_N_Label_lv_2", "Lv.20");
}
