/*
 * Opens the log over a logged-in game and finds a received command in it, and makes an entry that
 * is still closed raise its tip.
 */
#include "screens/Screen.h"

#include "core/display/LayerMgr.h"
#include "core/tables/EntryMgr.h"

#include <gmock/gmock.h>

TEST_F(Screen, logPanel) {
    login();
    LayerMgr::LogLayer->setVisible(true);
    EXPECT_THAT(log(), testing::HasSubstr("<--Receive: 105-->总长度:8|socketSN:1\n"));
}

TEST_F(Screen, closedGate) {
    constexpr int rankings = 8;
    login();
    ASSERT_FALSE(EntryMgr::getInstance().checkOpenAndShowTip(rankings));
    await("the tip", [] { return LayerMgr::TipsLayer->numChildren() > 0; });
}
