// What the bag's commands change.
#include "net/records/items.h"
#include "practice/game/Rule.h"

namespace {

constexpr int noSuchItem = 1;

const Rule putOn(1203, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1203>();
    for (Value& item : session.state().edit("bag").editArray())
        if (item["a_world_id"].toInt64() == wish.b_item_id)
            return item.set("c_role_id", wish.a_role_id);
    session.refuse(noSuchItem, "That item is not in your bag.");
});

} // namespace
