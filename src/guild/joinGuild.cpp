#include "guild/joinGuild.h"

#include "guild/GuildContentCtrl.h"
#include "guild/GuildController.h"
#include "guild/GuildManager.h"
#include "guild/battle/GuildBattleCtrl.h"
#include "guild/battle/GuildBattleMgr.h"
#include "login/session/errorReactions.h"
#include "pages/startup/ReconnectRefresh.h"
#include "pages/startup/startUpSlots.h"

void joinGuild() {
    constexpr int isNoMember = 612;
    errorReactions::set(isNoMember, {nullptr, [] { GuildController::getInstance().exitGuild(); }});

    GuildSource::provide(&GuildManager::getInstance());
    fillSlot(ControllerSlot::GuildContentCtrl, [] { GuildContentCtrl::getInstance(); });
    fillSlot(ControllerSlot::GuildBattleCtrl, [] { GuildBattleCtrl::getInstance(); });
    fillSlot(ResetSlot::GuildManager, [] {
        GuildManager::getInstance().dispose();
        GuildContentCtrl::getInstance().dispose();
    });
    fillSlot(ResetSlot::GuildBattleMgr, [] { GuildBattleMgr::getInstance().dispose(); });
    fillSlot(BatchSlot::Guild, [] { GuildController::getInstance().init(); });
    fillSlot(BatchSlot::GuildBuildNotices, [] { GuildController::getInstance().toGetBuildNotic(); });
    ReconnectRefresh::getInstance().fill(ReconnectRefresh::Guild,
                                         {nullptr, [] { GuildController::getInstance().send1100(); }});
}
