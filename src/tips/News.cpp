/*
 * Holds back windows and banners until the player is free. An item goes from waiting to onShow;
 * when its window closes, follow starts a timer that brings the next. If attention is taken
 * meanwhile, the item returns to the front and is told again later. Banners have their own queue
 * and timer, and pass even while an item's window is open.
 */
#include "tips/News.h"

#include <algorithm>

namespace {

bool isOpen(const Ref<PopWindow>& window) {
    return window && (window->isWanted() || PopManager::getInstance().isStacked(*window));
}

} // namespace

void News::tell(const Handler<>& show, PopWindow* window) {
    const Item item{show, share(window)};
    if (window) {
        // The same handler and window already on show are simply shown again; already waiting,
        // they aren't queued twice.
        if (item == onShow && isOpen(item.window))
            return show();
        if (std::ranges::count(waiting, item) > 0)
            return;
        window->addEventListener(PopContainer::CLOSE_CONTAINER, {this, &News::follow});
    }
    waiting.push_back(item);
    if (!next.running())
        showNext();
}

void News::tellInPassing(const DisplayObject& banner, Millis time, const Handler<>& slideIn) {
    // A passing banner gives way only to itself, and only if it was told at once. With none
    // passing, earlier ones in the queue still go first.
    const bool isPlaceFree = passing.running() ? replaceable == &banner : waitingBanners.empty();
    if (!isPlaceFree || !isPlayerFree())
        return waitingBanners.push_back({time, slideIn});
    replaceable = &banner;
    letPass({time, slideIn});
}

bool News::isUnread(const PopWindow& window) const {
    return (onShow.window.get() == &window && isOpen(onShow.window)) ||
           std::ranges::count(waiting, &window, [](const Item& item) { return item.window.get(); }) > 0;
}

void News::waitFor(PopWindow& window) {
    readFirst = share(&window);
    readFirst->addEventListener(PopContainer::CLOSE_CONTAINER, {this, &News::follow});
}

void News::makeWayFor(PopWindow& look) {
    if (!isOpen(onShow.window))
        return;
    // Set before making way, so that the item put back can't return while that window is open.
    waitFor(look);
    makeWay();
}

void News::follow() {
    if (Attention::isTaken())
        makeWay();
    else
        next.start(0, {this, &News::showNext});
}

void News::forget() {
    next.stop();
    waiting.clear();
    waitingBanners.clear();
    onShow = {};
    readFirst = nullptr;
}

bool News::isPlayerFree() const {
    return !Attention::isTaken() && !isOpen(readFirst);
}

void News::showNext() {
    letNextPass();
    if (isOpen(onShow.window))
        return;
    onShow = {};
    // If the front item's window is already open for another reason, it waits; tell has bound that
    // window's closing to follow.
    if (waiting.empty() || !isPlayerFree() || isOpen(waiting.front().window))
        return;
    onShow = std::move(waiting.front());
    waiting.pop_front();
    next.start(0, {this, &News::showNext}); // it may open nothing
    // The timer already runs here, so a tell from inside this call only queues and doesn't enter
    // showNext again.
    onShow.show();
}

void News::makeWay() {
    if (!isOpen(onShow.window))
        return;
    // onShow is emptied before the window closes, so a follow caused by the closing finds nothing
    // more to put back.
    waiting.push_front(std::exchange(onShow, {}));
    waiting.front().window->close();
}

void News::letPass(const Passing& item) {
    passing.start(item.time, {this, &News::letNextPass});
    item.slideIn();
}

void News::letNextPass() {
    if (passing.running() || waitingBanners.empty() || !isPlayerFree())
        return;
    const Passing item = waitingBanners.front();
    waitingBanners.pop_front();
    // A banner that had to wait can't be replaced, and so keeps its whole time.
    replaceable = nullptr;
    letPass(item);
}
