// An account's VIP level, which goes by the diamonds that it has bought, and what the level allows.
// Privileges are named by the codes of `VIPTypeDefine`.
#pragma once

#include "practice/game/hooks.h"
#include "vip/VIPTypeDefine.h"

namespace vip {

int level(Session& session);

// From the client's own table: -1 for no limit, 0 for a level that the table lacks.
int limitAt(int level, int privilege);
int limit(Session& session, int privilege);
int levelWithMore(Session& session, int privilege); // the next one that raises the limit, or 0

// For a privilege that is so many times a day. The VIP page shows these counts.
int usedToday(Session& session, int privilege);
bool hasUsesLeft(Session& session, int privilege);
int usesLeft(Session& session, int privilege); // of one that has a limit
void countUse(Session& session, int privilege, int times = 1);

} // namespace vip

// A payment was credited: the diamonds bought, without the first charge's double and other bonuses.
using OnRecharged = Hook<struct Recharged, int>;
using OnFirstCharge = Hook<struct FirstCharge>; // just before that, once for an account
using OnVipRaised = Hook<struct VipRaised>;     // the payment has raised the level
