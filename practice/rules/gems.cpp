// Gems go into a hero's holes and come out again. Like gems, and like runes, become the next one.
#include "emblems/gems/gemRules.h"
#include "net/records/emblems.h"
#include "practice/game/Rule.h"
#include "practice/rules/items.h"
#include "practice/rules/setBonus.h"
#include "practice/sampleTables.h"

namespace {

// The state's "wornGems" has a list of table ids under each hero's id.
std::vector<int> gemsOn(Session& session, int mercId) {
    std::vector<int> gems;
    for (const Value& gem : session.state()["wornGems"][std::to_string(mercId)].array())
        gems.push_back(gem.toInt());
    return gems;
}

void setGems(Session& session, int mercId, const std::vector<int>& gems) {
    session.state().edit("wornGems").set(std::to_string(mercId), Value::Array(gems.begin(), gems.end()));
}

// An empty answer means that the gem may go in. The checks build on each other, as the hero's
// level is read only once he was found.
std::string_view whyNotWorn(Session& session, int mercId, int cfgId) {
    const std::optional<SCMD1500Info> hero = heroes::find(session, static_cast<unsigned>(mercId));
    if (!hero || bag::count(session, cfgId) < 1 || bag::row(cfgId).type_1 != ItemType::GEM)
        return "That gem is not in your bag.";
    const std::vector<int> gems = gemsOn(session, mercId);
    // The holes are filled in order and their ids begin at 1: with two gems worn, row 3 is asked
    // for, and the hero must have reached its level. No such row means that all holes are full.
    const auto* hole = sampleTables::find("LoadJIT/gem_hole.xml", &GemLvCfg::id, static_cast<int>(gems.size()) + 1);
    if (!hole || hero->c_lv.value < hole->lv)
        return "This hero has no free hole.";
    // Gems are alike by type_2, whatever their level, so a stronger gem of the same kind counts
    // towards the same limit.
    const auto alike = std::ranges::count(gems, bag::row(cfgId).type_2, [](int gem) { return bag::row(gem).type_2; });
    return alike >= gemRules::mostOfAKind ? "This hero wears two gems of that kind." : "";
}

// The client has made its change already, so a refusal is followed by the truth.
const Rule putIn(1524, [](Session& session, const Request& request) {
    const auto [mercId, stone] = request.as<CCMD1524>();
    if (const std::string_view reason = whyNotWorn(session, mercId, stone.value); !reason.empty()) {
        session.refuse(reason);
        session.answer("1200");
    } else {
        std::vector<int> gems = gemsOn(session, mercId);
        gems.push_back(stone.value);
        setGems(session, mercId, gems);
        bag::take(session, stone.value, 1);
    }
    // The values are pushed after a refusal too, since the client may already show those with the
    // gem.
    heroes::pushValues(session);
});

const Rule takeOut(1525, [](Session& session, const Request& request) {
    const auto [mercId, stone] = request.as<CCMD1525>();
    std::vector<int> gems = gemsOn(session, mercId);
    // Only the first match is taken out, so of two equal gems one stays. Those behind it move up
    // by one hole.
    if (const auto worn = std::ranges::find(gems, stone.value); worn == gems.end()) {
        session.refuse("This hero doesn't wear that gem.");
    } else {
        gems.erase(worn);
        setGems(session, mercId, gems);
        bag::give(session, stone.value);
    }
    heroes::pushValues(session);
});

// The gems return to the bag before the list is emptied, and a second call for the same hero would
// find none to give.
const OnHeroGone giveBack([](Session& session, int mercId) {
    const std::vector<int> gems = gemsOn(session, mercId);
    for (const int gem : gems)
        bag::give(session, gem);
    if (!gems.empty())
        setGems(session, mercId, {});
});

std::vector<int> levelsWorn(Session& session, int mercId) {
    std::vector<int> levels;
    for (const int gem : gemsOn(session, mercId))
        levels.push_back(bag::row(gem).level);
    return levels;
}

// Each gem is written into the hero's record and adds its own values. The set bonus comes on top
// and gets the worn gems' levels through levelsWorn.
const OnHeroValues wornGems([](Session& session, const SCMD1500Info& hero, heroes::Bonus& bonus, SCMD1501Info& record) {
    for (const int gem : gemsOn(session, static_cast<int>(hero.a_mercId))) {
        record.q_stone.push_back({gem});
        bonus.amounts.attack += bag::row(gem).att;
        bonus.amounts.defence += bag::row(gem).def;
        bonus.amounts.health += bag::row(gem).hp;
    }
    static const auto& sets = forever(new SetBonusTable(sampleTables::rows<GemActiveCfg>("LoadJIT/gem_activate.xml")));
    setBonus::addTo(bonus, session, hero, sets, &levelsWorn);
});

// Other things are composed by the same command; their rules answer for them.
const Rule combine(1215, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1215>();
    const ItemCfg* piece = bag::findRow(wish.a_id.value);
    if (!piece || piece->combine == 0)
        return;
    // is_stack is how many pieces make one: with 3 of them and a wish for 2, six pieces go and two
    // of the next come. A count of 0 or less gives a price below 1 and is refused.
    const int count = wish.b_num.value, price = count * piece->is_stack;
    if (price < 1 || bag::count(session, piece->id) < price)
        return session.refuse("You have too few of them.");
    bag::take(session, piece->id, price);
    bag::give(session, piece->combine, count);
    session.send(1215, SCMD1215{1});
});

} // namespace
