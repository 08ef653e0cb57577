/*
 * Sends item commands such as wearing, selling and locking to the practice server and checks two
 * stages of a change: what the client shows at once, and what remains after the server has
 * answered. The bag and the hero records are the client's side; heard lists the announced events,
 * sent() the command numbers. Looking before the server's turn and again after game.settle() or
 * fetchEverything() tells a local guess from a confirmed value, so the order of the checks
 * matters. Other tests push server messages directly and watch where they end up.
 */
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "emblems/gems/GemCtrl.h"
#include "items/ItemsTest.h"
#include "login/SysController.h"
#include "practice/game/recordValues.h"
#include "practice/rules/items.h"
#include "social/trade/TradeController.h"
#include "support/lendHero.h"
#include "welfare/invites/InviteController.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct BagCommands : ItemsTest {
    // Of a new practice account: two heroes, and items by world id.
    static constexpr int captain = 1, bear = 3;
    static constexpr int wornSword = 1, betterSword = 7, knife = 9, helmet = 13, fairy = 24;

    int wearerOf(int worldId) { return bag.get_item_by_id(worldId)->role_id; }
    SCMD1501Info hero(int mercId) { return *roster.getExInfoByMercId(mercId); }

    std::string warning() {
        EXPECT_TRUE(passUntil([&] { return isShown("_T_label_info"); }));
        return textOf("_T_label_info");
    }
};

TEST_F(BagCommands, PushesInsertReplaceAndDeleteByWorldId) {
    EXPECT_THAT(firstRequests, ElementsAre(1200, 1210, 1500, 1518, 1522, 2500));
    std::vector<bool> newItemFlags;
    GameDispatcher::addNotify(MGEvents::EVENT_FLAG_UPDATE,
                              {this, [&](Event& event) {
                                   EXPECT_EQ(event.data.get<FlagUpdate>().type, 6);
                                   newItemFlags.push_back(event.data.get<FlagUpdate>().open);
                               }});
    bag.baseDic.clear();
    push(1200, SCMD1200{{{.a_world_id = 5, .b_cfg_id = 1002}, {.a_world_id = 6, .b_cfg_id = 32000}}});
    // Keeps the first object alive across the second push. It still reads 1002 afterwards, so a
    // replacement puts a new object under world id 5 and leaves old references as they were.
    const ItemRef before = bag.get_item_by_id(5);
    push(1200, SCMD1200{{{.a_world_id = 5, .b_cfg_id = 1003, .e_state = 1, .i_attri = {{3, 12}}}}});
    EXPECT_EQ(before->cfg_id, 1002);
    EXPECT_EQ(bag.get_item_by_id(5)->attri.size(), 1u);

    push(1202, SCMD1202{{5, 77}});
    EXPECT_THAT(bag.baseDic, ElementsAre(testing::Key(6)));
    // One event per push, however many items it carries: the first push brings two items and is
    // heard once.
    EXPECT_THAT(heard, ElementsAre("item_change", "item_change", "item_change"));
    // The flag is off after two items without a state, on when item 5 comes back with e_state 1,
    // and off again once that item is deleted.
    EXPECT_THAT(newItemFlags, ElementsAre(false, true, false));
}

TEST_F(BagCommands, ABetterSwordCountsAtOnceAndIsStillWornAfterALogin) {
    const int attack = hero(captain).h_att;
    const int point = YLStartController::getInstance()._point;
    // At the second event heard, which is the first of this kind, nothing may have gone out yet:
    // the client updates its own records before it sends 1203.
    GameDispatcher::addNotify("merc_exinfo_change", {this, [&] {
                                                         if (heard.size() == 2) {
                                                             EXPECT_THAT(sent(), IsEmpty());
                                                         }
                                                     }});
    constexpr int gain = 20, withExtras = gain + 6; // which the server alone adds
    items.put_on(captain, betterSword);
    EXPECT_EQ(hero(captain).h_att, attack + gain);
    EXPECT_EQ(wearerOf(wornSword), 0);
    EXPECT_THAT(heard, ElementsAre("item_change", "merc_exinfo_change"));
    EXPECT_THAT(sent(), ElementsAre(1203));
    EXPECT_EQ(game.last(1203).fields().toJson(), R"({"a_role_id":1,"b_item_id":7,"c_change_id":0})");

    // Up to here the roster holds the client's own estimate of +20. The full fetch replaces it
    // with the server's figure, 20 + 6 = 26.
    fetchEverything();
    EXPECT_EQ(hero(captain).h_att, attack + withExtras);
    EXPECT_EQ(YLStartController::getInstance()._point, point + withExtras);
    EXPECT_THAT((std::array{wearerOf(betterSword), wearerOf(wornSword)}), ElementsAre(captain, 0));
}

