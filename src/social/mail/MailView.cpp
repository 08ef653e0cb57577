/*
 * Shows the mails that MailManager holds, taking the whole list over again at each
 * UPDATE_MAILLIST.
 */
#include "social/mail/MailView.h"

#include "net/CommandHandler.h"
#include "social/mail/MailSocketCtrl.h"

namespace {

constexpr QVLayout letterRows{.ItemWidth = 595, .ItemHeight = 116, .PageSize = 4, .RowSpace = 5};

} // namespace

void MailView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The page's own layout is set only after the cells' layout has loaded, so that it is there
    // for the list.
    loadClass(MailCell::LAYOUT, {this, [this] { setUiRPath("mail/mailView.ui"); }});
}

void MailView::onInitView() {
    list = make<QVList<MailTitleInfo, MailCell>>(letterRows);
    list->IsResetScrollPos = false;
    replaceElement(list, q("_N_list_container"));
}

void MailView::listen(Listening& on) {
    on.event(MailManager::getInstance(), MailManager::UPDATE_MAILLIST, {this, &MailView::updateTitleView});
    on.command(1402, {this, &MailView::onLetterDeleted});
}

void MailView::askServer() {
    // Hidden until the list is next updated, so that the page does not claim to be empty while the
    // answer is on its way.
    hide("nothing");
    MailSocketCtrl::getInstance().requestMailist();
}

// The server tells of one page of letters at a time.
void MailView::onLetterDeleted() {
    // Deleting the last row of a page fetches the next one. The model must have taken the row out
    // before this runs.
    if (MailManager::getInstance().mailList().empty())
        askServer();
}

void MailView::updateTitleView() {
    const std::vector<MailTitleInfo>& mails = MailManager::getInstance().mailList();
    list->setItems(mails, &MailTitleInfo::mailId);
    setShown("nothing", mails.empty());
}
