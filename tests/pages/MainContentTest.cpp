/*
 * Drives the content area as a player and the rest of the program would: by taps, drags and
 * notifications. A test first makes slots that answer tab keys with a Page, then opens tabs and
 * waits for the page to come on show. Pages and recorded notifications write into one shared
 * story, so its lines show the order in which a switch puts pages away, activates the new one and
 * deactivates the old. The tab bar is checked by which tab lies at its left end and which arrows
 * and badges are visible.
 */
#include "pages/MainContent.h"

#include "core/assets/GAssetsMgr.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "core/time/TimerManage.h"
#include "pages/ContentPopDic.h"
#include "pages/MainStatusEvent.h"
#include "pages/PageSlot.h"
#include "pages/ShowContentEvent.h"
#include "pages/TabCell.h"
#include "pages/TestContentCtrl.h"
#include "pages/sources/ActivitySource.h"
#include "pages/sources/ArenaSource.h"
#include "pages/sources/FriendGiftSource.h"
#include "support/ContentTest.h"
#include "ui/modal/Alert.h"
#include "ui/mvc/ForRole.h"
#include "ui/style/TextureManager.h"
#include "ui/widgets/ButtonEx.h"

#include <gmock/gmock.h>
#include <list>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// One log for all pages and recorders; tests clear it after their setup, just before the steps
// whose order they check.
std::vector<std::string> story;

class Page : public ContentView {
public:
    using ContentView::onDataCompleted;

    void onActive() override {
        tell("active");
        whenActive();
    }
    void onDeactive() override {
        ContentView::onDeactive();
        tell("inactive");
    }
    void OnGetFromPool() override { ++takings; }
    void OnPutIntoPool() override { tell("pooled"); }
    void dispose() override {
        ContentView::dispose();
        tell("disposed");
    }

    Handler<> whenActive;
    int ticks = 0, takings = 0;

protected:
    void listen(Listening& on) override {
        on.notification("news", {this, [this] { tell("news"); }});
        on.every(1000, {this, [this] { ++ticks; }});
    }
    void init() override {
        ContentView::init();
        setBtnStyle(ContentBtnType::BTN_RETURN);
        setUiRPath("testContent.ui");
    }

private:
    void tell(const std::string& what) const { story.push_back(what + " " + std::to_string(key)); }
};

class ContentArea : public ContentTest {
protected:
    ContentArea() {
        TimerManage::getInstance().followEngineFrames();
        home.take().isShowContentBg = false;
    }

    PageSlot<Page>& answer(int key) { return slots.emplace_back(key); }
    // Makes slots for the tabs listed at this moment, so a source that adds tabs must be provided
    // first.
    void answerAllOf(int type) {
        for (const Ref<TabEntry>& tab : ContentPopDic::getTypeArr(type)->tabs)
            answer(tab->key);
    }
    void record(std::string_view notification) {
        GameDispatcher::addNotify(notification,
                                  {this, [](Event& event) {
                                       const std::string payload = event.data.toText();
                                       story.push_back(event.type + (payload.empty() ? "" : " " + payload));
                                   }});
    }

    void dragTabs(double by) {
        const double from = by < 0 ? 520 : 50; // between the arrows
        press({from, 220});
        for (int step = 1; step <= 10; ++step)
            moveTo({from + by * step / 10, 220});
        frames(10); // a finger at rest flings nothing
        release();
        frames(60);
    }
    // Tells the key of the tab at rest at the left end, x = 22 give or take a pixel. It gives 0
    // when no tab lies there, as when the bar has stopped halfway.
    int firstTabInView() const {
        for (const Ref<TabCell>& cell : content.getClassChildren<TabCell>())
            if (std::abs(cell->getBounds(&stage).x - 22) < 1)
                return cell->data()->key;
        return 0;
    }
    // Empty both when the tab has no count field and when the badge is hidden, so a zero count
    // reads as no badge.
    std::string badgeOf(int key) const {
        const auto count = content.t("count", shown(TabCell::nameOf(key)));
        return count && count->parent()->visible() ? count->text() : "";
    }
    static void sendCount(int type, int key, int count) {
        GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE, TabCount{type, key, count});
    }

    MainContent& content = MainContent::getInstance();
    PageSlot<Page> home{35, {.life = PageLife::kept}};
    // A list, since answer() hands out references that must hold while further slots are added.
    std::list<PageSlot<Page>> slots;
};

} // namespace

