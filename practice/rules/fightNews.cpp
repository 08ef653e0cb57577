/*
 * Keeps a list of texts in the session's state, at most one for each fight, and sends them as
 * notices once the player can see them. The functions that tell something add a line and may try
 * at once; a rule tries again on later turns, while a battle on show or a recent login holds the
 * lines back. Sending only marks a line, and it is erased when its arrival is known, so a lost
 * link leads to a second sending. The login rule sets these marks and the battle's end time anew.
 */
#include "practice/rules/fightNews.h"

#include "net/records/login.h"
#include "net/records/notices.h"
#include "practice/game/Rule.h"
#include "practice/rules/LastFight.h"
#include "practice/rules/items.h"
#include "tips/awards/awardRules.h"

namespace {

constexpr int login = 100, keepAlive = 106;
constexpr int secondsOfALogin = 5; // until the client has asked all that it asks by itself

// With neither flag a line still waits, with isSent alone it went out as a notice, and with both
// it was told by an answer.
struct Line {
    int fight = 0;
    std::string text;
    bool isSent = false;   // it stays until it has arrived
    bool isAnswer = false; // sent as one: for that the client asks again on its next link
};
BOOST_DESCRIBE_STRUCT(Line, (), (fight, text, isSent, isAnswer))

struct News {
    List<Line> lines;
    // The length is kept beside the end time so that a reconnect can start the same battle's time
    // anew.
    int battleSeconds = 0, battleUntil = 0;
    int loginAt = 0; // 0 once the player has done something since, which he can't beneath the bulletins
};
BOOST_DESCRIBE_STRUCT(News, (), (lines, battleSeconds, battleUntil, loginAt))

struct KeptNews : Kept<News> {
    explicit KeptNews(Session& session) : Kept(session, "fightNews") {}
};

// With a login at 1000, requests up to 1004 change nothing, and the first one from 1005 on that is
// neither login nor keepAlive sets loginAt to 0, which lets the lines go out.
const OnSuccess noteThatHeIsThere([](Session& session, const Request& request) {
    const int loginAt = session.state()["fightNews"]["loginAt"].toInt();
    if (loginAt == 0 || request.cmd == login || request.cmd == keepAlive ||
        worldClock::now() < loginAt + secondsOfALogin)
        return;
    KeptNews news(session);
    news.loginAt = 0;
});

// The callback opens the news afresh when it runs, so it goes by the marks of that moment: a line
// that a login has set back to unsent stays.
void forgetOnceArrived(Session& session) {
    session.onceArrived({nullptr, [&session] {
                             KeptNews news(session);
                             std::erase_if(news.lines, &Line::isSent);
                         }});
}

const OnSuccess beginAgain([](Session& session, const Request& request) {
    if (request.cmd != login)
        return;
    const bool isLogin = request.as<CCMD100>().e_ReConnect.value == 0;
    KeptNews news(session);
    // A fresh login makes every line unsent. After a reconnect only answers still count as sent,
    // and notices that had not arrived go out again.
    for (Line& line : news.lines) {
        line.isAnswer = line.isAnswer && !isLogin;
        line.isSent = line.isAnswer;
    }
    // A reconnect restarts the wait only if the player had not yet got past the bulletins.
    if (isLogin || news.loginAt != 0)
        news.loginAt = worldClock::now();
    if (!isLogin && news.battleSeconds > 0)
        news.battleUntil = worldClock::now() + news.battleSeconds; // the client, which was away, goes on with it
    if (!news.lines.empty())
        forgetOnceArrived(session);
});

void tellWhatCanBeSeen(Session& session) {
    const Value& kept = session.state()["fightNews"];
    const Value::Array& lines = kept["lines"].array();
    // New lines go to the back, so a sent last line means that nothing newer waits. An older
    // unsent one behind an answer has its turn once that answer is erased.
    if (lines.empty() || lines.back()["isSent"].toFlag() || kept["loginAt"].toInt() != 0 ||
        fightNews::isBattleShown(session) || !session.isPlaying())
        return;
    KeptNews news(session);
    for (Line& line : news.lines)
        if (!std::exchange(line.isSent, true))
            session.send(4301, SCMD4301{.c_content = line.text});
    forgetOnceArrived(session);
}

const OnTurn keepTelling(tellWhatCanBeSeen);

// Or a client that comes back later would be taken to show it still.
const OnTurn noteTheEnd([](Session& session) {
    // A note of 0 seconds clears battleSeconds, so this happens once for each battle and a later
    // reconnect starts no time anew.
    const bool hasShownOne = session.state()["fightNews"]["battleSeconds"].toInt() != 0;
    if (hasShownOne && session.isPlaying() && !fightNews::isBattleShown(session))
        fightNews::noteBattle(session, 0);
});

void add(Session& session, const LastFight& fight, const std::string& words, bool isAnswer = false) {
    fightNews::drop(session, fight);
    KeptNews news(session);
    news.lines.push_back({fight.number, fight.plan.copy.name + "#0xffd569#: " + words, isAnswer, isAnswer});
}

std::string nameOf(const Reward& reward) {
    const ItemCfg* item = bag::findRow(reward.b_cfg.value);
    switch (reward.a_type.value) {
    case AwardType::item: return item ? item->name : "";
    case AwardType::gold: return "gold";
    case AwardType::crystals: return "crystals";
    case AwardType::emblemPoints: return "emblem points";
    case AwardType::arenaPoints: return "arena points";
    case AwardType::guildBattlePoints: return "guild points";
    default: return "";
    }
}

// A won fight with 50 gold gives "victory! +50 gold". Awards without a name here, or with no
// amount, are left out.
std::string outcomeOf(const LastFight& fight) {
    std::string words = fight.result.won ? "victory!" : "defeat.";
    Rewards rewards;
    gatherAwards(rewards, fight.result.rewards);
    for (const Reward& reward : rewards)
        if (const std::string name = nameOf(reward); reward.c_num > 0 && !name.empty())
            words += " +" + std::to_string(reward.c_num) + ' ' + name;
    return words;
}

} // namespace

void fightNews::tellHowItWent(Session& session, const LastFight& fight) {
    add(session, fight, outcomeOf(fight));
    tellWhatCanBeSeen(session);
}

void fightNews::answerTellsHowItWent(Session& session, const LastFight& fight) {
    add(session, fight, outcomeOf(fight), true);
    forgetOnceArrived(session);
}

void fightNews::tellThatItWaits(Session& session, const LastFight& fight) {
    add(session, fight, "the battle waits for you. Entering it again is free.");
    tellWhatCanBeSeen(session);
}

void fightNews::drop(Session& session, const LastFight& fight) {
    KeptNews news(session);
    std::erase_if(news.lines, [&](const Line& line) { return line.fight == fight.number; });
}

void fightNews::noteBattle(Session& session, int seconds) {
    KeptNews news(session);
    news.battleSeconds = seconds;
    news.battleUntil = worldClock::now() + seconds;
}

// At 1000, with a battle until 1030, a call with 20 seconds changes nothing as 1030 is not below
// 1020, while 40 seconds moves the end to 1040.
void fightNews::expectBattle(Session& session, int seconds) {
    const int until = session.state()["fightNews"]["battleUntil"].toInt();
    if (until < worldClock::now() + seconds)
        noteBattle(session, seconds);
}

bool fightNews::isBattleShown(Session& session) {
    return worldClock::now() < session.state()["fightNews"]["battleUntil"].toInt();
}
