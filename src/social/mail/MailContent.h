// One mail's text, in a window that can delete it.
#pragma once

#include "social/mail/MailManager.h"
#include "ui/windows/PopWindow.h"

class TextScrollPanel;

class MailContent : public PopWindow {
public:
    void showContent(const MailTitleInfo& shown);

protected:
    void init() override;
    void onInitView() override;
    void fill() override;

private:
    void deleteMail();

    MailTitleInfo mail;
    Ref<TextScrollPanel> body;
    int textSize = 0;
};
