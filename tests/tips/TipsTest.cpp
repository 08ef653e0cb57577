/*
 * Checks the tips that TipsManager opens by name, and the banners and the notice box, which are
 * single instances that show themselves. Many tests set content before the layout has arrived and
 * then wait for a label, since such content must not be lost. Times are passed by hand, so
 * positions and fading can be checked at chosen moments.
 */
#include "core/display/LayerMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/numbers.h"
#include "support/UiTest.h"
#include "tips/ChengjiuTip.h"
#include "tips/SaleTip.h"
#include "tips/SysNotic1.h"
#include "tips/TextTip.h"
#include "tips/TextTip2.h"
#include "tips/TujianHeTip.h"
#include "tips/WarnTip.h"
#include "tips/awards/AwardSource.h"
#include "ui/modal/TipsManager.h"
#include "ui/style/TextureManager.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

constexpr Point besideTheTip{20, 20}, middle{320, 480};

class TipsTest : public UiTest {
protected:
    TipsTest() {
        // TipsManager::show finds a tip by its name, so each has to be registered before a test
        // shows it.
        TipsManager::regist<WarnTip>("WarnTip");
        TipsManager::regist<SaleTip>("SaleTip");
        TipsManager::regist<TextTip>("TextTip");
    }

    // Waits for the label, so it also works while the layout is on its way.
    std::uint32_t warningColor() { return dynamic_cast<TextField&>(*waitFor("_T_label_info")).color(); }

    void offer(SaleTip::Data sale) {
        sale.callBack = {this, [this](std::string_view answer) {
                             // A tip that answers before it has closed leaves " while open" behind
                             // its answer, and the comparison in the test then fails.
                             answers.push_back(std::string(answer) + (TipsManager::current() ? " while open" : ""));
                         }};
        TipsManager::show("SaleTip", sale);
    }

    static void showFadingLine() {
        TipsManager::show("TextTip",
                          TextTip::Data{{120, 72, LanguageConfig::Get(977), 30, 0xFF9900},
                                        {200, 72, LanguageConfig::Get(978), 30, 0xFFF100}},
                          false, 100, 444);
    }

    std::vector<std::string> answers;
};

TEST_F(TipsTest, AWarningTakesTheColourOfItsKeywordFromItsFirstShowingOn) {
    // The third text has both keywords and must be green, so success goes before failure. The last
    // has neither and is white.
    struct {
        const char* text;
        std::uint32_t color;
    } cases[] = {
        {"The purchase failed.", 0xFF0000}, // before the layout has arrived
        {"Saved successfully.", 0x00FF00},
        {"One success, one failure.", 0x00FF00},
        {"Your bag is full.", 0xFFFFFF},
    };
    for (const auto& c : cases) {
        TipsManager::show("WarnTip", c.text);
        expectText("_T_label_info", c.text);
        EXPECT_EQ(warningColor(), c.color) << c.text;
        const Rect bounds = TipsManager::current()->bounds();
        EXPECT_NEAR(bounds.x + bounds.width / 2, middle.x, 1);
        EXPECT_NEAR(bounds.y + bounds.height / 2, middle.y, 1);
        // Each warning takes the place of the one before, so the count stays the same through all
        // four.
        EXPECT_EQ(LayerMgr::TipsLayer->numChildren(), 2); // one tip on one mask
    }
    // A tap on the warning itself closes it and takes the mask away too.
    tap(middle);
    EXPECT_EQ(LayerMgr::TipsLayer->numChildren(), 0);
}

TEST_F(TipsTest, AWarningKeepsWhatItsOwnerSetBeforeTheLayoutArrived) {
    const auto tip = LayerMgr::TipsLayer->add<WarnTip>();
    tip->setData("A success");
    // Replaces the green that the word "success" would have given.
    tip->setColor(0x123456);
    tip->setClick(false);
    EXPECT_EQ(warningColor(), 0x123456u);
    EXPECT_FALSE(isShown("_T_label_click"));
}

TEST_F(TipsTest, ThePriceTipAnswersOnceItHasClosedAndNotForATapBesideIt) {
    offer({.type = SaleTip::GOLD, .money = "1500"});
    // A tap inside the box but on no button neither answers nor closes it, so okBtn can still be
    // tapped.
    tap(middle);
    tap("okBtn");
    offer({.type = SaleTip::GOLD, .money = "1500"});
    tap("cancelBtn");
    offer({.type = SaleTip::GOLD, .money = "1500"});
    tap(besideTheTip);
    // Three offers but two answers: the tap beside the tip closes the last one silently.
    EXPECT_THAT(answers, ElementsAre("okBtn", "cancelBtn"));
    EXPECT_FALSE(TipsManager::current());
}

TEST_F(TipsTest, ThePriceTipCentresItsQuestionIconAndPrice) {
    struct {
        int type;
        const char* icon;
    } cases[] = {{1, "CanvasSkin29"}, {2, "CanvasSkin34"}, {3, "CanvasSkin35"}, {4, "none"}, {0, "none"}};
    for (const auto& c : cases) {
        offer({.type = c.type, .money = "20 each", .content = "Fight for", .okLabel = "Fight"});
        const auto icon = std::dynamic_pointer_cast<BitmapEx>(shown("currency"));
        EXPECT_EQ(icon->texture(), TextureManager::getInstance().getUiTexture(c.icon)) << c.type;
        const Rect lead = shown("lead")->bounds(), price = shown("price")->bounds();
        // The margins on both sides of a box 450 wide are equal: a row of 300 would begin at 75
        // and end at 375.
        EXPECT_NEAR(lead.x, 450 - price.x - price.width, 2);
        // Lead, icon and price follow one another, with 6 in all between them.
        EXPECT_NEAR(price.x, lead.x + lead.width + icon->width() + 6, 0.01);
        EXPECT_NEAR(icon->y() + icon->height(), 53 + lead.height, 0.01);
    }
    // The tip adds the question mark to the price, and uses "Cancel" where no label was given.
    EXPECT_EQ(textOf("lead") + '|' + textOf("price"), "Fight for|20 each ?");
    EXPECT_EQ(textOf("okBtn") + '|' + textOf("cancelBtn"), "Fight|Cancel");

    offer({.type = SaleTip::DIAMOND, .money = "12000", .content = "Challenge the champion again for"});
    // A row too wide to be centred starts at 20 or further in.
    EXPECT_GE(shown("lead")->x(), 20) << "a long row leaves the box";
}

