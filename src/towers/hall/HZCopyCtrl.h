// The requests of the hero hall.
#pragma once

#include "battle/run/MinorController.h"
#include "core/fields/wireIntegers.h"
#include "net/CustomSocket.h"
#include "ui/mvc/MGController.h"

class HZCopyCtrl : public Controller<HZCopyCtrl> {
public:
    void toJoin(int roomId) { _Socket.sendMessage(4907, Int32(roomId)); }

    // A scene that the server has pushed is entered at once.
    void setSceneID(int sceneId) {
        SceneID = sceneId;
        MinorController::getInstance().switchScene(sceneId);
    }

    int SceneID = 0;
};
