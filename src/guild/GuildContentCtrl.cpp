/*
 * Opens the guild's pages and windows and decides who gets to see them. The guild tab leads to the
 * join page or the main page, depending on membership, and remembers a player who was left at the
 * join page. When membership arrives, that memory reopens the guild tab; otherwise a player
 * without a guild is moved off the members' pages. Ranks, construction and shop are checked for
 * membership each time they are opened.
 */
#include "guild/GuildContentCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "guild/GuildManager.h"
#include "guild/construction/GuildBuildView.h"
#include "guild/guildRules.h"
#include "guild/joining/GuildApplyView.h"
#include "guild/joining/GuildCreate.h"
#include "guild/joining/GuildNameChangeView.h"
#include "guild/lending/GuildCKYB.h"
#include "guild/lending/GuildHJYB.h"
#include "guild/lending/GuildPCYB.h"
#include "guild/main/GuildView.h"
#include "guild/members/GuildRank.h"
#include "guild/shop/GuildShopView.h"
#include "login/session/whenLoggedOut.h"
#include "pages/MainContent.h"
#include "pages/MainPanelHistory.h"
#include "tips/question.h"
#include "ui/modules/ModuleFactory.h"

namespace {

constexpr int guildGate = 7, lookForGuildQuestion = 611;
// These keys are taken out of the history of a player without a guild and recognised when one is
// the current panel. The members' pages with a slot here are looked at through their slots as
// well.
constexpr int membersPages[] = {PopKey::CHAT_APPLY, PopKey::CHAT_HELP,  PopKey::CHAT_PANEL,
                                PopKey::GUILD_CKYB, PopKey::GUILD_PCYB, PopKey::GUILD_BOSS};
// Such a slot leaves its tab to the listeners added in the constructor, so that a check or a
// choice can come before the page. The others keep the default.
constexpr PageOptions routed{.answersTab = false};

} // namespace

GuildContentCtrl::GuildContentCtrl()
    : joinPage(PopKey::GUILD, routed), mainPage(PopKey::GUILD, routed), createPage(PopKey::GUILD_CREATE),
      memberPage(PopKey::RANK, routed), constructionPage(PopKey::GUILD_BUILD, routed),
      shopPage(PopKey::GUILD_SHOP, routed), borrowedPage(PopKey::GUILD_CKYB), lendPage(PopKey::GUILD_PCYB),
      callWindow(), renameWindow() {
    ModuleFactory::getInstance().SetModuleController(PopKey::GUILD, &GuildController::getInstance());
    ModuleFactory::getInstance().SetModuleModel(PopKey::GUILD, &GuildManager::getInstance());
    // joinPage and mainPage share this key, so neither slot could answer the tab by itself;
    // openGuildUI chooses between them.
    answerTab(PopKey::GUILD, {this, &GuildContentCtrl::openGuildUI});
    answerTab(PopKey::GUILD_APPLY, {this, [this] { joinPage.show(); }});
    answerTab(PopKey::GUILD_MAIN, {this, [this] { mainPage.show(); }});
    answerTab(PopKey::RANK, {this, [this] { showToMembers(memberPage); }});
    answerTab(PopKey::GUILD_BUILD, {this, [this] { showToMembers(constructionPage); }});
    answerTab(PopKey::GUILD_SHOP, {this, [this] { showToMembers(shopPage); }});
    GameDispatcher::addNotify(GuildEvent::SHOW_HJYB, {this, &GuildContentCtrl::showHJYB});
    GameDispatcher::addNotify(GuildEvent::SHOW_CHANGENAME, {this, [this] { renameWindow->toggle(); }});
    GuildManager::getInstance().addEventListener(GuildManager::MEMBERSHIP_RECEIVED,
                                                 {this, &GuildContentCtrl::onMembership});
    // Otherwise the first membership of the next account would open the guild page unasked.
    whenLoggedOut({this, [this] { awaitsGuild = false; }});
}

void GuildContentCtrl::answerTab(int key, Handler<> open) {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(key), {this, [open] { open(); }});
}

// The flag is set anew at every opening, so a visit with a guild also clears it. Pages that no
// longer fit the membership leave the history, so that the way back does not lead to them.
void GuildContentCtrl::openGuildUI() {
    awaitsGuild = !GuildManager::getInstance().hasGuild();
    if (awaitsGuild) {
        joinPage.show();
        for (const int key : membersPages)
            MainPanelHistory::deleteOpenHistory(key);
    } else {
        MainPanelHistory::deleteOpenHistory(PopKey::GUILD_CREATE);
        mainPage.show();
    }
}

// Without a guild, only the join page and the one to found a guild are open.
bool GuildContentCtrl::showsMembersPage() const {
    // There may be no current panel, so it is tested before its key is read.
    const Ref<ContentView> shown = MainContent::getInstance().currentPanel();
    return (shown && std::ranges::count(membersPages, shown->key) > 0) || mainPage.get() || memberPage.get() ||
           constructionPage.get() || shopPage.get() || borrowedPage.get() || lendPage.get();
}

// This asks for the guild tab instead of showing joinPage directly, so the choice stays with
// openGuildUI.
void GuildContentCtrl::leaveMembersPages() {
    if (showsMembersPage())
        GuildController::getInstance().openJoinGuild();
}

void GuildContentCtrl::onMembership() {
    // The flag is cleared before the tab opens, because openGuildUI sets it again if there is
    // still no guild. The player then goes on waiting for the next membership.
    if (std::exchange(awaitsGuild, false))
        GuildController::getInstance().openJoinGuild();
    else if (!GuildManager::getInstance().hasGuild())
        leaveMembersPages();
}

void GuildContentCtrl::showToMembers(PageSlotBase& page) {
    if (guildRules::checkGuild())
        page.show();
}

// The gate comes first, so a player for whom the guild is not yet open gets its tip and not the
// question about joining. With a guild, asking a second time closes the window again.
void GuildContentCtrl::showHJYB() {
    if (!EntryMgr::getInstance().checkOpenAndShowTip(guildGate))
        return;
    if (GuildManager::getInstance().hasGuild())
        return callWindow->toggle();
    ask(LanguageConfig::Get(lookForGuildQuestion), {&GuildController::getInstance(), &GuildController::openJoinGuild});
}

// The slots have different types and share only their base, hence the explicit element type. The
// two windows are not page slots and are disposed separately; a new slot has to be added here by
// hand.
void GuildContentCtrl::disposeViewResource() {
    for (PageSlotBase* page : std::initializer_list<PageSlotBase*>{
             &joinPage, &mainPage, &createPage, &memberPage, &constructionPage, &shopPage, &borrowedPage, &lendPage})
        page->dispose();
    callWindow.dispose();
    renameWindow.dispose();
}
