/*
 * Drives a logged-in account through the emblem and gem pages by taps and compares what the pages
 * show, which requests go out and what the account holds afterwards. The fixture logs in, gathers
 * the floating words and offers helpers that change items or the purse through the session and
 * then let the clock run, so the pages can catch up. Opening a page also empties the list of
 * requests, so later checks speak of the test's own taps. Silencing or delaying the answers
 * separates what the client does at once from what waits for the server.
 */
#include "growth/GrowthWalk.h"

#include "core/color/Color.h"
#include "core/config/AccountInfo.h"
#include "core/display/EffectMovie.h"
#include "core/display/FlutterWordEffect.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "emblems/emblems/EmblemMgr.h"
#include "emblems/gems/GemCtrl.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "net/records/emblems.h"
#include "pages/MainContent.h"
#include "pages/TabCell.h"
#include "practice/game/worldClock.h"
#include "practice/rules/activities.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "support/lendHero.h"
#include "ui/modal/Alert.h"
#include "ui/widgets/BitmapEx.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class Emblems : public GrowthWalk {
protected:
    // The veteran's, by world id. His first hero wears the first two.
    static constexpr int arrowMark = 211, shellMark = 212, fangCrest = 233, lotusSeal = 234, dragonArms = 236;
    static constexpr int wallStone = 5060, frostStone = 5061, moonStone = 5062;

    // The listener is added after the login, so words floated while logging in are not gathered.
    // Texts are kept in the order they came, and tests compare the whole list, so a word too many
    // fails as surely as a missing one.
    Emblems() {
        login(Realm::veteran);
        GameDispatcher::addNotify("FlutterWordEffect", {this, [this](Event& event) {
                                                            floated.push_back(event.data.get<FlutterWord>().txt);
                                                        }});
    }

    // Requests made while the page opens are dropped after the 400 ms. A test that counts requests
    // must therefore open its page before the taps it wants counted.
    void open(int key) {
        goTo(key);
        pass(400);
        game.requests.clear();
    }

    // Sends a copy of the whole record with level and rank replaced. The rank falls back to 0 when
    // it isn't given, so change(id, 1) also undoes earlier advances, while a cfgId of 0 keeps the
    // kind. The item must exist, as the result of find is dereferenced unchecked. Words floated
    // because of the change are cleared last, so they don't mix with those a test waits for.
    void change(int worldId, int level, int rank = 0, int cfgId = 0) {
        SCMDItemBase emblem = *bag::find(game.session(), worldId);
        emblem.g_strong = level;
        emblem.h_rank = rank;
        if (cfgId != 0)
            emblem.b_cfg_id = cfgId;
        bag::change(game.session(), emblem);
        pass(200);
        floated.clear();
    }
    // purse::add takes a difference, so the wanted amount is turned into one: with 500 held and
    // 160 wanted it adds -340.
    void setPurse(Currency currency, int amount) {
        purse::add(game.session(), currency, amount - purse::amount(game.session(), currency));
        pass(100);
    }
    // The 200 ms give an undelayed answer time to arrive before the next line. After setDelay with
    // a longer time the answer is still under way when this returns, which the tests on slow links
    // rely on.
    void press(std::string_view control) {
        tap(control);
        pass(200);
    }

    static std::string text(int id) { return LanguageConfig::Get(id); }
    static std::string cell(int worldId) { return "item" + std::to_string(worldId); }
    static ItemRef item(int worldId) { return ItemManager::getInstance().get_item_by_id(worldId); }
    static int owned(int cfgId) { return ItemManager::getInstance().get_num_by_cfg_id(cfgId); }
    // Looked up anew at each call, so a check after an action reads the hero's present state. Hero
    // 1 must be in the roster.
    static const SCMD1501Info& firstHero() { return *YLStartManager::getInstance().getExInfoByMercId(1); }
    // The cast is to a reference, so a label that isn't a TextField throws std::bad_cast instead
    // of giving a wrong colour.
    std::uint32_t colorOf(std::string_view label) { return dynamic_cast<TextField&>(*shown(label)).color(); }
    // An empty result means that neither arrow is shown, as when nothing is being compared.
    std::string arrow() const { return isShown("better") ? "better" : isShown("worse") ? "worse" : ""; }

    // The glow is recognised by an EffectMovie among the slot's children, so it tells which slot
    // an outcome was shown on and not just that there was one.
    bool isGlowing(std::string_view slot) const {
        return !MainContent::getInstance().getClassChildren<EffectMovie>(shown(slot)).empty();
    }

    std::vector<std::string> floated;
};

