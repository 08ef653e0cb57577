// The installed tree with its real module files, started as a player starts it and followed at the practice server.
#include "boot/loader/GameLoader.h"
#include "engine/files/files.h"
#include "engine/modules/signature.h"
#include "support/ClientProcess.h"
#include "support/LoopTest.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

namespace {

using testing::HasSubstr, testing::Not;

// Starts the client process from a build folder and a scratch folder and judges it from outside:
// by its log, by the files in its storage, by the web requests the practice server has recorded
// and by what closing it returns. A test that changes modules or the server's store does so before
// launch, so that the process meets the changes from its first step.
class InstalledClient : public LoopTest {
protected:
    std::vector<std::string> requestedPaths() const {
        std::vector<std::string> paths;
        for (const WebRequestSeen& request : client.practice.web.requests())
            paths.push_back(request.path);
        return paths;
    }

    // Flips the lowest bit of the middle byte and keeps the length: of 9 bytes, the one at index 4
    // changes. The module must not be empty, for then there is no byte to change. Reading ends
    // before writing begins, so toFolder may be the tree itself.
    void copyWithOneByteChanged(const std::string& module, const std::string& toFolder) {
        Bytes bytes = files::read(client.tree + module);
        bytes[bytes.size() / 2] ^= 1;
        files::write(toFolder + module, bytes);
    }

    ClientProcess client{buildFolder(), scratchFolder()};
};

TEST_F(InstalledClient, UnpacksReachesTheLoginScreenAndEndsWithoutALeak) {
    client.launch();
    ASSERT_TRUE(client.awaitLoginScreen()) << client.log();
    ASSERT_TRUE(turnUntil([&] { return !client.practice.web.requests(WebServices::stepLogPath).empty(); }));
    EXPECT_EQ(client.close(), 0);

    const std::vector<std::string> paths = requestedPaths();
    // Has to stop the test, since first(5) on a shorter span is undefined.
    ASSERT_GE(paths.size(), 5);
    EXPECT_THAT(std::span(paths).first(5),
                testing::ElementsAre(WebServices::pointerPath, testing::EndsWith(GameLoader::UPDATE_FILE_NAME),
                                     WebServices::versionPath, WebServices::pointerPath, "/store/main_.ver"));
    EXPECT_THAT(paths, Not(testing::Contains("/store/main.ver")));
    EXPECT_EQ(files::read(client.storage + "main_.ver"), files::read(client.tree + "main_.ver"));
    EXPECT_TRUE(files::exists(client.storage + "Assets/Ui/skin/uiTexture.png"));
    EXPECT_FALSE(files::exists(client.storage + "Assets/config.xml"));
    EXPECT_THAT(client.log(), Not(HasSubstr("uncaughtError")));
}

TEST_F(InstalledClient, NeverRunsAChangedModule) {
    files::write(client.storage + "main_.ver", files::read(client.tree + "main_.ver"));
    copyWithOneByteChanged(GameLoader::UPDATE_FILE_NAME, client.storage);
    copyWithOneByteChanged(GameLoader::GAME_MAIN_FILE_NAME, client.tree);
    client.launch();
    ASSERT_TRUE(client.awaitLog("the signature of GameShell does not match")) << client.log();
    EXPECT_EQ(client.close(), 0);
    // A changed copy lies in storage too, so this line shows that it was passed over for the
    // installed one.
    EXPECT_THAT(client.log(), HasSubstr("Load from install dir:Assets/ModuleBin/UpdateLoading.so"));
    EXPECT_THAT(client.log(), Not(HasSubstr("游戏开始")));
}

TEST_F(InstalledClient, FetchesANewerUpdateScreenAndRunsItsCode) {
    const std::string oldLine = "the channel's check: ", newLine = "the successor speaks:";
    std::string code(asText(files::read(buildFolder() / "bin/UpdateLoading.so")));
    // Both lines are 21 characters long, so nothing else in the binary moves. The search resumes
    // at the replaced place and still ends, because the new line does not contain the old one.
    for (auto place = code.find(oldLine); place != code.npos; place = code.find(oldLine, place))
        code.replace(place, oldLine.size(), newLine);
    // Signing comes last, as the signature has to cover the replaced text and the six added bytes.
    const Bytes newer = signature::sign(asBytes(code + "longer"), files::read(CORVALLIN_SIGNING_KEY));
    client.practice.web.replace(std::string("/store/OSAssets/WIN/zembraandroid/") + GameLoader::UPDATE_FILE_NAME,
                                std::string(asText(newer)));

    client.launch();
    ASSERT_TRUE(client.awaitLoginScreen()) << client.log();
    EXPECT_EQ(client.close(), 0);
    EXPECT_THAT(client.log(), testing::AllOf(HasSubstr(newLine), Not(HasSubstr(oldLine))));
}

} // namespace
