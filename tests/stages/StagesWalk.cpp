/*
 * Plays the map, the stage fights, the sweeps and the boss trial as a user would, tapping named
 * controls against a simulated game server. A test logs in, changes the server's state or pushes a
 * message, taps, lets time pass and checks the screen, the purse or the commands sent. What is
 * changed through game.session() has to reach the client in a message first, hence the short
 * waits. Delays are set before the request they concern, since those cases turn on what happens
 * before its answer.
 */
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/text/TextField.h"
#include "items/bag/ItemManager.h"
#include "items/cards/GoodsIcon.h"
#include "items/cards/IconBar.h"
#include "items/cards/MercIcon.h"
#include "items/economy/EconomyManager.h"
#include "pages/ContentPopDic.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "pages/TabCell.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/results.h"
#include "practice/rules/stages.h"
#include "pvp/team/PvpTeamOverServerMgr.h"
#include "stages/map/flagRules.h"
#include "stages/result/StrongAwakeManager.h"
#include "stages/trial/BossProxy.h"
#include "stages/trial/bossEntry.h"
#include "support/RecordingAudio.h"
#include "support/StageWalk.h"
#include "support/quietServer.h"
#include "ui/modal/Alert.h"
#include "ui/modal/Loading.h"
#include "ui/modal/TipsManager.h"
#include "ui/mvc/ForRole.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Bounds the wait for fights that are played out; awaitResult without it is used where a sweep's
// answer is due soon.
constexpr Millis longestRun = 300'000;
constexpr std::string_view enterButton = "_R_btn_maoxian_3", confirmButton = "_L_btn_close_1";

struct Stages : StageWalk<Walk> {
    static const EconomyInfo& purse() { return EconomyManager::getInstance().economy(); }
    static MSSceneManger& model() { return MSSceneManger::getInstance(); }
    // Reads the count on the second tab of page group 2, the boss trial. The tests expect it to
    // follow the tries left: 3 at first, 2 after a fight, 0 when they are used up.
    static int badge() { return ContentPopDic::getTypeArr(2)->tabs[1]->msgNum; }

    // Rows repeat the names of their controls, as area1 and area2 do with _N_label_pass_2, so the
    // search has to start from the holder. The holder must be a BaseView, or the cast gives null.
    Ref<DisplayObject> inside(std::string_view holder, std::string_view control) {
        return std::dynamic_pointer_cast<BaseView>(waitFor(holder))->q(control);
    }
    std::string rateOf(int copyId) {
        return std::dynamic_pointer_cast<TextField>(
                   inside("copy" + std::to_string(copyId), "_N_label_copy_flagitemrate"))
            ->text();
    }

    // Sets an exact balance by adding the difference, which is negative if the purse holds more:
    // with 96 energy a target of 0 adds -96. The wait lets the new balance reach the client.
    void hold(Currency currency, int amount) {
        purse::add(game.session(), currency, amount - purse::amount(game.session(), currency));
        pass(50);
    }

    // Hides the tip once it is read, so that a later expectation cannot be met by this old one.
    void expectWarning(std::string_view text) {
        expectText("_T_label_info", text);
        TipsManager::hide();
    }

    // What the client has sent of these since the last look.
    std::vector<int> sent(std::initializer_list<int> watched) {
        // The wait lets commands that follow a tap with a little delay be counted too. The
        // clearing below also drops the commands nobody watched, so sent({}) works as a plain
        // reset.
        pass(100);
        std::vector<int> commands = game.commands();
        std::erase_if(commands, [&](int cmd) { return std::ranges::count(watched, cmd) == 0; });
        game.requests.clear();
        return commands;
    }

    // Changes the server's records only. The client learns of it when it next hears about its
    // stages, so the caller has to bring that about, by opening the list or finishing a fight.
    void completeTheSecondArea() {
        stages::open(game.session(), 15);
        for (Value& stage : game.session().state().edit("stages").edit("open").editArray())
            if (stage["id"].toInt() == 14 || stage["id"].toInt() == 15)
                stage.set("rate", 100);
    }

    void confirm() {
        tap(confirmButton);
        await("the result's end", [this] { return !isShown(confirmButton) && !PopContainer::lock(); });
    }
};

