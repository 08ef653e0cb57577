/*
 * Drives a signed-in client through level rises that the practice server announces, and checks the
 * tip that shows each one. The fixture builds on Walk: a test logs in, rise() plants the old level
 * and sends the new one, and confirm() closes the tip with its button. The later tests take the
 * App Store path, where closing the tip can lead to a rating question, an invitation and a report
 * at the next invoke. The tests share singletons and the list of received requests, so the order
 * of rises, taps and counts matters.
 */
#include "Walk.h"

#include "battle/run/MinorController.h"
#include "core/config/AccountInfo.h"
#include "core/config/ChannelFolders.h"
#include "core/config/PlatformName.h"
#include "core/display/EffectMovie.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "engine/app/Application.h"
#include "guide/tutorial/SingleGuide.h"
#include "home/role/RoleMediator.h"
#include "home/role/UpgradeTip.h"
#include "net/records/login.h"
#include "practice/game/Session.h"
#include "ui/modal/Alert.h"
#include "ui/modal/TipsManager.h"
#include "welfare/activeness/RatingMgr.h"

#include <gmock/gmock.h>

namespace {

constexpr std::string_view okButton = "_N_Button_ok_1";

class LevelUp : public Walk {
protected:
    // The platform changes between the start panel and the login, so the login and all that
    // follows run as the App Store's build.
    void loginFromTheAppStore() {
        reachStartPanel();
        ChannelFolders::PLATFORM_NAME = PlatformName::PLATFORM_APPSTORE;
        login();
    }

    // The old level is written straight into the client because the message carries only the new
    // one. Each case can therefore start at its own level, whatever the case before left behind.
    void rise(int from, int to) {
        AccountInfo::level = from;
        game.session().send(103, SCMD103{to, 0, 100});
        pass(200);
    }

    void confirm() {
        tap(okButton);
        pass(200);
    }

    // Counting also removes the counted requests, so a second call sees only what came in since
    // the first. Requests with other numbers stay in the list.
    long takeCount(int cmd) {
        return std::erase_if(game.requests, [&](const Request& sent) { return sent.cmd == cmd; });
    }

    std::size_t effects() const { return UpgradeTip::getInstance().getClassChildren<EffectMovie>().size(); }
};

} // namespace

TEST_F(LevelUp, ShowsWhatTheRiseBrought) {
    login();
    // The gains are summed over the levels that are left: 38 to 41 adds the rows of 38, 39 and 40.
    const struct {
        int from, to;
        const char *cost, *energy;
    } cases[] = {
        {18, 19, "+1", "+5"},
        {38, 41, "+3", "+40"},  // 10 + 10 + 20: the new level's own row doesn't count
        {14, 16, "+2", "+10"},  // past a level reward
        {99, 102, "+0", "+40"}, // beyond the table
    };
    for (const auto& c : cases) {
        // The first round has no tip to close. The last round's tip stays open on purpose for the
        // checks after the loop.
        if (isShown(okButton))
            confirm();
        rise(c.from, c.to);
        EXPECT_EQ(textOf("_N_Label_lv_1"), "Lv." + std::to_string(c.from));
        EXPECT_EQ(textOf("_N_Label_lv_2"), "Lv." + std::to_string(c.to));
        EXPECT_EQ(textOf("_N_Label_cost_2"), c.cost) << c.from;
        EXPECT_EQ(textOf("_N_Label_cost_3"), c.energy) << c.from;
        EXPECT_EQ(effects(), 1u);
        // Centred on a stage 640 wide, a tip 472 wide starts at 84.
        EXPECT_EQ(UpgradeTip::getInstance().x(), (640 - 472) / 2);
    }
    EXPECT_EQ(textOf("_N_Label_name_1"), "Rowan");
    EXPECT_TRUE(UpgradeTip::getInstance().bitmap("_N_BitmapEx_img_1")->texture());
    // The effect ends by itself; nobody has pressed the button yet.
    pass(600);
    EXPECT_EQ(effects(), 0u);
}

TEST_F(LevelUp, OnlyItsButtonClosesItAndTheTutorialWaitsMeanwhile) {
    login();
    rise(19, 20);
    // A tap beside the button must leave the tip open, and the tutorial stays locked until
    // confirm().
    tap("_N_bitmapex_taskbg");
    EXPECT_TRUE(isShown(okButton));
    EXPECT_FALSE(SingleGuide::InteractiveEnable);

    confirm();
    EXPECT_FALSE(isShown(okButton));
    EXPECT_TRUE(SingleGuide::InteractiveEnable);
    EXPECT_EQ(takeCount(1701), 0);
    EXPECT_EQ(takeCount(4206), 0) << "only the app store's build asks";
}

