// The guild's feed: what is written there, the mate who answers, and the call for help that is always open.
#include "practice/cast.h"
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/guilds.h"
#include "practice/rules/worldChat.h"

#include <algorithm>
#include <ranges>

using namespace guilds;

namespace {

// Keeps the guild's feed, newest line first, and sends it to the client whole or line by line.
// Every new line goes through `guilds::post`, which dates it, stores it, sends it and trims the
// feed. What the player writes brings an answer from a mate a little later, and `keepACallOpen`
// makes sure that some mate is asking for help.
constexpr std::size_t linesKept = 50, linesInSight = 4;
constexpr Millis answerDelay = 3000;
constexpr int pointsAskedFor = 30;

// There must be more of these than `linesInSight`: each line in sight can rule one out, and `pick`
// needs something left. Six against four leaves at least two.
constexpr const char* answers[] = {
    "Well said!",
    "Good to see you here.",
    "I was just thinking the same.",
    "Don't forget to donate today.",
    "Will you be there for the battle?",
    "Call if you need a hero of mine.",
};
constexpr const char* pleas[] = {"A hard boss", "Any healer?", "Stuck again", "One more hero"};

// Name, head and level come from the cast, or from the player's own role when the cast has nobody
// of that id. Somebody who is no member, such as an applicant, gets post 0.
SCMD1131 recordOf(Session& session, Guild& guild, const Line& line) {
    const cast::Player* other = cast::find(line.who);
    const Value& role = session.state()["role"];
    const Member* member = guild.member(line.who);
    return {.a_accountId = line.who,
            .b0_name = other ? other->name : role["a_userName"].toText(),
            .b1_post = member ? member->post : 0,
            .c_type = line.type,
            .d_content = line.text,
            .e_param1 = line.param,
            .f_param2 = line.wanted,
            .g_time = static_cast<unsigned>(line.time),
            .h_iconId = other ? other->head : role["f_headIcon"].toInt(),
            .i_lev = other ? other->level : role["c_level"].toInt(),
            .k_faminlyId = guild.id};
}

void letAMateAnswer(Session& session) {
    const std::vector<int> others = mates(session);
    if (others.empty())
        return;
    Dice dice = Dice::of(session);
    const int mate = dice.pick(others);
    std::vector<std::string> fresh(std::begin(answers), std::end(answers));
    // The feed lives only as long as the loop, so it is closed again before `post` opens it to
    // write.
    for (const Kept<Feed> feed(session, "guildFeed"); const Line& line : feed.lines | std::views::take(linesInSight))
        std::erase(fresh, line.text);
    post(session, {.who = mate, .text = dice.pick(fresh)});
}

const Rule askFeed(1130, [](Session& session, const Request&) { pushFeed(session); });

const Rule write(1136, [](Session& session, const Request& request) {
    if (!ownOrRefuse(session))
        return;
    post(session, {.who = playerId(session), .text = request.as<std::string>()});
    // Mates and guild are looked up when the delay is over, so if he has no guild by then, no
    // answer is posted.
    session.later(answerDelay, {nullptr, [&session] { letAMateAnswer(session); }});
});

} // namespace

// Gives the newest match, as the list is searched from the front. The pointer is void once a line
// is added or removed.
Line* Feed::find(int who, int type) {
    const auto found =
        std::ranges::find_if(lines, [&](const Line& line) { return line.who == who && line.type == type; });
    return found == lines.end() ? nullptr : &*found;
}

void guilds::post(Session& session, Line line) {
    std::optional<Guild> guild = own(session);
    if (!guild)
        return;
    // A line that brings its own time keeps it; 0 stands for now.
    line.time = line.time != 0 ? line.time : worldChat::justNow();
    Kept<Feed> feed(session, "guildFeed");
    feed.lines.insert(feed.lines.begin(), line);
    session.send(1131, recordOf(session, *guild, line));

    // The oldest line that waits for nobody makes room.
    const auto isSettled = [](const Line& kept) {
        return kept.type != SCMD1131::HELP_CALL &&
               (kept.type != SCMD1131::APPLICATION || kept.param != SCMD1131::PENDING);
    };
    // Searched from the back, where the oldest are. If every line is waiting, nothing is erased
    // and the feed grows past its limit.
    const auto oldest = std::find_if(feed.lines.rbegin(), feed.lines.rend(), isSettled);
    if (feed.lines.size() > linesKept && oldest != feed.lines.rend())
        feed.lines.erase(std::next(oldest).base());
}

void guilds::pushFeed(Session& session) {
    SCMD1130 records;
    // Without a guild the client still gets an answer, an empty list.
    if (std::optional<Guild> guild = own(session))
        for (const Kept<Feed> feed(session, "guildFeed"); const Line& line : feed.lines)
            records.a_chatList.push_back(recordOf(session, *guild, line));
    session.send(1130, records);
}

void guilds::keepACallOpen(Session& session) {
    const std::vector<int> others = mates(session);
    const auto calls = [&](int mate) {
        return Kept<Feed>(session, "guildFeed").find(mate, SCMD1131::HELP_CALL) != nullptr;
    };
    // Only calls by mates count; one of the player's own does not keep a new one from opening.
    if (others.empty() || std::ranges::any_of(others, calls))
        return;
    Dice dice = Dice::of(session);
    const int caller = dice.pick(others);
    post(session, {.who = caller, .type = SCMD1131::HELP_CALL, .text = dice.pick(pleas), .wanted = pointsAskedFor});
}
