#include "battle/screen/UnitItems.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/StepHandOut.h"
#include "battle/screen/playOnce.h"
#include "engine/base/findIn.h"

namespace {

constexpr int itemsARow = 10;
constexpr double heroTrailSeconds = 0.5;
constexpr auto levelUpClip = "Assets/Ui/minorFight/effect/shenjitexiao.atf";

} // namespace

UnitItem* UnitItems::Row::find(int battleId) const {
    UnitItem* const* item = findIn(byBattleId, battleId);
    return item ? *item : nullptr;
}

UnitItems::UnitItems(const BaseView& screen) : ownAuras(screen, true), enemyAuras(screen, false) {
    for (int i = 1; i <= itemsARow; ++i) {
        heroRow.items.push_back(std::make_unique<UnitItem>(screen, "_N_mc_mercItem" + std::to_string(i)));
        monsterRow.items.push_back(std::make_unique<UnitItem>(screen, "_N_mc_monItem" + std::to_string(i)));
    }
}

void UnitItems::initMercBlood(const BattleUnits& units) {
    fillRow(heroRow, units, &UnitItems::fillHero);
}

void UnitItems::initEnemyBlood(const BattleUnits& units) {
    fillRow(monsterRow, units, &UnitItems::fillHero);
    updateAuras();
}

void UnitItems::initMonsterBlood(const BattleUnits& units) {
    fillRow(monsterRow, units, &UnitItems::fillMonster);
}

void UnitItems::updateMercBlood(const BattleCondition& hero) {
    if (UnitItem* item = heroRow.find(hero.battleId))
        fillHero(*item, hero, true);
}

void UnitItems::updateEnemyBlood(const BattleCondition& hero) {
    if (UnitItem* item = monsterRow.find(hero.battleId))
        fillHero(*item, hero, true);
}

void UnitItems::updateMonsterBlood(const BattleCondition& monster) {
    if (UnitItem* item = monsterRow.find(monster.battleId))
        fillMonster(*item, monster, true);
}

void UnitItems::fillRow(Row& row, const BattleUnits& units, Fill fill) {
    row.byBattleId.clear();
    for (std::size_t i = 0; i < row.items.size(); ++i) {
        UnitItem& item = *row.items[i];
        if (i < units.size() && units[i]) {
            row.byBattleId[units[i]->battleId] = &item;
            (this->*fill)(item, *units[i], false);
        } else {
            item.setHealth(0); // ends a drain of its last unit
            item.sprite->setVisible(false);
        }
    }
}

void UnitItems::fillHero(UnitItem& item, const BattleCondition& hero, bool animated) {
    item.showFace(heroFace(hero));
    if (!animated || !runningBattle().inLevups(hero.battleId)) // in a battle a new level comes with its effect
        item.showLevel(hero.lev);
    if (animated)
        item.dropHealth(hero.healthShare(), heroTrailSeconds / StepHandOut::multiple);
    else
        item.setHealth(hero.healthShare());
    showFate(item, hero.battleId, hero.isAlive());
}

void UnitItems::fillMonster(UnitItem& item, const BattleCondition& monster, bool animated) {
    const Handler<> settled{
        this, [this, &item, id = monster.battleId, isAlive = monster.isAlive()] { showFate(item, id, isAlive); }};
    if (animated) {
        if (monster.isAlive())
            item.sprite->setGrey(false);
        item.drainHealth(monster.healthShare(), settled);
    } else {
        item.showFace(monsterFace(monster));
        item.showLevel(shownMonsterLevel(monster, copyType));
        item.setHealth(monster.healthShare());
        settled();
    }
}

void UnitItems::showFate(UnitItem& item, int battleId, bool isAlive) {
    item.sprite->setGrey(!isAlive);
    if (!isAlive)
        greyed.send(battleId);
}

void UnitItems::playMercLevUpEffect(int battleId) {
    UnitItem* item = heroRow.find(battleId);
    const BattleCondition* hero = runningBattle().getYLCondition(battleId);
    if (!item || !hero)
        return;
    item->showLevel(hero->lev);
    playOnce(*item->sprite, levelUpClip, {item->effectRect.x, item->effectRect.y});
}

void UnitItems::updateAuras() {
    std::vector<int> own, enemy;
    for (const SCMD2100Aura& aura : runningBattle()._auras)
        if (const BattleCondition* holder = runningBattle().getCondition(aura.b_battleId); holder && holder->isAlive())
            (BattleConditionMgr::isMyYL(aura.a_accountId) ? own : enemy).push_back(aura.c_bufferId.value);
    ownAuras.show(own);
    enemyAuras.show(enemy);
}

void UnitItems::clearAllAura() {
    ownAuras.show({});
    enemyAuras.show({});
}
