/*
 * Checks plundering other players: how its numbers read, when a rob or revenge is refused, buying
 * attempts, the run itself, the defence reports, the weekly rewards and the result window. Two
 * tests call the rules directly, while the rest drive the pages in a simulated game. A rob goes
 * through PVPController, which either refuses it or starts a run held by MinorController; the
 * result then comes back as 1903 and changes what PVPManager and the page show. Many tests count
 * requests, so what was sent before the step under test has to be cleared first.
 */
#include "support/PvpWalk.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "battle/run/StageRequests.h"
#include "core/color/Color.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "items/economy/EconomyManager.h"
#include "net/records/arena.h"
#include "pages/MainStatusEvent.h"
#include "practice/rules/plunder.h"
#include "pvp/rob/PVPController.h"
#include "pvp/rob/PVPManager.h"
#include "pvp/rob/robRules.h"
#include "tips/awards/awardRules.h"
#include "ui/modal/TipsManager.h"
#include "ui/mvc/ForRole.h"

#include <climits>

using testing::AllOf, testing::AnyOf, testing::Contains, testing::ElementsAre, testing::IsEmpty, testing::IsSupersetOf;
using testing::Not;

namespace {

// One of the targets offered after login. The tests reach him by the name "target700016" or pass
// the id straight to the controller.
constexpr int jory = 700016;

TEST(RobRules, NumbersReadAsThePlayerExpects) {
    // The third number is taken off the total: 5 less 1 makes the 4 behind the stroke.
    EXPECT_EQ(robRules::attemptsText({2, 5, 1, 0, {}, 0}), "2/4");
    // Only a gain gets a plus, so 0 reads "-0". INT_MIN must be written without being negated,
    // since its positive counterpart does not fit in an int.
    for (const auto& [change, text] : {std::pair{12, "+12"}, {0, "-0"}, {-12, "-12"}, {INT_MIN, "-2147483648"}})
        EXPECT_EQ(robRules::trophyChange(change), text);
}

TEST(RobRules, TheWeekListsCrystalsThenItemsThenHeroes) {
    std::vector<std::array<int, 3>> listed;
    // Entries with id 0 are empty places and are skipped, and so is an amount of 0 crystals. What
    // remains is ordered by kind: crystals, items, heroes.
    for (const SCMD1299Info& reward : robRules::weeklyRewards(50, {{0, 9}, {3001, 2}}, {{105, 1}, {0, 1}}))
        listed.push_back({reward.a_type.value, reward.b_cfg.value, reward.c_num});
    EXPECT_THAT(listed, ElementsAre(ElementsAre(AwardType::crystals, 0, 50), ElementsAre(AwardType::item, 3001, 2),
                                    ElementsAre(AwardType::hero, 105, 1)));
    EXPECT_THAT(robRules::weeklyRewards(0, {{0, 9}}, {}), IsEmpty());
}

class Rob : public PvpWalk<> {
protected:
    // Clears the requests of login and page opening, so that a test sees only what its own steps
    // send.
    void open(int key = PopKey::PVP_ROBMAIN) {
        login();
        openTab(key);
        game.requests.clear();
    }

    // Starts from the overview the game holds and changes only these three numbers, so everything
    // else on the page stays as the login brought it.
    void tellAttempts(int left, int total, int price = 50) {
        SCMD1900 overview = *PVPManager::getInstance().robInfo();
        overview.a1_freeRobNum = left;
        overview.a2_totalRobNum = total;
        overview.b_shuijingNum = price;
        push(1900, overview);
    }

    // Besides the message, no purchase (1901), rob (1902), revenge (1905) or line-up (1540) may go
    // out, also not shortly afterwards.
    void expectRefusal(int text) {
        expectText("_T_label_info", LanguageConfig::Get(text));
        TipsManager::hide();
        pass(300);
        EXPECT_THAT(game.commands(), Not(Contains(AnyOf(1901, 1902, 1905, 1540))));
    }

