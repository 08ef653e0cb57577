/*
 * Gives one reward card a hero, an item, a currency and an unknown item in turn, and compares the
 * picture, count and mark it shows with the expected ones.
 */
#include "Walk.h"

#include "core/assets/heroPictures.h"
#include "core/stage/StageProxy.h"
#include "engine/display/Stage.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/cards/RewardCard.h"

TEST_F(Walk, ARewardCardShowsItemsHeroesAndCurrencies) {
    constexpr int eliteHero = 1652, sword = 1002;
    login();
    const MercInitCfgVo& hero = *YLStartManager::getInstance().getMercInitCfgVo(eliteHero);
    const struct {
        SCMD1299Info reward;
        std::string picture, count;
        bool ranked;
    } cases[] = {
        {{AwardType::hero, eliteHero, 0}, heroPictures::head(hero.resId), "", true},
        {{AwardType::item, sword, 3}, ItemManager::getInstance().get_cfg(sword)->IconPath(), "X3", false},
        {{AwardType::diamonds, 0, 2'000'000'000}, "Assets/GoodsIcon/45.png", "X2000000000", false},
        {{AwardType::item, 31'999, 1}, "", "X1", false}, // unknown
    };
    // The same card serves all cases, so each also checks that the last reward leaves nothing
    // behind: the mark shown for the hero must go, and the unknown item must empty the picture.
    const auto card = stage.add<RewardCard>();
    for (const auto& c : cases) {
        card->setReward(c.reward);
        pass(200);
        EXPECT_EQ(card->bitmap("_N_bitmapex_goods")->path(), c.picture);
        EXPECT_EQ(card->t("_N_label_num")->text(), c.count);
        EXPECT_EQ(card->q("_N_canvas_jingying")->visible(), c.ranked) << c.picture;
    }
}
