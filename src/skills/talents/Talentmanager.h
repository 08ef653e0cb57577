// The talent tables, each read when first asked for and kept for the run. An unknown id gives null, 0 or no text.
#pragma once

#include "skills/talents/talentRows.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

class Talentmanager : public Model<Talentmanager> {
public:
    const TalentAttrGroup* getGroupVOByMainId(int mainId);
    const TalentAttr* getAttrVoById(int attrId);

    const TalentXiuLian* getXiulianVoByLevel(int level);
    int getCDByLevel(int level); // minutes
    std::string getCDStrByLevel(int level);

    const std::vector<TalentSkill>& talentSkills(); // empty where the archive lacks that table
    const TalentSkill* getTalentSkillVobySkillIdAndLv(int skillId, int lv);

private:
    template <class Row>
    using Table = std::optional<std::map<int, Row>>;

    Table<TalentYingLing> heroes;
    Table<TalentAttrGroup> groups;
    Table<TalentAttr> attributes;
    Table<TalentXiuLian> trainings;
    std::optional<std::vector<TalentSkill>> skillLevels;
};
