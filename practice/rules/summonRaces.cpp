// The summon races. The rivals of summonRivals.json keep their scores, and none of them has drawn an orange card.
#include "net/records/notices.h"
#include "net/records/ranks.h"
#include "practice/dataFiles.h"
#include "practice/game/Rule.h"
#include "practice/rules/gifts.h"
#include "practice/rules/summons.h"
#include "practice/rules/timedRanks.h"
#include "practice/sampleTables.h"
#include "summon/race/YLCallActivityManager.h"

namespace {

using Races = YLCallActivityManager;

constexpr int purpleStar = 4, orangeStar = 5, prizeTakenCode = 4801;

// One running total for each race, beside the mark that the orange prize has been claimed.
struct Scores {
    int purple = 0, summons = 0, stars = 0, orange = 0;
    bool prizeTaken = false;
};
BOOST_DESCRIBE_STRUCT(Scores, (), (purple, summons, stars, orange, prizeTaken))

struct Rival {
    int id = 0;
    Scores scores;
};
BOOST_DESCRIBE_STRUCT(Rival, (), (id, scores))

struct PrizeRow {
    int type = 0, gift_id = 0;
};
BOOST_DESCRIBE_STRUCT(PrizeRow, (), (type, gift_id))

int Scores::*scoreOf(int rankType) {
    switch (rankType) {
    case Races::RANK_TYPE_PURPLE_CARDE: return &Scores::purple;
    case Races::RANK_TYPE_TIMES: return &Scores::summons;
    case Races::RANK_TYPE_STAR_NUMS: return &Scores::stars;
    case Races::RANK_TYPE_ORANGE_CARDE: return &Scores::orange;
    default: return nullptr;
    }
}

List<SCMD1306Node> rivalRows(int Scores::*score) {
    // The file is read and parsed on the first call only, and the rivals then stay in memory.
    static const auto& rivals = forever(new auto(fromValue<std::vector<Rival>>(dataFiles::read("summonRivals.json"))));
    List<SCMD1306Node> rows;
    for (const auto& [id, scores] : rivals)
        rows.push_back(timedRanks::rivalRow(id, scores.*score));
    return rows;
}

const OnHeroSummoned count([](Session& session, int star) {
    Kept<Scores> scores(session, "summonRace");
    ++scores.summons;
    scores.stars += star;
    // The comparison counts as 1 or 0. A hero of four stars thus adds 1 summon, 4 stars and 1
    // purple, and leaves orange as it is.
    scores.purple += star == purpleStar;
    scores.orange += star == orangeStar;
});

const Rule tellRanking(1306, [](Session& session, const Request& request) {
    const Int16 rankType = request.as<CCMD1306>().a_type;
    const auto score = scoreOf(rankType.value);
    if (!score)
        return;
    const Scores own = Kept<Scores>(session, "summonRace");
    // The prize mark is told only with the orange ranking; for the other three it is always false.
    session.send(1306, SCMD1306{rankType, score == &Scores::orange && own.prizeTaken,
                                timedRanks::of(session, rivalRows(score), own.*score)});
});

const Rule claim(1310, [](Session& session, const Request& request) {
    const int rankType = request.as<CCMD1310>().a_rankType.value;
    if (!scoreOf(rankType))
        return;
    Kept<Scores> own(session, "summonRace");
    // Only the orange race has a prize to claim here. It takes at least one orange hero, whatever
    // the account's rank, and can be had once.
    if (rankType != Races::RANK_TYPE_ORANGE_CARDE || own.orange == 0 || own.prizeTaken)
        return session.refuse("There is no prize for you to claim.");
    // From here on a second claim is refused by the check above.
    own.prizeTaken = true;
    // The result is used without a check, so the table must have a row for the orange race.
    const int gift = sampleTables::find("LoadJIT/yl_call_active.xml", &PrizeRow::type, rankType)->gift_id;
    gifts::give(session, gifts::contentsOf(gift));
    session.send(9002, SCMD9002{.a_ErrCode = prizeTakenCode});
});

} // namespace
