// Hears every reply of the welfare centre, stores it in the models and has the badges counted again.
// The start-up makes it before the first of their requests; it lasts for the run.
#pragma once

#include "ui/mvc/MGController.h"

class WelfareController : public Controller<WelfareController> {
public:
    WelfareController();

private:
    template <class Record>
    void listen(int cmd, void (*apply)(const Record&));
};
