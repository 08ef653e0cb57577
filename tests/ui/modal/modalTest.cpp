/*
 * Tries out tips, alert boxes and the busy indicator on a stage of 640 by 960. TipsManager has one
 * current tip at a time, made from the class registered under a key, and a new one takes the place
 * of the old. Alerts may be open together and share a mask, which moves as they close. The
 * fixtures gather the announcements and answers in order, so the tests can also tell when
 * something was reported twice or not at all.
 */
#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "engine/display/Quad.h"
#include "support/UiTest.h"
#include "support/scratch.h"
#include "ui/modal/Alert.h"
#include "ui/modal/Loading.h"
#include "ui/modal/TipsManager.h"
#include "ui/view/SplitBaseView.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Lies outside the boxes and the centred tips, so a tap here meets the mask or, without one,
// whatever is beneath.
constexpr Point corner{5, 5};

struct PlainTip : Quad {
    PlainTip() : Quad(201, 100) {}
    void setData(const Payload& data) { name = data.toText(); }
    // Leaves a mark that a test can still read through its own reference after the tip has been
    // taken down.
    void dispose() override { name = "disposed"; }
};

// The flag goes into splittable, and with it on the tip stays at 0, 0 instead of being centred.
template <bool placesItself>
struct LayoutTip : SplitBaseView {
    void setData(const Payload&) {
        splittable = placesItself;
        setUiRPath("tip.ui");
    }
};

struct BrokenTip : PlainTip {
    BrokenTip() { throw std::runtime_error("broken"); }
};

class ModalTips : public UiTest {
protected:
    ModalTips() {
        TipsManager::regist<PlainTip>("WarnTip");
        GameDispatcher::addNotify("welfare_award_show",
                                  {this, [this](Event& event) { announced.push_back(event.data.get<bool>()); }});
    }

    static Point place() { return {TipsManager::current()->x(), TipsManager::current()->y()}; }

    Sprite& layer = *LayerMgr::TipsLayer;
    std::vector<bool> announced;
};

class Alerts : public UiTest {
protected:
    Ref<Alert> ask(int flags, bool modal = false) {
        return Alert::show("Sure?", {.flags = flags, .modal = modal, .closeHandler = onAnswer});
    }

    std::vector<int> answers;
    const Alert::CloseHandler onAnswer{this, [this](const CloseEvent& event) { answers.push_back(event.detail); }};
};

} // namespace

TEST_F(ModalTips, ANewTipReplacesTheOldAndATapOnTheMaskClosesIt) {
    TipsManager::show("WarnTip", "first");
    const auto first = TipsManager::current();
    TipsManager::show("WarnTip", "second");
    EXPECT_EQ(first->name, "disposed");
    // The mask and the new tip; the old tip is gone, and index 1 puts the new one above the mask.
    EXPECT_EQ(layer.numChildren(), 2);
    EXPECT_EQ(layer.getChildAt(1)->name, "second");
    tap(corner);
    EXPECT_EQ(layer.numChildren(), 0);

    TipsManager::show("WarnTip", "without a mask", false);
    tap(corner);
    EXPECT_EQ(layer.numChildren(), 1);
    TipsManager::hide();
    EXPECT_EQ(layer.numChildren(), 0);
    // Three tips opened and three closed make four announcements, not six.
    EXPECT_THAT(announced, ElementsAre(true, true, false, true));
}

TEST_F(ModalTips, IsCentredUnlessPlaced) {
    // Both coordinates are needed to place a tip; with one at -1 the other is ignored as well. The
    // centre is (640 - 201) / 2 = 219.5, cut to 219, and (960 - 100) / 2 = 430.
    TipsManager::show("WarnTip", "text", true, 10, -1);
    EXPECT_EQ(place(), (Point{219, 430}));
    TipsManager::show("WarnTip", "text", true, 10, 20);
    EXPECT_EQ(place(), (Point{10, 20}));

    putLayout("tip.ui", R"(<layout><component type="Sprite"><component type="Canvas" name="board" styleName="Board"
        x="0" y="0" width="400" height="200" scaleX="1" scaleY="1" visible="true"/></component></layout>)");
    TipsManager::regist<LayoutTip<false>>("Late");
    TipsManager::regist<LayoutTip<true>>("Split");
    TipsManager::show("Late", 1);
    // The size of this tip is known once its layout has loaded, so the centre can be checked only
    // then: (640 - 400) / 2 and (960 - 200) / 2.
    ASSERT_TRUE(passUntil([&] { return layer.findByName("board") != nullptr; }));
    EXPECT_EQ(place(), (Point{120, 380}));
    TipsManager::show("Split", 1);
    EXPECT_EQ(place(), Point());
}

