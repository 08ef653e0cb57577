// Walks with one fault each, run inside a test that listens to their failures.
#include "screens/Screen.h"

#include "core/display/LayerMgr.h"
#include "engine/display/Image.h"
#include "net/CustomSocket.h"
#include "ui/view/ModuleBaseView.h"

#include <gmock/gmock.h>
#include <gtest/gtest-spi.h>

namespace {

// A view of the test's own, over the main screen.
struct Card : ModuleBaseView {
    using ModuleBaseView::bindTouchEvent, ModuleBaseView::setUiRPath;
};

// Opens Screen's protected members to the missteps, which are plain functions outside the class.
struct FaultyWalk : Screen {
    using Screen::expectFault, Screen::game, Screen::loop;

    // Does by hand what the test runner would do, as this walk is no registered test: the misstep
    // takes the place of the body, and TearDown() collects the faults. The card is built first, so
    // each case begins with the same label, picture and empty holder.
    void run(void (*misstep)(FaultyWalk&)) {
        login();
        card = LayerMgr::TipsLayer->add<Card>();
        card->setText("_N_early", "skipped, as the layout is still to come");
        card->setUiRPath("main/mainContainer.ui");
        await("the layout", [&] { return card->skin() != nullptr; });
        // Hides the layout's own controls, so that they add no blemishes to those a case provokes.
        card->skin()->setVisible(false);
        card->add<Image>(Texture::fromColor(100, 30, 0xFF2F564F));
        label = card->add<TextField>(100, 30, "Fits", gameFontName, 20, 0xFFFFFF);
        label->name = "_N_label";
        card->add<BitmapEx>()->name = "_N_holder";
        misstep(*this);
        timeToSettle = 200;
        TearDown();
    }

    // The base class leaves this pure virtual; run() stands in for it.
    void TestBody() override {}

