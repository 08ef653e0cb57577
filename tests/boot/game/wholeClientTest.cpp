// Start-up with damaged files, and the time in the background, in the whole client with its real login.
#include "Walk.h"

#include "boot/loader/versionFiles.h"
#include "core/files/GetPath.h"
#include "engine/app/Application.h"
#include "engine/app/NativeAlert.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "login/LoginController.h"
#include "net/records/login.h"
#include "support/RecordingAudio.h"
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
    EXPECT_FALSE(files::exists(storage + "main_.ver")) << "the next start fetches it afresh";
}

TEST_F(DamagedStart, AFileOfTheLoginScreenIsReplacedAtTheNextStartToo) {
    putInStorage("main_.ver", versionFiles::encodeNumber(1));
    putInStorage("Assets/Ui/login/login.png", "<half");
    start();
    await("the alert", [] { return !Alert::openAlerts().empty(); });
    EXPECT_FALSE(files::exists(storage + "main_.ver"));
}

TEST_F(DamagedStart, AStoredConfigurationWithoutAddressesGivesWayToTheInstalledOne) {
    putInStorage("Assets/config.xml", "<html>Welcome to the hotel</html>");
    reachStartPanel();
}

class DamagedLater : public Walk, public testing::WithParamInterface<const char*> {};

TEST_P(DamagedLater, TheInstalledCopyServesAndTheNextStartFetchesAfresh) {
    reachStartPanel();
    putInStorage("main_.ver", versionFiles::encodeNumber(1));
    putInStorage("main.ver", versionFiles::encodeDictionary({}));
    putInStorage(GetParam(), "<html><body>Please sign in</body></html>");
    login(false);
    await("the alert", [] { return !Alert::openAlerts().empty(); });
    EXPECT_THAT(Alert::openAlerts(), testing::SizeIs(1));
    EXPECT_THAT(Alert::openAlerts().front()->text(), HasSubstr(GetParam()));
    EXPECT_THAT(log(), HasSubstr("gives way to the installed copy"));
    EXPECT_FALSE(files::exists(GetPath::nativePath("main_.ver")));
    EXPECT_FALSE(files::exists(GetPath::nativePath("main.ver")));
}

INSTANTIATE_TEST_SUITE_P(Files, DamagedLater,
                         testing::Values("Assets/Ui/main/mainView.ui", "Assets/Config/BIN/LoadJIT/item_main.cfg"));

TEST_F(Walk, GoingToTheBackgroundWhileTheBaseFilesLoadObeysTheSettings) {
    const auto audio = RecordingAudio::install();
    files::write(GetPath::SDCardPath("settingData/set.d"), Bytes(3, 0xFF));
    start();
    ASSERT_TRUE(turnUntil([&] { return log().find("游戏开始") != std::string::npos; }));
    Application::getInstance().setActive(false);
    Application::getInstance().setActive(true);
    reachStartPanel();
    EXPECT_THAT(audio->started(), IsEmpty());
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
