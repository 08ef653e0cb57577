/*
 * Plays the growth pages from the outside: it taps buttons, lets the game's time pass, and looks
 * at the texts, the tips, the questions and the requests that result. Heroes are mostly chosen
 * straight through the selection manager, then a page is opened, its button is tapped, and the
 * test server answers. Several tests delay, refuse, swallow or lose that answer to see that an
 * order goes out once, that its outcome is told once, and that no failure is taken for a success.
 * Timing matters throughout, since a tip or a ring is expected at one moment and ruled out at
 * another.
 */
#include "growth/GrowthWalk.h"

#include "core/config/AccountInfo.h"
#include "core/display/EffectMovie.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "growth/inheritance/YLDeliverMgr.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLShengJiMrg.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "net/records/training.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "skills/talents/TalentController.h"
#include "support/lostWord.h"
#include "support/sights.h"
#include "ui/modal/Alert.h"

using namespace YLSelectInstance;
using testing::ElementsAre;

namespace {

class Training : public GrowthWalk {
protected:
    // The veteran's heroes.
    static constexpr int ownHero = 1, vesper = 2, isolde = 3, zephyr = 4, marina = 5, jinx = 15, pip = 18;
    // These are the ids of owned heroes, not of their kinds in the tables. They also form the
    // names of cards on the pages, so storyBook is tapped as hero37 and lies on the page as
    // food37.
    static constexpr int youngZephyr = 19, youngDawn = 25, wick = 34, storyBook = 37, coach = 42;

    Training() { login(Realm::veteran); }

    // The requests that opening a page causes are thrown away at the end, so a later expectSent or
    // hasSent sees only what the test did afterwards. A tap whose request matters must therefore
    // come after this call.
    void open(int key) {
        goTo(key);
        pass(100);
        game.requests.clear();
    }
    void leave() { open(PopKey::UI_MAIN_PAGE); }

    // Sets a choice without walking through the picker page. The tests that open a page call this
    // first, unless they mean to change the choice under an open page.
    static void choose(int mode, std::vector<int> mercIds) {
        YLSelectManager::getInstance().setSelectArr(mode, std::move(mercIds));
    }
    // A hero can have a card of the same name in both lists of the inheritance page, so the search
    // starts from the named parent.
    void tapIn(std::string_view parent, int mercId) {
        tap(*page().q("hero" + std::to_string(mercId), page().q(parent)));
    }

    // The tip is hidden once it has been read. Otherwise it would still be there when a test goes
    // on to check that no further tip appears, or waits for the next one.
    void expectTip(const std::string& words) {
        expectText("_T_label_info", words);
        TipsManager::hide();
    }
    void expectTip(int text) { expectTip(LanguageConfig::Get(text)); }
    // Exactly one question may be open, which also catches a second one piled on top of the first.
    // A failed ASSERT ends only this helper, not the test that called it.
    void answer(int question, std::string_view button) {
        ASSERT_EQ(Alert::openAlerts().size(), 1u);
        EXPECT_EQ(Alert::openAlerts().front()->text(), LanguageConfig::Get(question));
        tap(button);
    }
    void logOut() {
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
        pass(100);
    }

    // Only direct children of the page are searched, so an effect nested deeper does not count as
    // the ring.
    static bool isRingShown() {
        return std::ranges::any_of(
            page().children(), [](const auto& child) { return dynamic_cast<EffectMovie*>(child.get()) != nullptr; });
    }

    // Gives null for a hero who is gone, which the tests use to see that a material was consumed.
    // It is looked up afresh at each call, so that no pointer outlives a change of the roster.
    static const MercBaseInfo* hero(int mercId) { return YLStartManager::getInstance().getBaseInfoByMercId(mercId); }
};

} // namespace

