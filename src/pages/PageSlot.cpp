/*
 * Runs a page through rounds of use. `takePage` finds it in the slot or the pool or has it made,
 * `show` gives it its key and pops it up, and `onSplitCompleted` ends the round once the page
 * reports that it is back. `inUse` marks the round, so repeated requests within it do not run
 * `OnGetFromPool` again.
 */
#include "pages/PageSlot.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/loop/EventLoop.h"
#include "pages/ViewPool.h"

PageSlotBase::PageSlotBase(PageKeys pageKeys, PageOptions options, Obtain obtain)
    : keys(std::move(pageKeys)), life(options.life), obtain(obtain) {
    if (options.answersTab)
        for (const int key : keys)
            GameDispatcher::addNotify(MGUIEvent::getUIEvent(key), {this, [this, key] { show(key); }});
}

void PageSlotBase::show(int key) {
    const Ref<ContentView> shown = share(&takePage(key));
    // The new key is written even if the page is not active yet; key 0 leaves the old one and
    // never counts as a change.
    const bool changes = key != 0 && std::exchange(shown->key, key) != key;
    if (shown->isActive() && changes)
        shown->comeIntoView();
    else if (shown->isActive())
        shown->askForContent();
    shown->popView();
}

void PageSlotBase::dispose() {
    // `inUse` and `page` are both cleared before the removal, so a split reported during it
    // returns at `!inUse` and never reaches the null `page`.
    inUse = false;
    if (const Ref<ContentView> held = std::exchange(page, nullptr))
        held->removeFromParent(true);
}

ContentView& PageSlotBase::takePage(int key) {
    if (!page) {
        page = obtain(takeFromPool());
        page->addEventListener(ContentView::SPLIT_COMPLETED, {this, &PageSlotBase::onSplitCompleted});
    }
    if (!std::exchange(inUse, true)) {
        // The key is set before the hook, so `OnGetFromPool` can already read it.
        page->key = key != 0 || keys.empty() ? key : keys.front();
        page->OnGetFromPool();
    }
    return *page;
}

Ref<ContentView> PageSlotBase::takeFromPool() const {
    // The pooled page may have been left under another of the slot's keys, so each is tried.
    for (const int key : keys)
        if (Ref<ContentView> pooled = ViewPool::getInstance().GetView(key))
            return pooled;
    return nullptr;
}

void PageSlotBase::onSplitCompleted() {
    if (!inUse || page->splitStatus() != ContentView::SPLIT_BACK)
        return;
    inUse = false;
    const Ref<ContentView> left = page;
    if (life != PageLife::kept) {
        page = nullptr;
        // `takePage` adds the listener again if this page returns from the pool.
        left->removeEventListener(ContentView::SPLIT_COMPLETED, {this, &PageSlotBase::onSplitCompleted});
    }
    left->OnPutIntoPool();
    if (life == PageLife::pooled)
        ViewPool::getInstance().PushView(left);
    else if (life == PageLife::anew) // not before its `onDeactive` has run
        EventLoop::getInstance().post({nullptr, [left] { left->dispose(); }});
}
