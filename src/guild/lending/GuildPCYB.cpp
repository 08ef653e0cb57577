/*
 * Lets the player pick one of his heroes and lend it to the account that called. Activation takes
 * over the account and clears the choice; a tap goes through toggle, which changes only the chosen
 * id and has showHeroes build the rows anew from it.
 */
#include "guild/lending/GuildPCYB.h"

#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "guild/GuildManager.h"
#include "guild/board/ChatMgr.h"
#include "tips/warn.h"

namespace {

constexpr int headingText = 1367, progressText = 1368, lendText = 1369, chooseOneText = 587;

} // namespace

void GuildPCYB::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("guild/guild_send.ui");
}

void GuildPCYB::onInitView() {
    setText("_N_label_bg_2", LanguageConfig::Get(headingText));
    setText("_N_label_bg_1", LanguageConfig::Get(progressText));
    setText("_N_btn_btnHelp_1", LanguageConfig::Get(lendText));
    bindTouchEvent("_N_btn_btnHelp_1", {this, &GuildPCYB::lend});
    list = make<GuildPCYBList>(lendingRows);
    list->onSelect({this, &GuildPCYB::toggle});
    replaceElement(list, q("_itemContainer"));
}

void GuildPCYB::listen(Listening& on) {
    on.notification(GuildEvent::GUILD_HELP_INFO_CHANGE, {this, &GuildPCYB::updateView});
    on.notification(ChatMgr::CHAT_LIST_CHANGE, {this, &GuildPCYB::updateView}); // the call's progress
}

void GuildPCYB::onActive() {
    // This is a copy: GuildView sets the manager's value to 0 when it is deactivated, which leaves
    // this one alone.
    accountId = GuildManager::getInstance().helpAccountId;
    selected.reset();
    updateView();
}

void GuildPCYB::updateView() {
    // Without a caller the heroes can be looked at, but not lent.
    setShown("_N_btn_btnHelp_1", accountId != 0);
    setText("_N_label_number_1", GuildManager::getInstance().maxCost);
    showHeroes();
}

void GuildPCYB::showHeroes() {
    std::vector<HeroToLend> heroes;
    for (const GuildMercVo& hero : GuildManager::getInstance().getMyMercList())
        if (hero.kind())
            heroes.push_back({hero, hero.mercId == selected && !hero.isHelp});
    // The choice is dropped when its hero has left the list or has been lent meanwhile, so lend
    // cannot send an outdated id.
    if (std::ranges::none_of(heroes, &HeroToLend::selected))
        selected.reset();
    list->setItems(std::move(heroes), [](const HeroToLend& row) { return row.hero.mercId; });
}

void GuildPCYB::toggle(const HeroToLend& row) {
    if (row.hero.isHelp)
        return;
    // With hero 7 chosen, a tap on 7 clears the choice and a tap on 9 moves it to 9.
    selected = selected == row.hero.mercId ? std::nullopt : std::optional(row.hero.mercId);
    showHeroes();
}

void GuildPCYB::lend() {
    if (selected)
        GuildController::getInstance().lend(accountId, {*selected});
    else
        warn(chooseOneText);
}
