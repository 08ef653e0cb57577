/*
 * Checks the notification bus, the game status, the display layers and the object pool, all
 * reached through static calls. Steps inside a test build on one another: a handler must be
 * registered before the send that should reach it, and a disposed layer manager needs getInstance
 * before its pointers can be used. Results are read from what handlers append or by comparing
 * object addresses.
 */
#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/GameMgr.h"
#include "core/notify/notifications.h"
#include "core/pool/ObjectPool.h"
#include "support/EngineTest.h"

namespace {

using BusTest = LoopTest;

// The handler first is registered twice but heard once. It swaps removed for added while the
// delivery is running, yet that delivery still calls removed and skips added, giving "1r"; the
// next send gives "2a".
TEST_F(BusTest, ADeliveryRunsOverTheHandlersAsTheyStood) {
    const std::string name = MGUIEvent::getUIEvent(-1);
    std::string heard;
    const EventHandler removed{this, [&] { heard += 'r'; }}, added{this, [&] { heard += 'a'; }};
    const EventHandler first{this, [&](Event& event) {
                                 heard += event.data.toText();
                                 GameDispatcher::removeNotify(name, removed);
                                 GameDispatcher::addNotify(name, added);
                             }};
    for (const EventHandler& handler : {first, removed, first})
        GameDispatcher::addNotify(name, handler);

    GameDispatcher::sendNotify("evt_show_ui_-1", 1);
    GameDispatcher::sendNotify("evt_show_ui_-1", 2);
    EXPECT_EQ(heard, "1r2a");
}

// Adding a status twice, or deleting INTO_STORY, which was not set, announces nothing, so four
// calls leave two entries.
TEST_F(BusTest, OnlyAChangeOfTheGameStatusIsAnnounced) {
    std::vector<bool> fighting;
    GameDispatcher::addNotify("evt_game_stat_chg",
                              {this, [&] { fighting.push_back(GameMgr::InStatus(GameMgr::MINOR_FIGHT)); }});
    GameMgr::AddStatus(GameMgr::MINOR_FIGHT);
    GameMgr::AddStatus(GameMgr::MINOR_FIGHT);
    EXPECT_FALSE(GameMgr::InScene());
    GameMgr::DelStatus(GameMgr::INTO_STORY);
    GameMgr::DelStatus(GameMgr::MINOR_FIGHT);
    EXPECT_EQ(fighting, (std::vector{true, false}));
}

using LayerMgrTest = EngineTest;

TEST_F(LayerMgrTest, EightLayersLieBelowTheRootAndSurviveDisposal) {
    const auto root = stage.add<Sprite>();
    LayerMgr::disposeStatic();
    EXPECT_EQ(LayerMgr::UILayer, nullptr);

    LayerMgr::getInstance();
    const auto window = LayerMgr::UILayer->add<Sprite>();
    const std::vector<DisplayObject*> order{LayerMgr::SceneLayer,  LayerMgr::MainUILayer, LayerMgr::UILayer,
                                            LayerMgr::EffectLayer, LayerMgr::TopLayer,    LayerMgr::GuideLayer,
                                            LayerMgr::TipsLayer,   LayerMgr::LogLayer,    root.get()};
    // A further getInstance does not put a missing layer back: seven layers and root make 8. Only
    // disposal followed by getInstance restores it, with the same objects as before.
    stage.removeChild(LayerMgr::GuideLayer);
    LayerMgr::getInstance();
    EXPECT_EQ(stage.numChildren(), 8);

    LayerMgr::disposeStatic();
    LayerMgr::getInstance();
    EXPECT_EQ(window->parent(), nullptr);
    for (int i = 0; i < std::ssize(order); ++i) {
        EXPECT_EQ(stage.getChildIndex(order[i]), i);
        EXPECT_EQ(order[i]->visible(), order[i] != LayerMgr::LogLayer) << i;
    }
}

struct Bullet : Owner {
    explicit Bullet(int speed = 0) : speed(speed) {}
    int speed;
};
struct Arrow : Bullet {};

TEST(ObjectPool, HandsOutTheLatestReturnOnceAndUnchanged) {
    const auto slow = ObjectPool::getObject<Bullet>(1), fast = ObjectPool::getObject<Bullet>(2);
    // The second return of slow is ignored, so the draws give 2, then 1, then a new Bullet built
    // with 3. Reused objects keep their own speed.
    for (const auto& returned : {slow, fast, slow})
        ObjectPool::disposeObject(returned);
    for (const int speed : {2, 1, 3})
        EXPECT_EQ(ObjectPool::getObject<Bullet>(3)->speed, speed);
}

// The pool files by the object's real class, not by that of the reference, unless the call names a
// class.
TEST(ObjectPool, KeepsAnObjectUnderItsExactClassUnlessToldAnother) {
    const Ref<Bullet> arrow = make<Arrow>();
    ObjectPool::disposeObject(arrow);
    EXPECT_EQ(ObjectPool::getPoolSize<Bullet>(), 0);
    EXPECT_EQ(ObjectPool::getObject<Arrow>(), arrow);

    ObjectPool::disposeObject<Bullet>(arrow);
    EXPECT_EQ(ObjectPool::getObject<Bullet>(), arrow);
}

} // namespace
