/*
 * Fills the lobby from the room list and the run count that heroHall() holds, and passes requests
 * on to HZCopyCtrl. onActive draws what the model already has, askServer requests the room list
 * and the times, and the two notifications in listen redraw the part they concern. Building a room
 * sends no request from here: it sets the team mode and opens another page.
 */
#include "towers/hall/YingLingDianTeamView.h"

#include "battle/run/fightChecks.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "pages/ShowContentEvent.h"
#include "tips/warn.h"
#include "towers/hall/HZCopyCtrl.h"
#include "towers/hall/HallEvent.h"
#include "towers/hall/YingLingDianMgr.h"

using namespace HallEvent;

namespace {

constexpr int roomsADayValue = 198, runsADayValue = 200;
constexpr int builtEnoughText = 1895, noRoomsText = 1896;

void buildRoom() {
    // The bound is strict: with a limit of 5, a count of 4 may build and a count of 5 may not. A
    // refusal here skips the team check, so one tap does not bring both warnings.
    const bool mayBuild = heroHall().hasBuildTimes < EntryMgr::getInstance().getSysInt(roomsADayValue);
    if (!holdsOrWarns(mayBuild, builtEnoughText) || !hasTeamOrWarns(emptyTeamInRoomsText))
        return;
    heroHall().selectOneOrTwo = YingLingDianMgr::TEAM; // the return button may have led here from a single run
    ShowContentEvent::send(ContentType::TYPE_YLDIAN_ENTRANCE_ONE, PopKey::YLD_COPY);
}

void quickJoin() {
    // Judged by the list last stored in the model; when that is empty, no request goes out.
    if (holdsOrWarns(!heroHall().roomList.empty(), noRoomsText) && hasTeamOrWarns(emptyTeamInRoomsText))
        HZCopyCtrl::getInstance().toQuickJoin();
}

} // namespace

void YingLingDianTeamView::init() {
    RoomLobby::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("ylhouse/ylhouse_hall.ui");
}

void YingLingDianTeamView::onInitView() {
    RoomLobby::onInitView();
    bindTouchEvent("_N_btn_build", &buildRoom);
    bindTouchEvent("_N_btn_quickjoin", &quickJoin);
    bindTouchEvent("_N_bitmap_prize", {this, [] { GameDispatcher::sendNotify(YLD_EXTRA_PRIZE); }});
    bindTouchEvent("_N_btn_tips", {this, [] { GameDispatcher::sendNotify(YLD_TIPS_VIEW); }});
}

void YingLingDianTeamView::listen(Listening& on) {
    on.notification(YLD_ROOM_LIST_CHANGE, {this, &YingLingDianTeamView::updateList});
    on.notification(YLD_TIME_CHANGE, {this, &YingLingDianTeamView::updateTime});
}

void YingLingDianTeamView::onActive() {
    updateList();
    updateTime();
}

void YingLingDianTeamView::askServer() {
    RoomLobby::askServer();
    HZCopyCtrl::getInstance().toGetRoomList();
    HZCopyCtrl::getInstance().toGetHasTime();
}

void YingLingDianTeamView::search(const std::string& partOfName) {
    // The search runs over the model's list, so it needs no answer from the server.
    if (holdsOrWarns(!partOfName.empty(), searchHintText))
        showFound(heroHall().getRoomListByName(partOfName));
}

// The model's own list is sorted, so that the ties of a quick join follow what the player sees.
void YingLingDianTeamView::updateList() {
    roomRules::sortNewestFirst(heroHall().roomList);
    showRooms(heroHall().roomList);
}

void YingLingDianTeamView::updateTime() {
    setText("_N_bitmap_time",
            roomRules::doneToday(heroHall().twoHasPassTimes, EntryMgr::getInstance().getSysInt(runsADayValue)));
}
