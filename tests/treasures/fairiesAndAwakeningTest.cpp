/*
 * Takes the veteran through hunting, wearing, feeding and trading fairies and through awakening,
 * with a practice server answering. A fixture's SetUp opens its page and thereby logs in; the
 * cases then tap, or change the server's bag and purse and let the news reach the page. Replies
 * are also pushed unasked or delayed, to reach states between a request and its answer. The checks
 * compare the page, the client's models and the requests sent, so they can show that a refusal
 * came before anything went out.
 */
#include "treasures/WornThings.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "core/display/EffectMovie.h"
#include "core/display/LayerMgr.h"
#include "core/tables/EntryMgr.h"
#include "growth/inheritance/YLDeliverCtrl.h"
#include "items/bag/ItemController.h"
#include "practice/rules/economy.h"
#include "support/storedTables.h"
#include "treasures/awakening/VocationAwakeCtr.h"
#include "treasures/awakening/VocationAwakeMgr.h"
#include "treasures/cards/FairyCfgItem.h"
#include "treasures/fairies/FairyMgr.h"
#include "treasures/fairies/fairyRules.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Item ids.
constexpr int dawnWing = 6001, honeyHum = 6002, glowGrub = 6100, dragonSoul = 7593, unknownItem = 32000;

// The veteran's fairies, by world id. His own hero wears the first three; the third is fully grown.
constexpr int wornWing = 301, pearlFin = 302, prickle = 303;
// The spare wing, the two grubs and the ladybird are common food. The firebird is not, and feeding
// it brings up a question.
constexpr int spareWing = 24, firebird = 304, snowdove = 305, grub = 306, otherGrub = 307, ladybird = 308;

// Opens no page by itself, so the cases that use it directly choose their own; the fixtures
// derived from it do so in SetUp.
class FairyPages : public WornThings {
protected:
    void openTab(int key) { open(ContentType::TYPE_FAIRY_GET, key); }

    void setPurse(Currency currency, int amount) {
        // The purse takes a difference, reckoned from the server's own balance: with 20,000 points
        // a target of 239 adds -19,761.
        purse::add(game.session(), currency, amount - purse::amount(game.session(), currency));
        pass(100);
    }

    void goBack() {
        tap("_M_btn_return");
        pass(600);
    }

    // Bag cells are named after the world id, so a test finds a fairy wherever the page has sorted
    // it.
    static std::string cellOf(int worldId) { return "fairy" + std::to_string(worldId); }
};

// The hunt

class Hunting : public FairyPages {
protected:
    void SetUp() override { openTab(PopKey::UI_FAIRY_GET); }

    // Sends a hunting reply that no request asked for, with equal catches. A count of 0 makes a
    // reply without any.
    void pushCatches(int count, int cfgId = honeyHum, int position = 2) {
        game.session().send(4501, SCMD4501{List<SCMD4501Info>(count, {cfgId, position})});
        game.settle();
    }

    std::vector<int> catches() {
        std::vector<int> ids;
        // Collects the ids in the order of the cells, oldest catch first. Cells without a _vo are
        // passed over; that includes catches whose id the tables lack.
        for (const Ref<FairyCfgItem>& cell : page()->getClassChildren<FairyCfgItem>())
            if (cell->_vo)
                ids.push_back(cell->_vo->id);
        return ids;
    }

    // The lights fly on the tips layer, outside the page, so they do not vanish with it by
    // themselves.
    static int lights() {
        return static_cast<int>(std::ranges::count_if(LayerMgr::TipsLayer->children(), [](const auto& child) {
            return dynamic_cast<EffectMovie*>(child.get()) != nullptr;
        }));
    }
    bool takesHunts() { return shown("_N_btn_qd")->touchable && shown("_N_btn_12")->touchable; }
};

// A catch comes about every 100 ms, the first at once, which makes six by 550 ms. The server's
// 4500 is already there, but marker, price and buttons wait for the twelfth catch.
TEST_F(Hunting, TwelveCatchesComeOneByOneAndThenTheMarkerMovesOn) {
    pushCatches(12);
    game.session().send(4500, SCMD4500{4});
    pass(550);
    EXPECT_EQ(catches().size(), 6u);
    // The positions lie 127 apart and begin at 0: position 2 is at 127, and position 4, where the
    // circle ends up, at 381.
    EXPECT_EQ(shown("strike")->x(), 127);
    EXPECT_EQ(textOf("_N_label_costnum"), "20000");
    EXPECT_FALSE(isShown("circle"));
    EXPECT_FALSE(takesHunts());

    pass(600);
    EXPECT_EQ(catches().size(), 12u);
    EXPECT_TRUE(takesHunts());
    EXPECT_EQ(textOf("_N_label_costnum"), "40000");
    EXPECT_EQ(waitFor("circle")->x(), 381);
    tap("diamondMode");
    EXPECT_EQ(textOf("_N_label_costnum"), "12");
}

