/*
 * Fills one row of the fight-point list from a player's record, rewriting every label at each call
 * of showItem so that nothing of an earlier player stays.
 */
#include "social/ranks/RankFPItem.h"

#include "core/assets/heroPictures.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/lineup/YLSeeOtherCtrl.h"
#include "ui/view/placeMedal.h"

namespace {

constexpr int guildText = 363;

} // namespace

void RankFPItem::onInitView() {
    // The account is read at the tap, so one binding serves whichever player the row holds by
    // then.
    bindTouchEvent("player", {this, [this] { YLSeeOtherCtrl::getInstance().seeOtherInfo(data()->b_accountId); }});
    ItemCell::onInitView();
}

void RankFPItem::showItem(const SCMD1305Node& player) {
    name = "place" + player.a_rank.toString();
    showPlace(*this, player.a_rank.value, "_L_label_rank");
    bitmap("_L_head")->load(heroPictures::headOfAnother(player.f_pic.value));
    setText("_L_label_name", player.c_name);
    setText("_L_label_lv", "Lv." + player.e_lv.toString());
    // Without a guild the whole label is blank, prefix included.
    setText("_L_label_guild", player.d_guild_name.empty() ? "" : LanguageConfig::Get(guildText) + player.d_guild_name);
    setText("_L_label_point", std::to_string(player.g_point));
}