TEST_F(ContentArea, ASwitchPoolsTheOldPageBeforeTheNewOneEnters) {
    answerAllOf(8);
    // Held weakly, so that the test itself does not keep page 36 alive; 118 is held, so its return
    // can be told by address.
    const WeakRef<ContentView> first = openPage(8, 36);
    const Ref<ContentView> second = openPage(8, 118);
    record("POPUP_CONTAINER");
    record("POPBACK_CONTAINER");
    story.clear();

    tapTab(119);
    waitForPage(119);
    // Page 118 goes into the pool before 119 enters, and 36, left one switch earlier, is disposed
    // of right after. The deactivation of 118 comes last, when 119 is already active.
    EXPECT_THAT(story, ElementsAre("pooled 118", "disposed 36", "POPUP_CONTAINER 119", "active 119",
                                   "POPBACK_CONTAINER 118", "inactive 118"));
    EXPECT_THAT(selectedTabs(), ElementsAre(119));
    EXPECT_EQ(second->parent(), nullptr);
    EXPECT_TRUE(second->needReLoad());
    EXPECT_TRUE(passUntil([&] { return first.expired(); }));
    EXPECT_EQ(openPage(8, 118), second);
}

TEST_F(ContentArea, AnotherRoleGetsAPageOfItsOwn) {
    answer(36);
    const WeakRef<ContentView> left = openPage(8, 36);
    openPage(1, 35);
    // Leaving the page does not end it, so its end below is due to the change of role.
    EXPECT_FALSE(left.expired());
    beginAnotherRole();
    EXPECT_TRUE(passUntil([&] { return left.expired(); }));
}

TEST_F(ContentArea, APageListensOnceAndOnlyWhileItIsOnShow) {
    answer(36);
    Page& page = *home.get();
    for (int visit = 1; visit <= 2; ++visit) {
        openPage(1, 35);
        content.activeCurrentPanel();
        story.clear();
        GameDispatcher::sendNotify("news");
        EXPECT_THAT(story, ElementsAre("news 35"));
        frames(45);
        openPage(8, 36);
        story.clear();
        GameDispatcher::sendNotify("news");
        EXPECT_THAT(story, ElementsAre("news 36"));
        frames(45);
        // The 45 frames on show bring one tick of the 1000 ms timer; the 45 spent under page 36
        // must add none.
        EXPECT_EQ(page.ticks, visit);
    }
}

TEST_F(ContentArea, ASlotKeepsItsPageOrMakesItAnewAndCallsBothHooks) {
    PageSlot<Page> kept{36, {.life = PageLife::kept}}, fresh{118, {.life = PageLife::anew}};
    const Ref<ContentView> keptPage = openPage(8, 36);
    story.clear();
    const Ref<ContentView> freshPage = openPage(8, 118);
    EXPECT_EQ(openPage(8, 36), keptPage);
    frames();
    // The page made anew is disposed of once it is replaced, though the test still holds it; the
    // kept one is only pooled and is taken a second time.
    EXPECT_THAT(story, ElementsAre("pooled 36", "active 118", "inactive 36", "pooled 118", "active 36", "inactive 118",
                                   "disposed 118"));
    EXPECT_EQ(kept.get()->takings, 2);
    EXPECT_NE(openPage(8, 118), freshPage);
}

TEST_F(ContentArea, OnePageServesSeveralTabs) {
    PageSlot<Page> ranks{{36, 118}};
    const Ref<ContentView> page = openPage(8, 36);
    story.clear();
    for (int time = 0; time < 2; ++time)
        tapTab(118);
    // The first tap moves the page to key 118 without pooling it; the second finds the tab already
    // selected and does nothing.
    EXPECT_THAT(story, ElementsAre("active 118"));
    EXPECT_EQ(pageOnShow(), 118);
    openPage(1, 35);
    EXPECT_EQ(openPage(8, 36), page);
}

TEST_F(ContentArea, ATabThatIsOpenedByProgramComesIntoView) {
    answerAllOf(8);
    for (const int key : {57, 36, 57}) {
        openPage(8, key);
        frames(60);
        EXPECT_EQ(firstTabInView(), key);
        // _N_bitmap_R shows while there are tabs before those in view, hence at the fifth tab, 57,
        // and not at 36.
        EXPECT_EQ(isShown("_N_bitmap_R"), key == 57);
    }
}

