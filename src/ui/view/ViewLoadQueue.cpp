#include "ui/view/ViewLoadQueue.h"

#include "core/assets/GAssetsMgr.h"
#include "core/files/FileLoader.h"
#include "core/files/GetPath.h"
#include "core/tables/EntryMgr.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"
#include "ui/modal/Loading.h"
#include "ui/widgets/textureSearch.h"

#include <algorithm>

namespace {

bool showsBusyIndicator() {
    return EntryMgr::isLoaded() && EntryMgr::getInstance().isOpenLoadMask();
}

// An atlas is given up as a whole when either of its files fails, whoever asked for that one.
bool failsWith(const ViewLoadQueue::Request& request, const std::string& failedPath) {
    return std::ranges::any_of(request.paths, [&](const std::string& path) {
        const std::string asked = GetPath::relativelyPath(path);
        if (request.readLayout || failedPath.ends_with(".ui"))
            return asked == failedPath;
        return asked.substr(0, asked.rfind('.')) == failedPath.substr(0, failedPath.rfind('.'));
    });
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
    if (std::exchange(advancing, true))
        return;
    while (!running && !requests.empty())
        start();
    advancing = false;
    if (!running && showsBusyIndicator())
        Loading::Hide();
}

void ViewLoadQueue::start() {
    running = make<Owner>();
    bool asked = false;
    EventLoop::getInstance().runEvent([&] {
        if (showsBusyIndicator() && std::ranges::any_of(requests, &Request::busy))
            Loading::Show();
        const std::vector<std::string> paths = requests.front().paths;
        const auto onRead = [this](const LoadedFile& file) {
            end({this, [&](const Request& request) { request.readLayout(file); }});
        };
        if (requests.front().readLayout)
            FileLoader::getInstance().load(paths.at(0), {running.get(), onRead});
        else
            GAssetsMgr::getInstance().load(paths, {running.get(), [this] { onAssetsLoaded(); }});
        asked = true;
    });
    if (!asked)
        end();
}

// The queue's own references keep the assets from being freed during the callback. Giving them back lets go of
// those that nobody wants any more, as when the view has ended meanwhile.
void ViewLoadQueue::onAssetsLoaded() {
    end({this, [](const Request& request) {
             std::vector<std::string> taken;
             std::ranges::copy_if(request.paths, std::back_inserter(taken), &textureSearch::takeReference);
             EventLoop::getInstance().runEvent(request.loaded);
             GAssetsMgr::getInstance().disposeTexture(taken);
         }});
}

void ViewLoadQueue::onLoadError(Event& event) {
    if (running && failsWith(requests.front(), event.data.toText()))
        end();
}

void ViewLoadQueue::end(const Handler<const Request&>& deliver) {
    const Request request = std::move(requests.front());
    requests.pop_front();
    running.reset();

    const bool wasAdvancing = std::exchange(advancing, true);
    EventLoop& loop = EventLoop::getInstance();
    loop.runEvent([&] { deliver(request); });
    loop.runEvent(request.ended);
    advancing = wasAdvancing;
    advance();
}
