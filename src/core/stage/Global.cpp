/*
 * Holds the menu flags, looks up career groups in a fixed table and shapes load progress for
 * display.
 */
#include "core/stage/Global.h"

#include "core/config/ChannelFolders.h"
#include "core/config/PlatformName.h"
#include "engine/base/numbers.h"

#include <algorithm>
#include <map>
#include <vector>

bool Global::IsShowMenuTip_ZH = false, Global::IsShowMenuTip_SYS = false;

std::span<const int> Global::career2type(int group) {
    static const std::map<int, std::vector<int>> careers = {
        {1, {9, 10}}, {2, {1, 2, 11}}, {3, {3, 4}}, {4, {7, 8}}, {5, {5, 6}}};
    const auto found = careers.find(group);
    return found == careers.end() ? std::span<const int>() : found->second;
}

double Global::getLoadProgress(double progress) {
    // Each 0.3 of progress fills the bar once: 0.45 gives 1.5 - 1 = 0.5. From 0.9 on the clamp
    // holds it at 1.
    if (PlatformName::isOverseas(ChannelFolders::PLATFORM_NAME))
        progress = progress / 0.3 - (progress <= 0.3 ? 0 : progress <= 0.6 ? 1 : 2);
    return std::clamp(roundHalfUp(progress * 100) / 100, 0.0, 1.0);
}
