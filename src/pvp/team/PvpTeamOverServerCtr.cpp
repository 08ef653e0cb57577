/*
 * Turns the server's commands for the team battles into changes of the model and notifications,
 * and sends the player's requests the other way. Entering a room takes two steps: a request marks
 * the room page as awaited, then the 5503 answer stores the room and opens that page, or leaves
 * again if the player has turned away. Pages go through ShowContentEvent and windows through
 * notifications, so the views need none of the slots held here. The model is the shared state:
 * handlers write it, and the views read it back when notified.
 */
#include "pvp/team/PvpTeamOverServerCtr.h"

#include "battle/run/MinorController.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "heroes/roster/YLStartController.h"
#include "login/session/whenLoggedOut.h"
#include "net/CustomSocket.h"
#include "pages/ShowContentEvent.h"
#include "pvp/roomRules.h"
#include "pvp/team/PvpTeamOverServerEvent.h"
#include "pvp/team/PvpTeamOverServerMgr.h"
#include "pvp/team/PvpTeamPiPeiView.h"
#include "pvp/team/PvpTeamRoomView.h"
#include "pvp/team/PvpTeamTipsView.h"
#include "pvp/team/PvpTeamView.h"
#include "pvp/team/PvpTeamXunZhangRankView.h"
#include "pvp/team/PvpTeamYaoQingView.h"
#include "pvp/team/XunZhangShowView.h"
#include "tips/warn.h"

using namespace PvpTeamOverServerEvent;

namespace {

constexpr int countdownValue = 223;
constexpr int allFullText = 1979, removedText = 1980, dissolvedText = 1981;

// The end is stored before the notification goes out, because the room page takes it from the
// model and not from the event.
void setCountdown(int end) {
    teamBattles().cdTime = end;
    GameDispatcher::sendNotify(PVP_TEAM_UPDATE_CD_TIME);
}

void onReady() {
    setCountdown(roomRules::countdownEnd(countdownValue));
}

// The player may have left his room before the server's answer came.
void onMatching() {
    if (!teamBattles().myTeamInfo())
        return;
    // Opens the window through its slot; the end of 0 then tells the room page that no ready
    // countdown is due any more.
    GameDispatcher::sendNotify(PVP_TEAM_PIPEI_VIEW);
    setCountdown(0);
}

void onMatched() {
    GameDispatcher::sendNotify(PVP_TEAM_PIPEI_VIEW_CLOSED);
}

// With a teammate still seated a fresh ready countdown begins; a captain left alone gets none and
// must start matching himself.
void onMatchingCancelled() {
    GameDispatcher::sendNotify(PVP_TEAM_PIPEI_VIEW_CLOSED);
    if (teamBattles().isHasPartner())
        onReady();
}

// Cuts the seats [captain, teammate] down to [captain] in a copy and stores that, so the page is
// told as for any new room. There must be a room with at least one player; both callers make sure
// of it by asking isCaptain first.
void leaveCaptainAlone() {
    SCMD5503 alone = *teamBattles().myTeamInfo();
    alone.b_playerList.resize(1);
    teamBattles().setMyTeamInfo(std::move(alone));
}

// His own leaving is skipped, since toQuick forgets the room before it even sends the request.
void onPlayerLeft(const SCMD5502& left) {
    if (teamBattles().isCaptain() && left.a_accountId != AccountInfo::id)
        leaveCaptainAlone();
}

void onPlayerRemoved(const SCMD5504& removed) {
    if (removed.a_playerId != AccountInfo::id || !teamBattles().myTeamInfo())
        return;
    warn(removedText);
    teamBattles().setMyTeamInfo(std::nullopt);
    PvpTeamOverServerCtr::openHall();
}

// Does two separate things: the room goes from the list for everyone, and only a player who sat in
// it loses his own room and is sent to the hall.
void onDissolved(const SCMD5508& gone) {
    std::vector<SCMD5506Info> rooms = teamBattles().currentTeamArr();
    std::erase_if(rooms, [&](const SCMD5506Info& room) { return room.a_roomId == gone.a_roomId; });
    teamBattles().setCurrentTeamArr(std::move(rooms));
    if (!teamBattles().myTeamInfo() || teamBattles().myTeamInfo()->a_roomId != gone.a_roomId)
        return;
    // The captain gets no message, and nor does anyone whose team battle is still going on.
    if (!teamBattles().isInFight() && !teamBattles().isCaptain())
        warn(dissolvedText);
    teamBattles().setMyTeamInfo(std::nullopt);
    PvpTeamOverServerCtr::openHall();
    GameDispatcher::sendNotify(PVP_TEAM_PIPEI_VIEW_CLOSED);
}

} // namespace

