/*
 * Fills a pop-up for the material that the compose model names, with its picture, the number in
 * the bag and the text on its source. The material's id is kept from `fill` on, and both the stage
 * button and the jump to a stage work from it. Either way out sends its request first and then
 * closes the window.
 */
#include "items/compose/EquipTraceView.h"

#include "core/color/Color.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/bag/ItemEvent.h"
#include "items/bag/ItemManager.h"
#include "items/compose/EquipComposeMrg.h"
#include "items/compose/composeControls.h"
#include "items/compose/sourceRules.h"
#include "items/materials/YLCailiaoMgr.h"
#include "pages/ContentType.h"
#include "pages/ShowContentEvent.h"
#include "ui/widgets/usable.h"

namespace {

constexpr std::string_view goButton = "_N_btn_tracego";
constexpr int goWord = 1522, buyWord = 1475, closeWord = 1388;

} // namespace

void EquipTraceView::init() {
    PopWindow::init();
    setUp({.key = PopKey::UI_EQUIP_TRACE,
           .layout = "item/item_cp_trace.ui",
           .veil = Veil::night,
           .closeButton = "_N_btn_traceclose",
           .closeText = closeWord});
}

void EquipTraceView::onInitView() {
    card = goodsFrame(*this, "goodmc_trace");
    bindButton(goButton, goWord, {this, &EquipTraceView::goToStage});
    bindButton("_N_btn_buy", buyWord, {this, &EquipTraceView::goToMarket});
}

void EquipTraceView::listen(Listening& on) {
    // The badge shows the bag's count, so a change of items has to draw it again.
    on.notification(ItemEvent::ITEM_CHANGE, {this, &EquipTraceView::refresh});
}

void EquipTraceView::fill() {
    ItemManager& bag = ItemManager::getInstance();
    const ItemCfg* material = bag.get_cfg(EquipComposeMrg::getInstance()._show_id);
    if (!material)
        return;
    // A copy, so that the stage button keeps to the material on show even when `_show_id` has been
    // set to another one since.
    materialId = material->id;
    setText("_N_label_tracename", material->name);
    t("_N_label_tracename")->setColor(Color::StarColor(material->quality));
    card.showItem(*material);
    card.showBadge(std::to_string(bag.get_num_by_cfg_id(materialId)));

    const MercStuff2Vo* source = YLCailiaoMgr::getInstance().getStuffById(materialId);
    // A material without a row in the source table gets an empty text, which also removes the
    // words of the material shown before.
    setText("_L_label_tracetext", source ? source->des : "");
    setUsable(*b(goButton), sourceRules::hasOpenStage(materialId));
}

void EquipTraceView::goToStage() {
    // When no stage qualifies, nothing is sent and the window stays open.
    if (const std::optional<int> stageId = sourceRules::furthestStage(materialId)) {
        GameDispatcher::sendNotify(MGUIEvent::EVENT_SHOW_STAGE, *stageId);
        close();
    }
}

void EquipTraceView::goToMarket() {
    ShowContentEvent::send(ContentType::TYPE_5, PopKey::UI_MARKET);
    close();
}