TEST_F(Emblems, PuttingOnSwapsAtOnceAndWhatIsWornCannotBeSold) {
    open(PopKey::UI_EMBLEM);
    press(cell(dragonArms));
    EXPECT_EQ(arrow(), "better");
    expectText("_btn1", text(746));
    press("_N_label_name");
    EXPECT_FALSE(isShown("_btnTab"));
    press(cell(fangCrest));
    EXPECT_EQ(arrow(), "worse");

    // From here on nothing is answered. The new level in the slot and the old emblem back in the
    // bag can only be the client's own doing, ahead of the server.
    game.setSilent(true);
    press(cell(dragonArms));
    press("_btn1");
    EXPECT_EQ(expectSent(1203).as<CCMD1203>().b_item_id, unsigned{dragonArms});
    EXPECT_EQ(view("slot1").t("_N_label_lvnum")->text(), "Lv.100");
    waitFor(cell(arrowMark));
    EXPECT_FALSE(shown("_N_btn_sell")->touchable);
    press("hero1");
    EXPECT_EQ(arrow(), "");

    // The same button takes off what is worn, with text 747 in place of 746. Once the slot is
    // empty the emblem taken off counts as better again, still without an answer.
    press("slot1");
    expectText("_btn1", text(747));
    press("_btn1");
    expectSent(1205);
    EXPECT_EQ(arrow(), "better");
}

TEST_F(Emblems, ALentHeroKeepsItsEmblems) {
    open(PopKey::UI_EMBLEM);
    lendHero(1);
    // The refusal comes from the client: a tip appears, the emblem stays with hero 1 and no 1205
    // leaves.
    press("slot1");
    press("_btn1");
    EXPECT_EQ(takeTip(), text(414));
    EXPECT_EQ(item(arrowMark)->role_id, 1);
    EXPECT_FALSE(hasSent(1205));
}

TEST_F(Emblems, TheRanksBadgeChangesAtEightAndFourteen) {
    open(PopKey::UI_EMBLEM);
    // The ranks lie on both sides of each border, 7 and 8, then 13 and 14, so a border moved by
    // one fails.
    for (const auto& [rank, badge] : {std::pair{7, "emblem_icon_je01"},
                                      {8, "emblem_icon_je02"},
                                      {13, "emblem_icon_je02"},
                                      {14, "emblem_icon_je03"}}) {
        change(arrowMark, 10, rank);
        EXPECT_EQ(view("slot1").t("_N_label_ranknum")->text(), std::to_string(rank));
        EXPECT_EQ(view("slot1").bitmap("_N_bitmap_rankbg")->textureName, badge) << rank;
    }
}

TEST_F(Emblems, TheWaysToMoreEmblemsAndStonesLeadToTheirPages) {
    // A null answer means that the button leads on without a question. For the advance page both
    // answers lead somewhere: CANCEL is the way to the market and not a mere dismissal.
    for (const auto& [from, button, answer, to] :
         {std::tuple<int, const char*, const char*, int>{PopKey::UI_EMBLEM, "_N_btn_get", nullptr, PopKey::HZ_COPY},
          {PopKey::UI_EMBLEM_UPSTAR, "_N_btn_jj_2", nullptr, PopKey::HZ_COPY},
          {PopKey::UI_EMBLEM_ADVANCE, "_N_btn_jj_2", "OK", PopKey::UI_GUILD_BATTLE_CHANGE},
          {PopKey::UI_EMBLEM_ADVANCE, "_N_btn_jj_2", "CANCEL", PopKey::UI_MARKET}}) {
        open(from);
        press(button);
        if (answer)
            press(answer);
        pass(600);
        EXPECT_EQ(page().key, to);
    }
}

