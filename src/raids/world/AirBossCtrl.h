// The requests about the world boss.
#pragma once

#include "ui/mvc/MGController.h"

class AirBossCtrl : public Controller<AirBossCtrl> {
public:
    void requestAirBossResult(); // of the attack just played

    int bossId = 0; // as the server last named it
};
