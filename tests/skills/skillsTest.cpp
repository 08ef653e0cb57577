/*
 * Plays the skill pages against the practice server: rerolling and learning ultimates and leader
 * skills, training talents, resetting them. The fixture opens a tab and picks a hero; a test then
 * taps like a player and compares the requests sent, the labels and the state held in singletons
 * such as AccountInfo and TalentController. Where timing matters, setSilent, setDelay, intercept
 * or replaceAnswer hold back or change the answers, and push delivers records by hand. Counting
 * relies on expectSent taking its request off the record, so a later sentCount starts anew.
 */
#include "Walk.h"

#include "core/config/AccountInfo.h"
#include "core/display/EffectMovie.h"
#include "core/display/FlutterWordEffect.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/skills/TSkillMgr.h"
#include "items/bag/ItemManager.h"
#include "net/CustomSocket.h"
#include "net/records/notices.h"
#include "pages/MainContent.h"
#include "pages/MainStatusEvent.h"
#include "pages/ShowContentEvent.h"
#include "pages/TabCell.h"
#include "practice/game/worldClock.h"
#include "practice/rules/daily.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "skills/talents/TalentController.h"
#include "skills/talents/Talentmanager.h"
#include "skills/training/SkillCtrl.h"
#include "support/storedTables.h"
#include "support/vipStanding.h"
#include "ui/modal/Alert.h"
#include "ui/modal/TipsManager.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

// Ids belong to an account: 2 is zephyr on the level-18 one and finishedHero on the veteran's, so
// a constant must go with the realm that was logged in.
constexpr int zephyr = 2, bramble = 3;                      // of the level-18 account
constexpr int finishedHero = 2, halfWayHero = 4, fresh = 3; // of the veteran
// As candidates, 904 and 903 are not given up without a question, while 901 is.
constexpr int plainUltimate = 901, rareUltimate = 904, zephyrsUltimate = 903;
// The ultimate and the leader tab use the same names, so which of the two a tap reaches depends on
// the open tab.
constexpr std::string_view reroll = "_N_Button_aycz", learn = "_N_Button_qrxx";
// While a training runs, the train button is the one that finishes it for diamonds.
constexpr std::string_view train = "_N_btn_sj", upgrade = "_N_btn_sj_skill";

class Skills : public Walk {
protected:
    void open(int tab, Realm realm = Realm::level18) {
        login(realm);
        ShowContentEvent::send(ContentType::TYPE_SKILL, tab);
        pass(500);
    }
    void select(int mercId) {
        tap("hero" + std::to_string(mercId));
        pass(1000);
    }
    // Sets the picked hero straight in the singleton, without opening a picker.
    static void choose(int mercId) {
        YLSelectManager::getInstance().setSelectArr(YLSelectInstance::MERC_SELECT_SKILL_AOYI, {mercId});
    }

    // The tip is hidden afterwards so that it cannot satisfy the next check.
    void expectWarning(int text) {
        expectText("_T_label_info", LanguageConfig::Get(text));
        TipsManager::hide();
    }
    // Exactly one alert must be open, so questions that pile up are noticed too. The assertion
    // guards the index below, but it leaves only this helper: the calling test goes on.
    void answer(const std::string& question, std::string_view button = "OK") {
        ASSERT_EQ(Alert::openAlerts().size(), 1u) << question;
        EXPECT_EQ(Alert::openAlerts()[0]->text(), question);
        tap(button);
    }
    void answer(int question, std::string_view button = "OK") { answer(LanguageConfig::Get(question), button); }

    long sentCount(int cmd) const { return std::ranges::count(game.commands(), cmd); }
    // Gives hero, automatic purchase, sure success and skill, in this order. {2, 0, 0, 6} is
    // zephyr's talent 6 with both options off.
    std::array<int, 4> sentUpgrade() {
        const auto wish = expectSent(1536).as<CCMD1536>();
        return {wish.a_mercId.value, wish.b_autoBuy.value, wish.c_mustSucess.value, wish.d_skillId.value};
    }
    // Counts only the effects that are children of this slot.
    std::size_t effectsOn(std::string_view slot) const {
        return MainContent::getInstance().getClassChildren<EffectMovie>(shown(slot)).size();
    }
    // Each of these two also demands that the other view is gone. In a change-over that shows both
    // or neither, both are false, which is why tests await them.
    bool showsSkills() const { return isShown("_N_btn_sjview") && !isShown("_N_label_title_1"); }
    bool showsAttributes() const { return isShown("_N_label_title_1") && !isShown("_N_btn_sjview"); }

