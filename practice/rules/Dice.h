// Dice that fall the same way on every machine: whole numbers only, and no distribution of the standard library.
// Roll once a statement, since compilers work out a call's arguments in different orders.
#pragma once

#include <cstdint>
#include <iterator>
#include <vector>

class Session;

class Dice {
public:
    explicit Dice(std::uint64_t seed) : state(seed) {}

    // The account's next dice: they follow from its name and their number.
    static Dice of(Session& session);

    std::uint64_t next();           // also as a seed for other dice
    int below(int count);           // from 0 to count - 1; throws unless there is something to choose from
    int between(int low, int high); // both included
    bool oneIn(int count) { return below(count) == 0; }
    bool percent(int chance) { return below(100) < chance; }
    int weighted(const std::vector<int>& weights); // an index, as likely as its weight

    const auto& pick(const auto& choices) {
        return *std::next(std::begin(choices), below(static_cast<int>(std::size(choices))));
    }

    // `pick(rows, &Row::weight)`
    template <class Row>
    const Row& pick(const std::vector<Row>& rows, int Row::*weight) {
        std::vector<int> weights;
        for (const Row& row : rows)
            weights.push_back(row.*weight);
        return rows[weighted(weights)];
    }

    void shuffle(auto& items) {
        for (int left = static_cast<int>(std::size(items)); left > 1; --left)
            std::swap(items[left - 1], items[below(left)]);
    }

private:
    std::uint64_t state;
};
