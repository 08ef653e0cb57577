// A list of rewards, paid in one call: `rewards::giveAndShow(session, {{AwardType::item, 3001, 5}, {AwardType::gold, 0,
// 500}})`. In a data file or a kept struct it is a `Rewards` too: `[{"a_type": 1, "b_cfg": 3001, "c_num": 5}]`.
#pragma once

#include "net/records/items.h"
#include "tips/awards/awardRules.h"

class Session;

using Reward = SCMD1299Info;
using Rewards = List<Reward>;

namespace rewards {

// Items, heroes, currencies and the team's experience. Throws, before anything is paid, for a type without a payer.
void give(Session& session, const Rewards& list);
void giveAndShow(Session& session, const Rewards& list); // with the client's reward pop-up

// For a type that only one feature knows, at file scope in its rules:
// `const rewards::Payer devotion(AwardType::contribution, [](Session& session, const Reward& reward) { ... });`
struct Payer {
    using Function = void (*)(Session&, const Reward&);

    Payer(int type, Function pay);
};

} // namespace rewards
