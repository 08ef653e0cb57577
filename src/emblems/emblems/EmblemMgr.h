// The emblem tables, each read at its first question, and the items that the screens of emblems, fairies, treasures
// and runes are working on. Nothing clears those: a screen checks them against the bag. An unknown id gives null.
#pragma once

#include "emblems/emblems/EmblemInstance.h"
#include "emblems/emblems/emblemRows.h"
#include "emblems/setBonus/SetBonusTable.h"
#include "items/bag/ItemBase.h"
#include "ui/mvc/MGManager.h"

#include <optional>

struct EmblemAtt {
    static EmblemAtt of(const EmblemCfg& row, int level, const EmblemRankCfg* rank);

    std::string type = "att";
    int value = 0;
};

class EmblemMgr : public Model<EmblemMgr> {
public:
    const EmblemCfg* get_cfg(int id);
    const EmblemRankCfg* get_rank_cfg(int rank);
    const EmblemUpstarCfg* get_upstar_cfg(int id);
    int get_strong_cost(int kind, int level); // 0 without a row

    EmblemAtt get_emblem_attri(const ItemBase& item); // by table id, level and rank alone: a made-up item will do

    const SetBonusTable& setBonuses();
    TeamActivation getYLEmblemInfo();
    static std::string getEmblemIconNameByLevel(int activeLv);

    bool isSelected(int mode, int worldId) const;

    // Afterwards `field` is the world id of one of these: the one it was, else the first, else 0. Nulls are skipped.
    static void keepAmong(int& field, const ItemList& worn);

    // World ids, or 0.
    int STRONG_ITEM = 0, ADVANCE_ITEM = 0, UPSTAR_ITEM = 0, UPLV_ITEM = 0, T_Wash_Item = 0;
    std::map<int, int> select_dic; // by slot mode

private:
    struct Tables {
        std::map<int, EmblemCfg> emblems;
        std::map<int, EmblemRankCfg> ranks;
        std::map<int, EmblemUpstarCfg> upstars;
        std::map<int, EmblemCostCfg> costs;
    };

    const Tables& pashXml();

    std::optional<Tables> tables;
    std::optional<SetBonusTable> bonuses;
};
