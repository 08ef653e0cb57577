/*
 * Checks in which order News tells its items, and when it holds them back. The fixture is itself
 * the Attention that News consults, so a test starts and ends a fight with setBusy. Items made by
 * showing note their name in told before they open a window; readAll closes the windows turn by
 * turn and hands over the names, while readBanners does the like for banners, by time.
 */
#include "tips/News.h"
#include "support/UiTest.h"
#include "tips/ChengjiuTip.h"
#include "tips/TextTip2.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

struct Panel : PopWindow {
    explicit Panel(std::string layout) : layout(std::move(layout)) {}
    void init() override {
        PopWindow::init();
        setUp({.layout = layout, .layer = PopLayer::tips});
    }

    std::string layout;
};

class NewsTest : public UiTest, Attention {
protected:
    NewsTest() { Attention::provide(this); }

    bool takesAttention() const override { return isBusy; }
    void setBusy(bool busy) {
        isBusy = busy;
        // After the change, so that News meets the new answer.
        news.follow();
    }

    Handler<> showing(std::string name, PopWindow& window) {
        // The name is copied into the handler but the window is only referred to, so it has to
        // outlive the item. The fixture's own panels do.
        return {this, [=, this, &window] {
                    told.push_back(name);
                    window.open();
                }};
    }

    // Closes each window that opens, and gives what has been told since the last time.
    std::vector<std::string> readAll() {
        // Closing a window makes room for the next item, so each turn can bring another. All three
        // are closed whether open or not, also while a layout is still loading.
        for (int turns = 0; turns < 20; ++turns) {
            pass(1);
            for (const Ref<Panel>& window : {panel, other, slow})
                window->close();
        }
        return std::exchange(told, {});
    }

    static void tellFeat(const char* name) {
        ChengjiuTip::getInstance().vo = {name, 10};
        ChengjiuTip::getInstance().showTip();
    }

    // Until the place of the banners is empty.
    std::vector<std::string> readBanners() {
        std::vector<std::string> read;
        // A banner takes about 4000 ms, so the first look falls in the middle of one and each
        // further look in the middle of the next. The first gap ends the reading.
        for (pass(2000); isShown("_N_label_content"); pass(4000))
            read.push_back(textOf("_N_label_content"));
        return read;
    }

    News& news = News::getInstance();
    Ref<Panel> panel = make<Panel>(""), other = make<Panel>(""), slow = make<Panel>("role/Role_Lvup.ui");
    std::vector<std::string> told;
    bool isBusy = false;
};

TEST_F(NewsTest, OneWindowTellsEachOfItsItems) {
    for (const char* name : {"first", "second", "third"})
        news.tell(showing(name, *panel), panel.get());
    pass(10);
    // Looking at told doesn't empty it, so readAll gives "first" once more.
    EXPECT_THAT(told, ElementsAre("first")) << "at once, and alone";
    EXPECT_THAT(readAll(), ElementsAre("first", "second", "third"));
}

TEST_F(NewsTest, WhatNeverShowsHoldsNothingUp) {
    auto gone = std::make_unique<Owner>();
    // Being busy makes all five items wait, so that they meet in one queue. The owner of the first
    // must be gone before the attention is free again.
    setBusy(true);
    news.tell({gone.get(), [this] { told.push_back("of nobody"); }}, panel.get());
    news.tell({this, [this] { told.push_back("no window"); }}, panel.get());
    news.tell({this, [] { throw std::runtime_error("a broken item"); }}, panel.get());
    news.tell(showing("in time", *slow), slow.get());
    news.tell(showing("last", *panel), panel.get());
    gone.reset();
    setBusy(false);
    EXPECT_THAT(readAll(), ElementsAre("no window", "in time", "last")) << "also past one that closes while it loads";
    // The error of the broken item is reported but doesn't stop those behind it.
    EXPECT_EQ(takeUncaughtErrors().size(), 1u);
}

TEST_F(NewsTest, WhatAnItemTellsComesAfterIt) {
    news.tell({this,
               [this] {
                   // Told before the outer window opens, and still it must wait until that one is
                   // closed.
                   news.tell(showing("inner", *other), other.get());
                   showing("outer", *panel)();
               }},
              panel.get());
    pass(10);
    EXPECT_THAT(told, ElementsAre("outer"));
    EXPECT_THAT(readAll(), ElementsAre("outer", "inner"));
}

TEST_F(NewsTest, AnItemWithoutAWindowHoldsTheAttentionUntilItIsRead) {
    // With no window whose closing could end it, the item takes the attention itself, and the next
    // waits for setBusy(false).
    news.tell({this, [this] {
                   told.push_back("a result");
                   setBusy(true);
               }});
    news.tell(showing("a level", *panel), panel.get());
    EXPECT_THAT(readAll(), ElementsAre("a result"));
    setBusy(false);
    EXPECT_THAT(readAll(), ElementsAre("a level"));
}

TEST_F(NewsTest, AWindowThatThePlayerHasOpenedIsReadBeforeItTellsNews) {
    // Opened without News, yet the item for the same window must wait until it is closed.
    panel->open();
    news.tell(showing("news", *panel), panel.get());
    pass(10);
    EXPECT_THAT(told, ElementsAre());
    EXPECT_THAT(readAll(), ElementsAre("news"));
}

TEST_F(NewsTest, ABattleBringsBackOnlyWhatWasStillOpen) {
    news.tell(showing("read", *panel), panel.get());
    news.tell(showing("unread", *other), other.get());
    panel->close();
    setBusy(true); // before the next could come
    EXPECT_THAT(readAll(), ElementsAre("read"));
    setBusy(false);
    pass(10);
    // The fight closes the window while it is unread, so its item is told again afterwards. That
    // is why "unread" comes twice, and "read", closed before the fight, doesn't return.
    setBusy(true);
    EXPECT_FALSE(other->isPop());
    setBusy(false);
    EXPECT_THAT(readAll(), ElementsAre("unread", "unread"));
}

TEST_F(NewsTest, EachBannerOfAFightPassesInItsTime) {
    setBusy(true);
    // Both feats go through the one vo, so the first can be read later only if its content was
    // kept when it was told.
    tellFeat("first");
    tellFeat("second");
    TextTip2::getInstance().showTip("Thank you", "third");
    EXPECT_THAT(readBanners(), ElementsAre());
    setBusy(false);
    pass(100);
    tellFeat("fourth");
    EXPECT_THAT(readBanners(), ElementsAre("first", "second", "third", "fourth"));

    setBusy(true);
    for (const char* name : {"fifth", "sixth"})
        tellFeat(name);
    setBusy(false);
    pass(100);
    // The fifth is already on its way and may finish; the sixth has to wait.
    setBusy(true);
    EXPECT_THAT(readBanners(), ElementsAre("fifth")) << "the next fight has begun";
    // Drops the sixth, so nothing comes when the attention is free again.
    news.forget();
    setBusy(false);
    EXPECT_THAT(readBanners(), ElementsAre());
}

TEST_F(NewsTest, TwoBannersNeverCoverEachOther) {
    tellFeat("a feat");
    // Another class of banner in the same place, so it has to wait for the feat to leave.
    TextTip2::getInstance().showTip("Thank you", "a gift");
    EXPECT_THAT(readBanners(), ElementsAre("a feat", "a gift"));
}

} // namespace
