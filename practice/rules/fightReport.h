// The letter to a player who hasn't read how his fight went. It tells all that the result would have told.
#pragma once

class Session;
struct LastFight;

void sendFightReport(Session& session, const LastFight& fight);
