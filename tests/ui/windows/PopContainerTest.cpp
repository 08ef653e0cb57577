/*
 * Checks how windows open, cover one another, wait their turn and come back. The manager keeps two
 * ordered lists, the open windows and the stacked ones that a newcomer has put away; a fade holds
 * a lock, and requests made meanwhile wait for it. The tests make windows by key, ask them to open
 * or close, let the frames of a fade pass, then compare both lists and the announcements, where a
 * closing counts as the negative key.
 */
#include "ui/windows/PopContainer.h"

#include "core/assets/GAssetsMgr.h"
#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "engine/display/Quad.h"
#include "engine/motion/Juggler.h"
#include "support/UiTest.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class Windows : public UiTest {
protected:
    static constexpr int fadeFrames = 15;

    Windows() {
        for (const auto& [name, sign] : {std::pair{"POPUP_CONTAINER", 1}, {"POPBACK_CONTAINER", -1}})
            GameDispatcher::addNotify(
                name, {this, [this, sign = sign](Event& event) { announced.push_back(sign * event.data.get<int>()); }});
    }

    // A parent must already be registered under its key, because the manager is asked for it. A
    // window with an open parent joins that parent instead of covering it.
    Ref<PopContainer> window(int key, int style = 1, int parentKey = 0) {
        const auto made = make<PopContainer>(style);
        made->setKey(key);
        if (parentKey)
            manager.getContainer(parentKey)->addChildPop(key);
        return made;
    }

    Ref<PopContainer> opened(int key, int style = 1, int parentKey = 0) {
        const auto made = window(key, style, parentKey);
        change(made, true);
        return made;
    }

    void change(const Ref<PopContainer>& changed, bool open) {
        changed->setIsPop(open);
        frames(fadeFrames);
        announced.clear();
    }

    static std::vector<int> keysOf(const PopManager::Windows& windows) {
        std::vector<int> keys;
        for (const auto& listed : windows)
            keys.push_back(listed->key());
        return keys;
    }

    // Once nothing moves: the lists, the layers and the flags agree.
    void expectAtRest(const std::vector<int>& open, const std::vector<int>& stacked = {}) {
        EXPECT_EQ(keysOf(manager.openWindows()), open);
        EXPECT_EQ(keysOf(manager.stackedWindows()), stacked);
        EXPECT_THAT(manager.layer.children(), testing::ElementsAreArray(manager.openWindows()));
        for (int key = 1; key < 10; ++key)
            if (const auto known = manager.getContainer(key)) {
                EXPECT_EQ(known->isPop(), std::ranges::count(open, key) == 1) << key;
                EXPECT_TRUE(known->touchable) << key;
            }
        EXPECT_FALSE(PopContainer::lock());
        EXPECT_EQ(LayerMgr::TopLayer->numChildren(), 0);
    }

    PopManager& manager = PopManager::getInstance();
    std::vector<int> announced; // a closing is negative
};

} // namespace

TEST_F(Windows, FadesForHalfASecondBehindATouchBlocker) {
    const auto shown = window(1);
    std::vector<std::string> events;
    for (const char* type : {"openContainer", "closeContainer"})
        shown->addEventListener(type, {this, [&](Event& event) { events.push_back(event.type); }});

    for (const bool open : {true, false}) {
        shown->setIsPop(open);
        EXPECT_EQ(shown->isPop(), open);
        EXPECT_EQ(events.back(), open ? "openContainer" : "closeContainer");
        frames(5);
        // Five of fifteen frames are a third of the way, and both values fit a straight fade
        // between 0.1 and 1: 0.1 + 0.3 = 0.4 and 1 - 0.3 = 0.7.
        EXPECT_NEAR(shown->alpha(), open ? 0.4 : 0.7, 0.01);
        EXPECT_EQ(stage.hitTest({320, 480}), PopEffectCtr::bgQuad().get());
        // Taking the window's tweens away must not leave the lock held: the end still comes, in
        // the fifteenth frame and not before (5 + 9 + 1).
        Juggler::getInstance().removeTweens(shown.get());
        frames(fadeFrames - 6);
        EXPECT_THAT(announced, IsEmpty());
        frames();
        EXPECT_THAT(std::exchange(announced, {}), ElementsAre(open ? 1 : -1));
    }
    expectAtRest({});
    manager.popUpByKey(1);
    EXPECT_EQ(shown->alpha(), 1);
}

