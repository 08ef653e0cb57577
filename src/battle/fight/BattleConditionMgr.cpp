/*
 * Holds the units in four lists, the team, its mates, enemy heroes and monsters, and loads battle
 * records into them. A record is first checked against the hit points of the own side; if it
 * passes, its timeline, cooldowns and outcome replace the last ones and its units are sorted into
 * the lists. Playback then changes the units through damage, resetHp and changeMaxHp, which look
 * an id up in all four lists. The queries hand out pointers into the lists, not copies.
 */
#include "battle/fight/BattleConditionMgr.h"

#include "battle/fight/battleUnits.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorDispatcher.h"
#include "core/config/AccountInfo.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/saturated.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>

namespace {

constexpr int mismatchText = 989, matePrefixText = 991;
constexpr int accountDigits = 1'000'000; // what stands above them names the server
constexpr int slotWithoutCooldown = 98, unitWithoutCooldowns = 99;

using Troop = std::deque<BattleCondition>;

const BattleCondition* findUnit(const Troop& side, int id) {
    const auto found = std::ranges::find(side, id, &BattleCondition::battleId);
    return found == side.end() ? nullptr : &*found;
}

// The pointers lead into the deque itself. Adding units at its end leaves them valid, but clearing
// the side does not.
void append(BattleUnits& list, const Troop& side) {
    for (const BattleCondition& unit : side)
        list.push_back(&unit);
}

BattleUnits listOf(const Troop& side) {
    BattleUnits list;
    append(list, side);
    return list;
}

bool isOwn(const SCMD2100Init& unit) {
    return BattleConditionMgr::isMyYL(unit.e_accountId);
}

void announceEnemy(const SCMD2100& record) {
    // The first account that isn't the player's counts as the enemy; if there is none, nothing is
    // sent.
    const auto enemy = std::ranges::find_if_not(record.f_names, BattleConditionMgr::isMyYL, &SCMD2100Name::a_accountId);
    if (enemy != record.f_names.end())
        GameDispatcher::sendNotify(SceneEvent::SHOW_ENEMY_NAME, enemy->b_name);
}

} // namespace

BattleConditionMgr::BattleConditionMgr() {
    GameDispatcher::addNotify(YLCommonEvent::MERC_LV_CHANGE, {this, &BattleConditionMgr::onLevelChange});
}

// Cooldowns, outcome and battle type aren't cleared here; the next accepted record replaces them.
void BattleConditionMgr::clearBattleCondition() {
    for (Troop* side : {&team, &mates, &enemies, &monsters})
        side->clear();
    timeline = {};
    _auras.clear();
    levelled.clear();
    teamAnger = 0;
}

bool BattleConditionMgr::setBattleProcess(const SCMD2100& record) {
    levelled.clear();
    // The check comes before the new record is taken in, so a refused one leaves units and
    // timeline as they were. The list of gained levels is emptied either way.
    if (!matchesOwnSide(record))
        return false;

    timeline = BattleTimeline(record);
    cooldowns = record.l_skill_cd;
    won = record.e_isWin.value == 1;
    _battleType = record.i_type.value;
    _nextTurn = record.k_next_turn.value;
    for (const SCMD2100Name& account : record.f_names)
        if (isMyYL(account.a_accountId))
            ownTeamId = account.c_TeamId.value;
    // A record without units goes on with those at hand, and the auras stay too.
    if (!record.b_inits.empty())
        takeUnits(record);
    return true;
}

BattleUnits BattleConditionMgr::getAllYLConditions() const {
    BattleUnits list = listOf(team);
    // With three heroes and two mates the list has heroes at 0 to 2, null at 3 and 4, and mates at
    // 5 and 6. A team of more than five is not cut.
    if (!mates.empty())
        list.resize(std::max(list.size(), TEAM_PLACES));
    append(list, mates);
    return list;
}

BattleUnits BattleConditionMgr::getMyYLConditions() const {
    return listOf(team);
}

BattleUnits BattleConditionMgr::getEMYLConditions() const {
    return listOf(enemies);
}

BattleUnits BattleConditionMgr::getLiveMonConditiions() const {
    BattleUnits list = listOf(monsters);
    std::erase_if(list, [](const BattleCondition* monster) { return !monster->isAlive(); });
    return list;
}

const BattleCondition* BattleConditionMgr::getCondition(int id) const {
    // The first side that knows the id wins, in this order.
    for (const Troop* side : {&team, &mates, &monsters, &enemies})
        if (const BattleCondition* unit = findUnit(*side, id))
            return unit;
    return nullptr;
}

const BattleCondition* BattleConditionMgr::getYLCondition(int id) const {
    const BattleCondition* hero = findUnit(team, id);
    return hero ? hero : findUnit(mates, id);
}

