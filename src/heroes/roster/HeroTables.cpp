/*
 * Gives access to the hero tables by id or by star grade, and tells main heroes and breakthrough
 * materials apart. The constructor reads two id lists from the system values and gives each table
 * its reader function. Rows stay as read except for the names of main heroes: a fetch writes the
 * player's nickname into the template and saves the table's name, and a reset puts the saved names
 * back.
 */
#include "heroes/roster/HeroTables.h"

#include "core/config/AccountInfo.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/binaryTable.h"
#include "core/tables/idList.h"
#include "engine/base/findIn.h"

#include <algorithm>

namespace {

constexpr int mainRolesValue = 30;
constexpr int mainTpRolesValue = 36;

std::vector<int> idsOfValue(int id) {
    return idList(EntryMgr::getInstance().getSysValue(id).value_or(""));
}

XMLParser::Source itemsOf(const char* fileName) {
    return {fileName, "item"};
}

} // namespace

// The id lists are fetched during construction and not renewed afterwards.
HeroTables::HeroTables()
    : mainRoles(idsOfValue(mainRolesValue)), mainTpRoles(idsOfValue(mainTpRolesValue)),
      templates([] { return readBinaryTable<MercInitCfgVo>("yl_cs.cfg"); }),
      attributes([] { return readBinaryTable<MercAttCfgVo>("yl_att.cfg"); }),
      skills([] { return heroRows::readSkills(itemsOf("yl_skill.xml")); }),
      experience([] { return heroRows::readExperience(itemsOf("yl_exp.xml")); }),
      breakthroughs([] { return XMLParser::parseItemToDic(&MercTuPoCfgVo::id, itemsOf("yl_tp.xml")); }),
      classChanges([] { return heroRows::readClassChanges(itemsOf("yl_zhuanzhi.xml")); }),
      summons([] { return heroRows::readSummons(itemsOf("yl_zh.xml")); }),
      combos([] { return heroRows::readCombos(itemsOf("yl_combo.xml")); }) {}

const MercInitCfgVo* HeroTables::getMercInitCfgVo(int mercCfgId) {
    MercInitCfgVo* kind = templates->GetItem(mercCfgId);
    // `try_emplace` succeeds only on the first fetch, and it must save the name before the next
    // line overwrites it. Later fetches skip the replacement.
    if (kind && isMainHero(*kind) && tableNames.try_emplace(mercCfgId, kind->name).second)
        kind->name = withNickname(kind->name, std::string(AccountInfo::nickName));
    return kind;
}

void HeroTables::nameChange() {
    // Emptying the record lets the next fetch insert the nickname that holds then. Until that
    // fetch, pointers handed out earlier show the name with its placeholder. The lookup can't
    // miss, since only templates that were found get recorded.
    for (auto& [id, name] : std::exchange(tableNames, {}))
        templates->GetItem(id)->name = std::move(name);
}

const MercAttCfgVo* HeroTables::getAttCfgByMercId(int mercCfgId) const {
    return attributes->GetItem(mercCfgId);
}

const MercSkillCfgVo* HeroTables::getSkillVoByMercId(int mercCfgId) const {
    return findIn(*skills, mercCfgId);
}

const MercExpCfgVo* HeroTables::getExpCfgByMercIdAndLv(int star, int lv) const {
    return findIn(*experience, std::pair(star, lv));
}

const MercTuPoCfgVo* HeroTables::getTpVoByStar(int star) const {
    return findIn(*breakthroughs, star);
}

const MercZhaoHuanCfgVo* HeroTables::getZhVo(int type) const {
    return findIn(*summons, type);
}

std::vector<const MercZhaoHuanCfgVo*> HeroTables::getZhVoArray(bool isFree) const {
    std::vector<const MercZhaoHuanCfgVo*> rows;
    for (const auto& [type, row] : *summons)
        if ((row.freeStartTime > 0) == isFree)
            rows.push_back(&row);
    return rows;
}

// Grades without a material hero are left out; two grades that share one give its id twice.
std::vector<int> HeroTables::getAllTpId() const {
    std::vector<int> ids;
    for (const auto& [star, rule] : *breakthroughs)
        if (rule.tpId > 0)
            ids.push_back(rule.tpId);
    return ids;
}

int HeroTables::getCreatMain() {
    const MercInitCfgVo* kind = getMercInitCfgVo(AccountInfo::creat_cfg);
    return kind ? kind->mainId : 0;
}

// Compares the identity, so each variant of a main hero matches, whereas the test below compares
// template ids.
bool HeroTables::isMainHero(const MercInitCfgVo& kind) const {
    return std::ranges::count(mainRoles, kind.mainId) > 0;
}

bool HeroTables::isBreakthroughMaterial(int mercCfgId) const {
    return std::ranges::count(mainTpRoles, mercCfgId) > 0 || std::ranges::count(getAllTpId(), mercCfgId) > 0;
}
