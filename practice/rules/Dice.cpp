/*
 * Makes repeatable dice from a 64-bit state; the account's counter "nextDice" gives each new set
 * its own seed, and every bounded roll goes through below().
 */
#include "practice/rules/Dice.h"

#include "practice/game/Session.h"

#include <numeric>
#include <stdexcept>

Dice Dice::of(Session& session) {
    const std::int64_t number = session.state()["nextDice"].toInt64();
    session.state().set("nextDice", number + 1);
    std::uint64_t seed = number;
    // The name is mixed in letter by letter, so accounts with equal counters roll differently.
    for (const unsigned char letter : session.accountName())
        seed = Dice(seed).next() ^ letter;
    return Dice(Dice(seed).next());
}

// SplitMix64, for which neighbouring seeds are as good as any.
std::uint64_t Dice::next() {
    std::uint64_t bits = state += 0x9E3779B97F4A7C15;
    bits = (bits ^ (bits >> 30)) * 0xBF58476D1CE4E5B9;
    bits = (bits ^ (bits >> 27)) * 0x94D049BB133111EB;
    return bits ^ (bits >> 31);
}

int Dice::below(int count) {
    if (count <= 0)
        throw std::invalid_argument("the dice have nothing to choose from");
    return static_cast<int>(next() % static_cast<std::uint64_t>(count));
}

int Dice::between(int low, int high) {
    return low + below(high - low + 1);
}

int Dice::weighted(const std::vector<int>& weights) {
    // Weights 1, 3 and 6 make a total of 10. A roll of 5 loses 1, then 3, and the remaining 1 is
    // below 6, so the index is 2.
    int roll = below(std::accumulate(weights.begin(), weights.end(), 0));
    int index = 0;
    while (roll >= weights[index])
        roll -= weights[index++];
    return index;
}
