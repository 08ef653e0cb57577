/*
 * Shows one awakening skill: its name, the level the chosen hero has learnt, its branch sign and a
 * line for each of its levels. The skill arrives through `selectVo`, which has to be set before
 * the page becomes active, because `onActive` reads it there and fills everything in one go. The
 * list it fills is made in `onInitView`. Going back to the pool clears the choice.
 */
#include "treasures/awakening/VocationAwakePreview.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/picker/YLSelectManager.h"
#include "treasures/awakening/VocationAwakeMgr.h"
#include "treasures/cards/LevelPreviewList.h"

namespace {

constexpr std::string_view skillLayout = "vocationAwake/skillview_item.ui";
constexpr int skillWidth = 600, skillHeight = 70;

} // namespace

void VocationAwakePreview::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass(skillLayout, {this, [this] { setUiRPath("vocationAwake/skillview.ui"); }});
}

void VocationAwakePreview::onInitView() {
    list = make<LevelPreviewList>(skillLayout, skillWidth, skillHeight);
    replaceElement(list, q("_N_bitmap_skill_info"));
}

void VocationAwakePreview::onActive() {
    ContentView::onActive();
    VocationAwakeMgr& awakening = VocationAwakeMgr::getInstance();
    const VocationAwakeVo* skill = awakening.selectVo;
    if (!skill)
        return;
    const auto* hero = YLSelectManager::getInstance().getSelectMerc(YLSelectInstance::MERC_SELECT_VOCATION_AWAKE);
    // With nobody chosen in the picker mode the skill counts as not learnt and the label reads
    // LV.0.
    const int learnt = hero ? awakening.getSkillCurrentLvById(hero->mercId, skill->id) : 0;
    setText("_N_label_skillname", skill->skillName);
    setText("_N_label_skilllv_1", LanguageConfig::phrase("LV.{0}", learnt));
    for (int branch = 1; branch <= VocationAwakeMgr::BRANCHES; ++branch)
        setShown("sign" + std::to_string(branch), branch == skill->awakeId);

    std::vector<LevelLine> lines;
    for (const VocationAwakeVo& level : awakening.getArrById(skill->id))
        lines.push_back({LanguageConfig::phrase("LV.{0}", level.level), level.desc});
    list->setItems(std::move(lines));
}

void VocationAwakePreview::OnPutIntoPool() {
    ContentView::OnPutIntoPool();
    // The choice lasts for one showing: a later activation without a new one stops at the null
    // check in `onActive`.
    VocationAwakeMgr::getInstance().selectVo = nullptr;
}
