/*
 * Joins a strip of heroes, a pager with two pages and the terms of the next step into one screen.
 * Selecting a hero, a change of hero data and becoming active all end in updateMerList, which
 * refreshes the strip, both pages and, through showNextStep, the pager and the lower panel. The
 * hero buttons hand the current hero's id to talentActions or TalentController. Which attribute
 * gets trained is what showNextStep last stored in selecteIndex.
 */
#include "skills/talents/screen/SkillTalentNewView.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/cards/EquipMerList.h"
#include "heroes/picker/pickerRules.h"
#include "heroes/roster/YLCommonEvent.h"
#include "items/bag/ItemEvent.h"
#include "items/bag/ItemManager.h"
#include "skills/talents/TalentController.h"
#include "skills/talents/screen/AttrShowView.h"
#include "skills/talents/screen/SkillShowView.h"
#include "skills/talents/talentTextRules.h"
#include "ui/widgets/usable.h"

namespace {

using TalentList = SimpleList<Ref<TalentPage>, TalentPage>;
using YLSelectInstance::MERC_SELECT_SKILL_TALENT;

constexpr ListSetup pagerSetup{.grid = {.rowSide = 340, .colSide = 620, .colGap = 40},
                               .direction = ScrollDirection::horizontal,
                               .isTween = true,
                               .isShowScrollBar = false};
constexpr int attributesIndex = 0, skillsIndex = 1;
constexpr Millis wayBackDelay = 500; // so that the upgraded skill is seen first
constexpr int successRateText = 1640;

} // namespace

void SkillTalentNewView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // Both pages are made here because later steps need them: addPager puts them into the list,
    // and updateMerList calls them directly.
    attributePage = make<AttrShowView>();
    skillPage = make<SkillShowView>();
    setUiRPath("skill/talent_new.ui");
}

void SkillTalentNewView::onInitView() {
    strip = make<EquipMerList>(q("item_player"), MERC_SELECT_SKILL_TALENT);
    strip->onSelect({this, &SkillTalentNewView::select});
    addPager();
    scrollCard = CardFrame(*this, {"_N_canvas_itemtab", "_N_bitmap_icon"});

    bindHeroButton("_N_btn_sj", &talentActions::trainOrFinish);
    bindHeroButton("_N_btn_speedup", {this, [](int mercId) { TalentController::getInstance().showSpeedUp(mercId); }});
    bindHeroButton("_N_btn_sj_skill", {this, [this](int mercId) { talentActions::upgradeSkill(mercId, options); }});
    bindHeroButton("_N_btn_reset", &talentActions::reset);
    bindOption(1, options._isAutoBuy);
    bindOption(2, options._isBuySkill);
    bindTouchEvent("_N_bitmap_icon", {this, [] { TalentController::getInstance().showScrollSource(); }});
    bindTouchEvent("_N_bitmap_infobg",
                   {this, [] { GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::TALENT_TIP)); }});
}

void SkillTalentNewView::addPager() {
    const auto pages = make<TalentList>(pagerSetup, q("_talent_list_12"));
    // The order has to agree with attributesIndex and skillsIndex, by which turnPage chooses:
    // attributes at 0, skills at 1.
    pages->data().update({attributePage, skillPage});
    pages->scrollHelp().isLock = true;
    pager = pages;
}

// The hero is looked up at the press, not at the binding, so a button bound once follows the
// selection. With nobody selected the press does nothing.
void SkillTalentNewView::bindHeroButton(std::string_view buttonName, const Handler<int>& press) {
    bindTouchEvent(buttonName, {this, [press] {
                                    if (const MercBaseInfo* hero = Talentmanager::currentSelectmerVo())
                                        press(hero->mercId);
                                }});
}

// The option is taken by reference and flipped in place, so it has to live as long as the binding;
// a member of the view does.
void SkillTalentNewView::bindOption(int number, bool& option) {
    const std::string tick = "_N_canvas_choose_" + std::to_string(number);
    // The tick must not take the touch itself, because the handler is bound to the box and not to
    // the tick.
    q(tick)->touchable = false;
    setShown(tick, option);
    bindTouchEvent("_N_canvas_choosebg_" + std::to_string(number), {this, [this, tick, &option] {
                                                                        option = !option;
                                                                        setShown(tick, option);
                                                                    }});
}

void SkillTalentNewView::listen(Listening& on) {
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &SkillTalentNewView::updateMerList});
    on.notification(YLCommonEvent::MERC_EXINFO_CHANGE, {this, &SkillTalentNewView::updateMerList});
    on.notification(ItemEvent::ITEM_CHANGE, {this, &SkillTalentNewView::setProNum});
    on.frame({this, [this] { attributePanel.tick(); }});
}

void SkillTalentNewView::onActive() {
    ContentView::onActive();
    updateMerList();
}

