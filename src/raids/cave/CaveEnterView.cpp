/*
 * The page in front of the maze, from which the player goes in or starts over from the first
 * floor. Both buttons test the cave's gate before anything else. The numbers come from `CaveMgr`
 * and are drawn on `CAVE_BLOCK_CHANGE`, which `CaveCtrl` sends once it has stored a reply.
 */
#include "raids/cave/CaveEnterView.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "raids/cave/CaveCtrl.h"
#include "raids/cave/CaveInstance.h"
#include "raids/cave/CaveMgr.h"
#include "raids/cave/caveQuestion.h"
#include "tips/ifUnchanged.h"

namespace {

constexpr int cavePicture = 26, caveGate = 25;

void enter() {
    if (EntryMgr::getInstance().checkOpenAndShowTip(caveGate))
        GameDispatcher::sendNotify(CaveInstance::SHOW_CAVE_VIEW);
}

// A function and not a number, so that `ifUnchanged` can read the count again when the answer
// comes.
int resetsLeft() {
    return CaveMgr::getInstance()._reset_times;
}

// If the question was put with 2 resets left and 1 is left at the answer, nothing is reset; this
// runs again from the gate's test and asks anew.
void offerReset() {
    if (EntryMgr::getInstance().checkOpenAndShowTip(caveGate))
        askInTheCave("确定重置到第一层？",
                     ifUnchanged(&resetsLeft, {&CaveCtrl::getInstance(), &CaveCtrl::reset}, &offerReset));
}

} // namespace

void CaveEnterView::init() {
    ContentView::init();
    setBackgroundKey(cavePicture);
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("cave/cave_enter.ui");
}

void CaveEnterView::onInitView() {
    bindTouchEvent("_N_btn_enter", &enter);
    bindTouchEvent("_N_btn_refresh", &offerReset);
}

void CaveEnterView::listen(Listening& on) {
    on.notification(CaveInstance::CAVE_BLOCK_CHANGE, {this, &CaveEnterView::showProgress});
}

// Floor and monster counts each have a label for the present value and one for the maximum.
void CaveEnterView::showProgress() {
    const CaveMgr& cave = CaveMgr::getInstance();
    setText("_N_lbl_cs1", std::to_string(cave._level));
    setText("_N_lbl_cs2", std::to_string(cave._max_level));
    setText("_N_lbl_monster1", std::to_string(cave._mon));
    setText("_N_lbl_monster2", std::to_string(cave._max_mon));
    setText("_N_lbl_refresh_time", LanguageConfig::phrase("剩余重置次数:{0}", cave._reset_times));
}
