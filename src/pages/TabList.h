// The bar of tabs above a content page: four in view, and further pages of four to be dragged in. It says "select"
// with the tapped `Ref<TabEntry>`; which tab is marked is up to the content area, which makes and holds it.
#pragma once

#include "pages/TabCell.h"
#include "ui/lists/SimpleList.h"

class TabList : public SimpleList<Ref<TabEntry>, TabCell> {
public:
    static constexpr int tabsInView = 4;

    explicit TabList(Ref<DisplayObject> placeholder);

    // Starts on the first page. The tabs that were on the bar lose their marks.
    void setTabs(const std::vector<Ref<TabEntry>>& tabs);
    void redrawTab(const Ref<TabEntry>& tab); // one that is not on the bar is skipped
    void reveal(int index);                   // turns to the page that has this tab

    bool hasPages() const { return length() > tabsInView; }
    int restingIndex() const { return restingIndex_; } // of the tab at the left edge

    Signal<> rested;

protected:
    void init() override;
    void onCellTouchHandler(TouchEvent& event) override;

private:
    void onSettled();

    int restingIndex_ = 0;
};
