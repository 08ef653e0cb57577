// Shows the mail's page, and one mail in its window. The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class MailContent;
class MailView;
struct MailTitleInfo;

class MailViewCtrl : public Controller<MailViewCtrl> {
public:
    MailViewCtrl();

    void openMail(const MailTitleInfo& mail);

private:
    PageSlot<MailView> page;
    WindowSlot<MailContent> window;
};
