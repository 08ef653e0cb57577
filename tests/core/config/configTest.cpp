/*
 * Checks how addresses, the system type, the account and file paths are read and stored. The
 * account tests share static fields that play the part of a running game: they are set, saved,
 * emptied and read back, with the password kept in the credential store and the rest in a
 * compressed file. Reading happens once until the account is cleared. System type and folders
 * depend on each other too, so the order of calls inside a test matters.
 */
#include "core/config/AccountInfo.h"
#include "core/config/ChannelFolders.h"
#include "core/config/ConfigManager.h"
#include "core/files/FileUtil.h"
#include "core/files/GetPath.h"
#include "core/log/Log.h"
#include "engine/data/Value.h"
#include "engine/data/compression.h"
#include "engine/data/xml.h"
#include "engine/files/files.h"
#include "engine/system/CredentialStore.h"
#include "engine/system/Desktop.h"
#include "engine/system/Device.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre, testing::EndsWith;

TEST(ConfigManager, ReadsTheAddressesAndEmptiesAbsentOnes) {
    ConfigManager::InitData(xml::parse(files::read(GetPath::truePath(ConfigManager::CONFIG_FILE_PATH))));
    EXPECT_THAT(ConfigManager::WebServRootPointer, EndsWith("client_res_version"));
    EXPECT_THAT(ConfigManager::KernalVerPointer, EndsWith("client_version_check"));

    // The second document replaces the first one's values. Blanks and line breaks around an
    // address are cut off, "&amp;" is decoded, and an address that isn't named becomes empty
    // instead of keeping its old value.
    ConfigManager::InitData(xml::parse(asBytes("<any><ListServer>\n  http://a/?b&amp;c\n</ListServer></any>")));
    EXPECT_EQ(ConfigManager::ListServer, "http://a/?b&c");
    EXPECT_EQ(ConfigManager::WebServRootPointer, "");
}

TEST(ConfigManager, SettlesTheSystemOnceAndWithItTheOverrideFolders) {
    const struct {
        const char *description, *folder;
        int type;
    } cases[] = {
        {"Linux under Windows", "WIN", 3}, {"Linux 4.4", "ANDROID", 1}, {"iPhone OS", "IOS", 2}, {"Other", "WIN", 0}};
    // Must come before the loop: no system is settled yet, so the folder between the two slashes
    // is still empty.
    EXPECT_EQ(ChannelFolders::toOSAssetsFilePath("a"), "OSAssets//zembraandroid/a");
    for (const auto& c : cases) {
        ConfigManager::OSType = OS_UNKNOWN;
        // The second round offers another system, which must change nothing once the type is
        // settled. This holds even for "Other", whose settled type is 0. The first case also shows
        // that Windows wins when a description names both systems.
        for (const char* description : {c.description, "Windows"}) {
            Device::getInstance().description = description;
            ConfigManager::InitOSInfo();
        }
        EXPECT_EQ(ConfigManager::OSType, c.type);
        EXPECT_EQ(ChannelFolders::toOSAssetsFilePath("a", true), "OSAssets/" + std::string(c.folder) + "/common/a");
    }
}

struct AccountInfoTest : testing::Test {
    // Undoes what saving does, inflating first and decoding second. The value() calls throw if
    // either step fails, so a broken file ends the test.
    Value stored() const { return Value::decode(compression::inflate(files::read(file)).value()).value(); }

    const std::string file = GetPath::SDCardPath("cookie.data");
};

TEST_F(AccountInfoTest, ANewRunFillsWhatIsStillEmpty) {
    AccountInfo::userName = "ada", AccountInfo::nickName = "Ash", AccountInfo::passWord = "sesame";
    AccountInfo::serverId = 7, AccountInfo::sex = 2;
    AccountInfo::save();
    // The password is absent here although it was set, because it goes to the credential store.
    EXPECT_EQ(stored().toJson(),
              R"({"nickName":"Ash","phone":"12345678","profession":0,"serverId":7,"sex":2,"userName":"ada"})");

    // An unset Text differs from an empty one. The user name and password are unset and get
    // filled, while the nickname was set to "" and stays so. For the server 0 means empty, but a
    // sex of 1 counts as chosen and isn't replaced by the stored 2.
    AccountInfo::userName = AccountInfo::passWord = Text();
    AccountInfo::nickName = "", AccountInfo::serverId = 0, AccountInfo::sex = 1;
    AccountInfo::readSDCard();
    EXPECT_EQ(AccountInfo::userName, "ada");
    EXPECT_EQ(AccountInfo::passWord, "sesame");
    EXPECT_EQ(AccountInfo::serverId, 7);
    EXPECT_EQ(AccountInfo::nickName, "");
    EXPECT_EQ(AccountInfo::sex, 1);

    // The file still holds 7, but a second read does nothing, so a value emptied during the run
    // isn't brought back.
    AccountInfo::serverId = 0;
    AccountInfo::readSDCard();
    EXPECT_EQ(AccountInfo::serverId, 0) << "read twice";

    AccountInfo::clear();
    EXPECT_FALSE(files::exists(file));
    EXPECT_EQ(CredentialStore::current().get("passWord"), std::nullopt);
}

