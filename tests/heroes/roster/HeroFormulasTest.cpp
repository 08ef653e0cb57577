/*
 * Checks the sums that YLStartManager makes from its tables: attributes by level, level caps,
 * experience and combos. Some tests use the loaded tables, others write small ones of their own
 * with putTable, before the first question about them, so that the expected numbers can be worked
 * out by hand.
 */
#include "core/config/AccountInfo.h"
#include "heroes/roster/YLStartManager.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

namespace {

struct Formulas : testing::Test {
    static void putTable(const std::string& name, const std::string& rows) {
        putInStorage("Assets/Config/LoadJIT/" + name, "<root>" + rows + "</root>");
    }

    YLStartManager& tables = YLStartManager::getInstance();
};

TEST_F(Formulas, AttributesGrowByLevelAndRoundHalvesUp) {
    const MercAttCfgVo growth{
        .attValue = 46, .defValue = 10, .hpValue = 0, .attFactor = 7.16, .defFactor = 0.5, .hpFactor = 2.5};
    // 46 + 9 × 7.16 is 110.44, which gives 110. Below, 10 + 0.5 is 10.5 and goes up to 11, while
    // -2.5 becomes -2: halves go towards the larger number, not away from zero.
    EXPECT_EQ(grownAttributes(growth, 9).h_att, 110);
    EXPECT_EQ(grownAttributes(growth, 1).i_def, 11);
    EXPECT_EQ(grownAttributes(growth, -1).d_hp, -2);

    EXPECT_EQ(tables.get_cfg_attri(101, 1).h_att, 84);
    EXPECT_EQ(tables.get_cfg_attri(101, 11).e_maxHp, 880 + 680);
    // A template without a row gives zeros instead of failing.
    EXPECT_EQ(tables.get_cfg_attri(999, 11).e_maxHp, 0);
}

TEST_F(Formulas, APreviewKeepsWhatTheGearGives) {
    SCMD1501Info now = tables.get_cfg_attri(101, 5);
    now.h_att += 30;
    // The gear's share is whatever exceeds the old template's value at the old level, here 30. It
    // is added unchanged to the new template's value at level 9.
    EXPECT_EQ(tables.getAfterAttri(now, 5, 9, 101, 201).h_att, tables.get_cfg_attri(201, 9).h_att + 30);
}

TEST_F(Formulas, EachBreakthroughLiftsTheCapUpToTheHighest) {
    for (const int done : {0, 1, 2}) {
        const MercBaseInfo hero{.mercCfgId = 101, .tupoNum = done};
        // The caps are 90, 120 and 150. After the second breakthrough there is nothing left to
        // raise.
        EXPECT_EQ(tables.getLvLimit(hero), 90 + 30 * done);
        EXPECT_EQ(tables.canRaiseLvLimit(hero), done < 2);
    }
    EXPECT_EQ(tables.getLvLimit({.mercCfgId = 999}), 0);
}

TEST_F(Formulas, ExperienceClimbsAsFarAsItAndTheTableReach) {
    putTable("yl_exp.xml", R"(<item id="3" lv="1" needExp="100"/><item id="3" lv="2" needExp="200"/>
                              <item id="4" lv="1" needExp="0"/><item id="4" lv="2" needExp="50"/>)");
    // Each case starts at level 1. With 150 points the first 100 buy level 2 and the other 50 fill
    // 50 / 200 = 0.25 of the next bar. A hero that reaches its cap shows an empty bar, whatever is
    // left over.
    const struct {
        int star, maxLv, exp, levels;
        double bar;
    } cases[] = {
        {3, 90, 99, 0, 0.99}, {3, 90, 100, 1, 0}, {3, 90, 150, 1, 0.25}, {3, 2, 150, 1, 0}, // at the cap
        {3, 1, 150, 0, 0},                                                                  // there already
        {3, 90, 9000, 2, 0},                                                                // level 3 has no row
        {4, 90, 9000, 0, 0},                                                                // level 1 needs nothing
    };
    for (const auto& c : cases) {
        EXPECT_EQ(tables.calculate_up_lv(c.star, 1, c.maxLv, c.exp), c.levels) << c.exp << " up to " << c.maxLv;
        EXPECT_DOUBLE_EQ(tables.calculate_up_exp_scale(c.star, 1, c.maxLv, c.exp), c.bar)
            << c.exp << " up to " << c.maxLv;
    }
    // The last argument is added to the need, so the 30 points a hero already has go in as -30:
    // 100 - 30 = 70. With no real cap the sum ends at the table's last row, 100 + 200 - 30 = 270.
    EXPECT_EQ(tables.calculate_exp_can_take(3, 1, 2, -30), 70);
    EXPECT_EQ(tables.calculate_exp_can_take(3, 1, INT_MAX, -30), 270);
    // Level 2 needs 200, of which 30 are there.
    EXPECT_EQ(tables.get_up_exp({.mercCfgId = 101, .mercLv = 2, .mercExp = 30}), 170);
}

TEST_F(Formulas, CombosAreToldApartByTheirMembersInAnyOrder) {
    putTable("yl_combo.xml", R"(<item id="5" star="1" id1="101" id2="103" id3="104"/>
                                <item id="1" star="2" id1="101" id2="102" id3="105"/>
                                <item id="2" star="4" id1="105" id3="101" id5="102"/>
                                <item id="6" star="3" id1="101" id2="1671"/>
                                <item id="7" star="3" id1="101" id2="1651"/>
                                <item id="8" star="3" id1="102" id2="103"/>)");
    AccountInfo::creat_cfg = 1652;
    std::vector<int> ids;
    // 201 is looked up by its main id 101. Combo 2 has the same members as 1 at a higher star, so
    // it is not listed again, and 8 lacks 101. Number 7 counts because 1651 and the player's 1652
    // are the same main hero.
    for (const MercComboVo* combo : tables.getComboArr(201))
        ids.push_back(combo->id);
    EXPECT_THAT(ids, testing::ElementsAre(1, 5, 7)); // 1 and 5 have the same sum; 6 is another main hero's

    const std::vector<int> members{102, 105, 101};
    EXPECT_FALSE(tables.get_current_combo(members, 1));
    // Of the combos with these members, the highest star within the given number wins: 3 reaches
    // the row of star 2, and 6 reaches that of star 4. get_star_combo below wants exactly the star
    // it is given.
    EXPECT_EQ(tables.get_current_combo(members, 3)->id, 1);
    EXPECT_EQ(tables.get_current_combo(members, 6)->id, 2);
    EXPECT_FALSE(tables.get_star_combo(members, 3));
    EXPECT_EQ(tables.get_star_combo(members, 4)->id, 2);
}

} // namespace