    // Goes round the page and calls the controller. The run starts only after an answer, so the
    // helper waits until MinorController is occupied before giving it time to get going.
    void beginRob() {
        PVPController::getInstance().rob(jory);
        await("the run", [] { return !MinorController::getInstance().isFree(); });
        pass(1000);
    }

    static int trophiesOfTheWeek() { return PVPManager::getInstance().weekAward()->b_jiangbei; }

    void robJory() { tapIn("target" + std::to_string(jory), "_L_btn_rob"); }
    static const EconomyInfo& purse() { return EconomyManager::getInstance().economy(); }
};

TEST_F(Rob, ARobIsRefusedWithoutAttemptsMoneyOrTeam) {
    open();
    tellAttempts(0, 0);
    EXPECT_EQ(textOf("_N_label_shengyucishu"), LanguageConfig::Get(1290));
    EXPECT_TRUE(isShown("_N_btn_buy") && !isShown("_N_label_shengyucishu2"));
    robJory();
    expectRefusal(389);
    PVPController::getInstance().takeRevenge(2);
    expectRefusal(390);

    // The price is one more than crystals and diamonds together, so it is the sum of both that
    // decides. A count of -1 is treated as having no attempts.
    tellAttempts(-1, 0, purse().crystal + purse().diamond + 1);
    robJory();
    expectRefusal(811);

    tellAttempts(5, 5);
    emptyTheTeam();
    robJory();
    expectRefusal(993);
}

TEST_F(Rob, BuyingAttemptsDoesNotRob) {
    // The simulated game's own record must have no attempts left, and must be set before open()
    // logs in.
    game.world.startWith("plunder", Value::Object{{"left", 0}});
    open();
    const int crystals = purse().crystal;
    // A price of exactly the whole purse can still be paid. It is only what the page was told: the
    // purse falls by the 50 that the game charges.
    tellAttempts(0, 5, crystals + purse().diamond);
    robJory();
    tap("OK");
    expectText("_N_label_shengyucishu2", "5/5");
    // A purchase sends 1901 and then asks for the overview with 1900. The rob that led to the
    // question must not follow by itself.
    EXPECT_THAT(game.commands(), AllOf(IsSupersetOf({1901, 1900}), Not(Contains(1902))));
    EXPECT_EQ(purse().crystal, crystals - 50);

    game.requests.clear();
    push(1901, {}); // nothing is read from it
    EXPECT_THAT(game.commands(), Contains(1900));
}

TEST_F(Rob, NoMoreAttemptsAreSoldBeforeTheLastPurchaseIsTold) {
    game.world.startWith("plunder", Value::Object{{"left", 0}});
    open();
    tellAttempts(0, 5);
    // The delay leaves the first purchase unanswered while the second rob is tried, so the page
    // still believes that no attempts are left.
    game.setDelay(1000);
    robJory();
    tap("OK");
    robJory();
    pass(1500);
    // Whether a second question appears is left open. If it does, agreeing to it must not send
    // another 1901.
    if (isShown("OK"))
        tap("OK");
    pass(3000);
    EXPECT_EQ(timesSent(1901), 1);
    expectText("_N_label_shengyucishu2", "5/5");
}

TEST_F(Rob, ThePageKnowsWhatAPlunderHasChanged) {
    loginByDay();
    openTab(PopKey::PVP_ROBMAIN);
    ASSERT_EQ(textOf("_N_label_shengyucishu2"), "5/5");
    const int trophies = trophiesOfTheWeek();
    beginRob();
    watchUntil("_N_btn_bg_1");
    tap("_N_btn_bg_1");
    pass(1000);
    EXPECT_EQ(textOf("_N_label_shengyucishu2"), "4/5");
    // The week's trophies are known without opening the weekly page, so the result itself must
    // have led to fresh numbers.
    EXPECT_GT(trophiesOfTheWeek(), trophies);
}

TEST_F(Rob, ARobLeftHalfwayBarsTheNextAndStillBringsItsResultOnce) {
    loginByDay();
    openTab(PopKey::PVP_ROBMAIN);
    const int wins = plunder::robberiesWon(game.session()), trophies = trophiesOfTheWeek();
    beginRob();
    // Leaving the scene does not end the run. The attempt is already spent, and a new rob is
    // barred until the result is in.
    MinorController::getInstance().exitScene();
    pass(300);
    EXPECT_EQ(textOf("_N_label_shengyucishu2"), "4/5");
    game.requests.clear();
    PVPController::getInstance().rob(jory);
    expectRefusal(388);

    watchUntil("_N_btn_bg_1");
    pass(1000);
    // Watching the run to its end must report it once. A second 1903 could count the same robbery
    // twice.
    EXPECT_THAT(game.commands(), Contains(1903).Times(1));
    EXPECT_EQ(plunder::robberiesWon(game.session()), wins + 1);
    EXPECT_GT(trophiesOfTheWeek(), trophies);
}

TEST_F(Rob, TheServersRefusalIsShown) {
    open();
    // No player has the id 0. The client lets it through, and the text that shows is the server's
    // own answer.
    PVPController::getInstance().rob(0);
    expectText("_T_label_info", "That player is not to be found.");
}

TEST_F(Rob, ATapOpensTheLineUpAndADragDoesNot) {
    open();
    tap("_N_btn_mainBtnRefresh");
    EXPECT_EQ(expectSent(1900).as<Int8>().value, 2);
    await("other targets", [this] { return !isShown("target" + std::to_string(jory)); });
    pass(500);
    // The finger goes up by 90 across the list of targets. That has to scroll, and must not count
    // as a tap on the line where it began.
    drag({300, 460}, {300, 370}, 10);
    pass(1000);
    EXPECT_THAT(game.commands(), Not(Contains(1540)));
    tap("_L_label_enemyname");
    expectSent(1540);
}

TEST_F(Rob, ANewDefenceIsMarkedOnceTheStageThatOpensThePlunderIsTold) {
    login(Realm::veteran);
    bool marked = false;
    Owner listener;
    GameDispatcher::addNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE,
                              {&listener, [&](Event& event) {
                                   if (const auto& mark = event.data.get<ButtonMark>(); mark.type == 3)
                                       marked = mark.show == ButtonMark::Show(true);
                               }});
    // The record arrives during login, before it is known whether this player has opened the
    // plunder. It must be kept without a mark, and the mark must follow once the stages are told.
    beginLogin();
    push(1907, SCMD1904Node{9, 2, "Pell", 1671, 4, 48, 0, -12, 1, ""});
    EXPECT_FALSE(marked);
    StageRequests::requestAllCopyInfo();
    pass(300);
    EXPECT_TRUE(marked);
}

