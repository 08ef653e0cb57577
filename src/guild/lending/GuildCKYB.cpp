/*
 * Lists the heroes that mates lend or offer to the player, with the summed cost of those he
 * accepted. Each activation and each GUILD_HELP_INFO_CHANGE runs updateView, which rebuilds the
 * page from GuildManager's list.
 */
#include "guild/lending/GuildCKYB.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "guild/GuildManager.h"

namespace {

constexpr int totalCostText = 1371, borrowedText = 1372, callText = 1326;

} // namespace

void GuildCKYB::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("guild/guild_yuanbingview.ui");
}

void GuildCKYB::onInitView() {
    setText("_N_label_txtCost", LanguageConfig::Get(totalCostText));
    setText("_N_label_bg_1", LanguageConfig::Get(borrowedText));
    setText("_N_btn_btnCallHelp", LanguageConfig::Get(callText));
    bindTouchEvent("_N_btn_btnCallHelp", {this, [] { GameDispatcher::sendNotify(GuildEvent::SHOW_HJYB); }});
    list = make<GuildCKYBList>(lendingRows);
    replaceElement(list, q("_itemContainer"));
}

void GuildCKYB::listen(Listening& on) {
    on.notification(GuildEvent::GUILD_HELP_INFO_CHANGE, {this, &GuildCKYB::updateView});
}

void GuildCKYB::updateView() {
    std::vector<GuildMercVo> heroes = GuildManager::getInstance().bHelpList();
    // The rows dereference kind() without a check, so heroes lacking one must go before the list
    // gets them.
    std::erase_if(heroes, [](const GuildMercVo& hero) { return !hero.kind(); });
    int totalCost = 0;
    // Offers add nothing: an accepted hero of cost 5 and an offered one of cost 7 give 5.
    for (const GuildMercVo& hero : heroes)
        totalCost += hero.hasAcceptHelp == CCMD1164::ACCEPT ? hero.cost() : 0;
    setText("_N_label_totalcost", std::to_string(totalCost));
    setShown("nothing", heroes.empty());
    // The heroes are moved away here, so the sum and the empty check have to come before.
    list->setItems(std::move(heroes), &GuildMercVo::mercId);
}
