// The answers that can be lost with the link. The client then sends their requests again right behind the login that
// brings the link back, in their order and before anything new. Nothing else tells them from new ones, and what has
// changed the account must not be done, and paid for, a second time.
#pragma once

#include "engine/base/Handler.h"
#include "practice/game/Request.h"

#include <memory>
#include <vector>

class Session;

class LastAnswers {
public:
    struct Answer {
        Request request;
        std::vector<Bytes> frames{};
        Handler<Session&> onceArrived{};
        bool hasChangedTheAccount = false, hasArrived = false;
    };
    using Shared = std::shared_ptr<Answer>;

    void add(Shared answer);
    void onLogin(bool linkIsBack);
    bool isAnyAwaited() const; // it is on its way, and somebody will be told when it has arrived

    // What to answer once more in place of carrying the request out; null for a new one, and for a mere question.
    Shared takeLost(const Request& request);

private:
    std::vector<Shared> newest, lost;
};
