/*
 * Links the hero hall to the server, for single runs and for rooms of two. Answers are stored in
 * `heroHall()` first, and then a notification tells the views to read them. A room goes through
 * `toBuildRoom` or `toJoin`, which note that one is awaited; `onMyRoom` accepts it or sends the
 * player out again. Leaving runs through `toExit` when the player asks for it and through
 * `returnFromRoom` when the server tells of it.
 */
#include "towers/hall/HZCopyCtrl.h"

#include "battle/run/MinorController.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "login/session/whenLoggedOut.h"
#include "net/CustomSocket.h"
#include "pages/MainContent.h"
#include "pages/MainPanelHistory.h"
#include "pages/ShowContentEvent.h"
#include "pvp/roomRules.h"
#include "tips/warn.h"
#include "towers/hall/HallEvent.h"
#include "towers/hall/YLDExtraPrizeView.h"
#include "towers/hall/YLDTipsView.h"
#include "towers/hall/YLDZaoHuangView.h"
#include "towers/hall/YingLingDianCopyView.h"
#include "towers/hall/YingLingDianEnemyView.h"
#include "towers/hall/YingLingDianEntranceView.h"
#include "towers/hall/YingLingDianMgr.h"
#include "towers/hall/YingLingDianTeamView.h"
#include "towers/hall/YingLingDianTwoView.h"

using namespace HallEvent;

namespace {

constexpr int countdownValue = 202;
constexpr int roomGoneText = 1887, removedText = 1888;

void onSingleRuns(const SCMD4900& runs) {
    // Taken as an unsigned byte, so a value of -1 would read as 255.
    heroHall().zeroLevel = static_cast<std::uint8_t>(runs.c_zeroLevel.value);
    heroHall().leftTime = runs.a_leftTime.value;
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_NEW_CHANGE);
    heroHall().cdTime.tell(runs.b_cd);
}

void onTeamRuns(const SCMD4915& today) {
    heroHall().twoHasPassTimes = today.a_time;
    heroHall().hasBuildTimes = today.b_hasBuildTimes;
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_NEW_CHANGE);
    GameDispatcher::sendNotify(YLD_TIME_CHANGE);
}

void onRoomEnemy(const SCMD4905& enemy) {
    heroHall().roomEnemy = enemy;
    GameDispatcher::sendNotify(YLD_TWO_MONSTERINFO_CHANGE);
}

void onReady(const SCMD4911&) {
    heroHall().twoCdTime = roomRules::countdownEnd(countdownValue);
    GameDispatcher::sendNotify(YLD_UPDATE_TIME);
}

void leaveCaptainAlone() {
    // Seat 0 is the captain's, so cutting the list to one drops the mate. It needs a room with a
    // captain in it, which both callers check through `isCaptain`.
    heroHall().myRoom->c_playerArr.resize(1);
    GameDispatcher::sendNotify(YLD_PLAYERINFO_CHANGE);
}

void onPlayerLeft(const SCMD4906& left) {
    if (!heroHall().playerAt(0))
        return;
    // For a mate, anyone's leaving ends the room: it was either he or the captain. A captain goes
    // back just for his own leaving; otherwise he stays and waits alone.
    if (!heroHall().isCaptain() || left.a_playerId == AccountInfo::id)
        return HZCopyCtrl::returnFromRoom();
    leaveCaptainAlone();
}

void onPlayerRemoved(const SCMD4908& removed) {
    // The message may name another player, or come when the room is forgotten already; neither
    // concerns this one.
    if (removed.a_playerId != AccountInfo::id || !heroHall().myRoom)
        return;
    warn(removedText);
    // Done here as well, because `returnFromRoom` stops at once when `isInTwo` is false and would
    // leave the room standing.
    heroHall().forgetRoom();
    HZCopyCtrl::returnFromRoom();
}

