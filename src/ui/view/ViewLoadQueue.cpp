/*
 * Serves load requests one at a time. `add` leads to `advance`, which picks a request and calls
 * `start`; the answer, a failure included, goes to `end`, which runs the callbacks and advances
 * again. While `running` is set, the first request in the list is the one being loaded, so the
 * list must not be reordered then. `running` also owns the callbacks given to the loaders, and
 * resetting it cuts off late ones.
 */
#include "ui/view/ViewLoadQueue.h"

#include "core/assets/GAssetsMgr.h"
#include "core/files/FileLoader.h"
#include "core/files/GetPath.h"
#include "core/tables/EntryMgr.h"
#include "engine/base/singleton.h"
#include "engine/display/Matrix.h"
#include "engine/display/Stage.h"
#include "engine/loop/EventLoop.h"
#include "ui/modal/Loading.h"

#include <algorithm>

namespace {

bool showsBusyIndicator() {
    return EntryMgr::isLoaded() && EntryMgr::getInstance().isOpenLoadMask();
}

// With no callback left there is nobody to load for, and `advance` drops the request.
bool isAwaited(const ViewLoadQueue::Request& request) {
    return request.readLayout || request.loaded || request.ended;
}

// On the stage, but hidden, scrolled away or on a page beside the open one.
bool isOutOfSight(const DisplayObject& viewer) {
    const Stage* stage = viewer.stage();
    if (!stage)
        return false;
    // An empty holder has no size of its own yet.
    Rect place = viewer.transform().apply(Rect{0, 0, std::max(viewer.width(), 1.0), std::max(viewer.height(), 1.0)});
    bool visible = viewer.visible();
    for (const Sprite* around = viewer.parent(); around && visible; around = around->parent()) {
        // `place` is in this parent's coordinates here, as its clip is. A holder 50 wide at x 300
        // under a clip from 0 to 200 leaves nothing and is out of sight.
        if (around->clipRect())
            place = place.intersection(*around->clipRect());
        visible = around->visible() && !place.empty();
        place = around->transform().apply(place);
    }
    return !visible || !place.intersects({0, 0, stage->stageWidth(), stage->stageHeight()});
}

} // namespace

ViewLoadQueue::ViewLoadQueue() {
    FileLoader::getInstance().addEventListener(FileLoader::LOAD_ERROR, {this, &ViewLoadQueue::onLoadError});
}

ViewLoadQueue& ViewLoadQueue::getInstance() {
    static auto& instance = forever(new ViewLoadQueue);
    return instance;
}

void ViewLoadQueue::add(Request request) {
    requests.push_back(std::move(request));
    advance();
}

// A loop, so that a long run of requests that are answered at once does not pile up on the stack.
void ViewLoadQueue::advance() {
    // A call from inside a callback returns here, and the loop further out takes up its request.
    if (std::exchange(advancing, true))
        return;
    while (!running && !requests.empty()) {
        bringNextToFront();
        if (isAwaited(requests.front()))
            start();
        else
            requests.pop_front();
    }
    advancing = false;
    if (!running && showsBusyIndicator())
        Loading::Hide();
}

void ViewLoadQueue::bringNextToFront() {
    const auto next = std::ranges::find_if(requests, [](const Request& request) {
        return isAwaited(request) && !(request.viewer && isOutOfSight(*request.viewer));
    });
    // Hidden, hidden, shown becomes shown, hidden, hidden: the rest keep their order. If none
    // qualifies the order stays, so hidden ones are put off but still loaded.
    if (next != requests.end())
        std::rotate(requests.begin(), next, next + 1);
}

void ViewLoadQueue::start() {
    running = make<Owner>();
    bool asked = false;
    EventLoop::getInstance().runEvent([&] {
        if (showsBusyIndicator() && std::ranges::any_of(requests, &Request::busy))
            Loading::Show();
        // A copy, because an answer inside the call takes the request off the list.
        const std::vector<std::string> paths = requests.front().paths;
        const auto onRead = [this](const LoadedFile& file) {
            end({this, [&](const Request& request) { request.readLayout(file); }});
        };
        if (requests.front().readLayout)
            FileLoader::getInstance().load(paths.at(0), {running.get(), onRead});
        else
            GAssetsMgr::getInstance().load(paths, {running.get(), [this] { onAssetsLoaded(); }},
                                           {running.get(), [this] { end(); }});
        asked = true;
    });
    // The load threw before it was under way, for instance on a layout request without a path;
    // ending it here keeps the queue from standing still.
    if (!asked)
        end();
}

// The queue's own references keep the assets from being freed during the callback. Giving them back lets go of
// those that nobody wants any more, as when the view has ended meanwhile.
void ViewLoadQueue::onAssetsLoaded() {
    end({this, [](const Request& request) {
             std::vector<std::string> taken;
             std::ranges::copy_if(request.paths, std::back_inserter(taken),
                                  [](const std::string& path) { return GAssetsMgr::getInstance().retain(path); });
             EventLoop::getInstance().runEvent(request.loaded);
             GAssetsMgr::getInstance().disposeTexture(taken);
         }});
}

void ViewLoadQueue::onLoadError(Event& event) {
    // The event may be about another file, so it counts only if it names the layout now being
    // read; assets have a failure callback of their own.
    if (running && requests.front().readLayout &&
        GetPath::relativelyPath(requests.front().paths.at(0)) == event.data.toText())
        end();
}

void ViewLoadQueue::end(const Handler<const Request&>& deliver) {
    const Request request = std::move(requests.front());
    requests.pop_front();
    running.reset();

    // Callbacks may add requests, and `advancing` holds those back until `ended` has run. If `end`
    // was called from within `advance`, the last call here returns at once and that loop goes on;
    // otherwise it starts the next request.
    const bool wasAdvancing = std::exchange(advancing, true);
    EventLoop& loop = EventLoop::getInstance();
    loop.runEvent([&] { deliver(request); });
    loop.runEvent(request.ended);
    advancing = wasAdvancing;
    advance();
}
