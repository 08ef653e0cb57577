/*
 * Connects the arena's server commands, its model ArenaManager and its pages. Replies go to the
 * model, and the model's update events make this class request the lists again. Challenges and
 * support are sent only if the model allows them, and what costs diamonds passes through a price
 * question first. The listeners are added in the constructor, so an instance must exist before
 * replies can reach the model.
 */
#include "pvp/arena/ArenaCtl.h"

#include "battle/run/MinorController.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "net/CustomSocket.h"
#include "pvp/arena/ArenaManager.h"
#include "pvp/arena/ArenaRankingView.h"
#include "pvp/arena/ArenaServerRankView.h"
#include "pvp/arena/ArenaView.h"
#include "pvp/arena/arenaRules.h"
#include "tips/ifUnchanged.h"
#include "tips/priceQuestion.h"
#include "treasures/cards/FairyChangeView.h"

namespace {

constexpr int costText = 216, toClearText = 1813;
constexpr int payText = 1781, toChallengeText = 1812, challengeText = 1782;

// Until the base info has come, the target's rank stands in for the player's own. With own rank 15
// and target 12 the rule gets 15 and 12; without the info it gets 12 and 12.
int priceToChallenge(int rank) {
    const std::optional<SCMD5100>& mine = ArenaManager::getInstance().baseInfo();
    return arenaRules::challengePrice(EntryMgr::getInstance().getSysInt(arenaRules::challengePriceValue),
                                      mine ? mine->a_rank.value : rank, rank);
}

} // namespace

ArenaCtl::ArenaCtl()
    : ladder(PopKey::PVP_BEYOND_SERVER), personRanking(PopKey::PVP_RANK_PERSON, {.answersTab = false}),
      support(PopKey::PVP_RANK_PERSON, {.answersTab = false}), serverRanking(PopKey::PVP_RANK_SERVER),
      shop(PopKey::PVP_EXCHANGE) {
    // Two views share this key and neither answers the tab itself, so this listener decides which
    // one opens.
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::PVP_RANK_PERSON), {this, &ArenaCtl::openPersonRanking});
    hearServer();
}

void ArenaCtl::hearServer() {
    ArenaManager& arena = ArenaManager::getInstance();
    _Socket.addCmdListener(5100, {&arena, &ArenaManager::setBaseInfo});
    _Socket.addCmdListener(5101, {&arena, &ArenaManager::setChallengeList});
    _Socket.addCmdListener(5102, {&arena, &ArenaManager::setPersonRankList});
    _Socket.addCmdListener(5103, {&arena, &ArenaManager::setServerRankList});
    _Socket.addCmdListener(5104, {&arena, &ArenaManager::applyReports});
    _Socket.addCmdListener(5106, {&arena, &ArenaManager::applySupport});
    _Socket.addCmdListener(5107, {&arena, &ArenaManager::applyUpdate});
    // Unlike the other commands, this one bypasses the model: it leads straight into the pushed
    // fight scene.
    _Socket.addCmdListener(5105, {this, [](const SCMD5105& fight) {
                                      MinorController::getInstance().enterPushedScene(fight.a_sceneId.value);
                                  }});

    // One event, two requests: a change in the personal ranking also renews the list of opponents.
    arena.addEventListener(ArenaEvent::ARENA_PERSON_RANK_UPDATE, {this, &ArenaCtl::reqChallengeList});
    arena.addEventListener(ArenaEvent::ARENA_PERSON_RANK_UPDATE, {this, &ArenaCtl::reqPersonRankList});
    arena.addEventListener(ArenaEvent::ARENA_SERVER_RANK_UPDATE, {this, &ArenaCtl::reqServerRankList});
}

void ArenaCtl::reqClearCD() {
    send(5108);
    // Comes after the clearing request, since 5108 has no listener here and the new state is to
    // arrive with the base info.
    reqBaseInfo();
}

void ArenaCtl::reqChallenge(int rank, bool isUseDiamond) {
    // Checked when the request is sent, because time may have passed since the player was asked.
    if (ArenaManager::getInstance().canChallenge(isUseDiamond))
        MinorController::getInstance().askForFight(5105, CCMD5105{rank, isUseDiamond ? 1 : 0});
}

void ArenaCtl::reqSupport(int playerID, int serverID) {
    if (ArenaManager::getInstance().canSupport())
        send(5106, CCMD5106{playerID, serverID});
}

void ArenaCtl::offerToClearCD() {
    // Worked out from the cool-down left at the moment of asking.
    const int price = arenaRules::clearingPrice(EntryMgr::getInstance().getSysInt(arenaRules::minutePriceValue),
                                                ArenaManager::getInstance().challengeCD());
    askPrice({.type = SaleTip::DIAMOND,
              .money = std::to_string(price) + LanguageConfig::Get(toClearText),
              .content = LanguageConfig::Get(costText)},
             {this, &ArenaCtl::reqClearCD});
}

void ArenaCtl::offerChallenge(int rank) {
    // Checked before the question, so that a player who isn't free to fight isn't asked to pay.
    if (!MinorController::getInstance().isFreeOrWarns())
        return;
    // A function rather than a number, because the price depends on the player's own rank, which
    // can move while the question is open. The text shows the price of now; ifUnchanged gets the
    // function, the paid challenge, and this method again to ask anew at another price.
    const auto price = [rank] { return priceToChallenge(rank); };
    askPrice({.type = SaleTip::DIAMOND,
              .money = std::to_string(price()) + LanguageConfig::Get(toChallengeText),
              .content = LanguageConfig::Get(payText),
              .okLabel = LanguageConfig::Get(challengeText)},
             ifUnchanged(price, {this, [this, rank] { reqChallenge(rank, true); }},
                         {this, [this, rank] { offerChallenge(rank); }}));
}

void ArenaCtl::openPersonRanking() {
    // A player with a rank sees the ranking, anyone else the support view.
    if (ArenaManager::hasCompetency())
        personRanking.show();
    else
        support.show();
}
