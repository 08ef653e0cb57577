// Paid and free summons. Prices and intervals are the client's table; what each kind brings stands in summons.json.
#include "practice/rules/summons.h"

#include "login/SysController.h"
#include "net/records/notices.h"
#include "net/records/summon.h"
#include "practice/dataFiles.h"
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/Dice.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/fragments.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/rules/rewards.h"
#include "practice/sampleTables.h"

#include <cstdio>

namespace {

// A paid summon of ten heroes brings 100 points and, at 10 luck each, fills the luck from nothing.
constexpr int pointsPerHero = 10, luckPerHero = 10, fullLuck = 100, luckyStar = 5;
constexpr int firstTimeKind = 2, firstTimeStar = 4;
constexpr int newcomersKind = 7;
constexpr int lastFreeRewardValue = 192;
constexpr int heroEntry = 1, itemEntry = 2;

// One possible number of stars, with its weight against the others in the same list.
struct Odds {
    int star = 0, weight = 0;
};
BOOST_DESCRIBE_STRUCT(Odds, (), (star, weight))

struct Yield {
    int type = 0, heroes = 0, gold = 0, fragments = 0;
    int sureStar = 0; // one hero has at least so many
    std::vector<Odds> odds;
};
BOOST_DESCRIBE_STRUCT(Yield, (), (type, heroes, gold, fragments, sureStar, odds))

struct Pool {
    std::vector<Yield> kinds;
    int firstHero = 0, lastHero = 0; // identities; their grown forms are drawn too
    int lastForm = 0;
};
BOOST_DESCRIBE_STRUCT(Pool, (), (kinds, firstHero, lastHero, lastForm))

struct Summoner {
    int luck = 0;
    List<int> met; // identities: nobody comes again before all others of the same stars
};
BOOST_DESCRIBE_STRUCT(Summoner, (), (luck, met))

const Pool& pool() {
    static const auto& read = forever(new Pool(fromValue<Pool>(dataFiles::read("summons.json"))));
    return read;
}

// Reads the client's table on first use and keeps it by type. If that gives no rows, the next call
// tries again.
const std::map<int, MercZhaoHuanCfgVo>& kinds() {
    static auto& rows = forever(new std::map<int, MercZhaoHuanCfgVo>);
    if (rows.empty())
        sampleTables::withRoot("LoadJIT/yl_zh.xml",
                               {nullptr, [](const pugi::xml_node& root) { rows = heroRows::readSummons(root); }});
    return rows;
}

int dueTime(Session& session, const MercZhaoHuanCfgVo& kind) {
    return session.state()["freeSummonsDue"][std::to_string(kind.type)].toInt();
}

std::string counterOf(const MercZhaoHuanCfgVo& kind) {
    return "freeSummon" + std::to_string(kind.type);
}

// A kind without a count always has one left, or the client's badge would pass it over.
int freeLeft(Session& session, const MercZhaoHuanCfgVo& kind) {
    return kind.times > 0 ? kind.times - daily::count(session, counterOf(kind)) : 1;
}

// A kind counts as free when it has a waiting time, so only those are listed.
void sendFreeLeft(Session& session) {
    SCMD1528 record;
    for (const auto& [type, kind] : kinds())
        if (kind.freeStartTime > 0)
            record.a_arr.push_back({type, freeLeft(session, kind)});
    session.send(1528, record);
}

void sendLuck(Session& session, const Summoner& summoner) {
    session.send(1527, SCMD1527{summoner.luck, fullLuck});
}

bool takeFree(Session& session, const MercZhaoHuanCfgVo& kind) {
    // The waiting time must be over and a use must be left today. Either one alone is not enough.
    if (dueTime(session, kind) > worldClock::now() || freeLeft(session, kind) <= 0) {
        session.refuse("This free summon is not ready yet.");
        return false;
    }
    // The wait starts anew from now, not from when the summon fell due, so waiting longer does not
    // save up further free ones.
    session.state().edit("freeSummonsDue").set(std::to_string(kind.type), worldClock::now() + kind.freeStartTime);
    daily::add(session, counterOf(kind));
    return true;
}

// The first price above 0 decides the currency, gold before diamonds. Crystals are what remains
// when neither is set.
bool pay(Session& session, const MercZhaoHuanCfgVo& kind) {
    if (kind.gold > 0)
        return purse::pay(session, Currency::gold, kind.gold);
    if (kind.zuanshi > 0)
        return purse::pay(session, Currency::diamonds, kind.zuanshi);
    return purse::pay(session, Currency::crystals, kind.shuijing);
}

// These two give the stars that they promise, or 0.
int useFirstTimeOffer(Session& session, int type) {
    const std::string offer = std::to_string(SysController::summonOffer);
    if (type != firstTimeKind || session.state()["typeValues"][offer].toInt() <= 0)
        return 0;
    // The offer is cleared as it is used, and the client is told, so the promise of four stars
    // holds for one summon only.
    session.state().edit("typeValues").set(offer, 0);
    session.send(9005, SCMD9005{SysController::summonOffer, 0});
    return firstTimeStar;
}

// Whether luck is full is decided before this summon adds to it. From 90, one hero brings it to
// 100 and promises nothing yet; the next paid summon gets the five stars and sets luck back to 0.
// Anything above 100 is lost: 30 and ten heroes also give 100.
int useOrGainLuck(Session& session, int heroCount) {
    Kept<Summoner> summoner(session, "summons");
    const bool isFull = summoner.luck >= fullLuck;
    summoner.luck = isFull ? 0 : std::min(summoner.luck + luckPerHero * heroCount, fullLuck);
    sendLuck(session, summoner);
    return isFull ? luckyStar : 0;
}

bool isInPool(int identity) {
    return pool().firstHero <= identity && identity <= pool().lastHero;
}

// Grown forms share the identity of their first form. The hero must be in the tables, as the
// template is used unchecked.
int identityOf(int hero) {
    return heroTables::templateOf(hero)->mainId;
}

// Picks a hero of exactly this many stars whom the account has not met since the last round. met
// is changed in place, so what is forgotten here is forgotten in the account's state.
int heroWith(int star, List<int>& met, Dice& dice) {
    std::vector<int> fitting;
    // Runs on to lastForm because grown forms have ids past lastHero. isInPool then checks the
    // identity, which drops forms of heroes from outside the pool.
    for (int id = pool().firstHero; id <= pool().lastForm; ++id)
        if (const MercInitCfgVo* hero = heroTables::templateOf(id);
            hero && hero->star == star && isInPool(hero->mainId))
            fitting.push_back(id);
    const auto isMet = [&](int hero) { return std::ranges::count(met, identityOf(hero)) > 0; };
    // When all fitting heroes have been met, only their identities are forgotten. The rounds of
    // other star numbers go on undisturbed.
    if (std::ranges::all_of(fitting, isMet))
        std::erase_if(met, [&](int identity) { return std::ranges::count(fitting, identity, &identityOf) > 0; });
    // Tests against met as it now stands: after a reset all fitting heroes remain, otherwise just
    // those not yet met.
    std::erase_if(fitting, isMet);
    return dice.pick(fitting);
}

// Only fragments of heroes within the pool can come, each row with the same standing in the list.
int anyFragment(Dice& dice) {
    std::vector<int> fitting;
    for (const FragmentRow& row : sampleTables::kept<FragmentRow>(FragmentRow::table))
        if (isInPool(row.merc_id))
            fitting.push_back(row.id);
    return dice.pick(fitting);
}

// The hero whom the tutorial counts on, once; else 0.
int takeNewcomer(Session& session, int type) {
    // The newcomer is asked for only with kind 7, so other summons leave the tutorial's hero
    // waiting.
    const int newcomer = type == newcomersKind ? session.state()["newcomer"].toInt() : 0;
    if (newcomer != 0)
        session.state().set("newcomer", 0);
    return newcomer;
}

// Draws the heroes and fragments, adds the gold and sends all results in one record. Payment and
// timers must be settled before, as nothing is checked here.
void draw(Session& session, const Yield& yield, int sureStar) {
    Dice dice = Dice::of(session);
    Kept<Summoner> summoner(session, "summons");
    SCMD1514 result;
    std::vector<int> drawn;
    for (int count = 0; count < yield.heroes; ++count) {
        // The promise raises only the first hero: with a sure 4, a drawn 3 becomes 4 and a drawn 5
        // stays 5. The other heroes keep what the odds gave them.
        const int star = std::max(dice.pick(yield.odds, &Odds::weight).star, count == 0 ? sureStar : 0);
        const int newcomer = takeNewcomer(session, yield.type);
        drawn.push_back(newcomer != 0 ? newcomer : heroWith(star, summoner.met, dice));
        // Noted within the loop, so that later heroes of the same summon avoid this one as well.
        summoner.met.push_back(identityOf(drawn.back()));
        result.a_mercList.push_back({heroEntry, drawn.back(), 1, 0});
        // Tells the hero's own stars from the table, as a newcomer need not have the number that
        // was drawn.
        OnHeroSummoned::run(session, heroTables::templateOf(drawn.back())->star);
    }
    for (int count = 0; count < yield.fragments; ++count) {
        const int fragment = anyFragment(dice);
        bag::give(session, fragment);
        result.a_mercList.push_back({itemEntry, fragment, 1, 1});
    }
    if (yield.gold > 0)
        purse::add(session, Currency::gold, yield.gold);
    heroes::addAll(session, drawn);
    session.send(1514, result);
}

void giveLastFreeReward(Session& session) {
    int item = 0, count = 0;
    // Reads the first pair of the text alone: one that begins with [{12,3} gives three of item 12.
    // If two numbers cannot be read, there is no reward.
    if (std::sscanf(sampleTables::systemText(lastFreeRewardValue).c_str(), "[{%d,%d}", &item, &count) == 2)
        rewards::giveAndShow(session, {{AwardType::item, item, count}});
}

void summonForFree(Session& session, const MercZhaoHuanCfgVo& kind, const Yield& yield) {
    if (!takeFree(session, kind))
        return;
    draw(session, yield, yield.sureStar);
    // takeFree has already counted this summon, so 0 means that it was the last of the day. A kind
    // without a count never gets here with 0 and brings no such reward.
    if (freeLeft(session, kind) == 0)
        giveLastFreeReward(session);
}

void summonForPrice(Session& session, const MercZhaoHuanCfgVo& kind, const Yield& yield) {
    // Paid first, so that a refused payment uses up neither the offer nor the luck.
    if (!pay(session, kind))
        return;
    purse::add(session, Currency::summonPoints, pointsPerHero * yield.heroes);
    // All three promises are worked out and the highest holds. Luck is gained or spent even when
    // the offer promises stars too. Both are settled before draw starts, which matters because
    // draw and useOrGainLuck edit the same stored Summoner.
    draw(session, yield,
         std::max({yield.sureStar, useFirstTimeOffer(session, kind.type), useOrGainLuck(session, yield.heroes)}));
}

const Rule summon(1514, [](Session& session, const Request& request) {
    const int type = request.as<CCMD1514>().a_type.value;
    const auto yield = std::ranges::find(pool().kinds, type, &Yield::type);
    if (yield == pool().kinds.end())
        return session.refuse("There is no such summon.");
    // Throws if summons.json has a kind that the client's table lacks, so the two must agree. A
    // waiting time above 0 makes the summon free; all others are paid for.
    const MercZhaoHuanCfgVo& kind = kinds().at(type);
    (kind.freeStartTime > 0 ? summonForFree : summonForPrice)(session, kind, *yield);
});

// The times when free summons fall due are followed by the number left, since takeFree asks for
// both.
const Rule tellTimers(1526, [](Session& session, const Request&) {
    SCMD1526 record;
    for (const auto& [type, kind] : kinds())
        if (kind.freeStartTime > 0)
            record.a_List.push_back({type, dueTime(session, kind)});
    session.send(1526, record);
    sendFreeLeft(session);
});

const Rule tellLuck(1527,
                    [](Session& session, const Request&) { sendLuck(session, Kept<Summoner>(session, "summons")); });

const Rule tellFreeLeft(1528, [](Session& session, const Request&) { sendFreeLeft(session); });

const OnNewDay renew(sendFreeLeft);

} // namespace