TEST_F(Hunting, ASecondReplyReplacesWhatIsPendingAndKeepsThePace) {
    pushCatches(12);
    // Two catches are out by now. The second reply drops the ten still pending, and its own come
    // at 200, 300 and 400 ms, so 250 ms later three of them show.
    pass(150);
    pushCatches(11, dawnWing);
    pass(250);
    EXPECT_THAT(catches(), ElementsAre(honeyHum, honeyHum, dawnWing, dawnWing, dawnWing));
    pass(1000);
    EXPECT_EQ(catches().size(), 12u); // of thirteen, the oldest has gone
    EXPECT_EQ(std::ranges::count(catches(), honeyHum), 1);

    // Two catches of the unknown id push out two older ones but show no fairy, which leaves ten to
    // count. The empty reply then ends the run and gives the buttons back at once.
    pushCatches(12, unknownItem, 99);
    pass(150);
    pushCatches(0);
    EXPECT_TRUE(takesHunts());
    EXPECT_EQ(catches().size(), 10u);
}

TEST_F(Hunting, TheCatchOutlastsItsPreviewButNoOtherPageAndNothingFliesAlong) {
    pushCatches(12, dawnWing);
    pass(650);
    EXPECT_GT(lights(), 0);
    // Opens the preview while catches are still to come. The lights must go, but the catches keep
    // arriving behind it: all twelve are there on the return.
    tap("catch1");
    expectText("_N_label_skillname", "Monarch");
    EXPECT_EQ(lights(), 0);
    EXPECT_EQ(textOf("_N_label_skilllv_1"), "Lv.1");
    pass(600);
    goBack();
    pass(600);
    EXPECT_EQ(catches().size(), 12u);

    // Unlike the preview, a visit to another tab drops the catch.
    openTab(PopKey::UI_FAIRY_CHANGE);
    openTab(PopKey::UI_FAIRY_GET);
    EXPECT_THAT(catches(), IsEmpty());
}

TEST_F(Hunting, TooLittleMoneyIsToldBeforeAnythingIsSent) {
    // One short of the 10,000 that a single hunt costs. A single hunt for gold and a dozen for
    // diamonds end in a tip, while a dozen for gold brings a question whose YES leads to the
    // alchemy.
    setPurse(Currency::gold, 9999);
    setPurse(Currency::diamonds, 2);
    tap("_N_btn_qd");
    expectTip(763);
    tap("diamondMode");
    tap("_N_btn_12");
    expectTip(244);
    tap("goldMode");
    tap("_N_btn_12");
    answer(1202, "YES");
    await("the alchemy", [] { return page() && page()->key == PopKey::LIANJI; });
    EXPECT_FALSE(wasSent(4501));
}

