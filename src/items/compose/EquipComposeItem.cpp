/*
 * Shows one recipe: the piece it makes, its materials against what the bag holds, and the compose
 * button. Row and layout may arrive in either order; setInfo and onInitView both call showRow,
 * which waits until both are there. Counts are read only then, so a change in the bag needs
 * another setInfo.
 */
#include "items/compose/EquipComposeItem.h"

#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "items/compose/EquipComposeMrg.h"
#include "items/compose/composeControls.h"
#include "items/compose/composeRules.h"
#include "ui/widgets/usable.h"

namespace {

constexpr std::string_view targetFrame = "good_mc_1", button = "_L_btn_itembutton";
constexpr int composeWord = 1040;

void showMaterial(CardFrame& frame, const EquipComposeCfg::Material& material) {
    ItemManager& bag = ItemManager::getInstance();
    // An empty place and an unknown item both take the blank branch, which also clears what an
    // earlier row left.
    if (const ItemCfg* item = material.isEmpty() ? nullptr : bag.get_cfg(material.id)) {
        frame.showItem(*item);
        // Owned, then needed: 3 in the bag of 5 reads "3/5".
        frame.showBadge(std::to_string(bag.get_num_by_cfg_id(material.id)) + "/" + std::to_string(material.count));
    } else {
        frame.showPicture({}, CardFrame::plainGrade);
        frame.hideBadge();
    }
}

void showSource(const EquipComposeCfg::Material& material) {
    if (!material.isEmpty())
        EquipComposeMrg::getInstance().showSource(material.id);
}

} // namespace

void EquipComposeItem::init() {
    ModuleBaseView::init();
    setUiRPath(layoutFile);
}

void EquipComposeItem::onInitView() {
    target = goodsFrame(*this, targetFrame);
    bindTap(targetFrame, {this, [this] { EquipComposeMrg::getInstance().showComparison(row->item_id); }});
    for (int place = 0; place < EquipComposeCfg::places; ++place) {
        // The first frame is the target's, so places 0 to 2 are "good_mc_2" to "good_mc_4".
        const std::string frameName = "good_mc_" + std::to_string(place + 2);
        materials[place] = goodsFrame(*this, frameName);
        bindTap(frameName, {this, [this, place] { showSource(row->materials()[place]); }});
    }
    setText(button, LanguageConfig::Get(composeWord));
    bindTap(button, {this, [this] { ItemController::getInstance().compose(row->id); }});
    showRow();
}

void EquipComposeItem::bindTap(std::string_view controlName, const Handler<>& act) {
    // The actions read through row without a test of their own; this guard covers taps before a
    // row is set.
    bindTouchEvent(controlName, {this, [this, act] {
                                     if (row)
                                         act();
                                 }});
}

void EquipComposeItem::setInfo(const EquipComposeCfg* value) {
    // Only the pointer is kept, so the row must outlive its use here.
    row = value;
    showRow();
}

void EquipComposeItem::showRow() {
    const ItemCfg* piece = row ? ItemManager::getInstance().get_cfg(row->item_id) : nullptr;
    if (!piece || !skin())
        return;
    target.showItem(*piece);
    target.showLevel(piece->level);
    for (int place = 0; place < EquipComposeCfg::places; ++place)
        showMaterial(materials[place], row->materials()[place]);
    // The button follows the whole recipe, not a single material.
    setUsable(*b(button), composeRules::isEnough(*row));
}
