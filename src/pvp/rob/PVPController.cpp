#include "pvp/rob/PVPController.h"

#include "net/CustomSocket.h"
#include "pvp/rob/PVPManager.h"

void PVPController::send1903() {
    if (const int reportId = PVPManager::getInstance().reportId; reportId != 0)
        _Socket.sendMessage(1903, reportId);
}
