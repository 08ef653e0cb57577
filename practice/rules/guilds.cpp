// Who is in which guild, what each is worth, and the records that tell the client of it.
#include "practice/rules/guilds.h"

#include "guild/guildRows.h"
#include "practice/cast.h"
#include "practice/game/Rule.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/sampleTables.h"

#include <algorithm>

using namespace guilds;

namespace {

// A guild list is put together afresh on each call of `all`: the kept changed guilds, the cast's
// guilds which no change replaces, and the player added to his own. Lookups such as `of` and `own`
// search that list and return copies, and `store` is the way back. There the player's part goes
// into his membership and the rest into the changed guilds. Standings are computed from the cast
// or from the player's state, and ranking, details and member pages are built from them.
constexpr int smallLimitValue = 57, crests = 5;
constexpr int lastStageCounted = 100, fullRate = 100, mostStagesOfTheCast = 20;

struct Changes {
    // Each is a whole guild that stands in for the cast's one of the same id, not a list of
    // differences.
    List<Guild> guilds; // without the player among their members
};
BOOST_DESCRIBE_STRUCT(Changes, (), (guilds))

const std::vector<GuildDevoteLvVo>& levels() {
    return sampleTables::kept<GuildDevoteLvVo>("LoadJIT/guild_Level_up.xml");
}

// It has come a third of the way to its next level.
Guild asItBegins(const cast::Guild& known) {
    // A level from 1 up to one below the last row is needed, as the next level's row is read too;
    // `at` throws otherwise. With costs of 1000 and 4000 the total becomes 1000 + 3000 / 3 = 2000,
    // which `level` reads as the same level again.
    const int floor = levels().at(known.level - 1).cost, ceiling = levels().at(known.level).cost;
    Guild guild{.id = known.id,
                .name = known.name,
                .notice = known.notice,
                .icon = 1 + (known.id - 1) % crests,
                .limit = sampleTables::systemValue(smallLimitValue),
                .total = floor + (ceiling - floor) / 3};
    for (const cast::Player& player : cast::membersOf(known.id))
        guild.members.push_back({player.id, player.post});
    return guild;
}

// A last login that lies ahead reads as "now".
int stillHere() {
    return worldClock::now() + worldClock::hour;
}

// Everything follows from level and id, so a member looks the same each time without being kept.
// Id 10 at level 30 has a quirk of 3: helped 6 + 3 = 9 times, helping 10 + 3 = 13, honour 2700 +
// 510 = 3210, exploration 20 * 100 = 2000, devotion 1200 + 30 = 1230, last seen three minutes ago.
// Every seventh id has a quirk of 0 and is shown as present.
SCMD1301Node standingOfCast(const cast::Player& player) {
    const int quirk = player.id % 7;
    return {.b_accountId = player.id,
            .c_lev = player.level,
            .e_name = player.name,
            .f_bHelpNum = player.level / 5 + quirk,
            .g_helpNuM = player.level / 3 + quirk,
            .h_honour = player.level * player.level * 3 + quirk * 170,
            .i_explorationRate = std::min(player.level * 2 / 3, mostStagesOfTheCast) * fullRate,
            .j_last_login = quirk == 0 ? stillHere() : worldClock::now() - quirk * worldClock::minute,
            .k_devote = player.level * 40 + quirk * 10};
}

// The counterpart for the player, read from his state at each call. Stages with an id above 100
// don't count towards exploration.
SCMD1301Node standingOfPlayer(Session& session) {
    int explored = 0;
    for (const Value& stage : session.state()["stages"]["open"].array())
        if (stage["id"].toInt() <= lastStageCounted)
            explored += stage["rate"].toInt();
    const Kept<Membership> me(session, "guild");
    return {.b_accountId = playerId(session),
            .c_lev = session.state()["role"]["c_level"].toInt(),
            .e_name = session.state()["role"]["a_userName"].toText(),
            .f_bHelpNum = me.timesHelped,
            .g_helpNuM = me.timesHelping,
            .h_honour = purse::amount(session, Currency::honour),
            .i_explorationRate = explored,
            .j_last_login = stillHere(),
            .k_devote = me.devotion};
}

// Adds up one field of the members' standings, chosen by the member pointer. The sum runs in 64
// bits and is capped at the largest int, so many high values can't wrap round to a negative one.
int sumOf(Session& session, const Guild& guild, int SCMD1301Node::*value) {
    std::int64_t sum = 0;
    for (const Member& member : guild.members)
        sum += standingOf(session, member.id).*value;
    return static_cast<int>(std::min<std::int64_t>(sum, INT32_MAX));
}

// The leader is whoever has the highest post, so the guild must have at least one member.
// Exploration is summed in hundredths of a stage and shown in whole ones: 2000 + 1550 gives 35.
SCMD1110 detailsOf(Session& session, const Guild& guild, int place) {
    const int leader = std::ranges::max(guild.members, {}, &Member::post).id;
    return {.a_guildId = guild.id,
            .b_bangzhuId = static_cast<unsigned>(leader),
            .c_bangzhuName = standingOf(session, leader).e_name,
            .d1_guildName = guild.name,
            .e_icon = guild.icon,
            .f_honour = static_cast<unsigned>(honourOf(session, guild)),
            .g_tansuo = static_cast<unsigned>(sumOf(session, guild, &SCMD1301Node::i_explorationRate) / fullRate),
            .h_rank = place,
            .i_member = static_cast<int>(guild.members.size()),
            .j_memberTotal = guild.limit,
            .k_guildDevote = guild.total,
            .l_guildLv = guild.level(),
            .m_guildNotic = guild.notice};
}

// Places come from the position in `all`, which is sorted by honour; the first guild gets place 1.
std::vector<SCMD1110> detailsOfAll(Session& session) {
    std::vector<SCMD1110> ranking;
    for (const Guild& guild : all(session))
        ranking.push_back(detailsOf(session, guild, static_cast<int>(ranking.size()) + 1));
    return ranking;
}

// Reads the id straight from the state. `all` depends on that: `own` would call `all` again
// without end.
int ownId(Session& session) {
    return session.state()["guild"]["id"].toInt();
}

// Takes both texts by value, since it lowers them in place. An empty part is found in any text, so
// an empty search lists every guild. The `unsigned char` matters because `tolower` isn't defined
// for negative values.
bool contains(std::string text, std::string part) {
    for (std::string* words : {&text, &part})
        std::ranges::transform(*words, words->begin(), [](unsigned char c) { return std::tolower(c); });
    return text.find(part) != text.npos;
}

const Rule askMembership(1100, [](Session& session, const Request&) { pushMembership(session); });
const Rule askDetails(1110, [](Session& session, const Request&) { pushDetails(session); });

// The place sent is the one among all guilds, not among those found.
const Rule search(1120, [](Session& session, const Request& request) {
    SCMD1120 found;
    for (const SCMD1110& guild : detailsOfAll(session))
        if (contains(guild.d1_guildName, request.as<CCMD1120>().a_search))
            found.a_list.push_back({guild.a_guildId, guild.b_bangzhuId, guild.c_bangzhuName, guild.d1_guildName,
                                    guild.m_guildNotic, guild.e_icon, guild.f_honour, guild.g_tansuo, guild.h_rank,
                                    guild.i_member, guild.j_memberTotal});
    session.send(1120, found);
});

const Rule askMembers(1301, [](Session& session, const Request& request) {
    pushMembers(session, request.as<CCMD1301>().a_guildId.value);
});

const Rule askGuildRanking(1303, [](Session& session, const Request&) {
    SCMD1303 page{.b_totalPage = 1};
    for (const SCMD1110& guild : detailsOfAll(session)) {
        // This record wants exploration in hundredths again. The remainder was lost in
        // `detailsOf`, so 3550 arrives here as 35 and leaves as 3500.
        page.d_rankList.push_back({guild.h_rank, guild.a_guildId, guild.d1_guildName, guild.i_member,
                                   guild.j_memberTotal, static_cast<int>(guild.g_tansuo) * fullRate,
                                   static_cast<int>(guild.f_honour), guild.e_icon});
        if (guild.a_guildId.value == ownId(session))
            page.c_myRank = guild.h_rank.value;
    }
    session.send(1303, page);
});

} // namespace

