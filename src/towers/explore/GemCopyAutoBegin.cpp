/*
 * Fills the offer panel with its price from the system values and wires its two buttons: yes sends
 * the start order through `GemcopyCtrl`, no just sends `AUTO_BATTLE_CLOSE` and closes nothing by
 * itself.
 */
#include "towers/explore/GemCopyAutoBegin.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "towers/gem/GemcopyCtrl.h"

namespace {

constexpr int priceValue = 155;

} // namespace

void GemCopyAutoBegin::init() {
    ModuleBaseView::init();
    setUiRPath("copy/copy_autofight_begin.ui");
}

void GemCopyAutoBegin::onInitView() {
    setText("_N_label_cost2", EntryMgr::getInstance().getSysValue(priceValue).value_or(""));
    bindTouchEvent("_N_btn_yes", {&GemcopyCtrl::getInstance(), &GemcopyCtrl::startAuto});
    bindTouchEvent("_N_btn_no", {this, [] { GameDispatcher::sendNotify(XMLEventDefine::AUTO_BATTLE_CLOSE); }});
}
