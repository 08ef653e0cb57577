// A wish is paid with the day's free wish, then with tickets, then with diamonds. Its prizes wait for their claim.
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/economy.h"
#include "practice/rules/items.h"
#include "practice/rules/rewards.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"
#include "welfare/wishing/wishingRules.h"

namespace {

using namespace wishingRules;

constexpr int onePrice = 30, tenPrice = 280, freeWishes = VIPTypeDefine::GOLD_PRAY_TYPE;

struct Cell {
    Reward prize;
    int weight = 0, ring = 0;
};

// The first five reward types happen to be the first five kinds of cell.
const std::vector<Cell>& board() {
    // The position of a cell is its number for the client, less one, so a change of order changes
    // the board that is shown. The weights add up to 104, which gives the first gold cell 16
    // chances in 104 and the first hero 1. The list is built once and stays in place, which wish
    // needs for its arithmetic with addresses.
    static const auto& cells = forever(new std::vector<Cell>{{{AwardType::hero, 106, 1}, 1, 2},
                                                             {{AwardType::gold, 0, 2000}, 16},
                                                             {{AwardType::item, 4001, 3}, 12},
                                                             {{AwardType::crystals, 0, 40}, 14},
                                                             {{AwardType::item, 1006, 1}, 2, 1},
                                                             {{AwardType::diamonds, 0, 20}, 10},
                                                             {{AwardType::item, 1202, 1}, 6},
                                                             {{AwardType::gold, 0, 5000}, 10},
                                                             {{AwardType::diamonds, 0, 300}, 1, 1},
                                                             {{AwardType::item, 4002, 1}, 8},
                                                             {{AwardType::crystals, 0, 100}, 6},
                                                             {{AwardType::hero, 113, 1}, 3},
                                                             {{AwardType::item, 1303, 1}, 2, 1},
                                                             {{AwardType::gold, 0, 20000}, 3},
                                                             {{AwardType::item, 1103, 1}, 4},
                                                             {{AwardType::hero, 111, 1}, 6}});
    return cells;
}

// Prizes that were drawn but not yet given. They lie in the account's state, so they outlast the
// session.
struct Pool {
    Rewards unclaimed;
};
BOOST_DESCRIBE_STRUCT(Pool, (), (unclaimed))

SCMD4015 stateOf(Session& session) {
    return {
        .a_type = poolType, .c_run = vip::usesLeft(session, freeWishes), .e_1_cost = onePrice, .f_10_cost = tenPrice};
}

bool payFor(Session& session, int times) {
    const int ticket = sampleTables::systemValue(ticketValue);
    // The price depends on the free wishes left and the tickets in the bag, so it has to be worked
    // out before either is used up. Diamonds are paid next, and a failed payment therefore costs
    // no free wish and no ticket.
    const int price = priceOf(times, stateOf(session), bag::count(session, ticket));
    if (price > 0 && !purse::pay(session, Currency::diamonds, price))
        return false;
    // Books no more free wishes than are made: with 3 left, a single wish books 1. With 1 left,
    // ten wishes book 1 as well, and 9 remain for the other means.
    const int free = std::min(vip::usesLeft(session, freeWishes), times);
    vip::countUse(session, freeWishes, free);
    if (times > free)
        bag::take(session, ticket, times - free);
    return true;
}

void addHit(SCMD4016& result, int cell, int times, const Reward& won) {
    // Each hit goes into the list, but the totals cover diamonds, crystals and gold alone. Items
    // and heroes show up through their cell number.
    result.b_list.push_back({cell, times});
    if (won.a_type.value == AwardType::diamonds)
        result.c_diamond = result.c_diamond.value + won.c_num;
    else if (won.a_type.value == AwardType::crystals)
        result.d_crystal = result.d_crystal.value + won.c_num;
    else if (won.a_type.value == AwardType::gold)
        result.e_gold += won.c_num;
}

void sendState(Session& session) {
    session.send(4015, stateOf(session));
}

const Rule tellState(4015, [](Session& session, const Request&) { sendState(session); });
// The free wishes are counted by the day, so the client needs the new number when the day changes.
const OnNewDay renew(sendState);

const Rule tellBoard(4014, [](Session& session, const Request&) {
    SCMD4014 record{.a_type = poolType};
    // Counts up before use, so the cells are numbered from 1, in step with the index + 1 that wish
    // reports.
    for (int number = 0; const Cell& cell : board())
        record.b_list.push_back({++number, cell.prize.a_type, cell.prize.b_cfg, cell.prize.c_num, cell.ring});
    session.send(4014, record);
});

const Rule wish(4016, [](Session& session, const Request& request) {
    const int times = request.as<CCMD4016>().b_times.value;
    if (times != oneDraw && times != tenDraws)
        return session.refuse("Wish once or ten times.");
    if (!payFor(session, times))
        return;

    // Opened after the payment went through. The prizes are stored here and handed out by claim,
    // or at the next login.
    Kept<Pool> pool(session, "wishingPool");
    std::map<int, int> hits; // by index
    Dice dice = Dice::of(session);
    // pick returns a reference into the board, so its distance from the first cell is the index. A
    // copy of the cell would make this subtraction meaningless.
    for (int done = 0; done < times; ++done)
        ++hits[static_cast<int>(&dice.pick(board(), &Cell::weight) - board().data())];
    SCMD4016 result{.a_type = poolType};
    for (const auto& [index, count] : hits) {
        // A copy, so that the multiplication leaves the board alone. Hits on one cell become one
        // reward: three times 2000 gold is a single prize of 6000.
        Reward won = board()[index].prize;
        won.c_num *= count;
        addHit(result, index + 1, count, won);
        // Appended, so prizes of an earlier wish that are still waiting are kept and claimed along
        // with these.
        pool.unclaimed.push_back(won);
    }
    session.send(4016, result);
    // Sent after the result, since the wish may have used up free ones.
    sendState(session);
});

Rewards takeUnclaimed(Session& session) {
    Kept<Pool> pool(session, "wishingPool");
    // Empties the pool in the same step that hands out its contents, so the claim and the login
    // hook cannot both give the same prizes.
    return std::exchange(pool.unclaimed, {});
}

const Rule claim(4017, [](Session& session, const Request&) {
    session.allowRepetition(); // the next wish is claimed in the same words
    rewards::give(session, takeUnclaimed(session));
});

// Of a wish whose player left before the light had stopped.
const OnLoggedIn bringWhatWasLeft([](Session& session) { rewards::giveAndShow(session, takeUnclaimed(session)); });

} // namespace
