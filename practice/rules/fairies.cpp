// The fairy hunt, the feeding of fairies, and what a fairy adds to its hero.
#include "net/records/fairies.h"
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/activities.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/sampleTables.h"
#include "treasures/feeding/feedRules.h"

#include <set>

namespace {

constexpr int positions = 5, mostHunts = 12;
constexpr int doublePointsActivity = 59;
constexpr int lowestQuality = 2;

// How likely the qualities 2 to 5 are at each position.
constexpr int qualityWeights[positions][4] = {
    {80, 20, 0, 0}, {55, 40, 5, 0}, {30, 50, 18, 2}, {10, 45, 35, 10}, {0, 25, 45, 30},
};

// Where the next hunt takes place, from 1 to positions. It is kept between requests, so a lucky
// streak goes on with the next one.
struct Board {
    int position = 1;
};
BOOST_DESCRIBE_STRUCT(Board, (), (position))

struct HuntCost {
    int id = 0, mode = 0, gold = 0, diamond = 0, point = 0;
};
BOOST_DESCRIBE_STRUCT(HuntCost, (), (id, mode, gold, diamond, point))

struct FairyLevel {
    int id = 0, lv = 0, exp = 0, eat_exp = 0;
    std::string attr;
    int gain = 0;
};
BOOST_DESCRIBE_STRUCT(FairyLevel, (), (id, lv, exp, eat_exp, attr, gain))

const std::vector<FairyLevel>& allLevels() {
    return sampleTables::kept<FairyLevel>("LoadJIT/fairy_attri.xml");
}

// All 0 for a level that the fairy doesn't have.
FairyLevel levelOf(int cfgId, int level) {
    for (const FairyLevel& row : allLevels())
        if (row.id == cfgId && row.lv == level)
            return row;
    // feed depends on these zeros: a level whose exp is 0 has no next one.
    return {};
}

// Prices depend on the position as well as the currency. A missing row throws, as a hunt without a
// price must not run for nothing.
const HuntCost& costAt(int mode, int position) {
    for (const HuntCost& row : sampleTables::kept<HuntCost>("LoadJIT/fairy_cost.xml"))
        if (row.mode == mode && row.id == position)
            return row;
    throw std::out_of_range("no hunt runs at position " + std::to_string(position));
}

// Draws the quality first and then a fairy of that quality. At position 3 the weights 30, 50, 18
// and 2 stand for the qualities 2, 3, 4 and 5.
int catchAt(int position, Dice& dice) {
    const auto& weights = qualityWeights[position - 1];
    const int quality = lowestQuality + dice.weighted({std::begin(weights), std::end(weights)});
    std::vector<int> kinds;
    // The table has a row for each level of a fairy; looking only at level 1 puts each kind in
    // once.
    for (const FairyLevel& row : allLevels())
        if (row.lv == 1 && bag::row(row.id).quality == quality)
            kinds.push_back(row.id);
    return dice.pick(kinds);
}

// Returns none without refusing, so feed can word its refusals differently for the eater and for
// the food.
std::optional<SCMDItemBase> ownedFairy(Session& session, int worldId) {
    const std::optional<SCMDItemBase> item = bag::find(session, worldId);
    return item && bag::row(item->b_cfg_id.value).type_1 == ItemType::FAIRY ? item : std::nullopt;
}

const Rule tellPosition(4500, [](Session& session, const Request&) {
    session.send(4500, SCMD4500{Kept<Board>(session, "fairyHunt").position});
});

const Rule hunt(4501, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD4501>();
    const int mode = wish.a_type.value, times = wish.b_times.value;
    // The number of hunts comes from the client; only a single one or the full dozen is accepted.
    if ((mode != CCMD4501::GOLD && mode != CCMD4501::DIAMONDS) || (times != 1 && times != mostHunts))
        return session.refuse("There is no such hunt.");
    const Currency money = mode == CCMD4501::GOLD ? Currency::gold : Currency::diamonds;
    const int pointFactor = activities::isRunning(session, doublePointsActivity) ? 2 : 1;
    Kept<Board> board(session, "fairyHunt");
    Dice dice = Dice::of(session);
    SCMD4501 result;
    for (int done = 0; done < times; ++done) {
        // Looked up anew for each hunt, since the position, and with it the price, may have
        // changed after the last catch.
        const HuntCost& cost = costAt(mode, board.position);
        const int price = money == Currency::gold ? cost.gold : cost.diamond;
        // A series that runs out of money ends here and still shows its catches. The first hunt
        // skips this check, so that pay refuses it and the player learns what is missing.
        if (done > 0 && purse::amount(session, money) < price)
            break;
        if (!purse::pay(session, money, price))
            return;
        const int caught = catchAt(board.position, dice);
        bag::give(session, caught);
        purse::add(session, Currency::fairyPoints, cost.point * pointFactor);
        result.a_list.push_back({caught, board.position});
        // From positions 1 to 4 there is an even chance to move one up; otherwise, and always
        // after position 5, the hunt goes back to 1.
        board.position = board.position < positions && dice.oneIn(2) ? board.position + 1 : 1;
    }
    session.send(4501, result);
    session.send(4500, SCMD4500{board.position});
});

const Rule feed(4502, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD4502>();
    std::optional<SCMDItemBase> eater = ownedFairy(session, wish.a_id);
    if (!eater)
        return session.refuse("That fairy is not with you.");
    // The experience needed to leave a level, for this fairy's kind. It is 0 at the last level,
    // which both the check below and the final experience rely on.
    const feedRules::Steps steps = [&](int level) { return levelOf(eater->b_cfg_id.value, level).exp; };
    feedRules::Standing standing{eater->g_strong.value, eater->j_exp};
    if (steps(standing.lv) == 0)
        return session.refuse("That fairy can grow no further.");

    // A set, so that a fairy named twice in the request is counted and eaten once.
    const std::set<int> eaten(wish.b_list.begin(), wish.b_list.end());
    for (const int worldId : eaten) {
        const std::optional<SCMDItemBase> food = ownedFairy(session, worldId);
        // One unfit fairy refuses the whole meal. Nothing has been changed by then, as the loop
        // only adds up experience.
        if (!food || food->c_role_id != 0 || worldId == wish.a_id)
            return session.refuse("Only spare fairies can be fed to another.");
        // Food is worth its level's eat_exp and the experience it had gathered towards its next
        // level.
        standing.exp += levelOf(food->b_cfg_id.value, food->g_strong.value).eat_exp + food->j_exp;
    }
    standing = feedRules::walk(steps, standing);
    eater->g_strong = standing.lv;
    // At the last level the surplus is dropped, since there is no further level for it to count
    // towards.
    eater->j_exp = steps(standing.lv) > 0 ? static_cast<int>(standing.exp) : 0;
    // The food goes and the eater is stored before the values are pushed, because addFairies reads
    // both level and kind from the bag.
    bag::discard(session, {eaten.begin(), eaten.end()});
    bag::change(session, *eater);
    heroes::pushValues(session);
});

const OnHeroValues addFairies([](Session& session, const SCMD1500Info& hero, heroes::Bonus& bonus, SCMD1501Info&) {
    for (const SCMDItemBase& fairy : bag::itemsOn(session, static_cast<int>(hero.a_mercId), ItemType::FAIRY)) {
        // A fairy's row holds the whole gain for its level, so the row of its present level is
        // enough and lower ones aren't added.
        const FairyLevel level = levelOf(fairy.b_cfg_id.value, fairy.g_strong.value);
        bonus.add(level.attr, level.gain);
    }
});

} // namespace
