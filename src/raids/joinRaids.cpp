/*
 * Registers the callbacks through which fights and errors reach the raids: a reaction that opens
 * the joined hunt, and the result request for three scene types.
 */
#include "raids/joinRaids.h"

#include "battle/run/SceneType.h"
#include "battle/run/runResults.h"
#include "login/session/errorReactions.h"
#include "raids/discovered/BossAttackController.h"
#include "raids/guild/GuildBossController.h"
#include "raids/hunt/MysCtrl.h"
#include "raids/world/AirBossCtrl.h"

void joinRaids() {
    constexpr int huntIsRunning = 5404;
    errorReactions::set(huntIsRunning, {nullptr, [] { MysCtrl::getInstance().openJoined(); }});

    // The controllers are looked up inside the lambdas, so registering calls for none of them.
    runResults::setRequest(SceneType::BOSS_ATTACK,
                           [] { return BossAttackController::getInstance().sendAwardRequest(); });
    runResults::setRequest(SceneType::WORLD_BOSS, [] { return AirBossCtrl::getInstance().requestResult(); });
    runResults::setRequest(SceneType::GUILD_BOSS, [] { return GuildBossController::getInstance().requestResult(); });
}