    static TalentController& talents() { return TalentController::getInstance(); }
    static SCMD1501Info valuesOf(int mercId) { return *YLStartManager::getInstance().getExInfoByMercId(mercId); }
    static int owned(int itemId) { return ItemManager::getInstance().get_num_by_cfg_id(itemId); }
};

TEST_F(Skills, ZephyrLearnsAnUltimateAndTrainsATalent) {
    login();
    tap("mainpage_icon_hc");
    tap("card");
    tap("hero2");
    expectText("_N_Label_dqmc", "Grand Finale");
    tap(reroll);
    expectText("_N_Label_zssl", "Left: 2 free");
    const std::string candidate = textOf("_N_Label_czmc");
    tap(learn);
    answer(345);
    expectText("_N_Label_dqmc", candidate);
    expectText("_N_Label_czmc", "");

    // Taken before the training, as finishing it early changes both.
    const int diamonds = AccountInfo::diamond, attack = valuesOf(zephyr).h_att;
    tap(TabCell::nameOf(PopKey::UI_SKILL_TALENT));
    expectText("_N_label_time_2", "1m");
    tap(train);
    EXPECT_THAT(sentUpgrade(), ElementsAre(zephyr, 0, 0, 6));
    expectText("_N_label_time_2", "00m 57s");
    // Less than a minute is left, so finishing costs the one diamond that is checked below.
    tap(train);
    tap("okBtn");
    await("the skills", [&] { return showsSkills(); });
    EXPECT_EQ(AccountInfo::diamond, diamonds - 1);
    EXPECT_GT(valuesOf(zephyr).h_att, attack);

    pass(500);
    tap("_skill_1");
    tap(upgrade);
    EXPECT_THAT(sentUpgrade(), ElementsAre(zephyr, 0, 0, 7));
    pass(300);
    // The new level and its effect must show while the skills are still in view. The page turns to
    // the attributes only later, and the effect has to outlive that turn.
    EXPECT_TRUE(showsSkills());
    EXPECT_EQ(MainContent::getInstance().t("_N_label_lv", shown("_skill_1"))->text(), "1");
    EXPECT_EQ(effectsOn("_skill_1"), 1u);
    EXPECT_EQ(owned(talentRules::SCROLL_ITEM), 8);
    EXPECT_EQ(valuesOf(zephyr).p_skills_level.at(0).b_level.value, 1);
    await("the attributes", [&] { return showsAttributes(); });
    EXPECT_EQ(effectsOn("_skill_1"), 1u);
}

TEST_F(Skills, ARerollNeedsDiamondsAndConsentToLoseARareCandidate) {
    open(PopKey::UI_SKILL_AOYI);
    // From here on the candidates come only from the pushes below, not from the server.
    game.setSilent(true);
    // Without free rerolls 99 diamonds are too few, so the question is about diamonds and not
    // about the candidate.
    AccountInfo::diamond = 99;
    push(1530, SCMD1530{.c_aoyi_id = plainUltimate});
    tap(reroll);
    answer(1138, "CANCEL");

    push(1530, SCMD1530{.a_aoyi_times = 2, .c_aoyi_id = rareUltimate});
    tap(reroll);
    answer(340, "CANCEL");
    tap(reroll);
    tap(TabCell::nameOf(PopKey::UI_SKILL_LEAD)); // no more than a no
    EXPECT_TRUE(Alert::openAlerts().empty());
    EXPECT_EQ(MainContent::getInstance().currentPanel()->key, PopKey::UI_SKILL_AOYI);
    tap(reroll);
    // The candidate changes while the question is open. The first yes was meant for 904 and sends
    // nothing; 903 needs a yes of its own.
    push(1530, SCMD1530{.a_aoyi_times = 2, .c_aoyi_id = zephyrsUltimate});
    answer(340);
    EXPECT_EQ(sentCount(1531), 0) << "nobody was asked about this candidate";
    answer(340);
    // The body is 1 after consent to losing the candidate, and 0 further down, where a plain one
    // needs no question.
    EXPECT_EQ(expectSent(1531).body, Bytes{1});

    tap(reroll);
    EXPECT_TRUE(Alert::openAlerts().empty()) << "the button is off";
    // The button stays off after a request until a new candidate arrives, which this push stands
    // for.
    push(1530, SCMD1530{.a_aoyi_times = 1, .c_aoyi_id = plainUltimate});
    tap(reroll);
    EXPECT_EQ(expectSent(1531).body, Bytes{0});

    // With the training data forgotten, a tap on the leader's reroll must not send 1532.
    TSkillMgr::getInstance().training.forget();
    tap(TabCell::nameOf(PopKey::UI_SKILL_LEAD));
    tap(reroll);
    pass(100);
    EXPECT_EQ(sentCount(1532), 0);
}