TEST_F(Emblems, TheChoiceOfStoneSourcesGoesWithItsPageAndLeadsNowhere) {
    std::vector<std::string> opened;
    // Listening for the events that open the destinations catches a late attempt even if the page
    // on show doesn't change.
    for (const char* destination : {"evt_show_content_5", "evt_show_content_40"})
        GameDispatcher::addNotify(destination, {this, [&opened, destination] { opened.push_back(destination); }});
    // The question has to go in two cases: when another page takes the place of its own, and when
    // the session ends.
    for (const std::function<void()>& leave : {std::function<void()>([&] { open(PopKey::UI_EMBLEM_STRONG); }),
                                               {[] { GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT); }}}) {
        open(PopKey::UI_EMBLEM_ADVANCE);
        press("_N_btn_jj_2");
        ASSERT_EQ(Alert::openAlerts().size(), 1u);
        leave();
        pass(600);
        EXPECT_THAT(Alert::openAlerts(), IsEmpty());
        EXPECT_THAT(opened, IsEmpty());
    }
}

TEST_F(Emblems, PreciousOnesAndWholeQualitiesAreSoldAfterAQuestion) {
    open(PopKey::UI_EMBLEM);
    press(cell(fangCrest));
    // This one is sold without a question, whereas the next must ask first and survive a CANCEL.
    press("_N_btn_sell");
    EXPECT_THAT(expectSent(1204).as<CCMD1204>().arr, ElementsAre(fangCrest));
    takeTip();

    press(cell(lotusSeal));
    press("_N_btn_sell");
    EXPECT_EQ(Alert::openAlerts().at(0)->text(), text(735));
    press("CANCEL");
    EXPECT_TRUE(item(lotusSeal));

    // The order of the rounds matters. The first sells what there is for 90, so the second finds
    // nothing left: it still asks, with a sum of 0, but its OK sends no request.
    for (const auto& [sum, sells] : {std::pair{"90", true}, {"0", false}}) {
        press("_N_btn_sellall");
        press("_btn1");
        EXPECT_EQ(Alert::openAlerts().at(0)->text(), text(741) + text(738) + text(742) + sum + text(743));
        // Without this the 1204 of the first round would still be found in the second.
        game.requests.clear();
        press("OK");
        EXPECT_EQ(hasSent(1204), sells);
        TipsManager::hide();
    }
}

TEST_F(Emblems, ALevelIsCelebratedOnlyWhenTheServerHasGrantedIt) {
    change(shellMark, 25, 10, 5021);
    open(PopKey::UI_EMBLEM_STRONG);
    press("slot2");
    expectText("_N_label_atknum_1", "413");
    expectText("_N_label_lvnum_2", "26");

    // At level 1 the full price is 160. While activity 58 runs a fifth is taken off, 160 x 0.8 =
    // 128, and its end must show on the open page without a further tap.
    change(shellMark, 1);
    expectText("_N_label_expense_1", "128");
    EXPECT_TRUE(isShown("_N_bitmap_discount"));
    activities::end(game.session(), 58);
    expectText("_N_label_expense_1", "160");
    EXPECT_FALSE(isShown("_N_bitmap_discount"));

    // One short of the price: the client asks a question and sends nothing. The very price, 160,
    // is enough further down.
    setPurse(Currency::gold, 159);
    press("_N_btn_qh_1");
    EXPECT_EQ(Alert::openAlerts().at(0)->text(), text(1202));
    press("CANCEL");
    EXPECT_FALSE(hasSent(1221));

    setPurse(Currency::gold, 160);
    game.setSilent(true);
    press("_N_btn_qh_1");
    EXPECT_EQ(expectSent(1221).as<Int32>().value, shellMark);
    // The request is out but unanswered, so nothing may be celebrated yet.
    EXPECT_THAT(floated, IsEmpty());
    game.setSilent(false);
    pass(6100); // the swallowed request is waited for no more
    press("_N_btn_qh_1");
    expectText("_N_label_lvnum_1", "2");
    EXPECT_THAT(floated, ElementsAre(text(1205)));
    // 160 - 160 = 0: just one of the two requests was paid for, and the swallowed one cost
    // nothing.
    EXPECT_EQ(AccountInfo::money, 0);

    press("_N_btn_qh_1");
    press("YES");
    await("the alchemy", [] { return page().key == PopKey::LIANJI; });
}

