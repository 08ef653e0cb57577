/*
 * Sends the alchemy requests and takes in the answers: a state goes straight to LianJiMgr, a
 * result is stored there, its crits are queued and an open page is redrawn. The queue is worked
 * off by a timer that floatNextCrit starts anew after each word.
 */
#include "items/alchemy/LianJiCtrl.h"

#include "core/color/Color.h"
#include "core/display/FlutterWordEffect.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "items/alchemy/LianJiMgr.h"
#include "items/alchemy/LianJinTipView.h"
#include "items/alchemy/LianjiView.h"
#include "items/alchemy/alchemyRules.h"
#include "net/CustomSocket.h"

namespace {

constexpr Millis critInterval = 200;

FlutterWord wordFor(const SCMD2701BaoJiInfo& crit) {
    return {.txt = alchemyRules::critWords(crit),
            .fontSize = 20,
            .color = Color::COLOR_GREEN,
            .bold = true,
            .delay = 0.7,
            .sx = 50,
            .sy = 400,
            .tx = 50,
            .ty = 350,
            .alpha = 0};
}

} // namespace

LianJiCtrl::LianJiCtrl() : page(PopKey::LIANJI) {
    GameDispatcher::addNotify(EVENT_SHOW_UI_LIANJIN_TIP, {&rules, &WindowSlotBase::open});
    _Socket.addCmdListener(2700,
                           {this, [](const SCMD2700& state) { LianJiMgr::getInstance().lianJiInfo.tell(state); }});
    _Socket.addCmdListener(2701, {this, &LianJiCtrl::onResult});
}

void LianJiCtrl::requestLianJi(int kind) {
    send(2701, Int8(kind));
    // The state is asked for after the try has been sent, since the try changes it.
    LianJiMgr::getInstance().lianJiInfo.askAnew();
}

void LianJiCtrl::onResult(const SCMD2701& result) {
    // Stored before updateView, which reads the result from the manager.
    LianJiMgr::getInstance().getInfo = result;
    crits.insert(crits.end(), result.c_baoji.begin(), result.c_baoji.end());
    floatNextCrit();
    if (LianjiView* open = page.get())
        open->updateView();
}

void LianJiCtrl::floatNextCrit() {
    // A closed page drops the crits still waiting, so they do not float when it is opened later.
    if (crits.empty() || !page.get()) {
        crits.clear();
        return nextCrit.stop();
    }
    FlutterWordEffect::showWordEff(wordFor(crits.back()));
    crits.pop_back();
    nextCrit.start(critInterval, {this, &LianJiCtrl::floatNextCrit});
}