TEST_F(BagCommands, AnEmptySlotTakesTheWholeValueAndGivesItBack) {
    const int health = hero(bear).e_maxHp;
    items.put_on(bear, helmet);
    EXPECT_EQ(hero(bear).e_maxHp, health + 150);
    EXPECT_EQ(hero(bear).d_hp, health);
    items.take_off(bear, helmet);
    EXPECT_EQ(hero(bear).e_maxHp, health);
    EXPECT_THAT(sent(), ElementsAre(1203, 1205));
    fetchEverything();
    EXPECT_EQ(wearerOf(helmet), 0);
}

TEST_F(BagCommands, AFairyTakesTheRankOfTheOneItReplaces) {
    items.put_on(bear, fairy);
    EXPECT_EQ(bag.get_item_by_id(fairy)->rank, 888);
    // Item 90 is worn by the captain at rank 3 and 91 lies free. Putting on 91 passes the 3 to it
    // and sets 90 back to 0.
    items.setItemBase(
        {{.world_id = 90, .cfg_id = 6001, .role_id = captain, .rank = 3}, {.world_id = 91, .cfg_id = 6001}});
    items.put_on(captain, 91);
    EXPECT_EQ(bag.get_item_by_id(91)->rank, 3);
    EXPECT_EQ(bag.get_item_by_id(90)->rank, 0);
}

TEST_F(BagCommands, SenselessWishesChangeNothing) {
    items.setItemBase({{.world_id = 90, .cfg_id = 32000}});
    heard.clear();
    // In turn: no hero, no item, a world id that is not in the bag, and an item whose cfg id has
    // no row. Each pair is tried both on and off.
    for (const auto& [mercId, worldId] : {std::pair{0, knife}, {captain, 0}, {captain, 999}, {captain, 90}}) {
        items.put_on(mercId, worldId);
        items.take_off(mercId, worldId);
    }
    items.put_on(captain, wornSword);
    items.take_off(bear, wornSword);
    items.set_state(999, ItemState::LOCKED);
    EXPECT_THAT(sent(), IsEmpty());
    EXPECT_THAT(heard, IsEmpty());

    roster.clearDic(); // the hero's record has not arrived yet
    items.put_on(captain, knife);
    // Without a record there are no attributes to update, so merc_exinfo_change stays away, yet
    // the item changes and the request goes out.
    EXPECT_THAT(heard, ElementsAre("item_change"));
    EXPECT_THAT(sent(), ElementsAre(1203));
}

TEST_F(BagCommands, ALentHeroKeepsItsGear) {
    lendHero(captain);
    items.take_off(captain, wornSword);
    EXPECT_EQ(warning(), LanguageConfig::Get(414));
    EXPECT_EQ(wearerOf(wornSword), captain);
    EXPECT_THAT(sent(), IsEmpty());
    EXPECT_THAT(heard, IsEmpty());
}

TEST_F(BagCommands, ASalePaysOnce) {
    const int gold = currencies.economy().gold;
    items.sell_item({knife, helmet});
    EXPECT_FALSE(bag.get_item_by_id(knife) || bag.get_item_by_id(helmet));
    EXPECT_EQ(warning(), "Sold for 120 gold.");
    EXPECT_THAT(sent(), ElementsAre(1204));
    EXPECT_THAT(game.last(1204).as<CCMD1204>().arr, ElementsAre(knife, helmet));

    // Goes straight through the socket, past sell_item, and names the knife already sold and a
    // sword still worn. Gold ends only 120 higher, so the server pays for neither.
    socket.sendMessage(1204, CCMD1204{{knife, wornSword}});
    fetchEverything();
    EXPECT_EQ(currencies.economy().gold, gold + 120);
    EXPECT_FALSE(bag.get_item_by_id(knife));
}

