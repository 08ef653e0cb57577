// A hasty player on a slow link pays once. `tools/doubletap` goes through all screens; these buttons sell something
// without a question.
#include "support/DoubleTaps.h"
#include "support/Roaming.h"

#include "core/display/PopKey.h"

#include <gmock/gmock.h>

TEST_F(Roaming, AHastyPlayerPaysOnce) {
    login(Realm::veteran);
    DoubleTaps taps(game, [this](int count) { frames(count); });
    for (const auto& [page, button] : {std::pair(PopKey::LIANJI, "_N_btn_10"),
                                       {PopKey::UI_FAIRY_GET, "_N_btn_12"},
                                       {PopKey::YL_EXCHANGE, "_N_btn_shuaxin"}}) {
        openPage(page);
        pass(1000);
        taps.tryEveryControl(button);
    }
    EXPECT_THAT(taps.secondCosts, testing::IsEmpty());
    EXPECT_EQ(taps.payingControls, 3);
}
