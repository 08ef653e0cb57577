/*
 * Lets the player pick a hero, look through its branches, and activate one or reset the hero. The
 * chosen hero is kept by `YLSelectManager` and its state by `VocationAwakeMgr`; the page itself
 * remembers only the branch on show. Choices and notifications all end in `showBranch`, which
 * reads both managers anew. `activate` and `resetFor` only hand a request to the controller and
 * change nothing on the page.
 */
#include "treasures/awakening/VocationAwakeView.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/cards/EmblemMerList.h"
#include "heroes/picker/YLFilterHelper.h"
#include "heroes/picker/YLSortHelper.h"
#include "heroes/roster/HeroSet.h"
#include "heroes/roster/YLCommonEvent.h"
#include "pages/rechargeQuestion.h"
#include "tips/question.h"
#include "tips/warn.h"
#include "treasures/awakening/VocationAwakeCell.h"
#include "treasures/awakening/VocationAwakeCtr.h"
#include "treasures/awakening/VocationAwakeMgr.h"
#include "ui/widgets/usable.h"

namespace {

using YLSelectInstance::MERC_SELECT_VOCATION_AWAKE;

constexpr int lowestStar = 4;
constexpr int resetPriceValue = 204;
constexpr int careerClosedText = 1864, resetQuestion = 1880, noHeroText = 1881;
constexpr std::uint32_t chosenCaption = 0xFFCC00, otherCaption = 0x62615F;

// Null while nobody is chosen, so each caller checks it before use.
const MercBaseInfo* chosenHero() {
    return YLSelectManager::getInstance().getSelectMerc(MERC_SELECT_VOCATION_AWAKE);
}

// A hero without a template gets career 0, and that number is what the career check and the skill
// lookup then receive.
int careerOf(const MercBaseInfo& hero) {
    const MercInitCfgVo* kind = templateOf(hero);
    return kind ? kind->career : 0;
}

// Both the sort and the list in `showBranch` take this as their key, so they go by the same
// number.
int skillIdOf(const SCMD1560Info& skill) {
    return skill.b_skillId.value;
}

// Runs as the answer to the question of `askToReset`. The hero is looked up only now, so the reset
// goes to whoever is chosen at this moment. The diamonds come first: without enough of them
// nothing is sent, and the warning about a missing hero doesn't appear either.
void resetFor(int price) {
    if (!hasDiamondsOrAsks(price))
        return;
    if (const MercBaseInfo* hero = chosenHero())
        VocationAwakeCtr::getInstance().toRest(hero->mercId);
    else
        warn(noHeroText);
}

} // namespace

void VocationAwakeView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({EmblemMer::LAYOUT, VocationAwakeCell::LAYOUT},
              {this, [this] { setUiRPath("vocationAwake/zhiye_juexing.ui"); }});
}

void VocationAwakeView::onInitView() {
    heroes = make<EmblemMerList>(q("_N_listhead"), MERC_SELECT_VOCATION_AWAKE);
    heroes->onSelect({this, &VocationAwakeView::chooseHero});
    skills = make<VocationAwakeList>(QVLayout{.ItemWidth = 575, .ItemHeight = 120, .PageSize = 3, .RowSpace = 5});
    replaceElement(skills, q("_N_list"));
    // The handler copies `branch`, because the loop variable is long gone when a button is tapped.
    for (int branch = 1; branch <= VocationAwakeMgr::BRANCHES; ++branch)
        bindTouchEvent("_N_btn_select" + std::to_string(branch), {this, [this, branch] { chooseBranch(branch); }});
    bindTouchEvent("_N_btn_jihuo", {this, &VocationAwakeView::activate});
    bindTouchEvent("_N_btn_cz", {this, &VocationAwakeView::askToReset});
}

// A change to the heroes rebuilds the hero list and then the skills; a change of an awakening
// touches only the skills, marks and button.
void VocationAwakeView::listen(Listening& on) {
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &VocationAwakeView::updateMerList});
    on.notification(YLCommonEvent::MERC_EXINFO_CHANGE, {this, &VocationAwakeView::updateMerList});
    on.notification(VocationAwakeMgr::UPDATE_CURRENT_SELECT, {this, &VocationAwakeView::showBranch});
}

void VocationAwakeView::onActive() {
    ContentView::onActive();
    updateMerList();
}

// The chosen hero may be gone, so its skills are shown anew too.
void VocationAwakeView::updateMerList() {
    heroes->setHeroes(YLSortHelper::sorted(YLFilterHelper::getMercs(0, {.minStar = lowestStar, .jyOnly = true})));
    showBranch();
}

void VocationAwakeView::chooseHero(const MercBaseInfo& hero) {
    // A closed career leaves the earlier hero and branch in place and only warns.
    if (!VocationAwakeMgr::isCareerEnabled(careerOf(hero)))
        return warn(careerClosedText);
    // The choice has to be stored before `updateMerList`, since `showBranch` reads the hero back
    // from the manager. Tapping the hero that is already chosen also goes back to branch 1.
    YLSelectManager::getInstance().setSelectArr(MERC_SELECT_VOCATION_AWAKE, {hero.mercId});
    selectAwakeId = 1;
    updateMerList();
}

void VocationAwakeView::chooseBranch(int branch) {
    selectAwakeId = branch;
    showBranch();
}

void VocationAwakeView::showBranch() {
    VocationAwakeMgr& awakening = VocationAwakeMgr::getInstance();
    const MercBaseInfo* hero = chosenHero();
    // 0 stands for no active branch. It equals none of 1 to 3, so no active mark is shown without
    // a hero or for a hero without a state.
    const int active = hero ? awakening.activeBranchOf(hero->mercId) : 0;
    for (int branch = 1; branch <= VocationAwakeMgr::BRANCHES; ++branch) {
        const std::string number = std::to_string(branch);
        const bool isOnShow = branch == selectAwakeId;
        setTextureByName("_N_btn_select" + number, isOnShow ? "tujian_bn_choose" : "tujian_bn_nochoose");
        t("_N_label_name" + number)->setColor(isOnShow ? chosenCaption : otherCaption);
        setShown("_N_bitmap_active" + number, branch == active);
    }

    // With branch 2 active, the button works while 1 or 3 is on show, but not on 2. A hero without
    // a state has 0 here, so it can activate whichever branch is on show.
    setUsable(*b("_N_btn_jihuo"), hero && active != selectAwakeId);

    std::vector<SCMD1560Info> lines;
    if (hero)
        lines = awakening.getArrByMerIdAndAwakeId(hero->mercId, selectAwakeId, careerOf(*hero));
    // Stable, so that skills with equal ids would stay in the manager's order.
    std::ranges::stable_sort(lines, {}, skillIdOf);
    skills->setItems(std::move(lines), skillIdOf);
    setShown("_N_label_text", !hero);
}

void VocationAwakeView::activate() const {
    const MercBaseInfo* hero = chosenHero();
    // The state is read again at the tap, so a branch that is already active sends no request,
    // whatever the button looked like.
    if (hero && VocationAwakeMgr::getInstance().activeBranchOf(hero->mercId) != selectAwakeId)
        VocationAwakeCtr::getInstance().toActive(hero->mercId, selectAwakeId);
}

void VocationAwakeView::askToReset() {
    // The price is read once and copied into the handler, so the diamonds are checked against the
    // very number that the question names.
    const int price = EntryMgr::getInstance().getSysInt(resetPriceValue);
    askYesOrNo(LanguageConfig::substitute(resetQuestion, price), {this, [price] { resetFor(price); }});
}
