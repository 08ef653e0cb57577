#include "pages/PageSlot.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "pages/ViewPool.h"

PageSlotBase::PageSlotBase(int key, PageOptions options, Obtain obtain)
    : key(key), pooled(options.pooled), obtain(obtain) {
    if (options.answersTab)
        GameDispatcher::addNotify(MGUIEvent::getUIEvent(key), {this, &PageSlotBase::show});
}

void PageSlotBase::show() {
    takePage().popView();
}

void PageSlotBase::dispose() {
    if (const Ref<ContentView> held = std::exchange(page, nullptr))
        held->removeFromParent(true);
}

ContentView& PageSlotBase::takePage() {
    if (!page) {
        page = obtain(ViewPool::getInstance().GetView(key));
        page->key = key;
        if (pooled)
            page->addEventListener(ContentView::SPLIT_COMPLETED, {this, &PageSlotBase::onSplitCompleted});
        page->OnGetFromPool();
    }
    return *page;
}

void PageSlotBase::onSplitCompleted() {
    if (!page || page->splitStatus() != ContentView::SPLIT_BACK)
        return;
    const Ref<ContentView> left = std::exchange(page, nullptr);
    left->removeEventListener(ContentView::SPLIT_COMPLETED, {this, &PageSlotBase::onSplitCompleted});
    left->OnPutIntoPool();
    ViewPool::getInstance().PushView(left);
}