TEST_F(Rob, ANewDefenceCountsUntilItsTabOpens) {
    open();
    // The last number before the text tells new from seen: 0 here, 1 in the next record, so the
    // count is 1 and not 2.
    push(1907, SCMD1904Node{8, 2, "Pell", 1671, 4, 48, 1, 4, 0, ""}); // not new
    // The level travels as a signed byte: -56 stands for 200, which the report has to show.
    push(1907, SCMD1904Node{9, 2, "Pell", 1671, -56, 48, 0, -12, 1, ""});
    EXPECT_EQ(textOf("count"), "1");

    tap("tab_1902");
    pass(1000);
    EXPECT_THAT(game.commands(), AllOf(Contains(1908).Times(1), Not(Contains(1900))));
    EXPECT_FALSE(isShown("count") || isShown("report8") || isShown("_N_btn_mainBtnRefresh"));
    // The newer report stands above the older one although it was added later.
    EXPECT_LT(shown("report9")->y(), shown("report2")->y());
    EXPECT_EQ(textIn("report9", "_L_label_attackreportresult"), "Defence lost");
    EXPECT_EQ(textIn("report9", "_L_label_defenemyreportlevel"), "200");
    EXPECT_EQ(textIn("report9", "_L_label_guild_2"), LanguageConfig::Get(1292));
    EXPECT_EQ(view("report9").t("_L_label_defenemyreportpoint_2")->color(), Color::COLOR_RED);

    game.setSilent(true);
    tapIn("report9", "_L_btn_revenge");
    // The request carries the report's number. The report goes once its revenge is asked for; the
    // next test covers a revenge that is refused.
    EXPECT_EQ(expectSent(1905).as<int>(), 9);
    EXPECT_FALSE(isShown("report9"));
}

