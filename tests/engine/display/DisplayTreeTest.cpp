#include "engine/display/Image.h"
#include "support/EngineTest.h"

#include <gmock/gmock.h>

#include <numbers>

using testing::ElementsAre;

namespace {

class DisplayTree : public EngineTest {
protected:
    template <class T = Sprite, class... Args>
    Ref<T> named(Sprite& parent, const char* name, Args... args) {
        auto child = parent.add<T>(args...);
        child->name = name;
        return child;
    }

    static std::string order(const Sprite& sprite) {
        std::string names;
        for (const auto& child : sprite.children())
            names += child->name;
        return names;
    }

    void hear(DisplayObject& object, std::string_view type) {
        object.addEventListener(
            type, {this, [this, &object](Event& event) { heard.push_back(object.name + " " + event.type); }});
    }

    void hearTouches(DisplayObject& object) {
        object.addTouchListener({this, [this, &object](TouchEvent& event) {
                                     constexpr const char* phases[] = {" began", " moved", " rests", " ended"};
                                     std::string line = object.name;
                                     for (const Touch* touch : event.getTouches(&object))
                                         line += phases[int(touch->phase)] + std::string(touch->lost ? " lost" : "");
                                     heard.push_back(line);
                                 }});
    }

    std::string hitAt(Point point) {
        const DisplayObject* hit = stage.hitTest(point);
        return hit ? hit->name : "nothing";
    }

    void SetUp() override { stage.name = "stage"; }

    std::vector<std::string> heard;
};

using Touches = DisplayTree;

struct Holder : Sprite {
    std::optional<Rect> hitArea() const override { return Rect{0, 0, 30, 30}; }
};

} // namespace

TEST_F(DisplayTree, ChildrenMoveAndKeepTheirOrder) {
    const auto a = named(stage, "a"), b = named(stage, "b"), c = named(stage, "c");
    stage.addChild(a);
    EXPECT_EQ(order(stage), "bca");
    stage.addChildAt(a, 1);
    EXPECT_EQ(order(stage), "bac");
    stage.setChildIndex(b.get(), 99);
    EXPECT_EQ(order(stage), "acb");
    a->addChildAt(c, 99);
    EXPECT_EQ(order(stage) + "/" + order(*a), "ab/c");

    EXPECT_THROW(c->addChild(a), std::invalid_argument);
    EXPECT_THROW(stage.getChildAt(2), std::out_of_range);
    stage.removeChild(c);
    EXPECT_EQ(c->parent(), a.get());
}

TEST_F(DisplayTree, FindsDirectChildrenFirstThenDepthFirst) {
    const auto deep = named(*named(*named(stage, "a"), "b"), "wanted");
    named(*named(stage, "c"), "wanted");
    EXPECT_EQ(stage.findByName("wanted"), deep);
    const auto direct = named(stage, "wanted");
    EXPECT_EQ(stage.findByName("wanted"), direct);
    EXPECT_EQ(stage.getChildByName("b"), nullptr);
}

TEST_F(DisplayTree, MeasuresInAnySpace) {
    const auto panel = named(stage, "panel"), other = named(stage, "other");
    EXPECT_EQ(panel->width(), 0);
    panel->setPosition(100, 200);
    panel->setScale(2);
    other->setPosition(10, 10);
    const auto quad = panel->add<Quad>(40, 20);
    quad->setPosition(5, 5);
    quad->setVisible(false);

    EXPECT_EQ(panel->bounds(), (Rect{110, 210, 80, 40}));
    EXPECT_EQ(quad->getBounds(other.get()), (Rect{100, 200, 80, 40}));
    EXPECT_EQ(quad->globalToLocal(quad->localToGlobal({3, 4})), (Point{3, 4}));

    quad->setScaleX(-1);
    EXPECT_EQ(quad->bounds(), (Rect{-35, 5, 40, 20}));
    quad->setPivot(20, 10);
    quad->setRotation(std::numbers::pi / 2);
    EXPECT_NEAR(quad->bounds().x, -5, 1e-9);
    EXPECT_NEAR(quad->height(), 40, 1e-9);
}

