/*
 * Walks through battles fought in teams of two: the hall with its list of rooms, the room itself,
 * the search for rivals, the fight and the way back. Messages numbered from 5501 change
 * PvpTeamOverServerMgr, whose list and own team the pages show. Most tests are about timing: an
 * answer, a guest or a removal that arrives after the player has left, lost the link or gone to
 * the background. Then the room has to be given up with 5502, once, and nobody may be pulled back
 * into it.
 */
#include "Walk.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "practice/rules/activities.h"
#include "pvp/roomRules.h"
#include "pvp/team/PvpTeamOverServerCtr.h"
#include "pvp/team/PvpTeamOverServerMgr.h"
#include "pvp/team/teamRules.h"
#include "support/RoomWalk.h"
#include "support/lostWord.h"
#include "ui/modal/Alert.h"
#include "ui/mvc/ForRole.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

constexpr int hallPage = PopKey::PVP_OVER_SERVER_ROOM, roomPage = PopKey::PVP_OVER_SERVER_TEAM;
// The id of a room in the simulated game's list, which runs from 5101 to 5104. It is not a
// command, although it looks like one.
constexpr int openRoom = 5101;

// Only the number of players, the power and the captain's name matter to the checks. Two players
// make a room full.
SCMD5506Info listed(int id, int players, int power, std::string captain = "Ada") {
    return {id, players, 700001, std::move(captain), 101, power, 20};
}

class TeamBattles : public RoomWalk<Walk> {
protected:
    static PvpTeamOverServerMgr& team() { return PvpTeamOverServerMgr::getInstance(); }

    void enterHall(Realm realm = Realm::level18) {
        login(realm);
        open(hallPage);
    }

    void createRoom() {
        tapAndWait("_N_btn_build");
        awaitPage(roomPage);
    }

    // Without a teammate the start is first questioned, hence the YES. On return the matching
    // window is showing, but no rival has been found yet.
    void matchAlone() {
        createRoom();
        tapAndWait("_btn_kspp");
        tapAndWait("YES");
        waitFor("_N_label_yellow");
    }

    // Each fighter has a label of the same name, so the search is limited to the one given.
    std::string nameOf(std::string_view fighter) {
        return make<BaseView>()->t("_N_label_name", shown(fighter))->text();
    }

    // Keeps the order of the list, which the merging test relies on.
    static std::vector<int> listedIds() {
        std::vector<int> ids;
        std::ranges::transform(team().currentTeamArr(), std::back_inserter(ids), &SCMD5506Info::a_roomId);
        return ids;
    }
};

} // namespace

TEST(RoomRules, NumbersAndCounts) {
    // Only the last three digits are shown, and shorter numbers are not padded.
    EXPECT_EQ(roomRules::numberOf(1007), "007");
    EXPECT_EQ(roomRules::numberOf(42), "42");
    // Fights beyond the daily number do not show: 5 of 3 reads "3/3".
    EXPECT_EQ(roomRules::doneToday(5, 3), "3/3");
    EXPECT_EQ(roomRules::doneToday(2, 3), "2/3");
    // The sum is slightly below 0.9 in floating point, yet must give 90. A real fraction is still
    // cut off: 12.9 becomes 12.
    EXPECT_EQ(roomRules::wholePercent(0.3 + 0.3 + 0.3), 90);
    EXPECT_EQ(roomRules::wholePercent(0.129), 12);
}