TEST_F(Skills, ARefusedRerollCanBeTriedAgain) {
    open(PopKey::UI_SKILL_AOYI);
    // Returning true keeps the request from the server's usual handling, so the refusal is the
    // only answer.
    game.intercept = [](Session& session, const Request& request) {
        if (request.cmd == 1531)
            session.refuse("Not today!");
        return request.cmd == 1531;
    };
    for (int attempt = 1; attempt <= 2; ++attempt) {
        tap(reroll);
        expectText("_T_label_info", "Not today!");
        TipsManager::hide();
        // After the refusal the button must work again; the count equals the attempt only if each
        // tap sent one request.
        pass(2000);
        EXPECT_EQ(sentCount(1531), attempt);
    }
}

TEST_F(Skills, ARerollIsOverOnceItsCandidateIsHereAlsoWithoutEchoes) {
    open(PopKey::UI_SKILL_AOYI);
    game.intercept = [](Session& session, const Request& request) {
        if (request.cmd == 1531)
            session.send(1530, SCMD1530{.a_aoyi_times = 3, .c_aoyi_id = plainUltimate});
        // 106 is swallowed as well, so only the arriving candidate can end the reroll and free the
        // button.
        return request.cmd == 1531 || request.cmd == 106;
    };
    for (int attempt = 1; attempt <= 3; ++attempt) {
        tap(reroll);
        pass(500);
        EXPECT_EQ(sentCount(1531), attempt);
    }
}

TEST_F(Skills, TheLastFreeRerollIsNoneBeforeTheServerTellsSo) {
    open(PopKey::UI_SKILL_AOYI);
    // Two of the three free rerolls are booked on the server, and the client has to ask before it
    // can show the one left.
    daily::add(game.session(), "ultimateTraining", 2);
    TSkillMgr::getInstance().training.ask();
    expectText("_N_Label_zssl", "Left: 1 free");
    const int diamonds = AccountInfo::diamond;
    // With answers a second late, all three taps come before the first reply. The last one is on
    // the ultimate tab again, where the free reroll is already spent, and it must not cost
    // diamonds unasked.
    game.setDelay(1000);
    tap(reroll);
    tap(TabCell::nameOf(PopKey::UI_SKILL_LEAD));
    tap(reroll);
    tap(TabCell::nameOf(PopKey::UI_SKILL_AOYI));
    tap(reroll);
    pass(3000);
    EXPECT_EQ(AccountInfo::diamond, diamonds);
}

TEST_F(Skills, LearningIsRefusedOrAsksBeforeABetterSkillIsLost) {
    open(PopKey::UI_SKILL_AOYI);
    // No hero, a hero not owned, and zephyr before a candidate has been pushed: each has its own
    // warning.
    for (const auto& [mercId, warning] : {std::pair{0, 348}, {77, 343}, {zephyr, 344}}) {
        choose(mercId);
        tap(learn);
        expectWarning(warning);
    }

    game.setSilent(true);
    push(1530, SCMD1530{.c_aoyi_id = plainUltimate});
    choose(bramble); // whose own is as good
    tap(learn);
    EXPECT_EQ(expectSent(1533).as<Int32>().value, bramble);
}

TEST_F(Skills, LearningAsksOnceMoreIfTheBetterSkillIsAnotherByThen) {
    open(PopKey::UI_SKILL_AOYI);
    game.setSilent(true);
    push(1530, SCMD1530{.c_aoyi_id = plainUltimate});
    choose(zephyr);
    tap(learn);
    // The candidate turns from 901 into 904 under the open question, so the first yes no longer
    // counts and the same question comes again.
    push(1530, SCMD1530{.c_aoyi_id = rareUltimate});
    answer(345);
    EXPECT_EQ(sentCount(1533), 0);
    answer(345);
    EXPECT_EQ(expectSent(1533).as<Int32>().value, zephyr);
}

