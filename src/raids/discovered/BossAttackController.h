// The link to the server for the bosses that players discover in stages. It enters whichever scene the server names.
#pragma once

#include "net/Asked.h"
#include "ui/mvc/MGController.h"

class BossAttackController : public Controller<BossAttackController> {
public:
    BossAttackController();

    void sendBossInfoRequest(int bossId); // the battle hands the reply to the stage result
    void sendBossStatusRequest();
    void sendBossListRequest();
    void sendFightRequest(int bossId);
    Asked sendAwardRequest(); // for the attack just played

    void sendCdInfoRequest();
    void clearCD(); // asks first; nothing without a cool-down or a price
    void sendClearCDRequest();

private:
    void onEndedUnseen(Event& event);
};
