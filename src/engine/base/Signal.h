// An ordered list of handlers, owned by whoever announces something. Sending allocates nothing and runs over the list
// as it stood: a handler added meanwhile waits for the next time, a removed one is still called.
#pragma once

#include "engine/base/Handler.h"

#include <vector>

class SignalBase {
public:
    void clear() { entries.reset(); }
    bool empty() const; // true when no handler with a living owner is left

protected:
    struct Entry {
        HandlerBase handler;
        int priority;
    };

    void add(const HandlerBase& handler, int priority);
    void remove(const HandlerBase& handler);
    bool contains(const HandlerBase& handler) const;

    std::shared_ptr<const std::vector<Entry>> entries;

private:
    std::vector<Entry> livingEntries() const;
};

template <class... Args>
class Signal : public SignalBase {
public:
    // Higher priorities run first, equal ones in the order added. The same handler twice is one registration.
    void add(const Handler<Args...>& handler, int priority = 0) { SignalBase::add(handler, priority); }
    void remove(const Handler<Args...>& handler) { SignalBase::remove(handler); }
    bool contains(const Handler<Args...>& handler) const { return SignalBase::contains(handler); }

    // A handler may destroy the signal.
    void send(Args... args) const {
        static constexpr bool never = false;
        sendUntil(never, args...);
    }

    // Ends early once a handler has set `stopped`.
    void sendUntil(const bool& stopped, Args... args) const {
        const auto snapshot = entries;
        if (!snapshot)
            return;
        for (const Entry& entry : *snapshot) {
            if (stopped)
                return;
            Handler<Args...>::call(entry.handler, args...);
        }
    }
};
