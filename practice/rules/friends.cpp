// Friends among the cast, and the energy that goes to and fro.
#include "net/records/friends.h"

#include "practice/cast.h"
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/achievements.h"
#include "practice/rules/economy.h"
#include "practice/rules/guilds.h"
#include "practice/rules/rankings.h"
#include "practice/rules/textSearch.h"
#include "practice/rules/vip.h"
#include "social/friends/FriendProxy.h"

#include <algorithm>

namespace {

constexpr int energyOfAGift = 5;
constexpr Millis timeToGiveBack = 4000;

bool has(const List<int>& ids, int id) {
    return std::ranges::count(ids, id) > 0;
}

// The lists hold ids of cast players. givesBack is the one who answers a gift with a gift, and 0
// stands until one is set.
struct Circle {
    List<int> friends, blocked;
    List<int> waiting, given; // today's gifts, by the other player
    int givesBack = 0;
};
BOOST_DESCRIBE_STRUCT(Circle, (), (friends, blocked, waiting, given, givesBack))

SCMDFriendVo entryOf(Session& session, const Circle& circle, const cast::Player& player) {
    return {.a_roleId = player.id,
            .b_sourceId = player.head,
            .c_roleName = player.name,
            .d_roleLevel = player.level,
            .e_sex = player.sex,
            .g_queue = guilds::standingOf(session, player.id).h_honour,
            .h_state = has(circle.blocked, player.id) ? FriendType::FRIEND_TYPE_BLACK : FriendType::FRIEND_TYPE_FRIEND,
            .i_zengSongState = has(circle.given, player.id),
            .j_lingQuState = has(circle.waiting, player.id)};
}

// Goes through the cast and not through the lists, so the entries come in the cast's order, and an
// id that the cast doesn't have is left out. Blocked players are told as well, with their own
// state.
void pushList(Session& session) {
    const Kept<Circle> circle(session, "friends");
    SCMD1800 list;
    for (const cast::Player& player : cast::players())
        if (has(circle.friends, player.id) || has(circle.blocked, player.id))
            list.a_list.push_back(entryOf(session, circle, player));
    session.send(1800, list);
}

void pushGifts(Session& session) {
    const Kept<Circle> circle(session, "friends");
    SCMD1809 gifts;
    for (const int id : circle.friends)
        gifts.a_list.push_back({id, has(circle.waiting, id)});
    session.send(1809, gifts);
}

void giveBack(Session& session) {
    Kept<Circle> circle(session, "friends");
    circle.waiting.push_back(circle.givesBack);
    // pushGifts opens the circle for itself, so the new gift has to be in the state before that
    // call, or the client would be told the old list.
    circle.writeNow();
    pushGifts(session);
}

// On null the refusal is already sent, and the caller has only to return.
const cast::Player* playerOrRefuse(Session& session, const Request& request) {
    const cast::Player* player = cast::find(request.as<Int32>().value);
    if (!player)
        session.refuse("There is no such player.");
    return player;
}

const Rule askList(1800, [](Session& session, const Request&) { pushList(session); });
const Rule askGifts(1809, [](Session& session, const Request&) { pushGifts(session); });
// The whole list is pushed because its entries say both whom the player has given to and whose
// gift waits, while 1809 tells only the latter.
const OnNewDay renewGifts(pushList);

const Rule askDetails(1801, [](Session& session, const Request& request) {
    const cast::Player* player = playerOrRefuse(session, request);
    if (!player)
        return;
    const SCMD1301Node standing = guilds::standingOf(session, player->id);
    const std::optional<guilds::Guild> guild = guilds::of(session, player->id);
    // The experience is made from the id and stays between 1 and 9, below the total of 10: id 23
    // has 23 % 9 = 5 and shows 6.
    session.send(1801, SCMDFriendInfo{.a_roleId = player->id,
                                      .b_currExp = 1 + player->id % 9,
                                      .c_totalExp = 10,
                                      .h_miGongNum = standing.i_explorationRate / 100,
                                      .j_gongHui = guild ? guild->name : "",
                                      .k_time = standing.j_last_login,
                                      .l_name = player->name,
                                      .m_rank = rankings::placeByPower(session, player->id),
                                      .n_headmanName = withNickname(
                                          heroTables::templateOf(player->team.front().cfgId)->name, player->name)});
});

const Rule search(1804, [](Session& session, const Request& request) {
    const auto wanted = request.as<std::string>();
    const Kept<Circle> circle(session, "friends");
    SCMD1804 found;
    for (const cast::Player& player : cast::players()) {
        if (!nameContains(player.name, wanted) || has(circle.blocked, player.id))
            continue;
        // The values are taken from the list's entry so that both views agree. This record has
        // them in another order, with g_queue before e_sex.
        const SCMDFriendVo is = entryOf(session, circle, player);
        found.a_list.push_back({player.id, is.b_sourceId, is.c_roleName, is.d_roleLevel, is.g_queue, is.e_sex,
                                is.i_zengSongState, is.j_lingQuState});
    }
    session.send(1804, found);
});

const Rule give(1807, [](Session& session, const Request& request) {
    const cast::Player* player = playerOrRefuse(session, request);
    if (!player)
        return;
    Kept<Circle> circle(session, "friends");
    // Someone who is already in the given list gets no second gift, and a blocked player gets none
    // at all.
    if (has(circle.given, player->id) || has(circle.blocked, player->id))
        return session.refuse("You can't give this player any more energy today.");
    // This comes before entryOf below, so that a new friend's entry already shows the gift as
    // given.
    circle.given.push_back(player->id);
    // A gift to someone who isn't a friend yet makes him one, and the client learns of the friend
    // before it gets the gift's answer.
    if (!has(circle.friends, player->id)) {
        circle.friends.push_back(player->id);
        session.send(1805, entryOf(session, circle, *player));
    }
    session.send(1807, SCMD1807{player->id});
    achievements::countGift(session);
    if (player->id == circle.givesBack)
        session.later(timeToGiveBack, {nullptr, [&session] { giveBack(session); }});
});

const Rule take(1808, [](Session& session, const Request& request) {
    const int giver = request.as<Int32>().value;
    // The use is counted only after a gift was found, so asking for one that isn't there costs
    // nothing of the day's limit.
    if (!vip::hasUsesLeft(session, VIPTypeDefine::RECEIVE_POWER_TYPE))
        return session.refuse("You have claimed all the gifts that your VIP level allows today.");
    Kept<Circle> circle(session, "friends");
    // This removes every entry of the giver, while the energy is paid once for the claim.
    if (std::erase(circle.waiting, giver) == 0)
        return session.refuse("No gift of this player is waiting.");
    vip::countUse(session, VIPTypeDefine::RECEIVE_POWER_TYPE);
    purse::add(session, Currency::energy, energyOfAGift);
    session.send(1808, SCMD1808{giver});
});

} // namespace
