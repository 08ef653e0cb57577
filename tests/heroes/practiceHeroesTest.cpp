// The practice server's heroes, as the client's models see them.
#include "heroes/HeroesTest.h"
#include "heroes/lineup/YLChuzhanManager.h"
#include "heroes/lineup/YLSeeOtherCtrl.h"
#include "heroes/lineup/YLSeeOtherMgr.h"
#include "net/records/mainpage.h"
#include "practice/rules/growth.h"
#include "practice/rules/heroes.h"

#include <set>

namespace {

using namespace kinds;

struct PracticeHeroes : HeroesTest {
    PracticeHeroes() {
        // Command 9002 is how a refusal reaches the client. Counting it lets a test tell a change
        // that was accepted from one that was taken back.
        socket.addCmdListener(9002, {this, [this] { ++refusals; }});
    }

    void beTheVeteran() {
        game.session().signIn(std::to_string(static_cast<int>(Realm::veteran)) + "/tester");
        // Signing in changes the server's session only; until the fetch the roster still holds the
        // former account's heroes.
        fetchRoster();
    }

    void choosePreset(int number) {
        // Sent straight through the socket, without the controller, and settled so that the new
        // line-up has arrived on return.
        socket.sendMessage(1563, CCMD1563{Int8(number)});
        game.settle();
    }

    // Settles first, so the answer is the server's final word and not the client's early guess.
    // State 1 is the team, 2 the mates, and 0 gives both with the team in front.
    std::vector<int> lineUp(int state) {
        game.settle();
        return idsOf(roster.teamInOrder(state));
    }

