// A server that sends every command the client knows, with the worst values that fit the record and with rubbish,
// while the player goes on tapping. The sanitizers watch. `--gtest_random_seed` gives other servers.
#include "support/Roaming.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "net/CommandMap.h"
#include "net/wire/FrameReader.h"
#include "net/wire/codec.h"

#include <set>

namespace {

constexpr int serversPerRealm = 2;

// Wrapped to the field's size, these are each size's limits.
constexpr double extremes[] = {0, -1, 0x7F, 0x80, 0x7FFF, 0x8000, 0x7FFF'FFFF, 0x8000'0000};
// States, and ids of the sample's heroes, items and errors: they lead past the checks for unknown ones.
constexpr double familiar[] = {0, 1, 1, 2, 3, 4, 7, 20, 101, 105, 106, 1001, 1103, 3003, 4001};

constexpr const char* oddTexts[] = {
    "",      "<font color='#", "{0}{1}%s%n&#;</>|,;:#[]\\\n\r\t",       "\xFF\xC0\xE4\xB8 \xF0\x9F\x98\x80",
    "1e999", "-2147483648",    R"([{"title":7,"content":[null]},3,{}])"};

class HostileServer : public Roaming, public testing::WithParamInterface<int> {
protected:
    // Nonsense may be logged and may name files that don't exist. It may not throw.
    HostileServer() : Roaming(GetParam()) {
        faults.allow("");
        login(GetParam() < serversPerRealm ? Realm::level18 : Realm::veteran);
    }

    void TearDown() override {
        EXPECT_EQ(takeUncaughtErrors(), std::vector<std::string>());
        Roaming::TearDown();
    }

