/*
 * Steps a test clock and the engine frame by frame to check when timers, frame callbacks and the
 * frame monitor fire, then checks how times are put into words. The clock has to advance before
 * the frame that should notice it. Timer functions report through a counter or a string, so both
 * the number and the order of calls can be compared. The text tests work from a server time that
 * is pushed once and then runs on with the same clock.
 */
#include "core/time/CallBack.h"
#include "core/time/GlobalEnterFrame.h"
#include "core/time/RenderManage.h"
#include "core/time/TimeMgr.h"
#include "core/time/TimeUtil.h"
#include "core/time/TimerManage.h"
#include "support/EngineTest.h"

#include <cmath>

namespace {

class TimersTest : public EngineTest {
public:
    // Timers move only with engine frames, so without this hook none of them would fire.
    TimersTest() { timers.followEngineFrames(); }

    void frameAfter(Millis time) {
        clock->advance(time);
        engine.frame();
    }

    // For each frame, how often `count` was called in it.
    std::string callsPerFrame(std::initializer_list<Millis> frameTimes) {
        std::string seen;
        for (const Millis time : frameTimes) {
            frameAfter(time);
            // The exchange resets the counter, so each frame contributes its own number. A count
            // of ten or more takes several digits, as in "020" for 0 and then 20.
            seen += std::to_string(std::exchange(calls, 0));
        }
        return seen;
    }

    void count() { ++calls; }
    void note(const Payload& param) { noted += param.toText(); }
    // Each handler made from a lambda is a timer of its own, so a test that wants to remove one
    // must keep it. Handlers made from the same object and member function, by contrast, are
    // equal.
    Handler<> noting(char mark) {
        return {this, [this, mark] { noted += mark; }};
    }

