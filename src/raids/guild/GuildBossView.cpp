/*
 * Adds the choice of a time slot and the rewards of the boss's level to the shared raid page. A
 * choice goes from a slot button through chooseSlot to the server. The controller stores the slot
 * that the server reports and announces it, and showChosenSlot then renews the label. The page
 * keeps no copy of its own: the slot is read from GuildBossManager, and whether the panel is open
 * from the panel's visibility.
 */
#include "raids/guild/GuildBossView.h"

#include "engine/display/Image.h"
#include "raids/bossFaceRules.h"
#include "raids/guild/GuildBossConfigView.h"
#include "raids/guild/GuildBossController.h"
#include "raids/guild/GuildBossManager.h"
#include "ui/view/TouchEventCheck.h"

namespace {

constexpr int ownMeritText = 1798, rankText = 1799;
constexpr int slotCount = 3;
constexpr std::string_view slotPanel = "slotPanel";

} // namespace

GuildBossView::GuildBossView() : BossRaidPage(GuildBossController::getInstance()) {}

void GuildBossView::init() {
    BossRaidPage::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("guildBoss/guildboss.ui");
}

void GuildBossView::onInitView() {
    setText("_N_label_gongxun", LanguageConfig::Get(ownMeritText));
    setText("_N_label_paiming", LanguageConfig::Get(rankText));
    bindTouchEvent("_N_btn_ba", {&GuildBossController::getInstance(), &GuildBossController::openLevels});
    setUpSlotPanel();
    BossRaidPage::onInitView();
}

void GuildBossView::setUpSlotPanel() {
    const Ref<Image> veil = makeVeil();
    // Lets the player close the panel by a touch beside its buttons.
    veil->addTouchListener({this, [this](TouchEvent& event) {
                                if (TouchEventCheck::isRelease(event))
                                    showSlotPanel(false);
                            }});
    // Index 0 puts the veil beneath the panel's other children. On top, it would take the touches
    // meant for the slot buttons.
    container(slotPanel)->addChildAt(veil, 0);
    bindTouchEvent("_N_btn_change_bossTime", {this, [this] { showSlotPanel(!q(slotPanel)->visible()); }});
    // Buttons count from 1 and activities from guildBossAIDI: index 2 gives "_N_btn_bosstime_3"
    // and activity 85. A fourth round would reach 86, which is no slot, and its button would have
    // no text.
    for (int index = 0; index < slotCount; ++index) {
        const std::string button = "_N_btn_bosstime_" + std::to_string(index + 1);
        const int slot = GuildBossManager::guildBossAIDI + index;
        setText(button, GuildBossManager::hoursOf(slot));
        // The slot is captured by value, since the variable is gone when the button is touched.
        bindTouchEvent(button, {this, [this, slot] { chooseSlot(slot); }});
    }
    showSlotPanel(false);
}

void GuildBossView::listen(Listening& on) {
    BossRaidPage::listen(on);
    on.notification(GuildBossManager::GUILDBOSS_SELECT_TIME_CHANGE, {this, &GuildBossView::showChosenSlot});
}

// The slot known so far is shown at once, without waiting for the answer to askServer.
void GuildBossView::onActive() {
    showChosenSlot();
    BossRaidPage::onActive();
}

void GuildBossView::askServer() {
    // Without arguments this asks for the slot and changes nothing.
    GuildBossController::getInstance().toGetOrSetIndex();
    BossRaidPage::askServer();
}

void GuildBossView::showBoss(const RaidBoss& boss) {
    showFace(BossFace::ofMonster(boss.id));
    // A monster that is not in the level table leaves the reward controls as they are. The frames
    // of this page start at "_N_canvas_table2", hence the 2.
    if (const GuildBossConfigVo* level = GuildBossManager::getInstance().getGuildBossConfigById(boss.id))
        showLevelRewards(*this, *level, "_N_canvas_table", 2);
}

void GuildBossView::showSlotPanel(bool wanted) {
    setShown(slotPanel, wanted);
}

void GuildBossView::chooseSlot(int slot) {
    showSlotPanel(false);
    // Choosing the slot already in force closes the panel and sends nothing.
    if (slot != GuildBossManager::getInstance().activityType)
        GuildBossController::getInstance().toGetOrSetIndex(CCMD1163::SET, slot);
}

void GuildBossView::showChosenSlot() {
    setText("_N_label_text1", GuildBossManager::hoursOf(GuildBossManager::getInstance().activityType));
}
