/*
 * Keeps the collected heroes in step with the server and opens the hero book and the combo book.
 * Message 3010 brings the list and 3011 a single new hero; both end in a notification that the
 * collection has changed. A new hero can also complete a combo, which is found by comparing the
 * lookup before and after it is collected, and then shown in a banner.
 */
#include "summon/codex/Tujian2Ctrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartManager.h"
#include "net/CustomSocket.h"
#include "summon/codex/TuJianMessage.h"
#include "summon/codex/TuJianProxy.h"
#include "summon/codex/Tujian2Mgr.h"
#include "summon/codex/comboBook/Tujian3View.h"
#include "summon/codex/heroBook/Tujian2View.h"
#include "tips/TujianHeTip.h"

namespace {

// The banner is one shared object, so its combo has to be set before it is shown.
void announce(const TuJianZuHeVo& combo) {
    TujianHeTip& banner = TujianHeTip::getInstance();
    banner.vo = TujianHeTip::Combo{combo.zuHeName, combo.attributeType, static_cast<double>(combo.attributeValue)};
    banner.showTip();
}

} // namespace

Tujian2Ctrl::Tujian2Ctrl() : comboBook(PopKey::TUJIAN_3, {.answersTab = false}) {
    GameDispatcher::addNotify(YLCommonEvent::MERC_SHOW_TUJIAN, {this, [this] { heroBook->toggle(); }});
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::TUJIAN_3), {this, &Tujian2Ctrl::openComboBook});
    _Socket.addCmdListener(3010, {this, &Tujian2Ctrl::onHeroes});
    _Socket.addCmdListener(3011, {this, &Tujian2Ctrl::onNewHero});
}

// The combo book clears the same badge as the page of TuJianControl, since both show what it
// counts.
void Tujian2Ctrl::openComboBook() {
    comboBook.show();
    TuJianProxy::getInstance().clearNewYingLingNum();
}

void Tujian2Ctrl::onHeroes(const SCMD3010& heroes) {
    // The manager is updated before the notification goes out, so that listeners read the new
    // collection.
    Tujian2Mgr::getInstance().collectOnly(heroes.a_list);
    GameDispatcher::sendNotify(Tujian2Instance::TUJIAN_INFO_CHANGE);
}

void Tujian2Ctrl::onNewHero(const SCMD3011& hero) {
    const int cfgId = hero.a_cfg.value;
    // A hero without a config row is dropped: it is neither collected nor announced.
    if (!YLStartManager::getInstance().getMercInitCfgVo(cfgId))
        return;
    TuJianProxy& codex = TuJianProxy::getInstance();
    // This has to be asked before collect. With 1 and 2 of a combo collected, hero 3 finds nothing
    // here and the combo afterwards, so the banner shows.
    const bool hadCombo = codex.getTuJianaZuHeVoByYingLingId(cfgId) != nullptr;
    Tujian2Mgr::getInstance().collect(cfgId);
    GameDispatcher::sendNotify(Tujian2Instance::TUJIAN_INFO_CHANGE);
    // If the hero already had a complete combo there is no banner, so a repeated message for a
    // collected hero stays quiet. When one hero completes several combos, only the one with the
    // lowest id is announced.
    if (const TuJianZuHeVo* combo = codex.getTuJianaZuHeVoByYingLingId(cfgId); combo && !hadCombo)
        announce(*combo);
}
