// A server that sends every command the client knows, with the worst values that fit the record and with rubbish,
// while the player goes on tapping. The sanitizers watch. `--gtest_random_seed` gives other servers.
#include "client/Roaming.h"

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
        int textLength = 0;
    };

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
        constexpr Temper tempers[] = {{10, 0}, {10, 3}, {3, 600, 20'000}, {0, 3}, {3, 6}};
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

INSTANTIATE_TEST_SUITE_P(Servers, HostileServer, testing::Range(0, 2 * serversPerRealm));

} // namespace
