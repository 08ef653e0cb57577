/*
 * Plays through the raid boss screens against a practice server: the world boss page, the guild
 * boss and the list of discovered bosses. Taps and passing time drive the client, and the checks
 * look both at what is shown and at which numbered commands went out. Situations are prepared from
 * the server's side, by pushing a message or by editing its state and clock. Order matters
 * throughout, because sent reports the commands since its last call and then forgets them. A bare
 * sent({}) therefore marks the start of the stretch that the next check judges.
 */
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/time/TimeMgr.h"
#include "home/hud/hudRules.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "practice/rules/activities.h"
#include "practice/rules/results.h"
#include "raids/discovered/BossAttackManager.h"
#include "raids/guild/GuildBossController.h"
#include "raids/world/AirBossCtrl.h"
#include "support/RaidWalk.h"
#include "support/StageWalk.h"
#include "support/lostWord.h"
#include "support/quietServer.h"
#include "support/vipStanding.h"
#include "welfare/WelfareManager.h"

namespace {

constexpr int worldBossScene = 16006;

class Bosses : public StageWalk<RaidWalk<>> {
protected:
    static AirBossManager& world() { return AirBossManager::getInstance(); }
    static GuildBossManager& guildBoss() { return GuildBossManager::getInstance(); }

    // Both times are seconds from now, so a negative startsIn gives a window that has already
    // begun: -10 with 7200 means ten seconds in and two hours to go. The closing pass lets the
    // client receive the change before the test goes on.
    void setWindow(int activity, int startsIn, int endsIn) {
        SCMD42Activity window;
        window.a_id = activity;
        window.e_prepareTime = worldClock::now() + startsIn;
        window.b_endTime = worldClock::now() + endsIn;
        activities::set(game.session(), window);
        pass(100);
    }

