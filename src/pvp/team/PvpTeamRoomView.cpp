/*
 * Runs the hall page. Its requests go to the controller, the answers land in the model, and the
 * model's notifications bring the page to read the list or the day's fights again. The buttons
 * check the rules first or open a window by notification.
 */
#include "pvp/team/PvpTeamRoomView.h"

#include "core/notify/GameDispatcher.h"
#include "pvp/team/PvpTeamOverServerEvent.h"
#include "pvp/team/PvpTeamOverServerMgr.h"
#include "tips/warn.h"

using namespace PvpTeamOverServerEvent;

namespace {

constexpr int noneFoundText = 1990, nothingTypedText = 1991;

// When the rule refuses, nothing is sent and no room page is awaited.
void create() {
    if (teamRules::mayCreate())
        PvpTeamOverServerCtr::getInstance().toBuildTeam();
}

void quickJoin() {
    if (teamRules::mayQuickJoin())
        PvpTeamOverServerCtr::getInstance().quickJoin();
}

} // namespace

void PvpTeamRoomView::init() {
    RoomLobby::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("pvpTeamOverServer/team_hall.ui");
}

void PvpTeamRoomView::onInitView() {
    RoomLobby::onInitView();
    bindTouchEvent("_N_btn_tips", {this, [] { GameDispatcher::sendNotify(PVP_TEAM_TIPS_VIEW); }});
    bindTouchEvent("_N_btn_build", &create);
    bindTouchEvent("_N_btn_quickjoin", &quickJoin);
    bindTouchEvent("_btn_rank", {this, [] { GameDispatcher::sendNotify(PVP_TEAM_XUNZHANG_RANK_VIEW); }});
}

void PvpTeamRoomView::listen(Listening& on) {
    on.notification(PVP_TEAM_LIST_CHANGE, {this, &PvpTeamRoomView::updateTeamList});
    on.notification(PVP_TEAM_UPDATE_HAS_CHANGE_TIME, {this, &PvpTeamRoomView::updateHasChangeTime});
}

// Draws what the model already holds, so the page need not wait for the answers to askServer.
void PvpTeamRoomView::onActive() {
    updateTeamList();
    updateHasChangeTime();
}

void PvpTeamRoomView::askServer() {
    RoomLobby::askServer();
    PvpTeamOverServerCtr::getInstance().toGetHasTimes();
    PvpTeamOverServerCtr::getInstance().toGetTeamList();
}

// Searches the list already received, without a request. An empty text stops at the first check,
// so the player gets one warning and not two; when nothing is found, showFound is not called.
void PvpTeamRoomView::search(const std::string& partOfName) {
    const std::vector<SCMD5506Info> found = PvpTeamOverServerMgr::getInstance().getTeamListByCaptainName(partOfName);
    if (holdsOrWarns(!partOfName.empty(), nothingTypedText) && holdsOrWarns(!found.empty(), noneFoundText))
        showFound(found);
}

void PvpTeamRoomView::updateTeamList() {
    showRooms(PvpTeamOverServerMgr::getInstance().currentTeamArr());
}

void PvpTeamRoomView::updateHasChangeTime() {
    setText("_N_bitmap_time",
            roomRules::doneToday(PvpTeamOverServerMgr::getInstance().hasTimes(), teamRules::fightsADay()));
}
