/*
 * Draws everything from one Mersenne Twister made on first use. Seeding restarts that shared
 * generator, so it affects every later draw in the process.
 */
#include "engine/base/chance.h"

#include <random>

namespace {

std::mt19937& generator() {
    static std::mt19937 instance{std::random_device()()};
    return instance;
}

} // namespace

std::size_t chance::below(std::size_t count) {
    return count == 0 ? 0 : std::uniform_int_distribution<std::size_t>(0, count - 1)(generator());
}

double chance::fraction() {
    // Dividing by one more than the highest draw, 2^32, keeps the result below 1.
    return double(generator()()) / (std::mt19937::max() + 1.0);
}

void chance::seed(std::uint32_t value) {
    generator().seed(value);
}
