// The requests about the bosses that players discover in stages.
#pragma once

#include "ui/mvc/MGController.h"

class BossAttackController : public Controller<BossAttackController> {
public:
    void sendBossInfoRequest(int bossId);
    void sendFightRequest(int bossId);
    void sendAwardRequest(); // for the attack just played
};