TEST_F(Hunting, ADozenEndsWithTheMoneyAndPaysDoublePoints) {
    // Pays for one hunt. The request still asks for 12, and the server stops when the gold is
    // gone. The veteran's 20,000 points become 20,020, and there is one more piece of common food.
    setPurse(Currency::gold, 10'000);
    const auto before = fairyRules::commonFood().size();
    tap("_N_btn_12");
    EXPECT_EQ(expectSent(4501).as<CCMD4501>().b_times.value, 12);
    expectText("_N_label_jfnum", "20020");
    EXPECT_EQ(catches().size(), 1u);
    EXPECT_EQ(fairyRules::commonFood().size(), before + 1);
    EXPECT_TRUE(isShown("_N_bitmap_double"));
}

TEST_F(Hunting, TheLimitCountsFairiesAndNotEmptyCells) {
    constexpr int spare = 6;
    // The six spare fairies and these grubs make 6 + (limit - 7), one less than the limit. The
    // next hunt fills it and the one after is refused unsent. The three worn fairies do not count,
    // or the first would fail too.
    bag::give(game.session(), glowGrub, EntryMgr::getInstance().getSysInt(117) - spare - 1);
    pass(100);
    tap("_N_btn_qd");
    expectSent(4501);
    pass(200);
    tap("_N_btn_qd");
    expectTip("精灵数量达上限, 请先去融合");
    EXPECT_FALSE(wasSent(4501));
}

// Wearing

TEST_F(FairyPages, AFairyTakesThePlaceOfItsKindAndANewKindComesLast) {
    openTab(PopKey::UI_FAIRY_WEAR);
    const auto worn = [] {
        std::vector<int> ids;
        for (const ItemRef& fairy : fairyRules::wornBy(1))
            ids.push_back(fairy->world_id);
        return ids;
    };
    // Within this case it hides the inherited press(). The caption is checked before the tap,
    // since the same button puts on and takes off, and afterwards it has to be gone.
    const auto press = [&](const std::string& cell, std::string_view caption) {
        tap(cell);
        expectText("_N_btn_wear", caption);
        tap("_N_btn_wear");
        pass(400);
        EXPECT_FALSE(isShown("_N_btn_wear"));
    };
    EXPECT_FALSE(isShown(cellOf(grub)));

    // The firebird is of the worn wing's kind, so it takes over the first place, and the wing goes
    // back to the bag.
    press(cellOf(firebird), "装备");
    EXPECT_THAT(worn(), ElementsAre(firebird, pearlFin, prickle));
    EXPECT_EQ(textOf("_N_label_name"), "Firebird（Lv.1/10）");
    EXPECT_TRUE(isShown(cellOf(wornWing)));

    // Taking off the second fairy closes the gap: the prickle moves up, and the snowdove, being of
    // a new kind, goes last with rank 3.
    press("slot2", "卸下");
    const int before = fightPoint();
    press(cellOf(snowdove), "装备");
    EXPECT_THAT(worn(), ElementsAre(firebird, prickle, snowdove));
    EXPECT_EQ(item(snowdove)->rank, 3);
    EXPECT_EQ(item(snowdove)->state, ItemState::PLAIN);
    EXPECT_GT(fightPoint(), before);
}

TEST_F(FairyPages, TheButtonGoesWhenItWouldNoLongerDoWhatItSays) {
    openTab(PopKey::UI_FAIRY_WEAR);
    tap(cellOf(firebird));
    waitFor("_N_btn_wear");
    // Another hero gets the fairy while it is chosen, so the offer on the button no longer holds.
    change(firebird, [](SCMDItemBase& fairy) { fairy.c_role_id = 2; });
    EXPECT_FALSE(isShown("_N_btn_wear"));

    tap(cellOf(-1));
    EXPECT_FALSE(isShown("_N_btn_wear"));
    EXPECT_EQ(textOf("_N_label_skill"), "Attack +40");
}

TEST_F(FairyPages, TheNextFairyCanBePutOnWhileTheAnswerToTheLastIsOnItsWay) {
    openTab(PopKey::UI_FAIRY_WEAR);
    // Replies are slow here, yet both requests have to go out. expectSent takes them one by one,
    // so the two checks also prove their order.
    game.setDelay(600);
    for (const int fairy : {firebird, snowdove}) {
        tap(cellOf(fairy));
        pass(700);
        tap("_N_btn_wear");
    }
    EXPECT_EQ(expectSent(1203).as<CCMD1203>().b_item_id, firebird);
    EXPECT_EQ(expectSent(1203).as<CCMD1203>().b_item_id, snowdove);
}

// Feeding

TEST_F(FairyPages, TheForecastFollowsTheFairysOwnLevels) {
    // The rows have to be in place before start(), when the client reads its tables. Those of
    // fairy 2 are out of order and skip level 2.
    putXmlTable("fairy_attri.xml",
                R"(<item id="1" lv="1" exp="120"/><item id="1" lv="2" exp="500"/><item id="1" lv="3"/>
                                      <item id="2" lv="3"/><item id="2" lv="1" exp="100"/>)");
    // The fairy already holds 20 points. With 600 more it pays 120 and 500 and stands at level 3
    // with 0; with 599 it stays at level 2 with 499. canTake is the same for both, 620 - 20 = 600,
    // as it does not depend on the food.
    const struct {
        int cfgId, level, fed;
        feedRules::Standing after;
        int canTake;
    } cases[] = {
        {1, 1, 600, {3, 0}, 600},  {1, 1, 599, {2, 499}, 600}, {1, 3, 500, {3, 520}, -20}, // at the top
        {2, 1, 900, {2, 820}, 80},                                                         // the table lacks level 2
        {7, 1, 50, {1, 70}, -20},                                                          // and this fairy
    };
    start();
    for (const auto& c : cases) {
        ItemBase fairy;
        fairy.cfg_id = c.cfgId;
        fairy.strong = c.level;
        fairy.exp = 20;
        // Where no price for a next level is found, the points pile up. Fairy 2 pays 100 of its
        // 920 and keeps 820 at level 2, and it could have taken 100 - 20 = 80. At the top or
        // without rows canTake is 0 - 20.
        const feedRules::Forecast forecast = fairyRules::forecast(fairy, c.fed);
        EXPECT_EQ(forecast.after, c.after) << c.cfgId << " fed " << c.fed;
        EXPECT_EQ(forecast.canTake, c.canTake) << c.cfgId << " fed " << c.fed;
    }
    // The highest level listed counts, whatever the order and gaps of the rows; a fairy without
    // rows has 0.
    EXPECT_EQ(FairyMgr::getInstance().getMaxLv(2), 3);
    EXPECT_EQ(FairyMgr::getInstance().getMaxLv(7), 0);
}

// The page opens with the first worn fairy as the eater. Taps on bag cells choose its food, and
// taps on the slots choose another eater.
class Feeding : public FairyPages {
protected:
    void SetUp() override { openTab(PopKey::UI_FAIRY_UPLV); }

    std::string experience() { return page()->control<ColorTxt>("experience")->text(); }
};

TEST_F(Feeding, CommonFoodGivesWhatThePageForetold) {
    tap(cellOf(firebird));
    EXPECT_EQ(textOf("_N_label_name_2"), "Firebird (1)");
    // News about another fairy in the bag must not clear the food that has been chosen.
    change(grub, [](SCMDItemBase& other) { other.e_state = ItemState::PLAIN; });
    EXPECT_EQ(textOf("_N_label_name_2"), "Firebird (1)");
    // Replaces the choice by the common food, so the firebird is not among the four ids sent
    // below.
    tap("_N_btn_select");
    EXPECT_EQ(experience(), "Food  590/22100"); // 60 + 2 x 200 + 90 + the ladybird's own 40
    // Tips the forecast over: 320 + 590 = 910 lies 10 past the start of level 4. The 300 points
    // held before would have left it 10 short.
    change(wornWing, [](SCMDItemBase& fairy) { fairy.j_exp = 320; });
    ASSERT_TRUE(passUntil([&] { return textOf("_N_label_lv") == "Lv.4/10"; }));
    EXPECT_EQ(textOf("_N_label_skill"), "Attack +64");

    const int before = fightPoint();
    tap("_N_btn_lvup");
    const auto sent = expectSent(4502).as<CCMD4502>();
    EXPECT_EQ(sent.a_id, wornWing);
    EXPECT_THAT(sent.b_list, ElementsAre(spareWing, grub, otherGrub, ladybird));
    pass(100);
    EXPECT_EQ(std::pair(item(wornWing)->strong, item(wornWing)->exp), std::pair(4, 10));
    // The room has shrunk by the food and by the 20 points that the change above added: 22100 -
    // 590 - 20 = 21490.
    EXPECT_EQ(experience(), "Food  0/21490");
    EXPECT_GT(fightPoint(), before);
}

TEST_F(Feeding, RefusesWithoutFoodAtTheTopAndWithoutAFairy) {
    // The refusals follow one another: no food chosen, then an eater that is fully grown, then a
    // hero without a fairy. None of them sends 4502.
    tap("_N_btn_lvup");
    expectTip(1212);
    tap(cellOf(grub));
    // The fully grown fairy becomes the eater with the grub still chosen, so the tip that follows
    // is about the eater and not about missing food.
    tap("slot3");
    EXPECT_EQ(experience(), LanguageConfig::Get(761));
    tap("_N_btn_lvup");
    expectTip(1213);
    tap("hero2");
    EXPECT_TRUE(isShown("noEater"));
    EXPECT_FALSE(shown("_N_btn_view")->touchable);
    EXPECT_FALSE(isShown("_N_label_name") || isShown("experience"));
    tap("_N_btn_lvup");
    expectTip(1211);
    EXPECT_FALSE(wasSent(4502));
}

TEST_F(Feeding, AHastyPlayerFeedsOnceAlsoWhereEchoesOvertakeAnswers) {
    constexpr int keepAlive = 106;
    // Sends the echo of the keep-alive ahead of the delayed answers and returns true, which marks
    // the request as dealt with. An echo that arrives before the answer to 4502 must not pass for
    // it and let a second feeding out.
    game.intercept = [this](Session&, const Request& request) {
        if (request.cmd == keepAlive)
            game.sendAhead(frameOf(keepAlive, {}));
        return request.cmd == keepAlive;
    };
    game.setDelay(1000);
    tap(cellOf(grub));
    tap("_N_btn_lvup");
    pass(500);
    tap("_N_btn_lvup");
    pass(2000);
    EXPECT_EQ(timesSent(4502), 1);
}

TEST_F(Feeding, AHeroWhoHasGoneGivesWayToTheFirst) {
    tap("hero2");
    EXPECT_TRUE(isShown("noEater"));
    // The server reports hero 2 gone while his empty page shows. The choice falls back to the
    // first hero, and with it to his Monarch.
    push(1502, SCMD1502{{{.a_mercId = 2}}});
    pass(100);
    EXPECT_FALSE(isShown("hero2"));
    EXPECT_EQ(textOf("_N_label_name"), "Monarch");
}

TEST_F(Feeding, AsksAboutWasteAndRareFoodAndFeedsWhatIsLeftOfIt) {
    // Brings the eater close to its top, so that the two fairies chosen are more than it can take.
    // The question about waste then comes before the one about rare food.
    change(wornWing, [](SCMDItemBase& fairy) {
        fairy.g_strong = 9;
        fairy.j_exp = 6400;
    });
    tap(cellOf(firebird));
    tap(cellOf(grub));
    tap("_N_btn_lvup");
    answer(1209, "OK");
    // Refusing the second question stops the feeding, although the first was accepted.
    answer(1616, "CANCEL");
    EXPECT_FALSE(wasSent(4502));

    tap("_N_btn_lvup");
    answer(1209, "OK");
    // Between the two answers one food vanishes and the eater goes to another hero. The request
    // must still name the eater that was asked about, and just the food that is left.
    bag::discard(game.session(), {grub});
    change(wornWing, [](SCMDItemBase& fairy) { fairy.c_role_id = 2; }); // the page turns to another fairy
    answer(1616, "OK");
    const auto sent = expectSent(4502).as<CCMD4502>();
    EXPECT_EQ(sent.a_id, wornWing);
    EXPECT_THAT(sent.b_list, ElementsAre(firebird));
}

// The points shop

class Bartering : public FairyPages {
protected:
    void SetUp() override { openTab(PopKey::UI_FAIRY_CHANGE); }

    // Of the first offer, which costs 40.
    int count() { return std::stoi(textIn("offer1", "_N_label_dhnum")); }
    // Leaves the finger down, so the caller can go on holding, let go or change the page
    // meanwhile.
    void hold(std::string_view control, Millis time) {
        press(*view("offer1").q(control));
        pass(time);
    }
};

TEST_F(Bartering, ATapStepsOnceAndHoldingGoesOnAsFarAsTheBoundsAndThePoints) {
    // The count is at its lower bound of 1 already, so the minus changes nothing.
    tapIn("offer1", "_N_touch1");
    EXPECT_EQ(count(), 1);
    // 250 ms is too short for the repeat to set in, so this counts as one step.
    hold("_N_touch2", 250); // a slow finger
    release();
    EXPECT_EQ(count(), 2);
    // Held longer, the button repeats. The tolerance of 2 allows for the exact moment at which the
    // repeat is read.
    hold("_N_touch2", 600);
    EXPECT_NEAR(count(), 12, 2);
    // The same touch goes on up to the upper bound of 99, which costs 99 x 40 = 3960 points.
    pass(3000);
    release();
    EXPECT_EQ(count(), 99);
    EXPECT_EQ(textIn("offer1", "_N_label_jfnum"), "3960");
    setPurse(Currency::gold, 5);
    EXPECT_EQ(count(), 99) << "only these points take it back";

    // Pays for five at 40 each, as six would need 240. A change of these points sets the count
    // back to 1, and holding then stops at 5.
    setPurse(Currency::fairyPoints, 239);
    EXPECT_EQ(count(), 1);
    hold("_N_touch2", 600);
    release();
    EXPECT_EQ(count(), 5);
    EXPECT_EQ(view("offer1").t("_N_label_jfnum")->color(), Color::COLOR_GREEN);
    EXPECT_EQ(view("offer3").t("_N_label_jfnum")->color(), Color::COLOR_RED);
}

TEST_F(Bartering, TheCountRestsWhenTheTouchBecomesADragOrThePageLeaves) {
    const Point plus = view("offer1").q("_N_touch2")->localToGlobal({20, 20});
    press(plus);
    // Two moves carry the finger far enough to turn the touch into a drag before the repeat
    // begins. The count has to stay at 1 although the finger remains down.
    moveTo({plus.x, plus.y + 40});
    moveTo({plus.x, plus.y + 60});
    pass(500);
    release();
    EXPECT_EQ(count(), 1);

    pass(1000);
    hold("_N_touch2", 400);
    openTab(PopKey::UI_FAIRY_GET);
    // The count lives in FairyMgr, so it can be read after its page has gone. It has to stand
    // still for the next 300 ms, and below 20, since a repeat that ran on through the page change
    // would have raised it further.
    const int left = FairyMgr::getInstance().getBuyNum(1);
    pass(300);
    EXPECT_EQ(FairyMgr::getInstance().getBuyNum(1), left);
    EXPECT_LT(left, 20);
}

TEST_F(Bartering, AFairyOfferAsksFirstAndBuysTheCountAskedAbout) {
    // Makes the count 2. The purchase therefore costs 2 x 40 = 80 of the 20,000 points and turns
    // the two grubs into four.
    tapIn("offer1", "_N_touch2");
    tapIn("offer1", "_N_btn_change");
    EXPECT_FALSE(wasSent(1230));
    setPurse(Currency::gold, 5); // sets the row back, but not what was asked
    answer(1673, "OK");
    expectSent(1230);
    EXPECT_EQ(owned(glowGrub), 4);
    EXPECT_EQ(textOf("_N_label_jifen_2"), "19920");
}

TEST_F(FairyPages, TheSummonsShopSendsAtOnceEvenAtARedPrice) {
    open(ContentType::ZH_CHANGE, PopKey::YINGLING_ZH_CHANGE);
    setPurse(Currency::summonPoints, 3);
    EXPECT_EQ(textOf("_N_label_jifen_2"), "3");
    // No question comes here, and the price being above the 3 points does not hold the request
    // back. It carries type 4, offer 2 and a count of 1, and the server refuses it.
    tapIn("offer2", "_N_btn_change");
    const auto sent = expectSent(1230).as<CCMD1230>();
    EXPECT_THAT((std::vector<int>{sent.a_type.value, sent.b_id.value, sent.c_num.value}), ElementsAre(4, 2, 1));
    expectTip("You can't afford that.");
}

TEST_F(FairyPages, EveryTypeOfPointsBuysEachOfItsOffers) {
    // No page is needed, since the trades go through the controller.
    login(Realm::veteran);
    for (int type = 1; type <= 6; ++type) {
        const std::vector<ItemChangeVo>& offers = ItemManager::getInstance().get_change_item(type);
        EXPECT_GE(offers.size(), 6u) << type;
        for (const ItemChangeVo& offer : offers) {
            // Read anew for each offer, because the purchase before may have lowered the same
            // points. Two pieces are bought, so a price or an amount counted once would show.
            const std::int64_t points = FairyMgr::getTypePoint(type);
            const int before = owned(offer.item_id);
            ItemController::getInstance().change_point(type, offer.id, 2);
            pass(40);
            EXPECT_EQ(FairyMgr::getTypePoint(type), points - 2 * offer.point) << type << "/" << offer.id;
            EXPECT_EQ(owned(offer.item_id), before + 2) << type << "/" << offer.id;
        }
    }
}

// Awakening

constexpr int isolde = 3, zephyr = 4, doctorHoot = 13; // heroes; the doctor's career can't awaken
constexpr int barbedTips = 19, hawksEye = 20;          // the first of Isolde's skills
constexpr int inheritanceScroll = 3301;

// The page opens with no hero chosen. A case taps one, or goes through the controller and the
// model, which need no choice.
class Awakening : public FairyPages {
protected:
    void SetUp() override { open(ContentType::TYPE_SKILL, PopKey::VOCATION_AWAKE); }

    // Sends the client a state for Isolde that nobody asked for. Branch 0 stands for none being
    // active.
    void pushState(int branch, List<SCMD1560Info> skills) {
        game.session().send(1560, SCMD1560{branch, isolde, std::move(skills)});
        pass(300);
    }

    // The client's single instance, so it holds what pages and replies have written, and what a
    // case changes in it the pages see.
    VocationAwakeMgr& model = VocationAwakeMgr::getInstance();
};

TEST_F(FairyPages, TheAwakeningIsBehindItsGate) {
    login();
    // Sent directly, for open() would log in the veteran and then wait for a page that the gate
    // keeps shut.
    ShowContentEvent::send(ContentType::TYPE_SKILL, PopKey::VOCATION_AWAKE);
    waitFor("_T_label_info");
    EXPECT_THAT(textOf("_T_label_info"), testing::HasSubstr("35"));
    // Gives a page that opened in spite of the tip time to show up.
    pass(600);
    EXPECT_FALSE(isShown("_N_btn_jihuo"));
}

TEST_F(Awakening, ListsEliteHeroesAndTurnsAwayAClosedCareer) {
    EXPECT_TRUE(isShown("_N_label_text"));
    EXPECT_FALSE(isShown("hero5")); // in the team, but no elite

    SCMD1500Info doctor = heroes::find(game.session(), doctorHoot).value();
    // Without this his cell may lie too far back to be tapped. The level does not open his career:
    // the tip comes, and still no hero is chosen.
    doctor.c_lv = 99; // to the front of the bench
    heroes::change(game.session(), doctor);
    pass(600);
    tap("hero13");
    expectTip(1864);
    EXPECT_TRUE(isShown("_N_label_text"));
    tap("hero3");
    EXPECT_FALSE(isShown("_N_label_text"));
}

TEST_F(Awakening, ACellShowsTheLevelToLearnNext) {
    tap("hero3");
    // The cell shows learnt + 1, so 0 gives LV.1 and 3 gives LV.4. At 10, the top, there is no
    // next level: the cell stays at LV.10 and its button goes.
    const struct {
        int learnt;
        std::string name, gold, button;
    } cases[] = {
        {0, "Barbed Tips(LV.1)", "X5000", "Learn"},
        {3, "Barbed Tips(LV.4)", "X50000", "Reach"},
        {10, "Barbed Tips(LV.10)", "X275000", ""},
    };
    for (const auto& c : cases) {
        pushState(0, {{1, barbedTips, c.learnt}, {2, hawksEye, 1}});
        EXPECT_EQ(textOf("_lbl_skill_name"), c.name);
        EXPECT_EQ(textOf("_lbl_gold_value"), c.gold);
        EXPECT_EQ(isShown("_btn_skill_learn") ? textOf("_btn_skill_learn") : "", c.button);
    }
    // The preview shows the skill at the level of the last case, the top.
    tap("_N_canvas_hide");
    expectText("_N_label_skilllv_1", "LV.10");
    pass(600);
    goBack();
    pushState(0, {{1, 127, 1}}); // a skill that the table lacks
    EXPECT_FALSE(isShown("_lbl_skill_name"));
}

TEST_F(Awakening, ALearntSkillCountsWhileItsBranchIsActive) {
    const int before = fightPoint();
    tap("hero3");
    // Learning the first level makes the cell offer the second and leaves 299 dragon souls. The
    // fight points do not move yet, because no branch is active.
    tapIn("skill19", "_btn_skill_learn");
    answer(1866, "OK");
    EXPECT_EQ(expectSent(1560).as<CCMD1560>().c_skillId.value, barbedTips);
    EXPECT_EQ(textIn("skill19", "_lbl_skill_name"), "Barbed Tips(LV.2)");
    EXPECT_EQ(owned(dragonSoul), 299);
    EXPECT_EQ(fightPoint(), before);

    tap("_N_btn_jihuo");
    expectSent(1559);
    expectTip(1863);
    EXPECT_TRUE(isShown("_N_bitmap_active1"));
    EXPECT_GT(fightPoint(), before);
    // An active branch cannot be activated again, so its button is switched off until another is
    // chosen.
    EXPECT_FALSE(shown("_N_btn_jihuo")->touchable);

    // Activating the second branch ends the first. The skill learnt there stops counting, and the
    // fight points return to where they began.
    tap("_N_btn_select2");
    tap("_N_btn_jihuo");
    expectTip(1863);
    EXPECT_TRUE(isShown("_N_bitmap_active2") && !isShown("_N_bitmap_active1"));
    EXPECT_EQ(fightPoint(), before);
}

TEST_F(Awakening, AQuestionAboutOneLevelBuysNoDearerOne) {
    tap("hero3");
    game.setDelay(1000);
    tapIn("skill19", "_btn_skill_learn");
    answer(1866, "OK");
    // Asked before the first answer has come, so this question is still about level 1. When it is
    // accepted, that level has been learnt, and the tap must not buy the dearer level 2: a single
    // 1560 goes out.
    tapIn("skill19", "_btn_skill_learn");
    pass(2000);
    answer(1866, "OK");
    pass(2000);
    EXPECT_EQ(timesSent(1560), 1);
    EXPECT_EQ(owned(dragonSoul), 299);
}

TEST_F(Awakening, TheResetAsksAndTakesExactlyItsPrice) {
    // Accepts the price and stops there, because what follows differs from call to call.
    const auto reset = [&] {
        tap("_N_btn_cz");
        waitFor("YES");
        EXPECT_THAT(Alert::openAlerts().back()->text(), testing::HasSubstr("200 diamonds"));
        tap("YES");
        pass(100);
    };
    // No hero has been chosen, so accepting ends in a tip.
    reset();
    expectTip(1881);

    tap("hero3");
    // Learns a level through the controller, so that there is something to reset.
    VocationAwakeCtr::getInstance().toUpdate(isolde, 1, hawksEye);
    // One short of the price: a second question comes, and the level stays. With exactly 200 the
    // reset goes through and leaves no diamonds.
    setPurse(Currency::diamonds, 199);
    reset();
    answer(1138, "CANCEL");
    EXPECT_EQ(model.getMaxLevelByMerId(isolde), 1);

    setPurse(Currency::diamonds, 200);
    reset();
    EXPECT_EQ(model.getMaxLevelByMerId(isolde), 0);
    EXPECT_EQ(diamonds(), 0);
}

TEST_F(Awakening, AnInheritancePassesItOnToAnotherCareer) {
    VocationAwakeCtr::getInstance().toUpdate(isolde, 1, hawksEye);
    pass(100);
    const int scrolls = owned(inheritanceScroll);
    // The parts to pass on are given as bits, here that of the awakening alone. It costs 5 scrolls
    // and takes the skill from Isolde.
    YLDeliverCtrl::getInstance().req_deliver(zephyr, isolde, 1 << InheritedPart::awakening, false);
    pass(100);
    EXPECT_EQ(owned(inheritanceScroll), scrolls - 5);
    EXPECT_EQ(model.getMaxLevelByMerId(isolde), 0);
    // Skills pass over by their place and not by their id: Hawk's Eye is the second of hers, so
    // the second of his gets its level.
    EXPECT_EQ(model.getSkillCurrentLvById(zephyr, 11), 1); // the second skill of his career
}

TEST_F(Awakening, BeginsAtItsFirstBranchEachTime) {
    // The texture of the first branch's button changes with the choice, so comparing names is
    // enough to see which state it is in.
    const auto picture = [&] { return dynamic_cast<BitmapEx&>(*shown("_N_btn_select1")).textureName; };
    const std::string chosen = picture();
    tap("_N_btn_select2");
    EXPECT_NE(picture(), chosen);
    // Leaves with the second branch chosen. Coming back has to begin at the first again, so the
    // choice may not outlive the page.
    openTab(PopKey::UI_FAIRY_WEAR);
    open(ContentType::TYPE_SKILL, PopKey::VOCATION_AWAKE);
    EXPECT_EQ(picture(), chosen);
}

TEST_F(Awakening, RepliesChangeNothingWithoutAStateToChange) {
    // There is no record for Isolde yet, and activating a branch must not make one up: the active
    // branch stays 0.
    model.updateCurrentAwake(isolde, 2);
    EXPECT_EQ(model.activeBranchOf(isolde), 0);
    // Drops the whole state. A reply about one hero must then be ignored and not build a new state
    // around him.
    model.vocationsInfo.reset();
    pushState(1, {{1, barbedTips, 3}});
    EXPECT_EQ(model.getCurrentVocationByMerId(isolde), nullptr);
}

} // namespace
