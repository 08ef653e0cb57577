/*
 * Limits the daily tries of some stages and sells more of them. The number left is not stored but
 * worked out from a daily counter for each stage, which a run raises and a purchase lowers.
 * Whenever use changes a counter, the whole list goes to the client again. use does not check the
 * limit, so areLeft has to be asked before it.
 */
#include "practice/rules/stageTries.h"

#include "net/records/stages.h"
#include "practice/game/Rule.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/stageTables.h"

namespace {

constexpr int triesADay = 3, triesSold = 3, price = 50;
constexpr int noTriesCode = 2006;

// Bought tries count against the used ones.
std::string counterOf(const CopyVo& copy) {
    return "stage" + std::to_string(copy.id);
}

int left(Session& session, const CopyVo& copy) {
    return triesADay - daily::count(session, counterOf(copy));
}

void tellTries(Session& session) {
    SCMD2013 tries{price, triesSold, triesADay, {}};
    for (const CopyVo& copy : stageTables::copies())
        if (copy.quality == CopyVo::LIMITED)
            tries.d_list.push_back({copy.id, left(session, copy)});
    session.send(2013, tries);
}

const Rule askTries(2013, [](Session& session, const Request&) { tellTries(session); });

const Rule buyTries(2014, [](Session& session, const Request& request) {
    const CopyVo* copy = stageTables::copy(request.as<int>());
    // Another purchase must leave the number within an Int8: up to 124 left may still grow by 3 to
    // 127.
    if (!copy || copy->quality != CopyVo::LIMITED || left(session, *copy) > INT8_MAX - triesSold)
        return session.refuse("That stage needs no more tries.");
    // A negative use adds tries: a counter of 3 falls to 0, and 0 left becomes 3.
    if (purse::pay(session, Currency::diamonds, price))
        stageTries::use(session, *copy, -triesSold);
});

const OnNewDay renew(tellTries);

} // namespace

bool stageTries::areLeft(Session& session, const CopyVo& copy, int times) {
    if (copy.quality != CopyVo::LIMITED || left(session, copy) >= times)
        return true;
    session.refuse(noTriesCode);
    return false;
}

void stageTries::use(Session& session, const CopyVo& copy, int times) {
    if (copy.quality != CopyVo::LIMITED)
        return;
    daily::add(session, counterOf(copy), times);
    tellTries(session);
}
