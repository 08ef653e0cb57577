/*
 * Keeps the places to return to in one vector, with at most one entry per type. Adding a type
 * moves it to the back, and stepping back consumes entries from there, so a place comes up once
 * unless it is added again.
 */
#include "pages/MainPanelHistory.h"

#include "engine/base/singleton.h"

#include <algorithm>
#include <vector>

namespace {

constexpr std::size_t longest = 7;

// Oldest first.
std::vector<MainPanelHistory::Entry>& entries() {
    static auto& history = forever(new std::vector<MainPanelHistory::Entry>);
    return history;
}

} // namespace

void MainPanelHistory::addOpenHistory(int type, int panelKey) {
    // Removing first means that a type already in a full list pushes no other one out.
    std::erase_if(entries(), [type](const Entry& entry) { return entry.type == type; });
    if (entries().size() == longest)
        entries().erase(entries().begin());
    entries().push_back({type, panelKey});
}

void MainPanelHistory::deleteOpenHistory(int key) {
    if (const auto found = std::ranges::find(entries(), key, &Entry::key); found != entries().end())
        entries().erase(found);
}

std::optional<MainPanelHistory::Entry> MainPanelHistory::getPreHistory(int currentType) {
    // With types 3, 5, 8 and current type 8, 8 is dropped, 5 is returned and 3 stays.
    while (!entries().empty()) {
        const Entry newest = entries().back();
        entries().pop_back();
        if (newest.type != currentType)
            return newest;
    }
    return std::nullopt;
}
