// The village's eight tables, all read at the first question. Lists go by ascending id; an unknown id gives null.
#pragma once

#include "core/tables/Table.h"
#include "core/tables/XMLParser.h"
#include "village/villageRows.h"

#include <span>

class VillageTables {
public:
    using ComboGroup = std::vector<VillageBuildComboVo>; // the levels of one combo, highest first
    using PriceSteps = std::vector<VillageBuildCdCfg>;   // shortest first

    // Hands a table to `read` by its file's name. Without one, the tables are the client's own.
    using Opener = void (*)(std::string_view fileName, const Handler<XMLParser::Source>& read);
    explicit VillageTables(Opener opener = nullptr) : rows([opener] { return readAll(opener); }) {}

    const VillageBuildCfg* getBuildCfg(int id) const;
    const std::map<int, std::vector<const VillageBuildCfg*>>& getBuildCfgTypeArr() const { return rows->kinds; }
    std::vector<const VillageBuildCfg*> getFirstBuilds() const;

    const std::map<int, ComboGroup>& getComboArrArr() const { return rows->combos; }
    const ComboGroup* getComboArrByID(int id) const;
    std::string getComboDes(const VillageBuildComboVo& combo) const; // "BarracksLv.5+SmithyLv.5"

    const VillageDunCfg* getDunCfg(int id) const;
    std::span<const VillageDunMonCfg> getMonArr(int id) const;
    const VillageDunRoleCfg* getDunRoleCfg(int star) const;

    std::vector<const VillageToolCfg*> getToolArr() const;
    const VillageToolCfg* getToolById(int id) const;

    const PriceSteps& buildingPrices() const { return rows->buildingPrices; }
    const PriceSteps& expeditionPrices() const { return rows->expeditionPrices; }

private:
    struct Rows {
        std::map<int, VillageDunCfg> dungeons;
        PriceSteps buildingPrices, expeditionPrices;
        std::map<int, ComboGroup> combos;
        std::map<int, std::vector<VillageDunMonCfg>> figures;
        std::map<int, VillageDunRoleCfg> speeds;
        std::map<int, VillageBuildCfg> buildings;
        std::map<int, std::vector<const VillageBuildCfg*>> kinds;
        std::map<int, VillageToolCfg> tools;
    };

    static Rows readAll(Opener opener);

    Table<Rows> rows;
};
