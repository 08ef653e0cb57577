/*
 * Plays the emblem tower, the gem tower and the exploration through the client's pages, and checks
 * both what they show and which requests go out. A case logs in first, then opens a page, and
 * either goes on with the practice server's answers or pushes a state of its choosing. A floor for
 * the veteran to start on must be in the world before the login. Clock moves and reply delays put
 * taps before, between or after the answers. The counts of sent requests run on through a whole
 * case, so later checks include the earlier sends.
 */
#include "Walk.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/economy/EconomyManager.h"
#include "pages/ContentPopDic.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/rules/runs.h"
#include "practice/rules/vip.h"
#include "support/HomeWalk.h"
#include "support/RoomWalk.h"
#include "support/quietServer.h"
#include "tips/SaleTip.h"
#include "towers/emblem/HZCopyMgr.h"
#include "towers/gem/GemCopyMgr.h"
#include "ui/modal/Alert.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// The steps and readings that both towers share. standOn and setCrystals also let time pass, so an
// expectation may follow them directly.
class Towers : public RoomWalk<HomeWalk<>> {
protected:
    // Refers to the client's live economy: a balance needed for a later comparison has to be
    // copied before it changes.
    static const EconomyInfo& money() { return EconomyManager::getInstance().economy(); }
    static GemCopyMgr& gems() { return GemCopyMgr::getInstance(); }

    // Who has grown far beyond that floor.
    void loginAsVeteranOn(int floor) {
        // Starts from the veteran's own tower record, so its other fields stay and just the floor
        // differs. It has to be put back before the login, for the account takes its start from
        // the world.
        Value climb = game.world.startOf(Realm::veteran, "emblemTower");
        climb.set("floor", floor);
        game.world.startWith("emblemTower", climb);
        login(Realm::veteran);
    }

    // Tells the client which floor it stands on, with no free reset unless one is given. Without
    // the second's wait litFloor would read a strip that is still moving.
    void standOn(int floor, int freeResets = 0) {
        push(2800, SCMD2800{floor, freeResets, 0, ""});
        pass(1000); // the strip turns
    }

    // The number under the lit mark, if that is inside the strip's window.
    std::string litFloor() {
        // Global y of the window, with the lower end left out: a mark at 296 counts, one at 641 is
        // out of view.
        constexpr double stripTop = 296, stripBottom = 641;
        auto& page = *MainContent::getInstance().currentPanel();
        for (const Ref<BitmapEx>& mark : page.getClassChildren<BitmapEx>()) {
            const double y = mark->localToGlobal({}).y;
            // The lit mark is known by its texture. The last character of its name picks the label
            // under the same parent, so a mark ending in 7 leads to _N_label_tower_7.
            if (mark->texture() == page.texture("copyemblem_icon_bz02") && y >= stripTop && y < stripBottom)
                return page.t("_N_label_tower_" + mark->name.substr(mark->name.size() - 1), share(mark->parent()))
                    ->text();
        }
        // Reached when no lit mark lies in the window, so a strip that has not turned fails the
        // comparison by its value.
        return "none";
    }

    void setCrystals(int amount) {
        // The purse takes a difference: from 99 to 100 it adds 1. The old balance is read from the
        // client, so the change must have arrived there before the next call, hence the wait.
        purse::add(game.session(), Currency::crystals, amount - money().crystal);
        pass(200);
    }

    // Of the price question that shows.
    Ref<Texture> priceIcon() {
        // Takes the last bitmap of the tip for the currency's icon. A price question has to be
        // showing: the cast throws for another kind of tip.
        return dynamic_cast<SaleTip&>(*TipsManager::current()).getClassChildren<BitmapEx>().back()->texture();
    }

    // Ends on the page where the heroes are chosen. The last wait is needed because the taps that
    // follow go to its hero cells.
    void enterGemFight() {
        open(PopKey::GEM_COPY);
        tapAndWait("_N_btn_enter");
        waitFor("_N_btn_challenge");
    }

    void gemState(int big, int small, const std::vector<int>& usedUp, int free = 0, int paid = 0, int vip = 0) {
        // The list of used-up heroes starts empty and is filled below, as the message wraps each
        // id in a record. Resets and VIP level are 0 when left out.
        SCMD2300 state{big, small, {}, free, paid, vip};
        for (const int id : usedUp)
            state.c_paichu.push_back({id});
        push(2300, state);
    }

