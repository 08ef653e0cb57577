/*
 * Opens and closes windows one transition at a time. `setIsPop` leaves the closing of a stacked
 * window to the manager, calls `pop` when no transition runs, and otherwise hands the request to
 * `push2WaitPop`. Releasing the lock works off the queue until a request takes the lock again. All
 * windows share the flag and the queue.
 */
#include "ui/windows/PopContainer.h"

#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"

#include <algorithm>
#include <deque>

namespace {

constexpr double pressedReturnScale = 0.9;

struct WaitingRequest {
    // Keeps the window alive while its request waits.
    Ref<PopContainer> window;
    bool open;
};

bool transitionRuns = false;

std::deque<WaitingRequest>& waiting() {
    static auto& requests = forever(new std::deque<WaitingRequest>);
    return requests;
}

std::string frameName(int style) {
    return "PopContainer" + std::to_string(style);
}

} // namespace

void PopContainer::init() {
    ModuleBaseView::init();
    loadFrame();
}

void PopContainer::setKey(int popKey) {
    key_ = popKey;
    PopManager::getInstance().registerPopCon(*this);
}

void PopContainer::addChildPop(int childKey) {
    if (childKey > 0)
        PopManager::getInstance().registerChildPopcon(key_, childKey);
}

void PopContainer::setIsPop(bool open) {
    if (PopManager& manager = PopManager::getInstance(); !open && manager.isStacked(*this))
        manager.adjustPopList(*this, false);
    else if (transitionRuns)
        push2WaitPop(*this, open);
    else if (open != isPop_)
        pop(open);
}

bool PopContainer::isWanted() const {
    const auto request =
        std::ranges::find(waiting(), this, [](const WaitingRequest& each) { return each.window.get(); });
    // A waiting request outranks the present state: a closed window that waits to open counts as
    // wanted.
    return request == waiting().end() ? isPop_ : request->open;
}

void PopContainer::pop(bool open) {
    // The effect may drop the last other reference before the event has gone out.
    const Ref<PopContainer> self = share(this);
    isPop_ = open;
    if (open)
        PopEffectCtr::popUp(*this, popEffectID);
    else
        PopEffectCtr::popBack(*this, popEffectID);
    dispatchEventWith(open ? OPEN_CONTAINER : CLOSE_CONTAINER);
}

void PopContainer::popUp(Sprite& layer) {
    setAlpha(1); // a fade-out leaves it faint
    layer.addChild(share(this));
    isPop_ = true;
    setCenter();
    reloadTextures();
}

void PopContainer::popBack(Sprite& layer) {
    layer.removeChild(this);
    isPop_ = false;
    releaseTextures();
}

bool PopContainer::lock() {
    return transitionRuns;
}

void PopContainer::setLock(bool held) {
    transitionRuns = held;
    if (!transitionRuns)
        popFromWaitPop();
}

void PopContainer::push2WaitPop(PopContainer& window, bool open) {
    const Ref<PopContainer> held = share(&window);
    // The window in transition is redirected; another has at most one entry, which takes the
    // latest wish. If a closed window is asked to open and then to close, one request to close
    // remains, and its turn merely releases the textures.
    if (PopEffectCtr::currentPopCon() == &window)
        PopEffectCtr::changeCurrentPop(window, open);
    else if (const auto earlier = std::ranges::find(waiting(), held, &WaitingRequest::window);
             earlier != waiting().end())
        earlier->open = open;
    else if (open != window.isPop_ && !PopManager::getInstance().adjustPopList(window, open))
        waiting().push_back({held, open});
}

void PopContainer::popFromWaitPop() {
    // A request that takes the lock stops the loop, and the next `setLock(false)` resumes it.
    while (!transitionRuns && !waiting().empty()) {
        // Taken off first, since running it may add to the queue.
        const WaitingRequest request = std::move(waiting().front());
        waiting().pop_front();
        if (request.open != request.window->isPop_)
            EventLoop::getInstance().runEvent([&] { request.window->setIsPop(request.open); });
        else if (!request.open)
            request.window->releaseTextures(); // it has not come up, and will not
    }
}

void PopContainer::dropWaitPops(const PopManager::Kept& kept) {
    // The queue is emptied before the walk, so kept requests can be put back, in their order,
    // without disturbing it.
    for (const WaitingRequest& request : std::exchange(waiting(), {})) {
        if (std::ranges::count(kept, request.window.get())) {
            waiting().push_back(request);
            continue;
        }
        EventLoop::getInstance().runEvent([&] { request.window->takeOff(); });
        request.window->releaseTextures();
    }
}

void PopContainer::setStyle(int value) {
    if (std::exchange(style_, value) != value)
        loadFrame();
}

void PopContainer::loadFrame() {
    // Styles up to and including this one load no frame.
    if (style_ > PopManager::WIN_TYPE_PART_SCREEN1)
        loadClass(frameName(style_) + ".ui", {this, &PopContainer::buildFrame});
}

void PopContainer::buildFrame() {
    // A frame that is already up stays, so a second load ending here adds none.
    if (skinBg_)
        return;
    skinBg_ = getClassSprite(frameName(style_));
    if (!skinBg_)
        return;
    addChild(skinBg_);
    if (const Ref<DisplayObject> button = skinBg_->findByName("returnBtn"))
        button->addTouchListener({this, &PopContainer::onReturnTouch});
}

void PopContainer::onReturnTouch(TouchEvent& event) {
    if (const Touch* press = event.touch(TouchPhase::began))
        press->target()->setScale(pressedReturnScale);
    const Touch* release = event.touch(TouchPhase::ended);
    if (!release)
        return;
    // Restored before the check for a lost touch, which would otherwise leave the button small.
    release->target()->setScale(1);
    if (release->lost)
        return;
    if (closeWhenReturn)
        setIsPop(false);
    // Goes out whether or not the window closes itself.
    dispatchEventWith(RETURN);
}
