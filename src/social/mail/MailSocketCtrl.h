// The mail's link to the server. It lasts for the run.
#pragma once

#include "net/records/mail.h"
#include "ui/mvc/MGController.h"

class MailSocketCtrl : public Controller<MailSocketCtrl> {
public:
    MailSocketCtrl();

    void init() override { send(1407); } // asks for the unread count
    void requestMailist(int type = MailType::ALL);
    void readMail(int mailId);                                 // it counts as read at once
    void deleteMail(int mailId) { send(1402, Int32(mailId)); } // it stays until the server has deleted it
};