TEST_F(ModalTips, ShowsNothingWithoutDataOrAWorkingClass) {
    TipsManager::regist<BrokenTip>("Broken");
    // The fixture has already taken this key and the first class stays, so the tips below are
    // still PlainTip.
    TipsManager::regist<BrokenTip>("WarnTip");
    TipsManager::show("WarnTip", "stays");
    TipsManager::show("WarnTip", "");
    TipsManager::show("WarnTip", nullptr);
    TipsManager::show("", "text");
    EXPECT_TRUE(isShown("stays"));

    TipsManager::unRegist("WarnTip");
    for (const char* key : {"Broken", "WarnTip"}) {
        // Unlike the calls without data or a key, these take the old tip down even though nothing
        // can replace it.
        TipsManager::show(key, "text");
        EXPECT_EQ(layer.numChildren(), 0) << key;
    }
    EXPECT_THAT(announced, ElementsAre(true));
}

TEST_F(ModalTips, AClosedGateShowsTheWarningTip) {
    putInStorage("Assets/Config/LoadJIT/sys_open.xml", R"(<root><item id="1" lv="50" enopen_des="Later"/></root>)");
    // The refusal shows its text under the "WarnTip" key, so the fixture's PlainTip receives it
    // and keeps it as its name.
    EXPECT_FALSE(EntryMgr::getInstance().checkOpenAndShowTip(1));
    ASSERT_TRUE(TipsManager::current());
    EXPECT_THAT(TipsManager::current()->name, testing::HasSubstr("Later"));
}

TEST_F(Alerts, PlacesItsButtonsInAFixedOrderAndReportsTheirFlags) {
    // The place depends on the button and not on the order of the flags: OK and YES stand left at
    // 33, CANCEL and NO right at 203, and a single button is centred at (370 - 150) / 2. The
    // detail reported is the button's own flag.
    struct {
        int flags;
        const char *name, *label;
        double x;
        int detail;
    } cases[] = {
        {Alert::OK, "OK", "OK", 110, 4},
        {Alert::CANCEL | Alert::OK, "OK", "OK", 33, 4},
        {Alert::CANCEL | Alert::OK, "CANCEL", "Cancel", 203, 8},
        {Alert::NO | Alert::YES, "YES", "Yes", 33, 1},
        {Alert::NO | Alert::YES, "NO", "No", 203, 2},
    };
    for (const auto& c : cases) {
        const auto box = ask(c.flags);
        EXPECT_EQ(box->bounds(), (Rect{135, 380, 370, 200}));
        EXPECT_EQ(shown(c.name)->bounds(), (Rect{c.x, 113, 150, 57}));
        EXPECT_EQ(textOf(c.name), c.label);
        tap(c.name);
        EXPECT_THAT(std::exchange(answers, {}), ElementsAre(c.detail));
        EXPECT_FALSE(box->parent());
    }
}

TEST_F(Alerts, APressThatIsDraggedOffItsButtonIsNoAnswer) {
    ask(Alert::OK | Alert::CANCEL, true);
    const Rect button = shown("OK")->getBounds(nullptr);
    const Point middle{button.x + button.width / 2, button.y + button.height / 2};
    // Letting go 200 below the button gives no answer and leaves the box open for the second try,
    // while 20 below still counts as a press.
    drag(middle, {middle.x, button.bottom() + 200});
    EXPECT_THAT(answers, IsEmpty());
    pass(150); // no finger is back sooner
    drag(middle, {middle.x, button.bottom() + 20});
    EXPECT_THAT(answers, ElementsAre(Alert::OK));
}

TEST_F(Alerts, CarriesItsCallersLabelsAndData) {
    // Set before the box opens, this fills the label that para leaves out; OKLabel is given for
    // the one box.
    Alert::setCancelLabel("Never");
    CloseEvent answer;
    Alert::show("Pay?", {.flags = Alert::OK | Alert::CANCEL,
                         .width = 390,
                         .para = {.OKLabel = "Pay", .data = 10},
                         .closeHandler = {this, [&](const CloseEvent& event) { answer = event; }}});
    EXPECT_EQ(textOf("OK"), "Pay");
    EXPECT_EQ(textOf("CANCEL"), "Never");
    tap("OK");
    EXPECT_EQ(answer.param.data.toInt(), 10);
}