TEST_F(Training, AHeroIsPickedFedAndReachesThePreviewedLevel) {
    open(PopKey::YINGLING_SHENGJI);
    tap("_card");
    tap("hero3");
    waitFor("_btnAdd");
    tap("noFood");
    tap("hero37");
    open(PopKey::YINGLING_SHENGJI);
    expectText("_addexp", "5000");
    // The level label turns between texts, so the previewed level is waited for rather than read
    // at once.
    await("the new level's turn", [&] { return page().t("_lv", page().q("_card"))->text() == "Lv.94"; });

    tap("_btnSJ");
    EXPECT_THAT(expectSent(1511).as<CCMD1511>().b_mercArr, ElementsAre(storyBook));
    pass(1300);
    // At this moment the food has already left both the page and the roster, but the panel with
    // the new level is not up yet; the next line waits for it.
    EXPECT_FALSE(isShown("_lv2") || isShown("food37") || hero(storyBook));
    expectText("_lv2", "94");
    tap("_btn");
    EXPECT_EQ(hero(isolde)->mercLv, 94);
    EXPECT_FALSE(isShown("_lv2"));
}

TEST_F(Training, TheMissingExperienceIsToldEvenAfterLeaving) {
    choose(MERC_SELECT_SHENGJI_MAIN, {isolde});
    choose(MERC_SELECT_SHENGJI_SUB, {wick});
    open(PopKey::YINGLING_SHENGJI);
    tap("_btnSJ");
    open(PopKey::YINGLING_CP);
    // The order is still on its way through two changes of page, so its outcome has to be told by
    // something that outlives the page it was given on.
    leave();
    expectTip("Another 4755 experience to the next level.");
}

TEST_F(Training, NoOutcomeFollowsThePlayerToTheLoginScreen) {
    choose(MERC_SELECT_DELIVER_MAIN, {vesper});
    choose(MERC_SELECT_DELIVER_SUB, {isolde});
    open(PopKey::YINGLING_DELIVER);
    tap("_mc_1");
    tap("_N_btn_sure");
    expectSent(1541);
    // These notices are sent by hand on top of the real order, so that several outcomes are
    // waiting when the player logs out.
    for (const auto success : {"merc_show_tp_effect", "merc_show_cp_effect", "MERC_SHOW_ZHUANZHI_EFFECT"})
        GameDispatcher::sendNotify(success);
    logOut();
    // passUntil would stop at the first tip, so false means that none came up during the whole
    // 3000.
    EXPECT_FALSE(passUntil([] { return TipsManager::current() != nullptr; }, 3000));
}

TEST_F(Training, ASlowServerShowsTheRingAndGetsOneRequestForManyTaps) {
    choose(MERC_SELECT_SHENGJI_MAIN, {isolde});
    choose(MERC_SELECT_SHENGJI_SUB, {wick});
    open(PopKey::YINGLING_SHENGJI);
    // The answer takes 2000. The checks below fall at about 700, where it is too early for the
    // ring, at 1300, where the ring turns, and at 2200, where the answer has come and the ring is
    // gone.
    game.setDelay(2000);
    tap("_btnSJ");
    expectSent(1511);
    pass(700);
    EXPECT_FALSE(isRingShown());
    tap("_btnSJ");
    pass(600);
    EXPECT_TRUE(isRingShown());

    pass(900);
    EXPECT_FALSE(isRingShown());
    tap("_btnSJ"); // amid the success, with the food still on its card
    // expectSent above accounts for the first request, so this check covers the impatient tap at
    // 700 as well as the one just made.
    EXPECT_FALSE(hasSent(1511) || TipsManager::current());
    pass(600);
    // An order without food would normally be refused with a tip, so silence here shows that the
    // button is still held back.
    tap("_btnSJ"); // the food has gone, and its outcome is still to be told
    EXPECT_FALSE(TipsManager::current());
}

