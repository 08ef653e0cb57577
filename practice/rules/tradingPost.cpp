// The trading post: the cast's offers, which are renewed each day, and the player's own, which the cast buys.
#include "net/records/trade.h"

#include "engine/base/saturated.h"
#include "home/task/TaskVo.h"
#include "items/bag/ItemBase.h"
#include "practice/cast.h"
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/achievements.h"
#include "practice/rules/economy.h"
#include "practice/rules/guilds.h"
#include "practice/rules/items.h"
#include "practice/rules/mail.h"
#include "practice/rules/tasks.h"
#include "practice/rules/textSearch.h"
#include "tips/awards/awardRules.h"

#include <algorithm>

namespace {

// The listing time is in minutes, as Listing::minutes is: 2880, or two days.
constexpr int mostOwnListings = 5, ownListingMinutes = 2 * 24 * 60;
constexpr int timeToFindABuyer = worldClock::minute;
constexpr int worthPerFee = 10;

// One piece on offer, kept with the account. The end is worked out from since, so putting an offer
// up again takes no more than a new since.
struct Listing {
    int end() const { return since + minutes * worldClock::minute; }

    int id = 0, seller = 0, price = 0;
    int since = 0, minutes = 0;
    SCMDItemBase item;
};
BOOST_DESCRIBE_STRUCT(Listing, (), (id, seller, price, since, minutes, item))

struct Post {
    List<Listing> offers, own;
    int nextId = 0;
};
BOOST_DESCRIBE_STRUCT(Post, (), (offers, own, nextId))

struct LastQuery : CCMD2600 {};

const ItemCfg& rowOf(const Listing& listing) {
    return bag::row(listing.item.b_cfg_id.value);
}

SCMD2600Info recordOf(const Listing& listing) {
    return {static_cast<unsigned>(listing.id),
            static_cast<unsigned>(listing.seller),
            static_cast<unsigned>(listing.item.a_world_id),
            listing.item.b_cfg_id,
            1,
            static_cast<unsigned>(listing.price),
            static_cast<unsigned>(listing.end())};
}

// A slot or quality of 0 in the query lets any pass. With slot 0 and quality 4, a row of quality 4
// passes whatever its slot, if its name matches too.
bool matches(const ItemCfg& row, const CCMD2600& query) {
    const int slot = query.b_type_2.value, quality = query.e_quality.value;
    return (slot == 0 || slot == row.type_2) && (quality == 0 || quality == row.quality) &&
           nameContains(row.name, query.g_name);
}

// The cast puts an offer up again as soon as it has ended.
void pushMarket(Session& session, Post& post) {
    SCMD2600 market{SCMD2600::MARKET};
    for (Listing& offer : post.offers) {
        // Done for offers outside the filter as well, and before the record is made, so that the
        // end it tells lies ahead. This changes the post, which is why it isn't const here.
        if (offer.end() <= worldClock::now())
            offer.since = worldClock::now();
        // The filter is the one askListings stored last, so a push after a sale or a purchase
        // still shows what the player was looking for.
        if (matches(rowOf(offer), session.inMemory<LastQuery>()))
            market.trade_list.push_back(recordOf(offer));
    }
    session.send(2600, market);
}

void pushOwn(Session& session, const Post& post) {
    SCMD2600 own;
    for (const Listing& listing : post.own)
        own.trade_list.push_back(recordOf(listing));
    session.send(2600, own);
}

void pushBoth(Session& session, Post& post) {
    pushMarket(session, post);
    pushOwn(session, post);
}

// The world id is read before bag::give, on the understanding that the new piece receives it.
// bag::change then writes the listed piece, with its own lines and experience, over the plain one.
void handOver(Session& session, SCMDItemBase item) {
    item.a_world_id = session.state()["nextWorldId"].toInt();
    item.e_state = ItemState::NEW;
    item.f_stack_num = 1;
    bag::give(session, item.b_cfg_id.value);
    bag::change(session, item);
}

// The buyer is no more than a name drawn from the cast for the letter; nothing is taken from him.
// The listing is still in the post here, and the caller erases it.
void payForSale(Session& session, const Listing& sold) {
    const std::string& buyer = Dice::of(session).pick(cast::players()).name;
    const std::string& piece = rowOf(sold).name;
    purse::add(session, Currency::gold, sold.price);
    OnItemSold::run(session, sold.item);
    mail::send(session, "Sold: " + piece,
               buyer + " has bought your " + piece + " at the trading post. " + std::to_string(sold.price) +
                   " gold are in your purse.");
    achievements::countSale(session);
}

void letTheCastBuy(Session& session) {
    // A look at the bare state first, so that the minute's tick doesn't open the post when the
    // player has nothing on offer.
    if (session.state()["tradingPost"]["own"].array().empty())
        return;
    Kept<Post> post(session, "tradingPost");
    // Moves the listings that stay to the front and yields the rest as sold. With a min_price of
    // 100, a price of 200 sells once the minute is over, while 201 stays until the player takes it
    // back.
    const auto sold = std::ranges::stable_partition(post.own, [](const Listing& listing) {
        return listing.price > 2 * rowOf(listing).min_price || worldClock::now() < listing.since + timeToFindABuyer;
    });
    if (sold.empty())
        return;
    // Payment comes before the erasing, because sold is a range within post.own.
    for (const Listing& listing : sold)
        payForSale(session, listing);
    post.own.erase(sold.begin(), sold.end());
    pushBoth(session, post);
}

// Besides the timer that sell sets, this finds listings that have become due at each new minute.
const OnNewMinute keepBuying(letTheCastBuy);

const Rule askListings(2600, [](Session& session, const Request& request) {
    const auto query = request.as<CCMD2600>();
    Kept<Post> post(session, "tradingPost");
    // A look at one's own listings leaves the last market query as it was.
    if (query.f_account_id.value == 1)
        return pushOwn(session, post);
    // Stored before the push, which filters by it.
    session.inMemory<LastQuery>() = {query};
    pushMarket(session, post);
});

// Found by the piece's world id, not by the listing's id that buyOrTakeBack uses, and sought among
// the cast's offers before the player's own.
const Rule askDetails(1213, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1213>();
    const Kept<Post> post(session, "tradingPost");
    for (const List<Listing>* listings : {&post.offers, &post.own})
        for (const Listing& listing : *listings)
            if (const SCMDItemBase& item = listing.item; static_cast<unsigned>(item.a_world_id) == wish.c_world_id)
                return session.send(1213, SCMD1213{item.a_world_id, item.b_cfg_id, 0, 0, 1, item.i_attri, wish.a_type});
    session.refuse("That offer is gone.");
});

