// From a heap of shards to an awakened hero, by taps alone.
#include "support/HomeWalk.h"

#include "items/bag/ItemManager.h"
#include "items/cards/EquipItem.h"
#include "items/economy/EconomyManager.h"
#include "items/equip/equipRules.h"
#include "support/gearScreen.h"
#include "treasures/awakening/VocationAwakeMgr.h"

namespace {

// Makes the veteran's team stronger by a treasure, runes, a fairy and an awakening, and checks
// after each step that the score on the home page has risen. The steps form a chain through
// fightPoint: each is measured against the score that the one before has left, so none can be
// moved without changing what is compared. New things are told from old ones by their world ids,
// which are taken to grow with time. The constants are ids: captain and elite stand for heroes,
// sword for an item in the bag.
constexpr int captain = 1, sword = 1, elite = 3;

class TreasureDay : public HomeWalk<> {
protected:
    void openTab(int key) {
        pass(1000);
        tap("tab_" + std::to_string(key));
        pass(1000);
    }

    void closeTip() {
        pass(1000);
        tap(Point{320, 480});
        pass(1000);
    }

    void agreeToAll() {
        // The number of questions is not fixed. The wait runs before every look, also after a tap,
        // so that a following window has time to open before the loop decides that there is none.
        for (pass(300); isShown("OK"); pass(300))
            tap("OK");
    }

    // Each step must have made the team stronger, as the home page tells.
    void expectStronger(std::string_view step) {
        goHome();
        // exchange stores the new score and hands back the old one, so the next call compares with
        // this one.
        const int before = std::exchange(fightPoint, std::stoi(textOf("_point")));
        EXPECT_GT(fightPoint, before) << step;
    }

    static ItemRef item(int worldId) { return ItemManager::getInstance().get_item_by_id(worldId); }
    // The dictionary is ordered by world id, so its last key is the highest. It must not be empty.
    static int newestItem() { return ItemManager::getInstance().baseDic.rbegin()->first; }

    void makeFeedAndWashATreasure() {
        tapOnHomePage("mainpage_icon_zb");
        openTab(121);
        tapIn("recipe8202", "_L_btn");
        closeTip();
        // Read before anything else can add an item, since the urn is followed by this id through
        // the pages below.
        const int urn = newestItem();

        openTab(36);
        tap("_N_btn_bw");
        tap(*gearScreen::cell(urn));
        tap("_btn1");

        openTab(118);
        tap("item_3");
        tap("food18");
        tap("_N_btn_zb");
        expectText("_itemName", "Ancient Urn +6");

        openTab(119);
        tap("item_3");
        // Taken before the wash, for comparing the second attribute, at index 1: its name must be
        // the same afterwards.
        const ItemRef unwashed = item(urn);
        tap("washmer_2");
        closeTip();
        tap("_btn_wash");
        agreeToAll();
        expectText("_N_label_itemnum", "(Left:29)");
        EXPECT_EQ(ItemManager::get_attri_name(item(urn)->attri[1]), ItemManager::get_attri_name(unwashed->attri[1]));
    }

    void spellARuneWord() {
        // A slot's quality is the index: 1 gives rune9020, 2 gives rune9010 and 3 gives rune9030.
        // A higher quality would have no entry.
        const char* bestRuneOfColour[] = {"", "rune9020", "rune9010", "rune9030"};
        tapOnHomePage("mainpage_icon_bs");
        openTab(369);
        tap("_N_btn_jd");
        tap("_N_btn_fwxq");
        pass(1000);
        // Holding the item keeps its slots alive for the loop, even if wearing a rune puts another
        // object in its place in the bag.
        const ItemRef appraised = item(sword);
        for (const SCMDItemRune& slot : appraised->runes) {
            tap(bestRuneOfColour[slot.a_quality.value]);
            tap("_N_btn_wear");
            pass(200);
        }
        tap("_N_btn_fwxq");
        expectText("_N_lbl_jh", "已激活");
    }

    void huntWearAndFeedAFairy() {
        const int newestBefore = newestItem();
        tapOnHomePage("mainpage_icon_fairy");
        pass(1000);
        tap("_N_btn_12");
        pass(3000);
        ItemList caught = equipRules::sorted(ItemManager::getInstance().get_fairys_no_exp());
        // Only what the hunt brought may stay: if the newest id was 500 before, 500 is dropped and
        // 501 kept. Without this the best could be a fairy he had already.
        std::erase_if(caught, [&](const ItemRef& fairy) { return fairy->world_id <= newestBefore; });
        const int best = caught.at(0)->world_id;

        openTab(108);
        tap("fairy" + std::to_string(best));
        tap("_N_btn_wear");

        openTab(110);
        const ItemList worn = ItemManager::getInstance().get_role_fairys(captain);
        // find gives a position from 0 while the slots count from 1, so the third fairy in the
        // list is slot3. The fairy must be among those worn, or the name points past the last of
        // them.
        tap("slot" + std::to_string(std::ranges::find(worn, best, &ItemBase::world_id) - worn.begin() + 1));
        tap("_N_btn_select");
        tap("_N_btn_lvup");
        agreeToAll();
        // The item is looked up again at every check, so the growth is seen even if the bag gets a
        // new object for it.
        await("the fairy's growth", [&] { return item(best)->strong > 1; });

        openTab(109);
        const int points = EconomyManager::getInstance().economy().fairy_point;
        tapIn("offer1", "_N_btn_change");
        agreeToAll();
        // The price is not fixed here; it is enough that the exchange has taken some points.
        EXPECT_LT(EconomyManager::getInstance().economy().fairy_point, points);
        pass(500);
        tap("_btn"); // of the reward
    }

    void awakenAHero() {
        tapOnHomePage("mainpage_icon_hc");
        openTab(263);
        tap("hero" + std::to_string(elite));
        tap("_N_btn_jihuo");
        closeTip();
        tap("_btn_skill_learn");
        agreeToAll();
        EXPECT_EQ(VocationAwakeMgr::getInstance().getMaxLevelByMerId(elite), 1);
        pass(2000);
    }

    int fightPoint = 0;
};

TEST_F(TreasureDay, TheVeteranGrowsByTreasuresRunesFairiesAndAwakening) {
    login(Realm::veteran);
    // Sets the starting score: fightPoint is still 0, so any positive score passes, and the
    // treasure is then measured against a real one.
    expectStronger("than nobody");
    makeFeedAndWashATreasure();
    expectStronger("treasure");
    spellARuneWord();
    expectStronger("runes");
    huntWearAndFeedAFairy();
    expectStronger("fairy");
    awakenAHero();
    expectStronger("awakening");

    tap("_B_m_btn_5");
    pass(1000);
    tap("_N_btn_jf");
    EXPECT_EQ(textIn("offer1", "_N_label_name"), ItemManager::getInstance().get_cfg(3201)->name);
}

} // namespace