    Ref<Card> card;
    Ref<TextField> label;
};

// The missteps capture nothing, so they convert to plain function pointers. An empty list of
// failures means that the walk must pass.
struct Case {
    const char* name;
    void (*misstep)(FaultyWalk&);
    std::vector<std::string> failures; // some words of each, in order
};

// 38 characters at size 20, for a label of 100 by 30.
constexpr const char* tooLong = "Far too long a text for so small a box";

const Case cases[] = {
    {"MistypedControls",
     [](FaultyWalk& walk) {
         walk.card->setText("_N_lable", "Gold");
         // This control exists, but it is a picture and not a text field.
         walk.card->setText("_N_holder", "Gold");
         walk.card->setShown("_N_shown", true);
         walk.card->hide(walk.card->q("_N_hidden"));
         walk.card->hideLike("_N_star\\d");
         walk.card->bindTouchEvent("_N_tapped", {});
     },
     {"_N_lable", "_N_holder", "_N_shown", "_N_hidden", "_N_star", "_N_tapped"}},
    {"MissingPictures",
     [](FaultyWalk& walk) {
         walk.card->loadTextures("Assets/singleTexture/noSuchFile.png");
         walk.card->setTextureByName("_N_holder", "noSuchFrame");
     },
     {"noSuchFile.png", "_N_holder lacks its picture \"noSuchFrame\""}},
    {"TooManyLines", [](FaultyWalk& walk) { walk.label->setText(tooLong); }, {"_N_label leaves its box"}},
    {"TooLongALine",
     [](FaultyWalk& walk) {
         walk.card->setClipRect(Rect{0, 0, 640, 600}); // as every page has
         // Without wrapping, the text leaves the box at its side instead of at its foot.
         walk.label->setWordWrap(false);
         walk.label->setText(tooLong);
     },
     {"_N_label leaves its box"}},
    {"ALostEnd",
     [](FaultyWalk& walk) {
         walk.label->setAutoScale(true);
         walk.label->setText(tooLong);
     },
     {"_N_label has lost its end"}},
    {"TinyLetters",
     [](FaultyWalk& walk) {
         walk.label->setAutoScale(true);
         // These 21 characters still fit once the letters have shrunk from 20 to 8, so the size is
         // the fault here and not a lost end.
         walk.label->setText("2000000000/2000000000");
     },
     {"_N_label has letters of only 8"}},
    {"TextsInOnePlace",
     [](FaultyWalk& walk) {
         walk.card->add<TextField>(100, 30, "Gold", gameFontName, 20, 0xFFFFFF)->name = "_N_other";
     },
     {"_N_label runs into that of _N_other"}},
    {"TextOffTheStage", [](FaultyWalk& walk) { walk.label->setX(590); }, {"_N_label leaves the stage"}},
    {"TextOffItsPage",
     [](FaultyWalk& walk) {
         walk.card->setClipRect(Rect{0, 0, 640, 600});
         // The box now spans 590 to 690, past the right edge at 640. The page's clip ends there
         // too, and such a clip excuses nothing.
         walk.label->setX(590);
     },
     {"_N_label leaves the stage"}},
    {"RedOnPine",
     [](FaultyWalk& walk) {
         walk.label->setColor(0xFF0000);
         walk.card->add<TextField>(20, 30, ".", gameFontName, 20, 0xFFFFFF)->setX(70); // no outline of the red letters
     },
     {"_N_label stands out by only 2.4 to 1 in FF0000"}},
    {"Placeholders",
     [](FaultyWalk& walk) {
         walk.label->setText("T1203");
         // Set below the label, or the two texts would run into each other as well.
         walk.card->add<TextField>(100, 30, "{0} gold", gameFontName, 20, 0xFFFFFF)->setY(30);
     },
     {"placeholder: \"T1203\"", "placeholder: \"{0} gold\""}},
    {"AForeignText", [](FaultyWalk& walk) { walk.label->setText("金币"); }, {"_N_label is in Chinese: \"金币\""}},
    {"BodiesThatDontFit",
     [](FaultyWalk& walk) {
         walk.game.session().sendFields(2500, "00");
         walk.game.session().sendFields(4300, "01");
         walk.game.session().sendFields(105, "00 00 00 01 00 00 00 00 00 00");
     },
     {"2500 dropped", "shorter than its record SCMD4300", "105 is longer"}},
    {"UnknownCommand", [](FaultyWalk&) { CustomSocket::getInstance().sendMessage(29'999); }, {"command 29999"}},
    {"UncaughtError",
     [](FaultyWalk& walk) { walk.loop.runEvent([] { throw std::runtime_error("a slip"); }); },
     {"a slip"}},
    {"MeantFaultThatStaysAway", [](FaultyWalk& walk) { walk.expectFault("_N_lable"); }, {"did not happen: _N_lable"}},
    {"NothingThatIsMeantOptionalOrClipped",
     [](FaultyWalk& walk) {
         // The first case's fault again, but announced, so it must not be reported.
         walk.expectFault("_N_lable");
         walk.card->setText("_N_lable", "Gold");
         // getChildDeeply() makes a missing control optional, where q() in the first case reports
         // it.
         walk.card->hide(walk.card->getChildDeeply("_N_optional"));
         walk.game.replaceAnswer(29'999, "[]");
         CustomSocket::getInstance().sendMessage(29'999);
         // The clip is the label's own box, so cutting the text there is meant.
         walk.card->setClipRect(walk.label->box());
         walk.label->setWordWrap(false);
         walk.label->setText(tooLong);
     },
     {}},
};

using AWalkFailsOn = testing::TestWithParam<Case>;

// PrintToStringParamName() builds the test's name from this, so the names must be unique and hold
// only letters, digits and underscores.
void PrintTo(const Case& printed, std::ostream* out) {
    *out << printed.name;
}

TEST_P(AWalkFailsOn, AndNamesTheThing) {
    testing::TestPartResultArray results;
    {
        // Takes over the failures for as long as it lives. The walk is a temporary and is gone
        // before the block ends, so what its destructor reports is caught too, while the check
        // below reaches the real test.
        const testing::ScopedFakeTestPartResultReporter listening(&results);
        FaultyWalk().run(GetParam().misstep);
    }
    std::vector<std::string> failures;
    for (int index = 0; index < results.size(); ++index)
        failures.push_back(results.GetTestPartResult(index).message());
    std::vector<testing::Matcher<std::string>> expected;
    for (const std::string& words : GetParam().failures)
        expected.push_back(testing::HasSubstr(words));
    // Compares number and order as well, so one failure too many fails the case.
    EXPECT_THAT(failures, testing::ElementsAreArray(expected));
}

INSTANTIATE_TEST_SUITE_P(Faults, AWalkFailsOn, testing::ValuesIn(cases), testing::PrintToStringParamName());

} // namespace
