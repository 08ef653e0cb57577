// What the server did for the player while its word was lost: he sees the same as after another login.
#include "support/Roaming.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartManager.h"
#include "home/mainpage/MainpageCtrl.h"
#include "home/settings/SettingViewCtrl.h"
#include "items/bag/ItemManager.h"
#include "items/market/MarketMgr.h"
#include "pages/MainContent.h"
#include "practice/cast.h"
#include "practice/rules/daily.h"
#include "practice/rules/guilds.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/rules/levels.h"
#include "practice/rules/vip.h"
#include "pvp/team/PvpTeamOverServerMgr.h"
#include "races/tower/SignTowerManager.h"
#include "raids/cave/CaveCtrl.h"
#include "recharge/invest/InvestPlanCtr.h"
#include "recharge/promotions/HappyChargeMgr.h"
#include "social/titles/TitleMgr.h"
#include "stages/trial/BossProxy.h"
#include "support/lostWord.h"
#include "support/sights.h"
#include "towers/gem/GemCopyMgr.h"
#include "towers/gem/GemcopyCtrl.h"
#include "towers/hall/HZCopyCtrl.h"
#include "towers/hall/YingLingDianMgr.h"
#include "towers/hall/hallRules.h"
#include "treasures/awakening/VocationAwakeCtr.h"
#include "village/VillageCtrl.h"
#include "village/VillageMgr.h"
#include "welfare/box/WelfareBoxManager.h"
#include "welfare/cardDraw/ContinueLoginRewardManager.h"

#include <map>

