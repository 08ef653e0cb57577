/*
 * Plays the ranking, title, achievement and trading pages against the practice server. Each test
 * taps through named views, then compares the rows and texts with the requests that went out.
 * expectSent removes what it finds, so timesSent(...) == 0 after it means that nothing further was
 * sent. Silencing, delaying or dropping the link shows what a page does with old or missing
 * answers, and push() puts in records the practice server wouldn't send.
 */
#include "Walk.h"

#include "core/color/ColorTxt.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/app/Application.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "net/records/achievements.h"
#include "net/records/items.h"
#include "net/records/rankingRaces.h"
#include "net/records/ranks.h"
#include "net/records/titles.h"
#include "practice/rules/economy.h"
#include "social/trade/TradeManager.h"
#include "tips/ChengjiuTip.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// A reference into the manager, so it follows each change. A test that compares before and after
// has to copy the number first.
const EconomyInfo& amounts() {
    return EconomyManager::getInstance().economy();
}

using Rankings = Walk;

TEST_F(Rankings, EachAsksAtEveryOpeningAndShowsItsLastAnswerMeanwhile) {
    login(Realm::veteran);
    const std::pair<int, int> tabs[] = {{90, 1305}, {83, 1302}, {80, 1304}, {81, 1303}};
    std::map<int, std::string> places;
    // The first round is answered, the second is not. The request must go out both times, and the
    // second time the rows can only come from the first answer.
    for (const bool again : {false, true}) {
        game.setSilent(again);
        for (const auto& [key, command] : tabs) {
            open(key);
            EXPECT_EQ(expectSent(command).body, (Bytes{0, 0}));
            EXPECT_THAT(rowsNamed("place"), testing::IsSupersetOf({1, 2, 3, 4})) << key;
            EXPECT_NE(textOf("_N_label_ranknumber_1"), "");
            // try_emplace stores the place in the first round and returns that stored one in the
            // second, so the silent round is compared with the answered one.
            EXPECT_EQ(places.try_emplace(key, textOf("_N_label_ranknumber_1")).first->second,
                      textOf("_N_label_ranknumber_1"));
        }
    }
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::UI_RANK_GUILD_INTER));
    EXPECT_EQ(expectSent(1301).as<CCMD1301>().a_guildId.value, 1);
    // An answer with a place of one's own but no list: the first row falls back to text 360 and
    // its number goes blank.
    push(1301, SCMD1301{.c_myRank = 3});
    expectText("_N_label_rankname_1", text(360));
    expectText("_N_label_ranknumber_1", "");

    push(4601, SCMD4601{2});
    expectText("_N_label_num", "2");
}

TEST_F(Rankings, AnotherRoleIsNotToldThePlacesOfTheOneBefore) {
    login(Realm::veteran);
    for (const int key : {PopKey::UI_RANK_FP, PopKey::UI_RANK_GUILD})
        open(key);
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    game.settle();
    login();
    // Silent from here on, so that places left over from the first role would be the only ones
    // there are.
    game.setSilent(true);
    for (const int key : {PopKey::UI_RANK_GUILD, PopKey::UI_RANK_FP}) {
        open(key);
        EXPECT_EQ(textOf("_N_label_ranknumber_1"), "");
        EXPECT_THAT(rowsNamed("place"), IsEmpty());
    }
}

