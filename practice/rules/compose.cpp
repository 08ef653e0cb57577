// Composing takes a row's materials and the smith's fee, and gives the row's piece.
// A new account cannot pay the fee: the refusal shows its player the way to the alchemy.
#include "items/compose/EquipComposeCfg.h"
#include "net/records/items.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/items.h"
#include "practice/sampleTables.h"

#include <algorithm>

namespace {

const Rule compose(1216, [](Session& session, const Request& request) {
    const auto rows = sampleTables::rows<EquipComposeCfg>("LoadJIT/equip_compose.xml");
    const auto row = std::ranges::find(rows, request.as<CCMD1216>().id.value, &EquipComposeCfg::id);
    if (row == rows.end())
        return session.refuse("The smith knows no such piece.");
    for (const auto& [id, count] : row->materials())
        if (bag::count(session, id) < count)
            return session.refuse("You lack some of the materials.");
    if (!purse::pay(session, Currency::gold, session.state()["smithsFee"].toInt()))
        return;

    for (const auto& [id, count] : row->materials())
        bag::take(session, id, count);
    bag::give(session, row->item_id);
    session.send(1216, SCMD1216{row->item_id});
});

} // namespace