    // Out of ten numbers, so many are extreme. Only the first list is long, and only one text, to fit a frame.
    struct Temper {
        int extremeShare;
        int listLength;
        int textLength;
    };
    static constexpr Temper tempers[] = {{10, 0, 0}, {10, 3, 0}, {3, 600, 12'000}, {0, 3, 0}, {3, 6, 0}};

    template <class T, std::size_t count>
    T oneOf(const T (&choices)[count]) {
        return choices[below(count)];
    }

    void fill(FieldRef value, Temper& temper) {
        if (value.kind() == FieldKind::Record) {
            for (const Field& field : value.fields())
                fill(value.at(field), temper);
        } else if (value.kind() == FieldKind::List) {
            value.reset(std::exchange(temper.listLength, temper.listLength > 10 ? 0 : temper.listLength));
            for (std::size_t index = 0; index < value.size(); ++index)
                fill(value.at(index), temper);
        } else if (value.isText()) {
            value.setText(oneOf(oddTexts) + std::string(std::exchange(temper.textLength, 0), 'W'));
        } else {
            value.setNumber(below(10) < temper.extremeShare ? oneOf(extremes) : oneOf(familiar));
        }
    }

    Bytes record(const ValueType& type, Temper temper) {
        const std::shared_ptr<void> made = type.create();
        fill({made.get(), type}, temper);
        const CustomByteArray body = packageData({made.get(), type});
        return {body.bytes().begin(), body.bytes().end()};
    }

    Bytes rubbish(int size) {
        Bytes bytes(size);
        for (std::uint8_t& byte : bytes)
            byte = static_cast<std::uint8_t>(below(2) ? below(3) : below(256));
        return bytes;
    }

    void push(int cmd, const Bytes& body) {
        if (game.linkCount() == 0)
            findTheWayHome();
        game.sendBytes(makeFrame(cmd, body));
        frames(2);
    }

    void assail(int page, int cmd) {
        SCOPED_TRACE("command " + std::to_string(cmd) + " on page " + std::to_string(page));
        openPage(page);
        for (const Temper& temper : tempers) {
            push(cmd, record(*CommandMap::getInstance().receivedType(cmd), temper));
            tap(Point{anywhere().x, 250.0 + below(580)}); // within the page
        }
        EXPECT_EQ(takeUncaughtErrors(), std::vector<std::string>());

        for (const int size : {0, 1, 40})
            push(cmd, rubbish(size));
        takeUncaughtErrors();
        findTheWayHome();
    }

    template <class Record>
    Record madeUp(int cmd, Temper temper) {
        Record made;
        fill({&made, *CommandMap::getInstance().receivedType(cmd)}, temper);
        return made;
    }

    // Chance alone would hardly ever make a script that leads to a battle, or the record that is waited for.
    static constexpr int battleId = 7;

    SCMD20000 playableScript(Temper temper) {
        auto script = madeUp<SCMD20000>(2000, temper);
        script.b_steps.resize(6);
        script.c_events.resize(6);
        for (int step = 1; step <= 6; ++step) {
            SCMD20000Event& event = script.c_events[step - 1];
            script.b_steps[step - 1].a_stepNum = event.a_stepNum = step;
            event.b_type = oneOf({1, 1, 2, 3, 4, 5, 5});
            event.c_key = battleId;
        }
        return script;
    }

    SCMD2100 playableBattle(Temper temper) {
        constexpr int ultimate = 903;
        auto battle = madeUp<SCMD2100>(2100, temper);
        battle.a_battleId = battleId;
        battle.i_type = StepHandOut::status() == StepStauts::STAUTS_HAND_BATTLE ? SCMD2100::HAND : SCMD2100::AUTO;
        if (below(2))
            battle.k_next_turn = SCMD2100::NO_NEXT_TURN;
        const BattleUnits team = BattleConditionMgr::getInstance().getMyYLConditions();
        if (!battle.c_actions.empty() && !team.empty() && below(2)) {
            battle.c_actions.front().a_timestamp = -0x8000;
            battle.c_actions.front().b_battleId = team.front()->battleId;
            battle.c_actions.front().c_skillId = ultimate;
        }
        return battle;
    }

    static bool hasRecord(int cmd) { return CommandMap::getInstance().receivedType(cmd) != nullptr; }
};

// Every command on every page would grow with the square of the game, so each server has another page open for it.
TEST_P(HostileServer, SendsEveryCommandAndLeavesThePageAlive) {
    const std::vector<int> pages = pagesDealt();
    std::size_t turn = GetParam();
    for (int cmd = 0; cmd <= 0xFFFF; ++cmd)
        if (hasRecord(cmd))
            assail(pages[turn++ % pages.size()], cmd);
}

TEST_P(HostileServer, AnswersWhatAPageAsksAndLeavesItAlive) {
    for (const int page : pagesDealt(GetParam() % serversPerRealm, serversPerRealm)) {
        game.requests.clear();
        openPage(page);
        const std::vector<int> asked = game.commands();
        for (const int cmd : std::set(asked.begin(), asked.end()))
            if (hasRecord(cmd))
                assail(page, cmd);
        findTheWayHome();
    }
}

TEST_P(HostileServer, MakesUpARunAndLeavesItsScreenAlive) {
    const auto battles = std::make_shared<int>();
    MinorDispatcher::getInstance().addEventListener(StepEvent::BATTLE, {this, [battles] { ++*battles; }});
    for (const Temper& temper : tempers) {
        ASSERT_TRUE(MinorController::getInstance().switchScene(1));
        game.session().send(2000, playableScript(temper)); // before the true one, which is then dropped
        waitFor("_N_bitmapex_accelerate");
        frames(15);
        const int speed = StepHandOut::multiple;
        for (int blow = 0; blow < 25; ++blow) {
            game.session().send(2100, playableBattle(oneOf(tempers)));
            frames(below(30));
            push(2002, record(*CommandMap::getInstance().receivedType(2002), oneOf(tempers)));
            tap(Point{anywhere().x, 870}); // the skill bar
            if (isShown("OK"))
                tap("OK");
        }
        findTheWayHome();
        EXPECT_TRUE(MinorController::getInstance().isFree());
        EXPECT_EQ(StepHandOut::multiple, speed) << "an ultimate has kept its own";
    }
    EXPECT_GT(*battles, 10);
}

TEST_P(HostileServer, SendsEveryCommandIntoATrueBattle) {
    MinorController& run = MinorController::getInstance();
    run._isAutoHand = true;
    for (int cmd = GetParam() % serversPerRealm; cmd <= 0xFFFF; cmd += serversPerRealm) {
        if (!hasRecord(cmd))
            continue;
        SCOPED_TRACE("command " + std::to_string(cmd));
        const auto fights = [] { return StepHandOut::status() == StepStauts::STAUTS_HAND_BATTLE; };
        if (!fights() || game.linkCount() == 0) {
            findTheWayHome();
            ASSERT_TRUE(run.switchScene(MinorController::SCENE_ID_2_FALSE_BATTLE));
            await("the battle", fights);
        }
        push(cmd, record(*CommandMap::getInstance().receivedType(cmd), {below(11), 3, 0}));
        frames(4);
        EXPECT_EQ(takeUncaughtErrors(), std::vector<std::string>());
    }
    findTheWayHome();
}

INSTANTIATE_TEST_SUITE_P(Servers, HostileServer, testing::Range(0, 2 * serversPerRealm));

} // namespace
