// Heroes lent both ways: a mate answers the player's call, and the player answers a mate's.
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/Dice.h"
#include "practice/rules/guilds.h"
#include "practice/rules/heroes.h"

#include <algorithm>

using namespace guilds;

namespace {

// Lends heroes in both directions, measured in points: each hero adds its cost to a help call in
// the feed until the call has what it wanted. The player's call draws a mate and a hero at once,
// `offer` delivers them after a delay, and the loan counts only when he accepts it. In the other
// direction `lend` adds one of his heroes to a mate's call and pays him in devotion. Both kinds of
// loan are kept in the `Membership` record with the time at which they end.
constexpr Millis offerDelay = 5000;
constexpr int borrowedFor = 10 * worldClock::minute, lentFor = 5 * worldClock::minute;
constexpr int devotionPerCost = 5, accepted = 1, refused = 2;

int costOf(int cfgId) {
    return heroTables::templateOf(cfgId)->cost;
}

// False when that account has no call open. One that has got its points leaves the feed.
bool addToCall(Session& session, int caller, int points) {
    Kept<Feed> feed(session, "guildFeed");
    Line* call = feed.find(caller, SCMD1131::HELP_CALL);
    if (!call)
        return false;
    call->param += points;
    // Sent before the line can be erased, because `call` points into the list.
    session.send(1132, SCMD1132{caller, call->param, call->wanted});
    if (call->param >= call->wanted)
        feed.lines.erase(feed.lines.begin() + (call - feed.lines.data()));
    return true;
}

void offer(Session& session, const cast::Player& mate, const cast::Hero& hero) {
    // Nothing is lent if the call has gone during the delay. Otherwise this one hero fills it, as
    // the call asked for exactly his cost.
    if (!addToCall(session, playerId(session), costOf(hero.cfgId)))
        return;
    Kept<Membership> me(session, "guild");
    const int heroId = mate.id; // far above those of the account's own heroes
    // The ten minutes run from the offer, not from its acceptance.
    me.borrowed.push_back({mate.id, mate.name, worldClock::now() + borrowedFor, {{heroId, hero.cfgId, hero.level}}});
    me.writeNow();
    session.send(1123, SCMD1123{mate.id, mate.name, hero.cfgId, hero.level});
    pushMembership(session);
}

const Rule call(1123, [](Session& session, const Request& request) {
    if (!ownOrRefuse(session))
        return;
    const std::vector<int> others = mates(session);
    if (others.empty())
        return session.refuse("Nobody in your guild could help yet.");
    Kept<Membership> me(session, "guild");
    if (me.callAgainAt > worldClock::now())
        return session.refuse("Your guild needs a rest before your next call.");
    // Set when the call is made, so declining the offer later does not shorten the wait.
    me.callAgainAt = worldClock::now() + borrowedFor;
    me.writeNow();

    Dice dice = Dice::of(session);
    const cast::Player* mate = cast::find(dice.pick(others));
    // Drawn now rather than on delivery, since the posted call has to ask for this hero's cost.
    const cast::Hero hero = dice.pick(mate->team);
    post(session, {playerId(session), SCMD1131::HELP_CALL, request.as<CCMD1123>().a_content, 0, costOf(hero.cfgId)});
    pushMembership(session);
    session.later(offerDelay, {nullptr, [&session, mate, hero] { offer(session, *mate, hero); }});
});

const Rule answerOffer(1164, [](Session& session, const Request& request) {
    const CCMD1164 answer = request.as<CCMD1164>();
    const bool accepts = answer.a_type.value == CCMD1164::ACCEPT;
    Kept<Membership> me(session, "guild");
    const auto loan = std::ranges::find(me.borrowed, answer.b_accountID.value, &SCMD1100BHelpInfo::a_helperId);
    if (loan == me.borrowed.end() || loan->c_time <= worldClock::now())
        return session.refuse("That offer is over.");
    // Declining removes the loan, even one accepted earlier. Accepting marks it, and
    // `std::exchange` gives back the old mark, so a repeated acceptance is not counted twice in
    // `timesHelped`.
    if (!accepts)
        me.borrowed.erase(loan);
    else if (std::exchange(loan->d_mercList.front().d_hasAccept, accepted).value != accepted)
        ++me.timesHelped;
    me.writeNow();
    session.send(1164, SCMD1164{accepts ? accepted : refused});
    pushMembership(session);
});

const Rule lend(1124, [](Session& session, const Request& request) {
    const CCMD1124 wish = request.as<CCMD1124>();
    const cast::Player* caller = cast::find(wish.a_accountId);
    // Only the first hero of the list is lent.
    const auto hero = heroes::find(session, wish.b_mercList.empty() ? 0 : wish.b_mercList.front());
    Kept<Membership> me(session, "guild");
    if (!hero || isLent(session, hero->a_mercId))
        return session.refuse("That hero is not at hand.");
    const int cfgId = hero->b_mercCfgId.value, cost = costOf(cfgId);
    // `addToCall` has to come last: it changes the feed, and the tests before it must have passed
    // by then.
    if (me.id == 0 || !caller || !addToCall(session, caller->id, cost))
        return session.refuse("That call has all the help it needs.");
    me.lent.push_back(
        {caller->id, caller->name, worldClock::now() + lentFor, {{wish.b_mercList.front(), cfgId, hero->c_lv}}});
    // A hero of cost 8 earns 8 * 5 = 40 devotion.
    me.devotion += cost * devotionPerCost;
    ++me.timesHelping;
    me.writeNow();
    pushMembership(session);
    // This help may have closed the last open call of a mate; then another one is posted.
    keepACallOpen(session);
});

} // namespace

// Gives copies of the borrowed heroes that can be used now. Loans that have run out are passed
// over by their time, not removed, and offers not yet accepted do not count.
std::vector<SCMD1100BHelpInfoNode> guilds::helpers(Session& session) {
    const Kept<Membership> me(session, "guild");
    std::vector<SCMD1100BHelpInfoNode> heroes;
    for (const SCMD1100BHelpInfo& loan : me.borrowed)
        for (const SCMD1100BHelpInfoNode& hero : loan.d_mercList)
            if (hero.d_hasAccept.value == accepted && loan.c_time > worldClock::now())
                heroes.push_back(hero);
    return heroes;
}
