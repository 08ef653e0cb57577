// A hasty player on a slow link pays once. `tools/doubletap` goes through all screens; these sell something without a
// question.
#include "support/DoubleTaps.h"
#include "support/Roaming.h"

#include "core/display/PopKey.h"

#include <gmock/gmock.h>

namespace {

struct HastyPlayer : Roaming, testing::WithParamInterface<int> {};

TEST_P(HastyPlayer, PaysOnce) {
    login(Realm::veteran);
    openPage(GetParam());
    pass(1000);
    DoubleTaps taps(game, [this](int count) { frames(count); });
    taps.tryEveryControl();
    EXPECT_THAT(taps.secondCosts, testing::IsEmpty());
    EXPECT_GT(taps.payingControls, 0);
}

INSTANTIATE_TEST_SUITE_P(At, HastyPlayer, testing::Values(PopKey::LIANJI, PopKey::UI_FAIRY_GET, PopKey::YL_EXCHANGE));

} // namespace