    // The end of the rest is sent as an absolute time, here ten minutes ahead, and not as a
    // duration.
    void beginCoolDown() { push(2406, SCMD2406{static_cast<std::uint32_t>(worldClock::now() + 600)}); }
};

// Notices take their end before their start, in seconds, while the server clock is set in
// milliseconds. Activity 19 therefore runs from 1000 to 2000 and activity 20 from 2500 to 4000.
TEST_F(Bosses, TheFirstWindowDecidesAndIsClosedAtItsVeryStart) {
    login();
    WelfareManager& registry = WelfareManager::getInstance();
    registry.addHDNotice(19, 2000, 1000);
    registry.addHDNotice(20, 4000, 2500);
    // Both edges are exclusive: at exactly 1'000'000 the window counts as neither open nor
    // started, one millisecond later as both, and at 2'000'000 it is over. At 3'000'000 the window
    // of 20 is running, yet the answer is still no, because the finished 19 comes first and
    // decides.
    const struct {
        double millis;
        bool open, started;
    } cases[] = {{999'999, true, false},
                 {1'000'000, false, false},
                 {1'000'001, true, true},
                 {2'000'000, false, false},
                 {3'000'000, false, false}};
    for (const auto& c : cases) {
        TimeMgr::getInstance().setServerTime(c.millis);
        EXPECT_EQ(world().isOpen(), c.open) << c.millis;
        EXPECT_EQ(world().isStart(), c.started) << c.millis;
    }
    // With 19 gone, the unchanged clock of 3000 seconds falls inside the window of 20, which now
    // decides.
    registry.removeHDNotice(19);
    EXPECT_TRUE(world().isStart());
}

TEST_F(Bosses, ThePageFollowsItsWindowAndPollsUntilItLeaves) {
    login();
    EXPECT_TRUE(isShown("_N_bitmapex_sjboss"));
    EXPECT_FALSE(isShown("_N_bitmapex_ghboss")); // he has no guild
    EXPECT_FALSE(isShown("_N_bitmapex_boss"));
    // A start three seconds away makes the page count down to the opening first, hence the text
    // 824 and a clock that reads 00:00:0x.
    setWindow(19, 3, 7200);
    open(PopKey::AIR_BOSS);
    EXPECT_EQ(textOf("_N_label_sjsj"), words(824));
    EXPECT_TRUE(textOf("_N_label_timmer1").starts_with("00:00:0"));
    EXPECT_EQ(sent({2406}), Commands{2406});

    // Fourteen seconds carry the page past the opening, so it now counts down to the end: 7200 -
    // 14 = 7186 seconds, which is 01:59:46. In that stretch 2404 goes out once, while 2401 is
    // repeated about every three seconds. The count of 2404 has to be read first, since sent
    // empties the log.
    pass(14'000);
    EXPECT_EQ(textOf("_N_label_sjsj"), words(823));
    EXPECT_TRUE(textOf("_N_label_timmer1").starts_with("01:59:"));
    EXPECT_EQ(std::ranges::count(game.commands(), 2404), 1);
    EXPECT_NEAR(double(sent({2401}).size()), 4, 1);

    // Health 5 of a maximum of 0 must leave the bar at width 0 instead of dividing by zero, and a
    // boss without a known name leaves its label blank.
    push(2401, SCMD2401{1, 99, 5, 0});
    EXPECT_EQ(shown("_N_canvas_blood")->width(), 0);
    EXPECT_EQ(textOf("_N_label_bossname"), "");

    activities::end(game.session(), 19);
    expectText("_N_label_timmer1", "00:00:00");
    tap("_N_btn_zhandou");
    answer(words(830), "OK");
    EXPECT_EQ(sent({2402}), Commands{});
    // The window is running again, so a page still polling would be heard within five seconds.
    // Silence shows that leaving the page ended its polling.
    setWindow(19, -10, 7200);
    goHome();
    sent({});
    pass(5000);
    EXPECT_EQ(sent({2401, 2404}), Commands{});
}

// The second event replaces the page before the first has had time to bring it up. Twelve seconds
// would hold several polls, so a timer started by the abandoned opening would show itself here.
TEST_F(Bosses, APageThatIsLeftBeforeItCameAsksForNothing) {
    login();
    setWindow(19, -10, 7200);
    ShowContentEvent::send(ContentType::TYPE_2, PopKey::AIR_BOSS);
    ShowContentEvent::send(ContentType::TYPE_1);
    pass(1000);
    sent({});
    pass(12'000);
    EXPECT_EQ(sent({2401, 2404}), Commands{});
}

TEST_F(Bosses, ThePageShowsWhatIsKnownAndFollowsAWindowThatOpensBelowIt) {
    login();
    for (const int window : {19, 20})
        activities::end(game.session(), window);
    open(PopKey::AIR_BOSS);
    goHome();
    push(2401, SCMD2401{1, 99, 77, 100});
    // The delay holds back the answers to the new opening. The 77/100 on show can therefore come
    // only from the record pushed while the page was closed.
    game.setDelay(2000);
    open(PopKey::AIR_BOSS);
    EXPECT_EQ(textOf("_N_label_zdlnum"), "77/100");

    game.setDelay(0);
    pass(2000);
    // The page is already open when the window begins, and must pick it up by itself: 7190 seconds
    // left read as 01:59:50.
    setWindow(19, -10, 7190);
    pass(200);
    EXPECT_TRUE(textOf("_N_label_timmer1").starts_with("01:59:"));
}

// Each refusal has its own text: 832 when there is no rest to clear, then one for each automatic
// mode while the VIP standing is too low.
TEST_F(Bosses, TheAutomaticModesHaveGatesAndEndWithThePage) {
    login();
    open(PopKey::AIR_BOSS);
    tap("_N_btn_qcCD");
    answer(words(832), "OK");
    tap("_N_canvas_quan1");
    closeTip("VIP1" + words(1655));
    setVipStanding(2);
    tap("_N_canvas_quan2");
    closeTip(LanguageConfig::substitute(1666, 30));

    beginCoolDown();
    // One diamond short of the price of 10. The clearing step then opens a single alert and sends
    // no 2407, and cancelling that alert leaves the mode switched on. With the tenth diamond the
    // next step pays, and the log holds exactly one 2407 for the whole stretch.
    AccountInfo::diamond = 9;
    tap("_N_canvas_quan1");
    answer(LanguageConfig::substitute(1657, 10), "YES");
    AirBossCtrl::getInstance().modes.autoClearCD();
    EXPECT_EQ(Alert::openAlerts().size(), 1u);
    answer(words(1138), "CANCEL");
    EXPECT_TRUE(isShown("_N_canvas_confirm1"));
    AccountInfo::diamond = 10;
    AirBossCtrl::getInstance().modes.autoClearCD();
    EXPECT_EQ(sent({2407}), Commands{2407});

    // Clearing by hand while the automatic mode is on asks whether to end that mode, and YES
    // unticks it. It is then switched on again to show that leaving the page ends it too, with a
    // tip of its own.
    tap("_N_btn_qcCD");
    answer(words(1656), "YES");
    EXPECT_FALSE(isShown("_N_canvas_confirm1"));
    tap("_N_canvas_quan1");
    tap("YES");
    goHome();
    closeTip(words(1658));
    EXPECT_FALSE(world().isAutoCd());
}

TEST_F(Bosses, AutomaticClearingPaysForNoRestOnceTheBossHasFallen) {
    openAsVeteran(PopKey::AIR_BOSS);
    tap("_N_canvas_quan1");
    answer(LanguageConfig::substitute(1657, 10), "YES");
    moveClock(110 * worldClock::minute - 20); // it has little life left
    tap("_N_btn_zhandou");
    awaitBattle();
    await(
        "the result", [] { return !Alert::openAlerts().empty(); }, 120'000);
    tap("YES");
    // Six seconds leave room for clearing steps to run. The rest is on and the mode is on, so the
    // boss's health of 0 is what holds the payment back.
    pass(6000);
    EXPECT_EQ(world().boss->health, 0);
    EXPECT_TRUE(world().inCD() && world().isAutoCd());
    EXPECT_EQ(sent({2407}), Commands{});
}

// With the server kept quiet about 2407 and 2203, the client must still arrive at the end of the
// rest within half a second of paying. This is checked for the world boss and for the discovered
// bosses, whose clearing button has to disappear.
TEST_F(Bosses, ARestIsPaidForOnceByAServerThatTellsItsEndOnlyWhenAsked) {
    openAsVeteran(PopKey::AIR_BOSS);
    keepQuietAbout(game, {2407, 2203});
    beginCoolDown();
    tap("_N_btn_qcCD");
    answer(LanguageConfig::substitute(831, 10), "YES");
    expectSent(2407);
    pass(500);
    EXPECT_FALSE(world().inCD());

    open(PopKey::BOSSATTACK_VIEW);
    push(2202, SCMD2202{worldClock::now() + 30, 25});
    tap("_N_btn_btn3");
    tap("okBtn");
    expectSent(2203);
    pass(500);
    EXPECT_FALSE(isShown("_N_btn_btn3"));
}

TEST_F(Bosses, ARestThatHasGrownDearerIsAskedAboutAgain) {
    openAsVeteran(PopKey::BOSSATTACK_VIEW);
    push(2202, SCMD2202{worldClock::now() + 30, 25});
    tap("_N_btn_btn3");
    waitFor("okBtn");
    // The price doubles from 25 to 50 while the question is open. The first OK agreed to the old
    // price, so it sends nothing and the question returns with the new one; the second OK is what
    // sends 2203.
    push(2202, SCMD2202{worldClock::now() + 30, 50});
    tap("okBtn");
    EXPECT_EQ(sent({2203}), Commands{});
    expectText("price", "50 ?");
    pass(500);
    tap("okBtn");
    expectSent(2203);
}

TEST_F(Bosses, AutomaticFightingAttacksAtTheEleventhFreeStepAndEndsAtLogout) {
    openAsVeteran(PopKey::AIR_BOSS);
    game.setSilent(true);
    AutoModes& modes = AirBossCtrl::getInstance().modes;
    // Calls the step by hand, so the count does not depend on a timer, and clears the log first so
    // that each call judges its own steps. The requests are settled before 2402 is counted.
    const auto attacksAfter = [&](int steps) {
        game.requests.clear();
        for (int step = 0; step < steps; ++step)
            modes.autoFight();
        game.settle();
        return std::ranges::count(game.commands(), 2402);
    };
    modes.toggleFighting();
    // Nine free steps bring no attack. Thirty steps during a scene and thirty more with the boss
    // at health 0 bring none either, yet the very next free step attacks. Blocked steps must
    // therefore neither attack nor throw away the progress already made.
    EXPECT_EQ(attacksAfter(9), 0);
    ASSERT_TRUE(MinorController::getInstance().enterPushedScene(worldBossScene));
    EXPECT_EQ(attacksAfter(30), 0);
    MinorController::getInstance().disposeViewResource();
    // Keeps the old health so that the boss can be brought back to life for the last step.
    const int health = std::exchange(world().boss->health, 0);
    EXPECT_EQ(attacksAfter(30), 0) << "it is slain";
    world().boss->health = health;
    EXPECT_EQ(attacksAfter(1), 1);

    game.setSilent(false);
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    pass(500);
    EXPECT_FALSE(world().isAutoFight());
}

TEST_F(Bosses, TheMainButtonsRestOnlyWhileAFightShows) {
    openAsVeteran(PopKey::AIR_BOSS);
    // Asking has an effect: when the button is free to act, this really does switch the main
    // content to TYPE_1. That is why the positive check comes last.
    const auto homeButtonWorks = [] {
        hudRules::followMainButton(ContentType::TYPE_1);
        return MainContent::getInstance().type() == ContentType::TYPE_1;
    };
    // The fault is announced beforehand because the scene number 424242 is bound to raise it. A
    // refused entry must not leave the manager believing that a fight is under way.
    expectFault("cannot be entered");
    push(2402, SCMD2402{424242}); // the entry is refused
    EXPECT_FALSE(world().isInScene());

    tap("_N_btn_zhandou");
    awaitBattle();
    EXPECT_FALSE(homeButtonWorks());
    sent({});
    tap("_btnReturn");
    expectSent(2406);
    pass(600);
    EXPECT_NE(textOf("_N_label_timmer2"), "00:00") << "the cool-down has begun with the fight";
    // The fight goes on unseen after the player has turned back. Its end frees the controller and
    // asks for the rest with 2406, but not for a result with 2403.
    sent({});
    await(
        "the unseen end", [] { return !world().isInScene(); }, 120'000);
    pass(100);
    EXPECT_TRUE(MinorController::getInstance().isFree());
    EXPECT_EQ(sent({2403, 2406}), Commands{2406});

    // Ten minutes carry the clock past the rest, so that a second fight can begin.
    moveClock(600);
    tap("_N_btn_zhandou");
    awaitBattle();
    tap("_btnReturn");
    pass(600);
    EXPECT_TRUE(homeButtonWorks());
}

TEST_F(Bosses, AutomaticFightingEndsWhenNoFightCanBegin) {
    openAsVeteran(PopKey::AIR_BOSS);
    // Another battle is started and then left while it is still running, so the controller stays
    // occupied. Ticking automatic fighting must then show 992 and untick itself, and not try again
    // during the next twenty seconds.
    ASSERT_TRUE(MinorController::getInstance().switchScene(1));
    awaitBattle();
    tap("_btnReturn");
    pass(600);
    sent({});
    tap("_N_canvas_quan2");
    expectText("_T_label_info", words(992));
    EXPECT_FALSE(world().isAutoFight());
    pass(20'000);
    EXPECT_EQ(sent({2402}), Commands{});
}

TEST_F(Bosses, TheResultClosesOnceAndOutlastsItsPage) {
    openAsVeteran(PopKey::AIR_BOSS);
    int exits = 0;
    GameDispatcher::addNotify("EXIT_SCENE", {this, [&] { ++exits; }});
    game.setSilent(true); // it has led to no fight, and would refuse it
    ASSERT_TRUE(MinorController::getInstance().enterPushedScene(worldBossScene));
    // One attender and one step make a battle short enough to end by itself, after which the
    // result can be pushed by hand.
    push(2000, SCMD20000{.a_attenders = {{1, 102, 100, 1, 100, 0, {}}}, .b_steps = {{1, {}, {{1, 1}}, 10}}});
    await("the end", [] { return MinorController::getInstance().isFree(); });
    push(2403, SCMD2403{120, 12});
    waitFor("YES");
    expectText("YES", words(1168));
    answer(words(828) + "120" + words(829) + "12", "YES");
    // The wait outlasts the answer, so a box that also closed by a timer would raise the exit
    // count to 2.
    pass(2500);
    EXPECT_EQ(exits, 1);

    // This result belongs to no battle and is left unanswered while two other pages open. It must
    // have gone by itself after 4.5 seconds, without announcing another exit.
    push(2403, SCMD2403{});
    open(PopKey::BOSSATTACK_VIEW);
    open(PopKey::GUILD_BOSS);
    pass(4500);
    EXPECT_TRUE(Alert::openAlerts().empty());
    EXPECT_EQ(exits, 1) << "there was no battle to leave";
}

TEST_F(Bosses, ALateResultLeavesTheNextAttackOnShow) {
    openAsVeteran(PopKey::AIR_BOSS);
    game.setSilent(true); // it has led to no fight, and would refuse it
    ASSERT_TRUE(MinorController::getInstance().enterPushedScene(worldBossScene));
    awaitBattle();
    // The result arrives while a newer battle is on show. Confirming it may close the box but not
    // the scene beneath.
    push(2403, SCMD2403{120, 12});
    answer(words(828) + "120" + words(829) + "12", "YES");
    EXPECT_TRUE(MinorController::isSceneShown());
}

TEST_F(Bosses, WhatAKillBringsIsToldWhenItsResultIsRead) {
    constexpr std::string_view rewardList = "_tab", closeList = "_btn";
    openAsVeteran(PopKey::AIR_BOSS);
    moveClock(110 * worldClock::minute - 20); // it has little life left
    tap("_N_btn_zhandou");
    awaitBattle();
    await(
        "the result", [] { return !Alert::openAlerts().empty(); }, 120'000);
    // Half a second is given for the rewards to appear too early; they have to wait until YES has
    // closed the result.
    pass(500);
    EXPECT_FALSE(isShown(rewardList));
    tap("YES");
    waitFor(rewardList);
    tapAndWait(closeList);
    EXPECT_FALSE(isShown(rewardList));
}

TEST_F(Bosses, WhoTurnsBackBeforeASlowResultReadsItAboveItsRewards) {
    openAsVeteran(PopKey::AIR_BOSS);
    moveClock(110 * worldClock::minute - 20);
    tap("_N_btn_zhandou");
    awaitBattle();
    // The answer to 2403 now takes 1.5 seconds. The player leaves after the question has gone out,
    // so the result and the rewards both arrive on the page. Waiting for the reward list before
    // tapping YES makes sure that both are open, and the tap works only if the result lies on top.
    game.setDelay(1500);
    await(
        "the question", [this] { return timesSent(2403) > 0; }, 120'000);
    tap("_btnReturn");
    await("the result", [] { return !Alert::openAlerts().empty(); });
    waitFor("_tab");
    tap("YES"); // nothing covers it
    EXPECT_TRUE(Alert::openAlerts().empty());
    tapAndWait("_btn");
    EXPECT_FALSE(isShown("_tab"));
}

TEST_F(Bosses, TheRankingIsAskedForAtEachOpening) {
    openAsVeteran(PopKey::AIR_BOSS);
    // The merit shown is 900 at the first opening and 901 at the second, so a page that kept its
    // old list would fail the second round.
    for (int opening = 0; opening < 2; ++opening) {
        tap("_N_btn_ckpm");
        expectSent(2405);
        pass(600);
        push(2405, SCMD2405{{{7, "Ada", 1652, 12, 900 + opening}}});
        expectText("_N_label_gongxun", words(825) + std::to_string(900 + opening));
        EXPECT_EQ(textOf("_N_label_rank"), words(826) + "1");
        tap("_N_backBtn");
        pass(600);
    }
    // The practice server's own answer lists nobody, and it must replace the pushed row and not
    // add to it.
    game.session().send(2405);
    pass(100);
    EXPECT_TRUE(world().ranks().empty());
}

TEST_F(Bosses, OnlyTheServersReportChangesTheGuildsSlot) {
    login(Realm::veteran);
    EXPECT_EQ(sent({1163, 1156}), (Commands{1163, 1156}));
    open(PopKey::GUILD_BOSS);
    sent({});
    tap("_N_btn_change_bossTime");
    // A tap elsewhere closes the list of hours without choosing one.
    tap(Point{320, 800});
    EXPECT_FALSE(isShown("_N_btn_bosstime_1"));
    tap("_N_btn_change_bossTime");
    tap("_N_btn_bosstime_1");
    EXPECT_EQ(sent({1163}), Commands{});
    EXPECT_FALSE(isShown("_N_btn_bosstime_1"));

    // The first field is the outcome and the second the slot. Outcome 2 brings a tip and leaves
    // slot 83 in place, although the message names 85; outcome 1 is what moves the slot to 85.
    push(1163, SCMD1163{2, 85, 0});
    closeTip(words(1792));
    EXPECT_EQ(textOf("_N_label_text1"), GuildBossManager::hoursOf(83));
    push(1163, SCMD1163{1, 85, 1});
    EXPECT_EQ(textOf("_N_label_text1"), GuildBossManager::hoursOf(85));
    tap("_N_btn_zhandou");
    answer(words(1803), "OK");

    expectFault("shorter than its record");
    // Two bytes, 0x01 and 0x54, give outcome 1 and slot 84 and then stop. The slot is taken over,
    // and the missing flag leaves the earlier value of 1 standing, so the fight still counts as
    // present.
    game.session().send(1163, Int16(0x0154)); // it ends before the flag
    pass(100);
    EXPECT_EQ(guildBoss().activityType, 84);
    EXPECT_TRUE(guildBoss().isHasBossFight());
    game.setSilent(true);
    // Health 0 of 100 means the guild's boss has fallen, so the button answers with a tip and
    // sends no 1157.
    push(1156, SCMD1156{16011, 0, 100});
    tap("_N_btn_zhandou");
    closeTip(words(1834));
    EXPECT_EQ(sent({1157}), Commands{});
}

// The third boss is not open to attack, so its button carries the text 817 and sends nothing. The
// first boss can be attacked, and 2204 carries its id, 1.
TEST_F(Bosses, OnlyALivingDiscoveredBossCanBeAttacked) {
    openAsVeteran(PopKey::BOSSATTACK_VIEW);
    EXPECT_FALSE(isShown("_N_btn_btn3"));
    EXPECT_EQ(view("boss3").b("_L_btn_zdbtn")->text(), words(817));
    tapIn("boss3", "_L_btn_zdbtn");
    EXPECT_EQ(sent({2204}), Commands{});

    push(2202, SCMD2202{worldClock::now() + 30, 25});
    tap("_N_btn_btn3");
    tap("okBtn");
    expectSent(2203);
    pass(100);
    EXPECT_FALSE(isShown("_N_btn_btn3"));

    moveClock(3100); // a button stays active until the list is filled again
    pass(1100);
    EXPECT_EQ(textIn("boss1", "_L_label_timer1"), "");
    tapIn("boss1", "_L_btn_zdbtn");
    EXPECT_EQ(expectSent(2204).as<int>(), 1);
}

TEST_F(Bosses, EveryThirdStageWonOffersABossWhoCanBeAttackedBeforeItsRecordComes) {
    login();
    const auto win = [this] { return results::recordOf(game.session(), {.copyId = 1, .fightType = 1, .won = true}); };
    // Goes the player's way: closes the result, waits for the offer of the boss and accepts it.
    const auto attackAfter = [this](const SCMD2003& result) {
        pushResult(result);
        tap("_L_btn_close_1");
        pass(1200);
        tap("_L_btn_fqtx");
    };
    // The server offers nothing for the first two wins; the third result carries the id of a boss.
    EXPECT_EQ(win().m_bossId, 0);
    EXPECT_EQ(win().m_bossId, 0);
    const SCMD2003 third = win();
    pass(100);
    EXPECT_EQ(BossAttackManager::getInstance().bossNum(), 1);
    attackAfter(third);
    awaitBattle();
    answer(words(950), "OK"); // the team still stands when the time is up
    watchToItsEnd();
    EXPECT_EQ(game.last(2205).as<int>(), third.m_bossId);
    tap("_L_btn_close_1");
    pass(1000);

    // The list of bosses now comes back empty, so the client holds no record of this one. The
    // attack must still go out, with the id taken from the stage result itself.
    game.replaceAnswer(2201, "[]");
    sent({});
    attackAfter(third);
    EXPECT_EQ(expectSent(2204).as<int>(), third.m_bossId);
}

TEST_F(Bosses, ARestThatWasClearedUnheardIsOverOnTheNextLink) {
    openAsVeteran(PopKey::BOSSATTACK_VIEW);
    const int readyAt = worldClock::now() + 900;
    // The server's state gets the same end as the pushed message, so that both sides agree about
    // the rest before it is cleared.
    game.session().state().edit("discoveredBosses").set("readyAt", readyAt);
    push(2202, SCMD2202{readyAt, 10});
    tap("_N_btn_btn3");
    // The server clears the rest but its word never arrives, so the button stays until 2202 is
    // asked on the new link.
    loseTheWordAbout(game, [&] { tap("okBtn"); });
    EXPECT_TRUE(isShown("_N_btn_btn3"));
    expectSent(2202);
    pass(100);
    EXPECT_FALSE(isShown("_N_btn_btn3"));

    // When the link is lost during a fight, the list is asked for again with 2207, but 2202 is
    // held back.
    ASSERT_TRUE(MinorController::getInstance().switchScene(1));
    game.requests.clear();
    game.drop();
    expectSent(2207);
    EXPECT_EQ(timesSent(2202), 0) << "it would end the fight";
}

TEST_F(Bosses, ALevelThatTheStageBroughtIsToldBeforeTheFightWithItsBoss) {
    login();
    // The experience is meant to lift the team by a level. The loop repeats the win until a result
    // names a boss, because both the level and the offer are needed at once.
    const Result win{.copyId = 1, .fightType = 1, .won = true, .rewards = {{AwardType::teamExperience, 0, 20'000}}};
    SCMD2003 result;
    while (result.m_bossId == 0)
        result = results::recordOf(game.session(), win);
    pushResult(result);
    results::pay(game.session(), win);
    pass(500);
    EXPECT_FALSE(isShown("_N_Button_ok_1")) << "not over the result";
    // The news of the level has to wait for the result to close, and then appears together with
    // the offer of the boss.
    tap("_L_btn_close_1");
    pass(1200);
    EXPECT_TRUE(isShown("_N_Button_ok_1") && isShown("_L_btn_fqtx"));
}

} // namespace
