/*
 * Walks through the hero hall against the practice server, both for a run alone and for one in a
 * pair. The helpers lead from page to page, and each expects to begin on the page where the one
 * before it ended. The tests tap, push messages as the server would, and compare the pages, the
 * requests sent and the state of the hall. Much of it is about timing: answers that are late, lost
 * or overtaken by a player who has already left. The room held in the hall's manager then has to
 * be gone, and the page has to match.
 */
#include "Walk.h"
#include "boot/game/settings/SettingManager.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "heroes/cards/TeamStrip.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartManager.h"
#include "net/records/notices.h"
#include "pages/MainContent.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/runs.h"
#include "support/HomeWalk.h"
#include "support/RoomWalk.h"
#include "support/lostWord.h"
#include "towers/hall/HZCopyCtrl.h"
#include "towers/hall/YingLingDianMgr.h"
#include "ui/modal/Alert.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

constexpr int entrance = PopKey::YLD_COPY_ENTRANCE, difficultyPage = PopKey::YLD_COPY;
constexpr int enemyPage = PopKey::YLD_COPY_ENEMY;
constexpr int teamHall = PopKey::YLD_COPY_ENTRANCE_TWO, roomPage = PopKey::YLD_COPY_ENEMY_TWO;
constexpr int openRoom = 4102;

// Only the id, the number of players and the level matter to the tests of the list; the rest is
// the same for every room.
SCMD4910Info listed(int id, int players, int level) {
    return {id, 1, players, 700001, "Ada", 101, 500, level};
}

class HeroHall : public RoomWalk<HomeWalk<>> {
protected:
    static YingLingDianMgr& hall() { return YingLingDianMgr::getInstance(); }

    // Begins at the entrance and ends on the page of the enemy.
    void goAlone() {
        tap("_N_bitmap_bg_one");
        awaitPage(difficultyPage);
        tap("_N_btn_next");
        awaitPage(enemyPage);
    }

    void enterTeamHall() {
        login();
        open(entrance);
        tap("_N_bitmap_bg_two");
        awaitPage(teamHall);
    }

    // The difficulty page is the same one that a run alone uses; coming from the team hall it has
    // to lead to the room instead.
    void buildRoom() {
        tap("_N_btn_build");
        awaitPage(difficultyPage);
        tap("_N_btn_next");
        awaitPage(roomPage);
    }

    // Leaving asks first, hence the YES. Works for a captain and a member alike and ends in the
    // team hall.
    void leaveRoom() {
        tapAndWait("_N_btn_back");
        tap("YES");
        awaitPage(teamHall);
    }
};

} // namespace

