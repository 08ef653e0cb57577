/*
 * Checks how the program presents its device, which addresses it hands to the desktop and how it
 * stores secrets. The device is read from two environment variables, which each case sets anew
 * before asking. The desktop tests replace the browser with a function that only records, so
 * nothing is really opened. The store is tested through its files, which are inspected and damaged
 * on disk.
 */
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "engine/system/Desktop.h"
#include "engine/system/Device.h"
#include "engine/system/FileCredentialStore.h"

#include <gmock/gmock.h>

#include <filesystem>

namespace {

using testing::ElementsAre, testing::HasSubstr, testing::Not;

TEST(Device, PosesAsWhatTheEnvironmentNames) {
    const struct {
        const char *system, *screen, *description;
        ScreenSize size;
    } cases[] = {
        {"", "1125x2436", "Windows", {640, 960}},     {"other", "", "Other", {640, 960}},
        {"android", "", "Linux", {1080, 1920}},       {"android", "0x-5", "Linux", {1080, 1920}},
        {"ios", "2048x1536", "iPhone", {1536, 2048}}, // always upright
    };
    // Both variables are set in each round, since they would otherwise keep the values of the
    // round before.
    for (const auto& c : cases) {
        setenv("CORVALLIN_SYSTEM", c.system, 1);
        setenv("CORVALLIN_SCREEN", c.screen, 1);
        const Device device = Device::fromEnvironment();
        EXPECT_THAT(device.description, HasSubstr(c.description));
        EXPECT_EQ(device.screen, c.size) << c.system << " " << c.screen;
    }
    // The height limits: 960 / 1920 halves both sides. A screen that already fits keeps its size
    // and is not enlarged.
    EXPECT_EQ((ScreenSize{1080, 1920}.fittedInto({1920, 960})), (ScreenSize{540, 960}));
    EXPECT_EQ((ScreenSize{640, 960}.fittedInto({3840, 2160})), (ScreenSize{640, 960}));
}

TEST(Desktop, OpensOnlyWebAddresses) {
    std::vector<std::string> opened;
    Desktop& desktop = Desktop::getInstance();
    desktop.browser = {nullptr, [&](const std::string& address) { opened.push_back(address); }};
    // The scheme has to stand at the very start and be followed by slashes; http further inside
    // the text does not count, and neither does http: alone.
    for (const char* address : {"file:///etc/passwd", "--help", "javascript:http://a", "http:", ""})
        EXPECT_FALSE(desktop.openAddress(address)) << address;
    // Capitals in the scheme are accepted and kept, while the blank is encoded as %20.
    EXPECT_TRUE(desktop.openAddress("HTTPS://example.test/a b?c=1"));
    EXPECT_THAT(opened, ElementsAre("HTTPS://example.test/a%20b?c=1"));
}

TEST(Desktop, OpensADownloadInAStoreAndRunsNoProgram) {
    std::vector<std::string> opened;
    Desktop& desktop = Desktop::getInstance();
    desktop.browser = {nullptr, [&](const std::string& address) { opened.push_back(address); }};
    // The form alone is not enough: an address with a well-formed but unknown scheme is refused
    // like a path.
    for (const char* address : {"file:///bin/sh", "market:", "/bin/sh://a", "ms-msdt://id", "C:\\a.exe", "://", ""})
        EXPECT_FALSE(desktop.openDownload(address)) << address;
    for (const char* address : {"Market://details?id=a b", "https://example.test"})
        EXPECT_TRUE(desktop.openDownload(address)) << address;
    // The store's scheme is for downloads only. The list below also proves that no refused address
    // reached the browser.
    EXPECT_FALSE(desktop.openAddress("market://details"));
    EXPECT_THAT(opened, ElementsAre("Market://details?id=a%20b", "https://example.test"));
}

TEST(FileCredentialStore, KeepsSecretsEncryptedForTheirOwnerAlone) {
    // Each call uses a store of its own, so what is read later must come from the disk. The second
    // value replaces the first.
    FileCredentialStore().set("passWord", "first");
    FileCredentialStore().set("passWord", "open sesame");
    FileCredentialStore().set("empty", "");
    FileCredentialStore store;
    EXPECT_EQ(store.get("passWord"), "open sesame");
    EXPECT_EQ(store.get("empty"), "");
    store.remove("empty");
    EXPECT_EQ(store.get("empty"), std::nullopt);

    using std::filesystem::perms;
    const std::vector<std::string> stored = files::list(Folders::getInstance().secrets);
    // One file is the remaining secret. The loop shows that it cannot be opened without the other
    // being intact either.
    ASSERT_EQ(stored.size(), 2u);
    for (const std::string& file : stored) {
        EXPECT_EQ(std::filesystem::status(file).permissions(), perms::owner_read | perms::owner_write);
        Bytes bytes = files::read(file);
        EXPECT_THAT(std::string(asText(bytes)), Not(HasSubstr("sesame")));

        // One flipped bit in either file has to make get() answer nullopt instead of a garbled
        // secret. It is flipped back afterwards so that the next file is tested alone.
        bytes.at(15) ^= 1;
        files::write(file, bytes);
        EXPECT_EQ(store.get("passWord"), std::nullopt) << file;
        bytes.at(15) ^= 1;
        files::write(file, bytes);
    }
}

} // namespace
