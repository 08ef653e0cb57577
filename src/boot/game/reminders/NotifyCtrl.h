// Hands the daily reminders to the device when the client goes to the background. One for the run.
// They are never withdrawn one by one: each replaces the earlier one with its id.
#pragma once

#include "engine/loop/Clock.h"
#include "ui/mvc/MGController.h"

#include <map>

class NotifyCtrl : public Controller<NotifyCtrl> {
public:
    void setBackNotify(); // an error of the device ends it at that row

private:
    // A dialog notification cannot be replaced, so each row gets one a day.
    std::map<int, Seconds> lastDialogTimes;
};
