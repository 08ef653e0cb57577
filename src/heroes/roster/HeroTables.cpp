#include "heroes/roster/HeroTables.h"

#include "core/config/AccountInfo.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/idList.h"
#include "core/tables/lazyRow.h"
#include "engine/base/findIn.h"

#include <algorithm>

namespace {

constexpr int mainRolesValue = 30;
constexpr int mainTpRolesValue = 36;

std::vector<int> idsOfValue(int id) {
    return idList(EntryMgr::getInstance().getSysValue(id).value_or(""));
}

} // namespace

HeroTables::HeroTables() : mainRoles(idsOfValue(mainRolesValue)), mainTpRoles(idsOfValue(mainTpRolesValue)) {}

const MercInitCfgVo* HeroTables::getMercInitCfgVo(int mercCfgId) {
    MercInitCfgVo* kind = lazyRow(templates, "yl_cs.cfg", mercCfgId);
    if (kind && isMainHero(*kind) && tableNames.try_emplace(mercCfgId, kind->name).second)
        kind->name = withNickname(kind->name, std::string(AccountInfo::nickName));
    return kind;
}

void HeroTables::nameChange() {
    for (auto& [id, name] : std::exchange(tableNames, {}))
        templates->GetItem(id)->name = std::move(name);
}

const MercAttCfgVo* HeroTables::getAttCfgByMercId(int mercCfgId) {
    return lazyRow(attributes, "yl_att.cfg", mercCfgId);
}

const MercSkillCfgVo* HeroTables::getSkillVoByMercId(int mercCfgId) {
    if (!skills)
        skills = heroRows::readSkills({"yl_skill.xml", "item"});
    return findIn(*skills, mercCfgId);
}

const MercExpCfgVo* HeroTables::getExpCfgByMercIdAndLv(int star, int lv) {
    if (!experience)
        experience = heroRows::readExperience({"yl_exp.xml", "item"});
    return findIn(*experience, std::pair(star, lv));
}

const std::map<int, MercTuPoCfgVo>& HeroTables::breakthroughRules() {
    if (!breakthroughs)
        breakthroughs = XMLParser::parseItemToDic(&MercTuPoCfgVo::id, {"yl_tp.xml", "item"});
    return *breakthroughs;
}

const MercTuPoCfgVo* HeroTables::getTpVoByStar(int star) {
    return findIn(breakthroughRules(), star);
}

std::map<int, MercZhaoHuanCfgVo>& HeroTables::summonKinds() {
    if (!summons)
        summons = heroRows::readSummons({"yl_zh.xml", "item"});
    return *summons;
}

MercZhaoHuanCfgVo* HeroTables::getZhVo(int type) {
    return findIn(summonKinds(), type);
}

std::vector<MercZhaoHuanCfgVo*> HeroTables::getZhVoArray(bool isFree) {
    std::vector<MercZhaoHuanCfgVo*> rows;
    for (auto& [type, row] : summonKinds())
        if ((row.freeStartTime > 0) == isFree)
            rows.push_back(&row);
    return rows;
}

std::vector<MercComboVo>& HeroTables::getComboCfg() {
    if (!combos)
        combos = heroRows::readCombos({"yl_combo.xml", "item"});
    return *combos;
}

const std::map<int, MercZhuanzhiVo>& HeroTables::getZhuanZhiVo() {
    if (!classChanges)
        classChanges = heroRows::readClassChanges({"yl_zhuanzhi.xml", "item"});
    return *classChanges;
}

std::vector<int> HeroTables::getAllTpId() {
    std::vector<int> ids;
    for (const auto& [star, rule] : breakthroughRules())
        if (rule.tpId > 0)
            ids.push_back(rule.tpId);
    return ids;
}

int HeroTables::getCreatMain() {
    const MercInitCfgVo* kind = getMercInitCfgVo(AccountInfo::creat_cfg);
    return kind ? kind->mainId : 0;
}

bool HeroTables::isMainHero(const MercInitCfgVo& kind) const {
    return std::ranges::count(mainRoles, kind.mainId) > 0;
}

bool HeroTables::isBreakthroughMaterial(int mercCfgId) {
    return std::ranges::count(mainTpRoles, mercCfgId) > 0 || std::ranges::count(getAllTpId(), mercCfgId) > 0;
}
