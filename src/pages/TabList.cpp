/*
 * Makes a scrolling row of tabs stop only at multiples of four. `setTabs` fills it and goes to the
 * start; when a scroll ends, `onSettled` either accepts the position and sends `rested`, or moves
 * on to the start of a page. `restingIndex_` holds the page start last accepted or asked for, and
 * the direction of a drag is judged against it.
 */
#include "pages/TabList.h"

#include "engine/display/TouchEvent.h"
#include "pages/ContentPopDic.h"

namespace {

constexpr ListSetup barSetup{
    .grid = {.row = 1, .col = TabList::tabsInView, .rowSide = 59, .colSide = 127, .colGap = 10},
    .direction = ScrollDirection::horizontal,
    .isTween = true,
    .isShowScrollBar = false,
};
constexpr double roomForBadges = 10;

int pageStartOf(int index) {
    // Tab 6 gives 6 - 2 = 4, the start of the second page.
    return index - index % TabList::tabsInView;
}

} // namespace

TabList::TabList(Ref<DisplayObject> placeholder) : SimpleList(barSetup, std::move(placeholder)) {}

void TabList::init() {
    SimpleList::init();
    const Rect window = clipRect().value_or(Rect{});
    // The top edge goes up by 10 and the height grows by 10, so the lower edge stays and badges
    // above the tabs are not cut off.
    setClipRect(Rect{window.x, window.y - roomForBadges, window.width, window.height + roomForBadges});
    scrollHelp().correctFull = false;
    addScrollEventListener(ScrollPanelHelp::CORRECT_TARGET, {this, &TabList::onSettled});
}

void TabList::setTabs(const std::vector<Ref<TabEntry>>& tabs) {
    removeAll();
    data().update(tabs);
    scrollHelp().isLock = !hasPages();
    restingIndex_ = 0;
    moveTo(0);
}

void TabList::redrawTab(const Ref<TabEntry>& tab) {
    data().invalidateItem(tab);
}

void TabList::reveal(int index) {
    // From page start 0, tab 5 moves the bar to 4, while tab 2 moves nothing.
    if (std::exchange(restingIndex_, pageStartOf(index)) != pageStartOf(index))
        moveTo(restingIndex_);
}

// Between two pages the bar goes on in the direction in which it was dragged.
void TabList::onSettled() {
    const int index = scrollHelp().currentIndex;
    if (index == pageStartOf(index)) {
        restingIndex_ = index;
        rested.send();
    } else if (index > restingIndex_) {
        // With ten tabs, stopping at 2 after resting at 0 leads to 4. Stopping at 9 after resting
        // at 4 would give 12, so the last page start, 8, limits it.
        moveTo(std::min(pageStartOf(index) + tabsInView, pageStartOf(length() - 1)));
    } else {
        // Stopping at 2 after resting at 4 leads back to 0.
        moveTo(pageStartOf(index));
    }
}

// A bar that cannot scroll sees no drag, so a finger that has slid off its tab would still select it.
void TabList::onCellTouchHandler(TouchEvent& event) {
    auto& cell = static_cast<DisplayObject&>(*event.currentTarget);
    if (const Touch* touch = event.touch(TouchPhase::ended); touch && cell.hitTest(touch->getLocation(&cell)))
        SimpleList::onCellTouchHandler(event);
}
