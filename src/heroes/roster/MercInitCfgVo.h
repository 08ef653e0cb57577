// A hero template: one hero at one star grade and one class. A row of "yl_cs.cfg".
// `YLStartManager` owns the rows; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

struct MercInitCfgVo {
    static constexpr int HIGHEST_HERO_GRADE = 20;

    bool isElite() const { return rank > 0; }
    bool isMaterialCard() const { return star <= 0 || star > HIGHEST_HERO_GRADE; }
    std::string nameFor(std::string_view player) const; // what another player's main hero is called

    int id = 0;
    int mainId = 0;      // the identity that all variants of the hero share; itself a template id
    std::string name;    // a main hero's holds the player's nickname
    std::string cfgName; // the name with the placeholder for a nickname still in it
    int star = 0;        // 1 to 6; 0 and grades above 20 mark special cards
    int rank = 0;        // the elite grade
    int cost = 0;        // counted against the team's cost cap
    int career = 0;      // the base career, 1 to 5, which decides what the hero can wear
    int zhuanzhi = 0;    // the class: an index of `Global::CAREER_ICON`
    std::string zhuanzhiDes;
    int resId = 0;  // the number of the hero's pictures
    int initLv = 0; // the level at which the attribute table's base values hold
    int zzLv = 0;   // the level at which the hero turns into `zzId1`, unless that is 0
    int zzId1 = 0, zzId2 = 0;
    std::string des;
    std::string candi; // the place of origin
    int sex = 0, spNum = 0, tpId = 0, point = 0, state = 0;
    double defFactor = 0, magicDefFactor = 0; // no formula reads these: the growth of defence is `MercAttCfgVo`'s
};
BOOST_DESCRIBE_STRUCT(MercInitCfgVo, (),
                      (id, mainId, name, cfgName, star, rank, cost, career, zhuanzhi, zhuanzhiDes, resId, initLv, zzLv,
                       zzId1, zzId2, des, candi, sex, spNum, tpId, point, state, defFactor, magicDefFactor))

// Puts the nickname wherever a main hero's name has the placeholder for it.
std::string withNickname(std::string name, std::string_view nickname);
