// The requests of the hero hall.
#pragma once

#include "core/fields/wireIntegers.h"
#include "net/CustomSocket.h"
#include "ui/mvc/MGController.h"

class HZCopyCtrl : public Controller<HZCopyCtrl> {
public:
    void toJoin(int roomId) { _Socket.sendMessage(4907, Int32(roomId)); }
};
