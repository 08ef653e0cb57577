/*
 * Moves tweens and clips forward and compares their callbacks and values with the time that
 * passed. Most tests call the juggler directly with exact seconds, a few run whole engine frames,
 * and one advances its tweens by itself. Callbacks append words to a shared log, so a single
 * string shows which ran, how often and in what order. The quad named box is the usual target and
 * begins at x 0.
 */
#include "engine/motion/Juggler.h"
#include "engine/motion/MovieClip.h"
#include "engine/motion/Tween.h"
#include "support/EngineTest.h"

namespace {

struct Motion : EngineTest {
    Handler<> note(const std::string& word) {
        return {this, [this, word] { log += word; }};
    }

    // Each picture gets its own texture, so that tests can tell them apart. The caller may drop
    // the returned reference, as the stage keeps the clip.
    Ref<MovieClip> addClip(int frameCount, double fps) {
        std::vector<Ref<Texture>> textures;
        for (int i = 0; i < frameCount; ++i)
            textures.push_back(Texture::fromColor(4, 4, 0xFF000000 + i));
        const auto clip = stage.add<MovieClip>(textures, fps);
        clip->addEventListener(MovieClip::COMPLETE, {this, [this] { log += "end"; }});
        juggler.add(clip.get());
        return clip;
    }

