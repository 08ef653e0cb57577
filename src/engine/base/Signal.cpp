/*
 * Never changes a list in place: adding and removing build a new one and swap the pointer, so a
 * send in progress keeps running over its own snapshot. Each rebuild also drops the entries whose
 * owner is gone, since nothing else clears them out one by one.
 */
#include "engine/base/Signal.h"

#include <algorithm>
#include <iterator>

bool SignalBase::empty() const {
    return !entries || std::ranges::none_of(*entries, [](const Entry& entry) { return bool(entry.handler); });
}

void SignalBase::add(const HandlerBase& handler, int priority) {
    // A handler already present keeps its old priority; to change it, remove the handler first.
    if (!handler || contains(handler))
        return;
    std::vector<Entry> changed = livingEntries();
    const auto firstLower =
        std::ranges::find_if(changed, [&](const Entry& entry) { return entry.priority < priority; });
    // Inserting before the first lower priority keeps equal ones in order: a second 5 added to 5,
    // 0 lands between them.
    changed.insert(firstLower, {handler, priority});
    entries = std::make_shared<const std::vector<Entry>>(std::move(changed));
}

void SignalBase::remove(const HandlerBase& handler) {
    if (!contains(handler))
        return;
    std::vector<Entry> changed = livingEntries();
    std::erase_if(changed, [&](const Entry& entry) { return entry.handler == handler; });
    entries = std::make_shared<const std::vector<Entry>>(std::move(changed));
}

bool SignalBase::contains(const HandlerBase& handler) const {
    return entries && std::ranges::any_of(*entries, [&](const Entry& entry) { return entry.handler == handler; });
}

std::vector<SignalBase::Entry> SignalBase::livingEntries() const {
    std::vector<Entry> living;
    if (entries)
        std::ranges::copy_if(*entries, std::back_inserter(living),
                             [](const Entry& entry) { return bool(entry.handler); });
    return living;
}
