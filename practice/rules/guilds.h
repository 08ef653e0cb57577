// The guilds as an account meets them: the cast's, with what the player has changed, and his own among them.
// His membership, his guild's feed and the changed guilds stand in the account's state.
#pragma once

#include "net/records/guild.h"
#include "net/records/ranks.h"

#include <optional>

class Session;

namespace guilds {

struct Member {
    int id = 0, post = 0;
};
BOOST_DESCRIBE_STRUCT(Member, (), (id, post))

struct Guild {
    int level() const;
    Member* member(int accountId);

    int id = 0;
    std::string name, notice;
    int icon = 1, limit = 0;
    int total = 0;        // of its construction
    List<Member> members; // the player too, in his own
};
BOOST_DESCRIBE_STRUCT(Guild, (), (id, name, notice, icon, limit, total, members))

// The player's side of it: `Kept<Membership> me(session, "guild")`.
struct Membership {
    int id = 0, post = 0; // 0 without a guild
    int devotion = 0, callAgainAt = 0, timesHelping = 0, timesHelped = 0;
    List<SCMD1100BHelpInfo> borrowed;
    List<SCMD1100HelpInfo> lent;
};
BOOST_DESCRIBE_STRUCT(Membership, (), (id, post, devotion, callAgainAt, timesHelping, timesHelped, borrowed, lent))

int playerId(Session& session);
std::vector<Guild> all(Session& session); // by falling honour
std::optional<Guild> own(Session& session);
std::optional<Guild> ownOrRefuse(Session& session, int leastPost = 0);
std::optional<Guild> of(Session& session, int accountId); // the player's, or one of the cast's
std::vector<int> mates(Session& session);                 // the others in the player's guild
void store(Session& session, Guild guild);                // the player joins, or leaves, by its member list

SCMD1301Node standingOf(Session& session, int accountId); // anybody's name, level, honour and so on; no place or post
int honourOf(Session& session, const Guild& guild);

void pushMembership(Session& session);
void pushDetails(Session& session);
void pushMembers(Session& session, int guildId);

bool isLent(Session& session, unsigned mercId);               // one of the player's own, to a mate
std::vector<SCMD1100BHelpInfoNode> helpers(Session& session); // lent by mates, and accepted

// One record of the feed. Name, post, head and level follow from `who`.
struct Line {
    int who = 0, type = SCMD1131::MESSAGE;
    std::string text;
    int param = 0, wanted = 0; // `e_param1` and `f_param2`
    int time = 0;              // 0: now
};
BOOST_DESCRIBE_STRUCT(Line, (), (who, type, text, param, wanted, time))

// `Kept<Feed> feed(session, "guildFeed")`
struct Feed {
    Line* find(int who, int type);

    List<Line> lines; // newest first
    List<SCMD1155Info> donations;
};
BOOST_DESCRIBE_STRUCT(Feed, (), (lines, donations))

// Kept and pushed; nothing happens without a guild.
// `guilds::post(session, {.who = mate, .type = SCMD1131::HERO_HALL_INVITE, .text = "Come along!", .param = room})`
void post(Session& session, Line line);
void pushFeed(Session& session);
void keepACallOpen(Session& session); // one mate always asks for a hero

} // namespace guilds
