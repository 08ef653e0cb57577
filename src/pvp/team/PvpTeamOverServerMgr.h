// The rooms of the team battles between servers and the player's own, as the server last sent them, and the two tables.
// Whatever changes a room announces that before it returns.
#pragma once

#include "core/tables/Table.h"
#include "net/records/teamBattles.h"
#include "pvp/team/teamRows.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class PvpTeamOverServerMgr : public Model<PvpTeamOverServerMgr> {
public:
    static constexpr int captain = 0, teammate = 1; // the seats of a room

    PvpTeamOverServerMgr();

    const std::vector<SCMD5506Info>& currentTeamArr() const { return rooms; }
    std::vector<SCMD5506Info> getTeamListByCaptainName(std::string_view partOfName) const;
    void setCurrentTeamArr(std::vector<SCMD5506Info> all);
    void updatePlayerCount(const SCMD5509& change);
    void updatePowers(const SCMD5515& change);

    const std::optional<SCMD5503>& myTeamInfo() const { return myRoom; }
    const SCMD5503Info* playerAt(int seat) const; // null for an empty seat, and without a room
    bool isCaptain() const;
    bool isHasPartner() const { return playerAt(teammate) != nullptr; }
    int getIntegrationByIndex(int seat) const;
    void setMyTeamInfo(std::optional<SCMD5503> room);
    void updateIntegration(int captainsPoints, int teammatesPoints);

    bool isInFight() const; // until the result is confirmed

    int hasTimes() const { return fightsToday; }
    void setHasTimes(int fights);

    // Null when there is no such row.
    const XunZhangVo* getXunZhangVoByIntegration(int points) const;
    const XunZhangVo* getXunZhangVoById(int tier) const;
    const RandomWordVo* getRandomWord() const;

    ForRole<int> cdTime;     // the end of the ready countdown in server seconds, or 0
    bool isHasReady = false; // the countdown to the next fight ended during a battle

private:
    void setForBoth(int SCMD5503Info::*field, int captains, int teammates);

    ForRole<std::vector<SCMD5506Info>> rooms;
    std::optional<SCMD5503> myRoom;
    ForRole<int> fightsToday;
    Table<std::vector<XunZhangVo>> tiers;
    Table<std::vector<RandomWordVo>> words;
};

inline PvpTeamOverServerMgr& teamBattles() {
    return PvpTeamOverServerMgr::getInstance();
}
