/*
 * Copies a reply into the hero set, after clearing it so that no hero of the player before stays
 * among the new ones.
 */
#include "heroes/lineup/YLSeeOtherMgr.h"

void YLSeeOtherMgr::replaceAll(const SCMD1540& player) {
    clearDic();
    for (const SCMD1500Info& record : player.a_mercList)
        baseMercDic[static_cast<int>(record.a_mercId)] = heroFrom(record);
    for (const SCMD1501Info& record : player.b_exList)
        exMercDic.insert_or_assign(static_cast<int>(record.a_mercId), record);
    _name = player.f_name;
    _point = player.c_point;
    _cost = player.d_cost.value;
    _tot_cost = player.e_tot_cost.value;
}