TEST_F(HeroHall, ARunAloneAndOneInAPair) {
    login(Realm::veteran);
    tapOnHomePage("mainpage_icon_mj");
    tapAndWait("tab_366");
    goAlone();
    EXPECT_EQ(textOf("_N_label_enemy"), "Ember Rival");
    tapAndWait("_N_btn_renew");
    tap("YES");
    expectText("_N_label_enemy", "Frost Rival");
    tap("_N_btn_renew"); // it asks once a visit
    expectText("_N_label_enemy", "Grove Rival");
    // Two ways to look up the enemy, by kind and class or by kind alone, have to agree with each
    // other and with the name on the page.
    const auto* met = hall().getMonsterVoByTypeAndZhuanzhi(3, hall().getOneShowMonsterByLevel()->zhuanzhi);
    EXPECT_EQ(hall().getMonsterVoByType(1), met);
    EXPECT_EQ(textOf("_N_label_enemy"), met->monsterName);
    tap("_N_btn_fight");
    awaitResult(180'000);
    EXPECT_TRUE(hall().isInFight());
    watchAndConfirm();
    EXPECT_TRUE(runs::last(game.session())->won);
    expectText("_N_btn_fight", text(1706));
    // The label changes once the clock has moved on by 60, without the page being opened again.
    moveClock(60);
    expectText("_N_btn_fight", text(1705));

    tapAndWait("_M_btn_return");
    tapAndWait("_M_btn_return");
    tapAndWait("_N_bitmap_bg_two");
    buildRoom();
    inviteAndAwaitTheGuest("_N_btn_yaoqing", text(1897));
    EXPECT_EQ(expectSent(4909).as<CCMD4909>().b_contentStr, text(1904));
    EXPECT_THAT(textOf("_N_label_name"), testing::HasSubstr("和"));
    pass(2000);
    // With a guest in the room a countdown runs, and the fight is requested without a tap on the
    // fight button.
    expectText("_N_label_time", "(5)");
    expectSent(4912);
    watchAndConfirm();
    EXPECT_EQ(runs::last(game.session())->plan.party.mates.size(), 5) << "the guest's heroes fight too";
    EXPECT_TRUE(runs::last(game.session())->won);
    leaveRoom();
    EXPECT_EQ(timesSent(4906), 1);
    // This page counts the runs made, 1 of 3, while the entrance below counts those left, 2 of 3
    // for each way.
    EXPECT_EQ(textOf("_N_bitmap_time"), "1/3");
    tapAndWait("_M_btn_return");
    EXPECT_EQ(textOf("_N_bitmap_time_1") + " " + textOf("_N_bitmap_time_2"), "2/3 2/3");
}

TEST_F(HeroHall, WhoTurnsBackForAnotherDifficultyCanFightAtOnceAlsoWithoutEchoes) {
    login(Realm::veteran);
    open(difficultyPage);
    game.intercept = [](Session&, const Request& request) { return request.cmd == 106; }; // no echo
    tap("_N_btn_next");
    awaitPage(enemyPage);
    // Going back and forth twice must leave nothing pending from an unanswered request that would
    // block the fight.
    for (int turn = 1; turn <= 2; ++turn) {
        tap("_N_btn_difficult");
        awaitPage(difficultyPage);
        tap("_N_btn_next");
        awaitPage(enemyPage);
    }
    tap("_N_btn_fight");
    expectSent(4903);
}

TEST_F(HeroHall, ASingleRunIsChosenPaidForAndRefused) {
    login();
    open(entrance);
    tapAndWait("_N_bitmap_bg_one");
    EXPECT_TRUE(isShown("_N_canvas_gou1"));
    tap("_N_bitmap_rank2");
    EXPECT_EQ(SettingManager::getInstance().getHardSettingValue("yld"), 2);
    tapAndWait("_N_btn_next");
    EXPECT_EQ(textOf("_N_btn_difficult"), text(1687));
    EXPECT_EQ(textOf("_N_label_num"), LanguageConfig::substitute(1685, "Frost", 1, 0));

    const std::string earlierLevel = textOf("_N_label_monster_lv");
    // The last number moves the level of the enemy, so the label has to follow while the page is
    // open.
    push(4900, SCMD4900{1, worldClock::now() + 60, 60});
    EXPECT_NE(textOf("_N_label_monster_lv"), earlierLevel);
    push(4900, SCMD4900{1, worldClock::now() + 60, 18});
    // Brings the purse to exactly 19 whatever it held before. That is one too few: agreeing to pay
    // leads to a second question and no request. With one more, 20, the same taps start the run.
    purse::add(game.session(), Currency::diamonds, 19 - purse::amount(game.session(), Currency::diamonds));
    tapAndWait("_N_btn_fight");
    tapAndWait("YES");
    EXPECT_EQ(Alert::openAlerts().at(0)->text(), text(1138));
    tapAndWait("CANCEL");
    EXPECT_EQ(timesSent(4903), 0);
    purse::add(game.session(), Currency::diamonds, 1);
    tapAndWait("_N_btn_fight");
    tap("YES");
    // The request carries the difficulty ticked above.
    EXPECT_EQ(expectSent(4903).as<CCMD4903>().a_type.value, 2);
    watchAndConfirm();
    EXPECT_TRUE(runs::last(game.session())->won);

    // The level travels as a signed byte: 200 does not fit and arrives as 200 - 256 = -56. It has
    // to be read back as 200.
    push(4900, SCMD4900{0, 0, -56});
    EXPECT_EQ(hall().zeroLevel, 200);
    tap("_N_btn_fight");
    EXPECT_EQ(takeWarning(), text(1704));
    tapAndWait("_N_btn_difficult");
    tapAndWait("_N_btn_next");
    EXPECT_TRUE(isShown("_N_bitmap_ko")) << "the cover took the tap";
    open(teamHall);
    tapAndWait("_N_btn_build");
    // The cover belongs to the run alone; the same page opened for a pair must not show it.
    EXPECT_FALSE(isShown("_N_bitmap_ko"));
}

// It may have begun since the last visit.
TEST_F(HeroHall, NoCoolDownIsPaidForBeforeTheServerHasToldIt) {
    login();
    open(entrance);
    goAlone();
    open(entrance);
    // Changes the server's side only, so the client still believes that it may fight.
    game.session().state().edit("heroHall").set("restedAt", worldClock::now() + 600);
    game.setDelay(5000);
    goAlone();
    tap("_N_btn_fight");
    // The answer is still on its way, so the tap must neither start a run nor spend anything.
    EXPECT_EQ(timesSent(4903), 0);
    pass(6000);
    tapAndWait("_N_btn_fight");
    // Now the cool-down is known and the tap asks for payment. Until that is confirmed no request
    // goes out.
    EXPECT_TRUE(isShown("YES"));
    EXPECT_EQ(timesSent(4903), 0);
}

TEST_F(HeroHall, TheDifficultyOfAnEarlierRunIsTicked) {
    start();
    SettingManager().changeSettingData(SettingDefine::HALL_DIFFICULTY, 3); // only its file is left of that one
    login();
    open(entrance);
    tapAndWait("_N_bitmap_bg_one");
    EXPECT_TRUE(isShown("_N_canvas_gou3"));
    EXPECT_FALSE(isShown("_N_canvas_gou1"));
    tapAndWait("_N_btn_next");
    // One text further than the 1687 of the second difficulty, as the third is ticked.
    EXPECT_EQ(textOf("_N_btn_difficult"), text(1688));
}

TEST_F(HeroHall, TheStripLeadsToThePickerAndAnUnknownEnemyStopsNothing) {
    login();
    open(entrance);
    goAlone();
    // The client has no enemy 99: its labels stay empty, and the rest of the page must go on
    // working.
    push(4902, SCMD4902{1, 99, {{5}}});
    EXPECT_EQ(textOf("_N_label_enemy") + textOf("_N_label_att"), "");
    tap(*dynamic_cast<Sprite&>(*waitFor("teamStrip")).findByName("_mer4"));
    awaitPage(PopKey::YINGLING_SELECT);
    EXPECT_EQ(YLSelectManager::getInstance().TYPE(), 3);
}

TEST_F(HeroHall, TheStripShowsTheLevelsThatARunHasRaised) {
    login();
    open(entrance);
    goAlone();
    // A copy is changed and handed back, so that the new level reaches the client as a change by
    // the server. The strip has to follow without being opened again.
    SCMD1500Info captain = *heroes::find(game.session(), YLStartManager::getInstance().getCaptain()->mercId);
    captain.c_lv = 7;
    heroes::change(game.session(), captain);
    pass(100);
    EXPECT_EQ(MainContent::getInstance().getClassChildren<TeamStrip>().front()->t("_lv")->text(), "7");
}

TEST_F(HeroHall, TheListIsSortedMergedAndSearched) {
    enterTeamHall();
    game.setSilent(true);
    // Asked twice and answered twice with the same three rooms, the list must still hold each of
    // them once.
    HZCopyCtrl::getInstance().toGetRoomList();
    HZCopyCtrl::getInstance().toGetRoomList();
    for (int answer = 0; answer < 2; ++answer)
        push(4910, SCMD4910{{listed(7, 1, 20), listed(12, 1, 16), listed(9, 2, 18)}});
    std::vector<int> ids;
    std::ranges::transform(hall().roomList, std::back_inserter(ids), &SCMD4910Info::a_roomId);
    // Sorted by level, 16, 18, 20, and not by id or by the number of players.
    EXPECT_THAT(ids, ElementsAre(12, 9, 7));

    pressJoin(9);
    // Room 9 has its two players and is passed over. Rooms 12 and 7, at levels 16 and 20, are
    // equally far from level 18.
    tap("_N_btn_quickjoin");
    EXPECT_EQ(expectSent(4907).as<CCMD4907>().a_roomId, 7) << "of two as near, the lower in the list";
    push(9002, SCMD9002{}); // refused
    push(106, {});
    takeWarning();
    type("Nobody");
    tap("_N_btn_search");
    EXPECT_EQ(takeWarning(), "");
    EXPECT_FALSE(isShown("room12"));
    // News of a room ends the search, so the rooms it had hidden are listed again.
    push(4916, SCMD4916{7, 2});
    EXPECT_TRUE(isShown("room12"));

    push(4915, SCMD4915{9, 5});
    // More runs than the three allowed are shown as 3/3, and the number left stops at 0 instead of
    // going below.
    EXPECT_EQ(textOf("_N_bitmap_time"), "3/3");
    EXPECT_EQ(hall().getTwoLeftTime(), 0);
    tap("_N_btn_build");
    EXPECT_EQ(takeWarning(), text(1895));
    // With the last room gone, the quick way in has nothing to choose from and only warns.
    for (const int id : ids)
        push(4913, SCMD4913{id});
    tap("_N_btn_quickjoin");
    EXPECT_EQ(takeWarning(), text(1896));
}

TEST_F(HeroHall, AMemberFindsHisWayBackWhateverBecomesOfTheRoom) {
    enterTeamHall();
    pressJoin(openRoom);
    awaitPage(roomPage);
    EXPECT_FALSE(isShown("_N_btn_yaoqing"));
    tap("_N_btn_renew");
    EXPECT_EQ(takeWarning(), text(1902));
    // Message 4908 with the player's own id removes him: he is told and taken back to the team
    // hall.
    push(4908, SCMD4908{AccountInfo::id});
    EXPECT_EQ(takeWarning(), text(1888));
    awaitPage(teamHall);
    push(4913, SCMD4913{openRoom});
    EXPECT_EQ(takeWarning(), "") << "it is his no more";

    pressJoin(openRoom + 1);
    // When the room ends while he is still in it, he is warned but stays on its page until he
    // leaves by himself.
    push(4913, SCMD4913{openRoom + 1});
    EXPECT_EQ(takeWarning(), text(1887));
    leaveRoom();
    EXPECT_EQ(timesSent(4906), 2);
    tap("_M_btn_return");
    awaitPage(entrance);

    open(PopKey::UI_CHAT_WORLD);
    // Set before joining, as it marks that the way into the room began in the chat and not in the
    // team hall.
    hall().isComeFromChat = true;
    HZCopyCtrl::getInstance().toJoin(openRoom);
    awaitPage(roomPage);
    tapAndWait("_N_btn_fight");
    watchAndConfirm();
    EXPECT_EQ(timesSent(4912), 0) << "the computer captain has started it";
    leaveRoom();
    push(4907, SCMD4907{openRoom, 1, {{700001, "Ada"}, {AccountInfo::id}}});
    pass(1000);
    awaitPage(teamHall);
    EXPECT_FALSE(hall().myRoom) << "news of a room that he has left";
}

TEST_F(HeroHall, WhoJoinedByChatIsToldThatHisRoomIsGone) {
    login();
    hall().isComeFromChat = true;
    HZCopyCtrl::getInstance().toJoin(openRoom);
    awaitPage(roomPage);
    push(4913, SCMD4913{openRoom});
    EXPECT_EQ(takeWarning(), text(1887));
}

TEST_F(HeroHall, ARoomThatIsLeftWhileItsPageLoadsStaysAway) {
    enterTeamHall();
    const SCMD4907 mine{openRoom, 1, {{700001, "Ada"}, {AccountInfo::id}}};
    const auto expectTheTeamHall = [&] {
        pass(1000);
        awaitPage(teamHall);
        EXPECT_FALSE(hall().myRoom);
        EXPECT_FALSE(hall().isInTwo);
    };
    // The room and the removal follow each other directly, so the page of the room is still
    // loading when it is no longer wanted.
    game.session().send(4907, mine);
    push(4908, SCMD4908{AccountInfo::id});
    takeWarning();
    expectTheTeamHall();

    game.session().send(4907, mine);
    // Here the captain leaves, not the player, and that ends the room for him as well.
    push(4906, SCMD4906{700001});
    expectTheTeamHall();

    pressJoin(openRoom);
    awaitPage(roomPage);
    // The player is on his way to his mail when he is removed; he still has to end in the team
    // hall with no room.
    ShowContentEvent::send(ContentType::TYPE_MAIL);
    push(4908, SCMD4908{AccountInfo::id});
    takeWarning();
    expectTheTeamHall();

    tap("_N_btn_build");
    awaitPage(difficultyPage);
    tap("_N_btn_next");
    // Going to the background before the room's page is there gives the room up, and he finds
    // himself on the difficulty page again.
    visitTheBackground();
    awaitPage(difficultyPage);
    EXPECT_FALSE(hall().isInTwo);
}

TEST_F(HeroHall, WhoHasGoneElsewhereStaysThereAndIsNoMateOfALateRoom) {
    enterTeamHall();
    game.setDelay(1500);
    pressJoin(openRoom);
    open(PopKey::UI_MAIN_PAGE);
    pass(4000);
    awaitPage(PopKey::UI_MAIN_PAGE);
    EXPECT_FALSE(hall().myRoom);
    // The late answer did give him a seat. It is handed back with one request, so that nobody
    // waits for him there.
    EXPECT_EQ(timesSent(4906), 1);
}

TEST_F(HeroHall, ACaptainAloneIsAskedAndTheBackgroundLeavesHisRoom) {
    enterTeamHall();
    buildRoom();
    inviteAndAwaitTheGuest("_N_btn_yaoqing", text(1897));
    pass(2500);
    EXPECT_NE(textOf("_N_label_time"), "");
    // With a guest in the room this button sends him away. The countdown has to stop with it: the
    // long wait must not start a fight.
    tapAndWait("_N_btn_yaoqing");
    pass(11'000);
    tapAndWait("_N_btn_fight");
    EXPECT_EQ(Alert::openAlerts().at(0)->text(), text(1903));
    visitTheBackground();
    awaitPage(teamHall);
    EXPECT_TRUE(Alert::openAlerts().empty());
    // Going to the background leaves the room once, closes the open question and starts nothing.
    EXPECT_EQ(std::pair(timesSent(4906), timesSent(4912)), std::pair(1, 0));
    tap("_M_btn_return");
    awaitPage(entrance);
}

// The server's news of the room may be on its way while the player leaves.
TEST_F(HeroHall, LateNewsOfARoomThatWasLeftBringsNothingBack) {
    enterTeamHall();
    const SCMD4907Info me{AccountInfo::id}, ada{700001, "Ada"};
    const auto expectNothingFrom = [&](const SCMD4907& lateNews) {
        awaitPage(teamHall);
        push(4907, lateNews);
        pass(1000);
        awaitPage(teamHall);
        EXPECT_FALSE(hall().myRoom);
    };
    for (const bool throughTheBackground : {false, true}) {
        const auto leave = [&] { throughTheBackground ? visitTheBackground() : leaveRoom(); };
        SCOPED_TRACE(throughTheBackground);
        pressJoin(openRoom);
        awaitPage(roomPage);
        leave();
        // In a room that he joined the player stands second, behind its captain; in his own,
        // below, he stands first.
        expectNothingFrom({openRoom, 1, {ada, me}});

        buildRoom();
        // Read before leaving, since the hall holds no room afterwards.
        const int ownRoom = hall().myRoom->a_roomId;
        leave();
        expectNothingFrom({ownRoom, 1, {me, ada}});
    }
}

TEST_F(HeroHall, WhoHasLeftARoomIsNeitherRemovedFromItNorGivenItLater) {
    enterTeamHall();
    pressJoin(openRoom);
    awaitPage(roomPage);
    leaveRoom();
    push(4908, SCMD4908{AccountInfo::id});
    EXPECT_EQ(takeWarning(), "");

    game.setDelay(4000);
    buildRoom();
    // The page of the room opens before the server has answered, so he can leave a room whose id
    // he does not know yet. The answer, due after 4000, must not bring it back.
    leaveRoom();
    ASSERT_FALSE(hall().myRoom);
    pass(5000);
    EXPECT_FALSE(hall().myRoom);
    awaitPage(teamHall);
}

TEST_F(HeroHall, WhoWasRemovedWhileTheLinkDiedLeavesAFreeSeat) {
    enterTeamHall();
    buildRoom();
    inviteAndAwaitTheGuest("_N_btn_yaoqing", text(1897));
    loseTheWordAbout(game, [this] { tap("_N_btn_yaoqing"); });
    // The same button tells who is there: 1897 while a guest sits in the room, 1898 when the seat
    // is free. Losing the reply must not leave the guest on the page.
    expectText("_N_btn_yaoqing", text(1898));
}

TEST_F(HeroHall, ATapThatTheNewRoomOvertakesMakesNobodyReady) {
    enterTeamHall();
    game.setDelay(600);
    // Taken before the first tap, as the button is gone when the second one lands on the same spot
    // of the new page.
    const Point place = waitFor("_N_btn_quickjoin")->getBounds(&stage).center();
    EngineTest::tap(place);
    await("the room", [] { return MainContent::getInstance().currentPanel()->key == roomPage; });
    hastyTap(place);
    pass(500);
    EXPECT_EQ(timesSent(4909) + timesSent(4911) + timesSent(4912), 0);
}

TEST_F(HeroHall, ALogoutLeavesNothingOfARoomToTheNextRole) {
    enterTeamHall();
    buildRoom();
    inviteAndAwaitTheGuest("_N_btn_yaoqing", text(1897));
    pass(2500);
    tapAndWait("_N_btn_back");
    // Both a running countdown and an open question are left behind. The wait after the next login
    // is long enough for the countdown to have run out, and still no fight may be requested.
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    login(Realm::veteran);
    awaitPage(PopKey::UI_MAIN_PAGE);
    pass(10'000);
    EXPECT_TRUE(Alert::openAlerts().empty());
    EXPECT_FALSE(hall().isInTwo);
    EXPECT_EQ(timesSent(4912), 0);
}

TEST_F(HeroHall, ARoomThatWasNeverBuiltLeavesNoPageToReturnTo) {
    enterTeamHall();
    // The page of the room opens without waiting for the answer, which never comes here. After
    // leaving it, the way back must lead to the entrance and not to that page.
    game.setSilent(true);
    buildRoom();
    game.setSilent(false);
    leaveRoom();
    tap("_M_btn_return");
    awaitPage(entrance);
}
