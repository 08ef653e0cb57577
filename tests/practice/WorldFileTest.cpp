/*
 * Checks that what players have done outlives the server, by saving a world to a JSON file and
 * reading it back. The first tests do so within this process: each Run joins a World to a
 * WorldFile, loads on construction and saves as time passes and when it ends, so the scopes decide
 * what the next Run finds. The later tests start the real program, find its port in its output,
 * talk to it through the one shared CustomSocket and kill it, which leaves it no chance of a last
 * save.
 */
#include "practice/game/WorldFile.h"

#include "engine/files/files.h"
#include "net/CustomSocket.h"
#include "net/records/economy.h"
#include "net/records/heroes.h"
#include "net/records/login.h"
#include "practice/game/World.h"
#include "support/LoopTest.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

#include <csignal>
#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <thread>

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

const std::string ann = "4/ann";

// A file that cannot be read counts as empty text, so a caller may ask before the file exists.
std::string textIn(const std::string& path) {
    return std::string(asText(files::tryRead(path).value_or(Bytes{})));
}

struct SavedWorld : LoopTest {
    // One life of a server. The world is declared before the file because members are destroyed in
    // reverse: the file's last save still needs the world.
    struct Run {
        explicit Run(SavedWorld& test)
            : file(world, test.path, {&test, [&test](const std::string& text) { test.messages.push_back(text); }}) {}

        Value& fee() { return world.stateOf(ann).edit("smithsFee"); }

        World world;
        WorldFile file;
    };

    std::string path = scratchFolder() / "folder/world.json";
    std::vector<std::string> messages;
    // Taken from a fresh World, so that the tests hold no copy of the number.
    const Value usualFee = World().initialState["smithsFee"];
};

TEST_F(SavedWorld, IsWrittenWithinASecondAndAtTheEnd) {
    // Quotes, a backslash and letters beyond ASCII must all come back unchanged.
    const Value name = "Zoë \"\\ 主角";
    {
        Run run(*this);
        run.fee() = 4321;
        // One step short of the full second, the change must already be in the file.
        pass(999);
        EXPECT_THAT(textIn(path), HasSubstr("\"smithsFee\": 4321"));
        // No time passes after these two changes, so it is the end of the Run that has to save
        // them.
        run.world.stateOf("2001/ann").edit("role").set("a_userName", name);
        // The byte FF cannot occur in UTF-8. It must not make the file unreadable for the next
        // Run; what becomes of bob's name itself is not checked.
        run.world.stateOf("2001/bob").edit("role").set("a_userName", "no text: \xFF");
    }
    Run next(*this);
    EXPECT_EQ(next.fee(), Value(4321));
    EXPECT_EQ(next.world.stateOf("2001/ann")["role"]["a_userName"], name);
    EXPECT_THAT(messages, IsEmpty());
}

TEST_F(SavedWorld, AnOlderAccountGetsWhatItLacksFromItsRealm) {
    // The fee is good and must stay 1, the currencies are missing, and the bag is a number where a
    // list belongs. The last is replaced and reported, the missing one filled in without a
    // message.
    files::write(path, asBytes(R"({"accounts": {"2001/ann": {"smithsFee": 1, "bag": 7}}})"));
    Run run(*this);
    const Value& state = run.world.stateOf("2001/ann");
    EXPECT_EQ(state["smithsFee"], Value(1));
    EXPECT_EQ(state["currencies"], run.world.startOf(Realm::veteran, "currencies"));
    EXPECT_EQ(state["bag"].kind(), Value::Kind::Array);
    EXPECT_THAT(messages, ElementsAre(HasSubstr("\"bag\" of 2001/ann")));
}

TEST_F(SavedWorld, EveryDamagedFileIsSetAside) {
    // Text cut off midway, no text, a list instead of an object, and one account of the wrong
    // kind. The endings count up because the files set aside earlier stay in the folder.
    const std::pair<std::string, const char*> cases[] = {
        {R"({"accounts": {"4/ann": {"smithsF)", ".damaged"},
        {"", ".damaged2"},
        {"[1]", ".damaged3"},
        {R"({"accounts": {"4/ann": {"smithsFee": 1}, "4/bob": 3}})", ".damaged4"},
    };
    for (const auto& [text, ending] : cases) {
        files::write(path, asBytes(text));
        // The last case holds a good fee of 1 for ann, yet the usual one is expected: one bad
        // account condemns the whole file. This Run ends with the statement and writes a new file,
        // in which ann is found below.
        EXPECT_EQ(Run(*this).fee(), usualFee);
        EXPECT_THAT(std::exchange(messages, {}), ElementsAre(HasSubstr(path + ending)));
        EXPECT_EQ(asText(files::read(path + ending)), text);
        EXPECT_THAT(textIn(path), HasSubstr(ann));
    }
}

TEST_F(SavedWorld, ASecondServerPlaysOnACopy) {
    {
        Run first(*this);
        first.fee() = 1;
        pass(1000);
        Run second(*this);
        // Reads the 1 that the first server saved, then puts 2 in its place, which must not reach
        // the file.
        EXPECT_EQ(std::exchange(second.fee(), 2), Value(1));
        pass(1000);
    }
    EXPECT_EQ(Run(*this).fee(), Value(1));
    EXPECT_THAT(messages, ElementsAre(HasSubstr("Another practice server")));
}

