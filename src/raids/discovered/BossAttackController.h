// The link to the server for the bosses that players discover in stages. It enters whichever scene the server names.
#pragma once

#include "net/Asked.h"
#include "ui/mvc/MGController.h"

class BossAttackController : public Controller<BossAttackController> {
public:
    BossAttackController();

    void sendBossInfoRequest(int bossId) { send(2201, bossId); } // the battle hands the reply to the stage result
    void sendBossStatusRequest() { send(2206, Int8(0)); }
    void sendBossListRequest() { send(2207, Int8(0)); }
    void sendFightRequest(int bossId);
    Asked sendAwardRequest(); // for the attack just played

    void sendCdInfoRequest() { send(2202, Int8(0)); }
    void clearCD(); // asks first; nothing without a cool-down or a price
    void sendClearCDRequest();

private:
    void onEndedUnseen(Event& event);
};