TEST_F(LevelUp, EachWaitsForTheEndOfABattle) {
    login();
    ASSERT_TRUE(MinorController::getInstance().switchScene(1));
    // Two rises come in at different moments, one during loading and one in the battle, and
    // neither may show before the battle ends.
    rise(17, 18); // while the stage loads
    await("the battle", &MinorController::isSceneShown);
    pass(500);
    EXPECT_FALSE(isShown(okButton));
    rise(18, 20);
    EXPECT_FALSE(isShown(okButton));
    EXPECT_TRUE(SingleGuide::InteractiveEnable) << "the battle has its own lessons";

    tap("_btnReturn");
    // The tips come one at a time in the order of arrival. Closing the first brings the second,
    // which locks the tutorial again and has its own effect.
    for (const char* level : {"Lv.18", "Lv.20"}) {
        waitFor(okButton);
        EXPECT_EQ(textOf("_N_Label_lv_2"), level);
        EXPECT_FALSE(SingleGuide::InteractiveEnable);
        EXPECT_EQ(effects(), 1u);
        confirm();
    }
}

TEST_F(LevelUp, StaysAwayAtALevelRewardAndOnceRemoved) {
    login();
    // A rise that ends exactly at 15 shows no tip, though 14 to 16 in the first test does.
    rise(14, 15);
    EXPECT_FALSE(isShown(okButton));

    // Without the removal, 15 to 16 would be an ordinary rise with a tip.
    RoleMediator::getInstance().onRemove();
    rise(15, 16);
    EXPECT_FALSE(isShown(okButton));
}

TEST_F(LevelUp, TheAppStoreBuildAsksOnceForARiseAcrossARatingLevel) {
    // This must precede the login, as it is the state a new session starts with. With the answer 0
    // no invitation opens, so the loop can confirm one tip after another.
    game.world.initialState.set("ratingAnswer", 0);
    loginFromTheAppStore();
    // A question is due when the rise reaches or passes 20 or 40 from below. Starting at 20
    // doesn't count, and 19 to 41 passes both but asks once.
    const struct {
        int from, to, questions;
    } cases[] = {{18, 19, 0}, {19, 20, 1}, {18, 21, 1}, {20, 21, 0}, {39, 40, 1}, {19, 41, 1}};
    for (const auto& c : cases) {
        rise(c.from, c.to);
        // Nothing is asked while the tip is open; the question goes out when it is closed.
        EXPECT_EQ(takeCount(4206), 0);
        confirm();
        EXPECT_EQ(takeCount(4206), c.questions) << c.from << " to " << c.to;
    }
    EXPECT_TRUE(RatingMgr::getInstance().hasCommented);
    EXPECT_THAT(Alert::openAlerts(), testing::IsEmpty());
}

TEST_F(LevelUp, AnAcceptedInvitationIsReportedOnceAtTheNextInvoke) {
    loginFromTheAppStore();
    // Starts from the wrong value, so that the false below can only come from the server's answer.
    RatingMgr::getInstance().hasCommented = true;
    RatingMgr::getInstance().getCommentState();
    pass(200);
    EXPECT_FALSE(RatingMgr::getInstance().hasCommented);
    EXPECT_THAT(Alert::openAlerts(), testing::IsEmpty()) << "a silent question";

    // The refusal goes first, since it leaves the invitation open for another rise. Accepting
    // makes the server store 0, after which none would come.
    for (const bool accepts : {false, true}) {
        rise(19, 20);
        confirm();
        expectText("OK", LanguageConfig::Get(1264));
        tap(accepts ? "OK" : "CANCEL");
        pass(200);
        EXPECT_EQ(takeCount(4205), 0);
        // Two invokes in a row must still give a single report.
        Application::getInstance().invoked.send();
        Application::getInstance().invoked.send();
        pass(200);
        EXPECT_EQ(takeCount(4205), accepts ? 1 : 0);
        EXPECT_EQ(RatingMgr::getInstance().hasCommented, accepts);
        EXPECT_EQ(TipsManager::current() != nullptr, accepts);
    }
    EXPECT_EQ(game.session().state()["ratingAnswer"].toInt(), 0);
}

TEST_F(LevelUp, AnAcceptedInvitationWaitsForItsOwnAccount) {
    loginFromTheAppStore();
    const auto reportsAtAnInvoke = [&] {
        Application::getInstance().invoked.send();
        pass(200);
        return takeCount(4205);
    };
    // The round with the other account comes last because the server's user id is not set back.
    for (const bool comesBack : {true, false}) {
        // The report in the first round uses up the invitation, so each round needs a fresh
        // answer.
        game.session().state().set("ratingAnswer", 1);
        rise(19, 20);
        confirm();
        tap("OK");
        if (!comesBack)
            game.session().state().set("userId", 10002);
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
        waitFor("loginBackground");
        EXPECT_EQ(reportsAtAnInvoke(), 0);
        EXPECT_FALSE(TipsManager::current()) << "no thanks for a report that nobody got";

        login();
        EXPECT_EQ(reportsAtAnInvoke(), comesBack ? 1 : 0);
        EXPECT_EQ(RatingMgr::getInstance().hasCommented, comesBack);
        // Removes the thanks of the first round, which would otherwise fail the check for no tip
        // in the second.
        TipsManager::hide();
    }
}
