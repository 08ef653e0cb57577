// The requests of the mysterious treasure hunt.
#pragma once

#include "core/fields/wireIntegers.h"
#include "net/CustomSocket.h"
#include "ui/mvc/MGController.h"

class MysCtrl : public Controller<MysCtrl> {
public:
    void join(int accountId) { _Socket.sendMessage(5403, Int32(accountId)); } // the hunt that this player has found
    void openCurrent() {}                                                     // the hunt has no page yet
};
