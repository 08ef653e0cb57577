/*
 * Windows move between two lists: `open`, oldest first, and `stack`, with the one put away last at
 * its end. Opening a window moves others from the front of `open` to the end of `stack`, and
 * restoring takes them the opposite way, which keeps their order. `popBack` restores nothing by
 * itself; transitions ask for that through `popStackOrShowMainUi`. A window's parent tells whether
 * it is on the layer, and `popUp` and `popBack` do nothing when it is already where they would
 * bring it.
 */
#include "ui/windows/PopManager.h"

#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"
#include "ui/windows/PopContainer.h"

#include <algorithm>
#include <stdexcept>

namespace {

Ref<PopContainer> firstWithKey(const PopManager::Windows& windows, int key) {
    const auto found = std::ranges::find(windows, key, &PopContainer::key);
    return found == windows.end() ? nullptr : *found;
}

} // namespace

PopManager::PopManager() : layer(*LayerMgr::getInstance().UILayer) {}

PopManager& PopManager::getInstance() {
    static auto& instance = forever(new PopManager);
    return instance;
}

void PopManager::registerPopCon(PopContainer& window) {
    const Ref<PopContainer> held = share(&window);
    if (!held)
        throw std::logic_error("A window takes its key in init, not in its constructor: " +
                               std::to_string(window.key()));
    if (std::ranges::count(registered, held))
        throw std::logic_error("multi_registerPopContainer key is " + std::to_string(window.key()));
    registered.push_back(held);
}

void PopManager::forget(const PopContainer& window) {
    std::erase_if(registered, [&](const Ref<PopContainer>& held) { return held.get() == &window; });
}

void PopManager::registerChildPopcon(int parentKey, int childKey) {
    parentsAndChildren.emplace(parentKey, childKey);
}

Ref<PopContainer> PopManager::getContainer(int key) const {
    return firstWithKey(registered, key);
}

Ref<PopContainer> PopManager::getPopUpContainer(int key) const {
    return firstWithKey(open, key);
}

bool PopManager::isStacked(const PopContainer& window) const {
    return std::ranges::count(stack, &window, [](const Ref<PopContainer>& held) { return held.get(); }) > 0;
}

// `leftOut` is for a window that is fading out, which stays in `open` until its fade ends. With
// styles 1, 2 and 3 open the count is 2, and 1 if the last is left out.
int PopManager::getMaskPopLength(const PopContainer* leftOut) const {
    return static_cast<int>(std::ranges::count_if(open, [&](const Ref<PopContainer>& window) {
        return window.get() != leftOut && window->style() > WIN_TYPE_FULLSCREEN;
    }));
}

void PopManager::popUp(PopContainer& window) {
    if (window.parent() == &layer)
        return;
    const Ref<PopContainer> held = share(&window);
    std::erase(open, held);
    std::erase(stack, held);
    // The window joins `open` only after this, or it could be stacked along with those it
    // replaces.
    stackReplacedBy(window);
    open.push_back(held);
    window.popUp(layer);
    GameDispatcher::sendNotify(POPUP_CONTAINER, window.key());
}

// Either side can declare the tie: the child in `parentKeys`, or anyone through
// `registerChildPopcon`.
bool PopManager::isParentOf(const PopContainer& parent, const PopContainer& child) const {
    return std::ranges::count(child.parentKeys, parent.key()) > 0 ||
           parentsAndChildren.contains({parent.key(), child.key()});
}

// The lists change before a window's own code runs, so that they are right whatever that code does.
void PopManager::stackReplacedBy(const PopContainer& window) {
    // Only the front is tested. With A, B and C open and B a parent of the new window, A is
    // stacked, while B and C stay even if C is no parent. Without a parent among them, all three
    // go.
    while (!open.empty() && !isParentOf(*open.front(), window)) {
        const Ref<PopContainer> replaced = open.front();
        open.erase(open.begin());
        stack.push_back(replaced);
        EventLoop::getInstance().runEvent([&] { replaced->popBack(layer); });
    }
}

// Windows are stacked oldest first, so this one was opened before all that are open: it goes beneath them.
void PopManager::restoreNewest() {
    const Ref<PopContainer> window = stack.back();
    stack.pop_back();
    open.insert(open.begin(), window);
    EventLoop::getInstance().runEvent([&] { window->popUp(layer); });
    // The window's own `popUp` may have failed or placed it elsewhere, so its parent is checked
    // before it is moved to the bottom.
    if (window->parent() == &layer)
        layer.setChildIndex(window.get(), 0);
}

void PopManager::popBack(PopContainer& window) {
    if (window.parent() != &layer)
        return;
    const Ref<PopContainer> held = share(&window);
    // The lists come first here too: `PopWindow::popBack` asks whether it is stacked, to tell
    // closing from being covered.
    std::erase(open, held);
    std::erase(stack, held);
    window.popBack(layer);
    window.setCenter();
    GameDispatcher::sendNotify(POPBACK_CONTAINER, window.key());
}

void PopManager::popUpByKey(int key) {
    if (const Ref<PopContainer> window = getContainer(key))
        popUp(*window);
}

void PopManager::popBadkByKey(int key) {
    if (const Ref<PopContainer> window = getContainer(key))
        popBack(*window);
}

void PopManager::popBackAll(const Kept& kept) {
    const auto goes = [&](const PopContainer* window) { return window && !std::ranges::count(kept, window); };
    const auto takeOff = [](PopContainer& window) { EventLoop::getInstance().runEvent([&] { window.takeOff(); }); };
    // `kept` spares no stacked window. The list is emptied before their code runs, so none of them
    // can be restored on the way.
    for (const Ref<PopContainer>& window : std::exchange(stack, {}))
        takeOff(*window);
    // The loop runs over a copy, as `open` shrinks meanwhile. The fading window is passed over and
    // dealt with last.
    for (const Ref<PopContainer>& window : Windows(open)) {
        if (!goes(window.get()) || window.get() == PopEffectCtr::currentPopCon())
            continue;
        takeOff(*window);
        // `popBack` returns early for a window that is not on the layer, so the list is corrected
        // here in any case.
        std::erase(open, window);
        EventLoop::getInstance().runEvent([&] { popBack(*window); });
    }
    // Ending the fade below releases the lock, so the waiting requests must be gone by then.
    PopContainer::dropWaitPops(kept);
    if (PopContainer* fading = PopEffectCtr::currentPopCon(); goes(fading)) {
        takeOff(*fading);
        PopEffectCtr::closeCurrentPop();
    }
}

void PopManager::popStackOrShowMainUi(const PopContainer* leftOut) {
    // A restored window counts at once. With styles 1, 3, 1 stacked and none open, the last two
    // come back, and the first stays because the 3 now holds it there.
    while (!stack.empty() && getMaskPopLength(leftOut) == 0)
        restoreNewest();
}

// A stacked window that is to open leaves the stack, and then waits its turn like any closed one.
bool PopManager::adjustPopList(PopContainer& window, bool wanted) {
    const Ref<PopContainer> held = share(&window);
    // For a stacked window, leaving the stack is all that closing takes, so that request is met. A
    // request to open is not, and still needs its transition.
    if (std::erase(stack, held) > 0)
        return !wanted;
    if (!std::ranges::count(open, held))
        return false;
    if (wanted)
        return window.isPop();
    // An open window that is to close goes at once, without a fade, because the running transition
    // has the lock.
    std::erase(open, held);
    window.popBack(layer);
    // This window may have held back what the one that is fading out would have brought back.
    if (const PopContainer* fading = PopEffectCtr::currentPopCon(); fading && !fading->isPop())
        popStackOrShowMainUi(fading);
    return true;
}
