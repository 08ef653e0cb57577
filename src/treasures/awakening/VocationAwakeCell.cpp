/*
 * Turns a skill's record into the table row to show, and keeps that row for the preview and the
 * learning question. showItem runs again for new data and replaces the row, while a question
 * already asked holds its own copy of the pointer. The row belongs to the table in
 * VocationAwakeMgr, not to the cell.
 */
#include "treasures/awakening/VocationAwakeCell.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/picker/YLSelectManager.h"
#include "pages/ShowContentEvent.h"
#include "tips/question.h"
#include "treasures/awakening/VocationAwakeCtr.h"
#include "treasures/awakening/VocationAwakeMgr.h"

namespace {

constexpr int raiseText = 1859, learnText = 1860, learnQuestion = 1866;

} // namespace

void VocationAwakeCell::onInitView() {
    bindTouchEvent("_N_canvas_hide", {this, &VocationAwakeCell::openPreview});
    bindTouchEvent("_btn_skill_learn", {this, &VocationAwakeCell::askToLearn});
    ItemCell::onInitView();
}

void VocationAwakeCell::showItem(const SCMD1560Info& skill) {
    VocationAwakeMgr& awakening = VocationAwakeMgr::getInstance();
    // A negative level counts as not learnt, so the row sought next is that of level 1.
    const int id = skill.b_skillId.value, learnt = std::max<int>(skill.c_level.value, 0);
    const bool isComplete = learnt >= awakening.getMaxLvById(id);
    name = "skill" + std::to_string(id);
    // With 5 levels, a skill at 2 shows level 3 and one at 5 shows level 5, without the button.
    row = awakening.getArrByIdAndLevel(id, isComplete ? learnt : learnt + 1);
    setShown("contents", row != nullptr);
    if (!row)
        return;
    for (int branch = 1; branch <= VocationAwakeMgr::BRANCHES; ++branch)
        setShown("sign" + std::to_string(branch), branch == row->awakeId);
    setText("_lbl_skill_name", LanguageConfig::phrase("{0}(LV.{1})", row->skillName, row->level));
    setText("_lbl_skill_info", row->desc);
    setText("_lbl_gold_value", LanguageConfig::phrase("X{0}", row->propINum));
    setText("_lbl_item_value", LanguageConfig::phrase("X{0}", row->propIINum));
    setText("_btn_skill_learn", LanguageConfig::Get(learnt > 0 ? raiseText : learnText));
    setShown("_btn_skill_learn", !isComplete);
}

void VocationAwakeCell::openPreview() const {
    // Stored before the page is requested, since the event carries only the page's key and not the
    // skill.
    VocationAwakeMgr::getInstance().selectVo = row;
    ShowContentEvent::send(ContentType::TYPE_VOCATION_AWAKE, PopKey::VOCATION_AWAKE_PREVIEW);
}

// The answer is about this hero and this level of the skill, whatever the cell shows by then.
void VocationAwakeCell::askToLearn() {
    const auto* hero = YLSelectManager::getInstance().getSelectMerc(YLSelectInstance::MERC_SELECT_VOCATION_AWAKE);
    if (!hero || !row)
        return;
    const auto learn = [merId = hero->mercId, asked = row] {
        // Tested again at the answer: if level 3 was asked about and the hero has reached 3
        // meanwhile, nothing is sent, and the answer does not buy level 4.
        if (VocationAwakeMgr::getInstance().getSkillCurrentLvById(merId, asked->id) < asked->level)
            VocationAwakeCtr::getInstance().toUpdate(merId, asked->awakeId, asked->id);
    };
    ask(LanguageConfig::Get(learnQuestion), {this, learn});
}
