/*
 * Gives the strengthening and the wash their treasure slots and plays the outcome on the right
 * one. Slot numbers start at 1 and the vector at 0, hence the number - 1; onInitView has to fill
 * the vector before a slot is shown or chosen.
 */
#include "treasures/treasures/TreasurePage.h"

#include "emblems/cards/outcomeWords.h"
#include "emblems/emblems/EmblemInstance.h"
#include "emblems/emblems/EmblemMgr.h"
#include "tips/warn.h"

namespace {

constexpr int failureText = 1208;

} // namespace

TreasurePage::TreasurePage(const Work& work)
    : WornItemsPage({work.layout, EquipItem::layoutFile, "item_", &ItemManager::get_role_treasure_only, work.health}),
      work(work) {}

void TreasurePage::onInitView() {
    for (int number = 1; number <= SLOTS; ++number)
        placeSlot(number, slots.emplace_back(make<TreasureSlot>(number)));
}

void TreasurePage::listen(Listening& on) {
    WornItemsPage::listen(on);
    on.notification(EmblemInstance::EMBLEM_ITEM_ADVANCE_RESULT,
                    {this, [this](Event& event) { showOutcome(event.data.get<bool>()); }});
}

void TreasurePage::showSlot(int number, ItemRef item) {
    slots[number - 1]->setInfo(std::move(item), chosenId());
}

void TreasurePage::chooseSlot(int number, int worldId) {
    // A veiled slot holds no treasure to work on, so the tap brings the page's own warning and the
    // choice stays as it was.
    if (slots[number - 1]->_hasMask)
        return warn(work.noTreasureText);
    WornItemsPage::chooseSlot(number, worldId);
}

void TreasurePage::showOutcome(bool success) {
    for (const Ref<TreasureSlot>& slot : slots) {
        // Another hero may be on show by the time the outcome comes. If no slot holds the treasure
        // worked on, neither the ring nor the word appears.
        if (!slot->_vo || slot->_vo->world_id != EmblemMgr::getInstance().workedOn)
            continue;
        slot->PlayEffect(success);
        if (success)
            outcomeWords::floatSuccess(work.successText, outcomeWords::lowerY, work.wordSeconds);
        else
            outcomeWords::floatFailure(failureText, work.wordSeconds);
    }
}
