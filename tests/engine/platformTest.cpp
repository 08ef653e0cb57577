// What the engine asks each system for in another way. These run on Windows too.
#include "engine/data/charset.h"
#include "engine/data/md5.h"
#include "engine/files/FileClaim.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "engine/system/FileCredentialStore.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre, testing::HasSubstr, testing::Not;

// The folder and the file have names beyond ASCII, and the folder is made by the first write, so
// each call below has to take UTF-8 paths on every system.
TEST(Platform, FilesMayHaveAnyName) {
    const std::string folder = Folders::getInstance().storage + "dätä 世界", file = folder + "/Ω.txt";
    files::write(file, asBytes("first"));
    files::write(file, asBytes("second"));
    EXPECT_EQ(asText(files::read(file)), "second");
    EXPECT_THAT(files::list(folder), ElementsAre(file));
    // The byte FF occurs in no UTF-8 text, and asking for such a name has to answer false instead
    // of throwing.
    EXPECT_FALSE(files::exists(folder + "/\xFF.txt"));

    // A leftover of an unfinished write, one folder below the one that is cleaned: the search must
    // go down the tree and spare the finished file.
    files::write(file + ".part17", {});
    files::removeUnfinished(Folders::getInstance().storage);
    EXPECT_THAT(files::listTree(folder), ElementsAre(file));
    files::flush(folder);
    EXPECT_TRUE(files::removeTree(folder));
    EXPECT_FALSE(files::exists(folder));
}

TEST(Platform, OneClaimsAFileUntilItEnds) {
    const std::string path = Folders::getInstance().storage + "claimed";
    {
        // Both live in one scope, so the second asks while the first still holds the file. The
        // claim after the block succeeds because the holder's end releases it.
        const FileClaim first(path), second(path);
        EXPECT_FALSE(first.refused());
        EXPECT_TRUE(second.refused());
    }
    EXPECT_FALSE(FileClaim(path).refused());
}

TEST(Platform, TextsAreConvertedWholeOrNotAtAll) {
    const Bytes chinese{0xD3, 0xA2, 0xD0, 0xDB, '!'};
    EXPECT_EQ(charset::decode(chinese, "GBK"), "英雄!");
    EXPECT_EQ(charset::encode("英雄!", "GBK"), chinese);
    EXPECT_EQ(charset::decode(charset::encode("英 a", "UTF-16LE"), "UTF-16LE"), "英 a");
    // The literal is in two parts because the letter a is a hex digit and would otherwise belong
    // to the escape before it. The byte order mark must not reach the text.
    EXPECT_EQ(charset::decode(asBytes("\xEF\xBB\xBF"
                                      "a"),
                              "UTF-8"),
              "a");
    EXPECT_THROW(charset::decode(asBytes("\xFF\xFF"), "GBK"), std::runtime_error);
    EXPECT_THROW(charset::encode("英", "ISO-8859-1"), std::runtime_error);
    EXPECT_THROW(charset::encode("a", "no such set"), std::runtime_error);
}

TEST(Platform, Md5IsTheUsualOne) {
    EXPECT_EQ(md5Hex(""), "d41d8cd98f00b204e9800998ecf8427e");
    EXPECT_EQ(md5Hex("abc"), "900150983cd24fb0d6963f7d28e17f72");
}

TEST(Platform, AStoredSecretIsSealedUnderItsName) {
    FileCredentialStore store;
    store.set("passWord", "open sesame");
    EXPECT_EQ(store.get("passWord"), "open sesame");

    const std::string folder = Folders::getInstance().secrets;
    const Bytes sealed = files::read(folder + "passWord.secret");
    EXPECT_THAT(std::string(asText(sealed)), Not(HasSubstr("sesame")));
    // The same bytes under another name must not open: the name takes part in the sealing, so
    // secrets cannot be swapped by renaming files.
    files::write(folder + "other.secret", sealed);
    EXPECT_EQ(store.get("other"), std::nullopt);
}

} // namespace
