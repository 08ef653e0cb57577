/*
 * Works out how experience turns into levels and writes the result to the account. Each change is
 * calculated on a `Standing`, a copy of the role's level, experience and need, and takes effect
 * only through `store`. That one sends the new standing first, then pays the energy earned, and
 * runs the `OnLevelsGained` hooks last. A forecast uses the same calculation and simply leaves
 * `store` out.
 */
#include "practice/rules/levels.h"

#include "net/records/login.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/sampleTables.h"

#include <algorithm>

namespace {

struct LevelRow {
    int id = 0, exp = 0, power = 0;
};
BOOST_DESCRIBE_STRUCT(LevelRow, (), (id, exp, power))

constexpr const char* table = "LoadJIT/acc_cost.xml";

struct Standing {
    int level, experience, needed;
    int energyEarned = 0;

    // False at the table's end.
    bool climb() {
        const auto rows = sampleTables::rows<LevelRow>(table);
        // The table must list the levels in order, since the row before `next` supplies the energy
        // for the level being left. Without such a row there is no climb.
        const auto next = std::ranges::find(rows, level + 1, &LevelRow::id);
        if (next == rows.end() || next == rows.begin())
            return false;
        energyEarned += std::prev(next)->power;
        // With 130 of 100 needed, 30 carry over. `levels::raise` climbs without enough experience,
        // and there the result stops at 0.
        experience = std::max(experience - needed, 0);
        level = next->id;
        needed = next->exp;
        return true;
    }

    void gain(int amount) {
        experience += amount;
        // With needs of 100 and then 150, an experience of 280 climbs twice and leaves 30. At the
        // table's end the surplus stays here, and `record` and `store` cap it.
        while (experience >= needed && climb()) {
        }
    }

    SCMD103 record() const {
        return {level, static_cast<unsigned>(std::min(experience, needed)), static_cast<unsigned>(needed)};
    }
};

Standing standingOf(Session& session) {
    const Value role = session.state()["role"];
    return {role["c_level"].toInt(), role["d_currExp"].toInt(), role["e_totalExp"].toInt()};
}

void store(Session& session, const Standing& now) {
    const int experience = std::min(now.experience, now.needed);
    // Must be read before the role is overwritten, or no gain would ever be noticed.
    const int oldLevel = standingOf(session).level;
    Value& role = session.state().edit("role");
    role.set("c_level", now.level);
    role.set("d_currExp", experience);
    role.set("e_totalExp", now.needed);
    session.send(103, now.record());
    if (now.energyEarned > 0)
        purse::add(session, Currency::energy, now.energyEarned);
    if (now.level > oldLevel)
        OnLevelsGained::run(session, oldLevel, now.level);
}

// A lasting account may have begun its level when that needed another amount. It keeps its share of the way.
const Rule followTheTable(101, [](Session& session, const Request&) {
    session.allowRepetition(); // he may have risen since
    const Standing role = standingOf(session);
    const LevelRow* row = sampleTables::find(table, &LevelRow::id, role.level);
    if (!row || row->exp == role.needed)
        return;
    // Half of the way stays half: 50 of 100 becomes 150 of 300. The product is formed in 64 bits
    // because it may exceed an `int`.
    const std::int64_t share = role.needed > 0 ? std::int64_t{role.experience} * row->exp / role.needed : 0;
    session.state().edit("role").set("d_currExp", share);
    session.state().edit("role").set("e_totalExp", row->exp);
});

} // namespace

void levels::raise(Session& session, int count) {
    Standing now = standingOf(session);
    while (count > 0 && now.climb())
        --count;
    store(session, now);
}

void levels::gainExperience(Session& session, int gain) {
    Standing now = standingOf(session);
    now.gain(gain);
    store(session, now);
}

SCMD103 levels::after(Session& session, int gain) {
    Standing then = standingOf(session);
    then.gain(gain);
    return then.record();
}