TEST_F(Training, FoodThatIsChosenBeforeTheAnswerStaysChosen) {
    choose(MERC_SELECT_SHENGJI_MAIN, {isolde});
    choose(MERC_SELECT_SHENGJI_SUB, {wick});
    open(PopKey::YINGLING_SHENGJI);
    game.setDelay(2000);
    tap("_btnSJ");
    expectSent(1511);
    // The choice grows while the order for wick alone is under way. On success only the heroes
    // that were really fed may be taken out; emptying the whole choice would lose pip.
    choose(MERC_SELECT_SHENGJI_SUB, {wick, pip});
    pass(3000);
    EXPECT_THAT(YLShengJiMrg::getInstance().xishengMerc(), ElementsAre(pip));
}

TEST_F(Training, ASecondPressReplacesTheOpenQuestion) {
    choose(MERC_SELECT_SHENGJI_MAIN, {isolde});
    choose(MERC_SELECT_SHENGJI_SUB, {youngDawn});
    open(PopKey::YINGLING_SHENGJI);
    tap("_btnSJ");
    tap("_btnSJ");
    // answer() insists on a single open question, so this fails if the second press left two of
    // them.
    answer(44, "OK");
    expectSent(1511);
    EXPECT_THAT(Alert::openAlerts(), testing::IsEmpty());
}

TEST_F(Training, AQuestionGoesWithItsPage) {
    choose(MERC_SELECT_SHENGJI_MAIN, {isolde});
    choose(MERC_SELECT_SHENGJI_SUB, {youngDawn});
    // The choice is made once for both rounds: the question is never answered, so the food is
    // still there when the page opens again.
    for (const int next : {PopKey::YINGLING_CP, PopKey::UI_MAIN_PAGE}) {
        open(PopKey::YINGLING_SHENGJI);
        tap("_btnSJ");
        ASSERT_EQ(Alert::openAlerts().size(), 1u);
        open(next);
        EXPECT_THAT(Alert::openAlerts(), testing::IsEmpty()) << next;
    }
}

TEST_F(Training, TheRecordOfALevelMayFollowTheReply) {
    choose(MERC_SELECT_SHENGJI_MAIN, {isolde});
    choose(MERC_SELECT_SHENGJI_SUB, {wick});
    open(PopKey::YINGLING_SHENGJI);
    // The script answers the order first and sends the record with the new level only 900 later.
    // The page has to wait for that record, because the reply alone does not tell the level.
    game.play("expect 1511\nsend 1511 {\"a_result\": 5}\nwait 900\nsend 1519 {\"b_new_cfg\": 999, \"d_new_lv\": 7}");
    tap("_btnSJ");
    expectText("_lv2", "7");
}

TEST_F(Training, AddTakesTheCheapHeroesOrSaysThatThereAreNone) {
    choose(MERC_SELECT_SHENGJI_MAIN, {isolde});
    choose(MERC_SELECT_SHENGJI_SUB, {youngDawn});
    open(PopKey::YINGLING_SHENGJI);
    tap("_btnAdd");
    const std::vector<int> food = YLShengJiMrg::getInstance().xishengMerc();
    // Add replaces the earlier choice instead of extending it, so youngDawn is gone. The superset
    // leaves room for other cheap heroes of the veteran.
    EXPECT_THAT(food, testing::IsSupersetOf({pip, wick, storyBook}));
    EXPECT_THAT(food, testing::Each(testing::Not(testing::AnyOf(youngDawn, coach, jinx))));

    // Feeding what Add has chosen uses up the cheap heroes, so the second Add finds none and says
    // so with 1643.
    tap("_btnSJ");
    tap("_btn");
    tap("_btnAdd");
    expectTip(1643);
}

