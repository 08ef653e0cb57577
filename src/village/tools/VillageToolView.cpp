/*
 * Shows the village tools in a list and the chosen one in detail, and puts the chosen one to use.
 * The choice lives in the village model as _cur_tool_id, not here: a tap in the list writes it,
 * updateInfo redraws the page from it, and the use button reads it back. A use can pass two
 * questions, first whether a running boost may be replaced, then whether a lacking tool may be
 * bought. Nothing is drawn before onInitView has made the list.
 */
#include "village/tools/VillageToolView.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "items/bag/ItemManager.h"
#include "tips/priceQuestion.h"
#include "tips/question.h"
#include "village/VillageCtrl.h"
#include "village/VillageMgr.h"
#include "village/villageDisplay.h"

namespace {

constexpr GridArgs toolGrid{.row = 5, .col = 2, .rowSide = 100, .colSide = 105};
constexpr int cellsAtATime = 12;

int countInBag(const VillageToolCfg& tool) {
    return ItemManager::getInstance().get_num_by_cfg_id(tool.id);
}

// True only when a stronger boost would cut off one that is still running. With 20% running, a 30%
// tool gives true; a 20% tool, or a boost that has run out, gives false.
bool replacesBoost(const VillageToolCfg& tool) {
    return tool.type == VillageToolCfg::WOOD_BOOST && tool.rate > village()._tool_add_rate &&
           village()._tool_add_time > TimeMgr::getInstance().serverTimeSec();
}

void use(const VillageToolCfg& tool, bool mayBuy) {
    VillageCtrl& controller = VillageCtrl::getInstance();
    // The price is asked only when buying is allowed and the bag holds none; otherwise the request
    // goes out at once. The id is copied because the answer comes later.
    if (mayBuy && countInBag(tool) == 0)
        askDiamondPrice(tool.price, {&controller, [&controller, id = tool.id] { controller.useTool(id, true); }});
    else
        controller.useTool(tool.id, mayBuy);
}

} // namespace

void VillageToolView::init() {
    ModuleBaseView::init();
    name = "toolPage";
    loadClass({VillageToolItem::LAYOUT}, {this, [this] { setUiRPath("village/village_house.ui"); }});
}

void VillageToolView::onInitView() {
    bitmap("_bg")->load(villageDisplay::pathOf(villageDisplay::Backdrop::workshop));
    chosenCell = make<VillageToolItem>();
    replaceElement(chosenCell, q("_N_item_goodbottom"));
    list =
        make<VillageToolList>(ListSetup{.grid = toolGrid, .pageSize = cellsAtATime, .isTween = true}, q("_N_goodlist"));
    list->onSelect({this, &VillageToolView::choose});
    bindTouchEvent("_N_btn_use", {this, &VillageToolView::onUseTap});
    bindTouchEvent("_N_bottom1", {this, [this] {
                                      buysIfLacking = !buysIfLacking;
                                      updateInfo();
                                  }});
    const auto tools = village().getToolArr();
    list->data().update(tools);
    if (!tools.empty())
        choose(tools.front());
}

void VillageToolView::choose(const VillageToolCfg* const& tool) {
    village()._cur_tool_id = tool->id;
    updateInfo();
}

void VillageToolView::updateInfo() {
    if (!list)
        return;
    if (village()._cur_tool_id == 0 && list->length() > 0) // another role has come
        village()._cur_tool_id = list->data().getItemAt(0)->id;
    for (const Ref<VillageToolItem>& cell : list->getCells())
        cell->refresh();
    if (const VillageToolCfg* tool = village().getToolById(village()._cur_tool_id))
        showChosen(*tool);
    // Remembers whether an effect is still counting down, so that updateTimers redraws only then.
    countsDown = villageDisplay::showToolEffects(*this, "_N_label_effect");
}

void VillageToolView::updateTimers() {
    if (countsDown)
        updateInfo();
}

void VillageToolView::showChosen(const VillageToolCfg& tool) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(tool.id);
    chosenCell->setData(&tool);
    setText("_N_label_itemname", item ? item->name : "");
    t("_N_label_itemname")->setColor(item ? Color::StarColor(item->quality) : Color::COLOR_WHITE);
    setText("_N_label_itemdes", item ? item->describe : "");
    setText("_N_label_num", LanguageConfig::phrase("当前拥有: {0}", countInBag(tool)));
    setText("_cost", std::to_string(tool.price));
    setShown("_N_bottom1", tool.isForSale());
    setShown("_gou", buysIfLacking);
}

void VillageToolView::onUseTap() {
    const VillageToolCfg* tool = village().getToolById(village()._cur_tool_id);
    if (!tool)
        return;
    // buysIfLacking is read at the tap, so a toggle made while the question is open doesn't change
    // it. The toggle keeps its state when it is hidden, hence the second test: a tool that isn't
    // for sale goes on with mayBuy false.
    const Handler<> goOn{nullptr, [tool, mayBuy = buysIfLacking && tool->isForSale()] { use(*tool, mayBuy); }};
    if (replacesBoost(*tool))
        ask(LanguageConfig::phrase("使用木材增产{0}%后，木材增产{1}%将失效", tool->rate, village()._tool_add_rate),
            goOn);
    else
        goOn();
}
