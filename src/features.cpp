#include "allFeatures.h"

#include "battle/joinBattle.h"
#include "boot/game/GameShell.h"
#include "emblems/joinEmblems.h"
#include "engine/modules/Modules.h"
#include "growth/joinGrowth.h"
#include "guide/joinGuide.h"
#include "guild/joinGuild.h"
#include "heroes/joinHeroes.h"
#include "home/joinHome.h"
#include "items/joinItems.h"
#include "login/LoginController.h"
#include "login/joinLogin.h"
#include "net/CommandMap.h"
#include "net/records/achievements.h"
#include "net/records/advance.h"
#include "net/records/alchemy.h"
#include "net/records/arena.h"
#include "net/records/awakening.h"
#include "net/records/battle.h"
#include "net/records/bossRaids.h"
#include "net/records/bossTower.h"
#include "net/records/bossTrial.h"
#include "net/records/cave.h"
#include "net/records/cheats.h"
#include "net/records/codex.h"
#include "net/records/dailyRewards.h"
#include "net/records/economy.h"
#include "net/records/emblems.h"
#include "net/records/fairies.h"
#include "net/records/friends.h"
#include "net/records/guild.h"
#include "net/records/guildBattle.h"
#include "net/records/heroExchange.h"
#include "net/records/heroHall.h"
#include "net/records/heroes.h"
#include "net/records/invites.h"
#include "net/records/items.h"
#include "net/records/login.h"
#include "net/records/mail.h"
#include "net/records/mainpage.h"
#include "net/records/market.h"
#include "net/records/mysteryShop.h"
#include "net/records/notices.h"
#include "net/records/oldCopies.h"
#include "net/records/oldFight.h"
#include "net/records/rankingRaces.h"
#include "net/records/ranks.h"
#include "net/records/rating.h"
#include "net/records/recharge.h"
#include "net/records/rob.h"
#include "net/records/run.h"
#include "net/records/settings.h"
#include "net/records/skills.h"
#include "net/records/stages.h"
#include "net/records/story.h"
#include "net/records/summon.h"
#include "net/records/tasks.h"
#include "net/records/teamBattles.h"
#include "net/records/titles.h"
#include "net/records/towers.h"
#include "net/records/trade.h"
#include "net/records/training.h"
#include "net/records/treasureHunt.h"
#include "net/records/treasures.h"
#include "net/records/village.h"
#include "net/records/vip.h"
#include "net/records/welfare.h"
#include "net/records/worldChat.h"
#include "pvp/joinPvp.h"
#include "pvp/team/joinTeamBattles.h"
#include "races/joinRaces.h"
#include "raids/joinRaids.h"
#include "recharge/joinRecharge.h"
#include "skills/joinSkills.h"
#include "social/joinSocial.h"
#include "stages/joinStages.h"
#include "summon/joinSummon.h"
#include "towers/hall/joinHeroHall.h"
#include "towers/joinTowers.h"
#include "treasures/joinTreasures.h"
#include "village/joinVillage.h"
#include "welfare/joinDailyRewards.h"
#include "welfare/joinWelfare.h"

void addFeatureRecords() {
    CommandMap& map = CommandMap::getInstance();
    addLoginRecords(map);
    addNoticeRecords(map);
    addMainpageRecords(map);
    addTaskRecords(map);
    addRatingRecords(map);
    addCheatRecords(map);
    addItemRecords(map);
    addEconomyRecords(map);
    addAlchemyRecords(map);
    addVillageRecords(map);
    addHeroRecords(map);
    addAdvanceRecords(map);
    addTrainingRecords(map);
    addTreasureRecords(map);
    addEmblemRecords(map);
    addSkillRecords(map);
    addFairyRecords(map);
    addAwakeningRecords(map);
    addTowerRecords(map);
    addBattleRecords(map);
    addRunRecords(map);
    addStageRecords(map);
    addBossTrialRecords(map);
    addArenaRecords(map);
    addRobRecords(map);
    addBossRaidRecords(map);
    addCaveRecords(map);
    addTreasureHuntRecords(map);
    addMysteryShopRecords(map);
    addMarketRecords(map);
    addInviteRecords(map);
    addBossTowerRecords(map);
    addGuildRecords(map);
    addGuildBattleRecords(map);
    addTeamBattleRecords(map);
    addHeroHallRecords(map);
    addStoryRecords(map);
    addOldCopyRecords(map);
    addOldFightRecords(map);
    addSettingRecords(map);
    addVipRecords(map);
    addRechargeRecords(map);
    addWelfareRecords(map);
    addDailyRewardRecords(map);
    addSummonRecords(map);
    addHeroExchangeRecords(map);
    addFriendRecords(map);
    addMailRecords(map);
    addWorldChatRecords(map);
    addTitleRecords(map);
    addAchievementRecords(map);
    addTradeRecords(map);
    addRankingRaceRecords(map);
    addCodexRecords(map);
    addRankRecords(map);
}

namespace {

void startFeatures() {
    addFeatureRecords();
    joinGuide();
    joinLogin();
    joinHome();
    joinItems();
    joinHeroes();
    joinSkills();
    joinGrowth();
    joinVillage();
    joinEmblems();
    joinTowers();
    joinTreasures();
    joinBattle();
    joinStages();
    joinPvp();
    joinTeamBattles();
    joinHeroHall();
    joinRaids();
    joinGuild();
    joinRaces();
    joinRecharge();
    joinSocial();
    joinWelfare();
    joinDailyRewards();
    joinSummon();
    LoginController::getInstance().go();
}

} // namespace

extern "C" void enterGameShell(ModuleRoot& root) {
    provideSettings();
    root = make<GameShell>(&startFeatures);
}
