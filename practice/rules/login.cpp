// Which account a link belongs to.
#include "net/records/login.h"
#include "practice/game/Rule.h"

namespace {

// An account has a state of its own on each server. A channel that gives no name is known by its uid.
const Rule logIn(100, [](Session& session, const Request& request) {
    const auto login = request.as<CCMD100>();
    const bool named = login.a_Account.find_first_not_of(' ') != std::string::npos;
    session.signIn(login.b_serverId.toString() + "/" + (named ? login.a_Account : login.f_uid));
});

} // namespace
