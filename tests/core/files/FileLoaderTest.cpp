#include "core/files/FileLoader.h"
#include "core/config/ConfigManager.h"
#include "core/files/BatchLoadTask.h"
#include "core/files/GetPath.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/modules/Modules.h"
#include "engine/texture/Picture.h"
#include "support/LoopTest.h"
#include "support/RawHttpServer.h"
#include "support/WatchedDisk.h"
#include "support/probe.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre, testing::EndsWith, testing::IsEmpty, testing::Pointee, testing::StartsWith;

struct FileLoaderTest : LoopTest {
    FileLoaderTest() {
        for (const std::string name : {"a", "b", "c", "d", "e"})
            putInInstallFolder("Assets/" + name, name);
        putInStorage("Assets/p.png", Picture::filled(3, 2, 0xFF102030).encodePng());
        listenTo(loader, {FileLoader::COMPLETE, FileLoader::LOAD_ERROR});
    }

    void listenTo(EventDispatcher& source, std::initializer_list<std::string_view> types) {
        for (const std::string_view type : types)
            source.addEventListener(type, {this, &FileLoaderTest::noteEvent});
    }

    void noteEvent(Event& event) {
        const auto* file = event.data.find<LoadedFile>();
        heard.push_back(event.type + " " + (file ? file->url : event.data.toText()));
    }

    FileLoader::Completion note(const std::string& prefix = "") {
        return {this, [this, prefix](const LoadedFile& file) {
                    heard.push_back(prefix + (file.picture ? "picture" : std::string(asText(*file.content))));
                }};
    }

    std::vector<std::string> settle() {
        pass(30);
        return std::exchange(heard, {});
    }

    FileLoader& loader = FileLoader::getInstance();
    WatchedDisk& disk = WatchedDisk::install();
    std::vector<std::string> heard;
};

TEST_F(FileLoaderTest, LoadsLowestLevelFirstAndNewestFirstWithinIt) {
    listenTo(loader, {FileLoader::ALL_COMPLETE});
    putInStorage("Assets/c", "updated c");
    for (const char* path : {"Assets/a", "Assets/b", "Assets/c"})
        loader.load(path, note());
    loader.load("Assets/d", note(), Loadlevel::HIGHT);
    loader.load("Assets/e", note(), Loadlevel::LOWEST);
    EXPECT_THAT(heard, IsEmpty());
    EXPECT_THAT(settle(), ElementsAre("a", "d", "updated c", "b", "e", "ALL_COMPLETE "));
}

TEST_F(FileLoaderTest, AnswersEachFunctionOnceAndACachedPathInsideTheCall) {
    const auto twice = note("1 ");
    EXPECT_THROW(loader.load("Assets/a", note("bad "), -1), std::invalid_argument);
    EXPECT_THROW(loader.load("Assets/a", note("bad "), 6), std::invalid_argument);
    loader.load("Assets/a", twice);
    loader.load("Assets/a", twice);
    loader.load("Assets/a", note("2 "));
    EXPECT_THAT(settle(), ElementsAre("1 a", "2 a", "complete Assets/a", "complete Assets/a"));

    SharedBytes given;
    loader.load("Assets/a", {this, [&](const LoadedFile& file) { given = file.content; }});
    EXPECT_EQ(given, loader.getStorage("http://host/Assets/a"));
    EXPECT_TRUE(loader.clearFileStorage("Assets/a"));
    EXPECT_FALSE(loader.clearFileStorage("Assets/a"));
    EXPECT_THAT(given, Pointee(ElementsAre('a')));
}

TEST_F(FileLoaderTest, AnUnreadableFileIsTriedFourTimesAndItsFunctionWaitsOn) {
    disk.unreadable = {"Assets/a"};
    loader.load("Assets/a", note());
    loader.load("Assets/b", note());
    EXPECT_THAT(settle(), ElementsAre("LOAD_ERROR Assets/a", "b"));
    EXPECT_EQ(disk.readsOf("Assets/a"), 4);

    disk.unreadable = {};
    loader.load("Assets/a");
    EXPECT_THAT(settle(), ElementsAre("a"));
}

TEST_F(FileLoaderTest, AReaderThatThrowsStopsNobodyElse) {
    loader.load("Assets/a", {this, [] { throw std::runtime_error("broken"); }});
    loader.load("Assets/a", note());
    loader.load("Assets/b", note());
    EXPECT_THAT(settle(), ElementsAre("a", "b", "complete Assets/a"));
    EXPECT_THAT(takeUncaughtErrors(), ElementsAre("broken"));
}

