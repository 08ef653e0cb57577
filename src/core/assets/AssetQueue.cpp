/*
 * Takes files into the open group with `add`; `start` closes that group and sets a timer that
 * hands the reader the next waiting file. The reader answers with `onLoaded` or `onUnusable`, and
 * a file that cannot be read comes back as the loader's event. Whichever it is, `loading` is
 * emptied and the timer set again. A path stays in `filesByPath` from its first request until it
 * is abandoned, forgotten or cleared, which is what prevents a second load.
 */
#include "core/assets/AssetQueue.h"

#include "core/files/FileLoader.h"
#include "core/files/GetPath.h"
#include "core/log/SLOG.h"
#include "engine/loop/EventLoop.h"

#include <algorithm>

namespace {
constexpr Millis PAUSE_BETWEEN_FILES = 1;
}

AssetQueue::AssetQueue(AssetStore& store, Handler<std::string_view> stored)
    : reader(store, {this, &AssetQueue::onLoaded}, {this, &AssetQueue::onUnusable}), stored(std::move(stored)) {
    // First of all listeners, so that one who asks for the file again finds it forgotten.
    FileLoader::getInstance().addEventListener(FileLoader::LOAD_ERROR, {this, &AssetQueue::onLoadError}, 1);
}

const Ref<EnqueueNorm>& AssetQueue::currentGroup() {
    if (!current)
        current = groups.emplace_back(std::make_shared<EnqueueNorm>());
    return current;
}

void AssetQueue::add(const EnqueueNorm::Entry& file) {
    const auto [known, isNew] = filesByPath.try_emplace(file.asset, file.name);
    currentGroup()->need(file.name);
    // A path that is waiting or under way joins this group's entries without being queued again.
    // One already loaded is noted as needed but not waited for.
    if (!known->second.loaded)
        current->appendEnqueueObj(file);
    if (isNew)
        waiting.push_back(file);
}

void AssetQueue::start() {
    current.reset();
    std::erase_if(groups, [](const auto& group) { return group->finished(); });
    scheduleNext();
}

void AssetQueue::abandon(std::string_view path) {
    if (!loading || GetPath::relativelyPath(path) != GetPath::relativelyPath(loading->asset))
        return;
    const std::string asset = std::exchange(loading, std::nullopt)->name;
    reader.cancel();
    // The other file of an atlas or a font is of no use alone.
    std::erase_if(waiting, [&](const auto& file) { return file.name == asset; });
    std::erase_if(filesByPath, [&](const auto& file) { return file.second.asset == asset && !file.second.loaded; });
    const auto waitsForIt = [&](const Ref<EnqueueNorm>& group) { return group->waitsFor(asset); };
    // The groups leave the list before their callbacks run, so a callback that asks for the same
    // file again gets a fresh group.
    std::vector<Ref<EnqueueNorm>> failed;
    std::ranges::copy_if(groups, std::back_inserter(failed), waitsForIt);
    std::erase_if(groups, waitsForIt);
    if (current && waitsForIt(current))
        current.reset();
    scheduleNext();
    for (const auto& group : failed)
        EventLoop::getInstance().runEvent([&] { group->fail(); });
}

bool AssetQueue::isNeeded(std::string_view asset) const {
    return std::ranges::any_of(groups, [&](const auto& group) { return group->needs(asset); });
}

bool AssetQueue::awaitsFileOf(std::string_view asset) const {
    return (loading && loading->name == asset) || std::ranges::count(waiting, asset, &EnqueueNorm::Entry::name) > 0;
}

void AssetQueue::markLoaded(std::string_view asset) {
    filesByPath.try_emplace(std::string(asset), std::string(asset), true);
}

void AssetQueue::forget(std::string_view asset) {
    std::erase_if(filesByPath, [&](const auto& file) { return file.second.asset == asset && file.second.loaded; });
}

void AssetQueue::clear() {
    pause.stop();
    reader.clear();
    filesByPath.clear();
    waiting.clear();
    loading.reset();
    current.reset();
    // The groups go without a word to their callbacks.
    groups.clear();
}

void AssetQueue::scheduleNext() {
    if (!loading && !pause.running() && !waiting.empty())
        pause.start(PAUSE_BETWEEN_FILES, {this, &AssetQueue::loadNext});
}

void AssetQueue::loadNext() {
    const EnqueueNorm::Entry file = waiting.front();
    waiting.pop_front();
    // Set before the read, since a refused path is reported from inside that call and `onUnusable`
    // takes the file from here.
    loading = file;
    reader.read(file.asset, file.name);
}

void AssetQueue::onLoaded() {
    const EnqueueNorm::Entry file = std::exchange(loading, std::nullopt).value();
    // Marked before `stored` runs: that may evict this asset, and `forget` drops only files marked
    // as loaded.
    filesByPath[file.asset] = {file.name, true};
    scheduleNext();
    stored(file.name);
    // A callback may ask for more, or fail: the others are served all the same.
    for (const auto& group : std::vector(groups))
        EventLoop::getInstance().runEvent([&] { group->completeSource(file.name); });
    // The open group stays even with nothing left to load, because more files may still be added
    // to it.
    std::erase_if(groups, [this](const auto& group) { return group->finished() && group != current; });
}

// Announced like a file that cannot be read, since that is what waiting views listen for.
void AssetQueue::onUnusable(const std::string& reason) {
    const auto [path, asset] = loading.value();
    SLOG::ERROR(path + ": " + reason);
    // This drops the asset's loaded files and `abandon` the others, so that both halves of an
    // atlas are read anew next time.
    forget(asset);
    abandon(path);
    FileLoader::getInstance().dispatchEventWith(FileLoader::LOAD_ERROR, GetPath::relativelyPath(path));
}

void AssetQueue::onLoadError(Event& event) {
    abandon(event.data.toText());
}
