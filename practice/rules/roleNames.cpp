/*
 * Tells whether a role name is in use on the account's server, by another account or by the cast.
 */
#include "practice/rules/roleNames.h"

#include "practice/cast.h"
#include "practice/game/Session.h"
#include "practice/game/World.h"

#include <algorithm>

bool roleNames::isTaken(Session& session, const std::string& name) {
    // Keeps the slash: "3/anna" gives "3/", which does not match accounts of server "31/".
    const std::string server = session.accountName().substr(0, session.accountName().find('/') + 1);
    const auto bearsName = [&](const auto& account) {
        // The account's own name does not count as taken.
        return account.first != session.accountName() && account.first.starts_with(server) &&
               account.second["hasRole"].toFlag() && account.second["role"]["a_userName"].toText() == name;
    };
    const cast::Player* player = cast::named(name);
    return (player && server == std::to_string(player->server) + "/") ||
           std::ranges::any_of(session.world.accounts, bearsName);
}
