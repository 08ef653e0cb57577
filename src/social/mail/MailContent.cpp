/*
 * Shows one mail in a window and lets the player delete it. showContent stores the mail before it
 * opens the window, and fill writes the stored mail into the labels; body must exist by then,
 * which onInitView sees to.
 */
#include "social/mail/MailContent.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/numbers.h"
#include "social/mail/MailSocketCtrl.h"
#include "social/sharedTexts.h"
#include "ui/scroll/TextScrollPanel.h"

namespace {

constexpr int deleteLetterText = 1409, captionText = 1411;

} // namespace

void MailContent::init() {
    PopWindow::init();
    setUp({.key = PopKey::MAIL_CONTENT,
           .layout = "mail/mailContent.ui",
           .veil = Veil::night,
           .closeButton = "_N_btn_close",
           .closeText = okText});
}

void MailContent::showContent(const MailTitleInfo& shown) {
    // A copy, since the row it came from may be erased or replaced by a new page while the window
    // is open.
    mail = shown;
    open();
}

void MailContent::onInitView() {
    setText("_N_label_t_title", LanguageConfig::Get(captionText));
    bindButton("_N_btn_delete", deleteLetterText, {this, &MailContent::deleteMail});

    const Ref<TextField> label = t("_N_label_content");
    textSize = toInt32(label->fontSize());
    body = make<TextScrollPanel>(toInt32(label->width()), toInt32(label->height()), label);
}

void MailContent::fill() {
    setText("_N_label_time", mail.mailDateStr);
    setText("_N_label_title", mail.mailTitle);
    body->createView(mail.mailContent, textSize);
}

void MailContent::deleteMail() {
    // The window closes without waiting for the server's answer.
    MailSocketCtrl::getInstance().deleteMail(mail.mailId);
    close();
}
