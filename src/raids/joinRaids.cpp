#include "raids/joinRaids.h"

#include "battle/run/SceneType.h"
#include "battle/run/runResults.h"
#include "login/session/errorReactions.h"
#include "pages/startup/startUpSlots.h"
#include "raids/cave/CaveCtrl.h"
#include "raids/discovered/BossAttackContentCtrl.h"
#include "raids/discovered/BossAttackController.h"
#include "raids/discovered/BossAttackManager.h"
#include "raids/guild/GuildBossController.h"
#include "raids/hunt/MysCtrl.h"
#include "raids/world/AirBossCtrl.h"

void joinRaids() {
    constexpr int huntIsRunning = 5404;
    errorReactions::set(huntIsRunning, {nullptr, [] { MysCtrl::getInstance().openCurrent(); }});

    fillSlot(ControllerSlot::BossAttackContentCtrl, [] { BossAttackContentCtrl::getInstance(); });
    fillSlot(ControllerSlot::AirBossCtrl, [] { AirBossCtrl::getInstance(); });
    fillSlot(ControllerSlot::GuildBossController, [] { GuildBossController::getInstance(); });
    fillSlot(ResetSlot::BossAttackManager, [] { BossAttackManager::getInstance().dispose(); });
    fillSlot(BatchSlot::Cave, [] { CaveCtrl::getInstance().reqCaveInfo(); });
    fillSlot(BatchSlot::TreasureHunt, [] { MysCtrl::getInstance().reqInfo(); });
    fillSlot(BatchSlot::DiscoveredBosses, [] { BossAttackController::getInstance().init(); });
    fillSlot(BatchSlot::GuildBossTime, [] { GuildBossController::getInstance().toGetOrSetIndex(); });
    fillSlot(BatchSlot::GuildBoss, [] { GuildBossController::getInstance().requestBossBlood(); });

    runResults::setRequest(SceneType::BOSS_ATTACK, [] { BossAttackController::getInstance().sendAwardRequest(); });
    runResults::setRequest(SceneType::WORLD_BOSS, [] { AirBossCtrl::getInstance().requestResult(); });
    runResults::setRequest(SceneType::GUILD_BOSS, [] { GuildBossController::getInstance().requestResult(); });
}
