#include "core/assets/GAssetsMgr.h"
#include "core/display/BitmapSprite.h"
#include "core/display/CommonFlutterEffect.h"
#include "core/display/DisplayTools.h"
#include "core/display/EffectMovie.h"
#include "core/display/FlutterWordEffect.h"
#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/time/TimerManage.h"
#include "engine/motion/MovieClip.h"
#include "engine/text/TextField.h"
#include "support/EngineTest.h"
#include "support/storedAssets.h"

namespace {

class EffectMovieTest : public EngineTest {
protected:
    EffectMovieTest() {
        TimerManage::getInstance().followEngineFrames();
        std::string three;
        for (const char* name : {"f2", "f0", "f1"})
            three += std::string("<frame name='") + name + "' x='0' y='0' width='20' height='10'/>";
        putAtlas(plain, three + "<frame name='z' x='0' y='0' width='5' height='4'/>");
        putAtlas(anchored, "<frame name='z' x='0' y='0' width='2' height='2' left='7' top='3' fullWidth='20' "
                           "fullHeight='10'/>" +
                               three);
    }

    void play(const std::string& path, double duration = 0, bool looping = false) {
        effect->ResetAndPlay(path, duration, looping);
        effect->addEventListener(EffectMovie::EVENT_COMPLETE, {this, [this] { ++completions; }});
    }
    void awaitClip() {
        for (int i = 0; i < 100 && !effect->IsLoaded(); ++i)
            pass(1);
        ASSERT_TRUE(effect->IsLoaded());
    }
    MovieClip& clip() const { return dynamic_cast<MovieClip&>(*effect->getChildAt(0)); }

