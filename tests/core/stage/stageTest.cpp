/*
 * Checks two pure calculations, the displayed load progress and the mapping of logical points to
 * the screen, both steered by static configuration that each case sets first.
 */
#include "core/config/ChannelFolders.h"
#include "core/config/ConfigManager.h"
#include "core/stage/Global.h"
#include "core/stage/StageProxy.h"

#include <gtest/gtest.h>

TEST(Global, LoadProgressIsShownInHundredthsAndOverseasInThreeSweeps) {
    const struct {
        int channel;
        double progress, shown;
    } cases[] = {
        {26, 0.289, 0.29}, {26, 1.2, 1}, {26, -1, 0}, {17, 0.3, 1}, {17, 0.31, 0.03}, {83, 0.75, 0.5}, {43, 1, 1},
    };
    // On channel 17 each sweep covers 0.3: 0.31 is 0.01 into the second, and 0.01 / 0.3 shows as
    // 0.03.
    for (const auto& c : cases) {
        ChannelFolders::PLATFORM_NAME = c.channel;
        EXPECT_EQ(Global::getLoadProgress(c.progress), c.shown) << c.progress << " on " << c.channel;
    }
}

TEST(StageProxy, LogicalPointsMapToTheScreenExceptOnWindows) {
    StageProxy::StStageViewPort = {0, 374.5, 1125, 1687};
    StageProxy::UIScaleRate = 1.7578125;
    ConfigManager::OSType = OS_IOS;
    // 640 * 1.7578125 = 1125, and 128 * 1.7578125 = 225 plus the viewport's 374.5 gives 599.5.
    EXPECT_EQ(StageProxy::getNativePoint({640, 128}), (Point{1125, 599.5}));
    ConfigManager::OSType = OS_WINDOWS;
    EXPECT_EQ(StageProxy::getNativePoint({640, 128}), (Point{640, 128}));
}
