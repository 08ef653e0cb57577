#include "pages/ViewPool.h"

#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"
#include "pages/ContentView.h"

#include <algorithm>

ViewPool& ViewPool::getInstance() {
    static auto& instance = forever(new ViewPool);
    return instance;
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
    if (!page || std::ranges::find(pages, page) != pages.end())
        return;
    pages.push_back(std::move(page));
    if (pages.size() <= POOL_MAX)
        return;
    disposeOldest();
}

void ViewPool::clear() {
    while (!pages.empty())
        disposeOldest();
}

void ViewPool::disposeOldest() {
    const Ref<ContentView> oldest = std::move(pages.front());
    pages.pop_front();
    EventLoop::getInstance().post({nullptr, [keptUntilThen = oldest] {}});
    oldest->dispose();
}
