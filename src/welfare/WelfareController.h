// Keeps the activity registry as the server tells it, and announces every change.
// The third start-up batch makes it, before the fourth asks for the list; it lasts for the run.
#pragma once

#include "ui/mvc/MGController.h"

class WelfareController : public Controller<WelfareController> {
public:
    WelfareController();
};
