// What a player of many years owns. The benchmarks hold these lists to half a page's longest frame.
#include "screens/Screen.h"

#include "core/display/PopKey.h"
#include "heroes/picker/YLSelectCtrl.h"
#include "heroes/picker/YLSelectInstance.h"
#include "pages/ShowContentEvent.h"

namespace {

constexpr int firstNewId = 10'000;

class LargeList : public Screen {
protected:
    // The veteran's, whose first `kinds` entries after the `used` ones come again and again.
    void growTo(std::size_t count, std::string_view member, std::string_view idKey, std::size_t used, int kinds) {
        Value list = game.world.startOf(Realm::veteran, member);
        Value::Array& entries = list.editArray();
        while (entries.size() < count) {
            Value entry = entries[used + entries.size() % kinds];
            entry.set(idKey, firstNewId + static_cast<int>(entries.size()));
            entries.push_back(std::move(entry));
        }
        game.world.startWith(member, list);
        login(Realm::veteran);
    }

    void scrollToTheEndAndBack() {
        for (const double way : {-300.0, -300.0, -300.0, 300.0, 300.0}) {
            drag({320, 520 - way / 2}, {320, 520 + way / 2}, 5);
            pass(700);
        }
    }
};

} // namespace

TEST_F(LargeList, rosterOf200Heroes) {
    growTo(200, "heroes", "a_mercId", 8, 30);
    YLSelectCtrl::openPicker(YLSelectInstance::MERC_SELECT_MAIN);
    for (const char* order : {"sort2", "sort4"}) {
        tap("_btnS");
        tap(order);
        pass(500);
    }
    scrollToTheEndAndBack();
}

TEST_F(LargeList, bagOf500Items) {
    growTo(500, "bag", "a_world_id", 6, 10);
    ShowContentEvent::sendForKey(PopKey::UI_EQUIP);
    waitFor("_N_btn_bw");
    scrollToTheEndAndBack();
    for (const char* list : {"_N_btn_bw", "_N_btn_zb"}) {
        tap(list);
        pass(500);
    }
}
