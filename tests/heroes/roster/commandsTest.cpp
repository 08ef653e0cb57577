/*
 * Checks what the hero controller's commands change, what they send and how the server's answers
 * reach the models and screens. A command changes the client's roster at once and sends its
 * message; the practice server answers only when the game settles, and its word then stands. Tests
 * therefore look before settling to see the client's own change, and after it to see the outcome.
 * takeSent and takeWarning also clear what they return, so each check covers only what came since
 * the last one.
 */
#include "growth/stars/YLCPManager.h"
#include "heroes/HeroesTest.h"
#include "heroes/lineup/YLMateCtrl.h"
#include "heroes/lineup/YLMateMgr.h"
#include "heroes/roster/YLShengJiMrg.h"
#include "items/economy/EconomyManager.h"
#include "items/joinItems.h"
#include "tips/SaleTip.h"
#include "tips/awards/AwardItem.h"
#include "tips/awards/AwardTip.h"
#include "ui/mvc/ForRole.h"

namespace {

using namespace kinds;

struct HeroCommands : HeroesTest {
    // Gives line-up and place as one pair. The hero must be in the roster, as the pointer is used
    // unchecked.
    std::pair<int, int> placeOf(int mercId) const {
        const MercBaseInfo& hero = *roster.getBaseInfoByMercId(mercId);
        return {hero.isChuZhan, hero.pos};
    }
};

TEST_F(HeroCommands, ANewCaptainPutsTheOldOneOutAtOnce) {
    controller.changeCaptain(3, 1);
    // Not settled yet, so this is the client's own doing. The old captain goes to the bench
    // instead of changing places with hero 3.
    EXPECT_EQ(placeOf(1), std::pair(0, 0));
    EXPECT_EQ(placeOf(2), std::pair(1, 2));
    EXPECT_EQ(placeOf(3), std::pair(1, 1));
    EXPECT_EQ(heard.size(), 3u); // both leave, one returns
    EXPECT_THAT(takeSent(), ElementsAre(1521));

    // No hero has the number 99, so the three commands must change nothing and send nothing.
    controller.changeCaptain(99, 1);
    controller.changeTeam(99, 1);
    controller.changeMercLock(99);
    EXPECT_EQ(placeOf(3), std::pair(1, 1));
    EXPECT_THAT(takeSent(), IsEmpty());
}

TEST_F(HeroCommands, ANewcomerStandsLastAndNoGapIsClosed) {
    own({{1, guard, 1, 1, 1}, {2, zephyr, 1, 1, 2}, {3, bramble, 1, 2, 4}, {4, pip}});
    controller.changeTeam(4, 1);
    // Team and mates share one row of places. The highest taken is 4, held by mate 3, so the
    // newcomer gets 5; counting the three heroes in line would have given him 4 a second time.
    EXPECT_EQ(placeOf(4), std::pair(1, 5));
    controller.changeTeam(2, 0);
    EXPECT_EQ(placeOf(2), std::pair(0, 0));
    // Place 2 is empty now, but nobody moves up.
    EXPECT_EQ(placeOf(3), std::pair(2, 4));
}

TEST_F(HeroCommands, TheLockFlipsAtOnce) {
    // The order of the pairs matters, because each round flips what the one before has left: first
    // locked, then open again.
    for (const auto& [locked, textId] : {std::pair(1, 1678), std::pair(0, 1679)}) {
        controller.changeMercLock(2);
        EXPECT_EQ(roster.getBaseInfoByMercId(2)->isLock, locked);
        EXPECT_EQ(takeWarning(), text(textId));
        // The message reaches the server only now, so last would not find it earlier.
        game.settle();
        EXPECT_EQ(game.last(1548).as<CCMD1548>().b_isLock.value, locked);
    }
}

TEST_F(HeroCommands, WhatTheServerRefusesIsSoonShownAsItIs) {
    // Returning true marks the request as dealt with, so the usual rules do not run for the three
    // commands; other requests go on as before.
    game.intercept = [](Session& session, const Request& request) {
        const bool isChange = std::ranges::count(std::array{1515, 1521, 1548}, request.cmd) > 0;
        if (isChange)
            session.refuse("Not now.");
        return isChange;
    };
    // A copy, since the roster's own map is changed by the commands.
    const std::map<int, MercBaseInfo> before = roster.baseMercDic;
    const std::function<void()> changes[] = {[&] { controller.changeCaptain(3, 1); }, // another captain
                                             [&] { controller.changeTeam(2, 0); },    // out of the team
                                             [&] { controller.changeMercLock(2); }};
    for (const auto& change : changes) {
        change();
        // Must differ before settling, or the equality below would hold without anything having
        // been taken back.
        EXPECT_NE(roster.baseMercDic, before) << &change - changes;
        game.settle();
        EXPECT_EQ(roster.baseMercDic, before) << &change - changes;
    }
}

TEST_F(HeroCommands, NewHeroesAreReportedSeenOnce) {
    push(1518, SCMD1518{3});
    controller.read_new();
    // With the count already at 0 the second call sends nothing.
    controller.read_new();
    EXPECT_EQ(roster.new_mun(), 0);
    EXPECT_THAT(takeSent(), ElementsAre(1519));
}

TEST_F(HeroCommands, AnotherRoleFindsNothingOfTheLastOnes) {
    push(1518, SCMD1518{3});
    push(1522, SCMD1522{52461});
    // The result is not needed; the call makes sure that the controller exists when the role
    // changes.
    YLMateCtrl::getInstance();
    YLMateMgr::getInstance()._mainpageBlick = true;
    beginAnotherRole();
    EXPECT_THAT(roster.getMercArr(), IsEmpty());
    EXPECT_EQ(roster.new_mun(), 0);
    EXPECT_EQ(controller._point, 0);
    EXPECT_FALSE(YLMateMgr::getInstance()._mainpageBlick);
}

TEST_F(HeroCommands, ASummonAsksOnlyForWhatThePlayerCanPay) {
    // Takes the place of the real question window under the same name and keeps the data it is
    // given, so that the test can answer through the callback.
    struct Question : Sprite {
        void setData(const Payload& given) { data = given.get<SaleTip::Data>(); }
        SaleTip::Data data;
    };
    TipsManager::regist<Question>("SaleTip");
    EconomyManager::getInstance().setEconomy({.gold = 100, .crystal = 100, .diamond = 100});
    // The order counts: everything from asksGold on means that a question appears, and the
    // distance from asksGold is added to SaleTip::GOLD to get its type. A new outcome without a
    // question belongs before asksGold.
    enum Outcome { nothing, warns, sends, asksGold, asksCrystals, asksDiamonds };
    // The player holds 100 of each currency. At a price of 100 a question comes first, except that
    // a retry with gold is sent directly. At 101 gold and diamonds are sent without a question,
    // while crystals only bring a warning.
    const struct {
        MercZhaoHuanCfgVo kind;
        bool retry;
        Outcome outcome;
    } cases[] = {
        {{.gold = 100, .zuanshi = 5}, false, asksGold},
        {{.gold = 100}, true, sends},
        {{.gold = 101}, false, sends},
        {{.zuanshi = 100}, true, asksDiamonds},
        {{.zuanshi = 101}, false, sends},
        {{.shuijing = 100}, true, asksCrystals},
        {{.shuijing = 101}, false, warns},
        {{.card = 1}, false, nothing},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(&c - cases);
        controller.zhaoHuan(&c.kind, c.retry);
        EXPECT_EQ(takeSent().size(), c.outcome == sends ? 1u : 0u);
        const auto question = std::dynamic_pointer_cast<Question>(TipsManager::current());
        ASSERT_EQ(question != nullptr, c.outcome >= asksGold);
        if (question) {
            EXPECT_EQ(question->data.type, SaleTip::GOLD + c.outcome - asksGold);
            // Cancelled first and then confirmed: the single 1514 afterwards shows that cancelling
            // sends nothing.
            question->data.callBack(SaleTip::CANCEL);
            question->data.callBack(SaleTip::OK);
            EXPECT_THAT(takeSent(), ElementsAre(1514));
        }
        EXPECT_EQ(takeWarning(), c.outcome == warns ? text(92) : "");
    }
}

TEST_F(HeroCommands, AFreeSummonAsksForItsTimersAgain) {
    controller.zhaoHuanFree(roster.getZhVo(6));
    EXPECT_THAT(takeSent(), ElementsAre(1514, 1526));
    controller.zhaoHuanFree(roster.getZhVo(7), 3);
    // With kind 7 and a count of 3 the request for 1528 follows as well.
    EXPECT_THAT(takeSent(), ElementsAre(1514, 1526, 1528));
    controller.zhaoHuan(roster.getZhVo(99));
    EXPECT_THAT(takeSent(), IsEmpty());
    // Asking for 99 sends nothing and leaves the last valid kind in place.
    EXPECT_EQ(roster.currentZhaoHuanVo, roster.getZhVo(7));
}

TEST_F(HeroCommands, GrowthResultsReachTheirModelsAndScreens) {
    listenTo({"merc_xisheng_change", "merc_xisheng_clear", "merc_show_tp_effect", "merc_tupo_clear_all",
              "merc_show_cp_effect"});
    YLShengJiMrg& levelUp = YLShengJiMrg::getInstance();
    levelUp.setXishengMerc({4});
    // The practice server must not answer levelUp by itself, or its messages would mix with those
    // pushed below.
    game.setSilent(true);
    controller.levelUp(3, {*roster.getBaseInfoByMercId(4)});
    push(1519, SCMD1519{.d_new_lv = 19});
    EXPECT_THAT(push(1511, SCMD1511{0}), ElementsAre("merc_xisheng_change", "merc_xisheng_clear"));
    // Code 0 is turned into LEVEL_GAINED, while a code such as 40 is kept as it came.
    EXPECT_EQ(levelUp.SJ_RESULT, YLShengJiMrg::LEVEL_GAINED);
    EXPECT_EQ(roster.lastLevelUp->d_new_lv.value, 19);
    EXPECT_THAT(levelUp.xishengMerc(), IsEmpty());
    push(1511, SCMD1511{40});
    EXPECT_EQ(levelUp.SJ_RESULT, 40);

    // A failed breakthrough still clears the screen but plays no effect; with 1 the effect comes
    // before the clearing.
    EXPECT_THAT(push(1517, SCMD1517{0}), ElementsAre("merc_tupo_clear_all"));
    EXPECT_THAT(push(1517, SCMD1517{1}), ElementsAre("merc_show_tp_effect", "merc_tupo_clear_all"));
    EXPECT_THAT(push(1520, SCMD1520{1}), ElementsAre("merc_show_cp_effect"));
    EXPECT_THAT(push(1520, SCMD1520{2}), IsEmpty());
    // The code 2 raises no event, so the stored result is the only trace it leaves.
    EXPECT_EQ(YLCPManager::getInstance().CP_RESULT, 2);
}

TEST_F(HeroCommands, DecompositionShowsOneRewardAloneAndSeveralAsAList) {
    joinItems();
    push(1523, SCMD1523{});
    // Leaves time for a window to open, so that its absence means something.
    pass(500);
    EXPECT_FALSE(isShown("_txt1"));

    // Two rows of one item are added up, 2 + 5 = 7, and shown as a single AwardItem. The text is
    // still that of the list, because the message had more than one row.
    push(1523, SCMD1523{{{3001, 2}, {3001, 5}}});
    expectText("_txt1", text(91));
    expectText("_txt4", "x7");
    EXPECT_EQ(BaseView().getClassChildren<AwardItem>(share(&stage)).size(), 1u);
    tap("_btn");

    // A single row takes the other way: text 90, with AwardTip popped up.
    push(1523, SCMD1523{{{3001, 2}}});
    expectText("_txt1", text(90));
    EXPECT_TRUE(AwardTip::getInstance().isPop());
}

} // namespace