    const std::string plain = "Assets/t/plain.png", anchored = "Assets/t/anchored.atf";
    GAssetsMgr& assets = GAssetsMgr::getInstance();
    Ref<EffectMovie> effect = stage.add<EffectMovie>();
    int completions = 0;
};

TEST_F(EffectMovieTest, SaysSoAndEndsWhenItHasNothingToPlay) {
    putAtlas("Assets/t/empty.png", "");
    for (const char* path : {"Assets/t/missing.png", "Assets/t/empty.png", "Assets/t/empty.png"}) {
        int failures = completions = 0;
        play(path);
        effect->addEventListener(EffectMovie::EVENT_FAILED, {this, [&] { ++failures; }});
        pass(1000);
        EXPECT_EQ(std::pair(failures, completions), std::pair(1, 1)) << path;
        effect->Play();
        pass(100);
        EXPECT_EQ(completions, 2) << path;
    }
}

TEST_F(EffectMovieTest, PlacesItsClip) {
    const struct {
        const std::string& path;
        bool centered, forced;
        double scale;
        int frames;
        Rect bounds;
    } cases[] = {
        {plain, false, false, 1, 4, {0, 0, 20, 10}}, // 5 x 4 is no anchor
        {plain, true, false, 2, 4, {-10, -5, 40, 20}},
        {anchored, true, false, 1, 3, {-7, -3, 20, 10}},
        {anchored, false, true, 1, 3, {-10, -5, 20, 10}},
    };
    for (const auto& c : cases) {
        effect = make<EffectMovie>("", c.scale);
        effect->IsCenterPivot = c.centered;
        effect->ForceToCenter = c.forced;
        play(c.path);
        awaitClip();
        EXPECT_EQ(clip().numFrames(), c.frames) << &c - cases;
        EXPECT_EQ(clip().bounds(), c.bounds) << &c - cases;
    }

    effect = make<EffectMovie>(plain, 2, Point{100, 50});
    EXPECT_EQ(effect->bounds(), (Rect{90, 45, 40, 20}));
    effect->setSize(7, 9);
    play(plain);
    EXPECT_EQ(clip().bounds(), (Rect{0, 0, 7, 9}));
}

TEST_F(EffectMovieTest, EndsAfterItsDurationOrItsLastFrame) {
    const struct {
        double duration;
        bool looping;
        Millis end; // 0: never
    } cases[] = {{0.5, true, 500}, {1, false, 1000}, {0, false, 400}, {0, true, 0}};
    effect->FrameRate = 10;
    for (const auto& c : cases) {
        completions = 0;
        play(plain, c.duration, c.looping);
        awaitClip();
        pass(c.end - 40);
        EXPECT_EQ(completions, 0) << &c - cases;
        pass(80);
        EXPECT_EQ(effect->numChildren(), c.end ? 0 : 1) << &c - cases;
        pass(1500);
        EXPECT_EQ(completions, c.end ? 1 : 0) << &c - cases;
        EXPECT_EQ(assets.referenceCount(plain), 1);
    }
}

TEST_F(EffectMovieTest, PausesStopsAndPlaysAgain) {
    play(plain);
    awaitClip();
    frames(2);
    effect->pause();
    frames(10);
    EXPECT_EQ(clip().currentFrame(), 2);
    effect->Play();
    frames(3);
    EXPECT_EQ(completions, 1);

    effect->Stop();
    effect->Play();
    EXPECT_EQ(clip().currentFrame(), 0);
    frames(5);
    EXPECT_EQ(completions, 2);
}

TEST_F(EffectMovieTest, DisposingLeavesNoLoadTimerOrReferenceBehind) {
    play(plain, 0.1, true);
    effect->dispose();
    pass(50);
    EXPECT_FALSE(effect->IsLoaded());
    EXPECT_EQ(assets.referenceCount(plain), 0);

    play(plain, 0.1, true);
    play(anchored, 0, true);
    pass(500);
    EXPECT_EQ(completions, 0);
    EXPECT_TRUE(clip().isPlaying());
    EXPECT_EQ(assets.referenceCount(plain), 0);

    play(anchored);
    effect->addEventListener(EffectMovie::EVENT_COMPLETE,
                             {this, [this] { std::exchange(effect, {})->removeFromParent(); }});
    pass(500);
    EXPECT_EQ(completions, 1);
    EXPECT_EQ(assets.referenceCount(anchored), 0);
}

using DisplayToolsTest = EngineTest;

TEST_F(DisplayToolsTest, ABitmapSpriteShowsAndHoldsOnlyItsCurrentPicture) {
    GAssetsMgr& assets = GAssetsMgr::getInstance();
    putPicture("Assets/t/a.png", 10, 10);
    putPicture("Assets/t/b.png", 20, 20);
    const auto other = make<BitmapSprite>("Assets/t/a.png"), sprite = make<BitmapSprite>("Assets/t/b.png");
    int fills = 0;
    sprite->addEventListener(BitmapSprite::EVENT_LOAD_COMPLETE, {this, [&] { ++fills; }});
    sprite->ChangeImage("Assets/t/a.png");
    const auto gone = make<BitmapSprite>("Assets/t/a.png");
    gone->Dispose();
    pass(50);
    sprite->ChangeImage("Assets/t/a.png");
    EXPECT_EQ(fills, 1);
    EXPECT_FALSE(gone->hasFill());
    EXPECT_EQ(assets.referenceCount("a"), 2);
    EXPECT_EQ(assets.referenceCount("b"), 0);

    sprite->ChangeImage("Assets/t/b.png");
    EXPECT_EQ(sprite->numChildren(), 1);
    EXPECT_EQ(sprite->width(), 20);

    sprite->ChangeImage("Assets/t/missing.png");
    pass(50);
    EXPECT_FALSE(sprite->hasFill());
    assets.clearStackTexture();
    EXPECT_TRUE(assets.hasTexture("a"));
    EXPECT_FALSE(assets.hasTexture("b"));
}

TEST_F(DisplayToolsTest, AWordFloatsAndIsGone) {
    FlutterWordEffect::showWordEff({.txt = ""});
    FlutterWordEffect::showWordEff({.txt = "升级成功", .fontSize = 26, .delay = 1, .ty = 354, .alpha = 0});
    FlutterWordEffect::showWordEff({.txt = "Stay", .fontSize = 26, .delay = 2, .sy = 450});
    const Sprite& layer = *LayerMgr::TipsLayer;
    ASSERT_EQ(layer.numChildren(), 2);
    const auto rising = layer.getChildAt(0), still = layer.getChildAt(1);
    EXPECT_EQ(rising->bounds(), (Rect{242, 454, 156, 52}));
    EXPECT_FALSE(rising->touchable);
    EXPECT_EQ(dynamic_cast<TextField&>(*rising).fontName(), gameFontName) << "the font that has an outline";

    frames(15);
    EXPECT_NEAR(rising->y(), 404, 1);
    EXPECT_NEAR(rising->alpha(), 0.5, 0.01);
    frames(16);
    EXPECT_FALSE(rising->parent());
    EXPECT_EQ(still->bounds(), (Rect{242, 450, 156, 52}));
    frames(30);
    EXPECT_EQ(layer.numChildren(), 0);
}

TEST_F(DisplayToolsTest, AWordBesideTheEdgeFloatsOnTheStage) {
    for (const double left : {-300, 480})
        FlutterWordEffect::showWordEff({.txt = "All heroes regain health", .fontSize = 20, .delay = 1, .sx = left});
    for (const Ref<DisplayObject>& word : LayerMgr::TipsLayer->children()) {
        const Rect letters = dynamic_cast<TextField&>(*word).textBounds();
        EXPECT_GE(word->x() + letters.x, 0);
        EXPECT_LE(word->x() + letters.right(), stage.stageWidth());
    }
}

TEST_F(DisplayToolsTest, APropertyTweenLastsWholeSecondsOnTheTopLayer) {
    CommonFlutterEffect::onRegist();
    const auto target = stage.add<Quad>(10, 10);
    for (const CommonFlutter& flutter : {CommonFlutter{.target = target, .property = {{"x", 90}}, .delay = 1.5},
                                         CommonFlutter{.txt = "#24xffffff#A", .delay = 1}, CommonFlutter{}})
        GameDispatcher::sendNotify(EffectMessage::CommonFlutterEffect, flutter);
    EXPECT_EQ(LayerMgr::TopLayer->numChildren(), 2);
    frames(31);
    EXPECT_EQ(target->x(), 90);
    EXPECT_EQ(LayerMgr::TopLayer->numChildren(), 0);
}

TEST_F(DisplayToolsTest, ClearingEmptiesEveryContainerAndDisposesOnlyWhenAsked) {
    for (const bool dispose : {false, true}) {
        const auto outer = make<Sprite>(), inner = outer->add<Sprite>();
        const auto leaf = inner->add<Quad>(1, 1);
        leaf->addEventListener("ping", {this, [] {}});
        DisplayTools::clearChildren(outer.get(), dispose);
        EXPECT_EQ(outer->numChildren() + inner->numChildren(), 0);
        EXPECT_EQ(leaf->hasEventListener("ping"), !dispose);
    }
}

TEST(DisplayTools, FindsTheNearestEdge) {
    const std::pair<Point, int> cases[] = {{{10, 50}, 1},  {{95, 50}, 3}, {{95, 2}, 2},
                                           {{50, 120}, 4}, {{5, 5}, 1},   {{95, 5}, 3}};
    for (const auto& [point, edge] : cases)
        EXPECT_EQ(DisplayTools::GetNearestEdge(point, {0, 0, 100, 100}), edge) << point.x << ", " << point.y;
}

} // namespace
