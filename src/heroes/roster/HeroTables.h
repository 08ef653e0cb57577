// The hero tables; reach them through `YLStartManager`. An unknown id gives null.
#pragma once

#include "core/tables/ConfigDictionary.h"
#include "core/tables/Table.h"
#include "heroes/roster/MercAttCfgVo.h"
#include "heroes/roster/MercInitCfgVo.h"
#include "heroes/roster/MercTuPoCfgVo.h"
#include "heroes/roster/heroRows.h"

class HeroTables {
public:
    const MercInitCfgVo* getMercInitCfgVo(int mercCfgId);
    const MercAttCfgVo* getAttCfgByMercId(int mercCfgId) const;
    const MercSkillCfgVo* getSkillVoByMercId(int mercCfgId) const; // by template, whatever the name says
    const MercExpCfgVo* getExpCfgByMercIdAndLv(int star, int lv) const;
    const MercTuPoCfgVo* getTpVoByStar(int star) const;

    const MercZhaoHuanCfgVo* getZhVo(int type) const;
    std::vector<const MercZhaoHuanCfgVo*> getZhVoArray(bool isFree) const;  // by ascending type
    const std::vector<MercComboVo>& getComboCfg() const { return *combos; } // by ascending id
    const std::map<int, MercZhuanzhiVo>& getZhuanZhiVo() const { return *classChanges; }

    const std::vector<int>& getmainRoles() const { return mainRoles; }     // the identities of the player's own hero
    const std::vector<int>& getmainTpRoles() const { return mainTpRoles; } // the templates its breakthroughs consume
    std::vector<int> getAllTpId() const;                                   // those that the others' consume
    int getCreatMain(); // the identity that the role was created with, or 0
    bool isMainHero(const MercInitCfgVo& kind) const;
    bool isBreakthroughMaterial(int mercCfgId) const; // of either sort

    // A main hero's template keeps the nickname of its first fetch until this is called.
    void nameChange();

protected:
    HeroTables();

private:
    std::vector<int> mainRoles, mainTpRoles;
    std::map<int, std::string> tableNames; // of the templates that carry the nickname now

    Table<ConfigDictionary<MercInitCfgVo>> templates;
    Table<ConfigDictionary<MercAttCfgVo>> attributes;
    Table<std::map<int, MercSkillCfgVo>> skills;
    Table<heroRows::Experience> experience;
    Table<std::map<int, MercTuPoCfgVo>> breakthroughs;
    Table<std::map<int, MercZhuanzhiVo>> classChanges;
    Table<std::map<int, MercZhaoHuanCfgVo>> summons;
    Table<std::vector<MercComboVo>> combos;
};
