/*
 * Gives a hero of the battle team the rates of a set bonus that the whole team earns together. The
 * levels worn by all its members go into one list, from which the table finds the active row.
 * Heroes outside the team neither contribute nor receive.
 */
#include "practice/rules/setBonus.h"

#include "heroes/roster/MercBaseInfo.h"
#include "items/bag/ItemManager.h"
#include "practice/game/Session.h"

void setBonus::addTo(heroes::Bonus& bonus, Session& session, const SCMD1500Info& hero, const SetBonusTable& table,
                     LevelsWorn levelsWorn) {
    if (hero.d_chuzhan.value != MercBaseInfo::BATTLE_TEAM)
        return;
    std::vector<int> levels;
    for (const Value& member : session.state()["heroes"].array())
        if (member["d_chuzhan"].toInt() == MercBaseInfo::BATTLE_TEAM)
            for (const int level : levelsWorn(session, member["a_mercId"].toInt()))
                levels.push_back(level);

    const SetBonus* lit = table.find(table.activationOf(levels).atv);
    if (!lit)
        return;
    // The row names its attributes by number, so each key is translated for the comparison. Lines
    // of other types add nothing.
    for (const SCMDItemAttri& line : lit->buf)
        for (const char* key : {"att_rate", "def_rate", "hp_rate"})
            if (line.type.value == ItemManager::des_to_type(key))
                bonus.add(key, line.value.value);
}
