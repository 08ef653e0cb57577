// Composing takes a row's materials and the smith's fee, and gives the row's piece. The forge lists pieces that no
// young hero can wear, and its client doesn't ask whether the player is sure.
#include "items/compose/EquipComposeCfg.h"
#include "net/records/items.h"
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/sampleTables.h"

#include <algorithm>

namespace {

bool mayWear(const SCMD1500Info& hero, const ItemCfg& piece) {
    const MercInitCfgVo* kind = heroTables::templateOf(hero.b_mercCfgId.value);
    return piece.level <= hero.c_lv.value && (piece.career == 0 || (kind && piece.career == kind->career));
}

const Rule compose(1216, [](Session& session, const Request& request) {
    const auto rows = sampleTables::rows<EquipComposeCfg>("LoadJIT/equip_compose.xml");
    const auto row = std::ranges::find(rows, request.as<CCMD1216>().id.value, &EquipComposeCfg::id);
    if (row == rows.end())
        return session.refuse("The smith knows no such piece.");
    const ItemCfg& piece = bag::row(row->item_id);
    if (std::ranges::none_of(heroes::all(session), [&](const SCMD1500Info& hero) { return mayWear(hero, piece); }))
        return session.refuse("None of your heroes could wear that yet.");
    for (const auto& [id, count] : row->materials())
        if (bag::count(session, id) < count)
            return session.refuse("You lack some of the materials.");
    if (!purse::pay(session, Currency::gold, session.state()["smithsFee"].toInt()))
        return;

    for (const auto& [id, count] : row->materials())
        bag::take(session, id, count);
    bag::give(session, piece.id);
    session.send(1216, SCMD1216{piece.id});
});

} // namespace
