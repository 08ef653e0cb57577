#include "raids/discovered/BossAttackController.h"

#include "net/CustomSocket.h"
#include "raids/discovered/BossAttackManager.h"

void BossAttackController::sendBossInfoRequest(int bossId) {
    _Socket.sendMessage(2201, bossId);
}

void BossAttackController::sendFightRequest(int bossId) {
    BossAttackManager::getInstance().bossId = bossId;
    _Socket.sendMessage(2204, bossId);
}

void BossAttackController::sendAwardRequest() {
    _Socket.sendMessage(2205, BossAttackManager::getInstance().bossId);
}