TEST_F(BagCommands, ARefusalShowsTheServersWordsAndUndoesNothing) {
    SysController::getInstance();
    items.setItemBase({{.world_id = 90, .cfg_id = 1003}});
    items.put_on(bear, 90);
    game.settle();
    EXPECT_EQ(warning(), "That item is not in your bag.");
    // Item 90 was put into the client's bag alone. The server has no version of it that could
    // correct the client's, so the wearer stays.
    EXPECT_EQ(wearerOf(90), bear);
}

TEST_F(BagCommands, ThePracticeServerGivesAndTakesThroughPushes) {
    constexpr int ore = 3001, fire = 3003, bow = 1004;
    const std::size_t entries = bag.baseDic.size();
    bag::give(game.session(), ore, 6);
    bag::give(game.session(), bow, 2);
    // The ore ends at 50, so it began at 64: 64 + 6 - 20. Taking 9 fire brings its count to 0.
    bag::take(game.session(), ore, 20);
    bag::take(game.session(), fire, 9);
    game.settle();
    for (const auto& [cfgId, count] : {std::pair{ore, 50}, {fire, 0}, {bow, 3}}) {
        EXPECT_EQ(bag.get_num_by_cfg_id(cfgId), count);
        EXPECT_EQ(bag::count(game.session(), cfgId), count);
    }
    // The ore keeps its entry. The two bows do not stack and add an entry each, while the used-up
    // fire loses its own: 2 - 1.
    EXPECT_EQ(bag.baseDic.size(), entries + 2 - 1);
}

TEST_F(BagCommands, WhatTheServerRefusesIsSoonShownAsItIs) {
    // Stands in front of the practice server: true keeps a request from the usual handling, false
    // lets it through. Only changes are refused, because the fetches that follow a refusal still
    // need their answers.
    game.intercept = [](Session& session, const Request& request) {
        const bool isChange = std::ranges::count(std::array{1203, 1204, 1205, 1214, 1524}, request.cmd) > 0;
        if (isChange)
            session.refuse("Not now.");
        return isChange;
    };
    const int attack = hero(captain).h_att;
    items.sell_item({knife, helmet});
    items.put_on(captain, betterSword);
    // Must be looked at before sent(): by the time that returns, the refusals and the fetched
    // state are in, and the knife is back.
    EXPECT_FALSE(bag.get_item_by_id(knife));
    EXPECT_NE(hero(captain).h_att, attack);
    EXPECT_THAT(sent(), ElementsAre(1204, 1203, 1200, 1500, 1518, 1522)) << "one question for both";
    ASSERT_TRUE(bag.get_item_by_id(knife) && bag.get_item_by_id(helmet));
    EXPECT_EQ(wearerOf(wornSword), captain);
    EXPECT_EQ(wearerOf(betterSword), 0);
    EXPECT_EQ(hero(captain).h_att, attack);

    items.take_off(captain, wornSword);
    items.set_state(knife, ItemState::LOCKED);
    EXPECT_EQ(wearerOf(wornSword), 0);
    game.settle();
    EXPECT_EQ(wearerOf(wornSword), captain);
    EXPECT_EQ(hero(captain).h_att, attack);
    EXPECT_NE(bag.get_item_by_id(knife)->state, ItemState::LOCKED);

    constexpr int gem = 4002;
    const int gems = bag.get_num_by_cfg_id(gem);
    GemCtrl::getInstance().wear(captain, gem);
    EXPECT_EQ(bag.get_num_by_cfg_id(gem), gems - 1);
    game.settle();
    EXPECT_EQ(bag.get_num_by_cfg_id(gem), gems);
    EXPECT_EQ(hero(captain).h_att, attack);

    // A refusal that answers no change by the player leaves nothing to put right, so no fetch
    // follows.
    game.requests.clear();
    game.session().refuse("Something else.");
    EXPECT_THAT(sent(), IsEmpty());
}

