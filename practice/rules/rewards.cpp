/*
 * Pays a list of rewards by looking up a function for each type in one shared table. The common
 * types are there from the start, and a feature adds its own through a `Payer` object. Paying goes
 * over the list twice, first to check the types and then to give.
 */
#include "practice/rules/rewards.h"

#include "engine/base/singleton.h"
#include "practice/game/Session.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/levels.h"

namespace {

// The currency is a template argument, so that each one makes a plain function that fits the
// table.
template <Currency currency>
void payIn(Session& session, const Reward& reward) {
    purse::add(session, currency, reward.c_num);
}

void giveHeroes(Session& session, const Reward& reward) {
    for (int given = 0; given < reward.c_num; ++given)
        heroes::add(session, reward.b_cfg.value);
}

void giveExperience(Session& session, const Reward& reward) {
    levels::gainExperience(session, reward.c_num);
}

// Built on first use, so a `Payer` at file scope elsewhere can register whichever file is
// initialised first.
std::map<int, rewards::Payer::Function>& payers() {
    static auto& byType = forever(new std::map<int, rewards::Payer::Function>{
        {AwardType::hero, giveHeroes},
        {AwardType::diamonds, payIn<Currency::diamonds>},
        {AwardType::crystals, payIn<Currency::crystals>},
        {AwardType::gold, payIn<Currency::gold>},
        {AwardType::friendship, payIn<Currency::honour>},
        {AwardType::fairyPoints, payIn<Currency::fairyPoints>},
        {AwardType::guildBattlePoints, payIn<Currency::guildPoints>},
        {AwardType::emblemPoints, payIn<Currency::emblemPoints>},
        {AwardType::summonPoints, payIn<Currency::summonPoints>},
        {AwardType::teamExperience, giveExperience},
        {AwardType::wood, payIn<Currency::wood>},
        {AwardType::arenaPoints, payIn<Currency::arenaPoints>},
    });
    return byType;
}

} // namespace

rewards::Payer::Payer(int type, Function pay) {
    // A second payer for the same type replaces the first, built-in ones included.
    payers()[type] = pay;
}

void rewards::give(Session& session, const Rewards& list) {
    // Entries with a count of 0 are checked too, though the second loop skips them.
    for (const Reward& reward : list)
        if (!payers().contains(reward.a_type.value))
            throw std::invalid_argument("nobody pays rewards of type " + reward.a_type.toString());
    for (const Reward& reward : list)
        if (reward.c_num > 0)
            payers()[reward.a_type.value](session, reward);
}

void rewards::giveAndShow(Session& session, const Rewards& list) {
    give(session, list);
    // An empty list opens no pop-up.
    if (!list.empty())
        session.send(1299, SCMD1299{list});
}
