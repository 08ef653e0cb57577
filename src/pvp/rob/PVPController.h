// The requests of the rob battles.
#pragma once

#include "ui/mvc/MGController.h"

class PVPController : public Controller<PVPController> {
public:
    void send1903(); // asks for the result of the battle just played, if one is pending
};
