// How many sweeps of a copy the player has asked for at once. Their result doesn't tell.
#pragma once

namespace askedSweeps {

void note(int copyId, int times);
int timesOf(int copyId); // the last time; 1 if he hasn't yet

} // namespace askedSweeps
