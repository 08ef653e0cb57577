// A new player's first quarter of an hour, in which he taps nothing but what the tutorial shows him.
// With CORVALLIN_PICTURES set to a folder, it leaves a picture of every step there.
#include "battle/run/StepHandOut.h"
#include "core/display/LayerMgr.h"
#include "heroes/roster/YLStartManager.h"
#include "practice/game/Session.h"
#include "practice/rules/rewards.h"
#include "practice/rules/stages.h"
#include "support/GuideWalk.h"

#include <gmock/gmock.h>

namespace {

// In milliseconds. It is the limit for each row in follow() and for the hero's turn in the first
// test, since a battle may have to run its course before the next row shows.
constexpr Millis patience = 120'000;

// Drives a new player through the numbered rows of the guide. The tests join stretches of follow()
// with story, logout or detour, and the row that comes next tells where the client has resumed. In
// these tests lessons resume at row 1, 10 or 16, so a change to the order of the rows moves the
// numbers in nearly every test.
class GuidedDay : public GuideWalk<> {
protected:
    // The world is prepared here, before a test logs in or picks a hero, so that the first battle
    // has its story to tell.
    GuidedDay() {
        game.world.startWith("tellsStories", true);
        leaveTutorialTo(newPlayerId);
    }

    // The check of the line's place is skipped when no guide line is shown or when it is no
    // ColorTxt, because the cast then gives null.
    void look(const std::string& moment) {
        if (const auto line = std::dynamic_pointer_cast<ColorTxt>(findShown("guideLine"))) {
            EXPECT_LE(line->_row, 4) << moment;
        }
        if (const char* folder = std::getenv("CORVALLIN_PICTURES"))
            saveScreenshot(folder + ('/' + moment + ".png"));
    }

    // Both ends count, so follow(8, 8) obeys one row. Each row is looked at before it is obeyed,
    // as obeying is what leads on to the next.
    void follow(int firstRow, int lastRow) {
        for (int row = firstRow; row <= lastRow; ++row) {
            awaitRow(row, patience);
            // Adding 100 and cutting the first digit gives two digits, so that pictures sort in
            // order: row 7 gives 107 and then "row07", row 20 gives "row20". This holds up to row
            // 99.
            look("row" + std::to_string(100 + row).substr(1));
            obey();
        }
    }

    // Call it right after row 7, when the battle halts for the story. The five bubbles must come
    // in order, one for each nextLine(). A missing one ends this helper alone, since ASSERT
    // returns from the function it stands in.
    void hearTheStory() {
        waitFor("bubble1");
        EXPECT_EQ(StepHandOut::status(), StepStauts::STAUTS_STORY);
        pass(500);
        for (int line = 1; line <= 5; ++line) {
            ASSERT_TRUE(isShown("bubble" + std::to_string(line)));
            nextLine();
        }
        EXPECT_FALSE(isShown("_N_lable_jx"));
    }

    // Expects row 1 to be the next one. The story lies between rows 7 and 8, and the window closed
    // at the end must go before row 9 can be followed.
    void winTheFirstStage() {
        follow(1, 7);
        hearTheStory();
        follow(8, 8);
        tap("_L_btn_close_1");
    }

    // Logs in by itself, so a test must not do so first. It stops after the story, with row 8
    // never obeyed and the stage not won.
    void leaveTheFirstBattle() {
        login(Realm::newPlayer);
        follow(1, 7);
        hearTheStory();
        tap("_btnReturn");
        pass(600);
    }

    // The row is awaited but not obeyed, so its lesson is still unfinished at the logout. The
    // layer is checked between logout and login, because a pointer left over from the old session
    // could later pass for a new one.
    void interruptAt(int row) {
        awaitRow(row);
        logOut();
        EXPECT_THAT(LayerMgr::GuideLayer->children(), testing::IsEmpty());
        login(Realm::newPlayer);
    }

    // For a row whose target can't be reached. The pointer must still be there after 2.5 seconds,
    // in case a window is slow to open, and be gone a second later.
    void obeyInVain() {
        obey();
        pass(2500);
        EXPECT_THAT(rowsShowing(), testing::SizeIs(1)) << "the window may be slow";
        pass(1000);
        EXPECT_THAT(LayerMgr::GuideLayer->children(), testing::IsEmpty());
    }

