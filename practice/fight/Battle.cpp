/*
 * Fights a battle between two camps round by round and writes the actions, hits and buff changes
 * into a record. playOut runs to the end at once, while a hand battle starts with opening and goes
 * on with one playRound after another. All chance comes from one Dice in a fixed order, so adding,
 * dropping or moving a draw changes everything after it. Buff changes gather in buffChanges until
 * an action can carry them.
 */
#include "practice/fight/Battle.h"

#include "engine/base/saturated.h"
#include "practice/fight/unitRecords.h"

#include <algorithm>
#include <utility>

namespace fight {

namespace {

constexpr int ownTeam = 1, foeTeam = 2;
constexpr int firstFoeId = 1'000'001; // far above every hero's id
constexpr int matesRound = 3;
constexpr int angerPerAction = 10;
constexpr int spreadPercent = 10, criticalPercent = 150;
constexpr int criticalOneIn = 10, dodgedOneIn = 20;
constexpr int timePerAction = 2; // which leaves a moment between two actions for the ticks

// Counts through the team and then the mates: after a team of three, the first mate gets
// 1,000,004.
Party numbered(Party foe) {
    int id = firstFoeId;
    for (std::vector<Fighter>* group : {&foe.team, &foe.mates})
        for (Fighter& fighter : *group)
            fighter.id = id++;
    return foe;
}

SCMD2100Hit heal(const Combatant& actor, Combatant& target, int power) {
    const int amount = actor.healing(power);
    return {target.id, target.changeHealth(amount), 0, amount};
}

SCMD2100Buff buffChange(const Fighter& carrier, Buff buff, int turnsLeft) {
    return {carrier.id, static_cast<int>(buff), 0, turnsLeft};
}

} // namespace

// dice is declared before ownBegins, so it is seeded when its first draw decides who begins.
Battle::Battle(const Matchup& matchup)
    : own(matchup.own, ownTeam), foe(numbered(matchup.foe), foeTeam), dice(matchup.seed), battleId(matchup.battleId),
      roundLimit(matchup.roundLimit), ownBegins(dice.oneIn(2)) {}

SCMD2100 Battle::playOut() {
    record = recordWithUnits();
    while (!isOver())
        fightRound(nullptr);
    return withStanding(std::exchange(record, {}), SCMD2100::AUTO);
}

SCMD2100 Battle::opening() const {
    return withStanding(recordWithUnits(), SCMD2100::HAND);
}

SCMD2100 Battle::playRound(const Orders& orders) {
    if (!isOver())
        fightRound(&orders);
    // Handing the record out leaves an empty one for the next round. Once the battle is over, the
    // answer holds no new actions, only the standing.
    return withStanding(std::exchange(record, {}), SCMD2100::HAND);
}

Outcome Battle::outcome() const {
    // With both teams down, or the foe still standing at the round limit, the battle is lost.
    return {foe.isDown() && !own.isDown(), own.asItStands(), foe.asItStands(), round};
}

SCMD2100 Battle::recordWithUnits() const {
    SCMD2100 units;
    for (const Camp* camp : {&own, &foe})
        addUnits(units, camp->asItStands(), camp->number);
    return units;
}

SCMD2100 Battle::withStanding(SCMD2100 played, int type) const {
    played.a_battleId = battleId;
    played.e_isWin = outcome().won;
    played.i_type = type;
    played.j_turn = round;
    played.k_next_turn = isOver() ? SCMD2100::NO_NEXT_TURN : round + 1;
    if (type == SCMD2100::HAND)
        for (const Combatant& hero : own.team) {
            // Only slots 0 to 3 are sent; the ultimate's cooldown is not among them.
            const auto& left = hero.cooldowns;
            played.l_skill_cd.push_back({hero.id, left[0], left[1], left[2], left[3]});
        }
    return played;
}

void Battle::fightRound(const Orders* orders) {
    const bool withMates = ++round >= matesRound;
    const std::array camps{&own, &foe};
    // Both sides choose before the first blow, so nothing within the round changes a choice.
    // Whoever falls before his turn is passed over by hasActor.
    const std::array actors{own.chooseSkills(orders, withMates), foe.chooseSkills(nullptr, withMates)};
    std::array<std::size_t, 2> next{};
    const auto hasActor = [&](int side) {
        while (next[side] < actors[side].size() && !actors[side][next[side]]->isAlive())
            ++next[side];
        return next[side] < actors[side].size();
    };
    // The sides take turns, and one that has run out leaves the rest to the other: three actors
    // against one act as own, foe, own, own if the own side begins and nobody falls.
    for (int side = ownBegins ? 0 : 1; !own.isDown() && !foe.isDown() && (hasActor(0) || hasActor(1)); side = 1 - side)
        if (hasActor(side))
            takeTurn(*actors[side][next[side]++], *camps[side], *camps[1 - side]);

    own.coolDown();
    foe.coolDown();
    if (isOver())
        endAllBuffs();
}

// Buffs count their carrier's turns. A stunned one loses the turn, and its other buffs wait.
void Battle::takeTurn(Combatant& actor, Camp& friends, Camp& enemies) {
    if (actor.buffs.contains(Buff::stun))
        return shorten(actor, Buff::stun);
    // The plain slot is chosen without a look at what it holds. If it is empty, the turn passes
    // without an action, and no buff ticks.
    const int slot = actor.chosenSlot, skillId = actor.slots[slot].skill;
    if (skillId == 0)
        return;
    const Skill& skill = Skill::of(skillId);
    const int power = actor.powerOf(slot);
    time += timePerAction;
    // The exchange has to stay last in this test. Asked first, it would set the flag in round 1,
    // and the notice would never be sent.
    if (round >= matesRound && !own.mates.empty() && !std::exchange(matesAnnounced, true))
        record.g_otherNotice.push_back({time, SCMD2100ON::MATES_JOIN, 0});

    SCMD2100Action action{time, actor.id, skillId, 0, {}, {}};
    std::vector<Combatant*> reached;
    for (Combatant* target : targetsOf(skill, friends, enemies)) {
        const SCMD2100Hit hit = skill.heals() ? heal(actor, *target, power) : strike(actor, *target, power);
        action.e_hits.push_back(hit);
        if (hit.c_status.value != SCMD2100Hit::DODGED)
            reached.push_back(target);
    }
    record.c_actions.push_back(std::move(action));
    actor.cooldowns[slot] = skill.cooldown;
    // The ultimate empties the anger. Any other skill adds 10 up to the full 100, so 95 becomes
    // 100. Mates add to it as well.
    if (!friends.atFirst.isMonsters())
        changeAnger(friends, slot == ultimateSlot ? 0 : std::min(friends.anger + angerPerAction, fullAnger));

    // Worked out before the ticks, so an attackUp that ends with this turn still strengthens the
    // effect.
    const Combatant::Lasting effect = actor.lastingEffectOf(skill);
    // The loop needs a copy, because shorten erases from the real map. New buffs are set after it,
    // so one that the actor gives itself loses no turn at once.
    for (const auto& entry : std::map(actor.buffs))
        tick(actor, entry.first);
    for (Combatant* target : reached)
        if (skill.buff != Buff::none && target->isAlive()) {
            // A buff of the same kind is replaced, not added to.
            target->buffs[skill.buff] = effect;
            buffChanges.push_back(buffChange(*target, skill.buff, effect.turns));
        }
    showBuffChanges();
}

std::vector<Combatant*> Battle::targetsOf(const Skill& skill, Camp& friends, Camp& enemies) {
    // Never empty here, since fightRound stops as soon as either team is down.
    const std::vector<Combatant*> standing = (skill.heals() ? friends : enemies).standing();
    if (skill.targets == Targets::oneEnemy)
        return {dice.pick(standing)};
    // Compares shares of health without dividing: 50 of 200 against 40 of 100 gives 5,000 < 8,000,
    // so the first is weaker although it has more points.
    if (skill.targets == Targets::weakestFriend)
        return {std::ranges::min(standing, [](const Combatant* a, const Combatant* b) {
            return std::int64_t(a->hp) * b->maxHp < std::int64_t(b->hp) * a->maxHp;
        })};
    return standing;
}

SCMD2100Hit Battle::strike(const Combatant& actor, Combatant& target, int power) {
    // A dodge ends the draws for this hit, so the order of these three rolls is part of what a
    // seed stands for.
    if (dice.oneIn(dodgedOneIn))
        return {target.id, 0, SCMD2100Hit::DODGED, 0};
    const bool critical = dice.oneIn(criticalOneIn);
    const std::int64_t spread = dice.between(100 - spreadPercent, 100 + spreadPercent);
    const std::int64_t rolled = actor.damageTo(target, power) * spread / 100;
    // A base of 200 with a spread of 90 gives 180, and 270 if critical. A hit takes at least 1,
    // even where the formula gives 0.
    const int damage = std::max(saturated(critical ? rolled * criticalPercent / 100 : rolled), 1);
    // The record gets both the true loss and the full damage: 270 against 100 remaining points
    // gives -100 and -270.
    return {target.id, target.changeHealth(-damage), critical ? SCMD2100Hit::CRITICAL : 0, -damage};
}

// Writes a notice only when the value changes: 95 to 100 sends 500 in hundredths, and a full camp
// that stays full sends nothing.
void Battle::changeAnger(Camp& camp, int anger) {
    if (const int change = anger - std::exchange(camp.anger, anger); change != 0)
        record.g_otherNotice.push_back(
            {time, SCMD2100ON::ANGER, SCMD2100ON::angerArg(camp.number, change * angerOnTheWire)});
}

void Battle::tick(Combatant& carrier, Buff buff) {
    // An earlier tick in the same turn may have killed the carrier. Its health then stays as it
    // is, but the buff still counts down.
    const int change = carrier.isAlive() ? carrier.changeHealth(carrier.buffs.at(buff).healthChange) : 0;
    if (change != 0)
        record.d_buffDamages.push_back({time + 1, carrier.id, static_cast<int>(buff), change, 0});
    shorten(carrier, buff);
}

// Only the end of a buff is reported, as 0 turns left. The entry is erased here, so a caller must
// not be iterating over the same map.
void Battle::shorten(Combatant& carrier, Buff buff) {
    if (--carrier.buffs.at(buff).turns > 0)
        return;
    carrier.buffs.erase(buff);
    buffChanges.push_back(buffChange(carrier, buff, 0));
}

// The client would show their icons in the next battle.
void Battle::endAllBuffs() {
    // Mates need no pass, because targets come from the teams alone and a mate never gets a buff.
    for (Camp* camp : {&own, &foe})
        for (Combatant& fighter : camp->team)
            for (const auto& entry : std::exchange(fighter.buffs, {}))
                buffChanges.push_back(buffChange(fighter, entry.first, 0));
    showBuffChanges();
}

// Adds the changes to the latest action. If the record has none yet, as when a stun ends before a
// round's first action, they stay queued.
void Battle::showBuffChanges() {
    if (!record.c_actions.empty())
        std::ranges::copy(std::exchange(buffChanges, {}), std::back_inserter(record.c_actions.back().f_buffs));
}

Outcome simulate(const Matchup& matchup) {
    Battle battle(matchup);
    battle.playOut();
    return battle.outcome();
}

} // namespace fight
