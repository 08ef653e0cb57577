#include "skills/talents/Talentmanager.h"

#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/HeroSet.h"
#include "skills/talents/TalentController.h"

namespace {

template <class Row>
const Row* rowOf(std::optional<std::map<int, Row>>& table, std::string_view fileName, int id) {
    if (!table)
        table = XMLParser::parseItemToDic(&Row::id, {fileName, "item"});
    return findIn(*table, id);
}

} // namespace

const TalentAttrGroup* Talentmanager::getGroupVOByMainId(int mainId) {
    const TalentYingLing* hero = rowOf(heroes, "talent_yingling.xml", mainId);
    return rowOf(groups, "talent_atrr_group.xml", hero ? hero->attrGroupId : 0);
}

const TalentAttr* Talentmanager::getAttrVoById(int attrId) {
    return rowOf(attributes, "talent_attr.xml", attrId);
}

const TalentAttr* Talentmanager::attributeOf(const MercBaseInfo& hero, int slot) {
    const MercInitCfgVo* kind = templateOf(hero);
    const TalentAttrGroup* group = kind ? getGroupVOByMainId(kind->mainId) : nullptr;
    return group && Talents::isAttribute(slot) ? getAttrVoById(group->attrs()[slot - 1]) : nullptr;
}

const TalentXiuLian* Talentmanager::getXiulianVoByLevel(int level) {
    return rowOf(trainings, "talent_xiulian.xml", level);
}

int Talentmanager::getCDByLevel(int level) {
    const TalentXiuLian* training = getXiulianVoByLevel(level);
    return training ? training->needTime : 0;
}

std::string Talentmanager::getCDStrByLevel(int level) {
    const TalentXiuLian* training = getXiulianVoByLevel(level);
    return training ? training->needTimeStr : std::string();
}

const std::vector<TalentSkill>& Talentmanager::talentSkills() {
    if (!skillLevels)
        skillLevels = readOptionalTable<TalentSkill>("talent_skill1.xml");
    return *skillLevels;
}

const TalentSkill* Talentmanager::getTalentSkillVobySkillIdAndLv(int skillId, int lv) {
    for (const TalentSkill& row : talentSkills())
        if (row.skillId == skillId && row.level == lv)
            return &row;
    return nullptr;
}

const MercBaseInfo* Talentmanager::currentSelectmerVo() {
    return YLSelectManager::getInstance().getSelectMerc(YLSelectInstance::MERC_SELECT_SKILL_TALENT);
}

bool Talentmanager::isAttrShow() {
    const MercBaseInfo* hero = currentSelectmerVo();
    const TalentStep step =
        talentRules::nextStep(hero ? TalentController::getInstance().talentsOf(hero->mercId) : Talents());
    someOneHasFinished = step == TalentStep::finished;
    return step == TalentStep::attribute;
}

void Talentmanager::dispose() {
    YLSelectManager::getInstance().setSelectArr(YLSelectInstance::MERC_SELECT_SKILL_TALENT, {});
    someOneHasFinished = isSkillItemSelect = false;
    isShowAttr = true;
    _scmd1544AttrInfo.reset();
    skillObj.reset();
    TalentController::getInstance().dispose();
}
