/*
 * Carries the cave's replies to the model and its questions to the player. State and cells are
 * stored in `CaveMgr` and then announced by one notification, from which the views redraw. Tips
 * are shown here directly, in a single `WarnTip` that is made at the first one and used again. A
 * price becomes a warning or a question, and agreeing to that question sends the revival.
 */
#include "raids/cave/CaveCtrl.h"

#include "battle/run/MinorController.h"
#include "core/color/Color.h"
#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "engine/loop/EventLoop.h"
#include "net/CustomSocket.h"
#include "raids/cave/CaveEnterView.h"
#include "raids/cave/CaveInstance.h"
#include "raids/cave/CaveMgr.h"
#include "raids/cave/CaveTips.h"
#include "raids/cave/CaveView.h"
#include "tips/WarnTip.h"
#include "tips/question.h"
#include "tips/warn.h"

namespace {

constexpr Millis tipTime = 1300;

// Other types give no colour, and `onTip` then sets none.
std::optional<std::uint32_t> colorOf(const SCMD5206& tip) {
    switch (tip.a_type.value) {
    case SCMD5206::GOOD: return Color::COLOR_GREEN;
    case SCMD5206::BAD: return Color::COLOR_RED;
    case SCMD5206::FLOATING: return CaveView::floatingColor;
    default: return std::nullopt;
    }
}

} // namespace

CaveCtrl::CaveCtrl() : entry(PopKey::UI_CAVE_ENTER) {
    GameDispatcher::addNotify(CaveInstance::SHOW_CAVE_VIEW, {this, &CaveCtrl::showView});
    GameDispatcher::addNotify(CaveInstance::SHOW_CAVE_TIPS_VIEW, {this, [this] { rules->toggle(); }});
    _Socket.addCmdListener(5200, {this, &CaveCtrl::onState});
    _Socket.addCmdListener(5201, {this, &CaveCtrl::onCells});
    _Socket.addCmdListener(5206, {this, &CaveCtrl::onTip});
    _Socket.addCmdListener(5207, {this, &CaveCtrl::onPrice});
}

void CaveCtrl::fight(int id, int lv) {
    // The same command as `clickBlock` sends, but by way of the fight's own request. The list
    // names the four replies that the constructor listens for.
    MinorController::getInstance().askForFight(5202, CCMD5202{id, lv}, {5200, 5201, 5206, 5207});
}

void CaveCtrl::disposeViewResource() {
    maze.dispose();
    rules.dispose();
    entry.dispose();
}

void CaveCtrl::showView() {
    maze->toggle();
}

void CaveCtrl::onState(const SCMD5200& state) {
    // The model comes first, because listeners such as `CaveEnterView` read it as soon as they are
    // notified.
    CaveMgr::getInstance().setCaveInfo(state);
    GameDispatcher::sendNotify(CaveInstance::CAVE_BLOCK_CHANGE);
}

void CaveCtrl::onCells(const SCMD5201& cells) {
    CaveMgr::getInstance().setBlockInfo(cells.a_list);
    GameDispatcher::sendNotify(CaveInstance::CAVE_BLOCK_CHANGE);
}

// No removal is ever called off, so a tip that follows another goes with the first one's time.
void CaveCtrl::onTip(const SCMD5206& tip) {
    // A floating text is put into the model before its notification, for the listener to fetch. It
    // does not end here: the same text also appears as a timed tip below.
    if (tip.a_type.value == SCMD5206::FLOATING) {
        CaveMgr::getInstance()._tips = tip.b_des;
        GameDispatcher::sendNotify(CaveInstance::CAVE_SHOW_MOVE_TIPS);
    }
    if (!timedTip)
        timedTip = make<WarnTip>();
    timedTip->setData(tip.b_des);
    if (const auto color = colorOf(tip))
        timedTip->setColor(*color);
    timedTip->setClick(false);
    LayerMgr::TipsLayer->addChild(timedTip);
    // Each tip starts its own timer. If a second one comes 1000 ms after the first, it is taken
    // away after only 300 ms.
    EventLoop::getInstance().setTimeout(tipTime, {this, &CaveCtrl::removeTip});
}

void CaveCtrl::removeTip() {
    // Only taken off the layer; `timedTip` keeps the object for the next tip.
    timedTip->removeFromParent();
}

void CaveCtrl::onPrice(const SCMD5207& price) {
    // The sign of the cost picks the case: -1 warns that no purchase is left, 20 asks about paying
    // 20 diamonds, and 0 asks about using up a heart instead.
    if (price.a_cost.value < 0)
        return warn(LanguageConfig::phrase("复活购买次数已用完"));
    ask(price.a_cost.value > 0 ? LanguageConfig::phrase("是否花费{0}钻石购买一个红心复活所有英灵？", price.a_cost.value)
                               : LanguageConfig::phrase("是否消耗一个红心满血复活所有英灵？"),
        {this, &CaveCtrl::use_live});
}