    // Checks twice, before and after a new login: the first shows that the client has finished,
    // the second that the team of four and the end of the guide have been kept.
    void expectTheTutorialOver() {
        pass(1000);
        EXPECT_EQ(YLStartManager::getInstance().teamInOrder(MercBaseInfo::BATTLE_TEAM).size(), 4u);
        EXPECT_THAT(LayerMgr::GuideLayer->children(), testing::IsEmpty());
        logOut();
        login(Realm::newPlayer);
        pass(1000);
        EXPECT_THAT(rowsShowing(), testing::IsEmpty());
        EXPECT_EQ(YLStartManager::getInstance().teamInOrder(MercBaseInfo::BATTLE_TEAM).size(), 4u);
    }
};

TEST_F(GuidedDay, FromTheNewRoleToATeamOfFourAndIntoTheGuide) {
    reachHeroPick();
    tap("_N_btn_ksmx");
    await(
        "a hero's turn", [&] { return isShown("turnArrow"); }, patience);
    // The guide must keep silent during this opening battle; its row 1 is awaited after the tap
    // that follows.
    EXPECT_THAT(rowsShowing(), testing::IsEmpty());
    tap("_N_bitmap_zd");

    winTheFirstStage();
    follow(9, 20);
    expectTheTutorialOver();

    tap("_N_btn_setting");
    awaitPage(PopKey::UI_RAIDERS_MAIN);
    tap("row3");
    awaitPage(PopKey::UI_RAIDERS_INFO);
    tap("row21");
    awaitPage(PopKey::YINGLING_ZHAOHUAN_FREE);
}

// Row 6 falls back to row 1, row 13 to row 10 and row 18 to row 16. Each stretch therefore starts
// at the first row of the lesson that was cut off, not at the row where it stopped.
TEST_F(GuidedDay, EachLessonBeginsAgainAfterALogout) {
    login(Realm::newPlayer);
    expectText("_N_label_tasktext", "Clear Millbrook Road (% done: 0/100)");
    follow(1, 5);
    interruptAt(6);
    winTheFirstStage();
    follow(9, 12);
    interruptAt(13);
    follow(10, 17);
    interruptAt(18);
    follow(16, 20);
    expectTheTutorialOver();
}

TEST_F(GuidedDay, WhoeverLeavesTheFirstBattleIsLedOnToTheSummon) {
    leaveTheFirstBattle();
    tap("_B_m_btn_1");
    follow(10, 12);
}

// One row later than in the test above, and the outcome differs: cut off at row 6 he starts again
// at row 1, cut off at row 7 he goes on at row 10.
TEST_F(GuidedDay, WhoeverIsCutOffFromTheFirstBattleIsLedOnToTheSummon) {
    login(Realm::newPlayer);
    follow(1, 6);
    interruptAt(7);
    follow(10, 12);
}

// His own summon makes rows 10 to 15 needless, so the guide takes up at row 16.
TEST_F(GuidedDay, WhoeverHasSummonedByHimselfIsLedOnToTheLineUp) {
    leaveTheFirstBattle();
    tap("_B_m_btn_5");
    tap("tab_319");
    pass(500);
    tap("summon6");
    waitFor("_N_btn_close");
    tap("_N_btn_close");
    pass(500);
    tap("_B_m_btn_1");
    follow(16, 20);
    expectTheTutorialOver();
}

TEST_F(GuidedDay, APopUpUnderTheMaskDoesNotLockThePlayerIn) {
    login(Realm::newPlayer);
    follow(1, 3);
    awaitRow(4);
    // Given while row 4 is already pointing, so that the window opens beneath the mask and the
    // row's target no longer answers.
    rewards::giveAndShow(game.session(), {{AwardType::gold, 0, 500}});
    pass(4000);
    obeyInVain();
}

// The progress lies on the device, so a second one begins again; by then the first area of the list is another.
TEST_F(GuidedDay, APointerAtNothingLetsGoAndItsLessonComesAgain) {
    constexpr int reedyShore = 11;
    login(Realm::newPlayer);
    // Opened after the login and before row 1 is obeyed, so that the list has changed by the time
    // row 5 points into it.
    stages::open(game.session(), reedyShore);
    follow(1, 4);
    awaitRow(5);
    obeyInVain();
    tap("_B_m_btn_1");
    awaitRow(1);
}

} // namespace
