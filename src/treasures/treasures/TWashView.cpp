/*
 * Shows the attributes of a worn treasure in four rows, lets a tap lock or unlock a line, and asks
 * for a new roll of the others. The locks live in TreasureMgr by attribute type and value; the
 * rows only mirror them, and a toggle draws the page again with the new cost. When an unlocked
 * precious line is at stake, wash asks the player first. Both ways end in sendWash, which gathers
 * the locked lines at the moment of sending.
 */
#include "treasures/treasures/TWashView.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "emblems/emblems/EmblemMgr.h"
#include "heroes/cards/EmblemMerList.h"
#include "items/treasures/TreasureMgr.h"
#include "tips/warn.h"
#include "treasures/sharedTexts.h"
#include "treasures/treasures/TreasureCtrl.h"
#include "treasures/treasures/treasureRules.h"
#include "ui/modal/Alert.h"

namespace {

constexpr int ownedText = 349, noTreasureText = 1652, riskText = 1662, refineText = 1663;
constexpr int priceValue = 144;
constexpr int washStone = 7; // a `type_2` of the consumables
constexpr double pressedShift = 2, pressedScale = 0.95;

// Takes a world id and not the item, because time may pass while the question is open. The
// treasure is looked up afresh, and if it has gone the player gets a warning and no request is
// sent.
void sendWash(int worldId, int payment, bool wasWarned) {
    const ItemRef treasure = ItemManager::getInstance().get_item_by_id(worldId);
    if (!treasure)
        return warn(noTreasureText);
    TreasureCtrl::getInstance().request_wash(worldId, payment, treasureRules::lockedLines(*treasure), wasWarned);
}

std::string stonesText() {
    std::string word = LanguageConfig::Get(ownedText);
    // Cuts colons and spaces off the end, so "Have: " becomes "Have" and the phrase below adds its
    // one colon. If the text has nothing else in it, npos + 1 wraps to 0 and the whole text is
    // erased.
    word.erase(word.find_last_not_of(": ") + 1); // the skill pages need it with its own colon
    const int stones = ItemManager::getInstance().get_num_by_type(ItemType::CONSUMABLE, washStone);
    return LanguageConfig::phrase("({0}:{1})", word, stones);
}

} // namespace

TWashView::TWashView()
    : TreasurePage({.layout = "item/item_wash.ui",
                    .noTreasureText = 1661,
                    .successText = 1654,
                    .wordSeconds = 0.7,
                    .health = ShownHealth::full}) {}

void TWashView::onInitView() {
    TreasurePage::onInitView();
    setHeroRow(make<EmblemMerList>(q("_listhead"), YLSelectInstance::MERC_SELECT_TREASURE_WASH));
    // Read once, before any row is pressed. The first row's x serves for all four, so they have to
    // share it in the layout.
    rowX = row(0)->x();
    for (int index = 0; index < ROWS; ++index)
        row(index)->addTouchListener({this, [this, index](TouchEvent& event) { touchRow(index, event); }});
    bindTouchEvent("_touch_1", {this, [this] { payWith(CCMD1242::WITH_STONES); }});
    bindTouchEvent("_touch_2", {this, [this] { payWith(CCMD1242::WITH_DIAMONDS); }});
    bindTouchEvent("_btn_wash", {this, &TWashView::wash});
}

void TWashView::onDeactive() {
    // A row may still be pressed when the page goes, so each is put back to rest. Without a skin
    // there are no rows to reset.
    for (int index = 0; skin() && index < ROWS; ++index)
        showPressed(index, false);
    TreasurePage::onDeactive();
}

int& TWashView::chosenId() {
    return EmblemMgr::getInstance().T_Wash_Item;
}

// The layout counts from 1: index 0 is "washmer_1".
Control<Sprite> TWashView::row(int index) const {
    return container("washmer_" + std::to_string(index + 1));
}

