/*
 * Builds grids and tab bars from layout text, and a plain Scroller by hand, then checks where
 * their children stand and what they report. The constructor registers Tile by name, so that a
 * layout can ask for it, and listens on the stage for taps on cells and tabs. showing() writes the
 * labels in cell order with a star after a selected one, so one string tells both order and
 * selection.
 */
#include "engine/display/Quad.h"
#include "support/UiTest.h"
#include "ui/layout/CreatePanel.h"
#include "ui/lists/GridList.h"
#include "ui/lists/TabBar.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

struct Tile : CellRender {
    void init() override { add<Quad>(100, 50); }
};

class LayoutLists : public UiTest {
protected:
    LayoutLists() {
        CellRender::registerClass("Tile", CellRender::classOf<Tile>);
        stage.addEventListener(ListEvent::ItemTouchCell,
                               {this, [this](Event& event) { taps.push_back(event.data.get<ListEvent>().index); }});
        stage.addEventListener(TabBarEvent::TabBarItemClick,
                               {this, [this](Event& event) {
                                    const auto& click = event.data.get<TabBarEvent>();
                                    clicks.push_back(std::to_string(click.index) + click.data);
                                }});
    }

    template <class T>
    Ref<T> build(const std::string& attributes) {
        const auto skin = CreatePanel::getComponent2(
            Layout(asBytes("<ui textureAtlsName='ui'><component type='Sprite'><component name='it' visible='true' "
                           "enabled='true' " +
                           attributes + "/></component></ui>")));
        stage.addChild(skin);
        // The cast gives null if the layout made something other than a T.
        return std::dynamic_pointer_cast<T>(skin->getChildByName("it"));
    }

    Ref<GridList> grid(const std::string& more = "") {
        const auto list = build<GridList>("type='GridList' width='320' height='106' cellRender='Tile' colCount='3' "
                                          "verticalGap='4' horizonGap='6' scrollBarPolicy='vertical' " +
                                          more);
        list->setDataProvider(make<DataProvider>(ListItems{"a", "b", "c", "d", "e", "f", "g"}));
        return list;
    }

    static std::string showing(const Scroller& list) {
        std::string text;
        // The first index without a cell ends the loop.
        for (int index = 0; const auto cell = list.getActiveItem(index); ++index)
            text += cell->data().label() + (cell->selected() ? "*" : "");
        return text;
    }

    static Point placeOf(const Scroller& list, int index) { return list.getActiveItem(index)->localToGlobal({}); }

    std::vector<int> taps;
    std::vector<std::string> clicks;
};

TEST_F(LayoutLists, AGridsCellsFollowItsProvider) {
    const auto list = grid();
    DataProvider& items = *list->dataProvider();
    // Index 4 is the second cell of the second row. The verticalGap of 4 lies between columns and
    // the horizonGap of 6 between rows, so a step is 104 across and 56 down.
    EXPECT_EQ(placeOf(*list, 4), (Point{104, 56}));
    EXPECT_EQ(list->rowCount, 3);

    list->setCurrentItemIndex(2);
    // The selection goes with its item here: "c" moves from 2 to 5 and keeps the star. Ten cells
    // in threes put index 9 at the start of the fourth row, 3 * 56 = 168.
    items.addItemsAt({"x", "y", "z"}, 1);
    EXPECT_EQ(showing(*list), "axyzbc*defg");
    EXPECT_EQ(placeOf(*list, 9), (Point{0, 168}));
    items.removeItem("a");
    tap(*list->getActiveItem(0));
    EXPECT_EQ(showing(*list), "x*yzbcdefg");
    // A sort leaves the selection at its index instead. "x" was selected at 0, and now "b" is; the
    // update below does the same with "z".
    items.sort([](const ListItem& a, const ListItem& b) { return a.label() < b.label(); });
    EXPECT_EQ(showing(*list), "b*cdefgxyz");
    items.update({"z", "n", "b"});
    EXPECT_EQ(showing(*list), "z*nb");

    list->setDataProvider(make<DataProvider>());
    EXPECT_EQ(items.length(), 0);
    EXPECT_EQ(showing(*list), "");
}

