/*
 * Checks the plain rules behind the raid screens without opening a page: the countdown text and
 * its ticker, the order and state of discovered bosses, and the neighbours in the cave's grid. The
 * ticker is fed frame by frame, and the other rules get their time or cell as an argument.
 */
#include "core/time/TimeMgr.h"
#include "raids/cave/gridRules.h"
#include "raids/discovered/bossListRules.h"
#include "raids/timed/BossTimeCtrl.h"
#include "support/LoopTest.h"

#include <gmock/gmock.h>

namespace {

using Ids = std::vector<int>;

class Ticker : public LoopTest {
protected:
    void act(int times) {
        // Two frames of 0.06 seconds make up one act of the ticker.
        for (int frame = 0; frame < 2 * times; ++frame)
            ticker.advanceTime(0.06);
    }

    void once() {
        heard += '1';
        ticker.removeTimeWorker({this, &Ticker::once});
    }
    void third() { heard += '3'; }

    BossTimeCtrl ticker;
    std::string heard;

public:
    Handler<> onceOnly{this, &Ticker::once}, everyThird{this, &Ticker::third};
};

TEST_F(Ticker, WritesTheTimeLeft) {
    using enum BossTimeCtrl::Format;
    // Later than a signed 32-bit second count can hold. The extra 900 milliseconds must not
    // shorten the time left.
    constexpr std::int64_t now = 4'000'000'000;
    TimeMgr::getInstance().setServerTime(now * 1000.0 + 900);
    const struct {
        std::int64_t left;
        BossTimeCtrl::Format format;
        const char* text;
    } cases[] = {
        {3700, hours, "01:01:40"}, {3700, minutes, "01:40"},      {3700, seconds, "40"},
        {-5, hours, "00:00:00"},   {360'009, hours, "100:00:09"},
    };
    for (const auto& c : cases)
        EXPECT_EQ(BossTimeCtrl::getEndFormatStr(now + c.left, c.format), c.text);
}

TEST_F(Ticker, CountsItsOwnActsAndLetsAWorkerRemoveItself) {
    act(2);
    ticker.addTimeWorker(0, onceOnly);
    // The same worker is added twice, and the later interval of 3 holds. Acts are counted from the
    // ticker's start, so the third act calls both workers, and acts 4 to 8 call it once more, at
    // 6.
    ticker.addTimeWorker(100, everyThird);
    ticker.addTimeWorker(3, everyThird);
    act(1);
    EXPECT_EQ(heard, "13");
    act(5);
    EXPECT_EQ(heard, "133");
}

TEST(BossListRules, PutsThoseWithTimeLeftFirst) {
    const auto boss = [](int id, int health, int end) {
        SCMD2207Node node;
        node.a_bossId = id;
        node.c_power = health;
        node.e_time = end;
        return node;
    };
    Ids order;
    for (const SCMD2207Node& listed : bossListRules::inOrder(
             {boss(1, 100, 4600), boss(2, 100, 8200), boss(3, 50, 1000), boss(4, 80, 999), boss(5, 20, 10)}, 1000))
        order.push_back(listed.a_bossId);
    // At time 1000 boss 3 still counts as alive, as its end is exactly now. The living go by
    // latest end, 8200, 4600, 1000, with the expired behind them.
    EXPECT_EQ(order, (Ids{2, 1, 3, 5, 4}));

    using enum bossListRules::State;
    EXPECT_EQ(bossListRules::stateOf(boss(1, 5, 1000), 1000), alive);
    EXPECT_EQ(bossListRules::stateOf(boss(1, 5, 1000), 1000.001), expired);
    EXPECT_EQ(bossListRules::stateOf(boss(1, 0, 10), 1000), killed);
}

// The grid has six cells to a row, numbered from 1, so 6 and 7 are consecutive but not neighbours.
TEST(GridRules, NeverWrapsRoundAnEdge) {
    const struct {
        int cell;
        Ids neighbours, ring;
    } cases[] = {
        {1, {2, 7}, {2, 7, 8}},
        {6, {5, 12}, {5, 11, 12}},
        {25, {19, 26}, {19, 20, 26}},
        {30, {24, 29}, {23, 24, 29}},
        {8, {2, 7, 9, 14}, {1, 2, 3, 7, 9, 13, 14, 15}},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(gridRules::neighbours(c.cell), c.neighbours) << c.cell;
        EXPECT_EQ(gridRules::ringAround(c.cell), c.ring) << c.cell;
    }
}

} // namespace
