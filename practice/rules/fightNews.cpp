#include "practice/rules/fightNews.h"

#include "net/records/login.h"
#include "net/records/notices.h"
#include "practice/game/Rule.h"
#include "practice/rules/LastFight.h"
#include "practice/rules/items.h"

namespace {

constexpr int login = 100, keepAlive = 106;
constexpr int secondsOfALogin = 5; // until the client has asked all that it asks by itself

struct Line {
    int fight = 0;
    std::string text;
    bool isSent = false; // on this link; it stays until it has arrived
};
BOOST_DESCRIBE_STRUCT(Line, (), (fight, text, isSent))

struct News {
    List<Line> lines;
    int battleUntil = 0;
    int loginAt = 0; // 0 once the player has done something since, which he can't beneath the bulletins
};
BOOST_DESCRIBE_STRUCT(News, (), (lines, battleUntil, loginAt))

struct KeptNews : Kept<News> {
    explicit KeptNews(Session& session) : Kept(session, "fightNews") {}
};

const OnSuccess beginAgain([](Session& session, const Request& request) {
    if (request.cmd != login)
        return;
    KeptNews news(session);
    for (Line& line : news.lines)
        line.isSent = false;
    if (request.as<CCMD100>().e_ReConnect.value == 0)
        news.loginAt = worldClock::now();
});

const OnSuccess noteThatHeIsThere([](Session& session, const Request& request) {
    const int loginAt = session.state()["fightNews"]["loginAt"].toInt();
    if (loginAt == 0 || request.cmd == keepAlive || worldClock::now() < loginAt + secondsOfALogin)
        return;
    KeptNews news(session);
    news.loginAt = 0;
});

void forgetWhatHasArrived(Session& session) {
    KeptNews news(session);
    std::erase_if(news.lines, &Line::isSent);
}

void tellWhatCanBeSeen(Session& session) {
    const Value& kept = session.state()["fightNews"];
    const Value::Array& lines = kept["lines"].array();
    if (lines.empty() || lines.back()["isSent"].toFlag() || kept["loginAt"].toInt() != 0 ||
        fightNews::isBattleShown(session) || !session.isPlaying())
        return;
    KeptNews news(session);
    for (Line& line : news.lines)
        if (!std::exchange(line.isSent, true))
            session.send(4301, SCMD4301{.c_content = line.text});
    session.onceArrived({nullptr, [&session] { forgetWhatHasArrived(session); }});
}

const OnTurn keepTelling(tellWhatCanBeSeen);

void add(Session& session, const LastFight& fight, const std::string& words) {
    fightNews::drop(session, fight);
    KeptNews news(session);
    news.lines.push_back({fight.number, fight.plan.copy.name + "#0xffd569#: " + words});
    news.writeNow();
    tellWhatCanBeSeen(session);
}

} // namespace

void fightNews::tellHowItWent(Session& session, const LastFight& fight) {
    std::string words = fight.result.won ? "victory!" : "defeat.";
    for (const Reward& reward : fight.result.rewards) {
        const ItemCfg* item = reward.a_type.value == AwardType::item ? bag::findRow(reward.b_cfg.value) : nullptr;
        if (reward.c_num > 0 && (item || reward.a_type.value == AwardType::gold))
            words += " +" + std::to_string(reward.c_num) + ' ' + (item ? item->name : "gold");
    }
    add(session, fight, words);
}

void fightNews::tellThatItWaits(Session& session, const LastFight& fight) {
    add(session, fight, "the battle waits for you. Entering it again is free.");
}

void fightNews::drop(Session& session, const LastFight& fight) {
    KeptNews news(session);
    std::erase_if(news.lines, [&](const Line& line) { return line.fight == fight.number; });
}

void fightNews::noteBattle(Session& session, int shownUntil) {
    KeptNews news(session);
    news.battleUntil = shownUntil;
}

bool fightNews::isBattleShown(Session& session) {
    return worldClock::now() < session.state()["fightNews"]["battleUntil"].toInt();
}