TEST_F(TipsTest, TheFadingLineClosesItselfButNeverItsSuccessor) {
    showFadingLine();
    const auto line = std::dynamic_pointer_cast<Sprite>(TipsManager::current());
    EXPECT_EQ(line->bounds(), (Rect{100, 444, 420, 72}));
    EXPECT_EQ(line->getChildAt(2)->x(), 177);
    pass(1500);
    // The line fades evenly over 3000 ms, so half is left after 1500, and after 3100 it has
    // closed.
    EXPECT_NEAR(line->alpha(), 0.5, 0.03);
    pass(1600);
    EXPECT_FALSE(TipsManager::current());

    showFadingLine();
    const auto replaced = TipsManager::current();
    pass(1000);
    TipsManager::show("WarnTip", "Stay");
    // 3500 ms after the line was shown, past the moment when it would have closed whatever is
    // current.
    pass(2500);
    EXPECT_TRUE(TipsManager::current());
    // 1 - 1000 / 3000 = 0.67: the fading stopped when the line was replaced.
    EXPECT_NEAR(replaced->alpha(), 0.67, 0.03);
}

TEST_F(TipsTest, ABannerSlidesInHoldsAndSlidesOutAndEveryShowBeginsAnew) {
    TextTip2& banner = TextTip2::getInstance();
    banner.showTip("Early", "before the layout");
    expectText("_N_label_title", "Early");

    // In the middle of sliding in, of the hold and of sliding out.
    for (const Millis interruptedAfter : {500, 2000, 3500}) {
        banner.showTip("Old", "news");
        pass(interruptedAfter);
        banner.showTip(LanguageConfig::Get(1810), "You receive Potion x2");
        EXPECT_EQ(textOf("_N_label_content"), "You receive Potion x2");
        Millis now = 0;
        // The banner moves 50 down in the first 1000 ms, rests until 3000 and goes back by 4000,
        // so it is halfway at 500 and at 3500.
        for (const auto& [time, y] : {std::pair{0, 0}, {500, 25}, {1100, 50}, {2900, 50}, {3500, 25}}) {
            // The times count from the show, so only the step since the last one is passed: 1100 -
            // 500 = 600.
            pass(time - std::exchange(now, time));
            EXPECT_EQ(banner.parent(), LayerMgr::TipsLayer);
            EXPECT_NEAR(banner.y(), y, 4) << time << " ms after a show at " << interruptedAfter;
        }
        // 3500 + 650 = 4150, just after its end.
        pass(650);
        EXPECT_FALSE(banner.parent());
    }
}

TEST_F(TipsTest, TheBannersOfFeatsAndCombosShowTheirLastContentAndNothingWithout) {
    struct Attributes : AwardSource {
        std::string attributeText(std::string_view key, double value) const override {
            return std::string(key) + " +" + numberText(value);
        }
    } attributes;
    AwardSource::provide(&attributes);

    ChengjiuTip& feat = ChengjiuTip::getInstance();
    feat.showTip();
    // Waits for the layout, so that the missing parent means no content and not merely a late
    // skin.
    ASSERT_TRUE(passUntil([&] { return feat.skin() != nullptr; }));
    EXPECT_FALSE(feat.parent());
    // Two shows with no time between them: the second content stands, with a prize of 4 * 10 = 40.
    for (const int stages : {5, 10}) {
        feat.vo = {"Clear " + std::to_string(stages) + " stages", 4 * stages};
        feat.showTip();
    }
    pass(1);
    EXPECT_EQ(textOf("_N_label_content") + '|' + textOf("_N_label_prize2"), "Clear 10 stages|40");

    TujianHeTip::getInstance().vo = {"Brothers in Arms", "Attack", 12};
    TujianHeTip::getInstance().showTip();
    // The tip gets "Attack +12" from the AwardSource provided above and puts its own words before
    // it.
    expectText("_N_label_prize", "Set bonus: Attack +12");
    EXPECT_EQ(textOf("_N_label_content"), "Brothers in Arms");
}

TEST_F(TipsTest, TheNoticeBoxWaitsForItsLayoutAndClosesByItsButtonOnly) {
    SysNotic1& box = SysNotic1::getInstance();
    box.showNotic("This server is under maintenance.", "We are back at noon.");
    expectText("_txt2", "We are back at noon.");
    // Shown again while open, the box changes its texts and isn't added a second time, as the
    // count of one child confirms.
    box.showNotic("Closed", "For good");
    tap(besideTheTip);
    EXPECT_EQ(textOf("_txt1") + '|' + textOf("_txt2"), "Closed|For good");
    EXPECT_EQ(LayerMgr::TopLayer->numChildren(), 1);
    tap("_btn");
    EXPECT_FALSE(box.parent());
}

} // namespace
