// What runs once the role is logged in. Making it makes every feature's controller; opening it shows the HUD, which it
// owns, and starts each login's home page and first requests. It lasts for the run.
#pragma once

#include "home/hud/MainViewEventCenter.h"
#include "ui/mvc/MGController.h"

class MainView;

class MainViewCtrl : public Controller<MainViewCtrl> {
public:
    MainViewCtrl();
    static Ref<MainView> view(); // null until the first opening; asking makes no controller

    // The first opening counts as a login, and so does a request with the payload "onLogin".
    void openView(const Event* request) override;
    void disposeViewResource() override;
    void dispose() override;

private:
    void createView();
    void showDefaultContent();

    MainViewEventCenter eventCenter;
    Ref<MainView> mainView;
};
