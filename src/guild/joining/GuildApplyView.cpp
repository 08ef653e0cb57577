/*
 * Lets the player search for guilds, mark one and apply to it. `search` notes the typed words and
 * asks the server; when the guild list changes, `select` builds the rows anew from `GuildManager`.
 * All changes of the choice go through `select`, which keeps the rows, the join button and
 * `selected` in step.
 */
#include "guild/joining/GuildApplyView.h"

#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "guild/GuildManager.h"
#include "guild/guildRules.h"
#include "pages/ShowContentEvent.h"
#include "tips/warn.h"
#include "ui/widgets/HintedInput.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int searchHintText = 583, appliedText = 582, newGuildText = 1365, applyText = 1366;
constexpr std::size_t longestSearch = 7;
constexpr QVLayout rows{.ItemWidth = 595, .ItemHeight = 112, .PageSize = 3, .RowSpace = 4};

void openCreation() {
    if (guildRules::checkLevelForGuilds())
        ShowContentEvent::send(ContentType::TYPE_GUILD_CREATE, PopKey::GUILD_CREATE);
}

} // namespace

void GuildApplyView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("guild/guild_search.ui");
}

void GuildApplyView::onInitView() {
    searchInput = HintedInput::over(*t("_N_label_search_1"), LanguageConfig::Get(searchHintText));
    searchInput->name = "search";
    searchInput->maxChars = longestSearch;
    searchInput->entered.add({this, &GuildApplyView::search});
    list = make<GuildApplyList>(rows);
    list->onSelect({this, [this](const GuildChoice& row) { select(row.guild.a_guildId.value); }});
    replaceElement(list, q("_itemContainer"));

    setText("_L_btn_create_1", LanguageConfig::Get(newGuildText));
    setText("_R_btn_join_1", LanguageConfig::Get(applyText));
    bindTouchEvent("_N_bitmapex_mirror_1", {this, &GuildApplyView::search});
    bindTouchEvent("_L_btn_create_1", &openCreation);
    bindTouchEvent("_R_btn_join_1", {this, &GuildApplyView::apply});
}

void GuildApplyView::listen(Listening& on) {
    // Selects the present choice again, so it survives a new list if its guild is still there.
    on.notification(GuildEvent::GUILD_LIST_CHANGE, {this, [this] { select(selected); }});
}

void GuildApplyView::onActive() {
    searchInput->showHint();
    // Comes before `select`, though only `askServer` reads it: a fresh visit starts without the
    // last search or choice.
    searched.clear();
    select(std::nullopt);
}

void GuildApplyView::askServer() {
    hide("nothing");
    GuildController::getInstance().requestGuilds(searched);
}

void GuildApplyView::select(std::optional<int> guildId) {
    // `guildId` is a copy, so this reset does not lose it even when the caller passes `selected`
    // itself. The choice is set again only if the loop finds the guild; an empty `guildId` matches
    // none.
    selected.reset();
    std::vector<GuildChoice> choices;
    for (const SCMD1120Info& guild : GuildManager::getInstance().guildList()) {
        const bool isChosen = guild.a_guildId.value == guildId;
        choices.push_back({guild, isChosen});
        if (isChosen)
            selected = guildId;
    }
    setShown("nothing", choices.empty());
    setUsable(*b("_R_btn_join_1"), selected.has_value());
    list->setItems(std::move(choices), [](const GuildChoice& row) { return row.guild.a_guildId.value; });
}

void GuildApplyView::search() {
    searched = searchInput->typed();
    list->scroller().ScrollToTop();
    // The old rows stay until the new list comes, but without a choice, so `apply` has nothing to
    // send until a row is tapped.
    select(std::nullopt);
    askServer();
}

void GuildApplyView::apply() {
    // The level is checked first, so a player below it is warned even when no guild is chosen. A
    // missing choice alone ends without a word.
    if (!guildRules::checkLevelForGuilds() || !selected)
        return;
    GuildController::getInstance().applyTo(*selected);
    // Shown as soon as the request is sent, without waiting for the answer.
    warn(appliedText);
}
