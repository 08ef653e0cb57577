#include "raids/guild/GuildBossController.h"

#include "net/CustomSocket.h"

void GuildBossController::toGetBossResult() {
    _Socket.sendMessage(1158, bossId);
}
