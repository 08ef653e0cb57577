// The shop of the six types of points. A feature pays its points out with `purse::add`.
#include "items/bag/itemRows.h"
#include "net/records/items.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/rewards.h"
#include "practice/sampleTables.h"

namespace {

constexpr int highestCount = 99;
// Indexed by an offer's type less one: type 1 is paid in emblem points and type 6 in tower stars.
// A new type of points goes at the end, or the present ones shift.
constexpr Currency pointsByType[] = {Currency::emblemPoints, Currency::fairyPoints, Currency::guildPoints,
                                     Currency::summonPoints, Currency::arenaPoints, Currency::towerStars};

const ItemChangeVo* findOffer(int type, int id) {
    for (const ItemChangeVo& offer : sampleTables::kept<ItemChangeVo>("LoadJIT/point_change.xml"))
        if (offer.type == type && offer.id == id)
            return &offer;
    return nullptr;
}

const Rule barter(1230, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1230>();
    const int count = wish.c_num.value;
    const ItemChangeVo* offer = findOffer(wish.a_type.value, wish.b_id.value);
    // The count is bounded before the price is multiplied by it.
    if (!offer || count < 1 || count > highestCount)
        return session.refuse("There is no such offer.");
    // Payment comes first, and a failed one gives nothing. Three of an offer at 30 points cost 90.
    if (purse::pay(session, pointsByType[offer->type - 1], offer->point * count))
        rewards::giveAndShow(session, {{AwardType::item, offer->item_id, count}});
});

} // namespace