TEST_F(SavedWorld, SaysOnceThatItCannotWriteAndCatchesUpWhenItCan) {
    const std::string inTheWay = scratchFolder() / "folder";
    // A plain file where the folder should be makes every save fail until it is removed.
    files::write(inTheWay, asBytes("no folder"));
    Run run(*this);
    run.fee() = 4321;
    // Long enough for more than one failed save, but a single complaint is expected. The fee is
    // not touched again afterwards, so the unsaved change has to be remembered.
    pass(2000);
    files::remove(inTheWay);
    pass(1000);
    EXPECT_THAT(messages, ElementsAre(HasSubstr("cannot be saved"), HasSubstr("saved again")));
    EXPECT_THAT(textIn(path), HasSubstr("4321"));
}

// The real program, as `play` starts it.
class ServerProcess : public LoopTest {
protected:
    ServerProcess() {
        socket.addCmdListener(2500, {this, [this](const SCMD2500& record) { told = record; }});
        socket.addCmdListener(1514, {this, [this](const SCMD1514& result) {
                                         for (const SCMD1514Info& entry : result.a_mercList)
                                             drawn.push_back(entry.b_cfgId.value);
                                     }});
    }
    ~ServerProcess() override { killOutright(); }

    // The ASSERT macros only leave this function, so callers wrap it in ASSERT_NO_FATAL_FAILURE to
    // stop as well.
    void startAndLogIn(const std::string& worldName = "world.json") {
        const std::string output = scratchFolder() / "output", portFollows = "game 127.0.0.1:";
        // Creates the file, since the open below does not, and wipes the port that an earlier
        // process announced.
        files::write(output, Bytes{});
        std::string program = buildFolder() / "bin/practice-server", option = "--world";
        std::string world = scratchFolder() / worldName;
        char* const arguments[] = {program.data(), option.data(), world.data(), nullptr};
        posix_spawn_file_actions_t actions;
        posix_spawn_file_actions_init(&actions);
        posix_spawn_file_actions_addopen(&actions, STDOUT_FILENO, output.c_str(), O_WRONLY, 0);
        const int error = posix_spawn(&process, program.c_str(), &actions, nullptr, arguments, environ);
        posix_spawn_file_actions_destroy(&actions);
        ASSERT_EQ(error, 0);

        ASSERT_TRUE(turnUntil([&] { return textIn(output).find(portFollows) != std::string::npos; }));
        const std::string said = textIn(output);
        // stoi stops at the first character that is no digit, so whatever follows the port does no
        // harm.
        socket.start("127.0.0.1", std::stoi(said.substr(said.find(portFollows) + portFollows.size())));
        ASSERT_TRUE(turnUntil([&] { return socket.mainSocket().connected(); }));
        socket.sendMessage(100, CCMD100{.b_serverId = static_cast<int>(Realm::veteran), .f_uid = "ann"});
    }

    // Forgets the last answer first, so that the wait ends with a new one. It throws because
    // ASSERT cannot be used in a function that returns a value.
    std::pair<int, unsigned> energyAndDiamonds() {
        told.reset();
        socket.sendMessage(2500);
        if (!turnUntil([&] { return told.has_value(); }))
            throw std::runtime_error("the server does not answer");
        return {told->a_power.value, told->d_diamond};
    }

    std::vector<int> summonTen() {
        constexpr int tenForDiamonds = 3;
        drawn.clear();
        socket.sendMessage(1514, CCMD1514{tenForDiamonds});
        if (!turnUntil([&] { return !drawn.empty(); }))
            throw std::runtime_error("nobody has come");
        return drawn;
    }

    // SIGKILL cannot be caught, so nothing is saved on the way out. Waiting for the process makes
    // sure that it is gone before another opens the same world. The id is set to 0, so the
    // destructor may call this again.
    void killOutright() {
        socket.close();
        if (process == 0)
            return;
        kill(process, SIGKILL);
        waitpid(std::exchange(process, 0), nullptr, 0);
    }

    CustomSocket& socket = CustomSocket::getInstance();

private:
    std::optional<SCMD2500> told;
    std::vector<int> drawn;
    pid_t process = 0;
};

TEST_F(ServerProcess, APurchaseStandsAfterAKill) {
    ASSERT_NO_FATAL_FAILURE(startAndLogIn());
    const auto [energy, diamonds] = energyAndDiamonds();
    socket.sendMessage(2503);
    const std::pair bought(energy + 60, diamonds - 50);
    ASSERT_EQ(energyAndDiamonds(), bought);
    // Real time, as the server is another process: its regular save must happen before the kill.
    std::this_thread::sleep_for(std::chrono::seconds(2));
    killOutright();

    ASSERT_NO_FATAL_FAILURE(startAndLogIn());
    EXPECT_EQ(energyAndDiamonds(), bought);
}

TEST_F(ServerProcess, EachFreshWorldHasDiceOfItsOwn) {
    ASSERT_NO_FATAL_FAILURE(startAndLogIn("first.json"));
    const std::vector<int> first = summonTen();
    killOutright();
    // Same player and realm but another new world, so a difference in the draw comes from the
    // world's own dice.
    ASSERT_NO_FATAL_FAILURE(startAndLogIn("second.json"));
    EXPECT_NE(summonTen(), first);
}

} // namespace
