/*
 * Answers talent lookups by id and keeps the choices that the talent pages pass to each other. A
 * hero's attribute is found in steps: hero template to main id, main id to attribute group, and
 * slot to an id within that group. The selected hero lives in the picker, and levels come from
 * `TalentController`, so this class joins the tables with both.
 */
#include "skills/talents/Talentmanager.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/HeroSet.h"
#include "heroes/skills/TSkillMgr.h"
#include "skills/talents/TalentController.h"

namespace {

// Returns a loader rather than the rows. The lambda holds only a view of the name, so the text
// must outlive it, as the constructor's literals do.
template <class Row>
std::function<std::map<int, Row>()> rowsOf(std::string_view fileName) {
    return [fileName] { return XMLParser::parseItemToDic(&Row::id, {fileName, "item"}); };
}

} // namespace

Talentmanager::Talentmanager()
    : heroes(rowsOf<TalentYingLing>("talent_yingling.xml")), groups(rowsOf<TalentAttrGroup>("talent_atrr_group.xml")),
      attributes(rowsOf<TalentAttr>("talent_attr.xml")), trainings(rowsOf<TalentXiuLian>("talent_xiulian.xml")) {
    // Empties the talent selection at login, so that a hero picked earlier does not carry over.
    const auto chooseNobody = [] {
        YLSelectManager::getInstance().setSelectArr(YLSelectInstance::MERC_SELECT_SKILL_TALENT, {});
    };
    GameDispatcher::addNotify(MGEvents::EVENT_GAME_LOGINED_IN, {this, chooseNobody});
}

const TalentAttrGroup* Talentmanager::getGroupVOByMainId(int mainId) const {
    const TalentYingLing* hero = findIn(*heroes, mainId);
    // A hero without a row falls back to group id 0.
    return findIn(*groups, hero ? hero->attrGroupId : 0);
}

const TalentAttr* Talentmanager::getAttrVoById(int attrId) const {
    return findIn(*attributes, attrId);
}

const TalentAttr* Talentmanager::attributeOf(const MercBaseInfo& hero, int slot) const {
    const MercInitCfgVo* kind = templateOf(hero);
    const TalentAttrGroup* group = kind ? getGroupVOByMainId(kind->mainId) : nullptr;
    // Slots count from 1 and the array from 0, so slot 1 reads `attrs()[0]`. The slot is checked
    // before it is used as an index.
    return group && Talents::isAttribute(slot) ? getAttrVoById(group->attrs()[slot - 1]) : nullptr;
}

const TalentXiuLian* Talentmanager::getXiulianVoByLevel(int level) const {
    return findIn(*trainings, level);
}

int Talentmanager::getCDByLevel(int level) const {
    const TalentXiuLian* training = getXiulianVoByLevel(level);
    return training ? training->needTime : 0;
}

std::string Talentmanager::getCDStrByLevel(int level) const {
    const TalentXiuLian* training = getXiulianVoByLevel(level);
    return training ? training->needTimeStr : std::string();
}

const TalentSkill* Talentmanager::getTalentSkillVobySkillIdAndLv(int skillId, int lv) const {
    for (const TalentSkill& row : TSkillMgr::getInstance().talentSkills())
        if (row.skillId == skillId && row.level == lv)
            return &row;
    return nullptr;
}

const MercBaseInfo* Talentmanager::currentSelectmerVo() {
    return YLSelectManager::getInstance().getSelectMerc(YLSelectInstance::MERC_SELECT_SKILL_TALENT);
}

// With nobody selected the step is worked out from blank talents. `someOneHasFinished` is only as
// fresh as the last call, so call this before reading it.
bool Talentmanager::isAttrShow() {
    const MercBaseInfo* hero = currentSelectmerVo();
    const TalentStep step =
        talentRules::nextStep(hero ? TalentController::getInstance().talentsOf(hero->mercId) : Talents());
    someOneHasFinished = step == TalentStep::finished;
    return step == TalentStep::attribute;
}
