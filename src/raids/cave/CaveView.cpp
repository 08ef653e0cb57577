/*
 * Runs the maze screen: it asks for the floor, draws the cells and the team's status from the
 * model, and lets the player act on what is selected. The selection lives in `CaveMgr`:
 * `_curBlock` above 0 is a cell, 0 a piece of gear and -1 a tool. Cells and held slots write it
 * first and then send a notification; the item panel, the key question and the floating tip read
 * it back. So whoever opens the panel must set the selection before.
 */
#include "raids/cave/CaveView.h"

#include "battle/run/MinorDispatcher.h"
#include "core/assets/ColorImageMgr.h"
#include "core/color/Color.h"
#include "core/display/FlutterWordEffect.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/findIn.h"
#include "engine/display/Image.h"
#include "items/bag/ItemEvent.h"
#include "items/economy/EconomyManager.h"
#include "raids/cave/CaveCtrl.h"
#include "raids/cave/CaveInstance.h"
#include "raids/cave/CaveItem.h"
#include "raids/cave/caveQuestion.h"
#include "raids/cave/gridRules.h"
#include "ui/view/TouchEventCheck.h"

#include <algorithm>

namespace {

constexpr std::string_view itemPanel = "itemPanel";
constexpr std::uint32_t dimmer = 0x77000000;
constexpr Point middleOfTheStage{320, 480};

CaveMgr& cave() {
    return CaveMgr::getInstance();
}

// Reads the selection when it runs, so after the key question it sends the cell that is selected
// at the time of the answer.
void actOnSelectedCell() {
    CaveCtrl::getInstance().clickBlock(cave()._curBlock, cave()._level);
}

void askForKey() {
    askInTheCave("是否消耗钥匙开启神秘宝箱？", &actOnSelectedCell);
}

} // namespace

void CaveView::init() {
    PopWindow::init();
    setUp({.key = PopKey::CAVE,
           .layout = "cave/cave_main.ui",
           .classes = {CaveItem::LAYOUT},
           .veil = ColorImageMgr::ALPHA_BLACK_FF,
           .closeButton = "_N_bitmap_fh"});
}

void CaveView::onInitView() {
    bitmap("_N_bitmap_pic")->load("Assets/singleTexture/contentbg/24.png");
    q("_N_label_tips")->touchable = true;
    bindTouchEvent("_N_label_tips", {this, [] { GameDispatcher::sendNotify(CaveInstance::SHOW_CAVE_TIPS_VIEW); }});
    status.emplace(*this);
    placeCells();
    bindHeldSlots();
    setUpItemPanel();
}

// Puts a cell in the place of each of the parts `_item1` to `_item30`. The key in `cells` is the
// id that the server's records use, so `fill` can match them.
void CaveView::placeCells() {
    for (int id = 1; id <= gridRules::cellCount; ++id) {
        const Ref<CaveItem> cell = cells[id] = make<CaveItem>();
        replaceElement(cell, q("_item" + std::to_string(id)));
        cell->name = "cell" + std::to_string(id);
    }
}

void CaveView::bindHeldSlots() {
    for (int slot = 1; slot <= CaveStatus::gearSlots; ++slot)
        bindTouchEvent("_equip" + std::to_string(slot), {this, [this, slot] { selectHeld(CaveMgr::heldGear, slot); }});
    for (int slot = 1; slot <= CaveStatus::toolSlots; ++slot)
        bindTouchEvent("_N_buff" + std::to_string(slot), {this, [this, slot] { selectHeld(CaveMgr::heldTool, slot); }});
}

void CaveView::listen(Listening& on) {
    on.notification(CaveInstance::CAVE_BLOCK_CHANGE, {this, &CaveView::refresh});
    // Binds the address of the status, so `onInitView` must have made it before this runs.
    for (const std::string_view change : {ItemEvent::ITEM_CHANGE, EconomyEvent::ECONOMY_CHANGE})
        on.notification(change, {&*status, &CaveStatus::update});
    on.notification(SceneEvent::CAVE_BATTLE_FINISH, {this, [this] {
                                                         hasFought = true;
                                                         offerReviveIfAllHaveFallen();
                                                     }});
    on.notification(CaveInstance::CAVE_SHOW_TIPS, {this, &CaveView::showItemPanel});
    on.notification(CaveInstance::CAVE_SHOW_KEY_TIPS, &askForKey);
    on.notification(CaveInstance::CAVE_SHOW_MOVE_TIPS, {this, &CaveView::floatTip});
}

