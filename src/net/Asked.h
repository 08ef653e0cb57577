// What the server has been asked for. Most callers let go of it. Who waits for the answer keeps it:
//
//     reply = send(1520, hero).otherwise({this, &View::followChanges});
//     ... if (reply.isOpen()) return; // he taps once more
#pragma once

#include "engine/base/Handler.h"

struct Question;

class Asked {
public:
    Asked() = default;
    explicit Asked(Ref<Question> question) : question(std::move(question)) {}

    bool isOpen() const; // its answer may still come

    const Asked& then(const Handler<>& answered) const; // just before the listeners of its own answer

    // There will be none: the server has refused (true), or it is lost. After a lost link, once the session goes on.
    const Asked& otherwise(const Handler<bool>& unanswered) const;

    void end(); // nobody waits any more, but `then` still tells what the answer is about

private:
    Ref<Question> question;
};
