/*
 * Sends the stored question and keeps whether its answer is known. Each `set` notifies, even
 * without a change, and after the flag is stored.
 */
#include "ui/mvc/Told.h"

#include "core/notify/GameDispatcher.h"
#include "net/CustomSocket.h"

ToldState::ToldState(std::string_view notification, int question, Message content)
    : notification(notification), question{question, std::move(content)} {}

void ToldState::ask() const {
    CustomSocket::getInstance().sendMessage(question.cmd, question.value);
}

void ToldState::askAnew() {
    forget();
    ask();
}

void ToldState::set(bool isKnown) {
    isKnown_ = isKnown;
    GameDispatcher::sendNotify(notification);
}