void SkillTalentNewView::OnPutIntoPool() {
    ContentView::OnPutIntoPool();
    // The page is made in init, so it is empty before that.
    if (attributePage)
        attributePage->clearAllEffect();
}

// The choice is stored before the redraw, because updateMerList is not given the hero but asks for
// the current one.
void SkillTalentNewView::select(const MercBaseInfo& hero) {
    YLSelectManager::getInstance().setSelectArr(MERC_SELECT_SKILL_TALENT, {hero.mercId});
    updateMerList();
}

void SkillTalentNewView::updateMerList() {
    strip->setHeroes(pickerRules::rowWithCurrentHero(MERC_SELECT_SKILL_TALENT, {.jyOnly = true}));
    attributePage->update();
    showNextStep(Talentmanager::currentSelectmerVo());
    skillPage->update();
}

// Runs without a hero as well: the pager then gets the id 0, the reset button is disabled and the
// panel stays hidden.
void SkillTalentNewView::showNextStep(const MercBaseInfo* hero) {
    const bool isAttributeNext = Talentmanager::getInstance().isAttrShow();
    turnPage(isAttributeNext ? attributesIndex : skillsIndex, hero ? hero->mercId : 0);
    setShown("noHero", !hero);
    setUsable(*b("_N_btn_reset"), hero);
    setShown("list4", !isAttributeNext);
    // Hidden first, so that the panel of an earlier attribute step does not remain when a skill is
    // next or nobody is selected.
    attributePanel.hide();
    if (!hero)
        return;

    TalentController& controller = TalentController::getInstance();
    const Talents talents = controller.talentsOf(hero->mercId);
    // With levels 3, 3, 2, 2, 2, 2 this stores slot 3. It has to be renewed before the next press,
    // because trainOrFinish passes selecteIndex on as the slot to train.
    controller.selecteIndex = talentRules::nextAttribute(talents);
    if (!isAttributeNext)
        showUpgradeTerms(talents);
    else
        attributePanel.show(Talentmanager::getInstance().attributeOf(*hero, controller.selecteIndex), talents);
}

void SkillTalentNewView::showUpgradeTerms(const Talents& talents) {
    Talentmanager& tables = Talentmanager::getInstance();
    setShown("_N_btn_sj_skill", !tables.someOneHasFinished);
    const TalentXiuLian* row = tables.getXiulianVoByLevel(talentRules::upgradeRowLevel(talents));
    const ItemCfg* material = row ? ItemManager::getInstance().get_cfg(row->skillNeedProId) : nullptr;
    // Without a row or its item the labels keep their earlier texts.
    if (!material)
        return;
    // A talent point replaces the payment: the terms then hold a chance of 1 and zeros elsewhere,
    // so the labels read 100%, an amount of 0 and prices of 0. The item's name and picture still
    // come from the row.
    const TalentXiuLian terms = talents.points > 0 ? TalentXiuLian{.showSucessValue = 1} : *row;
    scrollCard.showItem(*material);
    setText("_N_label_costitem", LanguageConfig::phrase("{0}*{1}", material->name, terms.skillNeedProNum));
    setText("_N_label_rate_2",
            LanguageConfig::Get(successRateText) + talentTextRules::percent(talentRules::successPercent(terms)));
    // Multiplied in 64 bits, since a price times an amount may exceed an int.
    setText("_N_label_cost_1", std::to_string(std::int64_t{terms.proPrice()} * terms.skillNeedProNum));
    setText("_N_label_cost_2", std::to_string(terms.sucessPrice));
    setProNum();
}

// For an unchanged hero the move to the attributes waits 500 ms; the other moves are immediate. An
// upgrade that makes an attribute next redraws with the same id and so starts the timer, while
// choosing another hero turns the page at once.
void SkillTalentNewView::turnPage(int page, int mercId) {
    // A waiting move is dropped first, or it could turn the pager to the attributes after a later
    // call has chosen the skills. Another redraw within the wait therefore starts it afresh.
    wayBack.stop();
    const bool isSameHero = std::exchange(_oldSelectId, mercId) == mercId;
    if (isSameHero && page == attributesIndex)
        wayBack.start(wayBackDelay, {pager.get(), [this] { pager->moveTo(attributesIndex); }});
    else
        pager->moveTo(page);
}

void SkillTalentNewView::setProNum() {
    setText("_N_label_itemnum", std::to_string(ItemManager::getInstance().get_num_by_cfg_id(talentRules::SCROLL_ITEM)));
}

void SkillTalentNewView::attrPlayEffect(int index) {
    attributePage->upgrade(index);
}

// The index is the slot on the page, 1 to 3, and not the talent slot 7 to 9.
void SkillTalentNewView::skillPlayEffect(int index) {
    skillPage->upgrade(index);
}
