// One donation a day, and the two shops that take the devotion which it earns.
#include "guild/guildRows.h"
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/guilds.h"
#include "practice/rules/items.h"
#include "practice/rules/rewards.h"
#include "practice/sampleTables.h"

using namespace guilds;

namespace {

// A donation turns gold or diamonds into construction for the guild and the same amount of
// devotion for the player, and the shops take that devotion for goods. Daily counters limit both,
// one for donations and one for each article of each shop. Devotion lives in the kept membership
// and changes through `addDevotion`, which also tells the client. The special shop keeps no list
// of its own: its offer follows from the current hour.
constexpr std::size_t donationsKept = 5, specialsOnOffer = 3;

// The gain may be negative, which is how `buy` takes its price. The write has to come before the
// push, because `pushMembership` opens the kept membership for itself.
void addDevotion(Session& session, int gain) {
    Kept<Membership> me(session, "guild");
    me.devotion += gain;
    me.writeNow();
    pushMembership(session);
}

const rewards::Payer devotion(AwardType::contribution,
                              [](Session& session, const Reward& reward) { addDevotion(session, reward.c_num); });

// Leaving a guild doesn't clear the kept feed, so without a guild an empty list is sent instead of
// the old donations.
void pushDonations(Session& session) {
    const Kept<Feed> feed(session, "guildFeed");
    session.send(1155, own(session) ? SCMD1155{feed.donations} : SCMD1155{});
}

// The membership record says whether the player has donated today, so it is due again when the day
// changes.
const OnNewDay mayDonateAgain(pushMembership);

const Rule askDonations(1155, [](Session& session, const Request&) { pushDonations(session); });

const Rule donate(1150, [](Session& session, const Request& request) {
    std::optional<Guild> guild = ownOrRefuse(session);
    if (!guild)
        return;
    const GuildBuildCostVo* kind =
        sampleTables::find("LoadJIT/guild_build_cost.xml", &GuildBuildCostVo::id, request.as<CCMD1150>().a_type.value);
    if (!kind || daily::count(session, "guildDonation") > 0)
        return session.refuse("The guild takes one donation a day.");
    // A row is expected to name one currency and leave the other at 0, so the sum is the price:
    // 500 gold and 0 diamonds takes 500 gold, 0 and 20 takes 20 diamonds.
    if (!purse::pay(session, kind->gold > 0 ? Currency::gold : Currency::diamonds, kind->gold + kind->diamond))
        return;
    daily::add(session, "guildDonation");
    guild->total += kind->devote;
    store(session, *guild);
    Kept<Feed> feed(session, "guildFeed");
    feed.donations.insert(feed.donations.begin(),
                          {standingOf(session, playerId(session)).e_name, worldClock::now(), kind->devote});
    // The oldest fall off the end. The minimum keeps `resize` from filling a shorter list up with
    // blank entries.
    feed.donations.resize(std::min(feed.donations.size(), donationsKept));
    feed.writeNow();
    addDevotion(session, kind->devote);
    pushDetails(session);
    pushDonations(session);
});

int thisHour() {
    return worldClock::now() / worldClock::hour;
}

// The hour seeds the shuffle, so `pushShop` and `buy` see the same three specials until the hour
// turns. Any shop but the normal one counts as the special one.
std::vector<GuildShopVo> goodsOf(int shop) {
    if (shop == SCMD1151Info::NORMAL)
        return sampleTables::kept<GuildShopVo>("LoadJIT/guild_normal_shop.xml");
    std::vector<GuildShopVo> specials = sampleTables::kept<GuildShopVo>("LoadJIT/guild_special_shop.xml");
    Dice(thisHour()).shuffle(specials);
    specials.resize(std::min(specials.size(), specialsOnOffer));
    return specials;
}

// The two prefixes keep the counts apart when both shops sell the same item.
std::string counterOf(int shop, int itemId) {
    return (shop == SCMD1151Info::NORMAL ? "guildGoods" : "guildSpecial") + std::to_string(itemId);
}

void pushShop(Session& session) {
    SCMD1151 state;
    // Specials carry the start of the next hour, when the offer changes; normal goods carry 0.
    for (const int shop : {SCMD1151Info::NORMAL, SCMD1151Info::SPECIAL})
        for (const GuildShopVo& goods : goodsOf(shop))
            state.a_goodsList.push_back({shop, goods.id, daily::count(session, counterOf(shop, goods.id)),
                                         shop == SCMD1151Info::NORMAL ? 0 : (thisHour() + 1) * worldClock::hour});
    session.send(1151, state);
}

const Rule askShop(1151, [](Session& session, const Request&) { pushShop(session); });

const Rule buy(1152, [](Session& session, const Request& request) {
    const std::optional<Guild> guild = ownOrRefuse(session);
    if (!guild)
        return;
    const int shop = request.as<CCMD1152>().b_type.value;
    // Looked up in the offer of this moment, so a special seen before the hour turned may be
    // refused.
    const std::vector<GuildShopVo> offered = goodsOf(shop);
    const auto goods = std::ranges::find(offered, request.as<CCMD1152>().a_goodsId.value, &GuildShopVo::id);
    if (goods == offered.end() || goods->openLv > guild->level())
        return session.refuse("That is not on offer.");
    if (Kept<Membership>(session, "guild").devotion < goods->costDevote)
        return session.refuse("You have too little devotion.");
    // `use` counts the purchase as it checks the limit, so it has to be the last check; otherwise
    // a refusal for lack of devotion would use up a piece.
    if (!daily::use(session, counterOf(shop, goods->id), goods->rangeNum))
        return session.refuse("Sold out for today.");
    bag::give(session, goods->id);
    session.send(1152, SCMD1152{goods->id});
    addDevotion(session, -goods->costDevote);
    pushShop(session);
});

} // namespace