    static int badgeOf(int tab) {
        // Reads the number from the content table and not from the screen, so it can be asked
        // while another page shows. A tab that the row lacks throws at value().
        const ContentRow& row = *ContentPopDic::getTypeArr(ContentType::TYPE_GEM_COPY);
        return row.tabs.at(row.indexOf(tab).value())->msgNum;
    }

    // Looks inside the hero's own cell, because the cells share their mark names, such as _sent
    // and _chosen.
    bool isMarked(int hero, std::string_view mark) { return view("hero" + std::to_string(hero)).q(mark)->visible(); }
};

} // namespace

// With a lead of 5 seconds, a floor counts as reached that long before its end, its points at the
// end itself. Floor 7 ends at late + 10: at 4,999 ms nothing counts, at 5,000 the floor does, at
// 10,000 its 100 points too. Floor 8 brings the sum to 300 at 20,000, and one millisecond later
// the run is over.
TEST(ExploreRules, CountsAFloorBeforeItsPoints) {
    // Fits 32 unsigned bits but not signed ones, and as milliseconds it fits neither, so a type
    // too narrow for the sum would show here.
    constexpr std::uint32_t late = 4'000'000'000;
    // The later floor stands first: a rule that took the last entry for the end of the run would
    // call it over 10 seconds early.
    const SCMD2015 run{{{8, 200, 0, late + 20}, {7, 100, 0, late + 10}}};
    const struct {
        double millis;
        AutoInfo progress;
        bool isOver;
    } cases[] = {
        {4'999, {0, 0}, false},    {5'000, {7, 0}, false},    {9'999, {7, 0}, false},
        {10'000, {7, 100}, false}, {20'000, {8, 300}, false}, // it still goes, while its points count
        {20'001, {8, 300}, true},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(exploreRules::progressOf(run, late * 1000.0 + c.millis, 5), c.progress) << c.millis;
        EXPECT_EQ(exploreRules::isOver(run, late * 1000.0 + c.millis), c.isOver) << c.millis;
    }
    // A run without floors has no end that could have passed, so it does not count as over.
    EXPECT_FALSE(exploreRules::isOver({}, 1));
}

// One long walk in which each part builds on the last. The emblem points are checked against the
// sum at the start: 40 for the floor won, 275 for the exploration, less 20 for the trade.
TEST_F(Towers, TheVeteranClimbsTakesATitleExploresShopsAndDigs) {
    loginAsVeteranOn(5);
    tapOnHomePage("mainpage_icon_mj");
    tapAndWait("tab_76");
    expectText("_N_label_lv", "Bronze 5");
    EXPECT_EQ(litFloor(), "5");
    EXPECT_FALSE(isShown("_N_btn_challenge_lei"));
    const int points = money().emblem_point;
    tap("_N_btn_fight");
    watchAndConfirm();
    expectText("_N_label_lv", "Bronze 6");
    EXPECT_EQ(litFloor(), "6");
    EXPECT_EQ(money().emblem_point, points + 40);

    const int wallStones = bag::count(game.session(), 5060);
    tap("_N_btn_challenge_lei");
    watchAndConfirm();
    EXPECT_EQ(bag::count(game.session(), 5060), wallStones + 5);
    // The second challenge is turned away by the client itself: the warning comes, and the count
    // of 2805 stays at 1.
    tap("_N_btn_challenge_lei");
    EXPECT_EQ(takeWarning(), text(1873));
    EXPECT_EQ(timesSent(2805), 1);

    tap("_N_btn_autofight");
    expectText("_N_label_cost2", "20");
    tap("_N_btn_yes");
    EXPECT_EQ(expectSent(2016).as<Int8>().value, 1);
    expectText("_N_label_rank", "当前探索到:0层");
    // After 20 seconds floors 6 and 7 are done. The figures fit a pay that grows by 5 a floor from
    // the 40 of floor 5: 45 + 50 = 95 here, and with 55 + 60 + 65 the 275 of the whole run.
    moveClock(20);
    expectText("_N_label_rank", "当前探索到:Bronze 7");
    EXPECT_EQ(textOf("_N_label_prize2"), "徽章积分:95");
    // Takes the run to 51 seconds, past the end of its fifth floor. Ten floors make a tier, so
    // after Bronze 10 the account stands on Silver 1.
    moveClock(31);
    pass(400);
    EXPECT_EQ(textOf("_N_label_result"), "挑战至第Bronze 10失败");
    tapAndWait("_N_btn_no");
    tapAndWait("_btn"); // the rewards
    EXPECT_FALSE(isShown("_N_btn_no"));
    EXPECT_EQ(textOf("_N_label_lv"), "Silver 1");
    EXPECT_EQ(money().emblem_point, points + 40 + 275);

    tapAndWait("_N_btn_change");
    tapIn("offer1", "_N_btn_change");
    tapAndWait("_btn");
    EXPECT_EQ(money().emblem_point, points + 40 + 275 - 20);

    enterGemFight();
    tap("hero3");
    tap("_N_btn_challenge");
    watchAndConfirm();
    const std::vector<fight::Fighter>& fighters = runs::last(game.session())->plan.party.team;
    // Has to stop the case when it fails, because the next line indexes the list.
    ASSERT_EQ(fighters.size(), 1u);
    EXPECT_EQ(fighters[0].id, 3);
    expectText("_N_label_floor", "Amber Mine, seam 2");
    // Back at the choice for the next seam, hero 3 is marked as spent, while hero 1, who stayed
    // out of the fight, is not.
    tapAndWait("_N_btn_enter");
    EXPECT_TRUE(isMarked(3, "_sent"));
    EXPECT_FALSE(isMarked(1, "_sent"));
}

// The weaker account begins at the first floor of both towers. One win in each, in the gem tower
// with hero 1 alone, must move it up by one.
TEST_F(Towers, TheLevel18AccountWinsTheFirstFloorOfEach) {
    login();
    open(PopKey::HZ_COPY);
    tap("_N_btn_fight");
    watchAndConfirm();
    expectText("_N_label_lv", "Bronze 2");
    enterGemFight();
    tap("hero1");
    tap("_N_btn_challenge");
    watchAndConfirm();
    expectText("_N_label_floor", "Amber Mine, seam 2");
}

TEST_F(Towers, TheStripFollowsTheServersFloor) {
    login();
    open(PopKey::HZ_COPY);
    // Opening the page sends one request of each kind. Compared as a pair, both counts are
    // reported when one is wrong.
    EXPECT_EQ(std::pair(timesSent(2806), timesSent(2800)), std::pair(1, 1));
    // Floor 17 is the seventh of the second tier, so the strip lights 7. A reset, priced at 100,
    // would lead to the first floor of the tier below.
    standOn(17);
    EXPECT_EQ(litFloor(), "7");
    EXPECT_EQ(textOf("_N_label_jf_2") + textOf("_N_label_cost_4"), "100Reset to Bronze 1");
    // A drag must not leave the strip displaced: a second later the lit floor is in its window
    // again.
    drag({200, 400}, {200, 640});
    pass(1000);
    EXPECT_EQ(litFloor(), "7");
    tap("_L_bitmapex_head");
    EXPECT_EQ(expectSent(1540).as<Int32>().value, 700012);
    pass(1000);

    open(PopKey::HZ_COPY);
    // A floor far beyond the end is shown as the last one, Gold 10, and a fight there is answered
    // with a warning.
    standOn(2'000'000'000);
    EXPECT_EQ(textOf("_N_label_lv") + " " + litFloor(), "Gold 10 10");
    tap("_N_btn_fight");
    EXPECT_EQ(takeWarning(), text(516));

    // The pushed name appears in the third slot, while the first keeps the Ogre Guard.
    push(2804, SCMD2804{3, 1, 1651, "Ada", 7});
    tapAndWait("_N_btn_reward_view");
    pass(500);
    EXPECT_EQ(textIn("slot1", "_N_label_name"), "Ogre Guard");
    EXPECT_EQ(textIn("slot3", "_N_label_name"), "Ada");
    EXPECT_FALSE(view("slot1").q("prize3")->visible());
    EXPECT_TRUE(view("slot2").q("prize3")->visible());
    tapAndWait("_N_backBtn");

    // With d_chuzhan at 0 for all heroes the challenge is turned away before anything is sent, as
    // the zero count of 2805 shows.
    for (SCMD1500Info& hero : heroes::all(game.session())) {
        hero.d_chuzhan = 0;
        heroes::change(game.session(), hero);
    }
    pass(500);
    tap("_N_btn_challenge_lei");
    EXPECT_EQ(takeWarning(), text(993));
    EXPECT_EQ(timesSent(2805), 0);
}

// The count of 2803 tells the cases apart: 0 after the refusal on the first floor, 1 after the
// free reset, still 1 after a cancelled question and 2 after an accepted one.
TEST_F(Towers, AResetIsRefusedFreeOrAskedFor) {
    login();
    open(PopKey::HZ_COPY);
    tap("_N_btn_chongzhi");
    EXPECT_EQ(takeWarning(), text(515));
    EXPECT_EQ(timesSent(2803), 0);

    standOn(3, 1);
    EXPECT_EQ(textOf("_N_label_cost_3"), text(512));
    EXPECT_FALSE(isShown("_N_canvas_sj"));
    tap("_N_btn_chongzhi");
    EXPECT_EQ(takeWarning(), text(514));
    EXPECT_EQ(timesSent(2803), 1);

    standOn(3);
    // One crystal short of the price, so the question is put in diamonds. With exactly 100 it
    // shows the other currency's icon.
    setCrystals(99);
    tapAndWait("_N_btn_chongzhi");
    const Ref<Texture> diamond = priceIcon();
    tapAndWait("cancelBtn");
    EXPECT_EQ(timesSent(2803), 1);
    setCrystals(100);
    tapAndWait("_N_btn_chongzhi");
    EXPECT_NE(priceIcon(), diamond);
    tapAndWait("okBtn");
    EXPECT_EQ(timesSent(2803), 2);
}

// The floor that it leads to can be reset too, for diamonds or crystals.
TEST_F(Towers, TheLastFreeResetIsNoneWhenTheServerTellsOfItOnlyWhenAsked) {
    // Names the VIP privilege whose uses are counted; it is not a number of resets.
    constexpr int freeResets = VIPTypeDefine::VIP_PRIVILEGE_COPY_EMBLEM_RESET_TIMES;
    loginAsVeteranOn(25);
    // Uses up all but one of the free resets: with n left it counts n - 1 more.
    vip::countUse(game.session(), freeResets, vip::usesLeft(game.session(), freeResets) - 1);
    open(PopKey::HZ_COPY);
    expectText("_N_label_cost_3", text(512));
    // Keeps the server from volunteering 2803, so the client cannot count on being told that its
    // last free reset is gone.
    keepQuietAbout(game, {2803});
    tap("_N_btn_chongzhi");
    EXPECT_EQ(takeWarning(), text(514));
    // From floor 25, the fifth of Gold, the reset leads to floor 11, the first of Silver.
    expectText("_N_label_lv", "Silver 1");
    // The question shows that the page knows of no free reset any more. With a stale count this
    // tap would have sent a second 2803.
    tapAndWait("_N_btn_chongzhi");
    EXPECT_TRUE(isShown("cancelBtn"));
    EXPECT_EQ(timesSent(2803), 1);
}

TEST_F(Towers, AnExplorationGoesOnElsewhereAndPaysOnlyItsFinishedFloors) {
    loginAsVeteranOn(5);
    open(PopKey::HZ_COPY);
    // A copy, and it has to be one: a reference would follow the changes and make both differences
    // 0.
    const EconomyInfo before = money();
    tapAndWait("_N_btn_autofight");
    tapAndWait("_N_btn_yes");
    tapAndWait("tab_75");
    // Twelve seconds finish floor 5 and leave floor 6 begun. Ending now pays the 40 points of the
    // first and nothing for the second, and the 20 crystals paid at the start are not returned.
    moveClock(12);
    tapAndWait("tab_76");
    waitFor("_N_label_rank");
    tapAndWait("_N_btn_no");
    EXPECT_EQ(textOf("_N_label_lv"), "Bronze 6");
    EXPECT_EQ(money().emblem_point - before.emblem_point, 40);
    EXPECT_EQ(before.crystal - money().crystal, 20);
    EXPECT_FALSE(gems().AutoMode());
}

TEST_F(Towers, ATeamThatMayBeTooWeakIsNotSentExploring) {
    loginAsVeteranOn(5);
    open(PopKey::HZ_COPY);
    const struct {
        int floor;
        std::string_view refusal;
    } cases[] = {{30, "This floor may be too hard for your team. Fight it yourself."},
                 {31, "You have cleared the last floor."}};
    for (const auto& c : cases) {
        // The floor changes in the server's state while the page stays open, so one page serves
        // both cases. Floor 30 is the last, and 31 stands for having cleared it.
        game.session().state().edit("emblemTower").set("floor", c.floor);
        tapAndWait("_N_btn_autofight");
        tapAndWait("_N_btn_yes");
        EXPECT_EQ(takeWarning(), c.refusal);
    }
}

TEST_F(Towers, ASecondTapOnStartDoesNotStopTheExplorationThatHasJustBegun) {
    loginAsVeteranOn(5);
    open(PopKey::HZ_COPY);
    tapAndWait("_N_btn_autofight");
    game.setDelay(400);
    // The place is kept rather than the button, because once the exploration runs, a tap on the
    // same spot stops it: the last tap of this case sends 2017.
    const Point start = waitFor("_N_btn_yes")->getBounds(&stage).center();
    EngineTest::tap(start);
    pass(500);
    // Comes 500 ms after the first tap, when the reply, delayed by 400, has begun the exploration.
    // It has to pass for a leftover of that tap and stop nothing.
    hastyTap(start);
    pass(1000);
    EXPECT_TRUE(gems().AutoMode());
    EngineTest::tap(start);
    EXPECT_EQ(timesSent(2017), 1);
}

TEST_F(Towers, AnExplorationThatEndsLateOffersNoOther) {
    loginAsVeteranOn(5);
    open(PopKey::HZ_COPY);
    tapAndWait("_N_btn_autofight");
    tapAndWait("_N_btn_yes");
    // Set after the start, so that the end alone is slow. The player leaves and returns while the
    // exploration still counts as running.
    game.setDelay(3000);
    tapAndWait("_N_btn_no");
    tapAndWait("tab_75");
    tapAndWait("tab_76");
    EXPECT_TRUE(gems().AutoMode());
    await("its end", [] { return !gems().AutoMode(); });
    // The end reaches a page that was opened after it was asked for, and must not bring up the
    // start question there.
    pass(1000);
    EXPECT_FALSE(isShown("_N_btn_yes"));
}

TEST_F(Towers, TheTabsCountTheRunsLeftAndAnExplorationAsSoonAsItEnds) {
    login();
    EXPECT_EQ(badgeOf(PopKey::YLD_COPY_ENTRANCE), 6);
    // Two floors, ending in 3 seconds and in 1. After 1.2 seconds the earlier floor is over but
    // the run is not, so the badge stays 0; after 4.2 seconds it shows 1, and an empty run takes
    // it away.
    const auto end = static_cast<std::uint32_t>(worldClock::now() + 3);
    push(2015, SCMD2015{{{2, 10, 0, end}, {1, 10, 0, end - 2}}});
    pass(1200);
    EXPECT_EQ(badgeOf(PopKey::HZ_COPY), 0);
    pass(3000);
    EXPECT_EQ(badgeOf(PopKey::HZ_COPY), 1);
    push(2015, SCMD2015{});
    EXPECT_EQ(badgeOf(PopKey::HZ_COPY), 0);
}

TEST_F(Towers, ASecondTapOnChallengeSaysNothingAsTheGemFightBegins) {
    login(Realm::veteran);
    enterGemFight();
    tap("hero3");
    game.setDelay(400);
    tap("_N_btn_challenge");
    pass(150);
    // The finger goes down while the request is under way and comes up after the party has been
    // emptied. A challenge with nobody chosen opens an alert, but this late release must not.
    press(*waitFor("_N_btn_challenge"));
    // Proves that the press came before the party was emptied; otherwise the case would test
    // nothing.
    ASSERT_FALSE(gems().CurSelects().empty());
    ASSERT_TRUE(passUntil([&] { return gems().CurSelects().empty(); }, 400));
    release();
    pass(1000);
    EXPECT_TRUE(Alert::openAlerts().empty());
    EXPECT_EQ(takeWarning(), "");
}

TEST_F(Towers, TheGemTowerTakesOnlyFreshHeroesAndNoMoreThanFit) {
    login(Realm::veteran);
    enterGemFight();
    tapAndWait("_N_btn_challenge");
    EXPECT_EQ(Alert::openAlerts().at(0)->text(), text(688));
    tapAndWait("OK");

    gemState(1, 3, {4});
    EXPECT_EQ(gems().mercArr().front().mercId, 4);
    // Three fit. Hero 4 is used up and stays out; 5, 1 and 3 fill the party; 2 finds no room; the
    // second tap on 1 takes him out, and 2 goes in. Had the first tap on 2 counted, the last would
    // have removed him. The order of choice is kept: 5, 3, 2.
    for (const char* hero : {"hero4", "hero5", "hero1", "hero3", "hero2", "hero1", "hero2"})
        tap(hero);
    EXPECT_TRUE(isMarked(2, "_chosen"));
    EXPECT_FALSE(isMarked(1, "_chosen"));
    // From here the server gives no answer that could mix with the states pushed below.
    game.setSilent(true);
    tap("_N_btn_challenge");
    EXPECT_THAT(expectSent(2301).as<CCMD2301>().a_mercs, ElementsAre(5, 3, 2));

    // Heroes 5 and 2 drop out as used up and 3 stays. The two places are filled with 1 and 4, who
    // is no longer on the list.
    gemState(1, 3, {5, 2});
    EXPECT_THAT(gems().CurSelects(), testing::UnorderedElementsAre(1, 3, 4));
    EXPECT_TRUE(isMarked(4, "_chosen"));
    tap("hero4");
    // The same two ids in another order. As nobody new is used up, the place that hero 4 was
    // tapped out of is not filled again.
    gemState(1, 3, {2, 5}, 3); // nothing new for the party
    EXPECT_THAT(gems().CurSelects(), testing::UnorderedElementsAre(1, 3)) << "whom he holds back stays";
    gemState(9, 9, {});
    EXPECT_FALSE(isShown("_N_label_boss"));
    tap("_N_btn_reset");
    EXPECT_EQ(takeWarning(), "");
}

TEST_F(Towers, NoGemResetIsOrderedBeforeTheLastOneIsTold) {
    login(Realm::veteran);
    enterGemFight();
    const int crystals = money().crystal;
    for (const int freeResets : {1, 0}) {
        // Written into the server's record; the page learns of it by being left and entered anew.
        game.session().state().edit("gemTower").set("step", 9);
        game.session().state().edit("gemTower").set("freeResets", freeResets);
        tapAndWait("_M_btn_return");
        tapAndWait("_N_btn_enter");
        // The answer takes a second, and the second tap on the reset falls within it. No question
        // may open then, for the first reset is still unanswered.
        game.setDelay(1000);
        tap("_N_btn_reset");
        if (freeResets > 0)
            EXPECT_EQ(takeWarning(), text(690));
        else
            tap("okBtn");
        tap("_T_btn_add_power"); // another wish, or the next tap would be taken for a hasty one
        tap("_N_btn_reset");
        EXPECT_FALSE(isShown("okBtn"));
        pass(3000);
        game.setDelay(0);
        tap("CANCEL");
    }
    // One reset from each round although the button was tapped twice in both. The first was free,
    // the second cost 20 crystals.
    EXPECT_EQ(timesSent(2302), 2);
    EXPECT_EQ(money().crystal, crystals - 20);
}

TEST_F(Towers, TheGemTowersResetTellsItsTermsAndALogoutLeavesNoPage) {
    login();
    enterGemFight();
    tap("_N_btn_reset");
    EXPECT_EQ(takeWarning(), text(689));
    // The free reset does not help on seam 4: a warning comes and nothing is sent. On seam 1,
    // further down, the same count is enough.
    gemState(3, 4, {}, 1);
    tap("_N_btn_reset");
    EXPECT_EQ(takeWarning(), text(1854));
    EXPECT_EQ(timesSent(2302), 0);

    // The label goes by what the state offers: the VIP level that gives more, a plain text if no
    // level is named, or the place that a free reset leads to.
    gemState(3, 1, {}, 0, 0, 4);
    EXPECT_EQ(textOf("_N_label_reset"), "VIP 4 gives more resets.");
    gemState(3, 1, {});
    EXPECT_EQ(textOf("_N_label_reset"), text(685));
    gemState(3, 1, {}, 1);
    EXPECT_EQ(textOf("_N_label_reset"), "Reset to Sapphire Mine, seam 1");
    // Chosen first, so that the reset has a party to clear.
    tap("hero1");
    tap("_N_btn_reset");
    EXPECT_EQ(takeWarning(), text(690));
    EXPECT_THAT(gems().CurSelects(), IsEmpty());

    // No free reset but two paid ones, so a question comes first and accepting it costs 20
    // crystals.
    gemState(1, 2, {}, 0, 2);
    const int crystals = money().crystal;
    tapAndWait("_N_btn_reset");
    tapAndWait("okBtn");
    EXPECT_EQ(money().crystal, crystals - 20);
    EXPECT_EQ(textOf("_N_label_title"), "Amber Mine, seam 1");
    EXPECT_EQ(textOf("_N_label_reset"), "VIP 1 gives more resets.");
    tap("_M_btn_return");
    waitFor("_N_btn_enter");

    // A page left over from before the logout would stand in the way of the main page that the
    // second login waits for.
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    login();
    awaitPage(PopKey::UI_MAIN_PAGE);
    enterGemFight();
}
