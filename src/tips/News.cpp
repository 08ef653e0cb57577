#include "tips/News.h"

void News::tell(const Handler<>& show, PopWindow* window) {
    if (window)
        window->addEventListener(PopContainer::CLOSE_CONTAINER, {this, &News::onClosed});
    items.push_back({show, window});
    showFirst();
}

void News::follow() {
    if (Attention::isTaken())
        makeWay();
    else
        next.start(0, {this, &News::showFirst});
}

void News::forget() {
    items.clear();
    isFirstOnShow = false;
}

void News::showFirst() {
    if (isFirstOnShow || items.empty() || Attention::isTaken())
        return;
    const Item first = items.front();
    isFirstOnShow = first.window != nullptr;
    if (!isFirstOnShow)
        items.pop_front();
    first.show();
}

void News::makeWay() {
    if (std::exchange(isFirstOnShow, false))
        items.front().window->close();
}

void News::onClosed() {
    if (!std::exchange(isFirstOnShow, false))
        return;
    items.pop_front();
    follow();
}
