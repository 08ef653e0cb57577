// Sends the GM panel's cheats. One for the run; the server answers none of them.
#pragma once

#include "ui/mvc/MGController.h"

class GmController : public Controller<GmController> {
public:
    void add(int type, int value);
};
