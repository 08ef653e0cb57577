/*
 * Lists the levels of one attribute or skill, as chosen beforehand in `Talentmanager`. Each time
 * the page becomes active it is cleared, then `isShowAttr` picks the attribute or the skill path.
 * Both paths end in `showLevels`, which fills the heading and hands the rows to the list. The
 * choice must therefore be stored before the page is opened.
 */
#include "skills/talents/popups/SkillPreNewView.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/skills/SkillMgr.h"
#include "skills/talents/Talentmanager.h"
#include "skills/talents/sharedTexts.h"
#include "skills/talents/talentRules.h"
#include "skills/talents/talentSlots.h"
#include "ui/lists/ItemCell.h"

namespace {

constexpr std::string_view attributeSlot = "skill_item", skillSlot = "skill_item_2", heading = "heading";

} // namespace

class SPVContentNewCell : public ItemCell<ShowVo> {
public:
    SPVContentNewCell() : ItemCell("skill/skillview_item_1.ui") {}

private:
    void showItem(const ShowVo& row) override {
        setText("_N_label_lv", row.lvStr);
        setText("_N_label_skilldes", row.desc);
        setText("_N_label_skill_time", LanguageConfig::Get(trainingTimeText));
        // The time caption belongs to attribute rows; other rows hide it, though `cdStr` is still
        // written to its own label.
        setShown("_N_label_skill_time", row.type == ShowVo::attribute);
        setText("_N_label_skill_time_2", row.cdStr);
    }
};

void SkillPreNewView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("skill/skillview1.ui");
}

void SkillPreNewView::onInitView() {
    // Five rows of 70 without spacing make a page 350 high.
    list = make<QVList<ShowVo, SPVContentNewCell>>(
        QVLayout{.ItemWidth = 600, .ItemHeight = 70, .PageSize = 5, .RowSpace = 0});
    replaceElement(list, q("container_viewitem"));
}

void SkillPreNewView::onActive() {
    ContentView::onActive();
    // Clearing comes first because both setters may return early, which would otherwise leave the
    // previous choice on show.
    hide(attributeSlot, skillSlot, heading);
    list->setItems({});
    if (Talentmanager::getInstance().isShowAttr)
        setAttrInfo();
    else
        setSkillInfo();
}

void SkillPreNewView::setAttrInfo() {
    Talentmanager& talents = Talentmanager::getInstance();
    const MercBaseInfo* hero = Talentmanager::currentSelectmerVo();
    const std::optional<SCMD1544AttrInfo>& entry = talents.attrObj;
    // A missing hero, a missing entry or an unknown attribute all end as null here, so the one
    // check below also covers the uses of `entry`.
    const TalentAttr* attribute = hero && entry ? talents.attributeOf(*hero, entry->a_attrIndex.value) : nullptr;
    if (!attribute)
        return;
    showAttributeSlot(*this, attributeSlot, attribute, entry->b_attrLevel.value);
    showLevels(attribute->attrName, entry->b_attrLevel.value, talentTextRules::levelsOf(*attribute));
}

void SkillPreNewView::setSkillInfo() {
    Talentmanager& talents = Talentmanager::getInstance();
    // Without a picked skill the default slot has id 0 and takes the same lookup as any other.
    const TalentSkillSlot slot = talents.skillObj.value_or(TalentSkillSlot());
    const BaseSkillMainVo* skill = SkillMgr::getInstance().getSkillMainVo(slot.skillId);
    // The talent row for the next level only has to exist; its contents are not used. Without it
    // the page stays empty.
    if (!skill || !talents.getTalentSkillVobySkillIdAndLv(slot.skillId, talentRules::nextSkillLevel(slot.lv)))
        return;
    showSkillSlot(*this, skillSlot, skill, slot.lv);
    showLevels(skill->skillName, slot.lv, talentTextRules::levelsOf(*skill));
}

void SkillPreNewView::showLevels(std::string_view title, int level, std::vector<ShowVo> rows) {
    show(heading);
    t("_N_label_skillname", q(heading))->setText(title);
    setText("_N_label_skilllv_1", std::to_string(level));
    list->setItems(std::move(rows));
}