TEST_F(ContentArea, ReturnLeadsToTheTabThatWasLeftAndNoFurther) {
    answerAllOf(8);
    answerAllOf(29);
    const Ref<ContentView> homePage = openPage(1, 35);
    EXPECT_FALSE(isShown("_M_btn_return"));
    EXPECT_EQ(homePage->clipRect(), (Rect{0, -95, 640, 695}));

    EXPECT_EQ(openPage(8, 36)->clipRect(), (Rect{0, 0, 640, 600}));
    openPage(8, 118);
    openPage(29, 83);
    // The history keeps one tab for a type, so the way back is 83, 118, 35; tab 36 is passed over
    // because 118 replaced it.
    tap("_M_btn_return");
    waitForPage(118);
    tap("_M_btn_return");
    EXPECT_EQ(waitForPage(35), homePage);

    content.turnBack();
    EXPECT_EQ(content.type(), 1);
}

TEST_F(ContentArea, ANotificationWithoutATabOpensTheDefault) {
    answerAllOf(6);
    // An empty payload, 0 and -1 each count as no tab. Tab 61 is opened in between so that the
    // default has to be chosen anew.
    for (const Payload& payload : {Payload(), Payload(0), Payload(-1)}) {
        openPage(6, 61);
        GameDispatcher::sendNotify("evt_show_content_6", payload);
        waitForPage(45);
        EXPECT_THAT(selectedTabs(), ElementsAre(45));
    }
    openPage(6, 61);
    ShowContentEvent::send(6, 5); // not among its tabs
    waitForPage(45);
}

TEST_F(ContentArea, ATypeWithoutTabsLeavesTheScreenAlone) {
    answer(36);
    openPage(8, 36);
    for (const int type : {20, 22, 1101, 1103, 37, 47}) // the last two have tabs only while their activities are on
        ShowContentEvent::send(type);
    frames(5);
    EXPECT_EQ(content.type(), 8);
    EXPECT_EQ(pageOnShow(), 36);
    EXPECT_THAT(selectedTabs(), ElementsAre(36));
}

TEST_F(ContentArea, APageWaitsForItsDataAndAsksAgainWhenTheReplyIsLost) {
    int requests = 0;
    Page& mail = answer(8).take();
    mail.setDataRequester({this, [&] { ++requests; }});
    openPage(1, 35);

    // Nothing has been asked yet, so this must not count as the reply; otherwise the first send
    // would show the page at once.
    mail.onDataCompleted(); // a push that it did not ask for
    ShowContentEvent::send(26);
    ShowContentEvent::send(26);
    frames(5);
    EXPECT_EQ(requests, 2);
    EXPECT_EQ(pageOnShow(), 35);

    mail.onDataCompleted();
    waitForPage(8);
    tapTab(8);
    EXPECT_EQ(requests, 2);
}

TEST_F(ContentArea, APageThatIsLeftBeforeItCameStaysAway) {
    PageSlot<Page> slot{8, {.life = PageLife::kept}};
    Page& mail = slot.take();
    mail.setDataRequester({this, [] {}});
    answerAllOf(8);
    openPage(1, 35);
    for (const int next : {36, 118}) {
        ShowContentEvent::send(26);
        frames(2);
        EXPECT_THAT(selectedTabs(), ElementsAre(8));
        story.clear();
        openPage(8, next);
        EXPECT_EQ(story.front(), "pooled 8") << "its slot has it back";
        // The reply comes after the player has moved on; it must neither bring page 8 back nor
        // move the selection.
        mail.onDataCompleted();
        frames(5);
        EXPECT_EQ(pageOnShow(), next);
        EXPECT_THAT(selectedTabs(), ElementsAre(next));
    }
    ShowContentEvent::send(26);
    tapTab(8);
    // Page 8 is still awaited, so this return only gives up the wait and selects 118 again; the
    // next one reaches home.
    tap("_M_btn_return"); // of the page that still stands
    frames(5);
    EXPECT_THAT(selectedTabs(), ElementsAre(118));
    tap("_M_btn_return");
    waitForPage(35);
}

