/*
 * Checks a panel that shows one of two cells and turns between them by sliding. The tests open a
 * panel, let frames run until its layout is there and it reports completion, then ask for turns
 * and read where both cells have come to rest. Which cell counts as active is set from outside
 * through a shared variable, which judgeFocus() acts on through the cells.
 */
#include "ui/virtual/CycleScrollPanel.h"

#include "support/UiTest.h"

namespace {

// Slots are 0 and 1, so -1 makes no cell active.
int activeSlot = -1;

struct FloorCell : CyclePanelCell {
    void init() override {
        CyclePanelCell::init();
        setUiRPath("floor.ui");
    }
    void setIndex(int slot) override {
        CyclePanelCell::setIndex(slot);
        // The slot becomes part of the name, which is how cellPlaces() finds each cell.
        name = "floor" + std::to_string(slot);
    }
    bool dataActive() const override { return index() == activeSlot; }
};

class CyclePanel : public UiTest {
protected:
    CyclePanel() {
        putLayout("floor.ui", R"(<layout><component type="Sprite"><component type="Label" name="floor" index="0"
                                 width="300" height="345" visible="true"/></component></layout>)");
    }

    Ref<CycleScrollPanel> open() {
        const auto panel = stage.add<CycleScrollPanel>(300, 345);
        panel->setCellClass<FloorCell>();
        panel->addEventListener("complete", {this, [this] { ++completions; }});
        return panel;
    }

    // Not a position but a pair: x is the y of floor0 and y that of floor1. The shown cell is at 0
    // and the other a page of 345 away, so {345, 0} means that floor1 is shown.
    static Point cellPlaces(const Sprite& panel) {
        return {panel.findByName("floor0")->y(), panel.findByName("floor1")->y()};
    }

    int completions = 0;
};

TEST_F(CyclePanel, EachTurnBringsTheOtherCellInTwelveFrames) {
    const auto panel = open();
    EXPECT_EQ(completions, 0);
    frames(5);
    EXPECT_EQ(completions, 1);

    panel->moveNext();
    // Frame 11 must still be on the way and frame 12 at rest, which pins the length of a turn
    // exactly.
    frames(11);
    EXPECT_NE(cellPlaces(*panel), (Point{345, 0}));
    frames(1);
    EXPECT_EQ(cellPlaces(*panel), (Point{345, 0}));
    panel->moveNext();
    frames(12);
    EXPECT_EQ(cellPlaces(*panel), (Point{0, 345}));
}

TEST_F(CyclePanel, TurnsToTheActiveCellAlsoWhenTheLayoutIsInMemory) {
    // This first panel brings the layout into memory for the second, which must still report
    // completion and turn to slot 1.
    open();
    frames(5);
    activeSlot = 1;
    const auto second = open();
    frames(20);
    EXPECT_EQ(completions, 2);
    EXPECT_EQ(cellPlaces(*second), (Point{345, 0}));

    second->setIsLockTouchMove(true);
    // With touch moves locked, a drag of 200 units must not turn the page, and judgeFocus() has
    // nothing to do because the active cell is already shown.
    drag({100, 50}, {100, 250});
    second->judgeFocus();
    frames(20);
    EXPECT_EQ(cellPlaces(*second), (Point{345, 0}));
}

TEST_F(CyclePanel, NeverStopsBetweenTwoPages) {
    const auto panel = open();
    frames(5);
    activeSlot = 1;
    panel->judgeFocus();
    frames(2);
    // Asked again in the middle of a turn, the panel must neither stop there nor turn once more.
    panel->judgeFocus();
    frames(30);
    EXPECT_EQ(cellPlaces(*panel), (Point{345, 0}));

    panel->moveNext();
    frames(2);
    // Both turns count: two turns with two cells end where they began, while a lost second one
    // would leave {0, 345}.
    panel->moveNext();
    frames(30);
    EXPECT_EQ(cellPlaces(*panel), (Point{345, 0}));
}

} // namespace