TEST_F(Training, AChoiceThatChangesUnderAQuestionIsAskedAboutAgain) {
    choose(MERC_SELECT_SHENGJI_MAIN, {isolde});
    choose(MERC_SELECT_SHENGJI_SUB, {youngDawn});
    open(PopKey::YINGLING_SHENGJI);
    tap("_btnSJ");
    // The open question was asked about youngDawn alone. Agreeing to it must not send the three
    // heroes that are chosen by now, so a new question takes its place.
    choose(MERC_SELECT_SHENGJI_SUB, {youngDawn, wick, pip});
    answer(44, "OK");
    EXPECT_FALSE(hasSent(1511));

    // Locking pip takes it off the food and changes the choice once more. The first answer is
    // therefore out of date again, and only the second one, given to the question about youngDawn
    // and wick, sends the order.
    YLStartController::getInstance().changeMercLock(pip);
    TipsManager::hide();
    answer(44, "OK");
    answer(44, "OK");
    EXPECT_THAT(expectSent(1511).as<CCMD1511>().b_mercArr, ElementsAre(youngDawn, wick));
}

TEST_F(Training, ABreakthroughRaisesTheCapUpToTheHighest) {
    choose(MERC_SELECT_TUPO_MAIN, {zephyr});
    // Each breakthrough adds 30 to the cap, so 150 becomes 180 and then 210, the highest. After
    // that the page shows text 61 and a tap on the button brings no tip.
    for (const auto& [material, caps] : {std::pair{coach, "180 (1 done)"}, {youngZephyr, "210 (2 done)"}}) {
        choose(MERC_SELECT_TUPO_SUB, {material});
        leave();
        open(PopKey::YINGLING_TUPO);
        tap("_btnSJ");
        expectTip(73);
        EXPECT_EQ(textOf("_addexp"), caps);
        EXPECT_FALSE(hero(material));
    }
    EXPECT_EQ(textOf("_txt2"), LanguageConfig::Get(61));
    tap(*shown("_btnSJ"));
    EXPECT_FALSE(TipsManager::current());
}

TEST_F(Training, TheBreakthroughPageLevelsUpWhileTheTypeSaysSo) {
    choose(MERC_SELECT_SHENGJI_MAIN, {isolde});
    choose(MERC_SELECT_SHENGJI_SUB, {youngDawn});
    open(PopKey::YINGLING_TUPO);
    // TYPE is switched under an open breakthrough page, and the page follows at the next change of
    // the roster: it shows the experience of the food and sends 1511. The same food brings
    // question 65 here, where the level-up page asks 44.
    YLShengJiMrg::getInstance().TYPE = YLShengJiMrg::LEVEL_UP;
    YLStartController::getInstance().setMercBase({});
    expectText("_addexp", "2500");
    tap("_btnSJ");
    answer(65, "OK");
    expectSent(1511);
    pass(2000);
    EXPECT_FALSE(TipsManager::current());
}

TEST_F(Training, AStarUpTakesItsMaterialsOnceForTwoTaps) {
    const int ore = ItemManager::getInstance().get_num_by_cfg_id(3001);
    choose(MERC_SELECT_CP_MAIN, {marina});
    open(PopKey::YINGLING_CP);
    tap("_btnCp");
    tap("_btnCp");
    // The tip is not due yet after 2300, since the success is shown first; expectTip then waits
    // for it.
    pass(2300);
    EXPECT_FALSE(TipsManager::current());
    expectTip(81);
    EXPECT_EQ(hero(marina)->mercCfgId, 205);
    // One star costs 10 ore, so a second order from the second tap would show up here as 20.
    EXPECT_EQ(ItemManager::getInstance().get_num_by_cfg_id(3001), ore - 10);

    pass(300);
    tap("_btnCp"); // the first card is empty now
    expectTip(75);
}

TEST_F(Training, AStarUpCanBeAdmiredOverALostLink) {
    choose(MERC_SELECT_CP_MAIN, {marina});
    open(PopKey::YINGLING_CP);
    tap("_btnCp");
    expectTip(81);
    // The page is recorded while it shows the success, then compared with itself after the link
    // was dropped and taken up again. No difference at all may be left.
    const Sights success = sightsOn(page());
    game.drop();
    expectSent(100);
    pass(2000);
    EXPECT_EQ(unlike(success, sightsOn(page())), Sights());
}