PvpTeamOverServerCtr::PvpTeamOverServerCtr() : hall(PopKey::PVP_OVER_SERVER_ROOM), room(PopKey::PVP_OVER_SERVER_TEAM) {
    // The medal window does not go straight to open like the others, because its notification
    // carries the points to show and a second one closes it.
    GameDispatcher::addNotify(PVP_XUN_ZHANG_SHOW, {this, &PvpTeamOverServerCtr::toggleMedal});
    GameDispatcher::addNotify(PVP_TEAM_TIPS_VIEW, {&rules, &WindowSlotBase::open});
    GameDispatcher::addNotify(PVP_TEAM_YAOQING_VIEW, {&invitation, &WindowSlotBase::open});
    GameDispatcher::addNotify(PVP_TEAM_XUNZHANG_RANK_VIEW, {&ranking, &WindowSlotBase::open});
    GameDispatcher::addNotify(PVP_TEAM_PIPEI_VIEW, {&matching, &WindowSlotBase::open});
    GameDispatcher::addNotify(PVP_TEAM_PIPEI_VIEW_CLOSED, {this, &PvpTeamOverServerCtr::closeRoomWindows});
    // The player's room is a plain member of the model, so it must be cleared here, or it would
    // outlast the account that sat in it.
    whenLoggedOut({this, &PvpTeamOverServerCtr::forgetRoom});
    listenToServer();
}

void PvpTeamOverServerCtr::listenToServer() {
    _Socket.addCmdListener(5502, &onPlayerLeft);
    _Socket.addCmdListener(5503, {this, &PvpTeamOverServerCtr::onMyRoom});
    _Socket.addCmdListener(5504, &onPlayerRemoved);
    _Socket.addCmdListener(5506, {this, &PvpTeamOverServerCtr::onRooms});
    _Socket.addCmdListener(5507, &onMatched);
    _Socket.addCmdListener(5508, &onDissolved);
    _Socket.addCmdListener(5509, {&teamBattles(), &PvpTeamOverServerMgr::updatePlayerCount});
    _Socket.addCmdListener(5510, &onReady);
    _Socket.addCmdListener(5511,
                           {this, [](const SCMD5511& today) { teamBattles().setHasTimes(today.a_hasTimes.value); }});
    _Socket.addCmdListener(5512, &onMatchingCancelled);
    _Socket.addCmdListener(5513, &onMatching);
    _Socket.addCmdListener(5514, {this, [](const SCMD5514& now) {
                                      teamBattles().updateIntegration(now.cpIntegration, now.tmIntegration);
                                  }});
    _Socket.addCmdListener(5515, {&teamBattles(), &PvpTeamOverServerMgr::updatePowers});
    _Socket.addCmdListener(1311, {this, &PvpTeamOverServerCtr::onRanking});
}

// Sends no leave request itself: that goes out when the room page is put into the pool and calls
// toQuick.
void PvpTeamOverServerCtr::openHall() {
    ShowContentEvent::send(ContentType::TYPE_3, PopKey::PVP_OVER_SERVER_ROOM);
}

// The page is marked as awaited before the request is sent; without the mark onMyRoom would take
// the answer as unwanted and leave the new room at once.
void PvpTeamOverServerCtr::toBuildTeam() {
    awaitedRoom.ask();
    send(5501);
}

