// The advance slots. A run gives every wrong slot one chance in three; several runs stop at a gained tier.
#include "net/records/advance.h"
#include "growth/advance/advanceRules.h"
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/Dice.h"
#include "practice/rules/economy.h"
#include "practice/rules/growth.h"
#include "practice/rules/heroes.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"

using namespace advanceRules;

namespace {

// The first is the key under which VIP uses are counted, not a number of runs. Ten runs at 180
// make 18 each.
constexpr int freeRuns = VIPTypeDefine::VIP_PRIVILEGE_YINGLING_UP, priceOfOne = 20, priceOfTen = 180;
constexpr int healthPerIntelligence = 5;

// They count only at the level at which they were spun, so a hero that comes to another level starts with empty ones.
struct Slots {
    int level = 0;
    List<int> tokens;
};
BOOST_DESCRIBE_STRUCT(Slots, (), (level, tokens))

const YLAdvanceCfg* levelRow(int level) {
    return sampleTables::find("LoadJIT/yingling_advance.xml", &YLAdvanceCfg::id, level);
}

// The hero's slots at its present level. Tokens stored at another level are dropped, and the list
// is filled up to SLOTS, so callers can rely on its length.
Slots slotsOf(Session& session, const SCMD1500Info& hero) {
    const Value& stored = session.state()["advanceSlots"][std::to_string(hero.a_mercId)];
    Slots slots =
        stored["level"].toInt() == hero.i_advan_lv.value ? fromValue<Slots>(stored) : Slots{hero.i_advan_lv.value};
    slots.tokens.resize(SLOTS, EMPTY);
    return slots;
}

int rightAmong(const Slots& slots, const YLAdvanceCfg& level) {
    return static_cast<int>(std::ranges::count(slots.tokens, level.need_type));
}

void spin(Slots& slots, int needed, Dice& dice) {
    for (int& token : slots.tokens)
        if (token != needed)
            token = dice.oneIn(3) ? needed : (needed + dice.below(TOKEN_TYPES - 1)) % TOKEN_TYPES + 1;
}

void sendPrices(Session& session) {
    session.send(1556, SCMD1556{vip::usesLeft(session, freeRuns), priceOfOne, priceOfTen});
}

// Adds up what every tier gives: those below the hero's level count as complete, and the present
// one by its right tokens.
const OnHeroValues tokensGive([](Session& session, const SCMD1500Info& hero, heroes::Bonus& bonus,
                                 SCMD1501Info& record) {
    const Slots slots = slotsOf(session, hero);
    for (const int token : slots.tokens)
        record.w_advan_list.push_back({token});

    const MercInitCfgVo* kind = heroTables::templateOf(hero.b_mercCfgId.value);
    // An unknown hero kind or a missing tier row ends the sum.
    for (int id = 1; kind && id <= slots.level && levelRow(id); ++id) {
        const YLAdvanceCfg& level = *levelRow(id);
        const bool isDone = id < slots.level;
        const auto* fix = sampleTables::find("LoadJIT/yingling_advance_fix.xml", &YLAdvanceFixCfg::id, id);
        const Gain gain = gainOf(isDone ? level.need_num : rightAmong(slots, level), isDone, level, fix, kind->career);
        advanceRules::raise(record, gain);
        bonus.add("att", gain.strength);
        bonus.add("def", gain.agility);
        // 10 intelligence become 50 health.
        bonus.add("hp", gain.intelligence * healthPerIntelligence);
    }
});

// The two heroes exchange their levels, and the slots go along.
const OnInheritance passSlots([](Session& session, const CCMD1541& wish) {
    if (wish.f_advance.value == 0)
        return;
    Value& all = session.state().edit("advanceSlots");
    const std::string heir = std::to_string(wish.a_id.value), giver = std::to_string(wish.b_id.value);
    // Both are copied before either is written, or the second would receive its own slots back.
    // The stored level travels along, so slotsOf() accepts them once the heroes' levels are
    // exchanged too.
    const Value ofHeir = all[heir], ofGiver = all[giver];
    all.set(heir, ofGiver);
    all.set(giver, ofHeir);
});

const Rule tellPrices(1556, [](Session& session, const Request&) { sendPrices(session); });

const Rule run(1555, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1555>();
    const int times = wish.b_times.value;
    std::optional<SCMD1500Info> hero = heroes::find(session, wish.a_mercId);
    const YLAdvanceCfg* level = hero ? levelRow(hero->i_advan_lv.value) : nullptr;
    // Refuses an unknown hero, a level without a row, the top tier and any number of runs but 1 or
    // 10.
    if (!level || level->isTop() || (times != 1 && times != 10))
        return session.refuse("This hero can't advance.");

    Slots slots = slotsOf(session, *hero);
    // It looks at `slots` by reference, so it sees the result of each spin.
    const auto isDone = [&] { return rightAmong(slots, *level) >= level->need_num; };
    Dice dice = Dice::of(session);
    int made = 0;
    // Slots that are already right need no run; `made` stays 0 and the tier is gained without a
    // price.
    for (; made < times && !isDone(); ++made)
        spin(slots, level->need_type, dice);

    const int free = std::min(made, vip::usesLeft(session, freeRuns));
    // Only runs that were made are charged. If ten were asked, 7 made and 2 of them free, the
    // price is 5 * 18 = 90.
    const int price = (made - free) * (times == 1 ? priceOfOne : priceOfTen / times);
    // Payment comes before anything about the slots or the hero is stored, so unpaid spins leave
    // both as they were.
    if (price > 0 && !purse::pay(session, Currency::diamonds, price))
        return;
    vip::countUse(session, freeRuns, free);
    // Saved under the old level. If the tier is gained, the hero's level no longer matches, and
    // slotsOf() starts the next tier with empty slots.
    session.state().edit("advanceSlots").set(std::to_string(hero->a_mercId), toValue(slots));
    if (isDone())
        hero->i_advan_lv = level->id + 1;
    heroes::change(session, *hero);

    // The reels show the tokens of the last spin, even when they have just completed the tier.
    SCMD1555 reels;
    for (const int token : slots.tokens)
        reels.a_list.push_back({token});
    session.send(1555, reels);
    session.send(1557, SCMD1557{made, price});
    // Sent after countUse(), so the client sees how many free runs remain.
    sendPrices(session);
});

} // namespace
