/*
 * Works out which files a run or a battle will show, and starts loading those of a battle. ofRun
 * and ofEveryRun need only the copy, the line-up and the map style, while ofBattle goes through a
 * record's units and actions. The helpers build the paths and keep repeats out of the lists.
 */
#include "battle/run/battlePictures.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/sceneUnits.h"
#include "core/assets/GAssetsMgr.h"
#include "core/assets/heroPictures.h"
#include "core/config/ConfigManager.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/skills/SkillMgr.h"

#include <algorithm>

namespace battlePictures {
namespace {

using std::to_string;

constexpr int wholeLineUp = 0;

// The name "fight/12" gives Assets/Effects/Battle/fight/12.atf and the same path with .xml.
Asset clip(const std::string& name) {
    const std::string path = "Assets/Effects/Battle/" + name;
    return {path + ".atf", path + ".xml"};
}

std::string styleFolder(bool isNewMap) {
    return isNewMap ? "new/" : "old/";
}

// Compares whole assets, so an entry is a repeat only if all its files match in the same order.
// The first one keeps its place.
void addOnce(Assets& list, Asset asset) {
    if (std::ranges::count(list, asset) == 0)
        list.push_back(std::move(asset));
}

// Two templates with the same resId share one picture and so one entry. A template without a row
// adds nothing.
void addHero(Assets& list, int templateId) {
    if (const MercInitCfgVo* row = YLStartManager::getInstance().getMercInitCfgVo(templateId))
        addOnce(list, {heroPictures::fight(row->resId)});
}

void addMonster(Assets& list, int monsterId) {
    if (const MonsterVo* row = MSSceneManger::getInstance().getMonster(monsterId))
        addOnce(list, {battlePictures::monsterHead(row->headId)});
}

// The map style changes only the cell effect: its folder, and its id, for which getJudgeCellEffect
// takes the flag the other way round.
void addSkill(Assets& list, const BaseSkillMainVo& skill, bool isNewMap) {
    if (skill.type == BaseSkillMainVo::ULTIMATE && skill.aoyiEffect > 0) {
        addOnce(list, clip("Aoyi/all"));
        addOnce(list, {ultimateName(skill.id)});
    }
    // An id of 0 or less means no clip. With attackId 12, bulletId 0 and showId 12 the list gains
    // "fight/12" once, since addOnce drops the second.
    const std::pair<std::string, int> clips[] = {
        {"skill/" + styleFolder(isNewMap), skill.getJudgeCellEffect(!isNewMap)},
        {"fight/", skill.attackId},
        {"bullet/", skill.bulletId},
        {"fight/", skill.showId},
    };
    for (const auto& [folder, id] : clips)
        if (id > 0)
            addOnce(list, clip(folder + to_string(id)));
}

} // namespace

std::string background(int bgRes) {
    return ConfigManager::MAP_RES_NEW_DIR + to_string(bgRes) + ".jpg";
}

std::string monsterHead(int headId) {
    return "Assets/ModelPic/Monster/Head/" + to_string(headId) + ".png";
}

Assets ofRun(const CopyVo& copy) {
    Assets list{{background(copy.bgRes)}};
    for (const MercBaseInfo& hero : YLStartManager::getInstance().getTeamMember(wholeLineUp))
        addHero(list, hero.mercCfgId);
    return list;
}

// Only the clips under "common/" depend on the map style; the atlas and the two name plates serve
// both.
Assets ofEveryRun(bool isNewMap) {
    Assets list{Asset{"Assets/Ui/minorFight/minorFight.png", "Assets/Ui/minorFight/minorFight.xml"}};
    const std::string common = "common/" + styleFolder(isNewMap);
    for (const char* name : {"monster", "door", "collect"})
        list.push_back(clip(common + name));
    for (const char* name : {"role", "win", "Lv.up", "lose"})
        list.push_back(clip(common + sceneUnits::roleKey(name)));
    list.push_back({"Assets/GoodsIcon/else/yl_skill_name_bg.png"});
    list.push_back({"Assets/GoodsIcon/else/skill_name_bg.png"});
    return list;
}

Assets ofBattle(const SCMD2100& record, bool isNewMap) {
    Assets list;
    for (const SCMD2100Init& unit : record.b_inits) {
        // Account 0 marks a monster, so c_cfgId is then a monster id; for the player's own units
        // it is a hero template. Units of other accounts add nothing to the list.
        if (unit.e_accountId == 0)
            addMonster(list, unit.c_cfgId.value);
        else if (BattleConditionMgr::isMyYL(unit.e_accountId))
            addHero(list, unit.c_cfgId.value);
    }
    // A skill used in several actions is looked up each time but listed once; an unknown skill id
    // is skipped.
    for (const SCMD2100Action& action : record.c_actions)
        if (const BaseSkillMainVo* skill = SkillMgr::getInstance().getSkillMainVo(action.c_skillId.value))
            addSkill(list, *skill, isNewMap);
    return list;
}

void preload(const SCMD2100& record, bool isNewMap) {
    for (const Asset& files : ofBattle(record, isNewMap))
        GAssetsMgr::getInstance().load(files, {});
}

std::string buffIcon(int resId) {
    return "Assets/Effects/Battle/buff/" + to_string(resId) + ".png";
}

std::string ultimateName(int skillId) {
    return "Assets/Effects/Battle/Aoyi_Name/" + to_string(skillId) + ".png";
}

} // namespace battlePictures