TEST_F(Windows, PutsAwayTheWindowsBeforeTheFirstParent) {
    opened(1);
    opened(2, 1, 1);
    opened(3, 1, 1);
    expectAtRest({1, 2, 3});
    // Window 2 is the parent, so what lies before it, 1, is stacked, while 3 stays. Being put away
    // is not announced.
    window(4, 1, 2)->setIsPop(true);
    frames(fadeFrames);
    expectAtRest({2, 3, 4}, {1});
    EXPECT_THAT(announced, ElementsAre(4));
    opened(5);
    expectAtRest({5}, {1, 2, 3, 4});
}

TEST_F(Windows, BringsThemBackInTheirOldOrderBeforeTheFadeUpToAPartialOne) {
    opened(1, -1);
    opened(2);
    const auto partial = opened(3, 2), child = opened(4, 1, 3), cover = opened(5);
    // Coming back runs down the stack from its top and stops at a partial window: 4, then 3.
    // Closing 3 later frees the rest, 2 and 1, which return in their old order.
    change(cover, false);
    expectAtRest({3, 4}, {1, 2});
    change(child, false);
    expectAtRest({3}, {1, 2});

    partial->setIsPop(false);
    EXPECT_TRUE(manager.getPopUpContainer(1));
    frames(fadeFrames);
    expectAtRest({1, 2});
    EXPECT_THAT(announced, ElementsAre(-3));
}

TEST_F(Windows, AWindowComesBackBeneathOneThatStayedOpen) {
    opened(1, -1);
    const auto cover = opened(2);
    opened(3, 1, 2);
    // Window 3 outlives its parent and keeps its place above the returning 1.
    change(cover, false);
    expectAtRest({1, 3});
}

TEST_F(Windows, ACoveredWindowThatIsClosedStaysAway) {
    opened(1, -1);
    for (const bool underLock : {false, true}) {
        const auto covered = opened(2 + underLock, 1, 1), cover = opened(4 + underLock);
        // In the second round 6 is fading in, so the closing of 3 meets a held lock and must still
        // keep 3 from returning with 1.
        if (underLock)
            window(6, 1, 5)->setIsPop(true);
        covered->setIsPop(false);
        EXPECT_THAT(announced, IsEmpty());
        frames(fadeFrames);
        change(cover, false);
    }
    expectAtRest({1, 6});
}

TEST_F(Windows, ClosingAChildWithItsCoveringParentBringsTheMainScreenBack) {
    opened(1, -1);
    const auto parent = window(2, 2), child = window(3, 2, 2);
    // Whichever is closed first, the second goes during the same fade, with neither a fade nor an
    // announcement of its own.
    for (const auto& [first, second] : {std::pair{child, parent}, {parent, child}}) {
        change(parent, true);
        change(child, true);
        first->setIsPop(false);
        second->setIsPop(false);
        frames(fadeFrames);
        expectAtRest({1});
        EXPECT_THAT(announced, ElementsAre(-first->key()));
    }
}

TEST_F(Windows, AnImmediateCloseRestoresNothing) {
    opened(1);
    const auto main = window(2, -1);
    main->popEffectID = PopEffectCtr::NONE_EFFECT_ID;
    main->setIsPop(true);
    main->setIsPop(false);
    expectAtRest({}, {1});
    EXPECT_THAT(announced, ElementsAre(2, -2));
}

TEST_F(Windows, HasItsTexturesOnlyWhileItIsOnTheLayer) {
    GAssetsMgr& assets = GAssetsMgr::getInstance();
    opened(1)->loadTextureAltas({"main/main.png", "main/main.xml"});
    ASSERT_TRUE(passUntil([&] { return assets.referenceCount("main") == 1; }));
    const auto cover = opened(2);
    // Once covered, window 1 no longer holds its atlas, so the clearing can drop it; coming back
    // loads it again.
    assets.clearStackTexture();
    EXPECT_FALSE(assets.hasTextureAltas("main"));
    cover->setIsPop(false);
    EXPECT_TRUE(passUntil([&] { return assets.referenceCount("main") == 1; }));
}

TEST_F(Windows, WaitingRequestsRunInTurnAndTheLastForAWindowCounts) {
    const auto closing = opened(1), first = window(2), undone = window(3), second = window(4, 1, 2);
    first->setIsPop(true);
    undone->setIsPop(true);
    second->setIsPop(true);
    // Cancels the request of 3 while it waits, so 4 gets the next turn and is done after two fades
    // instead of three.
    undone->setIsPop(false);
    closing->setIsPop(false);
    EXPECT_FALSE(closing->parent());

    frames(fadeFrames);
    EXPECT_THAT(announced, ElementsAre(2));
    frames(fadeFrames);
    EXPECT_THAT(announced, ElementsAre(2, 4));
    expectAtRest({2, 4});
}