TEST_F(FileLoaderTest, UrgentReadsHoldTheQueueUntilTheyEndEitherWay) {
    bool decoded = true;
    loader.load("Assets/missing", note(), Loadlevel::URGENT);
    loader.load("Assets/a", note());
    loader.load("Assets/b", note(), Loadlevel::URGENT);
    loader.load("Assets/p.png", {this, [&](const LoadedFile& file) { decoded = !!file.picture; }}, 0, true);
    EXPECT_THAT(settle(), ElementsAre("LOAD_ERROR Assets/missing", "b", "a"));
    EXPECT_FALSE(decoded);
}

TEST_F(FileLoaderTest, DecodesPicturesAndForgetsWhatIsNone) {
    loader.load("Assets/p.png");
    loader.load("Assets/p.png", note(), Loadlevel::MID, true);
    EXPECT_THAT(settle(), ElementsAre("complete Assets/p.png", "picture"));
    EXPECT_EQ(disk.readsOf("p.png"), 1);

    loader.load("Assets/a", note(), Loadlevel::MID, true);
    EXPECT_THAT(settle(), ElementsAre("LOAD_ERROR Assets/a"));
    EXPECT_EQ(disk.readsOf("Assets/a"), 1);
    EXPECT_FALSE(loader.isExist("Assets/a"));
}

TEST_F(FileLoaderTest, RunsOnlyModulesThatPassTheCheck) {
    Bytes module = signedProbe();
    for (const char* outcome : {"LOAD_ERROR Assets/Probe.so", "complete Assets/Probe.so"}) {
        EXPECT_STREQ(getenv("PROBE_LOADED"), nullptr);
        module.back() ^= 1;
        putInStorage("Assets/Probe.so", module);
        loader.load("Assets/Probe.so", {}, Loadlevel::HIGHT, true);
        EXPECT_THAT(settle(), ElementsAre(outcome));
    }
    EXPECT_STREQ(getenv("PROBE_ENTERED"), "first");

    Modules::getInstance().linkIn("NoFile", [](ModuleRoot&) {});
    loader.load("Assets/NoFile.so", {}, Loadlevel::HIGHT, true);
    EXPECT_THAT(settle(), ElementsAre("complete Assets/NoFile.so"));
}

TEST_F(FileLoaderTest, ARefusedModuleInStorageGivesWayToTheInstalledOne) {
    const Bytes module = signedProbe();
    putInStorage("Assets/Probe.so", "cut");
    putInInstallFolder("Assets/Probe.so", "cut too");
    loader.load("Assets/Probe.so", {}, Loadlevel::HIGHT, true);
    EXPECT_THAT(settle(), ElementsAre("LOAD_ERROR Assets/Probe.so"));

    putInInstallFolder("Assets/Probe.so", asText(module));
    loader.load("Assets/Probe.so", {}, Loadlevel::HIGHT, true);
    EXPECT_THAT(settle(), ElementsAre("complete Assets/Probe.so"));
}

TEST_F(FileLoaderTest, RefusesPathsThatLeaveTheTree) {
    for (const std::string& path : {std::string("Assets/../Assets/a"), GetPath::truePath("Assets/a")}) {
        EXPECT_THROW(loader.readFile(path), FileError);
        EXPECT_THROW(loader.ReadOrSaveSDFile(path, {1}), FileError);
        loader.load(path, note());
        EXPECT_THAT(settle(), ElementsAre(StartsWith("LOAD_ERROR")));
    }
}

TEST_F(FileLoaderTest, DownloadsWebAddresses) {
    RawHttpServer server;
    server.serve("/Assets/web", "downloaded");
    loader.load(server.url("/Assets/gone"), note());
    loader.load(server.url("/Assets/web"), note());
    ASSERT_TRUE(turnUntil([this] { return heard.size() == 2; }));
    EXPECT_THAT(heard, ElementsAre("LOAD_ERROR Assets/gone", "downloaded"));
    EXPECT_EQ(server.requests.size(), 5u);
    EXPECT_TRUE(loader.isExist("Assets/web"));
}

TEST_F(FileLoaderTest, AnUrgentWebAddressIsDownloadedBeforeTheWaitingRequests) {
    RawHttpServer server;
    for (const std::string name : {"running", "urgent", "waiting"})
        server.serve("/Assets/" + name, name);
    loader.load(server.url("/Assets/running"), note());
    loader.load(server.url("/Assets/urgent"), note(), Loadlevel::URGENT, true);
    loader.load(server.url("/Assets/waiting"), note(), Loadlevel::HIGHT);
    ASSERT_TRUE(turnUntil([this] { return heard.size() == 3; }));
    EXPECT_THAT(heard, ElementsAre("running", "urgent", "waiting"));
}

