/*
 * Seats the battle team in the strip and makes the way to the mates pulse. `TeamStrip` does the
 * drawing and asks `seats` and `pickerMode` for what is special here.
 */
#include "heroes/cards/MainMate1.h"

#include "heroes/lineup/YLMateMgr.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartManager.h"

void MainMate1::init() {
    TeamStrip::init();
    setUiRPath("main/main_mate1.ui");
}

void MainMate1::onInitView() {
    matesHint = q("_N_label_friend");
    bindTouchEvent(matesHint->name, {this, [this] { showOther(); }});
    TeamStrip::onInitView();
}

void MainMate1::blick(double a, bool phase) {
    TeamStrip::blick(a, phase);
    // The hint is null until the layout is built. An alpha of 1 ends a pulse that was under way.
    if (matesHint)
        matesHint->setAlpha(YLMateMgr::getInstance()._mainpageBlick ? a : 1);
}

TeamStrip::Seats MainMate1::seats() const {
    Seats seated;
    // Index 0 is kept for the captain wherever he comes in the order: A, captain, B are seated as
    // captain, A, B. Members beyond the fifth slot are left out.
    int nextMember = 1;
    for (const MercBaseInfo& hero : YLStartManager::getInstance().teamInOrder(MercBaseInfo::BATTLE_TEAM)) {
        if (hero.pos == MercBaseInfo::CAPTAIN_POS)
            seated.front() = hero;
        else if (nextMember < slotCount)
            seated[nextMember++] = hero;
    }
    return seated;
}

int MainMate1::pickerMode(int slot) const {
    return slot == 1 ? YLSelectInstance::MERC_SELECT_MAIN : YLSelectInstance::MERC_SELECT_SUB;
}
