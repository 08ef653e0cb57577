/*
 * Exercises a scrolling list that gives cells only to rows near the view and reuses them as the
 * content moves. Items go in through setItems() or a data provider, simulated touches move the
 * content or select a row, and the tests read the content's y, the numbers in the cells and the
 * reported selections. The content's y is 0 at the top and falls as the list scrolls down. Much of
 * the code is about when new items keep that position and when they send it back to the top.
 */
#include "ui/virtual/QVList.h"

#include "core/notify/notifications.h"
#include "engine/display/Quad.h"
#include "support/UiTest.h"

#include <gmock/gmock.h>

#include <numeric>

namespace {

using testing::ElementsAre;

// Counts constructions, not living cells: a cell reused for another row does not raise it.
int cellsMade = 0;

struct NumberCell : Quad {
    NumberCell() : Quad(595, 116) { ++cellsMade; }

    void setInfo(int given) { number = given, ++drawn; }

    // drawn rises with each setInfo(), so a test can tell a redrawn cell from one left alone even
    // when the number stays the same.
    int number = -1, drawn = 0;
};

std::vector<int> numbers(int count, int first = 0) {
    std::vector<int> all(count);
    std::iota(all.begin(), all.end(), first);
    return all;
}

// Rows follow each other every 116 + 5 = 121 units, the figure used throughout to turn a position
// into a row.
constexpr QVLayout rows{.ItemWidth = 595, .ItemHeight = 116, .PageSize = 4, .RowSpace = 5};

class VirtualList : public UiTest {
protected:
    VirtualList() {
        list->onSelect({this, [this](int number) { selected.push_back(number); }});
    }

    std::vector<int> numbersWithCells(bool visibleOnly = false) const {
        std::vector<int> found;
        // Other children are skipped by the cast. The result is sorted because the order of reused
        // cells among the children need not be that of the rows.
        for (const auto& child : content.children())
            if (const auto* cell = dynamic_cast<NumberCell*>(child.get()); cell && (cell->visible() || !visibleOnly))
                found.push_back(cell->number);
        std::ranges::sort(found);
        return found;
    }

    void flickUp() {
        // Starting at the centre of a cell, in stage coordinates, keeps the finger off the gaps
        // wherever the list has scrolled to.
        const Point from = list->GetVisibleItems(3).back()->getBounds(&stage).center();
        drag(from, {from.x, from.y - 360}, 4);
    }

