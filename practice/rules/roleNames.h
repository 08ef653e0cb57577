// The names on the account's server, of which each belongs to one player.
#pragma once

#include <string>

class Session;

namespace roleNames {

bool isTaken(Session& session, const std::string& name); // by another account's role, or by one of the cast

} // namespace roleNames
