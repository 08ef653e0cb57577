#include "practice/rules/levels.h"

#include "net/records/login.h"
#include "practice/game/Session.h"
#include "practice/rules/economy.h"
#include "practice/sampleTables.h"

#include <algorithm>

namespace {

struct LevelRow {
    int id = 0, exp = 0, power = 0;
};
BOOST_DESCRIBE_STRUCT(LevelRow, (), (id, exp, power))

struct Standing {
    int level, experience, needed;
    int energyEarned = 0;

    // False at the table's end.
    bool climb() {
        const auto rows = sampleTables::rows<LevelRow>("LoadJIT/acc_cost.xml");
        const auto next = std::ranges::find(rows, level + 1, &LevelRow::id);
        if (next == rows.end() || next == rows.begin())
            return false;
        energyEarned += std::prev(next)->power;
        experience = std::max(experience - needed, 0);
        level = next->id;
        needed = next->exp;
        return true;
    }
};

Standing standingOf(Session& session) {
    const Value role = session.state()["role"];
    return {role["c_level"].toInt(), role["d_currExp"].toInt(), role["e_totalExp"].toInt()};
}

void store(Session& session, const Standing& now) {
    const int experience = std::min(now.experience, now.needed);
    Value& role = session.state().edit("role");
    role.set("c_level", now.level);
    role.set("d_currExp", experience);
    role.set("e_totalExp", now.needed);
    session.send(103, SCMD103{now.level, static_cast<unsigned>(experience), static_cast<unsigned>(now.needed)});
    if (now.energyEarned > 0)
        purse::add(session, Currency::energy, now.energyEarned);
}

} // namespace

void levels::raise(Session& session, int count) {
    Standing now = standingOf(session);
    while (count > 0 && now.climb())
        --count;
    store(session, now);
}

void levels::gainExperience(Session& session, int gain) {
    Standing now = standingOf(session);
    now.experience += gain;
    while (now.experience >= now.needed)
        if (!now.climb())
            break;
    store(session, now);
}
