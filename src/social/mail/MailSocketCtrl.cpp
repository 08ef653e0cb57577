/*
 * Sends the mail requests and registers MailManager itself as the listener, so the answers reach
 * the model without passing through here.
 */
#include "social/mail/MailSocketCtrl.h"

#include "net/CustomSocket.h"
#include "social/mail/MailManager.h"

MailSocketCtrl::MailSocketCtrl() {
    MailManager* model = &MailManager::getInstance();
    _Socket.addCmdListener(1400, {model, &MailManager::setPage});
    _Socket.addCmdListener(1402, {model, &MailManager::remove});
    _Socket.addCmdListener(1407, {model, &MailManager::setUnreadCount});
}

void MailSocketCtrl::requestMailist(int type) {
    // Cleared as the request goes out: what is read from now on may be missing from the page that
    // comes.
    MailManager::getInstance().awaitPage();
    send(1400, CCMD1400{.a_type = type});
}

void MailSocketCtrl::readMail(int mailId) {
    send(1401, Int32(mailId));
    MailManager::getInstance().markRead(mailId);
}
