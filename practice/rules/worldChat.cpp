/*
 * Keeps a rolling list of chat lines in the session's memory and mixes the player's own lines with
 * small talk by the cast. What is said goes through `post`, which stores the line and pushes it,
 * so the history and the live page agree. The first call of `chatOf` fills the list with backdated
 * lines. While the page is shown, `keepTalking` sets one timer after another, and the visit
 * counter tells an old timer that its page has gone.
 */
#include "practice/rules/worldChat.h"

#include "net/records/worldChat.h"
#include "practice/cast.h"
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/guilds.h"

namespace {

constexpr int firstLines = 12, mostLines = 50;
constexpr int secondsBetweenFirstLines = 170;

constexpr const char* smallTalk[] = {
    "Good morning, all! Who is up for a stage or two?",
    "Three summons and three owls. What are the odds?",
    "Is Whispering Wood always this foggy?",
    "Bring a healer to the Old Watchtower. Trust me.",
    "Salt and Ember has room for one more. Friendly folk!",
    "I sold my Straw Hat and I miss it already.",
    "The kitchen serves free energy three times a day.",
    "My captain has just ascended. What a feeling!",
    "Does anybody need a Steel Shield? See the trading post.",
    "Two crits in a row at the alchemist's!",
    "Remember to give your friends their energy.",
    "Who keeps hiding the chests in the dead ends?",
    "A level a day keeps the goblins away.",
    "Heroes who belong together fight better together.",
    "I have been one star short for a week.",
    "The Mirror Lakes are lovely at this time of year.",
    "Lock your best gear before you sell in a hurry.",
    "Iron Lantern leads the rankings again. Well done.",
    "Is it just me, or are the wolves getting bigger?",
    "Tip: a fully explored stage can be swept.",
    "Thanks to whoever lent me that knight!",
    "Ten summons, and the last one shone. Worth it.",
    "I came for the battles and stayed for the hats.",
    "Anybody else saving diamonds for the next race?",
    "My ultimate missed a bat. A bat!",
    "Off to Cinder Hollow. Wish me luck.",
    "Back from Cinder Hollow. Slightly singed.",
    "Don't forget the feats: they pay in diamonds.",
    "One more level and my next mate can join.",
    "Good night, travellers. Keep the lanterns lit.",
};

struct Chat {
    List<SCMD4401> lines; // oldest first
    int spoken = 0;       // lines of the small talk
    int visit = 0;        // rises whenever the page is shown or left, which ends the talk under way
};

// An id outside the cast is taken for the player: name, icon and level then come from the role's
// own state.
SCMD4401 lineBy(Session& session, int who, std::string text) {
    SCMD4401 line{.a_id = who, .c_content = std::move(text), .d_time = static_cast<unsigned>(worldChat::justNow())};
    const cast::Player* player = cast::find(who);
    const Value& role = session.state()["role"];
    line.b_name = player ? player->name : role["a_userName"].toText();
    line.e_icon = player ? player->head : role["f_headIcon"].toInt();
    line.f_lv = player ? player->level : role["c_level"].toInt();
    return line;
}

// The dice start from the count of lines spoken, read before it rises, and the same count chooses
// the text. After the thirtieth text the first one comes again.
SCMD4401 nextSmallTalk(Session& session, Chat& chat) {
    Dice dice(chat.spoken);
    const int who = dice.pick(cast::players()).id;
    return lineBy(session, who, smallTalk[chat.spoken++ % std::size(smallTalk)]);
}

Chat& chatOf(Session& session) {
    Chat& chat = session.inMemory<Chat>();
    while (chat.spoken < firstLines) {
        chat.lines.push_back(nextSmallTalk(session, chat));
        // The count has already risen here: the first line is set back by (13 - 1) * 170 = 2040
        // seconds and the twelfth by 170, so the list runs from old to new.
        chat.lines.back().d_time -= (firstLines + 1 - chat.spoken) * secondsBetweenFirstLines;
    }
    return chat;
}

void post(Session& session, const SCMD4401& line) {
    List<SCMD4401>& lines = chatOf(session).lines;
    lines.push_back(line);
    // A 51st line drops the oldest one, which sits at the front.
    if (lines.size() > mostLines)
        lines.erase(lines.begin());
    session.send(4401, line);
}

void keepTalking(Session& session) {
    const Chat& chat = chatOf(session);
    session.later(Dice(chat.spoken).between(8000, 12'000), {nullptr, [&session, visit = chat.visit] {
                                                                // Leaving and coming back raises the counter twice,
                                                                // so a timer set at visit 1 gives up at visit 3, and
                                                                // two chains of small talk don't run side by side.
                                                                if (chatOf(session).visit != visit)
                                                                    return;
                                                                post(session, nextSmallTalk(session, chatOf(session)));
                                                                keepTalking(session);
                                                            }});
}

const Rule askHistory(4400,
                      [](Session& session, const Request&) { session.send(4400, SCMD4400{chatOf(session).lines}); });

const Rule speak(4402, [](Session& session, const Request& request) {
    worldChat::say(session, guilds::playerId(session), request.as<CCMD4402>().b_content);
});

const Rule showOrLeave(4403, [](Session& session, const Request& request) {
    // Has to rise before `keepTalking` copies it, or the new chain would end at its first timer.
    ++chatOf(session).visit;
    if (request.as<Int8>().value == 1)
        keepTalking(session);
});

} // namespace

int worldChat::justNow() {
    return worldClock::now() + 1;
}

void worldChat::say(Session& session, int who, std::string text) {
    post(session, lineBy(session, who, std::move(text)));
}

void worldChat::invite(Session& session, int who, std::string text, int type, int room) {
    SCMD4401 line = lineBy(session, who, std::move(text));
    line.j_type = type;
    line.k_typeContent = std::to_string(room);
    post(session, line);
}
