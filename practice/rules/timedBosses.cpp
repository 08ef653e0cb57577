// The world boss and the guild boss. The computer players' merit follows from the clock, so a boss falls even while
// nobody watches; a minute later the next one rises.
#include "battle/run/SceneType.h"
#include "net/records/bossRaids.h"
#include "practice/cast.h"
#include "practice/game/Rule.h"
#include "practice/rules/activities.h"
#include "practice/rules/bossFights.h"
#include "practice/rules/economy.h"
#include "practice/rules/guilds.h"
#include "practice/sampleTables.h"
#include "raids/guild/GuildBossConfigVo.h"
#include "tips/awards/awardRules.h"

namespace {

// Nothing runs in the background. Each request builds a Raid from the kept Standing; its
// constructor brings on the next boss when that is due, and health, ranks and the computer
// players' merit are worked out from the clock. World boss and guild boss share this code and
// differ by their Terms. A fight goes through admit, the plan, take and rest, and its result is
// asked for afterwards.
constexpr int rivalsNeed = 2 * worldClock::hour; // to fell a boss alone
// A new boss counts as already fought for ten minutes of the two hours, so it appears with a
// twelfth of its health gone: 11000 left of 12000.
constexpr int headStart = 10 * worldClock::minute;
constexpr int worldActivity = 19, firstSlot = 83, lastSlot = 85;
constexpr int worldBossGroup = 16001, guildLevels = 5, damageForACoin = 10;

struct Standing {
    int level = 1, slot = 0;
    // 0 means that there has been no boss yet.
    int since = 0;  // the computer players have fought this boss from then on
    // 0 as long as the player has not felled it, even if the computer players have.
    int fellAt = 0; // to the player
    int merit = 0, readyAt = 0;
    int lastMerit = 0; // of one fight
};
BOOST_DESCRIBE_STRUCT(Standing, (), (level, slot, since, fellAt, merit, readyAt, lastMerit))

struct AwardRow {
    // lastRank closes a bracket of places; rows that share it are the several goods of one
    // bracket.
    int goodsId = 0, num = 0, lastRank = 0;
};
BOOST_DESCRIBE_STRUCT(AwardRow, (), (goodsId, num, lastRank))

struct Terms {
    const char *member, *awardTable;
    // priceValue is the key of a system value, not the price.
    int scene, priceValue;
};
// isWorld compares addresses, so a copy of this object would be taken for the guild boss.
constexpr Terms world{"worldBoss", "LoadJIT/worldboss_award.xml", 16006, 66};
constexpr Terms guild{"guildBoss", "LoadJIT/guild_boss_award.xml", 16013, 180};

// The raid as it stands at this moment.
class Raid : public Kept<Standing> {
public:
    Raid(Session& session, const Terms& terms) : Kept(session, terms.member), session(session), terms(terms) {
        // The boss stays until a minute after its end. end() depends on the level through the full
        // health, so this test has to come before the level changes.
        if (since != 0 && worldClock::now() < end() + worldClock::minute)
            return;
        // Only a guild boss felled by the player makes the next one stronger, up to level 5. One
        // that fell to the computer players returns at the same level.
        level = fellAt != 0 && !isWorld() ? std::min(level + 1, guildLevels) : level;
        // Counted from now, not from the last fall, so a long absence does not wear down the new
        // boss.
        since = worldClock::now() - headStart;
        // readyAt and lastMerit stay: the cool-down outlasts the boss, and the last fight can
        // still be told.
        fellAt = merit = 0;
    }

    int group() const { return isWorld() ? worldBossGroup : levelRow().bossId; }
    int fullHealth() const { return bossFights::fullHealth(group()); }
    // Rounding could bring the difference to 0 a little early, so it is held at 1 until end() is
    // reached.
    int health() const { return worldClock::now() >= end() ? 0 : std::max(1, fullHealth() - merit - rivalsMerit()); }

    List<SCMD2405Rank> ranking() const {
        const std::vector<int> rivals = rivalIds();
        int levels = 0;
        for (const int id : rivals)
            levels += cast::find(id)->level;
        List<SCMD2405Rank> lines;
        for (const int id : rivals) {
            const cast::Player& rival = *cast::find(id);
            // The rivals' merit is shared out by level: with levels 30 and 20, a merit of 1000
            // gives 600 and 400. The product is taken in 64 bits, as it could overflow an int.
            lines.push_back(
                {id, rival.name, rival.head, rival.level, int(std::int64_t(rivalsMerit()) * rival.level / levels)});
        }
        const SCMD5400Member own = bossFights::playerOf(session);
        // The player comes last, so the stable sort leaves rivals of equal merit ahead.
        lines.push_back({guilds::playerId(session), own.a_name, own.b_pic, own.c_lv.unsignedValue(), merit});
        std::ranges::stable_sort(lines, std::greater(), &SCMD2405Rank::e_gongxun);
        return lines;
    }

