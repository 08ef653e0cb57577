/*
 * Draws the rows of the person and server rankings. When a row is built, `addRewardCard` puts a
 * reward card into the layout's icon slot; whenever the row gets a record, `showRank` finds that
 * card by name and fills it from the reward table. The player rows share their drawing and one
 * button, and the subclass decides whether that button supports the player or offers a challenge.
 */
#include "pvp/arena/ArenaRankItems.h"

#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "items/cards/RewardCard.h"
#include "pvp/arena/ArenaCtl.h"
#include "pvp/arena/ArenaManager.h"
#include "pvp/arena/arenaTexts.h"
#include "pvp/cards/serverLabel.h"
#include "ui/view/placeMedal.h"
#include "ui/view/setTexts.h"

namespace {

constexpr int supportsText = 1784, scoreText = 1850;

void addRewardCard(BaseView& row) {
    const Ref<RewardCard> card = make<RewardCard>();
    // The card takes the name of the element it replaces, as `showRank` looks it up by that name.
    card->name = "_N_bitmap_icon";
    card->showsContents = true;
    BaseView::replaceElement(card, row.q("_N_bitmap_icon"));
}

void showRank(BaseView& row, int rewardType, Int32 rank) {
    row.name = "rank" + rank.toString();
    showPlace(row, rank.value, "_N_label_rank");

    const ArenaRankRewardCfg* reward = ArenaManager::getInstance().getRewardCfg(rewardType, rank.value);
    const auto card = row.control<RewardCard>("_N_bitmap_icon");
    // Set in both cases, so a card hidden for a rank without a reward comes back when the row gets
    // a rank that has one.
    card->setVisible(reward != nullptr);
    if (reward)
        card->setReward({AwardType::item, reward->reward_id, reward->reward_num});
}

} // namespace

void ArenaPlayerItem::onInitView() {
    addRewardCard(*this);
    // `onButton` is virtual and gets the record held at the tap, so one binding here serves both
    // kinds of row.
    bindTouchEvent("_N_btn_challenge", {this, [this] { onButton(*data()); }});
    ItemCell::onInitView();
}

void ArenaPlayerItem::showItem(const SCMD5102Node& player) {
    showRank(*this, ArenaManager::RANK_REWARD_TYPE_PERSON, player.a_rank);
    setTexts(*this, {{"_N_label_nameserver", player.c_playerName + " " + serverText(player.g_serverID.value)},
                     {"_N_label_point", player.e_battlePoint.toString()},
                     {"_N_label_lv", LanguageConfig::phrase("Lv:{0}", player.f_level.toString())},
                     {"_N_label_zannum", LanguageConfig::Get(supportsText) + player.h_been_supported_nums.toString()}});
}

void ArenaSupportItem::onButton(const SCMD5102Node& player) {
    ArenaCtl::getInstance().reqSupport(player.b_playerID.value, player.g_serverID.value);
}

void ArenaPersonRankItem::showItem(const SCMD5102Node& player) {
    ArenaPlayerItem::showItem(player);
    const ArenaRankPointCfg* score = ArenaManager::getInstance().getPointCfg(player.a_rank.value);
    // A rank that no row of the point table covers leaves the label with its caption and no
    // number.
    setText("_N_label_jf", LanguageConfig::Get(scoreText) + (score ? std::to_string(score->point) : ""));
    const bool isMe = player.b_playerID.value == AccountInfo::id;
    // The button and the mark of my own row exclude each other. Both are set every time, so a row
    // that passes from me to another player shows the button again.
    setShown("_N_btn_challenge", !isMe);
    setShown("ownRow", isMe);
}

void ArenaPersonRankItem::onButton(const SCMD5102Node& player) {
    // A challenge is addressed by rank alone, whereas a support names the player and the server.
    ArenaCtl::getInstance().offerChallenge(player.a_rank.value);
}

void ArenaServerRankItem::onInitView() {
    addRewardCard(*this);
    ItemCell::onInitView();
}

void ArenaServerRankItem::showItem(const SCMD5103Node& group) {
    showRank(*this, ArenaManager::RANK_REWARD_TYPE_SERVER, group.a_rank);
    setTexts(*this, {{"_N_label_serverid", arenaTexts::groupServers(group)},
                     {"_N_label_servername", arenaTexts::groupNames(group)},
                     {"_N_label_5rank", arenaTexts::groupRanks(group)}});
}