TEST_F(Training, APageShowsWhatCameOfItsOrderThoughTheAnswerWasLostWithTheLink) {
    choose(MERC_SELECT_CP_MAIN, {marina});
    choose(MERC_SELECT_TUPO_MAIN, {zephyr});
    choose(MERC_SELECT_TUPO_SUB, {coach});
    for (const auto& [key, button] : {std::pair{PopKey::YINGLING_CP, "_btnCp"}, {PopKey::YINGLING_TUPO, "_btnSJ"}}) {
        open(key);
        const Sights before = sightsOn(page());
        // The server carries the order out, but its answer never arrives. After the new link the
        // page has to find the result in the fresh data.
        loseTheWordAbout(game, [&] { tap(button); });
        expectSent(100);
        pass(2000);
        const Sights seen = sightsOn(page());
        EXPECT_NE(seen, before);
        leave();
        open(key);
        // A page that is built anew serves as the measure of what should be shown, so the repaired
        // page must not differ from it in anything.
        EXPECT_EQ(unlike(seen, sightsOn(page())), Sights()) << "on page " << key;
    }
}

TEST_F(Training, ARefusedOrderLeavesThePageAlive) {
    choose(MERC_SELECT_CP_MAIN, {marina});
    open(PopKey::YINGLING_CP);
    // Returning true keeps a request from the server's usual handling. Only the star-up is caught,
    // so the rest of the game goes on as before.
    game.intercept = [](Session& session, const Request& request) {
        if (request.cmd == 1520)
            session.refuse("Not today!");
        return request.cmd == 1520;
    };
    tap("_btnCp");
    expectTip("Not today!");
    pass(2000);
    // Ore is given after the refusal to see that the page still follows the bag: its count has to
    // change without the page being opened again.
    bag::give(game.session(), 3001, 5);
    game.settle();
    EXPECT_EQ(page().t("_num", page().q("_item1"))->text(),
              std::to_string(ItemManager::getInstance().get_num_by_cfg_id(3001)) + "/10");
}

TEST_F(Training, NoRingTurnsAfterARefusal) {
    choose(MERC_SELECT_CP_MAIN, {marina});
    choose(MERC_SELECT_TUPO_MAIN, {zephyr});
    choose(MERC_SELECT_TUPO_SUB, {coach});
    game.intercept = [](Session& session, const Request& request) {
        const bool isOrder = request.cmd == 1517 || request.cmd == 1520;
        if (isOrder)
            session.refuse("Not today!");
        return isOrder;
    };
    for (const auto& [key, button] : {std::pair{PopKey::YINGLING_CP, "_btnCp"}, {PopKey::YINGLING_TUPO, "_btnSJ"}}) {
        open(key);
        tap(button);
        expectTip("Not today!");
        // The ring comes up between 700 and 1300 after a tap on a slow server, so this wait gives
        // a ring that was not called off the time to appear.
        pass(1200);
        EXPECT_FALSE(isRingShown()) << "on page " << key;
    }
}

TEST_F(Training, NoSecondStarIsPaidForBeforeTheFirstIsTold) {
    constexpr int plain = 102, raised = 202;
    const int mercId = static_cast<int>(heroes::add(game.session(), plain, 50));
    // There is plenty of both shards, so that a second star would not fail merely for want of
    // them.
    for (const int shard : {3001, 3002})
        bag::give(game.session(), shard, 50);
    game.settle();
    choose(MERC_SELECT_CP_MAIN, {mercId});
    open(PopKey::YINGLING_CP);
    game.setDelay(1000);
    tap("_btnCp");
    tap("_T_btn_add_power");
    tap("_btnCp");
    pass(3000);
    // One star turns 102 into 202. Had the second tap been paid for too, the hero would no longer
    // be 202 after this time.
    EXPECT_EQ(hero(mercId)->mercCfgId, raised);
}

