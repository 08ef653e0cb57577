#include "raids/discovered/BossAttackController.h"

#include "net/CustomSocket.h"
#include "raids/discovered/BossAttackManager.h"

void BossAttackController::sendAwardRequest() {
    _Socket.sendMessage(2205, BossAttackManager::getInstance().bossId);
}