void onRoomGone(const SCMD4913& gone) {
    // Concerns a mate whose own room is gone; a captain keeps his. During a fight the room is
    // dropped without a warning.
    if (heroHall().myRoom && heroHall().myRoom->a_roomId == gone.a_roomId && !heroHall().isCaptain()) {
        if (!heroHall().isInFight())
            warn(roomGoneText);
        heroHall().myRoom.reset();
    }
    // Runs for any room that is gone, the player's own or not, so that it can't be joined from the
    // list.
    std::erase_if(heroHall().roomList, [&](const SCMD4910Info& room) { return room.a_roomId == gone.a_roomId; });
    GameDispatcher::sendNotify(YLD_ROOM_LIST_CHANGE);
}

void onPlayerCount(const SCMD4916& change) {
    // A count for a room that isn't listed is dropped; the list makes no entry from it.
    if (SCMD4910Info* listed = roomRules::find(heroHall().roomList, change.a_roomId)) {
        listed->c_mateNum = change.b_roomateNum;
        GameDispatcher::sendNotify(YLD_ROOM_LIST_CHANGE);
    }
}

} // namespace

HZCopyCtrl::HZCopyCtrl()
    : entrance(PopKey::YLD_COPY_ENTRANCE), difficultyPage(PopKey::YLD_COPY),
      enemyPage(PopKey::YLD_COPY_ENEMY, {.life = PageLife::anew}), teamHall(PopKey::YLD_COPY_ENTRANCE_TWO),
      room(PopKey::YLD_COPY_ENEMY_TWO, {.life = PageLife::anew}) {
    GameDispatcher::addNotify(YLD_ZAOHUANG, {this, [this] { invitation->toggle(); }});
    GameDispatcher::addNotify(YLD_EXTRA_PRIZE, {this, [this] { extraPrize->toggle(); }});
    GameDispatcher::addNotify(YLD_TIPS_VIEW, {this, [this] { help->toggle(); }});
    // The hall's data outlives this login, so the room must be forgotten by hand.
    whenLoggedOut({&heroHall(), &YingLingDianMgr::forgetRoom});

    _Socket.addCmdListener(4900, &onSingleRuns);
    _Socket.addCmdListener(4901, {this, [](const SCMD4901& info) {
                                      heroHall().difficulties = info;
                                      GameDispatcher::sendNotify(YLD_TIME_CHANGE);
                                  }});
    _Socket.addCmdListener(4902, {this, &HZCopyCtrl::onNewEnemy});
    _Socket.addCmdListener(4905, &onRoomEnemy);
    _Socket.addCmdListener(4906, &onPlayerLeft);
    _Socket.addCmdListener(4907, {this, &HZCopyCtrl::onMyRoom});
    _Socket.addCmdListener(4908, &onPlayerRemoved);
    _Socket.addCmdListener(4910, {this, &HZCopyCtrl::onRooms});
    _Socket.addCmdListener(4911, &onReady);
    _Socket.addCmdListener(4913, &onRoomGone);
    _Socket.addCmdListener(4915, &onTeamRuns);
    _Socket.addCmdListener(4916, &onPlayerCount);
    _Socket.addCmdListener(4917, {this, [](const SCMD4917& prizes) {
                                      heroHall().teamPrizes = prizes;
                                      GameDispatcher::sendNotify(YLD_TIME_CHANGE);
                                  }});
}

void HZCopyCtrl::setSceneID(int id) {
    sceneId = id;
    MinorController::getInstance().enterPushedScene(id);
}

void HZCopyCtrl::toEnterYingLingCopy(int difficulty) {
    // The type is noted just when the request was accepted; a refused one leaves the earlier type.
    if (MinorController::getInstance().askForFight(4903, CCMD4903{difficulty}))
        heroHall().selectType = heroHall().getMonsterTypeByDifficutType(difficulty);
}

void HZCopyCtrl::toBuildRoom(int difficulty) {
    // Noted before sending, because `onMyRoom` turns down a room that nobody awaits.
    awaitedRoom.ask();
    send(4904, CCMD4904{difficulty});
}

void HZCopyCtrl::toJoin(int roomId) {
    // A room left over from before is dropped, so that its players aren't taken for those of the
    // new one. With `isInTwo` set it stays until the answer replaces it.
    if (!heroHall().isInTwo)
        heroHall().forgetRoom();
    awaitedRoom.ask();
    send(4907, CCMD4907{roomId});
}

