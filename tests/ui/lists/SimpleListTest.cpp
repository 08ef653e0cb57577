/*
 * Runs SimpleList on a test stage and checks which cells exist, where they stand and what the list
 * reports. Cells are built one a frame and a page at a time, so a test fills the list, lets frames
 * pass and then reads the numbers back through showing(). Unless a test gives its own grid, the
 * window is four rows of 60, 240 high, and the drags and positions are reckoned from that.
 * Selections and completed builds are gathered by listeners that open() attaches.
 */
#include "ui/lists/SimpleList.h"

#include "engine/display/Quad.h"
#include "support/UiTest.h"
#include "ui/lists/ItemCell.h"
#include "ui/lists/SimpleListCell.h"
#include "ui/scroll/SimpleScrollBar.h"

#include <gmock/gmock.h>

#include <numeric>

namespace {

using testing::ElementsAre;

// Draws nothing of its own but keeps a record of what the list does to it: the last number given,
// how often one was given, and whether it was disposed.
struct PlainCell : Quad {
    PlainCell() : Quad(100, 60) {}
    void setData(int value) { number = value, ++drawn; }
    void dispose() override { disposed = true; }

    int number = -1, drawn = 0;
    bool disposed = false;
};

class Lists : public UiTest {
protected:
    void open(ListSetup setup = {}) {
        setup.grid = setup.grid.rowSide ? setup.grid : GridArgs{.row = 4, .rowSide = 60, .colSide = 100};
        list = make<SimpleList<int, PlainCell>>(setup, stage.add<Sprite>());
        list->onSelect({this, [this](int number) { selected.push_back(number); }});
        list->addEventListener(SimpleListBase::CACHECELL_COMPLETE, {this, [this] { ++completions; }});
    }

    // With identity as the key, numbers are matched by value, so an update keeps the entries it
    // finds again. Without a key they would all count as new.
    void fill(const std::vector<int>& numbers) { list->data().update(numbers, std::identity()); }

    static std::vector<int> range(int first, int count) {
        std::vector<int> numbers(count);
        std::iota(numbers.begin(), numbers.end(), first);
        return numbers;
    }

    std::vector<int> showing() const {
        std::vector<int> numbers;
        for (const Ref<PlainCell>& cell : list->getCells())
            numbers.push_back(cell->number);
        return numbers;
    }

