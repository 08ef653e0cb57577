/*
 * Joins skills.json with the client's skill table into one map, built at the first lookup, from
 * which skills are then served by id.
 */
#include "practice/fight/Skill.h"

#include "engine/base/findIn.h"
#include "heroes/skills/skillRows.h"
#include "practice/dataFiles.h"
#include "practice/sampleTables.h"

namespace fight {

namespace {

// The position of the name becomes the enum value, so this list must keep the order of Targets:
// "weakestFriend" is at 2 in both.
Targets targetsNamed(const std::string& name) {
    constexpr std::array names{"oneEnemy", "allEnemies", "weakestFriend", "allFriends"};
    const auto found = std::ranges::find(names, name);
    if (found == names.end())
        throw std::invalid_argument("no skill can aim at " + name);
    return static_cast<Targets>(found - names.begin());
}

std::map<int, Skill> readSkills() {
    std::map<int, Skill> skills;
    const Value file = dataFiles::read("skills.json");
    // An entry whose id the client's table lacks is left out silently, so asking for it later
    // throws. Of two entries with the same id the later one wins.
    for (const Value& entry : file["skills"].array())
        if (const auto* row =
                sampleTables::find("BIN/LoadJIT/skillMain.xml", &BaseSkillMainVo::id, entry["id"].toInt()))
            skills[row->id] = {.power = entry["power"].toInt(),
                               .targets = targetsNamed(entry["targets"].toText()),
                               .buff = static_cast<Buff>(entry["buff"].toInt()),
                               .rounds = entry["rounds"].toInt(),
                               .cooldown = row->turn,
                               .firstCooldown = row->init_turn};
    return skills;
}

} // namespace

const Skill& Skill::of(int id) {
    static const auto& skills = forever(new std::map<int, Skill>(readSkills()));
    if (const Skill* skill = findIn(skills, id))
        return *skill;
    throw std::invalid_argument("there is no skill " + std::to_string(id));
}

} // namespace fight