const BattleCondition* BattleConditionMgr::getEmCodition(int id) const {
    return findUnit(enemies, id);
}

const BattleCondition* BattleConditionMgr::getMonCondition(int id) const {
    return findUnit(monsters, id);
}

int BattleConditionMgr::getYLType(int id) const {
    if (findUnit(enemies, id))
        return ENEMY_HERO;
    if (findUnit(team, id))
        return OWN_HERO;
    return findUnit(mates, id) ? MATE : MONSTER;
}

bool BattleConditionMgr::isMyYL(int account) {
    // Account 3000123 matches the id 123, whatever server stands in front.
    return account % accountDigits == AccountInfo::id;
}

// Own heroes and monsters are named from their tables, a mate with a prefix. Anything that isn't
// found that way gives its id as digits.
std::string BattleConditionMgr::getName(int id) const {
    if (const BattleCondition* hero = getYLCondition(id))
        if (const MercInitCfgVo* row = YLStartManager::getInstance().getMercInitCfgVo(hero->cfgId))
            return (findUnit(team, id) ? "" : LanguageConfig::Get(matePrefixText)) + row->name;
    if (const BattleCondition* monster = getMonCondition(id))
        if (const MonsterVo* row = MSSceneManger::getInstance().getMonster(monster->cfgId))
            return row->name;
    return std::to_string(id);
}

int BattleConditionMgr::getSkillCD(int id, int slot) const {
    const auto row = std::ranges::find(cooldowns, id, &SCMD2100SkillCD::a_id);
    if (row == cooldowns.end())
        return unitWithoutCooldowns;
    // Slot 2 reads c_cd2; slots below 1 or above 4 give 98.
    const Int8 turns[] = {row->b_cd1, row->c_cd2, row->d_cd3, row->e_cd4};
    return slot >= 1 && slot <= std::ssize(turns) ? turns[slot - 1].value : slotWithoutCooldown;
}

bool BattleConditionMgr::damage(int id, int change) {
    BattleCondition* unit = changeable(id);
    if (unit)
        unit->hp = saturated(std::int64_t{unit->hp} + change);
    return !unit || !unit->isAlive();
}

void BattleConditionMgr::resetHp(int id, int hp) {
    if (BattleCondition* unit = changeable(id))
        unit->hp = hp;
}

void BattleConditionMgr::changeMaxHp(int id, int change) {
    if (BattleCondition* unit = changeable(id))
        unit->maxHp = saturated(std::int64_t{unit->maxHp} + change);
}

bool BattleConditionMgr::isOverTime() const {
    return !won && std::ranges::any_of(team, &BattleCondition::isAlive);
}

bool BattleConditionMgr::matchesOwnSide(const SCMD2100& record) const {
    for (const SCMD2100Init& unit : record.b_inits) {
        // Units the run doesn't know yet, and those of the other side, have nothing to be compared
        // with and pass. A hero known with 500 points and recorded with 480 makes the whole record
        // fail.
        const BattleCondition* known = isOwn(unit) ? getYLCondition(unit.b_battleId) : nullptr;
        if (known && known->hp != unit.d_hp) {
            SLOG::ERROR(std::to_string(unit.b_battleId) + LanguageConfig::Get(mismatchText) + "副本初始血量：" +
                        std::to_string(known->hp) + "战斗血量：" + std::to_string(unit.d_hp));
            return false;
        }
    }
    return true;
}

void BattleConditionMgr::takeUnits(const SCMD2100& record) {
    _auras = record.h_auras;
    monsters.clear();
    // Enemy heroes are replaced only when the record brings a unit that isn't the player's; a
    // record of own units alone keeps them, though the monsters are gone.
    if (!std::ranges::all_of(record.b_inits, isOwn))
        enemies.clear();

    bool meetsHeroes = false;
    for (const SCMD2100Init& unit : record.b_inits) {
        if (isOwn(unit)) {
            // A known hero keeps its entry, whose hit points have just been found equal. An own
            // unit that is new joins the mates, never the team.
            if (!getYLCondition(unit.b_battleId))
                addYZYLConditions(battleUnits::ownHero(unit));
        } else if (unit.e_accountId == 0) {
            addMonConditions(battleUnits::monster(unit));
        } else {
            addEMYLConditions(battleUnits::enemyHero(unit, record.f_names));
            meetsHeroes = true;
        }
    }
    // The name is announced after the loop, when all the units of the record can be found.
    if (meetsHeroes)
        announceEnemy(record);
}

void BattleConditionMgr::onLevelChange(Event& event) {
    const auto& change = event.data.get<MercLevelChange>();
    // The level is noted even if no unit has this id at the moment.
    levelled.insert(change.mercId);
    if (BattleCondition* unit = changeable(change.mercId))
        unit->lev = change.lev;
}
