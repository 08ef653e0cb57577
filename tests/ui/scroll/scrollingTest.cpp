/*
 * Drives scroll panels and scroll bars with simulated touches and compares offsets in pixels. The
 * first fixture puts a ScrollPanelHelp over a column of rows, and its tests cover drags, snapping,
 * tweens, locks and disposal. The offset is 0 at the top and falls as the content moves up, so row
 * n is at the top of the window at -72 * n. The later tests need no rows: they check the
 * arithmetic of the sliders and a text panel that joins a label, a scroll helper and a bar.
 */
#include "engine/display/Quad.h"
#include "support/UiTest.h"
#include "ui/scroll/ScrollBar.h"
#include "ui/scroll/SimpleScrollBar.h"
#include "ui/scroll/TextScrollPanel.h"

#include <gmock/gmock.h>

namespace {

// Ten rows of 72 in a window of four. The finger moves the content by 1.1 times its own way.
class Dragging : public UiTest {
protected:
    Dragging() {
        for (int row = 0; row < 10; ++row)
            panel->add<Quad>(200, 72)->setY(row * 72);
        // These references keep the rows alive and in their first order, even after a test removes
        // some from the panel.
        rows = panel->children();
        help->setGridArgs({.row = 4, .rowSide = 72});
        help->start();
        help->addEventListener(ScrollPanelHelp::SCROLL_END, {this, [this] { ++ends; }});
    }

    // Leaves the finger down, so that a test can look at the offset before the release snaps it.
    void hold(double distance) {
        press({100, 200});
        moveTo({100, 200 + distance});
    }

