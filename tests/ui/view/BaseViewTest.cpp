/*
 * Checks how a view is built from a layout file and how its controls are then found, changed and
 * touched. The fixture writes one small layout with nested and repeated names, and its open()
 * waits until the skin exists, since a layout may arrive frames after it was asked for. Handlers
 * append to one string, so a test compares which ones ran, on which control and in what order.
 * Later tests use a window of the asset pack to check freeing from inside a handler and redrawing
 * after a lost graphics context.
 */
#include "core/assets/GAssetsMgr.h"
#include "core/notify/notifications.h"
#include "support/UiTest.h"
#include "support/scratch.h"
#include "ui/view/SplitBaseView.h"

#include <gmock/gmock.h>

namespace {

// The using line makes these members public, so the tests can call them directly.
struct OpenView : SplitBaseView {
    using BaseView::bindTouchEvent, BaseView::bindTouchEventLike, BaseView::setUiRPath, SplitBaseView::locked;

    void onInitView() override { log += "init "; }

    std::string log;
};

class Views : public UiTest {
protected:
    // "twin" exists twice, inside the group and directly in the skin, to show which one a search
    // prefers. The two slots lie apart, slot_1 at (200, 200) within the group and slot_2 at (400,
    // 200), so a touch can't mean both.
    Views() {
        const std::string label =
            "<component type='Label' visible='true' enabled='true' width='100' height='50' index='9' ";
        putLayout("test.ui", "<ui><component><component type='Sprite' name='group' index='9'>" + label +
                                 "name='twin' text='deep'/>" + label + "name='slot_1' x='200' y='200'/></component>" +
                                 label + "name='twin' text='direct'/>" + label + "name='slot_2' x='400' y='200'/>" +
                                 "<component type='BitmapEx' name='head' index='9'/></component></ui>");
    }

    Ref<OpenView> open(std::string_view layout = "test.ui") {
        const auto view = stage.add<OpenView>();
        view->setUiRPath(layout);
        EXPECT_TRUE(passUntil([&] { return view->skin() != nullptr; }));
        return view;
    }

    TouchHandler note(const std::string& word) {
        // Uses currentTarget, the control the handler is bound to, so the record names that
        // control.
        return {this, [this, word](TouchEvent& event) { heard += word + ':' + event.currentTarget->name + ' '; }};
    }

    static auto throwsWith(const std::string& message) {
        return testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr(message));
    }

    std::string heard;
};

TEST_F(Views, AreBuiltWhenTheFileComesOrAtOnceWhenItIsInMemory) {
    const auto first = make<OpenView>();
    first->addEventListener(BaseView::COMPLETE, {this, [&] { first->log += "complete"; }});
    first->setUiRPath("test.ui");
    // The temporary view is gone at the end of this statement, so the file arrives for an object
    // that no longer exists.
    make<OpenView>()->setUiRPath("test.ui"); // freed while it waits
    // Before the view is built a binding just returns false, while using a control throws.
    EXPECT_FALSE(first->bindTouchEventLike("slot", note("early")));
    EXPECT_THAT([&] { first->t("twin")->setText(""); }, throwsWith("is not built yet"));
    pass(10);
    EXPECT_EQ(first->log, "init complete");

    const auto second = make<OpenView>();
    // The layout is in memory by now, so the view is complete before the call returns. Asking
    // again for the same path must not run onInitView a second time.
    second->setUiRPath("test.ui");
    second->setUiRPath("test.ui");
    EXPECT_EQ(second->log, "init ");
    EXPECT_NE(second->skin(), first->skin());
}

TEST_F(Views, StayEmptyWhenTheirLayoutIsBroken) {
    putInStorage("Assets/Ui/raw.ui", "<ui/>");
    putLayout("torn.ui", "<ui><component>");
    putLayout("odd.ui", "<ui><component><component type='Odd'/></component></ui>");
    // "torn" is cut off in the middle and "odd" has a type nobody knows. "odd.ui" comes twice,
    // since a repeated request must fail like the first. A failed view keeps no half-built
    // children and never reaches onInitView.
    for (const char* layout : {"raw.ui", "torn.ui", "odd.ui", "odd.ui"}) {
        const auto view = make<OpenView>();
        view->setUiRPath(layout);
        pass(10);
        EXPECT_EQ(view->numChildren(), 0) << layout;
        EXPECT_EQ(view->log, "") << layout;
    }
}