TEST_F(Skills, LeaderRerollsAreFreeThreeTimesADay) {
    open(PopKey::UI_SKILL_LEAD);
    const int diamonds = AccountInfo::diamond;
    // Three rolls are free and the fourth costs 20. A question does not come at every roll, hence
    // the condition.
    for (int roll = 0; roll < 4; ++roll) {
        tap(reroll);
        if (!Alert::openAlerts().empty())
            answer(327);
        pass(100);
    }
    EXPECT_EQ(AccountInfo::diamond, diamonds - 20);
    EXPECT_TRUE(isShown("_N_Canvas_zs"));

    // Read before learning, so that the comparison below does not depend on what the training
    // holds afterwards.
    const int candidate = TSkillMgr::getInstance().training->d_lead_id.value;
    YLSelectManager::getInstance().setSelectArr(YLSelectInstance::MERC_SELECT_SKILL_LEAD, {bramble});
    tap(learn);
    if (!Alert::openAlerts().empty())
        answer(332);
    await("the new skill", [&] { return valuesOf(bramble).r_lead_skill.value == candidate; });

    // The new day alone must bring the three free rolls back, without a tap.
    moveToNextDay();
    expectText("_N_Label_zssl", "Free: 3");
}

TEST_F(Skills, LaterListsReplaceOnlyKnownHeroesAndSendTheBadge) {
    login();
    std::vector<int> badges;
    // Other tabs report their counts through the same notification, so only those of the talent
    // tab are kept.
    GameDispatcher::addNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE, {this, [&](Event& event) {
                                                                         const auto& tab = event.data.get<TabCount>();
                                                                         if (tab.key == PopKey::UI_SKILL_TALENT)
                                                                             badges.push_back(tab.msgNum);
                                                                     }});
    const Talents training{.levels = {4}, .trainingEnd = worldClock::now() + 600};
    // Of these three only zephyr, known since the login, takes the new level; bramble and 77 stay
    // at 0. The list with 77 alone is taken in.
    push(1544, SCMD1544{{training.entry(zephyr), training.entry(bramble), training.entry(77)}});
    EXPECT_EQ(talents().getTalentNum(zephyr), 4);
    EXPECT_EQ(talents().getTalentNum(bramble) + talents().getTalentNum(77), 0);
    push(1544, SCMD1544{{training.entry(77)}});
    EXPECT_EQ(talents().getTalentNum(77), 4);
    EXPECT_THAT(badges, testing::AllOf(testing::Not(testing::IsEmpty()), testing::Each(0))) << "77 is not owned";

    badges.clear();
    // An empty list sends no badge, whereas a change of VIP level does.
    push(1544, SCMD1544{});
    EXPECT_TRUE(badges.empty());
    GameDispatcher::sendNotify(MGEvents::EVENT_VIP_CHANGE);
    EXPECT_FALSE(badges.empty());
}

TEST_F(Skills, AnEndedTrainingIsReportedEverySecondUntilTheServerConfirms) {
    open(PopKey::UI_SKILL_TALENT);
    tap(train);
    waitFor("_N_btn_speedup");
    game.setSilent(true);
    // The minute is over at once, but the silent server confirms nothing. Three seconds therefore
    // bring three reports.
    moveClock(60);
    pass(3000);
    EXPECT_EQ(sentCount(1546), 3);
    // Both labels stand at 0, joined here into one string.
    EXPECT_EQ(textOf("_N_label_time_2") + textOf("_N_label_diamondnum"), "00");
    tap(train);
    EXPECT_FALSE(TipsManager::current());

    game.setSilent(false);
    await("the sixth level", [&] { return talents().talentsOf(zephyr).level(6) == 1; });
    // Cleared after the level has arrived, so that only reports sent after the confirmation would
    // count.
    game.requests.clear();
    pass(2000);
    EXPECT_EQ(sentCount(1546), 0);
}

TEST_F(Skills, AnEndedTrainingIsNotReportedWithoutALink) {
    login();
    push(1544, SCMD1544{{Talents{.trainingEnd = worldClock::now() + 60}.entry(zephyr)}});
    // The training ends while the link is down. The three seconds below would have brought three
    // reports, as in the test above, and they must not be queued.
    CustomSocket::getInstance().mainSocket().close();
    moveClock(60);
    pass(3000);
    // Silence has to come before the new link, or an answer could end the reporting early.
    game.setSilent(true);
    CustomSocket::getInstance().start("127.0.0.1", game.port());
    await("a report", [&] { return sentCount(1546) > 0; });
    EXPECT_EQ(sentCount(1546), 1) << "none has waited for the link";
}

