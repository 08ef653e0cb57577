/*
 * Runs the practice server from outside, over real messages and web requests, and checks what
 * comes back. The first half logs accounts in over the game link: answers are filled in from
 * state, request and clock, accounts are kept apart, and a script can take the place of the usual
 * answers. The second half speaks plain HTTP to the web services, first at the addresses that the
 * client's configuration names, then with failures ordered in advance. Those failures are used up
 * request by request, so the order of the requests is part of the test.
 */
#include "practice/PracticeServer.h"

#include "core/config/ConfigManager.h"
#include "engine/data/xml.h"
#include "engine/files/files.h"
#include "net/records/items.h"
#include "net/records/login.h"
#include "net/records/notices.h"
#include "support/PracticeTest.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// texts gathers what the listeners hear in the order of arrival, so a test can check order and
// content in one comparison. bag is replaced as a whole by each 1200.
struct PracticeGame : PracticeTest {
    PracticeGame() {
        socket.addCmdListener(1200, {this, [this](const SCMD1200& record) { bag = record.item_list; }});
        socket.addCmdListener(9002, {this, [this](const SCMD9002& record) { texts.push_back(record.b_Content); }});
    }

    // Closing first gives the new account a link of its own. The 1200 after the login brings that
    // account's bag, so bag never shows the account before it once the game has settled.
    void logIn(const char* account) {
        socket.close();
        connect();
        socket.sendMessage(100, CCMD100{.f_uid = account});
        socket.sendMessage(1200);
        game.settle();
    }

    List<SCMDItemBase> bag;
    std::vector<std::string> texts;
};

// The initial state is changed before the login, because the account takes its start from it. The
// clock is set to 5000 milliseconds and $now gives seconds, hence "5". The last 9002 is written as
// raw bytes instead of fields, and has to be read like the others.
TEST_F(PracticeGame, AnswersFromTheStateTheRequestAndTheClock) {
    game.world.initialState.set("hasRole", true);
    game.world.initialState.edit("role").set("a_userName", "Wren");
    game.replaceAnswer(100, R"([{"100": {"c_suid": "$request.f_uid"}}, {"105": {"a_time": "$now"}},
                                {"9002": {"b_Content": "$role.a_userName"}}, {"9002": "0001 0001 78"}])");
    socket.addCmdListener(100, {this, [this](const SCMD100& record) { texts.push_back(record.c_suid); }});
    socket.addCmdListener(105, {this, [this](const SCMD105& now) { texts.push_back(std::to_string(now.a_time)); }});
    clock->setWallTime(5000);
    logIn("ann");
    EXPECT_THAT(texts, ElementsAre("ann", "5", "Wren", "x"));

    // A misspelt field must end in an error that names record and field; if it were passed over, a
    // wrong answer table would go unnoticed.
    game.replaceAnswer(4200, R"([{"105": {"a_tiem": 1}}])");
    socket.sendMessage(4200);
    game.settle();
    EXPECT_THAT(takeUncaughtErrors(), ElementsAre("SCMD105 has no field a_tiem"));
}

TEST_F(PracticeGame, EveryAnswerThatNeedsNoRequestFitsItsRecord) {
    connect();
    // With an empty table the loop below would check nothing and still pass.
    ASSERT_FALSE(game.world.answers.object().empty());
    for (const auto& [name, replies] : game.world.answers.object()) {
        // These answers are made here without any request, so one that refers to $request would
        // have nothing to take its value from.
        if (replies.toJson().find("$request") == std::string::npos) {
            EXPECT_NO_THROW(game.session().answer(name)) << name;
        }
    }
}

// The first 1203 gives an item of ann's to hero 77, the second names an item that she doesn't have
// and is refused. Bob's first item must not show 77, and ann's must still show it after his visit,
// so state is neither shared nor lost.
TEST_F(PracticeGame, KeepsEachAccountsStateBetweenLogins) {
    logIn("ann");
    const unsigned item = bag.at(0).a_world_id;
    socket.sendMessage(1203, CCMD1203{77, item, 0});
    socket.sendMessage(1203, CCMD1203{77, 999999, 0});
    game.settle();
    EXPECT_THAT(texts, ElementsAre(HasSubstr("not in your bag")));

    logIn("bob");
    EXPECT_NE(bag.at(0).c_role_id, 77);
    logIn("ann");
    EXPECT_EQ(bag.at(0).c_role_id, 77);
}

