/*
 * Paints a raid from its model and sends the player's taps to the controller or its automatic
 * modes. The pool and activation hooks tell the controller when the page is taken, shown and left,
 * and the controller answers with updates. Some of these can come before the layout is there, so
 * updateBoss and the two countdown updates test for it first.
 */
#include "raids/timed/BossRaidPage.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/fraction.h"
#include "raids/bossFaceRules.h"
#include "raids/timed/BossRaidCtrl.h"

void BossRaidPage::onInitView() {
    phase = t("_N_label_sjsj");
    restTime = t("_N_label_timmer1");
    coolDown = t("_N_label_timmer2");
    // The width in the layout is that of a full bar, so it must be read before the next line sets
    // it to 0.
    fullBar = q("_N_canvas_blood")->width();
    q("_N_canvas_blood")->setWidth(0);
    for (const char* tick : {"_N_canvas_confirm1", "_N_canvas_confirm2"})
        q(tick)->touchable = false;

    bindTouchEvent("_N_btn_zhandou", {&controller, &BossRaidCtrl::requestAttackBoss});
    bindTouchEvent("_N_btn_qcCD", {&controller, &BossRaidCtrl::requestClearCD});
    bindTouchEvent("_N_btn_ckpm", {&controller, &BossRaidCtrl::openRanks});
    bindTouchEvent("_N_btn_pmjl", {&controller, &BossRaidCtrl::openAwards});
    bindTouchEvent("_N_canvas_quan1", {&controller.modes, &AutoModes::toggleClearing});
    bindTouchEvent("_N_canvas_quan2", {&controller.modes, &AutoModes::toggleFighting});

    // A clearTimes that ran before the text fields were found has written nothing, so it is done
    // again here.
    clearTimes();
}

void BossRaidPage::listen(Listening& on) {
    on.event(controller.raid, BossRaidManager::MODES_CHANGE, {this, &BossRaidPage::showModes});
}

void BossRaidPage::OnGetFromPool() {
    clearTimes();
    controller.onPageTaken();
}

void BossRaidPage::onActive() {
    // Shows what the model already knows, without waiting for the server's next answer.
    updateBoss();
    showModes();
    controller.onPageActive();
}

void BossRaidPage::askServer() {
    controller.requestState();
}

void BossRaidPage::OnPutIntoPool() {
    controller.onPageLeft();
}

void BossRaidPage::updateBoss() {
    const std::optional<RaidBoss>& boss = controller.raid.boss;
    if (!skin() || !boss)
        return;
    showBoss(*boss);
    setText("_N_label_zdlnum", healthText(boss->health, boss->fullHealth));
    // With a full bar of 200 and 30 of 120 health left, the width becomes 50.
    q("_N_canvas_blood")->setWidth(fullBar * fraction(boss->health, boss->fullHealth));
}

void BossRaidPage::showFace(const BossFace& face) {
    setText("_N_label_bossname", face.name);
    bitmap("_N_icon_bossicon")->load(face.head);
}

void BossRaidPage::updateScore(int merit, int rank) {
    setText("_N_label_gxnum", std::to_string(merit));
    setText("_N_label_pmnum", std::to_string(rank));
}

void BossRaidPage::updateRestTime(const std::string& timeLeft) {
    // This test covers phase too, since onInitView finds it before restTime.
    if (!restTime)
        return;
    const BossRaidManager& raid = controller.raid;
    phase->setText(LanguageConfig::Get(raid.isStart() ? raid.terms().texts.endsIn : raid.terms().texts.startsIn));
    restTime->setText(timeLeft);
}

void BossRaidPage::updateCD(const std::string& timeLeft) {
    if (coolDown)
        coolDown->setText(timeLeft);
}

void BossRaidPage::clearTimes() {
    updateRestTime("00:00:00");
    updateCD("00:00");
}

void BossRaidPage::showModes() {
    setShown("_N_canvas_confirm1", controller.raid.isAutoCd());
    setShown("_N_canvas_confirm2", controller.raid.isAutoFight());
}
