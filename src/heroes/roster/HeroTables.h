// The hero tables, each read when first asked for; reach them through `YLStartManager`.
// Rows last for the whole run, and an unknown id gives null.
#pragma once

#include "core/tables/ConfigDictionary.h"
#include "heroes/roster/MercAttCfgVo.h"
#include "heroes/roster/MercInitCfgVo.h"
#include "heroes/roster/MercTuPoCfgVo.h"
#include "heroes/roster/heroRows.h"

class HeroTables {
public:
    const MercInitCfgVo* getMercInitCfgVo(int mercCfgId);
    const MercAttCfgVo* getAttCfgByMercId(int mercCfgId);
    const MercSkillCfgVo* getSkillVoByMercId(int mercCfgId); // by template, whatever the name says
    const MercExpCfgVo* getExpCfgByMercIdAndLv(int star, int lv);
    const MercTuPoCfgVo* getTpVoByStar(int star);

    MercZhaoHuanCfgVo* getZhVo(int type);
    std::vector<MercZhaoHuanCfgVo*> getZhVoArray(bool isFree); // by ascending type
    std::vector<MercComboVo>& getComboCfg();                   // by ascending id
    const std::map<int, MercZhuanzhiVo>& getZhuanZhiVo();

    const std::vector<int>& getmainRoles() const { return mainRoles; }     // the identities of the player's own hero
    const std::vector<int>& getmainTpRoles() const { return mainTpRoles; } // the templates its breakthroughs consume
    std::vector<int> getAllTpId();                                         // those that the others' consume
    int getCreatMain(); // the identity that the role was created with, or 0
    bool isMainHero(const MercInitCfgVo& kind) const;
    bool isBreakthroughMaterial(int mercCfgId); // of either sort

    // A main hero's template keeps the nickname of its first fetch until this is called.
    void nameChange();

protected:
    HeroTables();

private:
    const std::map<int, MercTuPoCfgVo>& breakthroughRules();
    std::map<int, MercZhaoHuanCfgVo>& summonKinds();

    std::vector<int> mainRoles, mainTpRoles;
    std::map<int, std::string> tableNames; // of the templates that carry the nickname now

    std::optional<ConfigDictionary<MercInitCfgVo>> templates;
    std::optional<ConfigDictionary<MercAttCfgVo>> attributes;
    std::optional<std::map<int, MercSkillCfgVo>> skills;
    std::optional<heroRows::Experience> experience;
    std::optional<std::map<int, MercTuPoCfgVo>> breakthroughs;
    std::optional<std::map<int, MercZhaoHuanCfgVo>> summons;
    std::optional<std::vector<MercComboVo>> combos;
    std::optional<std::map<int, MercZhuanzhiVo>> classChanges;
};
