// A new link asks for all that the player owns. What he does before the answer is here stays done.
#include "Walk.h"

#include "emblems/gems/GemCtrl.h"
#include "engine/display/Quad.h"
#include "engine/display/TouchEvent.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "practice/rules/items.h"
#include "practice/rules/parcels.h"
#include "village/VillageCtrl.h"
#include "village/VillageMgr.h"
#include "welfare/box/WelfareBoxManager.h"
#include "welfare/centre/WelfareRequest.h"

namespace {

// Lets the player act while answers are still under way. The tests call the controllers directly,
// hold back the server with setDelay() and then look at the client's managers every tenth of a
// second, because a late answer that undoes the act for a moment would go unseen in a single look
// at the end.
class HastyPlayer : public Walk {
protected:
    // Runs the act inside a real touch, as a player's deed would be. It answers to the end of the
    // touch, so one tap acts once. The listener holds the act by reference, which is why the
    // button is removed before this returns.
    void doByTap(const std::function<void()>& act) {
        const auto button = engine.nativeStage().add<Quad>(50, 50);
        button->addTouchListener({this, [&](TouchEvent& event) {
                                      if (event.touch(TouchPhase::ended))
                                          act();
                                  }});
        tap(*button);
        button->removeFromParent();
    }
};

TEST_F(HastyPlayer, SeesWhatHeHasDoneBeforeASlowServerTellsWhatHeOwns) {
    login(Realm::veteran);
    parcels::add(game.session(), {AwardType::gold, 0, 500}, "From the guild");
    ItemManager& bag = ItemManager::getInstance();
    const YLStartManager& roster = YLStartManager::getInstance();
    // A copy, like the ids taken from it, so it still tells the first state after the acts have
    // changed the roster. The hero is the last of the team and must be another than the captain.
    const std::vector<MercBaseInfo> team = roster.getTeamMember(MercBaseInfo::BATTLE_TEAM);
    const int captain = team.front().mercId, hero = team.back().mercId;
    const int blade = bag.get_role_equipments(captain).begin()->second->world_id;

    // Each question is the command by which a new link asks for the very data that the act
    // changes. The cases share one session, so each starts from what the earlier ones have left
    // behind.
    const struct {
        int question;
        std::function<void()> act;
        std::function<bool()> isDone;
    } cases[] = {
        {1200, [&] { ItemController::getInstance().take_off(captain, blade); },
         [&] { return bag.get_item_by_id(blade)->role_id == 0; }},
        {1500, [&] { YLStartController::getInstance().changeMercLock(hero); },
         [&] { return roster.getBaseInfoByMercId(hero)->isLock == 1; }},
        {1500, [&] { YLStartController::getInstance().changeTeam(hero, MercBaseInfo::BENCH); },
         [&] { return roster.getBaseInfoByMercId(hero)->isChuZhan == MercBaseInfo::BENCH; }},
        {4100, [] { WelfareRequest::getInstance().takeBox(0); },
         [] { return WelfareBoxManager::getInstance().isEmpty(); }},
    };
    // Set after the login, which therefore runs at full speed.
    game.setDelay(1500);
    for (const auto& c : cases) {
        SCOPED_TRACE(c.question);
        // Cleared before the link is dropped, so that expectSent() can't be met by a question from
        // the old link.
        game.requests.clear();
        game.drop();
        expectSent(c.question);
        // Without this, a case that was true from the start would pass whatever the act did.
        EXPECT_FALSE(c.isDone());
        c.act();
        // The first look comes before any time has passed, so the change must show at once. Sixty
        // looks make six seconds, long enough for the delayed answers to arrive and try to undo
        // it.
        for (int tenths = 0; tenths < 60; ++tenths) {
            ASSERT_TRUE(c.isDone()) << "after " << tenths << " tenths of a second";
            pass(100);
        }
    }
}

// He does two things in a row, and the answer to the first tells how it was before the second.
TEST_F(HastyPlayer, SeesTheSecondThingDoneThoughTheFirstIsAnsweredAfterIt) {
    login(Realm::veteran);
    ItemManager& bag = ItemManager::getInstance();
    YLStartManager& roster = YLStartManager::getInstance();
    VillageCtrl& builder = VillageCtrl::getInstance();
    // The village must have been asked for and have arrived before the building and the crew are
    // read below.
    builder.askOnce();
    pass(1000);
    VillageMgr::getInstance()._curDun = 1;
    const std::vector<MercBaseInfo> team = roster.teamInOrder(MercBaseInfo::BATTLE_TEAM);
    const int captain = team[0].mercId, second = team[1].mercId, third = team[2].mercId;
    const int blade = bag.get_role_equipments(captain).begin()->second->world_id;
    // Reads the roster anew on each call. That is why takeOutAGem can serve as both acts: the
    // second call finds another gem in front, provided that the first has already left the list.
    const auto gems = [&] { return roster.getExInfoByMercId(captain)->q_stone; };
    const std::size_t gemsAtFirst = gems().size();
    // Two gems are taken out, so with fewer the case could not run.
    ASSERT_GE(gemsAtFirst, 2u);
    const int building = VillageMgr::getInstance().getBuildingByPos(10)->a_id;
    const auto takeOutAGem = [&] { GemCtrl::getInstance().takeoff(captain, gems().front().a_stoneId.value); };
    const auto crew = [] { return VillageMgr::getInstance().getDunInfoById(1)->e_roles.size(); };
    const std::size_t crewAtFirst = crew();

    // In each pair the answer to the first act would tell a state that the second has already
    // passed. A building moved to 12 and then to 9 must stay at 9, though the first answer still
    // says 12. The captain changes places with the second hero and then with the third, and so
    // must stand where the third stood in the copied team.
    const struct {
        const char* things;
        std::function<void()> first, then;
        std::function<bool()> isDone;
    } cases[] = {
        {"gear", [&] { ItemController::getInstance().set_tip(blade); },
         [&] { ItemController::getInstance().take_off(captain, blade); },
         [&] { return bag.get_item_by_id(blade)->role_id == 0; }},
        {"places in the team", [&] { YLStartController::getInstance().swapPlaces(captain, second); },
         [&] { YLStartController::getInstance().swapPlaces(captain, third); },
         [&] { return roster.getBaseInfoByMercId(captain)->pos == team[2].pos; }},
        {"gems", takeOutAGem, takeOutAGem, [&] { return gems().size() == gemsAtFirst - 2; }},
        {"buildings", [&] { builder.move(building, 12); }, [&] { builder.move(building, 9); },
         [&] { return VillageMgr::getInstance().getBuilding(building)->c_pos.value == 9; }},
        {"explorers", [&] { builder.add_miner(108); }, [&] { builder.add_miner(107); },
         [&] { return crew() == crewAtFirst + 2; }},
    };
    game.setDelay(1000);
    for (const auto& c : cases) {
        SCOPED_TRACE(c.things);
        doByTap(c.first);
        // Shorter than the delay of 1000, so the second act falls before the answer to the first.
        pass(700);
        doByTap(c.then);
        for (int tenths = 0; tenths < 50; ++tenths) {
            ASSERT_TRUE(c.isDone()) << "after " << tenths << " tenths of a second";
            pass(100);
        }
    }
}

TEST_F(HastyPlayer, HearsOfWhatHasHappenedBetweenTwoThingsThatHeDoes) {
    login(Realm::veteran);
    ItemManager& known = ItemManager::getInstance();
    ItemController& items = ItemController::getInstance();
    const int captain = YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM).front().mercId;
    const ItemManager::Slots worn = known.get_role_equipments(captain);
    // First and last of what he wears. They must be two different items, as one is only locked or
    // unlocked while the other is taken off.
    const int blade = worn.begin()->second->world_id, other = worn.rbegin()->second->world_id;
    SCMDItemBase stronger = bag::find(game.session(), blade).value();
    stronger.g_strong = 77;

