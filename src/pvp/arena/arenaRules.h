// The arena's times, prices and search. Moments are seconds of the server's clock.
#pragma once

#include "net/records/arena.h"

namespace arenaRules {

// System values.
constexpr int ranksPerServerValue = 169, closesAtValue = 170, reopensAtValue = 183;
constexpr int minutePriceValue = 173, challengePriceValue = 174, supportLimitValue = 175;

// Both are times of day as the system values write them, "{21,00,00}", in the device's time zone.
bool isClosedAt(double moment, std::string_view from, std::string_view until); // both ends included
std::string hourAndMinute(std::string_view timeOfDay);                         // "21:00", with the digits as they stand

int secondsUntil(int moment, double now);      // without the fraction; negative once it has passed
int secondsUntilDaily(int moment, double now); // to the moment, or to its next return on a later day

int clearingPrice(int perMinute, int coolDown);
int challengePrice(int basePrice, int myRank, int rank);

bool matches(const SCMD5102Node& player, std::string_view search); // by a part of the name, or by the server
bool isMyWin(const SCMD5104Node& record, int myId);

} // namespace arenaRules
