// Every request of the welfare centre; one for the run. It awaits nothing: the answers come to `WelfareController`.
#pragma once

#include "net/Asked.h"
#include "net/ShownFirst.h"
#include "ui/mvc/MGController.h"

class WelfareRequest : public Controller<WelfareRequest> {
public:
    void init() override; // asks for the whole state, after each login and each reconnection

    // Awards and upgrade targets.
    void requestWelfareInfo() { send(4000, Int8(0)); }
    void requestJLInfo() { send(4000); }
    void requestSWInfo() { send(4004, Int8(0)); }
    void runSW(int id) { send(4005, Int16(id)); }

    // The activities.
    void requestHDGGInfo() { send(4200); }
    void requesetHDValue() { send(4210); }

    // The magic circle and the magic crystal.
    void requestZFInfo() { send(4002, Int8(0)); }
    void runZF(int id) { send(4003, Int8(id)); }
    Asked runMj() { return send(4007, Int8(0)); }

    // The wishing pool.
    void getQFItems(int type) { send(4014, Int8(type)); }
    void runNewQF(int type, int times);
    void takeQFAward(int type) { send(4017, Int8(type)); }
    void runQF(int type) { send(4009, Int8(type)); }

    // Gift codes and the stamina gift.
    void requestCardInfo() { send(4010); }
    void requestCardAward(int type, const std::string& code);
    void requestTiLIInfo() { send(4012); }
    void requestTiLiAward() { send(4013); }

    // Recharging.
    void reqCZAwardInfo() { send(4105); }
    void requesetFirstCharge() { send(4203); }
    void getPayCode(int money);

    // The box.
    void getBoxInfo() { send(4100, Int8(0)); }
    void takeBox(int id); // 0 takes all, and empties the box at once
    bool leavesOutBox() { return boxShownFirst.leavesOut(); }

    Payload goods; // of the last purchase, for the channel's payment when its pay code comes

private:
    ShownFirst boxShownFirst{{this, &WelfareRequest::getBoxInfo}};
};
