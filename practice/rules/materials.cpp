// Full sets of fragments become heroes, and spare heroes become fragments of the mentor of their grade.
#include "net/records/items.h"
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/Dice.h"
#include "practice/rules/fragments.h"
#include "practice/rules/growth.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/sampleTables.h"

#include <set>

namespace {

// As the texts of the decompose table promise.
struct Yield {
    int star, least, most;
};
// A hero of four stars yields 3 to 6 fragments. Grades without a row here can't be salvaged.
constexpr Yield yields[] = {{3, 2, 4}, {4, 3, 6}, {5, 5, 10}};

// The column is chosen by the caller: the fragment's own id when composing, the hero it belongs to
// when salvaging.
const FragmentRow* fragmentWith(int FragmentRow::*column, int value) {
    return sampleTables::find(FragmentRow::table, column, value);
}

// Null for a hero that must stay.
const Yield* yieldOf(Session& session, const SCMD1500Info& hero) {
    const MercInitCfgVo* kind = heroTables::templateOf(hero.b_mercCfgId.value);
    // A hero stays if its kind is unknown, if it has risen above level 1, if it is locked or if
    // growth does not count it as spare.
    if (!kind || hero.c_lv.value != 1 || hero.h_lock.value != 0 || !growth::isSpare(session, hero))
        return nullptr;
    const Yield* found = std::ranges::find(yields, kind->star, &Yield::star);
    return found == std::end(yields) ? nullptr : found;
}

// Other things are composed by the same command; their rules answer for them.
const Rule composeHeroes(1215, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1215>();
    const FragmentRow* fragment = fragmentWith(&FragmentRow::id, wish.a_id.value);
    if (!fragment)
        return;
    // The fragment's is_stack is the number needed for one hero: at 30 each, two heroes take 60.
    const int count = wish.b_num.value, price = count * bag::row(fragment->id).is_stack;
    // A count of zero or less is refused before the bag is touched.
    if (count < 1 || bag::count(session, fragment->id) < price)
        return session.refuse("You have too few shards.");
    bag::take(session, fragment->id, price);
    for (int made = 0; made < count; ++made)
        heroes::add(session, fragment->merc_id);
    session.send(1215, SCMD1215{1});
});

const Rule decompose(1523, [](Session& session, const Request& request) {
    const List<int> offered = request.as<CCMD1523>().a_mercList;
    // The set drops repeated ids, so a hero named twice is paid for once.
    const std::set<unsigned> mercIds(offered.begin(), offered.end());
    if (mercIds.empty())
        return session.refuse("First tap the heroes to salvage.");
    Dice dice = Dice::of(session);
    // Summed up by item, so that several heroes of one grade end as a single entry in the answer.
    std::map<int, int> gained;
    // The whole offer is gone through before any hero is removed or any fragment given, so one
    // unfit hero refuses the request and leaves heroes and bag as they were.
    for (const unsigned mercId : mercIds) {
        const std::optional<SCMD1500Info> hero = heroes::find(session, mercId);
        const Yield* yield = hero ? yieldOf(session, *hero) : nullptr;
        if (!yield)
            return session.refuse("One of these heroes can't be salvaged.");
        // Each grade in yields must have its breakthrough row, and the mentor named there a row in
        // the fragment table.
        const int mentor = heroTables::breakthroughOf(yield->star)->tpId;
        gained[fragmentWith(&FragmentRow::merc_id, mentor)->id] += dice.between(yield->least, yield->most);
    }
    // Every hero in the set has passed yieldOf by now, so they can go together.
    heroes::remove(session, {mercIds.begin(), mercIds.end()});
    SCMD1523 result;
    for (const auto& [itemId, count] : gained) {
        bag::give(session, itemId, count);
        result.a_arr.push_back({itemId, count});
    }
    session.send(1523, result);
});

} // namespace
