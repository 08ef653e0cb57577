// The gift-pack market: the packs of market.json, so many of each a day. A pack is opened as it is bought.
#include "net/records/market.h"

#include "net/records/items.h"
#include "practice/dataFiles.h"
#include "practice/game/Rule.h"
#include "practice/rules/activities.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/gifts.h"
#include "practice/rules/presents.h"
#include "races/shops/marketRules.h"

#include <algorithm>

namespace {

// It goes out with the list of packs and has to come back with each purchase. Once it is changed,
// purchases from a list sent earlier are refused.
constexpr std::string_view token = "packs-1";

using Pack = SCMD1243Info;

const List<Pack>& packs() {
    // The file is read on the first call only, and later calls share that list, so the pointers
    // that onSaleOrRefuse returns stay good.
    static const auto& all = forever(new auto(fromValue<List<Pack>>(dataFiles::read("market.json"))));
    return all;
}

// Pack 7 is counted as "marketPack7". Purchases for oneself and for a friend use the same counter
// and so share the day's limit.
std::string counterOf(const Pack& pack) {
    return "marketPack" + pack.a_id.toString();
}

// With 10 a day and 3 sold today, 7 are left.
int countLeft(Session& session, const Pack& pack) {
    return pack.h_num.value - daily::count(session, counterOf(pack));
}

// Dividing by 100.0 rather than 100 keeps the fraction: 80 percent reaches priceAt as 0.8.
int priceOf(Session& session, const Pack& pack) {
    return static_cast<int>(marketRules::priceAt(activities::packPricePercent(session) / 100.0, pack.j_price.value));
}

void tellCounts(Session& session) {
    SCMD1210 counts;
    for (const Pack& pack : packs())
        counts.list.push_back({pack.a_id, countLeft(session, pack), pack.i_tips.value > 0});
    session.send(1210, counts);
}

// On null the request has been refused already, and the caller only has to return.
const Pack* onSaleOrRefuse(Session& session, const std::string& listToken, Int16 id) {
    const auto pack = std::ranges::find(packs(), id, &Pack::a_id);
    // The test against the end must come before countLeft, which looks into the pack.
    if (listToken == token && pack != packs().end() && countLeft(session, *pack) > 0)
        return &*pack;
    session.refuse("That pack is not on sale.");
    return nullptr;
}

// To be called after the payment: it counts the pack as sold and tells the client the new numbers.
void countSale(Session& session, const Pack& pack) {
    daily::add(session, counterOf(pack));
    tellCounts(session);
}

const OnNewDay restock(tellCounts);
const Rule askCounts(1210, [](Session& session, const Request&) { tellCounts(session); });

const Rule askPacks(1243, [](Session& session, const Request&) {
    session.send(1243, SCMD1243{std::string(token), packs()});
});

const Rule buy(1211, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1211>();
    const Pack* pack = onSaleOrRefuse(session, wish.a_MD5, wish.b_index);
    // The payment comes last in the condition, so nothing is charged for a pack that is not on
    // sale, and without payment nothing is given or counted.
    if (!pack || !purse::pay(session, Currency::diamonds, priceOf(session, *pack)))
        return;
    session.send(1211, SCMD1211{priceOf(session, *pack)});
    gifts::give(session, gifts::contentsOf(pack->c_cfg.value));
    countSale(session, *pack);
});

const Rule buyForFriend(1248, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1248>();
    const Pack* pack = onSaleOrRefuse(session, wish.a_md5, wish.c_martketId);
    // Here presents::buy stands in the place of the payment. The buyer gets none of the contents,
    // only the price as an answer.
    if (!pack || !presents::buy(session, wish.b_friendId.value, pack->e_name, priceOf(session, *pack)))
        return;
    session.send(1248, SCMD1248{priceOf(session, *pack)});
    countSale(session, *pack);
});

} // namespace
