/*
 * Turns the rows of the reminder table into reminders with a time of day. The table is read once,
 * but the times are worked out anew at each `Notifys` call, from the wall clock, the energy and
 * the server's time. Rows without a time, or outside the permitted hours, are left out.
 */
#include "boot/game/reminders/NotifyDataMgr.h"

#include "boot/game/reminders/EnergySource.h"
#include "boot/game/reminders/FreeSummonSource.h"
#include "boot/game/reminders/reminderTimes.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/XMLParser.h"
#include "core/time/TimeMgr.h"
#include "engine/loop/EventLoop.h"

// Describes the fields by name for code that handles the row generically; a new field has to be
// added here too.
BOOST_DESCRIBE_STRUCT(NotifyData, (), (id, type, hour, minute, notifyContent))

namespace {

// System values.
constexpr int energyCap = 7, energyPerRefill = 8, minutesWhenFull = 131, latestHour = 132, earliestHour = 133;

constexpr double minutesPerRefill = 5;

// Nothing when the energy is unknown or never grows.
std::optional<double> minutesToFullEnergy() {
    const std::optional<EnergySource::Energy> energy = EnergySource::find();
    const EntryMgr& values = EntryMgr::getInstance();
    const int refill = values.getSysInt(energyPerRefill);
    // Also guards the division below against a refill of 0.
    if (!energy || refill <= 0)
        return std::nullopt;
    // The privilege's limit goes before the system value. With a limit of 100, an energy of 40 and
    // a refill of 10, 60 are missing, which takes 5 * 60 / 10 = 30 minutes.
    const double missing = static_cast<double>(energy->vipCap.value_or(values.getSysInt(energyCap))) - energy->current;
    return missing <= 0 ? values.getSysInt(minutesWhenFull) : minutesPerRefill * missing / refill;
}

std::optional<TimeOfDay> timeOf(const NotifyData& row) {
    const Seconds now = EventLoop::getInstance().wallTime() / 1000;
    if (row.type == NotifyData::energyFull) {
        const std::optional<double> minutes = minutesToFullEnergy();
        return minutes ? std::optional(reminderTimes::after(*minutes, now)) : std::nullopt;
    }
    if (row.type == NotifyData::freeSummon) {
        const double serverSeconds = TimeMgr::getInstance().serverTimeSec();
        return reminderTimes::after(reminderTimes::minutesToFreeSummon(FreeSummonSource::times(), serverSeconds), now);
    }
    // Rows of other types keep the time written in the table.
    return TimeOfDay{row.hour, row.minute};
}

} // namespace

NotifyDataMgr::NotifyDataMgr() : rows(XMLParser::parseItemToArray<NotifyData>("local_notify.xml")) {}

std::vector<NotifyData> NotifyDataMgr::Notifys() const {
    const EntryMgr& values = EntryMgr::getInstance();
    std::vector<NotifyData> due;
    for (const NotifyData& row : rows) {
        const std::optional<TimeOfDay> time = timeOf(row);
        // Both limits are included and only hours are compared: with a latest hour of 22, 22:59
        // passes and 23:00 does not. If the earliest hour lies above the latest, no row passes.
        if (time && time->hour >= values.getSysInt(earliestHour) && time->hour <= values.getSysInt(latestHour))
            due.push_back({row.id, row.type, time->hour, time->minute, row.notifyContent});
    }
    return due;
}
