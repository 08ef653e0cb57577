// The rankings by power, honour and heroes, and the titles that follow from the places. Titles give no bonus here.
#include "practice/rules/rankings.h"

#include "net/records/titles.h"
#include "practice/game/Rule.h"
#include "practice/rules/guilds.h"
#include "practice/rules/heroes.h"
#include "practice/rules/plunder.h"
#include "practice/sampleTables.h"
#include "social/titles/TitleMgr.h"

namespace {

// Rows sent to the client; the ranking itself is longer.
constexpr int heroesListed = 20;

// One contender, with the values that the rankings are sorted by. The cast and the player share
// this form, so the code below need not tell them apart.
struct Rival {
    int id = 0;
    std::string name;
    int level = 0, head = 0;
    int plunders = 0; // won
    heroes::LineUp lineUp;
};

// The player comes last, so he loses every tie.
std::vector<Rival> everybody(Session& session) {
    // The cast's rows are worked out on the first call and copied in later ones; the player's are
    // read afresh each time. A cast member's robberies are a third of his level, rounded down:
    // level 31 has won 10.
    static const auto& theCast = forever(new auto([] {
        std::vector<Rival> all;
        for (const cast::Player& player : cast::players())
            all.push_back(
                {player.id, player.name, player.level, player.head, player.level / 3, heroes::lineUpOf(player)});
        return all;
    }()));
    std::vector<Rival> all = theCast;
    heroes::LineUp lineUp = heroes::lineUpOf(session);
    const int plunders = plunder::robberiesWon(session);
    const Value& state = session.state();
    all.push_back({state["userId"].toInt(), state["role"]["a_userName"].toText(), state["role"]["c_level"].toInt(),
                   state["role"]["f_headIcon"].toInt(), plunders, std::move(lineUp)});
    return all;
}

// Sorts from the highest score down and numbers the rows from 1. The sort is stable, so equal
// scores keep the order they came in, and they do not share a place: 50, 70, 70 become 70 first,
// 70 second, 50 third.
template <class Row>
List<Row> placed(List<Row> rows, int Row::*score) {
    std::ranges::stable_sort(rows, std::greater(), score);
    for (int place = 0; Row & row : rows)
        row.a_rank = ++place;
    return rows;
}

// Gives 0 for an account without a row. Where an account has several rows, as with heroes, the
// first found is its best, since the rows are sorted already.
int placeOf(const auto& rows, int accountId) {
    const auto row = std::ranges::find_if(rows, [=](const auto& one) { return one.b_accountId == accountId; });
    return row == rows.end() ? 0 : row->a_rank.value;
}

// Takes a plain function, so a lambda passed here cannot capture anything.
List<SCMD1305Node> byScore(const std::vector<Rival>& rivals, int (*scoreOf)(const Rival&)) {
    List<SCMD1305Node> rows;
    for (const Rival& rival : rivals)
        rows.push_back({.b_accountId = rival.id,
                        .c_name = rival.name,
                        .e_lv = rival.level,
                        .f_pic = rival.head,
                        .g_point = scoreOf(rival)});
    return placed(std::move(rows), &SCMD1305Node::g_point);
}

List<SCMD1305Node> byPower(const std::vector<Rival>& rivals) {
    return byScore(rivals, [](const Rival& rival) { return rival.lineUp.fightPoint(); });
}

// Each hero of a team has a row, so one player may hold several places.
List<SCMD1304Node> byHero(const std::vector<Rival>& rivals) {
    List<SCMD1304Node> rows;
    for (const Rival& owner : rivals)
        for (const heroes::Hero& hero : owner.lineUp.team) {
            const auto& [base, values] = hero;
            // The leading 0 is the place, which `placed` fills in. The score is the fight points
            // of a line-up holding just this hero. The values go by position and must follow the
            // order of the record's fields.
            rows.push_back({0, owner.id, owner.name, owner.level, base.b_mercCfgId, base.c_lv, values.h_att,
                            values.i_def, values.e_maxHp, heroes::LineUp{.team = {hero}}.fightPoint(),
                            values.r_lead_skill, values.s_aoyi_skill, values.j_str, values.k_int, values.l_aig,
                            base.i_advan_lv, values.o_skill, values.p_skills_level});
        }
    return placed(std::move(rows), &SCMD1304Node::j_point);
}

const Rule askPower(1305, [](Session& session, const Request&) {
    // Placed first and given guild names afterwards, which does not disturb the order. A player
    // without a guild keeps an empty name.
    List<SCMD1305Node> rows = byPower(everybody(session));
    for (guilds::Guild& guild : guilds::all(session))
        for (SCMD1305Node& row : rows)
            if (guild.member(row.b_accountId))
                row.d_guild_name = guild.name;
    session.send(1305, SCMD1305{0, 1, placeOf(rows, guilds::playerId(session)), rows});
});

const Rule askHonour(1302, [](Session& session, const Request&) {
    List<SCMD1302Node> rows;
    for (const Rival& rival : everybody(session)) {
        const SCMD1301Node is = guilds::standingOf(session, rival.id);
        rows.push_back(
            {0, rival.id, is.c_lev, is.e_name, is.f_bHelpNum, is.g_helpNuM, is.h_honour, is.i_explorationRate});
    }
    // The rows come in the order of `everybody`, which settles ties here too.
    rows = placed(std::move(rows), &SCMD1302Node::h_honour);
    session.send(1302, SCMD1302{0, 1, placeOf(rows, guilds::playerId(session)), rows});
});

const Rule askHeroes(1304, [](Session& session, const Request&) {
    SCMD1304 page{0, 1, 0, byHero(everybody(session))};
    // Looked up before the list is cut, so a player whose best hero is 35th still learns his
    // place.
    page.c_myRank = placeOf(page.d_rankList, guilds::playerId(session));
    // The minimum keeps a shorter list from being filled up with empty rows.
    page.d_rankList.resize(std::min<std::size_t>(page.d_rankList.size(), heroesListed));
    session.send(1304, page);
});

// Matches places with the title table: a title for places 2 to 3 goes to both. The holders come
// out ranking by ranking, and by rising place within each, which `pushTitles` relies on.
List<SCMD4803Info> titleHolders(Session& session) {
    List<SCMD4803Info> holders;
    const auto award = [&holders](int ranking, int place, int id, const std::string& name) {
        for (const TitleInfoVo& title : sampleTables::kept<TitleInfoVo>("LoadJIT/title.xml"))
            if (title.titleType == ranking && place >= title.minRank && place <= title.maxRank)
                holders.push_back({ranking, place, title.titleId, id, name});
    };
    const auto awardAll = [&award](int ranking, const auto& rows) {
        for (const auto& row : rows)
            award(ranking, row.a_rank.value, row.b_accountId, row.c_name);
    };
    const std::vector<Rival> rivals = everybody(session);
    awardAll(TitleInfoVo::POWER, byPower(rivals));
    awardAll(TitleInfoVo::ROBBING, byScore(rivals, [](const Rival& rival) { return rival.plunders; }));
    awardAll(TitleInfoVo::HEROES, byHero(rivals));
    // Guilds are not sorted here: their order in the list is their place.
    for (int place = 0; const guilds::Guild& guild : guilds::all(session))
        award(TitleInfoVo::GUILDS, ++place, guild.id, guild.name);
    return holders;
}

const Rule askHolders(4803,
                      [](Session& session, const Request&) { session.send(4803, SCMD4803{titleHolders(session)}); });

const Rule askOwnTitles(4800, [](Session& session, const Request&) { rankings::pushTitles(session); });

} // namespace

// Keeps the first holder of each ranking that is the player, which is his best place: with heroes
// at places 2 and 5, the title for 2 is sent.
void rankings::pushTitles(Session& session) {
    const int guildId = Kept<guilds::Membership>(session, "guild").id;
    List<SCMD4800Info> own;
    for (const SCMD4803Info& holder : titleHolders(session)) {
        // Holders of guild titles carry a guild's id, the others an account's.
        const int ownId = holder.a_titleType.value == TitleInfoVo::GUILDS ? guildId : guilds::playerId(session);
        // Comparing with the last entry is enough, because holders of one ranking stand together.
        if (holder.d_playerId.value == ownId && (own.empty() || own.back().a_titleType != holder.a_titleType))
            own.push_back({holder.a_titleType, holder.c_titleId});
    }
    session.send(4800, SCMD4800{own});
}

// Ranks everybody again on each call. An id that is neither the player's nor one of the cast gives
// 0.
int rankings::placeByPower(Session& session, int accountId) {
    return placeOf(byPower(everybody(session)), accountId);
}
