/*
 * Makes a page slot for each entry of `raidersPages`, under that entry's key, and one for the
 * equipment advice, and disposes of them together.
 */
#include "guide/handbook/RaidersCtrl.h"

#include "core/display/PopKey.h"
#include "guide/handbook/RaidersEquipView.h"
#include "guide/handbook/RaidersListView.h"
#include "guide/handbook/raidersPages.h"

RaidersCtrl::RaidersCtrl() : advice(PopKey::UI_RAIDERS_EQUIP) {
    for (const RaidersPage& page : raidersPages())
        lists.emplace_back(page.key);
}

void RaidersCtrl::disposeViewResource() {
    for (PageSlotBase& page : lists)
        page.dispose();
    advice.dispose();
}