// The script waits for the 1200 and then answers in its place, so the bag stays empty. The split
// cuts the first message into three reads, and it must still arrive as one record. After 299 of
// the 300 the second message is not there yet; one more brings it, and then the end of the link.
TEST_F(PracticeGame, PlaysAScript) {
    int reads = 0;
    socket.mainSocket().addEventListener(CustomSingleSocket::SOCKET_DATA, {this, [&] { ++reads; }});
    socket.addEventListener(CustomSocket::SOCKET_ERROR, {this, [&] { texts.push_back("lost"); }});
    game.play(R"(expect 1200
                 split 1 4
                 send 9002 {"b_Content": "first"}
                 wait 300
                 bytes 0007 232A 0001 0001 78
                 refuse
                 close)");
    connect();
    socket.sendMessage(1200);
    game.settle();
    pass(299);
    EXPECT_EQ(reads, 3);
    EXPECT_THAT(texts, ElementsAre("first"));
    pass(1);
    EXPECT_THAT(texts, ElementsAre("first", "x", "lost"));
    EXPECT_TRUE(bag.empty());
}

struct PracticeWeb : LoopTest {
    // The reply as it comes over the link, once the server has hung up.
    std::string get(
        const std::string& target, const std::function<void()>& meanwhile = [] {}) {
        std::string reply;
        const Ref<TcpSocket> link = TcpSocket::create();
        link->established.add({this, [&] { link->write(asBytes("GET " + target + " HTTP/1.1\r\n\r\n")); }});
        link->received.add({this, [&](ByteView bytes) { reply += asText(bytes); }});
        // The port is what follows the last colon of the server's own address; stoi stops at the
        // first character that is no digit.
        const std::string origin = web.address("");
        link->connect("127.0.0.1", std::stoi(origin.substr(origin.rfind(':') + 1)));
        meanwhile();
        EXPECT_TRUE(turnUntil([&] { return !link->connecting() && !link->connected(); }));
        return reply;
    }
    // Status and body in one string: "HTTP/1.1 " is nine characters long, so the four from there
    // on are the code and its space, as in "200 ". The body begins four characters after the start
    // of the empty line.
    std::string summary(const std::string& target) {
        const std::string reply = get(target);
        return reply.substr(9, 4) + reply.substr(reply.find("\r\n\r\n") + 4);
    }
    std::string pathOf(const std::string& address) { return address.substr(web.address("").size()); }

    // practice must stay above web, since members are set up in this order and web refers into it.
    PracticeServer practice{scratchFolder() / "store"};
    WebServices& web = practice.web;
};

TEST_F(PracticeWeb, AnswersAtTheAddressesOfItsConfiguration) {
    ConfigManager::InitData(xml::parse(asBytes(practice.clientConfig())));
    files::write(scratchFolder() / "store/Assets/a.txt", asBytes("stored"));
    // This file lies beside the store and not in it, so a path that climbed out with .. would show
    // "200 secret" instead of "404 ". The same is tried with the dots written as %2E. A folder
    // gets 404 as well.
    files::write(scratchFolder() / "secret", asBytes("secret"));

    EXPECT_EQ(summary(pathOf(ConfigManager::WebServRootPointer) + "?appid=a"), "200 " + web.address("/store/"));
    EXPECT_EQ(summary(pathOf(ConfigManager::KernalVerPointer)), "200 1");
    EXPECT_EQ(summary("/store/Assets/a.txt"), "200 stored");
    for (const char* path : {"/store/Assets", "/store/../secret", "/store/%2E%2E/secret", "/store/none"})
        EXPECT_EQ(summary(path), "404 ") << path;

    const Value servers =
        Value::fromJson(summary(pathOf(ConfigManager::ListServer) + "servers/?a=1").substr(4)).value();
    EXPECT_EQ(servers.array().at(0)["port"].toInt(), practice.game.port());

    get(pathOf(ConfigManager::logUrl) + "write_link_log?step=2&os=a%20b");
    EXPECT_EQ(web.requests(WebServices::stepLogPath).at(0).query.at("os"), "a b");
}

// A replaced text stays until it is restored, while failOnce and cutOnce hold for one request. The
// cut answer still announces the 8 bytes of "too old!" but ends after the first 4, as a lost link
// would leave it.
TEST_F(PracticeWeb, MisbehavesOnRequest) {
    const std::string path = WebServices::versionPath;
    web.replace(path, "too old!");
    web.failOnce(path, 503);
    EXPECT_EQ(summary(path), "503 ");
    web.cutOnce(path);
    EXPECT_THAT(get(path), testing::AllOf(HasSubstr("Content-Length: 8"), testing::EndsWith("\ntoo ")));
    EXPECT_EQ(summary(path), "200 too old!");

    web.stall(path);
    const std::string released = get(path, [&] {
        // The restore has to wait until the held request has arrived, or it would simply be
        // answered and nothing would have been held. It is the fourth to this path, after the 503,
        // the cut one and the whole one.
        ASSERT_TRUE(turnUntil([&] { return web.requests(path).size() == 4; }));
        web.restore(path);
    });
    EXPECT_THAT(released, testing::EndsWith("\n1"));
}

} // namespace
