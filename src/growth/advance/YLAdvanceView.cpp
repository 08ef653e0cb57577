/*
 * Takes a run from the tap on a button to its outcome. press() checks the level and the price,
 * send() opens `run` and asks the server, and a notification then makes spinReels() start the
 * reels. Their reports count `spinning` down to showOutcome(), which celebrates a gained tier or
 * goes straight to endRun(). While `run` is set, choose() and showHero() do nothing and the
 * buttons are off; endRun() clears it and draws what has changed meanwhile.
 */
#include "growth/advance/YLAdvanceView.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "growth/advance/YLAdvanceCtrl.h"
#include "growth/advance/YLAdvanceInfoView.h"
#include "growth/advance/YLAdvanceItem.h"
#include "growth/advance/YLAdvanceMgr.h"
#include "growth/advance/advanceRules.h"
#include "heroes/cards/EmblemMerList.h"
#include "heroes/picker/pickerRules.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemEvent.h"
#include "pages/rechargeQuestion.h"
#include "tips/ifUnchanged.h"
#include "tips/priceQuestion.h"
#include "tips/warn.h"
#include "ui/widgets/usable.h"

using namespace advanceRules;

namespace {

constexpr int mode = YLSelectInstance::MERC_SELECT_YL_ADVANCE;
constexpr std::uint32_t diamondColor = 0xFF00FF;
constexpr Millis celebrationTime = 700;

YLAdvanceMgr& model() {
    return YLAdvanceMgr::getInstance();
}

const MercBaseInfo* chosenHero() {
    return YLSelectManager::getInstance().getSelectMerc(mode);
}

const YLAdvanceCfg* levelOf(const MercBaseInfo* hero) {
    return hero ? model().getCfg(hero->advanLv) : nullptr;
}

int priceOf(int times) {
    return (times == 1 ? model().prices->b_cost : model().prices->c_cost).value;
}

std::vector<TextSegment> priceLine(int diamonds) {
    return colorPhrase("消耗:{0}", Color::COLOR_WHITE, {{LanguageConfig::phrase("{0}钻石", diamonds), diamondColor}});
}

} // namespace

// Stands here because the header merely declares the hero list, the slot and the help window,
// which are complete types in this file.
YLAdvanceView::YLAdvanceView() = default;

void YLAdvanceView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The layouts of the parts come first and the screen's own follows in the callback, since
    // onInitView() builds the slots at once.
    loadClass({YLAdvanceItem::LAYOUT, "yingling/yingling_jinjie_mer.ui"},
              {this, [this] { setUiRPath("yingling/yingling_jinjie.ui"); }});
}

void YLAdvanceView::onInitView() {
    bitmap("_N_bitmap_bg_tp")->load(std::string(BG_DIR) + "24.png");
    std::vector<std::string> faces;
    for (int face = EMPTY; face <= TOKEN_TYPES; ++face)
        faces.push_back(facePicture(face));
    loadTextures(faces); // a reel can't wait for its next face

    heroes = make<EmblemMerList>(q("_N_bitmap_listhead"), mode);
    heroes->onSelect({this, &YLAdvanceView::choose});
    preview = AdvancePreview(*this);
    for (int number = 1; number <= SLOTS; ++number)
        replaceElement(slots.emplace_back(make<YLAdvanceItem>()), q("_item" + std::to_string(number)));
    onePrice = CentredLine(*t("_N_label_mfcs"));
    tenPrice = CentredLine(*t("_N_label_mfcs2"));

    bindTouchEvent("_N_btn_ts", {this, [this] { press(1); }});
    bindTouchEvent("_N_btn_ts10", {this, [this] { press(10); }});
    q("_N_label_question")->touchable = true;
    bindTouchEvent({"_N_label_question", "_N_bitmap_infobg"}, {&help, &WindowSlotBase::open});
}

void YLAdvanceView::listen(Listening& on) {
    // A change that comes during a run is not drawn now: showHero() returns early, and endRun()
    // calls it again.
    for (const auto name : {YLCommonEvent::MERC_INFO_CHANGE, YLCommonEvent::MERC_EXINFO_CHANGE, ItemEvent::ITEM_CHANGE})
        on.notification(name, {this, &YLAdvanceView::showHero});
    on.notification(YLCommonEvent::MERC_ADVANCE_COST_CHANGE, {this, &YLAdvanceView::showPrices});
    on.notification(YLCommonEvent::MERC_SHOW_ADVANCE_RUN, {this, &YLAdvanceView::spinReels});
    on.notification(YLCommonEvent::MERC_SHOW_ADVANCE_RUN_COUNTER, {this, &YLAdvanceView::onReelStopped});
}

void YLAdvanceView::onActive() {
    ContentView::onActive();
    showPrices();
    endRun();
}

void YLAdvanceView::askServer() {
    model().prices.ask();
}

void YLAdvanceView::onDeactive() {
    help.close();
    // Must run while the screen can still announce a tier whose reels are turning; it also stops
    // the celebration timer.
    endRun();
    ContentView::onDeactive();
}

void YLAdvanceView::choose(const MercBaseInfo& hero) {
    if (run)
        return;
    YLSelectManager::getInstance().setSelectArr(mode, {hero.mercId});
    showHero();
}

