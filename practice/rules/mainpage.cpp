// The news of a title, and the line-up presets. Each preset lists the hero ids of its battle team, the captain first;
// the mates stay as they are.
#include "heroes/roster/MercBaseInfo.h"
#include "practice/game/Rule.h"
#include "practice/rules/heroes.h"

#include <algorithm>

namespace {

void field(const Value::Array& team, Value& hero) {
    const auto place = std::ranges::find(team, hero["a_mercId"]);
    if (place != team.end()) {
        hero.set("d_chuzhan", MercBaseInfo::BATTLE_TEAM);
        hero.set("e_pos", MercBaseInfo::CAPTAIN_POS + (place - team.begin()));
    } else if (hero["d_chuzhan"].toInt() == MercBaseInfo::BATTLE_TEAM) {
        hero.set("d_chuzhan", MercBaseInfo::BENCH);
        hero.set("e_pos", 0);
    }
}

// An unknown preset changes nothing, and the answer names the old one.
const Rule choosePreset(1563, [](Session& session, const Request& request) {
    Value& state = session.state();
    const int preset = request.fields()["a_zhengrongId"].toInt();
    if (preset < 1 || preset > std::ssize(state["lineUps"].array()))
        return;
    state.set("lineUp", preset);
    for (Value& hero : state.edit("heroes").editArray())
        field(state["lineUps"].array()[preset - 1].array(), hero);
    heroes::pushRoster(session);
    heroes::pushValues(session);
});

// An account hears of its title once, when it first asks for the titles' ranks.
const Rule announceTitle(4803, [](Session& session, const Request&) {
    if (session.state()["hasNewTitle"].toFlag())
        session.answer("newTitle");
    session.state().set("hasNewTitle", false);
});

} // namespace
