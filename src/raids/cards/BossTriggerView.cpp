/*
 * Offers the player a discovered boss, whose data comes in two steps: `offer` sets the id and
 * `setInfo` brings the details. Either may happen before the skin is there, so both store first
 * and draw only if they can; `onInitView` draws whatever has come by then. Both buttons send
 * RETURN to whoever holds the view, and the attack button also requests the fight.
 */
#include "raids/cards/BossTriggerView.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/fraction.h"
#include "raids/bossFaceRules.h"
#include "raids/cards/specialMark.h"
#include "raids/discovered/BossAttackController.h"
#include "raids/discovered/BossAttackEvent.h"

namespace {

constexpr int foundText = 1314, attackText = 1315, laterText = 1316, beforeHealthText = 821, untilItLeavesText = 820;
constexpr double fullBar = 270;

} // namespace

void BossTriggerView::init() {
    ModuleBaseView::init();
    setUiRPath("bossAttack/bossAttack_trigger.ui");
}

void BossTriggerView::onInitView() {
    bitmap("_N_canvas_bottom_32")->load("Assets/singleTexture/contentbg/23.png");
    setText("_N_label_boss_1", LanguageConfig::Get(foundText));
    setText("_L_btn_fqtx", LanguageConfig::Get(attackText));
    setText("_L_btn_rtym", LanguageConfig::Get(laterText));
    bindTouchEvent("_L_btn_fqtx", {this, &BossTriggerView::attack});
    bindTouchEvent("_L_btn_rtym", {this, [this] { dispatchEventWith(RETURN); }});
    bindTouchEvent("_L_btn_btn1", {&BossAttackController::getInstance(), &BossAttackController::clearCD});
    // A change of the cool-down redraws its own controls alone and leaves the boss and its timer
    // as they are.
    GameDispatcher::addNotify(BossAttackEvent::BOSS_ATTACK_CD_CHANGE, {&coolDown, &BossCoolDown::update});
    showBoss();
}

void BossTriggerView::offer(int bossId) {
    offered = bossId;
    // Dropped at once, so that the details of the boss before are not shown for the new one.
    info.reset();
    if (skin())
        showBoss();
}

// Needs `offer` first, since the ids must agree: after `offer(8)`, a late record of boss 7 changes
// nothing.
void BossTriggerView::setInfo(const SCMD2201& boss) {
    if (boss.a_bossId != offered)
        return; // of an earlier result
    info = boss;
    if (skin())
        showBoss();
}

void BossTriggerView::showBoss() {
    // Without details an empty record runs through the same lines, so that they overwrite what an
    // earlier boss left in the view.
    const SCMD2201 boss = info.value_or(SCMD2201{});
    const BossFace face = BossFace::ofGroup(boss.b_monsterGroupId);
    setText("_L_label_bossname", face.name);
    setText("_L_label_lv", face.levelAfter(LanguageConfig::phrase("Level.")));
    bitmap("_L_icon_bossicon")->load(face.head);
    showSpecialMark(*bitmap("_N_teshuboss"), boss.f_bosstype);
    // The bar is 270 wide when full: a boss with 120 of 500 gets 64.8.
    q("_L_canvas_zdl")->setWidth(fullBar * fraction(boss.d_power, boss.e_totalPower));
    coolDown.update();

    if (!info) {
        // Stopped before the label is cleared, as a countdown still running would write its time
        // there again.
        timeLeft.stop();
        return clearTxt(t("_L_label_bosszl"), t("_L_label_timer2"));
    }
    setText("_L_label_bosszl", LanguageConfig::Get(beforeHealthText) + healthText(boss.d_power, boss.e_totalPower));
    timeLeft.start(t("_L_label_timer2"), boss.c_time,
                   {.wording = [](const std::string& time) { return time + LanguageConfig::Get(untilItLeavesText); }});
}

void BossTriggerView::attack() {
    dispatchEventWith(RETURN);
    // Goes by the offered id and not by `info`, so the attack also works before the details have
    // come.
    BossAttackController::getInstance().sendFightRequest(offered);
}