void TWashView::showWork(const ItemRef& treasure) {
    const std::vector<ColorLine> lines =
        treasure ? ItemManager::getInstance().get_color_attri_format_with_top(treasure->attri)
                 : std::vector<ColorLine>();
    setShown("treasure", treasure != nullptr);
    setShown("noTreasure", !treasure);
    // Rows without a line are cleared as well, or they would keep the text and lock of the
    // treasure shown before. With two attributes, rows 0 and 1 are filled and rows 2 and 3 are
    // blank.
    for (int index = 0; index < ROWS; ++index) {
        const bool isFilled = index < std::ssize(lines);
        const auto label = t("_N_label_sx", row(index));
        label->setText(isFilled ? lines[index].text : "");
        q("_N_bitmap_lock", row(index))->setVisible(isFilled);
        if (!isFilled)
            continue;
        label->setColor(lines[index].color);
        // Text and lock are read with the same index, so the formatted lines have to keep the
        // order and number of the attributes.
        const bool isLocked = treasureRules::isLocked(*treasure, treasure->attri[index]);
        setTextureByName("_N_bitmap_lock", isLocked ? "equip_icon_lock01" : "equip_icon_lock02", row(index));
    }
    showCosts();
}

// Kept apart from showWork so that payWith can refresh prices and marks without drawing the rows
// again.
void TWashView::showCosts() {
    setText("_N_label_itemnum", stonesText());
    setText("_N_label_diamond_2", EntryMgr::getInstance().getSysValue(priceValue).value_or(""));
    setText("_N_label_lock_2", std::to_string(TreasureMgr::getInstance().getLockCost(chosenId())));
    setShown(q("_N_canvas_choose", q("_touch_1")), payment == CCMD1242::WITH_STONES); // each hero has one too
    setShown("_N_canvas_choose_2", payment == CCMD1242::WITH_DIAMONDS);
}

void TWashView::touchRow(int index, const TouchEvent& event) {
    if (event.touch(TouchPhase::began))
        showPressed(index, true);
    if (const Touch* lifted = event.touch(TouchPhase::ended)) {
        // The row is released in any case, but the lock changes only if the touch was not lost and
        // the page is still active.
        showPressed(index, false);
        if (!lifted->lost && isActive())
            toggleLock(index);
    }
}

void TWashView::showPressed(int index, bool pressed) {
    // Counted from the rest position and not from the current x, so repeated calls cannot make the
    // row drift.
    row(index)->setX(rowX + (pressed ? pressedShift : 0));
    row(index)->setScaleX(pressed ? pressedScale : 1);
    row(index)->setScaleY(pressed ? pressedScale : 1);
}

void TWashView::toggleLock(int index) {
    const ItemRef treasure = chosenItem();
    // Blank rows listen for touches too, and their index lies past the last attribute.
    if (!treasure || index >= std::ssize(treasure->attri))
        return;
    TreasureMgr& model = TreasureMgr::getInstance();
    const SCMDItemAttri& line = treasure->attri[index];
    if (treasureRules::isLocked(*treasure, line)) {
        model.dsetWashLock(treasure->world_id, line.type.value);
    } else {
        model.setWashLock(treasure->world_id, line.type.value, line.value.value);
        // The price is asked after the lock is set, so the sum it names includes the new lock.
        warn(LanguageConfig::phrase("锁定后本次洗练额外花费{0}钻石", model.getLockCost(treasure->world_id)));
    }
    showWork(treasure);
}

void TWashView::payWith(int type) {
    payment = type;
    showCosts();
}

void TWashView::wash() {
    // The question keeps the id of the treasure it was asked about, even if another is chosen
    // later. The payment, in contrast, is read when the player agrees.
    const int worldId = chosenId();
    if (const ItemRef treasure = chosenItem(); !treasure || !treasureRules::washRisksPreciousLine(*treasure))
        return sendWash(worldId, payment, false);
    Alert::show(LanguageConfig::Get(riskText),
                {.flags = Alert::OK | Alert::CANCEL,
                 .modal = true,
                 .para = {.OKLabel = LanguageConfig::Get(refineText), .CancelLabel = LanguageConfig::Get(notYetText)},
                 .agreed = {this, [this, worldId] { sendWash(worldId, payment, true); }}});
}