// A dozen taps, as an emblem takes them.
TEST_F(Emblems, ASteadyTapStrengthensWheneverTheLastAnswerCouldBeSeen) {
    open(PopKey::UI_EMBLEM_STRONG);
    press("slot2");
    // Plenty of gold, so that no tap is lost to the price and the count depends on timing alone.
    setPurse(Currency::gold, 1'000'000);
    const Point button = shown("_N_btn_qh_1")->getBounds(&stage).center();
    struct {
        Millis delay, rhythm;
        int heard;
    } cases[] = {{0, 500, 12}, {250, 500, 12}, {700, 500, 4}, {60, 200, 6}, {200, 200, 4}, {320, 200, 3}};
    for (const auto& [delay, rhythm, heard] : cases) {
        change(shellMark, 1);
        game.setDelay(delay);
        game.requests.clear();
        for (int taps = 0; taps < 12; ++taps) {
            // The next moment is fixed before the tap, so the time the tap itself takes is part of
            // the rhythm and doesn't stretch it.
            const Millis next = clock->now() + rhythm;
            hastyTap(button);
            pass(next - clock->now());
        }
        EXPECT_EQ(timesSent(1221), heard) << "every " << rhythm << " ms on a link of " << delay << " ms";
        // Answers still under way must arrive before the next case, or they would raise the level
        // that change has just set back. The delay is then lifted so that this change isn't late
        // itself.
        pass(2000);
        game.setDelay(0);
    }
}

// As a server may do that has no other way to change an item's kind.
TEST_F(Emblems, AStarCountsAlsoWhenTheServerPutsAnotherEmblemInThePlace) {
    open(PopKey::UI_EMBLEM_UPSTAR);
    SCMDItemBase emblem = *bag::find(game.session(), shellMark);
    // 150 doesn't fit a signed byte, where it would read as -106. The rate at the end of the test,
    // +15%, shows that it is taken as 150 tenths of a percent.
    emblem.m_addrate = 150; // an unsigned byte
    // Each round replaces the emblem of the round before: 212 becomes 901, then 902, then 903. The
    // flag tells whether the old one is removed before or after the new one arrives, since the
    // client must cope with both orders.
    for (const auto& [id, cfgId, isFirstTakenAway, chosen] :
         {std::tuple(901, 5001, true, "slot2"), {902, 5024, false, "slot2"}, {903, 5001, true, "slot1"}}) {
        press(chosen);
        // Has to be built before the id is overwritten, as it names the emblem that leaves.
        const SCMD1202 gone{{emblem.a_world_id}};
        emblem.a_world_id = id;
        emblem.b_cfg_id = cfgId;
        floated.clear();
        for (const bool takesAway : {isFirstTakenAway, !isFirstTakenAway}) {
            if (takesAway)
                game.session().send(1202, gone);
            else
                game.session().send(1200, SCMD1200{{emblem}});
            pass(100);
        }
        // Two messages, but one word: removal and arrival together count as a single star.
        EXPECT_THAT(floated, ElementsAre(text(1206))) << id;
        // A choice on the second slot moves on to the new id, while a choice on the first slot
        // stays with arrowMark.
        EXPECT_EQ(EmblemMgr::getInstance().UPSTAR_ITEM, std::string_view(chosen) == "slot2" ? id : arrowMark);
    }
    open(PopKey::UI_EMBLEM_ADVANCE);
    press("slot2");
    expectText("_N_label_rate_add", "+15%");
}

