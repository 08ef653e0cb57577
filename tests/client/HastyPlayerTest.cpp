// A new link asks for all that the player owns. What he does before the answer is here stays done.
#include "Walk.h"

#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "practice/rules/items.h"
#include "practice/rules/parcels.h"
#include "welfare/box/WelfareBoxManager.h"
#include "welfare/centre/WelfareRequest.h"

namespace {

using HastyPlayer = Walk;

TEST_F(HastyPlayer, SeesWhatHeHasDoneBeforeASlowServerTellsWhatHeOwns) {
    login(Realm::veteran);
    parcels::add(game.session(), {AwardType::gold, 0, 500}, "From the guild");
    ItemManager& bag = ItemManager::getInstance();
    const YLStartManager& roster = YLStartManager::getInstance();
    const std::vector<MercBaseInfo> team = roster.getTeamMember(MercBaseInfo::BATTLE_TEAM);
    const int captain = team.front().mercId, hero = team.back().mercId;
    const int blade = bag.get_role_equipments(captain).begin()->second->world_id;

    const struct {
        int question;
        std::function<void()> act;
        std::function<bool()> isDone;
    } cases[] = {
        {1200, [&] { ItemController::getInstance().take_off(captain, blade); },
         [&] { return bag.get_item_by_id(blade)->role_id == 0; }},
        {1500, [&] { YLStartController::getInstance().changeMercLock(hero); },
         [&] { return roster.getBaseInfoByMercId(hero)->isLock == 1; }},
        {1500, [&] { YLStartController::getInstance().send1515(hero, MercBaseInfo::BENCH); },
         [&] { return roster.getBaseInfoByMercId(hero)->isChuZhan == MercBaseInfo::BENCH; }},
        {4100, [] { WelfareRequest::getInstance().takeBox(0); },
         [] { return WelfareBoxManager::getInstance().isEmpty(); }},
    };
    game.setDelay(1500);
    for (const auto& c : cases) {
        SCOPED_TRACE(c.question);
        game.requests.clear();
        game.drop();
        expectSent(c.question);
        EXPECT_FALSE(c.isDone());
        c.act();
        for (int tenths = 0; tenths < 60; ++tenths) {
            ASSERT_TRUE(c.isDone()) << "after " << tenths << " tenths of a second";
            pass(100);
        }
    }
}

TEST_F(HastyPlayer, HearsOfAllElseAtOnceThoughTheServerSendsNoEchoes) {
    login(Realm::veteran);
    ItemManager& bag = ItemManager::getInstance();
    const int captain = YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM).front().mercId;
    constexpr int ironOre = 3001;
    const int before = bag.get_num_by_cfg_id(ironOre);
    game.intercept = [](Session&, const Request& request) { return request.cmd == 106; };
    game.requests.clear();
    game.drop();
    expectSent(1200);
    ItemController::getInstance().take_off(captain, bag.get_role_equipments(captain).begin()->second->world_id);
    bag::give(game.session(), ironOre, 5);
    pass(100);
    EXPECT_EQ(bag.get_num_by_cfg_id(ironOre), before + 5);
}

} // namespace
