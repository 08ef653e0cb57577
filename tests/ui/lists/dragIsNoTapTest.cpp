/*
 * Checks in four kinds of list that a press which drags the list is cancelled for the button
 * inside it, while any other press still triggers the button. Each cell nests a button whose
 * handlers write to the shared log heard, and the tests take that log with std::exchange so that
 * it is empty for the next gesture. pull() makes the drag, and releasesAbove counts the releases
 * that still arrive as normal above the list.
 */
#include "engine/display/Quad.h"
#include "support/UiTest.h"
#include "ui/lists/GridList.h"
#include "ui/lists/SimpleList.h"
#include "ui/view/BaseView.h"
#include "ui/virtual/QVList.h"
#include "ui/widgets/CustomButton.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

constexpr int side = 200;
const std::vector<int> items{1, 2, 3, 4, 5, 6};

std::vector<std::string> heard;

// Deep in a cell: a button with a bound handler, which also notes how a hold on it ends.
class Inside : public BaseView {
    void init() override {
        const auto button = add<Sprite>()->add<CustomButton>(Texture::blank(side, side));
        button->name = "button";
        button->addEventListener(PushButton::TRIGGERED, {this, [] { heard.push_back("triggered"); }});
        bindTouchEvent("button", {this, [] { heard.push_back("bound"); }});
        // A cancelled press still comes to an end here, but with lost set, which tells it from a
        // release that counts.
        addTouchListener({this, [](TouchEvent& event) {
                              if (const Touch* touch = event.touch(TouchPhase::ended); touch && touch->lost)
                                  heard.push_back("cancelled");
                          }});
    }
};

struct Cell : CellRender {
    void init() override { add<Inside>(); }
    // The typed lists hand over a plain int. Declaring this overload alone would hide the setData
    // functions of CellRender, so the using line brings them back.
    void setData(int) {}
    using CellRender::setData;
};

class DragIsNoTap : public UiTest {
protected:
    DragIsNoTap() {
        // page has its value from its initializer before this body runs. One normal release seen
        // by both the page and the stage adds 2.
        for (Sprite* above : std::initializer_list<Sprite*>{page.get(), &stage})
            above->addTouchListener({this, [this](TouchEvent& event) {
                                         const Touch* touch = event.touch(TouchPhase::ended);
                                         releasesAbove += touch && !touch->lost;
                                     }});
    }

    Ref<SimpleList<int, Cell>> simpleList() {
        const auto list =
            page->add<SimpleList<int, Cell>>(ListSetup{.grid = {.row = 2, .rowSide = side, .colSide = side}});
        list->data().update(items);
        frames(10);
        return list;
    }
    void virtualList() {
        page->add<QVList<int, Cell>>(QVLayout{.ItemWidth = side, .ItemHeight = side, .PageSize = 2})->setItems(items);
    }
    void layoutList(const Ref<Scroller>& list) {
        page->addChild(list);
        list->setClipRect(Rect{0, 0, side, 2 * side});
        list->setRender(CellRender::classOf<Cell>);
        list->setDataProvider(make<DataProvider>(toListItems(items)));
    }
    void gridList() {
        const auto list = make<GridList>();
        list->setScrollBarPolicy(GridList::VERTICAL);
        layoutList(list);
    }

    // The finger stays on the control, which moves with it.
    std::vector<std::string> pull(int steps = 5) {
        pass(250); // nobody taps a list sooner that has just come up
        drag({100, 120}, {100, 80}, steps);
        return std::exchange(heard, {});
    }

    const Ref<Sprite> page = stage.add<Sprite>();
    int releasesAbove = 0;
    // Each builder adds its list to page and removes nothing, so a test that goes through them has
    // to clear page first.
    const std::pair<const char*, std::function<void()>> kinds[4] = {
        {"simple", [this] { simpleList(); }},
        {"virtual", [this] { virtualList(); }},
        {"scroller", [this] { layoutList(make<Scroller>()); }},
        {"grid", [this] { gridList(); }},
    };
};

} // namespace

TEST_F(DragIsNoTap, InAnyKindOfListAndTheNextTouchIsOneAgain) {
    for (const auto& [kind, build] : kinds) {
        // The pull of 40 comes as five moves of 8 or as one jump, and both must count as a drag.
        for (const int steps : {5, 1}) {
            page->removeChildren(true);
            build();
            releasesAbove = 0;
            EXPECT_THAT(pull(steps), ElementsAre("cancelled")) << kind << steps;
            // Only what lies inside the list loses the touch; the page and the stage each get
            // their normal release.
            EXPECT_EQ(releasesAbove, 2) << kind;
            frames(30); // until it rests
            tap(Point{100, 50});
            EXPECT_THAT(std::exchange(heard, {}), ElementsAre("triggered", "bound")) << kind << steps;
        }
    }
}

TEST_F(DragIsNoTap, NeitherIsATouchOnWhatSlidesPast) {
    const auto pager = page->add<SimpleList<int, Cell>>(
        ListSetup{.grid = {.row = 1, .rowSide = side, .colSide = side}, .isTween = true});
    pager->data().update(items);
    frames(10);
    // The lock keeps the finger from dragging, but moveTo() still slides the pager. After two
    // frames it is on its way, and a tap then is cancelled without any drag; once it rests the
    // same tap counts.
    pager->scrollHelp().isLock = true;
    pager->moveTo(3);
    frames(2);
    tap(Point{100, 50});
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("cancelled"));
    frames(30);
    tap(Point{100, 50});
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("triggered", "bound"));

    page->removeChildren(true);
    virtualList();
    frames(10);
    pull();
    hastyTap({100, 50}); // it stops the flight
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("cancelled"));
    tap(Point{100, 50});
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("triggered", "bound"));
}

TEST_F(DragIsNoTap, ButNoTapIsWithheldWhileScrollingIsOffOrTheListIsLocked) {
    simpleList()->scrollHelp().isLock = true;
    EXPECT_THAT(pull(), ElementsAre("triggered", "bound"));

    // This returns a reference, and writing to it turns dragging off for all four kinds at once.
    // The same pull is then an ordinary press, and the button answers although the finger moved by
    // 40.
    ScrollPanelHelp::GlobalScrollEnabled() = false;
    for (const auto& [kind, build] : kinds) {
        page->removeChildren(true);
        build();
        EXPECT_THAT(pull(), ElementsAre("triggered", "bound")) << kind;
    }
}

TEST_F(DragIsNoTap, OnlyForTheFingerThatDrags) {
    virtualList();
    press(Point{100, 120});
    moveTo({100, 80});
    // The second finger comes down on the next cell while the first still holds its drag. Its own
    // tap counts at once, and the first is cancelled when it lets go, so the state belongs to each
    // finger and not to the list.
    press(Point{100, 300}, 1);
    release(1);
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("triggered", "bound"));
    release();
    EXPECT_THAT(heard, ElementsAre("cancelled"));
}