TEST_F(Training, AStarUpExplainsAndConsumesAHeroMaterial) {
    choose(MERC_SELECT_CP_MAIN, {zephyr});
    open(PopKey::YINGLING_CP);
    // The material here is another hero, jinx. A tap on its card only explains it; jinx is
    // consumed by the order further down.
    tap("_item4");
    expectText("_N_name", "Jinx");
    pass(500);
    tap("_N_BitmapEx_back");
    pass(500);
    tap("_btnCp");
    expectTip(81);
    EXPECT_FALSE(hero(jinx));
}

TEST_F(Training, AClassChangeHoldsWithThePageClosed) {
    const int before = hero(ownHero)->mercCfgId, diamonds = AccountInfo::diamond;
    // The class rules turn down a hero who is lined up, so the captain is changed before the page
    // is opened.
    YLStartController::getInstance().changeCaptain(ownHero, 0);
    open(PopKey::YINGLING_ZHUANZHI);
    // The card depends on the class the hero has now, so that the one tapped is always a different
    // class; the check of wanted against before relies on this.
    tap(before == 1731 ? "_item4" : "_item5");
    tap("_btnCp");
    tap("YES");
    const int wanted = expectSent(1564).as<SCMD1564>().b_mercCfgId.value;
    expectTip(1879);
    EXPECT_NE(wanted, before);
    EXPECT_EQ(hero(ownHero)->mercCfgId, wanted);
    EXPECT_EQ(AccountInfo::diamond, diamonds - 200);
    await("the new class's pop-up", [this] { return isShown("_N_btn_share"); });
    tap("_N_btn_close");
    // The page keeps no chosen class after the change, so the same button now brings the refusal
    // 1876.
    tap("_btnCp");
    expectTip(1876);

    leave();
    // The server sends a class change by itself while the page is closed. The roster and the
    // account's own record both have to follow it without the page's help.
    game.session().send(1564, SCMD1564{ownHero, before});
    game.settle();
    EXPECT_EQ(hero(ownHero)->mercCfgId, before);
    EXPECT_EQ(AccountInfo::creat_cfg, before);
}

TEST_F(Training, AClassChangeWhoseAnswerIsLostShowsOnTheNextLink) {
    const int before = hero(ownHero)->mercCfgId;
    YLStartController::getInstance().changeCaptain(ownHero, 0);
    open(PopKey::YINGLING_ZHUANZHI);
    tap(before == 1731 ? "_item4" : "_item5");
    tap("_btnCp");
    // The tap on YES is the one that sends the order, so only this tap is wrapped; the question
    // before it needs no server.
    loseTheWordAbout(game, [&] { tap("YES"); });
    expectSent(100);
    pass(2000);
    ASSERT_NE(hero(ownHero)->mercCfgId, before);
    const Sights seen = sightsOn(page());
    leave();
    open(PopKey::YINGLING_ZHUANZHI);
    EXPECT_EQ(unlike(seen, sightsOn(page())), Sights());
}

TEST_F(Training, AnInheritanceDoesWhatItsPreviewShows) {
    open(PopKey::YINGLING_DELIVER);
    tapIn("_heirs", vesper);
    tapIn("_givers", zephyr);
    tap("_mc_2");
    // The tick on _mc_2 was made for zephyr, so it must not carry over to the new giver.
    tapIn("_givers", isolde); // clears the ticks
    tap("_mc_6");
    tap("_N_cost_touch");
    const std::string level = std::static_pointer_cast<TextField>(page().container("_N_des1")->children()[4])->text();

    tap("_N_btn_sure");
    const auto sent = expectSent(1541).as<CCMD1541>();
    // h_normal comes from the tick on _mc_6 and i_autoBuy from _N_cost_touch. d_lead has to be 0,
    // although _mc_2 was ticked for the earlier giver.
    EXPECT_THAT((std::vector<int>{sent.a_id.value, sent.b_id.value, sent.d_lead.value, sent.h_normal.value,
                                  sent.i_autoBuy.value}),
                ElementsAre(vesper, isolde, 0, 1, 1));
    pass(600);
    EXPECT_FALSE(TipsManager::current());
    expectTip(1230);
    EXPECT_EQ(std::to_string(hero(vesper)->mercLv) + "/270", level);
    EXPECT_EQ(hero(isolde)->mercLv, 1);
    // Text 1235 is what the rules say when there is no heir, so the page has emptied its cards
    // after the success.
    EXPECT_EQ(textOf("_N_des3"), LanguageConfig::Get(1235));
}