TEST_F(Views, FindControlsByNamePatternAndType) {
    const auto view = open();
    // A direct child wins over a deeper one; a second argument moves the start of the search into
    // that container.
    EXPECT_EQ(view->t("twin")->text(), "direct");
    EXPECT_EQ(view->t("twin", view->q("group"))->text(), "deep");
    // slot_1 exists, but inside the group, and getSkinChild looks no deeper than the skin's own
    // children.
    EXPECT_FALSE(view->getSkinChild("slot_1"));
    // The lookup itself doesn't throw: the result tests as false, and the exception with the name
    // and the reason comes when it is used.
    EXPECT_FALSE(view->b("twin"));
    EXPECT_THAT([&] { view->b("twin")->setText(""); },
                throwsWith(R"("twin" of the layout "test.ui" is of another type)"));
    EXPECT_THAT([&] { stage.addChild(view->q("none")); }, throwsWith(R"("none" of the layout "test.ui" is missing)"));

    const auto namesLike = [&](std::string_view pattern) {
        std::string names;
        for (const Ref<DisplayObject>& match : view->getDisplayObjectLike(pattern))
            names += match->name + ' ';
        return names;
    };
    // Matches come from every depth, in the order of the layout. The pattern is a regular
    // expression that may match anywhere in a name, so "o" finds "group" too.
    EXPECT_EQ(namesLike("o"), "group slot_1 slot_2 ");
    EXPECT_EQ(namesLike("^h|_[2-9]$"), "slot_2 head ");
    EXPECT_EQ(view->getClassChildren<TextField>().size(), 4);
    // For Sprite the list holds the skin alone and not the group inside it, while the four labels
    // were found at both depths.
    EXPECT_EQ(view->getClassChildren<Sprite>(), std::vector{view->skin()});
}

TEST_F(Views, ShowHideAndReplaceControls) {
    const auto view = open();
    const Ref<DisplayObject> byName = view->q("slot_1"), asObject = view->q("slot_2");
    byName->setAlpha(0.5);
    asObject->setAlpha(0.5);
    // Accepts names and objects mixed, and skips what doesn't exist. Hiding by object also puts
    // alpha back to 1; hiding by name leaves the 0.5.
    view->hide("slot_1", "none", asObject, view->q("none"));
    EXPECT_FALSE(byName->visible() || asObject->visible());
    EXPECT_EQ(std::pair(byName->alpha(), asObject->alpha()), std::pair(0.5, 1.0));
    // The second argument limits the search to the group, so slot_2 stays hidden.
    view->showLike("slot_", view->q("group"));
    EXPECT_TRUE(view->visible() && byName->visible() && !asObject->visible());

    const auto list = make<Sprite>();
    BaseView::replaceElement(list, asObject);
    // The skin holds group, twin, slot_2 and head, so the new element takes over index 2 along
    // with the position.
    EXPECT_EQ(view->skin()->getChildIndex(list.get()), 2);
    EXPECT_EQ(list->x(), 400);
    EXPECT_FALSE(asObject->parent());
}

TEST_F(Views, OnlyAPictureGivenByNameComesBackAfterAReload) {
    const auto view = open();
    const Ref<Texture> face = Texture::blank(4, 4), mask = Texture::blank(4, 4);
    // No texture of that name exists yet; the name is remembered, and the refill event looks it up
    // again.
    view->setTextureByName("head", "face");
    GAssetsMgr::getInstance().addTexture("face", face);
    view->broadcastEventWith(TextureEventDefine::TEXTURE_REFILL);
    EXPECT_EQ(view->bitmap("head")->texture(), face);

    // A texture given directly must also wipe the remembered name, or the next refill would bring
    // "face" back.
    view->setTextureByName("head", mask);
    view->broadcastEventWith(TextureEventDefine::TEXTURE_REFILL);
    EXPECT_EQ(view->bitmap("head")->texture(), mask);
}

