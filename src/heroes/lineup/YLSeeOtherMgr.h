// The other player who was looked at last: his heroes, name and figures. Each reply replaces all of it.
// His hero ids may be the very same as the own player's.
#pragma once

#include "heroes/roster/HeroSet.h"
#include "ui/mvc/MGManager.h"

class YLSeeOtherMgr : public Model<YLSeeOtherMgr>, public HeroSet {
public:
    void replaceAll(const SCMD1540& player);

    ForRole<std::string> _name;
    ForRole<int> _point;
    ForRole<int> _cost, _tot_cost; // of his battle team, and his cap
};
