/*
 * Paints a mail's row and passes taps on to the mail controllers. The colours, font, icon and
 * delete button hang on isRead, and showItem sets them for both states, so a cell that showed a
 * read mail carries nothing over to an unread one.
 */
#include "social/mail/MailCell.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "social/mail/MailSocketCtrl.h"
#include "social/mail/MailViewCtrl.h"

namespace {

constexpr int noticeText = 410, reportText = 411, deleteText = 1408;
constexpr std::uint32_t readColor = 0xC0C0C2;

} // namespace

void MailCell::onInitView() {
    setText("_N_btn_delete", LanguageConfig::Get(deleteText));
    bindTouchEvent("letter", {this, [this] { MailViewCtrl::getInstance().openMail(*data()); }});
    bindTouchEvent("_N_btn_delete", {this, [this] { MailSocketCtrl::getInstance().deleteMail(data()->mailId); }});
    ItemCell::onInitView();
}

void MailCell::showItem(const MailTitleInfo& mail) {
    name = "mail" + std::to_string(mail.mailId);
    // Any type other than NOTICE is captioned as a report.
    setText("_N_label_type", LanguageConfig::Get(mail.mailType == MailType::NOTICE ? noticeText : reportText));
    setText("_N_label_title", mail.mailTitle);
    setText("_N_label_time", mail.mailDateStr);
    for (const char* label : {"_N_label_type", "_N_label_time"})
        t(label)->setColor(mail.isRead ? readColor : Color::COLOR_WHITE);
    t("_N_label_title")->setColor(mail.isRead ? Color::COLOR_BLACK : Color::COLOR_WHITE);
    t("_N_label_title")->setFontName(mail.isRead ? deviceFontName : gameFontName); // whose outline would blot black
    setShown("paper", mail.isRead);
    c("_row")->setStyle(mail.isRead ? "Row" : "RowGold");
    setTextureByName("_N_icon_mail", mail.isRead ? "mail_icon_yj02" : "mail_icon_yj01");
    // The button can appear while the page is open: opening the mail calls markRead, which sets
    // isRead and has the page hand its rows to the list again.
    setShown("_N_btn_delete", mail.isRead);
}
