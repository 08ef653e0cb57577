/*
 * Turns a table row, of a monster group or of a single monster, into the name, picture and level
 * that screens show. A missing row gives an empty `BossFace`, so callers need no null test.
 */
#include "raids/bossFaceRules.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/battlePictures.h"

BossFace BossFace::ofGroup(int monsterGroupId) {
    const MonsterGroupVo* group = MSSceneManger::getInstance().getMonsterGroup(monsterGroupId);
    // A group gives no star level, so `stars` keeps its 0.
    return group ? BossFace{group->name, battlePictures::monsterHead(group->resId), group->lev} : BossFace{};
}

BossFace BossFace::ofMonster(int monsterId) {
    const MonsterVo* row = MSSceneManger::getInstance().getMonster(monsterId);
    return row ? BossFace{row->name, battlePictures::monsterHead(row->headId), row->lev, row->starLev} : BossFace{};
}

std::string healthText(int left, int full) {
    return std::to_string(left) + "/" + std::to_string(full);
}