TEST_F(ContentArea, RequestsInsideASwitchAreDroppedAndCanBeMadeAgain) {
    int requests = 0;
    Page& mail = answer(8).take();
    mail.setDataRequester({this, [&] { ++requests; }});
    answer(78);
    openPage(1, 35);
    ShowContentEvent::send(26);
    // The hook runs in the middle of the switch to 36. Both the request for type 49 and the reply
    // for page 8 are dropped there, which is why page 8 has to ask a second time below.
    answer(36).take().whenActive = {this, [&] {
                                        ShowContentEvent::send(49);
                                        mail.onDataCompleted();
                                    }};
    openPage(8, 36);
    EXPECT_EQ(content.type(), 8);
    EXPECT_EQ(pageOnShow(), 36);

    ShowContentEvent::send(26);
    EXPECT_EQ(requests, 2);
    mail.onDataCompleted();
    waitForPage(8);
}

TEST_F(ContentArea, APageThatThrowsDoesNotLeaveTheAreaLocked) {
    std::vector<std::string> errors;
    EventLoop::getInstance().uncaughtError.clear();
    EventLoop::getInstance().uncaughtError.add({this, [&](const std::string& error) { errors.push_back(error); }});
    // The throw comes from inside the switch. The old page must still be taken away and the area
    // be ready for the next switch, which the return button proves.
    answer(36).take().whenActive = {this, [] { throw std::runtime_error("no hero"); }};
    const Ref<ContentView> homePage = openPage(1, 35);

    openPage(8, 36);
    EXPECT_THAT(errors, ElementsAre(testing::HasSubstr("no hero")));
    EXPECT_EQ(homePage->parent(), nullptr);
    tap("_M_btn_return");
    waitForPage(35);
}

TEST_F(ContentArea, APageThatComesBeforeTheLayoutGetsItsFrameLater) {
    // The test needs a layout that has not arrived, so that the page goes in first and the skin
    // later; the skin must then end up beneath the page.
    ASSERT_EQ(content.skin(), nullptr);
    Page& gear = answer(36).take();
    ShowContentEvent::send(8);
    content.changePanel(share(&gear));

    waitFor("_M_btn_return");
    frames(5);
    EXPECT_THAT(selectedTabs(), ElementsAre(36));
    EXPECT_LT(content.getChildIndex(content.skin().get()), content.getChildIndex(&gear));
}

TEST_F(ContentArea, RefusedTabsTellWhyAndLeaveTheSelection) {
    EntryMgr::setWarnTip({this, [](std::string_view tip) { story.emplace_back(tip); }});
    answerAllOf(30);
    answerAllOf(4);
    answer(1100);

    openPage(30, 137);
    story.clear();
    tapTab(75);
    tapTab(76);
    EXPECT_THAT(story, ElementsAre(testing::HasSubstr("level 16"), testing::HasSubstr("level 16")));
    EXPECT_THAT(selectedTabs(), ElementsAre(137));

    openPage(4, 102);
    // Tab 21 asks through an alert first: the selection stays at 102, and page 1100 opens only
    // after OK.
    tapTab(21);
    EXPECT_THAT(selectedTabs(), ElementsAre(102));
    tap("OK");
    waitForPage(1100);
}

TEST_F(ContentArea, ReturnPassesOverWhatNoLongerOpens) {
    bool isOpen = true;
    // This slot does not answer its tab by itself: page 83 comes only through evt_show_ui_83, so
    // isOpen decides whether the tab still opens.
    PageSlot<Page> guarded{83, {.answersTab = false}};
    GameDispatcher::addNotify("evt_show_ui_83", {this, [&] {
                                                     if (isOpen)
                                                         guarded.show();
                                                 }});
    answer(90);
    answer(36);
    answer(8);
    openPage(1, 35);
    openPage(8, 36);
    openPage(29, 83);
    openPage(26, 8);
    isOpen = false;
    ShowContentEvent::send(29, 83);
    frames(5);
    EXPECT_EQ(content.type(), 26);
    EXPECT_THAT(selectedTabs(), ElementsAre(8));
    // The way back would be 83, but its page no longer shows up, so return goes on to 36 in type
    // 8.
    tap("_M_btn_return");
    waitForPage(36);

    struct Arena : ArenaSource {
        bool hasStarted() const override { return true; }
        bool isRanked() const override { return true; }
    } arena;
    ArenaSource::provide(&arena);
    answerAllOf(3);
    openPage(3, 1905);
    openPage(8, 36);
    ArenaSource::provide(nullptr);
    tap("_M_btn_return");
    waitForPage(1900); // the ladder is no tab any more, and this is the type's first
    EXPECT_THAT(selectedTabs(), ElementsAre(1900));
}

