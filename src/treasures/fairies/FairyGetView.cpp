/*
 * Sends fairy hunts to the server and plays their results back one at a time. A hunt button leads
 * to hunt, whose request goes out through FairyCtrl; the results land in FairyMgr::resultArr, and
 * its notification calls showNextResult, which takes one and sets a timer for the next. While that
 * timer runs, both hunt buttons stay unusable. Once the queue is empty, showEndPosition frees them
 * and shows the circle and the price of the next hunt, provided the position is known.
 */
#include "treasures/fairies/FairyGetView.h"

#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "pages/rechargeQuestion.h"
#include "tips/warn.h"
#include "treasures/cards/FairyCard.h"
#include "treasures/fairies/FairyCtrl.h"
#include "treasures/fairies/FairyMgr.h"
#include "treasures/fairies/fairyRules.h"
#include "ui/widgets/usable.h"
#include "welfare/WelfareManager.h"

namespace {

constexpr int backgroundPicture = 9;
constexpr int pointsText = 1524, onceText = 1527, dozenText = 1528, goldModeText = 1529, diamondModeText = 1530;
constexpr int tooLittleGoldText = 763, tooFewDiamondsText = 244;
constexpr int dozen = 12;
// Twelve results have eleven gaps between them, so a dozen plays out in about 1.1 seconds.
constexpr Millis resultInterval = 100;

} // namespace

void FairyGetView::init() {
    ContentView::init();
    setBackgroundKey(backgroundPicture);
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass(FairyCard::LAYOUT, {this, [this] { setUiRPath("fairy/fairy_get.ui"); }});
}

void FairyGetView::onInitView() {
    setText("_N_label_jf", LanguageConfig::Get(pointsText));
    setText("_N_label_costgold", LanguageConfig::Get(goldModeText));
    setText("_N_label_costdiamond", LanguageConfig::Get(diamondModeText));
    setText("_N_btn_qd", LanguageConfig::Get(onceText));
    setText("_N_btn_12", LanguageConfig::Get(dozenText));
    strip.attach(*this, {this, &FairyGetView::preview});
    bindTouchEvent("goldMode", {this, [this] { chooseMode(CCMD4501::GOLD); }});
    bindTouchEvent("diamondMode", {this, [this] { chooseMode(CCMD4501::DIAMONDS); }});
    bindTouchEvent("_N_btn_qd", {this, [this] { hunt(1); }});
    bindTouchEvent("_N_btn_12", {this, [this] { hunt(dozen); }});
    chooseMode(mode);
}

void FairyGetView::listen(Listening& on) {
    on.notification(FairyInstance::FAIRY_GET_ITEM_CHANGE, {this, &FairyGetView::showNextResult});
    on.notification(FairyInstance::FAIRY_GET_POS_CHANGE, {this, &FairyGetView::showEndPosition});
    on.notification(EconomyEvent::ECONOMY_CHANGE, {this, &FairyGetView::showPoints});
    on.notification(WelfareEvent::WELFARE_GG_CHANGE, {this, &FairyGetView::showDoubleMark});
}

void FairyGetView::onActive() {
    ContentView::onActive();
    // Coming back from the preview keeps the catches, and results still queued go on playing;
    // another entry starts with an empty strip and queue. The exchange resets the flag, so it
    // counts for one return.
    if (!std::exchange(isAtPreview, false)) {
        FairyMgr::getInstance().resultArr.clear();
        strip.clear();
    }
    showPoints();
    showDoubleMark();
    showNextResult();
}

void FairyGetView::askServer() {
    FairyMgr::getInstance()._endPos.ask();
}

void FairyGetView::onDeactive() {
    // Results not yet shown stay in FairyMgr when the timer stops, and onActive can take them up
    // again.
    nextResult.stop();
    markers.clear();
    ContentView::onDeactive();
}

void FairyGetView::chooseMode(int value) {
    mode = value;
    for (const char* part : {"_N_canvas_gold", "_N_canvas_choose_gold"})
        setShown(part, mode == CCMD4501::GOLD);
    for (const char* part : {"_N_canvas_diamond", "_N_canvas_choose_diamond"})
        setShown(part, mode == CCMD4501::DIAMONDS);
    // While no position is known, row 0 is looked up; if the table has none, the text is blank and
    // the price is 0.
    showPrice(FairyMgr::getInstance()._endPos.last().value_or(0));
}

void FairyGetView::showPrice(int position) {
    const FairyCostVo* cost = FairyMgr::getInstance().getCostVo(mode, position);
    price = !cost ? 0 : mode == CCMD4501::GOLD ? cost->gold : cost->diamond;
    setText("_N_label_costnum", cost ? std::to_string(price) : "");
}

void FairyGetView::showPoints() {
    setText("_N_label_jfnum", std::to_string(EconomyManager::getInstance().economy().fairy_point));
}

void FairyGetView::showDoubleMark() {
    setShown("_N_bitmap_double", WelfareManager::getInstance().activityIsBegin(ACTIVITY_DOUBLE_FAIRY));
}

void FairyGetView::showEndPosition() {
    const Told<int>& position = FairyMgr::getInstance()._endPos;
    // The running timer is what marks a playback in progress, so showNextResult has to start or
    // stop it before calling this.
    const bool isReady = position.isKnown() && !nextResult.running();
    for (const char* button : {"_N_btn_qd", "_N_btn_12"})
        setUsable(*b(button), isReady);
    if (!isReady)
        return;
    markers.circleAt(*skin(), *position);
    showPrice(*position);
}

// Only the first hunt's price is known here: the server ends a dozen when the money does.
void FairyGetView::hunt(int times) {
    if (fairyRules::isBagFull())
        return warn(LanguageConfig::phrase("精灵数量达上限, 请先去融合"));
    if (mode == CCMD4501::DIAMONDS && AccountInfo::diamond < price)
        return warn(tooFewDiamondsText);
    // The price is that of one hunt even for a dozen: with 300 gold and a price of 300, a dozen is
    // still sent. With 299, a single hunt gets the warning and a dozen the alchemy offer.
    if (mode == CCMD4501::GOLD && AccountInfo::money < price)
        return times == 1 ? warn(tooLittleGoldText) : offerAlchemy();
    FairyCtrl::getInstance().run(mode, times);
    if (times == 1)
        strip.clear();
    else
        strip.beginAnew();
}

void FairyGetView::showNextResult() {
    std::deque<SCMD4501Info>& pending = FairyMgr::getInstance().resultArr;
    if (!pending.empty()) {
        // A copy, because pop_front destroys the element that front refers to.
        const SCMD4501Info result = pending.front();
        pending.pop_front();
        strip.add(ItemManager::getInstance().get_cfg(result.a_cfg.value));
        markers.strikeAt(*skin(), result.b_pos.value);
        // During playback the price follows the place just struck; after the last result
        // showEndPosition replaces it with that of the next hunt.
        showPrice(result.b_pos.value);
    }
    if (pending.empty())
        nextResult.stop();
    else
        nextResult.start(resultInterval, {this, &FairyGetView::showNextResult});
    showEndPosition();
}

void FairyGetView::preview(const ItemCfg& caught) {
    // Tells the next onActive to keep the strip and the queue.
    isAtPreview = true;
    FairyCtrl::getInstance().showPreviewOfKind(caught.id);
}
