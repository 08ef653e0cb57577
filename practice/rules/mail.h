// An account's letterbox, for every rule that has something to tell the player later.
// It stands in the account's state; the unread count is pushed to the client.
#pragma once

#include "net/records/mail.h"

class Session;

namespace mail {

void send(Session& session, std::string title, std::string text, int type = MailType::NOTICE);

} // namespace mail