TEST_F(Skills, ResultsFloatWarnOrPlayOnTheirSlot) {
    open(PopKey::UI_SKILL_TALENT);
    std::vector<std::string> floated;
    GameDispatcher::addNotify("FlutterWordEffect",
                              {this, [&](Event& event) { floated.push_back(event.data.get<FlutterWord>().txt); }});
    // Four words make only three floating texts: "anything" is passed over and raises no tip
    // either.
    for (const char* word : {"true", "failed_to_upgrade", "anything", "skill_ok"})
        push(9002, SCMD9002{4803, word});
    EXPECT_THAT(floated, ElementsAre("Done!", "Failed!", "The skill has risen!"));
    EXPECT_FALSE(TipsManager::current());
    push(9002, SCMD9002{4803, "not_enought_item"});
    expectWarning(1711);

    // Only "2" plays here; "0", "7" and "x" must add nothing to that slot. The effect is gone
    // again after 1200.
    for (const char* slot : {"2", "0", "7", "x"})
        push(9002, SCMD9002{4804, slot});
    EXPECT_EQ(effectsOn("_skill_2"), 1u);
    pass(1200);
    EXPECT_EQ(effectsOn("_skill_2"), 0u);
}

TEST_F(Skills, ARisenSkillShinesAlsoIfTheServerSaysSoAheadOfTheList) {
    open(PopKey::UI_SKILL_TALENT, Realm::veteran);
    select(halfWayHero);
    // The success comes alone, without the list of levels that is pushed by hand after the effect
    // has been checked.
    game.replaceAnswer(1536, R"([{"9002": {"a_ErrCode": 4803, "b_Content": "skill_ok"}}])");
    Talents risen{.levels = {10, 10, 10, 10, 10, 10, 2, 1, 1}}; // so that another skill can follow
    for (const int number : {1, 2}) {
        const std::string skill = "_skill_" + std::to_string(number);
        tap(skill);
        tap(upgrade);
        pass(300);
        EXPECT_EQ(effectsOn(skill), 1u) << number;
        // The number counts from 1 and the vector from 0. Behind the six attributes the first
        // round turns 2 into 3, the second 1 into 2.
        ++risen.levels[Talents::LAST_ATTRIBUTE + number - 1];
        push(1544, SCMD1544{{risen.entry(halfWayHero)}});
        pass(1500);
    }
}

TEST_F(Skills, ASlowOutcomeDoesNotShineOnAnotherHero) {
    open(PopKey::UI_SKILL_TALENT, Realm::veteran);
    select(fresh);
    game.setSilent(true);
    // The fresh hero is on show all the time. An outcome asked for by another hero plays no
    // effect, one asked for by this hero plays one.
    for (const auto& [asked, effects] : {std::pair{halfWayHero, 0u}, {fresh, 1u}}) {
        talents().toFinishNow(asked);
        push(9002, SCMD9002{4804, "2"});
        EXPECT_EQ(effectsOn("_skill_2"), effects);
    }
}

TEST_F(Skills, AClosedTabLeavesThePlayerWhereHeIs) {
    open(PopKey::UI_SKILL_LEAD);
    // Set on the client only, which is enough to close both tabs. The tip must say so and the
    // leader tab must stay.
    AccountInfo::level = 0;
    for (const int closed : {PopKey::UI_SKILL_TALENT, PopKey::VOCATION_AWAKE}) {
        tap(TabCell::nameOf(closed));
        EXPECT_NE(takeTip(), "");
        EXPECT_EQ(MainContent::getInstance().currentPanel()->key, PopKey::UI_SKILL_LEAD);
    }
}

TEST_F(Skills, EachHeroShowsItsNextStepAndOneTrainsAtATime) {
    open(PopKey::UI_SKILL_TALENT, Realm::veteran);
    // Both the stored purchases and the standing are set to zero, as this test needs a single
    // training place.
    game.session().state().edit("vip").set("diamondsBought", 0);
    setVipStanding(0);
    select(finishedHero);
    EXPECT_TRUE(showsSkills() && !isShown(upgrade));
    // With the attributes finished, a drag must not lead away from the skills.
    drag({100, 530}, {600, 530});
    pass(1000);
    EXPECT_TRUE(showsSkills());

    select(fresh);
    EXPECT_TRUE(showsAttributes());
    tap("_N_btn_reset");
    answer(1635);
    tap(train);
    expectSent(1536);
    select(1);
    tap(train);
    answer(1634);
    EXPECT_EQ(sentCount(1536), 0);
    // Calling the controller goes past the page's own question, so the text expected here is the
    // answer to a request that was really sent.
    talents().toUpgrade(1, 0, 0, 1);
    expectText("_T_label_info", "All your training places are taken.");
}

