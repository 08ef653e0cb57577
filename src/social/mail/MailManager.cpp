/*
 * Keeps the last page of mail and tells listeners of each change to it with UPDATE_MAILLIST. A
 * mail read here is marked at once, both in its row and in readMeanwhile, which outlasts the rows
 * when a page replaces them.
 */
#include "social/mail/MailManager.h"

#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "pages/MainpageEvent.h"
#include "social/dateText.h"

#include <algorithm>

// The account record and the home page's dot mirror the count.
MailManager::MailManager() {
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, [this] { setUnreadCount({}); }});
}

void MailManager::setPage(const SCMD1400& page) {
    rows.clear();
    // A page may have been put together before the server learned of a reading: if mail 5 comes as
    // unread but is in readMeanwhile, its row is still read.
    for (const SCMD1400Mail& mail : page.c_mails)
        rows.push_back({mail.a_id, mail.c_type.value, mail.d_title, mail.e_content, dateText(mail.g_time, '-'),
                        mail.f_stauts.value == SCMD1400Mail::READ || readMeanwhile.contains(mail.a_id)});
    dispatchEventWith(UPDATE_MAILLIST);
}

void MailManager::remove(const SCMD1402& deleted) {
    // An id that is not on this page erases nothing, yet the listeners are told all the same.
    if (const auto row = std::ranges::find(rows, deleted.a_deleteId, &MailTitleInfo::mailId); row != rows.end())
        rows.erase(row);
    dispatchEventWith(UPDATE_MAILLIST);
}

void MailManager::markRead(int mailId) {
    readMeanwhile.insert(mailId);
    for (MailTitleInfo& row : rows)
        if (row.mailId == mailId)
            row.isRead = true;
    dispatchEventWith(UPDATE_MAILLIST);
}

void MailManager::setUnreadCount(const SCMD1407& count) {
    AccountInfo::unReadMail = count.a_unReadNum.value;
    GameDispatcher::sendNotify(MainpageEvent::MAINPAGE_NEW_TIP_STATUS_CHANGE,
                               IconDot{"mail", AccountInfo::unReadMail > 0});
}
