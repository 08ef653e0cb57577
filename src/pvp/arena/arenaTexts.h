// The lines that the arena's screens put together.
#pragma once

#include "net/records/arena.h"

namespace arenaTexts {

std::string timeLeft(int seconds); // hours and minutes, and below an hour minutes and seconds
std::string rewardTime(int moment, int secondsLeft);
std::string recordLine(const SCMD5104Node& record, int myId, double now);
std::string supportGifts(const List<SCMD5106Node>& items);

std::string groupServers(const SCMD5103Node& group);
std::string groupNames(const SCMD5103Node& group); // from the login's list of servers
std::string groupRanks(const SCMD5103Node& group);

} // namespace arenaTexts
