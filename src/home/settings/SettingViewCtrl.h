// Opens the settings page, the bulletins and the bug report, and carries the rename to the server and back.
// The start-up makes it; it keeps the two pop-ups from their first use on.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class BugReportView;
class EnterNoticePanel;
class SettingMainView;
struct SCMD114;

class SettingViewCtrl : public Controller<SettingViewCtrl> {
public:
    SettingViewCtrl();

    // The server charges the price; the name changes when it answers.
    void ToChangeName(std::string_view nickName, int isNoticeWorld);

    void disposeViewResource() override { page.dispose(); }

private:
    void onRenamed(const SCMD114& reply);

    PageSlot<SettingMainView> page;
    WindowSlot<EnterNoticePanel> bulletins;
    WindowSlot<BugReportView> bugReport;
};