TEST_F(Rankings, AHeadOpensItsHeroUnlessTheTableLacksIt) {
    login();
    open(PopKey::UI_RANK_YL);
    // Hero 30'000 isn't in the table, 1651 is. The row without a hero must still stand there, with
    // its picture hidden and its head opening nothing.
    push(1304, SCMD1304{.d_rankList = {{.a_rank = 1, .e_cfg = 30'000},
                                       {.a_rank = 2, .c_name = "Pell", .e_cfg = 1651, .f_role_lv = 7}}});
    EXPECT_FALSE(view("place1").q("hero")->visible());
    EXPECT_EQ(view("place2").t("_L_label_name")->text(), "Guard Pell Lv7");
    tapIn("place1", "_L_head");
    pass(600);
    EXPECT_FALSE(isShown("_N_name"));
    tapIn("place2", "_L_head");
    expectText("_N_name", "Guard Pell");
}

TEST_F(Rankings, TheTitlesWindowShowsWhatCameBeforeItAndWhoSharesATitle) {
    login();
    // The window has to live on what the login already brought, since its own requests get no
    // answer.
    game.setSilent(true);
    tapAndWait("_N_bitmapex_title");
    const auto ownTitles = [&] { return dynamic_cast<ColorTxt&>(*waitFor("ownTitles")).text(); };
    EXPECT_EQ(ownTitles(), "Pirate");
    // A role without titles gets text 1282, not the name shown before.
    push(4800, SCMD4800{});
    EXPECT_EQ(ownTitles(), text(1282));

    push(4803,
         SCMD4803{{{1, 1, 999, 1, "Lost"}, {2, 3, 203, 2, "Third"}, {2, 4, 204, 3, "Ann"}, {2, 5, 204, 4, "Bob"}}});
    EXPECT_EQ(view("title1_1").t("_N_label_name")->text(), "");
    EXPECT_FALSE(isShown("title2_5"));
    // A title with a single holder has no list of names to open.
    tap("title2_3");
    EXPECT_FALSE(isShown("_N_label_namelist"));
    tap("title2_4");
    expectText("_N_label_namelist", "Ann\nBob\n");
    tap("_N_canvas_itembg");
    // Even after an empty answer the row title2_3 must be there.
    push(4803, SCMD4803{});
    waitFor("title2_3");
}

using Feats = Walk;

TEST_F(Feats, OnlyAReachedLevelIsClaimed) {
    login(Realm::veteran);
    open(PopKey::ACHIEVEMENT_MAIN_PANEL);
    EXPECT_THAT(rowsNamed("feat"), ElementsAre(2, 3, 4, 5, 6, 1));
    // Copied before the claim, because amounts() changes with it.
    const int diamonds = amounts().diamond;
    tap("feat2");
    EXPECT_EQ(expectSent(2902).body, Bytes{2});
    EXPECT_EQ(takeTip(), "You have claimed 50 diamonds.");
    EXPECT_EQ(amounts().diamond, diamonds + 50);
    // Once claimed, the second feat gives up its place at the front to the third.
    EXPECT_THAT(rowsNamed("feat"), ElementsAre(3, 2, 4, 5, 6, 1));

    // Neither of the two rows can be claimed any more. Each tap is answered by a tip of its own,
    // and no request goes out.
    push(2901, SCMD2901{0, {{4, 3, 100, 100, 1}, {5, 3, 100, 100, 1}}});
    for (const auto& [row, tip] : {std::pair("feat2", 781), {"feat1", 780}}) {
        tap(row);
        EXPECT_EQ(takeTip(), text(tip));
    }
    EXPECT_EQ(timesSent(2902), 0);
}

TEST_F(Feats, TheBannerNeedsThePageOnceAndProgressEqualToTheGoal) {
    login();
    // Sends one progress towards a goal of 3 and reads the banner as it stands afterwards. The
    // cases that expect none come first, as the last one sets it.
    const auto bannerAfter = [&](int progress) {
        push(2901, SCMD2901{0, {{5, 1, progress, 3, 0}}});
        return ChengjiuTip::getInstance().vo ? ChengjiuTip::getInstance().vo->des : "";
    };
    // The goal is reached here, but the page has never been open, so no banner comes. With the
    // page seen, 4 of 3 brings none either; 3 of 3 does.
    EXPECT_EQ(bannerAfter(3), "");
    open(PopKey::ACHIEVEMENT_MAIN_PANEL);
    EXPECT_EQ(bannerAfter(4), "");
    EXPECT_EQ(bannerAfter(3), "Give energy 3 times");
}

class TradingPost : public Walk {
protected:
    void SetUp() override { login(); }

    // Kind, quality, sort code and name.
    std::tuple<int, int, int, std::string> nextQuery() {
        // Takes the next query off the record, so calls in a row read them in the order they were
        // sent.
        const auto query = expectSent(2600).as<CCMD2600>();
        return {query.b_type_2.value, query.e_quality.value, query.h_sort.value, query.g_name};
    }

    // The first tap unfolds the choice, the second picks from it and folds it again.
    void chooseOption(std::string_view button, std::string_view option) {
        tap(button);
        tapAndWait(option);
    }

    // Needs the selling page. It picks the piece from the chooser and leaves the price window
    // open.
    void askPriceOf(std::string_view piece) {
        tapAndWait("_N_btn");
        tap(piece);
        tapAndWait("_L_btn_ok");
    }
};

TEST_F(TradingPost, HeadingsSortAndFiltersAndSearchAskTheServer) {
    open(PopKey::UI_TRADE_BUY);
    EXPECT_EQ(nextQuery(), std::tuple(0, 0, 6, ""));
    // The opening asks twice: first for what is on offer, then with the player's own account, 1,
    // for his own listings.
    EXPECT_EQ(expectSent(2600).as<CCMD2600>().f_account_id.value, 1);
    EXPECT_EQ(rowsNamed("listing").front(), 5);
    // Headings sort what is already there, without a query. A second tap on the same heading turns
    // the order round: listing 5 is first by price, then 10.
    const std::tuple<const char*, const char*, int> taps[] = {
        {"_N_label_time", "_N_sort5", 10}, {"_N_label_price", "_N_sort8", 5}, {"_N_label_price", "_N_sort7", 10}};
    for (const auto& [heading, marker, first] : taps) {
        tap(heading);
        EXPECT_TRUE(isShown(marker));
        EXPECT_EQ(rowsNamed("listing").front(), first) << marker;
    }

    chooseOption("_N_btn1", "_N_sbtn2");
    EXPECT_EQ(nextQuery(), std::tuple(1, 0, 0, ""));
    chooseOption("_N_btn2", "_N_sbtn3");
    EXPECT_EQ(nextQuery(), std::tuple(1, 2, 0, ""));
    EXPECT_THAT(rowsNamed("listing"), ElementsAre(1, 4));
    // Unfolding the second choice must fold the first.
    tap("_N_btn1");
    tap("_N_btn2");
    EXPECT_FALSE(isShown("_N_sbtn1"));
    type("searchInput", "hat");
    tapAndWait("_N_btn_lookup");
    // A search by name starts afresh, with kind and quality back at 0.
    EXPECT_EQ(nextQuery(), std::tuple(0, 0, 0, "hat"));
    EXPECT_THAT(rowsNamed("listing"), ElementsAre(10, 12));

    open(PopKey::UI_TRADE_SELL);
    game.requests.clear();
    open(PopKey::UI_TRADE_BUY);
    // The sort chosen last, 7, outlives a visit to another page, while the filters return to their
    // defaults. The very first opening asked with 6.
    EXPECT_EQ(nextQuery(), std::tuple(0, 0, 7, ""));
    EXPECT_EQ(textOf("_N_btn1"), text(291));
}

TEST_F(TradingPost, ThatNobodyOffersSuchAThingIsSaidByTheAnswerAlone) {
    const auto search = [this](std::string_view name) {
        type("searchInput", name);
        tap("_N_btn_lookup");
    };
    open(PopKey::UI_TRADE_BUY);
    search("Harp");
    waitFor("nothing");

    game.setDelay(1000);
    search("hat");
    // Sorting rebuilds the rows while the answer is still out. The empty list of that moment must
    // not be reported as "nothing".
    tap("_N_label_price");
    EXPECT_FALSE(isShown("nothing"));
    game.drop();
    // The link is lost with the query under way, so the client has to ask again by itself. Looking
    // every 100 catches the note even if it appears only briefly.
    while (rowsNamed("listing").empty()) {
        ASSERT_FALSE(isShown("nothing"));
        pass(100);
    }
    EXPECT_THAT(rowsNamed("listing"), ElementsAre(12, 10));
}

TEST_F(TradingPost, AnOwnListingIsTakenBackThoughTheFirstAnswerAboutItWasLost) {
    bool isLost = true;
    game.intercept = [&](Session& session, const Request& request) {
        // Account 1 marks the query for the player's own listings. It is kept from the practice
        // server both while lost and later, when the answer is written here, so listing 5 becomes
        // his own.
        const bool isAboutOwn = request.cmd == 2600 && request.as<CCMD2600>().f_account_id.value == 1;
        if (isAboutOwn && !isLost)
            session.send(2600, SCMD2600{.trade_list = {{5, 1, 5, 1008}}});
        return isAboutOwn;
    };
    open(PopKey::UI_TRADE_BUY);
    pass(500);
    // Has to come before the drop, since the new link makes the client ask again and this time it
    // must be answered.
    isLost = false;
    game.drop();
    expectSent(100);
    pass(1000);
    tapAndWait("listing5");
    // Text 267 offers to take the listing back, which shows that the client now knows it as the
    // player's own.
    expectText("_N_btn_buy", text(267));
}

TEST_F(TradingPost, TheWindowShowsOnlyTheDetailsOfTheOpenedListing) {
    open(PopKey::UI_TRADE_BUY);
    tapAndWait("listing5");
    expectText("_N_label_name", "Storm Hammer(Lv110)");
    tapAndWait("_N_btn_buy"); // dearer than the purse is deep
    // A refused purchase leaves all three as they were: the bag, the listing and the gold.
    EXPECT_EQ(ItemManager::getInstance().get_num_by_cfg_id(1008), 0);
    EXPECT_TRUE(TradeManager::getInstance().tradeDic.contains(5));
    EXPECT_EQ(amounts().gold, 8450);
    tapAndWait("CANCEL");

    game.setSilent(true);
    tapAndWait("listing15");
    // The price is part of the listing and shows at once. The name needs the details, which never
    // come here, and must be blank rather than that of the hammer before.
    EXPECT_EQ(std::pair(textOf("_N_label_price"), textOf("_N_label_name")),
              std::pair(std::string("1250"), std::string()));
    game.requests.clear();
    tapAndWait("_N_btn_buy");
    EXPECT_EQ(timesSent(2602), 0) << "nobody buys what he hasn't seen";
    // The id 900'015 ties these details to listing 15. With them the texts fill, and only the line
    // for the value this piece has is shown.
    push(1213, SCMD1213{.a_world_id = 900'015, .b_cfg_id = 1303, .g_type = 1});
    expectText("_N_label_atk", "420");
    EXPECT_TRUE(isShown("_N_hp") && !isShown("_N_atk"));

    tapAndWait("_N_btn_cancel");
    TradeInfo sameIdElsewhere = TradeManager::getInstance().opened; // in another seller's bag
    // The item id stays the same and only the listing differs. Details are matched by both, so
    // those of listing 15 must not be used.
    ++sameIdElsewhere.trade_id;
    TradeManager::getInstance().open(sameIdElsewhere);
    EXPECT_EQ(TradeManager::getInstance().openedItem(), nullptr);
}

TEST_F(TradingPost, APieceThatAHeroHasPutOnMeanwhileIsNotOffered) {
    open(PopKey::UI_TRADE_SELL);
    askPriceOf("piece7");
    const int hero = YLStartManager::getInstance().getMercArr().front().mercId;
    // Done behind the open price window, so the choice made there is out of date when OK is
    // tapped.
    ItemController::getInstance().put_on(hero, 7);
    pass(300);
    ASSERT_TRUE(ItemManager::getInstance().get_item_by_id(7)->isWorn());
    tap("_L_btn_ok");
    EXPECT_EQ(timesSent(2601), 0);
    // The piece is no longer chosen, and the page asks for one again.
    waitFor("chooseOne");
}

TEST_F(TradingPost, APieceIsOfferedAtItsMinimumAtLeastAndComesBackAsItWas) {
    open(PopKey::UI_TRADE_SELL);
    askPriceOf("piece7");
    const auto typePrice = [this](const std::string& digits) {
        // The tap empties the field, so the digits replace the 360 in it instead of being added to
        // it.
        tap("priceInput");
        Application::getInstance().textTyped.send(digits);
    };
    EXPECT_EQ(textOf("priceInput"), "360");
    // One below the minimum: refused with a tip, and nothing is sent.
    typePrice("359");
    tap("_L_btn_ok");
    EXPECT_EQ(takeTip(), text(275));
    EXPECT_EQ(timesSent(2601), 0);
    tapAndWait("_R_btn_cancel");
    // Cancelling goes back one step, with the piece still ticked. Going on from there must offer
    // 360 again, not the refused 359.
    EXPECT_TRUE(view("piece7").q("_gou")->visible());
    tapAndWait("_L_btn_ok");
    EXPECT_EQ(textOf("priceInput"), "360");
    // One above twice the minimum of 360.
    typePrice("721");
    tapAndWait("_L_btn_ok");
    const auto sale = expectSent(2601).as<CCMD2601>();
    EXPECT_EQ(std::pair(sale.a_world_id, sale.b_price), std::pair(7U, 721U));
    EXPECT_FALSE(isShown("_L_btn_ok"));
    // The piece leaves the bag with the offer, not with the sale.
    EXPECT_FALSE(ItemManager::getInstance().get_item_by_id(7));

    moveClock(120); // above twice the minimum, it finds no buyer
    pass(1500);
    tapAndWait("listing101");
    expectText("_N_btn_buy", text(267));
    tapAndWait("_N_btn_buy");
    EXPECT_THAT(rowsNamed("listing"), IsEmpty());
    // The piece isn't looked up under 7 but as the entry with the highest key, the one added last.
    // It must be the same kind with both its attributes.
    const ItemRef returned = ItemManager::getInstance().baseDic.rbegin()->second;
    EXPECT_EQ(std::pair(returned->cfg_id, returned->attri.size()), std::pair(1003, std::size_t{2}));
}

TEST_F(TradingPost, APriceThatIsLeftEmptyIsTheLowestOneThatShows) {
    open(PopKey::UI_TRADE_SELL);
    askPriceOf("piece7");
    tap("priceInput");
    EXPECT_EQ(textOf("priceInput"), "");
    // A tap elsewhere ends the typing and puts the minimum back. The price sent is then the one on
    // the screen, and the minimum itself is accepted.
    tap("_N_name");
    EXPECT_EQ(textOf("priceInput"), "360");
    tapAndWait("_L_btn_ok");
    EXPECT_EQ(expectSent(2601).as<CCMD2601>().b_price, 360U);
}

TEST_F(TradingPost, FiveOwnListingsAreTheLimit) {
    open(PopKey::UI_TRADE_SELL);
    askPriceOf("piece7");
    SCMD2600 own;
    for (unsigned id = 1; id <= 5; ++id)
        own.trade_list.push_back({id, 1, id, 1002});
    // The five listings arrive when the price window is already open, so the limit has to be
    // checked at OK as well as at the button that starts an offer.
    push(2600, own);
    tap("_L_btn_ok");
    EXPECT_EQ(takeTip(), text(274));
    // The first tap closes the price window, the second the chooser behind it.
    tapAndWait("_R_btn_cancel");
    tapAndWait("_R_btn_cancel");
    expectText("_N_label_info", text(271) + "5/5");
    tap("_N_btn");
    EXPECT_EQ(takeTip(), text(272));
    EXPECT_EQ(timesSent(2601), 0);
}

} // namespace
