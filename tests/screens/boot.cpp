#include "screens/Screen.h"

#include "engine/app/Application.h"
#include "engine/app/NativeAlert.h"
#include "support/scratch.h"

TEST_F(Screen, logo) {
    waitsForTheWeb = false;
    web.stall(WebServices::pointerPath);
    start();
}

TEST_F(Screen, noServer) {
    web.failOnce(WebServices::pointerPath);
    start();
    await("the alert", [] { return NativeAlert::current() != nullptr; });
}

TEST_F(Screen, failedStart) {
    putInStorage("Assets/Config/LoadJIT/sys.xml", "<half");
    start();
    await("the alert", [] { return NativeAlert::current() != nullptr; });
    takeUncaughtErrors();
}

TEST_F(Screen, exitQuestion) {
    reachLoginScreen();
    Application::getInstance().pressKey(Key::back);
    EXPECT_TRUE(NativeAlert::current());
}

TEST_F(Screen, damagedFile) {
    putInStorage("Assets/Ui/main/mainView.ui", "<html>Please sign in</html>");
    login();
    waitFor("OK");
}
