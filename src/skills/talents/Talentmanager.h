// The talent tables, each read when first asked for and kept for the run. An unknown id gives null, 0 or no text.
// It also holds what the talent screens have chosen, until the next login.
#pragma once

#include "heroes/roster/MercBaseInfo.h"
#include "net/records/skills.h"
#include "skills/talents/talentRows.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

struct TalentSkillSlot {
    int skillId = 0;
    int skillIndex = 0; // 7 to 9
    int lv = 0;
};

class Talentmanager : public Model<Talentmanager> {
public:
    const TalentAttrGroup* getGroupVOByMainId(int mainId);
    const TalentAttr* getAttrVoById(int attrId);
    const TalentAttr* attributeOf(const MercBaseInfo& hero, int slot);

    const TalentXiuLian* getXiulianVoByLevel(int level);
    int getCDByLevel(int level); // minutes
    std::string getCDStrByLevel(int level);

    const std::vector<TalentSkill>& talentSkills(); // empty where the archive lacks that table
    const TalentSkill* getTalentSkillVobySkillIdAndLv(int skillId, int lv);

    static const MercBaseInfo* currentSelectmerVo(); // the picker keeps its id; null for nobody
    bool isAttrShow();                               // its next step is an attribute; also sets `someOneHasFinished`
    void dispose() override;                         // the controller's list goes too

    bool someOneHasFinished = false;
    bool isSkillItemSelect = false; // `skillObj` is picked for an upgrade
    bool isShowAttr = true;         // which of the next two the preview shows
    std::optional<SCMD1544AttrInfo> _scmd1544AttrInfo;
    std::optional<TalentSkillSlot> skillObj;

private:
    template <class Row>
    using Table = std::optional<std::map<int, Row>>;

    Table<TalentYingLing> heroes;
    Table<TalentAttrGroup> groups;
    Table<TalentAttr> attributes;
    Table<TalentXiuLian> trainings;
    std::optional<std::vector<TalentSkill>> skillLevels;
};
