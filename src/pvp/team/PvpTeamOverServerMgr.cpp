/*
 * Holds the listed rooms and the player's own room, and announces each change by a notification
 * that carries no data, so listeners read the new values back from here. Questions about the own
 * room go through playerAt, which gives null both without a room and for an empty seat; the
 * answers built on it then fall back to false or 0. The medal tiers and the small talk come from
 * tables, and lookups return pointers into them.
 */
#include "pvp/team/PvpTeamOverServerMgr.h"

#include "battle/run/MinorController.h"
#include "battle/run/SceneType.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/XMLParser.h"
#include "engine/base/chance.h"
#include "pvp/roomRules.h"
#include "pvp/team/PvpTeamOverServerEvent.h"

using namespace PvpTeamOverServerEvent;

PvpTeamOverServerMgr::PvpTeamOverServerMgr()
    : tiers([] { return XMLParser::parseItemToArray<XunZhangVo>("pvpTeam_XunZhang.xml"); }),
      words([] { return XMLParser::parseItemToArray<RandomWordVo>("pvpTeam_randomWord.xml"); }) {}

std::vector<SCMD5506Info> PvpTeamOverServerMgr::getTeamListByCaptainName(std::string_view partOfName) const {
    return roomRules::withCaptain(rooms, &SCMD5506Info::d_captainName, partOfName);
}

void PvpTeamOverServerMgr::setCurrentTeamArr(std::vector<SCMD5506Info> all) {
    rooms = std::move(all);
    GameDispatcher::sendNotify(PVP_TEAM_LIST_CHANGE);
}

// A room that is not listed is ignored, without a notification.
void PvpTeamOverServerMgr::updatePlayerCount(const SCMD5509& change) {
    if (SCMD5506Info* listed = roomRules::find(rooms, change.a_roomId)) {
        listed->b_teamMateNum = change.b_teammateNum;
        GameDispatcher::sendNotify(PVP_TEAM_LIST_CHANGE);
    }
}

void PvpTeamOverServerMgr::updatePowers(const SCMD5515& change) {
    if (SCMD5506Info* listed = roomRules::find(rooms, change.a_roomId)) {
        listed->f_captainPower = change.b_cpPower;
        GameDispatcher::sendNotify(PVP_TEAM_LIST_CHANGE);
    }
    // The same room can be listed and be the player's own, so both are tried. The list knows the
    // captain's power alone, the own room that of both seats.
    if (myRoom && myRoom->a_roomId == change.a_roomId) {
        setForBoth(&SCMD5503Info::d_playerPower, change.b_cpPower, change.c_tmPower);
        GameDispatcher::sendNotify(PVP_TEAM_POWER_UPDATE);
    }
}

// With one player in the room, seat 0 gives the captain, and seats 1 and -1 give null. The pointer
// leads into the stored room, so it must not be kept across setMyTeamInfo.
const SCMD5503Info* PvpTeamOverServerMgr::playerAt(int seat) const {
    return myRoom && seat >= 0 && seat < std::ssize(myRoom->b_playerList) ? &myRoom->b_playerList[seat] : nullptr;
}

bool PvpTeamOverServerMgr::isInFight() const {
    return Attention::isTaken() && MinorController::getInstance().isInFight(SceneType::TEAM_BATTLE);
}

// False without a room, so a caller who gets true may read myTeamInfo directly.
bool PvpTeamOverServerMgr::isCaptain() const {
    return playerAt(captain) && playerAt(captain)->a_playerId == AccountInfo::id;
}

int PvpTeamOverServerMgr::getIntegrationByIndex(int seat) const {
    return playerAt(seat) ? playerAt(seat)->f_integration : 0;
}

void PvpTeamOverServerMgr::setMyTeamInfo(std::optional<SCMD5503> room) {
    myRoom = std::move(room);
    GameDispatcher::sendNotify(PVP_TEAM_INFO_CHANGE);
}

void PvpTeamOverServerMgr::updateIntegration(int captainsPoints, int teammatesPoints) {
    if (!myRoom)
        return;
    setForBoth(&SCMD5503Info::f_integration, captainsPoints, teammatesPoints);
    GameDispatcher::sendNotify(PVP_TEAM_INTEGRATION_UPDATE);
}

// The pointer to member lets one function write points or powers. Each seat is checked by itself,
// so a lone captain gets his value and the teammate's is dropped.
void PvpTeamOverServerMgr::setForBoth(int SCMD5503Info::*field, int captains, int teammates) {
    if (playerAt(captain))
        myRoom->b_playerList[captain].*field = captains;
    if (playerAt(teammate))
        myRoom->b_playerList[teammate].*field = teammates;
}

void PvpTeamOverServerMgr::setHasTimes(int fights) {
    fightsToday = fights;
    GameDispatcher::sendNotify(PVP_TEAM_UPDATE_HAS_CHANGE_TIME);
}

// The last row that fits wins, so the table must be sorted by rising points. With rows at 0, 100
// and 300, 250 points reach the second; fewer points than the first row asks give null.
const XunZhangVo* PvpTeamOverServerMgr::getXunZhangVoByIntegration(int points) const {
    const XunZhangVo* reached = nullptr;
    for (const XunZhangVo& tier : *tiers)
        if (tier.integration <= points)
            reached = &tier;
    return reached;
}

const XunZhangVo* PvpTeamOverServerMgr::getXunZhangVoById(int tier) const {
    const auto found = std::ranges::find(*tiers, tier, &XunZhangVo::id);
    return found == tiers->end() ? nullptr : &*found;
}

const RandomWordVo* PvpTeamOverServerMgr::getRandomWord() const {
    // An empty table has no index to draw, so it is tested first.
    return words->empty() ? nullptr : &(*words)[chance::below(words->size())];
}
