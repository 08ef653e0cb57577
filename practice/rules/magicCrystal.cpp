// Three draws a day, each dearer than the one before. Every draw pays more than its price.
#include "net/records/welfare.h"
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/economy.h"

#include <algorithm>

namespace {

// The index is the number of draws already made today, and the array's length sets how many draws
// a day has, so another price here also allows another draw.
constexpr int prices[] = {50, 150, 500};
constexpr int drawsADay = std::ssize(prices);

struct Crystal {
    int draws = 0; // today
};
BOOST_DESCRIBE_STRUCT(Crystal, (), (draws))

void sendPrice(Session& session, const Crystal& crystal) {
    // After the third draw the index would be 3, past the end, so it is held at 2: the client
    // hears of 0 draws left and a price of 500.
    session.send(
        4006, SCMD4006{.a_times = drawsADay - crystal.draws, .b_num = prices[std::min(crystal.draws, drawsADay - 1)]});
}

const Rule tellPrice(4006, [](Session& session, const Request&) {
    sendPrice(session, Kept<Crystal>(session, "magicCrystal"));
});

const Rule draw(4007, [](Session& session, const Request&) {
    Kept<Crystal> crystal(session, "magicCrystal");
    // This check also keeps the index into prices within 0 to 2.
    if (crystal.draws >= drawsADay)
        return session.refuse("The crystal rests until tomorrow.");
    const int price = prices[crystal.draws];
    if (!purse::pay(session, Currency::diamonds, price))
        return;
    ++crystal.draws;
    // A draw for 150 pays back the 150 and something between 15 and 75 on top.
    const int prize = price + Dice::of(session).between(price / 10, price / 2);
    purse::add(session, Currency::diamonds, prize);
    session.send(4007, SCMD4007{prize});
    sendPrice(session, crystal);
});

const OnNewDay renew([](Session& session) { sendPrice(session, Kept<Crystal>(session, "magicCrystal")); });

} // namespace
