// A column of `CellRender`s, one for each item of a provider, that follows the finger and selects the tapped cell.
// Whoever makes it sets its clip rectangle. It shares the provider, and empties it when it is replaced or disposed.
#pragma once

#include "ui/lists/CellRender.h"
#include "ui/lists/DataProvider.h"

class ScrollBar;
struct Touch;

class Scroller : public Sprite {
public:
    int rowCount = 0, colCount = 0;    // a grid's; 0 is worked out from the other
    int rowHeight = 50, colWidth = 50; // only kept: cells are placed by their own size

    // Both serve the cells made from now on. A name is looked up when a cell is made; the empty one is an error.
    void setRender(CellRender::Class cellClass);
    void setRender(std::string_view className);

    const std::optional<Scale9Textures>& upTexture() const { return upTexture_; }
    void setUpTexture(std::optional<Scale9Textures> value); // none is ignored
    std::optional<Scale9Textures> selectTexture;

    // Null is ignored. An empty provider is not taken: it only empties the list, which then ignores drags.
    const Ref<DataProvider>& dataProvider() const { return provider; }
    void setDataProvider(Ref<DataProvider> value);

    void addItem(ListItem item) { provider->addItem(std::move(item)); }
    void addItemAt(ListItem item, int index) { provider->addItemAt(std::move(item), index); }
    void removeItem(const ListItem& item) { provider->removeItem(item); }
    void removeItemAt(int index) { provider->removeItemAt(index); }
    void removeAll() { provider->removeAll(); }
    ListItem getItem(int index) const { return provider->getItemAt(index); }
    int getItemIndex(const ListItem& item) const { return provider->getItemIndex(item); }

    // Null when there is no such cell.
    Ref<CellRender> getActiveItem(int index) const;
    Ref<CellRender> toCellRender(const ListItem& item) const { return getActiveItem(getItemIndex(item)); }

    // Selects that cell and leaves the others. A position without a cell unselects the current one and isn't stored.
    int currentItemIndex() const { return currentItemIndex_; }
    void setCurrentItemIndex(int index);

    bool showBar() const;
    void setShowBar(bool value);

    void scrollUp(int distance);
    void scrollDown(int distance);
    void scrollLeft(int distance);
    void scrollRight(int distance);

    void dispose() override;

protected:
    void init() override;

    virtual void onTouch(const Touch& touch);
    virtual void beforeBuild() {}
    virtual void layout();

    static int distanceMoved(const Touch& touch);
    Rect window() const { return clipRect().value_or(Rect{}); }

    Ref<Sprite> itemContainer;
    Ref<ScrollBar> scrollBar;
    std::vector<Ref<CellRender>> activeList; // by the item's position; null for a missing item
    bool moved = false;                      // the touch is a drag, and its end no tap

private:
    void listen();
    void stopListening();
    void onTouchEvent(TouchEvent& event);
    void onProviderEvent(Event& event);
    void onCellTouch(TouchEvent& event);

    Ref<CellRender> makeCell(const ListItem& item);
    void buildCells();
    void insertCells(const ListEvent& added);
    void refreshCells(const ListEvent& changed);
    void removeCellAt(int index);
    void removeCells();
    void selectCell(int index, bool selected);

    Ref<DataProvider> provider = make<DataProvider>();
    CellRender::Class renderClass = nullptr;
    std::string renderName;
    std::optional<Scale9Textures> upTexture_;
    int currentItemIndex_ = -1;
    double yWhenTouched = 0;
};
