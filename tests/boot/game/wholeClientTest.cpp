// Start-up with damaged files, and the time in the background, in the whole client with its real login.
#include "Walk.h"

#include "boot/loader/versionFiles.h"
#include "engine/app/Application.h"
#include "engine/app/NativeAlert.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "login/LoginController.h"
#include "net/records/login.h"
#include "support/scratch.h"
#include "ui/modal/Alert.h"

#include <gmock/gmock.h>

namespace {

using testing::Contains, testing::HasSubstr, testing::IsEmpty, testing::Not;

constexpr Millis sixHours = 21'600'000;

class DamagedStart : public Walk, public testing::WithParamInterface<const char*> {
protected:
    void startWithDamaged(const std::string& path) {
        putInStorage("main_.ver", versionFiles::encodeNumber(1));
        putInStorage("main.ver", versionFiles::encodeDictionary({}));
        putInStorage(path, "<half");
        start();
        await("the alert", [] { return NativeAlert::current() != nullptr; });
        takeUncaughtErrors();
    }

    const std::string& storage = Folders::getInstance().storage;
};

TEST_P(DamagedStart, IsToldInFrontOfTheUpdateScreenAndLetsTheNextStartReplaceTheFiles) {
    startWithDamaged(GetParam());
    EXPECT_THAT(NativeAlert::current()->content().message, HasSubstr(std::filesystem::path(GetParam()).stem()));
    NativeAlert::current()->answer(0);
    EXPECT_FALSE(NativeAlert::current());
    EXPECT_TRUE(Application::getInstance().exitRequested());
    EXPECT_FALSE(files::exists(storage + "main_.ver"));
    EXPECT_FALSE(files::exists(storage + "main.ver"));
}

INSTANTIATE_TEST_SUITE_P(Files, DamagedStart,
                         testing::Values("Assets/Config/LoadJIT/sys.xml", "Assets/Ui/skin/uiTexture.png",
                                         "Assets/font/QL_Font.fnt"));

TEST_F(DamagedStart, AFileThatTheLoginCanDoWithoutEndsNothing) {
    expectFault("gamehead.jpg");
    startWithDamaged("Assets/startGame/gamehead.jpg");
    reachLoginScreen();
    NativeAlert::current()->answer(0);
    EXPECT_FALSE(Application::getInstance().exitRequested());
    EXPECT_TRUE(files::exists(storage + "main_.ver"));
}

TEST_F(DamagedStart, AFileOfTheLoginScreenIsReplacedAtTheNextStartToo) {
    putInStorage("main_.ver", versionFiles::encodeNumber(1));
    putInStorage("Assets/Ui/login/login.png", "<half");
    expectFault("login.png");
    start();
    await("the alert", [] { return !Alert::openAlerts().empty(); });
    EXPECT_FALSE(files::exists(storage + "main_.ver"));
}

TEST_F(DamagedStart, AStoredConfigurationWithoutAddressesGivesWayToTheInstalledOne) {
    putInStorage("Assets/config.xml", "<html>Welcome to the hotel</html>");
    reachStartPanel();
}

class Absence : public Walk, public testing::WithParamInterface<const char*> {
protected:
    Absence() { poseAs(GetParam()); }

    void stayAway(Millis time) {
        Application::getInstance().setActive(false);
        pass(100);
        clock->advance(time - 100);
        game.requests.clear();
        Application::getInstance().setActive(true);
    }

    const bool keepsItsLink = GetParam() == std::string_view("ios");
};

TEST_P(Absence, AShortOneResumesWhereThePlayerWas) {
    login();
    stayAway(sixHours - 1);
    if (!keepsItsLink) {
        EXPECT_EQ(expectSent(100).as<CCMD100>().e_ReConnect.value, 1);
    }
    pass(2000);
    EXPECT_THAT(game.commands(), Not(Contains(100)));
    EXPECT_TRUE(engine.isStarted());
    EXPECT_EQ(game.linkCount(), 1);
    EXPECT_EQ(LoginController::LoginProgress(), 2);
    EXPECT_FALSE(isShown("loginPrompt"));
    EXPECT_THAT(Alert::openAlerts(), IsEmpty());
}

TEST_P(Absence, SixHoursLeadToTheLoginFromWhichThePlayerGetsInAgain) {
    login();
    stayAway(sixHours);
    waitFor("loginPrompt");
    EXPECT_EQ(LoginController::LoginProgress(), 0);
    EXPECT_EQ(game.linkCount(), 0);
    EXPECT_THAT(game.commands(), IsEmpty());
    EXPECT_EQ(engine.nativeStage().numChildren(), 3) << "the overlay and the fillers, but no logo";

    login();
    EXPECT_EQ(game.last(100).as<CCMD100>().e_ReConnect.value, 0);
    EXPECT_FALSE(isShown("loginPrompt"));
}

TEST_P(Absence, BeforeALoginReplyNothingConnects) {
    reachStartPanel();
    stayAway(1000);
    pass(2000);
    EXPECT_EQ(game.linkCount(), 0);
    login();
}

TEST_P(Absence, SixHoursDuringTheOpeningMovieEndIt) {
    reachMovie();
    stayAway(sixHours);
    waitFor("loginPrompt");
    EXPECT_TRUE(engine.isStarted());
    reachHeroPick();
}

INSTANTIATE_TEST_SUITE_P(Systems, Absence, testing::Values("android", "ios", "windows"));

} // namespace
