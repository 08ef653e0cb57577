/*
 * Shows the guild's details and notice and opens the pages that belong to it. Activation draws
 * what GuildManager holds already, askServer requests the details, and GUILD_INFO_CHANGE draws
 * them again. The last notice received is kept in shownNotice, so that such a redraw does not wipe
 * out a text being typed.
 */
#include "guild/main/GuildView.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "guild/GuildManager.h"
#include "guild/guildRules.h"
#include "pages/ShowContentEvent.h"
#include "tips/question.h"
#include "tips/warn.h"
#include "ui/widgets/HintedInput.h"

namespace {

constexpr int noNoticeText = 1748, sameNoticeText = 1751, emptyNoticeText = 1752, leaveQuestion = 594;
constexpr int treasureHuntGate = 30;
constexpr std::size_t longestNotice = 15;

// Each pair names a control and the id of its text; onInitView goes through them all, so a further
// fixed caption needs only a row here.
constexpr std::pair<const char*, int> guildCaptions[] = {
    {"_N_label_bg_1", 1347}, {"_N_label_bg_2", 1348}, {"_N_label_bg_3", 1079},
    {"_N_label_bg_4", 1349}, {"_N_label_bg_5", 1350}, {"_L_btn_hjyb_1", 1326},
    {"_R_btn_ckyb_1", 1008}, {"_B_btn_battle", 1095}, {"_B_btn_exit_1", 1351},
};

void openBorrowedHeroes() {
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::GUILD_CKYB), int{PopKey::GUILD_CKYB});
}

void openBattle() {
    ShowContentEvent::send(ContentType::TYPE_GUILD_BATTLE_MAIN, PopKey::UI_GUILD_BATTLE_MAIN);
}

void openBoss() {
    if (guildRules::checkGuild())
        ShowContentEvent::send(ContentType::TYPE_GUILD_BOSS, PopKey::GUILD_BOSS);
}

// Nothing is sent when the gate's check fails.
void openTreasureHunt() {
    if (EntryMgr::getInstance().checkOpenAndShowTip(treasureHuntGate))
        GameDispatcher::sendNotify(GuildEvent::SHOW_TREASURE_HUNT);
}

} // namespace

void GuildView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("guild/guild_main.ui");
}

void GuildView::onInitView() {
    for (const auto& [control, text] : guildCaptions)
        setText(control, LanguageConfig::Get(text));
    notice = HintedInput::over(*t("_N_label_gg"), LanguageConfig::Get(noNoticeText));
    notice->name = "notice";
    notice->maxChars = longestNotice;

    bindTouchEvent("_L_btn_hjyb_1", {this, [] { GameDispatcher::sendNotify(GuildEvent::SHOW_HJYB); }});
    bindTouchEvent("_N_btn_name_xg", {this, [] { GameDispatcher::sendNotify(GuildEvent::SHOW_CHANGENAME); }});
    bindTouchEvent("_R_btn_ckyb_1", &openBorrowedHeroes);
    bindTouchEvent("_B_btn_battle", &openBattle);
    bindTouchEvent("_B_btn_boss", &openBoss);
    bindTouchEvent("_B_btn_smbz", &openTreasureHunt);
    bindTouchEvent("_B_btn_exit_1", {this, &GuildView::askToLeave});
    bindTouchEvent("_N_btn_xg", {this, &GuildView::saveNotice});
}

void GuildView::listen(Listening& on) {
    on.notification(GuildEvent::GUILD_INFO_CHANGE, {this, &GuildView::showDetails});
    on.notification(GuildEvent::GUILD_HELP_INFO_CHANGE, {this, &GuildView::showRights});
}

void GuildView::onActive() {
    // With no notice remembered, showDetails is sure to write the guild's own, and a text left
    // unsaved on the last visit is gone.
    shownNotice.reset();
    showDetails();
    showRights();
}

void GuildView::askServer() {
    GuildController::getInstance().requestDetails();
}

void GuildView::onDeactive() {
    ContentView::onDeactive();
    // 0 stands for no caller; GuildPCYB hides its lending button when it takes over that value.
    GuildManager::getInstance().helpAccountId = 0;
}

// Runs with or without guild info. Without it, the crest, the labels and the notice are blanked,
// so that nothing of a former guild stays on view.
void GuildView::showDetails() {
    const std::optional<SCMD1110>& guild = GuildManager::getInstance().myGuildInfo();
    if (!guild) {
        bitmap("_N_bitmapex_icon_1")->clear();
        clearTxt(t("_N_label_guildname"), t("_N_label_leadername"), t("_N_label_membernumber"), t("_N_label_guildrank"),
                 t("_N_label_zongrongyu"), t("_N_label_zongmigong"));
        return notice->setText(""); // for there may be one
    }
    setText("_N_label_guildname", guild->d1_guildName);
    setText("_N_label_leadername", guild->c_bangzhuName);
    // Both counts are read as unsigned before they are joined, so 12 members of 30 show as 12/30.
    setText("_N_label_membernumber", std::to_string(guild->i_member.unsignedValue()) + "/" +
                                         std::to_string(guild->j_memberTotal.unsignedValue()));
    setText("_N_label_guildrank", guild->h_rank.toString());
    setText("_N_label_zongrongyu", std::to_string(guild->f_honour));
    setText("_N_label_zongmigong", std::to_string(guild->g_tansuo));
    bitmap("_N_bitmapex_icon_1")->autoSearchTexture(GuildManager::getGuildIconTextureName(guild->e_icon.value), "main");
    // The exchange stores the new notice and hands back the one before. After a reset that is no
    // value, which differs even from an empty notice, so the field is written. If "A" is followed
    // by "A" the field is left alone, and a following "B" replaces its text.
    if (std::exchange(shownNotice, guild->m_guildNotic) != guild->m_guildNotic) // or else he may be writing another
        notice->setText(guild->m_guildNotic.empty() ? LanguageConfig::Get(noNoticeText) : guild->m_guildNotic);
}

// The player's post decides over the field and both edit buttons together. It is looked up again
// at each GUILD_HELP_INFO_CHANGE, not only when the page opens.
void GuildView::showRights() {
    const bool mayEdit = guildRules::mayEditGuild(GuildManager::getInstance().post());
    notice->setEditable(mayEdit);
    setShown("_N_btn_xg", mayEdit);
    setShown("_N_btn_name_xg", mayEdit);
}

// The field is not rewritten here. When guild info with the new notice arrives, it differs from
// shownNotice, and showDetails writes it.
void GuildView::saveNotice() {
    // White space goes first, so a notice of blanks alone counts as empty.
    const std::string wanted = guildRules::withoutWhiteSpace(notice->typed());
    const std::optional<SCMD1110>& guild = GuildManager::getInstance().myGuildInfo();
    if (wanted.empty())
        warn(emptyNoticeText);
    else if (guild && guild->m_guildNotic == wanted)
        warn(sameNoticeText);
    else
        GuildController::getInstance().toGuildNotic(wanted);
}

void GuildView::askToLeave() {
    // Called without an account, removeMember is the player's own leaving; GuildRank passes an
    // account to expel somebody else.
    ask(LanguageConfig::Get(leaveQuestion), {this, [] { GuildController::getInstance().removeMember(); }});
}
