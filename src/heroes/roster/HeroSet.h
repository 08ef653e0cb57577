// The heroes of one player, the own or another: their records, their line-up and its combos.
// A push may remove a hero, so screens keep hero ids. An unknown id gives null, lists come by ascending hero id, and
// whatever needs a template leaves out the heroes that have none.
#pragma once

#include "heroes/roster/MercBaseInfo.h"
#include "heroes/roster/MercInitCfgVo.h"
#include "heroes/roster/heroRows.h"
#include "net/records/heroes.h"
#include "ui/mvc/ForRole.h"

MercBaseInfo heroFrom(const SCMD1500Info& record);
const MercInitCfgVo* templateOf(const MercBaseInfo& hero);
std::vector<int> idsOf(const std::vector<MercBaseInfo>& heroes);
int costOf(const std::vector<MercBaseInfo>& heroes);

class HeroSet {
public:
    const MercBaseInfo* getBaseInfoByMercId(int mercId) const;
    const SCMD1501Info* getExInfoByMercId(int mercId) const;
    std::vector<MercBaseInfo> getMercArr() const;

    template <class Test>
    std::vector<MercBaseInfo> heroesWhere(Test holds) const {
        std::vector<MercBaseInfo> heroes;
        for (const auto& [id, hero] : baseMercDic)
            if (const MercInitCfgVo* kind = templateOf(hero); kind && holds(hero, *kind))
                heroes.push_back(hero);
        return heroes;
    }

    std::vector<MercBaseInfo> getTeamMember(int team) const; // 0: the battle team and the mates together
    std::vector<MercBaseInfo> teamInOrder(int team) const;   // the same by position
    std::vector<int> getTeamMemberMainId() const;            // the identities of team and mates

    int get_main_id_star(int mainId) const; // the best grade of an identity, in the line-up or not; 0 without one
    std::vector<const MercComboVo*> getCurrentCombo() const; // the active rows, by ascending id
    std::vector<const MercComboVo*> combosInOrder() const;   // the same with the highest grade first

    void clearDic();

    // Written by the controller that hears the server.
    ForLogin<std::map<int, MercBaseInfo>> baseMercDic;
    ForLogin<std::map<int, SCMD1501Info>> exMercDic;
};
