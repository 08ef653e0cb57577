/*
 * Feeds small step tables to the tutorial and checks which rows show, what ends them and what is
 * saved for the account. The helpers build rows from trigger strings, loginWith() installs them
 * before the login that reads them, and opened() and closed() then play the windows' signals. Rows
 * start, end, wake or kill one another, so most tests follow a chain through rowsShowing(). The
 * saved file is decoded again where the lasting state matters. Each table keeps to the few columns
 * its case needs.
 */
#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "core/display/LayerMgr.h"
#include "heroes/picker/YLSelectManager.h"
#include "net/records/stages.h"
#include "support/GuideWalk.h"
#include "support/storedTables.h"
#include "ui/modal/Loading.h"
#include "ui/scroll/ScrollPanelHelp.h"
#include "ui/windows/PopManager.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int asleep = GuideStatVo::GUIDE_STAT_SLEEP, awake = GuideStatVo::GUIDE_STAT_AWAKE,
              dead = GuideStatVo::GUIDE_STAT_DEAD;

// Pieces of rows.
const std::string dialogue = R"( type="2" dieTrigger="click" dieTriggerV="screen" )";
// The target is x, y, width and height, here over the button that opens the world chat.
const std::string pointerAtSocial = R"( type="1" CursorName="hand" MaskAlpha="0.6" TargetPos="189|867|90|104" )";
const std::string untilTarget = R"( dieTrigger="click" dieTriggerV="target" )";

// The number goes into both columns, so one helper serves triggers that name a window, as in
// PanelOpen 900, and those that name an earlier row, as in TimeAfLastEnd 4.
std::string on(const std::string& trigger, int value = 0) {
    const std::string number = std::to_string(value);
    return " birthTrigger='" + trigger + "' birthTriggerV='" + number + "' lastId='" + number + "' ";
}

std::string until(const std::string& trigger, int key) {
    return " dieTrigger='" + trigger + "' dieTriggerV='" + std::to_string(key) + "' ";
}

// An invalid row cannot start until another row names it in ValidWho.
std::string row(int id, const std::string& columns, bool isValid = true) {
    return "<item id='" + std::to_string(id) + "' isValid='" + (isValid ? "1' " : "0' ") + columns + "/>";
}

class Tutorial : public GuideWalk<> {
protected:
    void loginWith(const std::string& rows) {
        // The start panel comes first and the table before the login, because the login is what
        // reads the rows.
        reachStartPanel();
        putXmlTable(GuideConfigVo::table, rows);
        leaveTutorialTo(level18Id);
        login();
    }

    // Reads the file rather than the running tutorial, so a change that was never written is
    // noticed.
    static GuideProgress saved(int accountId = level18Id) {
        return GuideProgress::decode(files::read(GuideProgress::pathOf(accountId)));
    }
    // Only the signal is sent and no window opens, so keys such as 900 that belong to no page will
    // do.
    static void opened(int key) { GameDispatcher::sendNotify(PopManager::POPUP_CONTAINER, key); }
    static void closed(int key) { GameDispatcher::sendNotify(PopManager::POPBACK_CONTAINER, key); }
    static int page() { return MainContent::getInstance().currentPanel()->key; }
};

TEST(GuideProgress, ReadsAsFarAsWholeRecordsGo) {
    // Four bytes of counter, high byte first, then eight bytes for each record: id and state. 0,
    // 0, 1, 2 is 258, and FF FF FF FE is the id -2.
    const Bytes file{0, 0, 1, 2, 0xFF, 0xFF, 0xFF, 0xFE, 0, 0, 0, 2, 0, 0, 0, 7, 0, 0, 0, 1};
    const struct {
        std::size_t size;
        int counter;
        // 19 bytes hold the counter, one record and seven bytes of the next, which is dropped.
        // With fewer than four bytes even the counter stays 0.
        std::size_t records;
    } cases[] = {{0, 0, 0}, {3, 0, 0}, {4, 258, 0}, {11, 258, 0}, {19, 258, 1}, {20, 258, 2}};
    for (const auto& c : cases) {
        const GuideProgress read = GuideProgress::decode(ByteView(file).first(c.size));
        EXPECT_EQ(read.passedCopies, c.counter) << c.size;
        EXPECT_EQ(read.states.size(), c.records) << c.size;
    }
    EXPECT_THAT(GuideProgress::decode(file).states, ElementsAre(GuideStatVo{-2, dead}, GuideStatVo{7, awake}));
    EXPECT_EQ(GuideProgress::decode(file).encode(), file);
}

