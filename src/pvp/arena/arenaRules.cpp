/*
 * Works out the arena's closing hours, waiting times, prices, search hits and winners from the
 * arguments alone, with no state kept between calls. Times of day are cut into text parts first
 * and turned into seconds of the day where they are compared.
 */
#include "pvp/arena/arenaRules.h"

#include "core/time/TimeUtil.h"
#include "engine/base/numbers.h"
#include "engine/base/saturated.h"

#include <array>
#include <charconv>
#include <cmath>

namespace {

constexpr int ranksPerPriceStep = 10, highestChallengePrice = 600;

// Hours, minutes and seconds; those that are missing stay empty.
std::array<std::string, 3> partsOf(std::string_view timeOfDay) {
    std::array<std::string, 3> parts;
    std::size_t index = 0;
    // "{21,00,00}" gives "21", "00" and "00". A comma after the third part still raises the index,
    // so whatever follows it is dropped.
    for (const char letter : timeOfDay)
        if (letter == ',')
            ++index;
        else if (index < parts.size() && std::string_view("[]{}").find(letter) == std::string_view::npos)
            parts[index] += letter;
    return parts;
}

double secondOfDay(double hour, double minute, double second) {
    return hour * TimeUtil::SECONDS_ONE_HOUR + minute * TimeUtil::SECONDS_ONE_MIN + second;
}

double secondOfDay(std::string_view timeOfDay) {
    const auto [hour, minute, second] = partsOf(timeOfDay);
    return secondOfDay(parseNumber(hour), parseNumber(minute), parseNumber(second));
}

// Cuts the fraction towards zero; NaN and the infinities become 0.
int whole(double number) {
    return std::isfinite(number) ? saturated(static_cast<std::int64_t>(number)) : 0;
}

// The number must reach to the end of the text: "27" gives 27, while "27a", an empty text and a
// number too large for an int give 0.
int wholeNumberOr0(std::string_view text) {
    int number = 0;
    const char* end = text.data() + text.size();
    return std::from_chars(text.data(), end, number).ptr == end ? number : 0;
}

} // namespace

bool arenaRules::isClosedAt(double moment, std::string_view from, std::string_view until) {
    const TimeUtil::LocalDate date = TimeUtil::localDate(moment);
    // The fraction of the second counts too: half a second after 21:00:00 is 75600.5, already past
    // an `until` of 75600.
    const double now = secondOfDay(date.hour, date.minute, date.second) + (moment - std::floor(moment));
    return secondOfDay(from) <= now && now <= secondOfDay(until);
}

std::string arenaRules::hourAndMinute(std::string_view timeOfDay) {
    const auto parts = partsOf(timeOfDay);
    return parts[0] + ":" + parts[1];
}

int arenaRules::secondsUntil(int moment, double now) {
    return whole(moment - now);
}

int arenaRules::secondsUntilDaily(int moment, double now) {
    constexpr int day = TimeUtil::SECONDS_ONE_DAY;
    // Ten seconds past the moment, `left` is -10, and -10 % 86400 + 86400 gives 86390, the wait
    // until tomorrow. Exactly one day past it gives 0, thanks to the outer remainder.
    const int left = secondsUntil(moment, std::floor(now));
    return left >= 0 ? left : (left % day + day) % day;
}

// Begun units are charged in full: 5 a minute for 90 seconds is 7.5, so 8.
int arenaRules::clearingPrice(int perMinute, int coolDown) {
    return whole(std::ceil(1.0 * perMinute * coolDown / TimeUtil::SECONDS_ONE_MIN));
}

// Each begun ten ranks between us costs the base price once more. From rank 125 to rank 100 the
// gap is 25, which makes 3 steps, so a base of 20 gives 60. The cap of 600 holds only for players
// ranked above me; the others cost the plain base price.
int arenaRules::challengePrice(int basePrice, int myRank, int rank) {
    const double gap = 1.0 * myRank - rank;
    if (gap <= 0)
        return basePrice;
    return std::min(highestChallengePrice, whole(basePrice * std::ceil(gap / ranksPerPriceStep)));
}

bool arenaRules::matches(const SCMD5102Node& player, std::string_view search) {
    // An empty search is part of every name, so it matches everybody.
    return player.c_playerName.find(search) != std::string::npos || player.g_serverID.value == wholeNumberOr0(search);
}

bool arenaRules::isMyWin(const SCMD5104Node& record, int myId) {
    return (record.a_challengerID.value == myId) == (record.g_isSucc.value == 1);
}