TEST_F(BagCommands, NewGearHasAnExtraAttributeForEachGradeAboveTheFirst) {
    for (const auto& [cfgId, extras] : {std::pair{1002, 1u}, {1003, 2u}, {1004, 3u}}) {
        bag::give(game.session(), cfgId);
        const SCMDItemBase newest = fromValue<SCMDItemBase>(game.session().state()["bag"].array().back());
        ASSERT_EQ(newest.b_cfg_id.value, cfgId);
        EXPECT_EQ(newest.i_attri.size(), extras);
    }
}

TEST_F(BagCommands, ALockShowsAtOnceWhileTheNewMarkWaitsForTheServer) {
    items.set_state(knife, ItemState::LOCKED);
    // Unlike the lock, this waits: the item is still NEW after the call and turns PLAIN only once
    // the server has had its turn.
    items.set_tip(betterSword);
    EXPECT_EQ(bag.get_item_by_id(knife)->state, ItemState::LOCKED);
    EXPECT_EQ(bag.get_item_by_id(betterSword)->state, ItemState::NEW);
    game.settle();
    EXPECT_EQ(bag.get_item_by_id(betterSword)->state, ItemState::PLAIN);
    fetchEverything();
    EXPECT_EQ(bag.get_item_by_id(knife)->state, ItemState::LOCKED);
}

TEST_F(BagCommands, ACountIsTakenOnceOverAllStacks) {
    constexpr int gem = 4002;
    // Stacks of 2 and 5. Taking 4 empties the first and takes 2 from the second, leaving 3; an
    // emptied stack is removed, 9 clears both, and 0 changes nothing.
    const std::pair<int, std::vector<int>> cases[] = {{1, {1, 5}}, {2, {5}}, {4, {3}}, {9, {}}, {0, {2, 5}}};
    for (const auto& [count, rest] : cases) {
        bag.baseDic.clear();
        items.setItemBase(
            {{.world_id = 1, .cfg_id = gem, .stack_num = 2}, {.world_id = 2, .cfg_id = gem, .stack_num = 5}});
        items.deleteItemByNum(gem, count);
        std::vector<int> stacks;
        for (const auto& [worldId, item] : bag.baseDic)
            stacks.push_back(item->stack_num);
        EXPECT_EQ(stacks, rest) << count;
    }
    EXPECT_THAT(sent(), IsEmpty());
}

TEST_F(BagCommands, AnswersForOtherFeaturesGoToThemAlone) {
    std::vector<std::string> taken;
    // The inner lambda copies name, because the parameter is gone by the time an event arrives;
    // taken is shared by reference.
    const auto note = [&](const char* name) { return [&taken, name] { taken.push_back(name); }; };
    GameDispatcher::addNotify("trade_buy_info_change", {this, note("trade")});
    InviteController::getInstance();
    TradeController::getInstance();
    for (const int type : {2, 3, 4})
        items.request_bagInfo(2001, type);
    game.settle();
    push(1213, SCMD1213{.g_type = 2});
    push(1213, SCMD1213{.g_type = 1});
    push(1210, SCMD1210{});
    push(1216, SCMD1216{0});
    pass(500);
    EXPECT_THAT(taken, ElementsAre("trade"));
    EXPECT_TRUE(InviteController::getInstance().libaoList.contains(2001));
    EXPECT_THAT(heard, ElementsAre("market_change"));
    EXPECT_FALSE(isShown("_txt1"));
}

TEST_F(BagCommands, RewardsOpenTheirPopUps) {
    items.request_bagInfo(2001);
    game.settle();
    expectText("_txt1", LanguageConfig::Get(417));
    pass(600);
    tap("_btn");

    game.session().answer("reward");
    game.settle();
    expectText("_txt1", LanguageConfig::Get(416));
    pass(600);
    tap("_btn");

    // An item's cfg id opens the pop-up here; the 0 pushed in the test above opened none.
    push(1216, SCMD1216{1004});
    expectText("_txt1", LanguageConfig::Get(415));
    pass(600);
}

} // namespace
