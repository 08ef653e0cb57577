/*
 * Checks one link from raw bytes to handlers and back, against a real local server. Bytes are
 * written as hex, cut into packets by the link, decoded into records and given to the handlers,
 * which note what they got in `heard`; the link's own failures go into `errors`. A packet starts
 * with a two-byte length that counts the two-byte command and the body. The tests let the server
 * settle after each step, so that the bytes have arrived before the lists are read.
 */
#include "core/log/Log.h"
#include "engine/data/compression.h"
#include "net/records/items.h"
#include "net/records/notices.h"
#include "net/wire/FrameReader.h"
#include "practice/game/recordValues.h"
#include "support/PracticeTest.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

struct Connection : PracticeTest {
    Connection() {
        link.addEventListener("socket_error",
                              {this, [this](Event& event) { errors.push_back(event.data.get<SocketError>().code); }});
        open();
    }

    void open() {
        link.start("127.0.0.1", game.port());
        game.settle();
    }
    void arrive(const std::string& hex) {
        game.sendBytes(fromHex(hex));
        game.settle();
    }
    // The body is a two-byte code followed by the zero length of an empty text, so codes up to 255
    // fit.
    static std::string error(int code) { return toHex(makeFrame(9002, Bytes{0, std::uint8_t(code), 0, 0})); }

    void onError(const SCMD9002& record) { heard.push_back(record.a_ErrCode.value); }
    void listen() { link.addCmdListener(9002, {this, &Connection::onError}); }

    CustomSingleSocket link;
    std::vector<int> heard, errors;
};

// The first packet comes in four pieces, one of which splits its length. That length is 9: two
// bytes each for the command, the code 120 and the text's length, and three for "abc". Nothing is
// handled before the last byte is there.
TEST_F(Connection, CutsPacketsHoweverTheyArrive) {
    listen();
    arrive("00");
    arrive("09 23 2A");
    arrive("00 78 00 03 61 62");
    EXPECT_THAT(heard, ElementsAre());
    arrive("63");
    // Three whole packets and the length of a fourth in one go; the six bytes it promises follow
    // later.
    arrive(error(1) + error(2) + error(3) + "00 06");
    EXPECT_THAT(heard, ElementsAre(120, 1, 2, 3));
    arrive("23 2A 00 04 00 00");
    EXPECT_THAT(heard, ElementsAre(120, 1, 2, 3, 4));
}

TEST_F(Connection, HandlersShareTheRecordInTheOrderAdded) {
    std::vector<const void*> records;
    const CommandHandler other(this, [&](const SCMD9002* record) {
        records.push_back(record);
        heard.push_back(-1);
    });
    link.addEventListener("socket_page_reach", {this, [&](Event& event) { heard.push_back(event.data.toInt()); }});
    link.addCmdListener(9002, other);
    listen();
    // Added twice, the handler also runs twice. After each handler the link reports the command,
    // which puts a 9002 behind each entry.
    link.addCmdListener(9002, other);
    arrive(error(7));
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre(-1, 9002, 7, 9002, -1, 9002));
    EXPECT_EQ(records.at(0), records.at(1));

    // One removal takes away both registrations.
    link.removeCmdListener(9002, other);
    arrive(error(8));
    // A handler built anew from the same owner and method counts as the one that was added.
    link.removeCmdListener(9002, {this, &Connection::onError});
    arrive(error(9));
    EXPECT_THAT(heard, ElementsAre(8, 9002));
}

TEST_F(Connection, SkipsHandlersThatEndBeforeTheirTurnAndSurvivesOneThatFails) {
    auto passing = std::make_unique<Owner>();
    const CommandHandler removed(this, [&] { heard.push_back(-1); });
    // The first handler removes the second, destroys the third's owner and then fails. Neither of
    // those two gets its turn, though both were listed when the packet came, and the last one
    // still runs.
    link.addCmdListener(9002, {this, [&] {
                                   link.removeCmdListener(9002, removed);
                                   passing.reset();
                                   throw std::runtime_error("slip");
                               }});
    link.addCmdListener(9002, removed);
    link.addCmdListener(9002, {passing.get(), [&] { heard.push_back(-2); }});
    listen();
    arrive(error(1) + error(2));
    EXPECT_THAT(heard, ElementsAre(1, 2));
    EXPECT_THAT(takeUncaughtErrors(), ElementsAre("slip", "slip"));
}

// Commands 106 and 1105 have no record, and this 9002 has an empty body. A handler that takes a
// pointer gets null; onError takes a reference, so it can't be called and an error is reported in
// its place.
TEST_F(Connection, RunsHandlersWithoutARecordWhereThereIsNone) {
    for (const int cmd : {106, 1105, 9002})
        link.addCmdListener(cmd, {this, [&, cmd](const SCMD9002* record) { heard.push_back(record ? 0 : cmd); }});
    listen();
    arrive("0003 006A 00  0004 0451 0102  0002 232A");
    EXPECT_THAT(heard, ElementsAre(106, 1105, 9002));
    EXPECT_THAT(takeUncaughtErrors(), ElementsAre(HasSubstr("takes SCMD9002, but the command brings no record")));
}