TEST_F(Skills, AHeroWhomTheTablesLackTrainsAllTheSame) {
    // The table is emptied before the login and the page, so neither can have read it. The name
    // stays blank, yet the training request goes out.
    putXmlTable("talent_yingling.xml", "");
    open(PopKey::UI_SKILL_TALENT);
    EXPECT_EQ(textOf("_N_label_att_1"), "");
    tap(train);
    expectSent(1536);
}

TEST_F(Skills, AHastyPlayerIsToldOnceToPickASkill) {
    open(PopKey::UI_SKILL_TALENT, Realm::veteran);
    select(halfWayHero);
    tap(upgrade);
    pass(500);
    // The second tap must not stack another alert, since answer accepts exactly one.
    tap(upgrade);
    answer(1632);
}

TEST_F(Skills, AResetThatAnotherLevelHasMadeDearerIsAskedAboutAgain) {
    open(PopKey::UI_SKILL_TALENT, Realm::veteran);
    select(halfWayHero);
    tap("_N_btn_reset");
    SCMD1544Info risen = talents().getTalentInfoByMerId(halfWayHero);
    // A reference into the local copy: the raise changes the record about to be sent, not the one
    // the controller holds.
    Int8& level = risen.c_skillList.front().b_skillLevel;
    level = level.value + 1;
    game.session().send(1544, SCMD1544{{risen}});
    pass(100);
    // Resetting costs 20 a level, here 80 for 4. The raised level makes it 100 for 5, so the yes
    // to the old price sends nothing and the new price is asked.
    answer(LanguageConfig::substitute(1636, 80, 4));
    pass(500);
    EXPECT_EQ(sentCount(1537), 0);
    answer(LanguageConfig::substitute(1636, 100, 5));
    expectSent(1537);
}

TEST_F(Skills, AResetTurnsLevelsIntoPointsThatUpgradeForNothing) {
    open(PopKey::UI_SKILL_TALENT, Realm::veteran);
    const int diamonds = AccountInfo::diamond;
    select(halfWayHero);
    tap(upgrade);
    answer(1632);
    tap("_N_btn_reset");
    // The selection changes while the question is open. The reset must still go to the hero it was
    // asked about.
    YLSelectManager::getInstance().setSelectArr(YLSelectInstance::MERC_SELECT_SKILL_TALENT, {finishedHero});
    answer(LanguageConfig::substitute(1636, 80, 4));
    EXPECT_EQ(expectSent(1537).as<CCMD1537>().a_mercId.value, halfWayHero);

    // This option is the automatic purchase, seen as the 1 in the request below. It buys nothing
    // here, because a point pays for the upgrade.
    tap("_N_canvas_choosebg_1");
    select(halfWayHero);
    EXPECT_EQ(textOf("_N_label_tfnum_2"), "4");
    EXPECT_EQ(textOf("_N_label_costitem") + " " + textOf("_N_label_rate_2"), "Talent Scroll*0 Success: 100%");
    tap("_skill_3");
    tap(upgrade);
    EXPECT_THAT(sentUpgrade(), ElementsAre(halfWayHero, 1, 0, 13));
    expectText("_N_label_tfnum_2", "3");
    // Only the reset was paid for: 4 levels at 20. All 200 scrolls are still there.
    EXPECT_EQ(AccountInfo::diamond, diamonds - 80);
    EXPECT_EQ(owned(talentRules::SCROLL_ITEM), 200);
}