    TimerManage& timers = TimerManage::getInstance();
    Handler<> counting{this, &TimersTest::count};
    TimerManage::Function notingParam{this, &TimersTest::note};
    int calls = 0;
    std::string noted;
};

// 333 three times is 999, and the next 1 ms completes the second. The 900 ms left over from 1900
// are dropped, so 999 is again too little until 1 more arrives. An interval of 0 fires on each
// frame, even when no time has passed.
TEST_F(TimersTest, AnIntervalIsSummedOverFramesAndTheRestIsDropped) {
    timers.Add(1000, counting);
    EXPECT_EQ(callsPerFrame({333, 333, 333, 1, 1900, 999, 1}), "0001101");
    timers.Add(0, counting);
    EXPECT_EQ(callsPerFrame({0, 33}), "11");
}

TEST_F(TimersTest, AddingAgainRestartsWithTheNewParameter) {
    timers.Add(100, notingParam, "old");
    frameAfter(90);
    // Without a restart the 90 ms before and after would exceed 100; the timer fires only 100 ms
    // after this call.
    timers.Add(100, notingParam, "new");
    frameAfter(90);
    EXPECT_EQ(noted, "");
    frameAfter(10);
    EXPECT_EQ(noted, "new");
}

TEST_F(TimersTest, FunctionsMayChangeTheTimersInAPassOrFail) {
    const Handler<> removed = noting('r');
    auto gone = make<Owner>();
    Handler<> first;
    // Declared before it is assigned, so that the lambda can refer to its own handler and remove
    // it.
    first = {this, [&] {
                 timers.Remove(first);
                 timers.Remove(removed);
                 gone.reset();
                 for (int i = 0; i < 20; ++i) // enough to move the list
                     timers.Add(0, {this, [this] { count(); }});
                 throw std::runtime_error("broken");
             }};
    timers.Add(0, first);
    timers.Add(0, removed);
    timers.Add(0, {gone.get(), [this] { noted += 'g'; }});
    timers.Add(0, noting('k'));
    // The failing function does not end the pass, so 'k' still runs. The removed timer and the one
    // whose owner is gone stay silent, and the 20 new ones wait for the next frame.
    EXPECT_EQ(callsPerFrame({33, 33}), "020");
    EXPECT_EQ(noted, "kk");
    EXPECT_EQ(takeUncaughtErrors().size(), 1u);
}

TEST_F(TimersTest, FrameCountTimersRoundToFramesAndKeepTheirFirstPeriod) {
    // 50 ms is about one and a half frames and rounds to two. The later request for 10 ms does not
    // shorten that, so calls come on each second frame.
    timers.addWithCompensate(50, counting);
    timers.addWithCompensate(10, counting);
    EXPECT_EQ(callsPerFrame({33, 33, 33, 33}), "0101");

    timers.Add(0, counting);
    // A single Remove ends both the frame-count timer and the interval timer of this function. The
    // cast gives the handler the same object type as counting has.
    timers.Remove({static_cast<TimersTest*>(this), &TimersTest::count});
    EXPECT_FALSE(timers.hasTimer(counting));
    EXPECT_EQ(callsPerFrame({33, 33}), "00");
}

TEST_F(TimersTest, LateFramesAreCaughtUp) {
    timers.addWithCompensate(0, counting);
    // 100 ms leave 32 ms of lateness; 35 ms add one, and only the 34th makes a whole frame.
    EXPECT_EQ(callsPerFrame({100, 35, 35, 33}), "2121");
    // The calls 2, 1, 2 and 1 add up to 6: frames that are caught up are counted as well.
    EXPECT_EQ(GlobalEnterFrame::currentFrame(), 6);
}

// The interval timer sees that its second has passed and fires once. The frame timer does not make
// up the 60 seconds and goes on with one call per frame.
TEST_F(TimersTest, TimeInTheBackgroundCallsEachTimerOnce) {
    timers.Add(1000, noting('i'));
    timers.addWithCompensate(0, counting);
    engine.stop();
    GlobalEnterFrame::getInstance().stop();
    EXPECT_EQ(callsPerFrame({60'000}), "0");
    engine.start();
    GlobalEnterFrame::getInstance().startTimer();
    EXPECT_EQ(callsPerFrame({33, 33}), "11");
    EXPECT_EQ(noted, "i");
}

// Delays 0 and 1 both mean the next frame, where the later registration runs first, giving "ba".
// Deleting needs the value returned by adding together with the handler, while clearing takes the
// handler out of all frames.
TEST_F(TimersTest, FrameCallbacksRunLastFirstUnlessTakenBack) {
    const Handler<> deleted = noting('d'), cleared = noting('c');
    GlobalEnterFrame::addFrameDelayCallBack(1, noting('a'));
    GlobalEnterFrame::addFrameDelayCallBack(0, noting('b'));
    GlobalEnterFrame::deleteFrameDelayCallBack(GlobalEnterFrame::addFrameDelayCallBack(1, deleted), deleted);
    GlobalEnterFrame::addFrameDelayCallBack(1, cleared);
    GlobalEnterFrame::addFrameDelayCallBack(2, cleared);
    GlobalEnterFrame::clearFrameDelayCallBack(cleared);

    CallBack later(noting('l'), true), disposed(noting('x'), true);
    later.delayFrame = 2;
    later.execute();
    disposed.execute();
    disposed.dispose();

    frameAfter(33);
    EXPECT_EQ(noted, "ba");
    frameAfter(33);
    EXPECT_EQ(noted, "bal");
}

TEST_F(TimersTest, SlowFramesAreReportedAndTenAreAveraged) {
    auto& monitor = RenderManage::getInstance();
    monitor.addEventListener(RenderManage::OVER_FRAME_TIME, {this, [this] { count(); }});
    // 100 ms is the first time that counts as slow. Of the eleven frames the last ten are
    // averaged: 100 + 9 * 50 = 550, so 55.
    EXPECT_EQ(callsPerFrame({99, 100, 50, 50, 50, 50, 50, 50, 50, 50, 50}), "01000000000");
    EXPECT_EQ(monitor.averageDiff(), 55);
    EXPECT_EQ(monitor.scale(), 12);
    EXPECT_EQ(monitor.frameDelay(), 22);
}

using TimeTextTest = LoopTest;
using enum TimeUtil::Format;

TEST_F(TimeTextTest, ServerTimeRunsOnFromThePush) {
    auto& server = TimeMgr::getInstance();
    EXPECT_TRUE(std::isnan(server.serverTime()));
    // Without a server time the text falls back to zero instead of showing NaN.
    EXPECT_EQ(TimeUtil::getTimeStr(1'400'000'000, Colons), "00:00");

    server.setServerTime(1'400'000'000'000);
    clock->advance(65'500);
    // 65,500 ms after the push make 65.5 seconds; the text cuts the half second.
    EXPECT_EQ(server.serverTimeSec(), 1'400'000'065.5);
    EXPECT_EQ(TimeUtil::getTimeStr(1'400'000'000, Colons, TimeUtil::Direction::Since), "01:05");
}

// 90061 seconds are 1 day, 1 hour, 1 minute and 1 second, and the formats differ in how much of
// that they show. LargestUnit shows days and hours alone but adds the seconds to minutes. Negative
// rests count as zero.
TEST_F(TimeTextTest, CountdownsInTheFourFormats) {
    const struct {
        double left;
        TimeUtil::Format format;
        const char* text;
    } cases[] = {
        {3661, DaysOrClock, "01h 01m 01s"},
        {90061, DaysOrClock, "1d"},
        {59.9, DaysOrClock, "00m 59s"},
        {-5, DaysOrClock, "00m 00s"},
        {90061, Colons, "1:01:01:01"},
        {86461, Colons, "1:01:01"}, // no hour, no hour part
        {90061, AllUnits, "1d 01h 01m 01s"},
        {90061, LargestUnit, "1d"},
        {3725, LargestUnit, "01h"},
        {125, LargestUnit, "02m 05s"},
        {5, LargestUnit, "05s"},
    };
    TimeMgr::getInstance().setServerTime(1'400'000'000'000);
    for (const auto& c : cases)
        EXPECT_EQ(TimeUtil::getTimeStr(1'400'000'000 + c.left, c.format), c.text) << c.left;
}

TEST_F(TimeTextTest, DurationsAndWeekdays) {
    using namespace TimeUtil;
    // A duration names its largest unit and the next one below, if that is not zero: 3601 has no
    // full minute, so its single second is not shown. Days outside 0 to 6 give an empty text.
    const std::pair<std::string, const char*> cases[] = {
        {secondToTimeStr(90000), "1天1小时"},
        {secondToTimeStr(3601), "1小时"},
        {secondToTimeStr(61), "1分1秒"},
        {secondToTimeStr(0), "0秒"},
        {getBeyondTimeLabel(59), "just now"},
        {getBeyondTimeLabel(59, PastStyle::Plain), "59s"},
        {getBeyondTimeLabel(60), "1 min ago"},
        {getBeyondTimeLabel(3600), "1 h ago"},
        {getBeyondTimeLabel(172800, PastStyle::Plain), "2 d"},
        {getDay(0), "Daily programme  "},
        {getDay(6), "Daily programme 6"},
        {getDay(7) + getDay(-1), ""},
    };
    for (const auto& [text, expected] : cases)
        EXPECT_EQ(text, expected);
}

} // namespace

TEST(LocalDates, FollowTheDevicesTimeZone) {
    // The sign in TZ is reversed, so CST-8 lies eight hours ahead of UTC; tzset makes the C
    // library take it over.
    setenv("TZ", "CST-8", 1);
    tzset();
    const auto read = [](double seconds) {
        const auto [year, month, day, weekday, hour, minute, second] = TimeUtil::localDate(seconds);
        return std::array{year, month, day, weekday, hour, minute, second};
    };
    EXPECT_EQ(read(1'704'038'465.9), (std::array{2024, 1, 1, 1, 0, 1, 5})); // still Sunday and 2023 in UTC
    // Values that no calendar can hold become the epoch, which is 8 o'clock on a Thursday in this
    // zone.
    for (const double noDate : {std::nan(""), -1e300, 1e300})
        EXPECT_EQ(read(noDate), (std::array{1970, 1, 1, 4, 8, 0, 0}));
}
