// The mysterious treasure: a map raises a guardian for half an hour, and whoever is invited joins within seconds and
// strikes it once.
#include "battle/run/SceneType.h"
#include "net/records/bossRaids.h"
#include "practice/cast.h"
#include "practice/game/Rule.h"
#include "practice/rules/bossFights.h"
#include "practice/rules/daily.h"
#include "practice/rules/guilds.h"
#include "practice/rules/items.h"
#include "practice/sampleTables.h"
#include "raids/hunt/MysMgr.h"
#include "tips/awards/awardRules.h"

namespace {

// Map slot 1 raises firstGuardian, and each further slot the next id after it.
constexpr int scene = 16018, firstGuardian = 16031, places = 6, clearPriceValue = 213, huntRunningCode = 5404;
constexpr int huntTime = 30 * worldClock::minute;
constexpr int stardust = 5070;
constexpr Millis timeToJoin = 1500;

// The id is a cast member's or the player's own. The damage is the sum of his strikes in this
// hunt.
struct Hunter {
    int id = 0, damage = 0;
};
BOOST_DESCRIBE_STRUCT(Hunter, (), (id, damage))

struct Hunt {
    // No guardian means that no hunt was ever raised. A hunt that is over keeps its guardian, so
    // its outcome can still be told.
    bool isOn() const { return guardian != 0 && health > 0 && endsAt >= worldClock::now(); }

    // A new hunter is added at the end, which keeps the order of joining. A strike of 0 merely
    // enters him. Callers cap the damage at the health that is left, so health doesn't fall below
    // 0.
    void strike(int hunterId, int damage) {
        auto hunter = std::ranges::find(hunters, hunterId, &Hunter::id);
        if (hunter == hunters.end())
            hunter = hunters.insert(hunter, {hunterId});
        hunter->damage += damage;
        health -= damage;
    }

