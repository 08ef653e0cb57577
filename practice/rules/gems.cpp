// Like gems, and like runes, become the next one.
#include "net/records/items.h"
#include "practice/game/Rule.h"
#include "practice/rules/items.h"

namespace {

// Other things are composed by the same command; their rules answer for them.
const Rule combine(1215, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1215>();
    const ItemCfg* piece = bag::findRow(wish.a_id.value);
    if (!piece || piece->combine == 0)
        return;
    const int count = wish.b_num.value, price = count * piece->is_stack;
    if (price < 1 || bag::count(session, piece->id) < price)
        return session.refuse("You have too few of them.");
    bag::take(session, piece->id, price);
    bag::give(session, piece->combine, count);
    session.send(1215, SCMD1215{1});
});

} // namespace
