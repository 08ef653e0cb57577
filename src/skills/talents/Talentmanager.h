// The talent tables, and what the talent screens have chosen. An unknown id gives null, 0 or no text.
#pragma once

#include "core/tables/Table.h"
#include "heroes/roster/MercBaseInfo.h"
#include "net/records/skills.h"
#include "skills/talents/talentRows.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

struct TalentSkill;

struct TalentSkillSlot {
    int skillId = 0;
    int skillIndex = 0; // 7 to 9
    int lv = 0;
};

class Talentmanager : public Model<Talentmanager> {
public:
    Talentmanager();

    const TalentAttrGroup* getGroupVOByMainId(int mainId) const;
    const TalentAttr* getAttrVoById(int attrId) const;
    const TalentAttr* attributeOf(const MercBaseInfo& hero, int slot) const;

    const TalentXiuLian* getXiulianVoByLevel(int level) const;
    int getCDByLevel(int level) const; // minutes
    std::string getCDStrByLevel(int level) const;

    const TalentSkill* getTalentSkillVobySkillIdAndLv(int skillId, int lv) const;

    static const MercBaseInfo* currentSelectmerVo(); // the picker keeps its id; null for nobody
    bool isAttrShow();                               // its next step is an attribute; also sets `someOneHasFinished`

    ForLogin<bool> someOneHasFinished;
    ForLogin<bool> isSkillItemSelect; // `skillObj` is picked for an upgrade
    ForLogin<bool> isShowAttr{true};  // which of the next two the preview shows
    ForLogin<std::optional<SCMD1544AttrInfo>> attrObj;
    ForLogin<std::optional<TalentSkillSlot>> skillObj;

private:
    Table<std::map<int, TalentYingLing>> heroes;
    Table<std::map<int, TalentAttrGroup>> groups;
    Table<std::map<int, TalentAttr>> attributes;
    Table<std::map<int, TalentXiuLian>> trainings;
};
