// Each draw wins one of the rewards that are not taken yet. The day after the last is taken, the cards start afresh.
#include "net/records/dailyRewards.h"
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/gifts.h"
#include "practice/sampleTables.h"
#include "welfare/cardDraw/LoginRewardVo.h"

namespace {

constexpr int turn = 1;

struct Deck {
    // Draws still to be made, not those already made.
    int draws = 0;
    List<int> taken;
};
BOOST_DESCRIBE_STRUCT(Deck, (), (draws, taken))

std::vector<LoginRewardVo> untaken(const Deck& deck) {
    // A row leaves the list once its rewardId is in the deck. An empty result means that
    // everything is taken, which both draw and shuffle test for.
    std::vector<LoginRewardVo> rows = sampleTables::kept<LoginRewardVo>("LoadJIT/loginReward.xml");
    std::erase_if(rows, [&](const LoginRewardVo& row) { return std::ranges::count(deck.taken, row.rewardId) > 0; });
    return rows;
}

void sendDeck(Session& session, const Deck& deck) {
    SCMD3902 record{.a_currentTurn = turn, .b_nowGetNum = deck.draws};
    for (const int rewardId : deck.taken)
        record.c_hasGetList.push_back({rewardId});
    session.send(3902, record);
}

const Rule tellDeck(3902, [](Session& session, const Request&) { sendDeck(session, Kept<Deck>(session, "cardDraw")); });

// Both refusals come before any change, so a failed request costs no draw.
const Rule draw(3903, [](Session& session, const Request&) {
    Kept<Deck> deck(session, "cardDraw");
    const std::vector<LoginRewardVo> left = untaken(deck);
    if (deck.draws <= 0)
        return session.refuse(SCMD3903::ERROR_NO_DRAWS, "No draws left.");
    if (left.empty())
        return session.refuse(SCMD3903::ERROR_ALL_TAKEN, "No cards left.");
    const LoginRewardVo& won = Dice::of(session).pick(left);
    --deck.draws;
    deck.taken.push_back(won.rewardId);
    // A row that names goods is paid as a gift of its quality; any other row pays its own reward.
    rewards::give(session,
                  {won.goodsId > 0 ? gifts::payable(gifts::rewardFor(won.goodsId, won.quality)) : won.reward()});
    session.send(3903, SCMD3903{won.rewardId});
    // Sends the deck in hand, which already lacks the draw just spent and lists the card just won.
    sendDeck(session, deck);
});

const OnNewDay shuffle([](Session& session) {
    Kept<Deck> deck(session, "cardDraw");
    // A deck with cards left goes on into the new day as it is. Unspent draws are kept in either
    // case.
    if (untaken(deck).empty())
        deck.taken.clear();
    sendDeck(session, deck);
});

} // namespace