TEST_F(Alerts, OnlyOkAndYesAgree) {
    for (const auto& [button, agrees] : {std::pair("OK", true), {"YES", true}, {"NO", false}, {"CANCEL", false}}) {
        bool agreed = false;
        Alert::show("Pay?", {.agreed = {this, [&] { agreed = true; }}})->removeAlert(button);
        EXPECT_EQ(agreed, agrees) << button;
    }
}

TEST_F(Alerts, ATapOnTheMaskRefusesEveryBoxThatCanBeRefused) {
    // This box has only OK, so the mask cannot refuse it. The other two are refused in the order
    // they were opened, and the one with both NO and CANCEL answers NO.
    const auto notice = ask(Alert::OK, true);
    ask(Alert::OK | Alert::CANCEL);
    ask(Alert::NO | Alert::CANCEL, true);
    tap(Point{320, 400});
    EXPECT_THAT(answers, IsEmpty());
    tap(corner);
    EXPECT_THAT(answers, ElementsAre(Alert::CANCEL, Alert::NO));
    EXPECT_THAT(Alert::openAlerts(), ElementsAre(notice));
    for (const Point point : {Point{0, 0}, Point{639, 959}})
        EXPECT_TRUE(notice->contains(stage.hitTest(point))); // the mask has gone back under it
    notice->removeAlert("OK");
    // With the last modal box gone no mask is left, and the corner belongs to the stage again.
    EXPECT_EQ(stage.hitTest(corner), &stage);
}

TEST_F(Alerts, ClosesOnceWhateverItsHandlerDoes) {
    Ref<Alert> box, next;
    // Does what a handler might do at the worst moment: closes its own box again, opens another
    // and throws. The box must already count as closed when this runs, or the second removeAlert()
    // would answer twice.
    const auto careless = [&](const CloseEvent& event) {
        onAnswer(event);
        box->removeAlert("OK");
        next = ask(Alert::OK, true);
        throw std::runtime_error("careless");
    };
    box = Alert::show("Sure?", {.modal = true, .closeHandler = {this, careless}});
    // The name matches no button, so the box closes with -1, and the "OK" that follows finds it
    // closed.
    box->removeAlert("other");
    box->removeAlert("OK");
    EXPECT_THAT(answers, ElementsAre(-1));
    EXPECT_THAT(Alert::openAlerts(), ElementsAre(next));
    EXPECT_TRUE(next->contains(stage.hitTest(corner)));
    EXPECT_THAT(takeUncaughtErrors(), testing::SizeIs(1));
}

TEST_F(Alerts, KeepsAnyTextReadableAndClearOfTheButtons) {
    std::string text;
    for (int sentences = 1; sentences < 8; ++sentences) {
        // The first round shows a short question, but its sentence is already in text, so the
        // second round has two.
        text += "Assets/Ui/equipment/composition.ui was not found. ";
        const auto box = Alert::show(sentences == 1 ? "The link was lost. Try again?" : text);
        const auto& message = dynamic_cast<const TextField&>(*box->getChildAt(1));
        EXPECT_GE(message.fontSize(), sentences == 1 ? 28 : 22);
        EXPECT_LE(message.textWidth(), 330);
        EXPECT_LT(message.y() + message.textBounds().bottom(), shown("OK")->y()) << sentences;
        // The short question alone fits the usual height of 200; longer texts make the box grow,
        // so they stay above the button.
        EXPECT_EQ(box->height() == 200, sentences == 1);
    }
}

TEST_F(Alerts, StayUsableAboveTheBusyIndicatorWhichBlocksTheRest) {
    int touches = 0;
    LayerMgr::UILayer->add<Quad>(640, 960)->addTouchListener({this, [&] { ++touches; }});
    Loading::Show();
    Loading::Init();
    Loading::Show();
    loadAssets({"Assets/MainUI/loading.atf", "Assets/MainUI/loading.xml"});
    // Loading the pictures does not make up for the earlier calls; Show() has to be called again.
    EXPECT_FALSE(Loading::isPlaying()); // both came too early

    Loading::Show();
    Loading::Show();
    EXPECT_TRUE(Loading::isPlaying());
    tap(corner);
    EXPECT_EQ(touches, 0);
    ask(Alert::OK);
    tap("OK");
    EXPECT_THAT(answers, ElementsAre(Alert::OK));

    // One Hide() ends both Shows, as they are not counted, and touches reach the layer below
    // again.
    Loading::Hide();
    EXPECT_FALSE(Loading::isPlaying());
    tap(corner);
    EXPECT_GT(touches, 0);
}
