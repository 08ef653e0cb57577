// Shows the home page and the line-up chooser; asks for and chooses presets. The start-up makes it.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class MainpageView;
class ZhengRongSelectView;
struct SCMD1562;

class MainpageCtrl : public Controller<MainpageCtrl> {
public:
    MainpageCtrl();

    void toGetZhengRong();
    void toSelectZhengRong(int zhengrongId); // nothing changes until the server says so

    void disposeViewResource() override;

private:
    void showPage();
    void onIconDot(Event& event);
    void onNewTitle();
    void onPreset(const SCMD1562& record);

    PageSlot<MainpageView> page;
    WindowSlot<ZhengRongSelectView> chooser;
};
