/*
 * Takes over what the server sends about the guild battle and tells the views. Each setter stores
 * first and notifies afterwards, because the notifications carry nothing and their listeners read
 * the model.
 */
#include "guild/battle/GuildBattleMgr.h"

#include "battle/run/MinorController.h"
#include "battle/run/SceneType.h"
#include "core/notify/GameDispatcher.h"
#include "core/time/TimeMgr.h"
#include "welfare/WelfareManager.h"

using namespace GuildBattleInstance;

bool GuildBattleMgr::IsFightOPen() const {
    // Without the activity there is no battle. The end counts here without the 2 seconds that
    // `clockAt` adds, so the hall's clock still shows fighting for a moment after this turns
    // false.
    const WelfareNoticeVo* battle = WelfareManager::getInstance().getHDByType(FIGHT_ID);
    return battle && battle->endTime > TimeMgr::getInstance().serverTimeSec();
}

bool GuildBattleMgr::_is_in_battle() const {
    return MinorController::getInstance().isInFight(SceneType::GUILD_BATTLE);
}

void GuildBattleMgr::setGuildRanking(const SCMD1142& ranking) {
    _my_guild_rank = ranking.b_my_rank;
    _my_guild_id = ranking.a_my_guild_id.value;
    RankArr = ranking.c_list;
    GameDispatcher::sendNotify(GUILD_BATTLE_RANK_CHANGE);
}

void GuildBattleMgr::setPlayerRanking(const SCMD1143& ranking) {
    _my_rank = ranking.a_my_rank;
    MyRankArr = ranking.b_list;
    GameDispatcher::sendNotify(GUILD_BATTLE_MY_RANK_CHANGE);
}

void GuildBattleMgr::setLives(const SCMD1144& lives) {
    _life = lives.a_times.value;
    GameDispatcher::sendNotify(GUILD_BATTLE_INFO_CHANGE);
}

void GuildBattleMgr::setParticipants(const SCMD1145& participants) {
    _num = participants.a_num.value;
    GameDispatcher::sendNotify(GUILD_BATTLE_INFO_CHANGE);
}

void GuildBattleMgr::setProgress(const SCMD1146& feed) {
    // The feed is turned round to stand oldest first: C, B, A becomes A, B, C. `addProgress` can
    // then append D at the end.
    ProgressArr.assign(feed.a_list.rbegin(), feed.a_list.rend());
    GameDispatcher::sendNotify(GUILD_BATTLE_PROGRESS_CHANGE);
}

void GuildBattleMgr::addProgress(const SCMD1147& outcome) {
    ProgressArr.push_back(outcome);
    GameDispatcher::sendNotify(GUILD_BATTLE_PROGRESS_CHANGE);
}

void GuildBattleMgr::setSceneID(int sceneId) {
    SceneID = sceneId;
    GameDispatcher::sendNotify(GUILD_BATTLE_START);
}
