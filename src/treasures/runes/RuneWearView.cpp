#include "treasures/runes/RuneWearView.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "pages/MainContent.h"
#include "treasures/runes/RuneCtrl.h"
#include "treasures/runes/runeRules.h"

namespace {

constexpr QVLayout bagLayout{
    .ItemWidth = 100, .ItemHeight = 104, .PageSize = 6, .Col = 2, .RowSpace = 0, .ColSpace = 0};

} // namespace

void RuneWearView::onInitView() {
    RunePage::onInitView();
    bagList = make<RuneList>(bagLayout);
    bagList->onSelect({this, [this](const ItemRef& rune) { showDetails(rune->cfg_id, 0); }});
    replaceElement(bagList, q("_list_rune"));
    for (int number = 1; number <= runeRules::mostSlots; ++number)
        bindTouchEvent(runeSlotName(number), {this, [this, number] { touchRuneSlot(number); }});

    details.attach(q("_select_tab"));
    bindTouchEvent("_N_btn_wear", {this, &RuneWearView::wearOrTakeOff});
    setText("_N_btn_fwxq", LanguageConfig::phrase("符文之语"));
    bindTouchEvent("_N_btn_fwxq", {this, [] { MainContent::getInstance().turnBack(); }});
}

void RuneWearView::onDeactive() {
    details.close();
    RunePage::onDeactive();
}

// The bag stays where it was scrolled to while only the sizes of its stacks change.
void RuneWearView::showWork(const ItemRef& gear) {
    RunePage::showWork(gear);
    bagList->setItems(runeRules::sorted(ItemManager::getInstance().get_runes()), &ItemBase::world_id);
}

void RuneWearView::chooseSlot(int number, int worldId) {
    RunePage::chooseSlot(number, worldId);
    if (q("_select_tab")->visible())
        details.open();
}

void RuneWearView::touchRuneSlot(int number) {
    if (const ItemRef gear = chosenItem(); gear && number <= std::ssize(gear->runes))
        showDetails(gear->runes[number - 1].b_value.value, number);
}

// A rune that the table lacks has no texts, but can still be taken out.
void RuneWearView::showDetails(int runeCfgId, int slotNumber) {
    if (runeCfgId <= 0)
        return;
    shownRune = runeCfgId;
    shownSlot = slotNumber;
    const ItemCfg* known = ItemManager::getInstance().get_cfg(runeCfgId);
    const ItemCfg rune = known ? *known : ItemCfg();
    setText("_N_lbl_name", rune.name);
    setText("_N_lbl_type", Color::RuneDes(rune.quality));
    for (const char* label : {"_N_lbl_name", "_N_lbl_type"})
        t(label)->setColor(Color::RuneColor(rune.quality));
    setText("_N_lbl_effect", rune.desc());
    setText("_N_btn_wear", LanguageConfig::phrase(slotNumber == 0 ? "穿戴" : "卸下"));
    details.open();
}

// The panel outlasts a change of the piece, whose slot of that number may hold another rune.
void RuneWearView::wearOrTakeOff() {
    if (shownSlot == 0)
        RuneCtrl::getInstance().put_on(chosenId(), shownRune);
    else if (const ItemRef gear = chosenItem(); gear && runeRules::slotHolds(*gear, shownSlot, shownRune))
        RuneCtrl::getInstance().take_off(gear->world_id, shownSlot);
}
