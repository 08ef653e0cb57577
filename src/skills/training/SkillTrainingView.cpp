/*
 * Draws one page for two tabs by asking `kind()` afresh each time, since `key` decides which
 * texts, pictures and ids apply. The halves are redrawn separately: hero notices run `showHero`,
 * the skill notice runs `showCandidate`, and `onActive` sets the tab's own texts before running
 * both. Presses on the two buttons go to `trainingActions`. The reroll button is locked when a
 * request goes out, and `showCandidate` unlocks it.
 */
#include "skills/training/SkillTrainingView.h"

#include "core/color/Color.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/text/utf.h"
#include "heroes/cards/YLMercView.h"
#include "heroes/picker/YLSelectCtrl.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/skills/TSkillMgr.h"
#include "skills/training/SkillCtrl.h"
#include "skills/training/SkillKind.h"
#include "skills/training/trainingActions.h"

namespace {

constexpr std::string_view rerollButton = "_N_Button_aycz", learnButton = "_N_Button_qrxx";

// With 3 free rerolls left, the line is the 3 between two texts, without a price. At 0 it is the
// system value followed by a text, and a missing value leaves that text alone.
std::string costLine(const SkillKind& kind) {
    if (kind.freeRerolls() > 0)
        return LanguageConfig::Get(kind.beforeFreeText) + std::to_string(kind.freeRerolls()) +
               LanguageConfig::Get(kind.afterFreeText);
    const std::string price =
        EntryMgr::getInstance().getSysValue(kind.priceValue).value_or("") + LanguageConfig::Get(kind.afterPriceText);
    return std::string(utf::trimmed(price)); // one of the texts also ends a line elsewhere
}

} // namespace

void SkillTrainingView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("skill/skill_aoyi.ui");
}

void SkillTrainingView::onInitView() {
    card = make<YLMercView>();
    replaceElement(card, q("_N_card"));
    card->name = "card";
    card->setTips(true);
    // The kind is looked up at the press, not here, so the picker's mode follows the tab that is
    // open then.
    bindTouchEvent(card->name, {this, [this] { YLSelectCtrl::openPicker(kind().pickerMode); }});
    bindTouchEvent(rerollButton, {this, &SkillTrainingView::reroll});
    bindTouchEvent(learnButton, {this, [this] { trainingActions::learn(kind()); }});
}

void SkillTrainingView::listen(Listening& on) {
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &SkillTrainingView::showHero});
    on.notification(YLCommonEvent::MERC_EXINFO_CHANGE, {this, &SkillTrainingView::showHero});
    on.notification(SkillEvent::SKILL_INFO_CHANGE, {this, &SkillTrainingView::showCandidate});
}

void SkillTrainingView::onActive() {
    ContentView::onActive();
    setText(rerollButton, LanguageConfig::Get(kind().rerollText));
    setText(learnButton, LanguageConfig::Get(kind().learnText));
    setTextureByName("_N_BitmapEx_dqay", kind().ownTitle);
    setTextureByName("_N_BitmapEx_kxay", kind().candidateTitle);
    setShown("_N_Label_dzjn_sm", kind().showsCaptainNote);
    showHero();
    showCandidate();
}

void SkillTrainingView::askServer() {
    if (!TSkillMgr::getInstance().cmd)
        SkillCtrl::getInstance().reqeustSkillInfo();
}

const SkillKind& SkillTrainingView::kind() const {
    return SkillKind::ofTab(key);
}

// The picker may still hold a hero who is no longer owned; `hero` is then null, and the own skill
// is blanked although the id remains.
void SkillTrainingView::showHero() {
    const MercBaseInfo* hero = YLStartManager::getInstance().getBaseInfoByMercId(kind().chosenHeroId());
    card->setInfo(hero);
    showSkill(hero ? kind().ownSkillId() : 0, "_N_Label_dqmc", "_N_Label_dqxq");
}

void SkillTrainingView::showCandidate() {
    showSkill(kind().candidateId(), "_N_Label_czmc", "_N_Label_czxq");
    setText("_N_Label_zssl", costLine(kind()));
    setShown("_N_Canvas_zs", kind().freeRerolls() <= 0);
    allowReroll(true);
}

// An id without a row gives a blank skill of quality 0, which clears what the last tab or hero
// left in the labels.
void SkillTrainingView::showSkill(int skillId, std::string_view nameLabel, std::string_view textLabel) {
    const TrainedSkill skill = kind().find(skillId).value_or(TrainedSkill());
    setText(nameLabel, skill.name);
    t(nameLabel)->setColor(Color::StarColor(skill.quality));
    setText(textLabel, skill.des);
}

void SkillTrainingView::allowReroll(bool allowed) {
    b(rerollButton)->touchable = allowed;
    b(rerollButton)->setFontColor(allowed ? Color::COLOR_WHITE : kind().disabledColor);
}

// The answer to the last one tells how many free ones are left.
void SkillTrainingView::reroll() {
    // A press does nothing while the last request is open. A refusal or a declined question leaves
    // `candidate` as it was, so the button can be pressed again.
    if (!candidate.isOpen())
        trainingActions::reroll(kind(), {this, [this](const Asked& asked) {
                                             allowReroll(false);
                                             candidate = asked.otherwise({this, [this] { allowReroll(true); }});
                                         }});
}