TEST_F(Tutorial, ReadsItsRowsByTheirRules) {
    reachStartPanel();
    // The rows stand out of order and are returned by id, so index 0 below is row 1 and index 2 is
    // row 3.
    putXmlTable(GuideConfigVo::table, R"(<item id="3" TargetPos="114|860|104|104" HandDirPos="4|10|20" ValidWho="2||x"/>
        <item id="1" isValid="0" TargetPos="0" HandDirPos="4"/><item id="2" isValid="2" HandDirPos="4|10"/>)");
    const std::vector<GuideConfigVo> rows = GuideConfigVo::readAll();
    const auto hand = [&](int index) { return std::tuple(rows[index].HandDir, rows[index].HandX, rows[index].HandY); };
    ASSERT_EQ(rows.size(), 3u);
    // A target without its four numbers becomes a rectangle of 1 by 1 at the origin.
    EXPECT_EQ(rows[0].TargetRect, (Rect{0, 0, 1, 1}));
    EXPECT_EQ(rows[2].TargetRect, (Rect{114, 860, 104, 104}));
    // One number is a direction alone and three add the offset, but two are no valid form and give
    // the default direction 6 without an offset.
    EXPECT_THAT((std::vector{hand(0), hand(1), hand(2)}),
                ElementsAre(std::tuple(4, 0, 0), std::tuple(6, 0, 0), std::tuple(4, 10, 20)));
    // An empty or unreadable part counts as 0 and keeps its place, and a missing column reads as a
    // single 0.
    EXPECT_THAT(rows[2].ValidWho, ElementsAre(2, 0, 0));
    EXPECT_THAT(rows[2].InvalidWho, ElementsAre(0));
    EXPECT_FALSE(rows[0].isValid);
    EXPECT_TRUE(rows[1].isValid);
}

TEST_F(Tutorial, EachAccountHasItsFileAndOneThatIsFinishedDoesNotEndItForTheNext) {
    leaveTutorialTo(level18Id);
    // Row 99 is not in the table and row 2 has already ended. Both records must survive the merge
    // with the table.
    files::write(GuideProgress::pathOf(newPlayerId), GuideProgress{5, {{99, awake}, {2, dead}}}.encode());
    login();
    // The counter and 25 records make 204 bytes: an account of this level gets all its steps
    // written as dead.
    EXPECT_EQ(files::read(GuideProgress::pathOf(level18Id)).size(), 4 + 8 * 25u);
    EXPECT_THAT(saved().states, testing::Each(testing::Field(&GuideStatVo::GuideStat, dead))) << "by its level";
    tap("_B_m_btn_2");
    logOut();

    login(Realm::newPlayer);
    awaitRow(1);
    obey();
    EXPECT_THAT(rowsShowing(), IsEmpty()) << "row 2 is dead";
    const GuideProgress kept = saved(newPlayerId);
    EXPECT_EQ(kept.passedCopies, 5);
    // The 25 rows of the table and the unknown 99. Saved records keep their places and the others
    // follow, so 99, 2, 1, 3, 4 and so on put row 9 at index 9.
    ASSERT_EQ(kept.states.size(), 26u);
    EXPECT_EQ(kept.states[0], (GuideStatVo{99, awake}));
    EXPECT_EQ(kept.states[9], (GuideStatVo{9, asleep}));
}

TEST_F(Tutorial, ATableAndAFileThatFailDoNotBreakTheLogin) {
    reachStartPanel();
    uninstall("Assets/Config/LoadJIT/newer_guide.xml");
    expectFault("newer_guide.xml");
    // A directory in the place of the file makes both the reading and the writing fail.
    std::filesystem::create_directories(GuideProgress::pathOf(level18Id));
    expectFault("progress is not read");
    expectFault("progress is not saved");
    login();
    awaitPage(PopKey::UI_MAIN_PAGE);
}

TEST_F(Tutorial, ATableThatFailedIsReadAtTheNextLogin) {
    reachStartPanel();
    leaveTutorialTo(level18Id);
    uninstall("Assets/Config/LoadJIT/newer_guide.xml");
    expectFault("newer_guide.xml");
    login();
    awaitPage(PopKey::UI_MAIN_PAGE);
    logOut();

    // The failed reading must not be remembered as an empty table, or this login would show
    // nothing.
    putXmlTable(GuideConfigVo::table, row(1, on("PanelOpen", 35) + pointerAtSocial + untilTarget));
    login();
    awaitRow(1);
}

