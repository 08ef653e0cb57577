// The hero hall, whose enemies are dressed after a theme: what the server last sent, the player's choices, and the
// flags that tie it to the battle. Difficulties are 1 to 3.
#pragma once

#include "net/records/heroHall.h"
#include "towers/hall/HallEvent.h"
#include "towers/hall/HallTables.h"
#include "ui/mvc/MGManager.h"
#include "ui/mvc/Told.h"

class YingLingDianMgr : public Model<YingLingDianMgr>, public HallTables {
public:
    static constexpr int SINGLE = 1, TEAM = 2;

    // Of the single runs. Empty, 0 or null for a difficulty that is not listed.
    List<SCMD4901GoodsInfo> getGoodsArrByType(int difficulty) const;
    int getMonsterTypeByDifficutType(int difficulty) const;
    const YLDRandomMonsterVo* getMonsterVoByType(int difficulty) const;
    const MonsterVo* getOneShowMonsterByLevel() const { return getTwoShowMonsterByLevel(zeroLevel); }
    void updateEnemy(const SCMD4902& refreshed);

    // Of the team runs.
    List<SCMD4901GoodsInfo> getTwoGoodsArrByType(int difficulty) const;
    const YLDRandomMonsterVo* getTwoMonsterVo() const;
    int getTwoLeftTime() const;
    std::vector<SCMD4910Info> getRoomListByName(std::string_view partOfName) const;
    const SCMD4907Info* playerAt(std::size_t seat) const; // 0 is the captain's; null for an empty one
    bool isCaptain() const;
    void forgetRoom();

    ForRole<int> selectOneOrTwo{SINGLE};
    ForRole<int> difficuleType;    // as chosen
    ForRole<int> twoDifficultType; // the room's
    ForRole<int> selectType;       // the theme of the fight to come
    bool isInFight() const;        // and before his eyes

    ForRole<int> leftTime, zeroLevel;
    Told<int> cdTime{HallEvent::YLD_TIME_CHANGE, 4900}; // the end of the cool-down, in server seconds
    ForRole<SCMD4901> difficulties;                     // of the single runs, each with its enemy and its prizes

    ForRole<int> twoHasPassTimes, hasBuildTimes; // team runs done and rooms built today
    ForRole<SCMD4917> teamPrizes;
    ForRole<std::vector<SCMD4910Info>> roomList;
    std::optional<SCMD4907> myRoom;
    std::optional<SCMD4905> roomEnemy;
    int twoCdTime = 0;            // the end of the room's ready countdown
    bool isInTwo = false;         // its page is open
    ForRole<bool> isComeFromChat; // it was joined through an invitation

private:
    const YLDRandomMonsterVo* firstOf(int theme, const List<SCMD4901MonsterInfo>& monsters) const;
};

inline YingLingDianMgr& heroHall() {
    return YingLingDianMgr::getInstance();
}