    // Must be declared before the helper, whose initializer uses it.
    const Ref<Sprite> panel = stage.add<Sprite>();
    const Ref<ScrollPanelHelp> help = make<ScrollPanelHelp>(panel, Rect{0, 0, 200, 288}, Point{0, 0});
    std::vector<Ref<DisplayObject>> rows;
    int ends = 0;
};

TEST_F(Dragging, TellsATapFromADragUntilTheReleaseHasBeenSent) {
    std::vector<bool> draggedAtRelease;
    panel->addTouchListener({this, [&](TouchEvent& event) {
                                 if (event.touch(TouchPhase::ended))
                                     draggedAtRelease.push_back(ScrollPanelHelp::onDrag(rows[2].get()));
                             }});
    // 11 * 1.1 = 12.1 is cut to 12 and still counts as a tap; one more pixel of the finger makes a
    // drag. The listener asks during the release itself, when the drag must still be known, while
    // isDrag() is false a frame later.
    hold(-11);
    release();
    EXPECT_EQ(help->offset(), -12); // a tap doesn't snap
    hold(-12);
    release();
    frames();
    EXPECT_EQ(help->offset(), 0);
    EXPECT_THAT(draggedAtRelease, testing::ElementsAre(false, true));
    EXPECT_FALSE(help->isDrag());
    EXPECT_EQ(ends, 1);
}

TEST_F(Dragging, SnapsTheNearestRowOrShowsTheLastPage) {
    // The held offset is the finger's way times 1.1, cut towards zero: -87 gives -95.7 and so -95.
    // Divided by 72 that is 1.3, hence row 1; -110 is 1.5 and a bit, hence row 2; -108 is exactly
    // 1.5 and stays with row 1. The last page begins at row 10 - 4 = 6, which is where -660 ends.
    const struct {
        double finger, held;
        int row;
    } cases[] = {
        {-87, -95, 1},   {-100, -110, 2}, {-99, -108, 1}, // half-way: the earlier one
        {-600, -660, 6},                                  // pulled past the end
        {200, 220, 0},
    };
    for (const auto& c : cases) {
        // Every case has to start from offset 0, or the held values would add up.
        help->moveViewToTop(true);
        hold(c.finger);
        EXPECT_EQ(help->offset(), c.held);
        release();
        EXPECT_EQ(help->currentIndex, c.row) << c.finger;
        EXPECT_EQ(help->offset(), -72 * c.row) << c.finger;
    }
    // The last case ends at the top, where rows 0 to 3 fill the window. One row more is kept
    // visible, and the next is hidden.
    EXPECT_TRUE(rows[4]->visible());
    EXPECT_FALSE(rows[5]->visible());
}

TEST_F(Dragging, PushesBackAtTheBound) {
    help->scrollOffset(0, 230);
    // 238 would be too far, so the step is taken the other way: 230 - 8 = 222. With -1000 both 222
    // - 1000 and 222 + 1000 are outside, and the content stays.
    help->scrollOffset(0, 8);
    EXPECT_EQ(help->offset(), 222);
    help->scrollOffset(0, -1000); // neither way lands inside
    EXPECT_EQ(help->offset(), 222);
}

TEST_F(Dragging, GlidesInShrinkingSteps) {
    help->correctPoint.reset();
    help->setIsTween(true);
    help->scrollOffset(0, -30);
    // A step is a third of what is left, cut to whole pixels: 30 gives 10, 20 gives 6, 14 gives 4,
    // 10 gives 3 and 7 gives 2. The last 5 are covered at once, and then the content rests.
    for (const double place : {-10, -16, -20, -23, -25, -30, -30}) {
        frames();
        EXPECT_EQ(help->offset(), place);
    }
}

TEST_F(Dragging, AFlickCarriesFurtherThanTheFingerAndASlowPullIsADragToo) {
    help->setIsTween(true);
    drag({100, 250}, {100, 150}, 2);
    frames(40);
    // The finger's 100 pixels alone account for 110, so anything beyond 120 comes from the flick.
    // It must still end on a row.
    EXPECT_LT(help->offset(), -120);
    EXPECT_EQ(help->offset(), -72 * help->currentIndex);

    const double before = help->offset();
    press({100, 200});
    // Each step of 3 is far below the limit for a tap, but the sum of 60 is not; the way has to be
    // measured from the press.
    for (int step = 1; step <= 20; ++step)
        moveTo({100, 200.0 + 3 * step});
    EXPECT_TRUE(help->isDrag());
    EXPECT_GT(help->offset(), before + 40);
}

TEST_F(Dragging, StandsStillWhileLockedButEndsADragThatHadBegun) {
    hold(-72);
    ScrollPanelHelp::GlobalScrollEnabled() = false;
    // The drag began before the lock, so its release still snaps -79 to row 1 and sends the one
    // SCROLL_END that is counted below.
    release();
    frames();
    EXPECT_FALSE(help->isDrag());
    hold(-72);
    release();
    // Switches the global flag on again and locks this panel alone, so that the second lock is
    // tested without help from the first.
    ScrollPanelHelp::GlobalScrollEnabled() = help->isLock = true;
    hold(-72);
    EXPECT_EQ(help->offset(), -72);
    EXPECT_EQ(ends, 1);
}

TEST_F(Dragging, AViewUpdateOrDisposingCancelsTheMoveToTheTop) {
    // Brings row 3 to the top of the window, so its y is 0. If the move to the top were still
    // pending after the update, the row would have left that place.
    help->scrollTo(3);
    help->moveViewToTop();
    help->updateViewArg();
    pass(2);
    EXPECT_EQ(rows[3]->y(), 0);

    hold(-30);
    help->moveViewToTop();
    help->dispose();
    EXPECT_FALSE(ScrollPanelHelp::onDrag(rows[0].get()));
    EXPECT_EQ(ScrollPanelHelp::getScrollPanelHelp(rows[0].get()), nullptr);
    pass(2);
    release();
    // The drag moved the row by 30 * 1.1 = 33. After dispose() neither the pending move nor the
    // release may touch it.
    EXPECT_EQ(rows[3]->y(), -33);
}

TEST_F(Dragging, ContentShorterThanTheBoundComesBack) {
    for (int row = 1; row < 10; ++row)
        help->removeChild(rows[row].get());
    // One row of 72 is left against four grid rows of 40, 160 in all, so there is no last page to
    // snap to.
    help->setGridArgs({.row = 4, .rowSide = 40});
    hold(30);
    release();
    EXPECT_EQ(help->offset(), 0);
}

using Bars = UiTest;

TEST_F(Bars, TheSliderShrinksPastEitherEnd) {
    const auto bar = make<SimpleScrollBar>();
    bar->setHeight(300);
    bar->setSliderHeight(10);
    // 28 is the least height a slider can have.
    EXPECT_EQ(bar->sliderHeight(), 28);
    bar->setSliderHeight(100);
    // At 250 just 50 of the bar's 300 are left, so the slider of 100 shrinks to 50; 280 would
    // leave less than 28 and shows the same. At the top -50 cuts it to 50 as well, and -90 would
    // leave 10, which is raised to 28. 400 is past the bar altogether and gives the full slider at
    // 300 - 100 = 200.
    const struct {
        double position, y, height;
    } cases[] = {{120, 120, 100}, {250, 250, 50}, {280, 250, 50}, {-50, 0, 50}, {-90, 0, 28}, {400, 200, 100}};
    for (const auto& c : cases) {
        bar->setPosition(c.position);
        EXPECT_EQ(bar->position(), c.y) << c.position;
        EXPECT_EQ(bar->sliderHeight(), c.height) << c.position;
    }
}

TEST_F(Bars, ARangeSizesAndPlacesTheSlider) {
    const auto bar = make<ScrollBar>();
    bar->setHeight(200);
    // The value is set before the range and must be kept until it can be used. With a range of 800
    // the height is 200 * 200 / 800 = 50 and the position 200 * 300 / 800 = 75.
    bar->setScrollValue(300);
    EXPECT_EQ(bar->sliderHeight(), 200); // no range yet
    bar->setMaxScrollPosition(800);
    EXPECT_EQ(bar->sliderHeight(), 50);
    EXPECT_EQ(bar->position(), 75);
}

TEST_F(Bars, ATextScrollsOnlyWhenItIsTallerThanItsBox) {
    const auto label = stage.add<Quad>(1, 1);
    label->setPosition(20, 100);
    const auto panel = make<TextScrollPanel>(300, 200, label);
    std::string letter;
    for (int line = 0; line < 80; ++line)
        letter += "Dear captain\n";
    // The call that throws must leave the panel usable, since the next line calls it again.
    EXPECT_THROW(panel->createView(letter, 20, "Nothing"), std::runtime_error);
    panel->createView(letter, 20);
    EXPECT_GT(panel->scrollHelp().phyBound(), 1500);
    // The label's x of 20, the width of 300 and a gap of 10.
    EXPECT_EQ(panel->scrollBar()->x(), 330);

    // Pulling down at the very top has to come back to 0. The drag upwards stays at 100 * 1.1 =
    // 110, because a text has no rows to snap to.
    drag({100, 120}, {100, 220});
    pass(50);
    EXPECT_EQ(panel->scrollHelp().offset(), 0);
    drag({100, 220}, {100, 120});
    pass(50);
    EXPECT_EQ(panel->scrollHelp().offset(), -110);

    // The same panel is filled again with a text that fits, so the old offset and the visible bar
    // must not survive.
    panel->createView("Thanks", 20);
    drag({100, 220}, {100, 120});
    EXPECT_EQ(panel->scrollHelp().offset(), 0);
    EXPECT_FALSE(panel->scrollBar()->visible());
}

} // namespace
