/*
 * Gathers frame times into acts about a tenth of a second apart and runs the entries of two lists
 * at each act. `advanceTime` adds up the seconds and calls `act`, which hands out the countdown
 * texts and then runs the workers. Handlers may change the lists meanwhile, so a single removal
 * empties its place and `enter` fills that place again later.
 */
#include "raids/timed/BossTimeCtrl.h"

#include "core/time/TimeMgr.h"
#include "core/time/TimeUtil.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double secondsBetweenActs = 0.1;

// Looks first for the same handler, then for an emptied place, and grows the list only if both are
// missing. The order matters: taking an emptied place first could leave one handler entered twice.
template <class Entry>
void enter(std::vector<Entry>& entries, Entry entry) {
    auto place = std::ranges::find_if(entries, [&](const Entry& held) { return held.handler == entry.handler; });
    if (place == entries.end())
        place = std::ranges::find_if(entries, [](const Entry& held) { return !held.handler; });
    if (place == entries.end())
        entries.push_back(std::move(entry));
    else
        *place = std::move(entry);
}

} // namespace

std::string BossTimeCtrl::getEndFormatStr(std::int64_t endTime, Format format) {
    using namespace TimeUtil;
    // The server's time is rounded down to a whole second: an end at 100 seen at 98.7 leaves 2
    // seconds. An end that has passed leaves 0.
    const double ahead = static_cast<double>(endTime) - std::floor(TimeMgr::getInstance().serverTimeSec());
    const std::int64_t left = ahead > 0 ? static_cast<std::int64_t>(ahead) : 0;
    const auto digits = [](std::int64_t number) { return timeNumToStr(static_cast<int>(number)); };

    std::string text = digits(left % SECONDS_ONE_MIN);
    // Larger units are dropped, not carried down: 3700 seconds give "01:01:40" with hours, but
    // "01:40" with minutes.
    if (format != Format::seconds)
        text = digits(left % SECONDS_ONE_HOUR / SECONDS_ONE_MIN) + ":" + text;
    if (format == Format::hours)
        text = digits(left / SECONDS_ONE_HOUR) + ":" + text;
    return text;
}

void BossTimeCtrl::addFormatTimeListener(std::int64_t endTime, const Listener& listener, Format format) {
    enter(clocks, {listener, endTime, format});
}

void BossTimeCtrl::addTimeWorker(int gap, const Handler<>& worker) {
    enter(workers, {worker, gap});
}

void BossTimeCtrl::removeTimeWorker(const Handler<>& worker) {
    for (Worker& held : workers)
        if (held.handler == worker)
            held.handler = {};
}

void BossTimeCtrl::removeAll() {
    clocks.clear();
    workers.clear();
}

void BossTimeCtrl::advanceTime(double seconds) {
    sinceLastAct += seconds;
    if (sinceLastAct <= secondsBetweenActs)
        return;
    // The excess is dropped, so a long frame causes one act and not several. Frames of 0.04 s act
    // at every third, at 0.12.
    sinceLastAct = 0;
    act();
}

void BossTimeCtrl::act() {
    ++acts;
    for (std::size_t index = 0; index < clocks.size(); ++index) {
        // A copy, because the handler may add an entry and so move the vector's storage while it
        // runs. The index and the fresh size check serve the same end.
        const Clock clock = clocks[index];
        clock.handler(getEndFormatStr(clock.endTime, clock.format));
    }
    // The test for 0 must come first, as it keeps the remainder from dividing by zero. A gap of 10
    // is due at acts 10, 20 and so on.
    for (std::size_t index = 0; index < workers.size(); ++index)
        if (const Worker worker = workers[index]; worker.gap == 0 || acts % worker.gap == 0)
            worker.handler();
}