    int guardian = 0, health = 0, endsAt = 0, readyAt = 0;
    List<Hunter> hunters; // the discoverer first
};
BOOST_DESCRIBE_STRUCT(Hunt, (), (guardian, health, endsAt, readyAt, hunters))

struct KeptHunt : Kept<Hunt> {
    explicit KeptHunt(Session& session) : Kept(session, "treasureHunt") {}
};

void tell(Session& session, const Hunt& hunt) {
    if (hunt.guardian == 0)
        return session.send(5400, SCMD5400{});
    const int full = bossFights::fullHealth(hunt.guardian);
    SCMD5400 state{hunt.guardian, hunt.guardian, hunt.health, full, {}, hunt.endsAt, hunt.readyAt, places, {}};
    for (const Hunter& hunter : hunt.hunters) {
        const cast::Player* mate = cast::find(hunter.id);
        // An id that the cast doesn't know is the player's own.
        SCMD5400Member member =
            mate ? SCMD5400Member{mate->name, mate->head, mate->level, 0} : bossFights::playerOf(session);
        // The share of the damage dealt so far, in whole percent. With 1000 full and 600 left, a
        // hunter who dealt 100 has 100 * 100 / 400 = 25. The product is taken in 64 bits, and the
        // 1 avoids a division by zero before the first blow.
        member.d_rate = int(std::int64_t(hunter.damage) * 100 / std::max(1, full - hunt.health));
        state.i_memeber.push_back(member);
    }
    // Needs at least one hunter, so whoever raises a hunt must let someone strike before telling
    // it.
    state.e_own_name = state.i_memeber.front().a_name;
    session.send(5400, state);
}

// Slot 1 gives 16031, slot 3 gives 16033. The list of hunters is still empty.
Hunt raise(int mapSlot) {
    const int guardian = firstGuardian + mapSlot - 1;
    return {guardian, bossFights::fullHealth(guardian), worldClock::now() + huntTime, 0, {}};
}

// The last blow is left to the player.
void letMateStrike(Hunt& hunt, const cast::Player& mate) {
    // With a full health of 300,000 and a mate of level 50 that is 200 * 50 = 10,000. Dividing
    // first keeps the numbers small, but a full health below 1500 would give 0.
    hunt.strike(mate.id, std::min(bossFights::fullHealth(hunt.guardian) / 1500 * mate.level, hunt.health - 1));
}

// Runs from a timer, so it opens the hunt anew and checks again: by now it may be over or full, or
// the mate may have joined through an earlier call.
void letMateJoin(Session& session, int mateId) {
    KeptHunt hunt(session);
    if (!hunt.isOn() || std::ssize(hunt.hunters) >= places || std::ranges::count(hunt.hunters, mateId, &Hunter::id) > 0)
        return;
    letMateStrike(hunt, *cast::find(mateId));
    tell(session, hunt);
}

bool isOnOrRefuses(Session& session, const Hunt& hunt) {
    if (!hunt.isOn())
        session.refuse("The guardian is gone.");
    return hunt.isOn();
}

fight::RunPlan planFight(Session& session, const CopyVo& copy) {
    const KeptHunt hunt(session);
    // Before any hunt was raised the guardian is 0, and the first one stands in for it.
    return bossFights::plan(session, copy, std::max(hunt.guardian, firstGuardian), hunt.health);
}

void takeFight(Session& session, const fight::Run& run, Result& result) {
    KeptHunt hunt(session);
    const int grade = hunt.guardian - firstGuardian + 1;
    // Set before asking whether the hunt is on, so a win pays even if the time ran out during the
    // fight; the strike no longer counts then. Grade 2 gives 40,000 gold, 40 diamonds and 4
    // stardust.
    if (result.won)
        result.rewards = {{AwardType::gold, 0, 20'000 * grade},
                          {AwardType::diamonds, 0, 20 * grade},
                          {AwardType::item, stardust, 2 * grade}};
    if (!hunt.isOn())
        return;
    // Capped so that a killing blow leaves exactly 0.
    hunt.strike(guilds::playerId(session), std::min(bossFights::damageOf(run), hunt.health));
    hunt.readyAt = worldClock::now() + bossFights::coolDown;
    tell(session, hunt);
}

const runs::Kind guardianFight(SceneType::MYS, {.plan = planFight, .decided = takeFight, .endsUnasked = true});

const OnAwardPaid showTheTreasure([](Session& session, const Result& result) {
    if (result.copyId == scene && result.won)
        session.send(1299, SCMD1299{result.rewards});
});

const Rule askState(5400, [](Session& session, const Request&) { tell(session, KeptHunt(session)); });

const Rule useMap(5401, [](Session& session, const Request& request) {
    // A slot out of range becomes the nearest valid one, so the map's item and the guardian always
    // fit together.
    const int slot = std::clamp(request.as<Int8>().value, 1, MysMgr::mapKinds);
    KeptHunt hunt(session);
    if (hunt.isOn())
        return session.refuse(huntRunningCode);
    if (bag::count(session, MysMgr::mapItem(slot)) == 0)
        return session.refuse("You have no such map.");
    bag::take(session, MysMgr::mapItem(slot), 1);
    // Assigns just the Hunt within the KeptHunt, replacing the old hunt and its hunters while the
    // keeper stays as it is.
    static_cast<Hunt&>(hunt) = raise(slot);
    // Enters the player as discoverer without hurting the guardian; tell relies on there being
    // one.
    hunt.strike(guilds::playerId(session), 0);
    tell(session, hunt);
});

// Opens the fight without touching the hunt. The strike and the cooldown are recorded by takeFight
// once the fight is decided.
const Rule attack(5402, [](Session& session, const Request&) {
    const KeptHunt hunt(session);
    if (!isOnOrRefuses(session, hunt) || !bossFights::isRested(session, hunt.readyAt))
        return;
    runs::grant(session, scene);
    session.send(2204, SCMD2204{scene});
});

// Only the error code opens the room. An invitation is good for one hunt a day.
const Rule join(5403, [](Session& session, const Request& request) {
    KeptHunt hunt(session);
    if (!hunt.isOn()) {
        const cast::Player* discoverer = cast::find(request.as<int>());
        // The day's use is asked for last, so an unknown discoverer doesn't spend it.
        if (!discoverer || !daily::use(session, "joinedHunts", 1))
            return session.refuse("That hunt is over.");
        static_cast<Hunt&>(hunt) = raise(2);
        // The mate strikes before the player is entered, which makes him the first hunter and so
        // the discoverer.
        letMateStrike(hunt, *discoverer);
        hunt.strike(guilds::playerId(session), 0);
    }
    tell(session, hunt);
    session.refuse(huntRunningCode);
});

const Rule invite(5404, [](Session& session, const Request& request) {
    if (!isOnOrRefuses(session, KeptHunt(session)) || !guilds::ownOrRefuse(session))
        return;
    const auto call = request.as<CCMD5404>();
    guilds::post(session,
                 {.who = guilds::playerId(session), .type = SCMD1131::TREASURE_INVITE, .text = call.a_content});
    Millis delay = 0;
    // The delay grows with each mate called: the first joins after 1.5 seconds, the third after
    // 4.5. An empty list of members calls the whole guild. The id is captured by value because the
    // loop is over when the timers run.
    for (const int mate : guilds::mates(session))
        if (call.b_member.empty() || std::ranges::count(call.b_member, mate, &CCMD5404Member::a_id) > 0)
            session.later(delay += timeToJoin, {nullptr, [&session, mate] { letMateJoin(session, mate); }});
});

const Rule clear(5405, [](Session& session, const Request&) {
    KeptHunt hunt(session);
    if (bossFights::payToClear(session, hunt.readyAt, sampleTables::systemValue(clearPriceValue)))
        tell(session, hunt);
});

} // namespace
