// Hears the content notification of every type in the tab table and passes it to the `ContentHost`.
// The start-up makes it first; it lasts for the run.
#pragma once

#include "ui/mvc/MGController.h"

class MainContentCtrl : public Controller<MainContentCtrl> {
public:
    MainContentCtrl();

private:
    void onShowContent(const Event& event);
};
