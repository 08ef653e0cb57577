// The window stack. A window that opens puts away the open ones up to its first parent; they come back, in their old
// order, when a window fades out. It owns the window layer and holds every registered window until that is disposed.
#pragma once

#include "engine/base/Owner.h"

#include <set>
#include <string_view>
#include <vector>

class PopContainer;
class Sprite;

class PopManager {
public:
    using Windows = std::vector<Ref<PopContainer>>;
    using Kept = std::vector<const PopContainer*>;

    static constexpr int WIN_TYPE_CUSTOM = 0;
    static constexpr int WIN_TYPE_FULLSCREEN = 1;
    static constexpr int WIN_TYPE_PART_SCREEN1 = 2;
    static constexpr int WIN_TYPE_PART_SCREEN2 = 3;

    // Notifications, with the window's key as an int. Stacking and restoring send neither.
    static constexpr std::string_view POPUP_CONTAINER = "POPUP_CONTAINER";
    static constexpr std::string_view POPBACK_CONTAINER = "POPBACK_CONTAINER";

    static PopManager& getInstance();

    void registerPopCon(PopContainer& window); // the same window twice is an error; the same key is not
    void forget(const PopContainer& window);
    void registerChildPopcon(int parentKey, int childKey);

    Ref<PopContainer> getContainer(int key) const;      // the first registered; else null
    Ref<PopContainer> getPopUpContainer(int key) const; // the first open; else null
    const Windows& openWindows() const { return open; } // oldest first
    const Windows& stackedWindows() const { return stack; }
    bool isStacked(const PopContainer& window) const;
    int getMaskPopLength(const PopContainer* leftOut = nullptr) const; // open windows of a style above 1

    // These act at once, whatever the lock says.
    void popUp(PopContainer& window);
    void popBack(PopContainer& window);
    void popUpByKey(int key);
    void popBadkByKey(int key);
    void popBackAll(const Kept& kept = {}); // fading and waiting windows too; the stack is emptied

    // For transitions.
    void popStackOrShowMainUi(const PopContainer* leftOut = nullptr);
    bool adjustPopList(PopContainer& window, bool wanted); // true when that has met a request made under the lock

    Sprite& layer;

private:
    PopManager();

    bool isParentOf(const PopContainer& parent, const PopContainer& child) const;
    void stackReplacedBy(const PopContainer& window);
    void restoreNewest();

    Windows registered, open, stack;
    std::set<std::pair<int, int>> parentsAndChildren;
};
