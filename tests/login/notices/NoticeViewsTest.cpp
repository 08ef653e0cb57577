/*
 * Checks the three kinds of notice that appear over the pages: the marquee, the banner and the
 * countdown to a shutdown. Timers follow the engine's frames and the server's clock is set to a
 * fixed moment, so positions can be compared exactly and durations counted in frames. Most tests
 * stack a few texts, take hold of the line that shows them, and step through frames while its text
 * or place changes.
 */
#include "core/assets/GAssetsMgr.h"
#include "core/color/ColorTxt.h"
#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "core/time/TimeMgr.h"
#include "core/time/TimerManage.h"
#include "home/joinHome.h"
#include "login/notices/CloseNoticeTip.h"
#include "login/notices/SysNotic.h"
#include "login/notices/SysNoticTop.h"
#include "support/CopyScreenDouble.h"
#include "support/UiTest.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::Pair;

// In whole seconds, while setServerTime takes milliseconds. The factor 1000.0 makes the product a
// double, as it would not fit into a 32-bit int.
constexpr int now = 2'000'000'000;
// The part between the # signs is a name with its colour, and only the name is displayed. The text
// is also wider than the stage's 640, which the tests of long lines need.
constexpr const char* longNews = "#Rowan#0xffd569# has summoned a fabled dragon rider from the far snow peaks!";

class NoticeViewsTest : public UiTest {
protected:
    NoticeViewsTest() {
        TimerManage::getInstance().followEngineFrames();
        TimeMgr::getInstance().setServerTime(now * 1000.0);
    }

    Ref<ColorTxt> lineNamed(std::string_view name) { return std::dynamic_pointer_cast<ColorTxt>(waitFor(name)); }

    // Each text that passes, with its frames, until the line leaves the stage.
    std::vector<std::pair<std::string, int>> watch(const ColorTxt& line) {
        std::vector<std::pair<std::string, int>> seen;
        // The limit ends the loop should the line never leave. Equal texts in a row are counted as
        // one entry, so texts have to differ to be told apart.
        for (int frame = 0; line.stage() && frame < 5000; ++frame, frames()) {
            if (seen.empty() || seen.back().first != line.text())
                seen.emplace_back(line.text(), 0);
            ++seen.back().second;
        }
        return seen;
    }

    // The moment is a point in server time, in seconds, although the field it goes into is called
    // leftTime.
    static void announceShutdown(const char* text, int moment) {
        CloseNoticeTip& notice = CloseNoticeTip::getInstance();
        notice.desc = text;
        notice.leftTime = moment;
        notice.showTip();
    }
};

TEST_F(NoticeViewsTest, TheMarqueeKeepsItsPaceWhileHiddenAndGivesWayOnceItsEndHasLeft) {
    SysNotic::getInstance().stackNotic(longNews);
    SysNotic::getInstance().stackNotic("Next");
    const auto line = lineNamed("marquee");
    EXPECT_EQ(line->x(), 640);
    EXPECT_EQ(line->y(), 812);

    GameDispatcher::sendNotify("MAIN_SYS_NOTIC_CHANGE", false);
    // The line covers 2 pixels a frame, so 300 hidden frames take it from 640 to 40, where it
    // reappears.
    frames(300);
    EXPECT_FALSE(isShown("marquee"));
    GameDispatcher::sendNotify("MAIN_SYS_NOTIC_CHANGE", true);
    EXPECT_EQ(shown("marquee")->x(), 40);

    const double width = line->_width;
    ASSERT_GT(width, 640);
    // The line has left only when its x is below minus its width. The next text may start in the
    // frame after that and not before.
    while (line->x() >= -width)
        frames();
    EXPECT_THAT(line->text(), testing::StartsWith("Rowan has"));
    frames();
    EXPECT_EQ(line->text(), "Next");
    EXPECT_EQ(line->x(), 640);
}

TEST_F(NoticeViewsTest, ABattleHidesEvenTheFirstMarqueeOfTheRun) {
    joinHome(); // which tells of battles
    CopyScreenDouble battle;
    battle.shown = true;
    SysNotic::getInstance().stackNotic("First");
    EXPECT_FALSE(isShown("marquee"));
    // The notification decides here, even though the battle still counts as shown.
    GameDispatcher::sendNotify("MAIN_SYS_NOTIC_CHANGE", true);
    EXPECT_TRUE(isShown("marquee"));
}

TEST_F(NoticeViewsTest, ABattleHidesTheBannerButItsResultHidesNoFurtherNews) {
    joinHome();
    CopyScreenDouble battle;
    SysNoticTop::getInstance().stackNotic("old");
    const auto line = lineNamed("news");
    battle.shown = true;
    GameDispatcher::sendNotify("MAIN_SYS_NOTIC_CHANGE", false);
    EXPECT_FALSE(isShown("news"));

    // The battle is over, but nothing has announced that notices may show again. A new text has to
    // bring the banner back all the same.
    battle.shown = false;
    SysNoticTop::getInstance().stackNotic("new");
    while (line->text() == "old")
        frames();
    EXPECT_TRUE(isShown("news"));
}

TEST_F(NoticeViewsTest, FiveNoticesWaitAndTheSixthIsDropped) {
    SysNotic& marquee = SysNotic::getInstance();
    // "a" is on its way at once, "b" to "f" fill the five places, and the seventh text is lost. As
    // soon as "b" starts, a place is free for "g".
    for (const char* text : {"a", "b", "c", "d", "e", "f", "dropped"})
        marquee.stackNotic(text);
    const auto line = lineNamed("marquee");
    while (line->text() == "a")
        frames();
    marquee.stackNotic("g");

    std::string passed;
    for (const auto& [text, frameCount] : watch(*line))
        passed += text;
    EXPECT_EQ(passed, "bcdefg");
    EXPECT_FALSE(marquee.parent());
}

