// What comes unasked leaves the player alone while he loads, watches a battle or reads its result. Afterwards he is
// told all of it, one thing after the other.
#include "battle/run/MinorController.h"
#include "core/display/LayerMgr.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/records/achievements.h"
#include "net/records/items.h"
#include "net/records/summon.h"
#include "net/records/village.h"
#include "practice/rules/levels.h"
#include "support/StageWalk.h"
#include "tips/ChengjiuTip.h"
#include "tips/awards/AwardItem.h"
#include "tips/awards/AwardSource.h"
#include "tips/awards/awardRules.h"

#include <gmock/gmock.h>

#include <algorithm>

using testing::ElementsAre;

namespace {

constexpr int receivedTitle = 416, contentsTitle = 417;
constexpr int startingHero = 102, otherHero = 105;
// Each window is recognised by a node that it alone shows, in most cases the button that closes
// it.
constexpr std::string_view closeList = "_btn", closeLevel = "_N_Button_ok_1", closeLevelReward = "closeBtn",
                           closeExpeditions = "_close", closeNewHero = "_N_btn_close", closeResult = "_L_btn_close_1",
                           closeHero = "_N_BitmapEx_back", closeBulletins = "_btnConfirm",
                           featReward = "_N_label_prize2";

class NewsWalk : public StageWalk<Walk> {
protected:
    void beginBattle() {
        ASSERT_TRUE(MinorController::getInstance().switchScene(1));
        await("the battle", &MinorController::isSceneShown);
    }
    void leaveBattle() {
        tap("_btnReturn");
        pass(500);
    }

    void closeTheHero() {
        waitFor(closeHero);
        pass(500);
        tapAndWait(closeHero);
    }

    // Message 1299 tells of rewards received and may have to wait; 1298, used further down, lists
    // what a pack holds and is shown at once.
    void reward(int type, int id, int count) { push(1299, SCMD1299{{{type, id, count}}}); }

    // The title of the reward list that lies on top, and "name first line" of its rows. Nothing without a list.
    std::vector<std::string> listOnTop() {
        pass(500);
        if (!isShown("_txt1") || !isShown(closeList))
            return {};
        std::vector<std::string> texts{textOf("_txt1")};
        // The search starts at the parent of the close button, so rows elsewhere on the stage are
        // not counted.
        for (const Ref<AwardItem>& row : BaseView().getClassChildren<AwardItem>(share(shown(closeList)->parent())))
            texts.push_back(row->t("_txt2")->text() + ' ' + row->t("_txt3")->text());
        return texts;
    }