    game.setDelay(1000);
    bag::change(game.session(), stronger);
    // Half the delay: the news of the stronger blade is on its way but not yet here when the three
    // acts begin.
    pass(500);
    doByTap([&] { items.set_tip(other); });
    doByTap([&] { items.take_off(captain, blade); });
    doByTap([&] { items.put_on(captain, blade); });
    pass(5000);
    // None of the acts touches the strength, so 77 can come from the server's news alone. It must
    // not be lost beneath the client's own changes to the same blade.
    EXPECT_EQ(known.get_item_by_id(blade)->strong, 77);
}

TEST_F(HastyPlayer, HearsOfAllElseAtOnceThoughTheServerSendsNoEchoes) {
    login(Realm::veteran);
    ItemManager& bag = ItemManager::getInstance();
    const int captain = YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM).front().mercId;
    constexpr int ironOre = 3001;
    const int before = bag.get_num_by_cfg_id(ironOre);
    // Set before the link is dropped, so that it holds for the new link from its first request.
    game.intercept = [](Session&, const Request& request) { return request.cmd == 106; };
    game.requests.clear();
    game.drop();
    expectSent(1200);
    ItemController::getInstance().take_off(captain, bag.get_role_equipments(captain).begin()->second->world_id);
    bag::give(game.session(), ironOre, 5);
    // No delay is set in this test, so a tenth of a second is enough, unless the client holds back
    // the news of the ore on account of the item just taken off.
    pass(100);
    EXPECT_EQ(bag.get_num_by_cfg_id(ironOre), before + 5);
}

} // namespace
