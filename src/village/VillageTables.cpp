/*
 * Reads the village's XML tables into maps and answers lookups from them. readAll parses each file
 * through Reader, indexes the rows by id or groups those that share one, and then sorts the combo
 * levels and gathers the buildings by kind. The lookups hand out pointers and spans into these
 * rows rather than copies, so they last as long as the tables do.
 */
#include "village/VillageTables.h"

#include "core/tables/LanguageConfig.h"
#include "core/tables/idList.h"
#include "engine/base/findIn.h"

#include <algorithm>

namespace {

// "[2,5,11,5]": pairs of a kind and its level.
List<VillageComboBuild> parseBuilds(std::string_view text) {
    const std::vector<int> numbers = idList(std::string(text));
    List<VillageComboBuild> builds;
    // Steps by whole pairs, so an odd number at the end is dropped: 2, 5, 11 gives just kind 2 at
    // level 5.
    for (std::size_t at = 0; at + 1 < numbers.size(); at += 2)
        builds.push_back({.type = numbers[at], .lv = numbers[at + 1]});
    return builds;
}

// Where an id occurs twice, the later row wins.
template <class Row>
std::map<int, Row> byId(const std::vector<Row>& rows) {
    std::map<int, Row> table;
    for (const Row& row : rows)
        table.insert_or_assign(row.id, row);
    return table;
}

// For tables in which several rows share an id; within a group they keep the file's order.
template <class Row>
std::map<int, std::vector<Row>> groupedById(const std::vector<Row>& rows) {
    std::map<int, std::vector<Row>> table;
    for (const Row& row : rows)
        table[row.id].push_back(row);
    return table;
}

struct Reader {
    template <class Row>
    std::vector<Row> read(std::string_view fileName, XMLParser::ListOptions options = {}) const {
        std::vector<Row> all;
        // Fills `all` by reference, so an opener has to call the handler before it returns, or the
        // rows would come too late.
        const auto parse = [&](XMLParser::Source source) { XMLParser::parseItemToArray(source, all, options); };
        if (opener)
            opener(fileName, {nullptr, parse});
        else
            parse({fileName, "item"});
        return all;
    }

    // Both price tables share one row type and are sorted here, so the files may list their steps
    // in any order.
    VillageTables::PriceSteps readPrices(std::string_view fileName) const {
        VillageTables::PriceSteps steps = read<VillageBuildCdCfg>(fileName);
        std::ranges::sort(steps, {}, &VillageBuildCdCfg::time);
        return steps;
    }

    VillageTables::Opener opener;
};

} // namespace

VillageTables::Rows VillageTables::readAll(Opener opener) {
    const Reader reader{opener};
    Rows all;
    all.dungeons = byId(reader.read<VillageDunCfg>("village_dun.xml", {"items"}));
    all.buildingPrices = reader.readPrices("village_cd.xml");
    all.expeditionPrices = reader.readPrices("village_dun_cd.xml");
    all.combos = groupedById(reader.read<VillageBuildComboVo>("village_combo.xml", {{"builds", &parseBuilds}}));
    all.figures = groupedById(reader.read<VillageDunMonCfg>("village_dun_mon.xml"));
    all.speeds = byId(reader.read<VillageDunRoleCfg>("village_role.xml"));
    all.buildings = byId(reader.read<VillageBuildCfg>("village_build.xml"));
    all.tools = byId(reader.read<VillageToolCfg>("village_tool.xml"));

    // Puts the highest level in front, where the combo catalogue takes it from; equal levels keep
    // the file's order.
    for (auto& [id, group] : all.combos)
        std::ranges::stable_sort(group, std::greater(), &VillageBuildComboVo::lv);
    // The map is walked by ascending id, so a kind's first entry is its row with the lowest id. A
    // kind is created along with its first row, so its list is not empty.
    for (const auto& [id, row] : all.buildings)
        all.kinds[row.type].push_back(&row); // a map's rows keep their addresses when it moves
    return all;
}

const VillageBuildCfg* VillageTables::getBuildCfg(int id) const {
    return findIn(rows->buildings, id);
}

// A kind without a row of level 1 does not appear.
std::vector<const VillageBuildCfg*> VillageTables::getFirstBuilds() const {
    std::vector<const VillageBuildCfg*> firsts;
    for (const auto& [id, row] : rows->buildings)
        if (row.level == 1)
            firsts.push_back(&row);
    return firsts;
}

const VillageTables::ComboGroup* VillageTables::getComboArrByID(int id) const {
    return findIn(rows->combos, id);
}

// Joins the needs one at a time: "BarracksLv.5" first, then "BarracksLv.5+SmithyLv.5". A kind
// without rows leaves its name blank but still shows the level.
std::string VillageTables::getComboDes(const VillageBuildComboVo& combo) const {
    std::string text;
    for (const VillageComboBuild& need : combo.builds) {
        const auto* kind = findIn(rows->kinds, need.type);
        const std::string building = LanguageConfig::phrase("{0}Lv.{1}", kind ? kind->front()->name : "", need.lv);
        text = text.empty() ? building : LanguageConfig::phrase("{0}+{1}", text, building);
    }
    return text;
}

const VillageDunCfg* VillageTables::getDunCfg(int id) const {
    return findIn(rows->dungeons, id);
}

// An unknown id gives an empty span, so callers can loop without a check.
std::span<const VillageDunMonCfg> VillageTables::getMonArr(int id) const {
    if (const auto* figures = findIn(rows->figures, id))
        return *figures;
    return {};
}

const VillageDunRoleCfg* VillageTables::getDunRoleCfg(int star) const {
    return findIn(rows->speeds, star);
}

std::vector<const VillageToolCfg*> VillageTables::getToolArr() const {
    std::vector<const VillageToolCfg*> tools;
    for (const auto& [id, row] : rows->tools)
        tools.push_back(&row);
    return tools;
}

const VillageToolCfg* VillageTables::getToolById(int id) const {
    return findIn(rows->tools, id);
}
