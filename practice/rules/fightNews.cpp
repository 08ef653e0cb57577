#include "practice/rules/fightNews.h"

#include "net/records/login.h"
#include "net/records/notices.h"
#include "practice/game/Rule.h"
#include "practice/rules/LastFight.h"
#include "practice/rules/items.h"

namespace {

constexpr int login = 100;
constexpr int secondsOfTheBulletins = 20;

struct Line {
    int fight = 0;
    std::string text;
};
BOOST_DESCRIBE_STRUCT(Line, (), (fight, text))

struct News {
    List<Line> lines;
    int battleUntil = 0, bulletinsUntil = 0;
};
BOOST_DESCRIBE_STRUCT(News, (), (lines, battleUntil, bulletinsUntil))

struct KeptNews : Kept<News> {
    explicit KeptNews(Session& session) : Kept(session, "fightNews") {}
};

const OnSuccess leaveTimeForTheBulletins([](Session& session, const Request& request) {
    if (request.cmd != login || request.as<CCMD100>().e_ReConnect.value != 0)
        return;
    KeptNews news(session);
    news.bulletinsUntil = worldClock::now() + secondsOfTheBulletins;
});

void tellWhatCanBeSeen(Session& session) {
    const Value& news = session.state()["fightNews"];
    if (news["lines"].array().empty() || !session.isPlaying() || fightNews::isBattleShown(session) ||
        worldClock::now() < news["bulletinsUntil"].toInt())
        return;
    KeptNews kept(session);
    for (const Line& line : std::exchange(kept.lines, {}))
        session.send(4301, SCMD4301{.c_content = line.text});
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
