// The world chat as one account hears it. Its lines last until the server ends.
#pragma once

#include <string>

class Session;

namespace worldChat {

constexpr int heroHallInvitation = 10, teamBattleInvitation = 11;

// `who` is one of the cast, or the player's own id. Each is kept for the history and pushed.
void say(Session& session, int who, std::string text);
void invite(Session& session, int who, std::string text, int type, int room);

// The time of a line that is said now. It is a second ahead, for the client shows "now" only until its time has passed.
int justNow();

} // namespace worldChat