TEST_F(NoticeViewsTest, TheBannerHurriesWhileTwoStillWait) {
    SysNoticTop& banner = SysNoticTop::getInstance();
    // The first text is watched to its end, so that the layout is there before the frames of the
    // others are counted.
    banner.stackNotic("before the layout");
    const auto line = lineNamed("news");
    EXPECT_EQ(watch(*line).size(), 1u);

    for (const char* text : {"a", "b", "c", "d"})
        banner.stackNotic(text);
    EXPECT_EQ(banner.y(), 115);
    // The pace is set when a text begins. "b" begins with "c" and "d" waiting and takes 121 frames
    // instead of 201; "a" began before the others were stacked.
    EXPECT_THAT(watch(*line), ElementsAre(Pair("a", 201), Pair("b", 121), Pair("c", 201), Pair("d", 201)));
}

TEST_F(NoticeViewsTest, ALineBreakMakesTheBannerHigherAndKeepsTheMarqueeInItsRow) {
    constexpr const char* twoLines = "The gates are open.\r\nCome in!";
    SysNoticTop::getInstance().stackNotic(twoLines);
    lineNamed("news");
    // One line puts the banner at 115, so the second line moves it up by 10.
    EXPECT_EQ(SysNoticTop::getInstance().y(), 105);
    EXPECT_EQ(shown("_N_canvas_bg")->height(), 76);

    SysNotic::getInstance().stackNotic(twoLines);
    EXPECT_EQ(lineNamed("marquee")->_row, 1);
}

TEST_F(NoticeViewsTest, ALongBannerSlidesToItsEndAndComesBackUnlessHurried) {
    for (const char* text : {longNews, longNews, "c"})
        SysNoticTop::getInstance().stackNotic(text);
    const auto line = lineNamed("news");
    // Negative, because the text is wider than its label: at this x the end of the text meets the
    // label's right edge.
    const double end = shown("_N_label_text")->width() - line->_width;
    ASSERT_LT(end, 0);
    frames(110);
    EXPECT_DOUBLE_EQ(line->x(), end);
    while (line->x() == end)
        frames();
    frames(45);
    EXPECT_NEAR(line->x(), end, 8);
    frames(50);
    EXPECT_EQ(line->x(), 0);
}

TEST_F(NoticeViewsTest, AFoldedBannerStaysFoldedUntilItsIconIsTapped) {
    SysNoticTop::getInstance().stackNotic("first");
    const auto line = lineNamed("news");
    tap("_N_bitmap_close");
    // Lets the first text run out, so that the second one arrives at a banner already folded.
    watch(*line);

    SysNoticTop::getInstance().stackNotic("second");
    for (const bool unfolded : {false, true}) {
        for (const char* part : {"news", "_N_canvas_bg", "_N_bitmap_close"})
            EXPECT_EQ(isShown(part), unfolded) << part;
        tap("_N_bitmap_lb");
    }
}

TEST_F(NoticeViewsTest, OneShutdownNoticeCountsDownToTheLatestMoment) {
    // 3726 seconds are 1 hour, 2 minutes and 6 seconds, and the text awaited is that of one second
    // later.
    announceShutdown("The stage is being repainted. Please finish your battles; we will be back within the hour.",
                     now + 3726);
    expectText("_N_label_time", "The realm closes in 01h 02m 05s");

    // The new announcement takes over text and moment of the one on display. Below an hour the
    // hours are left out, and the layer still holds a single notice.
    announceShutdown("Sooner!", now + 3);
    EXPECT_EQ(textOf("_N_label_content"), "Notice: Sooner!");
    expectText("_N_label_time", "The realm closes in 00m 01s");
    EXPECT_EQ(LayerMgr::TipsLayer->numChildren(), 1);
    // A touch on the notice reaches the stage behind it, so it blocks nothing during the
    // countdown.
    EXPECT_EQ(stage.hitTest(shown("_N_label_time")->localToGlobal({5, 5})), &stage);
    pass(2100);
    EXPECT_EQ(LayerMgr::TipsLayer->numChildren(), 0);
    EXPECT_EQ(CloseNoticeTip::getInstance().leftTime, 0);

    announceShutdown("", now + 60);
    EXPECT_EQ(LayerMgr::TipsLayer->numChildren(), 0);
}

TEST_F(NoticeViewsTest, ALogoutEndsTheShutdownNoticeAndTheNextOneHasItsTexturesAgain) {
    CloseNoticeTip& notice = CloseNoticeTip::getInstance();
    announceShutdown("Still loading", now + 60);
    // Disposed of while its skin is still loading. The skin arrives later and must not put the
    // notice back on the stage.
    notice.dispose();
    ASSERT_TRUE(passUntil([&] { return notice.skin() != nullptr; }));
    EXPECT_FALSE(notice.parent());

    announceShutdown("Counting", now + 60);
    EXPECT_TRUE(notice.parent());
    notice.dispose();
    EXPECT_FALSE(notice.parent());
    GAssetsMgr& assets = GAssetsMgr::getInstance();
    // Drops the textures while no notice is displayed. The next announcement has to load the atlas
    // again and give its picture the new texture, not one that went with the old atlas.
    assets.clearStackTexture();
    ASSERT_FALSE(assets.hasTextureAltas("main"));

    announceShutdown("Again", now + 60);
    expectText("_N_label_content", "Notice: Again");
    ASSERT_TRUE(passUntil([&] { return assets.hasTextureAltas("main"); }));
    EXPECT_EQ(notice.bitmap("_N_bitmap_sign")->texture(), assets.getTextureFromAtlas("main", "notice_hourglass"));
}

} // namespace