    int refusals = 0;
};

TEST_F(PracticeHeroes, RecordsCarryTheSkillsOpenAtTheLevel) {
    // No combo may be active, or its bonus would upset the sum checked below.
    EXPECT_THAT(roster.getCurrentCombo(), IsEmpty());
    constexpr int fromTheCodex = 18;
    const SCMD1501Info& spare = *roster.getExInfoByMercId(4); // of level 5, without gear
    // The record is the table's value at level 5 plus a flat 18. Gear would add to it too, hence a
    // hero without any.
    EXPECT_EQ(spare.h_att, roster.get_cfg_attri(bramble, 5).h_att + fromTheCodex);
    EXPECT_EQ(spare.o_skill.size(), 2u);
    EXPECT_EQ(spare.r_lead_skill.value, roster.getSkillVoByMercId(bramble)->skill_lead);
    EXPECT_EQ(spare.s_aoyi_skill.value, roster.getSkillVoByMercId(bramble)->skill_aoyi);
    EXPECT_EQ(roster.getExInfoByMercId(2)->o_skill.size(), 3u);
}

TEST_F(PracticeHeroes, AMateThatCompletesAComboRaisesItsMembers) {
    beTheVeteran();
    ASSERT_EQ(roster.getCurrentCombo().size(), 3u);
    // Read before the change, since the records are replaced when the server answers.
    const int point = controller._point, queen = roster.getExInfoByMercId(3)->i_def,
              other = roster.getExInfoByMercId(1)->i_def;
    controller.changeTeam(roster.getMercArrByMercCfgId(flurry).front().mercId, MercBaseInfo::MATES);
    game.settle();
    EXPECT_EQ(roster.getCurrentCombo().size(), 4u);
    constexpr double before = 103, combo = 11; // per cent, of which the codex gives the first three
    // Percentages are added, not multiplied: 100 and 3 from the codex make 103, and the combo
    // lifts that to 114. A defence of 206 would become 228. The tolerance of 1 allows for
    // rounding.
    EXPECT_NEAR(roster.getExInfoByMercId(3)->i_def, queen * (before + combo) / before, 1);
    // Hero 1 is no member of the combo, so its defence must stay exactly as it was.
    EXPECT_EQ(roster.getExInfoByMercId(1)->i_def, other);
    EXPECT_GT(controller._point, point);
}

TEST_F(PracticeHeroes, LineUpAndLockLastAndThePresetFollows) {
    beTheVeteran();
    controller.changeCaptain(10, 1);
    controller.changeTeam(4, 0);
    // Mate 7 and team member 2 change line-ups along with their places, which is why 2 is found
    // among the mates below.
    controller.swapPlaces(7, 2);
    controller.changeMercLock(5);
    EXPECT_THAT(lineUp(1), ElementsAre(10, 7, 3, 5));
    // Fetching again shows that the server has kept the same order, not just that the client
    // displays it.
    fetchRoster();
    EXPECT_THAT(lineUp(1), ElementsAre(10, 7, 3, 5));
    EXPECT_THAT(lineUp(2), ElementsAre(6, 2, 8));
    EXPECT_EQ(roster.getBaseInfoByMercId(5)->isLock, 1);

    choosePreset(2);
    EXPECT_THAT(lineUp(0), ElementsAre(1, 3, 4, 6, 2, 8));
    // Hero 10 is the captain of preset 1 and is removed while preset 2 is in use. On the way back
    // his place must not stay empty: 7 moves up and leads.
    heroes::remove(game.session(), {10});
    choosePreset(1);
    EXPECT_THAT(lineUp(1), ElementsAre(7, 3, 5));
    EXPECT_EQ(roster.getCaptain()->mercId, 7);
    EXPECT_EQ(refusals, 0);
}

TEST_F(PracticeHeroes, AChangeAgainstTheRulesIsTakenBack) {
    const int book = heroes::add(game.session(), storyBook), mate = heroes::add(game.session(), pip);
    const int count = heroes::add(game.session(), vesper), dragon = heroes::add(game.session(), 124);
    game.settle();
    // This change is lawful and becomes part of the line-up that each refused change has to
    // restore. It also uses up enough cost for the dragon to go over the cap.
    controller.changeTeam(count, 1);
    const std::function<void()> changes[] = {
        [&] { controller.changeTeam(4, 1); },       // a twin
        [&] { controller.changeCaptain(book, 1); }, // no fighter
        [&] { controller.changeTeam(mate, 2); },    // no slot yet
        [&] { controller.changeTeam(dragon, 1); },  // 50 of 47
        [&] { controller.swapPlaces(1, 4); },       // from the bench
    };
    for (const auto& change : changes) {
        change();
        // lineUp settles the game, so it must come before the count of refusals is read.
        EXPECT_THAT(lineUp(0), ElementsAre(1, 2, 3, count)) << &change - changes;
        // Taking the count and setting it to 0 in one step makes each change answer for exactly
        // one refusal of its own.
        EXPECT_EQ(std::exchange(refusals, 0), 1);
    }
}

TEST_F(PracticeHeroes, ATeamAboveItsCapCanStillBeRearranged) {
    for (const int cfgId : {vesper, 124}) {
        SCMD1500Info hero = *heroes::find(game.session(), heroes::add(game.session(), cfgId));
        // Written straight into the server's records, because the controller's way would refuse a
        // team above the cap. Using the hero's id as its place keeps the two newcomers apart.
        hero.d_chuzhan = MercBaseInfo::BATTLE_TEAM;
        hero.e_pos = hero.a_mercId;
        heroes::change(game.session(), hero);
    }
    game.settle();
    // Guards the premise: below the cap the swap would prove nothing.
    ASSERT_GT(roster.get_now_cost(), YLChuzhanManager::getInstance().get_cost_by_lv(18));
    // A swap within the team leaves the cost as it is, so being above the cap is no reason to
    // refuse it.
    controller.swapPlaces(3, 1);
    EXPECT_EQ(lineUp(1).front(), 3);
    EXPECT_EQ(refusals, 0);
}

TEST_F(PracticeHeroes, AHeroThatHasGrownDearerStaysWhileTheVipLevelHasRoomForIt) {
    Session& session = game.session();
    session.state().edit("role").set("c_level", 1); // a cap of 30
    SCMD1500Info hero = *heroes::find(session, 3);
    hero.b_mercCfgId = 124; // the team costs 31 with it
    // The team costs 31 against a cap of 30. With 60 diamonds bought the VIP level makes room for
    // the one point missing; with none the hero goes to the bench.
    for (const auto& [diamondsBought, place] : {std::pair{60, MercBaseInfo::BATTLE_TEAM}, {0, MercBaseInfo::BENCH}}) {
        session.state().edit("vip").set("diamondsBought", diamondsBought);
        growth::changeWithinTeamCost(session, hero);
        EXPECT_EQ(heroes::find(session, 3)->d_chuzhan.value, place) << diamondsBought;
    }
}

TEST_F(PracticeHeroes, NewHeroesAreCountedUntilSeen) {
    heroes::add(game.session(), pip);
    heroes::add(game.session(), pip);
    game.settle();
    EXPECT_EQ(roster.new_mun(), 2);
    controller.read_new();
    // The second fetch shows that the server has noted the reading. If only the client had reset
    // its number, the old count would come back here.
    fetchRoster();
    EXPECT_EQ(roster.new_mun(), 0);
}

TEST_F(PracticeHeroes, EachOfTheCastShowsALawfulLineUp) {
    listenTo({"evt_show_content_48"});
    const YLSeeOtherMgr& other = YLSeeOtherMgr::getInstance();
    std::set<int> everybody;
    for (const cast::Player& player : cast::players()) {
        SCOPED_TRACE(player.name);
        // Emptied for each player, so that the check below means one event per request.
        heard.clear();
        YLSeeOtherCtrl::getInstance().seeOtherInfo(player.id);
        game.settle();
        EXPECT_THAT(heard, ElementsAre("evt_show_content_48"));
        EXPECT_EQ(other._name, player.name);
        EXPECT_GT(other._point, 0);
        // Only the team counts towards the cost; the mates are left out of it.
        EXPECT_EQ(other._cost, costOf(other.getTeamMember(1)));
        EXPECT_LE(other._cost, YLChuzhanManager::getInstance().get_cost_by_lv(player.level));
        const std::vector<int> identities = other.getTeamMemberMainId();
        // A set drops duplicates, so equal sizes mean that no hero appears twice in one line-up,
        // not even under two templates of the same main id.
        EXPECT_EQ(std::set(identities.begin(), identities.end()).size(), player.team.size() + player.mates.size());
        everybody.insert(identities.begin(), identities.end());
        for (const MercBaseInfo& hero : other.getMercArr())
            EXPECT_LE(hero.mercLv, roster.getLvLimit(hero)) << hero.mercCfgId;
    }
    // Over the whole cast the line-ups must show 29 different heroes, so a change to one player's
    // line-up can break this sum.
    EXPECT_EQ(everybody.size(), 5u + 24u);
}

} // namespace