    int rank() const {
        const List<SCMD2405Rank> lines = ranking();
        return 1 + int(std::ranges::find(lines, guilds::playerId(session), &SCMD2405Rank::a_accountId) - lines.begin());
    }

    // Place 0 is the kill.
    Rewards awardsFor(int place) const {
        const std::vector<AwardRow>& rows = sampleTables::kept<AwardRow>(terms.awardTable);
        // Takes the first bracket that reaches the place, so the rows must rise by lastRank. With
        // brackets ending at 1, 3 and 10, place 2 falls into the second, and place 11 gets
        // nothing.
        const auto bracket = std::ranges::find_if(rows, [&](const AwardRow& row) { return row.lastRank >= place; });
        Rewards list;
        for (auto row = bracket; row != rows.end() && row->lastRank == bracket->lastRank; ++row)
            list.push_back({AwardType::item, row->goodsId, row->num});
        return list;
    }

    Rewards killAwards() const {
        if (isWorld())
            return awardsFor(0);
        Rewards list;
        for (const auto& [item, count] : levelRow().rewards())
            list.push_back({AwardType::item, item, count});
        return list;
    }

    bool admit() {
        if (!isWorld() && !guilds::ownOrRefuse(session))
            return false;
        // The world boss has a fixed activity, while a guild's beast is open in the slot that was
        // chosen.
        if (!activities::isOpen(session, isWorld() ? worldActivity : slot) || health() <= 0) {
            session.refuse(isWorld() ? "There is no boss to fight just now." : "There is no beast to fight just now.");
            return false;
        }
        if (!bossFights::isRested(session, readyAt))
            return false;
        runs::grant(session, terms.scene);
        return true;
    }

    void take(const fight::Run& run, Result& result) {
        lastMerit = bossFights::damageOf(run);
        // Added before rank() is asked below, so that this fight counts towards its own place.
        merit += lastMerit;
        result.besides = "+" + std::to_string(lastMerit) + " merit";
        if (result.won) {
            // Set before the ranking is worked out, because end() then returns this moment and the
            // rivals' merit stops there.
            fellAt = worldClock::now();
            result.rewards = killAwards();
            std::ranges::copy(awardsFor(rank()), std::back_inserter(result.rewards));
        } else {
            result.bossPage = isWorld() ? "Raid" : "Beast";
        }
        // Paid for a lost fight too; 1234 damage gives 123 gold.
        if (isWorld())
            result.rewards.push_back({AwardType::gold, 0, lastMerit / damageForACoin});
    }

    void rest() { readyAt = worldClock::now() + bossFights::coolDown; }

    bool clear() { return bossFights::payToClear(session, readyAt, sampleTables::systemValue(terms.priceValue)); }
    std::uint32_t coolDownEnd() const { return static_cast<std::uint32_t>(readyAt); }

private:
    bool isWorld() const { return &terms == &world; }

    // The table must have a row for each level from 1 to guildLevels, as the lookup is not
    // checked.
    const GuildBossConfigVo& levelRow() const {
        return *sampleTables::find("LoadJIT/guild_boss_config.xml", &GuildBossConfigVo::id, level);
    }

    // ranking() looks each of these ids up in the cast and dereferences the result, so they must
    // all be found there.
    std::vector<int> rivalIds() const {
        if (!isWorld())
            return guilds::mates(session);
        std::vector<int> ids;
        std::ranges::transform(cast::players(), std::back_inserter(ids), &cast::Player::id);
        return ids;
    }

    int end() const {
        // The player's merit shortens the fight: 3000 of 12000 leaves the rivals three quarters of
        // two hours, so the boss falls an hour and a half after since.
        return fellAt != 0 ? fellAt : since + int(std::int64_t(rivalsNeed) * (fullHealth() - merit) / fullHealth());
    }

    int rivalsMerit() const {
        // Merit beyond the full health would put end() before since, hence the floor of 0.
        const int fought = std::max(0, std::min(worldClock::now(), end()) - since);
        // After half an hour the rivals have done a quarter of the full health.
        return int(std::int64_t(fullHealth()) * fought / rivalsNeed);
    }