TEST_F(Training, SkillsAndTalentsChangePlacesForTheItemsShown) {
    const auto ultimateOf = [](int id) {
        return YLStartManager::getInstance().getExInfoByMercId(id)->s_aoyi_skill.value;
    };
    // Both values are read before the order, because the exchange overwrites vesper's skill and
    // uses up the items.
    const int ultimate = ultimateOf(vesper), items = ItemManager::getInstance().get_num_by_cfg_id(3301);
    choose(MERC_SELECT_DELIVER_MAIN, {zephyr});
    choose(MERC_SELECT_DELIVER_SUB, {vesper});
    open(PopKey::YINGLING_DELIVER);
    tap("_mc_1");
    tap("_mc_3");
    expectText("_N_label_good", "Old Script x25"); // 5, and 20 for the higher talent level of 10
    tap("_N_btn_sure");
    expectTip(1230);

    EXPECT_EQ(ultimateOf(zephyr), ultimate);
    EXPECT_EQ(TalentController::getInstance().getTalentNum(zephyr), 10);
    // The level was not ticked, so vesper keeps hers.
    EXPECT_EQ(hero(vesper)->mercLv, 94);
    EXPECT_EQ(ItemManager::getInstance().get_num_by_cfg_id(3301), items - 25);
}

TEST_F(Training, TheInheritanceCountsItsMaterialAnewWheneverTheBagChanges) {
    open(PopKey::YINGLING_DELIVER);
    const int owned = std::stoi(textOf("_N_label_goodhave"));
    bag::give(game.session(), YLDeliverMgr::getInstance().getCostItemCfg(), 5);
    game.settle();
    expectText("_N_label_goodhave", std::to_string(owned + 5));
}

TEST_F(Training, ARefusedInheritanceIsNoSuccess) {
    open(PopKey::YINGLING_DELIVER);
    tap("_N_cost_touch");
    const int item = YLDeliverMgr::getInstance().getCostItemCfg();
    // A refusal comes either with its own words or with the id of a lacking item, whose name is
    // then put in front of text 295.
    const std::pair<std::string, std::string> refusals[] = {
        {R"(9002 {"a_ErrCode": 1, "b_Content": "No."})", "No."},
        {R"(9003 {"a": )" + std::to_string(item) + "}",
         ItemManager::getInstance().get_cfg(item)->name + LanguageConfig::Get(295)}};
    for (const auto& [refusal, tip] : refusals) {
        tapIn("_heirs", vesper);
        tapIn("_givers", isolde);
        tap("_mc_6");
        game.play("expect 1541\nsend " + refusal);
        tap("_N_btn_sure");
        expectTip(tip);
        EXPECT_EQ(textOf("_N_des3"), LanguageConfig::Get(1235)) << "as the next tap would";
        // A change of the roster also follows a real inheritance. After a refusal the next one,
        // here an empty record, must not be taken as the sign of success.
        game.session().send(1500, SCMD1500{});
        pass(2000);
        EXPECT_FALSE(TipsManager::current());
    }
}