TEST_F(Stages, APlayerClearsAStageSweepsItAndBeatsTheFirstBoss) {
    login();
    game.session().state().edit("role").set("e_totalExp", 99'999); // no level-up comes between
    openArea(2);
    EXPECT_EQ(rateOf(14), "NEW!!");
    const int gold = purse().gold, amber = ItemManager::getInstance().get_num_by_cfg_id(4001);
    tap("copy14");
    tap(enterButton);
    awaitResult(longestRun);
    confirm();
    EXPECT_GT(purse().gold, gold);
    EXPECT_GT(ItemManager::getInstance().get_num_by_cfg_id(4001), amber);
    EXPECT_EQ(rateOf(14), "100%");
    waitFor("copy15");
    // The opening starts after a pause: at 1200 ms it must not be there yet, and only then does
    // waitFor find it on copy15.
    pass(1200);
    EXPECT_FALSE(isShown("opening"));
    EXPECT_EQ(waitFor("opening")->parent()->name, "copy15");

    tap("copy14");
    tap("_L_btn_maoxian_3");
    awaitResult();
    sent({});
    tap("_L_btn_again_1");
    pass(50);
    // Aims at the button's place and not at the button, because the first tap's answer may already
    // have put a new result there.
    hastyTap(
        waitFor("_L_btn_again_1")->getBounds(&stage).center()); // a double tap is one, also where the answer is faster
    EXPECT_THAT(sent({2004, 2009}), ElementsAre(2004, 2009));
    confirm();
    // The fight and the two sweeps cost ten energy each, which leaves 66. Had the double tap
    // counted twice, it would be 56.
    EXPECT_EQ(purse().power, 96 - 3 * 10);
    EXPECT_FALSE(passUntil([this] { return isShown("opening"); }, 2500)) << "it plays once";

    EXPECT_EQ(badge(), 3);
    tap("tab_255");
    tap("_L_btn__jinru");
    awaitResult(longestRun);
    confirm();
    EXPECT_LT(waitFor("boss2")->y(), shown("boss1")->y());
    EXPECT_EQ(badge(), 2);
    tap("_L_btn__sd");
    tap("YES");
    awaitResult();
    EXPECT_EQ(purse().diamond, 1240);
}

TEST_F(Stages, TheAreaListAsksAtEveryOpeningAndASwipeSelectsTheNeighbour) {
    login();
    sent({});
    tap("_B_m_btn_2");
    const auto newer = waitFor("area2"), older = waitFor("area1");
    EXPECT_LT(newer->y(), older->y());
    EXPECT_TRUE(inside("area1", "_N_label_pass_2")->visible());
    EXPECT_FALSE(inside("area2", "_N_label_pass_2")->visible());
    EXPECT_THAT(sent({2013, 2001, 2011}), ElementsAre(2013, 2001, 2011));

    openArea(2);
    // Areas run from the newest to the oldest, so a drag to the left leads from area 2 to area 1.
    drag({560, 420}, {100, 420}, 10);
    pass(1500);
    EXPECT_EQ(model().areaVo()->id, 1);
    tap("copy6");
    expectWarning("Only the key-maze of your newest area can be entered.");
    tap("_N_btn_newer");
    pass(1500);
    EXPECT_EQ(model().areaVo()->id, 2);
}

TEST_F(Stages, TheThirdAreaWaitsForItsLevelAndIsThenVisited) {
    login();
    completeTheSecondArea();
    tap("_B_m_btn_2");
    expectText("_N_label_intolvtext", "Next area at level 20. Try the key-maze!");
    EXPECT_FALSE(isShown("hintWithoutLevel"));
    // An emptied limit has no level to name, so the hint without a level must take the place of
    // the one that says 20.
    model().setCopyLevLimit({});
    EXPECT_TRUE(isShown("hintWithoutLevel") && !isShown("_N_label_intolvtext"));
    openArea(2);

    game.session().state().edit("role").set("c_level", 20);
    // Level 20 is set on the server alone, so the client has to ask again. The map then moves on
    // after a pause: still area 2 at 900 ms, area 3 by 2100 ms.
    MinorController::requestAllCopyInfo();
    pass(900);
    EXPECT_EQ(model().areaVo()->id, 2);
    pass(1200);
    EXPECT_EQ(model().areaVo()->id, 3);
    EXPECT_EQ(waitFor("opening")->parent()->name, "copy21");
}

TEST_F(Stages, TheMapGoesOnToTheAreaThatAFightHasOpenedWhateverPageCameBefore) {
    login();
    openCopy(14);
    tap(TabCell::nameOf(PopKey::BOSSTEST_MAIN_PANEL));
    waitFor("_N_btn_ckyb");
    pass(500);
    tap(TabCell::nameOf(PopKey::COPY_INFO));
    waitFor("drops");
    // Area 3 becomes due on the server just before the entry, so the client hears of it through
    // the fight. The detour over the boss page above means that the map was not the page opened
    // last before the stage info.
    completeTheSecondArea();
    game.session().state().edit("role").set("c_level", 20);
    tap(enterButton);
    awaitResult(longestRun);
    confirm();
    pass(2500);
    EXPECT_EQ(model().areaVo()->id, 3);
    EXPECT_EQ(waitFor("opening")->parent()->name, "copy21");
}

TEST_F(Stages, TheNextRoleFindsItsOwnAreasAfterALogoutFromTheMap) {
    login(Realm::veteran);
    openArea(4);
    // The veteran stood on area 4, which the next role has not opened; a selection kept over the
    // logout would point outside its list.
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    login();
    openArea(1);
    pass(1500);
    EXPECT_EQ(model().areaVo()->id, 1);
    EXPECT_EQ(rateOf(5), "100%");
}

TEST_F(Stages, TheInfoShowsHeroesFirstAndSweepsOnlyWhatIsFullySearched) {
    login();
    openCopy(14);
    const auto drops = std::dynamic_pointer_cast<IconBar>(shown("drops"));
    ASSERT_EQ(drops->numChildren(), 6);
    EXPECT_TRUE(std::dynamic_pointer_cast<MercIcon>(drops->getChildAt(1)));
    EXPECT_TRUE(std::dynamic_pointer_cast<GoodsIcon>(drops->getChildAt(2)));
    for (const int rate : {99, 100}) {
        game.session().send(2001, SCMD2001{{{14, rate, 0, 0}}});
        expectText("_N_label_tansuolv_2", std::to_string(rate) + "%");
        EXPECT_EQ(shown("_M_btn_maoxian_3")->touchable, rate == 100);
    }

    hold(Currency::energy, 0);
    // Without energy the tap sends 2502, which the silent server leaves unanswered. The button
    // stays blocked for about two seconds: the tap at 1800 ms sends nothing more, and some 300 ms
    // later it can be touched again.
    game.setSilent(true);
    tap(enterButton);
    pass(1800);
    tap(enterButton);
    EXPECT_THAT(sent({2502}), ElementsAre(2502));
    pass(200);
    EXPECT_TRUE(shown(enterButton)->touchable);
}

TEST_F(Stages, AFullRosterRefusesAllThreeButtons) {
    login();
    while (heroes::all(game.session()).size() < 200)
        heroes::add(game.session(), 102);
    openCopy(12);
    // enterButton gives the braced list its element type. As expectWarning hides the tip, each
    // button has to bring up its own refusal.
    for (const std::string_view button : {enterButton, {"_L_btn_maoxian_3"}, {"_M_btn_maoxian_3"}}) {
        tap(button);
        expectWarning("Your company is full. Make room among your heroes first.");
    }
    EXPECT_THAT(sent({2002, 2009}), IsEmpty());
}

TEST_F(Stages, EnterWithoutTriesLeadsToTheOfferOfMore) {
    login();
    daily::add(game.session(), "stage13", 3);
    openCopy(13);
    expectText("_N_label_yingling_1", "Tries left today: 0");
    tap(enterButton);
    // With the three tries used up, the enter button sends a sweep request for one run, and the
    // server's answer to it leads to the offer.
    EXPECT_EQ(expectSent(2009).as<CCMD2009>().c_times.value, 1);
    tap("YES");
    expectText("_N_label_yingling_1", "Tries left today: 3");
    EXPECT_EQ(purse().diamond, 1210);
}

TEST_F(Stages, TheTriesThatWereBoughtAreAskedForWithTheNextPrice) {
    login();
    daily::add(game.session(), "stage13", 3);
    openCopy(13);
    keepQuietAbout(game, {2014});
    tap(enterButton);
    waitFor("YES");
    tap("YES");
    expectText("_N_label_yingling_1", "Tries left today: 3");
}

TEST_F(Stages, TriesThatHaveGrownDearerAreAskedAboutAgain) {
    login();
    daily::add(game.session(), "stage13", 3);
    openCopy(13);
    tap(enterButton);
    waitFor("YES");
    SCMD2013 offer = *model().buyInfo();
    // The price rises by 50 while the question about the old one is open. The first YES must
    // therefore buy nothing and bring a question with the new price; the second one sends 2014.
    offer.a_diamond = offer.a_diamond + 50;
    game.session().send(2013, offer);
    pass(100);
    tap("YES");
    pass(500);
    EXPECT_THAT(sent({2014}), IsEmpty());
    EXPECT_THAT(Alert::openAlerts().at(0)->text(), testing::HasSubstr(std::to_string(offer.a_diamond)));
    tap("YES");
    expectSent(2014);
}

TEST_F(Stages, TheOfferOfMoreIsForTheStageThatWasSwept) {
    login();
    daily::add(game.session(), "stage13", 3);
    game.setDelay(1000);
    // The refusal for 13 comes a second later, when 12 is already the current scene. The purchase
    // has to carry 13, so it cannot take its stage from sceneId.
    MinorController::requestSaoDang(13, 5);
    ASSERT_TRUE(MinorController::getInstance().switchScene(12));
    await("the refusal", [this] { return isShown("YES"); });
    EXPECT_EQ(model().sceneId, 12);
    tap("YES");
    EXPECT_EQ(expectSent(2014).as<int>(), 13);
}

TEST_F(Stages, ASecondTapThatTheResultOvertakesSweepsNoMore) {
    login(Realm::veteran);
    openCopy(31);
    // The answer takes 500 ms: the finger goes down at 250 and is lifted when the result is
    // already up, and this must not sweep again. Nothing clears the requests here, so the counts
    // run on from 1 to 2 and 3.
    game.setDelay(500);
    const auto hasResult = [] { return MinorController::getInstance().isResultShown(); };
    tap("_L_btn_maoxian_3");
    pass(250);
    press(*waitFor("_L_btn_maoxian_3"));
    ASSERT_FALSE(hasResult());
    ASSERT_TRUE(passUntil(hasResult, 400));
    release();
    pass(1500);
    EXPECT_EQ(timesSent(2009), 1);

    tap("_L_btn_again_1");
    await("the next result", hasResult);
    // A tap in the first moment of a result is ignored, while the same button works 1500 ms later.
    hastyTap(shown("_L_btn_again_1")->getBounds(&stage).center());
    pass(1500);
    EXPECT_EQ(timesSent(2009), 2);
    tap("_L_btn_again_1");
    EXPECT_EQ(timesSent(2009), 3);
}

TEST_F(Stages, ASweepThatTakesItsTimeShowsItsResultAfterTheNextBattle) {
    login();
    // The sweep of 12 is answered during the battle on 14, and its result has to wait until the
    // battle's own is closed. Sweeping again then means 12, the stage on show, though 14 was
    // entered last.
    game.setDelay(1000);
    MinorController::requestSaoDang(12, 1);
    ASSERT_TRUE(MinorController::getInstance().switchScene(14));
    awaitResult(longestRun);
    EXPECT_FALSE(isShown("_L_btn_again_1"));
    tap(confirmButton);
    waitFor("_L_btn_again_1");
    awaitResult();
    pass(500);
    game.requests.clear();
    tap("_L_btn_again_1");
    EXPECT_EQ(expectSent(2004).as<Int16>().value, 12);
    EXPECT_EQ(expectSent(2009).as<CCMD2009>().a_sceneId.value, 12);
}

TEST_F(Stages, SweepingAgainRepeatsTheSweepOnShowAndNotTheLastThatWasAskedFor) {
    login();
    game.setDelay(1000);
    MinorController::requestSaoDang(12, 5);
    // Two sweeps are under way and the first answer belongs to 12 with five runs. A repeat built
    // from the latest request would send 14 and one run.
    MinorController::requestSaoDang(14, 1);
    awaitResult();
    expectText("_L_btn_again_1", text(1697));
    tap("_L_btn_again_1");
    const auto again = expectSent(2009).as<CCMD2009>();
    EXPECT_EQ(again.a_sceneId.value, 12);
    EXPECT_EQ(again.c_times.value, 5);
}

TEST_F(Stages, SweepingAgainIsOneSweepWhereOneWasAskedForWhateverItHasCost) {
    login();
    MinorController::requestSaoDang(12, 1);
    awaitResult();
    SCMD2003 dearer = resultOf(SCMD2003::SWEEP);
    dearer.n_awardCopyId = 12;
    // The pushed cost is that of five runs although one was asked for. A count worked out as cost
    // divided by power would give 5 and the wrong label.
    dearer.o_power_cost = 5 * model().getCopyVo(12)->power;
    pushResult(dearer);
    EXPECT_EQ(textOf("_L_btn_again_1"), text(1696));
    game.requests.clear();
    tap("_L_btn_again_1");
    EXPECT_EQ(expectSent(2009).as<CCMD2009>().c_times.value, 1);
}

TEST_F(Stages, AKeyMazeWinIsOneFloor) {
    login();
    openCopy(16);
    tap("_N_btn_zhandou");
    awaitResult(longestRun);
    confirm();
    EXPECT_EQ(rateOf(16), "");
    tap("copy16");
    expectText("_N_cengshu1", "Reed Maze 1 cleared");
}

TEST_F(Stages, AKeyMazeNamesTheLevelOfTheNextAreaWhileThatIsClosed) {
    login();
    openCopy(16);
    // Message 2011 names stage 21 and level 20. While 21 is missing from the stage list the text
    // gives that level; once the list holds 21, even at rate 0, the area counts as open and the
    // level is left out.
    game.session().send(2011, SCMD2011{21, 20});
    game.session().send(2001, SCMD2001{{{16, 10}}});
    expectText("_N_jieshao_2", "20 to go on.");
    game.session().send(2001, SCMD2001{{{16, 10}, {21, 0}}}); // as on a new link
    expectText("_N_jieshao_2", "after level in here.");
}

TEST_F(Stages, AFlagTellsOfTheHiddenCopyThatItsOwnHasLedTo) {
    login(Realm::veteran);
    openArea(2);
    constexpr int keep = 15;
    EXPECT_TRUE(flagRules::hasHiddenPartToSearch(model().progressOf(keep)));
    // Stage 102 is the hidden part of 15, so winning it has to fill the hidden rate in the
    // progress of 15, where the flag looks for it.
    ASSERT_TRUE(MinorController::getInstance().switchScene(102));
    awaitResult(longestRun);
    confirm();
    EXPECT_EQ(model().progressOf(keep).hideExplorationRate, CopyVo::FULL_RATE);
}

TEST_F(Stages, TheHiddenCopiesHaveTwoTabsAndAskBeforeTheEntry) {
    login(Realm::veteran);
    tap("_B_m_btn_2");
    tap("_N_btn_hidden");
    waitFor("copy102");
    pass(500);
    EXPECT_FALSE(isShown("copy101"));
    tap(Point{420, 255});
    EXPECT_FALSE(inside("copy101", "_txtNEW")->visible());
    tap("copy102");
    EXPECT_EQ(Alert::openAlerts().at(0)->text(), "Spend 10 energy to explore this hidden stage?");
    tap("OK");
    EXPECT_EQ(expectSent(2002).as<Int16>().value, 102);
}

TEST_F(Stages, EachFightTypeLeavesItsResultInItsOwnWay) {
    login();
    openCopy(12);
    std::vector<int> pages;
    for (const int type : {2, 30, 60, 2001})
        GameDispatcher::addNotify(ShowContentEvent::nameOf(type), {nullptr, [&pages, type] { pages.push_back(type); }});
    PvpTeamOverServerMgr& room = PvpTeamOverServerMgr::getInstance();
    // Makes the player a ready member of the room, so the first result of type 14 sends 5507. That
    // uses the readiness up, and the second one sends 2004 alone.
    room.setMyTeamInfo(SCMD5503{.b_playerList = {{.a_playerId = AccountInfo::id}}});
    room.isHasReady = true;
    for (const int cmd : {1141, 5507})
        game.replaceAnswer(cmd, "[]");

    struct {
        int fightType;
        std::vector<int> pages, commands;
    } cases[] = {{1, {2001}, {2004}},   {3, {}, {2004}},        {5, {30}, {2004}},
                 {6, {}, {2004, 1141}}, {8, {2001}, {2004}},    {9, {60}, {2004}},
                 {13, {2}, {2004}},     {14, {}, {2004, 5507}}, {14, {}, {2004}}};
    for (const auto& c : cases) {
        pushResult(resultOf(c.fightType));
        tap(confirmButton);
        // The second tap on the fading button must not send 2004 again. The exchange below empties
        // the pages, so each case sees only its own.
        confirm(); // a second tap while it fades
        EXPECT_EQ(std::exchange(pages, {}), c.pages) << c.fightType;
        EXPECT_EQ(sent({2004, 1141, 5507}), c.commands) << c.fightType;
        TipsManager::hide(); // the boss tower is closed to him
    }
    // A result of type 6 would close itself after some eight seconds; waiting that long shows that
    // no timer is left behind by the results closed by hand.
    pass(8000);
    EXPECT_THAT(sent({2004, 1141}), IsEmpty());
}

TEST_F(Stages, AResultNamesAllTheEnergyThatItsByteCanHold) {
    login();
    openCopy(12);
    SCMD2003 result = resultOf(1);
    // A signed byte would turn 200 into -56, so the cost has to be read as unsigned.
    result.o_power_cost = 200;
    pushResult(result);
    expectText("_N_label_tl_2", "200");
}

TEST_F(Stages, AGuildBattlesResultClosesItselfUnlessALogoutComesFirst) {
    const auto audio = RecordingAudio::install();
    game.replaceAnswer(1141, "[]");
    login();
    await("the music", [&] { return !audio->sounding().empty(); });
    const RecordingAudio::Play& music = audio->last();
    pushResult(resultOf(6));
    EXPECT_EQ(music.playback.volume, 0);
    // With the 100 ms that sent adds to each wait, the result must close itself between 7.1 and
    // 8.7 seconds, and the music, muted meanwhile, has to come back.
    pass(7000);
    EXPECT_THAT(sent({2004, 1141}), IsEmpty());
    pass(1500);
    EXPECT_THAT(sent({2004, 1141}), ElementsAre(2004, 1141));
    EXPECT_GT(music.playback.volume, 0);

    pushOffers(1);
    pushResult(resultOf(6));
    // The logout comes while the result is open. Its timer must not send anything later, the music
    // must return, and the offer pushed above must not turn up in the next role's result.
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    pass(9000);
    EXPECT_THAT(sent({2004, 1141}), IsEmpty());
    EXPECT_GT(music.playback.volume, 0);
    login();
    pushResult(resultOf(3));
    EXPECT_FALSE(isShown("_N_btn_gm"));
}

TEST_F(Stages, AnOfferThatComesAfterTheResultIsReplacedAndBought) {
    login();
    pushResult(resultOf(3));
    OnAreaCleared::run(game.session());
    waitFor("_N_btn_gm");
    const std::string first = textOf("_N_lbl_wpmc_1");
    tap("_N_bitmap_sx");
    tap("OK");
    await("another offer", [&] { return textOf("_N_lbl_wpmc_1") != first; });
    const int price = std::stoi(textOf("_N_lbl_jg_1"));

    // Tries both sides of the limit: one diamond short is refused, while the exact price buys and
    // leaves 0.
    hold(Currency::diamonds, price - 1);
    tap("_N_btn_gm");
    expectWarning("You have too few diamonds.");
    hold(Currency::diamonds, price);
    sent({});
    tap("_N_btn_gm");
    tap("OK");
    EXPECT_THAT(sent({1231, 1232}), ElementsAre(1232, 1231));
    EXPECT_EQ(purse().diamond, 0);
    EXPECT_FALSE(isShown("_N_btn_gm"));
}

TEST_F(Stages, AnOfferThatChangesOrEndsUnderTheQuestionIsNotBought) {
    login();
    pushOffers(1, 60, 5);
    pushResult(resultOf(3));
    tap("_N_btn_gm");
    // Reprices the offer to 900 under the open question and ends it in five seconds. The first OK
    // only asks again with 900; the second comes after six seconds, when the offer is over, so
    // 1232 is not sent at all.
    game.session().send(1234, SCMD1234{7, 8, 2, 2001, 1, "Pack", "", 900, 999, worldClock::now() + 5});
    expectText("_N_lbl_jg_1", "900");
    tap("OK");
    EXPECT_THAT(Alert::openAlerts().at(0)->text(), testing::HasSubstr("900"));
    pass(6000);
    EXPECT_FALSE(isShown("_N_btn_gm"));
    tap("OK");
    EXPECT_THAT(sent({1232}), IsEmpty());
}

TEST_F(Stages, AdviceFollowsADefeatUntilItIsTurnedOff) {
    login();
    // Both ends, 10 and 100, belong to the range. 18 comes last because the level stays set for
    // the defeats below, which need one inside it.
    for (const auto& [level, isNeeded] : {std::pair{9, false}, {10, true}, {100, true}, {101, false}, {18, true}}) {
        AccountInfo::level = level;
        EXPECT_EQ(StrongAwakeManager::getInstance().isNeedToStrong(), isNeeded) << level;
    }
    pushResult(resultOf(2, false));
    EXPECT_FALSE(isShown("_N_btn_2"));
    confirm();
    pushResult(resultOf(3, false));
    tap("_N_canvas_choosebg");
    tap("_N_btn_2");
    expectSent(2004);
    await("the gear page", [] { return MainContent::getInstance().currentPanel()->key == PopKey::UI_EQUIP; });
    pass(1000);
    pushResult(resultOf(1, false));
    EXPECT_FALSE(isShown("_N_canvas_choosebg"));
}

TEST_F(Stages, ABossIsRefusedInOrderAndThenItsPriceIsAsked) {
    login();
    daily::add(game.session(), "bossTrial", 4); // three free tries, and the one that VIP 0 may buy
    hold(Currency::energy, 9);
    hold(Currency::crystals, 30);
    hold(Currency::diamonds, 50);
    openTrial();
    EXPECT_EQ(badge(), 0);
    tap("_L_btn__jinru");
    expectWarning("No tries are left today.");
    EXPECT_FALSE(isShown("_N_icon_bg_1")) << "the row has not heard of the tap";

    // Gives back one of the four tries, the one that has to be bought. With 9 energy the energy
    // offer still comes before the question about the price.
    daily::add(game.session(), "bossTrial", -1);
    GameDispatcher::sendNotify(MGEvents::EVENT_VIP_CHANGE);
    waitFor("_N_label_price");
    tap("_L_btn__jinru");
    expectSent(2502);
    tap("CANCEL");
    // Crystals and diamonds pay together: 30 + 50 = 80 is short of 100. With the 60 crystals below
    // it is 110, so 60 crystals and 40 diamonds go and 10 diamonds remain.
    hold(Currency::energy, 10);
    tap("_L_btn__jinru");
    expectWarning("You have too few diamonds.");

    hold(Currency::crystals, 60);
    tap("_L_btn__jinru");
    // The purse would cover 110 as well, so it is the raised price alone that must hold the order
    // back and bring a new question.
    game.session().send(2007, SCMD2007{0, 1, 0, 110, 10});
    tap("okBtn");
    EXPECT_THAT(sent({2002}), IsEmpty()) << "he has agreed to less";
    expectText("price", "110 ?");
    tap("cancelBtn");
    game.session().send(2007, SCMD2007{0, 1, 0, 100, 10});
    pass(50);
    tap("_L_btn__jinru");
    // The row changes under the open question, but the order has to name 5010, the stage the
    // player was asked about.
    game.session().send(2006, SCMD2006{2}); // the row now shows another boss
    waitFor("boss2");
    tap("okBtn");
    EXPECT_EQ(expectSent(2002).as<Int16>().value, 5010);
    await("the price", [] { return purse().crystal == 0 && purse().diamond == 10; });
}

TEST_F(Stages, ASecondTapOnASlowLinkPaysForNoBossWithoutAsking) {
    login(Realm::veteran);
    constexpr auto fight = &bossEntry::enter, sweep = &bossEntry::sweep;
    const auto order = [&](auto deed, int boss) {
        deed(BossProxy::getInstance().openBosses().at(boss)->mapId);
        pass(deed == sweep ? 300 : 0); // a fight's pictures are in at once
        if (isShown("YES"))
            tap("YES");
    };
    for (const auto& [first, second] : {std::pair(sweep, sweep), {sweep, fight}, {fight, sweep}}) {
        // Adds the difference to reach two used tries, whatever the round before has left. The
        // first order then takes the free one, and the second goes out before the client has heard
        // of that.
        daily::add(game.session(), "bossTrial", 2 - daily::count(game.session(), "bossTrial")); // one is free
        openTrial();
        const int crystals = purse().crystal;
        game.setDelay(1000);
        order(first, 1);
        order(second, 2);
        pass(3000);
        EXPECT_EQ(purse().crystal, crystals) << (first == sweep) << (second == sweep);
        game.setDelay(0);
        if (isShown(confirmButton))
            confirm();
    }
}

// Nothing answers the order for the award but an echo, which must not come late.
TEST_F(Stages, NoBusySignCoversThePageAfterABossOnASlowLink) {
    login();
    openTrial();
    game.setDelay(300);
    tap("_L_btn__jinru");
    awaitResult(longestRun);
    confirm();
    EXPECT_FALSE(passUntil([] { return Loading::isPlaying(); }, 2000));
}

TEST_F(Stages, ABossNeedsItsStageAndATeamBeforeEnergyIsOffered) {
    login();
    hold(Currency::energy, 0);
    openTrial();
    bossEntry::enter(5999);
    expectWarning("That stage is not open yet.");

    // The ids are gathered first because removing heroes changes the line-up that the loop reads.
    // Energy is 0 throughout, so both warnings show that stage and team are checked before energy.
    std::vector<unsigned> team;
    for (const heroes::Hero& hero : heroes::lineUpOf(game.session()).team)
        team.push_back(hero.base.a_mercId);
    heroes::remove(game.session(), team);
    pass(100);
    tap("_L_btn__jinru");
    expectWarning("Put a hero into your battle team first.");
    EXPECT_THAT(sent({2002, 2502}), IsEmpty());
}

TEST_F(Stages, TheTrialKeepsItsBossesButNotAnotherRolesVictories) {
    login(Realm::veteran);
    openTrial();
    const BossProxy& trial = BossProxy::getInstance();
    game.session().send(2005, SCMD2005{0, 5, 2, 0, {{99}}, 10});
    game.session().send(2018, SCMD2018{});
    pass(100);
    EXPECT_EQ(trial.openBosses().size(), 12u);
    EXPECT_EQ(badge(), 2);
    EXPECT_TRUE(trial.hasPassed(11));
    beginAnotherRole();
    EXPECT_FALSE(trial.hasPassed(11));

    // Tens above three are written as a product: 42 is IV×X for forty and II for two. For 1000
    // there is no numeral, and the bare prefix remains.
    for (const auto& [number, name] :
         {std::pair{7, "Trial VII"}, {10, "Trial X"}, {15, "Trial XV"}, {42, "Trial IV×X II"}, {1000, "Trial "}})
        EXPECT_EQ(trialRules::getLevelStr(number), name);
}

TEST_F(Stages, EnergyGrowsBackWithTheClockUpToItsCap) {
    login();
    // Sixteen minutes add three points to the 96 at login. At that pace five hours would bring
    // more than fifty, so stopping at 120 shows the cap.
    moveClock(16 * 60);
    await("three points", [] { return purse().power == 99; });
    moveClock(5 * 3600);
    await("the cap", [] { return purse().power == 120; });
}

} // namespace