    // In the order in which the player is told, each closed before the next can come.
    std::vector<std::string_view> tellsOneByOne() {
        constexpr std::string_view windows[] = {closeList, closeLevel, closeLevelReward, closeExpeditions,
                                                closeNewHero};
        std::vector<std::string_view> told;
        // Stops after as many windows as there are kinds, so one that keeps coming back fails the
        // comparison and does not hang the test.
        while (told.size() < std::size(windows)) {
            pass(500);
            std::vector<std::string_view> open;
            std::ranges::copy_if(windows, std::back_inserter(open), [this](auto button) { return isShown(button); });
            if (open.empty())
                break;
            // Two windows at once are reported, but the walk goes on with the first of them.
            EXPECT_EQ(open.size(), 1u);
            told.push_back(open.front());
            tap(open.front());
        }
        return told;
    }
};

TEST_F(NewsWalk, WhatAPackHoldsIsNeverListedWithWhatWasReceived) {
    login();
    beginBattle();
    // The two sums of gold become one row, 100 + 50 = 150, which stays in the place of the first.
    reward(AwardType::gold, 0, 100);
    reward(AwardType::wood, 0, 3);
    reward(AwardType::gold, 0, 50);
    push(1298, SCMD1298{{{AwardType::crystals, 0, 7}}}); // asked for before the battle
    EXPECT_THAT(listOnTop(), ElementsAre(text(contentsTitle), "Crystals x7"));
    tap(closeList);
    // The contents could be read during the battle, but closing them must not let the waiting
    // rewards through.
    EXPECT_THAT(listOnTop(), ElementsAre());

    leaveBattle();
    EXPECT_THAT(listOnTop(), ElementsAre(text(receivedTitle), "Gold x150", "木材 x3"));
    push(1298, SCMD1298{{{AwardType::crystals, 0, 8}}});
    // A second answer replaces the first: 9 crystals are shown, not 8 + 9 = 17.
    push(1298, SCMD1298{{{AwardType::crystals, 0, 9}}});
    EXPECT_THAT(listOnTop(), ElementsAre(text(contentsTitle), "Crystals x9"));
    tap(closeList);
    // The player has not closed the received list himself; the contents merely took its place. It
    // therefore still counts as unread and goes on from 150 to 151.
    reward(AwardType::gold, 0, 1);
    EXPECT_THAT(listOnTop(), ElementsAre(text(receivedTitle), "Gold x151", "木材 x3"));
    tap(closeList);
    EXPECT_THAT(listOnTop(), ElementsAre());
}

TEST_F(NewsWalk, ALookAtAHeroLosesNoReward) {
    login();
    beginBattle();
    reward(AwardType::gold, 0, 100);
    // Opening the hero's page and closing it again must not use up the gold that is waiting for
    // the end of the battle.
    AwardSource::showHero(startingHero);
    closeTheHero();
    leaveBattle();
    EXPECT_THAT(listOnTop(), ElementsAre(text(receivedTitle), "Gold x100"));

    reward(AwardType::hero, otherHero, 1);
    // The title and two rows, gold x100 and the hero.
    EXPECT_EQ(listOnTop().size(), 3u);
    tap("_itemPic");
    waitFor(closeHero);
    reward(AwardType::gold, 0, 1);
    levels::raise(game.session(), 1);
    pass(1000);
    EXPECT_FALSE(isShown(closeList) || isShown(closeLevel)) << "over the hero";
    closeTheHero();
    // Entry 0 is the title, so entry 1 is the gold: the list that the hero's page covered comes
    // back with the new coin added, 100 + 1.
    EXPECT_EQ(listOnTop().at(1), "Gold x101");
    EXPECT_THAT(tellsOneByOne(), ElementsAre(closeList, closeLevel));
}

TEST_F(NewsWalk, NothingOpensOverAResult) {
    game.world.initialState.edit("role").set("c_level", 3);
    login();
    pushResult(resultOf(SCMD2003::SWEEP));
    // From level 3 to 15, then to 16. Each step is told by itself, so the first window must still
    // say 15 although the role is already further.
    levels::raise(game.session(), 12); // to one with a reward
    levels::raise(game.session(), 1);
    reward(AwardType::gold, 0, 100);
    push(5006, SCMD5006{{{7, 1, {{AwardType::wood, 0, 30}}}}});
    push(1542, SCMD1542{{{otherHero}}});
    pass(2000);
    EXPECT_THAT(tellsOneByOne(), ElementsAre());
    tap(closeResult);
    waitFor(closeLevelReward);
    expectText("_N_label_title", "You have reached level 15!");
    // The order is the one in which the news arrived, not an order by kind.
    EXPECT_THAT(tellsOneByOne(), ElementsAre(closeLevelReward, closeLevel, closeList, closeExpeditions, closeNewHero));
}

TEST_F(NewsWalk, OpenNewsMakesWayForABattleAndIsToldAgainAfterIt) {
    login();
    reward(AwardType::gold, 0, 100);
    levels::raise(game.session(), 1);
    EXPECT_EQ(listOnTop().size(), 2u);
    // The list has to go as soon as the battle is entered, before its scene is shown. It was not
    // closed by the player, so it is kept and returns with the coin won meanwhile.
    ASSERT_TRUE(MinorController::getInstance().enterPushedScene(1));
    EXPECT_FALSE(isShown(closeList)) << "while the stage loads";
    await("the battle", &MinorController::isSceneShown);
    reward(AwardType::gold, 0, 1);
    pass(500);
    EXPECT_FALSE(isShown(closeList));

    leaveBattle();
    EXPECT_THAT(listOnTop(), ElementsAre(text(receivedTitle), "Gold x101"));
    EXPECT_THAT(tellsOneByOne(), ElementsAre(closeList, closeLevel));
}

TEST_F(NewsWalk, ADoubleTapReadsOneThing) {
    login();
    levels::raise(game.session(), 1);
    levels::raise(game.session(), 1);
    // The place is taken once, because the second window puts its button where the first had its
    // own.
    const Point button = waitFor(closeLevel)->getBounds(&stage).center();
    pass(500);
    const std::string first = textOf("_N_Label_lv_2");
    for (const TouchPhase phase : {TouchPhase::began, TouchPhase::ended, TouchPhase::began, TouchPhase::ended}) {
        engine.injectTouch(0, phase, engine.toScreen(button));
        pass(60);
    }
    EXPECT_NE(textOf("_N_Label_lv_2"), first);
    // The first tap closed one window and brought the next; the second tap, 60 later, must not
    // close that one unread.
    EXPECT_THAT(tellsOneByOne(), ElementsAre(closeLevel));
}

TEST_F(NewsWalk, WaitsForTheBulletinsOfTheLogin) {
    // Here the bulletins stay open after the login, and the new level has to wait until they are
    // closed.
    login(false);
    waitFor(closeBulletins);
    levels::raise(game.session(), 1);
    pass(500);
    EXPECT_FALSE(isShown(closeLevel));
    tap(closeBulletins);
    EXPECT_THAT(tellsOneByOne(), ElementsAre(closeLevel));
}

TEST_F(NewsWalk, AFeatIsToldAfterTheFightThatWonIt) {
    login();
    open(PopKey::ACHIEVEMENT_MAIN_PANEL);
    beginBattle();
    push(2901, SCMD2901{0, {{5, 1, 3, 3, 0}}});
    pass(500);
    EXPECT_FALSE(isShown(featReward));
    leaveBattle();
    EXPECT_TRUE(isShown(featReward));
    levels::raise(game.session(), 1);
    waitFor(closeLevel);
    pass(100);
    // The last child lies on top, so the feat must stay above the level window that opened after
    // it.
    EXPECT_TRUE(LayerMgr::TipsLayer->children().back()->isWithin(&ChengjiuTip::getInstance()));
}

TEST_F(NewsWalk, IsNotKeptForTheNextRole) {
    login();
    beginBattle();
    reward(AwardType::gold, 0, 100);
    levels::raise(game.session(), 1);
    // Logging out in the middle of a battle drops what was waiting: nothing appears afterwards or
    // at the next login, and the wood that comes then stands in a list without the old gold.
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    pass(2000);
    EXPECT_THAT(tellsOneByOne(), ElementsAre());
    login();
    EXPECT_THAT(tellsOneByOne(), ElementsAre());
    reward(AwardType::wood, 0, 3);
    EXPECT_THAT(listOnTop(), ElementsAre(text(receivedTitle), "木材 x3"));
}

} // namespace
