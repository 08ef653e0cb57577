/*
 * Runs the compose screen for whatever goods the derived page names: the pointers in `goods` pick
 * the member of GemMgr that holds the choice and the ItemManager calls that fill the grid. A tap
 * in the grid goes through choose(), which stores a table id, and updateGem() redraws slots, texts
 * and buttons from that id and the bag's count. The compose buttons change nothing here; the
 * counts move when a bag notification sets bagHasChanged and the next frame runs updateAll().
 */
#include "emblems/cards/ComposePage.h"

#include "core/assets/ColorImageMgr.h"
#include "core/tables/LanguageConfig.h"
#include "emblems/cards/pageControls.h"
#include "emblems/gems/batchRules.h"
#include "heroes/roster/YLStartController.h"
#include "items/bag/ItemEvent.h"
#include "tips/warn.h"
#include "ui/widgets/usable.h"

#include <algorithm>

using namespace pageControls;

namespace {

constexpr int resultSlot = ComposePage::INPUT_SLOTS + 1;
// Hiding a slot at the start leaves the row off centre by half a step: with 3 inputs, 1 slot is
// hidden and `_slots` moves 50 to the left.
constexpr double halfSlotStep = 50;
constexpr int levelButtons = 3, lowestLevelCap = 3;
constexpr int onceText = 1535, allText = 1536, byLevelText = 1537, topText = 697;

struct Refusals {
    int nothingChosen, tooFew;
};
constexpr Refusals ofOnce{699, 698}, ofAll{701, 700};

std::string slotName(int number) {
    return "gem_compose_" + std::to_string(number);
}

} // namespace

void ComposePage::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass(GemItem::LAYOUT, {this, [this] { setUiRPath("gem/gem_compose.ui"); }});
}

void ComposePage::onInitView() {
    const GridArgs twoRows{.row = 2, .col = 5, .rowSide = 100, .colSide = 100, .rowGap = 1, .colGap = 3};
    grid = make<GemCpList>(ListSetup{.grid = twoRows, .pageSize = 10, .isTween = true, .barGap = goods.barGap},
                           q("_N_empty_list"));
    grid->onSelect({this, &ComposePage::choose});
    levelPanel.attach(q("_L_tab"));
    setUpSlots();
    bindButtons();
}

// With fewer inputs the first slots are left out, and the others move to the middle.
void ComposePage::setUpSlots() {
    const int unused = INPUT_SLOTS - goods.inputs;
    for (int number = 1; number <= unused; ++number)
        hide(slotName(number), "_N_bitmapex_add_" + std::to_string(number));
    q("_slots")->setX(q("_slots")->x() - unused * halfSlotStep);

    for (int number = 1; number <= resultSlot; ++number) {
        const auto slot = container(slotName(number));
        const auto picture = q("_N_pic", slot);
        const auto veil =
            ColorImageMgr::getColorImage(picture->width(), picture->height(), ColorImageMgr::ALPHA_RED_77);
        // showSlot() finds the veil by this name inside its slot, so setUpSlots() has to run
        // before the first updateGem().
        veil->name = "veil";
        veil->setPosition(picture->x(), picture->y());
        slot->addChild(veil);
        // The number is captured by value because the handler outlives the loop. The item is
        // looked up at the tap, and a tap that finds none leaves the texts as they are.
        bindTouchEvent(slotName(number), {this, [this, number] {
                                              if (const ItemCfg* item = number == resultSlot ? product() : chosen())
                                                  showTexts(item);
                                          }});
    }
}

void ComposePage::bindButtons() {
    setCaptions(*this,
                {{"_L_btn_compose1", onceText}, {"_L_btn_composeall", allText}, {"_L_btn_composelv", byLevelText}});
    bindTouchEvent("_L_btn_compose1", {this, [this] { compose(false); }});
    bindTouchEvent("_L_btn_composeall", {this, [this] { compose(true); }});
    bindTouchEvent("_L_btn_composelv", {&levelPanel, &FloatingMenu::open});
    // Button 1 stands for level 3, button 2 for level 4 and button 3 for level 5.
    for (int number = 1; number <= levelButtons; ++number)
        bindTouchEvent("_N_btn_" + std::to_string(number),
                       {this, [this, number] { composeUpTo(lowestLevelCap + number - 1); }});
}

void ComposePage::listen(Listening& on) {
    on.notification(ItemEvent::ITEM_CHANGE, {this, [this] { bagHasChanged = true; }});
    on.frame({this, [this] {
                  if (bagHasChanged)
                      updateAll();
              }});
}

