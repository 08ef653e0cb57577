/*
 * Runs the file functions on real files in a scratch folder. One test makes a write fail halfway
 * and looks at what is left on disk, one follows asynchronous reads through a turn of the loop,
 * and one removes trees that contain or are symbolic links. The last feeds path strings to the
 * check for relative paths and touches no file.
 */
#include "engine/files/files.h"
#include "support/LoopTest.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

#include <csignal>
#include <sys/resource.h>

namespace {

using testing::ElementsAre, testing::IsEmpty, testing::IsNull, testing::Pointee;
using namespace std::string_view_literals;

struct FilesTest : LoopTest {
    const std::string folder = scratchFolder() / "files/";
};

TEST_F(FilesTest, AWriteThatBreaksOffLeavesTheOldFile) {
    files::write(folder + "new/file", asBytes("old"));

    // Going over RLIMIT_FSIZE raises SIGXFSZ, which by default kills the process. With the signal
    // ignored, the system call fails with an error instead, and that can become a FileError.
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit usual{};
    getrlimit(RLIMIT_FSIZE, &usual);
    // Only the soft limit drops to 100 bytes. The hard limit stays as it was, so the process may
    // raise the soft one again afterwards. The 1000 bytes written below therefore cannot fit.
    const rlimit nearlyFull{100, usual.rlim_max};
    setrlimit(RLIMIT_FSIZE, &nearlyFull);
    EXPECT_THROW(files::write(folder + "new/file", Bytes(1000)), FileError);
    setrlimit(RLIMIT_FSIZE, &usual);

    EXPECT_EQ(asText(files::read(folder + "new/file")), "old");
    EXPECT_THROW(files::write(folder + "new", {}), FileError) << "a folder";
    // The whole tree holds the one old file, so the failed writes left no partial or temporary
    // file beside it.
    EXPECT_THAT(files::listTree(folder), ElementsAre(folder + "new/file"));
}

TEST_F(FilesTest, ReadsAnswerInTheNextTurnWithNullForAFailure) {
    files::write(folder + "empty", {});
    std::vector<SharedBytes> answers;
    // An empty file must differ from a failure: it answers with a pointer to no bytes, while the
    // missing file and the folder itself, named by "", answer null.
    for (const char* name : {"empty", "missing", ""})
        files::readAsync(folder + name, {this, [&](SharedBytes bytes) { answers.push_back(bytes); }});
    EXPECT_THAT(answers, IsEmpty());
    loop.turn();
    EXPECT_THAT(answers, ElementsAre(Pointee(IsEmpty()), IsNull(), IsNull()));
}

TEST_F(FilesTest, RemovingATreeFollowsNoLink) {
    files::write(folder + "outside/kept", {});
    files::write(folder + "tree/deep/file", {});
    std::filesystem::create_directory_symlink(folder + "outside", folder + "tree/link");
    std::filesystem::create_directory_symlink(folder + "outside", folder + "link");

    EXPECT_TRUE(files::removeTree(folder + "tree"));
    // The trailing slash makes the system resolve the link to the folder behind it. Even so, just
    // the link may go, and "outside" with its file must remain.
    EXPECT_TRUE(files::removeTree(folder + "link/"));
    EXPECT_FALSE(files::removeTree(""));
    EXPECT_THAT(files::list(folder), ElementsAre(folder + "outside"));
    EXPECT_TRUE(files::isFile(folder + "outside/kept"));
}

TEST_F(FilesTest, KnowsWhichPathsStayInside) {
    // Two dots matter only as a whole path component, so "a..png" and "..a" pass.
    for (const auto path : {"Assets/a.png", "main_.ver", "Assets/英雄 1.png", "Assets/", "Assets/a..png", "..a/b.."})
        EXPECT_TRUE(files::isSafeRelativePath(path)) << path;
    // The sv suffix keeps the length of each literal. As a plain C string, "a\0.png" would end at
    // the zero byte and be tested as "a".
    for (const auto path :
         {""sv, "/etc/a"sv, "../a"sv, "Assets/../../a"sv, "a/.. ./b"sv, "a/.."sv, "Assets\\a"sv, "C:a"sv, "a\0.png"sv})
        EXPECT_FALSE(files::isSafeRelativePath(path)) << path;
}

} // namespace
