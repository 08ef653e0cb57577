// Three spare elite heroes of four stars for one of five. Offers come from the hero book, its gaps first.
#include "net/records/heroExchange.h"
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/Dice.h"
#include "practice/rules/economy.h"
#include "practice/rules/growth.h"
#include "practice/rules/heroes.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"
#include "summon/codex/codexRows.h"

namespace {

// Keeps one five-star hero on offer and trades it for three heroes that the player can spare. The
// offer stays in the account's state until a refresh replaces it or a trade sets it to 0, and
// `sendOffer` draws a new one whenever it finds 0. Drawing and paying stay apart: a refresh is
// paid first, by a free use or in diamonds, and then draws.
constexpr int done = 1, offeredGrade = 5, givenGrade = 4, refreshPriceValue = 163;
constexpr std::size_t heroesPerTrade = 3;
constexpr Millis timeToAdmire = 3000;
constexpr int freeRefreshes = VIPTypeDefine::VIP_PRIVILEGE_YINGLING_EXHANGE;

struct Exchange {
    int offer = 0; // none after a trade
};
BOOST_DESCRIBE_STRUCT(Exchange, (), (offer))

int drawOffer(Session& session, int previous) {
    const std::set<int> collected = heroes::collected(session);
    std::vector<int> all, missing;
    for (const TujianVo& row : sampleTables::kept<TujianVo>("LoadJIT/tujian_new.xml")) {
        // The previous offer is skipped, so a refresh never shows the same hero again; a previous
        // of 0 skips nothing.
        if (row.cfg == previous || heroTables::templateOf(row.cfg)->star != offeredGrade)
            continue;
        all.push_back(row.cfg);
        if (!collected.contains(row.cfg))
            missing.push_back(row.cfg);
    }
    // Heroes that the player hasn't collected come first. Once none of those is left, any other
    // than the previous one may come.
    return Dice::of(session).pick(missing.empty() ? all : missing);
}

// An offer that stands is sent unchanged, so asking again doesn't get another hero.
void sendOffer(Session& session) {
    Kept<Exchange> exchange(session, "heroExchange");
    if (exchange.offer == 0)
        exchange.offer = drawOffer(session, 0);
    session.send(1549, SCMD1549{done, exchange.offer, vip::usedToday(session, freeRefreshes)});
}

// Free uses go first, and diamonds are taken only when none is left today. On false nothing was
// counted.
bool payForRefresh(Session& session) {
    if (!vip::hasUsesLeft(session, freeRefreshes))
        return purse::pay(session, Currency::diamonds, sampleTables::systemValue(refreshPriceValue));
    vip::countUse(session, freeRefreshes);
    return true;
}

// An id that isn't among the player's heroes leaves `kind` null and counts as not to be given, as
// does a locked hero.
bool mayBeGiven(Session& session, unsigned mercId) {
    const std::optional<SCMD1500Info> hero = heroes::find(session, mercId);
    const MercInitCfgVo* kind = hero ? heroTables::templateOf(hero->b_mercCfgId.value) : nullptr;
    return kind && kind->star == givenGrade && kind->isElite() && hero->h_lock.value == 0 &&
           growth::isSpare(session, *hero);
}

const Rule offer(1549, [](Session& session, const Request& request) {
    if (request.as<CCMD1549>().a_type.value == CCMD1549::REFRESH) {
        if (!payForRefresh(session))
            return;
        // This block ends before `sendOffer`, which opens the same state again and must find the
        // new offer there.
        Kept<Exchange> exchange(session, "heroExchange");
        exchange.offer = drawOffer(session, exchange.offer);
    }
    sendOffer(session);
});

const OnNewDay renewFreeRefreshes(sendOffer);

const Rule trade(1550, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1550>();
    Kept<Exchange> exchange(session, "heroExchange");
    // The test for 0 keeps a request for hero 0 from matching between a trade and the next offer.
    if (exchange.offer == 0 || exchange.offer != wish.a_merCfgId.value)
        return session.refuse("That hero is not on offer.");
    // A set, so the same hero sent three times counts once. Ids that may not be given are passed
    // over, and exactly three must remain.
    std::set<unsigned> given;
    for (const Int32& mercId : wish.b_merIds)
        if (mayBeGiven(session, static_cast<unsigned>(mercId.value)))
            given.insert(static_cast<unsigned>(mercId.value));
    if (given.size() != heroesPerTrade)
        return session.refuse("It takes three spare elite heroes of four stars.");

    heroes::remove(session, {given.begin(), given.end()});
    // `exchange` clears the offer while passing its hero on, so a second request is refused until
    // a new offer has been drawn.
    const unsigned received = heroes::add(session, std::exchange(exchange.offer, 0));
    session.send(1550, SCMD1550{done, static_cast<int>(received)});
    // Draws the next offer, as the trade left 0. If the client has asked in the meantime, this
    // only sends that one again.
    session.later(timeToAdmire, {nullptr, [&session] { sendOffer(session); }});
});

} // namespace