void YLAdvanceView::showHero() {
    if (run)
        return;
    const std::vector<MercBaseInfo> candidates = pickerRules::rowWithCurrentHero(mode, {.jyOnly = true});
    heroes->setHeroes(candidates);
    setShown("nobody", candidates.empty());

    const MercBaseInfo* hero = chosenHero();
    preview.show(hero);
    updateButtons();
    // Has to be set before the slots get their faces, because setInfo() lights a slot by comparing
    // its face with this type.
    model()._curNeedType = levelOf(hero) ? levelOf(hero)->need_type : EMPTY;
    const SCMD1501Info* values = hero ? YLStartManager::getInstance().getExInfoByMercId(hero->mercId) : nullptr;
    // Slots past the end of the hero's list are empty: with three values, the fourth to the eighth
    // show no token.
    for (std::size_t i = 0; i < slots.size(); ++i)
        slots[i]->setInfo(values && i < values->w_advan_list.size() ? values->w_advan_list[i].a_value.value : EMPTY);
}

void YLAdvanceView::showPrices() {
    updateButtons();
    const std::optional<SCMD1556>& prices = model().prices.last();
    // Until prices have come, the labels stay as they are and updateButtons() keeps both buttons
    // off.
    if (!prices)
        return;
    if (const int free = prices->a_free.unsignedValue(); free > 0)
        onePrice.show(colorPhrase("免费次数:{0}", Color::COLOR_WHITE, {{std::to_string(free), Color::COLOR_GREEN}}));
    else
        onePrice.show(priceLine(prices->b_cost.value));
    tenPrice.show(priceLine(prices->c_cost.value));
}

void YLAdvanceView::updateButtons() {
    // Depends on the run, the prices and the chosen hero's level, so whatever changes one of them
    // has to call this again.
    for (const char* buttonName : {"_N_btn_ts", "_N_btn_ts10"})
        setUsable(*b(buttonName), !run && model().prices.isKnown() && levelOf(chosenHero()));
}

void YLAdvanceView::press(int times) {
    const YLAdvanceCfg* level = levelOf(chosenHero());
    if (!level) // any more, under the question
        return;
    if (level->isTop())
        return warn(LanguageConfig::phrase(AdvancePreview::AT_THE_TOP));
    if (model().prices->a_free.unsignedValue() > 0)
        return send(times);
    // The hero and the price that the question is about. ifUnchanged() gets this to compare, with
    // send() for the same offer and a fresh press() for a changed one. It may be called after the
    // hero has gone, hence the 0.
    const auto offer = [times] { return std::pair(chosenHero() ? chosenHero()->mercId : 0, priceOf(times)); };
    if (hasDiamondsOrAsks(priceOf(times)))
        askDiamondPrice(priceOf(times), ifUnchanged(offer, {this, [this, times] { send(times); }},
                                                    {this, [this, times] { press(times); }}));
}

void YLAdvanceView::send(int times) {
    // There must be a chosen hero here; press() has found its level before it comes to this.
    const MercBaseInfo& hero = *chosenHero();
    if (run)
        return;
    // Keeps the level from before the request, since the hero's record may already hold the new
    // one when the reels turn.
    run = Run{hero.mercId, hero.advanLv};
    targets = YLAdvanceCtrl::getInstance().runAdvance(hero.mercId, times).otherwise({this, &YLAdvanceView::endRun});
    updateButtons();
}

void YLAdvanceView::spinReels() {
    // A second notification during the spin or the celebration is ignored, so no reel is started
    // or counted twice.
    if (!run || run->spinning > 0 || celebration.running())
        return;
    // Hides the member `targets`, which is the pending request and not the faces.
    const std::vector<int>& targets = model()._runArr;
    for (std::size_t i = 0; i < slots.size(); ++i) {
        const int target = faceOf(i < targets.size() ? targets[i] : EMPTY);
        // Counts just the reels that are started, as the others send no report and the run would
        // never end.
        if (spins(slots[i]->_cur, target, model()._curNeedType)) {
            slots[i]->run(target);
            ++run->spinning;
        }
    }
    // With no reel turning no report will come, so the outcome is shown at once.
    if (run->spinning == 0)
        showOutcome();
}

void YLAdvanceView::onReelStopped() {
    // Three reels count 3, 2, 1, 0, and the last report brings the outcome. Reports without a run
    // change nothing.
    if (run && run->spinning > 0 && --run->spinning == 0)
        showOutcome();
}

bool YLAdvanceView::hasGainedTier() const {
    // Looks the hero up by the id kept in `run`, which must be set. A hero that is gone has gained
    // nothing.
    const MercBaseInfo* hero = YLStartManager::getInstance().getBaseInfoByMercId(run->mercId);
    return hero && hero->advanLv > run->oldAdvanLv;
}

void YLAdvanceView::showOutcome() {
    if (!hasGainedTier())
        return endRun();
    for (const Ref<YLAdvanceItem>& slot : slots)
        slot->PlayEffect();
    preview.playEffect();
    // `spinning` is 0 by now, so endRun(), 700 milliseconds later or on leaving the screen, does
    // not announce the tier again.
    YLAdvanceCtrl::getInstance().announceSuccess();
    celebration.start(celebrationTime, {this, &YLAdvanceView::endRun});
}

// Also in the middle of one: the reels stop, and a tier that they were about to show is still announced.
void YLAdvanceView::endRun() {
    if (run && run->spinning > 0 && hasGainedTier())
        YLAdvanceCtrl::getInstance().announceSuccess();
    // Comes after the check above, which reads `run`, and before showHero(), which would return
    // early. showHero() then sets every slot at rest, and so stops reels that still turn.
    run.reset();
    targets.end();
    celebration.stop();
    showHero();
}
