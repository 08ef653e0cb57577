/*
 * Adds to the shared page a blinking preview and a button that picks cheap food. Each refresh
 * computes the preview anew and restarts the blink, and the frame listener moves it on. The
 * success effect starts when the consumed heroes are reported.
 */
#include "growth/levels/YLShengJiView.h"

#include "core/tables/LanguageConfig.h"
#include "growth/levels/YLShengJiCtrl.h"
#include "heroes/roster/YLShengJiMrg.h"
#include "heroes/roster/YLStartController.h"
#include "tips/warn.h"

namespace {

constexpr int hintText = 1594, noCheapFoodText = 1643;

} // namespace

YLShengJiView::YLShengJiView() : FeedingPage("yingling/yingling_sj.ui", {32, 33, 34, 35, 36, 37, 38, 39, 40, 41}) {}

void YLShengJiView::init() {
    FeedingPage::init();
    setDataRequester({this, &YLShengJiView::onShowRequested});
}

void YLShengJiView::onInitView() {
    FeedingPage::onInitView();
    setText("_txt3", LanguageConfig::Get(hintText));
    bindTouchEvent("_btnAdd", {this, &YLShengJiView::addCheapFood});
}

void YLShengJiView::listen(Listening& on) {
    FeedingPage::listen(on);
    on.notification(YLCommonEvent::MERC_XISHENG_CLEAR, {this, &YLShengJiView::playSuccess});
    on.frame({this, [this] { blink.nextFrame(*heroCard); }});
}

void YLShengJiView::onShowRequested() {
    // The page counts its data as complete at once and doesn't wait for an answer to this request.
    YLStartController::getInstance().read_new();
    onDataCompleted();
}

void YLShengJiView::onRefreshed(const Feeding& feeding) {
    std::optional<LevelPreview> preview = feedingRules::preview(feeding);
    // The type is shared with the breakthrough page, so it may differ here. Level and bar then
    // still blink, but the attribute gains are left out.
    if (preview && type != YLShengJiMrg::LEVEL_UP)
        preview->gains.reset();
    blink.start(*heroCard, preview);
}

void YLShengJiView::onCardTapped(const MercBaseInfo&) {
    chooseFood();
}

void YLShengJiView::onPress() {
    if (type == YLShengJiMrg::LEVEL_UP)
        YLShengJiCtrl::getInstance().levelUp();
}

void YLShengJiView::addCheapFood() {
    const bool found = feedingRules::chooseCheapFood();
    // Needed even when nothing was found, since the search has already replaced the selection with
    // an empty one.
    refresh();
    if (!found)
        warn(noCheapFoodText);
}