TEST_F(FileLoaderTest, ReadFilePrefersTheChannelThenTheSystemThenThePlainFile) {
    ConfigManager::InitOSInfo();
    putInStorage("Assets/a", "updated");
    EXPECT_EQ(loader.readFile("Assets/a"), loader.readFile("Assets/a"));
    EXPECT_EQ(asText(*loader.readFile("Assets/a")), "updated");
    for (const std::string folder : {"common", "zembraandroid"}) {
        putInInstallFolder("OSAssets/WIN/" + folder + "/Assets/a", folder);
        loader.clearAllFileStorage();
        EXPECT_EQ(asText(*loader.readFile("Assets/a")), folder);
    }
    EXPECT_THROW(loader.readFile("Assets/missing"), FileError);
    EXPECT_FALSE(loader.isExist("Assets/missing"));
}

TEST_F(FileLoaderTest, KeepsSmallFilesAmongTheDocuments) {
    const SharedBytes missing = loader.ReadOrSaveSDFile("settingData/set.d");
    EXPECT_THAT(missing, Pointee(IsEmpty()));
    EXPECT_EQ(loader.ReadOrSaveSDFile("settingData/set.d"), missing);
    loader.ReadOrSaveSDFile("settingData/set.d", {1, 0});
    loader.clearAllFileStorage();
    EXPECT_THAT(loader.ReadOrSaveSDFile("settingData/set.d"), Pointee(ElementsAre(1, 0)));
    EXPECT_EQ(disk.readsOf("documents/Corvallin/settingData/set.d"), 1);
}

TEST_F(FileLoaderTest, DownloadsAreAllCompleteOnlyAfterAnArrivalThatQueuedNothing) {
    RawHttpServer server;
    server.serve("/1", "one");
    server.serve("/2", "two");
    CommonLoader common;
    listenTo(common, {CommonLoader::COMPLETE, CommonLoader::IO_ERROR, CommonLoader::ALL_COMPLETE});
    const auto queueMore = [&](Event& event) {
        if (event.data.get<LoadedFile>().url.ends_with("/1"))
            common.load(server.url("/2"));
    };
    common.addEventListener(CommonLoader::COMPLETE, {this, queueMore});

    common.load(server.url("/gone"));
    common.load(server.url("/1"));
    ASSERT_TRUE(turnUntil([this] { return heard.size() >= 4; }));
    common.load(server.url("/gone"));
    ASSERT_TRUE(turnUntil([this] { return heard.size() >= 5; }));
    const std::string failed = "ioError " + server.url("/gone");
    EXPECT_THAT(settle(), ElementsAre(failed, EndsWith("/1"), EndsWith("/2"), "ALL_COMPLETE ", failed));
}

struct BatchLoadTaskTest : FileLoaderTest {
    BatchLoadTaskTest() {
        BatchLoadTask::getInstance().onRegist();
        GameDispatcher::addNotify(MGEvents::Event_ItemLoadComplete, {this, &BatchLoadTaskTest::onItem});
        GameDispatcher::addNotify(MGEvents::Event_AllLoadComplete, {this, &BatchLoadTaskTest::onAll});
    }

    void onItem(Event& event) {
        const auto& item = event.data.get<BatchItemLoaded>();
        note(item.id + " ")(item.file);
    }
    void onAll(Event& event) { heard.push_back(event.data.get<BatchLoaded>().id + " done"); }

    static void request(std::string id, std::vector<std::string> list) {
        GameDispatcher::sendNotify(MGEvents::Event_RequestLoadTask, BatchRequest{id, list});
    }
};

TEST_F(BatchLoadTaskTest, ReportsFilesInListOrderAndIgnoresAWaitingId) {
    loader.readFile("Assets/a");
    request("x", {"Assets/b", "Assets/a", "Assets/p.png"});
    request("y", {"Assets/c"});
    request("y", {"Assets/d"});
    request("z", {});
    EXPECT_THAT(settle(), ElementsAre("x b", "x a", "x picture", "x done", "y c", "y done"));
}

TEST_F(BatchLoadTaskTest, ABatchThatFailsOrNamesCodeMakesWayForTheNext) {
    putInStorage("Assets/Probe.so", signedProbe());
    request("x", {"Assets/missing", "Assets/a"});
    request("y", {"Assets/Probe.so"});
    request("z", {"Assets/b"});
    EXPECT_THAT(settle(), ElementsAre("LOAD_ERROR Assets/missing", "z b", "z done"));
    EXPECT_STREQ(getenv("PROBE_LOADED"), nullptr);
}

} // namespace