    const Ref<QVList<int, NumberCell>> list = stage.add<QVList<int, NumberCell>>(rows);
    // Refers into the list, so it must stay declared after it: members are initialised in order of
    // declaration.
    Sprite& content = list->spItemsContainer();
    std::vector<int> selected;
};

TEST(QVLayout, PlacesRowsAndColumns) {
    // Four rows and three gaps make 4 * 116 + 3 * 5 = 479, and 4 more units give 483. The content
    // is 121 per row plus 4, so 1,214 for ten rows and 4 for none.
    EXPECT_EQ(rows.view(), (Rect{0, 0, 598, 483}));
    EXPECT_EQ(rows.contentHeight(10), 1214);
    EXPECT_EQ(rows.contentHeight(0), 4);

    const QVLayout grid{.ItemWidth = 100, .ItemHeight = 98, .PageSize = 8, .Col = 2};
    EXPECT_EQ(grid.view(), (Rect{0, 0, 205, 402}));
    // Item 5 in two columns is row 2, column 1. Rows are 98 + 2 apart and start 2 down, hence y =
    // 2 * 100 + 2 = 202.
    EXPECT_EQ(grid.placeOf(5), (Point{102, 202}));
    EXPECT_EQ(grid.contentHeight(7), 404);
}

TEST_F(VirtualList, FiveHundredRowsScrollWithCellsForThreePages) {
    list->setItems(numbers(500));
    EXPECT_EQ(numbersWithCells(), numbers(8));

    for (int flick = 0; flick < 70; ++flick) {
        flickUp();
        frames(30);
        // The topmost row in view, even if partly scrolled off: at y = -300 it is 300 / 121 = 2,
        // so rows 2 to 5 must have visible cells.
        const int top = static_cast<int>(-content.y()) / 121;
        ASSERT_THAT(numbersWithCells(true), testing::IsSupersetOf(numbers(4, top))) << "after flick " << flick;
    }
    EXPECT_EQ(content.y(), 483 - rows.contentHeight(500));
    EXPECT_LE(cellsMade, 18);
    EXPECT_THAT(selected, testing::IsEmpty());
}

TEST_F(VirtualList, AFlightSlowsBy1800UnitsASecondEachSecond) {
    list->setItems(numbers(50));
    flickUp();
    std::vector<double> steps;
    for (int frame = 0; frame < 9; ++frame) {
        const double before = content.y();
        // Time is moved by hand in tenths of a second, each taking 180 off the speed before the
        // content moves. From 1,440 the first step is at 1,260 and covers 126 units, the next 108,
        // down to a standstill.
        list->scroller().advanceTime(0.1);
        steps.push_back(before - content.y());
    }
    // The release's own frame has taken 60 off the top speed of 1,500, and places are cut to whole units.
    EXPECT_THAT(steps, testing::Pointwise(testing::DoubleNear(1), {126, 108, 90, 72, 54, 36, 18, 0, 0}));
    EXPECT_EQ(list->scroller().state(), QVScroller::State::ready);
}

TEST_F(VirtualList, ADragPullsPastTheTopOnlySoFarAndIsTakenBack) {
    list->setItems(numbers(10));
    press({300, 20});
    for (int y = 120; y <= 420; y += 100)
        moveTo({300, static_cast<double>(y)});
    // A move that would pass the limit is refused whole and not cut to fit: the content goes to
    // 100 and 200 and stays there, though the finger goes on to 420.
    EXPECT_EQ(content.y(), 200) << "a further 100 would pass 289";
    release();
    EXPECT_EQ(content.y(), 0);
}

TEST_F(VirtualList, AFingerBetweenTwoCellsDragsTheListAndSelectsNothing) {
    list->setItems(numbers(10));
    // Row 0 ends at 118 and row 1 begins at 123, so y = 120 hits neither.
    tap(Point{300, 120});
    EXPECT_THAT(selected, testing::IsEmpty());
    drag({300, 120}, {300, 20}, 4);
    EXPECT_LT(content.y(), -50);
}

TEST_F(VirtualList, ATapSelectsUnlessTheContentHasMovedMoreThanFiveUnits) {
    list->setItems(numbers(10));
    // Nine units is too far for a tap, while the five units of the next drag still select row 1.
    drag({300, 200}, {300, 191}, 3);
    frames(10);
    EXPECT_THAT(selected, testing::IsEmpty());
    drag({300, 200}, {300, 195}, 1);
    EXPECT_THAT(selected, ElementsAre(1));
    EXPECT_EQ(list->LastTouchedItem()->number, 1);

    list->AddTouchableLayer();
    tap(Point{300, 200});
    EXPECT_THAT(selected, ElementsAre(1));
}

TEST_F(VirtualList, EqualItemsKeepThePositionAndOthersStartAtTheTop) {
    list->setItems(numbers(30));
    list->MoveToBottom();
    frames(20);
    const double bottom = content.y();
    const NumberCell& cell = *list->GetVisibleItems(1).at(0);
    const int drawn = cell.drawn;

    list->setItems(numbers(30));
    EXPECT_EQ(content.y(), bottom);
    // The reference taken before still shows the row, so equal items are drawn again in the same
    // cell, once.
    EXPECT_EQ(cell.drawn, drawn + 1);

    list->IsResetScrollPos = false;
    list->setItems(numbers(6));
    // Six rows are 730 high, so the content comes to rest at 483 - 730 - 4 = -251.
    EXPECT_EQ(content.y(), 483 - rows.contentHeight(6) - 4) << "pulled back to the new end";
    EXPECT_EQ(numbersWithCells(), numbers(6));

    list->IsResetScrollPos = true;
    list->setItems(numbers(30, 100));
    EXPECT_EQ(content.y(), 0);
    list->DataProvider()->removeAll();
    EXPECT_THAT(numbersWithCells(), testing::IsEmpty());
    list->setItems(numbers(30, 100));
    EXPECT_EQ(numbersWithCells(), numbers(8, 100)) << "the same items come back after a clear";
}

TEST_F(VirtualList, GoesOnWhereThePlayerIsWhileSomethingThatHeSeesIsLeft) {
    list->setItems(numbers(30));
    // Rows 8 to 12 are in view here. An item put in front moves them down by one but leaves them
    // in the list, so y stays as it is; the items 0 to 4 were all out of view, so y returns to 0.
    content.setY(-1000);
    std::vector<int> withANewOne = numbers(30);
    withANewOne.insert(withANewOne.begin(), 100);
    list->setItems(withANewOne);
    EXPECT_EQ(content.y(), -1000);
    list->setItems(numbers(5)); // all out of view
    EXPECT_EQ(content.y(), 0);
}

TEST_F(VirtualList, ItsOwnProviderMayChangeAndBeSetAgain) {
    list->setItems({1, 2});
    const auto own = list->DataProvider();
    std::ranges::reverse(own->data);
    // The same provider object is passed back with changed contents, so the list must not skip the
    // update because the pointer is equal.
    list->setDataProvider(own);
    tap(Point{300, 50});
    EXPECT_THAT(selected, ElementsAre(2));

    own->AddItem(3);
    list->setDataProvider(own);
    EXPECT_THAT(numbersWithCells(), ElementsAre(1, 2, 3));
}

TEST_F(VirtualList, RecordsWithTheSameKeysAreDrawnAgainInPlace) {
    struct Stock {
        int id, count;
    };
    struct StockCell : NumberCell {
        void setData(const Stock& stock) { number = stock.count; }
    };
    const auto stocks = stage.add<QVList<Stock, StockCell>>(QVLayout{.ItemHeight = 116, .PageSize = 1});
    // Records are compared by id alone. A count that goes from 20 to 19 keeps the position and
    // redraws the cell, while id 3 in place of 2 sends the list to the top.
    stocks->setItems({{1, 10}, {2, 20}}, &Stock::id);
    stocks->MoveToBottom();
    const double bottom = stocks->spItemsContainer().y();
    stocks->setItems({{1, 10}, {2, 19}}, &Stock::id);
    EXPECT_EQ(stocks->spItemsContainer().y(), bottom);
    EXPECT_EQ(stocks->GetVisibleItems(2).back()->number, 19);
    stocks->setItems({{1, 10}, {3, 30}}, &Stock::id);
    EXPECT_EQ(stocks->spItemsContainer().y(), 0);
}

TEST_F(VirtualList, ALongMoveLeavesNoBlankRows) {
    list->setItems(numbers(50));
    press({300, 450});
    // One single move of 950 units passes more than a page. 950 / 121 is 7.85, so rows 8 to 11 lie
    // wholly in view and need cells.
    moveTo({300, -500});
    frames(12);
    EXPECT_THAT(numbersWithCells(true), testing::IsSupersetOf(numbers(4, 8)));
}

TEST_F(VirtualList, SpareCellsHearThatTexturesAreBack) {
    list->setItems({1});
    int refills = 0;
    list->GetVisibleItems(1).at(0)->addEventListener(TextureEventDefine::TEXTURE_REFILL, {this, [&] { ++refills; }});
    // Without items the cell is no longer in use, but it may serve again later, so the broadcast
    // must still reach it.
    list->setItems({});
    stage.broadcastEventWith(TextureEventDefine::TEXTURE_REFILL);
    EXPECT_EQ(refills, 1);
}

TEST_F(VirtualList, ADragGoesOnWhenItsCellIsTakenAway) {
    list->setItems(numbers(30));
    press({300, 50});
    // Takes the pressed row's cell away while the finger is down. The drag must go on regardless,
    // from the new position.
    list->MoveToBottom();
    const double bottom = content.y();
    moveTo({300, 90});
    EXPECT_EQ(content.y(), bottom + 40);
}

TEST_F(VirtualList, ASelectHandlerMayReplaceTheItemsAndDropTheList) {
    list->setItems(numbers(30));
    // Comes in addition to the fixture's own handler, which still records the 0. This one empties
    // the list and removes it while the selection is being reported, and the frames afterwards
    // show that nothing trips over it later.
    list->onSelect({this, [this] {
                        list->setItems({});
                        list->removeFromParent(true);
                    }});
    tap(Point{300, 50});
    frames(3);
    EXPECT_THAT(selected, ElementsAre(0));
}

} // namespace
