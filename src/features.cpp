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

namespace {

void startFeatures() {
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
