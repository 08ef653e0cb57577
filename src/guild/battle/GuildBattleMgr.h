// The guild battle as the server last sent it, and what the player has seen of it. `GuildBattleCtrl` writes it.
#pragma once

#include "guild/battle/GuildBattleInstance.h"
#include "net/records/guildBattle.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

class GuildBattleMgr : public Model<GuildBattleMgr> {
public:
    static constexpr int FIGHT_ID = 31; // the activity that gives its times

    bool IsFightOPen() const; // from the announcement to the end, so during the preparation too

    // Each sends its notification.
    void setGuildRanking(const SCMD1142& ranking);
    void setPlayerRanking(const SCMD1143& ranking);
    void setLives(const SCMD1144& lives);
    void setParticipants(const SCMD1145& participants);
    void setProgress(const SCMD1146& feed);
    void addProgress(const SCMD1147& outcome);
    void setSceneID(int sceneId);

    ForLogin<int> _my_rank, _my_guild_rank, _my_guild_id;
    ForLogin<int> _life; // below 0: the player only watches
    ForLogin<int> _num;
    ForLogin<std::vector<SCMD1142Info>> RankArr;   // the guilds, best first
    ForLogin<std::vector<SCMD1143Info>> MyRankArr; // the players
    ForLogin<std::vector<SCMD1147>> ProgressArr;   // oldest first

    ForRole<int> SceneID;
    bool _is_in_battle() const; // until the result is closed
    ForRole<bool> _hasViewResult{true}, _hasViewRule;
};

inline GuildBattleMgr& guildBattle() {
    return GuildBattleMgr::getInstance();
}