TEST_F(LayoutLists, AGridTellsADragFromATapAndSpringsBack) {
    const auto list = grid();
    drag({50, 10}, {50, 20}, 5); // 2 at a time
    EXPECT_THAT(taps, ElementsAre(0));

    // The rows are 3 * 50 + 2 * 6 = 162 high in a window of 106, so the list can move by 56. The
    // cases build on each other: 40 down springs back to 0, 30 up stays, and 90 more stops at -56.
    const struct { double finger, rest; } cases[] = {{40, 0}, {-30, -30}, {-90, -56}};
    for (const auto& c : cases) {
        drag({50, 100}, {50, 100 + c.finger}, 2);
        frames(2);
        EXPECT_EQ(placeOf(*list, 0).y, c.rest) << c.finger;
    }
    EXPECT_THAT(taps, ElementsAre(0));
}

TEST_F(LayoutLists, AGridDrawsLooksThatAreCutOutsideTheirPicture) {
    const auto list = grid("upTexture='TabBar_upSkin' selectTexture='TabBar_selectSkin'");
    ASSERT_TRUE(list->selectTexture);
    list->getActiveItem(0)->setSize(200, 100);
    list->setCurrentItemIndex(0);
    frames();
    // This takes the star away, but the index read back stays 0.
    list->setCurrentItemIndex(-1);
    EXPECT_EQ(showing(*list), "abcdefg");
    EXPECT_EQ(list->currentItemIndex(), 0);

    EXPECT_THROW(build<GridList>("type='GridList'"), std::runtime_error);
    // An unknown name is accepted here and fails once an item needs a cell.
    list->setRender("Nothing");
    EXPECT_THROW(list->addItem("h"), std::runtime_error);
}

TEST_F(LayoutLists, APlainScrollerStaysInRange) {
    const auto list = stage.add<Scroller>();
    list->setClipRect(Rect{0, 0, 120, 120});
    list->setRender(CellRender::classOf<Tile>);
    list->addItem(1);
    drag({50, 40}, {50, 10});
    EXPECT_EQ(placeOf(*list, 0).y, 0);
    // Three tiles are 150 high, 30 more than the window, so the pull of 100 stops at 30 and leaves
    // the third at 100 - 30.
    list->dataProvider()->addItems({2, 3});
    drag({50, 110}, {50, 10});
    EXPECT_EQ(placeOf(*list, 2).y, 70);
    EXPECT_THAT(taps, ElementsAre(0)) << "only the second has moved the list";
}

TEST_F(LayoutLists, TabsShareTheBarAndReportTaps) {
    const auto bar = build<TabBar>("type='TabBar' width='300' height='60' gap='2' fontSize='20' color='0x00FF00' "
                                   "labels='One,Two,,Six' selectedIndex='0' styleName='Nothing'");
    // The empty third label takes no room but keeps its index. Three buttons share 300 - 2 * 2,
    // which comes to 99 each, so a step with the gap is 101 and "Six" stands at 202.
    EXPECT_EQ(bar->getBtn(1)->x(), 101);
    EXPECT_EQ(bar->getBtn(3)->x(), 202);
    EXPECT_DOUBLE_EQ(bar->getBtn(1)->getBounds(bar.get()).width, 99);
    EXPECT_EQ(bar->getBtn(1)->fontSize(), 20);

    // The greyed button reports nothing when tapped, while a second tap on a button already
    // selected is reported again.
    bar->setGray(1);
    for (const int index : {3, 3, 1})
        tap(*bar->getBtn(index));
    EXPECT_THAT(clicks, ElementsAre("3Six", "3Six"));
    EXPECT_TRUE(bar->getBtn(3)->selected() && !bar->getBtn(0)->selected());
    EXPECT_EQ(bar->getBtn(0)->fontColor(), 0x261D0E);
    EXPECT_EQ(bar->getBtn(1)->fontColor(), 0x00FF00);

    bar->direction = TabBar::VERTICAL;
    // Two buttons share 122 - 2, so each is 60 high and the second starts at 62.
    bar->setHeight(122);
    bar->setLabels({"Same", "Same"});
    EXPECT_EQ(bar->getBtn(1)->bounds(), (Rect{0, 62, 300, 60}));
    // The labels are equal, and a tap on the second is read back as index 0.
    tap(*bar->getBtn(1));
    EXPECT_EQ(bar->selectedIndex(), 0);
}

} // namespace