TEST_F(ContentArea, TheReturnButtonLooksAndActsByThePagesStyle) {
    answer(36);
    const Ref<ContentView> page = openPage(8, 36);
    page->addEventListener(ContentView::EXTEND_BTN_CLICK, {this, [] { story.emplace_back("page"); }});
    record("evtGemcopyReturnBtn");
    record("evt_show_content_1100");

    // A click must be heard once and by one listener: styles 2 and 3 tell the page itself, 4 sends
    // a notification, and 6 opens type 1100 with 1100 as its payload. Of these, style 2 alone has
    // the other skin.
    const struct {
        int style;
        const char *skin, *heard;
    } cases[] = {{2, "Button_upSkin19", "page"},
                 {3, "Button_upSkin18", "page"},
                 {4, "Button_upSkin18", "evtGemcopyReturnBtn"},
                 {6, "Button_upSkin18", "evt_show_content_1100 1100"}};
    for (const auto& c : cases) {
        story.clear();
        page->setBtnStyle(c.style);
        tap("_M_btn_return");
        EXPECT_THAT(story, ElementsAre(c.heard)) << c.style;
        EXPECT_EQ(content.control<ButtonEx>("_M_btn_return")->upState(),
                  TextureManager::getInstance().getUiTexture(c.skin));
    }
    page->setBtnStyle(7);
    EXPECT_FALSE(isShown("_M_btn_return"));
}

TEST_F(ContentArea, BuyingForAFriendAsksAndGoesBackToTheShop) {
    struct Friends : FriendGiftSource {
        void beginGift(Shop) override {}
        std::optional<Gift> findGift() const override { return Gift{Shop::mysteryShop, "Buy it for ", "Mira"}; }
    } friends;
    FriendGiftSource::provide(&friends);
    answer(323);
    answer(401);
    openPage(54, 323);
    openPage(76, 401)->setBtnStyle(ContentBtnType::BTN_RETURN_BUY_FOR_FRIEND);
    record("BUY_FOR_FRIEND_ENSURE");
    // Both notifications are recorded, so the empty story after CANCEL shows that neither was
    // sent; the gift names mysteryShop, for which OK sends the second.
    record("BUY_FOR_FRIEND_ENSURE_SMSHOP");
    story.clear();

    tap("_M_btn_return");
    EXPECT_EQ(Alert::openAlerts().at(0)->text(), "Buy it for Mira?");
    tap("CANCEL");
    EXPECT_THAT(story, IsEmpty());

    tap("_M_btn_return");
    tap("OK");
    waitForPage(323);
    EXPECT_THAT(story, testing::Contains("BUY_FOR_FRIEND_ENSURE_SMSHOP"));
}

TEST_F(ContentArea, FourTabsStandStillAndFiveTurnPages) {
    answerAllOf(8);
    answerAllOf(29);
    openPage(29, 90);
    dragTabs(-280);
    EXPECT_EQ(firstTabInView(), 90);
    EXPECT_FALSE(isShown("_N_bitmap_L") || isShown("_N_bitmap_R"));

    openPage(8, 36);
    // A drag of 30 springs back, one of 140 is enough to turn the page, and turning brings the
    // fifth tab, 57, to the front.
    const struct {
        double drag;
        int first;
    } steps[] = {{-30, 36}, {-280, 57}, {280, 36}, {-140, 57}};
    for (const auto& step : steps) {
        dragTabs(step.drag);
        EXPECT_EQ(firstTabInView(), step.first) << step.drag;
        EXPECT_EQ(isShown("_N_bitmap_L"), step.first == 36);
        EXPECT_EQ(isShown("_N_bitmap_R"), step.first == 57);
    }
    // The last drag left 57 in front, so _N_bitmap_R, which leads back, is tapped first, and
    // _N_bitmap_L, which leads on, second.
    for (const auto& [arrow, first] : {std::pair("_N_bitmap_R", 36), std::pair("_N_bitmap_L", 57)}) {
        tap(arrow);
        frames(60);
        EXPECT_EQ(firstTabInView(), first);
    }
    EXPECT_EQ(pageOnShow(), 36); // nothing of this selected a tab
    tapTab(57);
    waitForPage(57);

    openPage(29, 90);
    EXPECT_EQ(firstTabInView(), 90);
}

