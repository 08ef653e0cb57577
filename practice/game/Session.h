// One client's link as the rules see it: the state of its account and the ways to reply. The game server owns it
// until the link ends; the state lasts beyond that.
#pragma once

#include "engine/base/Owner.h"
#include "engine/loop/Timer.h"
#include "net/Message.h"
#include "practice/game/LastAnswers.h"
#include "practice/game/Realm.h"
#include "practice/game/Request.h"

#include <any>
#include <list>
#include <optional>

class Outbox;
struct World;

class Session {
public:
    Session(World& world, Outbox& outbox) : world(world), outbox(outbox) {}

    void signIn(std::string name);
    const std::string& accountName() const { return account; }
    Realm realm() const;
    Value& state();
    bool isPlaying() const { return playing; } // the login is over

    // The account's one object of this type, for what outlasts the link but is no plain state: a battle under way.
    template <class T>
    T& inMemory() {
        std::any& held = memory(typeid(T));
        return held.has_value() ? std::any_cast<T&>(held) : held.emplace<T>();
    }

    void send(int cmd, const Message& value = {});
    void sendFields(int cmd, const Value& fields); // in the form of a reply in an answers file
    void answer(std::string_view name);            // a named list of replies; throws when there is none
    void later(Millis delay, Handler<> work);      // unless the link ends first
    void onceRead(Handler<> work);                 // the client has this answer: it asks for more on the same link

    // For a rule. Each leaves out the command's further rules and its answers; a refused command is no success.
    void skipAnswers() { settled = true; }
    void refuse(std::string_view text); // an error that the client shows in these words
    void refuse(int code, std::string_view text = "");
    void refuseWith(std::string_view answerName);

    // Sent again behind a lost link, this request costs nothing, and shall find how things are by then. It has its old
    // answer only if nothing comes of it.
    void allowRepetition(bool isAllowed = true);

    void serve(const Request& request);
    void keepUpWithTheDay(); // begins the account's new day, if one is due and the login is over

    World& world;

private:
    LastAnswers::Answer answerTo(const Request& request);
    void carryOut(const Request& request);
    void write(ByteView frame);
    std::any& memory(const std::type_info& type);
    void sendReplies(const Value& replies);
    Value filledIn(const Value& value);
    Value lookUp(std::string_view path);

    Outbox& outbox;
    std::string account;
    Request lastRequest;
    std::optional<LastAnswers::Answer> answering; // what is written belongs to it
    Handler<> reading;
    std::list<Timer> timers;
    bool playing = false;
    bool settled = false, refused = false;
};