TEST_F(Views, CountAReleaseAsATapByTheHitRule) {
    const auto view = open();
    view->bindTouchEvent("slot_1", note("replaced"));
    // A new binding replaces the earlier one for the same control, so "replaced" is never heard.
    // The unknown name is passed over.
    view->bindTouchEvent({"none", "slot_1"}, note("tap"));
    // The control begins at (200, 200) and measures 100 by 50. A release counts up to that far
    // from its origin, edge included, if both distances point the same way: (100, 150) is -100 and
    // -50 and counts, (150, 225) is -50 and 25 and doesn't. At scale 0.5 the origin is (100, 100),
    // and (200, 150) still counts although the control shown ends at (150, 125).
    const struct {
        double scale;
        Point release;
        bool counts;
    } cases[] = {
        {1, {250, 225}, true},  {1, {300, 250}, true},  {1, {301, 225}, false},
        {1, {100, 150}, true},                                                   // where a mirrored control would lie
        {1, {150, 225}, false}, {1, {250, 175}, false}, {0.5, {200, 150}, true}, // the size is not scaled
    };
    for (const auto& c : cases) {
        view->setScale(c.scale);
        press(*view->q("slot_1"));
        moveTo(c.release);
        release();
        EXPECT_EQ(std::exchange(heard, {}), c.counts ? "tap:slot_1 " : "") << c.release.x << ", " << c.release.y;
    }

    press(*view->q("slot_1"));
    // A touch taken away by the system ends without a tap.
    engine.loseTouches();
    frames();
    EXPECT_EQ(heard, "");
}

TEST_F(Views, CountATapBesideAThumbThatStirsOnTheSameControl) {
    constexpr int finger = 0, thumb = 1;
    const auto view = open();
    view->bindTouchEvent("slot_1", note("tap"));
    press({210, 210}, thumb);
    press({280, 240}, finger);
    // The thumb's movement is the latest event on the control, yet the release of the other finger
    // must still be matched with its own press.
    engine.injectTouch(thumb, TouchPhase::moved, engine.toScreen({211, 210}));
    release(finger);
    EXPECT_EQ(heard, "tap:slot_1 ");
}

// Two fingers may lie on two buttons, the first of which spends what the second needs.
TEST_F(Views, CountNoTapOnWhatIsSwitchedOffUnderTheFinger) {
    const auto view = open();
    view->bindTouchEvent("slot_1", note("tap"));
    press(*view->q("slot_1"));
    view->q("slot_1")->touchable = false;
    release();
    EXPECT_EQ(heard, "");
}

TEST_F(Views, ANameWinsTheTapAndAPatternTheMoves) {
    const auto view = open();
    view->bindTouchEvent("slot_1", note("name"), note("nameMove"));
    view->bindTouchEventLike("slot_", note("like"), note("likeMove"));
    // slot_1 has both bindings: its moves go to the pattern's handler and its tap to the name's.
    // slot_2 is known to the pattern alone, which gets both.
    for (const double x : {210, 410}) {
        press({x, 210});
        moveTo({x + 5, 210});
        release();
    }
    EXPECT_EQ(heard, "likeMove:slot_1 name:slot_1 likeMove:slot_2 like:slot_2 ");
}

TEST_F(Views, AWindowOfThePackMayBeFreedByItsOwnButton) {
    auto window = open("kit/window.ui");
    const WeakRef<OpenView> watched = window;
    window->setText("_N_label_title", "Letters");
    expectText("_N_label_title", "Letters");
    window->addEventListener(PushButton::TRIGGERED, {this, [this] { heard += "button "; }});
    window->bindTouchEvent("_N_btn_close", {this, [&] {
                                                heard += "view ";
                                                // Empties the test's reference first, then removes
                                                // and disposes the view while its own handler is
                                                // running. The view has to last until the handler
                                                // returns, and the weak reference shows that nothing
                                                // holds it afterwards.
                                                std::exchange(window, nullptr)->removeFromParent(true);
                                            }});
    tap("_N_btn_close");
    frames();
    EXPECT_EQ(heard, "button view ");
    EXPECT_TRUE(watched.expired());
}

TEST_F(Views, LookTheSameAfterALostGraphicsContext) {
    const Picture empty = screenshot();
    open("kit/window.ui");
    frames();
    const Picture before = screenshot();
    loseContext();
    pass(100);
    // Without this check two blank pictures would pass as equal.
    EXPECT_TRUE(before != empty);
    EXPECT_TRUE(screenshot() == before);
}

TEST_F(Views, AnnounceASplitWithinTheCallUnlessLocked) {
    const auto view = make<OpenView>();
    view->addEventListener(SplitBaseView::SPLIT_COMPLETED,
                           {this, [&] { heard += std::to_string(view->splitStatus()); }});
    view->splitBack();
    view->splitBorn();
    view->locked = true;
    EXPECT_THROW(view->splitBack(), std::logic_error);
    // One digit for each split, added while the call runs: 1 for splitBack and 0 for splitBorn.
    // The locked call throws before it changes the status or sends an event.
    EXPECT_EQ(heard, "10");
    EXPECT_EQ(view->splitStatus(), SplitBaseView::SPLIT_BORN);
}

} // namespace
