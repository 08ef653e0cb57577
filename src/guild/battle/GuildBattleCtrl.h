// The requests of the guild battle.
#pragma once

#include "net/CustomSocket.h"
#include "ui/mvc/MGController.h"

class GuildBattleCtrl : public Controller<GuildBattleCtrl> {
public:
    void send_leave_battle() { _Socket.sendMessage(1141); }
};
