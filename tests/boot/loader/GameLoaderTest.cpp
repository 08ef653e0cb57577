#include "boot/loader/GameLoader.h"

#include "core/log/LogFile.h"
#include "engine/app/NativeAlert.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "engine/modules/Modules.h"
#include "support/EngineTest.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

namespace {

using testing::EndsWith, testing::SizeIs, testing::StartsWith;

struct NotingScreen : UpdateScreen {
    void showInitText(std::string_view text) override { title = text; }
    void setBottomText(std::string_view) override {}

    std::string title;
};

std::vector<Ref<NotingScreen>> screens;
bool gameRuns = false;
int loadsToRefuse = 0;

// The modules' code is linked in here; `Modules` has its own tests of the signature, and the installed client's too.
class Loader : public EngineTest {
protected:
    Loader() {
        folders.install = scratchFolder() / "install/";
        Modules::getInstance().linkIn("UpdateLoading", [](ModuleRoot& root) {
            if (loadsToRefuse-- > 0)
                throw ModuleError("refused");
            root = screens.emplace_back(make<NotingScreen>());
        });
        Modules::getInstance().linkIn("GameShell", [](ModuleRoot& root) {
            root = make<EventDispatcher>();
            root->addEventListener("addedToStage", {nullptr, [] { gameRuns = true; }});
        });
    }
    ~Loader() override { screens.clear(); }

    void start() {
        GameLoader::start();
        pass(5);
    }

    void install(const char* path) { files::write(folders.install + path, asBytes("installed")); }
    void store(const char* path) { files::write(folders.storage + path, asBytes("stored")); }
    std::string log() { return std::string(asText(files::read(LogFile::path()))); }

    Folders& folders = Folders::getInstance();
};

TEST_F(Loader, RunsTheUpdateScreenAndThenTheGame) {
    install(GameLoader::UPDATE_FILE_NAME);
    install(GameLoader::GAME_MAIN_FILE_NAME);
    start();
    ASSERT_THAT(screens, SizeIs(1));
    NotingScreen& screen = *screens[0];
    EXPECT_THAT(log(), StartsWith("Log Inited\n"));
    EXPECT_EQ(screen.stage(), nullptr);

    screen.dispatchEventWith("test_ok");
    EXPECT_EQ(screen.stage(), &engine.nativeStage());
    EXPECT_FALSE(screen.visible());
    screen.dispatchEventWith("show");
    EXPECT_TRUE(screen.visible());
    EXPECT_EQ(screen.parent()->numChildren(), 1) << "the logo is gone";

    screen.dispatchEventWith("complete");
    pass(5);
    EXPECT_TRUE(gameRuns);
    EXPECT_EQ(screen.title, "loading...");
}

TEST_F(Loader, TheCopyInStorageWins) {
    install(GameLoader::UPDATE_FILE_NAME);
    store(GameLoader::UPDATE_FILE_NAME);
    start();
    EXPECT_EQ(GameLoader::updateViewFileSize, std::string("stored").size());
}

TEST_F(Loader, ACopyInStorageThatCannotRunGivesWayToTheInstalledOne) {
    install(GameLoader::UPDATE_FILE_NAME);
    store(GameLoader::UPDATE_FILE_NAME);
    loadsToRefuse = 1;
    start();
    EXPECT_THAT(screens, SizeIs(1));
    EXPECT_EQ(GameLoader::updateViewFileSize, std::string("installed").size());
}

TEST_F(Loader, StopsWhenNeitherFolderHasTheModule) {
    start();
    EXPECT_THAT(log(), EndsWith("Assets/ModuleBin/UpdateLoading.so is not exists!\n"));
    ASSERT_TRUE(NativeAlert::current());
    EXPECT_THAT(NativeAlert::current()->content().message, testing::HasSubstr(GameLoader::UPDATE_FILE_NAME));
}

TEST_F(Loader, HandedOverBytesReplaceTheScreenOnlyWhenTheyRun) {
    install(GameLoader::UPDATE_FILE_NAME);
    start();
    const SharedBytes newer = std::make_shared<const Bytes>(100);
    screens.at(0)->dispatchEventWith("update", newer);
    ASSERT_THAT(screens, SizeIs(2));
    EXPECT_EQ(GameLoader::updateViewFileSize, 100);
    EXPECT_FALSE(screens[0]->hasEventListener("complete"));

    loadsToRefuse = 1;
    screens[1]->dispatchEventWith("update", SharedBytes(std::make_shared<const Bytes>(200)));
    EXPECT_EQ(GameLoader::updateViewFileSize, 100);
    EXPECT_EQ(screens[1]->stage(), &engine.nativeStage()) << "it goes on as after a passed size test";
}

} // namespace
