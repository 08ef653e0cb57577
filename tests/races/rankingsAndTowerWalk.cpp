/*
 * Drives the running client through three groups of pages: the diamond activities with their prize
 * and ranking lists, the race pages with their claimable prizes, and the tower whose floors cost
 * entries. A test logs in, opens a page, taps parts by name and then compares what is shown with
 * the commands that were sent. Calls on game.session() change the practice server's state, whereas
 * push hands the client a message it hasn't asked for. Singletons such as ChongBangCtrl are read
 * directly where the screen alone doesn't tell enough.
 */
#include "battle/run/MinorController.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "net/records/bossTrial.h"
#include "net/records/login.h"
#include "net/records/ranks.h"
#include "pages/ContentPopDic.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "pages/TabCell.h"
#include "pages/diamondActivities.h"
#include "practice/game/worldClock.h"
#include "practice/rules/activities.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "races/race/ChongBangCtrl.h"
#include "races/tower/SignTowerManager.h"
#include "support/RacesWalk.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::StartsWith;

using DiamondRankings = RacesWalk<Walk>;

TEST_F(DiamondRankings, EachLeadsFromItsPrizesToItsRanking) {
    login();
    for (const DiamondActivity& activity : diamondActivities) {
        SCOPED_TRACE(activity.id);
        activities::set(game.session(), {.a_id = activity.id, .b_endTime = 2'000'000'000});
        // Cleared in each round, so that a ranking request of the previous activity can't pass for
        // the one expected below.
        forgetRequests();
        ShowContentEvent::send(ContentType::TYPE_HAPPY_CHARGE, activity.rewardKey);
        awaitPage(activity.rewardKey);
        EXPECT_THAT(rowsNamed("prize"), ElementsAre(1, 2, 3, 4));
        tapIn("prize2", "_N_btn_look");
        awaitPage(activity.rankKey);

        const int type = activity.rankType;
        // The rank type decides which command asks for the ranking: 16 to 20, 22 and everything
        // from 27 up go out as 1311, the rest as 1306. Type 21, for example, is asked with 1306
        // and type 22 with 1311.
        const bool acrossServers = (type >= 16 && type <= 20) || type == 22 || type >= 27;
        EXPECT_EQ(expectSent(acrossServers ? 1311 : 1306).as<Int16>().value, type);
        EXPECT_EQ(textIn("place1", "_N_lbl_name_0"), "Seraphine");
        EXPECT_EQ(textIn("place1", "_N_lbl_sjbq"), text(activity.measureText));
    }
}

TEST_F(DiamondRankings, OnePageServesEveryTabAndTakesOnlyItsOwnReplies) {
    login();
    open(PopKey::DIAMOND_RECHARGE);
    // Holding the page lets the comparison below prove that the second key is served by the same
    // object and not by a new one that looks alike.
    const Ref<ContentView> page = MainContent::getInstance().currentPanel();
    activities::set(game.session(), {.a_id = 87, .b_endTime = worldClock::now() + 600});
    game.settle();
    open(PopKey::DIAMOND_CONSUME);
    EXPECT_EQ(MainContent::getInstance().currentPanel(), page);
    EXPECT_EQ(textIn("prize1", "_N_lbl_tj"), "1st in spending");
    // The end was set 600 seconds ahead. Once a moment has passed, less than ten minutes remain,
    // hence 09m; the later end, 530 seconds ahead, is 8 minutes 50 and gives 08m.
    EXPECT_THAT(textOf("_N_lbl_djs"), StartsWith("09m"));
    activities::set(game.session(), {.a_id = 87, .b_endTime = worldClock::now() + 530});
    game.settle();
    EXPECT_THAT(textOf("_N_lbl_djs"), StartsWith("08m"));

    tapIn("prize1", "_N_btn_look");
    expectText("_N_lbl_mypm", text(1827));
    // Neither rank type is the one on show, so these empty lists must leave Seraphine's row
    // standing.
    push(1306, SCMD1306{.a_type = 11});
    push(1311, SCMD1311{.a_type = 31});
    EXPECT_EQ(textIn("place1", "_N_lbl_name_0"), "Seraphine");
    // Uses up the whole 530 seconds that the second end time left, so the countdown gives way to
    // the closing text.
    moveClock(530);
    expectText("_N_lbl_djs_0", text(1826));
}

using GreatRace = RacesWalk<Walk>;

TEST_F(GreatRace, APrizeIsClaimedOnceAndTheBadgeFollows) {
    veteranOpens(PopKey::UI_RANK_FP);
    // The label's number is kept as the starting count. After the claim in row101 and the push for
    // row102, PrizedNum has to be exactly one lower.
    const int claimable = std::stoi(textOf("_N_label_num"));
    tap("_N_btn_activity");
    awaitPage(PopKey::CHONG_BANG_LV);
    EXPECT_EQ(textIn("row103", "_N_lbl_name"), "Seraphine");

    tapIn("row101", "_N_btn_lq");
    closeRewards();
    EXPECT_TRUE(showsIn("row101", "_N_lbl_ylq"));
    EXPECT_FALSE(showsIn("row101", "_N_btn_lq"));
    EXPECT_TRUE(part("row102", "_N_btn_lq")->touchable);
    push(4602, SCMD4602{102, ChongBangConst::PRIZE_STATE_SHOW_RANK});
    EXPECT_FALSE(part("row102", "_N_btn_lq")->touchable);
    EXPECT_EQ(ChongBangCtrl::getInstance().PrizedNum, claimable - 1);
}

TEST_F(GreatRace, TabsAskForTheirProgressOrLeadToTheirRanking) {
    veteranOpens(PopKey::CHONG_BANG_ROB);
    // Command 4600 carries the number of the tab whose progress is wanted, 3 here and 4 for the
    // next page.
    EXPECT_EQ(expectSent(4600).as<Int8>().value, 3);
    open(PopKey::CHONG_BANG_COPY);
    EXPECT_EQ(expectSent(4600).as<Int8>().value, 4);
    open(PopKey::CHONG_BANG_GH);
    EXPECT_EQ(textIn("row801", "_N_lbl_hjwjbq"), "Dawn Wardens");
    EXPECT_FALSE(showsIn("row801", "_N_btn_lq"));

    forgetRequests();
    // Page keys are given as plain numbers: the tab, its row, and the ranking that the row's
    // button leads to. The count after the loop shows that none of these tabs asks for progress
    // with 4600.
    for (const auto& [tab, row, ranking] :
         {std::tuple(334, "row501", 83), std::tuple(335, "row601", 80), std::tuple(336, "row701", 90)}) {
        open(tab);
        tapIn(row, "_N_btn_lq");
        awaitPage(ranking);
        tap("_M_btn_return");
        awaitPage(tab);
    }
    EXPECT_EQ(timesSent(4600), 0);
}

TEST_F(GreatRace, ShowsPrizesThatAreToldWhileItsPageLoads) {
    constexpr int racePrizes = 4603;
    std::optional<Request> unanswered;
    // Returning true withholds the server's answer. The request is kept so that it can be served
    // by hand after the page was asked for but before it is awaited; value() throws if the client
    // hasn't asked by then.
    game.intercept = [&](Session&, const Request& request) {
        if (request.cmd == racePrizes)
            unanswered = request;
        return request.cmd == racePrizes;
    };
    login(Realm::veteran);
    ShowContentEvent::send(ContentType::TYPE_CHONG_BANG, PopKey::CHONG_BANG_LV);
    game.session().serve(unanswered.value());
    awaitPage(PopKey::CHONG_BANG_LV);
    EXPECT_FALSE(isShown("nothing"));
    EXPECT_TRUE(showsIn("row101", "_N_btn_lq"));
}

TEST_F(GreatRace, ItsEndStopsTheCountdownAndALogoutForgetsIt) {
    login();
    activities::set(game.session(), {.a_id = 43, .b_endTime = worldClock::now() + 60});
    open(PopKey::CHONG_BANG_LV);
    Owner listener;
    int looks = 0;
    // Added only once the page is open, so that looks counts the notice caused by the race's end.
    // The further wait shows that the notice isn't repeated.
    GameDispatcher::addNotify(MGEvents::MAINPAGE_NEW_CHANGE, {&listener, [&] { ++looks; }});
    moveClock(60);
    expectText("_N_lbl_sj", "0" + text(264) + "0" + text(265));
    pass(3000);
    EXPECT_EQ(looks, 1);
    EXPECT_EQ(ChongBangCtrl::getDefaultPopKey(), PopKey::CHONG_BANG_LD);

    // Comes just before the logout, so that the zero and the empty rows below are the logout's
    // work and not an untouched start.
    push(4601, SCMD4601{3});
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    EXPECT_EQ(ChongBangCtrl::getInstance().PrizedNum, 0);
    EXPECT_THAT(ChongBangCtrl::getInstance().currentRows(), IsEmpty());
}

// Adds two steps to the walk: trying floor 8 with a chosen number of used entries, and reading the
// tower tab's count from ContentPopDic instead of the screen. The latter needs TYPE_2 to hold a
// COPY_SIGN_TOWER tab.
class BossTower : public RacesWalk<Walk> {
protected:
    // The server takes the request, but starts no fight.
    void enterWith(int entriesUsed) {
        // The server may speak while the earlier entry runs out, and is silenced again before the
        // tap. The push then sets the used entries to the test's number, whatever was counted
        // before.
        game.setSilent(false);
        pass(10'000); // until the last entry counts as refused
        game.setSilent(true);
        push(5301, SCMD5301{entriesUsed});
        tapIn("floor8", "_L_btn__jinru");
    }

    static int entriesOnTab() {
        const ContentRow& adventures = *ContentPopDic::getTypeArr(ContentType::TYPE_2);
        return adventures.tabs.at(*adventures.indexOf(PopKey::COPY_SIGN_TOWER))->msgNum;
    }
};

TEST_F(BossTower, IsClosedBelowItsGate) {
    login();
    tap("_B_m_btn_2");
    pass(1000);
    tap("tab_2005");
    EXPECT_THAT(takeTip(), testing::HasSubstr(EntryMgr::getInstance().getOpenVo(27)->enopen_des));
    EXPECT_EQ(timesSent(5300), 0);
    // The refused tap must not move the selection away from the tab that was open.
    EXPECT_TRUE(dynamic_cast<const Scale9Button&>(*shown(TabCell::nameOf(PopKey::COPY_CHAPTER))).selected());

    EXPECT_EQ(entriesOnTab(), 0);
    // This message lifts the gate: the same tab goes from 0 to 2 entries without a new login.
    push(103, SCMD103{45, 0, 100});
    EXPECT_EQ(entriesOnTab(), 2);
}

TEST_F(BossTower, AFreeEntryMarksTheAdventureWithoutAFreeTrial) {
    login(Realm::veteran);
    // The empty record takes away the free trial, the other reason for the mark, so that the
    // entries alone decide. Their order makes the mark go off at 2 used and come back at 1.
    push(2007, SCMD2007{});
    for (const auto& [entriesUsed, marked] : {std::pair(0, true), {2, false}, {1, true}}) {
        push(5301, SCMD5301{entriesUsed});
        EXPECT_EQ(isShown("_N_cvs_new_mainbt_2"), marked) << entriesUsed;
    }
}

TEST_F(BossTower, EntriesAreFreeThenPaidThenFreeAgain) {
    veteranOpens(PopKey::COPY_SIGN_TOWER);
    expectText("_N_label_jrhf", text(1914));
    expectText("_N_lbl_cost", "2");
    EXPECT_EQ(textIn("tab_2005", "count"), "2");
    // Adds the difference, which may be negative, so that the purse holds exactly 40: enough for
    // the first paid entry, too little for the next at 60.
    purse::add(game.session(), Currency::diamonds, 40 - purse::amount(game.session(), Currency::diamonds));

    enterWith(2);
    expectText("_N_lbl_cost", "40");
    EXPECT_TRUE(isShown("_N_canvas_zs"));
    EXPECT_EQ(answer("YES"), LanguageConfig::substitute(1915, 40));
    EXPECT_EQ(expectSent(5302).as<Int16>().value, 8);

    enterWith(2);
    // The count rises while the question still names 40. The first YES therefore sends nothing, a
    // new question names 60, and agreeing to that leads to a third one, as only 40 are left.
    push(5301, SCMD5301{3}); // dearer than what he agrees to
    answer("YES");
    EXPECT_FALSE(isShown("CANCEL"));
    pass(500);
    EXPECT_EQ(answer("YES"), LanguageConfig::substitute(1915, 60));
    EXPECT_EQ(answer("CANCEL"), text(1138));
    EXPECT_EQ(timesSent(5302), 0);

    enterWith(8);
    expectSent(5302);

    // With YLStartManager emptied, even a free entry ends in a tip and no request goes out.
    YLStartManager::getInstance().clearDic();
    enterWith(0);
    EXPECT_EQ(takeTip(), text(1907));
    EXPECT_EQ(timesSent(5302), 0);
}

TEST_F(BossTower, ADoubleTapSpendsOneEntry) {
    veteranOpens(PopKey::COPY_SIGN_TOWER);
    enterWith(1);
    tapIn("floor8", "_L_btn__jinru");
    EXPECT_EQ(timesSent(5302), 1);
}

// The count that the last opening left may be out of date.
TEST_F(BossTower, NoEntryIsSpentBeforeTheServerHasCountedThemAnew) {
    veteranOpens(PopKey::COPY_SIGN_TOWER);
    open(PopKey::UI_MAIN_PAGE);
    // Both free entries are used on the server while the client still remembers two. The delay
    // lets the first tap come before the new count, and it must send nothing; after the wait the
    // same tap asks for 40.
    daily::add(game.session(), "bossTower", 2);
    game.setDelay(1000);
    open(PopKey::COPY_SIGN_TOWER);
    tapIn("floor8", "_L_btn__jinru");
    EXPECT_EQ(timesSent(5302), 0);
    EXPECT_EQ(textIn("tab_2005", "count"), "2");
    pass(2000);
    tapIn("floor8", "_L_btn__jinru");
    EXPECT_EQ(answer("NO"), LanguageConfig::substitute(1915, 40));
}

TEST_F(BossTower, IsOpenToWhoComesBackAtOnceAlsoWithoutEchoes) {
    veteranOpens(PopKey::COPY_SIGN_TOWER);
    game.intercept = [](Session&, const Request& request) { return request.cmd == 106; }; // no echo
    for (int visit = 1; visit <= 2; ++visit) {
        tap("_N_btn_dh");
        awaitPage(PopKey::RUNE_STAR);
        tap("_M_btn_return");
        awaitPage(PopKey::COPY_SIGN_TOWER);
    }
    tapIn("floor8", "_L_btn__jinru");
    expectSent(5302);
}

TEST_F(BossTower, NoEntryIsSpentWhileAFightThatWasLeftGoesOn) {
    veteranOpens(PopKey::COPY_SIGN_TOWER);
    tapIn("floor7", "_L_btn__jinru");
    pass(1200);
    tap("_btnReturn");
    pass(1500);
    tapIn("floor8", "_L_btn__jinru");
    EXPECT_EQ(takeTip(), text(992));
    // The one request is floor 7's.
    EXPECT_EQ(timesSent(5302), 1);

    open(PopKey::UI_MAIN_PAGE); // which ends it
    open(PopKey::COPY_SIGN_TOWER);
    tapIn("floor8", "_L_btn__jinru");
    await("the fight", &MinorController::isSceneShown);
}

TEST_F(BossTower, APushChangesSomeFloorsAndAnAnswerAll) {
    veteranOpens(PopKey::COPY_SIGN_TOWER);
    // Names only floors 8 and 9, so 9 is added on top and 7 to 1 stay. Coming back to the page
    // later brings a full answer, which drops 9 again.
    push(5300, SCMD5300{{{8, 1, 46, 15, 0}, {9, 0, 0, 0, 0}}});
    EXPECT_THAT(rowsNamed("floor"), ElementsAre(9, 8, 7, 6, 5, 4, 3, 2, 1));
    tapIn("floor8", "_N_canvas_touch");
    expectText("_N_lbl_value2", "46/30");
    tap("_N_btn_close");
    tapIn("floor8", "_L_icon_bossicon");
    expectText("_N_lbl_name1", "Gale Rune III");
    tap("_N_btn_close");

    tap("_N_btn_dh");
    expectText("_N_label_jifen_2", "60");
    tap("_M_btn_return");
    awaitPage(PopKey::COPY_SIGN_TOWER);
    EXPECT_THAT(rowsNamed("floor"), ElementsAre(8, 7, 6, 5, 4, 3, 2, 1));
}

} // namespace
