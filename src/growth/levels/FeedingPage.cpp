/*
 * Fills the page from the picker's selection: refresh asks feedingRules for the chosen hero and
 * food, draws the card and the list, then shows either experience or level caps by type.
 * Standstill gets refresh as its callback, and roster changes lead to it only while no standstill
 * holds. A tap passes through onButtonTapped to the subclass's onPress, and a subclass calls
 * playSuccess when the result arrives. The effect's timer then ends the standstill.
 */
#include "growth/levels/FeedingPage.h"

#include "core/tables/LanguageConfig.h"
#include "growth/cardEffects.h"
#include "growth/levels/YLList.h"
#include "heroes/picker/YLSelectCtrl.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLShengJiMrg.h"
#include "heroes/roster/YLStartManager.h"
#include "net/CommandHandler.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int breakthroughCommand = 1517;
constexpr Millis successTime = 700;
constexpr std::string_view eatenClip = "Assets/Ui/yingling/effect/sj2.atf";
constexpr std::uint32_t captionColor = 0xFFF5DD;

} // namespace

void FeedingPage::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({YLCard::LAYOUT, YLMercView::LAYOUT}, {this, [this] { setUiRPath(layoutPath); }});
}

void FeedingPage::onInitView() {
    heroCard = cardEffects::putCard(*this, "_card");
    cards = make<YLList>();
    replaceElement(cards, q("_list"));
    cards->onSelect({this, &FeedingPage::onCardTapped});
    bindTouchEvent("_card", {this, &FeedingPage::chooseHero});
    bindTouchEvent("_btnSJ", {this, &FeedingPage::onButtonTapped});
}

void FeedingPage::listen(Listening& on) {
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &FeedingPage::onRosterChanged});
    // While the effect runs, its timer has to end the standstill; ending it on the reply would cut
    // the 700 ms short.
    on.command(breakthroughCommand, {this, [this] {
                                         if (!afterSuccess.running()) // or else it was a success
                                             still.end();
                                     }});
}

void FeedingPage::onActive() {
    ContentView::onActive();
    heroCard->setTips(true);
    still.end();
}

void FeedingPage::onDeactive() {
    ContentView::onDeactive();
    heroCard->setTips(false);
    // Stopped before the standstill is left, so that a pending end can't reach a page that is no
    // longer active.
    afterSuccess.stop();
    still.leave();
}

void FeedingPage::onRosterChanged() {
    if (!still)
        refresh();
}

// This also writes: chosen puts the filtered food back into the picker. The type is stored first
// because chooseHero and chooseFood later open the picker for whatever was last shown.
void FeedingPage::refresh() {
    type = YLShengJiMrg::getInstance().TYPE;
    const Feeding feeding = feedingRules::chosen(type);
    heroCard->setInfo(feeding.hero ? &*feeding.hero : nullptr);
    cards->setItems(feedingRules::cardsFor(feeding.food), &MercBaseInfo::mercId);
    if (type == YLShengJiMrg::BREAKTHROUGH)
        showCaps(feeding.hero);
    else
        showExperience(feeding);
    onRefreshed(feeding);
}

// Without a hero or an experience row both figures are blank, yet the button stays usable: an
// incomplete choice is dealt with on the tap.
void FeedingPage::showExperience(const Feeding& feeding) {
    const std::optional<FeedingExperience> amounts = feedingRules::experience(feeding);
    setText("_txt1", LanguageConfig::Get(words.gained));
    setText("_addexp", amounts ? std::to_string(amounts->gained) : "");
    setText("_txt2", LanguageConfig::Get(words.room));
    setText("_totalexp", amounts ? std::to_string(amounts->room) : "");
    showButton(words.levelUp, true);
}

void FeedingPage::showCaps(const std::optional<MercBaseInfo>& hero) {
    YLStartManager& roster = YLStartManager::getInstance();
    const MercInitCfgVo* kind = hero ? templateOf(*hero) : nullptr;
    const MercTuPoCfgVo* rule = kind ? roster.getTpVoByStar(kind->star) : nullptr;
    // A rule exists only if there is a hero, so the dereference is guarded. Without a rule this is
    // false, which leaves the button usable and the caption on the next cap.
    const bool isAtHighest = rule && !roster.canRaiseLvLimit(*hero);
    setText("_txt1", LanguageConfig::Get(words.cap));
    setText("_txt2", LanguageConfig::Get(isAtHighest ? words.atHighestCap : words.nextCap));
    showButton(words.breakThrough, !isAtHighest);
    // Cleared first because the ways out below may fill neither figure, or only the first one, and
    // old numbers would remain.
    clearTxt(t("_addexp"), t("_totalexp"));
    if (!rule)
        return;
    const std::int64_t cap = roster.getLvLimit(*hero);
    setText("_addexp", std::to_string(cap) + LanguageConfig::Get(words.beforeCount) + std::to_string(hero->tupoNum) +
                           LanguageConfig::Get(words.afterCount));
    // With a cap of 40 and a step of 10 this shows 50 and the unit; at the highest cap it stays
    // blank.
    if (!isAtHighest)
        setText("_totalexp", std::to_string(cap + rule->lvGrap) + LanguageConfig::Get(words.levelUnit));
}

void FeedingPage::showButton(int caption, bool usable) {
    Scale9Button& button = *b("_btnSJ");
    button.setText(LanguageConfig::Get(caption));
    setUsable(button, usable, captionColor);
}

// The consumed heroes stay on their cards until the effect is over.
void FeedingPage::playSuccess() {
    still.showSuccess();
    cardEffects::grow(*heroCard);
    for (const Ref<YLCard>& card : cards->GetVisibleItems(YLList::cardsInView))
        card->playEffect(eatenClip);
    afterSuccess.start(successTime, {&still, &Standstill::end});
}

void FeedingPage::onButtonTapped() {
    if (!afterSuccess.running())
        onPress();
}

void FeedingPage::chooseHero() const {
    // The materials go as soon as the picker opens, even if the player then keeps the same hero.
    // Food for a level-up survives a change of hero.
    if (type == YLShengJiMrg::BREAKTHROUGH)
        YLSelectManager::getInstance().setSelectArr(feedingRules::foodMode(type), {});
    YLSelectCtrl::openPicker(feedingRules::heroMode(type));
}

void FeedingPage::chooseFood() const {
    YLSelectCtrl::openPicker(feedingRules::foodMode(type));
}