TEST_F(DisplayTree, SizesScaleAndPropertiesAreReachedByName) {
    const auto quad = stage.add<Quad>(40, 20);
    quad->setWidth(0);
    quad->findProperty("width")->set(*quad, 100);
    EXPECT_EQ(quad->scaleX(), 2.5);
    quad->findProperty("alpha")->set(*quad, 7);
    EXPECT_EQ(quad->findProperty("alpha")->get(*quad), 1);
    EXPECT_EQ(quad->findProperty("depth"), nullptr);

    const auto image = stage.add<Image>(Texture::fromColor(2, 2, 0xFF000000));
    image->setTexture(Texture::fromColor(8, 8, 0xFF000000));
    EXPECT_EQ(image->width(), 2);
    image->readjustSize();
    EXPECT_EQ(image->width(), 8);
}

TEST_F(DisplayTree, TellsOfArrivalAndLeaveEvenWhenAListenerRemovesItself) {
    const auto view = make<Sprite>();
    view->name = "view";
    const auto part = named(*view, "part");
    hear(stage, DisplayEvent::added);
    hear(stage, DisplayEvent::removed);
    hear(*part, DisplayEvent::addedToStage);
    hear(*part, DisplayEvent::removedFromStage);
    view->addEventListener(DisplayEvent::removedFromStage, {this, [&] { view->removeFromParent(); }});

    stage.addChild(view);
    stage.addChild(view);
    stage.removeChild(view, true);
    EXPECT_THAT(heard, ElementsAre("stage added", "part addedToStage", "stage removed", "part removedFromStage"));
    EXPECT_EQ(view->parent(), nullptr);
    EXPECT_FALSE(part->hasEventListener(DisplayEvent::addedToStage));
}

TEST_F(DisplayTree, EventsBubbleUntilStoppedAndBroadcastsGoDown) {
    const auto outer = named(stage, "outer"), inner = named(*outer, "inner");
    for (Sprite* each : {static_cast<Sprite*>(&stage), outer.get(), inner.get()})
        hear(*each, "ping");
    outer->addEventListener("ping", {this, [](Event& event) { event.stopPropagation(); }});

    inner->dispatchEventWith("ping");
    inner->dispatchEventWith("ping", {}, true);
    outer->broadcastEventWith("ping");
    EXPECT_THAT(heard, ElementsAre("inner ping", "inner ping", "outer ping", "outer ping", "inner ping"));
}

TEST_F(DisplayTree, FrameEventsReachOnlyWhatIsOnAStage) {
    const auto view = make<Sprite>();
    const auto part = view->add<Sprite>();
    int count = 0;
    const FrameHandler counter(this, [&] { ++count; });
    part->addFrameListener(counter);
    part->setVisible(false);
    frames();
    stage.addChild(view);
    pass(1000);
    EXPECT_EQ(count, 30);

    view->removeFromParent();
    frames();
    stage.addChild(view);
    part->removeFrameListener(counter);
    frames();
    EXPECT_EQ(count, 30);
}

TEST_F(Touches, GoToTheTopmostTouchableObject) {
    named<Quad>(stage, "below", 100, 100);
    const auto cover = named(stage, "cover");
    const auto above = named<Quad>(*cover, "above", 50, 50);
    above->setAlpha(0);
    EXPECT_EQ(hitAt({10, 10}), "above");
    EXPECT_EQ(hitAt({60, 10}), "below");
    EXPECT_EQ(hitAt({200, 10}), "stage");
    EXPECT_EQ(hitAt({700, 10}), "nothing");

    cover->setClipRect(Rect{0, 0, 20, 20});
    EXPECT_EQ(hitAt({30, 10}), "below");
    cover->touchable = false;
    EXPECT_EQ(hitAt({10, 10}), "below");
    cover->touchable = true;
    cover->setVisible(false);
    EXPECT_EQ(hitAt({10, 10}), "below");
    cover->setVisible(true);
    cover->setScale(0);
    EXPECT_EQ(hitAt({0, 0}), "below");

    named<Quad>(*named<Holder>(stage, "holder"), "piece", 90, 90);
    EXPECT_EQ(hitAt({10, 10}), "holder");
    EXPECT_EQ(hitAt({40, 10}), "below");
}

