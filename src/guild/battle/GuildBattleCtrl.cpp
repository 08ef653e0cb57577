/*
 * Connects the guild battle's messages with `GuildBattleMgr`, which stores the replies. The
 * constructor registers every handler, and the requests carry no data: their answers come back
 * later through those handlers under the same numbers. Pushed scenes are sorted by type first, and
 * the end view is held back while a fight is running.
 */
#include "guild/battle/GuildBattleCtrl.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/SceneType.h"
#include "core/display/PopKey.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "guild/battle/GuildBattleEndView.h"
#include "guild/battle/GuildBattleEnterView.h"
#include "guild/battle/GuildBattleInfoView.h"
#include "guild/battle/GuildBattleMgr.h"
#include "login/session/whenLoggedOut.h"
#include "net/CustomSocket.h"
#include "towers/hall/HZCopyCtrl.h"
#include "treasures/cards/FairyChangeView.h"

namespace {

constexpr Millis endViewRetry = 4000;

// A scene without a copy row is logged and dropped. Every type not named here goes to the guild
// battle, so a new kind of scene needs its own case.
void routeScene(const SCMD1148& push) {
    const CopyVo* copy = MSSceneManger::getInstance().getCopyVo(push.a_scene);
    if (!copy)
        return SLOG::WARN("The pushed scene " + std::to_string(push.a_scene) + " has no copy row");
    switch (copy->type) {
    case SceneType::YING_LING_DIAN:
    case SceneType::ROOM_BATTLE:
    case SceneType::TEAM_BATTLE: return HZCopyCtrl::getInstance().setSceneID(copy->id);
    default: return guildBattle().setSceneID(copy->id);
    }
}

} // namespace

GuildBattleCtrl::GuildBattleCtrl()
    : rules(PopKey::UI_GUILD_BATTLE_ENTER), hall(PopKey::UI_GUILD_BATTLE_MAIN), shop(PopKey::UI_GUILD_BATTLE_CHANGE),
      endView() {
    _Socket.addCmdListener(1142, {&guildBattle(), &GuildBattleMgr::setGuildRanking});
    _Socket.addCmdListener(1143, {&guildBattle(), &GuildBattleMgr::setPlayerRanking});
    _Socket.addCmdListener(1144, {&guildBattle(), &GuildBattleMgr::setLives});
    _Socket.addCmdListener(1145, {&guildBattle(), &GuildBattleMgr::setParticipants});
    _Socket.addCmdListener(1146, {&guildBattle(), &GuildBattleMgr::setProgress});
    _Socket.addCmdListener(1147, {&guildBattle(), &GuildBattleMgr::addProgress});
    _Socket.addCmdListener(1148, &routeScene);
    GameDispatcher::addNotify(GuildBattleInstance::SHOW_GUILD_BATTLE_END, {this, &GuildBattleCtrl::toggleEndView});
    GameDispatcher::addNotify(SceneEvent::ENDED_UNSEEN, {this, &GuildBattleCtrl::onEndedUnseen});
    // A retry still waiting at logout would otherwise open the end view after the session is over.
    whenLoggedOut({&endViewWait, &Timer::stop});
}

void GuildBattleCtrl::request_rank() {
    send(1142);
    send(1143);
}

void GuildBattleCtrl::request_info() {
    send(1144);
    send(1145);
    send(1146);
}

// Calls itself again after each wait until the fight is over: asked for at second 0 of a fight
// that ends at second 5, the view appears at about second 8. Stopping the timer first means that a
// second notification replaces the waiting retry; two pending ones would toggle the view open and
// shut again.
void GuildBattleCtrl::toggleEndView() {
    endViewWait.stop();
    if (guildBattle()._is_in_battle())
        endViewWait.start(endViewRetry, {this, &GuildBattleCtrl::toggleEndView});
    else
        endView->toggle();
}

// He leaves a fight by closing its result, and is shown none of one that ends unseen.
void GuildBattleCtrl::onEndedUnseen(Event& event) {
    // The event carries the type of the scene that ended; other scenes must not send the guild
    // battle's leave message.
    if (event.data.toInt() == SceneType::GUILD_BATTLE)
        send_leave_battle();
}

void GuildBattleCtrl::disposeViewResource() {
    rules.dispose();
    hall.dispose();
    shop.dispose();
    endView.dispose();
}
