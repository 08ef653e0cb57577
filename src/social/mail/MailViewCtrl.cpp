/*
 * Opens a mail in its window and reports it as read.
 */
#include "social/mail/MailViewCtrl.h"

#include "core/display/PopKey.h"
#include "social/mail/MailContent.h"
#include "social/mail/MailSocketCtrl.h"
#include "social/mail/MailView.h"

MailViewCtrl::MailViewCtrl() : page(PopKey::MAIL) {
    MailSocketCtrl::getInstance();
}

void MailViewCtrl::openMail(const MailTitleInfo& mail) {
    // The window copies the mail before readMail changes the rows.
    window->showContent(mail);
    MailSocketCtrl::getInstance().readMail(mail.mailId);
}
