// A room's fight is told by a push. Whoever has lost it with his link would wait in his room for ever.
#include "net/records/guildBattle.h"
#include "net/records/heroHall.h"
#include "support/PracticeTest.h"

namespace {

struct RoomKind {
    const char* name;
    int create, start, list, leave;
    int scene;
};

class LostMatch : public PracticeTest, public testing::WithParamInterface<RoomKind> {
protected:
    static constexpr Millis timeToBeLedThere = 5000;

    // The room is made while answers still arrive, and the delay must be set before the start, or
    // the first push would come through and be counted. The match begins unheard during the 5000
    // that pass, and comeBack then asks for it on a new link. So a test body finds told at 1, and
    // that one is the repeat.
    LostMatch() {
        socket.addCmdListener(1148, {this, [this](const SCMD1148& push) {
                                         EXPECT_EQ(push.a_scene, GetParam().scene);
                                         ++told;
                                     }});
        connectTo(Realm::veteran);
        send(GetParam().create, Int8(1));
        loseAllThatIsTold();
        send(GetParam().start);
        pass(timeToBeLedThere);
        comeBack();
    }

    void send(int cmd, const Message& body = {}) {
        socket.sendMessage(cmd, body);
        game.settle();
    }

    void loseAllThatIsTold() { game.setDelay(1'000'000'000); }

    // As the client does after each reconnection.
    void comeBack() {
        game.setDelay(0);
        socket.clearHungerList();
        connectTo(Realm::veteran);
        send(GetParam().list);
        pass(timeToBeLedThere);
    }

    int told = 0;
};

// Coming back doesn't settle the match by itself: told goes from 1 to 2. Once 2002 has named the
// scene, the next return adds nothing.
TEST_P(LostMatch, IsToldAgainUntilItsPlayerHasEnteredIt) {
    EXPECT_EQ(told, 1);
    comeBack();
    EXPECT_EQ(told, 2);
    send(2002, Int16(GetParam().scene));
    comeBack();
    EXPECT_EQ(told, 2);
}

// He has a new room of the same kind when he comes back, so a match remembered for the player
// instead of for his room would raise told to 2.
TEST_P(LostMatch, IsNotToldToAPlayerWhoHasLeftItsRoom) {
    send(GetParam().leave);
    send(GetParam().create, Int8(1));
    comeBack();
    EXPECT_EQ(told, 1);
}

// The link stays up while the memories go, so the start still reaches the server and has to be
// answered with 9002 instead of silence.
TEST_P(LostMatch, IsRefusedWhenTheServerHasForgottenItsRoom) {
    int refusals = 0;
    socket.addCmdListener(9002, {this, [&refusals] { ++refusals; }});
    game.world.memories.clear();
    send(GetParam().start);
    EXPECT_EQ(refusals, 1);
}

INSTANTIATE_TEST_SUITE_P(Practice, LostMatch,
                         testing::Values(RoomKind{"teamBattle", 5501, 5507, 5506, 5502, 19001},
                                         RoomKind{"heroHall", 4904, 4912, 4910, 4906, 12001}),
                         [](const auto& info) { return info.param.name; });

} // namespace
