// The mystery shop: an offer for ten minutes whenever an area's last stage is won.
#include "net/records/mysteryShop.h"

#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/economy.h"
#include "practice/rules/rewards.h"
#include "practice/rules/stages.h"
#include "practice/sampleTables.h"

namespace {

constexpr int offerTime = 10 * worldClock::minute;
constexpr int replacementFeeValue = 164;

using Offer = SCMD1231GoodsInfo;

struct GoodsRow {
    int id = 0, item_id = 0, num = 0;
    std::string item_name, item_desc;
    int price = 0, old_price = 0;
};
BOOST_DESCRIBE_STRUCT(GoodsRow, (), (id, item_id, num, item_name, item_desc, price, old_price))

struct Shelf {
    void dropEnded() {
        std::erase_if(offers, [](const Offer& offer) { return offer.i_lastTimes.value <= worldClock::now(); });
    }

    // Refuses the request for a slot without a live offer.
    std::optional<Offer> named(Session& session, const Request& request) {
        dropEnded();
        const auto found = std::ranges::find(offers, Int32(request.as<CCMD1232>().goodId), &Offer::a_sid);
        if (found != offers.end())
            return *found;
        session.refuse("That offer is over.");
        return std::nullopt;
    }

    void remove(const Offer& gone) {
        std::erase_if(offers, [&](const Offer& offer) { return offer.a_sid == gone.a_sid; });
    }

    Offer add(Session& session, int otherThanGoods = 0) {
        std::vector<GoodsRow> rows = sampleTables::kept<GoodsRow>("LoadJIT/sm_shop_item.xml");
        std::erase_if(rows, [&](const GoodsRow& row) { return row.id == otherThanGoods; });
        const GoodsRow& row = Dice::of(session).pick(rows);
        offers.push_back({++lastSlot, row.id, row.item_id, row.num, row.item_name, row.item_desc, row.price,
                          row.old_price, worldClock::now() + offerTime});
        return offers.back();
    }

    int lastSlot = 0;
    List<Offer> offers;
};
BOOST_DESCRIBE_STRUCT(Shelf, (), (lastSlot, offers))

const OnAreaCleared tempt([](Session& session) {
    Kept<Shelf> shelf(session, "mysteryShop");
    session.send(1233, SCMD1233{{shelf.add(session)}});
});

const Rule askOffers(1231, [](Session& session, const Request&) {
    Kept<Shelf> shelf(session, "mysteryShop");
    shelf.dropEnded();
    session.send(1231, SCMD1231{shelf.offers});
});

const Rule buy(1232, [](Session& session, const Request& request) {
    Kept<Shelf> shelf(session, "mysteryShop");
    const std::optional<Offer> offer = shelf.named(session, request);
    if (!offer || !purse::pay(session, Currency::diamonds, offer->g_newPrice.value))
        return;
    shelf.remove(*offer);
    rewards::giveAndShow(session, {{AwardType::item, offer->c_itemId.value, offer->d_num.value}});
});

const Rule replace(1234, [](Session& session, const Request& request) {
    Kept<Shelf> shelf(session, "mysteryShop");
    const std::optional<Offer> old = shelf.named(session, request);
    if (!old || !purse::pay(session, Currency::diamonds, sampleTables::systemValue(replacementFeeValue)))
        return;
    shelf.remove(*old);
    const Offer fresh = shelf.add(session, old->b_goodsId.value);
    session.send(1234, SCMD1234{old->a_sid, fresh.a_sid, fresh.b_goodsId, fresh.c_itemId, fresh.d_num, fresh.e_itemName,
                                fresh.f_itemDesc, fresh.g_newPrice, fresh.h_oldPrice, fresh.i_lastTimes});
});

} // namespace