void PvpTeamOverServerCtr::toJoin(int roomId) {
    awaitedRoom.ask();
    send(5503, CCMD5503{roomId});
}

// Chooses from the list as last received. With _point at 500 and open rooms whose captains have
// 300, 650 and 900, the distances are 200, 150 and 400, so the second is joined.
void PvpTeamOverServerCtr::quickJoin() {
    const auto power = [](const SCMD5506Info& listed) { return listed.f_captainPower; };
    if (const SCMD5506Info* nearest =
            roomRules::nearestOpen(teamBattles().currentTeamArr(), &SCMD5506Info::b_teamMateNum, power,
                                   YLStartController::getInstance()._point))
        toJoin(nearest->a_roomId);
    else
        warn(allFullText);
}

// Refusing comes first, so that a 5503 still on its way is not taken for a room the player wants.
// The room is then forgotten without waiting for the server.
void PvpTeamOverServerCtr::toQuick() {
    awaitedRoom.refuse();
    forgetRoom();
    closeRoomWindows();
    sendAnyway(5502);
}

void PvpTeamOverServerCtr::toFight() {
    MinorController& run = MinorController::getInstance();
    run.setFree(); // others wait for this one
    // 5507 is the command that onMatched handles; the other three are those of onPlayerLeft,
    // onMatchingCancelled and onMatching.
    run.askForFight(5507, {}, {5502, 5512, 5513});
}

void PvpTeamOverServerCtr::onMyRoom(const SCMD5503& mine) {
    // The server has seated a player who no longer wants the room, so he must leave it there too,
    // or he would hold a seat without seeing the page.
    if (!awaitedRoom.isWanted())
        return toQuick();
    teamBattles().setMyTeamInfo(mine);
    ShowContentEvent::send(ContentType::TYPE_PVP_TEAM_INFO, PopKey::PVP_OVER_SERVER_TEAM);
}

// It is also asked for on each new link, and his mate may have left with the last one.
void PvpTeamOverServerCtr::onRooms(const SCMD5506& list) {
    // A free seat in the listed room while the model still shows a teammate means the model is
    // behind. This is checked before either way of storing the list, and isCaptain guarantees that
    // there is a room to read the id from.
    if (teamBattles().isCaptain() && teamBattles().isHasPartner() &&
        roomRules::hasFreeSeat(list.a_roomList, teamBattles().myTeamInfo()->a_roomId, &SCMD5506Info::b_teamMateNum))
        leaveCaptainAlone();
    // An answer to a request is the whole list and replaces the old one: rooms 1 and 2 followed by
    // 2 and 3 leave 2 and 3. A list that comes unasked is merged into a copy instead.
    if (_Socket.answers(5506))
        return teamBattles().setCurrentTeamArr(list.a_roomList);
    std::vector<SCMD5506Info> rooms = teamBattles().currentTeamArr();
    roomRules::merge(rooms, list.a_roomList);
    teamBattles().setCurrentTeamArr(std::move(rooms));
}

void PvpTeamOverServerCtr::onRanking(const SCMD1311& ranks) {
    // Rankings of another type are ignored, and so is one that comes while there is no ranking
    // window; that window asks for itself.
    if (ranks.a_type.value == SCMD1311::medalType && ranking.get())
        ranking->updateInfo(ranks);
}

void PvpTeamOverServerCtr::toggleMedal(const Event& event) {
    // The points go in before the toggle, so that a window that opens already has them.
    medal->uppdateInfo(event.data.get<int>());
    medal->toggle();
}

// The rules and the ranking stay as they are, since they are opened from the hall and not from the
// room.
void PvpTeamOverServerCtr::closeRoomWindows() {
    matching.close();
    invitation.close();
    medal.close();
}

void PvpTeamOverServerCtr::forgetRoom() {
    // Cleared before setMyTeamInfo announces the change, so whoever listens finds both already
    // reset.
    teamBattles().isHasReady = false;
    teamBattles().setMyTeamInfo(std::nullopt);
}