// Counts the rows whose cost has been reached: with costs 0, 1000 and 4000, a total of 2000 is
// level 2.
int Guild::level() const {
    return static_cast<int>(std::ranges::count_if(levels(), [&](const auto& row) { return row.cost <= total; }));
}

// The pointer leads into `members` and is void once that list grows or shrinks. It is null for
// anyone who isn't in the guild.
Member* Guild::member(int accountId) {
    const auto found = std::ranges::find(members, accountId, &Member::id);
    return found == members.end() ? nullptr : &*found;
}

int guilds::playerId(Session& session) {
    return session.state()["userId"].toInt();
}

// The changed guilds go in first, so that the cast's version of the same id is left out.
std::vector<Guild> guilds::all(Session& session) {
    const Kept<Changes> changes(session, "changedGuilds");
    std::vector<Guild> known = changes.guilds;
    for (const cast::Guild& guild : cast::guilds())
        if (std::ranges::count(known, guild.id, &Guild::id) == 0)
            known.push_back(asItBegins(guild));
    // The kept lists don't have the player, so he is added from his membership. This must happen
    // before empty guilds are dropped, or one that has him alone would vanish.
    for (Guild& guild : known)
        if (guild.id == ownId(session))
            guild.members.push_back({playerId(session), session.state()["guild"]["post"].toInt()});
    std::erase_if(known, [](const Guild& guild) { return guild.members.empty(); });

    // Worked out once per guild before sorting, as the sort asks for the key many times and each
    // honour is a sum over all members. Guilds of equal honour keep their order.
    std::map<int, int> honours;
    for (const Guild& guild : known)
        honours[guild.id] = honourOf(session, guild);
    std::ranges::stable_sort(known, std::greater(), [&](const Guild& guild) { return honours[guild.id]; });
    return known;
}