TEST_F(Emblems, ThePriceFollowsTheDiscountsBeginningAndEndByTheClock) {
    change(shellMark, 1);
    open(PopKey::UI_EMBLEM_STRONG);
    press("slot2");
    // The discount begins three seconds from now and lasts three. A round takes 200 + 200 + 2600 =
    // 3000 ms, so the three rounds fall before, within and after it.
    const int begin = worldClock::now() + 3;
    activities::set(game.session(), {.a_id = 58, .b_endTime = begin + 3, .e_prepareTime = begin});
    for (const char* price : {"160", "128", "160"}) {
        expectText("_N_label_expense_1", price);
        const int gold = AccountInfo::money;
        press("_N_btn_qh_1");
        // Compares the gold really paid with the price on the label, so the two can't part at a
        // change of price.
        EXPECT_EQ(gold - AccountInfo::money, std::stoi(price));
        // Back to level 1, or the next round would see the price of a higher level.
        change(shellMark, 1);
        pass(2600);
    }
}

TEST_F(Emblems, TheHighestSetBonusHasNoNextOne) {
    open(PopKey::UI_EMBLEM_STRONG);
    EXPECT_FALSE(isShown("_N_btn_add"));
    press("_N_btn_next");
    // One emblem short of the next bonus, so its line is still grey.
    expectText("_N_label_num_1", text(1670) + "(14/15)");
    EXPECT_EQ(colorOf("_N_label_shuxing_2"), 0xCCCCCCu);
    press("_N_label_shuxing_2");
    EXPECT_FALSE(isShown("_N_label_num_1"));

    // The fifteen worn emblems have consecutive world ids, 211 to 225. All must reach the level,
    // because a single lower one would hold the bonus back.
    for (int worldId = arrowMark; worldId < arrowMark + 15; ++worldId)
        change(worldId, 300);
    expectText("_N_label_add2", "6");
    EXPECT_FALSE(isShown("_N_btn_next"));
    expectText("_N_label_need_lv", text(760));
    // At the top level the button answers with a tip.
    press("_N_btn_qh_1");
    EXPECT_EQ(takeTip(), text(1601));
}

TEST_F(Emblems, AnAdvanceBuysWhatIsMissingAndKeepsItsTicks) {
    change(arrowMark, 10, 10);
    // Leaves one moonStone where three are needed, hence the red 1/3 and a button that only gives
    // a tip until buying is ticked.
    bag::take(game.session(), moonStone, 5);
    setPurse(Currency::crystals, 100);
    setPurse(Currency::diamonds, 100);
    open(PopKey::UI_EMBLEM_ADVANCE);
    expectText("_N_label_lvnum", "1/3");
    EXPECT_EQ(colorOf("_N_label_lvnum"), Color::COLOR_RED);
    expectText("_N_label_autobuy", "50");
    expectText("_N_label_atknum_2", "210x1.43");
    press("_N_btn_jj_1");
    EXPECT_EQ(takeTip(), text(768));

    // Both boxes are ticked, then the hero is changed and changed back before the advance. The
    // request must still carry both ticks.
    for (const char* control : {"_N_label_touch", "_N_label_touch2", "hero2", "hero1", "_N_btn_jj_1"})
        press(control);
    const auto wish = expectSent(1222).as<CCMD1222>();
    EXPECT_EQ(std::tuple(wish.a_id, wish.b_protect.value, wish.c_buy.value), std::tuple(arrowMark, 1, 1));
    // One sum for three amounts: both purses are emptied and the last moonStone is used up.
    EXPECT_EQ(AccountInfo::diamond + AccountInfo::crystal + owned(moonStone), 0);
    // The outcome is left to chance, so the expected word follows from the rank: 11 means success,
    // anything else failure.
    EXPECT_THAT(floated, ElementsAre(text(item(arrowMark)->rank == 11 ? 1207 : 1208)));
}

