// Every request of the welfare centre; one for the run. It awaits nothing: the answers come to `WelfareController`.
#pragma once

#include "net/Asked.h"
#include "net/ShownFirst.h"
#include "ui/mvc/MGController.h"

class WelfareRequest : public Controller<WelfareRequest> {
public:
    void init() override; // asks for the whole state, after each login and each reconnection

    // Awards and upgrade targets.
    void requestWelfareInfo();
    void requestJLInfo();
    void requestSWInfo();
    void runSW(int id);

    // The activities.
    void requestHDGGInfo();
    void requesetHDValue();

    // The magic circle and the magic crystal.
    void requestZFInfo();
    void runZF(int id);
    Asked runMj();

    // The wishing pool.
    void getQFItems(int type);
    void runNewQF(int type, int times);
    void takeQFAward(int type);
    void runQF(int type);

    // Gift codes and the stamina gift.
    void requestCardInfo();
    void requestCardAward(int type, const std::string& code);
    void requestTiLIInfo();
    void requestTiLiAward();

    // Recharging.
    void reqCZAwardInfo();
    void requesetFirstCharge();
    void getPayCode(int money);

    // The box.
    void getBoxInfo();
    void takeBox(int id); // 0 takes all, and empties the box at once
    bool leavesOutBox() { return boxShownFirst.leavesOut(); }

    Payload goods; // of the last purchase, for the channel's payment when its pay code comes

private:
    ShownFirst boxShownFirst{{this, &WelfareRequest::getBoxInfo}};
};
