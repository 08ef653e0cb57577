/*
 * Holds closed pages in a queue, oldest in front, and trims it after each push: with a limit of 1,
 * a newly pushed page drives out the previous one. `GetView` gives its reference away, so a page
 * in use is not in the pool and cannot be trimmed.
 */
#include "pages/ViewPool.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"
#include "pages/ContentView.h"

#include <algorithm>

ViewPool& ViewPool::getInstance() {
    static auto& instance = forever(new ViewPool);
    return instance;
}

// A page remembers what its player has chosen on it.
ViewPool::ViewPool() {
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {nullptr, [this] { keepNewest(0); }});
}

Ref<ContentView> ViewPool::GetView(int key) {
    const auto found = std::ranges::find(pages, key, &ContentView::key);
    if (found == pages.end())
        return nullptr;
    Ref<ContentView> page = std::move(*found);
    pages.erase(found);
    return page;
}

void ViewPool::PushView(Ref<ContentView> page) {
    // A page that is already in the pool is not added twice, which would have it disposed while
    // still listed.
    if (!page || std::ranges::find(pages, page) != pages.end())
        return;
    pages.push_back(std::move(page));
    keepNewest(POOL_MAX);
}

void ViewPool::keepNewest(std::size_t count) {
    while (pages.size() > count) {
        const Ref<ContentView> oldest = std::move(pages.front());
        pages.pop_front();
        // The empty handler exists for its captured reference, which keeps the page alive after
        // `oldest` goes out of scope.
        EventLoop::getInstance().post({nullptr, [keptUntilThen = oldest] {}});
        oldest->dispose();
    }
}
