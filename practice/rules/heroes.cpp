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

Value::Array& stored(Session& session) {
    return session.state().edit("heroes").editArray();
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
    for (const SCMD1500Info& hero : heroes::all(session))
        records.a_mercList.push_back(valuesOf(session, hero));
    session.send(1501, records);
}

void pushFightPoint(Session& session) {
    constexpr int healthPerPoint = 5;
    int point = 0;
    for (const SCMD1500Info& hero : heroes::all(session)) {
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

// The player's own hero is the one that was picked when the role was made.
List<SCMD1500Info> heroes::all(Session& session) {
    List<SCMD1500Info> list;
    for (const Value& hero : session.state()["heroes"].array()) {
        list.push_back(fromValue<SCMD1500Info>(hero));
        if (hero["_isPlayer"].toFlag())
            list.back().b_mercCfgId = session.state()["role"]["g_creatCfg"].toInt();
    }
    return list;
}

std::optional<SCMD1500Info> heroes::find(Session& session, unsigned mercId) {
    const List<SCMD1500Info> roster = all(session);
    const auto found = std::ranges::find(roster, mercId, &SCMD1500Info::a_mercId);
    return found == roster.end() ? std::nullopt : std::optional(*found);
}

unsigned heroes::add(Session& session, int cfgId, int level) {
    const auto mercId = static_cast<unsigned>(session.state()["nextHeroId"].toInt());
    session.state().set("nextHeroId", mercId + 1);
    stored(session).push_back(toValue(SCMD1500Info{.a_mercId = mercId, .b_mercCfgId = cfgId, .c_lv = level}));
    pushRoster(session);
    return mercId;
}

void heroes::change(Session& session, const SCMD1500Info& hero) {
    const auto found = std::ranges::find_if(
        stored(session), [&](const Value& other) { return other["a_mercId"].toInt64() == hero.a_mercId; });
    if (found == stored(session).end())
        throw std::invalid_argument("there is no hero " + std::to_string(hero.a_mercId));
    const Value fields = toValue(hero);
    for (const auto& [name, value] : fields.object())
        found->set(name, value);
    if ((*found)["_isPlayer"].toFlag())
        session.state().edit("role").set("g_creatCfg", hero.b_mercCfgId.value);
    pushRoster(session);
    pushFightPoint(session);
}

void heroes::remove(Session& session, const std::vector<unsigned>& mercIds) {
    SCMD1502 gone;
    for (const unsigned mercId : mercIds) {
        if (!std::erase_if(stored(session), [&](const Value& hero) { return hero["a_mercId"].toInt64() == mercId; }))
            continue;
        bag::undress(session, static_cast<int>(mercId));
        gone.a_mercList.push_back({mercId});
    }
    if (gone.a_mercList.empty())
        return;
    session.send(1502, gone);
    pushFightPoint(session);
}

// The client drops base records that come before any extended one.
void heroes::pushRoster(Session& session) {
    pushExtendedRecords(session);
    session.send(1500, SCMD1500{all(session)});
}

void heroes::pushValues(Session& session) {
    pushExtendedRecords(session);
    pushFightPoint(session);
}