namespace {

// The lost actions and the tour share these two, so that the tour looks at the very hero and hall
// difficulty that were changed.
constexpr int captain = 1, difficulty = 2;

class UnheardWorld : public Roaming {
protected:
    // Opens seven pages in turn and notes what each shows, then the main view. Two runs can be
    // compared page by page because the route and the selections are the same each time.
    std::map<int, Sights> tour() {
        std::map<int, Sights> seen;
        // The awakening page and the hall pages show what is selected, so the selection has to be
        // made before they are opened.
        YLSelectManager::getInstance().setSelectArr(YLSelectInstance::MERC_SELECT_VOCATION_AWAKE, {captain});
        heroHall().difficuleType = difficulty;
        for (const int key : {PopKey::UI_MAIN_PAGE, PopKey::UI_CAVE_ENTER, PopKey::VOCATION_AWAKE, PopKey::INVEST_PLAN,
                              PopKey::YLD_COPY_ENEMY, PopKey::YLD_COPY_ENTRANCE, PopKey::RANK}) {
            openPage(key);
            EXPECT_EQ(currentPage(), key);
            if (key == PopKey::RANK)
                tap("_N_btn_sqsh");
            // Gives the page's requests and animations time to finish, as a sight taken too early
            // would differ from run to run.
            pass(1000);
            seen[key] = sightsOn(*MainContent::getInstance().currentPanel());
        }
        // Taken from the whole stage, not from the current panel, and stored under a key of its
        // own.
        seen[PopKey::MAINVIEW] = sightsOn(stage);
        std::erase_if(seen[PopKey::MAINVIEW], [](const std::string& sight) {
            return sight.find("_T_vip_new") != sight.npos; // the level is news only at first
        });
        std::erase_if(seen[PopKey::UI_MAIN_PAGE], [](const std::string& sight) { // the activities take turns there
            return sight.find("_N_bitmap_hdicon") != sight.npos || sight.find("_N_label_small") != sight.npos;
        });
        return seen;
    }
};

// The player acts and the server changes things while no answer gets through. What he then sees on
// the new link is compared with what a full logout and login shows, so the fresh login serves as
// the measure and no expected values are written down.
TEST_F(UnheardWorld, IsTheSameOnANewLinkAsAfterALogin) {
    login(Realm::veteran);
    loseTheWordAbout(game, [&] {
        GemcopyCtrl::getInstance().startAuto();
        MainpageCtrl::getInstance().toSelectZhengRong(2);
        VocationAwakeCtr::getInstance().toActive(captain, 2);
        InvestPlanCtr::getInstance().toInvest(1);
        HZCopyCtrl::getInstance().toRefreshEnemy(difficulty);
        CaveCtrl::getInstance().reset();
        SettingViewCtrl::getInstance().ToChangeName("Wren", 0);
        // The calls above are the player's own requests. These three changes are made on the
        // server's side, so the client has no request of its own to remind it of them.
        game.withhold([&] {
            Session& session = game.session();
            guilds::post(session, {.who = cast::players().back().id, .type = SCMD1131::APPLICATION, .text = "May I?"});
            heroes::add(session, 320);
            OnRecharged::run(session, 100'000);
        });
    });
    // Command 100 going out is the sign that the client has begun again on a new link; looking
    // earlier would show the old state.
    expectSent(100);
    tap("CANCEL"); // of the congratulation on the new VIP level
    EXPECT_TRUE(GemCopyMgr::getInstance().AutoMode());
    const std::map<int, Sights> seen = tour();

    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    pass(1000);
    login(Realm::veteran);
    // at() throws for a page missing from the first tour, so a gap there can't pass for equality.
    // An empty result from unlike() means that the page shows the same.
    for (const auto& [key, sights] : tour())
        EXPECT_EQ(unlike(seen.at(key), sights), Sights()) << "page " << key;
}

// Four tables are left unanswered during the login and the link is then cut. The new link must
// fetch them, but a further cut must not fetch them again.
TEST_F(UnheardWorld, HasWhatOnlyALoginAsksForThoughTheLinkHasDiedAmidTheAnswers) {
    constexpr int investmentPlans = 4703, promotions = 4104, tierGifts = 4105, teamPrizes = 4917;
    const std::set tables{investmentPlans, promotions, tierGifts, teamPrizes};
    // The team variant has to be chosen before the page is opened. The check of the current page
    // keeps a page that failed to open from being compared with itself.
    const auto seenOn = [this](int page) {
        heroHall().selectOneOrTwo = YingLingDianMgr::TEAM;
        openPage(page);
        EXPECT_EQ(currentPage(), page);
        pass(1000);
        return sightsOn(*MainContent::getInstance().currentPanel());
    };
    const std::array pages{PopKey::INVEST_PLAN, PopKey::UI_RUNNING_CHARGE, PopKey::UI_WELFARE_CZ, PopKey::YLD_COPY};
    // Returning true tells the practice server that the request has been dealt with, so these four
    // get no answer.
    game.intercept = [&](Session&, const Request& request) { return tables.contains(request.cmd); };
    login(Realm::veteran);
    // Cleared before the cut, so that the same requests are answered on the next link.
    game.intercept = {};
    game.drop();
    expectSent(100);
    pass(1000);
    std::map<int, Sights> seen;
    for (const int page : pages)
        seen[page] = seenOn(page);

    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    pass(1000);
    login(Realm::veteran);
    for (const int page : pages)
        EXPECT_EQ(unlike(seenOn(page), seen[page]), Sights()) << "page " << page;

    // Forgets the earlier requests, so that the counts below cover the new link alone.
    game.requests.clear();
    game.drop();
    expectSent(100);
    pass(1000);
    for (const int table : tables)
        EXPECT_EQ(timesSent(table), 0) << "what is known, such as the tier that he has chosen, stays";
}

// A refusal must not empty a list that is already known, and a pushed single entry must be merged
// into it and not replace it.
TEST_F(UnheardWorld, KeepsItsListsWhenTheServerRefusesThemAndThenTellsAChange) {
    constexpr int floors = 5300, hallRooms = 4910, teamRooms = 5506, parcels = 4100, buildings = 5020;
    const auto lengths = [] {
        return std::vector{SignTowerManager::getInstance().signTowerList().size(), heroHall().roomList.size(),
                           teamBattles().currentTeamArr().size(), WelfareBoxManager::getInstance().getAward().size(),
                           village().getBuildings().size()};
    };
    // Opening the three pages asks for their lists; the village is asked for directly. The same
    // steps are used before the cut and after it.
    const auto askForAll = [this] {
        for (const int page : {PopKey::COPY_SIGN_TOWER, PopKey::YLD_COPY_ENTRANCE_TWO, PopKey::PVP_OVER_SERVER_ROOM})
            openPage(page);
        VillageCtrl::getInstance().askOnce();
        pass(1000);
    };
    login(Realm::veteran);
    askForAll();
    const std::vector<std::size_t> known = lengths();
    // Each list needs at least two entries for the test to mean anything. A list of five must stay
    // at five after one entry is pushed, whereas a list of one would keep its length even if it
    // were replaced.
    EXPECT_GT(std::ranges::min(known), 1u);
    // Stays in place to the end, so the lengths compared last can't come from a fresh answer.
    game.intercept = [](Session& session, const Request& request) {
        const bool isList = std::set{floors, hallRooms, teamRooms, parcels, buildings}.contains(request.cmd);
        if (isList)
            session.refuse("Not now.");
        return isList;
    };
    game.drop();
    expectSent(100);
    askForAll();
    // Pushes back the first entry of each list, one already known, so a merge leaves the length as
    // it was.
    push(floors, SCMD5300{{SignTowerManager::getInstance().signTowerList().front()}});
    push(hallRooms, SCMD4910{{heroHall().roomList.front()}});
    push(teamRooms, SCMD5506{{teamBattles().currentTeamArr().front()}});
    push(parcels, SCMD4100{{WelfareBoxManager::getInstance().getAward().front()}});
    push(buildings, SCMD5020{{village().getBuildings().front()}});
    EXPECT_EQ(lengths(), known);
}

// A large loss is taken over just as a small one is: more heroes go than stay.
TEST_F(UnheardWorld, TakesAwayWhatWasUsedUpHoweverMuchItIs) {
    login(Realm::veteran);
    // References to the client's own tables, not copies, so the checks at the end see what the new
    // link has brought.
    const auto& roster = YLStartManager::getInstance().baseMercDic;
    const auto& items = ItemManager::getInstance().baseDic;
    // The ids are copied out because the tables they come from shrink later.
    std::vector<unsigned> bench;
    for (const auto& [id, hero] : roster)
        if (hero.isChuZhan == MercBaseInfo::BENCH)
            bench.push_back(static_cast<unsigned>(id));
    std::vector<int> loose;
    // Worn items are left out, so the discarding touches just what lies loose in the bag.
    for (const auto& [id, item] : items)
        if (!item->isWorn())
            loose.push_back(id);
    // Worked out before the loss, since `roster` changes with it. With 30 heroes of whom 20 are on
    // the bench, 10 must remain.
    const std::size_t heroesLeft = roster.size() - bench.size();
    ASSERT_GT(bench.size(), heroesLeft);
    loseTheWordAbout(game, [&] {
        game.withhold([&] {
            bag::discard(game.session(), loose);
            heroes::remove(game.session(), bench);
        });
    });
    pass(10'000);
    EXPECT_EQ(roster.size(), heroesLeft);
    EXPECT_TRUE(std::ranges::none_of(loose, [&](int id) { return items.contains(id); }));
}

TEST_F(UnheardWorld, LeavesNoBadgeForWhatIsUsedUpOrHidesOneThatIsDue) {
    login(Realm::veteran);
    // The order matters: the fourth number, the card draws left, is used again below as before[3].
    const auto badges = [] {
        return std::vector{hallRules::runsLeft(), SignTowerManager::getInstance().badge(),
                           BossProxy::getInstance().badge(), ContinueLoginRewardManager::getInstance().getLeftTime(),
                           HappyChargeMgr::getInstance().canGetLength()};
    };
    const std::vector<int> before = badges();
    loseTheWordAbout(game, [&] {
        game.withhold([&] {
            Session& session = game.session();
            for (const char* use : {"hallSingleRuns", "hallTeamRuns", "bossTower", "bossTrial"})
                daily::add(session, use);
            // One more than the client believes it has, so its number is out of date whatever it
            // was. If it shows 2, the server now holds 3.
            session.state().edit("cardDraw").set("draws", before[3] + 1);
            OnDiamondsPaid::run(session, 100'000); // as the promotions count them
        });
    });
    expectSent(100);
    pass(1000);
    const std::vector<int> after = badges();
    // Asks for a different number and not for a certain one, since it is enough that no badge
    // keeps its old count.
    for (std::size_t badge = 0; badge < before.size(); ++badge)
        EXPECT_NE(after[badge], before[badge]) << badge;
}

// The changed answer is set before the cut, so it is the new link that brings it. From then on the
// client has to name the new list's a_MD5 and not that of the list it got at login.
TEST_F(UnheardWorld, SellsThePacksOfItsNewList) {
    login();
    game.replaceAnswer(1243, R"([{"1243": {"a_MD5": "new", "b_marketCfgList": [{"a_id": 1, "c_cfg": 2001}]}}])");
    game.drop();
    expectSent(100);
    pass(1000);
    EXPECT_EQ(MarketMgr::getInstance().getBuyMD5(), "new");
}

TEST_F(UnheardWorld, BearsNoTitleThatHasGone) {
    login(Realm::veteran);
    // Makes sure that there is a title to lose, as the last check would otherwise pass without any
    // change.
    EXPECT_FALSE(TitleMgr::getInstance().getMyTitle().empty());
    // An empty list is news too: it must clear the title and not be taken for an answer with
    // nothing in it.
    game.replaceAnswer(4800, R"([{"4800": {"a_myTitleLis": []}}])");
    game.drop();
    expectSent(100);
    pass(1000);
    EXPECT_TRUE(TitleMgr::getInstance().getMyTitle().empty());
}

// The wish is made at the server but its result doesn't reach the client, so the reward stays
// unclaimed there until the next link, on which the client has to collect it.
TEST_F(UnheardWorld, PaysOutAWishWhoseResultWasLost) {
    login();
    open(PopKey::UI_WELFARE_QF);
    pass(1000);
    // The server's own state, read directly because the client can't know of the wish yet.
    const Value& state = game.session().state();
    loseTheWordAbout(game, [&] { tap("_N_btn"); });
    EXPECT_FALSE(state["wishingPool"]["unclaimed"].array().empty());
    expectSent(100);
    pass(1000);
    EXPECT_TRUE(state["wishingPool"]["unclaimed"].array().empty());
}

TEST_F(UnheardWorld, ANewLevelIsToldOnTheNextLink) {
    login();
    loseTheWordAbout(game, [&] { game.withhold([&] { levels::raise(game.session(), 1); }); });
    // The level label appears once the new link has told of the change, so waiting for it takes
    // the place of waiting for command 100.
    waitFor("_N_Label_lv_2");
    EXPECT_EQ(textOf("_N_Label_lv_2"), "Lv.19");
    EXPECT_EQ(textOf("_T_txt_level"), "19");
}

} // namespace
