// An account's heroes, for every rule that adds, changes or removes them.
// Their values are never stored: they follow from template, level and gear.
#pragma once

#include "net/records/heroes.h"

#include <optional>

class Session;

namespace heroes {

List<SCMD1500Info> all(Session& session);
std::optional<SCMD1500Info> find(Session& session, unsigned mercId);

// Each pushes the change to the client.
unsigned add(Session& session, int cfgId, int level = 1);            // to the bench; gives the new hero's id
void change(Session& session, const SCMD1500Info& hero);             // the one with that id; throws when there is none
void remove(Session& session, const std::vector<unsigned>& mercIds); // their gear returns to the bag

void pushRoster(Session& session);
void pushValues(Session& session); // every hero's, and the battle team's fight point

} // namespace heroes