void HZCopyCtrl::toQuickJoin() {
    const auto level = [](const SCMD4910Info& listed) { return listed.h_captainLv.value; };
    // Looks through the rooms as last listed, by the captain's level against the player's. Without
    // a match nothing is sent and the player isn't told.
    if (const auto* nearest =
            roomRules::nearestOpen(heroHall().roomList, &SCMD4910Info::c_mateNum, level, AccountInfo::level))
        toJoin(nearest->a_roomId);
}

void HZCopyCtrl::toFight() {
    MinorController& run = MinorController::getInstance();
    // A mate can't start the fight, and neither can a captain while a scene is shown.
    if (!heroHall().isCaptain() || run.isSceneShown())
        return;
    run.setFree(); // his mate waits for this one
    run.askForFight(4912, {}, {4906});
}

void HZCopyCtrl::toExit() {
    // A room asked for earlier may still be on its way. Refused here, it is sent back by
    // `onMyRoom` instead of opening the page again.
    awaitedRoom.refuse();
    heroHall().forgetRoom();
    invitation.close();
    sendAnyway(4906);
}

void HZCopyCtrl::returnFromRoom() {
    // The flag is cleared as it is read, so a second message about the same leaving does nothing.
    // Without this, `turnBack` would run twice and leave one page too many.
    if (!std::exchange(heroHall().isInTwo, false))
        return;
    MainPanelHistory::deleteOpenHistory(PopKey::YLD_COPY_ENEMY_TWO); // there if he has just asked for another page
    // Asked before `forgetRoom`, while the room can still tell who its captain is. His difficulty
    // page goes from the history too, so that turning back doesn't land there.
    if (heroHall().isCaptain())
        MainPanelHistory::deleteOpenHistory(PopKey::YLD_COPY);
    heroHall().forgetRoom();
    MainContent::getInstance().turnBack();
}

void HZCopyCtrl::onMyRoom(const SCMD4907& mine) {
    // The server has already put the player in, so ignoring the room isn't enough: `toExit` tells
    // it that he leaves.
    if (!awaitedRoom.isWanted())
        return toExit();
    heroHall().myRoom = mine;
    // The room is stored by now, so the page finds its players when it opens. A captain isn't sent
    // there from here; he gets the notification alone.
    if (heroHall().playerAt(0) && !heroHall().isCaptain())
        ShowContentEvent::send(ContentType::TYPE_GEM_COPY_ENNEMY_TWO, PopKey::YLD_COPY_ENEMY_TWO);
    GameDispatcher::sendNotify(YLD_PLAYERINFO_CHANGE);
}

void HZCopyCtrl::onNewEnemy(const SCMD4902& refreshed) {
    heroHall().updateEnemy(refreshed);
    // The new enemy is kept in any case. The page is touched just while it is active, and its info
    // is updated before the success is shown.
    if (YingLingDianEnemyView* open = enemyPage.get(); open && open->isActive()) {
        open->updateViewInfo();
        open->refreshSucess();
    }
}

// It is also asked for on each new link, and his mate may have left with the last one.
void HZCopyCtrl::onRooms(const SCMD4910& list) {
    // An answer to the player's own request is the whole list and replaces the old one, so rooms
    // that are gone vanish. A list that comes unasked is merged into what is known.
    if (_Socket.answers(4910))
        heroHall().roomList = list.a_roomList;
    else
        roomRules::merge(heroHall().roomList, list.a_roomList);
    GameDispatcher::sendNotify(YLD_ROOM_LIST_CHANGE);
    // Seat 1 is still filled here, yet the server lists the captain's room with a free seat: the
    // mate has gone unnoticed. The list just received is asked and not the merged one, whose older
    // entries could tell of a seat that has been taken since.
    if (heroHall().isCaptain() && heroHall().playerAt(1) &&
        roomRules::hasFreeSeat(list.a_roomList, heroHall().myRoom->a_roomId, &SCMD4910Info::c_mateNum))
        leaveCaptainAlone();
}