TEST_F(Touches, StayWithTheirTargetAndRiseToTheStage) {
    const auto list = named(stage, "list");
    list->setScale(2);
    const auto cell = named<Quad>(*list, "cell", 50, 50);
    hearTouches(*cell);
    hearTouches(stage);
    Point movement;
    list->addTouchListener({this, [&](TouchEvent& event) {
                                if (const Touch* touch = event.touch(TouchPhase::moved))
                                    movement = touch->getMovement(list.get());
                            }});

    drag({10, 10}, {510, 310}, 1);
    EXPECT_THAT(heard,
                ElementsAre("cell began", "stage began", "cell moved", "stage moved", "cell ended", "stage ended"));
    EXPECT_EQ(movement, (Point{250, 150}));
}

TEST_F(Touches, SurviveAHandlerThatDestroysItsView) {
    WeakRef<Sprite> view = named(stage, "view");
    named<Quad>(*view.lock(), "button", 50, 50)->addTouchListener({this, [&] { stage.removeChildren(true); }});
    hearTouches(stage);
    tap({10, 10});
    EXPECT_THAT(heard, ElementsAre("stage began", "stage ended"));
    EXPECT_TRUE(view.expired());
}

TEST_F(Touches, ReachAStageListenerAddedMeanwhileUnlessStopped) {
    const auto button = named<Quad>(stage, "button", 50, 50);
    button->addTouchListener({this, [&](TouchEvent& event) {
                                  event.touch(TouchPhase::began) ? hearTouches(stage)
                                                                 : event.stopImmediatePropagation();
                              }});
    hearTouches(*button);
    tap(*button);
    EXPECT_THAT(heard, ElementsAre("button began", "stage began"));
}

TEST_F(Touches, OfSeveralFingersReachEachObjectOnce) {
    const auto left = named<Quad>(stage, "left", 50, 50), right = named<Quad>(stage, "right", 50, 50);
    right->setX(100);
    for (DisplayObject* each : std::initializer_list<DisplayObject*>{left.get(), right.get(), &stage})
        hearTouches(*each);

    engine.injectTouch(0, TouchPhase::began, {10, 10});
    engine.injectTouch(1, TouchPhase::began, {110, 10});
    engine.injectTouch(1, TouchPhase::moved, {111, 10});
    engine.injectTouch(1, TouchPhase::moved, {112, 10});
    engine.injectTouch(1, TouchPhase::ended, {112, 10});
    frames();
    EXPECT_THAT(heard, ElementsAre("left began", "right began", "stage began began", "right moved", "stage moved rests",
                                   "right ended", "stage ended rests"));
}

TEST_F(Touches, ThatAreLostEndToo) {
    hearTouches(stage);
    press({10, 10});
    press({20, 20}); // its end never came
    engine.stop();
    release();
    tap({10, 10});
    EXPECT_THAT(heard, ElementsAre("stage began", "stage ended lost", "stage began"));
    engine.start();
    frames();
    EXPECT_EQ(heard.back(), "stage ended lost");
}

