/*
 * Shows the discovered bosses and the cool-down on attacking them. onActive clears the page and
 * askServer requests new data. The answers come back as notifications of BossAttackManager, which
 * listen ties to showBosses and to coolDown.
 */
#include "raids/discovered/BossAttackView.h"

#include "battle/run/MinorController.h"
#include "raids/discovered/BossAttackController.h"
#include "raids/discovered/BossAttackEvent.h"
#include "raids/discovered/BossAttackManager.h"

void BossAttackView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("bossAttack/bossAttack_bossView.ui");
}

void BossAttackView::onInitView() {
    list = make<BossAttackList>(QVLayout{.ItemWidth = 592, .ItemHeight = 160, .PageSize = 3, .RowSpace = 6});
    replaceElement(list, q("list"));
    bindTouchEvent("_N_btn_btn3", {&BossAttackController::getInstance(), &BossAttackController::clearCD});
}

void BossAttackView::listen(Listening& on) {
    on.notification(BossAttackEvent::BOSS_ATTACK_LIST_CHANGE, {this, &BossAttackView::showBosses});
    on.notification(BossAttackEvent::BOSS_ATTACK_CD_CHANGE, {&coolDown, &BossCoolDown::update});
}

void BossAttackView::onActive() {
    // Both are hidden, so that neither an old list nor the notice of an empty one stands here
    // before showBosses runs.
    hide(list, "nothing");
    coolDown.update();
}

void BossAttackView::askServer() {
    BossAttackController::getInstance().sendBossListRequest();
    if (MinorController::getInstance().isFree()) // or else it would tell that the player has left his run
        BossAttackController::getInstance().sendCdInfoRequest();
}

void BossAttackView::showBosses() {
    const auto& bosses = BossAttackManager::getInstance().bossAttackList();
    // A list not yet received differs from an empty one: the first leaves the page as it is, the
    // second brings up the "nothing" notice.
    if (!bosses)
        return;
    list->setItems(*bosses, &SCMD2207Node::a_bossId);
    show(list);
    setShown("nothing", bosses->empty());
}
