/*
 * Previews the chosen hero's next star and plays the success in timed steps. `refresh` reads the
 * picker's choice, asks `starRules` for the step and draws both cards and the slots. A press goes
 * to `YLCPCtrl`, and a success comes back as a notification that starts `consume`. The steps after
 * it are chained on the one timer `nextStep`, which also blocks presses while it runs. During a
 * success `MER_ID` is 0 while `_currentId` still names the hero, and other methods tell the state
 * by that.
 */
#include "growth/stars/YLCPView.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "growth/cardEffects.h"
#include "growth/stars/YLCPCtrl.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/picker/YLSelectCtrl.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemEvent.h"
#include "net/CustomSocket.h"
#include "tips/warn.h"

using YLSelectInstance::MERC_SELECT_CP_MAIN;

namespace {

constexpr int levelText = 74, materialHintText = 1589;
constexpr int starUpCommand = 1520;
// Each is counted from the success, so a step waits only for the difference from the one before:
// 200, then 800, then 700 ms.
constexpr Millis clearAt = 200, announceAt = 1000, revealAt = 1700; // after the success

} // namespace

void YLCPView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The page's own layout waits for that of the cards, because `onInitView` puts two of them in
    // place.
    loadClass({YLMercView::LAYOUT}, {this, [this] { setUiRPath("yingling/yingling_compose.ui"); }});
}

void YLCPView::onInitView() {
    source = cardEffects::putCard(*this, "_source");
    result = cardEffects::putCard(*this, "_result");
    setText("_N_label_click", LanguageConfig::Get(materialHintText));
    bindTouchEvent("_source", {this, [] { YLSelectCtrl::openPicker(MERC_SELECT_CP_MAIN); }});
    bindTouchEvent("_result", {this, &YLCPView::explainResult});
    bindTouchEvent("_btnCp", {this, &YLCPView::onPress});
    for (int index = 0; index < StarUp::SLOTS; ++index) {
        // The layout counts from 1 and the array from 0, so index 0 is "_item1".
        const std::string slotName = "_item" + std::to_string(index + 1);
        slots[index].attach(*this, slotName);
        bindTouchEvent(slotName, {this, [this, index] { slots[index].explain(); }});
    }
}

void YLCPView::listen(Listening& on) {
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &YLCPView::onChanged});
    on.notification(ItemEvent::ITEM_CHANGE, {this, &YLCPView::onChanged});
    on.notification(YLCommonEvent::MERC_SHOW_CP_EFFECT, {this, &YLCPView::consume});
    // On a success `consume` has started the timer, and `announceResult` lets go of the hold
    // later. The test works only if the success notification has been handled before this.
    on.command(starUpCommand, {this, [this] {
                                   if (!nextStep.running()) // or else it was a success
                                       still.end();
                               }});
}

void YLCPView::onActive() {
    ContentView::onActive();
    source->setTips(true);
    still.end();
}

void YLCPView::onDeactive() {
    ContentView::onDeactive();
    source->setTips(false);
    // The remaining steps would otherwise go on drawing into a page that has been left.
    nextStep.stop();
    still.leave();
}

// What a new link brings again is no change that would end the sight of a success.
void YLCPView::onChanged() {
    // After hero 7 has starred up, `MER_ID` is 0 and `_currentId` is 7. With no hero chosen both
    // are 0, which is no success.
    const bool showsSuccess = MER_ID == 0 && _currentId != 0;
    if (!still && !(showsSuccess && CustomSocket::getInstance().isCatchingUp()))
        refresh();
}

void YLCPView::refresh() {
    nextStep.stop(); // what is left of a success would draw over the next preview
    const MercBaseInfo* hero = YLSelectManager::getInstance().getSelectMerc(MERC_SELECT_CP_MAIN);
    // Set together here; only `consume` parts them.
    MER_ID = _currentId = hero ? hero->mercId : 0;
    source->setInfo(hero);

    const std::optional<StarUp> step = hero ? starRules::nextStep(*hero) : std::nullopt;
    showResult(step);
    // Slots that the step does not fill get nothing, which clears what the last hero left there.
    for (int index = 0; index < StarUp::SLOTS; ++index)
        slots[index].show(step ? step->materials[index] : std::nullopt);
    setShown("_lvNeedTxt", step.has_value());
    // There is a step only where there is a hero, so `hero` is not null here.
    if (step)
        showLevel(hero->mercLv, step->levelNeeded);
}

void YLCPView::showResult(const std::optional<StarUp>& step) {
    result->setInfo(step ? &step->result : nullptr);
    if (!step)
        return;
    result->setExInfo(step->values ? &*step->values : nullptr);
    // Kept when the result card is emptied, so that a tap after a success still has a template and
    // a level to explain.
    lastPreview = step;
}

void YLCPView::showLevel(int level, int needed) {
    setText("_lvNeedTxt", LanguageConfig::Get(levelText) + std::to_string(level) + "/" + std::to_string(needed));
    t("_lvNeedTxt")->setColor(level >= needed ? Color::COLOR_GREEN : Color::COLOR_RED);
}

void YLCPView::explainResult() const {
    if (lastPreview)
        YLZiLiaoManager::getInstance().show_cfg(lastPreview->result.mercCfgId, lastPreview->result.mercLv,
                                                lastPreview->values);
}

void YLCPView::onPress() {
    // Comes before the test for a hero: `MER_ID` is 0 while a success plays, and a press would
    // then warn that no hero is chosen.
    if (nextStep.running() || still.isAwaiting())
        return;
    if (MER_ID == 0)
        return warn(starRules::NO_HERO_TEXT);
    YLCPCtrl::getInstance().starUp();
}

void YLCPView::consume() {
    still.showSuccess();
    // The choice counts as used up from here, so a press after the last step warns instead of
    // ordering for the same hero again.
    MER_ID = 0;
    result->setInfo(nullptr);
    cardEffects::vanish(*source);
    for (MaterialSlot& slot : slots)
        slot.playConsumed();
    nextStep.start(clearAt, {this, &YLCPView::clearConsumed});
}

void YLCPView::clearConsumed() {
    source->setInfo(nullptr);
    hide("_lvNeedTxt");
    for (MaterialSlot& slot : slots)
        slot.show({});
    nextStep.start(announceAt - clearAt, {this, &YLCPView::announceResult});
}

void YLCPView::announceResult() {
    cardEffects::appear(*result);
    still.leave();
    nextStep.start(revealAt - announceAt, {this, &YLCPView::revealResult});
}

void YLCPView::revealResult() {
    // Looks the hero up again by its ID, so the card shows what the roster holds now and not the
    // preview.
    result->setInfo(YLStartManager::getInstance().getBaseInfoByMercId(_currentId));
}
