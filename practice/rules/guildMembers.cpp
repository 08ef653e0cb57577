// Joining, founding and leaving a guild, and what its officers do with it and its members.
#include "practice/cast.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/guilds.h"
#include "practice/rules/rankings.h"
#include "practice/rules/tasks.h"
#include "practice/sampleTables.h"

#include <algorithm>

using namespace guilds;

namespace {

// Each request here ends up working on a copy of a guild: it is looked up with its checks,
// changed, and handed to `store`, without which the change would be lost. Pushes come after that,
// since they read the kept state again. Applying and founding both end in `enter`, the one place
// here that puts the player on a member list. Officers' requests pass `ownOrRefuse`, or
// `guildWithJunior` where they are aimed at a member; both have already sent the refusal when they
// return nothing.
constexpr Millis acceptanceDelay = 3000;
// These numbers are keys for `sampleTables::systemValue`, not prices or limits themselves.
constexpr int goldPriceValue = 16, diamondPriceValue = 17, goldLimitValue = 57, diamondLimitValue = 58;
constexpr int renamingPriceValue = 193;
constexpr int firstFoundedId = 100, firstApplicants = 2, crestsForGold = 3, crestsForDiamonds = 5;
// Sent in an answer to say that the request succeeded; `leave` sends 0 instead when there was no
// guild to leave.
constexpr int done = 1;

std::string nameOfPlayer(Session& session) {
    return session.state()["role"]["a_userName"].toText();
}

// The player's own guild is among those compared, so its present name counts as taken too.
bool isNameFree(Session& session, const std::string& name) {
    return !name.empty() && std::ranges::count(all(session), name, &Guild::name) == 0;
}

bool hasNoGuildOrRefuses(Session& session) {
    if (!own(session))
        return true;
    session.refuse("You are in a guild already.");
    return false;
}

// The guild comes by value because the player is added to this copy; `store` then derives his
// membership from the list. The feed's lines and donations are replaced, not extended, so nothing
// of an earlier guild's feed survives. It is written before the pushes, while `feed` is still
// open, so that they find the new one.
void enter(Session& session, Guild guild, int post, const Feed& first) {
    guild.members.push_back({playerId(session), post});
    store(session, guild);
    Kept<Feed> feed(session, "guildFeed");
    feed.lines = first.lines;
    feed.donations = first.donations;
    feed.writeNow();
    pushMembership(session);
    pushFeed(session);
    rankings::pushTitles(session);
    tasks::catchUp(session);
}

// Runs some time after the application, when the player may have joined or founded another guild
// or this one may be gone. Both are therefore looked up again, and the application lapses silently
// if either has happened.
void accept(Session& session, int guildId) {
    const std::vector<Guild> known = all(session);
    const auto guild = std::ranges::find(known, guildId, &Guild::id);
    if (own(session) || guild == known.end())
        return;
    // `all` drops guilds without members, so there is a first member to speak the welcome.
    const int now = worldClock::now(), host = guild->members.front().id;
    const Line welcome{.who = host, .text = "Welcome, " + nameOfPlayer(session) + "!", .time = now};
    // One second older than the welcome, which stands before it in a feed that runs from newest to
    // oldest.
    const Line joined{playerId(session), SCMD1131::APPLICATION, "", SCMD1131::ACCEPTED, 0, now - 1};
    const SCMD1155Info donation{standingOf(session, host).e_name, now - worldClock::hour, 100};
    enter(session, *guild, GuildPost::member, {{welcome, joined}, {donation}});
    keepACallOpen(session);
}

// Only the id is kept for the delayed call, not the guild, whose members may change in the
// meantime.
const Rule apply(1121, [](Session& session, const Request& request) {
    const int guildId = request.as<CCMD1121>().a_guildId.value;
    if (hasNoGuildOrRefuses(session))
        session.later(acceptanceDelay, {nullptr, [&session, guildId] { accept(session, guildId); }});
});

const Rule found(1134, [](Session& session, const Request& request) {
    const CCMD1134 wish = request.as<CCMD1134>();
    const bool forGold = wish.a_type.value == CCMD1134::GOLD;
    if (!hasNoGuildOrRefuses(session))
        return;
    // Everything that can refuse stands before the payment, so a refused founding costs nothing.
    if (!isNameFree(session, wish.b_name))
        return session.refuse("That name is taken.");
    if (!purse::pay(session, forGold ? Currency::gold : Currency::diamonds,
                    sampleTables::systemValue(forGold ? goldPriceValue : diamondPriceValue)))
        return;
    // The new id is one above the highest in use, but at least 100: with 7 as the highest it is
    // 100, with 100 it is 101. A guild left empty is no longer counted, so its id can come up
    // again; `store` then replaces the old entry. The crest is held to 1 to 3 for gold and 1 to 5
    // for diamonds.
    const Guild guild{.id = std::max(firstFoundedId, std::ranges::max(all(session), {}, &Guild::id).id + 1),
                      .name = wish.b_name,
                      .icon = std::clamp(wish.d_icon.value, 1, forGold ? crestsForGold : crestsForDiamonds),
                      .limit = sampleTables::systemValue(forGold ? goldLimitValue : diamondLimitValue)};
    session.send(1134, SCMD1134{done});
    enter(session, guild, GuildPost::leader, {});
    // The first two of the cast without a guild apply at once. The counter moves only for those,
    // because `&&` skips it for anyone who has a guild. This has to follow `enter`, as `post` does
    // nothing for a player without a guild.
    int applicants = 0;
    for (const cast::Player& player : cast::players())
        if (!of(session, player.id) && applicants++ < firstApplicants)
            post(session, {.who = player.id, .type = SCMD1131::APPLICATION});
});

// Shared by acceptance and refusal. An applicant without a pending application is passed over, so
// an id sent twice or decided earlier doesn't add a second member. The guild is stored once, after
// the whole list.
void decide(Session& session, const std::vector<int>& applicants, int state) {
    std::optional<Guild> guild = ownOrRefuse(session, GuildPost::officer);
    if (!guild)
        return;
    for (const int applicant : applicants) {
        // Opened anew for each applicant, so that it is written at the end of each round and
        // `pushFeed` below finds the changes.
        Kept<Feed> feed(session, "guildFeed");
        Line* application = feed.find(applicant, SCMD1131::APPLICATION);
        if (!application || application->param != SCMD1131::PENDING)
            continue;
        application->param = state;
        application->time = worldClock::now();
        // Moves this one line to the front and shifts those before it back by one: A, B, C becomes
        // C, A, B. Afterwards `application` points at another line, so it must not be used below.
        std::rotate(feed.lines.data(), application, application + 1); // the newest stands first
        if (state == SCMD1131::ACCEPTED)
            guild->members.push_back({applicant, GuildPost::member});
        session.send(1133, SCMD1133{applicant, state});
    }
    store(session, *guild);
    pushMembers(session, guild->id);
    pushFeed(session);
    keepACallOpen(session);
}

const Rule acceptApplicants(1122, [](Session& session, const Request& request) {
    decide(session, request.as<CCMD1122>().a_agreeList, SCMD1131::ACCEPTED);
});

const Rule refuseApplicants(1125, [](Session& session, const Request& request) {
    decide(session, request.as<CCMD1125>().a_rejectList, SCMD1131::REFUSED);
});

// Refuses the request unless that member stands below the player, who is an officer.
std::optional<Guild> guildWithJunior(Session& session, int accountId) {
    std::optional<Guild> guild = ownOrRefuse(session, GuildPost::officer);
    // An empty `guild` was refused by `ownOrRefuse` already and is returned without a second
    // refusal. The comparison is strict, so an officer commands neither himself nor another
    // officer.
    if (!guild || (guild->member(accountId) && guild->member(accountId)->post < guild->member(playerId(session))->post))
        return guild;
    session.refuse("That member is not yours to command.");
    return std::nullopt;
}

void strikeOff(Guild& guild, int accountId) {
    std::erase_if(guild.members, [&](const Member& member) { return member.id == accountId; });
}

// The highest post left becomes leader, the first of them if several are equal. If the leader is
// still there, that changes nothing. `store` sees that the player is missing from his own guild's
// list and clears his membership. A guild left empty is stored as well, and `all` then hides it.
void leave(Session& session) {
    std::optional<Guild> guild = own(session);
    if (guild) {
        strikeOff(*guild, playerId(session));
        if (!guild->members.empty())
            std::ranges::max_element(guild->members, {}, &Member::post)->post = GuildPost::leader;
        store(session, *guild);
        rankings::pushTitles(session);
    }
    session.send(1135, SCMD1135{guild ? done : 0});
}

void expel(Session& session, int accountId) {
    std::optional<Guild> guild = guildWithJunior(session, accountId);
    if (!guild)
        return;
    strikeOff(*guild, accountId);
    store(session, *guild);
    Kept<Feed> feed(session, "guildFeed");
    // Help calls of the expelled member go, as he is no mate any more; his other lines stay.
    std::erase_if(feed.lines,
                  [&](const Line& line) { return line.who == accountId && line.type == SCMD1131::HELP_CALL; });
    feed.writeNow();
    pushFeed(session);
    post(session, {accountId, SCMD1131::DEPARTURE, nameOfPlayer(session)});
    keepACallOpen(session);
}

const Rule leaveOrExpel(1135, [](Session& session, const Request& request) {
    // 0 means the player himself leaves; anything else is the id of the member to expel.
    const int accountId = request.as<CCMD1135>().a_exit;
    accountId == 0 ? leave(session) : expel(session, accountId);
});

const Rule appoint(1153, [](Session& session, const Request& request) {
    const int accountId = request.as<CCMD1153>().a_accountId.value;
    const bool toOfficer = request.as<CCMD1153>().b_type.value == CCMD1153::OFFICER;
    std::optional<Guild> guild = guildWithJunior(session, accountId);
    if (!guild)
        return;
    // `guildWithJunior` returns a guild only if this member is in it, so the pointer isn't null
    // here.
    guild->member(accountId)->post = toOfficer ? GuildPost::officer : GuildPost::member;
    store(session, *guild);
    post(session, {accountId, toOfficer ? SCMD1131::MADE_OFFICER : SCMD1131::MADE_MEMBER, nameOfPlayer(session)});
    pushMembers(session, guild->id);
});

const Rule setNotice(1154, [](Session& session, const Request& request) {
    std::optional<Guild> guild = ownOrRefuse(session, GuildPost::officer);
    if (!guild)
        return;
    guild->notice = request.as<CCMD1154>().a_contenStr;
    store(session, *guild);
    session.send(1154, SCMD1154{done});
    pushDetails(session);
});

const Rule giveNewName(1165, [](Session& session, const Request& request) {
    std::optional<Guild> guild = ownOrRefuse(session, GuildPost::officer);
    if (!guild)
        return;
    // Only the copy has the new name yet. `isNameFree` compares it with the stored guilds, so a
    // taken name or a failed payment leaves the guild as it was.
    guild->name = request.as<CCMD1165>().a_newGuildName;
    if (!isNameFree(session, guild->name))
        return session.send(1165, SCMD1165{});
    if (!purse::pay(session, Currency::diamonds, sampleTables::systemValue(renamingPriceValue)))
        return;
    store(session, *guild);
    session.send(1165, SCMD1165{done});
    // The guild's name is in both records, so both are sent again.
    pushMembership(session);
    pushDetails(session);
});

} // namespace
