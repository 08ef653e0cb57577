/*
 * Checks that hero rows are found by template, with null for an unknown one, and that the main
 * hero's row carries the player's nickname.
 */
#include "core/config/AccountInfo.h"
#include "heroes/roster/YLStartManager.h"

#include <gtest/gtest.h>

TEST(HeroTables, AnswersRowsByTemplateAndNullForOthers) {
    auto& heroes = YLStartManager::getInstance();
    ASSERT_TRUE(heroes.getMercInitCfgVo(101) && heroes.getAttCfgByMercId(101));
    EXPECT_EQ(heroes.getMercInitCfgVo(101)->name, "Bramble");
    EXPECT_DOUBLE_EQ(heroes.getAttCfgByMercId(101)->attFactor, 6.5);
    EXPECT_FALSE(heroes.getMercInitCfgVo(7));
    EXPECT_FALSE(heroes.getAttCfgByMercId(7));
}

TEST(HeroTables, MainHeroCarriesTheNicknameOfItsFirstFetchUntilTheNameChanges) {
    auto& heroes = YLStartManager::getInstance();
    AccountInfo::nickName = "主角儿"; // holds the placeholder itself
    const MercInitCfgVo* variant = heroes.getMercInitCfgVo(1652);
    EXPECT_EQ(variant->name, "Captain 主角儿");

    AccountInfo::nickName = "Rowan";
    EXPECT_EQ(heroes.getMercInitCfgVo(1652)->name, "Captain 主角儿");
    heroes.nameChange();
    // nameChange rewrites the row in place, so pointers handed out earlier stay good and show the
    // new name. Nothing of the old nickname remains, although it held the placeholder.
    EXPECT_EQ(heroes.getMercInitCfgVo(1652), variant);
    EXPECT_EQ(variant->name, "Captain Rowan");
}
