// The emblem tables, and the items that the screens of emblems, fairies, treasures and runes are working on: a screen
// checks them against the bag. An unknown id gives null.
#pragma once

#include "core/tables/Table.h"
#include "emblems/emblems/EmblemInstance.h"
#include "emblems/emblems/emblemRows.h"
#include "emblems/setBonus/SetBonusTable.h"
#include "items/bag/ItemBase.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

struct EmblemAtt {
    static EmblemAtt of(const EmblemCfg& row, int level, const EmblemRankCfg* rank);

    std::string type = "att";
    int value = 0;
};

class EmblemMgr : public Model<EmblemMgr> {
public:
    EmblemMgr();

    const EmblemCfg* get_cfg(int id) const;
    const EmblemRankCfg* get_rank_cfg(int rank) const;
    const EmblemUpstarCfg* get_upstar_cfg(int id) const;
    int get_strong_cost(int kind, int level) const; // 0 without a row

    EmblemAtt get_emblem_attri(const ItemBase& item) const; // by table id, level and rank alone: a made-up item will do

    const SetBonusTable& setBonuses() const { return *bonuses; }
    TeamActivation getYLEmblemInfo() const;
    static std::string getEmblemIconNameByLevel(int activeLv);

    bool isSelected(int mode, int worldId) const;

    // Afterwards `field` is the world id of one of these: the one it was, else the first, else 0. Nulls are skipped.
    static void keepAmong(int& field, const ItemList& worn);

    // World ids, or 0.
    ForRole<int> STRONG_ITEM, ADVANCE_ITEM, UPSTAR_ITEM, UPLV_ITEM, T_Wash_Item;
    ForRole<int> workedOn;                  // the emblem or the treasure that the last outcome is about
    ForRole<std::map<int, int>> select_dic; // by slot mode

private:
    struct Tables {
        std::map<int, EmblemCfg> emblems;
        std::map<int, EmblemRankCfg> ranks;
        std::map<int, EmblemUpstarCfg> upstars;
        std::map<int, EmblemCostCfg> costs;
    };

    const Tables& pashXml() const { return *tables; }

    Table<Tables> tables;
    Table<SetBonusTable> bonuses;
};
