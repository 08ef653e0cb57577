/*
 * Queues layout files, keeps each layout under its own name and tells the callers when the whole
 * batch has settled. `load` adds its files to one shared count, `read` stores what arrives and
 * asks for its atlas, and `countDown` runs the waiters once the count is back at zero. A request
 * has to be counted before it is queued, because the queue may answer inside `add`.
 */
#include "ui/view/ClassLayouts.h"

#include "core/assets/GAssetsMgr.h"
#include "core/files/LoadedFile.h"
#include "core/files/storedFiles.h"
#include "core/log/SLOG.h"
#include "engine/base/findIn.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"
#include "ui/layout/Layout.h"
#include "ui/view/ViewLoadQueue.h"

#include <algorithm>

ClassLayouts& ClassLayouts::getInstance() {
    static auto& instance = forever(new ClassLayouts);
    return instance;
}

void ClassLayouts::load(const std::vector<std::string>& paths, const Handler<>& loaded, const Handler<>& failed) {
    if (loaded) {
        // A handler that is already waiting gets the new paths added to its entry and keeps its
        // first `failed`.
        const auto known = std::ranges::find(waiters, loaded, &Waiter::loaded);
        Waiter& waiter = known != waiters.end() ? *known : waiters.emplace_back(Waiter{loaded, failed});
        waiter.missing.insert(paths.begin(), paths.end());
    }
    // This call counts as one more, so that no callback runs before it has asked for all its files.
    pending += paths.size() + 1;
    for (const std::string& path : paths)
        ViewLoadQueue::getInstance().add({
            .paths = {path},
            .readLayout = {this, [this, path](const LoadedFile& file) { read(path, file); }},
            .ended = {this, &ClassLayouts::countDown},
        });
    countDown();
}

void ClassLayouts::add(std::string_view name, Ref<const Layout> layout) {
    if (layout)
        layouts.try_emplace(std::string(name), std::move(layout));
}

Ref<const Layout> ClassLayouts::find(std::string_view name) const {
    return valueIn(layouts, name);
}

void ClassLayouts::read(const std::string& path, const LoadedFile& file) {
    const auto keep = [this](const SharedBytes& bytes) {
        const Ref<const Layout> layout = Layout::fromFile(bytes);
        add(layout->name(), layout);
        loadAtlas(layout->atlasName());
    };
    try {
        storedFiles::use(file.url, file.content, {nullptr, keep});
    } catch (const std::exception& error) {
        // The path stays in `missing`, so its waiters get `failed` in the end.
        return SLOG::ERROR(path + ": " + error.what());
    }
    for (Waiter& waiter : waiters)
        waiter.missing.erase(path);
}

void ClassLayouts::loadAtlas(std::string_view name) {
    const GAssetsMgr& assets = GAssetsMgr::getInstance();
    if (name.empty() || assets.hasTextureAltas(name))
        return;
    // Counted while the layout's own request is still open: the queue runs `readLayout` before
    // `ended`, so the count cannot reach zero between the two.
    ++pending;
    ViewLoadQueue::getInstance().add(
        {.paths = assets.filesOf(name), .ended = {this, &ClassLayouts::countDown}, .busy = true});
}

void ClassLayouts::countDown() {
    if (--pending > 0)
        return;
    // The list is emptied first, so that a callback which calls `load` again starts a new batch.
    for (const Waiter& waiter : std::exchange(waiters, {}))
        EventLoop::getInstance().runEvent(waiter.missing.empty() ? waiter.loaded : waiter.failed);
}
