// The requests about the guild boss.
#pragma once

#include "ui/mvc/MGController.h"

class GuildBossController : public Controller<GuildBossController> {
public:
    void toGetBossResult(); // of the attack just played

    int bossId = 0; // as the server last named it
};
