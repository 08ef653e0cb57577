#include "battle/screen/unitFaceRules.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/SceneType.h"
#include "battle/run/battlePictures.h"
#include "battle/screen/HallCostumeSource.h"
#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>

namespace {

constexpr int mateText = 946, mainHeroAsMateText = 947;
constexpr std::uint32_t eliteColor = 0xFF8000;

std::string mateName(const MercInitCfgVo& kind) {
    return YLStartManager::getInstance().isMainHero(kind) ? LanguageConfig::Get(mainHeroAsMateText)
                                                          : LanguageConfig::Get(mateText) + kind.name;
}

void dressForTheHall(UnitFace& face, int career) {
    const auto costume = HallCostumeSource::find(career);
    face.head = costume ? heroPictures::fight(costume->modelId) : "";
    if (!costume)
        return;
    face.name = costume->name;
    if (costume->difficulty >= 1 && costume->difficulty <= 3) {
        face.plateGrade = costume->difficulty + 2;
        face.nameColor = Color::StarColor(face.plateGrade);
    }
}

} // namespace

UnitFace heroFace(const BattleCondition& hero) {
    const MercInitCfgVo* kind = YLStartManager::getInstance().getMercInitCfgVo(hero.cfgId);
    if (!kind)
        return {.name = hero.name, .advance = hero.advan_lv};
    const bool isMate = BattleConditionMgr::getInstance().getYLType(hero.battleId) == BattleConditionMgr::MATE;
    return {.name = isMate ? mateName(*kind) : hero.name,
            .nameColor = Color::StarColor(kind->star),
            .head = heroPictures::fight(kind->resId),
            .plateGrade = kind->star,
            .ringGrade = kind->star,
            .rank = kind->rank,
            .career = kind->zhuanzhi,
            .advance = hero.advan_lv};
}

UnitFace monsterFace(const BattleCondition& monster) {
    const MonsterVo* row = MSSceneManger::getInstance().getMonster(monster.cfgId);
    if (!row)
        return {.advance = monster.advan_lv};
    UnitFace face{.name = row->name,
                  .head = battlePictures::monsterHead(row->headId),
                  .career = row->career > 0 ? row->zhuanzhi : 0,
                  .advance = monster.advan_lv};
    if (MSSceneManger::isBoss(*row)) {
        face.nameColor = Color::COLOR_RED;
        face.mark = "fight_icon_boss";
    } else if (MSSceneManger::isJingying(*row)) {
        face.nameColor = eliteColor;
        face.mark = "fight_icon_jyg";
    }
    if (MSSceneManger& stages = MSSceneManger::getInstance();
        stages.isSpecialType(SceneType::YING_LING_DIAN, stages.sceneId))
        dressForTheHall(face, row->zhuanzhi);
    return face;
}

int shownMonsterLevel(const BattleCondition& monster, int copyType) {
    constexpr int exactTypes[] = {SceneType::WORLD_BOSS, SceneType::GUILD_BOSS, SceneType::CAVE, SceneType::RUNE};
    const MonsterVo* row = MSSceneManger::getInstance().getMonster(monster.cfgId);
    const int level = row ? row->showLev : monster.lev;
    return std::ranges::count(exactTypes, copyType) ? level : std::max(level + monster.levelDeviation, 1);
}
