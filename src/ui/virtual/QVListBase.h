// What every `QVList` does, whatever its items are: it keeps cells for the view and a page either way, and reuses
// those that scroll out. It holds its cells, its scroller and its provider.
#pragma once

#include "ui/virtual/QVDataProvider.h"
#include "ui/virtual/QVLayout.h"
#include "ui/virtual/QVScroller.h"
#include "ui/virtual/QVSprite.h"

#include <map>

class Quad;

class QVListBase : public Sprite, public Animatable {
public:
    static constexpr std::string_view SELECT = "select"; // with the tapped item
    static constexpr std::string_view MOVED = "moved";   // it shows another part of its items

    bool IsResetScrollPos = true; // other items than those in view scroll the list to its top
    QVLayout layout;              // later changes move the cells and leave the view's size

    Sprite& spItemsContainer() const { return *items; }
    QVScroller& scroller() const { return *scroller_; }

    // For a list whose rows are not tapped: the cells that stand by then get no more taps.
    void AddTouchableLayer();
    void MoveToBottom();
    bool IsAtBottom() const;
    void MoveToIndex(int Index); // does not scroll: it has the next move bring the cells up to date

    // While a screen is put away, its list ignores moves and clears.
    void AddListener();
    void RemoveListener();

    void advanceTime(double seconds) override;
    void dispose() override;

protected:
    explicit QVListBase(const QVLayout& layout) : layout(layout) {}

    void init() override;
    virtual void onCellTouchHandler(TouchEvent& event);

    void showProvider(Ref<QVDataProviderBase> given, bool goesOn = false);
    void showAgain();
    std::vector<Ref<DisplayObject>> cellsInView(int most) const;
    std::vector<Payload> itemsInView() const;

    Ref<QVDataProviderBase> provider;
    WeakRef<DisplayObject> lastTouched;

private:
    struct IndexItem {
        Ref<DisplayObject> DisplayItem;
        Payload Data;
    };

    virtual Ref<DisplayObject> buildCell(const Payload& item) = 0;
    virtual void redrawCell(DisplayObject& cell, const Payload& item) = 0;

    QVLayout::Window visibleWindow() const;
    QVLayout::Window expandWindow() const;
    void resetContentSize();
    void onMoved();
    bool hasOutrunItsCells() const;
    void queueMissingCells();
    bool addNextMissingCell();
    void letCellGo(const Ref<DisplayObject>& cell);
    void letAllCellsGo();

    Ref<QVSprite> items;
    Ref<Sprite> pool; // hidden, but in the tree: spare cells follow their view's textures like the others
    Ref<Quad> extent, touchLayer;
    std::unique_ptr<QVScroller> scroller_;
    std::map<int, IndexItem> onStage; // by index
    QVLayout::Indices waiting{};      // those among them without a cell are still to get one
    QVLayout::Window filled{};        // what the last refill was for
    int viewHeight = 0, contentHeight = 0, shownLength = 0;
    int movesSinceRefill = 0;
};