TEST_F(Tutorial, FollowersStartInsideTheirLeaderAndTheDeadStayDead) {
    // Row 1 has no end trigger and is over at once. It kills itself, 2 and 5 and wakes 4; 5 is
    // named in both lists and stays dead. Row 3 follows its beginning and row 4 its end.
    loginWith(row(1, on("PanelOpen", 900) + "type='2' InvalidWho='1|2|5' ValidWho='4|5'") +
              row(2, on("PanelOpen", 900) + dialogue) + row(3, on("TimeAfLastBegin", 1) + dialogue) +
              row(4, on("TimeAfLastEnd", 1) + "type='1'" + until("PanelClose", 901), false) +
              row(5, on("PanelClose", 902) + dialogue, false) + row(6, on("TimeAfLastEnd", 4) + "ValidWho='7'") +
              row(7, on("PanelClose", 901) + dialogue, false));
    opened(900);
    EXPECT_THAT(rowsShowing(), ElementsAre(3, 4));
    // This would start row 5 if ValidWho had brought it back.
    closed(902);
    opened(901);
    EXPECT_THAT(rowsShowing(), ElementsAre(3, 4));
    // Ends row 4, which starts row 6, and that wakes row 7. The same closing is not offered to row
    // 7 again, so it needs the second one.
    closed(901);
    EXPECT_THAT(rowsShowing(), ElementsAre(3)) << "the window was heard before its step woke row 7";
    closed(901);
    EXPECT_THAT(rowsShowing(), ElementsAre(3, 7));
}

TEST_F(Tutorial, KnowsThePickersModesResultsAndNewStages) {
    loginWith(row(1, on("PanelOpen", 34) + dialogue) +
              row(2, on("PanelOpen", 312) + "type='1'" + until("PanelClose", 312)) +
              row(3, on("CopyCounter", 3) + dialogue) + row(4, on("CopyOpened", 15) + dialogue));
    // In mode 2 the picker counts as window 312 both when it opens and when it closes, so row 1,
    // waiting for 34, stays away.
    YLSelectManager::getInstance().setTYPE(2);
    opened(PopKey::YINGLING_SELECT);
    EXPECT_THAT(rowsShowing(), ElementsAre(2));
    closed(PopKey::YINGLING_SELECT);

    for (int results = 1; results <= 4; ++results) {
        GameDispatcher::sendNotify(MGEvents::GUIDE_TRIGGER_EndACopy);
        // The counter starts row 3 from the third result on, and again with each later one: 0, 0,
        // 1 and 2 showings.
        EXPECT_EQ(std::ssize(rowsShowing()), std::max(results - 2, 0));
    }
    EXPECT_EQ(saved().passedCopies, 4);
    game.session().send(2001, SCMD2001{{{15, 0, 0, 0}}});
    pass(100);
    EXPECT_THAT(rowsShowing(), ElementsAre(3, 3, 4));
}

TEST_F(Tutorial, HoldsARunUntilHalfASecondAfterTheLastStep) {
    // Row 1 kills itself, so the run is held by each row once.
    loginWith(row(1, on("EnterCopy") + dialogue + "InvalidWho='1'") + row(2, on("TimeAfLastEnd", 1) + dialogue));
    int moves = 0;
    const Owner listener;
    MinorDispatcher::getInstance().addEventListener(StepEvent::MOVE, {&listener, [&] { ++moves; }});
    MinorController::getInstance().switchScene(1);
    awaitRow(1);
    obey();
    awaitRow(2);
    obey();
    // The 400 after the last step are within the half second, and the 500 that follow pass it.
    pass(400);
    EXPECT_EQ(moves, 0);
    pass(500);
    EXPECT_GT(moves, 0);
}

TEST_F(Tutorial, APointerLetsOnlyItsTargetBeTappedAndThatTapEndsNoFollower) {
    // The tap on the button ends row 1 and so starts row 3, which ends on a tap anywhere. That
    // same tap must not reach row 3.
    loginWith(row(1, on("PanelOpen", 35) + pointerAtSocial + untilTarget) +
              row(2, on("PanelOpen", PopKey::UI_CHAT_WORLD) + pointerAtSocial + untilTarget) +
              row(3, on("TimeAfLastEnd", 1) + "type='1' dieTrigger='click' dieTriggerV='screen'"));
    awaitRow(1);
    EXPECT_EQ(dynamic_cast<Sprite&>(*LayerMgr::GuideLayer->children().at(0)).children().size(), 3u) << "none below";
    EXPECT_FALSE(ScrollPanelHelp::GlobalScrollEnabled());
    tap("_B_m_btn_2");
    // Time for a page to change, so that the unchanged page means the tap was stopped and not
    // merely late.
    pass(500);
    EXPECT_EQ(page(), PopKey::UI_MAIN_PAGE);
    EXPECT_THAT(rowsShowing(), ElementsAre(1));

    obey();
    awaitPage(PopKey::UI_CHAT_WORLD);
    EXPECT_THAT(rowsShowing(), testing::UnorderedElementsAre(2, 3));
    // One tap ends both rows, since it lies on the target of row 2 and anywhere is enough for row
    // 3.
    tap("_B_m_btn_4");
    EXPECT_THAT(rowsShowing(), IsEmpty());
    EXPECT_TRUE(ScrollPanelHelp::GlobalScrollEnabled());
}