TEST_F(Connection, ChecksTheTypesOfHandlersAndSends) {
    EXPECT_THROW(link.addCmdListener(1299, {this, &Connection::onError}), std::logic_error);
    EXPECT_THROW(link.sendMessage(1203, SCMD9002{}), std::logic_error);
    // The command's two bytes and 65533 characters already fill a two-byte length of 65535, so the
    // text's own length puts the packet over.
    EXPECT_THROW(link.sendMessage(1804, std::string(65533, 'x')), std::range_error);
    link.sendMessage(4200);
    game.settle();
    // The refused messages left nothing on the wire.
    EXPECT_THAT(game.commands(), ElementsAre(4200));
}

TEST_F(Connection, DropsADamagedPacketAndReadsTheNext) {
    std::string log;
    Log::IsToFile = Log::EnableLog = true;
    Log::writeLog = {this, [&](std::string_view line) { log += line; }};
    listen();
    link.addCmdListener(12002, {this, [&] { heard.push_back(12002); }});

    // Command 12002 carries a deflated body. Zeros shrink so well that five million of them still
    // fit in one packet.
    const auto packed = [](std::size_t size) { return toHex(makeFrame(12002, compression::deflate(Bytes(size)))); };
    const std::pair<std::string, std::vector<int>> cases[] = {
        {"0004 232A 0005", {5, 1}},           // short
        {"0008 232A 0005 0000 FFFF", {5, 1}}, // too long
        {"0005 232A 0005 00", {1}},           // ends inside a field
        {packed(100), {12002, 1}},
        {packed(5'000'000), {1}},
        {"0004 2EE2 0102", {1}}, // no zlib stream
        {"0003 0513 FF", {1}},   // nobody listens, so it isn't even decoded
    };
    for (const auto& [packet, expected] : cases) {
        // The sound packet behind each damaged one proves that the link is still in step: its 1
        // must arrive in each case.
        arrive(packet + error(1));
        EXPECT_EQ(std::exchange(heard, {}), expected) << packet.substr(0, 30);
    }
    EXPECT_THAT(log, HasSubstr("command 9002 dropped"));
    EXPECT_THAT(log, testing::Not(HasSubstr("command 1299 dropped")));
    EXPECT_THAT(errors, ElementsAre());
}

// In order: closing the link oneself reports nothing, sending while closed gives 4, a cut by the
// server 1, and the two impossible lengths and a refused connection 2 each. A length below 2 can't
// even hold the command.
TEST_F(Connection, TellsTheWaysThatALinkEndsApart) {
    link.close();
    game.settle();
    EXPECT_THAT(errors, ElementsAre());

    link.sendMessage(4200);
    open();
    game.drop();
    game.settle();
    for (const char* impossibleLength : {"00 00", "00 01 23"}) {
        open();
        arrive(impossibleLength);
        EXPECT_FALSE(link.connected());
    }
    game.setRefusing(true);
    open();
    EXPECT_THAT(errors, ElementsAre(4, 1, 2, 2, 2));
    // The message sent while the link was closed wasn't kept for the next one.
    EXPECT_THAT(game.commands(), ElementsAre());
}

TEST_F(Connection, ReportsARefusalByTheSystem) {
    // Claims to be connecting for good, so the link stays waiting until the test reports the
    // failure itself.
    struct Forbidden : TcpSocket {
        void connect(std::string_view, int) override {}
        bool connecting() const override { return true; }
        bool connected() const override { return false; }
        void write(ByteView) override {}
        void close() override {}
    };
    const auto forbidden = make<Forbidden>();
    // Has to be set before open(), which makes the new link's socket through it.
    TcpSocket::setFactory([=] { return forbidden; });
    open();
    forbidden->failed.send(TcpError::NotPermitted);
    EXPECT_THAT(errors, ElementsAre(3));
}

TEST_F(Connection, CarriesNothingOverToANewLink) {
    listen();
    // Half a packet is left over when the link is cut. Put before the next link's bytes, it would
    // throw off their lengths.
    arrive("00 06 23");
    game.drop();
    game.settle();
    open();

    // Restarts the link in the middle of handling. The rest of that delivery, packet 2 and a stray
    // zero, belongs to the old link and must be dropped, so that packet 3 is read from its true
    // start.
    link.addCmdListener(106, {this, [this] { link.start("127.0.0.1", game.port()); }});
    arrive(error(1) + "0002 006A" + error(2) + "00");
    arrive(error(3));
    EXPECT_THAT(heard, ElementsAre(1, 3));
}

} // namespace
