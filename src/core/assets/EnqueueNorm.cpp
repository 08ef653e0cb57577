/*
 * Holds one entry for each file still missing, and the group is finished when none is left.
 * `completeSource` takes entries away and reports progress, while `fail` ends the group through
 * the other callback.
 */
#include "core/assets/EnqueueNorm.h"

#include <algorithm>

void EnqueueNorm::setProgress(Handler<double> callback) {
    if (finished())
        callback(1);
    else
        progress = std::move(callback);
}

void EnqueueNorm::whenLoaded(const Handler<>& callback) {
    setProgress({nullptr, [callback](double share) {
                     if (share >= 1)
                         callback();
                 }});
}

void EnqueueNorm::whenFailed(const Handler<>& callback) {
    if (failed)
        callback();
    else
        onFailure = callback;
}

void EnqueueNorm::fail() {
    // Set before the callback runs, so that `whenFailed` called from inside it answers at once.
    failed = true;
    progress = {};
    std::exchange(onFailure, {})();
}

void EnqueueNorm::appendEnqueueObj(const Entry& entry) {
    if (std::ranges::find(entries, entry.asset, &Entry::asset) != entries.end())
        return;
    entries.push_back(entry);
    ++size;
}

void EnqueueNorm::copyEnqueueTo(EnqueueNorm& other) {
    for (const Entry& entry : std::exchange(other.entries, {}))
        appendEnqueueObj(entry);
}

bool EnqueueNorm::completeSource(std::string_view name) {
    // An atlas has two entries of one name, picture and description, and each file that loads
    // takes one away. With 4 files asked for and 1 left, the report is 0.75.
    const auto entry = std::ranges::find(entries, name, &Entry::name);
    if (entry == entries.end())
        return finished();
    entries.erase(entry);
    if (finished())
        std::exchange(progress, {})(1);
    else
        progress(static_cast<double>(size - entries.size()) / static_cast<double>(size));
    return finished();
}

bool EnqueueNorm::waitsFor(std::string_view name) const {
    return std::ranges::find(entries, name, &Entry::name) != entries.end();
}

bool EnqueueNorm::needs(std::string_view name) const {
    return !finished() && std::ranges::find(needed, name) != needed.end();
}
