#include "boot/loader/GameLoader.h"
#include "boot/loader/buildSettings.h"
#include "boot/loader/versionFiles.h"
#include "boot/update/UnzipMgr.h"
#include "boot/update/UpdateLoading.h"
#include "boot/update/UpdateLoadingUI.h"
#include "boot/update/UpdateMgr.h"
#include "boot/update/updateRules.h"
#include "core/config/ConfigManager.h"
#include "core/files/FileLoader.h"
#include "core/tables/LanguageConfig.h"
#include "engine/app/Application.h"
#include "engine/app/NativeAlert.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "engine/modules/signature.h"
#include "engine/system/Desktop.h"
#include "practice/PracticeServer.h"
#include "support/EngineTest.h"
#include "support/RawHttpServer.h"
#include "support/RecordingChannel.h"
#include "support/WatchedDisk.h"
#include "support/archives.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

#include <cstring>

namespace {

using testing::Contains, testing::ElementsAre, testing::IsEmpty, testing::SizeIs;

constexpr const char* textTable = "Assets/Config/BIN/LoadJIT/lang.cfg";
const std::string channelFolder = "OSAssets/WIN/zembraandroid/", commonFolder = "OSAssets/WIN/common/";
const std::string moduleKey = channelFolder + GameLoader::UPDATE_FILE_NAME;
const std::string installedModule = "the installed module";

std::string textOf(const Bytes& bytes) {
    return std::string(asText(bytes));
}

std::string number(std::uint32_t value) {
    return textOf(versionFiles::encodeNumber(value));
}

std::string textTableWith(const char* firstText) {
    return textOf(encodeTable({Value::Object{{"id", 1}, {"name", firstText}}}));
}

int screensStarted = 0;
bool gameStarted = false;

// The loader with the real update screen, an installation of only the start files, and a store at version 5.
class Start : public EngineTest {
protected:
    Start() {
        const std::string pack = folders.install;
        for (const char* path : {textTable, "Assets/Config/LoadJIT/yltalk.xml"})
            putInInstallFolder(path, textOf(files::read(pack + path)));
        for (const std::string& path : files::list(pack + "Assets/startGame"))
            putInInstallFolder(path.substr(pack.size()), textOf(files::tryRead(path).value_or(Bytes())));
        putInInstallFolder(ConfigManager::CONFIG_FILE_PATH, practice.clientConfig());
        putInInstallFolder(GameLoader::UPDATE_FILE_NAME, installedModule);
        putInInstallFolder(GameLoader::GAME_MAIN_FILE_NAME, "the game");
        putInStorage("main_.ver", number(5));
        publish(5, {});

        Modules::getInstance().trust(keys.publicKey);
        Modules::getInstance().linkIn("UpdateLoading", [](ModuleRoot& root) {
            ++screensStarted;
            enterUpdateLoading(root);
        });
        Modules::getInstance().linkIn("GameShell", [](ModuleRoot& root) {
            root = make<EventDispatcher>();
            gameStarted = true;
        });
    }

    // A file's version is its content.
    void publish(std::uint32_t version, const NamedTexts& contents) {
        VersionMgr::Dictionary versions;
        for (const auto& [key, content] : contents) {
            versions[key] = std::to_string(std::hash<std::string>()(content));
            files::write(store + key, asBytes(content));
        }
        files::write(store + "main_.ver", versionFiles::encodeNumber(version));
        files::write(store + "main.ver", versionFiles::encodeDictionary(versions));
    }

    void package(std::uint32_t version, NamedTexts contents) {
        contents.emplace_back("main_.ver", number(version));
        putInInstallFolder("main_.ver", number(version));
        putInInstallFolder("Assets.zip", textOf(files::read(archiveOf(contents, false))));
    }

    void runUntil(const std::function<bool()>& done) {
        if (!turnUntil([&] { return done() || (pass(1), done()); }))
            throw std::runtime_error("start-up did not get there");
    }
    void reachGame() {
        runUntil([] { return gameStarted || NativeAlert::current(); });
        EXPECT_TRUE(gameStarted) << NativeAlert::current()->content().message;
    }
    void startToGame() {
        GameLoader::start();
        reachGame();
    }