TEST_F(Emblems, AFailureCostsARankUnlessProtectedAndRaisesTheChance) {
    bag::give(game.session(), frostStone, 500);
    open(PopKey::UI_EMBLEM_ADVANCE);
    // The first round fails unprotected and drops from 7 to 6. The tick at its end protects the
    // second, where a failure leaves the rank at 7.
    for (const int rankAfterwards : {6, 7}) {
        // Tries until a failure comes, at most twenty times. Each try starts again from rank 7
        // with no words gathered, so only the last outcome is judged.
        for (int tries = 0; tries < 20; ++tries) {
            change(arrowMark, 10, 7);
            press("_N_btn_jj_1");
            if (item(arrowMark)->rank != 8)
                break;
            expectText("_N_label_rate_add", "+0%");
        }
        EXPECT_EQ(item(arrowMark)->rank, rankAfterwards);
        EXPECT_THAT(floated, ElementsAre(text(1208)));
        // Both are right: a success between the two failures sets the bonus back, so the second
        // failure gives +5%, while without one it has grown to +10%.
        EXPECT_THAT(textOf("_N_label_rate_add"), testing::AnyOf("+5%", "+10%"));
        press("_N_label_touch");
    }
    change(arrowMark, 10, 0);
    const std::string bonus = textOf("_N_label_rate_add");
    press("_N_btn_jj_1");
    EXPECT_EQ(textOf("_N_label_rate_add"), bonus) << "a sure success uses none of it up";

    floated.clear();
    // Two outcomes nobody asked for, one with the advance page open and one after leaving it.
    // Together they may float only one word.
    game.session().send(1222, SCMD1222{2});
    pass(100);
    open(PopKey::UI_EMBLEM_STRONG);
    game.session().send(1222, SCMD1222{1});
    pass(100);
    EXPECT_THAT(floated, ElementsAre(text(1208)));
}

TEST_F(Emblems, ASlowOutcomeIsThatOfItsOwnEmblem) {
    bag::give(game.session(), frostStone, 500);
    for (const int emblem : {arrowMark, shellMark})
        change(emblem, 10, 7);
    open(PopKey::UI_EMBLEM_ADVANCE);
    press("slot1");
    // Longer than the 200 ms of a press, so the choice of hero or slot changes before the outcome
    // is there.
    game.setDelay(1000);
    press("_N_btn_jj_1");
    press("hero2");
    pass(2000);
    EXPECT_THAT(floated, IsEmpty());

    press("hero1");
    press("_N_btn_jj_1");
    // The other slot is chosen while the outcome is under way. The glow has to appear on the slot
    // the request was made for.
    press("slot2");
    EXPECT_TRUE(passUntil([&] { return isGlowing("slot1"); }));
    pass(500);
    press("_N_btn_jj_1");
    EXPECT_TRUE(passUntil([&] { return isGlowing("slot2"); }));
    pass(2000);

    floated.clear();
    press("_N_btn_jj_1");
    // Leaving the page with a request open: its outcome must not float over another page.
    open(PopKey::UI_TREASURE_STRONG);
    pass(2000);
    EXPECT_THAT(floated, IsEmpty());
}

