// What a feature hears of, whichever rule has caused it. A hook stands at file scope, as a `Rule` does:
// `const OnDiamondsPaid count([](Session& session, int diamonds) { ... });`. A feature may declare kinds of its own.
#pragma once

#include "engine/base/singleton.h"

#include <vector>

class Session;
struct Request;

template <class Kind, class... Details>
class Hook {
public:
    using Function = void (*)(Session&, Details...);

    explicit Hook(Function function) { functions().push_back(function); }

    static void run(Session& session, Details... details) {
        for (const Function function : functions())
            function(session, details...);
    }

private:
    static std::vector<Function>& functions() {
        static auto& all = forever(new std::vector<Function>);
        return all;
    }
};

// Once for an account, however many days it was away: at midnight while it plays, else before its first command after
// the login. What is daily has been renewed by then. An account's first day is no new day.
using OnNewDay = Hook<struct NewDay>;

// After a login, when the client has heard how the account stands. A link that comes back later is no login.
using OnLoggedIn = Hook<struct LoggedIn>;

// While an account plays, whenever the clock shows another minute.
using OnNewMinute = Hook<struct NewMinute>;

// In every turn of the event loop, for each link. It must not allocate while it has nothing to do.
using OnTurn = Hook<struct Turn>;

using OnSuccess = Hook<struct Success, const Request&>; // after the answers to any command that was not refused
using OnDiamondsPaid = Hook<struct DiamondsPaid, int>;
