/*
 * Turns a unit's kind and key into the file that shows it and the sound that goes with it.
 * `lookOf` joins a folder, the map style's subfolder and a file name; a kind it doesn't handle
 * gives an empty look.
 */
#include "battle/map/unitLooks.h"

#include "battle/run/StepEventInfo.h"
#include "engine/base/numbers.h"
#include "heroes/skills/SkillMgr.h"

namespace {

std::string soundOfEffect(const std::string& effect) {
    // "win" is tested first, so it decides for a name that holds both texts.
    if (effect.find("win") != std::string::npos)
        return "battle_win";
    return effect.find("Lv.up") != std::string::npos ? "level_up" : "";
}

} // namespace

UnitLook lookOf(const SceneUnit& unit, bool isNewMap) {
    const auto file = [&](const char* folder, const std::string& name) {
        return std::string("Assets/Effects/Battle/") + folder + (isNewMap ? "/new/" : "/old/") + name;
    };
    // Key "5" of a role on a slanted map gives "Assets/Effects/Battle/common/new/role5.atf".
    const auto clip = [&](const std::string& name) { return file("common", name + ".atf"); };
    const auto icon = [&](const std::string& name) { return file("Icon", name + ".png"); };
    const int number = toInt32(parseNumber(unit.key));

    switch (unit.kind) {
    case UnitType::ROLE: return {clip("role" + unit.key), true};
    case UnitType::BOSS_MON: return {icon("4")};
    case UnitType::MOVE_MON: return {clip("monster"), true};
    case UnitType::CAIJI: return {clip("collect"), true};
    case UnitType::EFFECT:
        if (const BaseSkillMainVo* skill = SkillMgr::getInstance().getSkillMainVo(number)) {
            const int effect = skill->getJudgeCellEffect(!isNewMap);
            // Without a positive effect number the path is empty, but the skill's sound number is
            // still passed on.
            return {effect > 0 ? file("skill", std::to_string(effect) + ".atf") : "", true, "", skill->musicId};
        }
        return {};
    case UnitType::CAIJI_GAIN: return {number == StepGain::GOODS ? icon("wp") : "", false, "collect"};
    case UnitType::CAIJI_DIAN:
    case UnitType::ICON: return {icon(unit.key.empty() ? "door" : unit.key)};
    case UnitType::COMMON_ATLAS: return {clip(unit.key), true, soundOfEffect(unit.key)};
    default: return {};
    }
}
