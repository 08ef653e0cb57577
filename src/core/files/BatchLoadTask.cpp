#include "core/files/BatchLoadTask.h"

#include "core/files/FileLoader.h"
#include "core/files/GetPath.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/base/singleton.h"
#include "engine/modules/Modules.h"

#include <algorithm>
#include <cctype>

namespace {

// What stands between the first dot and the next decides.
bool namesPicture(std::string_view url) {
    const std::string_view afterDot = url.substr(url.find('.') + 1);
    std::string kind(afterDot.substr(0, afterDot.find('.')));
    std::ranges::transform(kind, kind.begin(), [](unsigned char letter) { return std::tolower(letter); });
    return kind == "png" || kind == "jpg" || kind == "jpeg";
}

} // namespace

BatchLoadTask& BatchLoadTask::getInstance() {
    static auto& instance = forever(new BatchLoadTask);
    return instance;
}

void BatchLoadTask::onRegist() {
    onRemove();
    GameDispatcher::addNotify(MGEvents::Event_RequestLoadTask, {this, &BatchLoadTask::onRequest});
    FileLoader::getInstance().addEventListener(FileLoader::LOAD_ERROR, {this, &BatchLoadTask::onLoadError});
}

void BatchLoadTask::onRemove() {
    dropHandlers();
    batches.clear();
    running = false;
}

void BatchLoadTask::onRequest(Event& event) {
    const auto* request = event.data.find<BatchRequest>();
    if (!request || request->list.empty() || std::ranges::count(batches, request->id, &BatchRequest::id) > 0)
        return;
    SLOG::DEBUG("此次任务加载任务长度：" + std::to_string(request->list.size()));
    batches.push_back(*request);
    startNextBatch();
}

void BatchLoadTask::startNextBatch() {
    if (running)
        return;
    if (batches.empty())
        return SLOG::DEBUG("没有后续批了");
    running = true;
    loadNextFile();
}

void BatchLoadTask::loadNextFile() {
    if (batches.front().list.empty())
        return finishBatch();
    const std::string url = batches.front().list.front();
    if (Modules::isModuleFile(url))
        return dropBatch();
    FileLoader::getInstance().load(url, {this, &BatchLoadTask::onLoaded}, Loadlevel::MID, namesPicture(url));
}

void BatchLoadTask::onLoaded(const LoadedFile& file) {
    if (!isAwaited(file.url))
        return;
    GameDispatcher::sendNotify(MGEvents::Event_ItemLoadComplete, BatchItemLoaded{batches.front().id, file});
    if (!isAwaited(file.url)) // a listener has called `onRemove`
        return;
    std::vector<std::string>& list = batches.front().list;
    list.erase(list.begin());
    loadNextFile();
}

void BatchLoadTask::onLoadError(Event& event) {
    if (isAwaited(event.data.toText()))
        dropBatch();
}

void BatchLoadTask::finishBatch() {
    const std::string id = batches.front().id;
    batches.pop_front();
    running = false;
    GameDispatcher::sendNotify(MGEvents::Event_AllLoadComplete, BatchLoaded{id});
    SLOG::DEBUG("批Load完成：" + id);
    startNextBatch();
}

void BatchLoadTask::dropBatch() {
    SLOG::WARN("batch " + batches.front().id + " ends at " + batches.front().list.front());
    batches.pop_front();
    running = false;
    startNextBatch();
}

bool BatchLoadTask::isAwaited(const std::string& url) const {
    return running && GetPath::relativelyPath(batches.front().list.front()) == url;
}
