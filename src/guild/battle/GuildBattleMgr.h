// The guild battle as the server last sent it, and what the player has seen of it. `GuildBattleCtrl` writes it.
#pragma once

#include "guild/battle/GuildBattleInstance.h"
#include "net/records/guildBattle.h"
#include "ui/mvc/MGManager.h"

class GuildBattleMgr : public Model<GuildBattleMgr> {
public:
    static constexpr int FIGHT_ID = 31; // the activity that gives its times

    GuildBattleMgr();

    bool IsFightOPen() const; // from the announcement to the end, so during the preparation too

    // Each sends its notification.
    void setGuildRanking(const SCMD1142& ranking);
    void setPlayerRanking(const SCMD1143& ranking);
    void setLives(const SCMD1144& lives);
    void setParticipants(const SCMD1145& participants);
    void setProgress(const SCMD1146& feed);
    void addProgress(const SCMD1147& outcome);
    void setSceneID(int sceneId);

    void dispose() override; // the standings, without a notification

    int _my_rank = 0, _my_guild_rank = 0, _my_guild_id = 0;
    int _life = 0; // below 0: the player only watches
    int _num = 0;
    std::vector<SCMD1142Info> RankArr;   // the guilds, best first
    std::vector<SCMD1143Info> MyRankArr; // the players
    std::vector<SCMD1147> ProgressArr;   // oldest first

    int SceneID = 0;
    bool _is_in_battle = false; // from the entry of a fight until its result is closed
    bool _hasViewResult = true, _hasViewRule = false;

private:
    void forgetWhatWasSeen();
};
