// One hero's growth passes to another, at the client's own prices.
#include "growth/inheritance/InheritancePrices.h"
#include "practice/game/Rule.h"
#include "practice/rules/awakening.h"
#include "practice/rules/growth.h"
#include "practice/rules/guilds.h"
#include "practice/rules/heroes.h"
#include "practice/rules/talents.h"
#include "practice/rules/upgradeCost.h"
#include "practice/sampleTables.h"

using growth::kindOf;

namespace {

// Answers the request by which one hero of an account hands parts of its growth to another. The
// handler checks both heroes, captures them as a pair, takes payment, and only then runs the hook
// and changes its copies. The pair is made before any change, so prices and experience follow the
// old levels and stars.
InheritancePair::Side sideOf(Session& session, const SCMD1500Info& hero) {
    return {{.mercLv = hero.c_lv.value, .tupoNum = hero.g_tupo.value, .advanLv = hero.i_advan_lv.value},
            kindOf(hero),
            talentLevelOf(session, static_cast<int>(hero.a_mercId)),
            awakeningLevelOf(session, hero)};
}

InheritedParts partsOf(const CCMD1541& wish) {
    InheritedParts parts;
    std::size_t part = 0;
    // The order of this list is the index of each part in what the prices receive, so it must not
    // be rearranged.
    for (const Int8& flag :
         {wish.c_aoyi, wish.d_lead, wish.e_talent, wish.f_advance, wish.g_vocationAwake, wish.h_normal})
        parts[part++] = flag.value != 0;
    return parts;
}

// The hero's template with the other's star, or 0: the sample has few heroes at more than one grade.
int formWithStarOf(const MercInitCfgVo& hero, const MercInitCfgVo& other) {
    for (const MercInitCfgVo& form : sampleTables::rows<MercInitCfgVo>("BIN/LoadJIT/yl_cs.xml"))
        if (form.mainId == hero.mainId && form.star == other.star)
            return form.id;
    return 0;
}

bool payFor(Session& session, const InheritancePair& pair, const CCMD1541& wish) {
    const InheritancePrices prices(sampleTables::rows<YLDeliverCfg>("LoadJIT/yingling_deliver.xml"));
    const int total = prices.total(pair, partsOf(wish));
    // A price of 0 means a refusal, not a free transfer.
    if (total == 0) {
        session.refuse("There is nothing to pass on.");
        return false;
    }
    const int scrollPrice = sampleTables::systemValue(InheritancePrices::DIAMONDS_PER_ITEM_VALUE);
    return UpgradeCost{prices.getCostItemCfg(), total, scrollPrice}.pay(session, wish.i_autoBuy.value != 0);
}

// A giver that has no form with the heir's star keeps its own.
void passLevel(const InheritancePair& pair, SCMD1500Info& heir, SCMD1500Info& giver) {
    // When the star passes, the heir takes over the giver's level and experience outright, so what
    // is left to add is the heir's own old level. Otherwise it is the giver's.
    const InheritancePair::Side& donor = pair.passesStar() ? pair.heir : pair.giver;
    if (pair.passesBreakthroughs())
        std::swap(heir.g_tupo, giver.g_tupo);
    if (pair.passesStar()) {
        heir.b_mercCfgId = formWithStarOf(pair.heir.kind, pair.giver.kind);
        if (const int lesser = formWithStarOf(pair.giver.kind, pair.heir.kind))
            giver.b_mercCfgId = lesser;
        heir.c_lv = giver.c_lv;
        heir.f_exp = giver.f_exp;
    }
    // Comes after the heir has its new template and level, since the gain builds on them.
    // Subtracting the value of level 1 makes a donor at level 1 worth nothing.
    growth::gainExperience(heir,
                           growth::killExp(donor.kind.star, donor.hero.mercLv) - growth::killExp(donor.kind.star, 1));
    giver.c_lv = 1;
    giver.f_exp = 0;
}

const Rule inherit(1541, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1541>();
    std::optional<SCMD1500Info> heir = heroes::find(session, wish.a_id.value);
    std::optional<SCMD1500Info> giver = heroes::find(session, wish.b_id.value);
    if (!heir || !giver || heir->a_mercId == giver->a_mercId)
        return session.refuse("That takes two of your heroes.");
    if (guilds::isLent(session, heir->a_mercId) || guilds::isLent(session, giver->a_mercId))
        return session.refuse("One of them is lent to a guild mate.");
    const InheritancePair pair{sideOf(session, *heir), sideOf(session, *giver)};
    // Checked before payment, so a wish that cannot be met costs nothing. It also ensures that
    // passLevel finds a form for the heir.
    if (wish.h_normal.value && pair.passesStar() && !formWithStarOf(pair.heir.kind, pair.giver.kind))
        return session.refuse("The heir cannot bear so many stars.");
    if (!payFor(session, pair, wish))
        return;

    // Both heroes are still stored as they were. The copies held here were read earlier, so record
    // fields that a handler stores for the giver are overwritten below.
    OnInheritance::run(session, wish);
    if (wish.h_normal.value)
        passLevel(pair, *heir, *giver);
    if (wish.f_advance.value)
        std::swap(heir->i_advan_lv, giver->i_advan_lv);
    // The giver goes first and silently, so that the heir's change already meets the giver's new
    // record in the roster.
    heroes::store(session, *giver);
    growth::changeWithinTeamCost(session, *heir);
});

} // namespace
