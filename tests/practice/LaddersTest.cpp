// The floors of the boss tower and the emblem tower, as the veteran's team meets them. They stand on figures that
// change elsewhere, too: those of heroes, skills and monsters.
#include "net/records/bossTower.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/runs.h"
#include "practice/rules/towers.h"
#include "practice/stageTables.h"
#include "support/PracticeTest.h"

#include <gmock/gmock.h>

#include <ranges>

using testing::AllOf;
using testing::Ge;
using testing::Le;

namespace {

constexpr int towerScene = 17001, towerFloors = 15, emblemFloors = 30;
constexpr int fights = 20, mostPercent = 20'000;

struct Ladders : PracticeTest {
    Ladders() { connectTo(Realm::veteran); }

    Session& session() { return game.session(); }

    // How strong the foe could be until the team wins only half of its fights, in per cent of what he is.
    int reserveAgainst(const fight::Party& foe) {
        const fight::Party team = runs::partyOf(session());
        const auto isBeaten = [&](int percent) {
            const fight::Party stronger = fight::scaled(foe, percent);
            const auto wins = [&](std::uint64_t seed) { return fight::simulate({team, stronger, seed}).won; };
            return std::ranges::count_if(std::views::iota(0, fights), wins) > fights / 2;
        };
        return *std::ranges::partition_point(std::views::iota(1, mostPercent), isBeaten);
    }

    fight::Party foeOfTowerFloor(int floor) {
        socket.sendMessage(5302, CCMD5302{floor});
        socket.sendMessage(2002, Int16(towerScene));
        game.settle();
        return runs::last(session())->plan.opponents.at(0);
    }

    static fight::Party foeOfEmblemFloor(int floor) {
        const int copy = towers::emblemFloor(floor)->scendId;
        return fight::scaled(fight::monsterParty(stageTables::groupsIn(copy).at(0).mgId),
                             stageTables::termsOf(copy).strength);
    }

    // The floors before the account's next are won surely, that one more often than not, and the last needs a team that
    // has grown.
    static void expectALadder(const std::vector<int>& reserves, int next) {
        EXPECT_TRUE(std::ranges::adjacent_find(reserves, std::less_equal()) == reserves.end())
            << "a floor is no harder than the one below: " << testing::PrintToString(reserves);
        EXPECT_GE(reserves.at(next - 2), 125);
        EXPECT_THAT(reserves.at(next - 1), AllOf(Ge(103), Le(120)));
        EXPECT_LE(reserves.back(), 50);
    }
};

TEST_F(Ladders, TheBossTowerGoesOnWithAFightAndGetsEverHarder) {
    Value& floors = session().state().edit("bossTower").edit("floors");
    const int next = static_cast<int>(floors.array().size());
    for (int floor = next + 1; floor <= towerFloors; ++floor)
        floors.editArray().push_back(Value::Object{{"a_passId", floor}});

    std::vector<int> reserves;
    for (int floor = 1; floor <= towerFloors; ++floor)
        reserves.push_back(reserveAgainst(foeOfTowerFloor(floor)));
    expectALadder(reserves, next);
}

TEST_F(Ladders, TheEmblemTowerGoesOnWithAFightAndGetsEverHarder) {
    std::vector<int> reserves;
    for (int floor = 1; floor <= emblemFloors; ++floor)
        reserves.push_back(reserveAgainst(foeOfEmblemFloor(floor)));
    expectALadder(reserves, session().state()["emblemTower"]["floor"].toInt());
}

} // namespace