TEST_F(TeamBattles, TheChecksComeInTheirOrder) {
    enterHall();
    // A reference into the controller, so that assigning to it changes the player's power at once.
    // 999 is one short of the 1000 that is required.
    int& power = YLStartController::getInstance()._point;
    const int realPower = std::exchange(power, 999);
    const std::string tooWeak = LanguageConfig::substitute(1986, 1000);
    const auto refusals = [&] {
        tap("_N_btn_build");
        const std::string create = takeWarning();
        tap("_N_btn_quickjoin");
        return std::pair(create, takeWarning());
    };
    // All the obstacles hold at once here: five fights done, too little power and, next, the
    // activity ended. Each is then lifted in turn to uncover the check behind it.
    team().setHasTimes(5);
    activities::end(game.session(), 111);
    pass(1100);
    EXPECT_EQ(refusals(), std::pair(text(2005), text(2005)));
    activities::restore(game.session(), 111);
    pass(100);
    // With the activity back, creating a room stops at the power, while joining stops first at the
    // fights already done.
    EXPECT_EQ(refusals(), std::pair(tooWeak, text(1985)));
    pressJoin(openRoom);
    EXPECT_EQ(takeWarning(), text(1985));
    team().setHasTimes(4);
    // With one fight left joining gets past that check too, and both buttons now complain of the
    // power.
    EXPECT_EQ(refusals(), std::pair(tooWeak, tooWeak));

    power = realPower;
    team().setCurrentTeamArr({});
    tap("_N_btn_quickjoin");
    EXPECT_EQ(takeWarning(), text(1990));
    // The only room is full, which has a message of its own, different from that for an empty
    // list.
    team().setCurrentTeamArr({listed(1, 2, power)});
    tap("_N_btn_quickjoin");
    EXPECT_EQ(takeWarning(), text(1979));
    pressJoin(1);
    EXPECT_EQ(timesSent(5501) + timesSent(5503), 0);

    game.setSilent(true);
    // Room 3 matches the power exactly but is full, and room 4 is far off. Rooms 1 and 2 are both
    // 5 away, and 2 is taken.
    team().setCurrentTeamArr({listed(1, 1, power - 5), listed(2, 1, power + 5), listed(3, 2, power), listed(4, 1, 0)});
    tap("_N_btn_quickjoin");
    EXPECT_EQ(expectSent(5503).as<CCMD5503>().a_roomId, 2) << "of two as near, the later";
}

TEST_F(TeamBattles, PushedRoomsAreMergedAndASearchLastsUntilTheNextChange) {
    enterHall();
    team().setCurrentTeamArr({listed(7, 1, 10, "xabc"), listed(8, 1, 10)});
    // Room 8 is already known and is updated where it stands, while 31 is new and goes to the end.
    push(5506, SCMD5506{{listed(31, 1, 10, "abcd"), listed(8, 2, 10)}});
    EXPECT_THAT(listedIds(), ElementsAre(7, 8, 31));
    EXPECT_EQ(team().currentTeamArr()[1].b_teamMateNum.value, 2);

    tap("_N_btn_search");
    EXPECT_EQ(takeWarning(), text(1991));
    // Case matters: "ABC" finds neither "xabc" nor "abcd".
    type("ABC");
    tap("_N_btn_search");
    EXPECT_EQ(takeWarning(), text(1990));
    // Blanks are removed, inside the word too, before searching. The result is ordered afresh, for
    // 31 stands above 7 although the list holds 7 first.
    type(" ab c ");
    tapAndWait("_N_btn_search");
    EXPECT_EQ(textOf("wordInput"), "abc");
    EXPECT_FALSE(isShown("room8"));
    EXPECT_LT(shown("room31")->y(), shown("room7")->y());
    // A change to any room ends the search, so room 8 is listed again although its captain does
    // not match.
    push(5509, SCMD5509{8, 1});
    EXPECT_TRUE(isShown("room8"));

    // Asking for the list replaces it, and the rooms that the test put in are gone.
    PvpTeamOverServerCtr::getInstance().toGetTeamList();
    pass(100);
    EXPECT_THAT(listedIds(), ElementsAre(5101, 5102, 5103, 5104));
}

