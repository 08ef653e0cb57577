/*
 * Lays the areas out as pages and keeps the stage model's selected area in step with the page at
 * rest. setAreaVo may come before the layout is ready; the area is remembered and fill scrolls to
 * it. When an area opens, the pages are filled again, and an active view moves on to the new one
 * after a short delay. New copies are announced on the page of the selected area.
 */
#include "stages/map/CopyFlagListView.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorDispatcher.h"

#include <algorithm>

namespace {

constexpr ListSetup onePageAtATime{.grid = {.rowSide = 570, .colSide = 640},
                                   .pageSize = 1,
                                   .direction = ScrollDirection::horizontal,
                                   .isTween = true,
                                   .isShowScrollBar = false};
constexpr Rect insideTheFrame{16, 0, 608, 600};
constexpr Millis visitDelay = 1000;

} // namespace

void CopyFlagListView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // Registered here and not in listen, so onAreaOpened itself checks for a list not yet built
    // and for a view that is not active.
    MinorDispatcher::getInstance().addEventListener(SceneEvent::AREA_INFO_CHANGE,
                                                    {this, &CopyFlagListView::onAreaOpened});
    loadClass({CopyFlagItem::LAYOUT, CopyFlagView::LAYOUT}, {this, [this] { setUiRPath("copy/copy_flaglist.ui"); }});
}

void CopyFlagListView::onInitView() {
    skin()->setClipRect(insideTheFrame);
    list = make<CopyFlagList>(onePageAtATime, q("_N_empty_pages"));
    list->scrollHelp().correctFull = false;
    list->addScrollEventListener(ScrollPanelHelp::CORRECT_TARGET, {this, &CopyFlagListView::onPageSettled});
    bindTouchEvent("_N_btn_newer", {this, [this] { list->move(-1); }});
    bindTouchEvent("_N_btn_older", {this, [this] { list->move(1); }});
    // The list has just been made and is empty, so it is filled at once and brought to the
    // remembered area.
    fill();
}

void CopyFlagListView::listen(Listening& on) {
    for (const std::string_view change :
         {SceneEvent::COPY_INFO_CHANGE, SceneEvent::YSCOPY_INFO_CHANGE, SceneEvent::COPY_LEV_LIMIT_CHANGE})
        on.event(MinorDispatcher::getInstance(), change, {this, &CopyFlagListView::redrawPages});
}

void CopyFlagListView::setAreaVo(AreaVo* area) {
    areaVo = area;
    if (list)
        scrollTo(area);
}

void CopyFlagListView::onActive() {
    ContentView::onActive();
    redrawPages();
    visitNewAreaSoon();
}

void CopyFlagListView::fill() {
    list->removeAll();
    list->data().merge(MSSceneManger::getInstance().getAreaList());
    scrollTo(areaVo);
}

// Announcing comes after the refresh, so that the flags already show the copies whose clips are to
// play.
void CopyFlagListView::redrawPages() {
    for (const Ref<CopyFlagView>& page : list->getCells())
        page->refresh();
    announceNewCopies();
}

void CopyFlagListView::scrollTo(AreaVo* area) {
    // An area that is not in the list gives a negative index, which becomes 0, the first page.
    list->moveTo(std::max(0, list->data().getItemIndex(area)));
}

void CopyFlagListView::onAreaOpened() {
    if (!list)
        return;
    // Filling goes back to the remembered area first; the move to the new one follows by the
    // timer.
    fill();
    if (isActive())
        visitNewAreaSoon();
}

void CopyFlagListView::visitNewAreaSoon() {
    visit.start(visitDelay, {this, [this] {
                                 // The new area is taken from the model when the delay ends, not
                                 // when it starts. With none waiting, the page stays where it is.
                                 if (AreaVo* area = MSSceneManger::getInstance().takeNewArea())
                                     scrollTo(area);
                             }});
}

void CopyFlagListView::onPageSettled() {
    const int index = list->scrollHelp().currentIndex;
    // An empty list has no item to select, and an index past the end would read beyond the data.
    if (index >= list->length())
        return;
    MSSceneManger::getInstance().setAreaVo(list->data().getItemAt(index));
    // At index 0 of three pages the newer button is hidden and the older one shown; at index 2 it
    // is the other way round.
    setShown("_N_btn_newer", index > 0);
    setShown("_N_btn_older", index + 1 < list->length());
    announceNewCopies();
}

void CopyFlagListView::announceNewCopies() {
    // Pages beside the selected one also have cells, but their clips would play out of sight. An
    // inactive view announces nothing.
    for (const Ref<CopyFlagView>& page : list->getCells())
        if (isActive() && page->data() == MSSceneManger::getInstance().areaVo())
            page->announceNewCopies();
}