void ComposePage::onActive() {
    ContentView::onActive();
    updateAll();
}

void ComposePage::onDeactive() {
    levelPanel.close();
    ContentView::onDeactive();
}

void ComposePage::updateAll() {
    bagHasChanged = false;
    grid->data().update(goods.sorted((ItemManager::getInstance().*goods.listed)()), &ItemBase::world_id);
    updateGem();
}

void ComposePage::updateGem() {
    const ItemCfg* item = chosen();
    const int owned = item ? ItemManager::getInstance().get_num_by_cfg_id(item->id) : 0;
    // With an is_stack of 3, 4 inputs and 2 owned, slots 1 to 3 show the item, the third is
    // veiled, and the fourth is empty but not locked. Input slots are locked only when nothing is
    // chosen.
    const int shownInputs = item ? std::min(item->is_stack, goods.inputs) : 0;
    for (int input = 1; input <= goods.inputs; ++input) {
        const bool isTaken = input <= shownInputs;
        // Inputs take the last of the four slot numbers: with 3 inputs, input 1 is slot 2, because
        // setUpSlots() has hidden slot 1.
        showSlot(INPUT_SLOTS - goods.inputs + input, isTaken ? item : nullptr, !item, isTaken && input > owned);
    }
    showSlot(resultSlot, product(), !product(), false);
    showTexts(item);
    for (const char* button : {"_L_btn_compose1", "_L_btn_composeall"})
        setUsable(*b(button), item && owned >= shownInputs);
}

void ComposePage::showSlot(int number, const ItemCfg* item, bool isLocked, bool isLacking) {
    const auto slot = q(slotName(number));
    CardFrame card(*this, {"_N_tab", "_N_pic"}, slot);
    if (item)
        card.showItem(*item);
    else
        card.showPicture(std::string(isLocked ? lockPicture : ""), CardFrame::plainGrade);
    bitmap("_N_pic_lv", slot)->load(GemItem::levelPicture(item));
    q("veil", slot)->setVisible(isLacking);
}

void ComposePage::showTexts(const ItemCfg* item) {
    showName(*this, "_N_label_name", item);
    showDescription(*this, "_N_label_shuxing", item);
    setShown("_N_label_hint", !item);
}

// The stored id is looked up and tested again on each call, so an id without a row, or of a kind
// that can't be composed, counts as nothing chosen. Whether the bag still holds the item is not
// asked here.
const ItemCfg* ComposePage::chosen() const {
    const ItemCfg* row = ItemManager::getInstance().get_cfg(GemMgr::getInstance().*goods.chosen);
    return row && batchRules::isComposable(*row) ? row : nullptr;
}

const ItemCfg* ComposePage::product() const {
    const ItemCfg* item = chosen();
    return item ? ItemManager::getInstance().get_cfg(item->combine) : nullptr;
}

void ComposePage::choose(const ItemRef& item) {
    const ItemCfg* row = ItemManager::getInstance().get_cfg(item->cfg_id);
    if (!row)
        return;
    // A refused tap keeps the earlier choice.
    if (!batchRules::isComposable(*row))
        return goods.topTip.empty() ? warn(topText) : warn(LanguageConfig::phrase(goods.topTip));
    GemMgr::getInstance().*goods.chosen = row->id;
    updateGem();
}

void ComposePage::compose(bool asOftenAsPossible) {
    const Refusals refusals = asOftenAsPossible ? ofAll : ofOnce;
    const ItemCfg* item = chosen();
    if (!item)
        return warn(refusals.nothingChosen);
    // Only whole sets count: 7 owned at 3 each give 2, and 1 is left over. The division needs a
    // nonzero is_stack in the row that chosen() returns.
    const int possible = ItemManager::getInstance().get_num_by_cfg_id(item->id) / item->is_stack;
    if (possible < 1)
        return warn(refusals.tooFew);
    YLStartController::getInstance().do_cp(item->id, asOftenAsPossible ? possible : 1);
}

void ComposePage::composeUpTo(int level) {
    ItemList stacks = goods.sorted((ItemManager::getInstance().*goods.upToLevel)(level));
    // plan() gets the stacks with the lowest first. Each entry of its answer becomes a command of
    // its own, and an empty plan sends nothing and shows no tip.
    std::ranges::reverse(stacks);
    for (const auto& [cfgId, times] : batchRules::plan(stacks))
        YLStartController::getInstance().do_cp(cfgId, times);
}
