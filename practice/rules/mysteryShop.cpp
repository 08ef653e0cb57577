// The mystery shop: an offer for ten minutes whenever an area's last stage is won. The veteran also finds four
// at a login that has none.
#include "net/records/mysteryShop.h"

#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/economy.h"
#include "practice/rules/gifts.h"
#include "practice/rules/items.h"
#include "practice/rules/presents.h"
#include "practice/rules/stages.h"
#include "practice/sampleTables.h"

namespace {

constexpr int offerTime = 10 * worldClock::minute;
// One offer is made for each entry, so the length of this list is the number of offers laid out at
// once.
constexpr int minutesOfStock[] = {2, 10, 20, 30};
constexpr int replacementFeeValue = 164, roleCommand = 101, packCategory = 2;

using Offer = SCMD1231GoodsInfo;

struct GoodsRow {
    int id = 0, item_id = 0, num = 0;
    std::string item_name, item_desc;
    int price = 0, old_price = 0, from_level = 0;
};
BOOST_DESCRIBE_STRUCT(GoodsRow, (), (id, item_id, num, item_name, item_desc, price, old_price, from_level))

const std::vector<GoodsRow>& goods() {
    return sampleTables::kept<GoodsRow>("LoadJIT/sm_shop_item.xml");
}

// The offers made to one account, stored under "mysteryShop". Nothing removes an offer at the
// moment it ends: the methods and rules that look for live offers call dropEnded first.
struct Shelf {
    void dropEnded() {
        // The time stored is the moment of the end, not a duration, and an offer is already over
        // in the second it names.
        std::erase_if(offers, [](const Offer& offer) { return offer.i_lastTimes.value <= worldClock::now(); });
    }

    // Refuses the request for a slot without a live offer.
    std::optional<Offer> named(Session& session, int slot) {
        // Without this, a slot whose time is up could still be found and bought.
        dropEnded();
        const auto found = std::ranges::find(offers, Int32(slot), &Offer::a_sid);
        if (found != offers.end())
            return *found;
        session.refuse("That offer is over.");
        return std::nullopt;
    }

    // Compared by slot, since two offers may hold the same goods.
    void remove(const Offer& gone) {
        std::erase_if(offers, [&](const Offer& offer) { return offer.a_sid == gone.a_sid; });
    }

    // Draws at random among the goods that the role's level allows: a row from level 20 is left
    // out at level 19. The row whose id is otherThanGoods is left out too, which lets a
    // replacement differ from what it replaces.
    Offer add(Session& session, int otherThanGoods = 0) {
        const int level = session.state()["role"]["c_level"].toInt();
        // A copy, because rows are erased from it and goods() hands out the shared table.
        std::vector<GoodsRow> rows = goods();
        std::erase_if(rows, [&](const GoodsRow& row) { return row.id == otherThanGoods || level < row.from_level; });
        return add(Dice::of(session).pick(rows), offerTime);
    }

    Offer add(const GoodsRow& row, int seconds) {
        // The slot number rises before it is used, so the first offer gets slot 1 and no later one
        // repeats a number.
        offers.push_back({++lastSlot, row.id, row.item_id, row.num, row.item_name, row.item_desc, row.price,
                          row.old_price, worldClock::now() + seconds});
        return offers.back();
    }

    // Stored with the offers, so that numbering goes on where it stopped. It also tells stockUp
    // where in the goods table to continue.
    int lastSlot = 0;
    List<Offer> offers;
};
BOOST_DESCRIBE_STRUCT(Shelf, (), (lastSlot, offers))

const OnAreaCleared tempt([](Session& session) {
    Kept<Shelf> shelf(session, "mysteryShop");
    session.send(1233, SCMD1233{{shelf.add(session)}});
});

// Looks at each successful request but acts only on the role command in the veteran realm.
const OnSuccess stockUp([](Session& session, const Request& request) {
    if (request.cmd != roleCommand || session.realm() != Realm::veteran)
        return;
    Kept<Shelf> shelf(session, "mysteryShop");
    // Ended offers have to go first, or they would make the shelf look stocked.
    shelf.dropEnded();
    // Each add raises lastSlot, so the offers walk through the goods table and start over at its
    // end. With 5 rows and lastSlot at 6, they take rows 1, 2, 3 and 4. Unlike the random draw,
    // this takes no account of the role's level.
    if (shelf.offers.empty())
        for (const int minutes : minutesOfStock)
            shelf.add(goods()[shelf.lastSlot % goods().size()], minutes * worldClock::minute);
});

const Rule askOffers(1231, [](Session& session, const Request&) {
    Kept<Shelf> shelf(session, "mysteryShop");
    shelf.dropEnded();
    session.send(1231, SCMD1231{shelf.offers});
});

// Only a pack holds something other than itself.
const Rule tellContents(1298, [](Session& session, const Request& request) {
    const auto asked = request.as<CCMD1298>();
    // An item that the shop does not sell gets no answer from this rule.
    if (std::ranges::count(goods(), asked.a_id.value, &GoodsRow::item_id) == 0)
        return;
    if (const auto& item = bag::row(asked.a_id.value); item.type_1 == packCategory && item.role_cfg == 0)
        return;
    // The item is listed as its own only content, one piece of it.
    session.send(1298, SCMD1298{{{AwardType::item, asked.a_id.value, 1}}, asked.b_type, asked.a_id});
    session.skipAnswers();
});

const Rule buy(1232, [](Session& session, const Request& request) {
    Kept<Shelf> shelf(session, "mysteryShop");
    const std::optional<Offer> offer = shelf.named(session, request.as<CCMD1232>().goodId);
    // The payment is tried only for a live offer, and the offer stays on the shelf if it fails.
    if (!offer || !purse::pay(session, Currency::diamonds, offer->g_newPrice.value))
        return;
    // The offer in hand is a copy, so it can still be read after the shelf has lost its own.
    shelf.remove(*offer);
    gifts::give(session, {{AwardType::item, offer->c_itemId.value, offer->d_num.value}});
});

const Rule buyForFriend(1249, [](Session& session, const Request& request) {
    Kept<Shelf> shelf(session, "mysteryShop");
    const auto wish = request.as<CCMD1249>();
    const std::optional<Offer> offer = shelf.named(session, wish.goodsId.value);
    // The friend, the item's name and the price go to presents::buy, which takes the place of the
    // payment. The buyer is only told the price.
    if (!offer || !presents::buy(session, wish.friendId.value, offer->e_itemName, offer->g_newPrice.value))
        return;
    shelf.remove(*offer);
    session.send(1249, SCMD1249{offer->g_newPrice.value});
});

const Rule replace(1234, [](Session& session, const Request& request) {
    Kept<Shelf> shelf(session, "mysteryShop");
    // The request has the form of a purchase, and its goodId is compared with the slot, not with
    // the goods.
    const std::optional<Offer> old = shelf.named(session, request.as<CCMD1232>().goodId);
    // The fee comes from the system table and does not depend on the offer's price.
    if (!old || !purse::pay(session, Currency::diamonds, sampleTables::systemValue(replacementFeeValue)))
        return;
    shelf.remove(*old);
    // The new offer gets a slot of its own and the full ten minutes, whatever time the old one had
    // left. The answer names both slots.
    const Offer fresh = shelf.add(session, old->b_goodsId.value);
    session.send(1234, SCMD1234{old->a_sid, fresh.a_sid, fresh.b_goodsId, fresh.c_itemId, fresh.d_num, fresh.e_itemName,
                                fresh.f_itemDesc, fresh.g_newPrice, fresh.h_oldPrice, fresh.i_lastTimes});
});

} // namespace
