/*
 * Steps through the team rooms between servers and the hero hall, from the entrance to a room with
 * a guest in it. Two helpers do the shared part: enterTeamRoom ends in a newly built room,
 * enterHall behind one of the hall's doors. From there tests tap further or push hall records.
 * Tests of a plain entrance or an empty list log in on their own and skip the helpers.
 */
#include "core/notify/GameDispatcher.h"
#include "net/records/heroHall.h"
#include "pvp/team/PvpTeamOverServerMgr.h"
#include "screens/Screen.h"
#include "support/RoomWalk.h"

namespace {

class RoomScreen : public RoomWalk<Screen> {
protected:
    // Leaves the veteran as the builder of a new room, with the wait done, so callers can tap the
    // room's controls right away.
    void enterTeamRoom() {
        login(Realm::veteran);
        open(PopKey::PVP_OVER_SERVER_ROOM);
        tapAndWait("_N_btn_build");
    }

    // The door is the name of the picture to tap. Those used are "_N_bitmap_bg_one", which leads
    // to the difficulties, and "_N_bitmap_bg_two", which leads to the rooms.
    void enterHall(std::string_view door) {
        login(Realm::veteran);
        open(PopKey::YLD_COPY_ENTRANCE);
        tapAndWait(door);
    }
};

} // namespace

TEST_F(RoomScreen, teamHall) {
    login();
    open(PopKey::PVP_OVER_SERVER_ROOM);
}

TEST_F(RoomScreen, teamHallEmpty) {
    login();
    open(PopKey::PVP_OVER_SERVER_ROOM);
    // Empties the list through the manager once the hall is open, so the view must follow a change
    // and not just start out empty.
    PvpTeamOverServerMgr::getInstance().setCurrentTeamArr({});
}

TEST_F(RoomScreen, teamRules) {
    login();
    open(PopKey::PVP_OVER_SERVER_ROOM);
    tap("_N_btn_tips");
}

TEST_F(RoomScreen, teamRanking) {
    login();
    open(PopKey::PVP_OVER_SERVER_ROOM);
    tap("_btn_rank");
}

TEST_F(RoomScreen, teamRoomAlone) {
    enterTeamRoom();
}

TEST_F(RoomScreen, teamRoomReady) {
    enterTeamRoom();
    // Presses the same button as teamInvitation, but goes on until the guest has come; the pause
    // then lets the room settle.
    inviteAndAwaitTheGuest("_btn_tichu", text(1997));
    pass(2000);
}

TEST_F(RoomScreen, teamInvitation) {
    enterTeamRoom();
    tap("_btn_tichu");
}

TEST_F(RoomScreen, teamMedal) {
    enterTeamRoom();
    tap("_btn_xz1");
}

TEST_F(RoomScreen, teamMatching) {
    enterTeamRoom();
    tapAndWait("_btn_kspp");
    tap("YES");
}

TEST_F(RoomScreen, hallEntrance) {
    loginAndOpen(PopKey::YLD_COPY_ENTRANCE);
}

TEST_F(RoomScreen, hallDifficulties) {
    enterHall("_N_bitmap_bg_one");
}

TEST_F(RoomScreen, hallFinished) {
    loginAndOpen(PopKey::YLD_COPY_ENTRANCE);
    // Has to arrive before the door is tapped, since the finished state decides what the tap leads
    // to.
    push(4900, SCMD4900{0, 0, 18});
    tap("_N_bitmap_bg_one");
}

TEST_F(RoomScreen, hallEnemy) {
    enterHall("_N_bitmap_bg_one");
    tapAndWait("_N_btn_next");
    // The second value is a time one minute ahead, so it has not run out while the test looks at
    // the enemy.
    push(4900, SCMD4900{2, worldClock::now() + 60, 95});
}

TEST_F(RoomScreen, hallRooms) {
    enterHall("_N_bitmap_bg_two");
}

TEST_F(RoomScreen, hallHelp) {
    enterHall("_N_bitmap_bg_two");
    tap("_N_btn_tips");
}

TEST_F(RoomScreen, hallExtraPrize) {
    enterHall("_N_bitmap_bg_two");
    tap("_N_bitmap_prize");
}

TEST_F(RoomScreen, hallRoom) {
    enterHall("_N_bitmap_bg_two");
    tapAndWait("_N_btn_build");
    // Building takes two steps, the build button and then the next one; the invitation button is
    // used after both.
    tapAndWait("_N_btn_next");
    inviteAndAwaitTheGuest("_N_btn_yaoqing", text(1897));
    pass(2000);
}

TEST_F(RoomScreen, hallInvitation) {
    enterHall("_N_bitmap_bg_two");
    tapAndWait("_N_btn_build");
    tapAndWait("_N_btn_next");
    tap("_N_btn_yaoqing");
}

TEST_F(RoomScreen, hallRoomsEmpty) {
    enterHall("_N_bitmap_bg_two");
    // No field is named here, unlike in the calls of type that fill in one of several inputs.
    type("Nobody");
    tap("_N_btn_search");
}
