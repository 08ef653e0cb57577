/*
 * Looks up hero data in the sample tables. Plain rows are found by the value of one member through
 * sampleTables::find, while tables that need a reader of their own go through keep() at the first
 * request and stay in a static reference.
 */
#include "practice/heroTables.h"

#include "engine/base/findIn.h"
#include "heroes/lineup/YLMateCtrl.h"
#include "practice/sampleTables.h"

namespace {

struct CostRow {
    int id = 0, cost = 0;
};
BOOST_DESCRIBE_STRUCT(CostRow, (), (id, cost))

template <class Table>
const Table& keep(std::string_view path, Table (*read)(XMLParser::Source)) {
    // The table must outlive this call, since callers hand out pointers into it.
    Table& table = forever(new Table);
    sampleTables::withRoot(path, {nullptr, [&](const pugi::xml_node& root) { table = read(root); }});
    return table;
}

} // namespace

const MercInitCfgVo* heroTables::templateOf(int cfgId) {
    return sampleTables::find("BIN/LoadJIT/yl_cs.xml", &MercInitCfgVo::id, cfgId);
}

const MercAttCfgVo* heroTables::growthOf(int cfgId) {
    return sampleTables::find("BIN/LoadJIT/yl_att.xml", &MercAttCfgVo::mercId, cfgId);
}

const MercSkillCfgVo* heroTables::skillsOf(int cfgId) {
    static const auto& rows = keep("LoadJIT/yl_skill.xml", heroRows::readSkills);
    return findIn(rows, cfgId);
}

const MercExpCfgVo* heroTables::experienceOf(int star, int level) {
    // The rows are keyed by star and level together.
    static const auto& rows = keep("LoadJIT/yl_exp.xml", heroRows::readExperience);
    return findIn(rows, std::pair(star, level));
}

const MercTuPoCfgVo* heroTables::breakthroughOf(int star) {
    return sampleTables::find("LoadJIT/yl_tp.xml", &MercTuPoCfgVo::id, star);
}

const std::vector<MercComboVo>& heroTables::combos() {
    static const auto& rows = keep("LoadJIT/yl_combo.xml", heroRows::readCombos);
    return rows;
}

int heroTables::costCap(int accountLevel) {
    const CostRow* row = sampleTables::find("LoadJIT/acc_cost.xml", &CostRow::id, accountLevel);
    // A level without a row gives a cap of 0.
    return row ? row->cost : 0;
}

int heroTables::mateSlots(int accountLevel) {
    // Row ids count up from 1, and the first missing or too high row ends the search. If rows 1 to
    // 3 ask for levels 10, 20 and 30, an account of level 25 has 2 slots.
    for (int open = 0;; ++open)
        if (const YLMateCfg* next = sampleTables::find("LoadJIT/small_mate.xml", &YLMateCfg::id, open + 1);
            !next || next->lv > accountLevel)
            return open;
}
