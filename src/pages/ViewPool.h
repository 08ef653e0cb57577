// Keeps the page that was closed last, so that going to and fro between two pages makes neither anew.
// It owns that page until another role logs in; `PageSlot` does the taking and pushing for controllers.
#pragma once

#include "engine/base/Owner.h"

#include <deque>

class ContentView;

class ViewPool {
public:
    static constexpr std::size_t POOL_MAX = 1;

    static ViewPool& getInstance();

    Ref<ContentView> GetView(int key); // takes it out; null when the pool holds no page of that key

    // A page that has to go is disposed at once, and destroyed only after the current event.
    void PushView(Ref<ContentView> page);

private:
    ViewPool();

    void keepNewest(std::size_t count);

    std::deque<Ref<ContentView>> pages;
};
