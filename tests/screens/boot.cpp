/*
 * Stops the start at the logo, during the download, at the alerts for a missing server or a broken
 * table, and at the question on leaving. Replies are stalled or failed, and files spoiled, before
 * start() or login(), since the trouble has to be there when the game asks for them. Walks with a
 * stalled reply also clear waitsForTheWeb, as that reply would keep them waiting.
 */
#include "screens/Screen.h"

#include "boot/loader/versionFiles.h"
#include "boot/update/UpdateMgr.h"
#include "engine/app/Application.h"
#include "engine/app/NativeAlert.h"
#include "engine/files/files.h"
#include "support/scratch.h"

namespace {

class UpdateScreen : public Screen {
protected:
    // The store has three files, and the last of them does not come.
    void reachDownload() {
        const std::string store = scratchFolder() / "store/";
        VersionMgr::Dictionary versions;
        for (const char* path : {"Assets/act1", "Assets/act2", "Assets/act3"}) {
            files::write(store + path, Bytes{1});
            versions[path] = 1;
        }
        files::write(store + "main.ver", versionFiles::encodeDictionary(versions));
        web.stall(WebServices::storePath + std::string("Assets/act3"));
        waitsForTheWeb = false;
        start();
        // The third file is stalled, so the count stays at 2 and the screen holds still.
        await("two of the files", [] { return UpdateMgr::getInstance().progress().current == 2; });
    }
};

} // namespace

TEST_F(UpdateScreen, updating) {
    reachDownload();
}

TEST_F(UpdateScreen, updatingOnAPhone) {
    poseAs("android", 1080, 2340);
    reachDownload();
}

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
    // The broken table leaves an error behind, which is meant here and would otherwise fail the
    // walk.
    takeUncaughtErrors();
}

TEST_F(Screen, exitQuestion) {
    reachLoginScreen();
    Application::getInstance().pressKey(Key::back);
    EXPECT_TRUE(NativeAlert::current());
}

TEST_F(Screen, damagedFile) {
    // A web page in place of a layout, such as a network's sign-in page would leave.
    putInStorage("Assets/Ui/main/mainView.ui", "<html>Please sign in</html>");
    login();
    waitFor("OK");
}