TEST_F(TeamBattles, ATeammateIsPutOutOnceAndNoMore) {
    enterHall();
    pressJoin(openRoom);
    awaitPage(roomPage);
    EXPECT_FALSE(isShown("_btn_tichu"));
    push(5504, SCMD5504{AccountInfo::id});
    EXPECT_EQ(takeWarning(), text(1980));
    awaitPage(hallPage);
    open(PopKey::UI_MAIN_PAGE);
    // The room that was just left is dissolved afterwards. The player no longer belongs to it, so
    // neither a warning nor a change of page may follow.
    push(5508, SCMD5508{openRoom});
    EXPECT_EQ(takeWarning(), "");
    awaitPage(PopKey::UI_MAIN_PAGE);

    open(hallPage);
    pressJoin(openRoom);
    tapAndWait("_btn_kspp");
    // Both are ready and the countdown has had time to run out. Only the captain's side may send
    // 5507.
    pass(10'000);
    expectText("_N_btn_no", text(2003));
    EXPECT_EQ(timesSent(5507), 0) << "that is the captain's to send";
    push(5508, SCMD5508{openRoom});
    EXPECT_EQ(takeWarning(), text(1981));
    awaitPage(hallPage);
    EXPECT_FALSE(isShown("_N_btn_no"));
    // One 5502 for each of the two rooms. The late message about the first must not have added
    // another.
    EXPECT_EQ(timesSent(5502), 2);
}

TEST_F(TeamBattles, AComputerCaptainDissolvesHisRoomAfterTheSecondFight) {
    enterHall();
    tap("_N_btn_quickjoin");
    awaitPage(roomPage);
    for (int fight = 0; fight < 2; ++fight) {
        tap("_btn_kspp");
        // The rival appears only after matching and the start of the fight, hence the long limit.
        await(
            "the second rival", [this] { return isShown("_N_mc_monItem6"); }, 60'000);
        EXPECT_NE(nameOf("_N_mc_monItem6"), nameOf("_N_mc_monItem1")) << "each captain bears his player's name";
        watchAndConfirm();
    }
    EXPECT_EQ(takeWarning(), text(1981));
    awaitPage(hallPage);
    EXPECT_EQ(textOf("_N_bitmap_time"), "2/5");

    YLStartManager::getInstance().clearDic();
    // Exactly the power that is required, so the refusal is due to the cleared team and not to
    // weakness.
    YLStartController::getInstance()._point = 1000;
    for (const char* button : {"_N_btn_build", "_N_btn_quickjoin"}) {
        tap(button);
        EXPECT_EQ(takeWarning(), text(1890)) << button;
    }
}

TEST_F(TeamBattles, TheCaptainCancelsAndRemoves) {
    enterHall(Realm::veteran);
    createRoom();
    // With the seat free this button opens the invitation. Once somebody sits there, the same
    // button removes him.
    tapAndWait("_btn_tichu");
    type(" come  along ");
    tap("_N_canvas_bg_gh");
    tapAndWait("_N_btn_fs");
    const auto invitation = expectSent(5505).as<CCMD5505>();
    // Blanks are taken out of the invitation's text, those between the words as well.
    EXPECT_EQ(std::pair(int{invitation.a_type.value}, invitation.b_contentStr), std::pair(2, std::string("comealong")));
    pass(3000);
    tapAndWait("_btn_kspp");
    tapAndWait("_N_btn_no");
    expectSent(5512);
    EXPECT_NE(textOf("_N_lbl_time"), "") << "the teammate is still ready";

    tapAndWait("_btn_tichu");
    EXPECT_EQ(textOf("_N_lbl_name2") + textOf("_N_lbl_time"), "");
    // Longer than the countdown, which must not go on after the teammate has gone. Starting alone
    // then asks first, and after NO the count of 5507 stays at the one sent before the cancelling.
    pass(11'000);
    tapAndWait("_btn_kspp");
    tapAndWait("NO");
    EXPECT_EQ(timesSent(5507), 1);
}

TEST_F(TeamBattles, WhoWasRemovedWhileTheLinkDiedLeavesAFreeSeat) {
    enterHall();
    createRoom();
    inviteAndAwaitTheGuest("_btn_tichu", text(1997));
    // The removal is carried out but its answer is lost with the link. After the link returns the
    // button must offer the seat again, as the room no longer has a guest.
    loseTheWordAbout(game, [this] { tap("_btn_tichu"); });
    expectText("_btn_tichu", text(1998));
}

TEST_F(TeamBattles, ACountdownThatEndsInABattleWaitsForItsResult) {
    enterHall(Realm::veteran);
    createRoom();
    inviteAndAwaitTheGuest("_btn_tichu", text(1997));
    tapAndWait("_btn_kspp");
    expectSent(2002);
    // Sets a countdown going while the battle is on. It runs out before the result is closed, so
    // the start has to be held back.
    push(5510, SCMD5510{});
    awaitResult(180'000);
    pass(11'000);
    // Cleared while the result is still open, so the 5507 found below can only come from closing
    // it.
    game.requests.clear();
    EXPECT_TRUE(team().isHasReady);
    tap("_L_btn_close_1");
    expectSent(5507);
}

TEST_F(TeamBattles, TheBackgroundAndALogoutLeaveTheRoom) {
    enterHall();
    createRoom();
    tapAndWait("_btn_back");
    visitTheBackground();
    awaitPage(hallPage);
    EXPECT_TRUE(Alert::openAlerts().empty());
    EXPECT_EQ(timesSent(5502), 1);

    createRoom();
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    game.settle();
    // Drops what the logout sent. The new login must begin with 100 and must not try to leave the
    // former role's room.
    game.requests.clear();
    login(Realm::veteran);
    EXPECT_EQ(game.commands().front(), 100);
    EXPECT_EQ(timesSent(5502), 0);
    EXPECT_FALSE(team().myTeamInfo());
}

TEST_F(TeamBattles, TheMatchingWindowChangesItsLineEveryHundredFrames) {
    enterHall();
    createRoom();
    push(5513, SCMD5513{});
    TextField& line = dynamic_cast<TextField&>(*waitFor("_N_label_yellow"));
    const auto framesToNextLine = [&] {
        int count = 0;
        // The line is emptied and frames are counted until the window writes to it again. The
        // limit of 200 turns a window that never writes into a failure instead of an endless loop.
        for (line.setText(""); line.text().empty() && count < 200; ++count)
            frames();
        return count;
    };
    // This count starts somewhere between two changes and is thrown away. The next one starts
    // right at a change and so measures a full interval.
    framesToNextLine();
    EXPECT_EQ(framesToNextLine(), 100);
    push(5512, SCMD5512{});
    pass(500);
    EXPECT_FALSE(isShown("_N_label_yellow"));
}

TEST_F(TeamBattles, ARoomThatWasLeftSearchesNoMore) {
    enterHall();
    createRoom();
    game.setDelay(1500);
    tapAndWait("_btn_kspp");
    tapAndWait("YES");
    // The player leaves while the start is still unanswered. The late answer must neither open the
    // matching window nor repeat 5507.
    ShowContentEvent::sendForKey(PopKey::UI_MAIN_PAGE);
    pass(4000);
    EXPECT_EQ(timesSent(5507), 1);
    EXPECT_FALSE(isShown("_N_label_yellow"));
}

TEST_F(TeamBattles, AGuestWhoComesTooLateBringsNobodyBack) {
    enterHall();
    createRoom();
    tapAndWait("_btn_tichu");
    tapAndWait("_N_btn_fs");
    // Set only after the invitation has gone out, so that the guest does come but what follows his
    // arrival is slow.
    game.setDelay(1500);
    pass(3000); // he comes
    open(PopKey::UI_MAIN_PAGE);
    game.requests.clear();
    pass(4000);
    awaitPage(PopKey::UI_MAIN_PAGE);
    EXPECT_FALSE(team().myTeamInfo());
}

TEST_F(TeamBattles, WhoHasGoneElsewhereStaysThereAndIsNoMateOfALateRoom) {
    enterHall();
    game.setDelay(1500);
    for (const char* button : {"_N_btn_build", "_N_btn_quickjoin"}) {
        game.requests.clear();
        tap(button);
        // The page is left before the answer arrives, so the room exists on the server but not for
        // the player. The late answer must be met with a single 5502 and must not move him.
        open(PopKey::UI_MAIN_PAGE);
        pass(4000);
        awaitPage(PopKey::UI_MAIN_PAGE);
        EXPECT_FALSE(team().myTeamInfo()) << button;
        EXPECT_EQ(timesSent(5502), 1) << button;
        open(hallPage);
    }
    game.setDelay(0);
    open(PopKey::UI_MAIN_PAGE);
    push(5504, SCMD5504{AccountInfo::id});
    EXPECT_EQ(takeWarning(), "") << "he had left already";
    awaitPage(PopKey::UI_MAIN_PAGE);
}

TEST_F(TeamBattles, MatchingOutlastsALostLinkButNotTheBackground) {
    enterHall(Realm::veteran);
    matchAlone();
    visitTheBackground();
    awaitPage(hallPage);
    // Time enough for a match that was still being sought. No 2002 shows that none came of it
    // after the background had ended the search.
    pass(6000);
    EXPECT_FALSE(isShown("_N_label_yellow"));
    EXPECT_EQ(timesSent(2002), 0);

    matchAlone();
    // A lost link, unlike the background, leaves the search alive: the battle still begins, and no
    // message is left open.
    game.drop();
    expectSent(2002);
    EXPECT_TRUE(Alert::openAlerts().empty());
}

TEST_F(TeamBattles, TheBackgroundDuringABattleLeavesTheRoomAndKeepsTheResult) {
    enterHall(Realm::veteran);
    matchAlone();
    expectSent(2002);
    pass(1000);
    // The room is given up, but the battle already begun still shows its result and counts as one
    // of the five. Creating a room afterwards shows that nothing of the old one stands in the way.
    visitTheBackground();
    watchAndConfirm();
    awaitPage(hallPage);
    EXPECT_EQ(timesSent(5502), 1);
    EXPECT_EQ(textOf("_N_bitmap_time"), "1/5");
    createRoom();
}

TEST_F(TeamBattles, MedalsFollowThePointsAndTheRankingNamesThePlayerApart) {
    enterHall();
    // A tier begins exactly at its points: 999 is still tier 0 and 1000 is tier 1. Below zero
    // there is no medal, and very high points stay at tier 15.
    for (const auto& [points, tier] : {std::pair{-1, -1}, {999, 0}, {1000, 1}, {158'499, 14}, {9'000'000, 15}}) {
        const XunZhangVo* row = team().getXunZhangVoByIntegration(points);
        EXPECT_EQ(row ? row->id : -1, tier) << points;
    }
    EXPECT_EQ(teamRules::bonusLines(*team().getXunZhangVoById(0)), "");
    EXPECT_EQ(std::ranges::count(teamRules::bonusLines(*team().getXunZhangVoById(7)), '7'), 5);

    tapAndWait("_btn_rank");
    expectText("_N_lbl_text", text(2000) + "21");
    tapAndWait("_N_backBtn");
    // No new ranking arrives from here on unless pushed, so the 21 must come from what was kept
    // from the first visit.
    game.setSilent(true);
    tapAndWait("_btn_rank");
    EXPECT_EQ(textOf("_N_lbl_text"), text(2000) + "21");
    // An own rank of 0 means unranked and reads "-", even though the player appears in the list.
    push(1311, SCMD1311{31, 0, {{0, AccountInfo::id, "Me", "", 18, 101, 10003, 0}}});
    EXPECT_EQ(textOf("_N_lbl_text"), text(2000) + "-");
    expectText("_L_label_server", "IOS3" + text(1987));

    tapAndWait("_N_backBtn");
    // The kept ranking belongs to the former role. No fresh one comes for the new role, so its
    // window must stay empty.
    beginAnotherRole();
    tapAndWait("_btn_rank");
    EXPECT_FALSE(isShown("_L_label_server"));
}