TEST_F(Tutorial, ATapThatTheBusyIndicatorTakesEndsNoPointer) {
    loginWith(row(1, on("PanelOpen", 35) + pointerAtSocial + untilTarget));
    awaitRow(1);
    // The indicator lies above the pointer and takes the tap, so the button never gets it. Ending
    // the step here would leave the player without the page it leads to.
    Loading::Show();
    obey();
    EXPECT_THAT(rowsShowing(), ElementsAre(1));
    Loading::Hide();
    obey();
    awaitPage(PopKey::UI_CHAT_WORLD);
}

TEST_F(Tutorial, ADialogueWaitsAMomentAndItsTapReachesNothingBelow) {
    loginWith(row(1, on("PanelOpen", 900) + dialogue + "TargetPos='189|867|90|88' Reserved1='Look #here#0xff0000#!'") +
              row(2, on("TimeAfLastEnd", 1) + "type='2'" + untilTarget));
    opened(900);
    // A tap this soon comes too early to end the dialogue, so the line cannot be skipped unread.
    tap("_B_m_btn_4");
    EXPECT_THAT(rowsShowing(), ElementsAre(1));
    awaitRow(1);
    expectText("_N_Label_npc_1", "Polly the Prompter");
    EXPECT_EQ(wordsOf("guideLine"), "Look here!");
    // The frame stands 9 outside the target on every side: 189 - 9 is 180, 867 - 9 is 858, and
    // width and height grow by 18.
    EXPECT_EQ(shown("guideFrame")->bounds(), (Rect{180, 858, 108, 106}));

    tap("_B_m_btn_4");
    awaitRow(2);
    EXPECT_EQ(page(), PopKey::UI_MAIN_PAGE);
    EXPECT_FALSE(isShown("guideFrame"));
    // Row 2 has no target of its own, so only a tap on the dialogue itself ends it.
    tap(blankPlace);
    EXPECT_THAT(rowsShowing(), ElementsAre(2));
    tap("_N_Label_npc_1");
    EXPECT_THAT(LayerMgr::GuideLayer->children(), IsEmpty());
}

TEST_F(Tutorial, UnderTheLevelUpOnlyWindowsEndSteps) {
    loginWith(row(1, on("PanelOpen", 899) + dialogue) +
              row(2, on("TimeAfLastBegin", 1) + "type='1'" + until("PanelOpen", 900)));
    opened(899);
    GameDispatcher::sendNotify(MGEvents::Event_Role_Upgrade, RoleUpgrade{18, 19});
    waitFor("_N_Button_ok_1");
    pass(1000);
    // Beside the window's button, where it would end the dialogue of row 1 if the level-up were
    // not above it.
    tap(Point{10, 900});
    // Signals of windows still count under the level-up, and this one ends row 2.
    opened(900);
    tap("_N_Button_ok_1");
    EXPECT_FALSE(isShown("_N_Button_ok_1"));
    EXPECT_THAT(rowsShowing(), ElementsAre(1));
    obey();
    EXPECT_THAT(rowsShowing(), IsEmpty());
}

TEST_F(Tutorial, ALogoutAndTheResetTakeStepsDownWithoutEndingThem) {
    // Each row would kill itself by ending, and the end of row 2 comes with the closing that
    // starts row 3. States that are all awake therefore prove that nothing ended.
    loginWith(row(1, on("PanelOpen", 35) + pointerAtSocial + untilTarget + "InvalidWho='1'") +
              row(2, on("TimeAfLastBegin", 1) + "type='2' InvalidWho='2'" + until("PanelClose", PopKey::MAINVIEW)) +
              row(3, on("PanelClose", PopKey::MAINVIEW) + dialogue));
    for (const std::string_view signal : {ModuleCmuEvents::LOGOUT_COUNT, ModuleCmuEvents::RESET_GAME}) {
        // Both rows have to show again in the second round, which they can only do if the logout
        // left them awake.
        pass(500);
        ASSERT_THAT(rowsShowing(), ElementsAre(1, 2)) << signal;
        GameDispatcher::sendNotify(signal);
        pass(1000);
        EXPECT_THAT(rowsShowing(), IsEmpty());
        EXPECT_TRUE(ScrollPanelHelp::GlobalScrollEnabled());
        EXPECT_THAT(saved().states, testing::Each(testing::Field(&GuideStatVo::GuideStat, awake)));
        if (signal == ModuleCmuEvents::LOGOUT_COUNT)
            login();
    }
}

} // namespace
