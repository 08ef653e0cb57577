/*
 * Shows the closing rankings of guilds and players, with the player's own place and his guild's
 * above the data of `GuildBattleMgr`. It asks for both rankings through `GuildBattleCtrl` and
 * keeps no results itself: it is refreshed when the manager announces a change, and `fill` reads
 * everything anew.
 */
#include "guild/battle/GuildBattleEndView.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "guild/battle/GuildBattleCtrl.h"
#include "guild/battle/GuildBattleMgr.h"

namespace {

constexpr int titleText = 1546, guildsText = 1079, playersText = 1541, closeText = 1410;
constexpr int guildsPlaceText = 566, ownPlaceText = 567;
constexpr GuildBattleList::Shape guildRows{"guild/guild_battle_end.ui", 520, 5};
constexpr GuildBattleList::Shape playerRows{"guild/guild_battle_end.ui", 520, 10};

} // namespace

void GuildBattleEndView::init() {
    PopWindow::init();
    setUp({.key = PopKey::UI_GUILD_BATTLE_END,
           .layout = "guild/guild_battle_result.ui",
           .parents = {PopKey::MAINVIEW, PopKey::MINORFIGHT},
           .closeButton = "_N_btn_close_1",
           .closeText = closeText});
}

// The two lists are made here, and `fill` uses them without a null check, so this has to run
// before it.
void GuildBattleEndView::onInitView() {
    bitmap("_N_bitmap_bottom_1")->load("Assets/singleTexture/contentbg/23.png");
    setText("_N_bitmapEx_tansuoresult", LanguageConfig::Get(titleText));
    setText("_N_label_guildtitle", LanguageConfig::Get(guildsText));
    setText("_N_label_sefltitle", LanguageConfig::Get(playersText));
    guilds = GuildBattleList::over(q("finalGuilds"), guildRows);
    players = GuildBattleList::over(q("finalPlayers"), playerRows);
}

// The two rankings are requested by separate messages, so either may change alone, and each change
// refreshes the whole window.
void GuildBattleEndView::listen(Listening& on) {
    on.notification(GuildBattleInstance::GUILD_BATTLE_RANK_CHANGE, {this, &GuildBattleEndView::refresh});
    on.notification(GuildBattleInstance::GUILD_BATTLE_MY_RANK_CHANGE, {this, &GuildBattleEndView::refresh});
}

// The flag is set before the notification, so that a home page which redraws on it already finds
// the result seen.
void GuildBattleEndView::onOpen() {
    GuildBattleMgr::getInstance()._hasViewResult = true;
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_OPEN_CHANGE);
}

void GuildBattleEndView::askServer() {
    GuildBattleCtrl::getInstance().request_rank();
}

// Until the answers arrive, this shows what the manager already holds. Each place is simply
// appended to its label: with place 3, text 566 is followed by "3".
void GuildBattleEndView::fill() {
    const GuildBattleMgr& battle = GuildBattleMgr::getInstance();
    setText("_N_lable_guildrank", LanguageConfig::Get(guildsPlaceText) + std::to_string(battle._my_guild_rank));
    setText("_N_lable_selfrank", LanguageConfig::Get(ownPlaceText) + std::to_string(battle._my_rank));
    guilds->show(guildBattleRules::finalGuildRows(battle));
    players->show(guildBattleRules::finalPlayerRows(battle));
}