// The view outlives its closing, so what the last visit left behind is taken back here.
void CaveView::onOpen() {
    hasFought = false;
    hideItemPanel();
}

void CaveView::fill() {
    status->update();
    offerReviveIfAllHaveFallen();
    for (const auto& [id, cell] : cells)
        if (const SCMD5201Info* record = findIn(cave().getAllBlock(), id))
            cell->setData(*record);
        else
            cell->clear();
}

// The flag is lowered before the question, so that one fight leads to one question at most,
// however often `fill` runs. An empty team passes for a fallen one.
void CaveView::offerReviveIfAllHaveFallen() {
    if (hasFought && std::ranges::none_of(cave().getCondictionArr(), &BattleCondition::isAlive)) {
        hasFought = false;
        CaveCtrl::getInstance().reqBuyLiveTips();
    }
}

void CaveView::askServer() {
    CaveCtrl::getInstance().reqFloor();
}

// `slot` counts from 1. With two tools held, a tap on slot 3 does nothing, and the earlier
// selection stays.
void CaveView::selectHeld(int selection, int slot) {
    const CaveMgr::Events& held = selection == CaveMgr::heldGear ? cave().getWeapons() : cave().getTools();
    if (slot > std::ssize(held))
        return;
    cave()._curBlock = selection;
    cave()._curEvent = held[slot - 1]->id;
    GameDispatcher::sendNotify(CaveInstance::CAVE_SHOW_TIPS);
}

void CaveView::setUpItemPanel() {
    const Ref<Image> veil = makeVeil(dimmer);
    veil->addTouchListener({this, [this](TouchEvent& event) {
                                if (TouchEventCheck::isRelease(event))
                                    hideItemPanel();
                            }});
    // At the bottom of the panel, so that the veil gets only the touches beside the other parts.
    container(itemPanel)->addChildAt(veil, 0);
    bindTouchEvent("_tips_tab", {this, &CaveView::hideItemPanel});
    bindTouchEvent("_tips_btn", {this, &CaveView::answerItemPanel});
}

void CaveView::showItemPanel() {
    const CaveEventCfg* thing = cave().getEventCfg(cave()._curEvent);
    // Without a row for the selected id the panel stays as it was.
    if (!thing)
        return;
    const int selection = cave()._curBlock;
    setText("_tips_name", thing->name);
    t("_tips_name")->setColor(Color::StarColor(thing->quality));
    setText("_tips_des", thing->des);
    // A cell's thing can be picked up and a piece of gear dropped; for a tool the button just
    // closes the panel.
    const char* answer = selection > 0 ? "拾起" : selection == CaveMgr::heldGear ? "丢弃" : "确认";
    setText("_tips_btn", LanguageConfig::phrase(answer));
    show(itemPanel);
}

void CaveView::answerItemPanel() {
    if (cave()._curBlock > 0)
        actOnSelectedCell();
    else if (cave()._curBlock == CaveMgr::heldGear)
        CaveCtrl::getInstance().dropWeapon(cave()._curEvent);
    hideItemPanel();
}

void CaveView::hideItemPanel() {
    hide(itemPanel);
}

void CaveView::floatTip() {
    // Gear and tools, with 0 and -1, are no keys of `cells`, so their tips start from the middle
    // of the stage: at x 270, from y 500 up to y 380.
    const Ref<CaveItem>* cell = findIn(cells, cave()._curBlock);
    const Point from = cell ? (*cell)->localToGlobal({}) : middleOfTheStage;
    FlutterWordEffect::showWordEff({.txt = cave()._tips,
                                    .fontSize = 20,
                                    .color = floatingColor,
                                    .bold = true,
                                    .delay = 1.2,
                                    .sx = from.x - 50,
                                    .sy = from.y + 20,
                                    .ty = from.y - 100,
                                    .alpha = 0});
}
