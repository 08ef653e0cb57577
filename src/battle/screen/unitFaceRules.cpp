#include "battle/screen/unitFaceRules.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/SceneType.h"
#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/chance.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>

namespace {

constexpr int mateText = 946, mainHeroAsMateText = 947;
constexpr std::uint32_t eliteColor = 0xFF8000;

std::string mateName(const MercInitCfgVo& kind) {
    const bool isMainHero = std::ranges::count(YLStartManager::getInstance().getmainRoles(), kind.mainId) > 0;
    return isMainHero ? LanguageConfig::Get(mainHeroAsMateText) : LanguageConfig::Get(mateText) + kind.name;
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
                  .head = "Assets/ModelPic/Monster/Head/" + std::to_string(row->headId) + ".png",
                  .career = row->career > 0 ? row->zhuanzhi : 0,
                  .advance = monster.advan_lv};
    if (MSSceneManger::isBoss(*row)) {
        face.nameColor = Color::COLOR_RED;
        face.mark = "fight_icon_boss";
    } else if (MSSceneManger::isJingying(*row)) {
        face.nameColor = eliteColor;
        face.mark = "fight_icon_jyg";
    }
    return face;
}

int shownMonsterLevel(const BattleCondition& monster, int copyType) {
    constexpr int exactTypes[] = {SceneType::WORLD_BOSS, SceneType::GUILD_BOSS, SceneType::CAVE, SceneType::RUNE};
    const MonsterVo* row = MSSceneManger::getInstance().getMonster(monster.cfgId);
    const int level = row ? row->showLev : monster.lev;
    return std::ranges::count(exactTypes, copyType) ? level : std::max(level - 1 + int(chance::below(3)), 1);
}
