// A day in the veteran's village, by taps alone.
#include "support/VillageWalk.h"

#include "items/economy/EconomyManager.h"
#include "support/HomeWalk.h"

namespace {

using VillageDay = VillageWalk<HomeWalk<Walk>>;

TEST_F(VillageDay, ASawmillBesideTheHallAndABoostRaiseTheWoodOfAnExpedition) {
    login(Realm::veteran);
    settle();
    tapOnHomePage("mainpage_icon_vill");
    settle();

    choose("plot12");
    scrollTo("kind7");
    tapIn("kind7", "_N_btn_choose");
    tapIn("plot12", "_N_btn_speedbg");
    choose("okBtn");
    EXPECT_FALSE(view("plot12").q("_bar")->visible());
    // The container is fetched before the move and looked at again after it, so the second check
    // passes only if the page fills this same object: it is empty while the sawmill stands in plot
    // 12 and filled once it stands in plot 6.
    const auto line = view("townPage").container("_h_line11");
    EXPECT_TRUE(line->children().empty());
    moveBuilding(12, 6);
    EXPECT_EQ(textIn("plot6", "_name"), "Sawmill Lv.1");
    EXPECT_FALSE(line->children().empty());
    choose("_N_combo");
    scrollTo("combo7");
    EXPECT_EQ(textIn("combo7", "_N_label_comboatt"), "+1%");

    choose("_N_house");
    choose("tool7524");
    choose("_N_btn_use");

    choose("_N_dun");
    choose("dungeon5");
    for (const double row : {390, 510, 630})
        tap(Point{320, row});
    settle();
    choose("_N_btn_speed");
    choose("okBtn");
    expectText("_N_btn_speed", "领取奖励");
    // Read after the speed-up and before the tap that takes the award, so the last check sees the
    // award and nothing else.
    const int woodBefore = EconomyManager::getInstance().economy().build_wood;
    choose("_N_btn_speed");

    // The two bonuses are added before they are applied: 200 * 201 / 100 = 402. Applied one after
    // the other they would give 404.
    constexpr int boostedWood = 200 * (100 + 1 + 100) / 100;
    EXPECT_EQ(textIn("result5", "_name"), "5.Root Cellar");
    EXPECT_EQ(textIn("result5", "_award_num"), "x" + std::to_string(boostedWood));
    choose("_close");
    choose("_N_btn_close");
    expectText("_N_wood", std::to_string(woodBefore + boostedWood));
}

} // namespace
