/*
 * Keeps one number for each name under "dailyCounts" in the session's state; use builds on count
 * and add, so a refused attempt isn't counted.
 */
#include "practice/rules/daily.h"

#include "practice/game/Session.h"

int daily::count(Session& session, std::string_view name) {
    return session.state()["dailyCounts"][name].toInt();
}

void daily::add(Session& session, std::string_view name, int times) {
    const int total = count(session, name) + times;
    session.state().edit("dailyCounts").set(name, total);
}

bool daily::use(Session& session, std::string_view name, int allowance) {
    if (count(session, name) >= allowance)
        return false;
    add(session, name);
    return true;
}
