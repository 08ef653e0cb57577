// The working part of `SimpleList`, for items and cells of any type: it follows its provider, builds one cell a frame
// and brings further pages. It holds the provider and the cells. Screens use `SimpleList`.
#pragma once

#include "engine/motion/Animatable.h"
#include "ui/lists/DataProvider.h"
#include "ui/scroll/SimpleScroller.h"

struct ListSetup {
    GridArgs grid;     // a side that is 0 becomes 72
    int pageSize = -1; // -1: no paging. A page fills the window at least; the first holds one more
    ScrollDirection direction = ScrollDirection::vertical;
    bool isTween = false; // the list glides
    bool isShowScrollBar = true; // while there is more than the window holds
    int barGap = SimpleScroller::defaultBarGap;
};

class SimpleListBase : public SimpleScroller, public Animatable {
public:
    static constexpr std::string_view SELECT = "select";                         // with the tapped cell's item
    static constexpr std::string_view CACHECELL_COMPLETE = "CACHECELL_COMPLETE"; // no item waits for a cell any more

    int pageSize;

    int length() const override { return provider->length(); }
    int cellCount() const;
    void removeAll() { provider->removeAll(); }

    // Brings that cell's row to the start of the window, as soon as the cell is built.
    void moveTo(int index) override;

    // A new window and a new bar. Built cells take their new places when the next one comes or goes.
    void changeGirdArgs(const GridArgs& changed);

    void advanceTime(double seconds) override;
    void dispose() override;

protected:
    SimpleListBase(Ref<DataProvider> provider, const ListSetup& setup, Ref<DisplayObject> placeholder);
    void init() override;

    virtual void initGirdArgs(); // may set `grid` and `pageSize`; the base fills in what is 0
    virtual void onCellTouchHandler(TouchEvent& event);
    virtual void setCellPosition(DisplayObject& cell, int index, double offset) const;
    virtual void cacheAddCompleted();
    void scrollBottomHandler() override;
    void adjustListView();

    virtual Ref<DisplayObject> buildCell(const Payload& item) = 0;
    virtual void redrawCell(DisplayObject& cell, const Payload& item) = 0;
    virtual void releaseCell(DisplayObject& cell) = 0;

    std::vector<Ref<DisplayObject>> builtCells() const;
    Ref<DisplayObject> cellOfItemAt(int index); // built at once when it is the next in line; else null without one

    const Ref<DataProvider> provider;

private:
    // One for each of the provider's first items: those that have a cell or wait for one.
    struct Slot {
        Ref<DisplayObject> cell;
        ListItem shown;
        bool waiting = true;
        bool stale = false; // to be redrawn when nothing waits any more
    };

    void onItemsAdded(Event& event);
    void onItemRemoved(Event& event);
    void onAllRemoved();
    void onItemsChanged(Event& event);

    void showLength();
    int slotCount() const { return static_cast<int>(slots.size()); }
    int minCacheIndex() const; // of the first slot that waits; else the number of slots
    void pushToCache(int itemCount);
    void apendFromCacheDatas();
    void removeCell(const Ref<DisplayObject>& cell);
    void invalidAt(int index);
    Rect window() const;

    const ListSetup setup;
    std::vector<Ref<Slot>> slots;
    int page = 0;
    std::optional<int> pendingTarget;
};
