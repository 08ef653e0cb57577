#include "items/compose/EquipComposeView.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemEvent.h"
#include "items/compose/composeRules.h"

namespace {

constexpr int slotWord = 291, levelWord = 1521;
constexpr QVLayout rows{.ItemWidth = 690, .ItemHeight = 116, .PageSize = 4, .RowSpace = 5};

} // namespace

void EquipComposeView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass(EquipComposeItem::layoutFile, {this, [this] { setUiRPath("item/item_cp_main.ui"); }});
}

void EquipComposeView::onInitView() {
    list = make<EquipComposeList>(rows);
    replaceElement(list, q("_N_empty_list"));
    setUp(slots, "_N_btn_1", "_select1", slotWord);
    setUp(bands, "_N_btn_2", "_select2", levelWord);
}

void EquipComposeView::setUp(Filter& filter, std::string_view buttonName, std::string_view menuName, int firstFace) {
    filter.button = control<CaptionButton>(buttonName);
    filter.button->setText(LanguageConfig::Get(firstFace));
    bindTouchEvent(buttonName, {this, [this, &filter] { openMenu(filter); }});

    filter.entries = q(menuName);
    filter.menu.attach(filter.entries);
    // Not bound by name: the entries of both menus have the same names.
    for (const Ref<CaptionButton>& entry : getClassChildren<CaptionButton>(filter.entries)) {
        entry->playsClick = false;
        entry->addEventListener(PushButton::TRIGGERED,
                                {this, [this, &filter, face = entry->text()] { choose(filter, face); }});
    }
}

// While a menu is open, a touch on either button only closes it.
void EquipComposeView::openMenu(Filter& filter) {
    if (!slots.entries->visible() && !bands.entries->visible())
        filter.menu.open();
}

void EquipComposeView::choose(Filter& filter, std::string_view face) {
    filter.button->setText(face);
    GameDispatcher::sendNotify(EffectMessage::PlaySoundEffect, SoundRequest{.soundName = "Mouse_Click"});
    updateList();
}

void EquipComposeView::updateList() {
    if (!list)
        return;
    const int teamLevel = YLStartManager::getInstance().getTeamAvgLv(MercBaseInfo::BATTLE_TEAM);
    list->setItems(composeRules::listed(composeRules::slotNamed(slots.button->text()),
                                        composeRules::bandNamed(bands.button->text(), teamLevel)));
}

void EquipComposeView::listen(Listening& on) {
    on.notification(ItemEvent::ITEM_CHANGE, {this, &EquipComposeView::updateList});
}

void EquipComposeView::onActive() {
    ContentView::onActive();
    updateList();
}

void EquipComposeView::onDeactive() {
    slots.menu.close();
    bands.menu.close();
    ContentView::onDeactive();
}
