// An account's heroes, for every rule that adds, changes or removes them, and the values of anybody's heroes.
// Values are never stored: they follow from template, level, gear, the line-up's combos and the two hooks below.
#pragma once

#include "net/records/heroes.h"
#include "practice/cast.h"
#include "practice/game/hooks.h"

#include <optional>
#include <set>

namespace heroes {

List<SCMD1500Info> all(Session& session);
std::optional<SCMD1500Info> find(Session& session, unsigned mercId);

// Every template that the account has ever owned.
std::set<int> collected(Session& session);

// Each pushes the change to the client, and tells the codex of a template that is owned for the first time.
unsigned add(Session& session, int cfgId, int level = 1);            // to the bench; gives the new hero's id
void change(Session& session, const SCMD1500Info& hero);             // the one with that id; throws when there is none
void remove(Session& session, const std::vector<unsigned>& mercIds); // their gear returns to the bag

// As `add`, for heroes that come together: the client hears of them at once.
std::vector<unsigned> addAll(Session& session, const std::vector<int>& cfgIds, int level = 1);

void store(Session& session, const SCMD1500Info& hero); // as `change`, without a word to the client
void pushRoster(Session& session);
void pushValues(Session& session); // every hero's, and the battle team's fight point

// A hero as it fights. `o_skill` has the skills open at its level in slot order, the plain attack first.
struct Hero {
    SCMD1500Info base;
    SCMD1501Info values;
};

struct LineUp {
    int fightPoint() const;
    int cost() const;

    std::vector<Hero> team, mates; // by position, so the captain comes first
};

int costCap(Session& session); // of the account's battle team, with what its VIP level adds

SCMD1501Info valuesOf(Session& session, const SCMD1500Info& hero);
LineUp lineUpOf(Session& session);
LineUp lineUpOf(const cast::Player& player);

// Of heroes that no account owns. They wear no gear, and their ids count from 1.
LineUp lineUpOf(const std::vector<cast::Hero>& team, const std::vector<cast::Hero>& mates = {});

struct Attributes {
    double attack = 0, defence = 0, health = 0;
};

// All amounts are added to the template's values first, and then all percentages at once.
struct Bonus {
    void add(std::string_view key, double value); // by the tables' keys: "att", "def", "hp", each also with "_rate"

    Attributes amounts, percents;
};

} // namespace heroes

// A feature's share in one of an account's heroes: it adds to the bonus, and fills its own fields of the record
// (learnt skills, talent levels, gems).
using OnHeroValues = Hook<struct HeroValues, const SCMD1500Info&, heroes::Bonus&, SCMD1501Info&>;

// As `OnHeroValues`, for what all heroes of the account gain alike: it runs once for all of them.
using OnRosterValues = Hook<struct RosterValues, heroes::Bonus&>;

// A hero has left the account, by its id: a feature gives back or forgets what it kept for it.
using OnHeroGone = Hook<struct HeroGone, int>;