TEST_F(Rob, ARefusedRevengeMayBeTakenLater) {
    open(PopKey::PVP_DEFREPORT);
    // Answers 1905 with a refusal in place of the usual handling, and returns false for everything
    // else so that the rest of the game goes on as before.
    game.intercept = [](Session& session, const Request& request) {
        if (request.cmd == 1905)
            session.refuse("He is being robbed right now.");
        return request.cmd == 1905;
    };
    tapIn("report2", "_L_btn_revenge");
    EXPECT_EQ(takeTip(), "He is being robbed right now.");
    EXPECT_TRUE(isShown("report2"));
}

TEST_F(Rob, TheWeekShowsThreeRewardsAtMost) {
    open(PopKey::PVP_WEEKAWARD);
    EXPECT_TRUE(isShown("_N_label_low_rank") && !isShown("_N_mc_weekItem1"));
    EXPECT_FALSE(isShown("_N_label_kfinfo") || isShown("_N_label_shengyucishu"));

    // Four items come but there are three places, so the fourth is dropped. With 0 crystals the
    // items begin at the first place, which is why the second holds 3002.
    push(1906, SCMD1906{4, 900, 0, {{3001, 1}, {3002, 2}, {3003, 3}, {3001, 4}}, {}, 3, 70, {}, {}});
    EXPECT_FALSE(isShown("_N_label_low_rank") || isShown("_N_mc_nextWeekItem2"));
    EXPECT_EQ(view("weeklyReward").t("_N_label_number", shown("_N_mc_weekItem3"))->text(), "×3");
    tap("_N_mc_weekItem2");
    EXPECT_EQ(expectSent(1298).as<CCMD1298>().a_id.value, 3002);

    push(5100, SCMD5100{.h_serverList = {{4}, {5}}}); // the ladder takes as many of each
    openTab(PopKey::PVP_ROBMAIN);
    EXPECT_EQ(textOf("_N_label_kfinfo"), LanguageConfig::substitute(1843, 4, 200, "05:00"));
}

TEST_F(Rob, AResultThatWasAskedForTwiceIsShownOnce) {
    login();
    pushRobResult({1, 10400, 990, 16, 1});
    // The same result arrives a second time. Closing one window must be enough, with no second one
    // waiting behind it.
    push(1903, SCMD1903{1, 10400, 990, 16, 1});
    pass(500);
    tapAndWait("_N_btn_bg_1");
    EXPECT_FALSE(isShown("_N_btn_bg_1"));
}

TEST_F(Rob, OnlyTheThirdWinInARowIsTheStreak) {
    login();
    // The bonus is earned at exactly three wins. At five the line goes back to promising it, while
    // the third star stays for three or more. A bonus in trophies names nothing after "earn ".
    const struct {
        SCMD1903 result;
        const char *outcome, *bonus;
    } cases[] = {{{1, 1, 1, 1, 3, RobAward::item, 3001}, "3 won in a row", "Bonus earned: Iron Ore"},
                 {{1, 1, 1, 1, 5, RobAward::experience, 40}, "5 won in a row", "Three in a row earn 40EXP"},
                 {{2, 0, 0, 0, 0, RobAward::trophies, 9}, "You were beaten back.", "Three in a row earn "}};
    for (const auto& c : cases) {
        pushRobResult(c.result);
        expectText("_N_label_resulttime_1", c.outcome);
        EXPECT_EQ(textOf("_N_label_resulttime_2"), c.bonus);
        EXPECT_EQ(isShown("_N_canvas_resultstar_3"), c.result.e_winNum >= 3);
        pass(500);
        tapAndWait("returnBtn");
    }
}

} // namespace