TEST_F(AccountInfoTest, APasswordInAnOldFileMovesToTheStore) {
    files::write(file, compression::deflate(Value(Value::Object{{"passWord", "old"}}).encode()));
    AccountInfo::readSDCard();
    EXPECT_FALSE(AccountInfo::userName.isSet());
    // Saving moves the password: it is written to the store and no longer appears in the new file.
    AccountInfo::save();
    EXPECT_EQ(CredentialStore::current().get("passWord"), "old");
    EXPECT_FALSE(stored().find("passWord"));

    // After a successful read, saving an unset password means that it was removed, so the entry in
    // the store goes as well.
    AccountInfo::passWord = Text();
    AccountInfo::save();
    EXPECT_EQ(CredentialStore::current().get("passWord"), std::nullopt);
}

TEST_F(AccountInfoTest, ADamagedFileCountsAsAbsent) {
    int lines = 0;
    Log::writeLog = {nullptr, [&] { ++lines; }};
    // The damage lies at three depths: no data at all, a proper compressed stream around a lone
    // byte, and a well-formed value that is a number instead of an object. Each must leave one
    // line in the log.
    for (const Bytes& damaged : {Bytes(), compression::deflate(Bytes{9}), compression::deflate(Value(5).encode())}) {
        // Clearing lets the next file be read; without it the second and third would be skipped.
        AccountInfo::clear();
        files::write(file, damaged);
        AccountInfo::readSDCard();
    }
    EXPECT_FALSE(AccountInfo::userName.isSet());
    EXPECT_EQ(lines, 3);
}

TEST_F(AccountInfoTest, ADamagedFileDoesNotCostTheStoredPassword) {
    CredentialStore::current().set("passWord", "secret");
    files::write(file, asBytes("rubbish"));
    AccountInfo::readSDCard();
    // Saving after a failed read must not take the missing account data for a removed password and
    // delete the entry.
    AccountInfo::save();
    EXPECT_EQ(CredentialStore::current().get("passWord"), "secret");
}

TEST(FileUtil, TakesPathsApart) {
    // Backslashes become slashes, and the closing slash goes unless the second argument keeps it.
    // The type is looked for in the last part of the path alone, so the dot in "a.d/b" doesn't
    // count.
    EXPECT_EQ(FileUtil::formatPath("a\\b/c/"), "a/b/c");
    EXPECT_EQ(FileUtil::formatPath("a/b/", true), "a/b/");
    EXPECT_EQ(FileUtil::splicePath({"", "a", "b"}), "/a/b");
    EXPECT_EQ(FileUtil::parseFileName("a/b.tar.gz"), "b.tar.gz");
    EXPECT_EQ(FileUtil::parseFileType("a/b.tar.gz"), "gz");
    EXPECT_EQ(FileUtil::parseFileType("a.d/b"), "");
    EXPECT_EQ(GetPath::relativelyPath("OSAssets/IOS/common/Assets/a.png"), "Assets/IOS/common/Assets/a.png");
}

TEST(FileUtil, SavesTextsInTheirCharacterSetWhereTheUserSays) {
    const std::string folder = scratchFolder() / "reports";
    // The chosen path has no ending and lies in a folder that doesn't exist yet. Saving has to add
    // ".txt" and create the folders.
    Desktop::getInstance().saveDialog = {nullptr, [&](const std::string&, auto chosen) { chosen(folder + "/a/b"); }};
    FileUtil::saveString("英", "GBK");
    EXPECT_THAT(FileUtil::listFilePath(folder), ElementsAre(folder + "/a/b.txt"));
    // The bytes are compared directly, since a wrong character set used for both writing and
    // reading would go unnoticed. GBK needs two bytes here, UTF-8 three.
    EXPECT_EQ(FileUtil::readToByteArray(folder + "/a/b.txt"), (Bytes{0xD3, 0xA2}));
    EXPECT_EQ(FileUtil::readToString(folder + "/a/b.txt", "GBK"), "英");
    EXPECT_EQ(FileUtil::readToString(folder), std::nullopt);
}

} // namespace
