/*
 * Shows what the last summon brought, behind the effect of `SummonReveal`. A new result reaches an
 * open page through `RESULT_CHANGE`, and `onActive` catches up on one whose reveal is still due.
 * Both lead to `OnUpdateData`, which fills the list while it is hidden and lets the effect uncover
 * it.
 */
#include "summon/draw/ZhaoHuanResultView.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "summon/draw/YLZhaoHuanManager.h"
#include "summon/draw/summonRules.h"
#include "ui/windows/PopManager.h"

namespace {

constexpr int resultBackground = 92;
constexpr int noRoomForMoreText = 31, againText = 1414;
constexpr QVLayout grid{.ItemWidth = 284, .ItemHeight = 117, .PageSize = 8, .Col = 2, .RowSpace = 0, .ColSpace = 17};

void summonAgain() {
    // Repeats the kind that the roster's manager holds as the current one, provided there is room.
    if (summonRules::hasRoomOrWarns(noRoomForMoreText))
        YLStartController::getInstance().zhaoHuan(YLStartManager::getInstance().currentZhaoHuanVo, true);
}

// The page itself opens before anybody can be seen on it, which is too early for the tutorial to greet him.
void announceTheRevealed() {
    GameDispatcher::sendNotify(PopManager::POPUP_CONTAINER, int{PopKey::YINGLING_ZH_RESULT});
}

void openDetails(const Summoned& cell) {
    // A cell whose `hero` is 0 has no details to open.
    if (cell.hero != 0)
        YLZiLiaoManager::getInstance().show_cfg(cell.hero);
}

} // namespace

void ZhaoHuanResultView::init() {
    ContentView::init();
    setBackgroundKey(resultBackground);
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The layout is set only when the class of the cells has loaded.
    loadClass({YLZhaoHuanResultItem::LAYOUT}, {this, [this] { setUiRPath("yingling/zhaohuan/call_result.ui"); }});
}

void ZhaoHuanResultView::onInitView() {
    list = make<YLZhaoHuanResultList>(grid);
    replaceElement(list, q("_N_GridList_call_result_1"));
    list->onSelect(&openDetails);
    setText("_N_Button_zzyc_1", LanguageConfig::Get(againText));
    bindTouchEvent("_N_Button_zzyc_1", &summonAgain);
    bindTouchEvent("_N_more", {this, [this] { list->MoveToBottom(); }});
    list->addEventListener(QVListBase::MOVED, {this, &ZhaoHuanResultView::pointToMore});
}

void ZhaoHuanResultView::listen(Listening& on) {
    on.event(YLZhaoHuanManager::getInstance(), YLZhaoHuanManager::RESULT_CHANGE,
             {this, &ZhaoHuanResultView::OnUpdateData});
}

void ZhaoHuanResultView::onActive() {
    ContentView::onActive();
    // Reading the flag also lowers it, so coming back to the page does not play the same reveal
    // again.
    if (std::exchange(revealIsDue, false))
        OnUpdateData();
}

void ZhaoHuanResultView::onDeactive() {
    // Veil and circle lie outside the page and would stay on the screen after it.
    reveal.stop();
    ContentView::onDeactive();
}

void ZhaoHuanResultView::dispose() {
    reveal.stop();
    ContentView::dispose();
}

void ZhaoHuanResultView::OnUpdateData() {
    const YLZhaoHuanManager& summons = YLZhaoHuanManager::getInstance();
    // The page can become active before any result has come.
    if (!summons.ZHResultCmd())
        return;
    list->setItems(resultRules::cellsOf(*summons.ZHResultCmd()));
    // New items can change whether there is more below without any scrolling, so `MOVED` alone
    // would not do.
    pointToMore();
    list->setVisible(false);
    // The list appears at the darkest moment, so the veil lifts from a finished page. The tutorial
    // is told only once the screen is clear.
    reveal.PlayEffect({this, [this] { list->setVisible(true); }}, &announceTheRevealed);
    // A free summon is not offered again from here, so the button and its backing go together.
    for (const char* part : {"_N_Button_zzyc_1", "_N_canvas_againbg"})
        setShown(part, !summons.IsLastCallFree());
}

void ZhaoHuanResultView::pointToMore() {
    setShown("_N_more", !list->IsAtBottom());
}
