// The offer of more tries at a stage, for a player who has none left.
#pragma once

struct SCMD9002;

void offerTries(const SCMD9002& refusal); // its words stand in for an offer that the server has not told yet