TEST_F(Skills, DiamondsBuyMissingScrollsAndASureSuccess) {
    open(PopKey::UI_SKILL_TALENT, Realm::veteran);
    const int diamonds = AccountInfo::diamond;
    select(halfWayHero);
    tap("_skill_2");
    // 196 of 200 scrolls go, leaving 4, which is too few for this upgrade.
    bag::take(game.session(), talentRules::SCROLL_ITEM, 196);
    expectText("_N_label_itemnum", "4");
    // The link is dropped with a skill picked. After the new login the pick must still stand, or
    // the tap would ask for a skill instead of warning about scrolls.
    game.drop();
    expectSent(100);
    pass(1000);
    tap(upgrade);
    expectWarning(1711);

    tap("_N_canvas_choosebg_1");
    tap("_N_canvas_choosebg_2");
    tap(upgrade);
    await("the level", [&] { return talents().talentsOf(halfWayHero).level(8) == 2; });
    // The upgrade takes 6 scrolls: 4 owned and 2 bought at 10. Sure success adds 36, so 56
    // diamonds in all.
    EXPECT_EQ(AccountInfo::diamond, diamonds - 2 * 10 - 36);
    EXPECT_EQ(owned(talentRules::SCROLL_ITEM), 0);
}

TEST_F(Skills, ATrainingEndsEarlyOnlyForDiamondsOrAnHourglass) {
    open(PopKey::UI_SKILL_TALENT);
    tap(train);
    waitFor("_N_btn_speedup");
    // Takes the hourglasses away first, so the attempt ends in a warning.
    bag::take(game.session(), talentRules::SPEED_UP_ITEM, 2);
    tap("_N_btn_speedup");
    tap("_N_btn_tracego");
    expectWarning(1717);
    // Emptied on the client only; the question must come before any request is sent.
    AccountInfo::diamond = 0;
    tap(train);
    answer(1138, "CANCEL");
    EXPECT_EQ(sentCount(1545), 0);

    bag::give(game.session(), talentRules::SPEED_UP_ITEM);
    tap("_N_btn_speedup");
    expectText("_N_label_num", "1");
    tap("_N_btn_tracego");
    EXPECT_EQ(expectSent(1545).as<CCMD1545>().b_useSpeedGoods.value, 1);
    await("the skills", [&] { return showsSkills(); });
    EXPECT_EQ(owned(talentRules::SPEED_UP_ITEM), 0);

    int tab = 0;
    // Catches the tab requested when content 40 is opened, where the button leads once the last
    // hourglass is used.
    GameDispatcher::addNotify(ShowContentEvent::nameOf(40), {this, [&](Event& event) { tab = event.data.toInt(); }});
    tap("_N_bitmap_icon");
    tap("_N_btn_tracego");
    EXPECT_EQ(tab, 113);
}

TEST_F(Skills, FinishingCostsNoMoreThanWasAsked) {
    open(PopKey::UI_SKILL_TALENT);
    const int diamonds = AccountInfo::diamond;
    // Moves to 100 past the next full second: at 250 it passes 850, at 999 it passes 101. Most of
    // a second is then left for the steps below.
    pass(1100 - EventLoop::getInstance().wallTime() % 1000); // all within one second of the server's
    tap(train);
    expectText("_N_label_diamondnum", "1");
    tap(train);
    tap("okBtn");
    await("the skills", [&] { return showsSkills(); });
    EXPECT_EQ(AccountInfo::diamond, diamonds - 1);
}

TEST_F(Skills, TheWayBackFromThePreviewKeepsHeroAndOptions) {
    open(PopKey::UI_SKILL_TALENT, Realm::veteran);
    select(halfWayHero);
    tap("_N_canvas_choosebg_2");
    tap("_skill_1");
    // The skill stands at level 2, and the text shown is that of the next level, 3.
    const std::string picked = Talentmanager::getInstance().getTalentSkillVobySkillIdAndLv(301, 3)->desc;
    EXPECT_EQ(textOf("_N_label_skillinfo"), picked);
    tap("_N_btn_sjview");
    expectText("_N_label_skilllv_1", "2");
    tap("_M_btn_return");
    // The option chosen before the preview must be marked again, next to the picked skill.
    waitFor("_N_canvas_choose_2");
    pass(500);
    EXPECT_TRUE(showsSkills());
    EXPECT_EQ(textOf("_N_label_skillinfo"), picked);
}

TEST_F(Skills, WithTheLastEliteHeroGoneThePagesAreEmpty) {
    open(PopKey::UI_SKILL_TALENT);
    // Seeing the button first proves that the page had a hero before he is removed.
    waitFor(train);
    heroes::remove(game.session(), {zephyr});
    waitFor("noHero");
    EXPECT_FALSE(isShown(train) || isShown(upgrade) || isShown("_skill_1"));
    // The reset button stays in view, but it must not take touches without a hero.
    EXPECT_FALSE(shown("_N_btn_reset")->touchable);
}

} // namespace
