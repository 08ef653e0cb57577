/*
 * Fills the cells of the ladder's page, one server record to a cell: a player to challenge, or a
 * line about a past challenge. A tap on a player's button goes on to `ArenaCtl` with that player's
 * rank, while the colour and icon of a record follow from whether my account won it.
 */
#include "pvp/arena/ArenaLadderItems.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/YLStartManager.h"
#include "pvp/arena/ArenaCtl.h"
#include "pvp/arena/arenaRules.h"
#include "pvp/arena/arenaTexts.h"
#include "pvp/cards/serverLabel.h"
#include "ui/view/setTexts.h"

namespace {

constexpr int rankText = 1005;

} // namespace

void ArenaHeadItem::onInitView() {
    // The record is read at the tap, not when the handler is bound, so the rank sent is that of
    // the player the cell holds by then. False asks for a challenge without diamonds.
    bindTouchEvent("_N_btn_challenge",
                   {this, [this] { ArenaCtl::getInstance().reqChallenge(data()->a_rank.value, false); }});
    ItemCell::onInitView();
}

void ArenaHeadItem::showItem(const SCMD5101Node& player) {
    name = "rank" + player.a_rank.toString();
    setTexts(*this, {{"_N_label_serverid", serverText(player.g_serverID.value)},
                     {"_N_label_name", player.c_playerName},
                     {"_N_label_rank", LanguageConfig::Get(rankText) + player.a_rank.toString()},
                     {"_N_label_monster_lv", LanguageConfig::phrase("lv.{0}", player.f_level.toString())}});
    const MercInitCfgVo* hero = YLStartManager::getInstance().getMercInitCfgVo(player.d_ylCfgID.value);
    // The hero's row may be null, so the picture and the class each test it first.
    bitmap("_N_fighthead")->loadFitted(hero ? heroPictures::fight(hero->resId) : "");
    heroMarks::showClass(*c("_N_canvas_car"), hero ? hero->zhuanzhi : 0);
}

void ArenaRecordItem::showItem(const SCMD5104Node& record) {
    const bool won = arenaRules::isMyWin(record, AccountInfo::id);
    const double now = TimeMgr::getInstance().serverTimeSec();
    bitmap("_N_bitmap_resulticon")->load(won ? WIN_PATH : LOSE_PATH);
    t("_N_label_result")->setColor(won ? Color::COLOR_GREEN : Color::COLOR_RED);
    setTexts(*this, {{"_N_label_result", arenaTexts::recordLine(record, AccountInfo::id, now)}});
}