TEST_F(Training, AnInheritanceThatTheServerIgnoresIsNoSuccessLater) {
    choose(MERC_SELECT_DELIVER_MAIN, {vesper});
    choose(MERC_SELECT_DELIVER_SUB, {isolde});
    open(PopKey::YINGLING_DELIVER);
    tap("_mc_6");
    tap("_N_cost_touch");
    game.intercept = [](Session&, const Request& request) { return request.cmd == 1541; };
    tap("_N_btn_sure");
    expectSent(1541);
    // No answer comes at all. By the end of this long wait the page has given the order up and
    // emptied its cards, so the new hero added below must not set off a late success tip.
    pass(20'000);
    EXPECT_EQ(textOf("_N_des3"), LanguageConfig::Get(1235)) << "as the next tap would";
    heroes::add(game.session(), 102, 50);
    game.settle();
    pass(2000);
    EXPECT_FALSE(TipsManager::current());
}

TEST_F(Training, ALostInheritanceIsNoSuccess) {
    choose(MERC_SELECT_DELIVER_MAIN, {vesper});
    choose(MERC_SELECT_DELIVER_SUB, {isolde});
    open(PopKey::YINGLING_DELIVER);
    tap("_mc_6");
    tap("_N_cost_touch");
    game.intercept = [](Session&, const Request& request) { return request.cmd == 1541; };
    tap("_N_btn_sure");
    expectSent(1541);
    // The server swallows the order but keeps sending other news, first the gold and then, on the
    // new link, the whole roster. Neither proves that the inheritance took place, so no tip may
    // follow.
    purse::add(game.session(), Currency::gold, 1);
    game.settle();
    game.drop();
    expectSent(1500);
    pass(3000);
    EXPECT_FALSE(TipsManager::current());
}

TEST_F(Training, HeroesThatTheTablesLackHarmNoPage) {
    constexpr int stranger = 900, overgrown = 901; // neither has an extended record
    game.session().send(1500, SCMD1500{{{.a_mercId = stranger, .b_mercCfgId = 999, .c_lv = 1},
                                        {.a_mercId = overgrown, .b_mercCfgId = 106, .c_lv = 9999, .i_advan_lv = 77}}});
    game.settle();
    // Makes sure that the odd heroes have really entered the roster; otherwise the pages below
    // would merely show empty cards.
    ASSERT_TRUE(hero(overgrown));
    const struct {
        int key, heroMode, otherMode;
        std::string_view button;
    } pages[] = {{PopKey::YINGLING_SHENGJI, MERC_SELECT_SHENGJI_MAIN, MERC_SELECT_SHENGJI_SUB, "_btnSJ"},
                 {PopKey::YINGLING_TUPO, MERC_SELECT_TUPO_MAIN, MERC_SELECT_TUPO_SUB, "_btnSJ"},
                 {PopKey::YINGLING_CP, MERC_SELECT_CP_MAIN, MERC_SELECT_TUPO_SUB, "_btnCp"},
                 {PopKey::YINGLING_DELIVER, MERC_SELECT_DELIVER_MAIN, MERC_SELECT_DELIVER_SUB, "_N_btn_sure"},
                 {PopKey::YINGLING_ADVANCE, MERC_SELECT_YL_ADVANCE, MERC_SELECT_TUPO_SUB, "_N_btn_ts"},
                 {PopKey::YINGLING_DECOMPOSE, MERC_SELECT_CP_MAIN, MERC_SELECT_TUPO_SUB, "_N_btn_select"}};
    // Each hero takes both places in turn, the main one and the other. The loop holds no
    // expectations: it passes if each page can be opened and its button tapped without a crash.
    for (const auto& [first, second] : {std::pair{stranger, overgrown}, {overgrown, stranger}})
        for (const auto& each : pages) {
            choose(each.heroMode, {first});
            choose(each.otherMode, {second});
            open(each.key);
            tap(each.button);
            pass(100);
            TipsManager::hide();
            // The question is declined rather than accepted, so no order goes out and both heroes
            // remain for the next page.
            if (!Alert::openAlerts().empty())
                tap("CANCEL");
        }
}
