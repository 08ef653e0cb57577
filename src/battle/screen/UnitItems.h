// Both sides of a battle on the copy screen: ten items for the player's heroes and mates, ten for monsters or enemy
// heroes, and the auras. A unit keeps its item until its row is filled anew.
#pragma once

#include "battle/cards/UnitItem.h"
#include "battle/run/CopyScreen.h"
#include "battle/screen/AuraRow.h"

class UnitItems : public Owner, public CopyScreen::Items {
public:
    struct Row {
        UnitItem* find(int battleId) const; // else null

        std::vector<std::unique_ptr<UnitItem>> items;
        std::map<int, UnitItem*> byBattleId;
    };

    explicit UnitItems(const BaseView& screen);

    const Row& heroes() const { return heroRow; } // the mates from the sixth on
    const Row& monsters() const { return monsterRow; }

    void initMercBlood(const BattleUnits& units) override;
    void initEnemyBlood(const BattleUnits& units) override;
    void initMonsterBlood(const BattleUnits& units) override;
    void updateMercBlood(const BattleCondition& hero) override;
    void updateEnemyBlood(const BattleCondition& hero) override;
    void updateMonsterBlood(const BattleCondition& monster) override;
    void playMercLevUpEffect(int battleId) override;
    void updateAuras() override;
    void clearAllAura() override;

    int copyType = 0;
    Signal<int> greyed; // with the battle id, when an item shows that its unit is down

private:
    using Fill = void (UnitItems::*)(UnitItem&, const BattleCondition&, bool animated);

    void fillRow(Row& row, const BattleUnits& units, Fill fill);
    void fillHero(UnitItem& item, const BattleCondition& hero, bool animated);
    void fillMonster(UnitItem& item, const BattleCondition& monster, bool animated);
    void showFate(UnitItem& item, int battleId, bool isAlive);

    Row heroRow, monsterRow;
    AuraRow ownAuras, enemyAuras;
};
