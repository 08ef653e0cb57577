/*
 * Renames the guild for diamonds. The confirm button runs askThePrice, which tidies the typed name
 * and turns it away if it is the untouched hint, the present name, empty or refused by checkName.
 * Only then comes the question about the price, and a yes leads to rename, which sends the
 * request.
 */
#include "guild/joining/GuildNameChangeView.h"

#include "core/display/PopKey.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "guild/GuildManager.h"
#include "guild/guildRules.h"
#include "pages/rechargeQuestion.h"
#include "tips/priceQuestion.h"
#include "tips/warn.h"
#include "ui/widgets/HintedInput.h"

namespace {

constexpr int hintText = 1868, emptyNameText = 1869, sameNameText = 1871;
constexpr int priceValue = 193;
constexpr std::size_t longestNewName = 10;

int price() {
    return EntryMgr::getInstance().getSysInt(priceValue);
}

} // namespace

void GuildNameChangeView::init() {
    PopWindow::init();
    setUp({.key = PopKey::GUILD_CHANGENAME,
           .layout = "guild/guild_changename.ui",
           .style = PopManager::WIN_TYPE_PART_SCREEN1,
           .veil = Veil::dark,
           .closeButton = "_N_btn_no"});
}

void GuildNameChangeView::onInitView() {
    nameInput = HintedInput::over(*t("_N_label_name"), LanguageConfig::Get(hintText));
    nameInput->name = "newName";
    nameInput->maxChars = longestNewName;
    setText("_N_label_cost", std::to_string(price()));
    bindTouchEvent("_N_btn_yes", {this, &GuildNameChangeView::askThePrice});
}

void GuildNameChangeView::onOpen() {
    nameInput->showHint();
}

void GuildNameChangeView::askThePrice() {
    // An untouched field returns the hint as its text, so this equality means that nothing was
    // typed.
    if (nameInput->text() == LanguageConfig::Get(hintText))
        return;
    const std::string newName = guildRules::withoutWhiteSpace(nameInput->text());
    // The player sees the name just as it will be sent.
    nameInput->setText(newName);
    const std::optional<SCMD1110>& guild = GuildManager::getInstance().myGuildInfo();
    // Without guild info there is no name to compare with, and the check is skipped.
    if (guild && guild->d1_guildName == newName)
        return warn(sameNameText);
    if (newName.empty())
        return warn(emptyNameText);
    if (!guildRules::checkName(newName))
        return;
    // The callback holds its own copy of the name, since the answer comes after this method has
    // returned.
    askDiamondPrice(price(), {this, [this, newName] { rename(newName); }});
}

void GuildNameChangeView::rename(const std::string& newName) {
    if (hasDiamondsOrAsks(price()))
        GuildController::getInstance().toChangeGuildName(newName);
    // The window closes whether or not the request went out.
    close();
}
