// The first charge's gifts, and the tiers of the recharge and spending promotions. promotions.json lists them all.
#include "engine/base/saturated.h"
#include "net/records/recharge.h"
#include "practice/dataFiles.h"
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/activities.h"
#include "practice/rules/gifts.h"
#include "practice/rules/parcels.h"
#include "practice/rules/vip.h"

namespace {

// Kept once for each promotion, under its `member` key. The claimed tiers are numbers from 1, in
// the order of the table's list.
struct Progress {
    int total = 0;
    List<int> claimed;
};
BOOST_DESCRIBE_STRUCT(Progress, (), (total, claimed))

struct Promotion {
    int kind, activity;
    const char* member; // of the state
    // Picks this promotion's list out of the common table, so that the functions below serve both
    // promotions.
    List<SCMD4104Info> SCMD4104::*tiers;
};

constexpr Promotion recharging{2, 33, "rechargePromotion", &SCMD4104::b_charge_items};
constexpr Promotion spending{3, 34, "spendingPromotion", &SCMD4104::c_consume_items};

const SCMD4104& table() {
    static const auto& all = forever(new SCMD4104(fromValue<SCMD4104>(dataFiles::read("promotions.json"))));
    return all;
}

// Whatever is not the recharging kind counts as spending, so an unknown kind from the client still
// gets an answer.
const Promotion& promotionOf(int kind) {
    return kind == recharging.kind ? recharging : spending;
}

// Walks the tiers until one is out of reach, so their targets must rise. With targets 100, 500 and
// 1000, a total of 600 and tier 1 claimed, it offers tier 2, names 3 as the next and reports 400
// remaining. With all reached, the next level is one past the last.
SCMD4102 progressOf(Session& session, const Promotion& promotion) {
    const Kept<Progress> progress(session, promotion.member);
    SCMD4102 record{.a_type = promotion.kind};
    int level = 1;
    for (const SCMD4104Info& tier : table().*promotion.tiers) {
        if (tier.a_tar > progress.total) {
            record.b_remainCharge = tier.a_tar - progress.total;
            break;
        }
        if (std::ranges::count(progress.claimed, level) == 0)
            record.d_gets.push_back({level});
        ++level;
    }
    record.c_nextlev = level;
    return record;
}

void count(Session& session, const Promotion& promotion, int diamonds) {
    if (!activities::isOpen(session, promotion.activity))
        return;
    Kept<Progress> progress(session, promotion.member);
    // The sum is made in 64 bits and then clamped, so a very large total stays at its limit
    // instead of overflowing.
    progress.total = saturated(std::int64_t{progress.total} + diamonds);
    // `progressOf` reads the state through a Kept of its own, so the new total has to be written
    // before the answer is made.
    progress.writeNow();
    session.send(4102, progressOf(session, promotion));
}

const OnRecharged countRecharge([](Session& session, int diamonds) { count(session, recharging, diamonds); });
const OnDiamondsPaid countSpending([](Session& session, int diamonds) { count(session, spending, diamonds); });

const OnFirstCharge sendGifts([](Session& session) {
    const MercInitCfgVo* mainHero = heroTables::templateOf(session.state()["role"]["g_creatCfg"].toInt());
    // A gift of career 0 is for everybody, the others for the main hero's career. Without a
    // template for that hero, career 1 is assumed.
    for (const SCMD4104Info& gift : table().a_firsh_charge_items)
        if (gift.d_career.value == 0 || gift.d_career.value == (mainHero ? mainHero->career : 1))
            parcels::add(session, gifts::payable(gifts::rewardFor(gift.b_cfg.value, gift.g_num)), "First top-up");
});

const Rule askTiers(4104, [](Session& session, const Request&) { session.send(4104, table()); });

const Rule askProgress(4102, [](Session& session, const Request& request) {
    session.send(4102, progressOf(session, promotionOf(request.as<Int8>().value)));
});

const Rule claim(4103, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD4103>();
    const Promotion& promotion = promotionOf(wish.a_type.value);
    // The offered list rules out tiers that are claimed, out of reach or not in the table. That
    // also keeps the index below, the level less one, within the list.
    if (std::ranges::count(progressOf(session, promotion).d_gets, wish.b_lev, &SCMD4102GetLev::a_lev) == 0)
        return session.refuse("This tier cannot be claimed.");
    Kept<Progress>(session, promotion.member).claimed.push_back(wish.b_lev.value);
    gifts::give(session, gifts::contentsOf((table().*promotion.tiers)[wish.b_lev.value - 1].b_cfg.value));
    session.send(4102, progressOf(session, promotion));
});

} // namespace