// Returns a copy; changes to it count only after `store`. Each call builds the whole list, so keep
// the result instead of asking twice.
std::optional<Guild> guilds::of(Session& session, int accountId) {
    for (Guild& guild : all(session))
        if (guild.member(accountId))
            return guild;
    return std::nullopt;
}

std::optional<Guild> guilds::own(Session& session) {
    return ownId(session) == 0 ? std::nullopt : of(session, playerId(session));
}

// The default of 0 asks for mere membership. The refusal is sent here, so callers simply return
// when they get nothing.
std::optional<Guild> guilds::ownOrRefuse(Session& session, int leastPost) {
    std::optional<Guild> guild = own(session);
    if (guild && guild->member(playerId(session))->post >= leastPost)
        return guild;
    session.refuse(guild ? "Only an officer may do that." : "Join a guild first.");
    return std::nullopt;
}

std::vector<int> guilds::mates(Session& session) {
    std::vector<int> ids;
    if (const std::optional<Guild> guild = own(session))
        for (const Member& member : guild->members)
            if (member.id != playerId(session))
                ids.push_back(member.id);
    return ids;
}

// The member list decides about the player. If he is on it, he gets this guild's id and the post
// given there; if he is missing from the guild he belongs to, both become 0; if it is another
// guild, his membership stays as it is. Devotion, loans and help counts are untouched in each
// case.
void guilds::store(Session& session, Guild guild) {
    const int player = playerId(session);
    Kept<Membership> me(session, "guild");
    if (const Member* member = guild.member(player); member || me.id == guild.id) {
        me.id = member ? guild.id : 0;
        me.post = member ? member->post : 0;
    }
    // Has to follow the lines above, as `member` points into this list. The player is taken out
    // because `all` adds him again, and he would otherwise be in it twice.
    std::erase_if(guild.members, [&](const Member& member) { return member.id == player; });
    Kept<Changes> changes(session, "changedGuilds");
    std::erase_if(changes.guilds, [&](const Guild& changed) { return changed.id == guild.id; });
    changes.guilds.push_back(std::move(guild));
}

// Checks the time as well as the hero, since ended loans stay in the list until the next
// `pushMembership`.
bool guilds::isLent(Session& session, unsigned mercId) {
    const Kept<Membership> me(session, "guild");
    return std::ranges::any_of(me.lent, [&](const SCMD1100HelpInfo& loan) {
        return loan.c_time > worldClock::now() &&
               std::ranges::count(loan.d_mercList, static_cast<int>(mercId), &SCMD1100HelpInfoNode::a_mercId) > 0;
    });
}

// Any id that the cast doesn't know is taken to be the player's.
SCMD1301Node guilds::standingOf(Session& session, int accountId) {
    const cast::Player* player = cast::find(accountId);
    return player ? standingOfCast(*player) : standingOfPlayer(session);
}

int guilds::honourOf(Session& session, const Guild& guild) {
    return sumOf(session, guild, &SCMD1301Node::h_honour);
}

// Also the place where loans that have ended are removed, from the kept state as well as from the
// record. Without a guild the name is empty, but devotion and the rest are still sent.
void guilds::pushMembership(Session& session) {
    const std::optional<Guild> guild = own(session);
    Kept<Membership> me(session, "guild");
    const auto hasEnded = [](const auto& loan) { return loan.c_time <= worldClock::now(); };
    std::erase_if(me.borrowed, hasEnded);
    std::erase_if(me.lent, hasEnded);
    session.send(1100, SCMD1100{me.id, guild ? guild->name : "", me.post, me.timesHelped, me.timesHelping, me.borrowed,
                                me.lent, me.callAgainAt, me.devotion, daily::count(session, "guildDonation") > 0});
}

// Goes through the details of all guilds, because a guild's place is known only from the whole
// ranking. Without a guild nothing is sent.
void guilds::pushDetails(Session& session) {
    for (const SCMD1110& guild : detailsOfAll(session))
        if (guild.a_guildId.value == ownId(session))
            session.send(1110, guild);
}

// Works for any guild, not just the player's. An unknown id still gets an answer, with an empty
// list, and the player's own place is set only if he is in that guild.
void guilds::pushMembers(Session& session, int guildId) {
    SCMD1301 page{.b_totalPage = 1};
    for (const Guild& guild : all(session))
        if (guild.id == guildId)
            for (const Member& member : guild.members) {
                page.d_rankList.push_back(standingOf(session, member.id));
                // `standingOf` leaves the post open, as it knows the person but not the guild.
                page.d_rankList.back().d_post = member.post;
            }
    std::ranges::stable_sort(page.d_rankList, std::greater(), &SCMD1301Node::h_honour);
    // Numbered after sorting, so the places follow honour and start at 1.
    int place = 0;
    for (SCMD1301Node& row : page.d_rankList) {
        row.a_rank = ++place;
        if (row.b_accountId == playerId(session))
            page.c_myRank = place;
    }
    session.send(1301, page);
}