TEST_F(Emblems, AGemCountsAtOnceAndComesBackWithThePush) {
    open(PopKey::UI_GEM);
    // Kept as a plain number before the gem goes in, to be compared with the label while no answer
    // has come.
    const int attack = firstHero().h_att;
    game.setSilent(true);
    press("goods4005");
    press("_N_btn_wear");
    EXPECT_EQ(expectSent(1524).as<CCMD1524>().b_stone.value, 4005);
    expectText("_N_label_atk", std::to_string(attack + 96));
    EXPECT_EQ(owned(4005), 1);
    // A second gem of the kind gets a tip and no request. The count of 1524 below confirms it: one
    // from the first gem, one from the automatic filling.
    press("goods4005");
    press("_N_btn_wear");
    EXPECT_EQ(takeTip(), text(695));

    game.setSilent(false);
    press("_gemmc_1");
    expectText("_N_btn_wear", text(693));
    press("_N_btn_wear");
    EXPECT_EQ(expectSent(1525).as<CCMD1525>().b_stone.value, 4016);
    // Unlike putting in, taking out isn't shown ahead of the server, so the gem has to be waited
    // for.
    waitFor("goods4016");

    press("_N_btn_auto");
    EXPECT_EQ(std::ranges::count(game.commands(), 1524), 2);
    EXPECT_EQ(firstHero().q_stone.size(), 3u);
    EXPECT_FALSE(shown("_N_btn_auto")->touchable) << "no hole is left";
    EXPECT_EQ(owned(4016), 0);
}

TEST_F(Emblems, TwoGemsAlikeGoInOneAfterTheOtherWhateverTheServersPace) {
    open(PopKey::UI_GEM);
    // Six presses of 200 ms take about 1200 ms, so all three requests leave before the first
    // answer. The hole freed by the 1525 must already count for the second gem.
    game.setDelay(2000);
    press("_gemmc_1");
    press("_N_btn_wear");
    for (int gem = 0; gem < 2; ++gem) {
        press("goods4005");
        press("_N_btn_wear");
    }
    EXPECT_THAT(game.commands(), ElementsAre(1525, 1524, 1524));
}

TEST_F(Emblems, TheServerPutsARefusedGemRightAndReturnsThoseOfAHeroWhoGoes) {
    // Called directly and not through the page, so the request reaches the server although the
    // hero is full. The gem spent in advance has to come back with the refusal.
    GemCtrl::getInstance().wear(2, 4005); // all three holes are full
    EXPECT_EQ(takeTip(), "This hero has no free hole.");
    EXPECT_EQ(owned(4005), 2);
    EXPECT_EQ(YLStartManager::getInstance().getExInfoByMercId(2)->q_stone.size(), 3u);

    heroes::remove(game.session(), {4});
    pass(100);
    EXPECT_EQ(owned(4006), 2);
}

TEST_F(Emblems, GemsAreComposedOnceOrAsOftenAsTheyGo) {
    bag::give(game.session(), 4010);
    open(PopKey::UI_GEM_CP);
    EXPECT_FALSE(shown("_L_btn_compose1")->touchable);
    press("goods4022");
    // A gem unlike the one already chosen isn't taken, and a tip says so.
    press("goods4010");
    EXPECT_EQ(takeTip(), text(697));

    game.setSilent(true);
    press("_L_btn_compose1");
    EXPECT_EQ(expectSent(1215).as<CCMD1215>().b_num.value, 1);
    game.setSilent(false);
    press("_L_btn_composeall");
    // Two, because the unanswered request before it used up nothing.
    EXPECT_EQ(expectSent(1215).as<CCMD1215>().b_num.value, 2);
    waitFor("goods4023");

    press("goods4023");
    // With this gem chosen the veil lies on the third slot alone, and neither compose button can
    // be tapped.
    for (int slot = 1; slot <= 5; ++slot)
        EXPECT_EQ(page().q("veil", page().q("gem_compose_" + std::to_string(slot)))->visible(), slot == 3) << slot;
    EXPECT_FALSE(shown("_L_btn_compose1")->touchable || shown("_L_btn_composeall")->touchable);
    press("gem_compose_5");
    expectText("_N_label_name", "Ruby Shard");
}