TEST_F(Windows, TurnsAFadeRoundWithinAFrame) {
    opened(1);
    const auto fickle = window(2);
    fickle->setIsPop(true);
    frames(3);
    fickle->setIsPop(false);
    frames();
    EXPECT_THAT(announced, ElementsAre(-2));
    expectAtRest({1});

    change(fickle, true);
    fickle->setIsPop(false);
    frames(3);
    // The last of the three requests counts: the fading window turns round and is announced as
    // open, without having been announced as closed.
    for (const bool open : {true, false, true})
        fickle->setIsPop(open);
    frames();
    EXPECT_THAT(announced, ElementsAre(2));
    expectAtRest({2}, {1});
}

TEST_F(Windows, OpeningAStackedWindowTakesItOffTheStack) {
    const auto first = opened(1), second = opened(2);
    change(first, true);
    expectAtRest({1}, {2});

    window(3)->setIsPop(true);
    second->setIsPop(true);
    frames(2 * fadeFrames);
    expectAtRest({2}, {1, 3});

    // The stack holds 1 and 3. Opening 1 takes it off and puts 2 on, giving 3, 2; closing it at
    // once brings both back in that order.
    first->setIsPop(true);
    first->setIsPop(false);
    frames();
    expectAtRest({3, 2});
}

TEST_F(Windows, AListenerMayFailOrOpenTheWindowAgain) {
    const auto shown = window(1);
    // The throw must neither silence the other listeners nor leave the lock held. It happens
    // twice, once for each opening.
    GameDispatcher::addNotify("POPUP_CONTAINER", {this, [] { throw std::runtime_error("careless"); }});
    GameDispatcher::addNotify("POPBACK_CONTAINER", {this, [&] { shown->setIsPop(true); }});
    change(shown, true);
    expectAtRest({1});
    shown->setIsPop(false);
    frames(2 * fadeFrames);
    expectAtRest({1});
    EXPECT_THAT(announced, ElementsAre(-1, 1));
    EXPECT_THAT(takeUncaughtErrors(), testing::SizeIs(2));
}

TEST_F(Windows, ClosingAllLeavesOnlyTheKeptWindow) {
    opened(1);
    const auto login = opened(2);
    opened(3, 1, 2);
    window(4)->setIsPop(true);
    window(5)->setIsPop(true);
    // At this point 4 is fading in and 5 waits. The closings of 3 and 4 are announced; 1 on the
    // stack and 5, which never opened, go silently.
    manager.popBackAll({login.get()});
    expectAtRest({2});
    frames(2 * fadeFrames);
    expectAtRest({2});
    EXPECT_THAT(announced, ElementsAre(-3, -4));
}

TEST_F(Windows, ClosingAllLetsTheKeptWindowComeIn) {
    const auto login = window(1);
    for (const bool waits : {false, true}) {
        const auto game = opened(2 + waits);
        // In the second round the closing game holds the lock, so the request of the kept window
        // is still waiting when everything else is cleared.
        if (waits)
            game->setIsPop(false);
        login->setIsPop(true);
        manager.popBackAll({login.get()});
        frames(fadeFrames);
        expectAtRest({1});
        manager.popBackAll();
        expectAtRest({});
    }
}

TEST_F(Windows, TheFramesReturnButtonClosesItUnlessToldNotTo) {
    const auto framed = opened(1, 3);
    int returns = 0;
    framed->addEventListener(PopContainer::RETURN, {this, [&] { ++returns; }});
    for (const bool closes : {false, true}) {
        framed->closeWhenReturn = closes;
        tap("returnBtn");
        EXPECT_EQ(framed->isPop(), !closes);
    }
    EXPECT_EQ(returns, 2);
}

TEST_F(Windows, AWindowRegistersOnceButMayShareItsKey) {
    const auto first = window(7), second = window(7);
    EXPECT_EQ(manager.getContainer(7), first);
    // The lookup keeps the first window of a key. Registering the same window a second time is
    // what throws, not the shared key.
    EXPECT_THAT([&] { second->setKey(7); },
                testing::ThrowsMessage<std::logic_error>(testing::StrEq("multi_registerPopContainer key is 7")));
    manager.popUpByKey(8);
    manager.popBadkByKey(7);
    EXPECT_THAT(announced, IsEmpty());
}
