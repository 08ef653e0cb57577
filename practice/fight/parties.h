// The parties of heroes and of monsters, at full health.
#pragma once

#include "practice/fight/Party.h"
#include "practice/rules/heroes.h"

namespace fight {

Party partyOf(const heroes::LineUp& lineUp, int account, std::string name); // with the captain's leader skill
Party partyOf(const cast::Player& player);
Party monsterParty(int groupId); // throws for a group or a monster that the tables lack

Party withPartner(Party party, const Party& partner); // whose heroes stand in the place of the mates
Party scaled(Party party, int percent); // attack, defence and hit points

} // namespace fight