    NativeAlert::Content waitForAlert() {
        runUntil([] { return NativeAlert::current() != nullptr; });
        return NativeAlert::current()->content();
    }
    void answerAlert(int message, int button) {
        EXPECT_EQ(waitForAlert().message, LanguageConfig::Get(message));
        NativeAlert::current()->answer(button);
    }

    std::vector<std::string> requested(std::string_view pathStart = "") const {
        std::vector<std::string> paths;
        for (const WebRequestSeen& request : web.requests(pathStart))
            paths.push_back(request.path.substr(pathStart.size()));
        return paths;
    }
    std::optional<std::string> stored(const std::string& path) const {
        const auto bytes = files::tryRead(folders.storage + path);
        return bytes ? std::optional(textOf(*bytes)) : std::nullopt;
    }
    template <class T>
    T& part(std::string_view name) const {
        const auto found = std::dynamic_pointer_cast<T>(engine.nativeStage().findByName(name));
        return found ? *found : throw std::runtime_error("no " + std::string(name));
    }
    std::string field(std::string_view name) const { return part<TextField>(name).text(); }
    bool exiting() const { return Application::getInstance().exitRequested(); }

    Folders& folders = Folders::getInstance();
    const std::string store = scratchFolder() / "store/";
    PracticeServer practice{store};
    WebServices& web = practice.web;
    RecordingChannel& channel = RecordingChannel::install();
    const signature::KeyPair keys = signature::generateKeys();
};

TEST_F(Start, AnUpToDateClientAsksFiveQuestionsAndStartsTheGame) {
    web.replace("/store/" + moduleKey, std::string(installedModule.size(), 'x'));
    startToGame();
    EXPECT_THAT(requested(), ElementsAre("/client_res_version", "/store/" + moduleKey, "/client_version_check",
                                         "/client_res_version", "/store/main_.ver"));
    const std::map<std::string, std::string> build{{"appid", std::string(buildSettings::appId)},
                                                   {"appver", std::string(buildSettings::appVersion)}};
    for (const int index : {0, 2, 3})
        EXPECT_EQ(web.requests().at(index).query, build);
    EXPECT_THAT(channel.calls, ElementsAre("activeOpenLog", "updateVersion"));
    EXPECT_EQ(screensStarted, 1);
    EXPECT_FALSE(VersionMgr::versionDic);
}

TEST_F(Start, AfterTheUpdateThePercentageRunsToNinetyAndTheQuoteChanges) {
    GameLoader::start();
    ASSERT_TRUE(turnUntil([] { return gameStarted; }));
    EXPECT_EQ(field("_txt_p"), "100%");
    EXPECT_EQ(field("_txt_pn"), "0/0");
    for (int percent = 5; percent <= 90; percent += 5) {
        pass(200);
        EXPECT_EQ(field("_txt_p"), std::to_string(percent) + "%");
    }
    EXPECT_EQ(field("_txt_pn"), "");
    EXPECT_EQ(field("_txt_pt"), "loading...");

    EXPECT_THAT(field("_txt_dn"), testing::StartsWith("--The "));
    part<TextField>("_txt_dc").setText("");
    pass(1399);
    EXPECT_EQ(field("_txt_dc"), "");
    pass(1);
    EXPECT_NE(field("_txt_dc"), "");
    EXPECT_EQ(field("_txt_p"), "90%");

    GameLoader::dispatchProcessEvent(Event("show_process_info", "Got " + web.address("/store/Assets/a.png")));
    EXPECT_EQ(field("_txt_ud"), "Got Assets/a.png");
}

TEST_F(Start, WithoutTheWebRootThePlayerMayTryAgainOrLeave) {
    web.replace(WebServices::pointerPath, "", 503);
    GameLoader::start();
    EXPECT_EQ(waitForAlert().title, "Corvallin");
    answerAlert(887, 0);
    EXPECT_FALSE(exiting());
    answerAlert(887, 1);
    EXPECT_TRUE(exiting());
    EXPECT_THAT(requested(), SizeIs(2));
}

TEST_F(Start, DamagedStartFilesInStorageGiveWayToTheInstalledOnes) {
    for (const char* path : {textTable, "Assets/config.xml", "Assets/Config/LoadJIT/yltalk.xml"})
        putInStorage(path, "<half");
    startToGame();
    EXPECT_THAT(requested("/store/"), Contains("main.ver")) << "the update looks for better ones";
    EXPECT_NE(field("_txt_dc"), "");
}

TEST_F(Start, AFailedVersionCheckOrSecondPointerIsPassedOver) {
    web.replace(WebServices::versionPath, "down", 500);
    GameLoader::start();
    runUntil([&] { return !channel.calls.empty(); });
    web.replace(WebServices::pointerPath, "down", 500);
    reachGame();
    EXPECT_EQ(ConfigManager::WebServRoot, web.address("/store/"));
}

TEST_F(Start, AVersionCheckThatAnswersWithAFloodIsPassedOver) {
    web.replace(WebServices::versionPath, std::string(8'000'000, 'x'));
    startToGame();
}

TEST(VersionFiles, ADictionaryMayListManyFilesButNotInflateWithoutEnd) {
    VersionMgr::Dictionary versions;
    for (int file = 0; file < 20'000; ++file)
        versions["Assets/Effects/battle/skills/" + std::to_string(file) + ".atf"] = std::string(32, 'f');
    EXPECT_TRUE(versionFiles::decodeDictionary(versionFiles::encodeDictionary(versions)));
    EXPECT_FALSE(versionFiles::decodeDictionary(versionFiles::encodeDictionary({{"a", std::string(16 << 20, 'x')}})));
    const Value nulls = Value::Array(1000, Value::Array(250)); // half a megabyte that would grow to ten
    EXPECT_FALSE(versionFiles::decodeDictionary(versionFiles::encodeDictionary({{"a", nulls}})));
}

TEST_F(Start, ARefusedClientShowsTheReasonAndLeadsToTheDownloadPage) {
    std::string config = practice.clientConfig();
    putInStorage("Assets/config.xml", config.insert(5, "<DownLoadUrl>https://example.org/new</DownLoadUrl>"));
    std::string opened;
    Desktop::getInstance().browser = {this, [&](const std::string& address) { opened = address; }};
    web.replace(WebServices::versionPath, "1\n");
    GameLoader::start();
    EXPECT_EQ(waitForAlert().message, "1\n");
    EXPECT_EQ(NativeAlert::current()->numButtons(), 1);
    NativeAlert::current()->answer(0);
    EXPECT_TRUE(exiting());
    EXPECT_EQ(opened, "https://example.org/new");
    EXPECT_THAT(requested("/store/main"), IsEmpty());
}

TEST_F(Start, ARefusalMayBeAWholePage) {
    web.replace(WebServices::versionPath, "Too old. " + std::string(20'000, 'x'));
    GameLoader::start();
    EXPECT_THAT(waitForAlert().message, testing::AllOf(testing::StartsWith("Too old. xxx"), SizeIs(1000)));
}

TEST_F(Start, ASignedModuleOfAnotherSizeTakesTheScreensPlace) {
    const std::string newer = textOf(signature::sign(asBytes("newer"), keys.privateKey));
    web.replace("/store/" + moduleKey, newer);
    startToGame();
    EXPECT_EQ(screensStarted, 2);
    EXPECT_EQ(stored(GameLoader::UPDATE_FILE_NAME), newer);
    EXPECT_THAT(requested("/store/" + moduleKey), SizeIs(2));
}

TEST_F(Start, AModuleThatFailsTheCheckChangesNothing) {
    web.replace("/store/" + moduleKey,
                textOf(signature::sign(asBytes("forged"), signature::generateKeys().privateKey)));
    startToGame();
    EXPECT_EQ(screensStarted, 1);
    EXPECT_FALSE(stored(GameLoader::UPDATE_FILE_NAME));
}

TEST_F(Start, AModuleWithoutAnAnnouncedSizeIsMeasured) {
    const std::string same = textOf(signature::sign(asBytes("same"), keys.privateKey));
    putInInstallFolder(GameLoader::UPDATE_FILE_NAME, same);
    RawHttpServer terseStore;
    terseStore.serveRaw("/" + moduleKey, "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n" + same);
    terseStore.serve("/main_.ver", number(5));
    web.replace(WebServices::pointerPath, terseStore.url("/"));
    startToGame();
    EXPECT_EQ(screensStarted, 1);
}

TEST_F(Start, TheChannelsCheckMayHoldTheStartAskOrEndIt) {
    channel.answersUpdateCheck = false;
    GameLoader::start();
    runUntil([&] { return channel.calls.size() == 2; });
    channel.answerUpdateCheck(12294);
    channel.answerUpdateCheck(12295);
    channel.answerUpdateCheck(12296);
    answerAlert(891, 0);
    EXPECT_THAT(channel.calls, ElementsAre("activeOpenLog", "updateVersion", "updateVersion"));
    pass(100);
    EXPECT_EQ(field("_txt_dc"), "") << "nothing has begun";

    channel.answerUpdateCheck(12289);
    channel.answerUpdateCheck(12289); // starts nothing a second time
    reachGame();
    EXPECT_THAT(requested(WebServices::versionPath), SizeIs(1));
    EXPECT_FALSE(exiting());
}

class StartAllowedByChannel : public Start, public testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(Codes, StartAllowedByChannel, testing::Values(12289, 12290, 12292, 12293));

TEST_P(StartAllowedByChannel, ReachesTheGame) {
    channel.answersUpdateCheck = false;
    GameLoader::start();
    runUntil([&] { return channel.calls.size() == 2; });
    channel.answerUpdateCheck(GetParam());
    reachGame();
    EXPECT_FALSE(exiting());
}

class StartEndedByChannel : public Start, public testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(Codes, StartEndedByChannel, testing::Values(12291, 12297));

TEST_P(StartEndedByChannel, Exits) {
    channel.answersUpdateCheck = false;
    GameLoader::start();
    runUntil([&] { return channel.calls.size() == 2; });
    channel.answerUpdateCheck(GetParam());
    EXPECT_TRUE(exiting());
}

TEST_F(Start, TheBackKeyAsksAlsoAfterTheScreenIsGone) {
    startToGame();
    pass(5);
    engine.nativeStage().removeChildren();
    Application& application = Application::getInstance();

    channel.hasExitPanel = true;
    application.pressKey(Key::back);
    EXPECT_FALSE(NativeAlert::current());

    channel.hasExitPanel = false;
    int leftToTheSystem = 0;
    application.keyDown.add({this, [&] { ++leftToTheSystem; }});
    application.pressKey(Key::back);
    EXPECT_EQ(leftToTheSystem, 0);
    application.pressKey(Key::back);
    EXPECT_EQ(leftToTheSystem, 1);
    answerAlert(883, 1);
    EXPECT_FALSE(NativeAlert::current());

    application.pressKey(Key::back);
    answerAlert(883, 0);
    EXPECT_EQ(channel.calls.back(), "exitSDK");
    pass(499);
    EXPECT_FALSE(exiting());
    pass(1);
    EXPECT_TRUE(exiting());
}

TEST_F(Start, OnlyAHigherPackagedNumberAsksForUnpacking) {
    const struct {
        std::string packaged, stored;
        bool needed;
    } cases[] = {
        {"", "", false},
        {number(5), "", true},
        {number(5), "abc", true}, // too short to be a number
        {number(6), number(5), true},
        {number(256), number(255), true},
        {number(5), number(5), false},
        {number(5), number(7), false},
        {number(5), number(0xFFFFFFFF), true}, // they are compared as signed numbers
    };
    for (const auto& c : cases) {
        putInInstallFolder("main_.ver", c.packaged);
        putInStorage("main_.ver", c.stored);
        EXPECT_EQ(UnzipMgr::IsNeedUnzipAssets(), c.needed) << &c - cases;
    }
}

// Each write takes a whole slice.
struct SlowDisk : Disk {
    explicit SlowDisk(ManualClock& clock) : clock(clock) {}
    void write(const std::string& path, ByteView bytes, files::Access access) override {
        written.push_back(path.substr(Folders::getInstance().storage.size()));
        clock.advance(UnzipMgr::TIME_CELL);
        Disk::write(path, bytes, access);
    }
    void flush(const std::string&) override { written.push_back("flush"); }

    ManualClock& clock;
    std::vector<std::string> written;
};

TEST_F(Start, ANewInstallationReplacesStorageAndWritesItsNumberLast) {
    package(
        6, {{"Assets/", ""}, {"Assets/a", "a"}, {"../outside", "x"}, {"Assets/main_.ver", "plain"}, {"Assets/b", "b"}});
    publish(6, {});
    putInStorage("Assets/old/file", "old");
    const std::string account = ConfigManager::EXTERNAL_SD_CARD() + "cookie.data";
    files::write(account, asBytes("me"));
    std::filesystem::create_directory_symlink(ConfigManager::EXTERNAL_SD_CARD(), folders.storage + "link");
    const auto disk = std::make_shared<SlowDisk>(*clock);
    Disk::replace(disk);

    std::vector<std::string> shown;
    const auto note = [&] { shown.push_back(field("_txt_pt") + field("_txt_p")); };
    UnzipMgr::getInstance().addEventListener("evt_unzip_progress", {this, note}, -1);
    startToGame();
    EXPECT_THAT(shown, ElementsAre("Unpacking33%", "Unpacking50%", "Unpacking83%", "Unpacking83%"));
    EXPECT_THAT(disk->written, ElementsAre("Assets/b", "Assets/main_.ver", "Assets/a", "flush", "main_.ver"));
    EXPECT_EQ(stored("main_.ver"), number(6));
    EXPECT_FALSE(stored("Assets/old/file"));
    EXPECT_TRUE(files::exists(account));
}

TEST_F(Start, TheUpdatesFilesAreOnTheDeviceBeforeItsVersionFiles) {
    publish(6, {{"Assets/a", "a"}, {"Assets/b", "b"}});
    const auto disk = std::make_shared<SlowDisk>(*clock);
    Disk::replace(disk);
    startToGame();
    EXPECT_THAT(disk->written, ElementsAre("Assets/a", "Assets/b", "flush", "main.ver", "main_.ver"));
}

TEST_F(Start, RemovesWhatAKilledUpdateHasLeft) {
    const std::pair<const char*, bool> staying[] = {
        {"Assets/GameShell.so.part18491", false}, {"main.ver.part7", false}, {"Assets/a.part", true},
        {"Assets/body.part2.png", true},          {"Assets/part3", true},
    };
    for (const auto& [path, stays] : staying)
        putInStorage(path, "x");
    startToGame();
    for (const auto& [path, stays] : staying)
        EXPECT_EQ(stored(path).has_value(), stays) << path;
}

TEST_F(Start, UnpackedTextsAndAddressesAreUsedAtOnce) {
    std::string config = practice.clientConfig();
    config.replace(config.find(WebServices::pointerPath), std::strlen(WebServices::pointerPath), "/moved");
    web.replace("/moved", web.address("/mirror/"));
    web.replace("/mirror/main_.ver", number(6));
    package(6, {{textTable, textTableWith("unpacked")}, {"Assets/config.xml", config}});
    startToGame();
    EXPECT_EQ(LanguageConfig::Get(1), "unpacked");
    EXPECT_EQ(ConfigManager::WebServRoot, web.address("/mirror/"));
}

TEST_F(Start, ABrokenArchiveLeavesStorageAlone) {
    package(6, {});
    putInInstallFolder("Assets.zip", "no archive");
    putInStorage("Assets/kept", "kept");
    startToGame();
    EXPECT_EQ(stored("Assets/kept"), "kept");
}

TEST_F(Start, AnEntryThatCannotBeUnpackedStopsTheStartWithoutANumber) {
    package(6, {{"Assets/a", "the content"}});
    const std::string sound = textOf(files::read(folders.install + "Assets.zip"));
    putInInstallFolder("Assets.zip", std::string(sound).replace(sound.find("the content"), 1, "T"));
    WatchedDisk& disk = WatchedDisk::install();
    GameLoader::start();
    waitForAlert();
    putInInstallFolder("Assets.zip", sound);
    for (const char* unwritable : {"Assets/a", "main_.ver"}) {
        disk.unwritable = {unwritable};
        answerAlert(907, 0);
        waitForAlert();
        EXPECT_FALSE(stored("main_.ver")) << unwritable;
    }
    disk.unwritable.clear();
    answerAlert(907, 0);
    reachGame();
    EXPECT_EQ(stored("Assets/a"), "the content");
}

TEST_F(Start, TheUpdateFetchesWhatChangedInItsMostSpecificForm) {
    publish(5, {{"Assets/same", "same"}, {"Assets/changed #1", "old"}, {"Assets/dropped", "dropped"}});
    putInStorage("main.ver", files::read(store + "main.ver"));
    putInInstallFolder(channelFolder + "Assets/a", "packaged a");
    publish(4, {{"Assets/same", "same"},
                {"Assets/changed #1", "new"},
                {"Assets/a", "plain a"},
                {commonFolder + "Assets/a", "common a"},
                {channelFolder + "Assets/a", "channel a"},
                {"Assets/b", "plain b"},
                {commonFolder + "Assets/b", "common b"},
                {"OSAssets/IOS/common/Assets/c", "another system's"},
                {"OSAssets/WIN/other/Assets/c", "another channel's"},
                {GameLoader::UPDATE_FILE_NAME, "updates itself"},
                {"../outside", "x"},
                {"main_.ver", "posing"},
                {textTable, textTableWith("updated")}});
    startToGame();
    EXPECT_THAT(requested("/store/"), ElementsAre(moduleKey, "main_.ver", "main.ver", textTable, "Assets/changed #1",
                                                  commonFolder + "Assets/b", channelFolder + "Assets/a"));
    EXPECT_EQ(stored("Assets/changed #1"), "new");
    EXPECT_EQ(stored("Assets/a"), "channel a");
    EXPECT_EQ(stored("Assets/b"), "common b");
    EXPECT_FALSE(stored(commonFolder + "Assets/b"));
    EXPECT_EQ(textOf(*FileLoader::getInstance().readFile("Assets/a")), "channel a");
    EXPECT_EQ(LanguageConfig::Get(1), "updated");

    EXPECT_EQ(stored("main_.ver"), number(4));
    const auto versions = versionFiles::decodeDictionary(asBytes(stored("main.ver").value()));
    EXPECT_EQ(versions, VersionMgr::versionDic);
    EXPECT_THAT(versions.value(), SizeIs(6));
    EXPECT_TRUE(versions->contains("Assets/dropped"));
}

TEST_F(Start, WithNothingToFetchTheOldNumberStays) {
    publish(6, {});
    startToGame();
    EXPECT_THAT(requested("/store/"), Contains("main.ver"));
    EXPECT_EQ(stored("main_.ver"), number(5));
}

TEST_F(Start, DamagedVersionFilesInStorageCountAsMissing) {
    putInStorage("main_.ver", "\xFF\xFF");
    putInStorage("main.ver", "rubbish");
    publish(0xFFFFFFFF, {{"Assets/a", "a"}});
    startToGame();
    EXPECT_EQ(stored("Assets/a"), "a");
    EXPECT_EQ(stored("main_.ver"), number(0xFFFFFFFF));
}

TEST_F(Start, ARunOfFailuresAsksOnceAndTheRetryFetchesOnlyThose) {
    publish(6, {{"Assets/a", "aaaa"}, {"Assets/b", "bbbb"}, {"Assets/c", "cccc"}, {"Assets/d", "dddd"}});
    web.failOnce("/store/Assets/a", 404);
    web.cutOnce("/store/Assets/b");
    WatchedDisk& disk = WatchedDisk::install();
    disk.unwritable = {"Assets/c"};
    GameLoader::start();
    runUntil([&] { return stored("Assets/d").has_value(); });
    frames();
    EXPECT_EQ(field("_txt_p"), "25%");
    EXPECT_EQ(field("_txt_pn"), "1/4");
    EXPECT_EQ(part<Sprite>("_Bar").clipRect()->width, part<Sprite>("_Bar").getChildAt(0)->width() / 4);
    EXPECT_FALSE(stored("Assets/a") || stored("Assets/b") || stored("main.ver"));

    disk.unwritable = {"main.ver"};
    answerAlert(907, 0);
    EXPECT_FALSE(NativeAlert::current());
    waitForAlert();
    EXPECT_EQ(stored("main_.ver"), number(5));

    disk.unwritable.clear();
    answerAlert(907, 0);
    reachGame();
    EXPECT_THAT(requested("/store/Assets/"), ElementsAre("a", "b", "c", "d", "a", "b", "c"));
    EXPECT_EQ(stored("main_.ver"), number(6));
}

TEST_F(Start, APortalsPageInPlaceOfAVersionFileIsAFailure) {
    publish(6, {{"Assets/a", "a"}});
    const std::string paths[] = {"/store/main_.ver", "/store/main.ver"};
    for (const std::string& path : paths)
        web.replace(path, "<html>Please sign in</html>");
    GameLoader::start();
    for (const std::string& path : paths) {
        waitForAlert();
        web.restore(path);
        answerAlert(907, 0);
    }
    reachGame();
    EXPECT_EQ(stored("Assets/a"), "a");
}

TEST_F(Start, TheBarIncludesTheFileUnderWay) {
    publish(6, {{"a", "a"}, {"b", "bbbb"}, {"c", "c"}, {"d", "d"}});
    RawHttpServer slowStore;
    for (const std::string key : {"main_.ver", "main.ver", "a"})
        slowStore.serve("/" + key, textOf(files::read(store + key)));
    slowStore.serveRaw("/b", "HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\nbb", RawHttpServer::Then::Stall);
    web.replace(WebServices::pointerPath, slowStore.url("/"));
    GameLoader::start();
    runUntil(
        [] { return UpdateMgr::getInstance().progress().total == 4 && UpdateMgr::getInstance().progress().pro > 0.3; });
    frames();
    EXPECT_EQ(field("_txt_p"), "37%");
    EXPECT_EQ(updateRules::fraction(75, 150, 0.9), 0.5) << "not among a hundred files or more";
}

TEST_F(Start, TheScreenIsFittedAndShowsWholePercents) {
    const auto tall = make<UpdateLoadingUI>(1080, 1920), wide = make<UpdateLoadingUI>(1536, 2048);
    pass(2);
    EXPECT_EQ(tall->findByName("page")->bounds(), (Rect{0, 150, 1080, 1620}));
    EXPECT_EQ(tall->findByName("upperBand")->bounds(), (Rect{0, 0, 1080, 150}));
    EXPECT_EQ(tall->findByName("lowerBand")->bounds(), (Rect{0, 1770, 1080, 150}));
    EXPECT_NEAR(wide->findByName("page")->x(), 85.33, 0.01);
    EXPECT_FALSE(wide->findByName("upperBand"));

    for (int percent = 0; percent <= 100; ++percent) {
        tall->showProgress(percent / 100.0);
        EXPECT_EQ(dynamic_cast<TextField&>(*tall->findByName("_txt_p")).text(), std::to_string(percent) + "%");
    }
}

} // namespace