    Juggler& juggler = Juggler::getInstance();
    Ref<Quad> box = stage.add<Quad>(10, 10);
    std::string log;
};

TEST_F(Motion, TenLinksOf25MillisecondsEndAfter250) {
    Ref<Tween> chain;
    // Builds the chain from its end: each new tween takes the previous one as its successor, so
    // after the loop the chain starts with the link to x = 10 and ends with the one to 100.
    for (int link = 10; link > 0; --link) {
        const auto tween = make<Tween>(box.get(), 0.025);
        tween->animate("x", link * 10).onComplete = note(".");
        tween->nextTween = std::exchange(chain, tween);
    }
    std::exchange(chain, nullptr)->start();

    // Seven frames at 30 per second are 233.3 ms. Nine links use 225, and the remaining 8.3 are a
    // third of the tenth, so x is 90 + 3.3. Time left over by one link must pass to the next, or
    // the chain would fall behind.
    frames(7);
    EXPECT_EQ(log.size(), 9u);
    EXPECT_NEAR(box->x(), 93.3, 0.5);
    frames(1);
    EXPECT_EQ(log.size(), 10u);
    EXPECT_EQ(box->x(), 100);
}

TEST_F(Motion, ATweenWaitsThenMovesFromWhereItsTargetStands) {
    Tween& tween = Tween::to(box.get(), 0.5).moveTo(100, 20);
    tween.delay = 1;
    tween.onStart = note("start ");
    tween.onUpdate = note("update ");
    tween.finished.add({this, [this] { log += "finished "; }});
    tween.onComplete = note("complete");

    juggler.advanceTime(0.9);
    box->setX(50);
    EXPECT_EQ(log, "");
    // 0.9 + 0.35 is 1.25 seconds, of which the delay takes 1. The remaining 0.25 is half of the
    // duration, so x is halfway between 50 and 100. The start value is read when the delay ends,
    // not when the tween is made.
    juggler.advanceTime(0.35);
    EXPECT_DOUBLE_EQ(box->x(), 75);
    EXPECT_DOUBLE_EQ(tween.currentTime(), 0.25);
    // The first call ends the tween; the second must add nothing to the log.
    juggler.advanceTime(5);
    juggler.advanceTime(5);
    EXPECT_EQ(log, "start update update finished complete");
    EXPECT_EQ(box->y(), 20);
    EXPECT_THROW(Tween::to(box.get(), 1).animate("weight", 1), std::invalid_argument);
}

TEST_F(Motion, CompletingByHandMovesNothingAndStartsNoNextTween) {
    // The shared reference keeps the tween usable after it has completed.
    const auto tween = share(&Tween::to(box.get(), 1).animate("x", 100));
    tween->finished.add({this, [this] { log += "finished "; }});
    tween->onComplete = note("complete");
    tween->nextTween = make<Tween>(box.get(), 0);
    tween->nextTween->onComplete = note(" next");
    tween->complete();
    tween->complete();
    juggler.advanceTime(2);
    EXPECT_EQ(log, "finished complete");
    EXPECT_EQ(box->x(), 0);
}

TEST_F(Motion, StoppedTweensStayWhereTheyAreAndCallNobody) {
    const auto other = stage.add<Quad>(1, 1);
    // This tween was added first, so its update removes the two others during the same advance,
    // before their turn. Two seconds would otherwise have finished them both.
    Tween::to(other.get(), 1).animate("x", 100).onUpdate = {this, [&] { juggler.removeTweens(box.get()); }};
    Tween::to(box.get(), 1).animate("x", 100).onComplete = note("moved");
    Tween::to(box.get(), 1).fadeTo(0).onComplete = note("faded");
    juggler.advanceTime(2);
    EXPECT_EQ(log, "");
    EXPECT_EQ(box->x(), 0);
    EXPECT_EQ(other->x(), 100);
}

TEST_F(Motion, OneTweenCanBeResetAndStartedFromItsOwnCallback) {
    const auto tween = make<Tween>(box.get(), 1);
    tween->fadeTo(0).onComplete = {this, [&] {
                                       tween->reset(box.get(), 1);
                                       tween->fadeTo(1).start();
                                   }};
    tween->start();
    // Starting twice must not make it advance twice. If it did, alpha would already be 0 after
    // half a second, not 0.5.
    tween->start();
    juggler.advanceTime(0.5);
    EXPECT_DOUBLE_EQ(box->alpha(), 0.5);
    juggler.advanceTime(0.5);
    // The callback has turned the same tween round to fade from 0 to 1, so a quarter of a second
    // gives 0.25.
    juggler.advanceTime(0.25);
    EXPECT_DOUBLE_EQ(box->alpha(), 0.25);
}

TEST_F(Motion, ATweenEndsWithItsTargetAndLetsGoOfItsCallbacks) {
    auto captured = std::make_shared<int>();
    const std::weak_ptr<int> watched = captured;
    const auto tween = share(&Tween::to(box.get(), 1).fadeTo(0));
    // The handler takes over the only strong pointer, so the weak one expires exactly when the
    // tween lets go of its callbacks.
    tween->onComplete = {this, [this, kept = std::move(captured)] { log += "complete"; }};
    // Empties the field and takes the quad off the stage, so that the test holds no reference to
    // it any longer.
    std::exchange(box, nullptr)->removeFromParent();
    juggler.advanceTime(2);
    EXPECT_EQ(log, "");
    EXPECT_TRUE(watched.expired());
    EXPECT_FALSE(tween->isRunning());
}

TEST_F(Motion, APlainNumberFollowsItsCurveInItsOwnTime) {
    // The bounds are for 1 of 4 seconds on the way from 0 to 100. They leave room for the exact
    // shape of a curve but fix its character: easeInBack first moves backwards, below 0. At the
    // full time each must land on 100 exactly.
    struct {
        Easing easing;
        double lowest, highest; // after a quarter of the time
    } cases[] = {{Easing::linear, 25, 25},
                 {Easing::easeIn, 0.1, 15},
                 {Easing::easeOut, 35, 70},
                 {Easing::easeInBack, -10, -1},
                 {Easing::easeOutIn, 30, 49}};
    for (const auto& c : cases) {
        double number = 0;
        Tween tween(this, 4, c.easing);
        tween.animate(0, 100, {this, [&](double value) { number = value; }});
        tween.advanceTime(1);
        EXPECT_GE(number, c.lowest);
        EXPECT_LE(number, c.highest);
        tween.advanceTime(3);
        EXPECT_EQ(number, 100);
    }
}

TEST_F(Motion, AFailingCallbackDoesNotHoldUpTheOthers) {
    // Both tweens last no time, so they are due together and the first one's error meets the
    // second still waiting.
    Tween::to(this, 0).onComplete = {this, [] { throw std::runtime_error("broken"); }};
    Tween::to(this, 0).onComplete = note("ran");
    frames(2);
    EXPECT_EQ(log, "ran");
    EXPECT_EQ(takeUncaughtErrors().size(), 1u);
}

TEST_F(Motion, AClipCompletesOnceAfterItsLastFrame) {
    const auto clip = addClip(3, 10);
    clip->loop = false;
    const Ref<Texture> first = clip->texture();
    // Three pictures at 10 per second last 0.3 seconds. At 0.29 the last one, index 2, is showing,
    // and completion comes only when its own time is up.
    juggler.advanceTime(0.29);
    EXPECT_EQ(clip->currentFrame(), 2);
    EXPECT_NE(clip->texture(), first);
    EXPECT_EQ(log, "");
    juggler.advanceTime(0.01);
    juggler.advanceTime(1);
    EXPECT_EQ(log, "end");

    // Stopping rewinds to the first picture and time no longer counts. Playing again is a new run
    // with its own completion.
    clip->stop();
    juggler.advanceTime(1);
    EXPECT_EQ(clip->texture(), first);
    clip->play();
    juggler.advanceTime(1);
    EXPECT_EQ(log, "endend");
}

TEST_F(Motion, AClipAtTheEnginesRateShowsEachPictureOnce) {
    // Whole milliseconds cannot hit 33.3, but each list keeps the average: the first three add up
    // to 100 ms for three frames, the last to 200 for six. Its first frame of 29 ms ends over 4 ms
    // early, and the clip must still move on by exactly one picture.
    const std::vector<Millis> frameTimes[] = {{33, 33, 34}, {33, 34, 33}, {34, 33, 33}, {29, 37, 30, 38, 33, 33}};
    for (const std::vector<Millis>& times : frameTimes) {
        const auto clip = addClip(30, Engine::frameRate);
        clip->loop = false;
        for (int picture = 0; picture < 30; ++picture) {
            ASSERT_EQ(clip->currentFrame(), picture) << &times - frameTimes;
            ASSERT_FALSE(clip->isComplete());
            juggler.advanceTime(times[picture % times.size()] / 1000.0);
        }
        EXPECT_TRUE(clip->isComplete()) << &times - frameTimes;
    }
}

TEST_F(Motion, ALoopKeepsItsPlaceThroughAPauseAndAChangeOfRate) {
    const auto clip = addClip(4, 10);
    // One loop takes 0.4 seconds, so 0.5 ends in the second round at picture 1. The pause adds
    // nothing, and at 20 per second the last 0.1 covers two pictures, which gives 3. Going round
    // does not count as completing.
    juggler.advanceTime(0.5);
    clip->pause();
    juggler.advanceTime(0.1);
    clip->setFps(20);
    EXPECT_EQ(clip->currentFrame(), 1);
    clip->play();
    juggler.advanceTime(0.1);
    EXPECT_EQ(clip->currentFrame(), 3);
    EXPECT_EQ(log, "");
}

TEST_F(Motion, AClipMayBeFreedByItsOwnEnd) {
    // Holds a bare pointer on purpose: the stage's reference is dropped inside the clip's own
    // event, while the clip is still busy sending it.
    MovieClip* clip = addClip(1, 30).get();
    clip->loop = false;
    clip->addEventListener(MovieClip::COMPLETE, {this, [clip] { clip->removeFromParent(); }});
    frames(3);
    EXPECT_EQ(log, "end");
    // Only the box remains.
    EXPECT_EQ(stage.numChildren(), 1);
}

} // namespace
