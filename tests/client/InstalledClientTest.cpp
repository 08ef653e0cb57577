// The installed tree as a process of its own, with its real module files, followed at the practice server.
#include "boot/loader/GameLoader.h"
#include "core/log/LogFile.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "practice/PracticeServer.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

#include <csignal>
#include <spawn.h>
#include <sys/wait.h>
#include <thread>

namespace {

using namespace std::chrono_literals;
using testing::HasSubstr, testing::Not;

class InstalledClient : public testing::Test {
protected:
    InstalledClient() {
        const std::string command =
            "cmake --install '" + buildFolder().string() + "' --prefix '" + tree + "' >/dev/null";
        if (std::system(command.c_str()) != 0)
            throw std::runtime_error("failed: " + command);
        files::write(tree + "Assets/config.xml", asBytes(practice.clientConfig()));
    }

    ~InstalledClient() override {
        if (process)
            end(SIGKILL);
    }

    void launch() {
        std::string program = tree + "corvallin";
        char* arguments[] = {program.data(), nullptr};
        ASSERT_EQ(posix_spawn(&process, program.c_str(), nullptr, nullptr, arguments, environ), 0);
    }

    // The client takes SIGTERM as it takes the closing of its window. Gives its wait status.
    int end(int signal = SIGTERM) {
        int status = -1;
        kill(process, signal);
        waitpid(std::exchange(process, 0), &status, 0);
        return status;
    }

    [[nodiscard]] bool await(const std::function<bool()>& done) {
        for (const auto limit = std::chrono::steady_clock::now() + 90s; !done(); std::this_thread::sleep_for(5ms))
            if (std::chrono::steady_clock::now() > limit)
                return false;
        return true;
    }

    [[nodiscard]] bool awaitLogLine(std::string_view text) {
        return await([&] { return log().find(text) != std::string::npos; });
    }

    std::vector<std::string> requestedPaths() const {
        std::vector<std::string> paths;
        for (const WebRequestSeen& request : practice.web.requests())
            paths.push_back(request.path);
        return paths;
    }

    void copyWithOneByteChanged(const std::string& module, const std::string& toFolder) {
        Bytes bytes = files::read(tree + module);
        bytes[bytes.size() / 2] ^= 1;
        files::write(toFolder + module, bytes);
    }

    static std::string log() { return std::string(asText(files::tryRead(LogFile::path()).value_or(Bytes{}))); }

    const std::string tree = scratchFolder() / "installed/", storage = Folders::getInstance().storage;
    PracticeServer practice{buildFolder() / "shipped/store/"};
    pid_t process = 0;
};

TEST_F(InstalledClient, UnpacksReachesTheLoginScreenAndEndsWithoutALeak) {
    launch();
    ASSERT_TRUE(awaitLogLine("GameLoader removed from stage")) << log();
    ASSERT_TRUE(await([&] { return !practice.web.requests(WebServices::stepLogPath).empty(); }));
    EXPECT_EQ(end(), 0);

    const std::vector<std::string> paths = requestedPaths();
    ASSERT_GE(paths.size(), 5);
    EXPECT_THAT(std::span(paths).first(5),
                testing::ElementsAre(WebServices::pointerPath, testing::EndsWith(GameLoader::UPDATE_FILE_NAME),
                                     WebServices::versionPath, WebServices::pointerPath, "/store/main_.ver"));
    EXPECT_THAT(paths, Not(testing::Contains("/store/main.ver")));
    EXPECT_EQ(files::read(storage + "main_.ver"), files::read(tree + "main_.ver"));
    EXPECT_TRUE(files::exists(storage + "Assets/Ui/skin/uiTexture.png"));
    EXPECT_FALSE(files::exists(storage + "Assets/config.xml"));
    EXPECT_THAT(log(), Not(HasSubstr("uncaughtError")));
}

TEST_F(InstalledClient, NeverRunsAChangedModule) {
    files::write(storage + "main_.ver", files::read(tree + "main_.ver"));
    copyWithOneByteChanged(GameLoader::UPDATE_FILE_NAME, storage);
    copyWithOneByteChanged(GameLoader::GAME_MAIN_FILE_NAME, tree);
    launch();
    ASSERT_TRUE(awaitLogLine("the signature of GameShell does not match")) << log();
    EXPECT_EQ(end(), 0);
    EXPECT_THAT(log(), HasSubstr("Load from install dir:Assets/ModuleBin/UpdateLoading.so"));
    EXPECT_THAT(log(), Not(HasSubstr("游戏开始")));
}

} // namespace
