#include "raids/world/AirBossCtrl.h"

#include "net/CustomSocket.h"

void AirBossCtrl::requestAirBossResult() {
    _Socket.sendMessage(2403, bossId);
}
