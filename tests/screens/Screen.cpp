/*
 * Logs a walk in, times it, and judges the screen on which the test body stops. The meter starts
 * anew before the login and again after it, so the two recorded figures don't mix. TearDown() lets
 * the screen settle, then adds blemishes and hidden buttons to the faults and checks the pictures
 * after the texture cache has been cleared. With CORVALLIN_DOUBLE_TAPS set, it hands over to
 * tapTwice() instead.
 */
#include "screens/Screen.h"

#include "core/assets/GAssetsMgr.h"
#include "engine/text/DeviceFont.h"
#include "support/DoubleTaps.h"
#include "support/LargestValues.h"
#include "support/blemishes.h"
#include "support/controlsOnShow.h"
#include "support/picturesShown.h"
#include "support/wordings.h"

#include <gmock/gmock.h>

namespace {

// RecordProperty() takes whole numbers, so a frame of 16.7 ms is kept as 16700 rather than 16.
int inMicroseconds(double milliseconds) {
    return static_cast<int>(1000 * milliseconds);
}

} // namespace

Screen::Screen() {
    takeWordingsBack();
    if (std::getenv("CORVALLIN_LARGEST"))
        answerWithLargestValues(game);
}

void Screen::login(Realm realm, bool closeBulletins) {
    chooseRealm(realm);
    DeviceFont::getInstance(); // as after a real start, whose update screen has words in it
    meter.restart();
    Walk::login(realm, closeBulletins);
    RecordProperty("login", inMicroseconds(meter.total()));
    meter.restart();
}

void Screen::loginAndOpen(int panelKey) {
    login();
    open(panelKey);
}

void Screen::tapTwice() {
    DoubleTaps taps(game, [this](int count) { frames(count); });
    taps.tryEveryControl();
    // TearDown() still runs within the test, so the current test's name tells which screen failed.
    const char* screen = testing::UnitTest::GetInstance()->current_test_info()->name();
    for (const std::string& cost : taps.secondCosts)
        ADD_FAILURE() << screen << ", " << cost;
}

void Screen::TearDown() {
    pass(timeToSettle);
    if (std::getenv("CORVALLIN_DOUBLE_TAPS"))
        return tapTwice();
    RecordProperty("longestFrame", inMicroseconds(meter.longestFrame()));
    for (Stage* root : {&stage, &engine.nativeStage()})
        for (const std::string& blemish : blemishesOn(*root))
            faults.note(blemish);

    for (const std::string& hidden : buttonsUnderTheNews(stage))
        faults.note(hidden);

    // As on the way to the background: a picture that nobody holds a reference on would vanish from the screen.
    GAssetsMgr::getInstance().clearStackTexture();
    EXPECT_THAT(picturesShown(stage), testing::Not(testing::Contains(testing::EndsWith(freedPicture))));

    if (const char* pngFile = std::getenv("CORVALLIN_PICTURE"))
        saveScreenshot(pngFile);
}
