/*
 * Replaces the main view module with one that throws while it is linked in, then logs in and
 * expects an alert that names the module and no loading sign left running.
 */
#include "Walk.h"
#include "engine/modules/Modules.h"
#include "ui/modal/Alert.h"
#include "ui/modal/Loading.h"

#include <gmock/gmock.h>

TEST_F(Walk, ARefusedMainViewModuleEndsInTheLoadAlert) {
    game.world.initialState.set("hasRole", true);
    reachStartPanel();
    // Has to be in place before the login button is tapped.
    Modules::getInstance().linkIn("MainViewShell", [](ModuleRoot&) { throw ModuleError("refused"); });
    expectFault("MainViewShell.so");
    tap("_N_btn_loginbtn");
    await("the alert", [] { return !Alert::openAlerts().empty(); });
    EXPECT_THAT(Alert::openAlerts().front()->text(), testing::HasSubstr("MainViewShell"));
    EXPECT_FALSE(Loading::isPlaying());
}
