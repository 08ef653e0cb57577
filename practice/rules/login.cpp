// Which account a link belongs to, and the making of its role.
#include "net/records/login.h"
#include "practice/game/Rule.h"
#include "practice/game/World.h"
#include "practice/rules/roleNames.h"

#include <algorithm>

namespace {

bool hasRole(const Value& state) {
    return state["hasRole"].toFlag();
}

// An account has a state of its own on each server.
const Rule logIn(100, [](Session& session, const Request& request) {
    const auto login = request.as<CCMD100>();
    session.signIn(login.b_serverId.toString() + "/" + login.f_uid);
    session.inMemory<LastAnswers>().onLogin(login.e_ReConnect.value != 0);
    if (!hasRole(session.state()))
        session.refuseWith("noRole");
});

// A request that is sent again after a reconnection finds its role made, and changes nothing.
const Rule createRole(102, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD102>();
    Value& state = session.state();
    if (hasRole(state))
        return;

    if (wish.b_userName.find_first_not_of(' ') == std::string::npos || roleNames::isTaken(session, wish.b_userName))
        return session.refuseWith("roleRefused");

    const auto earlierRoles =
        std::ranges::count_if(session.world.accounts, [](const auto& other) { return hasRole(other.second); });
    state.set("userId", state["userId"].toInt() + earlierRoles);
    state.set("hasRole", true);
    const bool playsIntroduction = state["playsIntroduction"].toFlag();
    Value& role = state.edit("role");
    role.set("h_isBattle", playsIntroduction ? 1 : 0);
    role.set("a_userName", std::string(wish.b_userName));
    role.set("b_sex", wish.c_sex.value);
    role.set("f_headIcon", wish.m_role_cfg.value);
    role.set("g_creatCfg", wish.m_role_cfg.value);
});

// In a login's last requests, and once more on a new link if the last one died before the answer.
const Rule welcome(4917, [](Session& session, const Request&) { OnLoggedIn::run(session); });

} // namespace
