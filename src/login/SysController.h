// The hub of the server's system messages: errors, notices, bulletins and the values that it keeps for the client.
// It listens for the whole run and before every feature, so a feature's own tip for an error replaces the hub's.
#pragma once

#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGController.h"

#include <map>

struct SCMD9005;

class SysController : public Controller<SysController> {
public:
    // Types of server-kept values. Each counts while it is above 0.
    static constexpr int summonOffer = 1, marketNews = 2;

    SysController();

    void reqTypeValue(int type);
    void setTypeValue(int type, int value = 0);
    int getTypeValue(int type) const; // as last received, else 0

    void requestNotice() { send(9011); } // asks for the enter-game bulletins
    void showBuy();                      // the prompt for too few diamonds

private:
    void onTypeValue(const SCMD9005& kept);

    ForRole<std::map<int, int>> typeValues;
};
