#include "guild/joinGuild.h"

#include "guild/GuildController.h"
#include "guild/GuildManager.h"
#include "pages/startup/ReconnectRefresh.h"
#include "pages/startup/startUpSlots.h"

void joinGuild() {
    GuildSource::provide(&GuildManager::getInstance());
    fillSlot(ControllerSlot::GuildContentCtrl, [] { GuildController::getInstance(); });
    fillSlot(ResetSlot::GuildManager, [] { GuildManager::getInstance().dispose(); });
    fillSlot(BatchSlot::Guild, [] { GuildController::getInstance().init(); });
    fillSlot(BatchSlot::GuildBuildNotices, [] { GuildController::getInstance().toGetBuildNotic(); });
    ReconnectRefresh::getInstance().fill(ReconnectRefresh::Guild,
                                         {nullptr, [] { GuildController::getInstance().send1100(); }});
}