TEST_F(ContentArea, ATabIsHeardUpToItsEdgeBesideAnArrow) {
    answerAllOf(8);
    openPage(8, 36);
    const Rect fourth = shown(TabCell::nameOf(121))->getBounds(&stage);
    // Two pixels inside the edge next to the arrow, where the arrow must not take the tap from the
    // tab.
    tap(Point{fourth.right() - 2, fourth.center().y});
    waitForPage(121);
    tap("_N_bitmap_L");
    frames(60);
    const Rect fifth = shown(TabCell::nameOf(57))->getBounds(&stage);
    tap(Point{fifth.x + 2, fifth.center().y});
    waitForPage(57);
}

TEST_F(ContentArea, ALongBarRestsAtEveryFourthTab) {
    struct Activities : ActivitySource {
        bool isRunning(int id) const override { return id <= 98; }
        bool isNotEnded(int) const override { return false; }
    } activities;
    ActivitySource::provide(&activities);
    answerAllOf(37);
    openPage(37, 99);

    // Each drag moves on by four tabs: from the first to the fifth, then to the ninth. A third
    // finds no further stop, and one back rests at the fifth, 126.
    dragTabs(-140);
    dragTabs(-140);
    EXPECT_EQ(firstTabInView(), 384); // the ninth
    EXPECT_TRUE(isShown("_N_bitmap_R"));
    dragTabs(-140);
    EXPECT_EQ(firstTabInView(), 384);
    dragTabs(140);
    EXPECT_EQ(firstTabInView(), 126);
}

TEST_F(ContentArea, ACountFindsItsTabEvenAfterTheListWasRebuilt) {
    answerAllOf(3);
    // Counts sent before the bar is built are kept with the tab. Key 5 is no tab of type 3 and
    // type 20 has no tabs, so those two must pass without effect.
    sendCount(3, 1902, 12);
    sendCount(3, 5, 1);
    sendCount(20, 1902, 1);
    openPage(3, 1900);
    EXPECT_EQ(badgeOf(1902), "12");

    struct Arena : ArenaSource {
        bool hasStarted() const override { return true; }
        bool isRanked() const override { return true; }
    } arena;
    ArenaSource::provide(&arena);
    sendCount(3, 1903, 3); // the seventh of the list by now, still the fourth on the bar
    sendCount(3, 1908, 4);
    sendCount(3, 1902, 0);
    EXPECT_EQ(badgeOf(1903), "3");
    EXPECT_EQ(badgeOf(1902), "");
}

TEST_F(ContentArea, TheTestPagesShowABackgroundAndSetTheirBadge) {
    TestContentCtrl::getInstance();
    openPage(-100, 1);
    expectText("_M_txt_welcome", "Welcome to the test page!");
    waitFor("_M_content_bg");
    EXPECT_FALSE(isShown("_M_cvs_bg_m_1"));
    tap("_T_btn_t");
    EXPECT_EQ(badgeOf(1), "99");

    tapTab(-1);
    waitForPage(-1);
    EXPECT_TRUE(isShown("_M_cvs_bg_m_1"));
    EXPECT_FALSE(isShown("_M_content_bg") || isShown("_M_btn_return"));
}

TEST_F(ContentArea, TitleAndPageComeBackAfterAWindowCoveredThem) {
    const auto hasTitle = [] {
        return GAssetsMgr::getInstance().hasTexture("Assets/singleTexture/contentTitleBg/1.png");
    };
    answer(36).take().setBackgroundKey(9);
    openPage(8, 36);
    waitFor("_M_content_bg");
    ASSERT_TRUE(passUntil(hasTitle));
    auto& hud = dynamic_cast<ModuleBaseView&>(*content.parent());
    // Keeps the parent view alive while it is off the stage; its own parent is fetched before the
    // removal too, to put it back there.
    const Ref<DisplayObject> held = share(&hud);
    Sprite& layer = *hud.parent();
    hud.removeFromParent();
    hud.releaseTextures();
    GAssetsMgr::getInstance().clearStackTexture();
    // The title must be gone here, or the check for it below would pass without any reload.
    ASSERT_FALSE(hasTitle());
    story.clear();

    layer.addChild(held);
    content.activeCurrentPanel();
    EXPECT_THAT(story, ElementsAre("active 36"));
    EXPECT_TRUE(passUntil(hasTitle));
    EXPECT_TRUE(passUntil([] { return GAssetsMgr::getInstance().hasTexture("Assets/singleTexture/contentbg/9.png"); }));
}
