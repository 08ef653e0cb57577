/*
 * Sells a gift for one of the cast: the receiver is looked up before any diamonds are taken, so an
 * unknown friend costs nothing, and the thanks are mailed once the payment has succeeded.
 */
#include "practice/rules/presents.h"

#include "practice/cast.h"
#include "practice/game/Session.h"
#include "practice/rules/economy.h"
#include "practice/rules/mail.h"

bool presents::buy(Session& session, int friendId, const std::string& name, int price) {
    const cast::Player* receiver = cast::find(friendId);
    if (!receiver) {
        session.refuse("There is no such player.");
        return false;
    }
    if (!purse::pay(session, Currency::diamonds, price))
        return false;
    mail::send(session, receiver->name + " says thank you",
               name + ", for me? You are too kind. I shall not forget it!");
    return true;
}
