/*
 * Draws the tower's page from `emblemTower()` and keeps no copy of the floor, the price or the
 * champion. `onInitView` builds the strip and the explore panels, and `askServer` requests the
 * slots and the free resets. Their notifications lead back to `showChampion` and `updateView`,
 * which read the model again. The main buttons go straight to `EmblemTowerCtrl`, where the checks
 * and warnings are.
 */
#include "towers/emblem/HZCopyView.h"

#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/lineup/YLSeeOtherCtrl.h"
#include "pages/ShowContentEvent.h"
#include "towers/emblem/EmblemTowerCtrl.h"
#include "towers/emblem/HZCopyEventDefine.h"
#include "towers/emblem/HZCopyMgr.h"
#include "towers/emblem/HZTowerCell.h"
#include "towers/emblem/championRules.h"
#include "towers/explore/ExplorePanels.h"
#include "towers/gem/GemCopyMgr.h"
#include "ui/virtual/CycleScrollPanel.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int background = 3;
constexpr int resetTargetText = 510, freeText = 512;
constexpr std::pair<std::string_view, int> captions[] = {
    {"_N_btn_fight", 1308},        {"_N_btn_chongzhi", 629}, {"_N_btn_change", 1242},  {"_N_btn_challenge_lei", 1307},
    {"_N_label_prizetitle", 1013}, {"_N_label_jf_1", 1306},  {"_N_label_cost_1", 216},
};

// A `b_hasHold` of 0 means that no player holds the slot. The head on the page is then a
// monster's, and there is no account whose line-up could be shown.
void showHoldersLineUp() {
    if (const SCMD2804* slot = championRules::slotInReach(); slot && slot->b_hasHold.value != 0)
        YLSeeOtherCtrl::getInstance().seeOtherInfo(slot->e_accountId.value);
}

} // namespace

void HZCopyView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setBackgroundKey(background);
    setUiRPath("copy/copy_hz_main.ui");
}

void HZCopyView::onInitView() {
    for (const auto& [controlName, text] : captions)
        setText(controlName, LanguageConfig::Get(text));
    strip = make<CycleScrollPanel>(HZTowerCell::width, HZTowerCell::height, q("_N_sp_container"));
    strip->setCellClass<HZTowerCell>();
    strip->setIsLockTouchMove(true);
    explore = add<ExplorePanels>();
    hide("_N_label_cost_1", "_N_canvas_sj", "_N_label_cost_2", "_N_canvas_zs"); // until the floor is known
    // Comes after `explore` is made, since the auto-fight button is bound to that very object.
    bindButtons();
}

void HZCopyView::bindButtons() {
    EmblemTowerCtrl* ctrl = &EmblemTowerCtrl::getInstance();
    bindTouchEvent("_N_btn_fight", {ctrl, &EmblemTowerCtrl::requestFight});
    bindTouchEvent("_N_btn_chongzhi", {ctrl, &EmblemTowerCtrl::requestReset});
    bindTouchEvent("_N_btn_challenge_lei", {ctrl, &EmblemTowerCtrl::toFightWithLeiZhu});
    bindTouchEvent("_N_btn_reward_view", {ctrl, &EmblemTowerCtrl::showChampions});
    bindTouchEvent("_N_btn_autofight", {explore.get(), &ExplorePanels::open});
    bindTouchEvent("_N_btn_change", {this, [] { ShowContentEvent::sendForKey(PopKey::HZ_COPY_JIFEN); }});
    bindTouchEvent("_L_bitmapex_head", {this, [] { showHoldersLineUp(); }});
}

void HZCopyView::listen(Listening& on) {
    on.notification(XMLEventDefine::AUTO_BATTLE_INFO_CHANGE, {this, &HZCopyView::updateView});
    on.notification(HZCopyEventDefine::HZRESETS_CHANGE, {this, &HZCopyView::updateView});
    on.notification(HZCopyEventDefine::HZLEIZHU_CHANGE, {this, &HZCopyView::showChampion});
    // The panels put their frame and close listeners on the page's own `Listening`; without this
    // call they would not follow the run.
    explore->listen(on);
}

void HZCopyView::onActive() {
    ContentView::onActive();
    updateView();
}

void HZCopyView::askServer() {
    EmblemTowerCtrl::getInstance().toGetLeiZhuArr();
    emblemTower().freeRestTimes.ask();
}

// Closes the panels so that the page does not come back from the pool with an old state open;
// `updateView` opens them again while auto mode is on. `explore` is null if the view was never
// built.
void HZCopyView::OnPutIntoPool() {
    if (explore)
        explore->close();
}

void HZCopyView::dispose() {
    // Null when the page goes before `onInitView` has run.
    if (strip)
        strip->removeEvent();
    ContentView::dispose();
}

// May be called by a notification before the layout is there, hence the check of the skin.
void HZCopyView::updateView() {
    if (!skin())
        return;
    // Stands before the return for a missing floor: `slotInReach` is null then, and the champion
    // is hidden instead of staying from an earlier draw.
    showChampion();
    const HZCopyVo* floor = emblemTower().freshCopyVo();
    // `requestReset` reads both values unchecked, so the button waits for both. It is set before
    // the return, so that a missing floor disables it too.
    setUsable(*b("_N_btn_chongzhi"), floor && emblemTower().freeRestTimes.isKnown());
    if (!floor)
        return;
    setText("_N_label_lv", floor->name);
    setText("_N_label_jf_2", std::to_string(floor->integral));
    setText("_N_label_prizeitem", floor->dropDes);
    showReset(*floor);
    strip->judgeFocus();
    // Brings the panels back when the page is shown during a run. Closing them is left to
    // `ExplorePanels` itself.
    if (GemCopyMgr::getInstance().AutoMode())
        explore->open();
}

// With a free reset left, the cost label holds the "free" text and the four price parts are
// hidden. With none left and a `resetCost` of 50, it reads "50" and they show. A count not yet
// known is taken as 0, so the price stands until the server answers. If `resetId` has no row, the
// target label is emptied.
void HZCopyView::showReset(const HZCopyVo& floor) {
    const HZCopyVo* target = emblemTower().getHzCopyVo(floor.resetId);
    setText("_N_label_cost_4", target ? LanguageConfig::Get(resetTargetText) + target->name : "");

    const bool isFree = emblemTower().freeRestTimes.last().value_or(0) != 0;
    setText("_N_label_cost_3", isFree ? LanguageConfig::Get(freeText) : std::to_string(floor.resetCost));
    for (const std::string_view part : {"_N_label_cost_1", "_N_canvas_sj", "_N_label_cost_2", "_N_canvas_zs"})
        setShown(part, !isFree);
}

void HZCopyView::showChampion() {
    const SCMD2804* slot = championRules::slotInReach();
    setShown("champion", slot != nullptr);
    // The head comes from `holderOf`, so a slot without a player shows its monsters' picture.
    if (slot)
        bitmap("_L_bitmapex_head")->loadFitted(championRules::holderOf(slot->a_leiZhuId.value).head);
}