    Ref<SimpleList<int, PlainCell>> list;
    std::vector<int> selected;
    int completions = 0;
};

TEST_F(Lists, BuildsACellAFrameAndAPageAtATime) {
    open({.pageSize = 6});
    fill(range(0, 30));
    for (int frame = 0; frame < 7; ++frame, frames()) {
        EXPECT_EQ(list->cellCount(), frame);
        EXPECT_EQ(completions, 0);
    }
    frames(5);
    // A page of 6 stops at seven cells, one more than the page, though 30 items are there.
    EXPECT_EQ(showing(), range(0, 7));
    EXPECT_EQ(completions, 1);
    EXPECT_EQ(list->getCellAt(6)->drawn, 2);

    drag({50, 230}, {50, 50}, 1); // 18 past the end
    frames(10);
    EXPECT_EQ(list->cellCount(), 7);
    // This pull goes far enough past the end to bring the next page, where 18 was not enough: 7 +
    // 6 = 13 cells.
    drag({50, 230}, {50, 180}, 1); // 55
    frames(10);
    EXPECT_EQ(showing(), range(0, 13));
    EXPECT_THAT(selected, ElementsAre());
}

TEST_F(Lists, KeepsItsCellsThroughAnUpdate) {
    open();
    fill({1, 2, 3});
    frames(3);
    const auto cells = list->getCells();
    fill({3, 2, 1});
    // The cells keep their places and take the new numbers, so the first one now stands for 3.
    EXPECT_EQ(list->getCells(), cells);
    tap(*cells[0]);
    EXPECT_THAT(selected, ElementsAre(3));

    // Here an item disappears, and it is the cell showing it that goes, not the last one. The cell
    // of 1 moves up from 120 to 60.
    fill({3, 1});
    EXPECT_TRUE(cells[1]->disposed);
    EXPECT_EQ(cells[2]->y(), 60);
    list->removeAll();
    EXPECT_TRUE(cells[0]->disposed && !cells[0]->parent());
}

TEST_F(Lists, KeepsTheCellsOfRecordsInTheirPlaces) {
    using Line = std::vector<std::string>;
    struct LineCell : Sprite {
        void setData(const Line& line) { name = line.at(0); }
    };
    const auto lines = stage.add<SimpleList<Line, LineCell>>();
    lines->data().update({{"Ann"}, {"Bo"}});
    frames(2);
    const auto cells = lines->getCells();
    // No key is given, so all three lines count as new. The two cells are still used again, for
    // "Cy" and "Ann", and the one frame builds a third for "Bo".
    lines->data().update({{"Cy"}, {"Ann"}, {"Bo"}});
    frames();
    EXPECT_EQ(lines->getCellAt(0), cells[0]);
    EXPECT_EQ(cells[0]->name + cells[1]->name + lines->getCellAt(2)->name, "CyAnnBo");
}

TEST_F(Lists, ReturnsToItsStartWhenAllOfItFits) {
    open(
        {.grid = {.col = 4, .rowSide = 60, .colSide = 100}, .direction = ScrollDirection::horizontal, .isTween = true});
    // Three cells take 300 of a window 400 wide, so there is nowhere to scroll to and the drag
    // must be undone.
    fill({1, 2, 3});
    frames(3);
    drag({250, 30}, {20, 30}, 1);
    frames(30);
    EXPECT_EQ(list->getCellAt(0)->x(), 0);
}

TEST_F(Lists, KeepsItsPlaceThroughAnUpdateUntilAllOfItFits) {
    const struct {
        std::vector<int> left;
        double firstCell;
    } cases[] = {
        {range(0, 9), -120}, // the window shows the third to the sixth
        {range(5, 4), 0},    // all
    };
    for (const auto& c : cases) {
        open();
        fill(range(0, 10));
        frames(10);
        // The third cell comes to the top, which puts the first at -2 * 60. Nine items can keep
        // that offset; four are exactly as high as the window, so the list goes back to 0.
        list->moveTo(2);
        fill(c.left);
        frames(6);
        EXPECT_EQ(list->getCellAt(0)->y(), c.firstCell) << c.left.size() << " are left";
    }
}

TEST_F(Lists, StaysTrueWhileItemsWaitForCells) {
    open();
    fill({1, 2, 3});
    frames(3);
    // No frame passes before the checks, so the six new numbers have no cells yet. Removing 1
    // takes a built cell away, removing 5 an item that still waits. The five left waiting then
    // need the five frames below.
    fill({4, 5, 6, 7, 8, 9, 3, 2, 1});
    list->data().removeItem(1);
    list->data().removeItem(5);
    EXPECT_THAT(showing(), testing::UnorderedElementsAre(2, 3));
    const Ref<PlainCell> cell = list->getCellAt(0);
    tap(*cell);
    EXPECT_THAT(selected, ElementsAre(cell->number));
    frames(5);
    EXPECT_THAT(showing(), ElementsAre(4, 6, 7, 8, 9, 3, 2));
}

TEST_F(Lists, FillsItsFirstPageAgainWhenTheBuiltItemsGo) {
    open({.pageSize = 4});
    fill(range(0, 20));
    frames(5);
    // The cells built so far stood for 0 to 4, which all go. Building starts over and stops at a
    // page plus one again, 10 to 14.
    fill(range(10, 10));
    frames(10);
    EXPECT_EQ(showing(), range(10, 5));
}

TEST_F(Lists, PlacesCellsAlongItsDirection) {
    for (const auto direction : {ScrollDirection::vertical, ScrollDirection::horizontal}) {
        open({.grid = {.row = 2, .col = 2, .rowSide = 60, .colSide = 100, .rowGap = 5, .colGap = 3},
              .direction = direction});
        fill(range(0, 5));
        frames(5);
        // Two columns with their gap make 100 + 3 + 100 and two rows 60 + 5 + 60. The fifth cell
        // starts a third row when vertical, or a third column at 2 * 103 = 206.
        EXPECT_EQ(list->clipRect(), (Rect{0, 0, 203, 125}));
        EXPECT_EQ(list->getCellAt(3)->bounds(), (Rect{103, 65, 100, 60}));
        EXPECT_EQ(list->getCellAt(4)->x(), direction == ScrollDirection::vertical ? 0 : 206);
    }
}

TEST_F(Lists, MovesToACellAsSoonAsItExistsAndTheBarFollows) {
    open({.pageSize = 4});
    fill(range(0, 20));
    EXPECT_EQ(list->getCells(std::identity(), 0).size(), 1); // the next in line
    EXPECT_EQ(list->getCells(std::identity(), 3).size(), 0);
    // The tenth cell lies beyond the first page and does not exist yet, so the list has to build
    // on before it can get there.
    list->moveTo(10);
    frames(20);
    EXPECT_EQ(list->getCellAt(10)->y(), 0);

    const auto& bar = *list->scrollBar();
    EXPECT_EQ(bar.parent(), &stage);
    EXPECT_EQ(bar.x(), 120);
    // Twenty rows are 1200 high, so the slider takes 240 * 240 / 1200 = 48. Scrolled by 600 of a
    // possible 960, it stands at the same share of the 192 left to it, 120.
    EXPECT_EQ(bar.sliderHeight(), 48);
    EXPECT_EQ(bar.position(), 120);
}

TEST_F(Lists, ShowsABarWhileThereIsMoreThanItsWindowHolds) {
    for (const bool wanted : {true, false}) {
        open({.isShowScrollBar = wanted});
        for (const auto& [count, isLonger] : {std::pair{4, false}, {5, true}, {3, false}}) {
            // Four rows just fit, so the fifth brings the bar and a drop to three hides it again.
            // No frame passes, so the items count here and not the cells built.
            fill(range(0, count));
            EXPECT_EQ(list->scrollBar() && list->scrollBar()->visible(), wanted && isLonger) << count;
        }
    }
}

TEST_F(Lists, MayBeFreedByItsOwnHandlers) {
    for (const std::string_view type : {SimpleListBase::SELECT, SimpleListBase::CACHECELL_COMPLETE}) {
        open({.isTween = true});
        // The exchange empties the member first, so the list may lose its last owner while it is
        // still sending this very event. The frames and the tap that follow would run into
        // anything that still relied on it.
        list->addEventListener(type, {this, [this] { std::exchange(list, nullptr)->removeFromParent(true); }});
        fill({1, 2});
        frames(2);
        tap(Point{50, 30});
        frames(2);
        EXPECT_EQ(list, nullptr);
    }
}

TEST_F(Lists, ShowsItemsThatAreCellsThemselves) {
    const auto pages = stage.add<SimpleList<Ref<Quad>>>();
    const auto page = make<Quad>(72, 72);
    pages->data().addItem(page);
    frames();
    EXPECT_EQ(page->parent(), pages.get());
}

class TaskCell : public ItemCell<std::string, SimpleListCell> {
public:
    TaskCell() : ItemCell("kit/cell.ui") {}

private:
    void showItem(const std::string& title) override { t("_N_label_name")->setText(title); }
};

TEST_F(Lists, ACellStartsOnlyAfterAMomentInView) {
    loadAssets({"Assets/Ui/main/main.png", "Assets/Ui/main/main.xml"});
    const auto tasks = stage.add<SimpleList<std::string, TaskCell>>(
        ListSetup{.grid = {.row = 2, .rowSide = 84, .colSide = 592, .rowGap = 8}});
    tasks->data().update({"Wake", "Wash", "Walk", "Work"});
    ASSERT_TRUE(passUntil([&] { return tasks->cellCount() == 4 && tasks->getCellAt(0)->hasInit(); }));
    EXPECT_EQ(tasks->getCellAt(0)->t("_N_label_name")->text(), "Wake");

    const Ref<TaskCell> last = tasks->getCellAt(3);
    // The time in view has to be unbroken: 99, a spell out of view and another 99 do not add up.
    // One more makes 100 and starts the cell.
    tasks->moveTo(2);
    pass(99);
    tasks->moveTo(0);
    pass(500);
    tasks->moveTo(2);
    pass(99);
    EXPECT_FALSE(last->hasInit());
    pass(1);
    EXPECT_EQ(last->t("_N_label_name")->text(), "Work");
}

} // namespace