// A screen lies on a layer of the stage.
TEST_F(Touches, ThatFollowAtOnceCountOnlyForWhatWasThereAtTheFirst) {
    int taps = 0;
    const TouchHandler count(this, [&](TouchEvent& event) {
        const Touch* touch = event.touch(TouchPhase::ended);
        taps += touch && !touch->lost;
    });
    const auto show = [&](Sprite& screen, const char* control) {
        screen.removeChildren();
        named<Quad>(screen, control, 200, 200)->addTouchListener(count);
    };
    enum Screen { stays, opensAnew, isAnother };
    struct {
        const char* comesUp;
        const char* control;
        Screen screen;
        Millis later;
        double aside;
        int counted;
    } cases[] = {
        {"the same, as in a list that builds its cells anew", "buy", stays, 0, 0, 2},
        {"another control of the screen", "fight", stays, 0, 0, 1},
        {"another, a little aside", "fight", stays, 0, 30, 1},
        {"another, where the finger didn't tap", "fight", stays, 0, 50, 2},
        {"another, with time to look", "fight", stays, 350, 0, 2},
        {"the next question, which looks like the last", "buy", isAnother, 0, 0, 1},
        {"the next question, in the same window", "buy", opensAnew, 0, 0, 1},
    };
    const auto layer = named(stage, "layer");
    for (const auto& c : cases) {
        SCOPED_TRACE(c.comesUp);
        taps = 0;
        layer->removeChildren();
        const auto screen = named(*layer, "screen");
        show(*screen, "buy");
        pass(500);
        hastyTap({100, 100});
        if (c.screen != stays)
            layer->removeChild(screen);
        if (c.screen == opensAnew)
            layer->addChild(screen);
        show(c.screen == isAnother ? *named(*layer, "screen") : *screen, c.control);
        pass(c.later);
        hastyTap({100 + c.aside, 100});
        EXPECT_EQ(taps, c.counted);
    }
}

TEST_F(Touches, ThatFollowAtOnceReachWhatTheFirstHasMissed) {
    int taps = 0;
    const auto screen = named(*named(stage, "layer"), "screen");
    named<Quad>(*screen, "close", 50, 50)->addTouchListener({this, [&](TouchEvent& event) {
                                                                 taps += event.touch(TouchPhase::ended) != nullptr;
                                                             }});
    hastyTap({60, 20});
    hastyTap({40, 20});
    EXPECT_EQ(taps, 1);
}

// The answer's window comes up under the finger of a player who taps once more, and the busy indicator goes.
TEST_F(Touches, CountForNothingOnWhatHasJustComeUp) {
    const auto layer = named(stage, "layer"), busy = named(*named(stage, "top"), "busy indicator");
    named<Quad>(*named(*layer, "page"), "fuse", 200, 200)->addTouchListener({this, [] {}});
    hastyTap({100, 100});
    named<Quad>(*busy, "veil", 640, 960);
    pass(450);
    busy->removeFromParent();
    hearTouches(*named<Quad>(*named(*layer, "reward"), "close", 200, 200));
    pass(150);
    hastyTap({100, 100});
    EXPECT_THAT(heard, ElementsAre());
    pass(350);
    hastyTap({100, 100});
    EXPECT_THAT(heard, ElementsAre("close began", "close ended"));
}

TEST_F(Touches, CountForNothingOnWhatComesUpInTheSameFrame) {
    const auto layer = named(stage, "layer");
    named<Quad>(*named(*layer, "page"), "open", 200, 200)->addTouchListener({this, [&](TouchEvent& event) {
                                                                                 if (event.touch(TouchPhase::ended))
                                                                                     hearTouches(*named<Quad>(
                                                                                         *named(*layer, "next page"),
                                                                                         "enter", 200, 200));
                                                                             }});
    for (const TouchPhase phase : {TouchPhase::began, TouchPhase::ended, TouchPhase::began, TouchPhase::ended})
        engine.injectTouch(0, phase, engine.toScreen({100, 100}));
    frames();
    EXPECT_THAT(heard, ElementsAre());
}

TEST_F(Touches, OfTwoFingersOnOneControlTapItOnce) {
    hearTouches(*named<Quad>(*named(*named(stage, "layer"), "page"), "buy", 200, 200));
    press(Point{100, 100}, 0);
    press(Point{150, 100}, 1);
    release(1);
    heard.clear();
    pass(1000);
    release(0);
    EXPECT_THAT(heard, ElementsAre("buy ended lost"));
    tap(Point{100, 100});
    EXPECT_EQ(heard.back(), "buy ended");
}

