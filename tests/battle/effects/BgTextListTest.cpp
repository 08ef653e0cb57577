/*
 * Checks where the names of skills stack on either side and when they go, with a picture 30 high.
 */
#include "battle/effects/BgTextList.h"
#include "support/UiTest.h"
#include "support/storedAssets.h"

#include <gtest/gtest.h>

class BgTextListTest : public UiTest {
protected:
    BgTextListTest() { putPicture("Assets/ground.png", 100, 30); }

    Ref<BgText> add(bool reversed = false) {
        return list->addBgText({.background = "Assets/ground.png", .text = "Slash", .reversed = reversed});
    }

    Ref<BgTextList> list = make<BgTextList>();
};

// Each name stands 30 above the last, at -45, -75 and -105. At 1200 ms the first two are gone and
// the third, added at 600, is left. An emptied list starts at -45 again.
TEST_F(BgTextListTest, NamesWithinASecondStackAndEachGoesAfterASecond) {
    const auto first = add(), second = add(); // before the picture has come
    pass(600);
    const auto third = add();
    EXPECT_EQ(first->bounds(), (Rect{-70, -45, 100, 30}));
    EXPECT_EQ(second->bounds(), (Rect{-70, -75, 100, 30}));
    EXPECT_EQ(third->y(), -105);

    pass(600);
    EXPECT_EQ(list->numChildren(), 1);
    pass(600);
    EXPECT_EQ(list->numChildren(), 0);
    EXPECT_EQ(add()->y(), -45);
}

TEST_F(BgTextListTest, TheOtherSidesNamesStackDownwards) {
    const auto first = add(true), second = add(true);
    pass(300);
    // The second name is one picture height lower, at -8 + 30 = 22.
    EXPECT_EQ(first->y(), -8);
    EXPECT_EQ(second->y(), 22);
}
