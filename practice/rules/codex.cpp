// What the codex promises for heroes that were ever owned: the bonuses of complete sets and of the hero book's entries
// raise every hero.
#include "practice/heroTables.h"
#include "practice/rules/heroes.h"
#include "practice/sampleTables.h"
#include "summon/codex/codexRows.h"

namespace {

// The entry tells its amount only in words, as in "Attack +5".
int amountOf(const TujianVo& entry) {
    return std::stoi(entry.des.substr(entry.des.find('+')));
}

// The same for every grade of a hero.
int identityOf(int cfgId) {
    const MercInitCfgVo* kind = heroTables::templateOf(cfgId);
    return kind ? kind->mainId : 0;
}

const OnRosterValues payCollected([](Session& session, heroes::Bonus& bonus) {
    const std::set<int> templates = heroes::collected(session);
    for (const auto& entry : sampleTables::kept<TujianVo>("LoadJIT/tujian_new.xml"))
        if (templates.contains(entry.cfg))
            bonus.add(entry.attri, amountOf(entry));

    std::set<int> identities;
    for (const int cfgId : templates)
        identities.insert(identityOf(cfgId));
    for (const auto& set : sampleTables::kept<TuJianZuHeVo>("LoadJIT/tujian_zuhe.xml"))
        if (std::ranges::all_of(set.members(), [&](int member) { return identities.contains(identityOf(member)); }))
            bonus.add(set.attributeType, set.attributeValue);
});

} // namespace