TEST_F(Touches, OfTwoFingersOnTwoCellsThatShareANameTapBoth) {
    const auto list = named(*named(stage, "layer"), "list");
    for (const double x : {0, 200}) {
        const auto cell = named<Quad>(*list, "cell", 200, 200);
        cell->setX(x);
        hearTouches(*cell);
    }
    press(Point{100, 100}, 0);
    press(Point{300, 100}, 1);
    heard.clear();
    release(1);
    release(0);
    EXPECT_THAT(heard, ElementsAre("cell ended", "cell ended"));
}

TEST_F(Touches, CountOnAWindowAsSoonAsItHasFadedIn) {
    const auto layer = named(stage, "layer"), top = named(stage, "top");
    named<Quad>(*named(*layer, "page"), "fight", 200, 200)->addTouchListener({this, [] {}});
    hastyTap({100, 100});
    pass(450);
    hearTouches(*named<Quad>(*named(*layer, "victory"), "again", 200, 200));
    const auto veil = named<Quad>(*top, "veil", 640, 960);
    veil->setAlpha(0.01);
    pass(500);
    veil->removeFromParent();
    frames();
    hastyTap({100, 100});
    EXPECT_THAT(heard, ElementsAre("again began", "again ended"));
}

TEST_F(Touches, ThatFollowAtOnceCanStillSwipeWhatHasComeUp) {
    const auto layer = named(stage, "layer");
    named<Quad>(*named(*layer, "page"), "open", 200, 200)->addTouchListener({this, [] {}});
    hastyTap({100, 100});
    const auto list = named<Quad>(*named(*layer, "next page"), "list", 200, 200);
    hearTouches(*list);
    hastyTap({100, 100});
    EXPECT_THAT(heard, ElementsAre());

    press(Point{100, 100});
    for (const double y : {95, 60, 20})
        moveTo({100, y});
    release();
    EXPECT_THAT(heard, ElementsAre("list began", "list moved", "list ended lost"));
    pass(1000);
    hastyTap({100, 100});
    EXPECT_EQ(heard.back(), "list ended");
}

// A row of a page lies there, and a question, whose "OK" asks the server and closes it.
class TouchesOfOneWhoWaits : public Touches {
protected:
    void SetUp() override {
        Touches::SetUp();
        hearTouches(*named<Quad>(*named(*layer, "page"), "row", 200, 200));
        named<Quad>(*question, "ok", 200, 200)->addTouchListener({this, [this](TouchEvent& event) {
                                                                      if (event.touch(TouchPhase::ended))
                                                                          ask();
                                                                  }});
        layer->addChild(question);
    }

    void ask() {
        isAwaited = true;
        asking = engine.currentTap();
        engine.awaitAnswer([this] { return isAwaited; });
        question->removeFromParent();
    }

    void answer() {
        isAwaited = false;
        engine.noteAnswer(asking);
    }

    const Ref<Sprite> layer = named(stage, "layer"), question = make<Sprite>();
    bool isAwaited = false;
    int asking = 0;
};

TEST_F(TouchesOfOneWhoWaits, CountOnceHeCanHaveSeenTheAnswer) {
    constexpr int never = 0;
    struct {
        const char* player;
        Millis wait, meanwhile, later; // until the answer, until a tap before it, and from the answer to the next
        bool isHeard;
    } cases[] = {
        {"whose double tap meets a prompt server", 50, never, 50, false},
        {"who taps in an even rhythm", 320, never, 180, true},
        {"whose tap was under way", 500, never, 50, false},
        {"who has tapped in vain", 700, 500, 150, false},
        {"who has, and taps on though he can see the answer", 700, 500, 300, true},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.player);
        layer->addChild(question);
        pass(1000);
        hastyTap({100, 100});
        heard.clear();
        pass(c.meanwhile);
        if (c.meanwhile != never)
            hastyTap({100, 100});
        pass(c.wait - c.meanwhile);
        EXPECT_THAT(heard, ElementsAre());
        answer();
        pass(c.later);
        hastyTap({100, 100});
        EXPECT_EQ(!heard.empty(), c.isHeard);
    }
}