const Rule sell(2601, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD2601>();
    const std::optional<SCMDItemBase> item = bag::find(session, static_cast<int>(wish.a_world_id));
    if (!item || item->c_role_id != 0 || bag::row(item->b_cfg_id.value).type_1 != ItemType::EQUIPMENT)
        return session.refuse("Only gear that nobody wears can be offered.");
    if (item->e_state.value == ItemState::LOCKED)
        return session.refuse("That piece is locked. Unlock it on the gear page.");
    const ItemCfg& row = bag::row(item->b_cfg_id.value);
    // Brought into the range of an int, so that a huge price can't turn negative and be compared
    // wrongly with min_price.
    const int price = saturated(wish.b_price);
    Kept<Post> post(session, "tradingPost");
    if (post.own.size() >= mostOwnListings || price < row.min_price)
        return session.refuse("The trading post won't take that offer.");
    // A tenth of the row's silver, rounded up: 95 gives (95 + 9) / 10 = 10. It is charged after
    // the other checks, so a refused offer costs nothing.
    if (!purse::pay(session, Currency::gold, (row.silver + worthPerFee - 1) / worthPerFee))
        return;
    // The listing holds a copy of the piece, so it outlives the discarding of the one in the bag.
    post.own.push_back({post.nextId++, guilds::playerId(session), price, worldClock::now(), ownListingMinutes, *item});
    bag::discard(session, {item->a_world_id});
    pushBoth(session, post);
    tasks::countDeed(session, TaskTarget::tradingPost);
    // In milliseconds, and a second past the minute, so that the waiting time tested in
    // letTheCastBuy is over when this runs.
    session.later((timeToFindABuyer + 1) * 1000, {nullptr, [&session] { letTheCastBuy(session); }});
});

// The id is sought among the player's own listings first. Found there, the piece comes back
// without payment, though the listing fee isn't returned; otherwise it is bought from the cast.
const Rule buyOrTakeBack(2602, [](Session& session, const Request& request) {
    const int id = static_cast<int>(request.as<CCMD2602>().id);
    Kept<Post> post(session, "tradingPost");
    const bool isOwn = std::ranges::count(post.own, id, &Listing::id) > 0;
    List<Listing>& listings = isOwn ? post.own : post.offers;
    const auto listing = std::ranges::find(listings, id, &Listing::id);
    if (listing == listings.end())
        return session.refuse("That offer is gone.");
    if (!isOwn && !purse::pay(session, Currency::gold, listing->price))
        return;
    handOver(session, listing->item);
    // Read before the erasing, which ends the iterator's life.
    const int bought = listing->item.b_cfg_id.value;
    listings.erase(listing);
    pushBoth(session, post);
    // Taking a piece back is no purchase: it shows no award and counts for no task.
    if (isOwn)
        return;
    session.send(1299, SCMD1299{{{AwardType::item, bought, 1}}});
    tasks::countDeed(session, TaskTarget::tradingPost);
});

} // namespace
