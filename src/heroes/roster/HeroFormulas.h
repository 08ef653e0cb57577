// What follows from the hero tables alone: attributes, level caps, experience, and the rows of a combo.
// Reach it through `YLStartManager`. Where a row is missing the answer is 0 or empty.
#pragma once

#include "heroes/roster/HeroTables.h"
#include "heroes/roster/MercBaseInfo.h"
#include "net/records/heroes.h"

// Attack, defence and hit points, so many levels above the template's first.
SCMD1501Info grownAttributes(const MercAttCfgVo& growth, double levels);

class HeroFormulas : public HeroTables {
public:
    // Both fill attack, defence and hit points only. The second keeps what `cmd` has beyond its template's share.
    SCMD1501Info get_cfg_attri(int cfgId, int lv);
    SCMD1501Info getAfterAttri(const SCMD1501Info& cmd, int lv1, int lv2, int mer1, int mer2);

    int getLvLimit(const MercBaseInfo& hero);
    bool canRaiseLvLimit(const MercBaseInfo& hero); // it has a breakthrough left
    int get_zz_cfgId(int cfgId, int lv);            // the template after the class changes that the level brings
    static std::vector<int> getgetZuanZhiIds(int cfgId) { return {cfgId}; } // those that count as the same material

    // A missing experience row, or one that needs nothing, ends a climb there with an empty bar.
    int get_up_exp(const MercBaseInfo& hero); // still missing for the next level
    int calculate_eat_exp(const std::vector<MercBaseInfo>& food);
    int calculate_exp_can_take(int star, int curLv, int maxLv, int takeExp);
    int calculate_up_lv(int star, int lv, int maxLv, int exp);           // the levels gained
    double calculate_up_exp_scale(int star, int lv, int maxLv, int exp); // the bar where the climb stops

    // The first row of each member set that the template belongs to, without those of the other main heroes.
    std::vector<const MercComboVo*> getComboArr(int cfgId);
    std::vector<const MercComboVo*> getComboArrUni();                                // the first row of each name
    const MercComboVo* get_current_combo(const std::vector<int>& members, int star); // the best up to that grade
    const MercComboVo* get_star_combo(const std::vector<int>& members, int star);

private:
    struct Climb {
        int levels = 0;
        double bar = 0;
    };
    Climb climb(int star, int lv, int maxLv, int exp);
    int needExp(int star, int lv);
    const MercExpCfgVo* experienceOf(const MercBaseInfo& hero);
    const MercTuPoCfgVo* breakthroughOf(const MercBaseInfo& hero);
};
