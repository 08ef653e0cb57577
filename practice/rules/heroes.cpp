// The roster, with each hero's values worked out from its template, its level and its gear.
#include "practice/rules/heroes.h"

#include "engine/base/numbers.h"
#include "heroes/roster/MercAttCfgVo.h"
#include "heroes/roster/MercBaseInfo.h"
#include "net/records/heroes.h"
#include "practice/game/Rule.h"
#include "practice/rules/items.h"
#include "practice/sampleTables.h"

#include <algorithm>

namespace {

// The player's own hero is the one that was picked when the role was made.
List<SCMD1500Info> roster(Session& session) {
    List<SCMD1500Info> list;
    for (const Value& hero : session.state()["heroes"].array()) {
        list.push_back(fromValue<SCMD1500Info>(hero));
        if (hero["_isPlayer"].toFlag())
            list.back().b_mercCfgId = session.state()["role"]["g_creatCfg"].toInt();
    }
    return list;
}

MercAttCfgVo growthOf(int mercCfgId) {
    static const auto rows = sampleTables::rows<MercAttCfgVo>("BIN/LoadJIT/yl_att.xml");
    const auto found = std::ranges::find(rows, mercCfgId, &MercAttCfgVo::mercId);
    return found == rows.end() ? MercAttCfgVo() : *found;
}

SCMD1501Info valuesOf(Session& session, const SCMD1500Info& hero) {
    const MercAttCfgVo growth = growthOf(hero.b_mercCfgId.value);
    const int levels = hero.c_lv.value - 1;
    SCMD1501Info values{.a_mercId = hero.a_mercId,
                        .b_mercCfgId = hero.b_mercCfgId,
                        .e_maxHp = toInt32(growth.hpValue + levels * growth.hpFactor),
                        .h_att = toInt32(growth.attValue + levels * growth.attFactor),
                        .i_def = toInt32(growth.defValue + levels * growth.defFactor)};
    for (const ItemCfg* gear : bag::wornBy(session, static_cast<int>(hero.a_mercId))) {
        values.e_maxHp += gear->hp;
        values.h_att += gear->att;
        values.i_def += gear->def;
    }
    values.d_hp = values.e_maxHp;
    return values;
}

void pushExtendedRecords(Session& session) {
    SCMD1501 records;
    for (const SCMD1500Info& hero : roster(session))
        records.a_mercList.push_back(valuesOf(session, hero));
    session.send(1501, records);
}

void pushFightPoint(Session& session) {
    constexpr int healthPerPoint = 5;
    int point = 0;
    for (const SCMD1500Info& hero : roster(session)) {
        if (hero.d_chuzhan.value == MercBaseInfo::BATTLE_TEAM) {
            const SCMD1501Info values = valuesOf(session, hero);
            point += values.h_att + values.i_def + values.e_maxHp / healthPerPoint;
        }
    }
    session.send(1522, SCMD1522{point});
}

const Rule sendRoster(1500, [](Session& session, const Request&) { heroes::pushRoster(session); });

const Rule sendFightPoint(1522, [](Session& session, const Request&) { pushFightPoint(session); });

} // namespace

// The client drops base records that come before any extended one.
void heroes::pushRoster(Session& session) {
    pushExtendedRecords(session);
    session.send(1500, SCMD1500{roster(session)});
}

void heroes::pushValues(Session& session) {
    pushExtendedRecords(session);
    pushFightPoint(session);
}