// With a finger that rests as long as a real one, in an even rhythm.
TEST_F(TouchesOfOneWhoWaits, CountSoonAfterEachChangeHoweverQuickHeIs) {
    constexpr Millis rest = 70, toSeeTheAnswer = 200, frame = 34, toSeeAWindow = frame + 400;
    for (const bool bringsAWindow : {false, true})
        for (const Millis wait : {0, 50, 100, 200, 350, 500})
            for (int perSecond = 2; perSecond <= 7; ++perSecond) {
                layer->addChild(question);
                pass(1000);
                hastyTap({100, 100});
                heard.clear();
                const auto window = named(*layer, "window");
                const Millis rhythm = 1000 / perSecond;
                Millis began = 0;
                for (Millis time = 0; heard.empty() && time < 2000; ++time, pass(1)) {
                    if (time == wait) {
                        answer();
                        if (bringsAWindow)
                            hearTouches(*named<Quad>(*window, "close", 200, 200));
                    }
                    const Millis sinceTheLast = (time + rest) % rhythm;
                    if (sinceTheLast == 0)
                        began = time;
                    if (sinceTheLast == 0 || sinceTheLast == rest)
                        engine.injectTouch(0, sinceTheLast == 0 ? TouchPhase::began : TouchPhase::ended,
                                           engine.toScreen({100, 100}));
                }
                EXPECT_LT(began, wait + (bringsAWindow ? toSeeAWindow : toSeeTheAnswer) + rhythm)
                    << perSecond << " taps a second, the answer after " << wait << " ms, "
                    << (bringsAWindow ? "with a window" : "alone");
                engine.injectTouch(0, TouchPhase::ended, engine.toScreen({100, 100}));
                layer->removeChild(window);
            }
}

TEST_F(TouchesOfOneWhoWaits, CountOnWhatComesUpMeanwhileAndWhereTheFirstShowsAtOnceWhatItHasDone) {
    hastyTap({100, 100});
    pass(500);
    const auto retry = named<Quad>(*named(*layer, "alert"), "retry", 200, 200);
    hearTouches(*retry);
    pass(300);
    hastyTap({100, 100});
    EXPECT_THAT(heard, ElementsAre("retry began", "retry ended"));
    retry->parent()->removeFromParent();
    pass(300);
    hastyTap({100, 100});
    EXPECT_THAT(heard, ElementsAre("retry began", "retry ended")) << "the row below still waits";

    answer();
    pass(1000);
    question->addTouchListener({this, [this] { engine.noteShown(); }});
    layer->addChild(question);
    pass(1000);
    hastyTap({100, 100});
    heard.clear();
    hastyTap({100, 100});
    EXPECT_THAT(heard, ElementsAre()) << "the second half of a double tap";
    pass(300);
    hastyTap({100, 100});
    EXPECT_THAT(heard, ElementsAre("row began", "row ended"));
}

TEST_F(Touches, CountForNothingOnARowThatShowsAnotherThingSinceThePress) {
    const auto row = named<Quad>(*named(*named(stage, "layer"), "list"), "first", 200, 200);
    hearTouches(*row);
    press(Point{100, 100});
    row->name = "second";
    release();
    EXPECT_THAT(heard, ElementsAre("first began", "second ended lost"));
}

TEST_F(Touches, MeetTheNativeStageFirstAndAreMappedThroughTheViewport) {
    engine.setScreenSize(1280, 2120);
    engine.setViewport(Engine::fit(1280, 2120).viewport);
    const auto button = named<Quad>(stage, "button", 50, 50), logo = named<Quad>(engine.nativeStage(), "logo", 20, 200);
    button->useHandCursor = true;
    hearTouches(*logo);
    Point place;
    button->addTouchListener({this, [&](TouchEvent& event) { place = event.touch()->position; }});

    engine.injectTouch(0, TouchPhase::began, {10, 160});
    engine.injectTouch(1, TouchPhase::began, {40, 160});
    frames();
    EXPECT_THAT(heard, ElementsAre("logo began"));
    EXPECT_EQ(place, (Point{20, 30}));
    EXPECT_TRUE(engine.wantsHandAt({40, 160}));
    EXPECT_FALSE(engine.wantsHandAt({10, 160}));
}