TEST_F(Emblems, ABatchThatGoesUnansweredLeavesThePageListening) {
    open(PopKey::UI_GEM_CP);
    game.setSilent(true);
    press("_L_btn_composelv");
    press("_N_btn_1");
    EXPECT_TRUE(hasSent(1215));
    // The choice of level closes at once, without waiting for an answer that never comes.
    EXPECT_FALSE(isShown("_L_tab"));
    // Silence holds back answers but not pushes. A page still waiting for its batch must show the
    // new gem all the same.
    bag::give(game.session(), 4019);
    waitFor("goods4019");
}

// By taps alone.
TEST_F(Emblems, TheVeteranLightsBothSetBonusesAndFindsThemAgain) {
    constexpr int mate = 6;
    const auto openTab = [&](int key) {
        tap(TabCell::nameOf(key));
        await("the tab's page", [&] { return page().key == key; });
        pass(600);
    };
    const auto goHome = [&] {
        tap("_B_m_btn_1");
        waitFor("_point");
        pass(1000);
    };
    // Drags the list up until the button lies above y = 730, then taps it. The limit of six drags
    // keeps a missing button from holding the test up for ever.
    const auto openFeature = [&](std::string_view button) {
        for (int drags = 0; drags < 6 && !(isShown(button) && shown(button)->localToGlobal({}).y < 730); ++drags) {
            drag({320, 780}, {320, 680}, 20);
            pass(1000);
        }
        tap(button);
        pass(1000);
    };
    goHome();
    const int pointAtFirst = std::stoi(textOf("_point"));

    openFeature("mainpage_icon_hz");
    drag({500, 310}, {200, 310}, 20);
    pass(1500);
    for (const std::string& control : {"hero" + std::to_string(mate), cell(dragonArms), std::string("_btn1"),
                                       cell(fangCrest), std::string("_N_btn_sell")})
        press(control);
    takeTip();

    openTab(PopKey::UI_EMBLEM_STRONG);
    press("_N_btn_qh_1");
    expectText("_N_label_add2", "1");
    press("_N_btn_add");
    EXPECT_EQ(colorOf("_N_label_shuxing_2"), Color::COLOR_GREEN);
    tap(Point{320, 100});

    openTab(PopKey::UI_EMBLEM_ADVANCE);
    press("_N_label_touch");
    // An advance may fail, hence up to ten tries. The tick before them protects the rank, so a
    // failure leaves it at 1 and the loop ends with the first success.
    for (int tries = 0; tries < 10 && item(arrowMark)->rank == 1; ++tries)
        press("_N_btn_jj_1");
    EXPECT_LT(owned(wallStone), 40);

    openTab(PopKey::UI_EMBLEM_UPSTAR);
    // The value the page foretells is read before the star is added and must be the actual one
    // afterwards.
    const std::string foreseen = textOf("_N_label_atknum_2");
    press("_N_btn_jj_1");
    expectText("_N_label_atknum_1", foreseen);
    EXPECT_EQ(floated.back(), text(1206));

    goHome();
    openFeature("mainpage_icon_bs");
    openTab(PopKey::UI_GEM_CP);
    press("_L_btn_composelv");
    press("_N_btn_3");
    openTab(PopKey::UI_GEM);
    press("goods4006");
    press("_N_btn_wear");
    expectText("_N_label_add2", "1");

    goHome();
    const int point = std::stoi(textOf("_point"));
    EXPECT_GT(point, pointAtFirst);

    // Logging out and in again proves that the changes were kept on the server and weren't just
    // the client's picture of them.
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    pass(100);
    login(Realm::veteran);
    EXPECT_EQ(YLStartController::getInstance()._point, point);
    EXPECT_EQ(item(dragonArms)->role_id, mate);
    EXPECT_FALSE(item(fangCrest));
    const ItemBase grown = *item(arrowMark);
    EXPECT_EQ(std::tuple(grown.cfg_id, grown.strong, grown.rank), std::tuple(5013, 120, 2));
    EXPECT_EQ(firstHero().q_stone.back().a_stoneId.value, 4006);
}

} // namespace
