// The player's heroes (`HeroSet`) together with the hero tables and their formulas (`HeroFormulas`), and the questions
// that need both. `YLStartController` fills and changes it.
#pragma once

#include "heroes/roster/HeroFormulas.h"
#include "heroes/roster/HeroSet.h"
#include "ui/mvc/MGManager.h"

// An owned hero, or a template in place of one.
struct HeroOrTemplate {
    enum Type { role, cfg } type = cfg;
    int id = 0;
};

struct IdentityAndStar {
    int id = 0, star = 0;
};

// How far the player has come with a combo.
struct ComboStanding {
    enum Own { nobody, somebody, everybody, inLineUp } own = nobody;
    const MercComboVo* vo = nullptr; // the row of the grade reached, else the combo's first
    std::vector<int> arr;            // the identities owned
    std::vector<int> starArr;        // each member's best grade
};

class YLStartManager : public Model<YLStartManager>, public HeroSet, public HeroFormulas {
public:
    std::vector<int> getMercIdArr() const { return idsOf(getMercArr()); }
    int GetMercNum() const { return static_cast<int>(baseMercDic.size()); }
    int GetMercNum_Diff() const; // different templates
    int GetHighestLev() const;
    std::vector<MercBaseInfo> getMercArrByMercCfgId(int mercCfgId) const;
    std::vector<MercBaseInfo> getMercArrNoSuper(); // without breakthrough materials
    std::vector<MercBaseInfo> getMercArrNo0();     // without material cards either
    HeroOrTemplate get_cfg_id_by_main_and_star(int mainID, int star) const;

    // One column of each hero's template, such as "resId".
    std::vector<int> getMerInitValuesByKey(std::string_view key, const std::vector<MercBaseInfo>& heroes);
    std::vector<int> getMerInitValuesByKey(std::string_view key) { return getMerInitValuesByKey(key, getMercArr()); }

    // The line-up.
    const MercBaseInfo* getCaptain() const; // whoever stands at position 1, even a mate
    const MercBaseInfo* getCaptainOROne() const;
    const MercInitCfgVo* getCaptainCfg() const;
    std::vector<IdentityAndStar> getTeamMemberMainInfo() const;
    int checkChuZhan(int cfgId); // the template in the line-up that has this one's identity, or 0
    int get_now_cost() const { return costOf(getTeamMember(MercBaseInfo::BATTLE_TEAM)); }
    int getTeamAvgLv(int team) const;
    int get_lead_skill_num(int id) const; // in the battle team
    std::vector<ComboStanding> get_combo_info();

    // Heroes as material. "Stuff" is neither lent nor in the line-up.
    int get_num_by_cfg_id(int cfgId) const { return static_cast<int>(getMercArrByMercCfgId(cfgId).size()); }
    int get_num_by_cfg_id_no_loan_or_battle(int cfgId) const;
    int get_num_by_cfg_id_no_loan_or_battle_lock(int cfgId) const;
    int get_stuff_num_by_cfg(int cfgId) const;
    int get_stuff_num_by_cfg_noLock(int cfgId) const;
    int get_exp_eat(const std::vector<int>& mercIds);
    std::vector<int> breakthroughMaterialsOf(const MercInitCfgVo& kind); // the special templates that serve it
    bool checkCanTuPo(const MercInitCfgVo& kind);                        // enough heroes are owned, free or not
    bool canBreakThroughNow(const MercBaseInfo& hero);

    std::vector<MercBaseInfo> getCanLevelUpMerc(int type); // 1: only those in the line-up
    std::vector<MercBaseInfo> getCanXiShengMerc();         // those that may be fed
    std::vector<MercBaseInfo> getCanTupoArr(int type);     // 1: only those that can break through now

    int new_mun() const { return new_mun_; } // heroes not yet looked at
    void setNew_mun(int count);
    void zhuanZhi(int worldId, int mercCfgId); // a class change that the server has confirmed

    ForLogin<bool> init;            // extended records have arrived
    ForLogin<bool> resetFlag{true}; // until base records have been applied

    // What screens leave here for each other.
    ForRole<std::optional<SCMD1519>> lastLevelUp;
    ForRole<int> _cp_id, _cp_num; // what was composed last
    ForRole<int> _decompose_id;
    ForRole<const MercZhaoHuanCfgVo*> currentZhaoHuanVo; // the last summon

    static constexpr int LOWEST_BREAKTHROUGH_GRADE = 3;

private:
    ForRole<int> new_mun_;
};

inline YLStartManager& roster() {
    return YLStartManager::getInstance();
}