    Session& session;
    // Must remain a reference, as isWorld tests the address.
    const Terms& terms;
};

// The terms are a template argument because these lambdas capture nothing and could not otherwise
// tell which boss they serve.
template <const Terms& terms>
constexpr runs::Kind::Rules fights{
    .plan =
        [](Session& session, const CopyVo& copy) {
            const Raid raid(session, terms);
            // The fight starts from the health left at this moment, not from the full health.
            fight::RunPlan plan = bossFights::plan(session, copy, raid.group(), raid.health());
            plan.showsOvertime = false; // its message box would halt automatic fighting
            return plan;
        },
    .decided = [](Session& session, const fight::Run& run, Result& result) { Raid(session, terms).take(run, result); },
    .rest = [](Session& session) { Raid(session, terms).rest(); },
};

const runs::Kind worldFight(SceneType::WORLD_BOSS, fights<world>), guildFight(SceneType::GUILD_BOSS, fights<guild>);

// The merit's gold is told with the merit. The list goes out before the result, whose box closes by itself: it would
// cover that box for a player who has turned back meanwhile.
void showTheKill(Session& session, const Result& result) {
    Rewards shown = result.rewards;
    // Works on a copy, so the result itself keeps its gold.
    std::erase_if(shown, [](const Reward& reward) { return reward.a_type.value == AwardType::gold; });
    if (result.won)
        session.send(1299, SCMD1299{shown});
}

List<SCMD2404Get> previewOf(const Rewards& rewards) {
    List<SCMD2404Get> preview;
    for (const Reward& reward : rewards)
        preview.push_back({reward.b_cfg.value, reward.c_num});
    return preview;
}

void tellWorldBoss(Session& session, const Request&) {
    const Raid raid(session, world);
    session.send(2401, SCMD2401{1, raid.group(), raid.health(), raid.fullHealth()});
}

void tellGuildBoss(Session& session, const Request&) {
    const Raid raid(session, guild);
    session.send(1156, SCMD1156{raid.group(), raid.health(), raid.fullHealth()});
}

const Rule askWorldBoss(2401, tellWorldBoss), askGuildBoss(1156, tellGuildBoss);

const Rule attackWorldBoss(2402, [](Session& session, const Request&) {
    // admit has sent its own refusal, so a failure needs no answer here.
    if (Raid(session, world).admit())
        session.send(2402, SCMD2402{world.scene});
});

const Rule attackGuildBoss(1157, [](Session& session, const Request&) {
    if (Raid(session, guild).admit())
        session.send(1157, SCMD1157{guild.scene});
});

const Rule askWorldResult(2403, [](Session& session, const Request& request) {
    const std::optional<Result> result = runs::tell(session, world.scene);
    if (!result)
        return;
    showTheKill(session, *result);
    // If a new boss has risen meanwhile, lastMerit still belongs to the fight just told.
    const int merit = Raid(session, world).lastMerit;
    // The same division as in take, so the gold told is the gold paid.
    session.send(2403, SCMD2403{merit, merit / damageForACoin});
    tellWorldBoss(session, request);
});

const Rule askGuildResult(1158, [](Session& session, const Request& request) {
    const std::optional<Result> result = runs::tell(session, guild.scene);
    if (!result)
        return;
    showTheKill(session, *result);
    session.send(1158, SCMD1158{Raid(session, guild).lastMerit});
    tellGuildBoss(session, request);
});

const Rule askWorldScore(2404, [](Session& session, const Request&) {
    const Raid raid(session, world);
    session.send(
        2404, SCMD2404{raid.merit, raid.rank(), previewOf(raid.awardsFor(raid.rank())), previewOf(raid.killAwards())});
});

const Rule askGuildScore(1159, [](Session& session, const Request&) {
    const Raid raid(session, guild);
    session.send(1159, SCMD1159{raid.merit, raid.rank(), {}, {}});
});

const Rule askWorldRanks(2405, [](Session& session, const Request&) {
    session.send(2405, SCMD2405{Raid(session, world).ranking()});
});

const Rule askGuildRanks(1160, [](Session& session, const Request&) {
    session.send(1160, SCMD1160{Raid(session, guild).ranking()});
});

const Rule askWorldCoolDown(2406, [](Session& session, const Request&) {
    session.send(2406, SCMD2406{Raid(session, world).coolDownEnd()});
});

const Rule askGuildCoolDown(1161, [](Session& session, const Request&) {
    session.send(1161, SCMD1161{Raid(session, guild).coolDownEnd()});
});

const Rule clearWorldCoolDown(2407, [](Session& session, const Request&) {
    if (Raid(session, world).clear())
        session.send(2406, SCMD2406{});
});

const Rule clearGuildCoolDown(1162, [](Session& session, const Request&) {
    if (Raid(session, guild).clear())
        session.send(1161, SCMD1161{});
});

const Rule chooseSlot(1163, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1163>();
    // Opens the Standing directly and not through Raid, so choosing a slot never brings on a new
    // boss.
    Kept<Standing> raid(session, guild.member);
    // Asking needs no guild, but setting does. A wish outside the range moves to the nearest slot,
    // so 90 becomes 85.
    if (wish.a_type.value == CCMD1163::SET && guilds::ownOrRefuse(session))
        raid.slot = std::clamp(wish.b_index.value, firstSlot, lastSlot);
    // Answers with the slot in force, even after a refused wish.
    session.send(1163, SCMD1163{CCMD1163::ASK, raid.slot, 0});
});

} // namespace
